import {
  audio,
  backOut,
  box,
  burst,
  clamp,
  cubicIn,
  instantiate,
  type Node,
  type Point,
  point,
  sound,
  type Touch,
  tween,
} from '#engine';
import { shake } from '#gestures';
import {
  clearest,
  LINE_TAG,
  pin,
  pinUp,
  placeForMark,
  pointsOn,
  shakeSigns,
  vantu_kel_level_soundcow_base,
} from '#lines';
import { Body, type Collider, type Contact } from '#physics';
import { edgesAlong, lengthOf } from '#polygons';
import { hush, ink, paint, painting, speakUp, white } from '#scenery';
import { Gaze } from './calf';
import { Hazard } from './Hazard';
import { Tag } from './tags';

/** The calf shuts its eyes while a hazard moves within so many px of its head. */
const DUCKING_DISTANCE = 190;
const HEAD: Point = { x: 0, y: 90 };
/** A finger this close to its head has touched the calf. */
const PETTING_DISTANCE = 80;
const NECK: Point = { x: 0, y: 50 };
/** Seconds without any danger after which the calf gets cheeky. */
const RELIEF = 0.6;
/** Seconds for which words about the tape stand after the stroke. */
const READING = 2;
/** The same for those at the end of the ink once the hazards are on their way. */
const GLANCE = 1;
/** Within so many px of a hazard it speaks itself. */
const EARSHOT = 230;
/** How far above the end of the ink it stands, clear of the line and the finger. */
const WORD_HEIGHT = 58;
/** How far from the middle it may reach. */
const WORD_REACH = 350;
/** A stroke that begins in the tape by less is as good as free. */
const HAIR = 25;
/** What of the calf must stay in sight, from its feet up. */
const CALF = { width: 150, height: 170 };
/** A line below this length protects nobody, so whoever began with one should know that more can be drawn. */
const STUB = 60;
/** The places that the cross of a loss may take, with the words below it. */
const CROSS_PLACES = [280, 170, 60, -50, -160, -270, -390].flatMap(y => [-280, -140, 0, 140, 280].map(x => ({ x, y })));
const CROSS = { width: 150, height: 150 };
/** The top of the room for bubbles. */
const BUBBLE_TOP = 345;
/** The skeleton's track for what the hazards leave on the calf. */
const MESS_TRACK = 1;

const voice = { glad: sound('calf-glad'), sad: sound('calf-sad') };
const pop = sound('pop');

/** The calf must get through the countdown without being touched by anything but the ground and planks. */
export class CalfRescue extends vantu_kel_level_soundcow_base {
  /** Who speaks for the hazards doesn't set off with them. */
  protected speakersStay = false;
  /** The parent of all hazards. */
  hazardLayer!: Node;
  /** They say where nothing can be drawn. */
  signs!: Node[];
  /** All that shows where one may draw, which goes at the win. */
  borders!: Node[];
  /** The words that stand where a line is stopped. */
  refusal!: Node;
  /** What a hazard says when a line is stopped beside it. */
  protest!: Node;
  /** What the calf says when a tap has set the scene going. */
  plea!: Node;
  /** Why the calf was hit: after a line was in a hazard's way, and after none was. */
  passed = '';
  missed = '';
  /** They fly off at the first line. */
  balloons!: Node[];
  /** They pop up at the win. */
  rewards!: Node[];
  /** Seconds from the win to the first reward, which the hazards need to get there. */
  protected rewardDelay = 0.4;
  /** Where the hazards leap at the win, to turn into the rewards. */
  lastStop: Point | null = null;
  /** Where the cross of a loss stands, if not above the calf. */
  lossAt: Point | null = null;
  /** Where the finger draws. */
  private penTip: Point | null = null;
  private isDrawing = false;
  /** The finger has touched the calf where nothing can be drawn, and hasn't left it. */
  private isPetting = false;
  /** Where the finger came down. */
  private pressedAt: Point = { x: 0, y: 0 };
  /** Holds the beginning of the stroke that is being drawn. */
  private firstPin!: Node;

  /** Seconds since the last hazard has moved. */
  private calmFor = 0;

  /** Before this frame's physics step: a line drawn across the calf shoves it into the air. */
  private calfStoodAt: Point = { x: 0, y: 0 };

  protected get calf() {
    return this.actors[0]!;
  }

  /** Points on what no words should hide: around the calf, and along the lines. */
  protected get inSight(): Point[] {
    const { x, y } = this.calfStoodAt;
    const corners = box.corners(box.centredOn({ x, y: y + CALF.height / 2 }, CALF));
    return pointsOn([[...corners, corners[0]!], ...this.strokes]);
  }

  private get hazards() {
    return this.hazardLayer.getAll(Hazard).filter(({ node }) => node.active);
  }

  override onLoad() {
    super.onLoad();
    this.lineBodyLayer.index = Number.POSITIVE_INFINITY;
    this.firstPin = this.drawPen.node.addChild(instantiate(pin));
    this.firstPin.active = false;
  }

  protected override genLineBody(points: readonly Point[]) {
    const line = super.genLineBody(points);
    pinUp(line, points);
    return line;
  }

  override onFirstDrawEnd() {
    for (const balloon of this.balloons)
      tween(balloon)
        .by(1.6, { x: balloon.x / 3, y: 700 }, cubicIn)
        .hide();
  }

  override onDrawMoveCallBack(touch: Touch) {
    this.penTip = touch.point;
  }

  override onDrawEndCallBack(touch: Touch) {
    super.onDrawEndCallBack(touch);
    // from now on nothing may cover the lines and what runs towards them
    this.refusal.zIndex = this.protest.zIndex = 0;
    this.penTip = null;
    audio.effect(pop);
  }

  override onDrawFailCallBack() {
    this.penTip = null;
  }

  override onTouchStart(touch: Touch) {
    this.isDrawing = true;
    this.pressedAt = touch.point;
    // a new line must be seen at once
    hush(this.refusal, this.protest, this.plea);
    super.onTouchStart(touch);
    const { node } = this.calf;
    this.isPetting = this.isHeldBack && point.distance(touch.point, node.toWorld(HEAD)) < PETTING_DISTANCE;
    if (this.isPetting) {
      audio.effect(voice.sad);
      shake(node);
    } else if (this.isHeldBack) this.refuse(touch.point);
  }

  override onTouchMove(touch: Touch) {
    const { isHeldBack, lastIsBan } = this;
    const hadInk = this.drawPoints.length > 0;
    super.onTouchMove(touch);
    if (this.isPetting) {
      if (point.distance(this.pressedAt, touch.point) < PETTING_DISTANCE) return;
      this.isPetting = false;
      return this.refuse(touch.point);
    }
    const begins = !hadInk && this.drawPoints.length > 0;
    if (begins && point.distance(this.pressedAt, touch.point) < HAIR) hush(this.refusal, this.protest);
    if ((this.isHeldBack && !isHeldBack) || (this.lastIsBan && !lastIsBan)) this.refuse(touch.point);
  }

  override onTouchEnd(touch: Touch) {
    super.onTouchEnd(touch);
    this.isDrawing = false;
    const { refusal, protest, isFirstDrawEnd } = this;
    if (protest.active && !isFirstDrawEnd && !this.speakersStay) {
      hush(protest);
      this.tell(this.drawPoints.at(-1) ?? touch.point);
    }
    const inkEnd = this.drawPoints.at(-1);
    if (refusal.active && inkEnd) this.tell(inkEnd);
    const isStub = (corners: Point[]) => lengthOf(edgesAlong(corners)) < STUB;
    if (this.isGame && !isFirstDrawEnd && this.strokes.every(isStub)) {
      // words about the tape may stand in its place
      const pause = refusal.active ? GLANCE + 0.25 : 0;
      tween(this.plea).wait(pause).set({ scale: 0.5 }).show().to(0.25, { scale: 1 }, backOut);
    }
    for (const words of [refusal, protest]) {
      if (!words.active) continue;
      words.stopTweens();
      const reading = words === refusal && !isFirstDrawEnd ? GLANCE : READING;
      tween(words).to(0.1, { scale: 1 }).wait(reading).to(0.15, { scale: 0 }).hide();
    }
  }

  /** The edge of the tape lights up, and somebody says why the ink ends. */
  private refuse(at: Point) {
    for (const area of this.polyNodes ?? []) {
      const alarm = area.child('alarm')!;
      alarm.stopTweens();
      tween(alarm).set({ opacity: 255 }).wait(0.3).to(0.6, { opacity: 0 });
    }
    const distanceOf = (node: Node) => point.distance(node.toWorld(), at);
    const [nearest] = [...this.signs].sort((a, b) => distanceOf(a) - distanceOf(b));
    if (nearest) shakeSigns(nearest);
    if (!this.getTouchPointIsBan(at)) return;
    const speaker = this.isFirstDrawEnd && this.speakerAt(at);
    speaker ? this.object(speaker) : this.tell(this.drawPoints.at(-1) ?? at);
  }

  /** The head of who minds a line at this point of the world. */
  protected speakerAt(at: Point): Point | null {
    const hazard = this.hazards.find(({ node }) => point.distance(node.toWorld(), at) < EARSHOT);
    return hazard ? this.headOf(hazard) : null;
  }

  /** Words where the ink ends, for as long as the finger is down. */
  private tell(inkEnd: Point) {
    const { refusal } = this;
    const { x, y } = refusal.parent!.fromWorld(inkEnd);
    const size = { width: refusal.child('words')!.width, height: WORD_HEIGHT };
    const reach = WORD_REACH - size.width / 2;
    const aside = size.width / 2 + WORD_HEIGHT / 2;
    const places = [
      { x, y: y + WORD_HEIGHT },
      { x: x + aside, y },
      { x: x - aside, y },
      { x, y: y - WORD_HEIGHT },
      { x, y: y + 3 * WORD_HEIGHT },
    ].map(place => ({ x: clamp(place.x, -reach, reach), y: place.y }));
    const stroke = this.drawPoints.map(each => this.node.fromWorld(each));
    const inSight = [...this.inSight, ...(stroke.length ? pointsOn([stroke]) : [])];
    refusal.position = clearest(places, place => [box.centredOn(place, size)], inSight);
    this.keepSaying(refusal);
  }

  /** Until the finger lifts. */
  private keepSaying(words: Node) {
    if (words.active) return;
    speakUp(words, Number.POSITIVE_INFINITY);
    // from now on, and not from the next frame: a quick tap lifts before that, and they would stay for good
    words.active = true;
  }

  /** The bubble stands above the speaker, or beside who is high up. */
  private object(head: Point) {
    const { protest } = this;
    const { width, height } = protest;
    const { x, y } = protest.parent!.fromWorld(head);
    const reach = WORD_REACH - width / 2;
    const side = x < 0 ? 1 : -1;
    const above = { x: clamp(x, -reach, reach), y: y + 40 + height / 2 };
    const isBeside = above.y > BUBBLE_TOP;
    protest.position = isBeside ? { x: x + side * (100 + width / 2), y: y - height / 2 } : above;
    Object.assign(
      protest.child('tail')!,
      isBeside
        ? { x: side * (4 - width / 2), y: 0, angle: side * -90 }
        : { x: clamp(x - above.x, 60 - width / 2, width / 2 - 60), y: -height / 2, angle: 0 },
    );
    this.keepSaying(protest);
  }

  /** The top of who speaks for a hazard, in the world. */
  protected headOf({ node }: Hazard): Point {
    return point.add(node.toWorld(), { x: 0, y: node.height / 2 });
  }

  override update(seconds: number) {
    super.update(seconds);
    // a line may pass under the calf, but one to trace must stay in sight
    const call = this.helpNode.child('call');
    if (call) call.opacity = this.penTip ? 90 : 255;
    const [begin] = this.isDrawing ? this.drawPoints : [];
    this.firstPin.active = !!begin;
    if (begin) this.firstPin.position = this.drawPen.node.fromWorld(begin);
    this.calfStoodAt = this.lineBreakObjs[0]!.node.position;
    const isCalm = !this.isFirstDrawEnd && !this.hazards.some(each => each.isThreat);
    this.calmFor = isCalm ? this.calmFor + seconds : 0;
    if (this.isGame) this.watchOut();
  }

  override onTimeEnd() {
    this.gameRight(1);
    this.calf.set(0, 'happy', true);
    this.helpNode.active = false;
    hush(this.plea);
    audio.effect(voice.glad);
    burst(this.node, 'hearts', this.calf.node.toSpaceOf(this.node, { x: 0, y: 150 }));
    for (const border of this.borders) tween(border).to(0.3, { opacity: 0 });
    for (const hazard of this.hazards) this.retire(hazard);
    for (const [i, reward] of this.rewards.entries()) {
      tween(reward)
        .set({ scale: 0 })
        .wait(this.rewardDelay + 0.1 * i)
        .show()
        .to(0.4, { scale: 1 }, backOut);
    }
    this.onDecided(true);
  }

  override onBreakObjBeginContact(_contact: Contact, own: Collider, other: Collider) {
    if (!this.isGame || own.tag !== Tag.calf || other.tag === Tag.harmless) return;
    this.explainLoss(own, other);
    own.enabled = false;
    // without its collider the calf would fall through the ground
    own.node.get(Body)!.kind = 'static';
    own.node.position = this.calfStoodAt;
    this.isGame = false;
    this.calf.set(0, 'die');
    const hazard = other.node.get(Hazard);
    if (other.tag === LINE_TAG) this.advice = '线别碰到小牛！';
    else this.advice ??= this.hazardLayer.getAll(Hazard).some(each => each.hasMetLine) ? this.passed : this.missed;
    const way = hazard ? [...hazard.way, hazard.node.position] : [];
    this.showWay(way);
    this.wrongNode.position = this.placeForCross(way);
    this.showWrong();
    this.helpNode.active = false;
    hush(this.plea);
    audio.effect(voice.sad);
    hazard?.burst();
    if (hazard) this.dress(hazard.mess);
    other.tag === Tag.bomb ? audio.effect(this.bombSound1) : this.playBombSound();
    this.onDecided(false);
  }

  /** Dots tell how the hazard has reached the calf. */
  private showWay(way: Point[]) {
    const dots = way.map(({ x, y }) => [paint.disc(x, y, 13, ink), paint.disc(x, y, 8, white)]);
    const trail = this.node.addChild(instantiate(painting('trail', {}, dots)));
    trail.index = this.hazardLayer.index;
  }

  /** Clear of the calf, the lines and the way of what has hit it; as near as possible to where it stands by itself. */
  private placeForCross(way: Point[]): Point {
    const usual = this.lossAt ?? { x: this.rightNode.x, y: this.calfStoodAt.y + 375 };
    const distanceOf = (place: Point) => point.distance(place, usual);
    const others = [...CROSS_PLACES].sort((a, b) => distanceOf(a) - distanceOf(b));
    return placeForMark([usual, ...others], CROSS, this.advice!, [...this.inSight, ...way]);
  }

  /** Sets `passed` and `missed` where they depend on how the calf was hit, and by what. */
  protected explainLoss(_own: Collider, _other: Collider) {}

  /** What becomes of a hazard at the win: bombs make a party, and wool makes a scarf. */
  protected retire(hazard: Hazard) {
    const { calf, lastStop } = this;
    if (lastStop) return hazard.leapTo(this.node.toWorld(lastStop));
    if (hazard.mess === 'wool') {
      hazard.leapTo(calf.node.toWorld(NECK), () => this.dress('knitted'));
      return;
    }
    hazard.burst();
    if (hazard.mess === 'confetti') this.dress('party');
  }

  /** Puts a mess or a piece of clothing on the calf. */
  protected dress(look: string) {
    this.calf.set(MESS_TRACK, look, true);
  }

  /** For the calf's opponents to react to. */
  protected onDecided(_isWon: boolean) {}

  /** The calf watches the finger, or else the nearest hazard, and ducks when one comes close. */
  private watchOut() {
    const { calf, hazards } = this;
    const head = calf.node.toWorld(HEAD);
    const distanceOf = ({ node }: Hazard) => point.distance(node.toWorld(), head);
    const [nearest] = hazards.sort((a, b) => distanceOf(a) - distanceOf(b));
    calf.node.get(Gaze)!.target = this.penTip ?? (nearest?.node ?? this.lurker)?.toWorld() ?? null;
    const isClose = hazards.some(each => each.isThreat && distanceOf(each) < DUCKING_DISTANCE);
    const mood = isClose ? 'duck' : this.calmFor > RELIEF ? 'tease' : 'scare';
    if (calf.current() !== mood) calf.set(0, mood, true);
  }

  /** What the calf watches while there is no hazard yet. */
  protected get lurker(): Node | null {
    return null;
  }
}
