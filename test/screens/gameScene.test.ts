/*
 * Enters the game scene and checks the level it starts, the cover used by stories and the hidden
 * way to the cheat panel. Events named in `listen` are collected in `game.heard`, from which the
 * tests count openings.
 */
import { beforeEach, expect, test } from 'vitest';
import { GameData } from '../../src/data/GameData';
import { stage } from '../../src/engine';
import { Manager } from '../../src/frame/Manager';
import { progress } from '../progress';
import { Screens } from './screens';

const { GameScene, LevelGame, UICheatView } = Manager.Res.resPath;
let game: Screens;
beforeEach(async () => {
  game = await Screens.open();
  game.listen(LevelGame, UICheatView);
});

async function enter() {
  stage.load(GameScene);
  await game.frames(4);
}

test('the game scene opens the level screen, and a new player begins at level 1', async () => {
  const { instance: data } = GameData;
  data.setCurLevel(9);
  data.setNewGameMode(3);
  await enter();
  // The stored level 9 gives way to 1. The new-mode mark 3 survives this entry and is cleared only
  // when mode 3 itself is entered.
  expect(progress()).toMatchObject({ level: 1, newMode: 3 });
  data.setGameMode(3);
  await enter();
  expect(data.getNewGameMode()).toBe(0);
  game.heard.length = 0;
  game.emit('level-select');
  expect(game.heard.filter(event => event === LevelGame)).toHaveLength(1);
});

test('the cover of a story fades in and out from where it is', async () => {
  await enter();
  const cover = stage.canvas!.child('Transition')!;
  game.emit('transition-show');
  await game.frames(6);
  // Six frames are a tenth of a second and reach half of 255. Hiding must go on from there: two
  // frames later the value is below 127, with no jump to full cover.
  expect(cover.opacity).toBeCloseTo(127.5);
  game.emit('transition-hide');
  await game.frames(2);
  expect(cover.opacity).toBeLessThan(127);
  await game.frames(12);
  expect(cover.active).toBe(false);
});

test('ten quick taps on the level’s number open the developers’ panel once, if the switch allows it', async () => {
  await enter();
  // Counts all openings heard so far, so the calls that expect 0 have to come before the one that
  // expects 1. The second of waiting also keeps the nine taps of one call from joining the ten of
  // the next.
  const openedBy = async (taps: number, pause = 0) => {
    for (let i = 0; i < taps; i++) {
      await game.tap(stage.canvas!.child('btnCheat')!);
      await game.seconds(pause);
    }
    await game.seconds(1);
    return game.heard.filter(event => event === UICheatView).length;
  };
  game.switches.cheatpanel = 0;
  expect(await openedBy(20)).toBe(0);
  game.switches.cheatpanel = 1;
  expect(await openedBy(9)).toBe(0);
  expect(await openedBy(10, 0.5)).toBe(0);
  expect(await openedBy(20)).toBe(1);
});
