// One level after the other on one stage: whatever a level or a screen leaves behind meets the next one.
import { expect, test, vi } from 'vitest';
import { Cfg } from '../../src/data/Cfg';
import { GameData } from '../../src/data/GameData';
import { bus, stage } from '../../src/engine';
import { startGame } from '../../src/game';
import { Platform } from '../../src/hosts/Platform';
import { LOSSES, movesOf, playMoves, recordEvents, WINS } from '../../src/play/solving';
import { UIGameModeItem } from '../../src/screens/modes/UIGameModeItem';
import { SteppedHands } from '../hands';
import { levelFile } from '../levels/files';
import { middleOf, placedLevels, reachableButtons } from '../monkey/sight';
import { progress } from '../progress';
import { Run } from '../run';

/** The buttons by which a player who wants the next level leaves each screen between two levels. */
const WAYS_ON: Record<string, RegExp> = {
  UIResultView: /^btn(Video)?Next$/,
  UIStoryResultView: /^btnNext\d_Page1$/,
  UIPowerRewardView: /^btn(Hit|Reward)$/,
  UIPowerNoEnough: /^btnAdd$/,
  UIGameModeUnlockTips: /^btnClose$/,
};

/**
 * Checks the screen in the path as well as the name, because the level screen has a "btnNext" of
 * its own that would skip the level. If several screens are open, the one named first in WAYS_ON
 * comes first.
 */
const waysOn = () =>
  Object.entries(WAYS_ON).flatMap(([screen, way]) =>
    reachableButtons()
      .filter(button => way.test(button.name) && button.path.includes(`/${screen}/`))
      .map(button => ({ screen, button })),
  );

/** A new player who pays stamina for every level and takes more whenever it is offered. */
class NewPlayer extends Run {
  /** For each screen between two levels, the rows after which it was seen. */
  readonly met: Record<string, Set<string>> = {};
  /**
   * One list shared with the hands, which look up wins and losses in it. It has to be emptied
   * between two levels, or an old event would pass for a new one.
   */
  private readonly events = recordEvents([...WINS, ...LOSSES, 'load-level']);
  private readonly hands = new SteppedHands(this, () => placedLevels()[0]!, this.events);
  private lastWon = '';

  /**
   * The switches go in after the title scene stands and before "btnStart" is pressed, so that they
   * apply when the first level is chosen.
   */
  async start(switches = {}) {
    vi.spyOn(console, 'log').mockImplementation(() => {});
    void startGame();
    await this.until(() => stage.sceneName === 'kestrin_start1');
    Object.assign(Platform.instance.server.switchTable, switches);
    bus.emit('bms-switch');
    await this.press('btnStart');
    await this.reachLevel();
  }

  /**
   * Parsed anew from the stored text on every access, so the checks see what was saved and not
   * what the game holds in memory.
   */
  get record() {
    return JSON.parse(this.texts.getItem('morra3')!);
  }

  async playMode(mode: number, map = `LevelMap${mode}`) {
    for (const { id, levelID, step } of Object.values(Cfg.levelMap(map)!.getAll())) {
      const row = `${mode}:${id} (${levelID})`;
      expect(progress(), row).toMatchObject({ mode, level: id });
      // A stage may already be won before it asks for a move, so waiting for moves alone could
      // last for ever.
      await this.until(() => this.hands.takesMoves() || this.hands.isWon);
      await this.seconds(1);
      await playMoves(movesOf((await levelFile(levelID)!.load()).solve, step)!, this.hands);
      await this.until(() => this.hands.heard('game_success2'), 30).catch(() => expect.fail(`${row} is not won`));
      this.lastWon = row;
      // Has to happen before reachLevel(), which takes "load-level" as the sign of a new level.
      // One left over from the level just won would end it too early.
      this.events.length = 0;
      expect(this.record.topLevels[mode], row).toBe(id);
      await this.reachLevel();
    }
  }

  /** Enters the current mode through the list of modes. Returns the visible modes that are open. */
  async reenterFromList() {
    const mode = GameData.instance.getGameMode();
    await this.press('btnBack');
    await this.seconds(1);
    const items = () => stage.root.getAll(UIGameModeItem).filter(item => item.node.isLive);
    const wanted = () => items().find(item => item.data?.id === mode && reachableButtons().includes(item.node));
    // Swipes until the mode's entry is on the screen and not covered, ten times at most. The
    // entries are looked up again each round, as a swipe changes which of them are reachable.
    for (let swipes = 0; !wanted() && swipes < 10; swipes++) {
      await playMoves([{ do: 'drag', from: [0, -200], by: [0, 300], speed: 400 }], this.onScreen);
      await this.seconds(2);
    }
    const locks = new Map(items().map(({ data }) => [data!.id, data!.isLock]));
    this.events.length = 0;
    // without stamina a story's button only offers some
    if (!GameData.instance.getPowerNow() && GameData.instance.getIsStoryGame(mode, 1)) {
      await this.tap(middleOf(wanted()!.node));
      await this.seconds(1);
      await this.tap(middleOf(waysOn()[0]!.button));
      await this.seconds(1);
    }
    await this.tap(middleOf(wanted()!.node));
    await this.reachLevel();
    return locks;
  }

  /**
   * These hands work on the whole canvas and not on a level, and have an event list of their own,
   * so a swipe through the modes leaves the record of wins alone.
   */
  private get onScreen() {
    return new SteppedHands(this, () => stage.canvas!, []);
  }

  private async press(name: string) {
    const button = () => reachableButtons().find(node => node.name === name);
    await this.until(() => !!button(), 10);
    await this.tap(middleOf(button()!));
  }

  /** Deals with every screen until a new level stands with nothing in front of it. */
  private async reachLevel() {
    // 200 rounds of a quarter second give the next level some 50 seconds to arrive. Screens in
    // front are dealt with first; a level counts as reached once it has loaded and its restart
    // button is uncovered.
    for (let round = 0; round < 200; round++) {
      await this.seconds(0.25);
      const [way] = waysOn();
      if (way) {
        // A set, since a screen may need several taps or be found twice after the same row and
        // still counts once.
        (this.met[way.screen] ??= new Set()).add(this.lastWon);
        await this.tap(middleOf(way.button));
      } else if (this.hands.heard('load-level') && reachableButtons().some(({ name }) => name === 'btnRestart')) return;
    }
    expect.fail(`no level follows ${this.lastWon}; there is ${reachableButtons().map(({ path }) => path)}`);
  }
}

test('a new player clears every mode, with stamina, and the record says so', { timeout: 1_800_000 }, async () => {
  const player = new NewPlayer();
  await player.start();
  const modes = Object.values(Cfg.GameMode.getAll()).map(row => row.GameModeID);
  for (const [i, mode] of modes.entries()) {
    const locks = await player.reenterFromList();
    expect(locks.get(mode), `mode ${mode}`).toBe(false);
    // An entry that isn't on the screen yields undefined, which is accepted too; what must not
    // happen is that a later mode is seen open.
    for (const later of modes.slice(i + 1)) expect(locks.get(later), `${later} before ${mode}`).not.toBe(false);
    await player.playMode(mode);
  }

  const rows = Object.fromEntries(modes.map(mode => [mode, Cfg.levelMap(`LevelMap${mode}`)!.count]));
  const total = Object.values(rows).reduce((sum, count) => sum + count);
  const { record, met } = player;
  expect(record.topLevels).toEqual(rows);
  expect(GameData.instance.getTotalPassLevel()).toBe(total);
  // Each row is followed by one of the two result screens and not by both, so the rows noted for
  // them add up to all levels.
  expect(met.UIResultView!.size + met.UIStoryResultView!.size).toBe(total);
  expect(met.UIPowerNoEnough!.size).toBeGreaterThan(total / 8);
  expect(record.power).toBeGreaterThanOrEqual(0);
  // whoever has finished them all begins anew
  expect(progress()).toMatchObject({ mode: modes[0], level: 1 });
});

test('the other opening has gifts in place of some results', { timeout: 300_000 }, async () => {
  const player = new NewPlayer();
  await player.start({ LevelMapRefIndex: 1 });
  await player.playMode(12, 'LevelMap12_1');
  const gifts = Object.values(Cfg.levelMap('LevelMap12_1')!.getAll()).filter(row => row.powerReward);
  // The set keeps the order in which the rewards were met, so this compares their order as well as
  // their number.
  expect([...player.met.UIPowerRewardView!]).toEqual(gifts.map(({ id, levelID }) => `12:${id} (${levelID})`));
});
