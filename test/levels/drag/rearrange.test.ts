/*
 * Covers levels in which things are moved around until an arrangement is right. The table checks
 * single outcomes; the tests after it follow what an outcome alone cannot show, such as the time
 * between win signals, the angle of a beam or whether a refused thing goes home. Some call a rule
 * component directly to reach a state without playing up to it.
 */
import { expect, test } from 'vitest';
import { FRAME, Label } from '../../../src/engine';
import { solve as buildRobot } from '../../../src/levels/drag/rearrange/vantu_kel_level-325';
import { vantu_kel_level229 } from '../../../src/levels/drag/rearrange/vantu_kel_level229';
import { drag, lift, type Moves, pointOn, press, slide, tap, wait } from '../../../src/play/solving';
import { inLanguage, openLevel } from '../openLevel';
import { testOutcomes } from '../testOutcomes';

/**
 * The last move of the solution hands the robot in; apart from the rest, it lets a case change the
 * finished robot before it is judged.
 */
const [parts, submit] = [buildRobot.slice(0, -1), buildRobot.at(-1)!];

// Two robot rows belong together: moving the six parts down by 25 px each keeps their arrangement
// and wins, while raising only the head by 35 px breaks it and is wrong.
testOutcomes([
  ['258', 'the shelf, slid by a box', [drag('box 3', { by: [-480, 0] }), tap([130, 95])], 'won'],
  ['258', 'a tap that slips up on a box', [drag('box 3', { by: [0, 40] })], 'wrong'],
  ['271', 'the print may go to the cushion', [drag('print', { to: 'cushion' })], 'won'],
  ['271', 'a cushion 85 px from the print', [drag('cushion', { to: [-20, -280] })], 'nothing'],
  ['272', 'the cloud over the house', [drag('cloud', { to: 'house' }), drag('sun', { to: [220, 0] })], 'nothing'],
  ['272', 'the sun beside the face', [drag('sunbather', { to: [60, 270] }), drag('sun', { to: 'cloud' })], 'nothing'],
  [
    '276',
    'another thing let go while the meat is held out',
    [press('meat', 2), slide(2, 'spot'), tap('rock')],
    'wrong',
  ],
  ['276', 'meat for the sheep beside the wolf', [drag('meat', { to: 'sheep 3' })], 'wrong'],
  ['276', 'meat for the sheep behind the wolf', [drag('meat', { to: 'sheep in disguise' })], 'wrong'],
  [
    '276',
    'a finger that slides over the wool from the root of the tail',
    [drag([-150, -40], { by: [-50, -20] })],
    'wrong',
  ],
  ['276', "meat on the wolf's shadow", [drag('meat', { to: pointOn('odd sheep', -30, -140) })], 'won'],
  ['1289', 'the pizza on the bubble', [drag('pizza', { to: [40, 105] })], 'wrong'],
  ['13', 'the word still held in the ring', [press('quiet'), slide(1, 'ring')], 'nothing'],
  ['13', 'the word in a corner of the square around the ring', [drag('quiet', { to: [0, -55] })], 'won'],
  [
    '-325',
    'the whole robot moved aside',
    [parts, [0, 1, 2, 3, 4, 5].reverse().map(i => drag(`part${i}`, { by: [0, -25] })), submit],
    'won',
  ],
  ['-325', 'the head 35 px too high', [parts, drag('part0', { by: [0, 35] }), submit], 'wrong'],
  ['-411', 'a single ball', [tap('slingshot'), wait(2), tap('slingshot')], 'nothing'],
  ['-411', 'a tap on the loaded basket', [drag('basket', { to: 'pouch' }), wait(0.3), tap('basket')], 'won'],
  ['-412', 'the slice pulled away and still held', [press('slice'), slide(1, [170, 0])], 'won'],
]);

// The moves end with the finger down, so that the lift, played separately, is the moment from
// which the times run. The two numbers are the seconds up to the first win signal and from there
// to the second.
test.each<[string, string, Moves, number, number]>([
  ['271', 'paw', [press('cushion'), slide(1, 'print')], 1, 1.9],
  ['276', 'flock', [press('meat'), slide(1, 'spot')], 1, 0.9],
  ['1289', 'hippo', [press('stick'), slide(1, [40, 105])], 2.5, 1.4],
  ['-325', 'robot', [parts, press('ok')], 0.5, 1.4],
  ['258', 'shelf', [drag([250, -130], { by: [-480, 0] }), press('box 4')], 0, 1.9],
])('%s: the win of the %s keeps its times', async (id, _, moves, first, second) => {
  const level = await openLevel(id);
  await level.play(...moves);
  // One counter for each stage: before the first win signal, between the two, and after the
  // second. The number of wins so far picks the one that grows.
  const frames = [0, 0, 0];
  level.onFrame = () => void frames[level.wins.length]!++;
  await level.play(lift());
  // Longer than the slowest row needs, which is 2.5 + 1.4 = 3.9 s.
  await level.wait(5);
  // Frames times the length of a frame gives seconds; 0.08 s of play allows for a few frames of
  // rounding.
  expect(frames[0]! * FRAME).closeTo(first, 0.08);
  expect(frames[1]! * FRAME).closeTo(second, 0.08);
});

// Each case is one full order of the five fruits, with the beam's angle after each. The angles are
// no sum of fixed weights: the grapes turn the beam by 5 in the first order and by 10 in the
// second, yet both orders end at -11.
test.each([
  [
    ['red-apple', 5],
    ['pear', 10],
    ['banana', 5],
    ['grapes', 0],
    ['tangerine', -11],
  ],
  [
    ['banana', -5],
    ['grapes', -15],
    ['tangerine', -20],
    ['pear', -15],
    ['red-apple', -11],
  ],
] as const)('229: the beam follows the count of fruit', async (...steps) => {
  const level = await openLevel('229');
  const { name } = level.get(steps[0][0]);
  const home = level.get(name).position;
  // A drag this short does not reach the pan, so the fruit has to be home again before the real
  // steps start.
  await level.play(drag(name, { by: [20, 10] }), wait(0.5));
  expect(level.get(name).position).toEqual(home);
  for (const [fruit, angle] of steps) {
    // Stands at the head of the loop, so it runs before each of the five fruits; the win may come
    // only with the last.
    expect(level.isWon).toBe(false);
    await level.play(drag(fruit, { to: [0, -330] }), wait(1.7));
    expect(level.get('beam').angle).toBe(angle);
    // The pan turns against the beam by the same angle and so stays level. Adding the two avoids
    // asking toBe for -0 when the beam is at 0.
    expect(level.get('left pan').angle + angle).toBe(0);
  }
  expect(level.wins).toEqual(['game_success1']);
});

test('271: a hard paw is refused with a reason, and what lies in the gap goes back before the teddy cheers', async () => {
  const level = await openLevel('271');
  const clock = level.get('clock');
  const home = clock.position;
  await level.play(drag('print', { to: 'dish' }), wait(0.3));
  expect(level.get('objection 0').active).toBe(true);
  // The clock and the print are both left at (110, -70). The cushion then goes to the print, and
  // the clock has to clear the spot by itself.
  await level.play(
    drag('clock', { to: [110, -70] }),
    drag('print', { to: [110, -70] }),
    drag('cushion', { to: 'print' }),
  );
  await level.wait(2);
  expect(clock.position).toEqual(home);
});

test('229: a decoy beside the scales shows the wrong mark where it stands', async () => {
  const level = await openLevel('229');
  const mark = level.get('wrong mark');
  const { position } = mark;
  // Called without a pressed node, so there is no place to move the mark to and it appears where
  // it already stands.
  level.root.get(vantu_kel_level229)!.playWrongAction(3);
  await level.wait(0.2);
  expect(mark.active).toBe(true);
  expect(mark.position).toEqual(position);
});

test('229: an answer is not taken again while its wrong mark shows, another one is', async () => {
  const level = await openLevel('229');
  const rules = level.root.get(vantu_kel_level229)!;
  const mark = level.get('wrong mark');
  const { position } = mark;
  const pressed = { node: level.get('otter') };
  rules.playWrongAction(1);
  // Answer 1 is still being marked, so this press must not move the mark, even though the code now
  // comes as text.
  rules.onBtn(pressed, '1');
  expect(mark.position).toEqual(position);
  // A different answer is accepted at once and takes the mark to the pressed node, without any
  // wait in between.
  rules.onBtn(pressed, '2');
  expect(mark.position).toEqual(pressed.node.position);
});

test.each([
  ['zh', -46],
  ['en', 31],
] as const)('13: the word starts in its sentence in %s', async (language, x) => {
  await inLanguage(language, async () => {
    const level = await openLevel('13');
    expect(level.get('quiet').x).toBe(x);
    await level.play(drag('quiet', { to: 'ring' }), wait(0.2));
    expect(level.isWon).toBe(true);
  });
});

test('45: the box stays open until the title is in it', async () => {
  const level = await openLevel('45');
  // Four things go in and vanish, but the title is not among them, so there is no win even after
  // two seconds.
  await level.play(
    ['soccer-ball', 'teddy-bear', 'books', 'trumpet'].map(name => drag(name, { to: [0, -260] })),
    wait(2),
  );
  expect(level.get('books').active).toBe(false);
  expect(level.isWon).toBe(false);
});

test('-366: a refused block lies still for a moment, and the hand never comes back', async () => {
  const level = await openLevel('-366');
  // Seen once first; otherwise its absence at the end would prove nothing about the drag.
  expect(await level.within(2, () => level.get('hand').active)).toBe(true);
  await level.play(press('block'), slide(1, [-200, -400]), lift());
  // Checked with no wait after the lift, to catch the block before it starts back; 0.4 s later it
  // is home.
  expect(level.get('block').x).toBeCloseTo(-200);
  await level.wait(0.4);
  expect(level.get('block').x).toBeCloseTo(56.025);
  expect(await level.within(5, () => level.get('hand').active)).toBe(false);
});

// The border lies somewhere between 45 and 55 px: a small nudge is forgiven, a real move is
// judged.
test.each([
  [45, false],
  [55, true],
])('-367: a stick moved by %i px is marked wrong: %s', async (by, isMarked) => {
  const level = await openLevel('-367');
  await level.play(drag('loose stick', { by: [by, 0] }));
  expect(level.get('wrong mark').active).toBe(isMarked);
});

test('-378: the phone stays until the hat is in its box', async () => {
  const level = await openLevel('-378');
  const home = level.get('touchNodePhone').position;
  // Finger 2 keeps hold of the underwear while the phone is dragged, so the relief seen here comes
  // from a thing that is held, and must end when finger 2 lifts.
  await level.play(press('touchNodeUnderwear', 2), slide(2, [280, -100]), drag('touchNodePhone', { to: 'box 2' }));
  expect(level.get('touchNodePhone').position).toEqual(home);
  expect(level.get('relieved').active).toBe(true);
  await level.play(lift(2));
  expect(level.get('relieved').active).toBe(false);
});

// A costume can score without winning: this one brings the meter to 30% and the level goes on.
test('-389: a lesser costume only moves the meter', async () => {
  const level = await openLevel('-389');
  await level.play(drag('zhiye', { to: [0, 50] }), wait(3));
  expect(level.get('score').get(Label)!.text).toContain('30%');
  expect(level.isWon).toBe(false);
});
