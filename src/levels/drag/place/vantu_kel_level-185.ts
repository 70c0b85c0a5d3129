/*
 * A drag puzzle that is won by taking something away: the hat fits once its box no longer meets a
 * fixed, invisible spot on the table. start() sets up that test and reveal() plays the outcome,
 * while the two other hats lead to oKbtn() and an error mark. The rabbit stands in the scene from
 * the beginning and is merely covered, so the draw order in level() is part of the puzzle.
 */
import {
  backOut,
  burst,
  ClipPlayer,
  clip,
  type Node,
  needs,
  node,
  type Picture,
  part,
  pic,
  picture,
  type Touch,
  track,
  tween,
} from '#engine';
import { boxesMeet, clicks, squash } from '#gestures';
import { level, rightMark } from '#level';
import { Friend, friend } from '#puppet';
import { glow, paint, painting, square, standingAt, sun, theatre, white } from '#scenery';
import { drag, tap } from '#solving';
import { PropLevel } from './PropLevel';

/** The wrong mark stands this far below the finger. */
const MARK_DROP = 45;

/** The magician has lost his rabbit, who is taking a snack break under the top hat. */
export class vantu_kel_level_185 extends PropLevel {
  /** The top hat, and the spot that it covers. */
  m1!: Node;
  m2!: Node;
  rabbit = needs(Friend);
  magician = needs(Friend);
  protected override winTimes = { start: 0.3, before: 0.7, after: 1, front: false };
  protected override wrongForm = { form: 'locked' } as const;

  override start() {
    // The hat is 260 wide and high and the spot 60, so their centres must be 160 apart on one
    // axis. The hat starts 45 above the spot, which means lifting it by more than 115 or moving it
    // sideways by more than 160.
    this.prop(this.m1, { fits: () => !boxesMeet(this.m1, this.m2), hit: () => this.reveal() });
  }

  oKbtn(touch: Touch) {
    if (!this.takesMoves()) return;
    // The touch comes in world coordinates and is converted to the level's own space, in which the
    // mark is placed.
    const { x, y } = this.node.fromWorld(touch.point);
    squash(touch.current!);
    this.gameError({ x, y: y - MARK_DROP });
  }

  private reveal() {
    this.onBtnSound();
    this.m1.active = false;
    burst(this.node, 'stars', this.m1.position);
    tween(this.rabbit.node).times(0.4, { scale: 2.2 }, backOut);
    this.rabbit.feel('surprise', 0.6).act('wave');
    this.magician.feel('amazed').wear({ hat: 'top' });
    this.winOnce();
  }
}

const { at, block, outlined, row, shade, star } = paint;
const TOP = -230;
const table = painting('table', {}, [
  at(0, -455, shade(720)),
  outlined(block(0, -455, 660, 200, '#7B5CB8', 14), block(0, TOP - 44, 704, 76, '#9A7DD4', 26)),
  row(5, 124, (x, i) => star(x, -350 - (i % 2) * 40, 54, sun)),
]);
/**
 * One round lasts 2.6 seconds: still for 2.2, then a short wobble. It ends at angle 0, where it
 * began, so the loop has no jump. The clip turns the picture inside the hat and not the hat node
 * that is dragged.
 */
const fidget = clip('fidget', {
  times: Number.POSITIVE_INFINITY,
  tracks: [
    track('', {
      angle: [
        [0, 0],
        [2.2, 0],
        [2.3, 4],
        [2.4, -4],
        [2.5, 3],
        [2.6, 0],
      ],
    }),
  ],
});
const HAT = { x: 200, y: TOP + 105 };
const m1 = node(
  'top hat',
  square(HAT.x, HAT.y, 260),
  picture('look', 'top-hat', square(0, 0, 270), part(ClipPlayer, { clips: [fidget], playsOnLoad: true })),
);
/**
 * It must stay a separate node beside the hat. As a child it would move along, and the two boxes
 * would never part.
 */
const m2 = node('spot', square(HAT.x, TOP + 60, 60));
const rabbit = friend(
  'rabbit',
  { animal: 'rabbit', fur: white, wears: 'bathrobe', holds: pic('carrot'), feels: 'chew', looks: 'left' },
  { x: HAT.x, y: TOP + 6, size: 185 },
);
const otherHat = (name: string, shows: Picture, x: number, size: number) =>
  picture(name, shows, standingAt(x, TOP - 12, size), clicks(vantu_kel_level_185, 'oKbtn'));
/**
 * He starts with his hat set to undefined, and reveal() puts the top hat on him.
 */
const magician = friend(
  'magician',
  { animal: 'wolf', wears: 'magician', hat: undefined, holds: pic('magic-wand'), feels: 'sweat', reacts: true },
  { x: -130, y: -260, size: 580 },
);

export default level(
  vantu_kel_level_185,
  '帽子底下藏着谁？',
  { m1, m2, rabbit, magician },
  theatre({ variant: 4 }),
  magician,
  table,
  otherHat('sun hat', pic('womans-hat'), -235, 205),
  otherHat('cap', pic('billed-cap'), -25, 180),
  m2,
  rabbit,
  glow(m1),
  m1,
  rightMark({ x: 200, y: 320, width: 150, height: 150 }),
);

export const solve = [drag('top hat', { by: [0, 320] })];
export const wrong = [tap('cap')];
