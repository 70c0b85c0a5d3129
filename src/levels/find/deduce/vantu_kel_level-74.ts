/*
 * A tap on the briefcase opens it and brings out a photo, and a tap on the photo wins. `isOpening`
 * and `gameState` carry the progress between the two handlers: the first marks that the opening
 * has begun, the second that it has finished. Moves are refused in the gap between them, while the
 * open case fades in. Touching the husband changes no progress and only shows his fright.
 */
import { audio, burst, type Node, needs, node, pic, picture, tween } from '#engine';
import { endsUp } from '#finale';
import { clicks, draggable, listen, shake } from '#gestures';
import { level, rightMark, SLOW_WIN } from '#level';
import { animals, Friend, friend, headPicture } from '#puppet';
import { groundShadow, guideHand, livingRoom, square } from '#scenery';
import { tap, wait } from '#solving';
import { CaseLevel, lines } from './CaseLevel';

/**
 * Seconds, counted from the moment the photo comes out and not from the tap on the briefcase.
 */
const GUIDE_AFTER = 4;
/** The value of `gameState` between the start and the win. */
const BAG_OPEN = 2;

/** The tiger gets salad at home and works late. The photo in his briefcase tells why. */
export class vantu_kel_level_74 extends CaseLevel {
  packageNode!: Node;
  /** The open briefcase. */
  dropPackage!: Node;
  /** Flies to the origin of its parent. */
  photoNode!: Node;
  /** Points at the photo when the player looks for long. */
  guide!: Node;
  husband = needs(Friend);
  override winTimes = SLOW_WIN;
  /**
   * Turns true at the first tap on the briefcase and is not reset in this class, so it means
   * opening or already open.
   */
  private isOpening = false;

  override onLoad() {
    super.onLoad();
    // a photo that is shown to the wife counts like a tapped one: its button hears the finger lift
    draggable(this, this.photoNode, { home: false });
    // his look at the briefcase gives him away
    listen(this, this.husband.node, {
      start: () => {
        // From the opening on he holds his cheeks in fear, and the short fright of 0.8 seconds
        // would disturb that pose.
        if (this.isOpening) return;
        this.husband.feel('afraid', 0.8);
        shake(this.packageNode);
      },
    });
  }

  override takesMoves() {
    // True before the first tap and again once the photo is out. During the 0.2 second fade
    // `isOpening` is already true but `gameState` is not yet 2, so a move made then is refused.
    return !this.isOpening || this.gameState === BAG_OPEN;
  }

  packageHandle() {
    audio.effect(this.clickSound);
    // Without this guard a second tap would play the fade again and start another timer for the
    // guide.
    if (this.isOpening) return;
    this.isOpening = true;
    this.husband.feel('afraid').poseHands('cheeks');
    tween(this.packageNode).to(0.2, { opacity: 0 });
    tween(this.dropPackage)
      .to(0.2, { opacity: 255 })
      .call(() => {
        this.photoNode.active = true;
        this.gameState = BAG_OPEN;
        // The state is read when the four seconds are over, not when the timer starts, so the hand
        // appears only if the bag is still waiting for its photo to be tapped.
        this.after(GUIDE_AFTER, () => void (this.guide.active = this.gameState === BAG_OPEN));
      });
  }

  photoHandle() {
    audio.effect(this.clickSound);
    // In any other state a tap gives just the click sound.
    if (this.gameState !== BAG_OPEN) return;
    this.decideWin();
    this.guide.active = false;
    // The target is relative to the close-up node at y -235. Unless it was dragged, the photo
    // starts at -235 - 75 = -310 in the scene and rises to -235, while it grows from 0.4 to full
    // size and loses its tilt of 20 degrees.
    tween(this.photoNode)
      .to(0.5, { x: 0, y: 0, angle: 0, scale: 1 })
      .call(() => {
        burst(this.photoNode, 'hearts');
        this.closeCase();
      })
      .wait(0.3)
      .call(() => this.gameRight());
  }
}

const wife = friend(
  'wife',
  { animal: 'cow', wears: 'blouse', accessory: 'lashes', feels: 'cross', holds: pic('green-salad') },
  { x: -210, y: -320, size: 520 },
  endsUp('cry'),
);
const husband = friend(
  'husband',
  { animal: 'tiger', wears: 'shirtAndTie', feels: 'whistle', looks: 'left' },
  { x: 210, y: -320, size: 520 },
  endsUp('cry', 'tremble'),
);
const packageNode = picture('briefcase', 'bulging-briefcase', { y: -365 }, clicks(vantu_kel_level_74, 'packageHandle'));
const dropPackage = picture('open briefcase', 'briefcase-open', { y: -345, opacity: 0 });
const photoNode = picture(
  'photo',
  'heart-photo',
  { y: -75, angle: 20, scale: 0.4, active: false },
  clicks(vantu_kel_level_74, 'photoHandle'),
  picture('him', headPicture(animals.tiger, 'kiss'), { ...square(-52, 35, 160), angle: -10 }),
  picture('beloved', 'poultry-leg', { ...square(62, 20, 140), angle: 170 }),
  picture('her bow', 'ribbon', square(78, 82, 58)),
);
const guide = guideHand('guide', { x: 30, y: -345 });

const { fields, bubbles } = lines({
  opening: [
    ['你最近怎么老加班？', { x: -210, y: 205 }],
    ['工作忙嘛，亲爱的。', { x: 210, y: 205 }],
  ],
  asides: [
    { speaker: wife, line: ['我的沙拉，他一口不吃！', { x: -210, y: 205 }] },
    { speaker: husband, line: ['别看包！都是工作！', { x: 210, y: 205 }] },
  ],
  punchLine: ['我们只是一起吃个饭！', { x: 210, y: 205 }],
});

export default level(
  vantu_kel_level_74,
  '谁是婚外恋？',
  { ...fields, packageNode, dropPackage, photoNode, guide, husband },
  livingRoom({ variant: 4, time: 'night', horizon: -170 }),
  wife,
  husband,
  groundShadow(0, -455, 290),
  dropPackage,
  packageNode,
  node('close-up', { y: -235 }, photoNode),
  guide,
  ...bubbles,
  rightMark(square(190, -390, 140)),
);

/**
 * The wait of 0.4 seconds outlasts the 0.2 second fade, after which the photo becomes active.
 */
export const solve = [tap('briefcase'), wait(0.4), tap('photo')];
