/*
 * Poses a matchstick sum in which one loose stick has to change places. A release is tested
 * against the right gap first: a fit goes to snap() and the win, anything else to refuse(), which
 * picks a remark that reads out what the sticks now say. The fixed sticks answer a tap with a
 * wrong mark and a remark of their own, and the teacher repeats the task when tapped. Misread
 * places and remarks are two lists matched by index.
 */
import { type Node, type NodeSpec, node, type Point, pop, type Touch, tween } from '#engine';
import { boxesMeet, draggable, onTap, standsIn, throb } from '#gestures';
import { level, rightMark, vantu_kel_level_base } from '#level';
import { friend } from '#puppet';
import { classroom, coral, glow, paint, painting, remark, speakUp, sun, white } from '#scenery';
import { drag, tap } from '#solving';

/** A touch that ends no further than this from its start, on both axes, is no attempt. */
const NUDGE = 50;

/** One stick turns 9 − 1 = 5 into 6 − 1 = 5. */
export class vantu_kel_level_367 extends vantu_kel_level_base {
  imgTouch!: Node;
  numberNode!: Node;
  touchNode!: Node;
  rightEndNodeArr!: Node[];
  /** Places where the stick makes something else, and what the teacher says to each. */
  misreadings!: Node[];
  /**
   * Entry i answers misreadings[i]; both lists come from the same pairs and must keep their order.
   */
  readings!: Node[];
  board!: Node;
  teacher!: Node;
  /** What the teacher reads as it stands. */
  task!: Node;
  /** What the teacher reads when the stick changes nothing else, and says to one on the floor and to a fixed one. */
  removed!: Node;
  dropped!: Node;
  glued!: Node;

  /**
   * Computed afresh at each call from where the stick is, so it is undefined while the stick lies
   * elsewhere.
   */
  private get rightPlace() {
    return this.rightEndNodeArr.find(place => standsIn(this.touchNode, place));
  }

  override onLoad() {
    throb(this.imgTouch, 1.45, 0.5);
    // Touching any stick, loose or fixed, ends the marker's throb and resets the size it was
    // caught at.
    const start = () => {
      this.imgTouch.stopTweens();
      this.imgTouch.scale = 1;
    };
    const refuse = (touch: Touch) => {
      this.showWrong(touch);
      speakUp(this.glued);
    };
    onTap(this, this.numberNode.children, refuse, { on: 'lift', start });
    onTap(this, this.teacher, () => speakUp(this.task));
    draggable(this, this.touchNode, {
      start,
      home: 0,
      fits: () => !!this.rightPlace,
      hit: () => this.snap(),
      miss: touch => this.refuse(touch),
    });
  }

  private refuse({ start, point }: Touch) {
    // A small slip is passed over without a mark or remark: 50 px right and 50 up is ignored, 51
    // on one axis counts as an attempt.
    if (Math.max(Math.abs(point.x - start.x), Math.abs(point.y - start.y)) <= NUDGE) return;
    this.showWrong(this.touchNode);
    const misread = this.misreadings.findIndex(place => standsIn(this.touchNode, place));
    // Without a match findIndex gives -1, and readings[-1] is undefined, so the choice falls to
    // the board: touching it means the stick was merely taken away, otherwise it is on the floor.
    speakUp(this.readings[misread] ?? (boxesMeet(this.touchNode, this.board) ? this.removed : this.dropped));
  }

  private snap() {
    // The fit was tested just before, with the stick still where it was dropped, so a place is
    // sure to be found.
    tween(this.touchNode).to(0.2, this.rightPlace!.toSpaceOf(this.touchNode.parent!), pop);
    this.imgTouch.active = false;
    this.gameRight();
  }
}

const { at, block, disc, outlined, oval, row } = paint;
const SUM_Y = 190;
const LENGTH = 118;
/**
 * 59 for half a stick plus 4 of clearance makes 63: rungs lie at -126, 0 and 126, uprights at -63
 * and 63.
 */
const HALF = LENGTH / 2 + 4;
/**
 * The x of each digit's centre, not its value.
 */
const [NINE, FIVE] = [-250, 250];

const match = (length: number) =>
  outlined(block(0, -length / 2, 20, length - 8, '#F6DCA8', 5), oval(0, length / 2 - 16, 28, 34, coral));
const upright = ({ x, y }: Point) => painting('stick', { x, y: SUM_Y + y, width: 50, height: LENGTH }, match(LENGTH));
/**
 * The drawing is turned and the node is not, so width and height are swapped by hand to keep the
 * touch box along the stick.
 */
const lying = (x: number, y: number, length = LENGTH) =>
  painting('stick', { x, y: SUM_Y + y, width: length, height: 50 }, at(0, 0, match(length), 1, -90));
/** A 5, which is also all of a 9 but its upper right stick. */
const five = (x: number) => [
  ...[-2, 0, 2].map(rung => lying(x, rung * HALF)),
  upright({ x: x - HALF, y: HALF }),
  upright({ x: x + HALF, y: -HALF }),
];

/**
 * Holds the fixed sticks alone. The loose one must stay outside, since every child here answers a
 * tap as glued.
 */
const numberNode = node(
  'sum',
  {},
  ...five(NINE),
  lying(-108, 0, 84),
  ...[HALF, -HALF].map(y => upright({ x: -10, y })),
  ...[26, -26].map(y => lying(88, y, 92)),
  ...five(FIVE),
);
const imgTouch = painting('marker', {}, [outlined(disc(0, -6, 34, sun)), disc(0, -6, 10, white)]);
/**
 * Stands at the upper right of the left digit and completes the 9. Its box is 96 wide against 50
 * for the others, which makes it easier to grab.
 */
const touchNode = painting(
  'loose stick',
  { x: NINE + HALF, y: SUM_Y + HALF, width: 96, height: LENGTH },
  match(LENGTH),
  imgTouch,
);
const place = (name: string, x: number, y: number) => node(name, { x, y: SUM_Y + y, width: 110, height: 130 });
/**
 * Lower left of the left digit: with the loose stick here, the remaining 5 becomes a 6.
 */
const gap = place('gap', NINE - HALF, -HALF);
const board = painting('felt board', { y: SUM_Y, width: 730, height: 400 }, [
  outlined(row(2, 560, x => block(x, -480, 28, 300, '#C98F5A', 8))),
  outlined(block(0, -200, 730, 400, '#C98F5A', 22), block(0, -182, 696, 364, '#3F7F68', 12)),
]);
const reads = (name: string, words: string) =>
  remark(name, words, { x: -125, y: -85, width: 340, height: 110 }, 'right');
/**
 * The stick stays upright, so it crosses the minus into a plus and strikes through the equals
 * sign. On the right-hand 5, the lower left makes a 6 and the upper right a 9.
 */
const misread: [NodeSpec, NodeSpec][] = [
  [place('minus', -108, 0), reads('plus', '5 + 1 = 5 ?!')],
  [place('equals', 88, 0), reads('unequal', '聪明！可惜那不叫等式。')],
  [place('lower left', FIVE - HALF, -HALF), reads('six', '5 − 1 = 6 ?!')],
  [place('upper right', FIVE + HALF, HALF), reads('nine', '5 − 1 = 9 ?!')],
];
const [misreadings, readings] = [misread.map(([spot]) => spot), misread.map(([, words]) => words)];
const task = reads('task', '9 − 1 = 5 ?!');
const removed = reads('removed', '5 − 1 = 5 ?!');
const dropped = reads('dropped', '掉地上可不算减法！');
const glued = reads('glued', '这根粘住了！');
const teacher = friend(
  'teacher',
  {
    animal: 'alpaca',
    wears: 'waistcoat',
    accessory: 'spectacles',
    feels: 'cross',
    hands: 'hips',
    looks: 'left',
    reacts: true,
  },
  { x: 160, y: -475, size: 390 },
);

export default level(
  vantu_kel_level_367,
  '移动一根火柴，让等式成立。',
  {
    imgTouch,
    numberNode,
    touchNode,
    rightEndNodeArr: [gap],
    board,
    teacher,
    task,
    misreadings,
    readings,
    removed,
    dropped,
    glued,
  },
  classroom({ variant: 7, bare: true }),
  board,
  teacher,
  friend(
    'pupil',
    { animal: 'hamster', wears: 'sailorShirt', back: 'rucksack', feels: 'sweat', reacts: true },
    { x: -160, y: -475, size: 310 },
  ),
  ...[numberNode, gap, ...misreadings, glow(touchNode), touchNode],
  ...[task, ...readings, removed, dropped, glued],
  rightMark({ x: -20, y: -70 }),
);

export const solve = [drag('loose stick', { to: 'gap' })];
/**
 * The first lays the stick across the minus, 79 px to the side and so beyond NUDGE; the second
 * taps the fixed middle rung of the right-hand 5.
 */
export const wrong = [drag('loose stick', { to: [-108, SUM_Y] }), tap([FIVE, SUM_Y])];
