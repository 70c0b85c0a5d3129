import { backOut, burst, type Node, needs, type Touch, tween } from '#engine';
import { clicks, isSwipe, listen, onTap, shake } from '#gestures';
import { level, NumberedLevel } from '#level';
import { Friend, friend } from '#puppet';
import { remark, speakUp } from '#scenery';
import { swipe, tap } from '#solving';
import { buriedCups, digOut, SAND, sandcastle, shore } from './buriedCups';

const BIG_CUP = 2;
const PULL = { way: 'down', min: 10, sideways: 'any' } as const;

/** Two cups look the same size until the sand is brushed off them: the mouse has the one that the hippo needs. */
export class vantu_kel_level313 extends NumberedLevel {
  itemArrayNode!: Node[];
  bather = needs(Friend);
  mouse = needs(Friend);
  doubt!: Node;
  /** For whoever sweeps the sand aside, pulls at the cup, or pokes the sand. */
  slips!: Node;
  stuck!: Node;
  poked!: Node;
  sandcastle!: Node;
  private isFinsh = false;
  private isMoving = false;

  onLoad() {
    for (const [i, cover] of this.itemArrayNode.entries()) this.setUpTouch(cover, i + 1);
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
    };
    const lift = (touch: Touch) => {
      touch.stop();
      this.isMoving = false;
      if (this.isEnd) return;
      if (isSwipe(touch, PULL)) return this.uncover(cover);
      if (isSwipe(touch, { way: 'any', min: 30 })) shake(cover.parent!);
      this.onBtn({ node: cover.parent! }, answer, this.remarkOn(touch, cover.parent!));
    };
    listen(this, cover, { start, lift });
  }

  private remarkOn(touch: Touch, cup: Node) {
    if (isSwipe(touch, { way: 'up', min: 30 })) return this.stuck;
    if (isSwipe(touch, { way: 'any', min: 30 })) return this.slips;
    return cup.fromWorld(touch.start).y < SAND ? this.poked : this.doubt;
  }

  private uncover(cover: Node) {
    digOut(cover);
    if (cover.parent!.name !== 'item2') return void this.bather.feel('sad');
    this.isFinsh = true;
    this.clickMusic();
    this.bather.feel('surprise');
    this.mouse.feel('sly');
  }

  onBtn({ node: cup }: { node: Node }, answer: number | string, words = this.doubt) {
    if (this.isEnd || this.isMoving) return;
    if (!this.isFinsh) speakUp(words);
    if (Number(answer) !== BIG_CUP || !this.isFinsh) {
      this.bather.refuse();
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

export default level(
  vantu_kel_level313,
  '哪个杯子更大？',
  { itemArrayNode: cups.map(({ cover }) => cover), bather, mouse, doubt, slips, stuck, poked, sandcastle },
  shore,
  bather,
  mouse,
  ...cups.map(({ cup }) => cup),
  sandcastle,
  doubt,
  slips,
  stuck,
  poked,
);

export const solve = [swipe('item2', { by: [0, -160] }), tap('item2')];
export const wrong = [tap('item2')];
