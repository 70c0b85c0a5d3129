/*
 * Plays the picture-completing levels through scripted strokes and waits, then reads what the
 * level shows: its list of wins, the wrong mark or the label that explains a refusal. A table
 * feeds one test with accepted and refused strokes per level. The tests after it pin down where
 * the mark appears, how a refusal is worded, when no verdict is given at all and what the rules do
 * when their button handler is called directly.
 */
import { expect, test } from 'vitest';
import { Label } from '#engine';
import { vantu_kel_level763 } from '../../../src/levels/draw/missingLine/missingLine';
import { arc, type Spot, showsWrongMark, stroke, wait } from '../../../src/play/solving';
import { openLevel } from '../openLevel';

/**
 * '110,-50 60,-120' becomes [[110, -50], [60, -120]]. Pairs are split at a single space, so a
 * doubled space would add a broken spot.
 */
const path = (text: string) => text.split(' ').map(pair => pair.split(',').map(Number) as unknown as Spot);

// What a player might draw in place of the model line, and a near miss.
test.each<[string, Spot[], Spot[]]>([
  ['767', path('110,-50 60,-120 0,-140 -60,-120 -110,-50 110,-50'), path('-90,-120 -50,-70 0,-55 50,-70 90,-120')],
  ['803', path('-120,130 -110,200 0,260 110,200 120,130 -120,130'), path('-120,130 120,130')],
  ['768', path('-190,-100 190,-100 190,-140 -190,-140 -190,-100'), path('-190,-120 20,-120')],
  ['811', path('210,40 140,-10 70,50 0,-10 -70,50 -140,-10 -210,40'), path('-200,20 -100,190 100,190 200,20')],
  ['781', arc([105, -145], 100, 200, -150), arc([110, -150], 80, 0, 200)],
  ['791', path('50,130 -50,135'), path('-60,150 60,170 -60,130 60,150 -60,170 60,130')],
  ['-129', path('-110,20 0,-10 110,20 90,-110'), path('-150,-150 150,-150')],
  ['768', path('-170,-120 -90,-50 0,-20 90,-50 170,-120'), path('-170,-120 0,-20 60,-40')],
  ['768', path('-200,-138 0,310 200,-138'), path('-190,-120 0,300')],
  ['811', path('-160,-340 -200,30 200,30'), path('-200,30 0,30')],
  ['791', path('0,290 0,150'), path('-60,20 60,20')],
  ['803', path('-125,186 125,186'), path('-125,60 125,60')],
  ['781', arc([110, -150], 36, 0, 360), path('20,-150 200,-150')],
  ['791', path('-50,205 50,205'), path('-60,0 60,0')],
  ['-129', path('-100,0 100,0 100,-50 62,-50 75,-176 25,-176 25,-50 -100,-50 -100,0'), path('0,0 0,-200')],
])('%s refuses a near miss and then accepts a free-hand stroke', async (id, good, bad) => {
  const level = await openLevel(id);
  await level.play(stroke(...bad), wait(0.2));
  expect(showsWrongMark(level.root)).toBe(true);
  await level.play(stroke(...good), wait(1.2));
  // The level is still open 1.2 seconds after the first good stroke, which is why the stroke is
  // drawn a second time before the wins are compared. The exact list also fails if a win is
  // reported twice.
  expect(level.isWon).toBe(false);
  await level.play(stroke(...good), wait(1.7));
  expect(level.wins).toEqual(['game_success1', 'game_success2']);
});

test('a mustard bottle that is brought to the sausage squeezes by itself', async () => {
  const level = await openLevel('811');
  await level.play(stroke([-160, -340], [0, 20]), wait(3.5));
  expect(level.wins).toEqual(['game_success1', 'game_success2']);
});

test('the wrong mark shows on the refused stroke', async () => {
  const level = await openLevel('781');
  await level.play(stroke([100, -300], [300, -300]), wait(0.2));
  const marks = level.root.children.filter(({ active, name }) => active && name === 'wrong mark');
  // The stroke runs from x 100 to x 300 at y -300, so its middle is [200, -300]. Filtering by
  // active ignores hidden marks, and the list of one demands a single visible mark.
  expect(marks.map(({ x, y }) => [Math.round(x), Math.round(y)])).toEqual([[200, -300]]);
});

test.each([undefined, 'pressed', { x: 300, y: 300 }])('a verdict counts whatever comes with it: %j', async event => {
  const level = await openLevel('767');
  const rules = level.root.get(vantu_kel_level763)!;
  const { position } = rules.wrongNode;
  // The second argument carries the verdict: 1 brings the wrong mark, '9' leads to both wins
  // within three seconds.
  rules.onBtn(event, 1);
  expect(level.root.children.at(-1)!.position).toEqual(position);
  rules.onBtn(event, '9');
  await level.wait(3);
  expect(level.wins).toEqual(['game_success1', 'game_success2']);
});

// The texts mean "Almost! Draw it in one stroke." and "This is not where something is missing."
// The quarter turn from 0 to 90 earns the first, while the table above has a full turn accepted.
test.each([
  ['a part of the wheel', arc([110, -150], 80, 0, 90), '还差一点！一笔画完。'],
  ['a stroke elsewhere', path('100,-400 300,-400'), '缺的不是这里。'],
])('the wrong mark says why %s is refused', async (_case, way, why) => {
  const level = await openLevel('781');
  await level.play(stroke(...way), wait(0.2));
  expect(level.get('reason').child('words')!.get(Label)!.text).toBe(why);
});

test('a slip of the finger gets no verdict', async () => {
  const level = await openLevel('791');
  // This stroke is 40 px long, against 100 px for the accepted ones of this level. It must bring
  // neither a mark now nor a win later.
  await level.play(stroke([-20, 150], [20, 150]), wait(0.2));
  expect(showsWrongMark(level.root)).toBe(false);
  await level.wait(3);
  expect(level.isWon).toBe(false);
});
