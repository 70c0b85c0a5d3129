import { audio, burst, type Node, needs, pic, picture, sound, tween } from '#engine';
import { appearsAtEnd, endsUp } from '#finale';
import { onTap } from '#gestures';
import { level, rightMark } from '#level';
import { Friend, friend } from '#puppet';
import { lilac, papered, square, standingAt, swaying } from '#scenery';
import { tap } from '#solving';
import { CaseLevel, lines } from './CaseLevel';

/** One princess's gown lasts only until midnight, and the clock is nearly there. */
export class vantu_kel_level_73 extends CaseLevel {
  clockNode!: Node;
  /** The minute hand: it points left at angle 0. */
  imgMin!: Node;
  cook = needs(Friend);

  override onLoad() {
    super.onLoad();
    onTap(this, this.clockNode, () => this.strikeTwelve(), { on: 'lift', always: true });
    const guests = this.node.getAll(Friend).map(guest => guest.node);
    onTap(this, guests, touch => this.onClick(touch.current));
  }

  private onClick(guest: Node) {
    this.onBtnSound();
    guest.get(Friend)!.act('bow');
  }

  private strikeTwelve() {
    this.onBtnSound();
    if (!this.takesMoves()) return;
    this.decideWin();
    this.cook.feel('afraid');
    tween(this.imgMin)
      .to(0.5, { angle: -90 })
      .call(() => this.changeClothes());
  }

  private changeClothes() {
    const { x, y } = this.cook.node;
    audio.effect(sound('bell'));
    for (const effect of ['smoke', 'stars'] as const) burst(this.node, effect, { x, y: y + 40 });
    this.cook.wear({ wears: 'baker' });
    this.closeCase();
    this.after(0.5, () => this.gameRight());
  }
}

const GROUND = -450;
const guard = friend(
  'guard',
  { animal: 'crocodile', wears: 'knight', feels: 'sly' },
  { x: -245, y: GROUND, size: 450 },
  endsUp('surprise', 'point'),
);
const cook = friend(
  'cook',
  { animal: 'pig', wears: 'royalLady', looks: 'left' },
  { x: 240, y: GROUND, size: 450 },
  endsUp('blush', 'stand', pic('cooking')),
);
const princess = friend(
  'princess',
  { animal: 'frog', wears: 'royalLady', color: lilac, feels: 'proud' },
  { y: GROUND + 20, size: 440 },
  endsUp('laugh', 'laugh'),
);
const imgMin = picture('minute hand', 'ballroom-clock-hand', { y: -6, anchorX: 0.87 });
const clockNode = picture('clock', 'ballroom-clock', { y: 295 }, swaying(3), imgMin);

const { fields, bubbles } = lines({
  typesItself: true,
  opening: [
    ['今晚有一位公主是假的。', { x: -245, y: 20, width: 330 }],
    ['十二点前我得走……', { x: 240, y: 20, width: 370 }],
  ],
  asides: [
    { speaker: cook, line: ['别看那个钟！', { x: 240, y: 20, width: 370 }] },
    { speaker: princess, line: ['午夜一到，真假便知！', { x: -245, y: 20, width: 330 }] },
  ],
  punchLine: ['糟了，我的汤还在火上！', { x: 240, y: 70, width: 260 }],
});

export default level(
  vantu_kel_level_73,
  '谁是假的公主？',
  { ...fields, clockNode, imgMin, cook },
  papered({ variant: 0, tone: 'lilac', horizon: -270 }),
  ...[-1, 1].map(side => picture('banner', 'ballroom-banner', { x: side * 260, y: 300 })),
  clockNode,
  princess,
  guard,
  cook,
  picture('pumpkin', 'jack-o-lantern', { ...standingAt(120, -480, 120), scale: 0 }, appearsAtEnd()),
  ...bubbles,
  rightMark(square(290, -400, 130)),
);

export const solve = [tap('clock')];
