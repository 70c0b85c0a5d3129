import {
  audio,
  bus,
  Component,
  clamp,
  DEGREE,
  jiggle,
  type Node,
  type Point,
  point,
  Skeleton,
  type SoundNote,
  Sprite,
  sound,
  type Touch,
  takersAt,
} from '#engine';
import { listen } from '../gestures/listening';
import { onScreen } from '../gestures/space';
import { scriptOf } from '../level/levelScript';
import { paintedBox, thingAt } from './thingAt';

/** Seconds in which the level may answer a lifted finger itself. */
const PATIENCE = 0.08;
/** A finger that moves further has not tapped. */
const TAP = 20;
/** How far a thing's top swings, in px, and the limits of its tilt in degrees. */
const SWING = 30;
const TILT = { least: 3, most: 10 };

const voices = [
  { upTo: 150, voice: sound('touched-small') },
  { upTo: 300, voice: sound('touched') },
  { upTo: Number.POSITIVE_INFINITY, voice: sound('touched-big') },
];

interface Press {
  thing: Node;
  /** Where the thing was, on the screen. */
  place: Point;
  /** Whether the thing, or something in it, takes the touch; otherwise the scene around it does. */
  isTaken: boolean;
  /** The last sound before the press, and the thing's look. */
  before?: SoundNote;
  look: string;
}

/** Tells what of a thing is shown, and its pictures. A figure changes those by itself when it blinks. */
const lookOf = (thing: Node) =>
  thing.get(Skeleton)
    ? ''
    : thing
        .all()
        .map(node => [node.active, node.get(Sprite)?.picture?.name])
        .join();

/**
 * Sees every touch on the level's screen and answers for things that say nothing themselves: they jiggle, with a sound
 * of their size. Levels need nothing for that and don't notice it.
 */
export class TouchAnswers extends Component {
  /** Its last child is the level. */
  stage!: Node;
  private readonly presses = new Map<number, Press>();

  override onLoad() {
    listen(this, this.node, { start: touch => this.press(touch), lift: touch => this.lift(touch) });
  }

  private get level() {
    const level = this.stage.children.at(-1);
    return level && scriptOf(level)?.takesMoves() ? level : null;
  }

  private press(touch: Touch) {
    const { level } = this;
    if (!level) return;
    bus.emit('level-touched');
    const taker = takersAt(touch.point).find(node => !node.touchesGoThrough);
    // a button lies in front
    if (taker && taker !== level && !level.isAncestorOf(taker)) return;
    const thing = thingAt(level, touch.point, taker);
    if (!thing) return;
    const isTaken = !!taker && (taker === thing || thing.isAncestorOf(taker));
    const press = { thing, place: onScreen(thing), isTaken, before: audio.notes.at(-1), look: lookOf(thing) };
    // a level's root without handlers only watches
    const isHeard = taker && (taker !== level || level.touchEntries.length > 0);
    if (isHeard) this.presses.set(touch.id, press);
    else this.after(0, () => this.answer(press));
  }

  private lift(touch: Touch) {
    const press = this.presses.get(touch.id);
    this.presses.delete(touch.id);
    // whoever draws, wipes or swipes across a thing doesn't mean it
    if (!press || (!press.isTaken && point.distance(touch.start, touch.point) > TAP)) return;
    const { thing, place } = press;
    const end = onScreen(thing);
    this.after(PATIENCE, () => {
      const hasBeenPut = point.distance(place, end) > TAP && point.distance(end, onScreen(thing)) < 1;
      if (this.level && !hasBeenPut) this.answer(press);
    });
  }

  private answer({ thing, before, look }: Press) {
    const since = audio.notes.slice(audio.notes.lastIndexOf(before!) + 1);
    const heard = since.filter(({ what }) => what === 'effect');
    // a mere click says that the finger was noticed, but not what it touched
    if (!thing.isLive || lookOf(thing) !== look || heard.some(note => note.sound !== 'click')) return;
    const { x, y, width, height } = paintedBox(thing);
    const foot = thing.fromWorld({ x: x + width / 2, y });
    jiggle(thing, foot, clamp(SWING / height / DEGREE, TILT.least, TILT.most));
    if (!heard.length) audio.effect(voices.find(({ upTo }) => Math.max(width, height) <= upTo)!.voice);
  }
}
