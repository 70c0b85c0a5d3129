/*
 * Plays levels in stepped game time and checks what becomes of it while a popup lies in front. The
 * first test looks for the mark of a lost level while the hint is open and after it is closed, the
 * second compares how far a talk has been typed before, behind and after the settings. Time passes
 * only through the frames and seconds the tests ask for, so the order of waits and presses is what
 * is measured.
 */
import { expect, test } from 'vitest';
import { GameData } from '../../src/data/GameData';
import { audio, sound } from '../../src/engine';
import { Manager } from '../../src/frame/Manager';
import { type Moves, playMoves, stroke, wait } from '../../src/play/solving';
import { LevelDialogue } from '../../src/play/story';
import { LevelStage } from '../../src/screens/game/LevelStage';
import { SteppedHands } from '../hands';
import { named } from '../run';
import { Screens } from './screens';

const { LevelGame, UITipsView, UISetting } = Manager.Res.resPath;

test.each<[id: string, limit: number, begin?: Moves]>([
  ['-55', 9, [wait(1), stroke([-180, -80], [-180, 150])]],
  ['-87', 7],
  ['-153', 20],
  ['-165', 10],
  ['-193', 30],
  ['-195', 4],
  ['-211', 6],
  ['-228', 8],
  ['-234', 6],
  ['-235', 5],
  ['-236', 5],
])('whoever reads the hint of level %s for long still has its %i seconds afterwards', async (id, limit, begin = []) => {
  const game = await Screens.open();
  game.emit(LevelGame);
  await game.frames(5);
  const stage = game.part('LevelGame', 'levelNode');
  stage.get(LevelStage)!.change(id, () => {});
  await game.frames(3);
  const mark = named(stage, 'wrong mark');
  await playMoves(begin, new SteppedHands(game, () => stage.children[0]!, []));
  // Stops as soon as the mark shows, so successive calls go on along the same clock. With a limit
  // of 7 the hint stays open for 10 seconds, then 5 pass without a loss, and the loss must come
  // within 4 more.
  const isLostWithin = async (seconds: number) => {
    for (let passed = 0; passed < seconds && !mark.active; passed += 0.5) await game.seconds(0.5);
    return mark.active;
  };
  game.emit(UITipsView, { level: 3 });
  expect(await isLostWithin(limit + 3)).toBe(false);
  await game.press('UITipsView', 'btnBack');
  expect(await isLostWithin(limit - 2)).toBe(false);
  expect(await isLostWithin(4)).toBe(true);
});

test('a story’s talk waits behind the settings, and the steps of whoever walks fall silent', async () => {
  const game = await Screens.open();
  GameData.instance.goOnWithMode(12);
  game.emit(LevelGame);
  await game.frames(5);
  const talk = game.part('LevelGame', 'levelNode').getAll(LevelDialogue)[0]!.textLabel;
  await game.until(() => talk.typed === 2);
  audio.effect(sound('Walk'), { loop: true });
  game.emit(UISetting);
  await game.seconds(10);
  // Two characters stood there before the popup opened, so one more may slip through.
  expect(talk.typed).toBeLessThan(4);
  expect(audio.notes.map(({ what, sound }) => `${what} ${sound}`)).toContain('pause Walk');
  await game.press('UISetting', 'btnClose');
  await game.seconds(1);
  expect(talk.typed).toBeGreaterThan(4);
});
