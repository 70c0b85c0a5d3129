/*
 * One handle drives two animations in a row on the same skeleton. The base class lets the skeleton
 * run while the tag is pulled and reports each end to completed(), which either sets up the paper
 * through beginPaper() or wins. update() runs beside this and only times the bow, which has to
 * open early in the first pull. The teddy stands behind the wrapping all along and comes into view
 * as the paper shrinks.
 */
import {
  audio,
  backOut,
  burst,
  hide,
  keys,
  type Node,
  node,
  once,
  picture,
  Skeletal,
  skeletal,
  sound,
  tween,
} from '#engine';
import { showInstead, twoPoses } from '#finale';
import { level, levelBase, rightMark, vantu_kel_level_template } from '#level';
import { Friend } from '#puppet';
import {
  beckoning,
  blue,
  coral,
  cream,
  downArrow,
  groundShadow,
  ink,
  paint,
  painting,
  papered,
  pink,
  square,
  standingAt,
  sun,
  white,
  wood,
} from '#scenery';
import { PulledAnimation, pullDown } from './PullLevel';

/**
 * These two names are the keys of the skeleton's animations and also what completed() compares
 * with, so they are written just once.
 */
const RIBBON = 'siwa';
const PAPER = 'xiongzao';
/** Seconds of pulling until the bow comes undone. */
const BOW_HOLDS = 0.3;

/** One tag unwraps the whole present: first the ribbon, then the paper. */
export class vantu_kel_level_438 extends PulledAnimation {
  /** The bow, tied and undone. */
  belt0!: Node;
  belt1!: Node;
  face0!: Node;
  face1!: Node;
  love!: Node;
  private time = 0;
  private pullIndex = 0;

  override update(seconds: number) {
    // Time counts only while the tag is held, so several short tugs add up. Once the paper's turn
    // has come, the bow is left alone.
    if (this.pullIndex !== 0 || !this.isMoveDown) return;
    this.time += seconds;
    if (this.time >= BOW_HOLDS) showInstead(this.belt0, this.belt1);
  }

  protected completed(animation: string) {
    if (animation === RIBBON) return this.beginPaper();
    this.sp.node.active = this.handle.active = false;
    this.love.active = true;
    showInstead(this.face0, this.face1);
    burst(this.node, 'confetti', this.love.position);
    this.gameBase.gameRight();
  }

  /**
   * A newly set animation has to be paused, or the paper would open by itself. If the finger is
   * still down, its next movement far enough below the start sets it going, so lifting isn't
   * strictly needed.
   */
  private beginPaper() {
    this.sp.set(0, PAPER);
    this.pause();
    this.pullIndex = 1;
    this.face0.get(Friend)!.feel('amazed');
    audio.effect(sound('snap'));
    // The tag jumps back, which asks for a second tug.
    tween(this.handle).to(0.2, { y: 0 }, backOut);
  }
}

const GIFT = { x: 100, y: -150 };
const { at, block, bothSides, curve, disc, line, outlined, oval, polygon, row, star, times } = paint;
/**
 * The band is down to nothing at its middle key while the ribbon still has 0.9 of its height, so
 * they go one after the other. The paper's animation hides both, so they can't show up again at
 * full size. The paper is drawn upwards from y 0 and therefore sinks to its lower edge.
 */
const wrapping = skeletal(
  'wrapping',
  new Skeletal(
    [
      painting('paper', {}, [
        outlined(block(0, 0, 380, 380, blue, 14)),
        times(4, j => row(4, 92, (x, i) => star(x, 52 + j * 92, 46, (i + j) % 2 ? white : sun))),
      ]),
      painting('band', { y: 190 }, outlined(block(0, -28, 388, 56, coral, 6))),
      painting('ribbon', {}, outlined(block(0, 0, 56, 384, coral, 6))),
    ],
    {
      [RIBBON]: once(1.5, keys('band', { scaleX: [1, 0, 0] }), keys('ribbon', { scaleY: [1, 0.9, 0] })),
      [PAPER]: once(1.5, hide('band', 'ribbon'), keys('paper', { scaleY: [1, 0.03] })),
    },
  ),
  GIFT,
  { animation: RIBBON },
);
/**
 * The paper's top is at y 230, so 396 above the gift's foot puts the bow at 246, just on top.
 */
const bow = painting('bow', { x: GIFT.x, y: GIFT.y + 396 }, [
  bothSides(at(68, 30, [outlined(oval(0, 0, 140, 80, coral)), oval(-10, 0, 70, 28, '#D95A48')], 1, 24)),
  outlined(disc(0, 6, 58, coral)),
]);
/**
 * A circle of radius 30 that moves on 5 units a point. A full turn takes about 12.6 points and
 * gains some 63 units, less than the circle's width, so the line crosses itself; 40 points make
 * about three loops.
 */
const loops = times(40, i => ({ x: i * 5 + 30 * Math.cos(i / 2), y: 18 * Math.sin(i / 2) }));
/**
 * The same line is drawn twice, 24 wide in ink and 13 wide in coral, which leaves a dark rim of
 * 5.5 on either side.
 */
const undone = painting('loose ribbon', { x: 90, y: -455, active: false }, [
  curve(ink, 24, loops),
  curve(coral, 13, loops),
]);
const table = painting('table', { x: GIFT.x, y: -420 }, [
  outlined(bothSides(block(180, 0, 34, 240, wood, 8)), block(0, 190, 470, 84, cream, 18)),
  row(8, 56, x => disc(x, 222, 18, pink)),
]);
const tag = painting('tag', {}, [
  line(ink, 18, 0, 40, 0, 215),
  line(coral, 8, 0, 40, 0, 215),
  outlined(polygon(sun, -24, 66, 24, 66, 54, 34, 54, -62, -54, -62, -54, 34)),
  at(0, -6, downArrow(ink)),
]);
/**
 * An empty node whose box takes the touches for the whole present, so a pull needn't begin on the
 * tag.
 */
const present = node('present', { x: GIFT.x, y: -30, width: 420, height: 660 });
const [waiting, delighted] = twoPoses(
  'hamster',
  { animal: 'hamster', wears: 'dungarees', hat: 'party' },
  { x: -250, y: -450, size: 430 },
  { feels: 'think' },
  { feels: 'love', does: 'cheer' },
);
const heart = picture('heart', 'sparkling-heart', { ...square(GIFT.x, 280, 140), active: false }, beckoning());
const base = levelBase(vantu_kel_level_template, {});

export default level(
  vantu_kel_level_438,
  '拆开礼物。',
  {
    gameBase: base,
    touchNode: present,
    handle: tag,
    sp: wrapping,
    belt0: bow,
    belt1: undone,
    face0: waiting,
    face1: delighted,
    love: heart,
  },
  base,
  papered({ variant: 4 }),
  groundShadow(GIFT.x, -420, 480),
  table,
  picture('teddy', 'teddy-bear', standingAt(GIFT.x, GIFT.y + 6, 350)),
  undone,
  node('tag holder', { x: GIFT.x, y: -270 }, tag),
  wrapping,
  bow,
  present,
  waiting,
  delighted,
  heart,
  rightMark({ x: -220, y: 240 }),
);

/**
 * Each animation lasts 1.5 seconds, so each of the two pulls holds for 1.6.
 */
export const solve = [...pullDown([GIFT.x, -250], 1.6), ...pullDown([GIFT.x, -250], 1.6)];
