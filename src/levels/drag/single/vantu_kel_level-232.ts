/*
 * Lets the player hang a fish from the floor on a wall hook, where it turns into a swinging chime.
 * Picking it up hides its floor shadow, and reaching the hook starts one chain: the fish glides to
 * its hanging place, the cat's mood pictures are swapped, the win is called and the swing goes on
 * without end. The outcome is decided through the separate base object before that chain begins.
 */
import { audio, type Node, needs, node, picture, smooth, sound, tween } from '#engine';
import { draggable } from '#gestures';
import { BaseLevel, BesideBase, level, levelBase, rightMark } from '#level';
import { Friend, friend } from '#puppet';
import {
  beckoning,
  bedroom,
  groundShadow,
  paint,
  painting,
  saying,
  square,
  sun,
  swaying,
  WINDOW,
  white,
  wood,
} from '#scenery';
import { drag, tap } from '#solving';

/** The cat has been fishing for hours with a hook on the wall. Let something bite. */
export class vantu_kel_level_232 extends BesideBase {
  /** Its anchor is the ring in its mouth. */
  fish!: Node;
  /**
   * Where the fish ends up, 88 below the hook itself. It shares a parent with the fish, so its
   * position can be used without conversion.
   */
  fishPos!: Node;
  hook!: Node;
  /** What shows the cat's mood before the win, and after it. */
  face0!: Node;
  face1!: Node;
  cat = needs(Friend);
  shadow!: Node;

  override start() {
    // The shadow is a separate node on the floor and would stay behind when the fish is lifted.
    const start = () => void (this.shadow.active = false);
    draggable(this, this.fish, {
      oneFinger: true,
      target: this.hook,
      early: true,
      home: false,
      start,
      hit: () => this.hang(),
    });
  }

  private hang() {
    // The win is settled at the catch, but gameRight waits until the fish hangs 0.2 seconds later.
    this.base.decideWin();
    // The fish turns from 90 degrees, lying flat, to 20 on its way up. The endless swing between
    // -14 and 14 has to be the last link of the chain, because nothing after it would run.
    tween(this.fish)
      .to(0.2, { ...this.fishPos.position, angle: 20 })
      .call(() => {
        this.face0.active = false;
        this.face1.active = true;
        this.cat.feel('love');
        audio.effect(sound('bell'));
        this.base.gameRight();
      })
      .forever(swing => swing.to(0.6, { angle: -14 }, smooth).to(0.6, { angle: 14 }, smooth));
  }
}

const { block, dome, edged, line, disc } = paint;
const openWindow = painting('window', { x: 190, y: -130 }, [
  edged(block(0, 0, 290, 370, white, 16), block(0, 20, 250, 330, '#A9DDF7', 8)),
  dome(0, 22, 244, 90, '#B4E08A'),
  disc(70, 280, 64, '#FFE9A3'),
  line(white, 12, 0, 24, 0, 346),
  line(white, 12, -120, 190, 120, 190),
  edged(block(0, -16, 330, 26, wood, 10)),
]);
const hook = picture('hook', 'wall-hook', { x: 190, y: 320 });
const fishPos = node('hanging place', { x: 190, y: 232 });
/**
 * The anchor near the upper end makes the fish turn about its ring, so when it hangs the body
 * swings and the ring stays put.
 */
const fish = picture('fish', 'chime-fish', { x: 20, y: -375, angle: 90, anchorY: 0.935 });
const shadow = groundShadow(175, -436, 300);
const cat = friend(
  'cat',
  {
    animal: 'cat',
    fur: '#F4EDE2',
    wears: 'fishJumper',
    hat: 'straw',
    hatColor: sun,
    feels: 'bored',
    does: 'sit',
    reacts: true,
  },
  { x: -165, y: -430, size: 640 },
);
const waiting = saying(
  'waiting',
  { x: -150, y: 320, width: 260, height: 140 },
  { tail: -20, lean: -16 },
  picture('wish', 'hook', square(-50, 0, 96)),
  picture('hours', 'hourglass-done', square(54, 0, 92), swaying(10)),
);
/**
 * Starts hidden and takes the place of the waiting bubble when the fish is hung.
 */
const chiming = node(
  'chiming',
  { active: false },
  picture('notes', 'musical-notes', square(40, 310, 100), beckoning(0.2)),
  picture('note', 'musical-note', square(310, 300, 80), beckoning(0.2, 0.8)),
);
const room = node('room', WINDOW);

export default level(
  vantu_kel_level_232,
  '把鱼挂上去。',
  { fish, fishPos, hook, face0: waiting, face1: chiming, cat, shadow },
  levelBase(BaseLevel, { bgNode: room }),
  bedroom({ variant: 9, bare: true, tone: 'blue' }),
  openWindow,
  room,
  cat,
  waiting,
  chiming,
  fishPos,
  shadow,
  hook,
  fish,
  rightMark({ x: 180, y: -300 }),
);

export const solve = [drag('fish', { to: 'hook' })];
/**
 * Tapping the cat doesn't move the fish, so it can't solve the level.
 */
export const wrong = [tap('cat')];
