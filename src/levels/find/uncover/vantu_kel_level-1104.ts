/*
 * Plays the pillow search with a dog as culprit and a deer as seeker. The drag, the uncovering and
 * the wrong taps are handled by `PillowSecret`; this class adds a spotlight when the slipper is
 * tapped, and `confront` then changes the halo and the faces before `winTrembling` ends the level.
 */
import { type Node, needs, node, picture, pop, shape, tween } from '#engine';
import { level, rightMark } from '#level';
import { Friend, friend } from '#puppet';
import { ink, lilac, livingRoom, paint, painting, saying, sky, square, sun, WINDOW, white } from '#scenery';
import { drag, tap, wait } from '#solving';
import { ON_SHOW, PillowSecret, pointingAt } from './PillowSecret';

/** She is missing a slipper, and the dog is guarding a pillow very hard. */
export class vantu_kel_level_1104 extends PillowSecret {
  /** Its first child shows until the win, its second from then on. */
  head?: Node;
  skeletonGirl = needs(Friend);
  question!: Node;
  spotlight!: Node;

  protected get seeker() {
    return this.skeletonGirl;
  }

  protected override showEvidence() {
    super.showEvidence();
    this.question.active = false;
    // Runs for 0.5 with the same easing as the slipper's move in the base class, so both arrive
    // together.
    tween(this.spotlight).to(0.5, { scale: 1 }, pop);
  }

  protected confront(dog: Friend) {
    // Swaps the upright halo for the slipping one by position, so the order of the two children
    // matters.
    for (const [i, sign] of this.head?.children.entries() ?? []) sign.active = i === 1;
    this.skeletonGirl.feel('angry').act('stomp');
    dog.feel('blush').poseHands('cheeks');
    this.winTrembling();
  }
}

const HIDING = { x: 40, y: -385 };
const room = node('room', WINDOW);
const owner = friend(
  'owner',
  { animal: 'deer', wears: 'bathrobe', color: lilac, shoes: white, feels: 'cross', hands: 'hips' },
  { x: -240, y: -440, size: 450 },
);
const question = saying(
  'question',
  { x: -160, y: 190, width: 300, height: 150 },
  { tail: -50, lean: -20 },
  picture('twin', 'bunny-slipper', { x: -40 }),
  picture('where', 'red-question-mark', square(95, 0, 84)),
);
const dog = friend(
  'culprit',
  { animal: 'dog', wears: 'stripedJumper', feels: 'whistle', does: 'sit', looks: 'left' },
  { x: 235, y: -370, size: 440 },
);
const RING = { width: 130, height: 44 };
/**
 * The x offset is the negated angle: the halo tilted by -45 moves 45 to the right, the upright one
 * stays centred.
 */
const halo = (name: string, angle: number, active: boolean) =>
  node(
    name,
    { angle, active, x: -angle },
    shape('edge', { width: RING.width + 10, height: RING.height + 10 }, { form: 'circle', line: ink, lineWidth: 20 }),
    shape('gold', RING, { form: 'circle', line: sun, lineWidth: 10 }),
  );
const innocence = node('innocence', { x: 235, y: 60 }, halo('upright', 0, true), halo('slipping', -45, false));
/**
 * Starts at scale 0 and so unseen. It is placed before the slipper, which ends up in front of it.
 */
const spotlight = painting(
  'spotlight',
  { ...ON_SHOW, y: 140, scale: 0 },
  paint.outlined(paint.star(0, 0, 500, sun, 14)),
  shape('plate', { width: 380, height: 270 }, { form: 'circle', fill: sky, line: ink }),
);
const slipper = picture('slipper', 'chewed-slipper', { ...HIDING, scale: 0.6, angle: -12 });
/**
 * Shares its position with the slipper and comes later in the scene, so it covers it. The distance
 * starts at 0 and must reach 100.
 */
const pillow = picture('pillow', 'plaid-pillow', HIDING);
const finger = pointingAt({ x: 70, y: -395 });

export default level(
  vantu_kel_level_1104,
  '小狗为什么心虚？',
  {
    head: innocence,
    licenseNode: slipper,
    pillowNode: pillow,
    skeletonGirl: owner,
    mapNode: room,
    fingerNode: finger,
    boyNode: dog,
    question,
    spotlight,
  },
  livingRoom({ variant: 8 }),
  room,
  owner,
  question,
  dog,
  innocence,
  spotlight,
  slipper,
  pillow,
  finger,
  rightMark({ x: 20, y: -330 }),
);

/**
 * The drag of 260 is well past 100, and the wait of 0.4 outlasts the pillow's fade of 0.3, after
 * which the slipper can be tapped.
 */
export const solve = [drag('pillow', { by: [0, 260] }), wait(0.4), tap('slipper')];
export const wrong = [tap('owner')];
