/*
 * Runs a level where burgers rain beside a hippo's mouth and drawn lines must lead them in. A
 * timer feeds burgers into the `Downpour`; the sensor on the level's root reports those that enter
 * or leave, and `count` turns this into the meter and, at `MOUTHFUL`, the win. The jaw's contacts
 * only set off the chewing. `update` must brake the burgers each frame, and `onDestroy` must
 * destroy the `Downpour`, which empties its pool and resets a setting on the shared `physics`.
 */
import {
  audio,
  backOut,
  burst,
  type Node,
  needs,
  node,
  Prefab,
  ProgressBar,
  part,
  pic,
  picture,
  random,
  randomInt,
  Sprite,
  sound,
  tween,
} from '#engine';
import { clicks } from '#gestures';
import { level, rightMark } from '#level';
import { DrawLineLevel, EYu, Hanb, lineSheet, parseCorners } from '#lines';
import { Body, BoxCollider, CircleCollider, type Collider, type Contact, PolygonCollider } from '#physics';
import { fillBar, meadow, paint, painting, roundButton, square, sun, water } from '#scenery';
import { stroke, wait } from '#solving';
import { container } from './kit/container';
import { Downpour } from './kit/Downpour';

const BURGER_TAG = 1;
const MOUTHFUL = 50;
/** No new burgers come while more than these are in play. */
const MOST_IN_PLAY = 80;

/** The delivery drone tips out its burgers well beside the hippo's mouth. */
export class vantu_kel_level_18 extends DrawLineLevel {
  ballLayer!: Node;
  ball!: Prefab;
  /** The jaw. */
  eyu = needs(EYu);
  snout = needs(Sprite);
  meter = needs(ProgressBar);
  ballNum = 0;
  private burgers!: Downpour;
  private isChewing = false;

  get isGamming() {
    return this.isGame;
  }

  override start() {
    // Below the drone, which has `zIndex` 2, so the burgers seem to come out of it.
    this.ballLayer.zIndex = 1;
    this.burgers = new Downpour(this.ball, this.ballLayer);
    this.eyu.onBeginContactCallBack = () => this.chew();
    this.every(1, () => this.burgers.takeBackFallen());
    // Five burgers each 0.12 s are about 41 a second. The limit is checked before a batch, so 80
    // in play still lets five more in, 85 at most.
    this.every(0.12, () => {
      if (!this.isGamming || this.burgers.inPlay.size > MOST_IN_PLAY) return;
      for (let i = 0; i < 5; i++) {
        // The layer sits at (5, -160), so these appear at x 225 to 325 and y 240 to 340 in the
        // level, between the bag's walls, which leave 209 to 341 free.
        this.burgers.add({ x: 220 + 100 * random(), y: 400 + 100 * random() }).zIndex = randomInt(0, 100);
      }
    });
  }

  override update(seconds: number) {
    super.update(seconds);
    this.burgers.brake();
  }

  override onDestroy() {
    super.onDestroy();
    // `burgers` is made in `start`, so it is still undefined if the level goes before that.
    this.burgers?.destroy();
  }

  onBeginContact(_contact: Contact, _own: Collider, other: Collider) {
    this.count(other, 1);
  }

  onEndContact(_contact: Contact, _own: Collider, other: Collider) {
    this.count(other, -1);
  }

  onBtnClean() {
    audio.effect(this.buttonSound);
    this.cleanAllLine();
  }

  /**
   * A burger that rolls out lowers the sum again, so 50 must be in the mouth at once. The tag
   * keeps other colliders out of the sum.
   */
  private count({ tag }: Collider, change: number) {
    if (!this.isGamming || tag !== BURGER_TAG) return;
    this.ballNum += change;
    this.meter.progress = this.ballNum / MOUTHFUL;
    if (this.ballNum >= MOUTHFUL) this.swallow();
  }

  /**
   * The flag drops 0.4 s later, when both tweens are done, so contacts in between don't restart
   * the bite. With nothing in the mouth there is no bite.
   */
  private chew() {
    if (this.isChewing || !this.isGamming || !this.ballNum) return;
    this.isChewing = true;
    audio.effect(sound('crunch'));
    tween(this.snout.node)
      .to(0.15, { angle: OPEN - 6 })
      .to(0.25, { angle: OPEN })
      .call(() => void (this.isChewing = false));
  }

  private swallow() {
    this.gameRight();
    this.cleanAllLine();
    for (const burger of this.burgers.inPlay) tween(burger).to(0.25, { scale: 0 }).hide();
    this.snout.picture = pic('hippo-snout-glad');
    // A bite still running would pull the angle back to `OPEN`, so it is stopped before the mouth
    // closes.
    this.snout.node.stopTweens();
    tween(this.snout.node).to(0.35, { angle: 0 }, backOut);
    audio.effect(sound('slurp-1'));
    burst(this.node, 'hearts', { x: -100, y: 0 });
  }
}

/** The angle of the upper jaw, in degrees. */
const OPEN = 72;
/**
 * Jaw and snout share this point, and the mouth's sensor is placed from it, so moving it moves the
 * whole mouth.
 */
const HINGE = { x: -225, y: -190 };
const burgerPicture = picture('picture', 'hamburger', square(0, 0, 36));
const ball = new Prefab(
  node(
    'burger',
    square(0, 0, 30),
    part(Body),
    part(CircleCollider, { tag: BURGER_TAG }),
    part(Hanb, { sprite: burgerPicture, maxScale: 1.5 }),
    burgerPicture,
  ),
);
const eyu = node(
  'jaw',
  HINGE,
  part(Body, { kind: 'static' }),
  part(PolygonCollider, {
    points: parseCorners('0,0 15,-110 70,-150 260,-150 300,-110 310,0 345,0 340,-190 -40,-190 -40,20 60,330 105,325'),
  }),
  part(EYu),
  picture('lower jaw', 'hippo-jaw', { x: 70, y: -130 }),
);
/**
 * The anchor puts the pivot at the hinge, so `angle` opens and shuts the mouth instead of spinning
 * the snout about its middle.
 */
const snout = picture('snout', 'hippo-snout', { ...HINGE, angle: OPEN, anchorX: 70 / 440, anchorY: 30 / 230 });
const river = painting('river', { y: -405 }, [
  paint.block(0, -500, 1200, 500, water),
  paint.row(16, 80, x => paint.oval(x, 0, 90, 30, water)),
  paint.row(6, 170, (x, i) => paint.line('#FFFFFF88', 6, x, -30 - (i % 2) * 30, x + 60, -30 - (i % 2) * 30)),
]);
const ballLayer = node('burgers', { x: 5, y: -160 });
const drone = picture('drone', 'burger-drone', { x: 275, y: 310, scale: 1.12, zIndex: 2 });
/** Burgers that appear inside each other push apart; the bag's sides keep them from spraying into the mouth. */
const bag = node(
  'bag',
  { x: 275, y: 340 },
  part(Body, { kind: 'static' }),
  ...[-1, 1].map(side => part(BoxCollider, { width: 40, height: 280, offset: { x: side * 86, y: 0 } })),
);
const meter = fillBar('meter', { x: -40, y: -460, width: 340, height: 44 }, { fill: sun, icon: pic('hamburger') });
const { sheet, fields } = lineSheet();

export default level(
  vantu_kel_level_18,
  '喂饱小河马。',
  { ...fields, ball, ballLayer, eyu, snout, meter },
  ...container({ x: HINGE.x + 155, y: HINGE.y - 40, width: 290, height: 220 }),
  meadow({ variant: 0, bare: true, horizon: -250 }),
  eyu,
  snout,
  node('delivery', {}, ballLayer, bag, drone),
  river,
  meter,
  sheet,
  roundButton('clean', pic('sponge'), { x: -295, y: 355, width: 100 }, clicks(vantu_kel_level_18, 'onBtnClean')),
  rightMark({ y: 170 }),
);

export const solve = [stroke([350, 90], [90, -130]), wait(3)];
