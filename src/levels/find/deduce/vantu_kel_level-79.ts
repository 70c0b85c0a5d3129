import { audio, type Node, type Point, picture, sound, tween } from '#engine';
import { onTap, shiver, slider } from '#gestures';
import { level, rightMark } from '#level';
import { hush, remark, speakUp, square } from '#scenery';
import { tap, wait } from '#solving';
import { answerButtons, ButtonLevel } from './ButtonLevel';
import { evidenceTip } from './evidence';
import {
  blur,
  bubbles,
  fields,
  ladies,
  mobileNode,
  mobileTouch,
  openPhone,
  PUSHED_UP,
  putOn,
  sharp,
  spectacles,
  teaBar,
  touchNodeArr,
} from './teaBar';

/** Their places among the asides. */
const HUSBAND = 0;
const WAITER = 1;
/** Seconds that a lady's objection stands. */
const OBJECTION = 2.8;
const BOUNCES = [1.6, 0.4, 1.4, 0.6, 1.2, 0.8, 1.1, 0.9, 1];

/** Without his glasses he can't tell the ladies apart. His phone says which is his wife, but a lucky guess counts too. */
export class vantu_kel_level_79 extends ButtonLevel {
  /** Things that are no evidence. */
  touchNodeArr!: Node[];
  mobileTouch!: Node;
  /** The message. */
  mobileNode!: Node;
  musicNode!: Node;
  /** On his forehead, until somebody pulls them down. */
  spectacles!: Node;
  /** The message as he sees it without glasses, and with them. */
  blur!: Node;
  sharp!: Node;
  /** What the ladies on his left and right say to a wrong husband. */
  objections!: Node[];

  override onLoad() {
    super.onLoad();
    onTap(this, this.touchNodeArr, touch => this.searchElsewhere(touch.current), { on: 'lift' });
    onTap(this, this.mobileNode, () => this.sayAside(HUSBAND));
    onTap(this, this.mobileTouch, () => this.openPhone(), { on: 'lift', when: () => !this.mobileNode.active });
    // a tap will do
    const fits = () => true;
    slider(this, this.spectacles, { axis: 'y', range: [0, PUSHED_UP], fits, hit: () => this.putOn() });
  }

  private get hasGlasses() {
    return this.sharp.active;
  }

  /** What a lady says to a wrong husband takes the place of the talk. Then the waiter helps. */
  override gameError(at: Point) {
    super.gameError(at);
    speakUp(this.objections.find(({ x }) => x === at.x)!, OBJECTION);
    for (const aside of this.asides) {
      aside.cancel();
      hush(aside.node);
    }
    for (const line of this.openingLines.splice(0)) line.active = false;
    this.after(OBJECTION + 0.4, () => {
      if (!this.winFlag && !this.asides.some(({ node }) => node.active)) this.sayAside(WAITER);
    });
  }

  /** The waiter has nothing to add once the message is read. */
  protected override sayAside(index: number) {
    if (index === HUSBAND || !this.mobileNode.active) super.sayAside(index);
  }

  /** He sees the ladies clearly now, but they look the same to him. */
  private putOn() {
    putOn(this.spectacles, this.blur, this.sharp);
    for (const line of this.openingLines.splice(0, 1)) line.active = false;
    this.asides[HUSBAND]!.label.text = '找到了！可她们全都一个样！';
    this.closing[0]!.label.text = '老婆！我一眼就认出你了！';
    this.sayAside(HUSBAND);
  }

  protected override celebrate() {
    this.decideWin();
    Object.assign(this.musicNode, { active: true, scale: 0 });
    const bounce = tween(this.musicNode);
    for (const scale of BOUNCES) bounce.to(0.2, { scale });
    bounce.call(() => this.gameRight());
  }

  private searchElsewhere(thing: Node) {
    this.onBtnSound();
    shiver(thing);
    if (!this.mobileNode.active) this.showEvidenceAnimation();
  }

  private openPhone() {
    this.onBtnSound();
    audio.effect(sound('message'));
    openPhone(this.mobileTouch, this.mobileNode);
    if (this.hasGlasses) return;
    this.asides[HUSBAND]!.label.text = '字全是糊的！我的眼镜呢？';
    this.sayAside(HUSBAND);
  }
}

const musicNode = picture('music', 'musical-notes', { ...square(-112, 345, 80), active: false });
const imgEvidenceBg = evidenceTip(-430);
const objections = ['我还单身呢！', '飞吻是给服务员的！'].map((words, i) =>
  remark('objection', words, { x: i ? 235 : -235, y: -16, width: 250, height: 104 }, 'above'),
);

export default level(
  vantu_kel_level_79,
  '谁是他老婆？',
  { ...fields, touchNodeArr, mobileTouch, mobileNode, musicNode, spectacles, blur, sharp, objections, imgEvidenceBg },
  ...teaBar,
  ...answerButtons(ladies, 'B', { y: 105, reach: 310 }),
  musicNode,
  ...bubbles,
  ...objections,
  imgEvidenceBg,
  rightMark(square(-85, 120, 120)),
);

export const solve = [tap('phone'), wait(0.6), tap('B')];
export const wrong = [tap('A')];
