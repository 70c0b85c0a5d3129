import '../../src/prefabs';
import { Cfg } from '../../src/data/Cfg';
import { GameData } from '../../src/data/GameData';
import { Language } from '../../src/data/Language';
import type { LanguageCode } from '../../src/data/rows';
import { bus, type EventName, FRAME, type Node, type Point, type Prefab, point } from '../../src/engine';
import {
  findNode,
  Hands,
  isStory,
  LOSSES,
  type Moves,
  playMoves,
  recordEvents,
  TELLING,
  WINS,
} from '../../src/play/solving';
import { beginLevel } from '../../src/play/story/stages';
import { named, Run } from '../run';
import { loadLevel } from './files';

export interface Opening {
  /** The stage of a story. */
  step?: number;
  seed?: number;
  /** Further events to record. */
  listen?: readonly EventName[];
  /** False returns the level before its first frame. By default it has run until the player's turn. */
  ready?: boolean;
}

/** A level on a bare stage that restarts it as the level screen does, with hands to play it. */
export class OpenLevel extends Hands {
  readonly run: Run;
  /** Wins, losses and what was asked for with `listen`, in order. */
  readonly events: EventName[];
  readonly wins: EventName[];
  /** The level as it stands now. */
  root!: Node;
  /** Runs after every frame that the hands wait for. */
  onFrame = () => {};

  constructor(prefab: Prefab, { step = 1, seed = 1, listen = [] }: Opening = {}) {
    super();
    this.run = new Run({ randomSeed: seed });
    new GameData();
    this.events = recordEvents([...new Set([...WINS, ...LOSSES, ...listen])]);
    this.wins = recordEvents(WINS);
    const place = () => {
      this.root = this.run.show(prefab);
      beginLevel(this.root, step);
    };
    const restart = () => {
      if (!this.root.isValid) return;
      this.root.destroy();
      this.run.clock.after(0, place);
    };
    for (const name of LOSSES) bus.on(name, restart);
    place();
  }

  /** A node by its name; a visible one is preferred to a hidden one. */
  readonly get = (name: string) => findNode(this.root, name) ?? named(this.root, name);
  readonly play = (...moves: Moves) => playMoves(moves, this);

  /** Presses, jumps from point to point and lifts, all in one frame: for cases on the very edge of a rule. */
  readonly jump = (from: Point, ...to: Point[]) => {
    this.down(1, from);
    for (const at of to) this.move(1, at);
    this.up(1);
    return this.wait(FRAME);
  };

  /** The same with a thing, or from a point of the level, by one offset after the other. */
  readonly jumpBy = (from: Node | Point, ...offsets: [x: number, y: number][]) => {
    let at = 'toWorld' in from ? from.toWorld() : this.root.toWorld(from);
    return this.jump(at, ...offsets.map(([x, y]) => (at = point.add(at, { x, y }))));
  };

  /** Waits until the condition holds, for `seconds` at most, and returns whether it does. */
  async within(seconds: number, holds: () => unknown) {
    for (let frames = seconds * 60; frames > 0 && !holds(); frames--) await this.wait(FRAME);
    return !!holds();
  }

  /** Waits until the player may act and a story's panel has come in; false if that doesn't happen. */
  async untilTurn() {
    await this.within(TELLING, () => this.takesMoves() || this.isWon);
    await this.wait(isStory(this.root) ? 1 : 0.5);
    return this.takesMoves();
  }

  async wait(seconds: number) {
    for (let frames = Math.max(1, Math.round(seconds * 60)); frames > 0; frames--) {
      await this.run.frames();
      this.onFrame();
    }
  }
  heard(event: EventName) {
    return this.events.includes(event);
  }
  protected level() {
    return this.root;
  }
}

export async function loadTables() {
  if (!Cfg.Tips.count) await Cfg.initBySingleJson();
}

/** Does something while the game speaks a language. */
export async function inLanguage<T>(language: LanguageCode, act: () => Promise<T> | T) {
  await Cfg.Language.load(language);
  Language.instance.lan = language;
  try {
    return await act();
  } finally {
    Language.instance.lan = 'zh';
  }
}

export const inEnglish = <T>(act: () => Promise<T> | T) => inLanguage('en', act);

/** Opens a level, or a stage of a story, for a test. It takes the level's prefab or its ID. */
export async function openLevel(which: Prefab | string | number, opening: Opening = {}) {
  const prefab = typeof which === 'object' ? which : (await loadLevel(which)).default;
  await loadTables();
  const level = new OpenLevel(prefab, opening);
  if (opening.ready !== false) await level.untilTurn();
  return level;
}
