import {
  audio,
  box,
  clamp,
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
  shape,
  sound,
  type Touch,
  tween,
} from '#engine';
import { placeInWorld, squash } from '#gestures';
import { level, rightMark, vantu_kel_level_base } from '#level';
import { animals, Friend, friend, headPicture, type Mood } from '#puppet';
import {
  fillBar,
  hush,
  oneLine,
  paint,
  painting,
  park,
  remark,
  saying,
  speakUp,
  square,
  swaying,
  WINDOW,
  white,
} from '#scenery';
import { hold, repeat, tap, wait } from '#solving';

const WHOLE = 100;
const BITE = 25;
/** The loaf's width when it is whole, and when only its heel is left. */
const LOAF = { whole: 520, heel: 120 };
const SECONDS_TO_DOZE = 1.5;
/** How far beside the middle of its face the puppy's ears begin, and how far up and down they reach. */
const EAR = { x: 62, y: 90 };
/** How large the loaf is in the baker's arms. */
const CARRIED = 0.55;
/** How dark the evening gets behind the puppy. */
const DUSK = 150;

const puppyFace = (mood: Mood) => headPicture(animals.dog, mood);

/** The puppy eats until it is dark, so a finger must cover its eyes. Whatever else is tried costs a bite. */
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
  /** What he says when he lays out the next loaf. */
  encore!: Node;
  /** The night that the puppy believes in: it falls while its eyes are covered. */
  dusk!: Node;
  newMoon!: Node;
  /** Fills the new moon. */
  moonlight = needs(Sprite);
  /** What looks as if it could make the evening come, or cover the puppy's eyes. */
  sights!: Node[];
  /** What the puppy says from the start and after each bite. */
  plan!: Node;
  /** What it says when it sees the light again. */
  morning!: Node;
  /** The same when only an ear was pulled. */
  ears!: Node;
  /** What it says when each of the sights is touched. */
  retorts!: Node[];
  stopSound!: Sound;
  private range = WHOLE;
  private isTouch = false;
  private touchTime = 0;
  private isOnEar = false;
  private smokeEffOffset = { x: 0, y: 0 };
  private smokeHeadOffsetX = 0;

  override start() {
    this.smokeEffOffset = point.sub(this.smokeHead, this.smokeEff);
    this.smokeHeadOffsetX = this.smokeHead.x - this.smokeNode.width;
    this.regTouchEvent(
      this.smokeHead,
      touch => {
        const { x, y } = this.smokeHead.fromWorld(touch.point);
        this.isOnEar = Math.abs(x) > EAR.x && Math.abs(y) < EAR.y;
        this.cover(true);
      },
      null,
      () => this.cover(false),
    );
    this.regTouchEvent(this.node, touch => this.isTouch || this.onSmoke(touch));
    this.reset();
    this.speak(this.plan, 60);
  }

  override update(seconds: number) {
    if (!this.isGame || !this.isTouch) return;
    this.touchTime += seconds;
    const share = Math.min(1, this.touchTime / SECONDS_TO_DOZE);
    this.moonlight.share = share;
    this.dusk.opacity = DUSK * share;
    if (this.touchTime > SECONDS_TO_DOZE) this.doze();
  }

  /** The baker shouts and the puppy bites. */
  onSmoke(touch?: Touch) {
    if (!this.isGame) return;
    this.onClickSound();
    audio.effect(sound('crunch'));
    this.setRange(Math.max(0, this.range - BITE));
    this.baker.feel('angry', 0.6).act('stomp', 0.6);
    squash(this.smokeHead);
    this.call(this.shout, 0.6);
    const touched = this.sights.findIndex(sight => touch && box.holds(sight.worldBox(), touch.point));
    if (this.range > 0) return this.speak(this.retorts[touched] ?? this.plan);
    hush(this.plan, this.morning, this.ears, ...this.retorts);
    placeInWorld(this.wrongNode, this.smokeFireHead.toWorld());
    this.showWrong();
    this.isGame = false;
    this.baker.feel('cry', 1);
    this.after(1, () => {
      this.reset();
      this.speak(this.plan, 60);
      this.call(this.encore, 1.6);
    });
    this.icon.stopTweens();
    tween(this.icon).to(0.3, { scale: 1 }).to(0.3, { scale: 0 });
  }

  /** The baker's words don't wait for the puppy's. */
  private call(words: Node, seconds: number) {
    for (const each of [this.shout, this.encore]) {
      each.stopTweens();
      each.scale = 0;
    }
    tween(words).to(0.1, { scale: 1 }).wait(seconds).to(0.1, { scale: 0 });
  }

  private cover(isDown: boolean) {
    this.isTouch = isDown;
    const isTug = this.isOnEar && this.touchTime < SECONDS_TO_DOZE / 2;
    if (!isDown) this.touchTime = 0;
    if (!this.isGame) return;
    this.face.picture = puppyFace(isDown ? 'yawn' : 'talk');
    this.smokeEff.stopTweens();
    this.dusk.stopTweens();
    this.newMoon.active = isDown;
    if (isDown) {
      this.smokeEff.opacity = 0;
      this.baker.feel('amazed', SECONDS_TO_DOZE);
      return;
    }
    tween(this.smokeEff).to(0.3, { opacity: 255 });
    tween(this.dusk).to(0.3, { opacity: 0 });
    this.baker.feel('afraid');
    this.speak(isTug ? this.ears : this.morning);
  }

  /** The words stay clear of the baker, wherever the puppy has got to. */
  private speak(words: Node, seconds?: number) {
    words.x = Math.max(150, this.smokeHead.x - 55);
    words.child('tail')!.x = clamp(this.smokeHead.x + 40 - words.x, -85, 0);
    speakUp(words, seconds);
  }

  private doze() {
    this.gameRight(1);
    this.smokeFireHead.active = this.newMoon.active = false;
    this.face.picture = puppyFace('sleep');
    Object.assign(this.stop, { x: this.smokeHead.x + 35, opacity: 255, scale: 2 });
    tween(this.stop).to(0.3, { scale: 1 });
    audio.effect(this.stopSound);
    this.baker.feel('happy').poseHands(null);
    const { smokeNode: loaf, baker } = this;
    const bitten = this.smokeHead.child('bitten end')!;
    const place = bitten.toSpaceOf(this.node);
    this.node.addChild(bitten);
    bitten.position = place;
    const arms = { x: baker.node.x - (CARRIED * loaf.width) / 2, y: baker.node.y + 226 };
    const along = point.times(point.sub(place, loaf), CARRIED);
    tween(bitten).to(0.5, { ...point.add(arms, along), scale: CARRIED });
    tween(loaf)
      .to(0.5, { ...arms, scale: CARRIED })
      .call(() => baker.act('tiptoe'));
  }

  private reset() {
    this.isGame = true;
    this.touchTime = this.stop.opacity = this.icon.scale = 0;
    this.smokeEff.opacity = 255;
    this.face.picture = puppyFace('talk');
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
const face = picture('face', puppyFace('talk'), square(0, 0, 280), swaying(5, 0.5));
const morsel = picture('morsel', 'bread', { ...square(-34, -84, 64), angle: 20 });
const moonlight = node('moonlight', square(0, 0, 110), part(Sprite, { picture: pic('full-moon'), cut: 'y', share: 0 }));
const newMoon = node(
  'moon',
  { x: 40, y: 210, active: false },
  picture('new moon', 'new-moon', square(0, 0, 110)),
  moonlight,
);
const dusk = shape('dusk', { ...WINDOW, opacity: 0 }, { fill: '#1B2A5E' });
const ABOVE_HEAD = { x: 180, y: 20, width: 282, height: 120 };
const plan = remark('plan', '天黑了我才停嘴！', ABOVE_HEAD, 'below');
const morning = remark('morning', '天亮啦？开饭！', ABOVE_HEAD, 'below');
const ears = remark('ears', '耳朵够不着眼睛！', ABOVE_HEAD, 'below');
const retorts = [
  remark('on the hat', '他戴帽子，我睁着眼！', ABOVE_HEAD, 'below'),
  remark('on the sun', '太阳拖不动，我也拖不动！', ABOVE_HEAD, 'below'),
  remark('on the cloud', '云会飘走，午饭不会！', ABOVE_HEAD, 'below'),
  remark('on the lamp', '路灯？那就更亮了！', ABOVE_HEAD, 'below'),
];
const sights = [
  node('hat', { x: -215, y: 235, width: 160, height: 130 }),
  node('sun', square(-230, 320, 170)),
  node('cloud', { x: 215, y: 265, width: 190, height: 90 }),
  node('lamp', { x: -330, y: 160, width: 90, height: 110 }),
];
const puppy = node(
  'puppy',
  { x: 235, y: -280, width: 250, height: 280 },
  picture('tail', 'puppy-tail', { x: 50, y: 120, anchorY: 0 }, swaying(22, 0.4)),
  picture('back', 'puppy-back', { y: 10 }),
  picture('bitten end', 'bitten-end', { x: -84, y: -73 }),
  face,
  morsel,
  newMoon,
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
  { x: -235, y: -215, size: 440 },
);
const baking = (name: string, words: string) =>
  saying(
    name,
    { x: 95, y: 190, width: 330, height: 120, scale: 0 },
    { tail: -110, lean: -80 },
    oneLine(words, 290, 48),
  );
const shout = baking('shout', '不许吃！');
const encore = baking('encore', '还有一根！');
const bar = fillBar(
  'bread left',
  { x: 130, y: 335, width: 420 },
  { icon: pic('baguette-bread'), caption: '剩余面包', fill: '#E9A650', progress: 1 },
);
const snore = picture('snore', 'zzz', { ...square(200, -60, 150), opacity: 0 });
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
    stop: snore,
    icon: warning,
    face,
    baker,
    shout,
    encore,
    dusk,
    newMoon,
    moonlight,
    sights,
    plan,
    morning,
    ears,
    retorts,
    stopSound: sound('music-box'),
  },
  park({ variant: 1, horizon: -130 }),
  dusk,
  ...sights,
  baker,
  blanket,
  loaf,
  puppy,
  crumbs,
  bar,
  shout,
  encore,
  plan,
  morning,
  ears,
  ...retorts,
  snore,
  warning,
  rightMark({ x: 90, y: 170 }),
);

export const solve = [hold('puppy', 1.6)];
export const wrong = repeat(4, tap('baker'), wait(0.1));
