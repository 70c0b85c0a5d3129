/*
 * Opens the two challenge popups for level 15 and checks when a video is asked for, what the entry
 * costs and which level follows. The setup makes both controllers by hand on a fresh game, and
 * `open` and `close` bring a popup up and wait until it has gone. The video mock either counts
 * requests, answers at once or, through `holdVideos`, leaves the moment of the answer to the test.
 */
import { beforeEach, expect, test } from 'vitest';
import { GameData } from '../../src/data/GameData';
import { Manager } from '../../src/frame/Manager';
import { UIChallengeLevelConfirmCtrl } from '../../src/screens/challenge/UIChallengeLevelConfirmCtrl';
import { UIChallengeLevelCtrl } from '../../src/screens/challenge/UIChallengeLevelCtrl';
import { progress } from '../progress';
import { Screens } from './screens';

const { UIChallengeLevel, UIChallengeLevelConfirm, GameScene } = Manager.Res.resPath;
const GATE = 'UIChallengeLevel';
let game: Screens;
let data: GameData;
beforeEach(async () => {
  game = await Screens.open();
  data = GameData.instance;
  new UIChallengeLevelCtrl();
  new UIChallengeLevelConfirmCtrl();
});

const open = (path: typeof UIChallengeLevel | typeof UIChallengeLevelConfirm) => game.popUp(path, 15);
async function close() {
  await game.press(GATE, 'btnClose');
  await game.seconds(0.6);
}

test('the box stands for a video or against one, and comes ticked or not', async () => {
  const openings = [];
  for (let i = 0; i < 4; i++) {
    await open(UIChallengeLevel);
    // Read before the press, so that it shows how the popup came and not what the press changed.
    const preset = { box: game.text(GATE, 'textLabel'), isTicked: game.part(GATE, 'checkIcon').active };
    await game.press(GATE, 'btnConfirm');
    openings.push({ ...preset, videos: game.video.mock.calls.length });
    game.video.mockClear();
    // One round leaves by `btnClose2`, so both ways out are used.
    if (i !== 1) await close();
    else await game.press(GATE, 'btnClose2');
    await game.seconds(0.6);
  }
  // The wording and the tick decide together. "Needs a video" with a tick asks for one, "needs no
  // video" with a tick asks for none, and the same wording without a tick asks for one again. The
  // mock is cleared after each round, so no count includes an earlier one.
  expect(openings).toEqual([
    { box: '需要看视频挑战', isTicked: true, videos: 1 },
    { box: '不需要看视频挑战', isTicked: true, videos: 0 },
    { box: '需要看视频挑战', isTicked: true, videos: 1 },
    { box: '不需要看视频挑战', isTicked: false, videos: 1 },
  ]);
  await open(UIChallengeLevel);
  expect(data.getOpenChallengeLevelTimes()).toBe(5);
});

test('the server words the first four openings only', async () => {
  game.switches.challengeOptions = Array(20).fill(1);
  // With four openings already counted, the loop begins at the fifth. The server gives the same
  // option for all twenty places, so two different wordings show that it no longer decides.
  data.setOpenChallengeLevelTimes(4);
  const wordings = new Set<string>();
  for (let i = 0; i < 8; i++) {
    await open(UIChallengeLevel);
    wordings.add(game.text(GATE, 'textLabel'));
    await close();
  }
  expect(wordings.size).toBe(2);
});

test('one video opens the level, in its mode, and pays for it', async () => {
  data.setGameMode(2);
  data.setPower(3);
  await open(UIChallengeLevel);
  game.video.mockResolvedValue();
  // The second press must not pay again: stamina goes from 3 to 2, and level 15 is listed once
  // under mode 2.
  await game.press(GATE, 'btnConfirm');
  await game.press(GATE, 'btnConfirm');
  await game.seconds(0.6);
  expect(data.getUnlockSpecialLevel_Mode()).toEqual({ 2: [15] });
  expect(progress()).toMatchObject({ level: 15, stamina: 2 });
  expect(game.heard).toEqual(['BD_challenge_appear', 'BD_challenge_click', 'BD_challenge_end']);
  expect(game.find(GATE)).toBeNull();
});

test.each([
  [GATE, UIChallengeLevel, 'btnConfirm'],
  ['UIChallengeLevelConfirm', UIChallengeLevelConfirm, 'btnChallenge'],
] as const)('%s: who has asked for two videos pays for one entry', async (screen, path, button) => {
  data.setPower(3);
  await open(path);
  const answers = game.holdVideos();
  for (const _tap of [1, 2]) await game.press(screen, button);
  // Proves that the second tap did ask for a video, so the check below covers two answers and one
  // payment.
  expect(answers).toHaveLength(2);
  for (const answer of answers) answer();
  await game.frames();
  expect(progress()).toMatchObject({ level: 15, stamina: 2 });
});

test('a level that is given up is followed by the next one', async () => {
  game.switches.isAuditing = 0;
  data.setCurLevel(1);
  await open(UIChallengeLevelConfirm);
  expect(game.part('UIChallengeLevelConfirm', 'btnClose').active).toBe(false);
  await game.seconds(2);
  await game.press('UIChallengeLevelConfirm', 'btnClose');
  await game.frames(3);
  // The popup spoke of level 15, but the step counts from the current level: 1 is given up and
  // counts as passed, and 2 follows.
  expect(progress()).toMatchObject({ level: 2, topLevel: 1, scene: GameScene });
});
