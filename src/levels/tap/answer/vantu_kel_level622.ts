import { Label, label, type Node, needs, node, shape, tween } from '#engine';
import { clicks } from '#gestures';
import { level, NumberedLevel } from '#level';
import { friend } from '#puppet';
import { ink, keyButton, mainPill, meadow, paint, painting, pill, saying, square, swaying, white } from '#scenery';
import { repeat, tap } from '#solving';

const DUCKLINGS = 9;
const CONFIRMED = 2;

/** Count the ducklings: six swim, three peek out of the reeds. */
export class vantu_kel_level622 extends NumberedLevel {
  questionNode!: Node;
  resultLabel = needs(Label);
  total = needs(Label);
  hiders!: Node[];
  private countNum = 0;
  private isFinsh = false;

  /** The data is 1 for one more, -1 for one fewer and 0 to clear. */
  touchBtn(_event: unknown, data: string) {
    if (this.isEnd) return;
    this.clickMusic();
    const step = Number.parseInt(data, 10);
    if (step === 0) this.countNum = 0;
    else if (Math.abs(step) === 1) this.countNum = Math.max(0, this.countNum + step);
    this.resultLabel.text = this.countNum;
  }

  sureBtn() {
    this.clickMusic();
    this.isFinsh = this.countNum === DUCKLINGS;
    this.onBtn({ node: this.resultLabel.node.parent! }, CONFIRMED);
  }

  onBtn({ node: box }: { node: Node }, answer: number | string) {
    if (this.isEnd) return;
    if (Number(answer) !== CONFIRMED || !this.isFinsh) return this.playWrongAction(this.node, box.position);
    this.isEnd = true;
    this.total.text = `${DUCKLINGS}!`;
    for (const hider of this.hiders) {
      hider.zIndex = 1;
      tween(hider).jump(0.6, { x: 0, y: -70 }, 90);
      tween(hider).to(0.3, { angle: 0 });
    }
    tween(this.questionNode)
      .by(0.3, { y: 100 })
      .call(() => this.playRightAction(box, { x: 50, y: -60 }));
  }
}

const { arc, at, block, curve, disc, edged, line, merged, outlined, oval, polygon, times } = paint;
const DOWN = '#FFDD55';
const ducklingArt = [
  outlined(oval(-54, 36, 34, 16, '#FF9A3D')),
  paint.inked(merged(polygon(DOWN, 30, 10, 58, 26, 46, -10), oval(4, -4, 92, 62, DOWN), disc(-20, 40, 56, DOWN))),
  curve('#E0A92E', 5, arc(10, 2, 22, 16, 190, 350)),
  disc(-29, 46, 10, ink),
];
/** A negative `facing` looks to the right. */
const duckling = (x: number, y: number, facing: number, angle = 0) =>
  node('duckling', { x, y, scaleX: facing, angle }, painting('body', {}, ducklingArt, swaying(4, 1.6 + (x % 7) / 10)));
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
  [-10, -20, -1],
  [-110, -104, 1],
  [80, -112, -1],
] as const;
const pond = painting(
  'pond',
  { width: 720, height: 380 },
  [
    edged(oval(0, -20, 730, 380, '#E9D9A8'), oval(0, -16, 690, 340, '#8FD6F0')),
    swimmers.map(([x, y]) => oval(x, y - 28, 130, 28, '#C9EEFA')),
  ],
  clicks(vantu_kel_level622, 'clickMusic'),
);
const hiders = [duckling(262, 192, 0.85, 8), duckling(-268, -36, -0.85, -14), duckling(262, -76, 0.85, 16)];
const total = label('total', '1, 2, 3...?', {}, { size: 46 });
const questionNode = saying('question', { x: -30, y: 262, width: 260, height: 100 }, { tail: -66, lean: -70 }, total);
const mother = friend(
  'mother',
  { animal: 'duck', wears: 'sundress', hat: 'straw', feels: 'sweat', reacts: true },
  { x: -262, y: 96, size: 280 },
);
const resultLabel = label('count', 0, { x: -44 }, { size: 72 });
const step = (text: string) => clicks(vantu_kel_level622, 'touchBtn', { text });

export default level(
  vantu_kel_level622,
  '一共有几只小鸭子？',
  { questionNode, resultLabel, total, hiders },
  meadow({ variant: 8, bare: true, horizon: 210 }),
  pond,
  mother,
  ...swimmers.map(([x, y, facing]) => duckling(x, y, facing)),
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
export const wrong = [repeat(6, tap('plus')), tap('confirm')];
