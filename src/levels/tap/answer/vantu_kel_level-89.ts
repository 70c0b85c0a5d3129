import { audio, label, type Node, needsAll, node, picture, pop, shape, tween } from '#engine';
import { standsIn } from '#gestures';
import { level, rightMark } from '#level';
import { type ActionWord, Friend, friend, type Mood } from '#puppet';
import { coral, cream, ink, leaf, meadow, square, white, wood } from '#scenery';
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

/** Money, time and energy: every age lacks one of them. */
export class vantu_kel_level_89 extends BlankLevel {
  /** The layer that a token moves to when it is taken. */
  touchParentNode!: Node;
  /** Ticks are named "right", crosses "wrong". */
  touchNodeArr!: Node[];
  /** Row by row. */
  girdNodeArr!: Node[];
  ages = needsAll(Friend);
  private readonly rightDataArr = [CROSS, TICK, TICK, TICK, CROSS, TICK, TICK, TICK, CROSS];
  private readonly curDataArr = this.rightDataArr.map(() => 0);

  onLoad() {
    for (const token of this.touchNodeArr) {
      const drag = this.offer(token, {
        oneFinger: false,
        hearsCancel: true,
        start: () => token.moveTo(this.touchParentNode),
        blank: () => this.girdNodeArr.find((cell, i) => !this.curDataArr[i] && standsIn(token, cell)),
        dropped: cell => {
          // once for the lift and once for the judgement
          audio.effect(this.buttonSound);
          audio.effect(this.buttonSound);
          if (cell && this.enter(token, cell)) drag.stop();
          if (this.curDataArr.every(Boolean)) this.winOnce();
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
const TOP = 205;
const ages = [
  friend('child', { animal: 'bear', wears: 'dungarees', hat: 'peaked' }, { x: column(0), y: TOP, size: 165 }),
  friend('adult', { animal: 'bear', wears: 'suit' }, { x: column(1), y: TOP, size: 215 }),
  friend('elder', { animal: 'bear', fur: '#C9C2BA', wears: 'grandpa' }, { x: column(2), y: TOP, size: 200 }),
];
const goods = [
  ['金钱', 'money-bag'],
  ['时间', 'alarm-clock'],
  ['精力', 'high-voltage'],
] as const;

export default level(
  vantu_kel_level_89,
  '人生矩阵图。',
  { touchParentNode, touchNodeArr: tokens, girdNodeArr: cells, ages },
  meadow({ variant: 2, time: 'dawn', horizon: -120, bare: true }),
  ...[-290, 290].map(x => shape('leg', { x, y: -240, width: 34, height: 60 }, { fill: wood, line: ink, radius: 8 })),
  shape('board', { y: -14, width: 704, height: 444 }, { fill: cream, line: ink, radius: 28 }),
  ...ages,
  ...['小孩', '成年人', '老人'].map((words, i) => label('age', words, { x: column(i), y: 172 }, { size: 30 })),
  ...goods.flatMap(([words, icon], i) => [
    picture('good', icon, square(-252, row(i) + 20, 70)),
    label('good name', words, { x: -252, y: row(i) - 36 }, { size: 32 }),
  ]),
  ...cells,
  touchParentNode,
  ...tokens,
  rightMark({ y: -370 }),
);

export const solve = [
  ...['2', '3', '4', '6', '7', '8'].map((cell, i) => drag(ticks[i]!, { to: cell })),
  ...['1', '5', '9'].map((cell, i) => drag(crosses[i]!, { to: cell })),
];
