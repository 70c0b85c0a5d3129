/*
 * Checks that the things around the top of a level don't cover each other. The first table varies
 * edition, stamina and timed buttons; the second varies the window and the length of the title.
 * Both open a level, wait for the layout to settle, gather the visible nodes and pass them to
 * overlapsOf, which names the pairs that collide, so that a failure tells what lies on what.
 */
import { expect, test } from 'vitest';
import { GameData } from '../../src/data/GameData';
import { box, instantiate, Label, type Node } from '../../src/engine';
import { Manager } from '../../src/frame/Manager';
import { Platform } from '../../src/hosts/Platform';
import { ePlatformId } from '../../src/hosts/PlatformDefine';
import { ClassicLevel, level } from '../../src/play/level';
import { GameLaunch } from '../../src/screens/splash/GameLaunch';
import { fitWindow } from '../fitWindow';
import { Screens } from './screens';

const own = ['btnBack', 'btnRestart', 'btnSetting', 'btnHome', 'lblLevel', 'Currency'];
const timed = ['returnBtn', 'restartBtn', 'tipBtn0', 'skipBtn0', 'Currency'];
/** Those that take the place of the level's own. */
const twins: Record<string, string> = { returnBtn: 'btnBack', restartBtn: 'btnRestart' };

/** Which of the things lie on each other. */
function overlapsOf(things: Node[]) {
  return things.flatMap((a, i) =>
    things.slice(i + 1).flatMap(b => {
      const isApart = !box.overlap(a.plainBox(), b.plainBox());
      // The twin is looked up from the later thing to the earlier one, so the level's own buttons
      // have to come before the timed ones in the list.
      return isApart || twins[b.name] === a.name ? [] : `${b.name} on ${a.name}`;
    }),
  );
}

test.each([
  ['on the page', ePlatformId.WEB_MR4, false, 0],
  ['on the page with stamina', ePlatformId.WEB_MR4, true, 0],
  ['with the timed buttons', ePlatformId.WEB_MR4, true, 2],
  ['beside a camera', ePlatformId.OPPO_Android, false, 0],
  ['beside a camera and a menu', ePlatformId.OPPO, true, 0],
  ['beside a camera and a menu with the timed buttons', ePlatformId.OPPO, true, 2],
  ['beside a menu with the timed buttons', ePlatformId.VIVO, true, 2],
])('nothing in the top bar lies on anything else %s', async (_where, id, hasPower, panel) => {
  const game = await Screens.open();
  Platform.instance.platformId = id;
  GameLaunch.instance.isOpenPowerSystem = hasPower;
  game.switches.Adpannel = panel;
  GameData.instance.setCurLevel(99);
  game.emit(Manager.Res.resPath.LevelGame);
  await game.seconds(0.5);

  const overlaps = () => {
    // Gathered anew at each call, since buttons come and go with time. Hidden or fully transparent
    // ones cover nothing and are dropped. Currency is looked up on both screens.
    const things = [
      ...own.map(name => game.part('LevelGame', name)),
      ...(hasPower ? timed.map(name => game.part('Power', name)) : []),
    ].filter(thing => thing.isLive && thing.opacity);
    return overlapsOf(things);
  };
  expect(overlaps()).toEqual([]);
  game.emit('level-lost');
  // Looks at 1, 1.2, 1.4 and 1.6 seconds after the loss, to catch the moving button in several
  // positions.
  for (const seconds of [1, 0.2, 0.2, 0.2]) {
    await game.seconds(seconds);
    expect(overlaps(), 'with a restart button that beckons').toEqual([]);
  }
});

const TITLES = ['One line, as wide as one gets', 'Two lines, each of which is about as wide as it gets'];

test.each([
  [375, 667],
  [1280, 800],
  [375, 695],
  [375, 700],
  [390, 844],
])("nothing around a level's title lies on anything else in a window of %i × %i", async (width, height) => {
  const game = await Screens.open();
  GameLaunch.instance.isOpenPowerSystem = true;
  // With three points another is due, so the time label shows and takes up its room.
  GameData.instance.setPower(3);
  // The window gets its size before the level opens, so that the level is laid out for it.
  fitWindow({ width, height });
  game.emit(Manager.Res.resPath.LevelGame);
  await game.seconds(0.5);
  const buttons = ['btnBack', 'btnRestart', 'btnSetting'].map(name => game.part('LevelGame', name).child('_edge')!);
  const [counter, time] = [game.part('Power', 'Currency'), game.part('Power', 'timeLabel')];
  expect(time.isLive).toBe(true);
  for (const [i, title] of TITLES.entries()) {
    const placed = game
      .part('LevelGame', 'levelNode')
      .addChild(instantiate(level(class extends ClassicLevel {}, title, {})));
    await game.frames(2);
    // Makes sure that the first title really takes one line and the second two; otherwise the
    // check below would test the wrong case.
    expect(placed.child('title')!.get(Label)!.brokenLines()).toHaveLength(i + 1);
    expect(overlapsOf([...buttons, counter, time, placed.child('title plate')!])).toEqual([]);
  }
});
