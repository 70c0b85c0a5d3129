/*
 * Drives the level screen from outside, through taps, fingers and bus events, and checks what it
 * opens, what it charges, what it records and which touches it lets through to the level. Before
 * each test a fresh game is opened and set to mode 0; a test then sets keys or level and calls
 * open(), which starts the screen and the log of heard events. Videos and prefabs can be held
 * back, which lets a test put another event between a request and its answer. Several tests depend
 * on exact waits, since a tap soon after a change of level is treated differently from a later
 * one.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import main from '../../assets/tables/LevelMap0.json';
import { GameData } from '../../src/data/GameData';
import { audio, bus, fingers, instantiate, overlap, type Point, resources, Shape, screen } from '../../src/engine';
import { Global } from '../../src/frame/Global';
import { getNumFromat } from '../../src/frame/game_utils';
import { Manager } from '../../src/frame/Manager';
import { Platform } from '../../src/hosts/Platform';
import { solve as rate } from '../../src/levels/drag/single/vantu_kel_level-1000';
import { vantu_kel_Common } from '../../src/play/level/vantu_kel_Common';
import { friend } from '../../src/play/puppet';
import { Limb } from '../../src/play/puppet/Limb';
import { movesOf, playMoves } from '../../src/play/solving';
import { checkInterstitial } from '../../src/screens/game/interstitials';
import { LevelGameView } from '../../src/screens/game/LevelGameView';
import { GameLaunch } from '../../src/screens/splash/GameLaunch';
import { SteppedHands } from '../hands';
import { loadLevel } from '../levels/files';
import { progress } from '../progress';
import { named } from '../run';
import { Screens } from './screens';

const { LevelGame, UITipsView, UISkipView, UIResultView, UIPowerNoEnough, UIGameModeSelect } = Manager.Res.resPath;
let game: Screens;
let data: GameData;
beforeEach(async () => {
  game = await Screens.open();
  data = GameData.instance;
  data._vo.isFirstEnterGame = false;
  data.goOnWithMode(0);
});

/**
 * Keys, mode and level have to be set before this call where the first level depends on them. The
 * listeners come after the wait and the log is emptied, so what the opening itself reports isn't
 * mistaken for the result of a test's own action.
 */
async function open() {
  game.emit(LevelGame);
  await game.seconds(0.8);
  game.listen(UITipsView, UISkipView, UIResultView, 'game-init', 'load-level');
  game.heard.length = 0;
}
/**
 * Goes by opacity, since the price badges of a button are told apart by what is visible and not by
 * which nodes exist.
 */
const seen = (name: string) => game.part('LevelGame', name).opacity > 0;
const onStage = () => game.part('LevelGame', 'levelNode').children.map(level => level.get(0)!.name);
/** Collects the points at which touches begin that reach the level. */
function watchLevel() {
  // The stage takes over the measures of the visible screen, so that a touch anywhere that gets
  // through is noted. The returned array goes on filling after the call; tests empty it in place
  // when they want to count from a later moment.
  const begun: Point[] = [];
  const stage = Object.assign(game.part('LevelGame', 'levelNode'), screen.visible);
  stage.on('start', ({ point }) => void begun.push(point));
  return begun;
}
/**
 * Empties the whole log but returns only part of it: events of loading and entering are dropped,
 * while wins, skips, popups and videos remain. A test that needs "load-level" therefore has to
 * read game.heard itself, before calling this.
 */
const take = () => game.heard.splice(0).filter(event => !/^(level_in|leve_|level_tip|game-|load-)/.test(event));

test('the first hint of a level costs 50 keys, or a video; the next ones are free, also after a restart', async () => {
  data.setKey(50);
  await open();
  expect(['tipsKeyNode', 'imgTipsVideoNode', 'tipsFreeNode'].filter(seen)).toEqual(['tipsKeyNode']);
  await game.press('LevelGame', 'btnTips');
  expect(data.getKey()).toBe(0);
  expect(take()).toEqual([UITipsView]);
  expect(seen('tipsFreeNode')).toBe(true);
  game.emit('onRestartBtn');
  await game.frames(3);
  expect(seen('tipsFreeNode')).toBe(true);

  // The free hints belong to the level they were bought in. On level 2 the price is back, and as
  // the 50 keys are spent it is a video this time.
  data.setCurLevel(2);
  game.emit('game-next');
  await game.frames(3);
  expect(seen('imgTipsVideoNode')).toBe(true);
  Manager.UI.close(UITipsView);
  await game.seconds(1);
  take();
  await game.press('LevelGame', 'btnTips');
  expect(take()).toEqual([]);
  expect(game.video).toHaveBeenCalledTimes(1);
  // A video that resolves with undefined counts as watched. The press before this line did ask for
  // a video, but its default answer opened no hint.
  game.video.mockResolvedValue(undefined);
  await game.press('LevelGame', 'btnTips');
  expect(take()).toEqual([UITipsView, 'tip1_ads']);
  expect(data.getKey()).toBe(0);
});

test('a hint asked for twice opens once, however late the videos answer', async () => {
  await open();
  // Has to come before the taps: from here on each requested video adds its answer function to
  // this list and stays open until the test calls it. Both requests are thus pending together, and
  // only one of the two answers may open the hint.
  const answers = game.holdVideos();
  for (const _tap of [1, 2]) await game.press('LevelGame', 'btnTips');
  expect(answers).toHaveLength(2);
  for (const answer of answers) answer();
  await game.frames();
  expect(take()).toEqual([UITipsView, 'tip1_ads']);
});

test.each([
  ['tipsKeyNode', 500, 0, [UITipsView], 0],
  ['skipKeyNode', 500, 0, [UISkipView], 0],
  // only the small picture of a video shows there
  ['tipsKeyNode', 0, 50, [], 1],
])('a tap on the upper edge of "%s" with %i keys, %i px aside', async (price, keys, x, opened, touched) => {
  data.setKey(keys);
  await open();
  const touches = watchLevel();
  // The point is relative to the badge, with y pointing up, so this is 20 above its middle. With
  // 500 keys the badge passes the tap on to its button; without keys, 50 to the side, nothing
  // covers the level and the touch arrives there.
  await game.tap(game.part('LevelGame', price).toWorld({ x, y: 20 }));
  expect(take()).toEqual(opened);
  expect(touches).toHaveLength(touched);
});

test.each([
  ['tipsKeyNode', UITipsView],
  ['skipKeyNode', UISkipView],
])('a finger that comes down on the lower part of "%s" may slip onto its button', async (price, opened) => {
  data.setKey(500);
  await open();
  const at = game.part('LevelGame', price).toWorld({ x: 0, y: -20 });
  fingers.down(1, at);
  await game.frames(2);
  // The finger lifts 40 below the badge's middle after coming down 20 below it. Press and release
  // may thus fall on different nodes, and it must still count as one click.
  fingers.up(1, { x: at.x, y: at.y - 20 });
  await game.frames(2);
  expect(take()).toEqual([opened]);
});

test('a figure without a use answers a touch, but not through a button', async () => {
  await open();
  const passerby = instantiate(friend('passerby', { animal: 'cow' }, { y: -200, size: 400 }));
  game.part('LevelGame', 'levelNode').children[0]!.addChild(passerby);
  for (const [place, sounds] of [
    [passerby.toWorld({ x: 0, y: 200 }), ['touched-big']],
    [game.part('LevelGame', 'btnBack').toWorld(), []],
  ] as const) {
    // The origin goes 200 below the tapped place, half of the figure's size of 400, so the figure
    // lies under the finger in both rounds. Over the back button the button has to take the tap,
    // and the figure stays silent.
    passerby.position = passerby.parent!.fromWorld({ x: place.x, y: place.y - 200 });
    audio.notes.length = 0;
    await game.tap(place);
    expect(audio.notes.map(({ sound }) => sound).filter(name => name.startsWith('touched'))).toEqual(sounds);
  }
});

test('no touch reaches a solved level', async () => {
  await open();
  const touches = watchLevel();
  const middle = { x: 375, y: 667 };
  // This tap shows that touches do arrive before the level is solved. Without it, a list that
  // stays empty would prove nothing about the tap after "game_success1".
  await game.tap(middle);
  game.emit('game_success1');
  await game.tap(middle);
  expect(touches).toEqual([middle]);
});

test('a skip asks for 100 keys or a video, and counts as a win', async () => {
  const badges = () => ['skipKeyNode', 'imgSkipVideoNode'].filter(seen);
  data.setKey(100);
  await open();
  expect(badges()).toEqual(['skipKeyNode']);
  await game.press('LevelGame', 'btnNext');
  expect(take()).toEqual([UISkipView]);
  Manager.UI.close(UISkipView);
  await game.seconds(1.1);
  // One key short of the price of 100. The badge has to follow the new number at once, without the
  // screen being opened again, and the video that pays for the skip then leaves the 99 keys
  // untouched.
  data.setKey(99);
  expect(badges()).toEqual(['imgSkipVideoNode']);
  game.video.mockResolvedValue(undefined);
  await game.press('LevelGame', 'btnNext');
  expect(take()).toEqual(['level_skip_0_001', UIResultView, 'level_win_0_001', 'skip_ads']);
  expect(progress()).toMatchObject({ topLevel: 1, level: 2, keys: 99 });
});

test.each([
  ['a skip', ['game-skip'], false],
  ['a win', ['game_success2'], true],
  ['a skip of a level whose ending plays', ['level-won', 'game-skip'], true],
] as const)('%s has a party in its result: %s', async (_case, ways, hasParty) => {
  await open();
  // In the last row the level is already solved when the skip arrives, so the result celebrates it
  // like a win although the player cut the ending short.
  for (const way of ways) game.emit(way);
  await game.seconds(1);
  expect(game.isShown('UIResultView', 'imgPopper')).toBe(hasParty);
  expect(game.isShown('UIResultView', 'confetti')).toBe(hasParty);
});

test.each([
  ['btnNext', 'UIResultView'],
  ['btnTips', 'UITipsView'],
])('the video of %s helps in no other level than the one it was asked for', async (button, opened) => {
  const answers = game.holdVideos();
  await open();
  await game.press('LevelGame', button);
  // The level changes between the request and its answer. The late answer must neither open
  // anything over level 2 nor count level 1 as passed, which is why the top level is still 0 at
  // the end.
  game.emit('jump-level', 2);
  await game.seconds(1);
  answers[0]!();
  await game.seconds(1);
  expect(game.find(opened)).toBeNull();
  expect(progress()).toMatchObject({ topLevel: 0 });
});

test.each([
  { button: 'btnNext', keys: 200, when: 'its popup loads' },
  { button: 'btnNext', keys: 200, when: 'its popup is open' },
  { button: 'btnNext', keys: 0, when: 'its video plays' },
  { button: 'btnTips', keys: 60, when: 'its popup loads' },
  { button: 'btnTips', keys: 0, when: 'its video plays' },
])('a level that is solved while $when needs no more help by $button, and costs nothing', async help => {
  const path = help.button === 'btnNext' ? UISkipView : UITipsView;
  data.setKey(help.keys);
  await open();
  const answers = game.holdVideos();
  // Without its prefab the popup has to be loaded again, which gives the hold below something to
  // delay. The held prefab joins the held videos in one list, so the rest of the test can treat
  // both kinds of waiting alike.
  resources.release('prefab', path);
  if (help.when === 'its popup loads') answers.push(game.hold(path));
  await game.press('LevelGame', help.button);
  await game.seconds(0.6);
  // The level is solved first and the answers come afterwards. What was asked for is then out of
  // date, whichever of the two it was waiting for.
  game.emit('level-won');
  for (const answer of answers) answer();
  await game.frames(3);
  // A popup that was open before the level was solved may still be confirmed. That press must not
  // take the 100 keys either, so the final count equals the starting one in all rows.
  if (game.find('UISkipView')) await game.press('UISkipView', 'btnOK');
  await game.seconds(0.6);
  expect(['UISkipView', 'UITipsView'].filter(name => game.find(name))).toEqual([]);
  game.emit('game_success2');
  expect(take().filter(event => event !== UISkipView)).toEqual([UIResultView, 'level_win_0_001']);
  expect(data.getKey()).toBe(help.keys);
});

test('a skip whose video answers late takes the hint along that is read meanwhile', async () => {
  // 60 keys lie between the two prices: too few for a skip at 100, which therefore waits for a
  // video, but enough for a hint at 50, which opens at once while that video is pending.
  data.setKey(60);
  await open();
  const answers = game.holdVideos();
  await game.press('LevelGame', 'btnNext');
  await game.press('LevelGame', 'btnTips');
  await game.seconds(0.6);
  expect(game.find('UITipsView')).not.toBeNull();
  answers[0]!();
  await game.seconds(1);
  expect(game.find('UITipsView')).toBeNull();
  expect(game.find('UIResultView')).not.toBeNull();
});

test.each([UISkipView, UIPowerNoEnough])('%s doesn’t open any more when the level has been left', async path => {
  GameLaunch.instance.isOpenPowerSystem = true;
  data.setKey(200);
  data.setPower(path === UISkipView ? 8 : 0);
  // In the row of UIPowerNoEnough its prefab is held and arrives a second after the screen has
  // been left. In the other row nothing is held, and the two buttons alone compete.
  const arrive = path === UISkipView ? () => {} : game.hold(path);
  await open();
  // Both popups are loaded beforehand, so neither tap is delayed by loading and the outcome
  // depends only on the order of the taps.
  for (const each of [UIGameModeSelect, UISkipView]) await Manager.Res.getPrefab(each);
  const buttons = ['btnNext', 'btnBack'].map(name => game.part('LevelGame', name).toWorld());
  // Both fingers are down before one of them lifts. They are then released within the same frame,
  // the one on "next" first, so the skip is already asked for when the screen is left.
  for (const [id, at] of buttons.entries()) fingers.down(id, at);
  await game.frames();
  for (const [id, at] of buttons.entries()) fingers.up(id, at);
  await game.seconds(1);
  arrive();
  await game.seconds(1);
  expect(['UIGameModeSelect', 'UISkipView', 'UIPowerNoEnough'].filter(name => game.find(name))).toEqual([
    'UIGameModeSelect',
  ]);
});

test.each([
  ['btnNext', UIResultView],
  ['btnTips', UITipsView],
])('%s waits until the last result screen has shrunk away', async (button, opens) => {
  data.setKey(60);
  game.video.mockResolvedValue(undefined);
  await open();
  game.emit('game_success2');
  await game.until(() => !!game.find('UIResultView'));
  await game.seconds(3);
  await game.press('UIResultView', 'btnNext');
  await game.until(() => game.heard.includes('load-level'));
  // The new level is there, but the result screen is still shrinking, so the press must do
  // nothing. After another 1.1 seconds the same press works; 60 keys and an answered video make
  // sure that the price is no obstacle.
  await game.seconds(0.4);
  take();
  await game.press('LevelGame', button);
  expect(take()).not.toContain(opens);
  await game.seconds(1.1);
  await game.press('LevelGame', button);
  expect(take()).toContain(opens);
});

test.each([
  ['at once', 0],
  ['late', 2],
])('further taps on "next" don’t reach the new level, which comes %s', async (_when, late) => {
  await open();
  const touches = watchLevel();
  game.emit('game_success2');
  await game.seconds(2);
  const next = game.part('UIResultView', 'btnNext').toWorld();
  game.heard.length = 0;
  // This is the prefab of level 2. Holding it for two seconds lets the taps on "next" begin well
  // before the level exists, so their protection can't simply run from the moment of the tap.
  const answer = late ? game.hold('vantu_kel/prefab/level/vantu_kel_level1051') : () => {};
  await game.tap(next);
  await game.seconds(late);
  answer();
  await game.frames(8);
  for (let taps = 0; taps < 4; taps++) {
    await game.tap(next);
    await game.seconds(0.3);
  }
  expect(game.heard).toContain('load-level');
  expect(touches).toEqual([]);
  // Together with the 0.3 seconds that end the loop this makes a pause of 0.7, long enough for the
  // next tap at the same spot to be meant for the level.
  await game.seconds(0.4);
  await game.tap(next);
  expect(touches).toHaveLength(1);
});

/**
 * The tap before the restart falls here. A later tap 70 away still counts as its echo and is lost,
 * while one 200 away at the other point is heard.
 */
const last = { x: 375, y: 600 };
const beside = { x: 375, y: 800 };
test.each([
  ['the echo of the last tap is lost', [[last]], []],
  ['even a little beside it', [[{ x: 375, y: 670 }]], []],
  ['a tap elsewhere is heard', [[beside]], [beside]],
  ['and a second one there too', [[beside], [beside]], [beside, beside]],
  ['a line that begins there is whole', [[last, { x: 385, y: 600 }, { x: 500, y: 600 }]], [last]],
  ['so is any other line', [[beside, last]], [beside]],
  ['a finger that rests there is no echo', [[last]], [last], 1],
])('in a level that has just been restarted %s', async (_what, strokes, begun, seconds = 0) => {
  await open();
  await game.tap(last);
  game.emit('onRestartBtn');
  await game.frames(4);
  const touches = watchLevel();
  // The first point is where the finger comes down, the rest is its way, and it lifts at the last
  // point reached. A stroke that leaves the spot of the old tap, or a finger that rests there for
  // a second, is no echo, and the level then gets the touch with its original starting point.
  for (const [from, ...way] of strokes) {
    fingers.down(1, from!);
    for (const at of way) fingers.move(1, at);
    await game.seconds(seconds);
    fingers.up(1, way.at(-1) ?? from!);
    await game.frames(1);
  }
  expect(game.heard).toContain('load-level');
  expect(touches).toEqual(begun);
});

test.each([
  ['the echo lasts as long as taps go on', [0.5, 0.8, 1.1, 1.4], []],
  ['but not for ever', [0.3, 0.6, 0.9, 1.2, 1.6], [1.6]],
  ['a tap after a pause is heard', [0.3, 1], [1]],
  ['and a quick one after it too', [0.7, 0.9], [0.7, 0.9]],
])('in a level that has just been restarted %s', async (_what, taps, heard) => {
  await open();
  await game.tap(last);
  game.emit('onRestartBtn');
  await game.until(() => game.heard.includes('load-level'));
  const touches = watchLevel();
  const reached: number[] = [];
  let now = 0;
  for (const second of taps) {
    // a tap takes two frames
    await game.seconds(second - now);
    await game.tap(last);
    // Sets the clock to the end of the tap, so the times don't drift: after a tap at 0.5 the wait
    // until 0.8 is 0.3 seconds less two frames.
    now = second + 2 / 60;
    if (touches.splice(0).length) reached.push(second);
  }
  expect(reached).toEqual(heard);
});

test('further taps on a hint’s button don’t reach the level while the hint shrinks away', async () => {
  data.setKey(60);
  await open();
  await game.press('LevelGame', 'btnTips');
  await game.seconds(2);
  const touches = watchLevel();
  const at = game.part('UITipsView', 'btnOK').toWorld();
  // The first round presses the button and closes the hint; the following ones hit the same spot,
  // every few frames, while the popup shrinks. Once it is gone, the very next tap there belongs to
  // the level.
  while (game.find('UITipsView')) {
    await game.tap(at);
    await game.frames(3);
  }
  expect(touches).toEqual([]);
  await game.tap(at);
  expect(touches).toHaveLength(1);
});

test('whoever taps through a story’s talk buys no hint', async () => {
  data.setKey(500);
  data.goOnWithMode(12);
  await open();
  const button = game.part('LevelGame', 'btnTips');
  const at = button.toWorld();
  expect(button.isLive).toBe(false);
  // Counts the rounds that end with a live button, so the talk may take any number of taps. The
  // round in which the button wakes makes 1 and one more tap on the live button makes 2. That tap
  // must cost nothing; only after a pause does one take 50 of the 500 keys.
  for (let since = 0; since < 2; since += button.isLive ? 1 : 0) {
    await game.tap(at);
    await game.seconds(0.2);
  }
  expect(data.getKey()).toBe(500);
  await game.seconds(0.6);
  await game.tap(at);
  expect(data.getKey()).toBe(450);
});

test.each([
  [12, '-story01_08', 1],
  [21, '-story01_17', 1],
  [21, '-story01_17', 2],
  [21, '-story01_21', 1],
  [21, '-story01_24', 3],
  [22, '-story01_29', 3],
  [22, '-story01_40', 1],
])('nor does he decide the stage that follows it: mode %i, %s:%i', async (mode, levelID, step) => {
  data.goOnWithMode(mode);
  const rows = Object.values(data.getLevelMapCfg().getAll());
  // Level ID and step are needed together, since one level can fill several rows, like
  // "-story01_17" with steps 1 and 2.
  data.setCurLevel(rows.find(row => row.levelID === levelID && row.step === step)!.id);
  await open();
  const touches = watchLevel();
  const tap = async () => {
    await game.tap({ x: 375, y: 667 });
    await game.seconds(0.3);
  };
  while (!game.part('LevelGame', 'btnTips').isLive) await tap();
  // Forgets what came through during the talk. The next three taps keep the same pace and must be
  // swallowed as its tail; the one after a longer pause is heard.
  touches.length = 0;
  for (let taps = 0; taps < 3; taps++) await tap();
  expect(touches).toEqual([]);
  await game.seconds(0.4);
  await tap();
  expect(touches).toHaveLength(1);
});

test('a level counts once, however often it reports; a replay moves on without changing the top level', async () => {
  await open();
  for (let i = 0; i < 3; i++) game.emit('game_success2');
  game.emit('game-skip');
  expect(progress()).toMatchObject({ topLevel: 1, level: 2 });
  expect(take()).toEqual([UIResultView, 'level_win_0_001']);
  // From here on level 3 is a replay, because 5 levels already count as passed. Winning it moves
  // the player to level 4 but must not lower the top level.
  data.setTopLevel(5);
  data.setCurLevel(3);
  game.emit('jump-level', 3);
  await game.frames(3);
  game.emit('game_success2');
  expect(progress()).toMatchObject({ topLevel: 5, level: 4 });
});

test.each([
  ['leaves by the arrow has won it', 'btnBack', 1],
  ['leaves for the title has won it', 'btnHome', 1],
  ['starts it anew has not', 'btnRestart', 0],
])('whoever solves a stage and, while its ending plays, %s', async (_what, button, top) => {
  data.goOnWithMode(12);
  await open();
  const hands = new SteppedHands(game, () => game.part('LevelGame', 'levelNode').children[0]!, []);
  await game.until(() => hands.takesMoves());
  await game.seconds(1);
  const won = vi.fn();
  bus.on('level-won', won);
  await playMoves(movesOf((await loadLevel('-story01_01')).solve, 1)!, hands);
  // "level-won" comes when the stage is solved, before the ending is over. Nothing is recorded yet
  // at this moment, so what the record shows after the button is pressed is the work of that
  // button.
  await game.until(() => won.mock.calls.length > 0);
  expect(progress()).toMatchObject({ topLevel: 0, level: 1 });
  await game.press('LevelGame', button);
  await game.seconds(1);
  expect(progress()).toMatchObject({ topLevel: top, level: top + 1 });
});

test.each([1, Object.keys(main).length])(
  'a page closed during the ending of level %i has won it, and one that comes back wins it once',
  async level => {
    // With the level before it as the top level, this one is the next to be won. The last level of
    // the table is tried too, because no further row follows it.
    data.setTopLevel(level - 1);
    data.setCurLevel(level);
    await open();
    for (const event of ['level-won', 'onhide'] as const) game.emit(event);
    // Reads the stored text and not the live data, since that is all a closed page leaves behind.
    // The result screen has to wait until the ending is really over.
    expect(JSON.parse(game.texts.getItem('morra3')!).topLevels[0]).toBe(level);
    expect(take()).toEqual([]);
    for (const event of ['onhide', 'game_success2'] as const) game.emit(event);
    expect(take()).toEqual([UIResultView, `level_win_0_${getNumFromat(level, 3)}`]);
    await game.seconds(1);
  },
);

test('a level that is solved while its restart is under way stays and is won', async () => {
  await open();
  // No frame passes between the three events, so the restart has been asked for but not carried
  // out when the win arrives. The win takes precedence and no level is loaded.
  for (const event of ['level-won', 'onRestartBtn', 'game_success2'] as const) game.emit(event);
  expect(game.heard).not.toContain('load-level');
  expect(progress()).toMatchObject({ topLevel: 1, level: 2 });
});

test('after a mode’s last level the game names the one that follows', async () => {
  data.goOnWithMode(12);
  data.setTopLevel(data.getMaxLevel() - 1);
  data.setCurLevel(data.getMaxLevel());
  await open();
  game.emit('game_success2');
  game.emit('game-next');
  await game.frames(3);
  expect(progress()).toMatchObject({ mode: 21, level: 1 });
  expect(game.text('FloatText', 'lblText')).toBe('接下来：寻找真爱');
});

test('of two levels asked for at once the later one is placed, and a restart is no new entry', async () => {
  await open();
  const entries = data.getResultTimes();
  // Holds the prefab of level 3, which is asked for first. It arrives after level 2 has been
  // requested and must not replace it. Both jumps still count as entries, hence the plus 2, though
  // only one level is placed.
  const answer = game.hold('vantu_kel/prefab/level/vantu_kel_level1012');
  game.emit('jump-level', 3);
  game.emit('jump-level', 2);
  await game.frames(3);
  answer();
  await game.frames(5);
  expect(onStage()).toEqual(['vantu_kel_level1051']);
  expect(game.heard.filter(event => event === 'load-level')).toHaveLength(1);
  expect(data.getResultTimes()).toBe(entries + 2);
  game.heard.length = 0;
  game.emit('onRestartBtn');
  await game.frames(3);
  expect(game.heard.filter(event => event === 'load-level' || event === 'game-init')).toEqual(['load-level']);
  expect(data.getResultTimes()).toBe(entries + 2);
});

test('a level that is restarted while it still loads begins anew', async () => {
  await open();
  const answer = game.hold('vantu_kel/prefab/level/vantu_kel_level1051');
  game.emit('jump-level', 2);
  await game.frames(3);
  // The restart falls into the loading of level 2. It must not turn the entry into a mere restart:
  // "game-init" is still heard, once, after "load-level".
  game.emit('onRestartBtn');
  answer();
  await game.frames(5);
  expect(game.heard.filter(event => event === 'load-level' || event === 'game-init')).toEqual([
    'load-level',
    'game-init',
  ]);
});

test('the first picture of a level is complete', async () => {
  await open();
  const stage = game.part('LevelGame', 'levelNode');
  game.emit('jump-level', 3);
  // Waits first for the stage to be empty and then for the first frame in which something is
  // visible on it. The checks follow without another frame, because the point is that nothing is
  // filled in later.
  await game.until(() => !stage.children.length);
  await game.until(() => !!stage.children.length && stage.opacity > 0);
  expect(named(stage, 'title plate').width).toBeGreaterThan(100);
  const limbs = stage.getAll(Limb).filter(({ node }) => node.isLive);
  expect(limbs.length).toBeGreaterThan(0);
  for (const limb of limbs) expect(limb.node.get(Shape)!.points.length).toBeGreaterThan(0);
});

test('a level comes only when the old one has put back what it switched on', async () => {
  data.setCurLevel(4);
  await open();
  expect(overlap.on).toBe(true);
  // between two frames, as after a video
  game.emit('onRestartBtn');
  // Lets pending promises run without a frame passing. A new level placed now, while the old one
  // still stands, would switch overlap on first and then lose it when the old one puts its setting
  // back.
  await new Promise(setImmediate);
  await game.frames(3);
  expect(onStage()).toEqual(['vantu_kel_level_32']);
  expect(overlap.on).toBe(true);
  game.emit('jump-level', 2);
  await game.frames(3);
  expect(onStage()).toEqual(['vantu_kel_level1051']);
  expect(overlap.on).toBe(false);
});

test('the hint button pulses after 20 s without a touch, until the next one', async () => {
  await open();
  const button = game.part('LevelGame', 'btnTips');
  // Opening already took 0.8 seconds, so this ends at 19.8 and the next half second passes the
  // mark of 20.
  await game.seconds(19);
  expect(button.scale).toBe(1);
  await game.seconds(0.5);
  expect(button.scale).toBeGreaterThan(1);
  await game.tap({ x: 375, y: 1100 });
  await game.frames(2);
  expect(button.scale).toBe(1);
});

test('behind a popup the hint button stands still, so that a phone left lying draws nothing', async () => {
  await open();
  const button = game.part('LevelGame', 'btnTips');
  // Counts the different sizes the button has in 60 frames: 1 means that it stands still, a pulse
  // gives many.
  const scales = async () => {
    const seen = new Set<number>();
    for (let i = 0; i < 60; i++) {
      await game.frames();
      seen.add(button.scale);
    }
    return seen.size;
  };
  await game.popUp(Manager.Res.resPath.UISetting);
  await game.seconds(21);
  expect(await scales()).toBe(1);
  void Manager.UI.close(Manager.Res.resPath.UISetting);
  // One second is enough for the pulse to show, so the time spent behind the popup counts as time
  // without a touch.
  await game.seconds(1);
  expect(await scales()).toBeGreaterThan(10);
});

test.each(['level-lost', 'story-lost'] as const)(
  'after "%s" the restart button is large until it is tapped',
  async lost => {
    await open();
    const button = game.part('LevelGame', 'btnRestart');
    // Remembers the place before the loss moves the button to the middle of the level's title. The
    // tap has to bring back place, size and angle at once, before the new level loads.
    const { x } = button;
    game.emit(lost);
    await game.seconds(1);
    expect(button.worldBox().width).toBeGreaterThan(140);
    expect(button.x).toBeCloseTo(game.part('LevelGame', 'lblLevel').x);
    await game.tap(button);
    expect(button).toMatchObject({ x, scale: 1, angle: 0 });
    await game.frames(3);
    expect(game.heard).toContain('load-level');
  },
);

const RATING = 'vantu_kel_level_1000';

test.each([
  ['who gives stars is not asked again', rate, 5, 'vantu_kel_level1012'],
  [
    'who gives none is asked again before another level',
    rate.filter(move => move.do !== 'tap' || move.at !== 'star 5'),
    0,
    RATING,
  ],
])('the server can put a question for stars before levels: %s', async (_what, moves, stars, later) => {
  // Levels 2 and 3 are to be preceded by the question. With stars given before level 2 the one
  // before level 3 is dropped; without them it comes again.
  game.switches.evaluatelv = [2, 3];
  const comment = vi.spyOn(Platform.instance, 'gameComment');
  const given: number[] = [];
  data.setCurLevel(2);
  await open();
  expect(onStage()).toEqual([RATING]);
  expect(game.part('LevelGame', 'Bot').active).toBe(false);
  bus.on('game-pingfen', count => given.push(count));
  await playMoves(moves, new SteppedHands(game, () => game.part('LevelGame', 'levelNode').children[0]!, []));
  await game.tap(game.part('LevelGame', 'btnOK'));
  await game.seconds(1.8);
  expect(onStage()).toEqual([RATING]);
  expect(given).toEqual([stars]);
  expect(comment).toHaveBeenCalledTimes(stars ? 1 : 0);
  // The question stays for about two seconds after it is confirmed: it is still there after 1.8
  // and gone at 2.1, when the level that was due takes its place.
  await game.seconds(0.3);
  expect(onStage()).toEqual(['vantu_kel_level1051']);
  expect(game.part('LevelGame', 'Bot').active).toBe(true);
  data.setCurLevel(3);
  game.emit('game-next');
  await game.frames(5);
  expect(onStage()).toEqual([later]);
});

test.each([
  ['showIdleHome', [1, 1], 0],
  ['onIdleGameSkip', [1, 2], 1],
] as const)('%s leaves for the office’s map', async (way, levels, top) => {
  await open();
  const home = vi.fn();
  bus.on(Manager.Res.resPath.UIHome, home);
  // Both methods are called directly on the view. The first leaves level 1 unfinished, the second
  // counts it as passed, which is why the map is told 2 and the top level becomes 1.
  game.find('LevelGame')!.get(LevelGameView)![way]();
  await game.frames(3);
  expect(home.mock.calls).toEqual([levels]);
  expect(data.getTopLevel()).toBe(top);
  expect(game.find('LevelGame')).toBeNull();
});

test.each([
  { levels: 4, isDue: true },
  { levels: 2, isDue: false },
  { levels: 5, isDue: false },
  { levels: 4, sinceVideo: 9, isDue: false },
  { levels: 4, sinceLast: 9, isDue: false },
])(
  'an interstitial comes only where the server’s pauses have passed: %o',
  ({ levels, sinceVideo, sinceLast, isDue }) => {
    const shown = vi.spyOn(Platform.instance, 'showFullAd');
    // with this table from the fourth level on, after every second one
    data.setLevelMapIndex(1);
    data.setResultTimes(levels);
    // Both pauses are complete at 10 seconds, and one of them standing at 9 is enough to hold the
    // interstitial back. Values a row leaves out are set to 10, so the count of levels alone
    // decides there.
    Object.assign(Global, { RewardAdContactFullAdTimer: sinceVideo ?? 10, FullAdCD: sinceLast ?? 10 });
    checkInterstitial();
    expect(shown.mock.calls).toHaveLength(isDue ? 1 : 0);
  },
);

test('the next level can follow without a result screen', async () => {
  await open();
  game.find('LevelGame')!.get(LevelGameView)!.nextLevel();
  await game.frames(5);
  expect(game.text('LevelGame', 'lblLevel')).toBe('第2关');
  expect(data.getTopLevel()).toBe(1);
  // Level 1 counts as passed, yet neither a result screen nor a "level_win" event is reported on
  // this way.
  expect(take()).toEqual([]);
});

test('a level’s own video opens the hint, whose cross waits while the server says "on"', async () => {
  await open();
  game.switches.delayclose = 'on';
  game.video.mockResolvedValue(undefined);
  const told = vi.fn();
  // The level's own code asks for the video here, not the hint button. It is told 0 once the video
  // has been watched, and the hint opens with its cross still switched off.
  vantu_kel_Common.QQPlayLookVideo(told);
  await game.seconds(1);
  expect(told.mock.calls).toEqual([[0]]);
  expect(game.part('UITipsView', 'btnBack').active).toBe(false);
});
