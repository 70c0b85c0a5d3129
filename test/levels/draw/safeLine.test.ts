/*
 * Checks the levels in which a line has to hold, block or push something, mainly by comparing the
 * outcome after one or more strokes. Two tables face each other: strokes that must win although
 * they differ from the solution, and dashes that must lose although they come close or touch
 * something. The remaining tests look inside the running level, at colliders, hints, drawing order
 * and node positions, and often depend on how long they wait between strokes.
 */
import { describe, expect, test } from 'vitest';
import { Body, StrokeCollider } from '../../../src/engine/physics';
import { tap, wait } from '../../../src/play/solving';
import { openLevel } from '../openLevel';
import { EMPTY, failedStrokes, line, outcome } from './strokes';

/** For each level, strokes that a player might draw in place of its solution. */
const otherIdeas: [id: number, ideas: Record<string, string>][] = [
  [
    -19,
    {
      'a straight bar': '-230,60 230,60',
      'a line from peg to peg': '-148,-9 152,-9',
      'a hammock with hooks': '-215,0 -150,70 0,-30 150,70 215,0',
      'a roof': '-240,30 0,120 240,30',
    },
  ],
  [
    -198,
    {
      'a bowler hat': '-150,-80 -150,60 -90,140 90,140 150,60 150,-80',
      'a cage': '-140,-190 -140,110 140,110 140,-190',
      'a small hat over its eyes': '-75,-15 0,160 75,-15 -75,-15',
      'a hat as slim as that of its friends': '-31,50 0,150 31,50 -31,50',
      'a hat beside it in the air': '120,185 170,310 220,185 120,185',
      'a wide tent': '-190,-60 0,180 190,-60',
      'a lid from side to side': '-370,110 370,110',
      'a steep one': '-350,-60 340,390',
      'one right below the title': '-370,410 370,410',
    },
  ],
  [
    -199,
    { 'a hurdle': '40,-220 40,-290', 'a leaning fence': '-40,-290 40,-60', 'a bar at its horns': '-40,-130 90,-130' },
  ],
  [
    -200,
    {
      'a curved slide': '-270,200 -200,80 -60,0 120,-40',
      'a high ramp': '-280,210 190,50',
      'a short steep ramp': '-280,200 20,0',
    },
  ],
  [
    -201,
    {
      'a clamp over the far end': '140,-50 240,-50',
      'a weight above the mouse': '200,340 320,340 320,220 200,220 200,340',
      'a shelf': '-260,-140 -100,-140',
      'a post that touches the plank': '-200,-95 -200,-330',
      'a post through the plank': '-80,-60 -80,-330',
    },
  ],
  [
    -202,
    {
      'a bridge from edge to edge': '-160,-115 160,-115',
      'a high bridge': '-170,-100 170,-100',
      'a rope bridge': '-170,-120 -80,-155 80,-155 170,-120',
      'a hump': '-170,-120 0,-85 170,-120',
    },
  ],
  [
    -203,
    {
      'a hammock': '-330,0 -210,-160 0,-200 210,-160 330,0',
      'a cage': '-190,-190 -165,110 165,110 190,-190',
      'a house over the balloons': '-356,-426 -356,-214 0,-164 356,-214 356,-426',
    },
  ],
  [
    -204,
    {
      'a long pole': '-195,390 -195,60',
      'a pole down to the ice': '-195,300 -195,-430',
      'a slanted stick': '-225,330 -165,110',
      'a ball': '-195,130 -165,100 -195,70 -225,100 -195,130',
    },
  ],
  [
    -205,
    {
      'a fence on the slide': '0,-100 -60,-430',
      'a wall in its way': '-87,-360 -87,-40',
      'a lid on the upper hat': '-220,30 0,345',
      'a shelf across the mouth of the upper hat': '-330,180 50,180',
      'a large net': '-200,100 -150,-150 50,-150 100,100',
      'a basket that gets stuck in the hat': '-125,-1 -100,-176 38,-176 75,-1',
      'a pole across the lower hat': '180,-110 100,-480',
    },
  ],
];

describe.each(otherIdeas)('line level %i', (id, ideas) => {
  test(`is lost by a tap, and won by trembling hands and by ${Object.keys(ideas).join(', ')}`, async () => {
    // A tap is enough to set the level going but leaves no line behind, so it must end in a loss.
    expect(await outcome(await openLevel(id), tap(EMPTY))).toBe('lost');
    expect(await failedStrokes(id, ideas)).toEqual([]);
  });
});

// Every string after the id is a stroke of its own, drawn in the given order. A row with two
// strokes shows that the pair does not help either. When a level is tuned, these rows guard
// against making it too easy, as the ideas above guard against making it too strict.
test.each([
  [-198, '-50,90 50,90'],
  [-198, '5,-155 180,-320'],
  [-198, '-300,110 300,110'],
  [-198, '-370,300 180,110'],
  [-198, '-370,300 180,110', '150,-200 370,-200'],
  // it floats above this one
  [-198, '-370,-160 370,-160'],
  [-198, '-20,100 10,140 18,180 10,220 -20,260'],
  [-351, '-10,-70 -10,-30'],
  [-199, '-40,-285 70,-255'],
  [-204, '-300,-290 -187,-290'],
  [-204, '-195,80 -195,0'],
  [-203, '160,-150 160,80'],
  [-203, '-372,-239 373,-239'],
  [-205, '-300,-20 -80,-20'],
  [-205, '-200,-160 -200,-330'],
  // all of these go through the hats with the rabbit
  [-205, '50,-189 0,-389'],
  [-205, '-12,-151 -50,-389'],
  [-205, '-150,111 63,111'],
  // on the back of a hat
  [-205, '225,-251 213,-439'],
  // the rabbit hops from these back into the upper hat
  [-205, '-340,-100 100,-100'],
  [-205, '-140,-240 240,-240'],
  [-205, '-365,40 365,40'],
  // the first falls out of the lower hat
  [-205, '-7,-396 90,-592 108,-382', '-150,-100 0,-100'],
] as [id: number, ...dashes: string[]][])('dashes that hold or push nobody lose level %i', async (id, ...dashes) => {
  expect(await outcome(await openLevel(id), ...dashes.map(line))).toBe('lost');
});

// Both moves lose the level. The tap must be followed by a node named 'reason', the dash must not,
// since that player has already drawn.
test.each([
  [tap(EMPTY), true],
  [line('-40,-285 70,-255'), false],
])('after a loss only those who have just tapped are told to draw', async (move, isTold) => {
  const level = await openLevel(-199);
  expect(await outcome(level, move)).toBe('lost');
  expect(level.root.all().some(({ name }) => name === 'reason')).toBe(isTold);
});

test('the toast is off as soon as one of the friends falls into the river', async () => {
  const level = await openLevel(-202);
  await level.play(line('-130,-330 -60,-330'), wait(3.5));
  // Within 3.5 seconds the loss must be reported, once and with no other event beside it.
  expect(level.events).toEqual(['level-lost']);
});

test('a line that would do loses when it touches a soap bubble, however long the player has thought', async () => {
  // The ten seconds of waiting come before the stroke, so the bubble must still be in the way
  // after a long pause. The lower part of the line stands where a hurdle would otherwise win.
  expect(await outcome(await openLevel(-199), wait(10), line('150,150 10,-40 10,-300'))).toBe('lost');
});

test.each([
  ['after a small one', line('50,-189 0,-389'), 1],
  ['in the last second', tap(EMPTY), 4.2],
])('a large lid ends the loop %s', async (_, first, seconds) => {
  const level = await openLevel(-205);
  // The waits before the large lid add up to 21 seconds in the first case and 24.2 in the second,
  // without the time for drawing. The level must therefore still accept a line that late, and an
  // earlier small line or tap must not spoil it.
  expect(await outcome(level, wait(20), first, wait(seconds), line('50,-80 0,-470'))).toBe('won');
});

test.each([
  ['a short line', '-190,-250 -135,-250'],
  ['a ring that sticks on the chimney', '-195,190 -140,135 -195,80 -250,135 -195,190'],
])('%s does not keep a long one from pushing the penguin to work', async (_, first) => {
  // The pause of 1.5 seconds gives the first line time to fall or get stuck before the long one
  // comes down the same way.
  expect(await outcome(await openLevel(-204), line(first), wait(1.5), line('-195,330 -195,30'))).toBe('won');
});

test.each([
  [-198, 'a string on the balloon', ['0,-165 0,-330'], 1],
  [-204, 'a short line that still falls when the next one is drawn', ['-195,400 -195,340', '-195,300 -195,100'], 2],
])('%i: %s is solid', async (id, _, strokes, count) => {
  const level = await openLevel(id);
  await level.play(...strokes.map(line));
  // Disabled colliders are left out, so the count is that of the lines that can still be hit. In
  // the second case it must be 2: drawing a new line may not switch off the one that is falling.
  expect(level.root.getAll(StrokeCollider).filter(({ enabled }) => enabled)).toHaveLength(count);
});

test('a short line that the rabbit takes along stays solid, and comes out of the upper hat', async () => {
  const level = await openLevel(-205);
  await level.play(line('50,-189 0,-389'));
  const board = level.get('line');
  // The line is drawn between y -189 and y -389, so a board above y 0 has come out of the upper
  // hat. The wait ends as soon as that happens, or fails after four seconds.
  expect(await level.within(4, () => board.y > 0)).toBe(true);
  // Checked after the passage, because being carried from one hat to the other must not switch the
  // collider off.
  expect(board.get(StrokeCollider)!.enabled).toBe(true);
});

test('under a tent both hedgehogs stay in sight, and after the win both stand on the castle', async () => {
  const level = await openLevel(-203);
  await level.play(line('-340,-260 0,140 340,-260'), wait(2));
  const [ball, cousin] = ['ball', 'cousin'].map(level.get);
  // More than 70 px between the two means that neither covers the other while the tent holds.
  expect(cousin!.x - ball!.x).toBeGreaterThan(70);
  await level.wait(5);
  // After the win the pair is looked up under other names than before. Both must stand within 100
  // px of the middle, to whichever side.
  for (const name of ['hedgehog', 'relative']) expect(Math.abs(level.get(name).x)).toBeLessThan(100);
});

test.each([-204, -205])('%i: who has only tapped hears that there is time to draw', async id => {
  const level = await openLevel(id);
  await level.play(tap(EMPTY), wait(0.1));
  // The hint is up a tenth of a second after the tap, while the level is still running. It has to
  // be gone as soon as a line has been drawn, without any further wait.
  expect(level.get('plea').active).toBe(true);
  await level.play(line('-195,330 -195,30'));
  expect(level.get('plea').active).toBe(false);
});

test('a line across frog and balloons is seen as long as it counts', async () => {
  const level = await openLevel(-203);
  await level.play(line('-100,-290 100,-380'));
  const order = level.root.drawn.map(({ name }) => name).filter(name => /frog|water balloons|sheet/.test(name));
  // Nodes later in the drawn list are painted over earlier ones, so the sheet has to come last for
  // the line to stay visible. The pattern matches parts of names, and any further match would
  // break the exact comparison.
  expect(order).toEqual(['frog', 'water balloons', 'sheet']);
});

test('two lines that meet are a lid from side to side, too', async () => {
  // The first line ends at x 100 and the second starts at x 90, both at y 110, so they overlap by
  // 10 px and together reach from -370 to 370. A single line from -300 to 300 at that height is
  // among the losing dashes above.
  expect(await outcome(await openLevel(-198), line('-370,150 100,110'), line('90,110 370,60'))).toBe('won');
});

test('the cage that has held the balloon stays after the win', async () => {
  const level = await openLevel(-198);
  expect(await outcome(level, line('-140,-190 -140,110 140,110 140,-190'))).toBe('won');
  // Disabled colliders count here as well, so the winning line must be the single one left in the
  // level.
  expect(level.root.getAll(StrokeCollider)).toHaveLength(1);
});

test('the rabbit comes out of the upper hat at the side at which it went into the lower one', async () => {
  const level = await openLevel(-205);
  const [rabbit, lower, upper] = ['rabbit', 'lower portal', 'upper portal'].map(level.get);
  // Without this the rabbit would carry its speed along and drift from the chosen spot before its
  // position is compared.
  rabbit!.get(Body)!.velocity = { x: 0, y: 0 };
  // The spot is given in the space of the lower portal, 15 to the side of its origin, and has to
  // be converted because a position is relative to the parent.
  rabbit!.position = lower!.toSpaceOf(rabbit!.parent!, { x: 15, y: 75 });
  await level.wait(0.1);
  // Measured in the space of the upper portal, x must lie less than 5 px from the 15 at which the
  // rabbit went in.
  expect(rabbit!.toSpaceOf(upper!).x).toBeCloseTo(15, -1);
});
