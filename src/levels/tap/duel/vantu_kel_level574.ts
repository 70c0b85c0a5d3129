/*
 * Stages a boxing match in which the crown marks the fighter the player controls. Dropping the
 * crown on a fighter's zone sets controlNum, which the walk buttons and the punch button obey. A
 * punch pushes the fighter's collider forward for a moment; the overlap reaches its HitSensor,
 * which passes a valid hit to smallHits or bigHits. A knockout is judged in onBtn: it wins if the
 * big fighter has the crown, otherwise lose shows the wrong mark and init sets the fight up again.
 */
import {
  audio,
  burst,
  Component,
  instantiate,
  label,
  type Node,
  node,
  OverlapBox,
  overlap,
  type Picture,
  type Point,
  part,
  pics,
  picture,
  point,
  type Sound,
  Sprite,
  screen,
  shape,
  sound,
  type Touch,
  tween,
} from '#engine';
import { clicks, follow, listen } from '#gestures';
import { level, NumberedLevel } from '#level';
import { friend } from '#puppet';
import {
  beckoning,
  blue,
  coral,
  ink,
  paint,
  painting,
  patterned,
  pressable,
  square,
  sun,
  WINDOW,
  white,
  wood,
} from '#scenery';
import { drag, hold, repeat, tap, wait } from '#solving';

const SMALL = 1;
const BIG = 2;
/** The marker's index in `bagArray` and in `holdArr`. */
const MARKER = 2;
/** Px a frame. */
const STEP = 4;
/**
 * The colliders are 160 wide, so a punch lands when the fighters are less than 160 + 150 = 310
 * apart. They start 420 apart, so one has to walk first.
 */
const PUNCH_REACH = 150;
const PUNCH_SECONDS = 0.2;
const HITS_UNTIL_COUNTER = 3;
/** A marker this far above a zone is still on it. */
const HEADROOM = 150;
/**
 * Used both to build the small fighter's body and to put it back in lose.
 */
const PICTURE_HOME = { x: -103, y: 0 };

/** Reports that its fighter's punch has landed. */
abstract class HitSensor extends Component {
  /** True once a hit of the current punch has been counted. */
  isCheck = false;
  touched = () => {};

  onCollisionEnter() {
    if (!this.isCheck) this.touched();
  }

  onCollisionExit() {
    this.isCheck = false;
  }
}

class WomanHitSensor extends HitSensor {}
class TrabeculaHitSensor extends HitSensor {}

/** The small inflatable can't win this fight. Whoever wears the crown is the player: put it on the big one. */
export class vantu_kel_level574 extends NumberedLevel {
  /** The drop zones over the big and the small fighter, and the marker. */
  bagArray!: Node[];
  woman!: Node;
  /** Standing, punching, knocked out. */
  womanSpriteFrame!: Picture[];
  trabecula!: Node;
  trabeculaSpriteFrame!: Picture[];
  /** The buttons that walk left and right. */
  moveArry!: Node[];
  fallAudio!: Sound;
  private controlNum = SMALL;
  private hitNum = 0;
  /**
   * Left, then right; the marker's entry appears at its first touch, and until then it reads as
   * undefined.
   */
  private holdArr = [false, false];
  private isHold = false;
  /** True from the wrong mark until the reset. */
  private isInit = false;
  /** True from a knockout until the reset. */
  private isDown = false;
  private readonly punching = new Set<Node>();
  /**
   * Positions relative to the parent, as they were at load; init and dropMarker go back to them.
   */
  private readonly homes = new Map<Node, Point>();
  private sensors: HitSensor[] = [];

  private get marker() {
    return this.bagArray[MARKER]!;
  }

  private get controlled() {
    return this.controlNum === BIG ? this.trabecula : this.woman;
  }

  override onLoad() {
    // The index doubles as the place in holdArr: 0 is left, 1 right and 2 the marker.
    for (const [index, control] of [...this.moveArry, this.marker].entries()) this.setUpTouch(control, index);
    for (const thing of [this.woman, this.trabecula, this.marker]) this.homes.set(thing, thing.position);
    this.sensors = [
      this.sense(this.woman.addComponent(WomanHitSensor), () => this.smallHits()),
      this.sense(this.trabecula.addComponent(TrabeculaHitSensor), () => this.bigHits()),
    ];
    overlap.on = true;
  }

  override onDisable() {
    overlap.on = false;
  }

  override takesMoves() {
    return !this.isEnd && !this.isInit;
  }

  /** Fighters who stand too close can't walk either way. */
  override update(seconds: number) {
    super.update(seconds);
    if (this.isEnd || !this.isHold) return;
    // Holding the crown sets isHold too, but neither walking entry, so the step is then 0.
    const x = this.controlled.x + (this.holdArr[0] ? -STEP : this.holdArr[1] ? STEP : 0);
    // Walking stops at 360 / 2 - 4 = 176 px apart. That is still more than the 160 at which the
    // resting colliders would meet, so a punch starts a new overlap.
    const hasRoom = this.trabecula.x - this.woman.x > this.trabecula.width / 2 - STEP;
    if (hasRoom && Math.abs(x) <= screen.visible.width / 2) this.controlled.x = x;
  }

  jumpBtn() {
    if (this.controlNum === BIG) return this.jumpBtn2();
    // Once the third hit is in, the knockout is judged when this punch ends, whether or not the
    // big fighter's sensor has reported the counter-punch.
    this.punch(this.woman, PUNCH_REACH, () => {
      if (this.hitNum >= HITS_UNTIL_COUNTER) this.onBtn();
    });
  }

  jumpBtn2() {
    this.punch(this.trabecula, -PUNCH_REACH);
  }

  override init() {
    this.isInit = this.isDown = this.isHold = false;
    this.hitNum = 0;
    this.holdArr = [false, false];
    this.checkSensors(false);
    // Comes before the positions are restored, because the crown's home is measured from the
    // fighter who wears it.
    this.giveControl(SMALL);
    for (const [thing, home] of this.homes) thing.position = home;
    for (const control of [...this.moveArry, this.marker]) control.scale = 1;
    this.pose(this.woman, 0);
    for (const piece of this.woman.children) piece.opacity = 255;
  }

  private setUpTouch(control: Node, index: number) {
    const start = () => {
      // One control at a time: a second finger is refused while another control is held.
      if (!this.takesMoves() || this.isHold) return;
      this.isHold = this.holdArr[index] = true;
      tween(control).to(0.1, { scale: 1.05 });
    };
    const move = (touch: Touch) => {
      if (!this.takesMoves() || index !== MARKER || !this.holdArr[MARKER]) return;
      follow(control, touch, { offStage: true });
      control.scale = this.zoneUnderMarker() === 0 ? 1.3 : 1.05;
    };
    const lift = () => {
      // A lift during the reset does nothing here; init clears the hold and restores the scale.
      if (!this.takesMoves()) return;
      this.clickMusic();
      tween(control).to(0.1, { scale: 1 });
      this.isHold = this.holdArr[index] = false;
      if (index === MARKER) this.dropMarker();
    };
    listen(this, control, { start, move, lift });
  }

  /**
   * The crown hangs on a fighter, so its place is first converted to the level's space, where the
   * zones are. HEADROOM stretches a zone upwards only: for the right zone y may run from -335 to
   * 425 instead of 275, and x from 5 to 395. The result is -1 off both zones.
   */
  private zoneUnderMarker() {
    const { marker } = this;
    const { x, y } = marker.toSpaceOf(this.node);
    return this.bagArray.findIndex(
      zone =>
        zone !== marker &&
        Math.abs(x - zone.x) < (marker.width + zone.width) / 2 &&
        Math.abs(y - zone.y - HEADROOM / 2) < (marker.height + zone.height + HEADROOM) / 2,
    );
  }

  /**
   * Off both zones the crown returns to its present wearer. The parent changes before the
   * position, since the home of y 205 is 95 in the level on the small fighter but 255 on the big
   * one.
   */
  private dropMarker() {
    const zone = this.zoneUnderMarker();
    if (zone >= 0) this.giveControl(zone === 0 ? BIG : SMALL);
    this.marker.position = this.homes.get(this.marker)!;
    if (zone === 0) burst(this.node, 'stars', this.marker.toSpaceOf(this.node));
  }

  private giveControl(fighter: number) {
    this.controlNum = fighter;
    this.controlled.addChild(this.marker);
  }

  private sense(sensor: HitSensor, hits: () => void) {
    sensor.touched = () => {
      // Both fighters have a sensor, and one overlap can reach both, so the sensor of the fighter
      // who isn't punching has to ignore it.
      if (!this.punching.has(sensor.node)) return;
      // Set before the hit is handled, so that further entries are ignored until the overlap or
      // the punch ends.
      this.checkSensors(true);
      hits();
    };
    return sensor;
  }

  private checkSensors(isCheck: boolean) {
    for (const sensor of this.sensors) sensor.isCheck = isCheck;
  }

  private pose(fighter: Node, frame: number) {
    const frames = fighter === this.woman ? this.womanSpriteFrame : this.trabeculaSpriteFrame;
    // Relies on the body picture being each fighter's first child, as onBtn does.
    fighter.child(0)!.get(Sprite)!.picture = frames[frame]!;
  }

  /**
   * Holds the collider out by reach for 0.2 seconds, then undoes it. The callback then comes last,
   * after the standing picture is back, so a knocked-out picture set by onBtn isn't overwritten. A
   * fighter in mid-punch can't start another, and nobody can after a knockout.
   */
  private punch(fighter: Node, reach: number, then = () => {}) {
    if (!this.takesMoves() || this.isDown || this.punching.has(fighter)) return;
    const collider = fighter.get(OverlapBox)!;
    this.punching.add(fighter);
    collider.offset = { x: reach, y: 0 };
    this.pose(fighter, 1);
    this.clickMusic();
    this.after(PUNCH_SECONDS, () => {
      this.pose(fighter, 0);
      this.punching.delete(fighter);
      collider.offset = { x: 0, y: 0 };
      this.checkSensors(false);
      then();
    });
  }

  /**
   * The first two hits only show damage. The third also starts the big fighter's counter-punch,
   * through jumpBtn2, because control stays with the small one.
   */
  private smallHits() {
    this.productLabel(BIG);
    if (++this.hitNum !== HITS_UNTIL_COUNTER) return;
    this.productLabel(SMALL);
    this.jumpBtn2();
  }

  private bigHits() {
    this.productLabel(SMALL);
    this.onBtn();
  }

  /** Shows the damage over the fighter who was hit. */
  productLabel(kind: number) {
    const [fighter, damage] = kind === BIG ? [this.trabecula, '-1'] : [this.woman, '-9999'];
    const place = { x: fighter.x, y: 150, color: '#FF0000', opacity: 0 } as const;
    const number = this.node.addChild(
      instantiate(label('blood', damage, place, { size: 60, outline: { color: white, width: 6 } })),
    );
    // The shake adds up to 5 - 10 + 5 = 0, so the fighter ends at its old height.
    tween(fighter).by(0.05, { y: 5 }).by(0.1, { y: -10 }).by(0.05, { y: 5 });
    tween(number).to(0.1, { opacity: 255 });
    tween(number).by(0.5, { y: 150 }).remove();
  }

  /** Judges a knockout: the small fighter whizzes off like a balloon, which wins if the player is the big one. */
  onBtn() {
    // The counter-punch and the end of the small fighter's punch can both call this for one
    // knockout; the first call counts.
    if (this.isDown) return;
    this.isDown = true;
    // Has to precede the isEnd checks below, which choose what flies, which burst shows and how
    // the scene ends.
    if (this.controlNum === BIG) this.decideWin();
    this.isHold = false;
    this.pose(this.woman, 2);
    audio.effect(this.fallAudio);
    const at = this.woman.position;
    // On a win the whole fighter flies away; on a loss just the body does, so that lose can put it
    // back.
    const flier = this.isEnd ? this.woman : this.woman.child(0)!;
    burst(this.node, this.isEnd ? 'confetti' : 'dust', at);
    // neither crown nor shadow waits for her return
    if (!this.isEnd) for (const piece of this.woman.children) piece.opacity = piece === flier ? 255 : 0;
    tween(flier).to(0.2, { scale: 0 });
    tween(flier).by(0.3, { angle: 720 });
    tween(flier)
      .to(0.45, point.add(flier.position, { x: -200, y: 300 }))
      .call(() => (this.isEnd ? this.playRightAction() : this.lose(flier, at)));
  }

  private lose(body: Node, at: Point) {
    // The body goes home unseen, at opacity 0, until init shows the fighter's pieces again 0.6
    // seconds later.
    Object.assign(body, PICTURE_HOME, { opacity: 0, scale: 1, angle: 0 });
    this.isInit = true;
    this.playWrongAction(this.node, at);
    this.after(0.6, () => this.init());
  }
}

const { block, edged, line, outlined, oval, polygon } = paint;
const EDGE = WINDOW.width / 2;
/** So far left that the big fighter's tag hardly ever hides the referee's face. */
const SEAT = -155;
const highChair = [
  [0, 1, 2, 3].map(i => edged(block(SEAT, -90 + i * 56, 90, 12, wood))),
  edged(block(SEAT - 45, -140, 14, 260, wood), block(SEAT + 45, -140, 14, 260, wood)),
  edged(block(SEAT, 112, 150, 22, wood, 8)),
];
const ring = painting('ring', {}, [
  highChair,
  ([coral, white, blue] as const).map((color, i) => edged(block(0, 40 - i * 62, WINDOW.width, 12, color, 6))),
  edged(
    block(0, -310, WINDOW.width, 180, '#EAF4FA'),
    block(0, -WINDOW.height / 2, WINDOW.width, WINDOW.height / 2 - 310, '#6F8FC4'),
  ),
  paint.bothSides(edged(block(345, -150, 40, 240, '#F2A79B', 16))),
  oval(0, -225, 420, 110, '#D3E8F5'),
  line(white, 8, -EDGE, -322, EDGE, -322),
]);
const referee = friend(
  'referee',
  { animal: 'duck', wears: 'referee', feels: 'sweat', reacts: true },
  { x: SEAT, y: 130, size: 260 },
);
/**
 * The bobbing belongs to the inner node, which leaves the outer one's position and scale to the
 * touch code.
 */
const marker = node(
  'crown',
  { y: 205, width: 130, height: 150 },
  node(
    'bobbing',
    {},
    beckoning(0.08, 1.2),
    picture('gold', 'crown', square(0, -14, 124)),
    shape(
      'tag',
      { y: 70, width: 112, height: 52 },
      { fill: white, line: ink, radius: 26 },
      label('you', '玩家', {}, { size: 32 }),
    ),
  ),
);
/**
 * Builds a new box for each fighter, because punch shifts one fighter's offset at a time.
 */
const collider = () => part(OverlapBox, { width: 160, height: 500 });
const shadow = (y: number, width: number) => painting('shadow', { y, zIndex: -1 }, paint.shade(width));
const woman = node(
  'small fighter',
  { x: -220, y: -110, width: 160, height: 300 },
  collider(),
  picture('body', 'blow-up-bantam-stands', { ...PICTURE_HOME, width: 300, height: 300, anchorX: 0 }),
  shadow(-142, 190),
  marker,
);
/** His width keeps the colliders apart, so a punch lands even from the closest stand. */
const trabecula = node(
  'big fighter',
  { x: 200, y: 50, width: 360, height: 460 },
  collider(),
  picture('body', 'blow-up-bull-stands', { y: -80, width: 500, height: 460 }),
  shadow(-300, 300),
);
/**
 * The zone over the big fighter has to come first, since dropMarker reads index 0 as BIG. The
 * zones stay put when the fighters walk.
 */
const zones = [
  node('right zone', { x: 200, y: -30, width: 260, height: 460 }),
  node('left zone', { x: -220, y: -110, width: 160, height: 300 }),
];
const walkButton = (name: string, x: number, side: number) =>
  pressable(
    name,
    square(x, -410, 124),
    {},
    painting('arrow', { scaleX: side }, outlined(polygon(blue, -18, 28, -18, -28, 30, 0))),
  );
const moveArry = [walkButton('left', -250, -1), walkButton('right', -95, 1)];

export default level(
  vantu_kel_level574,
  '对手太强，怎么才能赢？',
  {
    bagArray: [...zones, marker],
    woman,
    womanSpriteFrame: pics('blow-up-bantam-stands', 'blow-up-bantam-punches', 'blow-up-bantam-dazed'),
    trabecula,
    trabeculaSpriteFrame: pics('blow-up-bull-stands', 'blow-up-bull-punches'),
    moveArry,
    fallAudio: sound('boing'),
  },
  patterned({ variant: 6 }),
  ring,
  referee,
  ...zones,
  trabecula,
  woman,
  ...moveArry,
  pressable(
    'punch',
    { x: 205, y: -410, width: 220, height: 124 },
    { fill: sun },
    picture('glove', 'boxing-glove', square(0, 0, 96)),
    clicks(vantu_kel_level574, 'jumpBtn'),
  ),
);

/**
 * At 60 frames a second, 0.6 seconds make 36 steps of 4 px, so the gap shrinks from 420 to 276,
 * within the punch's 310.
 */
export const solve = [wait(1), drag('crown', { to: 'right zone' }), hold('left', 0.6), tap('punch')];
/**
 * The 0.3 second wait outlasts the 0.2 second punch; a tap during a punch would be refused.
 */
export const wrong = [hold('right', 0.6), repeat(HITS_UNTIL_COUNTER, tap('punch'), wait(0.3))];
