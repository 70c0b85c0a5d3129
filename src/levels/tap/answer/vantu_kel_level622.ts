/*
 * Runs a counting puzzle on a pond: the player taps ducklings to hear them quack, sets a number
 * with plus, minus and clear, and confirms it. Taps on ducklings go through `call`, which updates
 * just the tally in the speech bubble; the number to be judged is `countNum`, which `touchBtn`
 * changes. `sureBtn` compares that number with the total and hands over to `onBtn`, which either
 * gives a hint with the wrong mark or starts the finale. The rest of the code paints the scene and
 * passes its nodes to the class.
 */
import { audio, Label, label, type Node, needs, node, shape, sound, tween } from '#engine';
import { appearsAtEnd, playFinale, vanishesAtEnd } from '#finale';
import { bounce, clicks, onTap } from '#gestures';
import { level, NumberedLevel } from '#level';
import { friend } from '#puppet';
import {
  ink,
  keyButton,
  mainPill,
  meadow,
  oneLine,
  paint,
  painting,
  pill,
  saying,
  square,
  swaying,
  white,
} from '#scenery';
import { repeat, tap } from '#solving';

/**
 * Set by hand, so it must agree with the scene: 5 in `swimmers`, the diver and 3 in `hiders` make
 * 9.
 */
const DUCKLINGS = 9;
/**
 * `onBtn` treats a different answer as wrong, even when the number itself is right.
 */
const CONFIRMED = 2;
/**
 * The bubble opens with this text and returns to it when the confirmed number is too high.
 */
const COUNTING = '1, 2, 3…?';

/** Count the ducklings: five swim, one dives, three peek out of the reeds. Each quacks, and mother counts along. */
export class vantu_kel_level622 extends NumberedLevel {
  questionNode!: Node;
  resultLabel = needs(Label);
  total = needs(Label);
  ducklings!: Node[];
  hiders!: Node[];
  /**
   * A set, so that tapping the same duckling twice does not raise the tally. It has no influence
   * on `countNum`.
   */
  private readonly called = new Set<Node>();
  private countNum = 0;
  /**
   * `sureBtn` renews this on each confirmation, just before `onBtn` reads it.
   */
  private isFinsh = false;

  override onLoad() {
    onTap(this, this.ducklings, ({ current }) => this.call(current));
  }

  /**
   * Adds the duckling before reading the size, so the first tap shows 1…, while a repeated one
   * quacks and bounces with the tally unchanged.
   */
  private call(duckling: Node) {
    this.called.add(duckling);
    this.total.text = `${this.called.size}…`;
    audio.effect(sound('quack'));
    bounce(duckling, { times: 1, height: 24 });
  }

  /** The data is 1 for one more, -1 for one fewer and 0 to clear. */
  touchBtn(_event: unknown, data: string) {
    if (this.isEnd) return;
    this.clickMusic();
    const step = Number.parseInt(data, 10);
    // A step that is not a number fails both tests and changes nothing. Taking one away at 0 stays
    // at 0, while nothing limits the number upwards.
    if (step === 0) this.countNum = 0;
    else if (Math.abs(step) === 1) this.countNum = Math.max(0, this.countNum + step);
    this.resultLabel.text = this.countNum;
  }

  sureBtn() {
    this.clickMusic();
    this.isFinsh = this.countNum === DUCKLINGS;
    // The label's parent is the answer box, so the marks are placed by the box and not by the
    // button.
    this.onBtn({ node: this.resultLabel.node.parent! }, CONFIRMED);
  }

  onBtn({ node: box }: { node: Node }, answer: number | string) {
    if (this.isEnd) return;
    if (Number(answer) !== CONFIRMED || !this.isFinsh) {
      // Too few means that some were overlooked, so 6 brings the hint about hidden ones, while 12
      // just brings back the opening text.
      this.total.text = this.countNum < DUCKLINGS ? '还有躲起来的！' : COUNTING;
      return this.playWrongAction(this.node, box.position);
    }
    this.decideWin();
    this.total.text = `${DUCKLINGS}!`;
    playFinale(this.node);
    for (const hider of this.hiders) {
      // The hiders are listed before the reeds in the scene, so it takes a higher z-index to bring
      // them out in front.
      hider.zIndex = 1;
      // Two separate tweens, so that the duckling straightens up during the first half of its
      // jump.
      tween(hider).jump(0.6, { x: 0, y: -70 }, 90);
      tween(hider).to(0.3, { angle: 0 });
    }
    // The bubble finishes rising before the right mark is asked for, 0.3 seconds later.
    tween(this.questionNode)
      .by(0.3, { y: 100 })
      .call(() => this.playRightAction(box, { x: 50, y: -60 }));
  }
}

const { arc, at, block, bothSides, curve, disc, edged, line, merged, outlined, oval, polygon, times } = paint;
const DOWN = '#FFDD55';
const WATER = '#8FD6F0';
const ducklingArt = [
  outlined(oval(-54, 36, 34, 16, '#FF9A3D')),
  paint.inked(merged(polygon(DOWN, 30, 10, 58, 26, 46, -10), oval(4, -4, 92, 62, DOWN), disc(-20, 40, 56, DOWN))),
  curve('#E0A92E', 5, arc(10, 2, 22, 16, 190, 350)),
  disc(-29, 46, 10, ink),
];
/** A negative `facing` looks to the right. */
const duckling = (x: number, y: number, facing: number, angle = 0) =>
  node(
    'duckling',
    { x, y, width: 124, height: 104, anchorY: 0.35, scaleX: facing, angle },
    painting('body', {}, ducklingArt, swaying(4, 1.6 + (x % 7) / 10)),
  );
/**
 * The two brown heads come first and the nine blades are painted over them. The blades fan out:
 * the first is at x -60 with an angle of 20, the last at x 60 with -20.
 */
const reeds = (x: number, y: number) =>
  painting('reeds', { x, y }, [
    [-46, 50].map(side => [
      line('#6FA544', 6, side, 0, side * 1.2, 150),
      edged(block(side * 1.2, 124, 18, 52, '#A9713F', 9)),
    ]),
    times(9, i => {
      const blade = polygon(i % 2 ? '#7FBF4D' : '#98D160', -17, 0, 17, 0, 12, 60, 0, 104 + (i % 3) * 10, -12, 60);
      return edged(at((i - 4) * 15, 0, blade, 1, (4 - i) * 5));
    }),
  ]);

const swimmers = [
  [-120, 66, -1],
  [30, 84, 1],
  [150, 20, 1],
  [-110, -104, 1],
  [80, -112, -1],
] as const;
const DIVER = { x: -10, y: -34 };
const pond = painting(
  'pond',
  { width: 720, height: 380 },
  [
    edged(oval(0, -20, 730, 380, '#E9D9A8'), oval(0, -16, 690, 340, WATER)),
    [...swimmers, [DIVER.x, DIVER.y] as const].map(([x, y]) => oval(x, y - 28, 130, 28, '#C9EEFA')),
  ],
  clicks(vantu_kel_level622, 'clickMusic'),
);
/**
 * Holds both looks of one duckling: the rump with a patch of water over its lower end, marked to
 * vanish at the end, and a whole duckling at scale 0, marked to appear. As they share this node,
 * taps and the tally treat them as one.
 */
const diver = node(
  'diver',
  { ...DIVER, width: 110, height: 110, anchorY: 0.35 },
  node(
    'tail',
    {},
    painting(
      'rump',
      {},
      [
        outlined(bothSides(at(28, 52, oval(0, 0, 20, 46, '#FF9A3D'), 1, -28))),
        paint.inked(merged(oval(0, 6, 74, 84, DOWN), polygon(DOWN, -22, 34, 22, 34, 4, 74))),
      ],
      swaying(7, 0.5),
    ),
    painting('water', {}, [oval(0, -36, 104, 52, WATER), curve('#C9EEFA', 6, arc(0, -22, 50, 12, 180, 360))]),
    vanishesAtEnd(),
  ),
  node('surfaced', { scale: 0 }, duckling(0, 0, -1), appearsAtEnd()),
);
const swimming = swimmers.map(([x, y, facing]) => duckling(x, y, facing));
/**
 * These go with the positions of the reeds in the level below: each is 92 to 96 above the foot of
 * a clump, so a clump and its duckling have to be moved together.
 */
const hiders = [duckling(262, 192, 0.85, 8), duckling(-268, -36, -0.85, -14), duckling(262, -76, 0.85, 16)];
const total = oneLine(COUNTING, 270, 46);
const questionNode = saying('question', { x: 10, y: 262, width: 310, height: 100 }, { speaker: 'left' }, total);
const mother = friend(
  'mother',
  { animal: 'duck', wears: 'sundress', hat: 'straw', feels: 'sweat', reacts: true },
  { x: -262, y: 96, size: 280 },
);
const resultLabel = label('count', 0, { x: -44 }, { size: 72 });
const step = (text: string) => clicks(vantu_kel_level622, 'touchBtn', { text });

/**
 * The hiders are also part of `ducklings`, so they can be tapped and tallied before the finale
 * brings them out.
 */
export default level(
  vantu_kel_level622,
  '一共有几只小鸭子？',
  { questionNode, resultLabel, total, ducklings: [...swimming, diver, ...hiders], hiders },
  meadow({ variant: 8, bare: true, horizon: 210 }),
  pond,
  mother,
  diver,
  ...swimming,
  ...hiders,
  reeds(290, 100),
  reeds(-296, -132),
  reeds(292, -170),
  questionNode,
  keyButton('minus', '−', square(-190, -286, 110), {}, step('-1')),
  keyButton('plus', '+', square(190, -286, 110), {}, step('1')),
  pill('clear', '清空', { x: -150, y: -420 }, {}, step('0')),
  mainPill('confirm', '确定', { x: 150, y: -420 }, {}, clicks(vantu_kel_level622, 'sureBtn')),
  // in front of the buttons, for the right mark hangs on it
  shape(
    'answer box',
    { x: 44, y: -290, width: 220, height: 116, anchorX: 0.7 },
    { fill: white, line: ink, radius: 26 },
    resultLabel,
  ),
);

export const solve = [tap('clear'), repeat(DUCKLINGS, tap('plus')), tap('confirm')];
/**
 * Six is the count without the three in the reeds, so this ends in the hint.
 */
export const wrong = [repeat(6, tap('plus')), tap('confirm')];
