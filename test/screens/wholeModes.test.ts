/*
 * Plays whole modes with the solutions that are stored with the levels. For each row of a mode's
 * level map it checks that the game stands at that row, plays the moves, waits for the win and
 * leaves the result, which takes the game to the next row. The rows must therefore be played in
 * order, and one failure ends the mode.
 */
import { expect, test } from 'vitest';
import { Cfg } from '../../src/data/Cfg';
import { GameData } from '../../src/data/GameData';
import { Manager } from '../../src/frame/Manager';
import { findNode, movesOf, playMoves, recordEvents, WINS } from '../../src/play/solving';
import { SteppedHands } from '../hands';
import { levelFile } from '../levels/files';
import { Screens } from './screens';

/** Leaves the result, and the notice of a new mode if one follows it. */
async function goOn(game: Screens) {
  await game.until(() => !!game.find('UIResultView'), 20);
  await game.seconds(4);
  const result = game.find('UIResultView')!;
  // A result offers one of two buttons to go on; the plain one is taken if it is there.
  await game.tap(findNode(result, 'btnNext') ?? findNode(result, 'btnVideoNext')!);
  await game.seconds(1);
  if (!game.find('UIGameModeUnlockTips')) return;
  await game.press('UIGameModeUnlockTips', 'btnClose');
  await game.seconds(1);
}

// one level after the other on one stage: whatever a level leaves behind meets the next one
test.each([0, 1, 2, 3, 4, 5, 6, 7, 9])(
  'mode %i is played from its first row to its last',
  { timeout: 600_000 },
  async mode => {
    const game = await Screens.open();
    const data = GameData.instance;
    data._vo.isFirstEnterGame = false;
    data.goOnWithMode(mode);
    const events = recordEvents([...WINS, 'onRestartBtn', 'level-lost']);
    // The level is looked up through a function, because each level puts a new node in this place.
    const hands = new SteppedHands(game, () => game.part('LevelGame', 'levelNode').children[0]!, events);
    game.emit(Manager.Res.resPath.LevelGame);
    await game.seconds(1);

    const rows = Object.values(Cfg.levelMap(`LevelMap${mode}`)!.getAll());
    for (const { id, levelID } of rows) {
      expect(data.getCurLevel(), levelID).toBe(id);
      // Emptied in place, since the hands hold the same array. A `game_success2` left from the
      // level before would pass for a win of this one.
      events.length = 0;
      await playMoves(movesOf((await levelFile(levelID)!.load()).solve)!, hands);
      // Running out of time would not tell which level hangs, so the error is replaced by one with
      // its ID.
      await game.until(() => events.includes('game_success2'), 20).catch(() => expect.fail(`${levelID} is not won`));
      await goOn(game);
    }
    expect(data._vo.topLevels[mode]).toBe(rows.length);
  },
);
