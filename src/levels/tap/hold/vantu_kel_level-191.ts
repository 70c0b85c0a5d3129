import {
  audio,
  burst,
  label,
  Mask,
  type Node,
  needs,
  node,
  ProgressBar,
  part,
  particles,
  pic,
  picture,
  point,
  type Sound,
  Sprite,
  sound,
  tween,
} from '#engine';
import { placeInWorld, squash } from '#gestures';
import { level, rightMark, vantu_kel_level_base } from '#level';
import { animals, Friend, friend, headPicture, type Mood } from '#puppet';
import { fillBar, paint, painting, park, remark, saying, speakUp, square, swaying, white } from '#scenery';
import { hold, repeat, tap, wait } from '#solving';

const WHOLE = 100;
const BITE = 25;
/** The loaf's width when it is whole, and when only its heel is left. */
const LOAF = { whole: 520, heel: 120 };
const SECONDS_TO_CALM = 1.5;

const puppyFace = (mood: Mood) => headPicture(animals.dog, mood);

/** Every shout makes the puppy take a bite. A hand that rests on its head stops it. */
export class vantu_kel_level_191 extends vantu_kel_level_base {
  progBar = needs(ProgressBar);
  /** The loaf; its width is what is left. */
  smokeNode!: Node;
  /** The puppy, which keeps to the loaf's end. */
  smokeHead!: Node;
  /** The morsel in its mouth. */
  smokeFireHead!: Node;
  /** The flying crumbs. */
  smokeEff!: Node;
  /** Stamped on the scene at the win. */
  stop!: Node;
  /** Pops up when the loaf is gone. */
  icon!: Node;
  face = needs(Sprite);
  baker = needs(Friend);
  shout!: Node;
  /** An empty heart, there from the first stroke on. */
  longing!: Node;
  /** Fills it while the hand stays, and runs out when the hand goes. */
  fondness = needs(Sprite);
  /** The puppy asks for more when the hand goes. */
  plea!: Node;
  /** It says why it takes a bite. */
  fright!: Node;
  stopSound!: Sound;
  private range = WHOLE;
  private isTouch = false;
  private touchTime = 0;
  private smokeEffOffset = { x: 0, y: 0 };
  private smokeHeadOffsetX = 0;

  start() {
    this.smokeEffOffset = point.sub(this.smokeHead, this.smokeEff);
    this.smokeHeadOffsetX = this.smokeHead.x - this.smokeNode.width;
    this.regTouchEvent(
      this.smokeHead,
      () => this.pat(true),
      null,
      () => this.pat(false),
    );
    this.regTouchEvent(this.node, () => this.isTouch || this.onSmoke());
    this.reset();
  }

  override update(seconds: number) {
    if (!this.isGame || !this.isTouch) return;
    this.touchTime += seconds;
    this.fondness.share = Math.min(1, this.touchTime / SECONDS_TO_CALM);
    if (this.touchTime > SECONDS_TO_CALM) this.calm();
  }

  /** The baker shouts and the puppy bites. */
  onSmoke() {
    if (!this.isGame) return;
    this.onClickSound();
    audio.effect(sound('crunch'));
    this.setRange(Math.max(0, this.range - BITE));
    this.baker.feel('angry', 0.6).act('stomp', 0.6);
    squash(this.smokeHead);
    this.shout.stopTweens();
    tween(this.shout).to(0.1, { scale: 1 }).wait(0.6).to(0.1, { scale: 0 });
    if (this.range > 0) return this.speak(this.fright);
    placeInWorld(this.wrongNode, this.smokeFireHead.toWorld());
    this.showWrong();
    this.isGame = false;
    this.baker.feel('cry', 1);
    this.after(1, () => this.reset());
    this.icon.stopTweens();
    tween(this.icon).to(0.3, { scale: 1 }).to(0.3, { scale: 0 });
  }

  private pat(isDown: boolean) {
    this.isTouch = isDown;
    if (!isDown) {
      this.touchTime = 0;
      tween(this.fondness, this.longing).to(0.3, { share: 0 });
    }
    if (!this.isGame) return;
    this.face.picture = puppyFace(isDown ? 'blush' : 'chew');
    this.smokeEff.stopTweens();
    if (isDown) this.enjoyPat();
    else this.askForMore();
  }

  private askForMore() {
    tween(this.smokeEff).to(0.3, { opacity: 255 });
    this.speak(this.plea);
  }

  private speak(words: Node) {
    words.x = this.smokeHead.x - 55;
    speakUp(words);
  }

  /** Even a short tap shows that a hand on its head is the way. */
  private enjoyPat() {
    this.smokeEff.opacity = 0;
    this.longing.stopTweens();
    this.longing.active = true;
    this.baker.feel('amazed', SECONDS_TO_CALM);
    burst(this.node, 'hearts', point.add(this.smokeHead, { x: 0, y: 110 }), { amount: 3 });
  }

  private calm() {
    this.gameRight(1);
    this.longing.active = false;
    this.smokeFireHead.active = false;
    this.face.picture = puppyFace('love');
    this.baker.cheer();
    Object.assign(this.stop, { x: this.smokeHead.x - 30, opacity: 255, scale: 2 });
    tween(this.stop).to(0.3, { scale: 1 });
    audio.effect(this.stopSound);
    burst(this.node, 'hearts', this.smokeHead.position);
  }

  private reset() {
    this.isGame = true;
    this.touchTime = this.stop.opacity = this.icon.scale = 0;
    this.smokeEff.opacity = 255;
    this.face.picture = puppyFace('chew');
    this.setRange(WHOLE);
  }

  private setRange(range: number) {
    this.range = range;
    this.progBar.progress = range / WHOLE;
    this.smokeNode.width = LOAF.heel + ((LOAF.whole - LOAF.heel) * range) / WHOLE;
    this.smokeHead.x = this.smokeNode.width + this.smokeHeadOffsetX;
    this.smokeEff.position = point.sub(this.smokeHead, this.smokeEffOffset);
  }
}

const LOAF_AT = { x: -355, y: -350 };
const loaf = node(
  'loaf',
  { ...LOAF_AT, width: LOAF.whole, height: 170, anchorX: 0 },
  part(Mask),
  picture('crust', 'picnic-loaf', { anchorX: 0 }),
);
const face = picture('face', puppyFace('chew'), square(0, 0, 280), swaying(5, 0.5));
const morsel = picture('morsel', 'bread', { ...square(-34, -84, 64), angle: 20 });
const fondness = node('fondness', square(0, 0, 104), part(Sprite, { picture: pic('red-heart'), cut: 'y', share: 0 }));
const longing = node(
  'longing',
  { x: 62, y: 196, active: false },
  picture('empty heart', 'white-heart', square(0, 0, 104)),
  fondness,
);
const ABOVE_HEAD = { x: 180, y: 20, width: 262, height: 120 };
const plea = remark('plea', '别松手，再摸摸！', ABOVE_HEAD, 'below');
const fright = remark('fright', '他一喊，我就咬一口！', ABOVE_HEAD, 'below');
const puppy = node(
  'puppy',
  { x: 235, y: -280, width: 250, height: 280 },
  picture('tail', 'puppy-tail', { x: 50, y: 120, anchorY: 0 }, swaying(22, 0.4)),
  picture('back', 'puppy-back', { y: 10 }),
  picture('bitten end', 'bitten-end', { x: -84, y: -73 }),
  face,
  morsel,
  longing,
);
const crumbs = particles(
  'crumbs',
  'dust',
  { x: 185, y: -375 },
  {
    endless: true,
    amount: 10,
    startColor: '#CF8636',
    endColor: '#E9A650',
    size: 18,
    endSize: 12,
    speed: 340,
    gravity: 1100,
    direction: 135,
    spread: 30,
  },
);
const baker = friend(
  'baker',
  { animal: 'panda', wears: 'baker', feels: 'afraid', hands: 'cheeks' },
  { x: -190, y: -225, size: 440 },
);
const shout = saying(
  'shout',
  { x: 120, y: 190, width: 330, height: 120, scale: 0 },
  { tail: -100, lean: -50 },
  label('words', '不许吃！', {}, { size: 48 }),
);
const bar = fillBar(
  'bread left',
  { x: 130, y: 335, width: 420 },
  { icon: pic('baguette-bread'), caption: '剩余面包', fill: '#E9A650', progress: 1 },
);
const heart = picture('heart', 'sparkling-heart', { ...square(200, -20, 170), opacity: 0 });
const warning = picture('warning', 'warning', { ...square(150, -30, 190), scale: 0 });

const { polygon, edged, row, line } = paint;
const blanket = painting('blanket', { y: -480 }, [
  edged(polygon('#FFB3A6', -400, 0, 400, 0, 350, 230, -350, 230)),
  row(7, 104, x => line(`${white}88`, 26, x, 16, x * 0.88, 214)),
  [50, 120, 185].map(y => line(`${white}88`, 22, -372 + y / 5, y, 372 - y / 5, y)),
]);

export default level(
  vantu_kel_level_191,
  '别让小狗啃光面包！',
  {
    progBar: bar,
    smokeNode: loaf,
    smokeHead: puppy,
    smokeFireHead: morsel,
    smokeEff: crumbs,
    stop: heart,
    icon: warning,
    face,
    baker,
    shout,
    longing,
    fondness,
    plea,
    fright,
    stopSound: sound('bark'),
  },
  park({ variant: 1, horizon: -130 }),
  baker,
  blanket,
  loaf,
  puppy,
  crumbs,
  bar,
  shout,
  plea,
  fright,
  heart,
  warning,
  rightMark({ x: 90, y: 170 }),
);

export const solve = [hold('puppy', 1.6)];
export const wrong = repeat(4, tap('baker'), wait(0.1));
