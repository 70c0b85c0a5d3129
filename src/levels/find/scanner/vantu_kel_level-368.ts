/*
 * Runs a scanner puzzle with a rubber duck in the last of five suitcases. The duck counts as seen
 * when a small box at its place lies in the glass; collecting it then sets isFound, honks and
 * closes a ring, and the win waits for the end of that animation. One list of bags feeds the
 * suitcases, the scanner and the duck's position, so these stay in line with each other.
 */
import { audio, type Node, node, pic, pics, picture, sound, type Touch } from '#engine';
import { liesIn } from '#gestures';
import { closeRing, level, rightMark } from '#level';
import { friend } from '#puppet';
import { blue, coral, leaf, lilac, paint, painting, pink, remark, speakUp, square, station, sun } from '#scenery';
import { drag, tap } from '#solving';
import { type Bag, hidingPlace, scanner, suitcase } from './luggage';
import { Scanner } from './Scanner';

/** One of five suitcases on the belts holds a rubber duck. */
export class vantu_kel_level_368 extends Scanner {
  rightCheckNode!: Node;
  redCirle!: Node;
  bottomNode!: Node;
  /** Why a tap on a suitcase is no answer. */
  advice!: Node;
  /** Set before the level is won, so that a second release while the ring closes can't win again. */
  private isFound = false;

  protected override get layers() {
    return [this.roleParentNode1, this.bottomNode];
  }

  /**
   * The flag alone decides, without asking the base class, and nothing here sets it back.
   */
  override takesMoves() {
    return !this.isFound;
  }

  override showWrong(touch?: Touch, hold?: number) {
    super.showWrong(touch, hold);
    speakUp(this.advice);
  }

  /**
   * The 70-unit box shares its position with the 108-unit picture, so (108 - 70) / 2 = 19 units on
   * each side of the duck aren't judged.
   */
  protected seesSomething() {
    return liesIn(this.rightCheckNode, this.glassRealRect);
  }

  protected collect() {
    this.isFound = true;
    this.adjustPosition(this.redCirle);
    audio.effect(sound('honk'));
    this.showRedCirle();
  }

  showRedCirle() {
    closeRing(this.redCirle).call(() => this.gameRight());
  }
}

const { block, disc, outlined, row } = paint;
const BELTS = [-90, -410];
const START = { x: -200, y: 280 };
/**
 * A null in holds goes with a hiding place: only the last bag has one, and the duck takes its
 * position from that same bag.
 */
const bags: Bag[] = [
  { x: -210, ground: BELTS[0]!, width: 270, height: 170, color: coral, holds: pics('socks', 'banana') },
  { x: 90, ground: BELTS[0]!, width: 260, height: 190, color: blue, holds: pics('trumpet', 'cactus') },
  { x: -268, ground: BELTS[1]!, width: 170, height: 210, color: leaf, holds: [pic('teddy-bear')] },
  { x: -50, ground: BELTS[1]!, width: 230, height: 160, color: pink, holds: pics('alarm-clock', 'fish') },
  { x: 216, ground: BELTS[1]!, width: 264, height: 200, color: lilac, holds: [null, pic('necktie')] },
];
const duckAt = hidingPlace(bags[4]!);
const rollers = (y: number, color: `#${string}`) => row(15, 80, x => disc(x, y - 24, 26, color));
const belts = painting(
  'belts',
  {},
  BELTS.map(y => [
    outlined(
      row(3, 330, x => block(x, y - 110, 30, 70, '#9AA7B5')),
      block(0, y - 48, 1300, 48, '#66727F'),
    ),
    rollers(y, '#C9D2DC'),
  ]),
);
/**
 * The offset cancels START: under a parent at x = -200, a roller drawn at 80 lands at -200 + 200 +
 * 80 = 80, on top of its twin on the belt.
 */
const bottomNode = painting(
  'belt x-rays',
  { x: -START.x, y: -START.y },
  BELTS.map(y => rollers(y, '#3E8FAB')),
  picture('grid', 'xray-grid'),
);
// the judged box is smaller than the duck
const rightCheckNode = node('duck', square(duckAt.x, duckAt.y, 70));
const duck = picture('rubber duck', 'rubber-duck', square(duckAt.x, duckAt.y, 108));
const redCirle = picture('ring', 'clue-ring', { ...square(duckAt.x, duckAt.y, 190), active: false });
const { fields, nodes } = scanner(START, sun, bags, [duck, rightCheckNode], bottomNode);
const advice = remark('advice', '先用扫描仪照一照！', { x: 52, y: 330, width: 250, height: 120 }, 'right');
const officer = friend(
  'officer',
  { animal: 'crocodile', wears: 'guard', feels: 'cross', looks: 'left', shadow: false, reacts: true },
  { x: 268, y: -130, size: 450 },
);

export default level(
  vantu_kel_level_368,
  '用扫描仪找到小黄鸭。',
  { ...fields, rightCheckNode, redCirle, bottomNode, advice },
  station({ variant: 9, horizon: -60 }),
  officer,
  belts,
  ...bags.map(suitcase),
  ...nodes,
  redCirle,
  advice,
  rightMark({ x: -150, y: 260 }),
);

export const solve = [drag('scanner', { to: 'duck' })];
/**
 * Taps the second suitcase, whose x is 90 and which reaches from y = -90 up to -90 + 190 = 100.
 */
export const wrong = [tap([90, 0])];
