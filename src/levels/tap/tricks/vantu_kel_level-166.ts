/*
 * Drives a frog's tongue through a small cycle: it sweeps, shoots out on a touch, comes back and
 * rests. In each frame update() picks sweep() or stretch() by shetouDirY and keeps the tip at the
 * tongue's end. A fly that meets the tip is hung on it by onCollisionEnter(), which sets isEatting
 * and so turns the tongue back. At the end of the way back resetSheTou() either rests at once or
 * swallows first, with a burp and a wider waist. When no fly is left, sink() ends the level.
 */
import {
  audio,
  burst,
  ClipPlayer,
  instantiate,
  label,
  type Node,
  node,
  OverlapBox,
  OverlapCircle,
  type OverlapShape,
  overlap,
  Prefab,
  part,
  particles,
  picture,
  point,
  type Sound,
  shape,
  sound,
  tween,
} from '#engine';
import { listen, squash, Wenzi } from '#gestures';
import { level, rightMark, vantu_kel_level_base } from '#level';
import { guideHand, ink, paint, painting, pink, square, sun, swaying, veil, white } from '#scenery';
import { near, pointOn, tap, until, wait } from '#solving';

/** How far a pupil stands from the middle of its eye. */
const GLANCE = 10;

/** The point at a distance along a tongue that is turned by an angle. */
const along = (degrees: number, distance: number) => point.turned({ x: 0, y: distance }, degrees);

/** The frog's tongue sweeps to and fro, and a tap shoots it out. */
export class vantu_kel_level_166 extends vantu_kel_level_base {
  /** The tongue; its height is its length. */
  shetou!: Node;
  /** The tongue's tip. */
  shetouTopBox!: Node;
  /**
   * A caught fly moves from here to the tip, so the children left are the flies still to be eaten.
   */
  enemyLayer!: Node;
  eyesBall!: Node[];
  /** What the frog says after a meal. */
  shi!: Prefab;
  shiLayer!: Node;
  /** The sparkle in which a burp ends. */
  armature!: Node;
  eatSound!: Sound;
  shiSound!: Sound;
  qingwaBody!: Node;
  /** Grows with every fly. */
  waist!: Node;
  /** The dots that show where a shot would go. */
  aim!: Node;
  guide!: Node;
  /** The lily pad under the frog, and the water that closes over both. */
  pad!: Node;
  flood!: Node;
  private readonly shetouMin = 60;
  private readonly shetouMax = 500;
  /**
   * Units per second: the way from 60 to 500 takes about 0.15 seconds.
   */
  private readonly shetouSpeed = 3000;
  private readonly rotaSpeed = 90;
  private readonly shetouRotateMax = 45;
  /** 1 on the way out, −1 on the way back, 0 while it sweeps. */
  private shetouDirY = 0;
  private shetouRotateDir = 1;
  /**
   * True from the touch until rest(), which blocks a second shot and hides the aiming dots.
   */
  private isStretch = false;
  private isEatting = false;
  /**
   * True while a fly is being swallowed; update() then leaves the tongue's length to the tween.
   */
  private isResetting = false;

  override onLoad() {
    // Catching flies depends on overlap checks, so they are switched on before the level starts.
    overlap.on = true;
  }

  override start() {
    this.initGame();
  }

  initGame() {
    // Drops this object's earlier listeners, so that running the method again does not make one
    // touch count twice.
    this.node.off({ target: this });
    listen(this, this.node, { start: () => this.onTouchStart() });
    this.resetSheTou();
    for (const fly of this.enemyLayer.children) {
      fly.get(Wenzi)!.onCollisionEnter = (other, own) => this.onCollisionEnter(other, own);
    }
  }

  override onTouchStart() {
    if (this.isStretch || !this.isGame) return;
    this.onClickSound();
    this.guide.active = false;
    this.isStretch = true;
    this.shetouDirY = 1;
  }

  override update(seconds: number) {
    if (this.isGame && !this.isResetting) this.shetouDirY ? this.stretch(seconds) : this.sweep(seconds);
    // Done in every frame, even during swallowing, because the tween changes the height without
    // moving the tip.
    this.shetouTopBox.y = this.shetou.height;
    this.aim.active = !this.isStretch;
  }

  onCollisionEnter(_tip: OverlapShape, own: OverlapShape) {
    const fly = own.node;
    fly.get(ClipPlayer)!.stop();
    // A fly that has been caught must not report the tip again while it rides on it.
    own.enabled = false;
    fly.moveTo(this.shetouTopBox);
    fly.position = { x: 0, y: 0 };
    this.isEatting = true;
    this.onEatSound();
  }

  /**
   * Without a catch the tongue goes straight to rest(). With one it starts from length 0 and grows
   * back to its minimum before rest() allows the next shot.
   */
  resetSheTou(hasCaught = false) {
    if (this.isResetting) return;
    this.isResetting = true;
    this.shetouTopBox.destroyChildren();
    if (!hasCaught) return this.rest();
    this.shetou.height = 0;
    squash(this.qingwaBody);
    tween(this.waist).by(0.3, { scaleX: 0.06, scaleY: 0.03 });
    this.after(0.3, () => this.burp());
    // Returns without rest(), so isStretch and isResetting stay true and the frog takes no more
    // shots after the last fly.
    if (!this.enemyLayer.children.length) return this.sink();
    tween(this.shetou)
      .to(0.3, { height: this.shetouMin })
      .call(() => this.rest());
  }

  onEatSound() {
    audio.effect(this.eatSound);
  }

  onShiSound() {
    audio.effect(this.shiSound);
  }

  /**
   * At 60 frames a second a step is 50: 60, 110 and so on to 460, then 510 is cut to 500 and the
   * direction turns. An empty tongue stops when it would fall below 60; one with a fly goes on
   * until it would fall below 0, so the fly reaches the mouth.
   */
  private stretch(seconds: number) {
    const length = this.shetou.height + this.shetouSpeed * seconds * this.shetouDirY;
    if (length > this.shetouMax || this.isEatting) this.shetouDirY = -1;
    if (length < (this.isEatting ? 0 : this.shetouMin)) this.resetSheTou(this.isEatting);
    else this.shetou.height = Math.min(length, this.shetouMax);
  }

  private sweep(seconds: number) {
    const { shetou } = this;
    shetou.angle += this.rotaSpeed * seconds * this.shetouRotateDir;
    if (Math.abs(shetou.angle) > this.shetouRotateMax) {
      // Set back to the limit before the turn, say from 46 to 45. Otherwise a short next frame
      // could still be past the limit and turn the sweep outward again.
      shetou.angle = this.shetouRotateMax * this.shetouRotateDir;
      this.shetouRotateDir *= -1;
    }
    for (const pupil of this.eyesBall) pupil.position = along(shetou.angle, GLANCE);
  }

  private rest() {
    this.shetou.height = this.shetouMin;
    this.shetouDirY = 0;
    this.isStretch = this.isEatting = this.isResetting = false;
  }

  private burp() {
    this.onShiSound();
    // Switched off first, so that turning it on at the end of this burp starts the sparkle afresh.
    this.armature.active = false;
    const burp = this.shiLayer.addChild(instantiate(this.shi));
    tween(burp)
      .to(0.3, { y: -50 })
      .call(() => void (this.armature.active = true))
      .to(0.3, { opacity: 0 })
      .remove();
  }

  /** One fly too many: the lily pad goes down, and only the eyes stay up. */
  private sink() {
    // The last burp comes 0.1 seconds before the splash, and the larger layer makes it bigger than
    // the others.
    this.shiLayer.scale = 1.3;
    this.after(0.4, () => {
      this.onShiSound();
      burst(this.node, 'water', this.qingwaBody.toSpaceOf(this.node), { amount: 40, speed: 700 });
      tween(this.pad).to(0.5, { scale: 0.75, opacity: 70 });
      tween(this.flood).to(0.5, { scale: 1, opacity: 255 });
    });
    // Equals the 0.4 seconds of waiting plus the 0.5 of the sinking tweens.
    this.gameRight(0.9);
  }
}

const { at, arc, curve, disc, edged, oval, star, times } = paint;
/**
 * The outline starts in the middle and follows 335 degrees of a circle, which leaves a notch of 25
 * degrees.
 */
const lilyPad = (size: number) =>
  edged({ color: '#5FB878', points: [{ x: 0, y: 0 }, ...arc(0, 0, size, size, -50, 285)] });
const lily = [edged(star(0, 0, 120, '#FFD3DF', 8), star(0, 0, 76, white, 8)), disc(0, 0, 26, sun)];
const pond = painting('pond', {}, [
  [
    [0, -320, 250],
    [0, -320, 300],
    [-300, 400, 130],
    [330, -200, 110],
    [60, 160, 50],
    [60, 160, 85],
  ].map(([x, y, size]) => curve('#B5E6F2', 6, arc(x!, y!, size!, size!, 0, 360))),
  [
    [-330, -190, 70, 80],
    [340, -200, 66, 200],
    [-300, 400, 90, 10],
    [350, 560, 120, 140],
    [-340, -560, 130, 120],
    [330, -480, 84, 250],
    [-460, 100, 80, 0],
    [470, 120, 70, 60],
  ].map(([x, y, size, angle]) => at(x!, y!, lilyPad(size!), 1, angle)),
  at(-300, 400, lily),
  at(325, -470, lily),
]);
const pad = painting('pad', { y: -320, angle: -30 }, [oval(8, -12, 420, 420, `${ink}18`), lilyPad(205)]);
/**
 * Scale and opacity are the starting values from which sink() closes the water over the pad.
 */
const flood = painting('flood', { y: -228, scale: 0.4, opacity: 0 }, [
  oval(0, 0, 480, 300, '#8AD3E8D8'),
  [0, 60].map(more => curve('#D9F5FB', 7, arc(0, 0, 240 + more, 150 + more * 0.6, 0, 360))),
]);

/** Each fly's angle and distance from the frog's mouth. */
const FLIES = [
  [38, 350],
  [19, 440],
  [0, 330],
  [-19, 450],
  [-39, 370],
] as const;
/**
 * Flies and tongue share one origin, so a fly's distance compares directly with the tongue's
 * length; the farthest, at 450, is within the reach of 500.
 */
const flies = node(
  'flies',
  {},
  ...FLIES.map(([angle, distance], i) =>
    picture(
      `fly ${i}`,
      'pond-fly',
      along(angle, distance),
      part(OverlapCircle, { radius: 30 }),
      part(Wenzi),
      swaying(12, 0.3 + i / 25),
    ),
  ),
);
/**
 * The overlap box is larger than the drawn tip. Its height of 110 also exceeds a step of 50 at 60
 * frames a second, so the tip does not leap over a fly.
 */
const tip = shape(
  'tip',
  { width: 46, height: 50 },
  { form: 'circle', fill: pink, line: ink, lineWidth: 5 },
  part(OverlapBox, { width: 60, height: 110 }),
);
/**
 * Nine dots from 115 to 467, shrinking from 13 to 8.2. As children of the tongue they turn with
 * it.
 */
const aim = painting(
  'aim',
  {},
  times(9, i => disc(0, 115 + i * 44, 13 - i * 0.6, white)),
);
/**
 * Anchored at its lower end, so a greater height lengthens it away from the mouth.
 */
const tongue = shape(
  'tongue',
  { width: 30, height: 60, anchorY: 0 },
  { fill: pink, line: ink, lineWidth: 5, radius: 12 },
  aim,
  tip,
);
const pupils = ['left', 'right'].map(side => shape(`${side} pupil`, square(0, 0, 26), { form: 'circle', fill: ink }));
const frog = picture(
  'frog',
  'frog-from-above',
  { y: -108 },
  ...pupils.map((pupil, i) => node('eye', { x: i ? 50 : -50, y: 86 }, pupil)),
);
/**
 * A node of its own, so the lasting growth from meals does not mix with the brief squash of the
 * frog inside.
 */
const waist = node('waist', {}, frog);
// a burp moves down in here, which is up and away from the mouth
const burps = node('burps', { x: 165, y: 10, angle: 160 });
/**
 * Turned by -170 inside a layer turned by 160, so the word ends up tilted by just -10 degrees.
 */
const burp = label('burp', '嗝～', { angle: -170 }, { size: 48, outline: { color: white, width: 8 } });
const guide = guideHand('guide', { x: 60, y: -330, active: true });
const sparkle = particles('sparkle', 'stars', { x: 182, y: 57, active: false }, { amount: 7, speed: 200, size: 28 });

export default level(
  vantu_kel_level_166,
  '帮小青蛙吃饱。',
  {
    shetou: tongue,
    shetouTopBox: tip,
    enemyLayer: flies,
    eyesBall: pupils,
    shi: new Prefab(burp),
    shiLayer: burps,
    armature: sparkle,
    eatSound: sound('pop'),
    shiSound: sound('water-plop'),
    qingwaBody: frog,
    waist,
    aim,
    guide,
    pad,
    flood,
  },
  veil('water', '#8AD3E8'),
  pond,
  pad,
  node('hunt', { y: -190, scale: 1.15 }, tongue, flies, waist, flood, burps, sparkle),
  guide,
  rightMark({ y: 130 }),
);

/**
 * Waits for the sweep to line up with a fly, then allows 0.8 seconds for the shot and the
 * swallowing before the next. Touches are heard on the whole level, so tapping the frog is enough.
 */
export const solve = FLIES.flatMap(([, distance], i) => [
  until(near(pointOn('tongue', 0, distance), `fly ${i}`, 14)),
  tap('frog'),
  wait(0.8),
]);
