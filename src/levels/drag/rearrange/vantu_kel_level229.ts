import { DEGREE, type Node, needsAll, type Picture, type Point, part, pic, picture, tween } from '#engine';
import { endsUp, playFinale } from '#finale';
import { boxesMeet, listen, onTap, popUp, vantu_kel_TouchDragger } from '#gestures';
import { level, NO_ANSWER, rightMark, StandingMarkLevel } from '#level';
import { Friend, friend } from '#puppet';
import { coral, groundShadow, ink, leaf, paint, painting, remark, shop, speakUp, square, sun, white } from '#scenery';
import { drag, wait } from '#solving';

const TICK = 0.2;
/** The beam is drawn tilted: at this angle it lies level. */
const LEVEL = -11;
/** The beam's angle, by how many more things lie on the left pan than on the right. */
const ANGLES: Record<number, number> = { 3: 10, 2: 5, 1: 0, 0: -5, [-1]: -15, [-2]: -20 };

/** No share of the fruit balances the scales: only two empty pans do. */
export class vantu_kel_level229 extends StandingMarkLevel {
  btn1!: Node;
  btn2!: Node;
  btn3!: Node;
  btn4!: Node;
  btn5!: Node;
  scaleNode!: Node;
  scaleLeft!: Node;
  scaleRight!: Node;
  /** The left and the right one. */
  customers = needsAll(Friend);
  /** What each of them says who has less than the other, and who is given the other one's fruit. */
  complaints!: Node[];
  refusals!: Node[];
  /** What each says who has more, when asked. */
  boasts!: Node[];
  juices!: Node[];
  /** The fruit that is still on a pan, with its place there. */
  private readonly homes = new Map<Node, Point>();
  /** The answer codes whose wrong mark is playing. */
  private readonly btnState = new Set<number>();
  protected override rightStay = 2;

  onLoad() {
    for (const fruit of [this.btn1, this.btn2, this.btn3, this.btn4, this.btn5]) {
      this.homes.set(fruit, fruit.position);
      listen(this, fruit, { start: () => this.homes.has(fruit) && fruit.stopTweens() });
    }
    for (const [i, { node }] of this.customers.entries()) onTap(this, node, () => this.ask(i));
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
    const leftHasMore = this.scaleLeft.children.length >= this.scaleRight.children.length;
    speakUp((leftHasMore === (i === 0) ? this.boasts : this.complaints)[i]!);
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
    const given = this.pans.findIndex(pan => pan !== fruit.parent && boxesMeet(fruit, pan.child(0)!));
    if (given >= 0 && this.homes.size) speakUp(this.refusals[given]!);
    tween(fruit)
      .to(0.3, { opacity: 0 })
      .wait(0.3)
      .call(() => {
        fruit.removeFromParent();
        fruit.destroy();
        this.scaleAction();
      });
  }

  scaleAction() {
    const [left, right] = [this.scaleLeft.children.length, this.scaleRight.children.length];
    if (left === 1 && right === 1) return void this.tilt(LEVEL, 0.7, 0.7).call(() => this.balance());
    const angle = ANGLES[left - right]!;
    this.tilt(angle, 0.5, left === right ? 0.5 : 0.7);
    const richer = angle > LEVEL ? 0 : 1;
    for (const [i, customer] of this.customers.entries()) customer.feel(i === richer ? 'proud' : 'angry');
    if (!this.refusals.some(({ active }) => active)) speakUp(this.complaints[1 - richer]!);
  }

  private tilt(angle: number, seconds: number, panSeconds: number) {
    for (const piece of [this.scaleNode, this.scaleLeft, this.scaleRight]) piece.stopTweens();
    for (const pan of [this.scaleLeft, this.scaleRight]) tween(pan).to(panSeconds, { angle: -angle });
    return tween(this.scaleNode).to(seconds, { angle });
  }

  /** What was taken off comes back as juice. */
  private balance() {
    playFinale(this.node);
    for (const [i, customer] of this.customers.entries()) {
      const juice = this.juices[i]!;
      popUp(juice);
      customer.attach(juice, 'paw', { x: 0, y: -14 });
    }
    this.playRightAction();
  }
}

const { at, block, disc, dome, line, outlined, peak } = paint;
const BRASS = '#F0B84F';
const PIVOT = 250;
const ARM = 212;
const CHAIN = 250;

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
const scaleNode = painting('beam', { y: PIVOT }, at(0, 0, beam, 1, -LEVEL), scaleLeft, scaleRight);
const stand = painting('stand', {}, [
  outlined(dome(0, PIVOT, 250, 146, white)),
  line(leaf, 26, 0, PIVOT + 104, 0, PIVOT + 128),
  [-50, -26, 26, 50].map(angle => at(0, PIVOT, line(ink, 5, 0, 112, 0, 130), 1, angle)),
  outlined(block(0, -380, 44, PIVOT + 380, '#C98F3A', 10), dome(0, -410, 230, 70, BRASS)),
]);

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
  remark(name, words, { y: -235, width: 260, height: 130 }, speaker);
const complaints = [
  says('otter talk', '那我不就亏了？', 'left'),
  says('hedgehog talk', '不公平！要不谁都别吃！', 'right'),
];
const boasts = (['left', 'right'] as const).map(side => says(`${side} boast`, '我这边挺公平的呀！', side));
const refusals = (['left', 'right'] as const).map(side => says(`${side} refusal`, '二手水果？不要！', side));

export default level(
  vantu_kel_level229,
  '怎么让天平保持平衡？',
  { btn1, btn2, btn3, btn4, btn5, scaleNode, scaleLeft, scaleRight, customers, complaints, refusals, boasts, juices },
  shop({ variant: 4, bare: true }),
  groundShadow(0, -410, 290),
  stand,
  ...customers,
  scaleNode,
  ...juices,
  ...complaints,
  ...refusals,
  ...boasts,
  rightMark({ y: -190 }),
);

export const solve = [btn1, btn3, btn2, btn4, btn5].flatMap(({ name }) => [drag(name, { to: [0, -330] }), wait(1.6)]);
