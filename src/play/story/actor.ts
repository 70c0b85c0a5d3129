import { type NodeSpec, type Place, part, point } from '#engine';
import { type ActionWord, handsOf } from '../puppet/actions';
import { cast as characters, type Who } from '../puppet/cast';
import type { HandWord } from '../puppet/hands';
import { type Mood, moodOf } from '../puppet/moods';
import type { OutfitName } from '../puppet/outfits';
import { puppet } from '../puppet/Puppet';
import { SOUNDS } from './sounds';
import { TailInFrame } from './TailInFrame';
import type { Beat, Timeline } from './timeline';

/** The figures' scale: two of them fill a phone's width. */
const SIZE = 0.875;
/** The default y of the feet. */
const FLOOR = -400;
/** An x that is off screen on phones. Wider windows show it, so figures fade there. */
const OUTSIDE = 510;
const WALK: Gait = { action: 'walk', speed: 280, sound: SOUNDS.steps };
const RUN: Gait = { action: 'run', speed: 560, sound: SOUNDS.running };

export type Side = 'left' | 'right';
type Gait = { action: string; speed: number; sound: number };
type Spot = number | [x: number, y: number];

interface Pose {
  action: string;
  face: string;
  hands: [first: string, second: string];
}

type SkinOf<W extends Who> = (keyof (typeof characters)[W]['skins'] & string) | OutfitName;

interface Look<W extends Who> extends Omit<Place, 'x' | 'y' | 'scale'> {
  looks?: Side;
  skin?: SkinOf<W>;
  does?: ActionWord;
  feels?: Mood;
  hands?: HandWord;
  /** A factor on the usual size. */
  size?: number;
}

/** A figure of a story. Each method returns a beat. */
export class Actor<W extends Who = Who> {
  private pose: Pose = { action: 'stand', face: 'standard', hands: ['stand', 'stand'] };

  constructor(
    readonly who: W,
    readonly role: string,
    readonly node: NodeSpec,
  ) {}

  /** Places the figure at once; by default it faces the middle. */
  at(x: number, y = FLOOR, { looks, skin, does = 'stand', feels, hands, size = 1, ...more }: Look<W> = {}): Beat {
    return time => {
      const side = looks ?? (x > 0 ? 'left' : 'right');
      const scaleY = SIZE * size;
      const scaleX = side === 'left' ? -scaleY : scaleY;
      time.change(this.node, { x, y, scaleX, scaleY, active: true, opacity: 255, ...more });
      time.call('setSkin', this.role, skin ?? Object.keys(characters[this.who].skins)[0]);
      const pose = this.poseOf(does, feels);
      this.setPose(time, hands ? { ...pose, hands: [hands, hands] } : pose, '_fade0-0');
    };
  }

  walksTo(to: Spot, seconds?: number): Beat {
    return time => this.go(time, to, WALK, seconds);
  }
  runsTo(to: Spot, seconds?: number): Beat {
    return time => this.go(time, to, RUN, seconds);
  }

  /** Walks in from a side. */
  comesFrom(side: Side, to: Spot, seconds?: number): Beat {
    return time => {
      const [, y] = spotOf(to, FLOOR);
      this.at(side === 'left' ? -OUTSIDE : OUTSIDE, y, { opacity: 0 })(time);
      time.change(this.node, { opacity: 255 }, 0.2);
      this.go(time, to, WALK, seconds);
    };
  }

  /** Walks or runs out of the picture. */
  leavesTo(side: Side, { runs = false } = {}): Beat {
    return time => {
      this.go(time, side === 'left' ? -OUTSIDE : OUTSIDE, runs ? RUN : WALK);
      time.change(this.node, { opacity: 0 }, 0.2);
      time.pass(0.2);
    };
  }

  turnsTo(side: Side): Beat {
    return time => {
      const size = Math.abs(time.latest(this.node, 'scaleX') as number);
      time.change(this.node, { scaleX: side === 'left' ? -size : size });
    };
  }

  /** Plays an action of the whole body: from now on, or for some seconds. */
  does(action: ActionWord, seconds = 0): Beat {
    return time => {
      const before = this.pose;
      this.setPose(time, this.poseOf(action));
      if (!seconds) return;
      time.pass(seconds);
      this.setPose(time, before);
    };
  }

  feels(face: Mood): Beat {
    return time => this.setPose(time, { face });
  }

  /** Poses the hands: one word for both, or one for each. */
  hands(first: HandWord, second = first): Beat {
    return time => this.setPose(time, { hands: [first, second] });
  }

  wears(skin: SkinOf<W>): Beat {
    return time => time.call('setSkin', this.role, skin);
  }

  /** Moves, turns, scales or fades the figure's node. */
  moves(to: Place, seconds = 0.3): Beat {
    return time => {
      time.change(this.node, to, seconds);
      time.pass(seconds);
    };
  }

  /** Says a line with a face that stays; idle hands gesture. `below` keeps the bubble off a joke above the head. */
  says(line: number, face?: Mood, { below }: { below?: boolean } = {}): Beat {
    return time => {
      const { action, hands } = this.pose;
      const gestures = action === 'stand' && hands[0] === 'stand';
      time.finishLine();
      this.setPose(time, { ...(face && { face }), ...(gestures && { hands: ['talk', hands[1]] }) });
      const ended = () => this.pose.hands[0] === 'talk' && this.setPose(time, { hands });
      time.say(line, { speaker: this.node, below, ended });
    };
  }

  private go(time: Timeline, to: Spot, { action, speed, sound }: Gait, seconds?: number) {
    const from = { x: time.latest(this.node, 'x') as number, y: time.latest(this.node, 'y') as number };
    const [x, y] = spotOf(to, from.y);
    const taken = seconds ?? Math.max(0.3, point.distance(from, { x, y }) / speed);
    if (x !== from.x) this.turnsTo(x < from.x ? 'left' : 'right')(time);
    const { face, hands } = this.pose;
    // full hands don't swing
    this.setPose(time, hands[0] === 'stand' ? this.poseOf(action, face) : { action });
    time.call('playSound', sound);
    time.change(this.node, { x, y }, taken);
    time.pass(taken);
    time.call('stopSound', sound);
    this.setPose(time, { action: 'stand', hands });
  }

  /** An action with its default face and hands. */
  private poseOf(action: string, face?: string): Pose {
    return {
      action,
      face: face ?? (moodOf(action) ? action : 'standard'),
      hands: handsOf(action),
    };
  }

  /** Plays only the named parts of a pose: a script may have posed the others itself. */
  private setPose(time: Timeline, change: Partial<Pose>, ...more: string[]) {
    this.pose = { ...this.pose, ...change };
    const { action, face, hands } = change;
    const names = [
      action && `action_${action}`,
      face && `face_${face}`,
      hands && `hand_${hands[0]}01`,
      hands && `hand_${hands[1]}02`,
    ].flatMap(name => (name ? `anim_${name}_0` : []));
    if (names.length) time.call('runAnim', this.role, ...names, ...more);
  }
}

const spotOf = (to: Spot, y: number): [number, number] => (typeof to === 'number' ? [to, y] : to);

/** Makes the figures of a story; the first is its role 1. */
export const cast = <W extends readonly Who[]>(...all: W) =>
  all.map((who, i) => {
    const role = `role${i + 1}`;
    return new Actor(who, role, puppet(role, who, { scale: SIZE, active: false }, {}, part(TailInFrame)));
  }) as unknown as { [K in keyof W]: Actor<W[K]> };
