/*
 * Holding the imp for a second makes it deletable, and a tap on the cross then ends the level. A
 * press shows the cross and lets update add up the seconds in counter; an early release clears the
 * count and hides the cross, a late one leaves both. Once the second is full, update changes the
 * imp's face and starts its wobble. Deleting shrinks the imp and the pop-ups, and rejoice follows
 * when the imp is gone. Taps on pop-ups run beside this and just bring more of them.
 */
import {
  audio,
  box,
  burst,
  type Color,
  type Node,
  needsAll,
  node,
  type Picture,
  pic,
  picture,
  type Sound,
  Sprite,
  shape,
  sound,
  type Touch,
  tween,
} from '#engine';
import { bounce, clicks, listen, onTap, popUp, shiver } from '#gestures';
import { level, rightMark, vantu_kel_level_base } from '#level';
import { animals, headPicture } from '#puppet';
import { beckoning, coral, ink, oneLine, paint, painting, roundButton, square, sun, tabletop, white } from '#scenery';
import { hold, tap, wait } from '#solving';
import { clickLock } from '../../../frame/Decorator';

/** An imp fills the phone with pop-ups. It goes like any app: hold it until it wobbles, then tap the cross. */
export class vantu_kel_level_168 extends vantu_kel_level_base {
  /** The imp. */
  man!: Node;
  /** The frightened kitten. */
  weman!: Node;
  btnDelete!: Node;
  /** The kitten's and the imp's. */
  faces = needsAll(Sprite);
  /**
   * Runs parallel to faces: index 0 is the kitten's next look, index 1 the imp's.
   */
  faceFrameArr!: Picture[];
  deleteSound!: Sound;
  /** Two are there from the start, and each tap on one brings another. */
  popUps!: Node[];
  /** The imp's last message. */
  farewell!: Node;
  /**
   * Seconds of holding before the cross works.
   */
  private readonly deleteTime = 1;
  /**
   * Seconds held so far. Once it reaches deleteTime it is not cleared again, which keeps the cross
   * usable after the finger leaves.
   */
  private counter = 0;
  private isTouch = false;
  private isShowDelete = false;
  /**
   * Set once, so that update doesn't start a new endless wobble in each frame.
   */
  private isAnim = false;

  override start() {
    this.initGame();
  }

  initGame() {
    this.btnDelete.scale = 0;
    shiver(this.weman, Number.POSITIVE_INFINITY);
    // The cross stays active even at scale 0, so this holds until the imp is deleted, and pop-ups
    // stop answering from then on.
    onTap(this, this.popUps, () => this.addPopUp(), { when: () => this.btnDelete.active });
    listen(this, this.man, {
      start: () => this.press(),
      // Sliding off the imp counts as letting go. Sliding back doesn't resume the count, since
      // only press sets isTouch.
      move: touch => this.isOnMan(touch) || this.release(),
      end: () => this.release(),
    });
  }

  override update(seconds: number) {
    if (this.isTouch) this.counter += seconds;
    if (this.counter < this.deleteTime || this.isAnim) return;
    this.isAnim = true;
    this.changeFace(1);
    // A round takes 0.03 + 0.06 + 0.03 = 0.12 seconds and ends at the angle 0 where the next
    // begins, so the rounds join without a jerk.
    tween(this.man).forever(round => round.to(0.03, { angle: 1.5 }).to(0.06, { angle: -1.5 }).to(0.03, { angle: 0 }));
  }

  /**
   * Ignores a repeated request and stops the running tween before a new one, so a quick press and
   * release don't pull the scale both ways.
   */
  showDelete(isShown: boolean) {
    if (isShown === this.isShowDelete) return;
    this.isShowDelete = isShown;
    this.btnDelete.stopTweens();
    tween(this.btnDelete).to(0.1, { scale: isShown ? 1 : 0 });
  }

  @clickLock(1)
  onBtnDeleteClick() {
    this.onClickSound();
    // The cross is visible from the first touch, so a second finger can tap it too early. That tap
    // makes a sound and nothing more.
    if (this.counter < this.deleteTime) return;
    // Ends the endless wobble. It must come before the shrinking tween starts, or it would stop
    // that as well.
    this.man.stopTweens();
    audio.effect(this.deleteSound);
    this.btnDelete.active = false;
    for (const popUp of this.popUps) tween(popUp).to(0.3, { scale: 0 });
    tween(this.man)
      .to(0.3, { scale: 0 })
      .call(() => this.rejoice());
  }

  /**
   * Brings out the first inactive pop-up in list order. Two of the five are out at the start, so
   * three taps use up the rest and a fourth makes the imp shiver.
   */
  private addPopUp() {
    this.onClickSound();
    const next = this.popUps.find(advert => !advert.active);
    next ? popUp(next) : shiver(this.man);
  }

  /**
   * Compares in the imp's own space, so its tilt during the wobble is taken into account.
   */
  private isOnMan(touch: Touch) {
    return box.holds(this.man.rect, this.man.fromWorld(touch.point));
  }

  private press() {
    if (!this.isGame) return;
    this.showDelete(true);
    this.isTouch = true;
    this.onClickSound();
  }

  /**
   * After 0.6 seconds the count falls back to 0 and the cross shrinks; after 1.1 seconds the early
   * return leaves both as they are.
   */
  private release() {
    if (!this.isGame) return;
    this.isTouch = false;
    if (this.counter >= this.deleteTime) return;
    this.counter = 0;
    this.showDelete(false);
  }

  private changeFace(index: number) {
    this.faces[index]!.picture = this.faceFrameArr[index]!;
  }

  private rejoice() {
    this.changeFace(0);
    // The kitten's shiver from initGame has no end of its own and would run on into the bounce.
    this.weman.stopTweens();
    this.every(0.2, () => this.onClickSound(), 5);
    bounce(this.weman);
    burst(this.node, 'hearts', this.weman.position);
    this.after(0.4, () => {
      audio.effect(sound('message'));
      popUp(this.farewell);
    });
    this.gameRight();
  }
}

const { block, outlined, row } = paint;
const phone = painting('phone', { y: -30 }, [
  block(12, -462, 610, 890, `${ink}22`, 70),
  outlined(block(0, -445, 610, 890, '#5D5A78', 70), block(0, -420, 560, 840, '#D5F0FB', 48)),
  block(0, 384, 150, 24, '#5D5A78', 12),
  outlined(block(205, 380, 52, 26, coral, 6)),
  paint.times(4, i => block(-228 + i * 14, 380, 9, 10 + i * 5, '#5D5A78', 2)),
  block(0, -400, 520, 140, `${white}99`, 36),
  row(3, 26, (x, i) => paint.disc(x, -236, 13, i ? white : '#5D5A78')),
]);
/**
 * Steps of 126 from -189 put four icons at -189, -63, 63 and 189, even about the middle; another
 * number of icons would sit off centre.
 */
const apps = (y: number, ...icons: Picture[]) =>
  icons.map((icon, i) =>
    shape(
      icon.name,
      { ...square(-189 + i * 126, y, 104), opacity: 190 },
      { fill: white, radius: 28 },
      picture('icon', icon, square(0, 0, 74)),
    ),
  );
const tile = (name: string, x: number, fill: Color, face: ReturnType<typeof picture>) =>
  shape(name, square(x, -10, 230), { fill, line: ink, radius: 54 }, face);
const kittenFace = picture('kitten face', headPicture(animals.cat, 'afraid'), square(0, 0, 200));
const impFace = picture('imp face', 'popup-imp', square(0, 0, 205));
const kitten = tile('kitten', -135, '#FFE3EA', kittenFace);
const imp = tile('imp', 130, '#C9F29B', impFace);
/**
 * The beckoning is on the card inside, which leaves the outer node's scale free for the shrinking
 * at the end.
 */
const advert = (words: string, x: number, y: number, angle: number, fill: Color, active = true) =>
  node(
    'pop-up',
    { x, y, angle, width: 250, height: 84, active },
    shape(
      'card',
      { width: 250, height: 84 },
      { fill, radius: 14, line: '#9A6BE0' },
      oneLine(words, 220, 36),
      beckoning(0.06, 0.7),
    ),
  );
/**
 * The order is the order of appearance, so the annoyed message at the end comes last.
 */
const popUps = [
  advert('你中奖啦！', -120, 195, 8, sun),
  advert('快来买！', 110, -195, -7, '#FFB3A6'),
  advert('再来一个！', 130, 285, -5, '#B9E58C', false),
  advert('再来一个！', -130, -255, 6, '#A9D8F5', false),
  advert('还点？！', 60, -355, -4, sun, false),
];
/**
 * The stars stand at -57, 9, 75, 141 and 207, centred on 75 like the words above them.
 */
const farewell = shape(
  'farewell',
  { y: 245, width: 530, height: 200, active: false },
  { fill: white, line: ink, radius: 36 },
  picture('imp', 'popup-imp', square(-180, 0, 140)),
  node('plea', { x: 75, y: 42 }, oneLine('走之前，求个五星！', 340, 40)),
  ...paint.times(5, i => picture('star', 'star', square(-57 + i * 66, -40, 62))),
);
const cross = roundButton(
  'delete',
  pic('cross-mark'),
  { x: 232, y: 108, width: 104 },
  clicks(vantu_kel_level_168, 'onBtnDeleteClick'),
);

export default level(
  vantu_kel_level_168,
  '把捣蛋鬼从手机里删掉。',
  {
    man: imp,
    weman: kitten,
    btnDelete: cross,
    faces: [kittenFace, impFace],
    faceFrameArr: [headPicture(animals.cat, 'laugh'), pic('popup-imp-caught')],
    deleteSound: sound('trash'),
    popUps,
    farewell,
  },
  clicks(vantu_kel_level_168, 'onClickSound'),
  tabletop({ variant: 6, bare: true }),
  phone,
  ...apps(
    260,
    pic('sun-behind-cloud-plain'),
    pic('alarm-clock-plain'),
    pic('world-map-plain'),
    pic('video-game-plain'),
  ),
  ...apps(-360, pic('telephone-receiver-plain'), pic('envelope-plain'), pic('camera-plain'), pic('musical-note-plain')),
  ...popUps,
  kitten,
  imp,
  cross,
  farewell,
  rightMark({ x: 130, y: -10 }),
);

/**
 * The hold of 1.1 seconds passes deleteTime, so the cross is still there after the wait.
 */
export const solve = [hold('imp', 1.1), wait(0.2), tap('delete')];
