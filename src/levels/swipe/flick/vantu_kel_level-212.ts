/*
 * Makes a stern cat laugh after two strokes across its belly. Each stroke calls tickle: the first
 * makes the cat blush and tremble, and the second swaps it for a laughing cat and wins. Taps on
 * the floor, cushion or yarn go to miss, which angers the cat and reports a wrong touch. The two
 * cats are separate figures with the same look and place, one of them inactive until the swap.
 */
import { audio, burst, type Node, needs, node, picture, sound, type Touch } from '#engine';
import { onSwipe, onTap, shake } from '#gestures';
import { ClassicLevel, level, rightMark } from '#level';
import { Friend, friend } from '#puppet';
import { beckoning, cream, lilac, paint, painting, square, tabletop, WINDOW } from '#scenery';
import { swipe, tap } from '#solving';

const STROKES = 2;

/** The boss cat keeps a straight face until its belly is stroked twice. */
export class vantu_kel_level_212 extends ClassicLevel {
  touchNode!: Node;
  /** The cat before and after. */
  oldNode = needs(Friend);
  newNode!: Node;
  bgNode!: Node[];
  minLength = 50;
  protected override winTimes = { start: 2.2, before: 0.2, after: 1, front: false };
  private touchTimes = 0;

  override onLoad() {
    // A plain tap on the belly is no mistake, it just sounds; the taps that count as wrong belong
    // to the background nodes.
    onTap(this, this.touchNode, () => this.onBtnSound(), { oneFinger: true });
    onTap(this, this.bgNode, touch => this.miss(touch), { oneFinger: true });
    onSwipe(this, this.touchNode, {
      way: 'any',
      min: this.minLength,
      hit: () => this.tickle(),
      // A gesture on the belly that falls short gets a startled look and leaves touchTimes alone.
      miss: () => this.oldNode.feel('surprise', 0.5),
    });
  }

  private miss(touch: Touch) {
    this.onBtnSound();
    this.oldNode.refuse('angry');
    this.wrongTouch(touch);
  }

  private tickle() {
    // Counts before comparing: the first stroke gives 1, which is below 2, and returns; the second
    // gives 2 and falls through to the swap.
    if (++this.touchTimes < STROKES) {
      audio.effect(sound('meow'));
      shake(this.oldNode.feel('blush').act('tremble').node);
      return;
    }
    this.oldNode.node.active = false;
    this.newNode.active = true;
    audio.effect(sound('laugh'));
    burst(this.node, 'hearts', this.touchNode.position);
    this.winOnce();
  }
}

const { arc, bothSides, curve, outlined, oval } = paint;
/**
 * Shared by both cats, so the swap happens on the spot. The patch on the belly takes its angle
 * from here too and stays in line with the body.
 */
const PLACE = { x: 70, y: -400, size: 740, angle: 10 };
const BELLY = { x: 20, y: -120 };

/** A heart on the shirt, which twitches as a ticklish spot does. */
const tummy = painting(
  'twitch',
  { y: -10, angle: PLACE.angle },
  bothSides([84, 104].map(radius => curve(cream, 7, arc(0, 0, radius, radius, -22, 22)))),
  picture('patch', 'pink-heart', square(0, 0, 150)),
  beckoning(0.1, 0.7),
);
const look = { animal: 'cat', wears: 'plainShirt', color: '#5B6B8C', hat: 'bowler', shadow: false } as const;
const stern = friend('stern cat', { ...look, feels: 'cross', hands: 'spread' }, PLACE);
const laughing = friend(
  'laughing cat',
  { ...look, feels: 'laugh', does: 'laugh', hands: 'spread' },
  { ...PLACE, active: false },
);
/**
 * The patch hangs on the touch area and not on a cat, so it stays visible after the swap. For that
 * the area has to come after both cats in the level.
 */
const touchNode = node('belly', { ...BELLY, width: 300, height: 280 }, tummy);
const floor = node('floor', WINDOW, tabletop({ variant: 6, bare: true }));
const cushion = painting('cushion', { y: -40, width: 680, height: 860 }, [
  outlined(oval(0, 0, 700, 880, lilac)),
  oval(0, 0, 600, 780, paint.lighter(lilac)),
]);
const yarn = picture('yarn', 'yarn', square(-270, -410, 150));

export default level(
  vantu_kel_level_212,
  '逗小猫笑一笑。',
  { touchNode, oldNode: stern, newNode: laughing, bgNode: [floor, cushion, yarn] },
  floor,
  cushion,
  yarn,
  stern,
  laughing,
  touchNode,
  rightMark({ x: 240, y: -330 }),
);

/**
 * Direction doesn't matter, so the strokes go right and then left, each well over the minimum of
 * 50.
 */
export const solve = [swipe('belly', { by: [120, 0] }), swipe('belly', { by: [-120, 0] })];
export const wrong = [tap('yarn')];
