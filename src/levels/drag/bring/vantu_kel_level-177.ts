/*
 * Pulling the lamp down far enough lights the wall and shows two fox shadows behind the sheep.
 * start() sets up the drag: a lamp let go too early runs flicker() and returns, while a good pull
 * is settled at once, slides to the low mark and ends in showShadow(). The shadows and the light
 * are in the scene from the start with opacity 0, so the reveal is a matter of fading them in.
 * sweat() gives the sheep their nervous look, both during the pull and after a failed one.
 */
import {
  audio,
  label,
  type Node,
  needs,
  needsAll,
  node,
  type Picture,
  pic,
  picture,
  type Sound,
  Sprite,
  sound,
  tween,
} from '#engine';
import { clicks, distanceBetween, draggable } from '#gestures';
import { level, rightMark, vantu_kel_level_base } from '#level';
import { Friend, friend } from '#puppet';
import { ink, paint, painting, papered, remark, saying, speakUp, swaying, veil } from '#scenery';
import { drag, type Exceptions } from '#solving';

const SNAP = 200;

/** Two sweet sheep, until the lamp comes down and throws their shadows on the wall. */
export class vantu_kel_level_177 extends vantu_kel_level_base {
  endNode!: Node;
  /** The lamp. */
  item!: Node;
  shadows!: Node[];
  /**
   * The sprite of the shade alone, which is a child of the lamp; swapping its picture leaves the
   * cord untouched.
   */
  itemSwitch = needs(Sprite);
  itemSwitchFrame!: Picture;
  light!: Node;
  smokeSound!: Sound;
  sheep = needsAll(Friend);
  captions!: Node[];
  /** What the lamb says when the lamp goes back up. */
  plea!: Node;

  override start() {
    const { item, endNode } = this;
    draggable(this, item, {
      early: true,
      front: false,
      start: () => this.sweat(),
      miss: () => this.flicker(),
      returned: () => this.sweat(2.3),
      // The lamp must still be above the mark and less than SNAP from it. Straight below its
      // start, y 150 is 210 away and too high, while y 100 is 160 away and fits.
      fits: () => item.y > endNode.y && distanceBetween(item, endNode) < SNAP,
      hit: () => {
        // The outcome is decided before the slide, because gameRight() follows only 0.5 s later in
        // showShadow().
        this.decideWin();
        tween(item)
          .to(0.3, endNode.position)
          .wait(0.2)
          .call(() => this.showShadow());
      },
    });
  }

  /** The lamp only has a loose contact so high up. */
  private flicker() {
    speakUp(this.plea);
    // Flashes for 0.4 s in all and ends at 0, so the wall is dark again for the next try.
    tween(this.light)
      .to(0.05, { opacity: 50 })
      .to(0.1, { opacity: 20 })
      .to(0.05, { opacity: 45 })
      .to(0.2, { opacity: 0 });
  }

  showShadow() {
    audio.effect(this.smokeSound);
    this.gameRight(2.5);
    this.itemSwitch.picture = this.itemSwitchFrame;
    tween(this.light).to(0.3, { opacity: 255 });
    // Only the outer nodes reach 255. The fox picture inside keeps its own 215, which leaves the
    // shadows slightly see-through.
    for (const shadow of this.shadows) tween(shadow).to(0.5, { opacity: 255 });
    for (const caption of this.captions) tween(caption).to(0.2, { scale: 0 });
    for (const one of this.sheep) {
      one.feel('afraid').poseHands('raise').act('tremble');
      // the lamp would cover half of the drops beside their heads
      one.part('sign')!.opacity = 0;
    }
  }

  /** With the lamp back up they still sweat while the lamb makes its plea. */
  private sweat(seconds?: number) {
    // The pull passes no time, the lamp's return passes 2.3. The blush set first is the look the
    // sheep are built with.
    for (const one of this.sheep) one.feel('blush').feel('sweat', seconds);
  }
}

const { disc, line, oval } = paint;
const woolly = { animal: 'sheep', wears: 'wool', feels: 'blush' } as const;
const sheep = [
  friend('ewe', { ...woolly, hat: 'hairBow', holds: pic('tulip') }, { x: -200, y: -460, size: 440 }),
  friend('lamb', { ...woolly, hat: 'flowers', looks: 'left' }, { x: 200, y: -460, size: 420 }),
];
const captions = ['我是乖乖的小绵羊。', '我也是。'].map((words, i) =>
  saying(
    `caption ${i}`,
    { x: i ? 220 : -215, y: 110, width: i ? 220 : 280, height: 130 },
    {},
    label('words', words, { width: 240 }, { size: 34, wraps: true }),
  ),
);
const plea = remark('plea', '别把灯拉下来！', { x: 220, y: 113, width: 290, height: 136 }, 'below');
/**
 * One shadow per sheep, at x -200 and 200. The negated side in scaleX makes them mirror images of
 * each other.
 */
const shadows = [-1, 1].map(side =>
  node(
    `shadow ${side}`,
    { x: side * 200, y: 100, scaleX: -side, opacity: 0 },
    picture('fox', 'fox-shadow', { opacity: 215 }, swaying(1.5)),
  ),
);
/**
 * The last two digits of each colour are its alpha, so the wide glow (77) is fainter than the core
 * (CC).
 */
const light = painting('light', { y: 60, opacity: 0 }, [
  disc(0, 0, 1000, '#FFE99A77'),
  disc(0, 0, 800, '#FFF3B8CC'),
  oval(0, -480, 760, 150, '#FFF3B877'),
]);
const shade = picture('shade', 'pendant-off');
/**
 * The cord reaches 1400 above the lamp's centre, so even at the low mark its upper end is still at
 * y 1340.
 */
const lamp = node(
  'lamp',
  { y: 320, width: 200, height: 170 },
  painting('cord', {}, line(ink, 7, 0, 70, 0, 1400)),
  shade,
);
const low = node('low', { y: -60 });

export default level(
  vantu_kel_level_177,
  '看看它们到底是谁。',
  {
    endNode: low,
    item: lamp,
    shadows,
    itemSwitch: shade,
    itemSwitchFrame: pic('pendant-on'),
    light,
    smokeSound: sound('gasp'),
    sheep,
    captions,
    plea,
  },
  clicks(vantu_kel_level_177, 'onClickSound'),
  papered({ variant: 0, tone: 'lilac' }),
  veil('gloom', '#2B2350', 90),
  light,
  ...shadows,
  ...sheep,
  ...captions,
  plea,
  low,
  lamp,
  rightMark({ y: -310 }),
);

export const solve = [drag('lamp', { to: 'low' })];
/**
 * Leaves the lamp at (200, 260), about 377 from the mark, so it flickers and goes back up.
 */
export const wrong = [drag('lamp', { by: [200, -60] })];
export const exceptions: Exceptions = { noWrongMark: 'A lamp that is let go too high just goes back up.' };
