/*
 * Checks the levels in which a drawn line saves somebody, by playing strokes on a freshly opened
 * level and reading its events or its outcome. The large table gives alternative strokes per
 * level, and one shared test expects a tap to lose and those strokes to win. Single tests then
 * cover particular ways to lose and mechanics such as whirls, bursting balloons and a marching
 * band, in places by moving nodes directly instead of waiting for them to get there.
 */
import { describe, expect, test } from 'vitest';
import { Body } from '../../../src/engine/physics';
import { type Moves, tap, wait } from '../../../src/play/solving';
import { solutionOf } from '../files';
import { openLevel } from '../openLevel';
import { EMPTY, failedStrokes, line, outcome } from './strokes';

/** These start again by themselves after a loss. */
const RESTARTING = [-395, -396, -397];

/** For each level, strokes that a player might draw in place of its solution. */
const otherIdeas: [id: number, ideas: Record<string, string>][] = [
  [
    -45,
    { 'a flat roof': '-190,30 190,30', 'a slant': '-180,160 190,10', 'a bowl': '-200,220 -100,100 100,100 200,220' },
  ],
  [-46, { 'a chock': '-100,70 -100,200', 'a lean-to': '20,-100 120,40 340,40', 'a wall before him': '70,-400 70,150' }],
  [
    -53,
    {
      'a loop from the top': '0,380 -170,270 -170,70 0,20 170,70 170,270 10,380',
      'a wide loop': '-230,150 -150,350 0,400 150,350 230,150 150,0 0,-40 -150,0 -230,130',
      'a triangle': '0,400 -210,50 210,50 0,400',
      'a rope to the edge': '10,330 60,200 110,90',
      'a table': '-160,-430 -160,-60 160,-60 160,-430',
    },
  ],
  [
    -54,
    {
      'a wall at the slide': '-50,0 -50,250',
      'a wide net': '-100,-60 0,-200 250,-200 340,-40',
      'a deep vee': '-80,0 80,-200 260,40',
      'a way back to the guard': '150,60 150,-165 -60,-290 -190,-350',
    },
  ],
  [
    -55,
    {
      'a bridge from edge to edge': '-140,-105 140,-180',
      'a long ramp': '-220,-40 200,-170',
      'a level bridge': '-150,-100 170,-110',
      'a rope bridge': '-150,-100 -60,-180 50,-200 150,-180',
    },
  ],
  [
    -56,
    {
      'a chock on the slope': '-130,-210 -30,-90',
      'a lean-to': '130,-390 60,-150',
      'a ramp over his head': '-120,-200 60,-60 340,0',
    },
  ],
  [
    -57,
    {
      'a brake on the slide': '190,60 130,180',
      'a lid on the fish': '120,-20 -340,0',
      'a lid from lip to lip': '-175,-50 38,-300',
      'a bowl': '110,-10 0,-70 -120,-40 -160,100',
    },
  ],
  [-87, { 'a roof': '-200,0 0,120 200,0', 'a high line': '-220,200 220,200', 'a slant': '-190,20 190,180' }],
  [
    -395,
    {
      'a bar drawn upwards': '-50,-340 -50,160',
      'a slanted bar': '-20,200 -90,-300',
      'a hook on the lower peg': '60,-130 40,-40 -40,-40 -50,-310',
    },
  ],
  [
    -396,
    {
      'a tall wall drawn upwards': '30,-450 35,100',
      'a stake dropped in': '33,-280 33,60',
      'a short stake': '35,-180 30,-460',
    },
  ],
  [
    -397,
    {
      'a scribble': '110,140 170,120 110,100 170,80 110,60 170,40 110,20 170,0 110,-20',
      'a box': '90,60 190,60 190,160 90,160 90,60',
      'a small ball': '140,160 175,140 175,100 140,80 105,100 105,140 140,160',
    },
  ],
  [-398, { 'a long pole': '0,110 0,370', 'a slanted stick': '-20,300 20,120' }],
  [
    -399,
    {
      'a small drop': '130,250 165,265 180,300 165,335 130,350 95,335 80,300 95,265 130,250',
      'a box': '30,230 120,230 120,320 30,320 30,230',
    },
  ],
  [
    -401,
    {
      'a wall drawn upwards': '-105,-460 -105,250',
      'a wall on the grass': '-60,-340 -70,300',
      'a slide over the cat': '-300,300 -120,-60 -105,-440',
    },
  ],
];

describe.each(otherIdeas)('rescue level %i', (id, ideas) => {
  test(`is lost by a tap, and won by trembling hands and by ${Object.keys(ideas).join(', ')}`, async () => {
    const tapped = await openLevel(id);
    // only here the sky is barred
    await outcome(tapped, tap(id === -396 ? [-100, 0] : EMPTY));
    // Levels that start again by themselves report the restart in place of the loss. The exact
    // list also rules out a second event.
    expect(tapped.events).toEqual([RESTARTING.includes(id) ? 'onRestartBtn' : 'level-lost']);
    // One assertion covers the trembling hands and all ideas, and on a mismatch the entries of the
    // list are printed.
    expect(await failedStrokes(id, ideas)).toEqual([]);
  });
});

test('a tap on the hippo drops the tomatoes, too', async () => {
  const level = await openLevel(-45);
  await level.play(tap('man'), wait(6));
  // Six seconds leave time for a second loss to be reported, which the list of one would catch.
  expect(level.events).toEqual(['level-lost']);
});

test.each<[string, number, Moves]>([
  ['two balloons burst on the line and the last on the dancer', -87, [line('-200,90 20,90')]],
  ['the bat is woken, and then an owl', -398, [line('0,110 0,250'), wait(1.5), line('170,150 260,150')]],
  ['the skater is stuck behind a wall', -55, [line('-180,-80 -180,150')]],
])('lost: %s', async (_, id, moves) => {
  expect(await outcome(await openLevel(id), ...moves)).toBe('lost');
});

// Both directions are run, so a passage that works one way only would fail.
test.each([
  ['near whirl', 'far whirl'],
  ['far whirl', 'near whirl'],
])('the penguin that enters the %s leaves the %s', async (entry, exit) => {
  const level = await openLevel(-397);
  await level.play(tap(EMPTY));
  const penguin = level.get('slider');
  // Puts the penguin onto the whirl instead of letting it slide there. The position is copied
  // unconverted, which requires both nodes to share a coordinate space.
  penguin.position = level.get(entry).position;
  await level.wait(0.1);
  expect(penguin.x).toBeCloseTo(level.get(exit).x);
  await level.wait(3);
  expect(level.wins).not.toEqual([]);
});

test('a stroke that is too long is dropped, and the next one still wins', async () => {
  const level = await openLevel(-56);
  // Seven passes of about 600 px come to some 4200 px. The empty event list after six seconds
  // shows that the dropped stroke has not set off the loss that a mere tap would bring.
  await level.play(line('-300,400 300,380 -300,360 300,340 -300,320 300,300 -300,280 300,260'), wait(6));
  expect(level.events).toEqual([]);
  expect(await outcome(level, ...(await solutionOf(-56)))).toBe('won');
});

// The number is the x at which the balloon bursts, and the last column names those who stay dry.
// At -340 the baker is hit and the thief is not, so the level is lost.
test.each([
  ['both', -100, 'won', []],
  ['the baker alone', -340, 'lost', ['thief']],
  ['nobody', 340, 'lost', ['baker', 'thief']],
])('a balloon that bursts by itself splashes %s', async (_, x, end, dry) => {
  const level = await openLevel(-401);
  await level.play(tap(EMPTY));
  // level.get is handed over as a bare function, so it has to work without its receiver and ignore
  // the index that map passes along.
  const [balloon, ...roles] = ['balloon', 'baker', 'thief'].map(level.get);
  // A static body does not fall, so the balloon stays at the chosen x until it bursts. Left
  // dynamic, it could move away and splash somebody else.
  balloon!.get(Body)!.kind = 'static';
  balloon!.position = { x, y: 0 };
  await level.within(7, () => !balloon!.active);
  // Whoever is splashed turns inactive, so the roles still active are the dry ones, in the order
  // baker, thief.
  expect(roles.filter(role => role.active).map(role => role.name)).toEqual(dry);
  expect(await outcome(level)).toBe(end);
});

test('the band waits for a line, then marches at 80 px/s and comes round again', async () => {
  const level = await openLevel(-400);
  const walker = level.get('walker');
  const { x } = walker;
  await level.wait(2);
  // Exact equality is meant here: before the first touch the walker must not move at all.
  expect(walker.x).toBe(x);
  await level.play(tap([0, 300]));
  const from = walker.x;
  await level.wait(16);
  // In 16 seconds the band covers 16 * 80 = 1280 px and is set back by 1200 on the way, which
  // leaves it 80 px further on. A precision of -1 allows a difference of less than 5 px.
  expect(walker.x - from).toBeCloseTo(16 * 80 - 1200, -1);
});
