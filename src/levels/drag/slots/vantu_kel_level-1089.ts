/*
 * Turns a lemonade stand's falling sales round with one upward swipe on the chart. onSwipe judges
 * the gesture on the board, and a good one runs boom, which trades the falling curve for the
 * rising one and, a moment later, the lonely seller for the busy stall. Both states are built in
 * advance and the later one waits inactive, so the ending only has to swap nodes.
 */
import { type Color, label, type Node, node, pic, picture, shape, sound } from '#engine';
import { showInstead } from '#finale';
import { onSwipe } from '#gestures';
import { level, levelBase, rightMark, vantu_kel_level_template } from '#level';
import { friend } from '#puppet';
import { coral, groundShadow, ink, leaf, paint, painting, park, square, sun, white, wood } from '#scenery';
import { swipe, tap } from '#solving';
import { SlotLevel } from './SlotLevel';

/**
 * The least distance that counts; the sample swipe of 180 clears it.
 */
const SWIPE = 100;

/** Sales are falling: swipe the curve up, and the customers follow. */
export class vantu_kel_level_1089 extends SlotLevel {
  /** The seller alone, and the seller with her customers. */
  m1!: Node;
  m2!: Node;
  /** The falling curve, the rising one, and the board that takes the swipe. */
  m3!: Node;
  m4!: Node;
  m5!: Node;

  override onLoad() {
    const click = () => this.gameBase.onLongClickSound();
    const hit = () => {
      click();
      this.boom();
    };
    // A sideways drift doesn't spoil the swipe, as only the upward way is asked for. The click
    // sounds for a hit and a miss alike, so the player hears a response either way.
    onSwipe(this, this.m5, { way: 'up', min: SWIPE, sideways: 'any', hit, miss: click });
  }

  private boom() {
    console.log('向上滑动');
    // This level uses neither springy nor checkHold, so it has to call decideWin itself; the new
    // state makes takesMoves refuse further moves.
    this.decideWin();
    showInstead(this.m3, this.m4);
    // The curve changes first and the customers come 0.3 seconds later, so cause and effect can be
    // seen apart. With the pause in rejoice the win comes after about 1.1 seconds.
    this.after(0.3, () => {
      showInstead(this.m1, this.m2);
      this.rejoice(this.m2, 0.8);
    });
  }
}

const { at, block, line, outlined, peak, row } = paint;
/** A zigzag through these points, with an arrowhead that is turned by `angle` from upright. */
const trend = (color: Color, angle: number, ...xy: number[]) => [
  line(ink, 30, ...xy),
  line(color, 18, ...xy),
  outlined(at(xy.at(-2)!, xy.at(-1)!, peak(0, -12, 70, 62, color), 1, angle)),
];
/**
 * The angle follows the last stretch, from 70, -30 to 115, -105: 45 across and 75 down is about
 * 149 degrees clockwise from upright, hence -148. New points need a new angle.
 */
const falling = painting('falling', {}, trend(coral, -148, -140, 80, -70, 10, -20, 50, 40, -50, 70, -30, 115, -105));
/**
 * The last stretch goes 60 across and 210 up, which is about 16 degrees from upright. It ends at y
 * 200, the top edge of the board, so the arrowhead sticks out above it.
 */
const rising = painting(
  'rising',
  { active: false },
  trend(leaf, -16, -140, -130, -70, -50, -20, -90, 40, 20, 75, -10, 135, 200),
);
const board = shape(
  'board',
  { x: 160, y: 170, width: 370, height: 400 },
  { fill: white, line: ink, radius: 20 },
  painting(
    'grid',
    {},
    [-140, -70, 0, 70].map(y => line('#DDE6EE', 5, -160, y, 160, y)),
  ),
  label('heading', '销量', { x: -60, y: 150 }, { size: 50 }),
  falling,
  rising,
);
const STAND = { x: -190, y: -330 };
/**
 * Builds new nodes at each call, because the quiet and the busy scene each hold a stand of their
 * own.
 */
const stand = () => [
  painting('stand', STAND, [
    outlined(block(0, 0, 300, 170, white)),
    row(3, 108, x => block(x, 4, 50, 162, sun)),
    outlined(block(0, 164, 330, 28, wood, 12)),
  ]),
  picture('lemon', 'lemon', square(STAND.x, STAND.y + 84, 130)),
  picture('glass', 'tropical-drink', square(STAND.x + 115, STAND.y + 236, 100)),
];
const duck = { animal: 'duck', wears: 'apron', color: leaf, hat: 'straw' } as const;
const SELLER = { x: -210, y: -290, size: 520 };
const alone = node('alone', {}, friend('sad', { ...duck, feels: 'sad', hands: 'cheeks' }, SELLER), ...stand());
/**
 * The customers queue at x 20, 155 and 290. Their clothes are picked by the same index, so the two
 * lists must keep the same length and order.
 */
const busy = node(
  'busy',
  { active: false },
  friend('glad', { ...duck, does: 'cheer', feels: 'laugh' }, SELLER),
  ...stand(),
  ...(['frog', 'raccoon', 'mouse'] as const).map((animal, i) =>
    friend(
      animal,
      {
        animal,
        wears: (['beachShirt', 'hoodie', 'sundress'] as const)[i],
        holds: pic('coin'),
        feels: 'yum',
        looks: 'left',
      },
      { x: 20 + i * 135, y: -470, size: 340 },
    ),
  ),
);
const backdrop = park({ variant: 2, time: 'dawn', horizon: -130 });
const gameBase = levelBase(vantu_kel_level_template, { bgNode: [backdrop] });

export default level(
  vantu_kel_level_1089,
  '让柠檬水摊生意变好。',
  { gameBase, m1: alone, m2: busy, m3: falling, m4: rising, m5: board, sister_laugh: sound('laugh') },
  gameBase,
  backdrop,
  painting(
    'easel',
    { x: 160, y: -250 },
    row(2, 220, x => [at(x, 0, paint.shade(90)), outlined(block(x, 0, 26, 240, wood, 8))]),
  ),
  board,
  groundShadow(STAND.x, STAND.y, 380),
  alone,
  busy,
  rightMark({ x: -200, y: 340, width: 150, height: 150 }),
);

export const solve = [swipe('board', { by: [0, 180] })];
export const wrong = [tap([200, -400])];
