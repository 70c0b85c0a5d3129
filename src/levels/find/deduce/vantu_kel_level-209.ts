/*
 * Lets the player pull a bone down from behind the accusing dog's back. While the finger moves,
 * the visible end follows it within a limit; the swipe then either succeeds in moveDown or springs
 * back with an excuse from the dog. On success the end travels to the place of a second bone on
 * the ground, which takes over from it. Taps elsewhere on the background are wrong answers.
 */
import {
  audio,
  backOut,
  bounceOut,
  clamp,
  type Node,
  needs,
  node,
  part,
  picture,
  type Sound,
  sound,
  tween,
} from '#engine';
import { endsUp, Finale } from '#finale';
import { onSwipe, onTap, trackFinger } from '#gestures';
import { level, rightMark, type WrongForm } from '#level';
import { Friend, friend } from '#puppet';
import { farm, guideHand, shadowed, square, swaying, WINDOW } from '#scenery';
import { swipe, tap } from '#solving';
import { CaseLevel, lines } from './CaseLevel';

/** How far down the bone follows the finger. */
const GIVE = 130;
/** The hand shows the swipe after so many other touches of the right dog. */
const PATIENCE = 3;

/** The dog who accuses the other has the bone behind his own back. */
export class vantu_kel_level_209 extends CaseLevel {
  bgNode!: Node;
  /** Covers the guilty dog and takes the swipe; its first child is the end of the bone that sticks out. */
  boneNode!: Node;
  /** The bone on the ground. */
  boneNode2!: Node;
  guide!: Node;
  accuser = needs(Friend);
  boxSound!: Sound;
  /**
   * The shortest downward swipe that counts; the end may already follow a shorter one.
   */
  minLength = 50;
  protected override wrongForm: WrongForm = { form: 'locked' };
  private misses = 0;

  override onLoad() {
    super.onLoad();
    onTap(this, this.bgNode, touch => this.wrongAt(touch), { oneFinger: true });
    const end = this.boneNode.child(0)!;
    // The resting height is read once, at load. Both the following and the springing back are
    // measured from it, so repeated tugs cannot make the bone drift.
    const { y } = end;
    trackFinger(
      this,
      this.boneNode,
      {},
      {
        // The end may still be springing back from the last miss, and that tween would fight the
        // finger.
        start: () => end.stopTweens(),
        // Only downward movement counts, up to GIVE: a finger 80 down lowers the end by 80, one
        // 200 down by 130, and one moving up by 0.
        move: touch => void (end.y = y + clamp(touch.point.y - touch.start.y, -GIVE, 0)),
      },
    );
    onSwipe(this, this.boneNode, {
      way: 'down',
      min: this.minLength,
      hit: () => this.moveDown(),
      miss: () => {
        this.accuser.feel('sweat', 1);
        this.dialogueNode[1]!.say('别拽，那是我的尾巴！');
        tween(end)
          .to(0.15, { y: y - 45 })
          .to(0.3, { y }, backOut);
        // Counts before comparing, so the hand stays hidden for two misses and appears with the
        // third.
        this.guide.active = ++this.misses >= PATIENCE;
      },
    });
  }

  private moveDown() {
    const { boneNode, boneNode2 } = this;
    this.guide.active = false;
    this.decideWin();
    audio.effect(this.boxSound);
    // Active but still at opacity 0: it shows only when the moving end has arrived and been
    // hidden, so the player sees a single bone.
    boneNode2.active = true;
    tween(boneNode.child(0)!)
      .to(0.2, { x: boneNode2.x - boneNode.x, y: boneNode2.y - boneNode.y, angle: boneNode2.angle })
      .hide()
      .call(() => {
        boneNode2.opacity = 255;
        this.closeCase();
      });
    // Later than the 0.2 second fall, so closeCase() has run before gameRight().
    this.after(0.5, () => this.gameRight());
  }
}

/** Falls from behind the dog's back to where it stands in the scene. */
class Tumbles extends Finale {
  play() {
    // Read first, because the set below moves the node away from its place.
    const rest = this.node.position;
    tween(this.node).set({ x: -150, y: -170, opacity: 255 }).to(0.5, rest, bounceOut);
  }
}

const GROUND = -350;
/**
 * The swaying belongs to the picture inside 'end', not to 'end' itself, so it does not disturb the
 * position that the finger controls.
 */
const boneNode = node(
  'bone',
  { x: -180, y: -80, width: 390, height: 540 },
  node('end', { x: -25, y: -105, angle: 100 }, picture('white', 'bone', square(0, 0, 200), swaying(4, 0.7))),
);
const boneNode2 = picture('fallen bone', 'bone', { ...square(-235, -380, 170), angle: -20, opacity: 0, active: false });
const accuser = friend(
  'accuser',
  { animal: 'dog', wears: 'jumper', feels: 'sly', hands: 'point' },
  { x: -130, y: GROUND, size: 540 },
  endsUp('blush', 'tremble'),
);
const guide = guideHand('guide', { x: -300, y: -150 }, [0, -150]);
const bgNode = node('bg', WINDOW);
const bowl = picture('bowl', 'empty-dog-bowl', { x: -235, y: -435, width: 200, height: 95 });

const { fields, bubbles } = lines({
  opening: [
    ['骨头？没见过。', { x: 200, y: 190 }],
    ['一定是它拿的！', { x: -130, y: 190, shift: -60 }],
  ],
  asides: [{ speaker: bowl, line: ['早饭时还有一根呢！', { x: 200, y: 190 }] }],
  punchLine: ['那是我的备用尾巴！', { x: -130, y: 190 }],
});

export default level(
  vantu_kel_level_209,
  '谁把骨头藏起来了？',
  { ...fields, bgNode, boneNode, boneNode2, guide, accuser, boxSound: sound('bonk') },
  farm({ variant: 0, time: 'dusk', horizon: -140 }),
  bgNode,
  boneNode,
  friend(
    'accused',
    { animal: 'dog', fur: '#C9CED8', wears: 'dungarees', feels: 'sweat', looks: 'left' },
    { x: 205, y: GROUND, size: 520 },
    endsUp('laugh', 'laugh'),
  ),
  accuser,
  picture('huge bone', 'bone', { ...square(110, -400, 430), angle: -45, opacity: 0 }, part(Tumbles)),
  boneNode2,
  ...shadowed(bowl),
  guide,
  ...bubbles,
  rightMark(square(-280, -210, 130)),
);

/**
 * A swipe of 120 is well over the minimum of 50.
 */
export const solve = [swipe('bone', { by: [0, -120] })];
export const wrong = [tap('accused')];
