import {
  backOut,
  burst,
  type Color,
  DEGREE,
  type Node,
  needs,
  needsAll,
  node,
  type Picture,
  type Point,
  part,
  pic,
  picture,
  type Touch,
  tween,
} from '#engine';
import { endsUp, playFinale } from '#finale';
import { boxesMeet, isSwipe, listen, onTap, popUp, shiver, vantu_kel_TouchDragger } from '#gestures';
import { level, NO_ANSWER, rightMark, StandingMarkLevel } from '#level';
import { Friend, friend } from '#puppet';
import { coral, groundShadow, ink, leaf, paint, painting, remark, shop, speakUp, square, sun, white } from '#scenery';
import { drag, wait } from '#solving';

const TICK = 0.2;
/** Seconds of a fruit's way into the jar. */
const FALL = 0.45;
/** The beam is drawn tilted: at this angle it lies level. */
const LEVEL = -11;
/** The beam's angle, by how many more things lie on the left pan than on the right. */
const ANGLES: Record<number, number> = { 3: 10, 2: 5, 1: 0, 0: -5, [-1]: -15, [-2]: -20 };

/**
 * No share of the fruit balances the scales, because a hungry mouse sits on the beam: she leaves when the food is gone.
 * All that leaves the pans becomes juice.
 */
export class vantu_kel_level229 extends StandingMarkLevel {
  btn1!: Node;
  btn2!: Node;
  btn3!: Node;
  btn4!: Node;
  btn5!: Node;
  scaleNode!: Node;
  /** With the needle before it. */
  dial!: Node;
  scaleLeft!: Node;
  scaleRight!: Node;
  /** The left and the right one. */
  customers = needsAll(Friend);
  mouse = needs(Friend);
  /** What each of them says with less than the other, and when given the other one's fruit. */
  complaints!: Node[];
  refusals!: Node[];
  /** What the right one says when the pans hold equally many. */
  riddle!: Node;
  /** What each of them says with more than the other, and the left one with as many. */
  boasts!: Node[];
  /** What the mouse says when somebody wants her off, or shakes the scales. */
  appetite!: Node;
  wobbly!: Node;
  aftertaste!: Node;
  /** What the otter says when somebody touches the jar. */
  thirst!: Node;
  juices!: Node[];
  jar!: Node;
  /** The fruit that is still on a pan, with its place there. */
  private readonly homes = new Map<Node, Point>();
  /** The answer codes whose wrong mark is playing. */
  private readonly btnState = new Set<number>();
  protected override rightStay = 2;

  override onLoad() {
    for (const fruit of [this.btn1, this.btn2, this.btn3, this.btn4, this.btn5]) {
      this.homes.set(fruit, fruit.position);
      listen(this, fruit, { start: () => this.homes.has(fruit) && fruit.stopTweens() });
      const lift = (touch: Touch) =>
        isSwipe(touch, { way: 'any', min: 30 }) || this.ask(this.pans.indexOf(fruit.parent!));
      onTap(this, fruit, lift, { on: 'lift' });
    }
    for (const [i, { node }] of this.customers.entries()) onTap(this, node, () => this.ask(i));
    listen(this, this.mouse.node, { start: () => this.pester(this.appetite) });
    listen(this, this.jar.child('glass')!, { start: () => this.homes.size && speakUp(this.thirst) });
    const pieces = [this.dial, this.scaleNode.child('arm')!, ...this.pans.map(pan => pan.child(0)!)];
    for (const piece of pieces) {
      listen(this, piece, { start: () => this.pester(this.wobbly) });
    }
    this.every(TICK, () => {
      for (const [fruit, home] of this.homes) this.judge(fruit, home);
    });
  }

  /** For decoy buttons: the wrong mark shows on the pressed one. */
  onBtn({ node: button }: { node: Node }, data: number | string) {
    const code = Number(data);
    if (code === NO_ANSWER || this.btnState.has(code)) return;
    this.btnState.add(code);
    this.wrongNode.position = button.position;
    this.showWrong().call(() => this.init());
  }

  /** For decoys too: the wrong mark shows where it stands. The index is the answer code. */
  override playWrongAction(index: unknown) {
    this.btnState.add(Number(index));
    this.showWrong().call(() => this.init());
  }

  override init() {
    this.btnState.clear();
  }

  playBtnAudio() {
    this.clickMusic();
  }

  private get pans() {
    return [this.scaleLeft, this.scaleRight];
  }

  private ask(i: number) {
    if (!this.homes.size) return;
    const [left, right] = this.pans.map(pan => pan.children.length) as [number, number];
    if (left >= right === (i === 0)) return speakUp(this.boasts[i]!);
    speakUp(left === right ? this.riddle : this.complaints[i]!);
  }

  private pester(words: Node) {
    if (!this.homes.size) return;
    shiver(this.mouse.node);
    speakUp(words);
  }

  private judge(fruit: Node, home: Point) {
    const dragger = fruit.get(vantu_kel_TouchDragger)!;
    if (dragger.getMoveState()) return;
    const plate = fruit.parent!.child(0)!;
    if (boxesMeet(fruit, plate)) return void tween(fruit).to(0.1, home);
    this.homes.delete(fruit);
    if (!this.homes.size) this.decideWin();
    dragger.stopMove();
    this.playBtnAudio();
    this.squeeze(fruit);
    const given = this.pans.findIndex(pan => pan !== fruit.parent && boxesMeet(fruit, pan.child(0)!));
    // the words stand where the fruit falls
    if (given >= 0) this.after(FALL, () => this.homes.size && speakUp(this.refusals[given]!));
    tween(fruit)
      .to(0.3, { opacity: 0 })
      .wait(0.3)
      .call(() => {
        fruit.removeFromParent();
        fruit.destroy();
        this.scaleAction();
      });
  }

  /** Its likeness hops into the jar, and colours it by a layer. */
  private squeeze(fruit: Node) {
    const [flying, juice] = [this.jar.child(`flying ${fruit.name}`)!, this.jar.child(`${fruit.name} juice`)!];
    const from = fruit.toSpaceOf(this.jar);
    juice.y = LAYER * (4 - this.homes.size);
    Object.assign(flying, { position: from, active: true });
    tween(flying)
      .jump(FALL, { x: -from.x, y: JAR - from.y }, 90)
      .hide()
      .call(() => this.splash(JUICES.find(([icon]) => icon.name === fruit.name)![1]));
    tween(juice).wait(FALL).show().to(0.25, { scaleY: 1 }, backOut);
  }

  private splash(startColor: Color) {
    burst(this.jar, 'water', { x: 0, y: JAR }, { startColor, endColor: startColor, amount: 14, speed: 420 });
  }

  scaleAction() {
    const [left, right] = [this.scaleLeft.children.length, this.scaleRight.children.length];
    if (left === 1 && right === 1) return void this.tilt(LEVEL, 0.7, 0.7).call(() => this.balance());
    const angle = ANGLES[left - right]!;
    this.tilt(angle, 0.5, left === right ? 0.5 : 0.7);
    const richer = angle > LEVEL ? 0 : 1;
    for (const [i, customer] of this.customers.entries()) customer.feel(i === richer ? 'proud' : 'angry');
    const isRefusing = this.refusals.some(({ active }) => active);
    this.after(isRefusing ? 1.6 : 0, () => this.ask(1 - richer));
  }

  private tilt(angle: number, seconds: number, panSeconds: number) {
    for (const piece of [this.scaleNode, this.scaleLeft, this.scaleRight]) piece.stopTweens();
    for (const pan of [this.scaleLeft, this.scaleRight]) tween(pan).to(panSeconds, { angle: -angle });
    return tween(this.scaleNode).to(seconds, { angle });
  }

  /** What was taken off comes back as juice, and the mouse is the first to be in it. */
  private balance() {
    playFinale(this.node);
    const { node: mouse } = this.mouse;
    const from = mouse.toSpaceOf(this.jar);
    Object.assign(this.jar.addChild(mouse), { position: from, index: 1 });
    tween(mouse)
      .jump(0.6, { x: -from.x, y: 58 - from.y }, 60)
      .call(() => this.splash(JUICES[4][1]));
    this.after(1, () => speakUp(this.aftertaste));
    for (const [i, customer] of this.customers.entries()) {
      const juice = this.juices[i]!;
      popUp(juice);
      customer.attach(juice, 'paw', { x: 0, y: -14 });
    }
    this.playRightAction();
  }
}

const { at, block, disc, dome, line, outlined, peak, polygon } = paint;
const BRASS = '#F0B84F';
const PIVOT = 250;
const ARM = 212;
const CHAIN = 250;
/** The height of the jar, and of each fruit's juice in it. */
const JAR = 164;
const LAYER = 26;

const fruit = (icon: Picture, x: number) =>
  picture(icon.name, icon, square(x, 46 - CHAIN, 108), part(vantu_kel_TouchDragger));
const [btn1, btn2] = [fruit(pic('red-apple'), -52), fruit(pic('pear'), 52)];
const [btn3, btn4, btn5] = [fruit(pic('banana'), -88), fruit(pic('grapes'), 0), fruit(pic('tangerine'), 88)];

function pan(name: string, side: number, ...load: ReturnType<typeof fruit>[]) {
  const tilt = -LEVEL * DEGREE;
  const plate = outlined(dome(0, 0, 284, -52, BRASS), block(0, -8, 292, 16, '#FFE08A', 8));
  return painting(
    name,
    { x: side * ARM * Math.cos(tilt), y: side * ARM * Math.sin(tilt) },
    [line(ink, 5, -136, -CHAIN, 0, 0, 136, -CHAIN), outlined(disc(0, 0, 34, BRASS))],
    painting('plate', { y: -CHAIN, width: 270, height: 70 }, plate),
    ...load,
  );
}

const scaleLeft = pan('left pan', -1, btn3, btn4, btn5);
const scaleRight = pan('right pan', 1, btn1, btn2);
const beam = [outlined(peak(0, 0, 26, 122, coral), block(0, -14, 2 * ARM, 28, BRASS, 14), disc(0, 0, 56, sun))];
const mouse = friend(
  'mouse',
  { animal: 'mouse', wears: 'swimRing', does: 'sit', feels: 'yum', holds: pic('cutlery'), shadow: false },
  { x: -172, y: -21, size: 142 },
  endsUp('laugh', 'cheer'),
);
const scaleNode = painting(
  'beam',
  { y: PIVOT },
  [],
  painting('arm', { angle: -LEVEL, width: 2 * ARM, height: 60 }, beam),
  scaleLeft,
  scaleRight,
  mouse,
);
const dial = node('dial', { y: PIVOT + 60, width: 250, height: 150 });
const stand = painting('stand', {}, [
  outlined(dome(0, PIVOT, 250, 146, white)),
  line(leaf, 26, 0, PIVOT + 104, 0, PIVOT + 128),
  [-50, -26, 26, 50].map(angle => at(0, PIVOT, line(ink, 5, 0, 112, 0, 130), 1, angle)),
  outlined(block(0, -380, 44, PIVOT + 380, '#C98F3A', 10), dome(0, -410, 230, 70, BRASS)),
]);

const JUICES = [
  [pic('red-apple'), '#F2604F'],
  [pic('pear'), '#C5E86C'],
  [pic('banana'), '#FFD84D'],
  [pic('grapes'), '#9A6BC9'],
  [pic('tangerine'), '#FF9F45'],
] as const;
const jar = node(
  'jar',
  { y: -490 },
  painting('glass', { width: 200, height: 215, anchorY: 0 }, [
    paint.shade(190),
    ([ink, '#CFEBF7'] as const).map((color, i) => line(color, 26 - 12 * i, 70, 130, 112, 130, 112, 50, 70, 50)),
    [-1, 1].map(side => outlined(at(side * 14, 70, block(0, 0, 14, 138, side < 0 ? coral : leaf, 7), 1, -side * 16))),
    outlined(polygon('#DDF2FA', -98, JAR + 6, -76, JAR - 34, -76, 0, 76, 0, 76, JAR)),
  ]),
  ...JUICES.map(([{ name }, color]) =>
    painting(`${name} juice`, { scaleY: 0, active: false }, block(0, 8, 144, LAYER + 1, `${color}D0`)),
  ),
  painting('front', {}, [
    line('#FFFFFFCC', 10, -56, 34, -56, 120),
    [1, 2, 3, 4].map(i => line('#4A322288', 5, 46, 8 + LAYER * i, 70, 8 + LAYER * i)),
  ]),
  ...JUICES.map(([icon]) => picture(`flying ${icon.name}`, icon, { ...square(0, 0, 108), active: false })),
);
const juices = [0, 1].map(i => picture(`juice ${i}`, 'tropical-drink', { ...square(0, 0, 100), active: false }));
const customers = [
  friend(
    'otter',
    { animal: 'otter', wears: 'dungarees', feels: 'proud' },
    { x: -225, y: -480, size: 300 },
    endsUp('happy', 'clap'),
  ),
  friend(
    'hedgehog',
    { animal: 'hedgehog', wears: 'raincoat', feels: 'angry', hands: 'hips', looks: 'left' },
    { x: 225, y: -480, size: 300 },
    endsUp('happy', 'clap'),
  ),
];
const says = (name: string, words: string, speaker: 'left' | 'right') =>
  remark(name, words, { y: -215, width: 260, height: 130 }, speaker);
const complaints = [says('otter talk', '那我不就亏了？', 'left'), says('hedgehog talk', '凭什么他的多？', 'right')];
const riddle = says('riddle', '一样多，怎么还是他那边沉？', 'right');
const boasts = (['left', 'right'] as const).map(side => says(`${side} boast`, '我这边挺公平的呀！', side));
const refusals = (['left', 'right'] as const).map(side => says(`${side} refusal`, '哎呀，爪子一滑！', side));
const thirst = says('thirst', '别碰！这是装果汁的！', 'left');
const mutters = (name: string, words: string) =>
  remark(name, words, { x: -200, y: 138, width: 330, height: 92 }, 'above');
const appetite = mutters('appetite', '下去？好吃的都在这儿呢！');
const wobbly = mutters('wobbly', '别晃！我晕秤！');
const aftertaste = remark('aftertaste', '你那杯也有老鼠味吗？', { y: -200, width: 260, height: 110 }, 'right');

export default level(
  vantu_kel_level229,
  '怎么让天平保持平衡？',
  {
    btn1,
    btn2,
    btn3,
    btn4,
    btn5,
    scaleNode,
    scaleLeft,
    scaleRight,
    customers,
    mouse,
    complaints,
    riddle,
    refusals,
    boasts,
    appetite,
    wobbly,
    aftertaste,
    thirst,
    dial,
    juices,
    jar,
  },
  shop({ variant: 4, bare: true }),
  groundShadow(0, -410, 290),
  stand,
  dial,
  ...customers,
  scaleNode,
  jar,
  ...juices,
  ...complaints,
  riddle,
  ...refusals,
  ...boasts,
  appetite,
  wobbly,
  aftertaste,
  thirst,
  rightMark({ x: 208, y: 60 }),
);

export const solve = [btn1, btn3, btn2, btn4, btn5].flatMap(({ name }) => [drag(name, { to: [0, -330] }), wait(1.6)]);
