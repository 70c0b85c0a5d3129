import { audio, burst, label, type Node, needsAll, node, pic, picture, pop, shape, tween } from '#engine';
import { onTap, popUp, standsIn } from '#gestures';
import { level, rightMark } from '#level';
import { type ActionWord, Friend, type FriendLook, friend, type Mood } from '#puppet';
import {
  coral,
  cream,
  ink,
  leaf,
  lilac,
  paint,
  painting,
  remark,
  speakUp,
  square,
  sun,
  theatre,
  white,
} from '#scenery';
import { drag } from '#solving';
import { BlankLevel, blankBox, land } from './BlankLevel';

const TICK = 1;
const CROSS = -1;
const AGES = 3;
/** How each age takes its cross: no money, no time, no energy. */
const PLIGHTS: [Mood, ActionWord][] = [
  ['cry', 'cry'],
  ['sweat', 'run'],
  ['sleep', 'stand'],
];

/** A quiz show about money, time and energy: every age lacks one of them, and an egg takes the prize. */
export class vantu_kel_level_89 extends BlankLevel {
  /** The layer that a token moves to when it is taken. */
  touchParentNode!: Node;
  /** Ticks are named "right", crosses "wrong". */
  touchNodeArr!: Node[];
  /** Row by row. */
  girdNodeArr!: Node[];
  ages = needsAll(Friend);
  /** What each age says to a tick for what it lacks, and to a cross for what it has. */
  answers!: Node[][];
  host!: Node;
  rule!: Node;
  /** Has everything, and comes when every cell is filled. */
  champion!: Node;
  private readonly rightDataArr = [CROSS, TICK, TICK, TICK, CROSS, TICK, TICK, TICK, CROSS];
  private readonly curDataArr = this.rightDataArr.map(() => 0);

  onLoad() {
    this.after(0.4, () => speakUp(this.rule, 4));
    onTap(this, this.host, () => this.takesMoves() && speakUp(this.rule));
    for (const token of this.touchNodeArr) {
      const drag = this.offer(token, {
        oneFinger: false,
        hearsCancel: true,
        start: () => {
          token.stopTweens();
          token.angle = 0;
          token.moveTo(this.touchParentNode);
        },
        blank: () => this.girdNodeArr.find((cell, i) => !this.curDataArr[i] && standsIn(token, cell)),
        dropped: cell => {
          // once for the lift and once for the judgement
          audio.effect(this.buttonSound);
          audio.effect(this.buttonSound);
          if (cell && this.enter(token, cell)) drag.stop();
          if (!this.curDataArr.every(Boolean)) return;
          popUp(this.champion);
          burst(this.node, 'stars', this.champion.position);
          this.winOnce();
        },
      });
    }
  }

  /** False if the token doesn't belong in the cell. */
  private enter(token: Node, cell: Node) {
    const index = this.girdNodeArr.indexOf(cell);
    const value = token.name === 'right' ? TICK : CROSS;
    const figure = this.ages[index % AGES]!;
    if (value !== this.rightDataArr[index]) {
      figure.refuse('cross');
      speakUp(this.answers[index % AGES]![value === TICK ? 0 : 1]!);
      tween(token).to(0.15, { angle: -20 });
      return false;
    }
    this.curDataArr[index] = value;
    token.index = 0;
    tween(token)
      .to(0.2, cell.position, pop)
      .call(() => land(token));
    const [mood, action] = PLIGHTS[index % AGES]!;
    if (value === CROSS) figure.feel(mood).act(action);
    else figure.feel('proud', 0.8).act('nod');
    return true;
  }
}

const column = (i: number) => (i % AGES) * 160 - 80;
const row = (i: number) => 82 - i * 122;
const cells = Array.from({ length: 9 }, (_, i) =>
  blankBox(`${i + 1}`, { x: column(i), y: row(Math.floor(i / AGES)), width: 150, height: 116 }),
);
const strokes = {
  right: [[-22, 0, -6, -17, 23, 18]],
  wrong: [
    [-18, -18, 0, 0, 18, 18],
    [-18, 18, 0, 0, 18, -18],
  ],
};
const token = (name: keyof typeof strokes, [x, y]: readonly [number, number]) =>
  shape(
    name,
    square(x, y, 98),
    { form: 'circle', fill: name === 'right' ? leaf : coral, line: ink },
    ...strokes[name].map(way => {
      const points = [0, 2, 4].map(i => ({ x: way[i]!, y: way[i + 1]! }));
      return shape('stroke', {}, { form: 'line', points, line: white, lineWidth: 13 });
    }),
  );
const ticks = [0, 1, 2, 3, 4, 5].map(i => [i * 116 - 290, -325] as const);
const crosses = [0, 1, 2].map(i => [i * 116 - 116, -432] as const);
const tokens = [...ticks.map(at => token('right', at)), ...crosses.map(at => token('wrong', at))];
const touchParentNode = node('taken', {});
const contestant = (name: string, look: Omit<FriendLook, 'animal'>, i: number, y: number, size: number) =>
  friend(name, { animal: 'bear', shadow: false, ...look }, { x: column(i), y, size });
const ages = [
  contestant('child', { wears: 'dungarees', hat: 'peaked', holds: pic('lollipop') }, 0, 125, 240),
  contestant('adult', { wears: 'suit', fur: '#8A5A3A', looks: 'left' }, 1, 85, 310),
  contestant('elder', { wears: 'grandpa', fur: '#C9C2BA' }, 2, 95, 285),
];
const host = friend(
  'host',
  { animal: 'fox', wears: 'starSuit', hands: 'microphone', holds: pic('microphone'), reacts: true, shadow: false },
  { x: -262, y: 85, size: 330 },
);
const words = (name: string, text: string, x: number, y: number, width: number) =>
  remark(name, text, { x, y, width, height: 72 }, 'above');
const answers = ['我只有两颗纽扣。', '时间？我还在开会！', '我先打个盹。'].map((lacks, i) =>
  [lacks, '这个我有的是！'].map(text => words('answer', text, column(i), 230, 236)),
);
const rule = words('rule', '每人都缺一样！', -238, 174, 230);
const { arc, at, block, bothSides, curve, disc, line, outlined, oval, polygon } = paint;
const desk = painting('desk', {}, [
  outlined(block(0, -262, 740, 476, coral, 30), block(0, -228, 690, 428, cream, 20)),
  [0, 2].map(i => block(0, row(i) - 61, 682, 122, '#FFE9B8', i ? 16 : 0)),
  paint.row(15, 47, x => disc(x, -245, 16, '#FFF3A0')),
]);
const champion = painting(
  'egg',
  { y: -370, active: false },
  [
    paint.star(0, 0, 330, '#FFF3A0AA', 12),
    outlined(block(0, -118, 200, 52, lilac, 24), oval(0, 0, 160, 200, white)),
    bothSides(paint.dome(32, 28, 58, -42, ink)),
    line(ink, 7, -74, 28, 74, 28),
    curve(ink, 6, arc(4, -26, 24, 18, 215, 345)),
    at(-14, 84, outlined(polygon(sun, -36, 0, 36, 0, 46, 50, 20, 28, 0, 56, -20, 28, -46, 50)), 1, 12),
  ],
  picture('money', 'money-bag', square(-150, -60, 130)),
  picture('time', 'alarm-clock', square(140, -66, 110)),
  picture('energy', 'high-voltage', square(-130, 50, 90)),
);
const goods = [
  ['金钱', pic('money-bag')],
  ['时间', pic('alarm-clock')],
  ['精力', pic('high-voltage')],
] as const;

export default level(
  vantu_kel_level_89,
  '人生矩阵图。',
  { touchParentNode, touchNodeArr: tokens, girdNodeArr: cells, ages, answers, host, rule, champion },
  theatre({ variant: 1, tone: 'blue', horizon: -200, bare: true }),
  ...ages,
  host,
  desk,
  ...['小孩', '成年人', '老人'].map((words, i) => label('age', words, { x: column(i), y: 172 }, { size: 30 })),
  ...goods.flatMap(([words, icon], i) => [
    picture('good', icon, square(-252, row(i) + 18, 66)),
    label('good name', words, { x: -252, y: row(i) - 36 }, { size: 32 }),
  ]),
  ...cells,
  ...answers.flat(),
  rule,
  champion,
  touchParentNode,
  ...tokens,
  rightMark({ x: 265, y: -350 }),
);

export const solve = [
  ...['2', '3', '4', '6', '7', '8'].map((cell, i) => drag(ticks[i]!, { to: cell })),
  ...['1', '5', '9'].map((cell, i) => drag(crosses[i]!, { to: cell })),
];
