/*
 * Lays two rooms side by side as pages one screen wide, with the cat on the second. A sideways
 * swipe on a node of bagArray swaps the flags in areaArr and slides both pages by one width, while
 * isRuning holds back further swipes and any new layout. Taps reach onBtn with the answer given to
 * the thing: 99 wins, another number plays the wrong action. turnedFrom ties the two paths
 * together, so that one touch can't both turn the page and answer.
 */
import {
  audio,
  Mask,
  type Node,
  node,
  type Point,
  part,
  pic,
  picture,
  screen,
  smooth,
  sound,
  type Touch,
  tween,
} from '#engine';
import { clicks, isSwipe, trackFinger } from '#gestures';
import { level, NumberedLevel } from '#level';
import { friend } from '#puppet';
import { breathing, groundShadow, kitchen, livingRoom, paint, painting, shadowed, standingAt, WINDOW } from '#scenery';
import { swipe, tap, wait } from '#solving';

const CAT = 99;
const SLIDE_SECONDS = 0.3;

/** The cat is not in the living room at all: swipe to the kitchen next door. */
export class vantu_kel_level897 extends NumberedLevel {
  /** What takes swipes: the things on the pages, and last the pages themselves. */
  bagArray!: Node[];
  contentArr!: Node[];
  fish!: Node;
  bones!: Node;
  protected override tellsIdle = false;
  /** 1 for the page that shows. */
  private areaArr = [1, 0];
  private isRuning = false;
  private pageWidth = 0;
  /** Where the finger came down that turned the page last. */
  private turnedFrom: Point | null = null;

  override onLoad() {
    this.layOut();
    for (const area of this.bagArray) this.setUpTouch(area);
  }

  /** The pages follow the window when the phone is turned. */
  override lateUpdate() {
    // The slide moves the pages by the old pageWidth, so a change of width waits until isRuning is
    // false. A layout in between would be carried off by the rest of the tween.
    if (!this.isRuning && this.pageWidth !== screen.visible.width) this.layOut();
  }

  /**
   * Puts the page flagged 1 at x 0 and the other one width aside: at a width of 720 they stand at
   * 0 and 720, after a turn at -720 and 0. The last two nodes of bagArray must be the page-wide
   * touch areas, as only those are stretched here.
   */
  private layOut() {
    const { width, height } = screen.visible;
    const shown = this.areaArr.indexOf(1);
    this.pageWidth = width;
    for (const [k, page] of this.contentArr.entries()) Object.assign(page, { x: (k - shown) * width, width, height });
    for (const area of this.bagArray.slice(-2)) area.width = width;
  }

  setUpTouch(area: Node) {
    // One direction counts at a time, left on the first page and right on the second, so the pages
    // can't be pushed past either end.
    const lift = (touch: Touch, counts: boolean) => {
      const way = this.areaArr[0] ? 'left' : 'right';
      if (!counts || !isSwipe(touch, { way, min: 50, sideways: 'any' })) return;
      this.turnedFrom = touch.start;
      this.turnPage(way === 'left' ? -1 : 1);
    };
    trackFinger(this, area, { when: () => !this.isRuning }, { lift });
  }

  private turnPage(direction: number) {
    // Reversing the flags is enough only because there are exactly two pages.
    this.areaArr.reverse();
    this.isRuning = true;
    audio.effect(sound('swish'));
    const slides = this.contentArr.map(page =>
      tween(page).by(SLIDE_SECONDS, { x: direction * this.pageWidth }, smooth),
    );
    slides.at(-1)!.call(() => void (this.isRuning = false));
  }

  onBtn({ node, start }: { node: Node; start?: Point }, answer: number | string) {
    // the swipe that turns the page may end on the thing where it began
    if (this.isEnd || start === this.turnedFrom) return;
    if (Number(answer) !== CAT) {
      const at = Number(answer) === 0 ? this.node.fromWorld(node.toWorld()) : node.position;
      return this.playWrongAction(this.node, at);
    }
    this.decideWin();
    this.fish.active = false;
    // The bones wait inactive at the fish's own x of -160, so trading the two makes the fish look
    // eaten.
    this.bones.active = true;
    audio.effect(sound('meow'));
    tween(node).jump(0.5, { x: 0, y: 0 }, 70, 2);
    this.playRightAction(this.node, { x: node.x + 75, y: node.y - 300 });
  }
}

const { arch, at, block, disc, edged, line, outlined, oval, peak, polygon, row, times } = paint;
const answers = (text: string) => clicks(vantu_kel_level897, 'onBtn', { text, grow: 1.05 });
/**
 * Every second print stands 36 px higher, and eight prints from 70 end at x 616. The toes lie on
 * the side of positive x, the middle one farthest out at 25, so the trail points right, towards
 * the kitchen.
 */
const pawPrints = (from: number, y: number, count: number) =>
  painting(
    'paw prints',
    { opacity: 110 },
    times(count, i =>
      at(from + i * 78, y + (i % 2) * 36, [
        oval(0, 0, 26, 30, '#7A5230'),
        [-17, 0, 17].map(toe => disc(toe ? 19 : 25, toe, 12, '#7A5230')),
      ]),
    ),
  );
const [livingArea, kitchenArea] = ['living room', 'kitchen'].map(name => node(name, { height: WINDOW.height }));

const catHouse = painting(
  'cat house',
  { x: 30, y: -270, width: 250, height: 260 },
  [
    outlined(block(0, -120, 220, 160, '#F7B6C2', 14), peak(0, 30, 270, 110, '#B79BE0')),
    outlined(arch(0, -120, 120, 130, '#6B4A3A'), oval(0, -112, 130, 30, '#FFF1DA')),
  ],
  answers('1'),
);
const yarn = picture('yarn', 'yarn', standingAt(262, -340, 130), answers('1'));
const granny = friend(
  'granny',
  { animal: 'koala', wears: 'granny', holds: pic('canned-food'), feels: 'think', reacts: true },
  { x: -232, y: -460, size: 430 },
);

const table = painting('table', { y: -410 }, [
  outlined(row(2, 400, x => block(x, 0, 36, 370, '#C98F5A', 8))),
  outlined(block(0, 310, 540, 100, '#9CD6C0', 18)),
  row(6, 84, x => block(x, 314, 30, 92, '#FFFFFF66')),
  edged(oval(-160, 412, 200, 36, '#FFFFFF')),
]);
const cat = node(
  'cat',
  { x: 70, y: 126, width: 290, height: 290 },
  answers(`${CAT}`),
  picture('body', 'cat', { width: 290, height: 290 }, breathing(1.2)),
);
const fish = picture('fish', 'fish', standingAt(-160, -16, 160), answers('0'));
const bones = painting('bones', { x: -160, y: 36, active: false }, [
  line('#493222', 8, -40, 0, 50, 0),
  row(3, 24, x => line('#493222', 7, x + 10, -24, x + 10, 24)),
  outlined(polygon('#FFFFFF', -80, 0, -34, 30, -34, -30), polygon('#FFFFFF', 48, 0, 80, 26, 80, -26)),
  disc(-48, 5, 9, '#493222'),
]);
const milk = picture('milk', 'glass-of-milk', standingAt(270, -470, 130), answers('0'));

const contentArr = [
  node(
    'first page',
    {},
    part(Mask),
    livingRoom({ variant: 15 }),
    pawPrints(70, -462, 8),
    livingArea!,
    groundShadow(30, -390, 270),
    catHouse,
    ...shadowed(yarn),
    granny,
  ),
  node(
    'second page',
    {},
    part(Mask),
    kitchen({ variant: 7, time: 'day' }),
    pawPrints(-590, -462, 6),
    kitchenArea!,
    groundShadow(0, -410, 520),
    table,
    fish,
    bones,
    cat,
    ...shadowed(milk),
  ),
];

export default level(
  vantu_kel_level897,
  '小猫去哪儿了？',
  { bagArray: [catHouse, yarn, cat, fish, milk, livingArea!, kitchenArea!], contentArr, fish, bones },
  ...contentArr,
);

/**
 * The wait of 0.4 s outlasts the slide of 0.3 s, so the cat has come to rest before the tap.
 */
export const solve = [swipe([200, 150], { by: [-300, 0] }), wait(0.4), tap('cat')];
export const wrong = [tap('cat house')];
