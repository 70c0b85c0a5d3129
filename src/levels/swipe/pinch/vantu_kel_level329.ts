/*
 * Shows a whole cookie that breaks in two when two fingers on it are farther apart sideways than
 * up and down. Moves only set isFinsh; the decision falls on lifting, when onBtn either wins or
 * lets both friends refuse. On a win openAnim hides the whole cookie, shows the two halves in the
 * same place and drifts them apart before the right action plays.
 */
import { audio, burst, type Node, needsAll, node, type Point, sound, type Touch, tween } from '#engine';
import { listen } from '#gestures';
import { level, NumberedLevel } from '#level';
import { Friend, friend } from '#puppet';
import { cafe, counter, mouseSign, paint, painting, square, white } from '#scenery';
import { multiTouch, tap } from '#solving';

const PULLED = 2;

/** Two friends, one cookie: pull it apart with two fingers. */
export class vantu_kel_level329 extends NumberedLevel {
  bookSItem1!: Node;
  /** Holds the right half, then the left one. */
  bookSItem2!: Node;
  /** The one who gets the small half comes first. */
  friends = needsAll(Friend);
  private isFinsh = false;

  override onLoad() {
    this.setUpTouch(this.bookSItem1);
  }

  setUpTouch(node: Node) {
    const move = ({ fingers: [a, b] }: Touch) => {
      // Compares the gaps between the fingers and asks for no least distance: the solution ends
      // 400 px apart in x and 0 in y. With a single finger b is undefined, so a plain tap leaves
      // the flag false and counts as wrong.
      if (a && b && Math.abs(a.point.x - b.point.x) > Math.abs(a.point.y - b.point.y)) this.isFinsh = true;
    };
    listen(this, node, { move, lift: () => this.onBtn({ node }, PULLED) });
  }

  onBtn({ node }: { node: Node }, answer: number | string) {
    if (this.isEnd) return;
    if (Number(answer) !== PULLED || !this.isFinsh) {
      for (const each of this.friends) each.refuse();
      return this.playWrongAction(node);
    }
    this.decideWin();
    this.openAnim();
    this.playBtnSound();
  }

  openAnim() {
    // The order must match the children of bookSItem2, or the halves would slide across each
    // other.
    const [right, left] = this.bookSItem2.children;
    this.bookSItem2.active = true;
    this.bookSItem1.active = false;
    audio.effect(sound('crunch'));
    burst(this.node, 'dust', this.bookSItem1.position, { startColor: DOUGH, speed: 420, gravity: 700, endSize: 12 });
    this.friends[0]!.feel('surprise');
    this.friends[1]!.feel('yum').act('clap');
    tween(right!).by(0.5, { x: 100 });
    tween(left!)
      .by(0.5, { x: -100 })
      .call(() => this.playRightAction(this.node, { x: 25, y: -30 }, 1.2));
  }
}

const { arc, curve, disc, edged, outlined, oval } = paint;
const DOUGH = '#E9B36A';
const RADIUS = 200;
/** From the top to the bottom, well left of the middle. */
const crack: Point[] = [-68, -96, -48, -92, -44, -88, -68].map((x, i) => ({ x, y: 188 - (i * 376) / 6 }));
const chips = (...xy: [number, number][]) =>
  xy.map(([x, y], i) => [
    oval(x, y, 46 - (i % 3) * 7, 38 - (i % 2) * 8, '#6B4226'),
    disc(x + 30, y - 34, 9, '#C98F4A'),
  ]);
/**
 * No chip touches the crack, so these same two lists serve the whole cookie and the halves, and
 * nothing jumps when they are swapped.
 */
const leftChips = chips([-146, 44], [-134, -62]);
const rightChips = chips([10, 136], [104, 96], [26, 30], [136, -14], [0, -70], [84, -112], [-8, -150]);
const half = (name: string, rim: Point[], inside: paint.Art) =>
  painting(name, {}, [outlined({ color: DOUGH, points: [...crack, ...rim] }), inside]);

const COOKIE = square(0, -220, 2 * RADIUS);
const bookSItem1 = painting('cookie', COOKIE, [
  outlined(disc(0, 0, 2 * RADIUS, DOUGH)),
  curve('#C98F4A', 5, crack),
  leftChips,
  rightChips,
]);
/**
 * Each rim starts where the crack ends, at the bottom, and runs back to its top: at 110 degrees
 * and radius 200 a point lies at about (-68, 188), the crack's first point. The right rim spans
 * 220 degrees, the left one 140, which makes the left half the smaller.
 */
const bookSItem2 = node(
  'halves',
  { ...COOKIE, active: false },
  half('right half', arc(0, 0, RADIUS, RADIUS, -110, 110), rightChips),
  half('left half', arc(0, 0, RADIUS, RADIUS, 250, 110), leftChips),
);
const friends = [
  friend('elephant', { animal: 'elephant', wears: 'dungarees', feels: 'love' }, { x: -200, y: -140, size: 500 }),
  friend('mouse', { animal: 'mouse', wears: 'blouse', feels: 'love', looks: 'left' }, { x: 220, y: -70, size: 330 }),
];

export default level(
  vantu_kel_level329,
  '怎么把饼干分成两半？',
  { bookSItem1, bookSItem2, friends },
  cafe({ variant: 4, horizon: 0, bare: true }),
  ...friends,
  counter({ y: 20, depth: 490 }),
  painting('plate', { y: -226 }, edged(oval(0, 0, 660, 450, white), oval(0, 0, 560, 380, '#EAF4F8'))),
  bookSItem1,
  bookSItem2,
  mouseSign(),
);

export const solve = [
  multiTouch(
    [
      [-100, -220],
      [-220, -220],
    ],
    [
      [60, -220],
      [180, -220],
    ],
  ),
];
export const wrong = [tap('cookie')];
