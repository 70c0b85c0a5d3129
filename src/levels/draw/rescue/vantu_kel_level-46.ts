/*
 * Sends a huge gift down a chute towards a sloth, and the player has to stop it with a line.
 * ManRescue decides between rescue and accident; the overrides here say what hurts, hide the man
 * and his wish, and play the ending. In that ending the lid lands on his head while the socks leap
 * from wherever the gift has come to rest. For this reason the targets are worked out from the
 * gift's place and tilt at that moment.
 */
import { burst, cubicIn, type Node, node, part, pic, picture, quintOut, tween } from '#engine';
import { rightMark } from '#level';
import { Man, restingOn } from '#lines';
import { Body, BoxCollider, type Collider } from '#physics';
import type { FriendLook } from '#puppet';
import { coral, leaf, livingRoom, paint, painting, saying, square, sun, white, wood } from '#scenery';
import { stroke, wait } from '#solving';
import { aftermath, barrier, bystander, dazed, floorAt } from './kit/figures';
import { ManRescue, manLevel } from './kit/ManRescue';
import { chute } from './kit/props';

/** He only wished for socks. They are in there, in far too much box. */
export class vantu_kel_level_46 extends ManRescue {
  lid!: Node;
  wish!: Node;
  socks!: Node;

  /**
   * Tag 0 is harmless, any other tag hurts; the gift has tag 2.
   */
  protected override hurts(other: Collider) {
    return other.tag !== 0;
  }

  protected override hideMan() {
    tween(this.man.node).to(0.02, { opacity: 0 });
    // the gift must not come to rest on somebody who can't be seen
    this.man.node.get(Body)!.enabled = false;
  }

  protected override onRelease() {
    super.onRelease();
    this.wish.active = false;
  }

  protected celebrate() {
    // The lid and the socks run as separate tweens side by side, so neither waits for the other.
    this.tryOnLid();
    const box = this.stone.node.position;
    burst(this.node, 'confetti', box);
    this.figure.feel('love');
    // The jump is relative to where the rise ended. With the gift at (-40, 100) the socks rise to
    // y 290 and jump by (180, -560), which ends at PAW, (140, -270). Only then does the figure
    // hold its own pair and this one hide.
    tween(this.socks)
      .set({ ...box, active: true })
      .to(0.3, { y: box.y + 190, scale: 1 }, quintOut)
      .jump(0.5, { x: PAW.x - box.x, y: PAW.y - box.y - 190 }, 60)
      .call(() => this.figure.hold(pic('socks')))
      .hide();
  }

  /** The lid flies off and makes a splendid hat. */
  private tryOnLid() {
    const { lid } = this;
    // The lid is a child of the gift and turns with it, so the gift's angle is taken off first.
    // With the gift at -26 degrees, upright is 26, and the final 32 looks like 6 in the level.
    const upright = -this.stone.node.angle;
    // Goes from level to world and then into the gift's own space, since the tween moves the lid
    // there. The points are taken once: if the gift still moved, the lid would be carried along.
    const onHead = lid.parent!.fromWorld(this.node.toWorld({ x: stand.x, y: FLOOR + HEAD }));
    const above = lid.parent!.fromWorld(this.node.toWorld({ x: stand.x / 2, y: 330 }));
    tween(lid)
      .to(0.3, { ...above, angle: upright + 25 }, quintOut)
      .to(0.35, { ...onHead, angle: upright + 6, scale: 0.8 }, cubicIn);
  }
}

const { at, block, bothSides, disc, outlined, oval, row, times } = paint;
const FLOOR = -430;
const SLIDE = '-560,290 -40,40';
const BOX = 190;
/** From the floor to where a hat sits. */
const HEAD = 350;
const stand = { x: 190, y: FLOOR, size: 380 };
/** Where the socks end up. */
const PAW = { x: 140, y: -270 };
const look: FriendLook = { animal: 'sloth', wears: 'pyjamas', hat: 'nightcap', looks: 'left', feels: 'happy' };
const { body: man, figure } = bystander('man', look, stand, 1, part(Man));

/**
 * With its lower edge at 51 and a height of 44 the lid ends at 95, level with the top of the
 * collider; only the bow stands out above it.
 */
const lid = painting('lid', { y: BOX / 2 - 44 }, [
  outlined(bothSides(at(0, 48, oval(40, 6, 76, 42, sun), 1, 20)), disc(0, 54, 32, sun)),
  outlined(block(0, 0, BOX + 12, 44, coral, 8), block(0, 0, 38, 44, sun)),
]);
/**
 * Placed from the same SLIDE that draws the chute, raised by half its height. The chute falls 250
 * over 520, about 26 degrees, which is plenty for a friction of 0.05.
 */
const stone = node(
  'gift',
  { ...restingOn(SLIDE, -270, BOX / 2), width: BOX, height: BOX },
  part(Body),
  part(BoxCollider, { tag: 2, friction: 0.05 }),
  painting('box', { y: -BOX / 2 }, [
    outlined(block(0, 0, BOX, BOX - 20, coral, 8), block(0, 0, 38, BOX - 20, sun)),
    times(3, i => row(2, 114, x => disc(x + (i % 2 ? 12 : -12), 30 + i * 44, 20, white))),
  ]),
  lid,
);
const wish = saying(
  'wish',
  { x: 250, y: 80, width: 160, height: 130 },
  { tail: -20 },
  picture('socks', 'socks', square(0, 0, 96)),
);
const socks = picture('present', 'socks', { ...square(0, 0, 110), scale: 0.4, active: false });

export default manLevel(
  vantu_kel_level_46,
  '救救他！',
  { man, figure, stone, lid, wish, socks },
  livingRoom({ variant: 2, time: 'dusk' }),
  floorAt(FLOOR),
  barrier('wall', { x: 410, width: 80, height: 1400 }),
  chute(SLIDE, FLOOR, leaf, wood),
  man,
  stone,
  wish,
  socks,
  aftermath(man, dazed(look, { ...stand, x: -90, y: FLOOR - 30 }, false, stand.x)),
  rightMark({ x: 200, y: 160 }),
);

/**
 * Upright at x 30, between the chute's end at x -40 and the man at 190, so the gift runs against
 * it.
 */
export const solve = [stroke([30, -20], [30, 260]), wait(5)];
export const wrong = [stroke([150, 200], [330, 200]), wait(3)];
