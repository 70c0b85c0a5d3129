/*
 * Drives a statue whose stone fist opens in three taps, with a hammer as the false lead. Taps on
 * the fist move gameState through the values of TAPPED, and the third one hides the fist and plays
 * the gift, whose end brings the win. Dragging the hammer only records whether it is over the
 * fist; update() adds up that time and lets it strike once. The sculptor's protest is shared by
 * the ways of using the hammer wrongly.
 */
import {
  audio,
  bounceOut,
  burst,
  keys,
  type Node,
  needs,
  once,
  type Picture,
  picture,
  Skeletal,
  Skeleton,
  type Sound,
  Sprite,
  skeletal,
  sound,
  type Touch,
  tween,
  wobble,
} from '#engine';
import { boxesMeet, type Drag, draggable, listen, listenToOne, squash } from '#gestures';
import { ClassicLevel, level, rightMark } from '#level';
import {
  animals,
  dot,
  drawn,
  Friend,
  friend,
  headPicture,
  inked,
  type Mood,
  oval,
  repeated,
  stroke,
  tube,
} from '#puppet';
import { coral, groundShadow, leaf, remark, speakUp, square, swaying, workshop } from '#scenery';
import { repeat, tap, wait } from '#solving';
import { ActionUtils } from '../../../frame/ActionUtils';

/** The values of `gameState` on the way to the win. */
const TAPPED = { never: 0, once: 2, twice: 3 };
/**
 * Long enough that merely passing over the fist with the hammer sets nothing off.
 */
const SECONDS_TO_STRIKE = 0.6;

/** The statue's fist wants three gentle taps, not the hammer. */
export class vantu_kel_level_156 extends ClassicLevel {
  hammerNode!: Node;
  handNode!: Node;
  /** The hand after the first and the second tap. */
  handSpriteFrame!: Picture[];
  handArmature = needs(Skeleton);
  expressionSprite = needs(Sprite);
  shySpriteFrame!: Picture;
  statueNode!: Node;
  baoSound!: Sound;
  sculptor = needs(Friend);
  plea!: Node;
  protected override winTimes = { start: 0.3, before: 0.2, after: 1.5 };
  /**
   * Set while the hammer is dragged and left as it is when the hammer lies still, so time goes on
   * counting without any movement.
   */
  private stayHandNode = false;
  /** Seconds that the hammer has been over the hand, in all. */
  private stayTime = 0;
  /**
   * Stays true after the one strike, so that update() never starts a second.
   */
  private isStrike = false;
  private hammer?: Drag;

  /**
   * TAPPED uses 2 and 3 for a game still in play, so everything but 1 has to be open to moves
   * here. For the same reason TAPPED leaves out 1.
   */
  override takesMoves() {
    return this.gameState !== 1;
  }

  override start() {
    listen(this, this.handNode, { start: this.tapHand });
    listenToOne(this, this.statueNode, { end: this.tapStatue });
    this.hammer = draggable(this, this.hammerNode, {
      oneFinger: true,
      // Between the first and the second tap the hammer can't be picked up; a touch on it then
      // brings the protest wired below.
      when: () => this.gameState !== TAPPED.once,
      move: () => void (this.stayHandNode = boxesMeet(this.hammerNode, this.handNode)),
      home: false,
      // Dropped over the fist, the hammer stays there and its time runs on. Dropped elsewhere it
      // goes home, with a protest if it was over the statue.
      miss: (_touch, drag) => {
        if (this.stayHandNode) return;
        drag.goHome();
        if (boxesMeet(this.hammerNode, this.statueNode)) this.protest();
      },
    });
    listen(this, this.hammerNode, { start: () => this.gameState === TAPPED.once && this.protest() });
  }

  /**
   * The time is added up over several visits and not reset on leaving: 0.4 seconds now and 0.2
   * later are enough for the strike.
   */
  override update(seconds: number) {
    if (!this.takesMoves() || !this.stayHandNode || this.isStrike) return;
    this.stayTime += seconds;
    if (this.stayTime >= SECONDS_TO_STRIKE) this.strike();
  }

  /** The hammer bounces off the stone and is of no more use. */
  private strike() {
    const { hammerNode, hammer } = this;
    // Touches pass through the hammer from here on, so it can't block the fist while it shakes
    // above it.
    this.isStrike = hammerNode.touchesGoThrough = true;
    hammer!.stop();
    audio.effect(sound('clink'));
    this.protest();
    // Shakes first and then drops back to the place the drag remembers as home.
    ActionUtils.shackAction(0.1, 30)(tween(hammerNode)).to(0.5, { ...hammer!.home }, bounceOut);
  }

  private protest() {
    this.sculptor.feel('afraid', 1.5);
    speakUp(this.plea);
  }

  private tapStatue(touch: Touch) {
    if (this.takesMoves()) this.wrongTouch(touch, { why: '先让他松开拳头。' });
  }

  /**
   * The first tap turns 0 into 2 and lifts one finger, the second turns 2 into 3 and lifts three,
   * and the third finds 3 and goes to bloom(). After the win a tap still makes its sound but
   * changes nothing.
   */
  private tapHand() {
    const hand = this.handNode;
    this.onBtnSound();
    if (!this.takesMoves()) return;
    burst(this.node, 'dust', hand.position);
    if (this.gameState === TAPPED.twice) return this.bloom();
    const isFirst = this.gameState === TAPPED.never;
    hand.get(Sprite)!.picture = this.handSpriteFrame[isFirst ? 0 : 1]!;
    this.gameState = isFirst ? TAPPED.once : TAPPED.twice;
    squash(hand);
    this.sculptor.feel('amazed', 1);
  }

  /**
   * Settles the outcome first, so further taps during the animation are ignored by takesMoves().
   */
  private bloom() {
    this.decideWin();
    this.expressionSprite.picture = this.shySpriteFrame;
    this.handNode.active = false;
    // Set before the node is switched on, because the animation belongs to that node and its end
    // is what calls the win.
    this.handArmature.onEnd = () => this.gameRight();
    this.handArmature.node.active = true;
    audio.effect(this.baoSound);
    burst(this.node, 'hearts', this.handNode.position);
    this.sculptor.feel('love').act('clap');
  }
}

/**
 * The face and the fists use the same stone colour as the figure, so the separate pictures look
 * like one piece.
 */
const [STONE, SHADE] = ['#DCDAD6', '#B4B1AD'] as const;
const HAND = { x: -85, y: 105 };

const figure = drawn('statue in a toga', [-240, -330, 440, 660], () =>
  [
    inked('M-120 200H120V290H-120Z', SHADE, 6),
    inked('M-150 280H150V322H-150ZM-145 170H145V208H-145Z', STONE, 6),
    inked('M-56 226H56V264H-56Z', '#F2D48A', 4),
    oval(-48, 158, 44, 20, STONE, 6) + oval(48, 158, 44, 20, STONE, 6),
    tube('M-70 -120Q-190 -70 -196 -190', 46, STONE, 6),
    tube('M70 -125Q190 -60 96 0', 46, STONE, 6),
    inked('M-70 -165H70Q112 -40 108 146Q0 166 -108 146Q-112 -40 -70 -165Z', '#ECEAE6', 6),
    inked('M30 -165H76Q70 -30 -102 30L-100 -22Q20 -60 30 -165Z', SHADE, 5),
    stroke('M-56 50V130M0 26V138M56 -10V130', SHADE, 7),
    dot(56, -138, 17, STONE, 5),
  ].join(''),
);
/**
 * A bear's head with its fur replaced by stone; the copy leaves the shared bear as it was.
 */
const face = (mood: Mood) => headPicture({ ...animals.bear, fur: STONE }, mood);
const expression = picture('face', face('bored'), square(0, 250, 250));
/**
 * The drawing runs from x -240 to 200, so its zero lies 240 of 440 from the left edge. Anchoring
 * there puts the drawing's zero, not its middle, at x 115.
 */
const statue = picture('statue', figure, { x: 115, y: -125, anchorX: 240 / 440 }, expression);

/** A stone fist that a rosebud peeps out of, with so many fingers lifted. The open hand holds the rose itself. */
const fist = (lifted: number) =>
  drawn(`statue fist ${lifted}`, [-85, -100, 170, 180], () =>
    [
      lifted < 4
        ? tube(`M0 0V${-44 - lifted * 7}`, 7, leaf, 4) +
          oval(0, -54 - lifted * 7, 13 + lifted * 2, 15 + lifted, coral, 5)
        : '',
      oval(0, 18, 60, 52, STONE, 6),
      repeated(4, i => {
        // The fingers stand at -44, -15, 14 and 43. A folded one is a short stub; a lifted one
        // reaches up to -56 and leans outwards, the first of them to about -65.
        const x = i * 29 - 44;
        return tube(i < lifted ? `M${x} -4L${x * 1.3 - 8} -56` : `M${x} -22V10`, 21, STONE, 5);
      }),
      tube('M52 34L10 40', 20, STONE, 5),
    ].join(''),
  );
const hand = picture('hand', fist(0), HAND, swaying(4, 1.2));
/**
 * The rose is listed before the palm, which therefore covers the foot of the stem.
 */
const gift = new Skeletal(
  [picture('rose', 'rose', { ...square(0, 24, 230), anchorY: 0.05 }), picture('palm', fist(4), {})],
  { bloom: once(1.2, keys('rose', { scaleX: [0, 1.15, 1, 1], scaleY: [0, 1.15, 1, 1] }), wobble('rose', 8, 2)) },
);
/**
 * Placed exactly where the fist is, so that swapping the two in bloom() doesn't make the hand
 * jump.
 */
const handArmature = skeletal('gift', gift, { ...HAND, active: false }, { animation: 'bloom', times: 1 });
const hammer = picture('hammer', 'hammer', square(-70, -405, 160));
const sculptor = friend(
  'sculptor',
  { animal: 'raccoon', wears: 'apron', hat: 'beret', does: 'think', reacts: true },
  { x: -250, y: -440, size: 400 },
);
const plea = remark('plea', '轻一点！用手就好！', { x: -266, y: 130, width: 200, height: 160 }, 'below');

export default level(
  vantu_kel_level_156,
  '完成这件伟大的雕塑。',
  {
    hammerNode: hammer,
    handNode: hand,
    handSpriteFrame: [fist(1), fist(3)],
    handArmature,
    expressionSprite: expression,
    shySpriteFrame: face('blush'),
    statueNode: statue,
    baoSound: sound('magic'),
    sculptor,
    plea,
  },
  workshop({ variant: 14 }),
  groundShadow(115, -446, 360),
  groundShadow(-70, -472, 130),
  statue,
  sculptor,
  hand,
  handArmature,
  hammer,
  plea,
  rightMark({ x: 115, y: -160 }),
);

export const solve = repeat(3, tap('hand'), wait(0.3));
export const wrong = [tap('statue')];
