/*
 * Lets the player search lunch boxes with a lens and then name the thief. In the first stage a
 * finding counts when it meets a small check area in the lens; the lens snaps onto it, a ring
 * closes and the evidence appears on the tray. After the ring of the second finding, the state
 * becomes ANSWERING, which stops the lens and opens the answers. The two findings are known by
 * index 0 and 1 in several parallel lists, and the pupils by their order, so these orders must
 * match.
 */
import {
  audio,
  Button,
  burst,
  type Color,
  Label,
  label,
  type Node,
  needs,
  needsAll,
  node,
  type Picture,
  type Point,
  part,
  partOf,
  pic,
  pics,
  picture,
  shape,
  sound,
  type Touch,
} from '#engine';
import { boxesMeet, dragWindow, listen, moveWindow, onTap, throb } from '#gestures';
import { lens, roundMask } from '#lens';
import { ClassicLevel, closeRing, level, NumFlag, rightMark, type WrongForm } from '#level';
import { animals, Friend, friend, headPicture } from '#puppet';
import { blue, classroom, coral, cream, glow, ink, leaf, paint, painting, square, sun, WINDOW, white } from '#scenery';
import { drag, tap, wait } from '#solving';
import { evidenceTip, popTip } from '../deduce/evidence';

/**
 * The value of gameState for the second stage. Accusations are judged in this state alone, and the
 * lens can't be dragged in it.
 */
const ANSWERING = 2;
/** Where the two findings lie; the lens snaps onto them. */
const JAR = { x: -109.095, y: 3.466 };
/**
 * Lunch box, finding, badge, lens target and confetti all use this point, so moving it moves them
 * together.
 */
const WRAPPERS = { x: -251.787, y: -279.574 };

/** Look into the lunch boxes until both findings are circled, then name their owner. */
export class vantu_kel_level_179 extends ClassicLevel {
  /** The lens; its first child is the mask with the view. */
  moveNode!: Node;
  checkAreaNode!: Node;
  /** The two findings, each with its circle as its first child. */
  badStomachNode!: Node;
  drugNode!: Node;
  evidenceNode0!: Node;
  evidenceNode1!: Node;
  amountLabel = needs(Label);
  numFlag = needsAll(NumFlag);
  /** Its first child is the right answer. */
  optionRootNode!: Node;
  optionANode!: Node;
  /** In the order of the options. */
  suspects = needsAll(Friend);
  tipNode!: Node;
  protected override winTimes = { start: 0.2, before: 0.2, after: 1, front: false };
  protected override wrongForm: WrongForm = { form: 'locked' };
  /**
   * Holds indices into findings. A finding already in the set is skipped under the lens, so each
   * counts once.
   */
  private readonly found = new Set<number>();

  /**
   * Index 0 is the jar and 1 the wrappers, as in the lists of snap points, evidence nodes and
   * badges.
   */
  private get findings() {
    return [this.badStomachNode, this.drugNode];
  }

  private get view() {
    return [...this.moveNode.child(0)!.children];
  }

  override onLoad() {
    listen(this, this.moveNode, { lift: () => this.onBtnSound() });
    dragWindow(this, this.moveNode, this.view, {
      oneFinger: true,
      again: true,
      when: () => this.gameState !== ANSWERING,
      fits: () => this.underLens().length > 0,
      hit: () => {
        for (const i of this.underLens()) this.find(i);
      },
    });
    for (const [i, option] of this.optionRootNode.children.entries()) {
      onTap(this, option, touch => this.touchStart(touch, `${i + 1}`), { oneFinger: true });
    }
  }

  /**
   * The second stage is let through here whatever the base class says about state 2.
   */
  override takesMoves() {
    return this.gameState === ANSWERING || super.takesMoves();
  }

  /** `answer` counts the options from "1". */
  touchStart(_touch: Touch, answer: string) {
    // An early tap in state 0 brings up the tip and then stops at the next line, since the tip
    // doesn't change the state.
    if (this.gameState === 0) this.askForEvidence();
    if (this.gameState !== ANSWERING) return;
    if (answer === '1') return this.convict();
    // Answer '2' gives index 1, the cat, and '3' gives index 2, the rabbit. The reasons below name
    // the fish and the carrot that the lens shows in their boxes, so they depend on those lunches.
    const accused = this.suspects[Number(answer) - 1]!.refuse('cross');
    const why = answer === '2' ? '小猫只带了鱼。' : '小兔只带了胡萝卜。';
    this.gameError({ x: accused.node.x, y: 150 }, { why });
  }

  /** The findings that the lens covers and that are not yet found. */
  private underLens() {
    return [0, 1].filter(i => !this.found.has(i) && boxesMeet(this.findings[i]!, this.checkAreaNode));
  }

  /**
   * Adding to the set comes first, so a hit during the animation can't count the same finding
   * twice. The number is the order of finding: wrappers found first get badge 1 and the label
   * reads 1/2.
   */
  private find(i: number) {
    const count = this.found.add(i).size;
    moveWindow(this.moveNode, this.view, [JAR, WRAPPERS][i]!);
    audio.effect(sound('ding'));
    this.amountLabel.text = `${count}/2`;
    this.numFlag[i]!.node.active = true;
    this.numFlag[i]!.setNum(count);
    // Each call keeps its own count, so only the ring of the second finding, with count 2, opens
    // the next stage.
    closeRing(this.findings[i]!.child(0)!).call(() => {
      [this.evidenceNode0, this.evidenceNode1][i]!.active = true;
      if (count === this.findings.length) this.askForAnswer();
    });
  }

  private askForEvidence() {
    this.onBtnSound();
    console.log('提示');
    // While a tip is showing, further taps click but don't start another.
    if (this.isTip) return;
    this.isTip = true;
    popTip(this.tipNode, 0.7).call(() => void (this.isTip = false));
  }

  private askForAnswer() {
    this.gameState = ANSWERING;
    for (const suspect of this.suspects) suspect.feel('surprise');
    for (const option of this.optionRootNode.children) {
      throb(option.child('plate')!, 1.1, 0.4);
    }
  }

  /**
   * The culprit is whoever comes first in suspects. The plates throb until their tweens are
   * stopped here.
   */
  private convict() {
    const [culprit, ...others] = this.suspects;
    this.optionANode.get(Button)!.enabled = false;
    for (const option of this.optionRootNode.children) option.child('plate')!.stopTweens();
    culprit!.feel('sick').poseHands('cheeks');
    for (const other of others) other.feel('cross');
    burst(this.node, 'confetti', WRAPPERS);
    this.winOnce();
  }
}

/**
 * The order of the keys sets the answers: bear is '1' and so the culprit, though x puts it on the
 * right of the screen.
 */
const pupils = {
  bear: { name: '小熊', color: coral, x: 235 },
  cat: { name: '小猫', color: blue, x: -235 },
  rabbit: { name: '小兔', color: leaf, x: 0 },
} satisfies Record<string, { name: string; color: Color; x: number }>;
type Pupil = keyof typeof pupils;
const everyone = Object.keys(pupils) as Pupil[];

const suspects = everyone.map(animal =>
  friend(
    animal,
    { animal, wears: 'tshirt', color: pupils[animal].color, feels: 'chew' },
    { x: pupils[animal].x, y: 50, size: 345 },
  ),
);
const options = everyone.map(animal =>
  node(
    `${animal} option`,
    { x: pupils[animal].x, y: 275, width: 210, height: 290 },
    part(Button, { grow: 1.04 }),
    shape(
      'plate',
      { y: -112, width: 190, height: 66 },
      { fill: white, line: ink, radius: 33 },
      label('name', pupils[animal].name, {}, { size: 38 }),
    ),
  ),
);
const optionRoot = node('options', {}, ...options);

const { at, block, outlined, curve, arc, shade } = paint;
/**
 * The bear's two boxes have no lunch, because the findings lie at the same points and are added to
 * the view separately.
 */
const boxes: [Pupil, Point, lunch?: Picture][] = [
  ['bear', JAR],
  ['rabbit', { x: 125, y: JAR.y }, pic('carrot')],
  ['bear', WRAPPERS],
  ['cat', { x: -8, y: WRAPPERS.y }, pic('fish')],
];
const lunchBox = (owner: Pupil, place: Point) =>
  painting(
    'lunch box',
    place,
    [
      at(0, -86, shade(240)),
      curve(ink, 12, arc(0, 80, 46, 30, 0, 180)),
      outlined(
        block(0, -88, 214, 170, pupils[owner].color, 28),
        block(0, 42, 220, 42, paint.lighter(pupils[owner].color), 16),
        paint.row(2, 150, x => block(x, 26, 24, 34, sun, 6)),
        paint.disc(0, -22, 112, cream),
      ),
    ],
    picture('sticker', headPicture(animals[owner], 'happy'), square(0, -16, 116)),
  );
const cubbies = painting('cubbies', {}, [
  outlined(block(0, -520, WINDOW.width, 670, '#E7C193')),
  [JAR.y, WRAPPERS.y].map(y => [
    paint.edged(block(0, y - 100, 730, 226, '#8F6B52', 14)),
    block(0, y - 98, 726, 26, '#B58C68', 10),
  ]),
]);
/**
 * The ring must stay the first child, as the class closes child 0.
 */
const finding = (name: string, shows: Picture, place: Point, circle: string) =>
  node(
    name,
    place,
    picture(circle, 'clue-ring', { ...square(0, 0, 180), opacity: 0 }),
    picture('thing', shows, { scale: 0.85 }),
  );
const jar = finding('jar', pic('empty-sweet-jar'), JAR, 'redCirle0');
const wrappers = finding('wrappers', pic('sweet-wrappers'), WRAPPERS, 'redCirle1');

const LENS = { x: 208, y: -225 };
/**
 * Undoes the lens position, so scene coordinates hold inside: the jar at x = -109.095 lands at 208
 * - 208 - 109.095, right over its box.
 */
const view = node(
  'view',
  { x: -LENS.x, y: -LENS.y },
  shape('tint', WINDOW, { fill: '#BFE6F766' }),
  ...boxes.map(([owner, place, lunch]) =>
    shape(
      'inside',
      { ...place, width: 214, height: 176 },
      { fill: '#BFE6F7', line: pupils[owner].color, lineWidth: 14, radius: 28 },
      ...(lunch ? [picture('lunch', lunch)] : []),
    ),
  ),
  jar,
  wrappers,
);
const checkArea = node('check area', square(0, 0, 20));
const glass = lens('lens', 104, LENS, roundMask('hole', 104, {}, view), checkArea);

const TRAY = -450;
const evidence = pics('empty-sweet-jar', 'sweet-wrappers').map((shows, i) =>
  picture(`evidence ${i}`, shows, { x: 120 + i * 120, y: TRAY, scale: 0.52, active: false }),
);
/**
 * Each badge sits 84 left of and above its finding. The '1' gives way to the count when the
 * finding is made.
 */
const badges = [JAR, WRAPPERS].map(({ x, y }) => {
  const number = label('number', '1', {}, { size: 40 });
  const flag = part(NumFlag, { lblNum: partOf(number, Label) });
  return shape(
    'badge',
    { ...square(x - 84, y + 84, 64), active: false },
    { form: 'circle', fill: sun, line: ink },
    flag,
    number,
  );
});
const amount = label('amount', '0/2', { x: 0, y: TRAY }, { size: 48 });
const tip = evidenceTip(60, '先找到证据！');

export default level(
  vantu_kel_level_179,
  '谁偷吃了糖果？',
  {
    moveNode: glass,
    checkAreaNode: checkArea,
    badStomachNode: jar,
    drugNode: wrappers,
    evidenceNode0: evidence[0]!,
    evidenceNode1: evidence[1]!,
    amountLabel: amount,
    numFlag: badges,
    optionRootNode: optionRoot,
    optionANode: options[0]!,
    suspects,
    tipNode: tip,
  },
  classroom({ variant: 5, horizon: -400, bare: true }),
  ...suspects,
  cubbies,
  optionRoot,
  ...boxes.map(([owner, place]) => lunchBox(owner, place)),
  shape('tray', { x: 120, y: TRAY, width: 400, height: 108 }, { fill: white, line: ink, radius: 36 }),
  ...[120, 240].map(x => shape('slot', { x, y: TRAY, width: 104, height: 84 }, { fill: '#EFE6D4', radius: 18 })),
  amount,
  ...evidence,
  glow(glass),
  glass,
  ...badges,
  tip,
  rightMark({ x: 250, y: -200 }),
);

/**
 * Both walkthroughs need the search, since an accusation before it brings only the tip.
 */
const search = [JAR, WRAPPERS].flatMap(({ x, y }) => [drag('lens', { to: [x, y] }), wait(0.4)]);
export const solve = [...search, tap('bear option')];
export const wrong = [...search, tap('cat option')];
