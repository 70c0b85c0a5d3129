/*
 * Turns a falling red trend line over into a rising green one when the player drags vertically
 * across the board. Moves squash the line in step with the finger; the end of the drag leads
 * either to swingBack, which lets it spring open again, or to gotoWin, which settles the win,
 * flips the line and then calls rejoice. Squash, spring and flip all change the scaleY of one
 * node, so each stops that node's running tweens first.
 */
import {
  audio,
  backOut,
  type Color,
  fadeOut,
  go,
  type Node,
  needs,
  node,
  once,
  picture,
  point,
  Skeletal,
  Skeleton,
  type Sound,
  skeletal,
  sound,
  type Touch,
  tween,
} from '#engine';
import { listen, onSwipe, onTap } from '#gestures';
import { level, rightMark, vantu_kel_level_base } from '#level';
import { Friend, friend } from '#puppet';
import { counter, cream, paint, painting, park, shadowed, square, standingAt, sun, white, wood } from '#scenery';
import { swipe, tap } from '#solving';

/**
 * The swipe and the tilt share min, so the line is at its thinnest just when the drag is long
 * enough to count.
 */
const FLIP = { min: 140, sideways: 120, seconds: 0.3 };

/** Sales are falling, but the chart's line hangs on an axle: flip it over. */
export class vantu_kel_level_373 extends vantu_kel_level_base {
  imgSweatNode!: Node;
  touchNode!: Node;
  /** Its child is its back, in green. */
  imgLineNode!: Node;
  imgMan = needs(Friend);
  imgOther = needs(Friend);
  xiuSound!: Sound;
  starSound!: Sound;
  aixinEffectNode = needs(Skeleton);

  override onLoad() {
    const { min, sideways } = FLIP;
    const miss = (touch: Touch) => this.swingBack(touch);
    onSwipe(this, this.touchNode, { way: 'vertical', min, sideways, hit: () => this.gotoWin(), miss });
    // A move let through during the winning flip would stop its tween in tilt, and rejoice, which
    // is called at the end of that tween, would not run. So takesMoves() is asked first.
    listen(this, this.touchNode, { move: touch => this.takesMoves() && this.tilt(touch) });
    onTap(this, [this.imgMan.node, this.imgOther.node], touch => this.showWrong(touch), { on: 'lift' });
    const sweat = this.imgSweatNode;
    tween(sweat)
      .wait(0.5)
      .to(0.3, { opacity: 255, y: sweat.y - 20 });
  }

  /** The line gives way under the finger, which shows that it turns. */
  private tilt({ point, start }: Touch) {
    this.imgLineNode.stopTweens();
    // The distance counts, not the direction. A drag of 70 gives 1 - 0.9 * 0.5 = 0.55, and one of
    // 140 or more gives 0.1, so the line never vanishes or turns over while the finger still holds
    // it.
    this.imgLineNode.scaleY = 1 - 0.9 * Math.min(1, Math.abs(point.y - start.y) / FLIP.min);
  }

  private swingBack(touch: Touch) {
    this.showWrong(touch);
    // A swing still running from an earlier miss would fight with the new one over scaleY.
    this.imgLineNode.stopTweens();
    tween(this.imgLineNode).to(0.1, { scaleY: 0.6 }).to(0.4, { scaleY: 1 }, backOut);
  }

  private gotoWin() {
    this.decideWin();
    audio.effect(this.xiuSound);
    this.imgLineNode.stopTweens();
    // Child 0 is the green back. It is switched on before the flip because the tween changes
    // nothing but scaleY and would otherwise end on a red line.
    this.imgLineNode.child(0)!.active = true;
    tween(this.imgLineNode)
      .to(FLIP.seconds, { scaleY: -1 })
      .call(() => this.rejoice());
  }

  private rejoice() {
    this.imgMan.cheer();
    // The droplet needs 0.8 seconds to appear, and a quick win can come sooner, so its tween is
    // ended before it is hidden.
    this.imgSweatNode.stopTweens();
    this.imgSweatNode.active = false;
    audio.effect(this.starSound);
    this.aixinEffectNode.node.active = true;
    this.aixinEffectNode.set(0, 'explode');
    this.gameRight();
  }
}

const { at, block, bothSides, disc, inked, line, outlined, polygon, row, times } = paint;
const BOARD = { x: 0, y: 215 };
/**
 * Pairs of x and y. The line falls from 120 to -96; at scaleY -1 the same points run from -120 up
 * to 96.
 */
const ZIGZAG = [-220, 120, -130, 40, -70, 80, 30, -40, 90, 0, 190, -96];
const trend = (color: Color) => [
  line('#493222', 34, ...ZIGZAG),
  outlined(polygon(color, 232, -136, 214, -50, 146, -122)),
  line(color, 22, ...ZIGZAG),
];
/**
 * The back uses the same points as the front and is drawn over it, so it covers the red
 * completely.
 */
const chart = painting('line', BOARD, trend('#F2503F'), painting('back', { active: false }, trend('#4FC15B')));
const board = painting('board', { ...BOARD, width: 620, height: 380 }, [
  bothSides(outlined(block(250, -440, 26, 300, wood))),
  outlined(block(0, -185, 600, 370, wood, 24), block(0, -163, 556, 326, white, 10)),
  row(7, 70, x => line('#DCE8F0', 3, x, -156, x, 156)),
  times(5, i => line('#DCE8F0', 3, -270, i * 65 - 130, 270, i * 65 - 130)),
  outlined(block(0, -6, 640, 12, '#C9D2DC', 6)),
  bothSides(
    outlined(
      block(322, -36, 36, 72, sun, 14),
      polygon(sun, 304, 52, 340, 52, 322, 80),
      polygon(sun, 304, -52, 340, -52, 322, -80),
    ),
  ),
]);
const jug = inked([
  line('#493222', 12, 44, 120, 84, 110, 80, 50, 48, 40),
  outlined(polygon('#E6F6FB', -66, 156, 46, 156, 54, 0, -54, 0, -46, 126)),
  polygon('#FFE566', -43, 112, 44, 112, 50, 4, -50, 4),
  at(0, 60, [disc(0, 0, 54, cream), paint.star(0, 0, 46, sun, 8)]),
]);
const owner = friend(
  'owner',
  { animal: 'pig', wears: 'apron', color: sun, feels: 'sad', hands: 'cheeks', reacts: true },
  { x: -120, y: -440, size: 470 },
);
const dog = friend(
  'dog',
  { animal: 'dog', wears: 'tshirt', feels: 'bored', looks: 'left', reacts: true },
  { x: 150, y: -400, size: 380 },
);
const sweat = picture('sweat', 'droplet', { ...square(-235, -40, 64), opacity: 0 });
/**
 * Eight end points at radius 200, 45 degrees apart. The animation finds its pictures by name, so
 * the heart names must agree in both lists below.
 */
const hearts = times(8, i => point.turned({ x: 0, y: 200 }, i * 45));
const heartBurst = new Skeletal(
  hearts.map((_, i) => picture(`heart ${i}`, 'red-heart', square(0, 0, 70))),
  { explode: once(0.9, ...hearts.flatMap((way, i) => [go(`heart ${i}`, way), fadeOut(`heart ${i}`)])) },
);
const love = skeletal('love', heartBurst, { x: -120, y: -100, active: false });

export default level(
  vantu_kel_level_373,
  '生意一直在亏，怎么办？',
  {
    imgSweatNode: sweat,
    touchNode: board,
    imgLineNode: chart,
    imgMan: owner,
    imgOther: dog,
    xiuSound: sound('whoosh'),
    starSound: sound('star'),
    aixinEffectNode: love,
  },
  park({ variant: 1 }),
  board,
  chart,
  owner,
  dog,
  counter({ y: -330, depth: 120, front: '#FFE9A0' }),
  node(
    'wares',
    {},
    painting('jug', { x: 280, y: -420 }, jug),
    ...[-300, -220, 30].flatMap((x, i) => shadowed(picture(`lemon ${i}`, 'lemon', standingAt(x, -420 - i * 6, 90)))),
  ),
  sweat,
  love,
  rightMark({ x: -170, y: 300, width: 150, height: 150 }),
);

export const solve = [swipe([0, 120], { by: [0, 220] })];
/**
 * A tap covers no distance, so it falls short of min and ends in swingBack.
 */
export const wrong = [tap('board')];
