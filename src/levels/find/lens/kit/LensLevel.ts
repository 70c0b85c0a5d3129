import { type Node, needs, needsAll, point, type Touch, tween } from '#engine';
import { distanceBetween, listen, shake } from '#gestures';
import { ClassicLevel } from '#level';
import { type ActionWord, Friend, type HandWord, type Mood } from '#puppet';
import { setGlow } from '#scenery';
import { Face } from './Face';

/** The figure gets nervous when a lens is nearer than this to something hidden. */
const NEAR = 200;
/** A bare finger makes the figure flinch when it is nearer than this. */
const SORE = 90;
/** A release after a shorter drag gets no shrug. */
const SHORTEST_SEARCH = 30;

/** What the bystander does at the win. */
export interface Ending {
  feels: Mood;
  does: ActionWord;
  hands?: HandWord;
  /** In a coat search: the index of the thing that the bystander takes out of its box. */
  takes?: number;
  /** What the bystander takes goes off with a shower of confetti. */
  fires?: true;
  /** The suspect's mood, when it isn't shame. */
  suspect?: Mood;
  /** The suspect eats the evidence. */
  eats?: true;
}

/** A lens is dragged over a figure. What it shows stays in place, and is judged when the finger lifts. */
export abstract class LensLevel extends ClassicLevel {
  /** The hidden layer that the lens shows. */
  roleParentNode1!: Node;
  /** The figure's face, and its copy in each lens. */
  faces = needsAll(Face);
  /** The guard or doctor beside the figure. */
  bystander = needs(Friend);
  ending!: Ending;
  protected rims: Node[] = [];
  protected override winTimes = { start: 0.2, before: 0.2, after: 1, front: false };
  /** True while no lens is being dragged. */
  protected touchEndFlag = true;
  protected winFlag = false;

  /** The nodes that move. */
  protected abstract get lenses(): Node[];
  /** The things that are still to be found. */
  protected abstract get hidden(): Node[];
  /** Those of them that letting go now would find. */
  protected abstract inView(): Node[];
  protected abstract drag(touch: Touch): void;
  /** A release has found this thing. */
  protected abstract take(thing: Node): void;

  protected listenToLens(frame: Node) {
    listen(this, frame, {
      start: touch => this.onTouchStart(touch),
      move: touch => this.onTouchMove(touch),
      lift: touch => this.onTouchEnd(touch),
    });
    const rim = frame.child('rim')!;
    this.rims.push(rim);
    // The grip lies outside the frame's box. With a listener it takes touches, which then bubble up to the frame.
    listen(this, rim.child('grip')!, { start: () => {} });
  }

  /** A bare finger finds nothing: it tickles, or hurts near what is hidden, and each lens offers itself. */
  protected listenToFinger(figure: Node) {
    listen(this, figure, {
      start: touch => {
        if (this.winFlag) return;
        const isClose = this.hidden.some(thing => point.distance(thing.toWorld(), touch.point) < SORE);
        for (const face of this.faces) face.feel(isClose ? 'afraid' : 'laugh', 0.9);
        for (const rim of this.rims) shake(rim);
      },
    });
    listen(this, this.bystander.node, {
      start: touch => {
        // A rider's touch isn't its mount's.
        touch.stop();
        if (!this.winFlag) this.bystander.feel('surprise', 0.9);
      },
    });
  }

  onTouchStart(_touch: Touch) {
    this.touchEndFlag = false;
  }

  onTouchMove(touch: Touch) {
    if (this.touchEndFlag || this.winFlag) return;
    this.drag(touch);
    const inView = this.inView();
    const isNear = this.hidden.some(thing => distanceBetween(thing, touch.current) < NEAR);
    this.highlight(inView);
    for (const face of this.faces) face.feel(inView.length ? 'afraid' : isNear ? 'sweat' : null);
  }

  onTouchEnd(touch: Touch) {
    this.onBtnSound();
    if (this.touchEndFlag || this.winFlag) return;
    this.touchEndFlag = true;
    this.highlight([]);
    for (const face of this.faces) face.feel(null);
    const found = this.inView();
    if (found.length) this.bystander.feel('surprise', 1);
    for (const thing of found) this.take(thing);
    if (!found.length && point.distance(touch.start, touch.point) > SHORTEST_SEARCH) this.shrug();
  }

  /** A longer search has found nothing. */
  protected shrug() {
    this.bystander.feel('think', 1).act('shrug');
  }

  /** Lights the halos of these things, and of the lenses that show them. */
  protected highlight(things: Node[]) {
    for (const thing of this.hidden) setGlow(thing, things.includes(thing));
    const shows = (lens: Node) => things.some(thing => distanceBetween(thing, lens) < NEAR);
    for (const lens of this.lenses) setGlow(lens, shows(lens));
  }

  /** The lenses fade away from the winning picture, in which the figure has this mood. */
  protected showEnding(mood: Mood) {
    const { feels, does, hands = null } = this.ending;
    this.highlight([]);
    for (const lens of this.lenses) tween(lens).to(0.2, { opacity: 0 });
    for (const face of this.faces) face.settle(mood);
    this.bystander.hold(null).poseHands(hands).feel(feels).act(does);
  }
}
