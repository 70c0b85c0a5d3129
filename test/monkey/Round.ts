import { GameData } from '../../src/data/GameData';
import {
  type Box,
  box,
  bus,
  type EventName,
  fingers,
  type Node,
  type Point,
  type Prefab,
  point,
} from '../../src/engine';
import { touchable } from '../../src/engine/touch/touches';
import { boxOnScreen, findNode, Hands, LOSSES, WINS } from '../../src/play/solving';
import { beginLevel } from '../../src/play/story/stages';
import { BETWEEN_BARS } from '../levels/checks/reach';
import { Run } from '../run';

/** How many px of a node must be on the stage for a finger to take it. */
export const GRIP = 20;
/** "game_initLevel" ends the level that asks for stars. */
export const ENDINGS = [...WINS, 'game_initLevel'];

export const listens = (node: Node) => node.isLive && touchable(node);

/** What is seen of a node within an area; null when that is less than `least` px either way. */
export function partIn(node: Node, area: Box, least: number): Box | null {
  const seen = boxOnScreen(node);
  const x = Math.max(seen.x, area.x);
  const y = Math.max(seen.y, area.y);
  const width = Math.min(seen.x + seen.width, area.x + area.width) - x;
  const height = Math.min(seen.y + seen.height, area.y + area.height) - y;
  return width >= least && height >= least ? { x, y, width, height } : null;
}

const { emit, on } = bus;
/** Stops recording the last round's events. */
export const restoreBus = () => void Object.assign(bus, { emit, on });

/** One copy of a level, from its placing to its end. Several fingers may play at once: they all wait for `frames`. */
export class Round extends Hands {
  readonly run: Run;
  readonly root: Node;
  /** Every event that was sent, and every one that was subscribed to. */
  readonly sent: string[] = [];
  readonly subscribed = new Set<EventName>();
  /** What the monkey did and what it found, in words. */
  readonly deeds: string[] = [];
  readonly complaints = new Set<string>();
  touches = 0;
  /** The offset from where the moves would grab a node to where the finger does. */
  grip: ((at: Point) => Point) | null = null;
  lastLanding: Point = { x: 0, y: 0 };
  lastLift: Point = { x: 0, y: 0 };
  private offset: Point = { x: 0, y: 0 };
  private frame = 0;
  private waiting: { frame: number; go: () => void }[] = [];

  constructor(prefab: Prefab, step: number, randomSeed: number) {
    super();
    this.run = new Run({ randomSeed });
    new GameData();
    bus.emit = (name, ...args) => {
      if (name !== 'story-time') this.sent.push(name);
      emit(name, ...args);
    };
    bus.on = (name, ...rest) => {
      this.subscribed.add(name);
      on(name, ...rest);
    };
    this.root = this.run.show(prefab);
    beginLevel(this.root, step);
  }

  get isOver() {
    return [...ENDINGS, ...LOSSES].some(name => this.heard(name));
  }

  async frames(count = 1) {
    for (let i = 0; i < count; i++) {
      await this.run.frames();
      this.frame++;
      // the level screen takes a lost level away, but not one that was won first
      if (this.root.isValid && this.heard('onRestartBtn') && !this.heard('level-won')) this.root.destroy();
      const due = this.waiting.filter(({ frame }) => frame <= this.frame);
      if (!due.length) continue;
      this.waiting = this.waiting.filter(({ frame }) => frame > this.frame);
      for (const { go } of due) go();
      await new Promise(setImmediate);
    }
  }
  async within(seconds: number, holds: () => boolean) {
    for (let frame = 0; frame < seconds * 60 && !holds(); frame++) await this.frames();
    return holds();
  }
  /** Steps frames until the given play has finished; a move whose node is missing finishes at once. */
  async through(playing: Promise<unknown>) {
    let isDone = false;
    void playing.catch(() => {}).then(() => (isDone = true));
    while (!isDone) await this.frames();
  }

  /** Where a finger can take a named thing; one that doesn't listen itself may be led from anywhere on the level. */
  handle(name: string) {
    const node = findNode(this.root, name);
    const isLed = node && !node.all().some(listens) && listens(this.root);
    return node && (partIn(node, BETWEEN_BARS, GRIP) ?? (isLed ? BETWEEN_BARS : null));
  }

  /** Has the next moves take their thing by a point of its handle, where they would miss it or `isMoved` asks for it. */
  takeBy(handle: Box | undefined, other: (handle: Box) => Point, isMoved: boolean) {
    this.grip = handle ? at => (isMoved || !box.holds(handle, at) ? other(handle) : at) : null;
  }

  wait(seconds: number) {
    const frame = this.frame + Math.max(1, Math.round(seconds * 60));
    return new Promise<void>(go => void this.waiting.push({ frame, go }));
  }
  heard(event: string) {
    return this.sent.includes(event);
  }
  protected level() {
    return this.root;
  }
  protected override send(kind: 'down' | 'move' | 'up', finger: number, at: Point) {
    if (kind === 'down') {
      this.lastLanding = at;
      this.offset = point.sub(this.grip?.(at) ?? at, at);
    }
    if (kind === 'up') this.lastLift = at;
    fingers[kind](finger, point.add(at, this.offset));
  }
}
