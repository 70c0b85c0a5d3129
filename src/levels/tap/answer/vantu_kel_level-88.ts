import { label, type Node, needsAll, node, pic, picture, pop, shape, tween } from '#engine';
import { popUp } from '#gestures';
import { level, rightMark, SLOW_WIN } from '#level';
import { Friend, type FriendLook, friend } from '#puppet';
import { coral, hush, ink, leaf, lilac, papered, pink, remark, sky, speakUp, square, sun, wood } from '#scenery';
import { drag } from '#solving';
import { BlankLevel, blankBox, isInside, leanIn, snapInto, takeUp } from './BlankLevel';

/** Every decade gets its computer. In the end all four owners stare at a phone. */
export class vantu_kel_level_88 extends BlankLevel {
  /** Holds the computers, each named by the index of its slot. */
  goodsRootNode!: Node;
  containerNode!: Node[];
  owners = needsAll(Friend);
  phones!: Node[];
  /** What each owner says of a newer computer, and of an older one. */
  complaints!: Node[][];
  /** What two neighbours write to each other. */
  chat!: Node[];
  protected override winTimes = SLOW_WIN;
  private readonly pairNode: (Node | null)[] = [null, null, null, null];

  onLoad() {
    for (const item of this.goodsRootNode.children) {
      this.offer(item, {
        handle: item.children[0]!,
        when: () => !this.pairNode.includes(item),
        blank: () => this.containerNode.find((slot, i) => !this.pairNode[i] && isInside(item, slot)),
        start: () => {
          item.index = Number.POSITIVE_INFINITY;
          takeUp(item);
          this.float(item, false);
        },
        dropped: () => {
          const decade = this.containerNode.findIndex(slot => isInside(item, slot));
          if (decade >= 0) this.present(item, decade);
          else this.float(item, item.y - item.height / 2 > TROLLEY + 30);
        },
      });
    }
  }

  /** What is let go in mid-air hangs on a balloon. */
  private float(item: Node, isInAir: boolean) {
    tween(item.find('computer/balloon')!).to(0.25, { scale: isInAir ? 1 : 0 }, pop);
  }

  private present(item: Node, decade: number) {
    const owner = this.owners[decade]!;
    const slot = this.containerNode[decade]!;
    if (Number(item.name) !== decade) {
      owner.refuse('bored');
      speakUp(this.complaints[decade]![Number(item.name) > decade ? 0 : 1]!);
      if (this.pairNode[decade]) this.makeRoom(slot);
      return;
    }
    hush(...this.complaints.flat());
    this.pairNode[decade] = item;
    snapInto(item, slot, () => void (item.index = 0));
    this.makeRoom(slot);
    owner.feel('love').act('dance');
    if (this.pairNode.every(Boolean)) this.winOnce(() => this.handOutPhones());
  }

  private makeRoom(slot: Node) {
    const loose = this.goodsRootNode.children.filter(item => !this.pairNode.includes(item) && isInside(item, slot));
    leanIn(slot, loose, 84);
  }

  private handOutPhones() {
    for (const [i, owner] of this.owners.entries()) {
      owner.act('stand').feel('amazed').poseHands('holdthing');
      popUp(this.phones[i]!);
    }
    for (const [i, message] of this.chat.entries()) this.after(0.3 + i * 0.6, () => popUp(message));
  }
}

const xOf = (i: number) => i * 178 - 267;
const decades = [
  ["80'S", pink, { animal: 'lion', wears: 'tracksuit', color: pink, hat: 'headband' }],
  ["90'S", leaf, { animal: 'dog', wears: 'checkedShirt', hat: 'peaked' }],
  ["00'S", sky, { animal: 'panda', wears: 'shirtAndTie', hat: 'headphones', looks: 'left' }],
  ["2010'S", sun, { animal: 'fox', color: lilac, hat: 'beanie', hatColor: coral, looks: 'left' }],
] as const satisfies [string, string, FriendLook][];
const slots = decades.map((_, i) => blankBox(`slot ${i}`, { x: xOf(i), y: 245, width: 168, height: 180 }));
const phones = decades.map(() => picture('phone', 'mobile-phone', { ...square(0, 0, 170), active: false }));
const owners = decades.map(([, , look], i) =>
  friend(
    `owner ${i}`,
    { ...look, carries: { chest: node('phone in hand', { y: -20 }, phones[i]!) } },
    { x: xOf(i), y: -250, size: 320 },
  ),
);
const complaint = (words: string, decade: number) =>
  remark('complaint', words, { x: xOf(decade), y: -124, width: 174, height: 96 }, 'above');
const complaints = [
  ['这是飞碟吗？', ''],
  ['电线呢？', '鼠标呢？'],
  ['键盘呢？', '背包装不下！'],
  ['', '口袋装不下！'],
].map((words, decade) => words.map(each => complaint(each, decade)));
const chat = [
  remark('question', '你在哪儿？', { x: -89, y: -335, width: 172, height: 100 }, 'above'),
  remark('answer', '在你旁边。', { x: 89, y: -335, width: 172, height: 100 }, 'above'),
];
const plaques = decades.map(([words, fill], i) =>
  shape(
    'plaque',
    { x: xOf(i), y: 378, width: 164, height: 66 },
    { fill, line: ink, radius: 20 },
    label('decade', words, {}, { size: 40 }),
  ),
);
/** The oldest one isn't the largest: what the screens show tells their age. */
const computers = [
  ['2', pic('laptop'), 150],
  ['0', pic('eighties-computer'), 122],
  ['3', pic('mobile-phone'), 104],
  ['1', pic('nineties-computer'), 158],
] as const;
const TROLLEY = -450;
const goods = node(
  'goods',
  {},
  ...computers.map(([name, icon, size], i) =>
    node(
      name,
      square(xOf(i), TROLLEY + size * 0.47, size),
      picture(
        'computer',
        icon,
        square(0, 0, size),
        picture('balloon', 'balloon', { ...square(0, size / 2 + 44, 110), scale: 0 }),
      ),
    ),
  ),
);
const plank = (y: number) => shape('plank', { y, width: 736, height: 30 }, { fill: wood, line: ink, radius: 12 });
const wheel = (x: number) => shape('wheel', square(x, TROLLEY - 40, 46), { form: 'circle', fill: coral, line: ink });

export default level(
  vantu_kel_level_88,
  '电脑的进化。',
  { goodsRootNode: goods, containerNode: slots, owners, phones, complaints, chat },
  papered({ variant: 2, tone: 'blue', horizon: -150 }),
  ...plaques,
  plank(140),
  ...slots,
  ...owners,
  ...[-290, 290].map(wheel),
  plank(TROLLEY - 12),
  ...complaints.flat(),
  goods,
  ...chat,
  rightMark({ x: 260, y: -350 }),
);

export const solve = decades.map((_, i) => drag(`goods/${i}`, { to: `slot ${i}` }));
