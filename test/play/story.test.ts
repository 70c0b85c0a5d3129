/*
 * Plays a small story of two stages and checks how its clip, beats, bubbles, sounds and guide hand
 * keep time with each other. Most tests build a prefab, start it at a step through the show
 * helper, run frames until the clip is held for the player, and then resume, lose or touch. What
 * happened is read from node fields and from a log of bus events, which the helper empties after
 * the start. The run, root, game, player and log are shared variables, so a test has to show a
 * story before it reads them.
 */
import { beforeAll, beforeEach, expect, test } from 'vitest';
import { Cfg } from '../../src/data/Cfg';
import { GameData } from '../../src/data/GameData';
import {
  audio,
  bus,
  ClipPlayer,
  type Node,
  node,
  part,
  point,
  sound as recorded,
  Skeleton,
  shape,
} from '../../src/engine';
import { AudioCtrl } from '../../src/frame/sound/AudioCtrl';
import { wrongMark } from '../../src/play/level/level';
import { REST } from '../../src/play/puppet';
import { guideHand } from '../../src/play/scenery/guideHand';
import { cast } from '../../src/play/story/actor';
import { moves, sound, together, voice, wait } from '../../src/play/story/beats';
import { card } from '../../src/play/story/covers';
import { ANSWER_DELAY, GUIDE_DELAY } from '../../src/play/story/GuideTimer';
import { LevelDialogue } from '../../src/play/story/LevelDialogue';
import { LevelStory } from '../../src/play/story/LevelStory';
import { type Stage, story } from '../../src/play/story/story';
import { vantu_kel_level_storytemp } from '../../src/play/story/vantu_kel_level-storytemp';
import { tipOf } from '../../src/play/talk/bubble';
import { StoryTest } from '../../src/screens/storytest/StoryTest';
import { StoryTestPanel, storyTestPanel } from '../../src/screens/storytest/StoryTestPanel';
import { fitWindow } from '../fitWindow';
import { named, Run } from '../run';

/**
 * Gives the story one panel field for each stage, named GameUI plus the stage's key. A stage added
 * to the table needs a field of that form here.
 */
class TwoStages extends vantu_kel_level_storytemp {
  GameUI01_99_01!: Node;
  GameUI01_99_02!: Node;
}

const [minnow, bun] = cast('minnow', 'bun');
const [day, night] = [node('day'), node('night')];
const ball = shape('ball', { x: 50 }, {});
/**
 * The clip time in from is where a stage begins, so a jump to 5 seconds lands in the second one.
 * The beats in there set up the opening picture, those in before lead to the player's turn, and
 * those in after follow the win.
 */
const stages: Record<'01_99_01' | '01_99_02', Stage> = {
  '01_99_01': {
    from: 0,
    scene: day,
    there: [minnow.at(-200), sound('door')],
    before: [voice(1001), moves(ball, { x: 300 }, 0.5), minnow.wears('police')],
    asks: '点击物件',
    after: [minnow.walksTo(100), sound('bonk')],
  },
  '01_99_02': {
    from: 5,
    scene: night,
    there: [minnow.at(120, -200, { skin: 'dayi', does: 'sit' }), sound('knock'), bun.at(-100)],
    before: [wait(0.2), bun.runsTo(0), voice(1002)],
    asks: '点击物件',
    after: [wait(0.2)],
  },
};
const make = (imgWrongs = [wrongMark()], played = stages) =>
  story(TwoStages, { cast: [minnow, bun], own: {}, stages: played, props: [ball], imgWrongs });

const heard = ['audio-play', 'game_success2', 'preload-level', 'show-bottom', 'hide-bottom', 'dialog-end'] as const;
let run: Run;
let events: unknown[];
let root: Node;
let game: LevelStory;
let player: ClipPlayer;

beforeAll(() => Cfg.initBySingleJson());
beforeEach(() => {
  run = new Run();
  events = [];
  // Name and arguments are joined into one string, so a test can tell 'game_success2 false' from
  // 'game_success2 true' by plain comparison.
  for (const name of heard) bus.on(name, (...args) => void events.push([name, ...args].join(' ')));
});

/**
 * Starting a segment can raise events itself. They are cleared last, so a test sees only what
 * comes after the start.
 */
function show(step: number, prefab = make()) {
  root = run.show(prefab);
  game = root.get(LevelStory)!;
  player = root.get(ClipPlayer)!;
  game.startSegment(step);
  events.length = 0;
}
/**
 * A held clip is waiting for the player. That is a separate state from paused, which a spoken line
 * sets.
 */
const isTurn = () => player.held;

test('a level of the mode begins with its segment, as if the story had run', async () => {
  const data = new GameData();
  data.getLevelMapCfg = () => ({ get: () => ({ id: 7, levelID: '', levelIn: 5, step: 2 }) }) as never;
  root = run.show(make());
  game = root.get(LevelStory)!;
  // The log is emptied after the story is shown but before the level is loaded, so that it catches
  // everything the jump to step 2 sets off.
  events.length = 0;
  bus.emit('load-level', 7);
  const reset: number[] = [];
  // The callback notes the step at the moment it is called. The expected [2] therefore proves both
  // that it came once and that the step was already set by then.
  game.onTimeJumpCallBack = () => void reset.push(game.step);
  await run.frames(2);
  expect(reset).toEqual([2]);
  expect(data.getGameStep()).toBe(2);
  expect(game.saveTime).toBe(5);
  const [first, second] = game.roles.map(role => role.get(Skeleton)!);
  expect(first!.skin).toBe('dayi');
  expect(first!.current()).toBe('anim_action_sit_0');
  expect(second!.current()).toBe('anim_action_stand_0');
  expect(game.roles[0]).toMatchObject({ x: 120, y: -200, scaleX: -0.875, active: true });
  // what the first stage has moved is back, its sounds, lines and wins stay silent
  expect(ball.props.x).toBe(50);
  expect(root.find('ItemLayer（道具层）/ball')!.x).toBe(50);
  const shown = [day, night].filter(({ name }) => root.find(`Scene（场景）/background（背景）/${name}`)!.active);
  expect(shown).toEqual([night]);
  // The one sound left is that of the second stage's opening. The door and the bonk of the first
  // stage, its line and its win must add nothing to the log.
  expect(events).toEqual(['audio-play 19 false']);
});

test('bubbles and stages hold the clip, each by itself', async () => {
  show(1);
  await run.until(() => player.paused, 2);
  const at = player.time;
  // Resuming lifts the hold of a stage, not the pause of a line. The clip must therefore stand
  // still for the whole second while the bubble is up.
  game.resume();
  await run.seconds(1);
  expect(player.time).toBe(at);
  await run.until(isTurn, 10);
  expect(events).toContain('dialog-end');
  expect(events.at(-1)).toBe('show-bottom');
  const stop = player.time;
  // This is the reverse case: the end of a line must not release a clip that is held for the
  // player.
  bus.emit('dialog-end');
  await run.seconds(0.5);
  expect(player.time).toBe(stop);

  // what the stage has moved stays where it is until a beat moves it
  root.find('ItemLayer（道具层）/ball')!.x = 77;
  const resumed = game.storyRight(root);
  await run.seconds(0.5);
  expect(game.imgRight![0]!.scale).toBe(1);
  expect(player.held).toBe(true);
  await run.seconds(1);
  await resumed;
  // The right mark comes first and the clip stays held under it. Once the promise has resolved,
  // the looping sound of the walk in after is the latest event.
  expect(events.at(-1)).toBe('audio-play 2 true');
  expect(root.find('ItemLayer（道具层）/ball')!.x).toBe(77);
  await run.until(() => events.includes('game_success2 false'), 5);
  await run.seconds(3);
  // A won stage that has another one after it reports 'game_success2 false' and holds the clip
  // again. Only the last stage goes on to 'preload-level'.
  expect(player.held).toBe(true);
  expect(events).not.toContain('preload-level');
}, 10_000);

test.each([
  ['with a wrong mark', [wrongMark()], 0.8],
  ['without one', [], 0],
])('a lost stage is told again from its last line, %s', async (_case, marks, seconds) => {
  show(2, make(marks));
  await run.until(isTurn, 10);
  const stop = player.time;
  events.length = 0;
  const hooks: string[] = [];
  game.onRegameCallBack = () => void hooks.push('regame');
  game.onTimeJumpCallBack = () => void hooks.push('jump');
  game.regame();
  // The until helper returns the frames it took, at 60 a second. Here closeTo takes a distance,
  // not digits: with a mark, 0.8 s is 48 frames, give or take 1.5, and without one the clip must
  // go on within a frame.
  expect(await run.until(() => !isTurn(), 2)).closeTo(seconds * 60, 1.5);
  expect(root.find('Scene（场景）/background（背景）/night')!.active, 'no other stage flashes up').toBe(true);
  await run.frames(3);
  expect(hooks).toEqual(['regame', 'jump']);
  expect(events[0]).toBe('hide-bottom');
  // Bun starts the stage at -100 and runs to 0 before the last line. Standing at 0 right after the
  // jump means that the run counts as done.
  expect(game.roles[1]!.x, "what came before isn't told").toBe(0);
  await run.until(isTurn, 10);
  expect(events.filter(name => name === 'dialog-end')).toHaveLength(1);
  // The retold line has to lead to the same hold as before, or the clip and the player's turn
  // would drift apart with every loss.
  expect(player.time).toBeCloseTo(stop);
  game.resume();
  await run.until(() => events.includes('preload-level'), 5);
  expect(events.filter(name => name === 'game_success2 true')).toHaveLength(1);
});

test('a line that the clip runs on under still comes to its end', async () => {
  const speaks = { ...stages['01_99_01'], before: [voice(1019), wait(0.3)] };
  show(1, make(undefined, { ...stages, '01_99_01': speaks }));
  await run.until(() => player.time > 0.4, 1);
  expect(player.paused).toBe(false);
  await run.until(isTurn, 10);
  expect(events.filter(name => name === 'dialog-end')).toHaveLength(1);
});

/**
 * The change is laid over the first stage field by field. A list that is given replaces the old
 * one whole, so a new there also drops the door sound.
 */
const withFirstStage = (change: Partial<Stage>) =>
  make(undefined, { ...stages, '01_99_01': { ...stages['01_99_01'], ...change } });

test.each([
  ['at the left edge', minnow.at(-290), minnow.says(1004), 'above'],
  ['in the middle', minnow.at(0), minnow.says(1004), 'above'],
  ['on the other side than the line says', minnow.at(250), minnow.says(1004), 'above'],
  ['low down', minnow.at(-60, -700), minnow.says(1005), 'above'],
  ['under the top bar', minnow.at(0, -60), minnow.says(1005), 'below'],
  ['under a joke', minnow.at(0), minnow.says(1005, 'happy', { below: true }), 'below'],
])('the bubble points at a speaker %s and stays in the window', async (_case, stands, says, where) => {
  show(1, withFirstStage({ there: [stands], before: [says] }));
  await run.seconds(1);
  const [bubble, tail] = [named(root, 'TextRoot'), named(root, 'Subscript')];
  const face = game.roles[0]!.get(Skeleton)!.part('face')!.plainBox();
  const tip = bubble.toWorld(tipOf(tail));
  // The tail should meet the middle of the face's upper edge when the bubble is above, and of its
  // lower edge when it is below. Up to 40 units of distance are allowed.
  const end = { x: face.x + face.width / 2, y: where === 'above' ? face.y + face.height : face.y };
  const body = bubble.plainBox();
  expect(point.distance(tip, end)).toBeLessThan(40);
  expect(body.y > tip.y).toBe(where === 'above');
  expect(body.x).toBeGreaterThanOrEqual(0);
  expect(body.x + body.width).toBeLessThanOrEqual(750);
  // The tail has two places, mirrored about the middle of the bubble, and may not stand anywhere
  // between them.
  expect(Math.abs(tail.x)).toBe(204.696);
});

test.each([
  ['carton', 'hide'],
  ['bin', 'trash'],
] as const)('the bubble of a head that is hidden sits on the %s', async (lid, does) => {
  show(1, withFirstStage({ there: [minnow.at(0, -400, { does }), wait(1)], before: [minnow.says(1005)] }));
  await run.seconds(2);
  const tip = named(root, 'TextRoot').toWorld(tipOf(named(root, 'Subscript')));
  // With the head out of sight the bubble can't aim at the face, so the upper edge of the thing
  // that hides it is the target.
  const { x, y, width, height } = game.roles[0]!.get(Skeleton)!.part(lid)!.plainBox();
  expect(point.distance(tip, { x: x + width / 2, y: y + height })).toBeLessThan(40);
});

test.each([
  [0, false],
  [-240, true],
  [240, true],
])('the tail of a figure at x %i is tucked in: %s', async (x, isTucked) => {
  show(1, withFirstStage({ there: [minnow.at(x)] }));
  await run.seconds(0.5);
  const tail = game.roles[0]!.get(Skeleton)!.part('tail')!;
  // The part's x is compared with its place at rest. The tail has to move towards a larger x at
  // both sides of the stage, not in opposite directions.
  expect(tail.x > REST.tail.x).toBe(isTucked);
});

test('things move while a line is read, and an aside holds nothing up', async () => {
  const before = [together(voice(1001), moves(ball, { x: 300 }, 0.5))];
  show(1, withFirstStage({ before, aside: voice(1003) }));
  await run.seconds(1);
  expect(named(root, 'ball').x).toBe(300);
  // The ball's move of 0.5 s is over by now, but the line beside it isn't. Beats that run together
  // end with the longest of them, so the turn has to wait.
  expect(isTurn()).toBe(false);
  await run.until(isTurn, 3);
  expect(named(root, 'TextRoot').active).toBe(true);
  // The aside is on show at this point, yet the count stays at one. That one belongs to the line
  // in before.
  expect(events.filter(name => name === 'dialog-end')).toHaveLength(1);
  // a touch ends it, but not before it has been said
  bus.emit('level-touched');
  expect(named(root, 'TextRoot').active).toBe(true);
  const bubble = named(root, 'TextRoot').parent!.get(LevelDialogue)!;
  await run.until(() => bubble.isSaid, 3);
  bus.emit('level-touched');
  expect(named(root, 'TextRoot').active).toBe(false);
});

test('a line for which the story waits is refused beside other beats', () => {
  const before = [together(voice(1002), moves(ball, { x: 300 }, 0.5))];
  // The refusal comes while the prefab is built, so a wrong stage fails before anything is shown.
  expect(() => withFirstStage({ before })).toThrow('line 1002 is said while others act: its isPause must be 0');
});

test.each([
  ['of a speaker', minnow.says(1005)],
  ['of a voice', voice(1005)],
])("a line's offset moves the bubble %s", async (_case, says) => {
  show(1, withFirstStage({ there: [minnow.at(0, -400)], before: [says] }));
  const line = game.dialogConfig.get(1005)!;
  const height = async (offsetY: number) => {
    // The entry is replaced by a changed copy, which leaves the kept line as it was for the second
    // call. The segment is then started again so that the bubble is placed with the new offset.
    game.dialogConfig.set(1005, { ...line, offsetY });
    game.startSegment(1);
    await run.seconds(1);
    return named(root, 'TextRoot').toWorld().y;
  };
  expect((await height(-80)) - (await height(0))).toBeCloseTo(-80);
});

test('the hand comes at once for a new gesture, and waits once the player has won with it', async () => {
  const cup = shape('cup', { width: 100, height: 100 }, {});
  const stage = { before: [], asks: '点击按钮', panel: [cup], guides: [guideHand('guide', {})] };
  const prefab = withFirstStage(stage);
  // The guide has to be live and its parent visible. Either one alone would count a hand that
  // nobody can see.
  const isSeen = () => named(root, 'guide').isLive && named(root, 'guides').opacity > 0;
  const secondsToHand = async () => (await run.until(isSeen, 15)) / 60;
  show(1, prefab);
  expect(await secondsToHand()).toBeLessThan(0.5);

  named(root, 'cup').on('start', () => {});
  await run.tap(named(root, 'cup'));
  await run.seconds(0.5);
  // Half a second of the wait has already passed, so it is taken off. A precision of 0 digits lets
  // the result differ by less than half a second.
  expect(await secondsToHand(), 'after a touch').toBeCloseTo(GUIDE_DELAY - 0.5, 0);

  game.resume();
  await run.until(() => events.includes('game_success2 false'), 5);
  root.destroy();
  // The same prefab is shown anew after the first root is gone. The hand now takes its full delay,
  // so the win is remembered outside the story's nodes.
  show(1, prefab);
  expect(await secondsToHand(), 'the second time').toBeGreaterThan(GUIDE_DELAY);
});

test.each([
  ['names no thing', { asks: '点击物件' }],
  ['is a riddle', { asks: '点击按钮', isRiddle: true }],
])('where a stage %s, the hand comes only to somebody who is stuck', async (_case, stage) => {
  const cup = shape('cup', { width: 100, height: 100 }, {});
  show(1, withFirstStage({ before: [], panel: [cup], guides: [guideHand('guide', {})], ...stage }));
  await run.until(isTurn, 2);
  named(root, 'cup').on('start', () => {});
  const secondsToHand = async () => (await run.until(() => named(root, 'guides').opacity > 0, 15)) / 60;
  await run.seconds(2);
  await run.tap(named(root, 'cup'));
  // The wait counts from the start of the turn, and a first try doesn't restart it: 2 s have
  // passed, so ANSWER_DELAY - 2 remain.
  expect(await secondsToHand(), 'after a first try').toBeCloseTo(ANSWER_DELAY - 2, 0);
  await run.tap(named(root, 'cup'));
  await run.seconds(0.5);
  // The second tap has to hide the hand and start the shorter wait. If the hand were still
  // visible, the measured time would be zero.
  expect(await secondsToHand(), 'after one more').toBeCloseTo(GUIDE_DELAY - 0.5, 0);
});

test('the scene is dim to the edges of a tall window while a card is up', async () => {
  fitWindow({ width: 750, height: 1750 });
  show(1, withFirstStage({ before: [], panel: [card({})] }));
  const shade = named(root, 'shade');
  expect(shade.active).toBe(false);
  await run.seconds(1);
  expect(shade.active).toBe(true);
  expect(shade.height).toBe(1750);
  // Shrinking the panel to nothing stands for putting the card away. The shade must notice that by
  // itself, since nobody tells it.
  named(root, 'GameUI01_99_01').scale = 0;
  await run.seconds(0.5);
  expect(shade.active).toBe(false);
});

test('a bad ending lets its last line end, then says what it is', async () => {
  show(1, story(TwoStages, { cast: [minnow, bun], own: {}, stages, props: [ball], badEnd: [voice(1019)] }));
  await run.until(isTurn, 10);
  events.length = 0;
  bus.on('story-lost', () => void events.push('story-lost'));
  game.playBadEnd();
  await run.until(() => events.includes('story-lost'), 10);
  const plate = named(root, 'plate');
  expect(events).toContain('dialog-end');
  // The plate is read at the moment the loss is reported, so it has to be fully open by then.
  expect(plate.isLive).toBe(true);
  expect(plate.scale).toBe(1);
});

test('a walk that is left falls silent', async () => {
  run.show(node('launch', {}, part(AudioCtrl, { audios: [recorded('click'), recorded('whoosh')], customSound: [] })));
  show(1);
  // The sound controller hangs on a root of its own and outlives the story. The loop can therefore
  // fall silent only because leaving the story stops it.
  bus.emit('audio-play', 2, true);
  const steps = audio.notes.at(-1)!;
  root.destroy();
  await run.frames();
  expect(steps.loop).toBe(true);
  expect(audio.isPlaying(steps.id)).toBe(false);
});

test('developers can steer a story', async () => {
  show(1);
  const test = run.show(node('test', {}, part(StoryTest, { panelPrefab: storyTestPanel })));
  bus.emit('story-test');
  bus.emit('story-test');
  // Asking twice must not open a second panel. In this callback the name test means the node that
  // holds the panel, not vitest's function.
  expect(test.children).toHaveLength(1);
  const panel = test.children[0]!.get(StoryTestPanel)!;
  for (let press = 0; press < 9; press++) panel.onSpeedUp();
  panel.onPlay();
  await run.seconds(0.5);
  // Nine presses would lead past 8 even in steps of one, so this is the upper limit of the speed.
  expect(player.speed).toBe(8);
  expect(player.held).toBe(true);
  expect(panel.lblSpeed.text).toBe('速度: x8');
  expect(panel.lblPlay.text).toBe('🎵');
  panel.timeBox.text = '5';
  panel.onJump();
  await run.frames(1);
  expect(panel.lblTimeCount.text).toBe('当前时间: 5.00秒');
  expect(game.roles[0]!.x).toBe(120);
  expect(events).toEqual(['audio-play 19 false']);
});
