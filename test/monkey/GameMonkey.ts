import { GameData } from '../../src/data/GameData';
import { bus, device, fingers, notice, resources, screen, stage, time } from '../../src/engine';
import { startGame } from '../../src/game';
import { noAnswer } from '../../src/hosts/hostObjects';
import { Platform } from '../../src/hosts/Platform';
import { findNode, movesOf, playMoves, recordEvents, WINS } from '../../src/play/solving';
import { Dice } from '../dice';
import { SteppedHands } from '../hands';
import { levelFile } from '../levels/files';
import { Run } from '../run';
import { brokenNumbers, LANGUAGE, OPTIONS, SEED, thrownIn, watchConsole } from './findings';
import { middleOf, openScreens, placedLevels, reachableButtons } from './sight';

export interface Player {
  who: string;
  /** The saved progress; a new player has none. */
  record?: { key2: number; power: number; topLevels: Record<number, number> };
  /** Screens that the monkey has to get into. */
  visits?: string[];
  /** The settings in the page's address. */
  settings?: Parameters<typeof startGame>[0];
  /** The most frames that the first load of a screen or level takes. */
  lag?: number;
  /** The network is away for ten seconds now and then. */
  drops?: boolean;
  /** The host never answers when it is asked for a video. */
  isHostSilent?: boolean;
  /** What the server would send. */
  switches?: Record<string, number>;
}

const SAVE = 'morra3';
const OFFICE_SAVE = 'ls_morra3_IdleGameData';
/** Of these screens only one is open at a time. */
const PLACES = ['LevelGame', 'UIHome', 'IdleGame'];
const OUTAGE_FRAMES = 600;
/** The network drops only while there are still screens to be fetched. */
const DROPS_UNTIL_TOUCH = 200;
/** A monkey that hasn't seen all that it must plays on, up to so many touches. */
const MOST_TOUCHES = 2000;
/** Screens that lie under the others, and the most touches for which another one lies on top. */
const STAYING = ['LevelGame', 'Power', 'FloatText'];
const LONGEST_STAY = 100;
/** Seconds in which a game that is left alone must offer a button. */
const PATIENCE = 20;
const WINDOWS = [
  { width: 750, height: 1334 },
  { width: 750, height: 1624 },
  { width: 1000, height: 1334 },
  { width: 640, height: 1136 },
];

const isCount = (value: unknown) => Number.isInteger(value) && (value as number) >= 0;

/** Plays the whole game from the splash on, with stamina. Now and then it solves a level, to get further. */
export class GameMonkey {
  levelsEntered = 0;
  readonly screensSeen = new Set<string>();
  private readonly run = new Run({ randomSeed: SEED });
  private readonly dice: Dice;
  private readonly wins = recordEvents(WINS);
  private readonly deeds: string[] = [];
  /** Each fault, with what led to it the first time. */
  private readonly findings = new Map<string, string>();
  private readonly bestLevels: Record<string, number>;
  private touches = 0;
  private touchesWatched = 0;
  /** The touches for which each open screen has lain on top. */
  private readonly stays = new Map<string, number>();
  private offlineUntil = 0;
  private onlineUntil = 0;

  constructor(private readonly player: Player) {
    this.dice = new Dice(`${SEED} ${player.who}`);
    this.bestLevels = { ...player.record?.topLevels };
    this.watchSaves();
    this.slowNetwork();
    const { instance: platform } = Platform;
    if (player.isHostSilent) platform.sdk.showRewardVideo = noAnswer;
    Object.assign(platform.server.switchTable, player.switches);
    bus.on('load-level', () => {
      this.levelsEntered++;
      this.wins.length = 0;
    });
  }

  /** Plays, and returns the faults that it found. */
  async play(touches: number) {
    const { run, dice, deeds } = this;
    const stopWatching = watchConsole(line => this.isExcused(line) || this.complain(line));
    try {
      // its files take real time to load, which the stepped clock doesn't wait for
      if (this.player.settings?.office) await import('../../src/office/IdleGameStart');
      void startGame({ ...this.player.settings, ...(LANGUAGE && { lang: LANGUAGE }) });
      await run.until(() => stage.sceneName === 'kestrin_start1');
      // what it has to see follows the first level; the other ways from the title lead past it
      if (this.player.visits) {
        await run.seconds(1);
        await run.tap(findNode(stage.root, 'btnStart')!);
        await run.seconds(1);
        await this.solve();
      }
      while (this.touches < touches || (this.misses.length && this.touches < MOST_TOUCHES)) {
        const mayDrop = this.player.drops && this.touches < DROPS_UNTIL_TOUCH && time.frame >= this.onlineUntil;
        if (mayDrop && dice.chance(0.5)) this.dropNetwork();
        const roll = dice.whole(1, 100);
        if (roll <= 12) await this.solve();
        else if (roll === 13) await this.leave();
        else if (roll === 14) this.resize();
        else await this.touch();
        const pause = dice.one([1, 1, 2, 5, 12, 20, 40, 70]);
        deeds.push(`${deeds.pop()} +${pause}`);
        await run.frames(pause);
        this.check();
        if (dice.chance(0.3) && !(await this.hasWayOn())) break;
      }
    } finally {
      stopWatching();
    }
    return [...this.findings].map(([what, story]) => `${what}; with ${OPTIONS} ${story}`);
  }

  /** The screens that it has yet to get into. */
  private get misses() {
    return (this.player.visits ?? []).filter(name => !this.screensSeen.has(name));
  }

  // ---- what is watched

  private get isOffline() {
    return time.frame < this.offlineUntil;
  }

  private dropNetwork() {
    this.offlineUntil = time.frame + OUTAGE_FRAMES;
    this.onlineUntil = this.offlineUntil + this.dice.whole(0, OUTAGE_FRAMES);
  }

  private complain(what: string) {
    if (!this.findings.has(what))
      this.findings.set(what, `at touch ${this.touches}: ${this.deeds.slice(-8).join('; ')}`);
  }

  /** The game may well report on the console that the network is away. */
  private isExcused(line: string) {
    return line.startsWith('console') && this.isOffline;
  }

  private watchSaves() {
    const { texts } = this.run;
    if (this.player.record) {
      texts.setItem(SAVE, JSON.stringify(this.player.record));
      texts.setItem('notNewHand', 'true');
    }
    const store = texts.setItem.bind(texts);
    texts.setItem = (key, text) => {
      if (key === SAVE) this.checkSave(text);
      if (key === OFFICE_SAVE && /null|"_num":-/.test(text)) this.complain('saved: the company has NaN or debts');
      store(key, text);
    };
  }

  private checkSave(text: string) {
    const { key2, power, topLevels } = JSON.parse(text);
    if (!isCount(key2) || !isCount(power)) this.complain(`saved: ${key2} keys, ${power} stamina`);
    if (text.replace('"powerRestore":null', '').includes('null')) this.complain('saved: a field is null or NaN');
    for (const mode of Object.keys({ ...this.bestLevels, ...topLevels })) {
      const top = topLevels[mode];
      if (!isCount(top) || top < (this.bestLevels[mode] ?? 0)) this.complain(`saved: mode ${mode} lost progress`);
      this.bestLevels[mode] = top;
    }
  }

  /** A first load takes a while by the game's clock, and fails if the network is away by then. */
  private slowNetwork() {
    const { lag } = this.player;
    const { load } = resources;
    resources.load = async (kind, path) => {
      if (!lag || (kind !== 'prefab' && kind !== 'scene') || resources.get(kind, path)) return load(kind, path);
      await new Promise<void>(arrive => this.run.clock.after((this.dice.whole(1, lag) * 1000) / 60, arrive));
      if (!this.isOffline) return load(kind, path);
      this.deeds.push(`${path} does not come`);
      throw new Error('no network');
    };
  }

  private check() {
    const { key2, power } = GameData.instance._vo;
    if (!isCount(key2) || !isCount(power)) this.complain(`${key2} keys, ${power} stamina`);
    if (notice.text && time.frame > this.offlineUntil + OUTAGE_FRAMES)
      this.complain('the network is back, but a load still waits');
    const screens = openScreens();
    this.watchScreens(screens);
    const places = screens.filter(name => PLACES.includes(name));
    if (places.length > 1) this.complain(`${places.join(' and ')} at once`);
    if (placedLevels().length > 1) this.complain('two levels at once');
    for (const what of [...brokenNumbers(stage.root), ...thrownIn(this.run)]) this.complain(what);
  }

  /** A screen that stays and stays, whatever the monkey presses, can't be left. */
  private watchScreens(screens: string[]) {
    for (const name of this.stays.keys()) if (!screens.includes(name)) this.stays.delete(name);
    for (const name of screens) this.screensSeen.add(name);
    const top = screens.findLast(name => !STAYING.includes(name));
    const touches = this.touches - this.touchesWatched;
    this.touchesWatched = this.touches;
    if (!top) return;
    const stay = (this.stays.get(top) ?? 0) + touches;
    this.stays.set(top, stay);
    if (stay > LONGEST_STAY) this.complain(`no button leaves ${top}`);
  }

  private async hasWayOn() {
    for (let seconds = 0; seconds < PATIENCE; seconds += 0.25) {
      // the stamina counter lies above all blockers and leads nowhere
      if (reachableButtons().some(node => !/uiRoot\/(Power|UIPowerComponent)\//.test(node.path))) return true;
      await this.run.seconds(0.25);
    }
    this.complain(`no way on from ${stage.sceneName} with ${openScreens().join(', ') || 'no screen'}`);
    return false;
  }

  // ---- what the monkey does

  private anywhere() {
    return { x: this.dice.whole(0, screen.visible.width), y: this.dice.whole(0, screen.visible.height) };
  }

  private land(finger: number) {
    const { dice } = this;
    const all = reachableButtons();
    // else it would hardly stay in a level
    const staying = all.filter(node => !/Back|Home|Setting|Restart|GiveUp/.test(node.name));
    const button = dice.chance(0.85) ? dice.one(staying.length && dice.chance(0.5) ? staying : all) : undefined;
    const at = button ? middleOf(button) : this.anywhere();
    const place = button?.path.replace(/.*uiRoot\/(\w+)\/(.*\/)?/, '$1 > ') ?? `(${at.x}, ${at.y})`;
    this.deeds.push(`finger ${finger} on ${place}`);
    this.touches++;
    fingers.down(finger, at);
    return at;
  }

  private async touch() {
    const { run, dice } = this;
    let at = this.land(1);
    await run.frames(dice.whole(0, 3));
    if (dice.chance(0.2)) {
      // the first finger stays on its button while the second presses another
      const second = this.land(2);
      await run.frames(dice.whole(0, 2));
      fingers.up(2, second);
      await run.frames(dice.one([0, 0, 1, 5, 40]));
    }
    const to = this.anywhere();
    for (let steps = dice.chance(0.1) ? dice.whole(1, 10) : 0; steps > 0; steps--) {
      at = { x: at.x + (to.x - at.x) / steps, y: at.y + (to.y - at.y) / steps };
      fingers.move(1, at);
      await run.frames();
    }
    fingers[dice.chance(0.05) ? 'lose' : 'up'](1, at);
  }

  private async solve() {
    const [level] = placedLevels();
    const row = level && GameData.instance.getCurrentLevelCfg();
    const file = levelFile(row?.levelID);
    if (!level || !file || !reachableButtons().some(node => node.name === 'btnRestart')) return;
    const moves = movesOf((await file.load()).solve, row!.step) ?? [];
    this.deeds.push(`solves ${file.id}`);
    const hands = new SteppedHands(this.run, () => level, this.wins);
    const waitFor = (holds: () => boolean, limit: number) => this.run.until(() => !level.isValid || holds(), limit);
    try {
      await waitFor(() => hands.takesMoves(), 60);
      await playMoves([{ do: 'wait', seconds: 1 }, ...moves], hands);
      // half the time it goes on tapping while the win is on its way
      if (this.dice.chance(0.5)) await waitFor(() => hands.heard('game_success2'), 30);
    } catch {
      // the monkey's earlier touches have changed the level
      for (const [finger, at] of hands.held) fingers.lose(finger, at);
    }
  }

  private async leave() {
    const { clock } = this.run;
    const minutes = this.dice.one([0.1, 5, 40, 1500, -90]);
    this.deeds.push(`away for ${minutes} min`);
    device.hidden.send();
    clock.setDate(clock.now() + minutes * 60_000);
    await this.run.frames(2);
    device.shown.send();
  }

  private resize() {
    const size = this.dice.one(WINDOWS);
    this.deeds.push(`window ${size.width} × ${size.height}`);
    screen.resize(size);
    stage.fit();
  }
}
