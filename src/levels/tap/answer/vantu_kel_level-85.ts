/*
 * Asks the player to spell a word by dragging two pictures into two slots in the right order. Each
 * lift goes to `touchEnd`, which fills the slots and then either has the cook remark on a
 * half-done pair or judges a full one. The right pair wins; a wrong one glides home, gets its
 * remark and a cross, and `reopen` empties the slots for another try. `pairNode` and `gameState`
 * carry this state between the steps, and `makeRoom` keeps pictures that share a place apart.
 */
import { label, type Node, node, type Point, pic, picture, point, shape } from '#engine';
import { appearsAtEnd, vanishesAtEnd } from '#finale';
import { boxesMeet, listenToOne } from '#gestures';
import { level, rightMark, SLOW_WIN } from '#level';
import { friend } from '#puppet';
import {
  breathing,
  coral,
  counter,
  cream,
  groundShadow,
  ink,
  remark,
  speakUp,
  square,
  street,
  swaying,
  white,
  wood,
} from '#scenery';
import { drag, wait } from '#solving';
import { BlankLevel, blankBox, fill, glide, isInside, leanIn, lieFlat, startPositions, takeUp } from './BlankLevel';

/** Two pictures spell the word on the menu. The sausage in its bun is a decoy. */
export class vantu_kel_level_85 extends BlankLevel {
  goodsRootNode!: Node;
  containerNode!: Node[];
  bun!: Node;
  menu!: Node;
  /** The cook's remarks: `tapped`, `taken`, `unordered`, `outside`, and what a wrong pair spells, by the names of its pictures. */
  remarks!: Node[];
  protected override winTimes = SLOW_WIN;
  /**
   * Read at load, before a picture can move. Wrong pairs glide back here, and a lift that ends
   * here counts as a tap.
   */
  private itemStartPos = new Map<Node, Point>();
  /**
   * Entry i is the picture held by `containerNode[i]`, or null while that slot is empty.
   */
  private pairNode: (Node | null)[] = [null, null];

  override onLoad() {
    this.itemStartPos = startPositions(this.goodsRootNode.children);
    for (const item of this.goodsRootNode.children) {
      const handle = item.children[0]!;
      // A picture held by a slot can't be dragged out again: it stays until a wrong pair is sent
      // home.
      const isLoose = () => !this.pairNode.includes(item);
      const start = () => {
        // Puts it last among its siblings, so that it is drawn above the other pictures.
        item.index = Number.POSITIVE_INFINITY;
        takeUp(item);
      };
      this.offer(item, { handle, when: isLoose, start, blank: () => this.freeSlotUnder(item) });
      // a lift is judged even while a wrong pair returns, which starts that return again
      listenToOne(this, handle, { end: () => this.gameState !== 1 && this.touchEnd(item) });
    }
  }

  private freeSlotUnder(item: Node) {
    return this.containerNode.find((slot, i) => !this.pairNode[i] && isInside(item, slot));
  }

  private touchEnd(item: Node) {
    const items = [item, ...this.goodsRootNode.children];
    // Read before `fill` changes the pair, so it tells whether the picture was held before this
    // lift, not whether this lift placed it.
    const isStuck = this.pairNode.includes(item);
    // Only in state 0 may the pair change. During the return of a wrong pair it has to stay as it
    // is, for the glides and the remark still use it.
    if (this.gameState === 0) this.pairNode = fill(this.containerNode, this.pairNode, items);
    const [first, second] = this.pairNode;
    if (!first || !second) {
      this.makeRoom();
      const isPlaced = this.pairNode.includes(item);
      // Inside a slot and yet not in the pair means that another picture holds that slot.
      const isRefused = !isPlaced && this.containerNode.some(slot => isInside(item, slot));
      if (isRefused || isStuck) this.say('taken');
      else if (boxesMeet(item, this.bun)) this.say('unordered');
      else if (!isPlaced && boxesMeet(item, this.menu)) this.say('outside');
      else if (point.distance(item, this.itemStartPos.get(item)!) < 1) this.say('tapped');
      return;
    }
    // The order counts: '0' then '1' wins, while the same two the other way round spell "10" and
    // are refused.
    if (first.name === '0' && second.name === '1') return this.winOnce();
    // From here until `reopen` a lift can't refill the pair.
    this.gameState = 2;
    glide(first, this.itemStartPos.get(first)!);
    glide(second, this.itemStartPos.get(second)!, () => {
      // The names are joined in slot order: the dog before the fire gives "10", which has a remark
      // of its own. "24" has none, so `say` returns false and the general remark is used.
      this.say(`${first.name}${second.name}`) || this.say('other pair');
      this.gameError(MARK, { grown: () => this.reopen() });
    });
  }

  /** False if the cook has no such remark. */
  private say(name: string) {
    const bubble = this.remarks.find(each => each.name === name);
    if (bubble) speakUp(bubble);
    return !!bubble;
  }

  /** Whatever lies in a box or the bun with another picture leans in a corner, so that both can be seen and taken. */
  private makeRoom() {
    // The bun comes as index 2, where the pair has no entry, so the first loose picture in it lies
    // flat and the others lean. In a filled slot the held picture lies flat and all the loose ones
    // lean.
    for (const [i, slot] of [...this.containerNode, this.bun].entries()) {
      const loose = this.goodsRootNode.children.filter(item => !this.pairNode.includes(item) && isInside(item, slot));
      // the first that waits has an empty box next
      const first = this.pairNode[i] ?? loose.shift();
      if (first) lieFlat(first);
      leanIn(slot, loose, 66);
    }
  }

  private reopen() {
    // A level that is already won must not be put back into play.
    if (this.gameState === 1) return;
    this.gameState = 0;
    // The pair is emptied before `makeRoom`, which would otherwise still treat the returned
    // pictures as held.
    this.pairNode = [null, null];
    this.makeRoom();
  }
}

const MENU = 120;
const MARK = { x: MENU, y: 296 };
/**
 * Centred at x 28 and 212 and 160 wide, so 24 are left between them and the cross at `MARK` falls
 * midway.
 */
const slots = [-92, 92].map((x, i) => blankBox(`slot ${i}`, square(MENU + x, 296, 160)));
const emojis = [
  ['2', pic('cat-face')],
  ['0', pic('fire')],
  ['3', pic('snowflake')],
  ['1', pic('dog-face')],
  ['4', pic('hot-dog')],
] as const;
const badge = { form: 'circle', fill: cream, line: ink } as const;
/**
 * The names decide the result, not the order on the screen: '0' and '1' are the winning pair. The
 * discs stand 142 apart, from -284 to 284. Each disc is the first child of its item and serves as
 * the handle for the finger.
 */
const goods = node(
  'goods',
  {},
  ...emojis.map(([name, icon], i) =>
    node(
      name,
      square(i * 142 - 284, -375, 132),
      shape('disc', square(0, 0, 132), badge, picture('emoji', icon, square(0, 2, 94))),
    ),
  ),
);
/**
 * Listed after the back of the bun and before its front, so that it lies between the two. Its
 * scale is 0 until the end.
 */
const hotDog = node(
  'hot dog',
  { x: MENU, y: -210, scale: 0 },
  appearsAtEnd(),
  picture('tail', 'sausage-tail', { x: -150, y: 50, anchorX: 0.75, anchorY: 0.14 }, swaying(22, 0.3)),
  picture('sausage dog', 'sausage-dog', { x: 10, anchorY: 0.05 }, breathing(0.4)),
);
const cook = { animal: 'tiger', wears: 'apron', color: coral, hat: 'chef', does: 'think', reacts: true } as const;
/**
 * A two-digit name is the picture in the first slot followed by the one in the second. The names
 * in words are those that `touchEnd` asks for.
 */
const remarks = [
  ['taken', '这格满了！先放另一格。'],
  ['tapped', '拖到招牌上去！'],
  ['unordered', '先把菜名拼出来！'],
  ['outside', '放进白格子里！'],
  ['10', '狗热？倒过来念！'],
  ['02', '热猫？快去降降温！'],
  ['31', '冷狗？谁吃冷的！'],
  ['32', '冷猫？给它盖条毯子！'],
  ['12', '狗加猫？要打架了！'],
  ['21', '猫加狗？要打架了！'],
  ['41', '热狗加狗？那是热狗狗！'],
  ['04', '热热狗？先吹一吹！'],
  ['03', '火加雪？只剩一摊水！'],
  ['30', '火加雪？只剩一摊水！'],
  ['23', '猫冷？它穿着皮大衣呢！'],
  ['other pair', '店里可不卖这个！'],
].map(([name, words]) => remark(name!, words!, { x: 50, y: 42, width: 290, height: 110 }, 'left'));
const menu = shape('menu', { x: MENU, y: 256, width: 430, height: 290 }, { fill: coral, line: ink, radius: 36 });
const bun = picture('bun', 'bun-back', { x: MENU, y: -205 });

export default level(
  vantu_kel_level_85,
  '用表情符号匹配下方的单词。',
  { goodsRootNode: goods, containerNode: slots, bun, menu, remarks },
  street({ variant: 3, horizon: -90, sunless: true }),
  ...[-185, 185].map(x => shape('post', { x: MENU + x, y: 0, width: 28, height: 340 }, { fill: wood, line: ink })),
  friend('cook', cook, { x: -228, y: -250, size: 470 }),
  counter({ y: -150, depth: 320, doors: false }),
  menu,
  label('word', '热狗', { x: MENU, y: 164, color: white }, { size: 68, outline: { color: ink, width: 6 } }),
  ...slots,
  groundShadow(MENU, -268, 400),
  bun,
  node('order', { x: MENU, y: -60 }, vanishesAtEnd(), picture('question', 'white-question-mark', square(0, 0, 110))),
  hotDog,
  picture('bun front', 'bun-front', { x: MENU, y: -222 }),
  ...remarks,
  goods,
  rightMark({ x: 50, y: 15 }),
);

export const solve = [drag('goods/0', { to: 'slot 0' }), drag('goods/1', { to: 'slot 1' })];
/**
 * Spells "10", the right pictures in the wrong order, and then waits while they start back.
 */
export const wrong = [drag('goods/1', { to: 'slot 0' }), drag('goods/0', { to: 'slot 1' }), wait(0.3)];
