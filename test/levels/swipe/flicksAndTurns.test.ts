/*
 * Checks rules at their very edge in five levels, with a finger that jumps from one point to
 * another instead of gliding. `open` returns helpers bound to one freshly shown level, and they
 * take points in that level's own space and turn them into world points for the jump. Since
 * nothing waits for the level to be ready, the tests pass the time themselves with run.seconds,
 * and the lengths of these waits are part of what is checked.
 */
import { expect, test } from 'vitest';
import { Label, type Node, type Point, type Prefab } from '../../../src/engine';
import stopRunner from '../../../src/levels/drag/single/vantu_kel_level-91';
import fullestCup from '../../../src/levels/swipe/flick/vantu_kel_level-84';
import shutter from '../../../src/levels/swipe/flick/vantu_kel_level-96';
import aim from '../../../src/levels/swipe/turn/vantu_kel_level-86';
import strollingDog from '../../../src/levels/tap/tricks/vantu_kel_level-92';
import { findNode } from '../../../src/play/solving/spots';
import { openLevel } from '../openLevel';

/** With fingers that jump, for the cases that lie on the very edge of a rule. */
async function open(prefab: Prefab) {
  const { run, wins, jump, root: level } = await openLevel(prefab, { ready: false });
  await run.frames(2);
  /** Null while it is hidden. */
  const get = (name: string) => findNode(level, name)!;
  /** Presses at a point of the level, moves by a way and lifts. */
  const drag = (from: Point, x = 0, y = 0) =>
    x || y ? jump(level.toWorld(from), level.toWorld({ x: from.x + x, y: from.y + y })) : jump(level.toWorld(from));
  // Needed for nodes that hang under a moved parent, whose own x and y are not those of the level.
  const placeOf = (node: Node) => node.toSpaceOf(level);
  /** Drags a thing to a point of the level. */
  const bring = (name: string, x: number, y: number) => {
    const from = placeOf(get(name));
    // The way is the difference between goal and present place, so a thing that already lies at
    // the goal is only tapped.
    return drag(from, x - from.x, y - from.y);
  };
  return { run, wins, get, drag, bring, placeOf };
}

test('the hose hits within ten degrees', async () => {
  // 20 and 40 hit, 19 and 41 miss: ten degrees on either side of 30, both ends included. The level
  // is opened anew for each angle, so one hit cannot count for the next.
  for (const [angle, hits] of [
    [19, false],
    [20, true],
    [40, true],
    [41, false],
    [350, false],
  ] as const) {
    const { run, wins, get, drag } = await open(aim);
    get('hose').angle = angle;
    await drag({ x: 0, y: 100 });
    await run.seconds(1.5);
    expect(wins.length > 0, `${angle} degrees`).toBe(hits);
  }
});

test('every push makes the shutter rise faster from where it is', async () => {
  const { run, wins, get, drag } = await open(shutter);
  // 90 sideways against 20 up is no push, and the shutter stays where it is.
  await drag({ x: 0, y: -75 }, 90, 20);
  await run.seconds(0.5);
  expect(get('shutter').y).toBe(-75.7);
  await drag({ x: 0, y: -75 }, 0, 80);
  await run.seconds(5);
  expect(get('shutter').y).toBeCloseTo(225.3, -1);
  await drag({ x: 0, y: 50 }, 0, 80);
  await run.seconds(3.7);
  expect(get('love')).toBeNull();
  await run.seconds(0.1);
  expect(get('love')).not.toBeNull();
  await run.seconds(0.8);
  expect(wins).toEqual(['game_success1']);
});

test('the fullest cup counts only when all are empty', async () => {
  const { run, wins, get, drag } = await open(fullestCup);
  const cup = get('0').position;
  await drag(cup, 60, 40);
  await run.seconds(0.35);
  expect(get('wrong mark').position).toEqual(cup);
  for (const name of ['0', '1', '2', '3', '3']) await drag(get(name).position, 0, 60);
  await run.seconds(1);
  await drag(get('1').position);
  await run.seconds(0.35);
  expect(wins).toEqual([]);
  // The cup's place was noted before the pulls, and this tap is the same guess that was wrong at
  // first.
  await drag(cup);
  await run.seconds(3.1);
  expect(wins).toEqual(['game_success1', 'game_success2']);
});

test('a skin beside the road can be taken again, one on the road lies where it has to', async () => {
  const { run, get, bring } = await open(stopRunner);
  await bring('peel', 200, -390);
  await run.seconds(0.2);
  expect(get('peel').position).toEqual({ x: 200, y: -390 });
  await bring('peel', 0, -240);
  await run.seconds(0.2);
  // This last drag must change nothing: once on the road, the skin lies at (120, -190), neither
  // where it was let go nor where it is dragged to.
  await bring('peel', 0, -400);
  expect(get('peel').position).toEqual({ x: 120, y: -190 });
});

test('what the dog drops falls straight down, counts up to five, and is used again', async () => {
  const { run, wins, get, drag, placeOf } = await open(strollingDog);
  const drops = get('drops');
  const dropAt = async (x: number) => {
    // Dog and drops are moved together, so the next drop starts at the chosen x.
    get('dog').x = drops.x = x;
    await drag({ x: 0, y: 0 });
    // The newest drop is the last child.
    return drops.children.at(-1)!;
  };
  const missed = await dropAt(250);
  await run.seconds(1);
  expect(placeOf(missed).x).toBeCloseTo(250, -1);
  await run.seconds(5.1);
  expect(missed.parent).toBeNull();
  // `toBe` asks for the very same node: 6.1 seconds after its fall the first drop had lost its
  // parent, and now it is back.
  expect(await dropAt(0)).toBe(missed);
  // With the one before, seven drops fall at 0, yet the label has to stop at 5/5.
  for (let i = 0; i < 6; i++) await dropAt(0);
  await run.seconds(5);
  expect(get('amount').get(Label)!.text).toBe('5/5');
  expect(wins).toEqual(['game_success1', 'game_success2']);
});
