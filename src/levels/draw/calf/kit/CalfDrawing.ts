import {
  audio,
  backOut,
  box,
  clamp,
  instantiate,
  type Node,
  type Point,
  point,
  sound,
  type Touch,
  tween,
} from '#engine';
import { shake } from '#gestures';
import { STAGE } from '#level';
import { clearest, flareUp, pin, pinUp, pointsOn, shakeSigns, vantu_kel_level_soundcow_base } from '#lines';
import { hush, paint, speakUp } from '#scenery';

export const HEAD: Point = { x: 0, y: 90 };
/** A finger this close to its head has touched the calf. */
const PETTING_DISTANCE = 80;
/** Seconds for which words about the stripes stand after the stroke. */
const READING = 2;
/** The same once the hazards are on their way. */
const GLANCE = 1;
/** How far above the finger they stand if there is room. */
const LIFT = 75;
/** How far from the middle they may reach, and how far a bubble. */
const WORD_REACH = 365;
const BUBBLE_REACH = 350;
const MARGIN = 12;
/** From one place that they may take to the next. */
const WORD_STEP = 30;
/** What of the calf must stay in sight, from its feet up. */
const CALF = { width: 150, height: 170 };
/** A line below this length protects nobody, so whoever began with one should know that more can be drawn. */
const STUB = 60;
/** The top of the room for bubbles. */
const BUBBLE_TOP = 345;

export const voice = { glad: sound('calf-glad'), sad: sound('calf-sad') };
const pop = sound('pop');

/** Drawing with a calf on the stage: lines are pinned up, and somebody says where the ink ends, and why. */
export abstract class CalfDrawing extends vantu_kel_level_soundcow_base {
  /** Whoever speaks for the hazards doesn't set off with them. */
  protected speakersStay = false;
  /** They say where nothing can be drawn. */
  signs!: Node[];
  /** Points all over the air in which a line can be drawn. */
  freePlace!: Point[];
  /** The words that stand on the stripes where a line is stopped. */
  refusal!: Node;
  /** What a hazard says when a line is stopped beside it. */
  protest!: Node;
  /** What the calf says when a tap has set the scene going. */
  plea!: Node;
  /** Where the finger draws. */
  protected penTip: Point | null = null;
  private isDrawing = false;
  /** The finger has touched the calf where nothing can be drawn, and hasn't left it. */
  private isPetting = false;
  /** Where the finger came down. */
  private pressedAt: Point = { x: 0, y: 0 };
  /** Holds the beginning of the stroke that is being drawn. */
  private firstPin!: Node;

  /** Before this frame's physics step: a line drawn across the calf shoves it into the air. */
  protected calfStoodAt: Point = { x: 0, y: 0 };

  protected get calf() {
    return this.actors[0]!;
  }

  /** Points on what no words should hide: around the calf, and along the lines. */
  protected get inSight(): Point[] {
    const { x, y } = this.calfStoodAt;
    const corners = box.corners(box.centredOn({ x, y: y + CALF.height / 2 }, CALF));
    return pointsOn([[...corners, corners[0]!], ...this.strokes]);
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
    const inkBefore = Math.max(1, this.drawPoints.length);
    super.onTouchMove(touch);
    if (this.isPetting) {
      if (point.distance(this.pressedAt, touch.point) < PETTING_DISTANCE) return;
      this.isPetting = false;
      return this.refuse(touch.point);
    }
    // it draws, or draws again
    if (this.drawPoints.length > inkBefore) hush(this.refusal, this.protest);
    if ((this.isHeldBack && !isHeldBack) || (this.lastIsBan && !lastIsBan)) this.refuse(touch.point);
  }

  override onTouchEnd(touch: Touch) {
    super.onTouchEnd(touch);
    this.isDrawing = false;
    const { refusal, protest, isFirstDrawEnd } = this;
    const isLeftSpeaking = protest.active && !isFirstDrawEnd && !this.speakersStay;
    if (isLeftSpeaking) hush(protest);
    // clear of the line, which may have gone on since
    if (isLeftSpeaking || (refusal.active && this.drawPoints.length > 0)) this.tell(touch.point);
    if (this.isGame && !isFirstDrawEnd && this.hasOnlyStubs(STUB)) {
      // words about the stripes may stand in its place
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

  /** The stripes light up, and somebody says why the ink ends. */
  private refuse(at: Point) {
    flareUp(...(this.polyNodes ?? []));
    const distanceOf = (node: Node) => point.distance(node.toWorld(), at);
    const [nearest] = [...this.signs].sort((a, b) => distanceOf(a) - distanceOf(b));
    if (nearest) shakeSigns(nearest);
    if (!this.getTouchPointIsBan(at)) return;
    const speaker = this.isFirstDrawEnd && this.speakerAt(at);
    speaker ? this.object(speaker) : this.tell(at);
  }

  /** The head of whoever minds a line at this point of the world. */
  protected abstract speakerAt(at: Point): Point | null;

  /** Words on the stripes, as near as possible to the finger. */
  private tell(finger: Point) {
    const { refusal } = this;
    const at = refusal.parent!.fromWorld(finger);
    const { width, height } = refusal.child('words')!;
    const room = { width: width + MARGIN, height: height + MARGIN };
    const reach = WORD_REACH - width / 2;
    const places = paint.times(19, row =>
      paint.times(15, column => ({
        x: clamp(at.x + (column - 7) * WORD_STEP, -reach, reach),
        y: clamp(at.y + LIFT + (row - 9) * WORD_STEP, STAGE.bottom + height / 2, STAGE.top - height / 2),
      })),
    );
    const distanceOf = (place: Point) => point.distance(place, { x: at.x, y: at.y + LIFT });
    const nearestFirst = places.flat().sort((a, b) => distanceOf(a) - distanceOf(b));
    const stroke = this.drawPoints.map(each => this.node.fromWorld(each));
    const inSight = [at, ...this.inSight, ...this.freePlace, ...(stroke.length ? pointsOn([stroke]) : [])];
    refusal.position = clearest(nearestFirst, place => [box.centredOn(place, room)], inSight);
    // a narrow strip may have no room for them; farther away they would mislead
    const isMisplaced = this.freePlace.some(each => box.holds(box.centredOn(refusal, room), each));
    isMisplaced ? hush(refusal) : this.keepSaying(refusal);
  }

  /** Until the finger lifts. */
  private keepSaying(words: Node) {
    if (!words.active) speakUp(words, Number.POSITIVE_INFINITY);
  }

  /** The bubble stands above the speaker, or beside one who is high up. */
  private object(head: Point) {
    const { protest } = this;
    const { width, height } = protest;
    const { x, y } = protest.parent!.fromWorld(head);
    const reach = BUBBLE_REACH - width / 2;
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

  override update(seconds: number) {
    super.update(seconds);
    // the call for help makes way for a line under the calf; a line to trace stays as it is
    const call = this.helpNode.child('call');
    if (call) call.opacity = this.penTip ? 90 : 255;
    const [begin] = this.isDrawing ? this.drawPoints : [];
    this.firstPin.active = !!begin;
    if (begin) this.firstPin.position = this.drawPen.node.fromWorld(begin);
    this.calfStoodAt = this.lineBreakObjs[0]!.node.position;
  }
}
