/*
 * Checks levels that depend on time, distance or order: knocks that expire, holds that must not be
 * added up, pinches and swipes that are too small or go the wrong way. The helpers describe
 * gestures by the one number that matters, and testWins plays them against the expected outcome.
 * The last two tests follow a picture and a sound over time, and look again after a button or a
 * whole level has gone.
 */
import { expect, test } from 'vitest';
import { audio, Sprite } from '../../../src/engine';
import evening from '../../../src/levels/drag/single/vantu_kel_level-188';
import blind from '../../../src/levels/drag/slide/vantu_kel_level-169';
import puppy from '../../../src/levels/drag/slide/vantu_kel_level-197';
import heart from '../../../src/levels/drag/slide/vantu_kel_level-218';
import soda from '../../../src/levels/swipe/flick/vantu_kel_level-186';
import dolls, { solve as openDolls } from '../../../src/levels/swipe/pinch/vantu_kel_level-187';
import imp from '../../../src/levels/tap/hold/vantu_kel_level-168';
import television from '../../../src/levels/tap/tricks/vantu_kel_level-161';
import door from '../../../src/levels/tap/tricks/vantu_kel_level-165';
import { drag, hold, lift, multiTouch, press, repeat, slide, swipe, tap, wait } from '../../../src/play/solving';
import { openLevel } from '../openLevel';
import { testWins } from '../testWins';

const knocks = (count: number, pause = 0.2) => repeat(count, tap('door'), wait(pause));
/**
 * Two fingers move apart or together on a vertical line around y -150, and the parameters are the
 * distances between them. spread(300, 420) takes one from y 0 to 60 and the other from -300 to
 * -360.
 */
const spread = (from: number, to: number) =>
  multiTouch(
    [
      [0, from / 2 - 150],
      [0, to / 2 - 150],
    ],
    [
      [0, -from / 2 - 150],
      [0, -to / 2 - 150],
    ],
  );
/**
 * The distance grows from 60 to 400 px, more than in any call of spread here, so it is the
 * direction that keeps the dolls shut.
 */
const sideways = multiTouch(
  [
    [30, -150],
    [200, -150],
  ],
  [
    [-30, -150],
    [-200, -150],
  ],
);
const shake = (by: number) => swipe([0, 0], { by: [0, by] });

// Several rows would win if the level merely added things up. Four knocks fail because 12 s lie
// between the pairs, while three with pauses of 3 s succeed. Three holds of 0.6 s make 1.8 s, but
// the imp wants them in one piece. In the dolls' row the later pinches grow by 140 px, yet end at
// 200, below the 300 at which the first one began.
testWins([
  ['three slow knocks open the door', door, knocks(3, 3), true],
  ['knocks from before a time-out are forgotten', door, [knocks(2), wait(12), knocks(2)], false],
  ['short holds on the imp do not add up', imp, [repeat(3, hold('imp', 0.6)), tap([232, 108])], false],
  [
    'a hold that slides off the imp ends',
    imp,
    [press('imp'), slide(1, [130, -300]), wait(1.2), lift(), tap([232, 108])],
    false,
  ],
  ['a shut tray takes no disc', television, [drag('disc', { to: 'tray' })], false],
  ['the blind stays above its threshold', blind, [drag('ring', { by: [0, -100] })], false],
  ['fingers side by side open no doll', dolls, repeat(3, sideways), false],
  ['the first pinch sets the distance for all dolls', dolls, [spread(300, 420), repeat(2, spread(60, 200))], false],
  ['the dolls open after a pinch the wrong way', dolls, [sideways, ...openDolls], true],
  ['the soda wants up before down', soda, [shake(-80), shake(80)], false],
  ['a swipe of 50 is no shake', soda, [shake(50), shake(-80)], false],
  ['the half heart just before its threshold stays', heart, [drag('left half', { by: [48, 0] })], false],
  ['the half heart just past it snaps', heart, [drag('left half', { by: [51, 0] })], true],
  [
    'soap before cake does not count',
    evening,
    ['soap', 'cake', 'record'].map(item => drag(item, { to: 'spot' })),
    false,
  ],
]);

test('a held channel button zaps on, and stops when the remote is put away', async () => {
  const level = await openLevel(television);
  // A function and not a value, because the picture has to be read anew at each check.
  const shown = () => level.get('screen').get(Sprite)!.picture!.name;
  await level.play(hold('channel up', 0.9));
  expect(shown()).toContain('bath');
  // Finger 2 keeps pressing the channel button while another tap puts the remote away. It isn't
  // lifted, so the wait below would go on zapping if the button still counted.
  await level.play(press('channel up', 2), tap('eject'), wait(0.2));
  const last = shown();
  await level.wait(0.5);
  expect(shown()).toBe(last);
});

test("the puppy's sad faces sound once, and its heartbeat ends with the level", async () => {
  const level = await openLevel(puppy);
  await level.play(drag('owner', { by: [-110, 0] }));
  expect(audio.notes.filter(note => note.what === 'effect' && note.sound === 'pop')).toHaveLength(1);
  // The note's id leads to this one sound, so the checks below don't depend on others that may be
  // playing.
  const { id } = audio.notes.find(note => note.sound === 'heartbeat')!;
  // Without this check the last one would also pass if the heartbeat had never started.
  expect(audio.isPlaying(id)).toBe(true);
  level.root.destroy();
  // The sound is given a few frames to end after the level is destroyed.
  await level.wait(0.1);
  expect(audio.isPlaying(id)).toBe(false);
});
