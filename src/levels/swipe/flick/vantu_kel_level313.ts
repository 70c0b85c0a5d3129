import { backOut, burst, type Node, needs, point, type Touch, tween } from '#engine';
import { clicks, isSwipe, listen, onTap, shake } from '#gestures';
import { level, NumberedLevel } from '#level';
import { Friend, friend } from '#puppet';
import { hush, remark, speakUp } from '#scenery';
import { swipe, tap } from '#solving';
import { buriedCups, digOut, SAND, sandcastle, shore } from './buriedCups';

const BIG_CUP = 2;
const PULL = { way: 'down', min: 10, sideways: 'any' } as const;
/** A finger that has gone no further than this has only poked. */
const POKE = 30;
/** Sand flies each time a finger has gone so much further. */
const SCOOP = 25;

/** Two cups look the same size until the sand is brushed off them: the mouse has the one that the hippo needs. */
export class vantu_kel_level313 extends NumberedLevel {
  itemArrayNode!: Node[];
  bather = needs(Friend);
  mouse = needs(Friend);
  /** What the hippo says about cups that can't be compared yet, and about its own when both are out. */
  doubt!: Node;
  other!: Node;
  sip!: Node;
  /** For whoever sweeps the sand aside, pulls at the cup, or pokes the sand. */
  slips!: Node;
  stuck!: Node;
  poked!: Node;
  /** Both claim something about cups that nobody has seen whole. */
  boast!: Node;
  fib!: Node;
  sandcastle!: Node;
  private isFinsh = false;
  private isMoving = false;
  /** How far the finger has been from where it came down. */
  private reach = 0;

  override onLoad() {
    for (const [i, cover] of this.itemArrayNode.entries()) this.setUpTouch(cover, i + 1);
    const [hisCover] = this.itemArrayNode as [Node, Node];
    onTap(this, this.bather.node, () => {
      if (this.isFinsh || hisCover.opacity) return speakUp(this.verdictOn(hisCover));
      this.bather.feel('happy', 2.2);
      speakUp(this.boast);
    });
    onTap(this, this.mouse.node, () => this.isFinsh || speakUp(this.fib));
    onTap(this, this.sandcastle, () => {
      tween(this.sandcastle).to(0.3, { scaleY: 0.3 }, backOut);
      burst(this.node, 'dust', this.sandcastle.position, { speed: 300, endSize: 70 });
      this.bather.feel('surprise', 1);
    });
  }

  /** A cover keeps its touches from its cup's button, or a tap would be judged twice. */
  setUpTouch(cover: Node, answer: number) {
    const start = (touch: Touch) => {
      touch.stop();
      this.isMoving = !this.isEnd;
      this.reach = 0;
    };
    const move = (touch: Touch) => {
      const reach = Math.max(this.reach, point.distance(touch.point, touch.start));
      const digs = !cover.opacity && cover.parent!.fromWorld(touch.point).y < SAND;
      if (digs && Math.floor(reach / SCOOP) > Math.floor(this.reach / SCOOP))
        burst(this.node, 'dust', this.node.fromWorld(touch.point), { speed: 300, amount: 8, endSize: 50 });
      this.reach = reach;
    };
    const lift = (touch: Touch) => {
      touch.stop();
      this.isMoving = false;
      if (this.isEnd) return;
      if (isSwipe(touch, PULL)) return this.uncover(cover);
      if (this.reach > POKE) shake(cover.parent!);
      this.onBtn({ node: cover.parent! }, answer, this.remarkOn(touch, cover));
    };
    listen(this, cover, { start, move, lift });
  }

  private remarkOn(touch: Touch, cover: Node) {
    const isOnSand = cover.parent!.fromWorld(touch.start).y < SAND;
    if (cover.opacity || (!isOnSand && this.reach <= POKE)) return this.verdictOn(cover);
    if (!isOnSand || isSwipe(touch, { way: 'up', min: POKE })) return this.stuck;
    return this.reach > POKE ? this.slips : this.poked;
  }

  private verdictOn(cover?: Node) {
    if (!cover?.opacity) return this.doubt;
    return this.isFinsh ? this.sip : this.other;
  }

  private uncover(cover: Node) {
    digOut(cover);
    hush(this.doubt, this.other, this.slips, this.stuck, this.poked);
    if (cover.parent!.name !== 'item2') return void this.bather.feel('sad');
    this.isFinsh = true;
    this.clickMusic();
    this.bather.feel('surprise');
    this.mouse.feel('sly');
  }

  onBtn(
    { node: cup }: { node: Node },
    answer: number | string,
    words = this.verdictOn(this.itemArrayNode[Number(answer) - 1]),
  ) {
    if (this.isEnd || this.isMoving) return;
    if (Number(answer) !== BIG_CUP || !this.isFinsh) {
      speakUp(words);
      this.bather.refuse().feel('sad', 2.2);
      return this.playWrongAction(cup);
    }
    this.decideWin();
    this.bather.feel('cry').act('cry');
    this.playRightAction(cup);
  }
}

const cups = buriedCups(text => [clicks(vantu_kel_level313, 'onBtn', { text })]);
const bather = friend('bather', { animal: 'hippo', wears: 'swimRing', feels: 'proud' }, { x: -165, y: -50, size: 460 });
const mouse = friend(
  'mouse',
  { animal: 'mouse', wears: 'beachShirt', feels: 'whistle', looks: 'left', reacts: true },
  { x: 175, y: 0, size: 295 },
);
const says = (name: string, words: string) => remark(name, words, { x: 150, y: 374, width: 400, height: 92 }, 'left');
const doubt = says('doubt', '下半截还埋着呢，怎么比？');
const slips = says('slips', '又滑回来了！沙子只肯往下溜。');
const stuck = says('stuck', '拔不动！沙子不松手！');
const poked = says('poked', '光戳可戳不开呀！');
const other = says('other', '那另一杯呢？还埋着呢！');
const sip = says('sip', '我这杯才一口！');
const boast = says('boast', '大的当然是我这杯！');
const fib = remark('fib', '我这杯可小了，真的！', { x: 175, y: 384, width: 360, height: 76 }, 'below');
const words = { doubt, other, sip, slips, stuck, poked, boast, fib };

export default level(
  vantu_kel_level313,
  '哪个杯子更大？',
  { itemArrayNode: cups.map(({ cover }) => cover), bather, mouse, sandcastle, ...words },
  shore,
  bather,
  mouse,
  ...cups.map(({ cup }) => cup),
  sandcastle,
  ...Object.values(words),
);

export const solve = [swipe('item2', { by: [0, -160] }), tap('item2')];
export const wrong = [tap('item2')];
