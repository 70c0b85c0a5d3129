/*
 * Lets the player sort ticks and crosses into a grid with a column for each of three ages and a
 * row for each of three goods. `enter` accepts a token only if it is what `rightDataArr` asks of
 * the cell; then the token is fixed, the cell answers and a cross also exposes the age's fake.
 * Refused tokens stay loose, and after each drop `clearCells` greys those on the board and moves
 * them aside in filled cells. Since only right tokens are recorded in `curDataArr`, the level is
 * won as soon as no cell there is zero.
 */
import { audio, burst, label, type Node, needsAll, node, pic, picture, pop, shape, type Touch, tween } from '#engine';
import { isSwipe, onTap, popUp, shiver, standsIn } from '#gestures';
import { level, rightMark } from '#level';
import { type ActionWord, Friend, type FriendLook, friend, type Mood } from '#puppet';
import {
  beckoning,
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
import { BlankLevel, blankBox, land, leanIn, takeUp } from './BlankLevel';

/**
 * Both values differ from 0, which stands for an empty cell, so a plain truth test tells whether a
 * cell is filled.
 */
const TICK = 1;
const CROSS = -1;
/**
 * Also the number of columns: a cell's index modulo this is its age, and steps of `AGES + 1` run
 * down the diagonal.
 */
const AGES = 3;
/** How each age takes its cross: no money, no time, no energy. */
const PLIGHTS: [Mood, ActionWord][] = [
  ['chew', 'stand'],
  ['sweat', 'run'],
  ['sleep', 'stand'],
];
/**
 * The full size of a token, in pictures as well as for the finger.
 */
const TOKEN = 92;
/**
 * A refused token makes way for the right one: smaller, in the cell's corner. A finger needs more room, but never as
 * much as to take the one in the next cell's corner.
 */
const REFUSED = { size: 56, touch: 76, corner: { x: 54, y: 28 } };

/** A quiz show about money, time and energy. Each age brags with the one that it lacks: look closely, and it's a fake. */
export class vantu_kel_level_89 extends BlankLevel {
  /** The layer that a token moves to when it is taken. */
  touchParentNode!: Node;
  /** Ticks are named "right", crosses "wrong". */
  touchNodeArr!: Node[];
  /** Row by row. */
  girdNodeArr!: Node[];
  ages = needsAll(Friend);
  /** What each age shows off: a chocolate coin, a clock without hands, a barbell of balloons. */
  fakes!: Node[];
  /** Said at a tap, at a tick for the fake, and at a cross for what is real. */
  brags!: Node[];
  excuses!: Node[];
  protests!: Node[];
  /** What the right token in each cell is answered. */
  replies!: Node[];
  host!: Node;
  claim!: Node;
  advice!: Node;
  /** Said at a tap on a token or an empty cell, and when the last token lies on the board but not all count. */
  howTo!: Node;
  verdict!: Node;
  /** Has everything, and comes when every cell is filled. */
  champion!: Node;
  /**
   * Row by row, like the cells. The crosses lie on the diagonal at 0, 4 and 8, so each age lacks
   * exactly one thing.
   */
  private readonly rightDataArr = [CROSS, TICK, TICK, TICK, CROSS, TICK, TICK, TICK, CROSS];
  /**
   * A cell is set only to its right value and isn't cleared afterwards.
   */
  private readonly curDataArr = this.rightDataArr.map(() => 0);
  /**
   * The accepted tokens. They can't be dragged, and the search for refused ones passes over them.
   */
  private readonly placed = new Set<Node>();
  /**
   * Whether all the loose tokens lay on the board after the last judgement, so that the verdict
   * comes only when this turns true.
   */
  private isFull = false;

  override onLoad() {
    // long tails would hang over the faces
    for (const bubble of this.bubbles) bubble.child('tail')!.scale = 0.55;
    this.after(0.4, () => speakUp(this.claim, 4));
    // Shared by the taps on figures, fakes and cells, so that they are answered only while the
    // level takes moves.
    const talks = { when: () => this.takesMoves() };
    onTap(this, this.host, () => speakUp(this.advice), talks);
    onTap(this, this.girdNodeArr, () => speakUp(this.howTo), talks);
    for (const [i, age] of this.ages.entries()) {
      const fake = this.fakes[i]!;
      const admit = () => {
        shiver(fake);
        speakUp(this.excuses[i]!);
      };
      onTap(this, fake, admit, talks);
      const brag = () => {
        // The cell of the age's own cross: 0, 4 or 8. Once it is filled the boast is over, and a
        // tap brings the answer from that cell instead, without the proud face.
        const isExposed = this.curDataArr[i * (AGES + 1)];
        if (!isExposed) age.feel('proud', 1);
        speakUp((isExposed ? this.replies[i * (AGES + 1)] : this.brags[i])!);
      };
      onTap(this, age.node, brag, talks);
    }
    for (const token of this.touchNodeArr) {
      const handle = token.children[0]!;
      // A swipe of 30 or more is a drag and needs no explanation. A tap on a token that lies on
      // the board brings the verdict, on any other the instructions.
      const explain = (touch: Touch) =>
        isSwipe(touch, { way: 'any', min: 30 }) || speakUp(this.liesOnBoard(token) ? this.verdict : this.howTo);
      onTap(this, handle, explain, { on: 'lift', when: () => this.takesMoves() && !this.placed.has(token) });
      // Kept so that the drop handler can end the dragging of a token that has been accepted.
      const drag = this.offer(token, {
        handle,
        oneFinger: false,
        hearsCancel: true,
        start: () => {
          takeUp(token);
          // A token taken up again gets back its colour and its full size for the finger.
          this.mark(token, false);
          token.moveTo(this.touchParentNode);
        },
        // Filled cells are skipped, so a token let go on one has no cell here and is caught by
        // `liesOnBoard` in the drop.
        blank: () => this.girdNodeArr.find((cell, i) => !this.curDataArr[i] && standsIn(token, cell)),
        dropped: cell => {
          // once for the lift and once for the judgement
          audio.effect(this.buttonSound);
          audio.effect(this.buttonSound);
          // Three cases: a right token is fixed, a wrong one has already been answered by `enter`,
          // and one on a filled cell gets the verdict.
          if (cell && this.enter(token, cell)) drag.stop();
          else if (!cell && this.liesOnBoard(token)) speakUp(this.verdict);
          // Comes after `enter`, so that a cell filled just now already pushes its refused tokens
          // aside.
          this.clearCells();
          // No cell can hold a wrong value, so a full board is a solved one.
          if (!this.curDataArr.every(Boolean)) return this.judgeBoard();
          popUp(this.champion);
          burst(this.node, 'stars', this.champion.position);
          this.winOnce();
        },
      });
    }
  }

  private get bubbles() {
    return [
      this.claim,
      this.advice,
      this.howTo,
      this.verdict,
      ...this.brags,
      ...this.excuses,
      ...this.protests,
      ...this.replies,
    ];
  }

  /** False if the token doesn't belong in the cell. */
  private enter(token: Node, cell: Node) {
    const index = this.girdNodeArr.indexOf(cell);
    const value = token.name === 'right' ? TICK : CROSS;
    // Cell '6' has index 5, which gives column 2, the eldest.
    const age = index % AGES;
    const figure = this.ages[age]!;
    // A tick is wrong only where the age has a fake, so the age blushes with its excuse. A cross
    // is wrong where the thing is real, so the age protests.
    if (value !== this.rightDataArr[index]) {
      figure.refuse(value === TICK ? 'blush' : 'cross');
      speakUp((value === TICK ? this.excuses : this.protests)[age]!);
      return false;
    }
    // Recorded before the drop goes on to `clearCells` and the test for a win, which both read it.
    this.curDataArr[index] = value;
    this.placed.add(token);
    // below the refused ones, so that they can be taken
    token.index = 0;
    // A tween still running on the token would pull against the move into the cell.
    token.stopTweens();
    tween(token)
      .to(0.2, cell.position, pop)
      .call(() => land(token));
    // Goes by the cell and not by the age, as each of the nine has its own answer.
    speakUp(this.replies[index]!);
    if (value === TICK) figure.feel('proud', 0.8).act('nod');
    else this.expose(age);
    return true;
  }

  /**
   * Reached only through a cross in its right cell. That cell is then filled, so it happens once
   * for each age.
   */
  private expose(age: number) {
    const [mood, action] = PLIGHTS[age]!;
    this.ages[age]!.feel(mood).act(action);
    const fake = this.fakes[age]!;
    // The fake is anchored at its foot, so 40 higher is near its middle.
    burst(this.node, 'stars', { x: fake.x, y: fake.y + 40 });
    tween(fake).to(0.12, { scale: 1.25 }).to(0.15, { scale: 0 }).hide();
  }

  private liesOnBoard(token: Node) {
    return this.girdNodeArr.some(cell => standsIn(token, cell));
  }

  private refusedIn(cell: Node) {
    // Found by position at each call, so nothing has to be kept up to date when a token is moved.
    return this.touchNodeArr.filter(token => !this.placed.has(token) && standsIn(token, cell));
  }

  private clearCells() {
    for (const [i, cell] of this.girdNodeArr.entries()) {
      const refused = this.refusedIn(cell);
      // In an empty cell a refused token is only greyed. In a filled one it also shrinks into the
      // corner and leaves the right token in view.
      const isFilled = !!this.curDataArr[i];
      for (const token of refused) this.mark(token, true, isFilled);
      if (isFilled) leanIn(cell, refused, REFUSED.size, REFUSED.corner);
    }
  }

  private mark(token: Node, isRefused: boolean, isSmall = false) {
    const handle = token.children[0]!;
    handle.child('veil')!.active = isRefused;
    // The handle shrinks along with its token, so it is enlarged beforehand: 76 / 56 * 92 is about
    // 125, which at a scale of 56 / 92 is 76 on the screen.
    handle.width = handle.height = isSmall ? (REFUSED.touch / REFUSED.size) * TOKEN : TOKEN;
  }

  private judgeBoard() {
    const wasFull = this.isFull;
    const loose = this.touchNodeArr.filter(token => !this.placed.has(token));
    // Set anew at each judgement. Dropping a token beside the board makes it false, and the
    // verdict can then be heard again.
    this.isFull = loose.every(token => this.liesOnBoard(token));
    if (this.isFull && !wasFull) speakUp(this.verdict);
  }
}

/**
 * The height of the desk's upper edge, on which the fakes stand.
 */
const DESK = 116;
/**
 * Columns at -80, 80 and 240. Thanks to the modulo it takes the index of an age as well as that of
 * a cell.
 */
const column = (i: number) => (i % AGES) * 160 - 80;
/**
 * Rows at 14, -88 and -190, counted from the top.
 */
const row = (i: number) => 14 - i * 102;
/**
 * Named from 1 while the arrays count from 0: cell '5' has index 4.
 */
const cells = Array.from({ length: 9 }, (_, i) =>
  blankBox(`${i + 1}`, { x: column(i), y: row(Math.floor(i / AGES)), width: 150, height: 97 }),
);
/**
 * Each stroke is three points written as x, y, x, y, x, y. A tick is one bent stroke, a cross is
 * two straight ones.
 */
const strokes = {
  right: [[-22, 0, -6, -17, 23, 18]],
  wrong: [
    [-18, -18, 0, 0, 18, 18],
    [-18, 18, 0, 0, 18, -18],
  ],
};
/**
 * The name is what `enter` reads as tick or cross. The disc must stay the first child, as it is
 * the handle, and the veil is looked up in it by name.
 */
const token = (name: keyof typeof strokes, [x, y]: readonly [number, number]) =>
  node(
    name,
    square(x, y, TOKEN),
    node(
      'disc',
      square(0, 0, TOKEN),
      shape('face', square(0, 0, TOKEN), { form: 'circle', fill: name === 'right' ? leaf : coral, line: ink }),
      shape(
        'veil',
        { ...square(0, 0, TOKEN), active: false },
        { form: 'circle', fill: '#A9A4A6', line: ink },
        beckoning(0.14, 0.9),
      ),
      ...strokes[name].map(way => {
        const points = [0, 2, 4].map(i => ({ x: way[i]!, y: way[i + 1]! }));
        return shape('stroke', {}, { form: 'line', points, line: white, lineWidth: 13 });
      }),
    ),
  );
/**
 * Six ticks, from -290 to 290 in steps of 116, and three crosses below: as many of each as
 * `rightDataArr` asks for.
 */
const ticks = [0, 1, 2, 3, 4, 5].map(i => [i * 116 - 290, -333] as const);
const crosses = [0, 1, 2].map(i => [i * 116 - 116, -433] as const);
const tokens = [...ticks.map(at => token('right', at)), ...crosses.map(at => token('wrong', at))];
const touchParentNode = node('taken', {});
const contestant = (name: string, look: Omit<FriendLook, 'animal'>, i: number, y: number, size: number) =>
  friend(name, { animal: 'bear', shadow: false, ...look }, { x: column(i), y, size });
const ages = [
  contestant('child', { wears: 'dungarees', hat: 'peaked' }, 0, 62, 215),
  contestant('adult', { wears: 'suit', fur: '#8A5A3A', looks: 'left' }, 1, 20, 285),
  contestant('elder', { wears: 'grandpa', hat: 'headband', hatColor: coral, fur: '#C9C2BA' }, 2, 34, 265),
];
const host = friend(
  'host',
  { animal: 'fox', wears: 'starSuit', hands: 'microphone', holds: pic('microphone'), reacts: true, shadow: false },
  { x: -228, y: 12, size: 285 },
);
const says = (name: string, text: string, x: number) =>
  remark(name, text, { x, y: 368, width: 290, height: 104 }, 'below');
/**
 * Text i stands over its column, with the last column drawn in from 240 to 206. For the nine
 * replies the columns repeat in each row.
 */
const each = (name: string, ...texts: string[]) => texts.map((text, i) => says(name, text, Math.min(column(i), 206)));
const brags = each('brag', '我是大富翁！', '我有的是时间！', '我壮得像头熊！');
const excuses = each('excuse', '嘘，是巧克力做的！', '指针？没空装。', '轻点，那是气球！');
const protests = each('protest', ...Array<string>(AGES).fill('这个我有的是！'));
/**
 * In the order of the cells. The first, fifth and ninth answer a cross, the others a tick.
 */
const replies = each(
  'reply',
  '那我把它吃了！',
  '昨天刚发工资！',
  '都藏在床垫下面。',
  '暑假还有八周！',
  '不说了，开会去！',
  '我周一就退休了！',
  '再来！再来一次！',
  '这是第五杯咖啡！',
  '晚安。',
);
const claim = says('claim', '他们都说自己什么都有！', -212);
const advice = says('advice', '仔细看看他们的宝贝！', -212);
const howTo = says('how to', '把勾和叉拖进格子！', -212);
const verdict = says('verdict', '灰的不算，换个地方！', -212);
const { arc, at, block, bothSides, curve, disc, line, outlined, oval, polygon, times } = paint;
const CHOCOLATE = '#7A4A2B';
/** Bitten at the top right, and unwrapped as far as the zigzag. */
const coin = [
  outlined({
    color: CHOCOLATE,
    points: [...arc(0, 42, 42, 42, 78, 372), ...arc(38, 62, 14, 14, 300, 130), ...arc(20, 78, 13, 13, 320, 150)],
  }),
  outlined({
    color: sun,
    points: [...arc(0, 42, 42, 42, 125, 330), ...polygon(sun, 28, 34, 14, 32, 12, 48, -4, 46, -6, 62, -20, 60).points],
  }),
];
const clock = [
  bothSides(outlined(disc(26, 76, 26, sun))),
  outlined(disc(0, 42, 84, coral), disc(0, 42, 62, white)),
  times(12, i => at(0, 42, line(ink, 4, 0, 21, 0, 26), 1, i * 30)),
  disc(0, 42, 8, ink),
];
const IRON = '#66738C';
const balloon = [
  outlined(polygon(IRON, 24, 0, 36, 11, 36, -11), oval(58, 0, 54, 64, IRON)),
  oval(66, 15, 13, 18, '#FFFFFFCC'),
  curve(ink, 3, [...arc(24, -14, 5, 12, 80, -80), ...arc(25, -36, 5, 10, 90, 260)]),
];
const barbell = [line(ink, 14, -30, 44, 30, 44), line(cream, 6, -28, 44, 28, 44), bothSides(at(0, 44, balloon, 0.9))];
/**
 * Column i shows the fake of age i. The foot is 4 below the desk's edge, so that it stands on the
 * desk.
 */
const fakes = [coin, clock, barbell].map((art, i) =>
  painting(['coin', 'clock', 'barbell'][i]!, { x: column(i), y: DESK - 4, width: 120, height: 90, anchorY: 0 }, art),
);
const desk = painting('desk', {}, [
  outlined(block(0, -280, 740, DESK + 280, coral, 30), block(0, -248, 690, DESK + 236, cream, 20)),
  [0, 2].map(i => block(0, row(i) - 51, 682, 102, '#FFE9B8', i ? 16 : 0)),
  paint.row(15, 47, x => disc(x, -264, 14, '#FFF3A0')),
]);
const champion = painting(
  'egg',
  { y: -386, active: false },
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
/**
 * In the order of the rows, which `rightDataArr` and `replies` follow too.
 */
const goods = [
  ['金钱', pic('money-bag')],
  ['时间', pic('alarm-clock')],
  ['精力', pic('high-voltage')],
] as const;

export default level(
  vantu_kel_level_89,
  '人生矩阵图。',
  {
    touchParentNode,
    touchNodeArr: tokens,
    girdNodeArr: cells,
    ages,
    fakes,
    brags,
    excuses,
    protests,
    replies,
    host,
    claim,
    advice,
    howTo,
    verdict,
    champion,
  },
  theatre({ variant: 1, tone: 'blue', horizon: -200, bare: true }),
  ...ages,
  host,
  desk,
  ...fakes,
  ...['小孩', '成年人', '老人'].map((words, i) => label('age', words, { x: column(i), y: 84 }, { size: 30 })),
  ...goods.flatMap(([words, icon], i) => [
    picture('good', icon, square(-252, row(i) + 17, 58)),
    label('good name', words, { x: -252, y: row(i) - 31 }, { size: 30 }),
  ]),
  ...cells,
  ...[brags, excuses, protests, replies].flat(),
  claim,
  advice,
  howTo,
  verdict,
  champion,
  touchParentNode,
  ...tokens,
  rightMark({ x: 265, y: -350 }),
);

/**
 * The crosses go to cells 1, 5 and 9, the diagonal, and the ticks to the other six.
 */
export const solve = [
  ...['2', '3', '4', '6', '7', '8'].map((cell, i) => drag(ticks[i]!, { to: cell })),
  ...['1', '5', '9'].map((cell, i) => drag(crosses[i]!, { to: cell })),
];
