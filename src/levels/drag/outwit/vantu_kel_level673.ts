/*
 * Lets the player fly a hen up to three eggs and open one egg in each drag, then pick the oldest
 * by tapping it. Each move carries an invisible beak along with the hen and tests it against the
 * shut eggs; the first one touched cracks, and reaching another in the same drag merely earns an
 * excuse on release. On release the hen flutters back to the ground and the state of the drag is
 * cleared. A press that hardly travels goes on to the answer check as a tap, with a reminder as
 * long as an egg is still shut.
 */
import {
  audio,
  burst,
  clamp,
  type Node,
  needs,
  node,
  type Picture,
  picture,
  point,
  Sprite,
  sound,
  type Touch,
  tween,
} from '#engine';
import { squash } from '#gestures';
import { BagDrag, level } from '#level';
import { dot, drawn, Friend, friend, inked, stroke } from '#puppet';
import { farm, groundShadow, ink, paint, painting, remark, speakUp, square, white, wood } from '#scenery';
import { drag, tap, wait } from '#solving';

/**
 * The shared list starts with the hen at 0 and the beak at 1, so egg n of the egg arrays sits at
 * index n + 2.
 */
const FIRST_EGG = 2;
/**
 * An index into that same list: 3 - FIRST_EGG = 1, the middle egg, whose picture is the grandpa.
 */
const OLDEST = 3;
/** From the hen's middle to her beak. */
const BEAK = { x: 0, y: 75 };
const GROUND = -458;
/** A finger that taps an egg may slip this far: eggs can't be dragged. */
const SLIP = 10;
/** Where her grandpa lands, in front of the hen. */
const MEETING = { x: -10, y: GROUND + 110 };

/** The hen knocks at three eggs, and out of the oldest looks her grandpa. The list holds the hen, her beak and the eggs. */
export class vantu_kel_level673 extends BagDrag {
  /**
   * Runs parallel to the eggs, left to right, without the offset for hen and beak.
   */
  bagArraySpriteFrame!: Picture[];
  hen = needs(Friend);
  reminder!: Node;
  /** Explains why a second egg stays shut. */
  excuse!: Node;
  greeting!: Node;
  shadow!: Node;
  /**
   * Holds 0 for a shut egg and 1 for an open one, counted from the leftmost egg.
   */
  private readonly finshArr = [0, 0, 0];
  /** One drag opens one egg: the first shut one that the beak touches. */
  private pecked: number | null = null;
  /** True once the same drag has reached another egg that is still shut. */
  private isOverdoing = false;

  protected override get answer() {
    return OLDEST;
  }

  protected override canMove(index: number) {
    return index === 0;
  }

  protected override pressed(index: number) {
    super.pressed(index);
    this.swell(this.bagArray[index]!, index);
  }

  protected override moved(index: number, touch: Touch) {
    super.moved(index, touch);
    const beak = this.bagArray[1]!;
    // The beak is a separate node, so it has to be set again after every move of the hen, and
    // before the test below reads it.
    beak.position = point.add(this.bagArray[0]!.position, BEAK);
    this.shadow.x = beak.x;
    // the probe reaches a quarter of its width to the left, and half of it to the right
    const middle = { x: beak.x + beak.width / 8, y: beak.y };
    // With a beak 60 wide the probe is 45 wide and its middle lies 7.5 to the right, so it runs
    // from -15 to +30 around the beak.
    const probe = { width: (beak.width * 3) / 4, height: beak.height };
    // Open eggs are passed over, so the beak can rest on the egg it has just cracked without
    // counting as greedy.
    const egg = this.finshArr.findIndex((isOpen, i) => !isOpen && this.meets(FIRST_EGG + i, middle, probe, 1 / 2));
    if (egg < 0) return;
    // The leftmost egg has index 0, so the test must be for null; a test for falsy values would
    // let a second egg take its place.
    this.pecked ??= egg;
    if (egg === this.pecked) this.crack(egg);
    else this.isOverdoing = true;
  }

  protected released(index: number, _touch: Touch, travel: number) {
    const node = this.bagArray[index]!;
    this.shrink(node, index);
    if (index === 0) this.flutterDown(node);
    if (this.isOverdoing) this.say(this.excuse);
    this.pecked = null;
    this.isOverdoing = false;
    // The hen counts as tapped only if she travelled less than 1, while an egg allows less than
    // 10. Longer drags end here and give no answer.
    if (travel >= (this.canMove(index) ? 1 : SLIP)) return;
    if (!this.isFinsh) this.say(this.reminder);
    this.onBtn({ node }, index);
  }

  protected solved() {
    const grandpa = this.bagArray[OLDEST]!;
    const [mother, shadow] = [this.bagArray[0]!, this.shadow];
    // Both slide to x = 205, which clears the spot at x = -10 where the grandpa lands.
    for (const each of [mother, shadow]) tween(each).to(0.3, { x: MEETING.x + 215 });
    grandpa.zIndex = 1; // out of the nest, not behind its straw
    tween(grandpa.child(0)!).to(0.4, { scale: 1.35 });
    // The child jumps, not the egg's node, so grandpa.position still names the nest when the mark
    // is placed below. From (0, 170) to (-10, -348) the offset is (-10, -518). Growing and jumping
    // run side by side for 0.4 seconds.
    tween(grandpa.child(0)!)
      .jump(0.4, point.sub(MEETING, grandpa.position), 120, 1)
      .call(() => {
        this.hen.turn('left').feel('surprise').act('stand').poseHands('cheeks');
        speakUp(this.greeting, 60);
      });
    this.playRightAction(this.node, point.add(grandpa.position, { x: 100, y: -50 }));
  }

  private say(bubble: Node) {
    // The bubble follows the hen but stays between the outer eggs, from -225 to 225.
    bubble.x = clamp(this.bagArray[0]!.x, EGG_X[0]!, EGG_X.at(-1)!);
    speakUp(bubble);
  }

  /** The hen lands on the ground again, so that neither she nor her beak covers an egg. */
  private flutterDown(hen: Node) {
    const x = clamp(hen.x, EGG_X[0]!, EGG_X.at(-1)!);
    const ground = { x, y: this.initPos[0]!.pos.y };
    tween(hen).to(0.4, ground);
    // The beak moves to the landing place at once, while the hen takes 0.4 seconds to get there.
    this.bagArray[1]!.position = point.add(ground, BEAK);
    tween(this.shadow).to(0.4, { x });
  }

  private crack(egg: number) {
    const target = this.bagArray[FIRST_EGG + egg]!;
    const content = target.child(0)!;
    content.get(Sprite)!.picture = this.bagArraySpriteFrame[egg]!;
    // The new picture may differ in width, and the egg's own node has to match what is now shown.
    target.width = content.width;
    this.finshArr[egg] = 1;
    // Becomes true with the third egg; until then a tap also brings up the reminder.
    this.isFinsh = this.finshArr.every(Boolean);
    this.clickMusic();
    audio.effect(sound('crunch'));
    squash(content, 0.3);
    burst(this.node, 'dust', target.position);
    this.hen.feel(FIRST_EGG + egg === OLDEST ? 'surprise' : 'love', 1.5);
  }
}

const { block, bothSides, dome, edged, line, outlined, polygon, row } = paint;
const SHELF = 50;
/**
 * Must run from left to right: the first and last entries serve as limits for the hen and her
 * bubbles.
 */
const EGG_X = [-225, 0, 225];
const coop = painting('coop', { y: SHELF }, [
  edged(bothSides(block(330, -330, 28, 340, '#CFA572', 6)), block(0, 0, 700, 280, '#C99B66')),
  row(3, 225, x => block(x, 0, 204, 256, '#A87C50', 14)),
  edged(polygon('#E8937C', -372, 266, 372, 266, 330, 346, -330, 346), block(0, -26, 730, 30, wood, 10)),
]);
const nests = painting(
  'nests',
  { y: SHELF + 50 },
  row(3, 225, x => [
    outlined(dome(x, 0, 200, -50, '#F5D77A')),
    row(5, 32, (dx, i) => line('#D1A94A', 5, x + dx - 10, -12 - (i % 2) * 12, x + dx + 12, -20)),
  ]),
);
/**
 * The picture is a child, so that squashing it or making it jump leaves the egg's node in place.
 */
const eggs = EGG_X.map((x, i) =>
  node(`egg ${i + 1}`, { x, y: SHELF + 120, width: 140, height: 170 }, picture('content', 'egg', square(0, 0, 190))),
);
const hen = friend(
  'mother',
  { animal: 'hen', wears: 'apron', feels: 'think', reacts: true, shadow: false },
  { y: -195, size: 390 },
);
const body = node('hen', { x: -150, y: -265, width: 220, height: 390 }, hen);
const shadow = groundShadow(-150, GROUND, 190);
/**
 * Starts at the hen's middle plus BEAK, (-150, -190), the same offset that each move applies.
 */
const beak = node('beak', square(-150, -265 + BEAK.y, 60));
const BUBBLE = { y: 30, width: 290, height: 110 };
const reminder = remark('reminder', '三个都啄开，才好比年纪！', BUBBLE, 'below');
const excuse = remark('excuse', '飞一次只能啄一个！', BUBBLE, 'below');
const greeting = remark('greeting', '爷爷？！', { x: -10, y: -165, width: 200, height: 84 }, 'right');

/** What looks out of a broken egg; y runs down. */
const hatched = (age: string, plumage: string, features: () => string, beard = '') =>
  drawn(age, [-95, -95, 190, 190], () =>
    [
      inked('M-52 40V-14A52 54 0 0 1 52 -14V40Z', plumage, 6),
      features(),
      inked('M-62 22L-42 40L-21 18L0 40L21 18L42 40L62 22Q60 84 0 84Q-60 84 -62 22Z', '#F3AD61', 6),
      beard,
    ].join(''),
  );
const eyes = dot(-22, -18, 6, ink) + dot(22, -18, 6, ink);
const bill = inked('M-11 -6H11L0 8Z', '#FF822D', 4);
const baby = hatched('baby chick', '#FFD94F', () =>
  [
    stroke('M0 -68Q-4 -82 -14 -84M0 -68Q6 -80 14 -78', ink, 5),
    eyes,
    dot(0, 2, 15, '#F48FB1', 5),
    dot(0, 2, 6, white, 4),
  ].join(''),
);
const teenager = hatched('teenage chick', '#FFC23C', () =>
  [
    inked('M-16 -64Q-22 -88 -4 -78Q4 -96 12 -78Q28 -84 18 -62Z', '#E0533D', 5),
    stroke('M-54 -18A54 54 0 0 1 54 -18', '#4A5BC0', 11),
    inked('M-66 -30H-46V4H-66ZM66 -30H46V4H66Z', '#4A5BC0', 5),
    stroke('M-32 -20H-12M12 -20H32', ink, 6),
    bill,
  ].join(''),
);
/**
 * The beard is passed separately because it must cover the edge of the shell. The bill is appended
 * after it, or the beard would hide it.
 */
const grandpa = hatched(
  'grandpa chick',
  '#F4EBD3',
  () =>
    [
      inked('M-14 -66Q-24 -84 -8 -80Q0 -94 10 -80Q26 -82 14 -66Z', '#D98A7C', 5),
      stroke('M-38 -42L-14 -46M14 -46L38 -42', white, 12),
      eyes,
      [-22, 22]
        .map(x => `<circle cx="${x}" cy="-18" r="17" fill="#FFFFFF66" stroke="${ink}" stroke-width="5"/>`)
        .join(''),
    ].join(''),
  inked('M-34 6Q0 -8 34 6Q40 44 18 62Q8 92 -4 70Q-30 66 -34 6Z', white, 5) + bill,
);

export default level(
  vantu_kel_level673,
  '哪个蛋放得最久？',
  {
    bagArray: [body, beak, ...eggs],
    bagArraySpriteFrame: [baby, grandpa, teenager],
    hen,
    reminder,
    excuse,
    greeting,
    shadow,
  },
  farm({ variant: 7, bare: true, sunless: true }),
  coop,
  ...eggs,
  nests,
  shadow,
  beak,
  body,
  reminder,
  excuse,
  greeting,
);

/**
 * Each flight first passes below the eggs at y = -200 and then rises, so it touches one egg. The
 * wait of 0.5 seconds outlasts the flutter of 0.4.
 */
export const solve = [
  ...EGG_X.flatMap(x => [drag('hen', { through: [[x, -200]], to: [x, 60] }), wait(0.5)]),
  tap('egg 2'),
];
export const wrong = [tap('egg 2')];
