/*
 * Plays the pillow search between a hippo couple: he hides a bill, she looks for it.
 * `PillowSecret` handles the drag and the tap on the bill and then calls `confront`, which sets
 * both poses, lets the mark of anger grow and only then starts the win. A wrong tap makes the
 * husband speak his `bluff`.
 */
import { label, type Node, node, picture, tween } from '#engine';
import { level, rightMark } from '#level';
import { Friend, friend } from '#puppet';
import { blue, coral, cream, paint, painting, papered, remark, square, WINDOW, white, wood } from '#scenery';
import { drag, tap, wait } from '#solving';
import { PillowSecret, pointingAt } from './PillowSecret';

/** Her tulips stand in a boot today, and he would rather she didn't make the bed. */
export class vantu_kel_level_158 extends PillowSecret {
  girlNode!: Node;
  /** The mark of her anger. */
  fireNode!: Node;

  protected get seeker() {
    return this.girlNode.get(Friend)!;
  }

  protected confront(husband: Friend) {
    husband.feel('afraid').poseHands('ears');
    this.seeker.feel('cross').act('stand').poseHands('hips');
    // The two factors cancel out, 1.1 times 1 / 1.1, so she returns to the height she had,
    // whatever scale her figure was given.
    const stretch = () =>
      tween(this.girlNode)
        .times(0.25, { scaleY: 1.1 })
        .times(0.25, { scaleY: 1 / 1.1 });
    // The win waits until the mark has grown. `stretch` is handed on rather than called, so that
    // it runs alongside the husband's shaking.
    tween(this.fireNode)
      .to(0.3, { scale: 1 })
      .call(() => this.winTrembling(stretch));
  }
}

const { block, outlined, polygon, row, disc, at, shade } = paint;
/**
 * Painted from back to front: posts and headboard, then sheet and blanket, then the foot of the
 * bed.
 */
const bed = painting('bed', { y: -400 }, [
  at(0, 0, shade(520)),
  outlined(
    row(2, 380, x => [block(x, 150, 34, 290, wood, 10), disc(x, 452, 52, wood)]),
    block(0, 200, 350, 220, '#D9A66C', 30),
    polygon(white, -180, 340, 180, 340, 215, 110, -215, 110),
    polygon(blue, -206, 170, 206, 170, 226, 70, 226, 20, -226, 20, -226, 70),
    block(0, 140, 424, 36, '#BFE6F7', 14),
    row(2, 430, x => block(x, -6, 36, 90, wood, 10)),
    block(0, 10, 400, 44, '#D9A66C', 10),
  ),
]);
const shelf = painting('shelf', { x: 240, y: 130 }, outlined(block(0, 0, 210, 22, wood, 8)));

/** The photo shows where the tulips used to stand. */
const photo = painting(
  'photo',
  { x: -235, y: 270, angle: 5 },
  outlined(block(0, -125, 190, 250, wood, 10), block(0, -107, 154, 214, cream)),
  picture('vase', 'vase-of-tulips'),
);

const HIDING = { x: 0, y: -120 };
const room = node('room', WINDOW);
const husband = friend(
  'husband',
  { animal: 'hippo', wears: 'pyjamas', feels: 'sweat', does: 'tremble' },
  { x: -250, y: -470, size: 440 },
);
const wife = friend(
  'wife',
  { animal: 'hippo', fur: '#E9B7CF', wears: 'blouse', color: coral, hat: 'hairBow', does: 'think', looks: 'left' },
  { x: 250, y: -470, size: 430 },
);
const bluff = remark('bluff', '对对，就在那边找！', { x: -215, y: 90, width: 290, height: 120 }, 'below');
/**
 * The coin and the sum are children, so they turn and grow with the bill when it goes from scale
 * 0.48 and angle 82 to 1 and 0.
 */
const bill = picture(
  'bill',
  'vase-bill',
  { ...HIDING, scale: 0.48, angle: 82 },
  picture('coin', 'coin', square(-90, -104, 64)),
  label('sum', '9999', { x: 34, y: -102, color: '#E0303C' }, { size: 66 }),
);
const pillow = picture('pillow', 'frilly-pillow', HIDING);
const finger = pointingAt({ x: 20, y: -135 });
/**
 * Begins at scale 0 and stays unseen until `confront` lets it grow.
 */
const anger = picture('anger', 'anger-symbol', { ...square(290, 20, 130), scale: 0 });

export default level(
  vantu_kel_level_158,
  '他为什么这么紧张？',
  {
    licenseNode: bill,
    pillowNode: pillow,
    mapNode: room,
    fingerNode: finger,
    boyNode: husband,
    girlNode: wife,
    fireNode: anger,
    bluff,
  },
  papered({ variant: 0, tone: 'mint' }),
  room,
  photo,
  shelf,
  picture('tulips', 'boot-of-tulips', { x: 235, y: 280 }),
  bed,
  husband,
  wife,
  anger,
  bill,
  pillow,
  finger,
  bluff,
  rightMark({ y: -220 }),
);

/**
 * Moves the pillow from y -120 to -380. That is more than the 100 needed, and the wait covers the
 * fade of 0.3 before the bill is tapped.
 */
export const solve = [drag('pillow', { by: [0, -260] }), wait(0.4), tap('bill')];
/**
 * The tulips have no listener of their own; the spot lies within `room`, which takes the tap as a
 * wrong move.
 */
export const wrong = [tap('tulips')];
