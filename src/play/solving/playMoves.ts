/*
 * Turns a list of moves into finger events on a `Hands`, with waits that let the game run in
 * between. `playMoves` flattens the list and awaits one move after another through `playOne`,
 * which comes back to `playMoves` for the nested lists of `repeatUntil` and `when`. Spots are
 * looked up when their own move begins, so a move sees what earlier ones changed. Finger positions
 * live in `hands` alone: `lead` starts wherever the finger was left, so a `slide` needs a `press`
 * before it.
 */
import { FINGER_STEP, FRAME, type Point, point } from '#engine';
import type { Hands } from './hands';
import type { Move, Moves, Sign, Spot } from './moves';

type Kind<K> = Extract<Move, { do: K }>;

/** Px a second. */
const SPEED = { drag: 1200, swipe: 2400, rub: 3600, multiTouch: 600 };
/** Rubbing begins this far inside a thing, where a finger can't miss it. */
const RUB_INSET = 25;
/**
 * A `repeatUntil` whose sign never comes ends quietly after this many rounds, and the next move
 * plays.
 */
const MOST_ROUNDS = 300;

const pointOf = ([x, y]: readonly [number, number] = [0, 0]): Point => ({ x, y });
const isDone = (hands: Hands, sign?: Sign) => hands.isWon || (!!sign && hands.sees(sign));

async function press(hands: Hands, finger: number, spot: Spot, at: Point = hands.find(spot)) {
  hands.down(finger, hands.landing(at, spot));
  await hands.wait(FRAME);
}

function lift(hands: Hands, finger: number) {
  hands.up(finger);
  return hands.wait(FRAME);
}

/** Moves a finger in a straight line. */
async function lead(hands: Hands, finger: number, to: Point, speed: number, stops = () => false) {
  // A drag at 1200 px a second covers 20 px a frame, split into enough reports that none is longer
  // than `FINGER_STEP`.
  const perFrame = speed / 60;
  const reports = Math.ceil(perFrame / FINGER_STEP);
  for (const [i, at] of point.steps(hands.where(finger), to, perFrame / reports).entries()) {
    hands.move(finger, at);
    if ((i + 1) % reports) continue;
    await hands.wait(FRAME);
    if (stops()) return;
  }
  await hands.wait(FRAME);
}

async function playDrag(move: Kind<'drag'>, hands: Hands) {
  const spots = [...(move.through ?? []), ...(move.to ? [move.to] : [])];
  // All stops are fixed before the press. The finger goes to the spot minus the tip: for a spot at
  // (200, 100) and a tip of (30, -10), to (170, 110).
  const stops = spots.map(spot => point.sub(hands.find(spot), pointOf(move.tip)));
  if (move.by) stops.push(point.add(hands.find(move.from), pointOf(move.by)));
  const speed = move.speed ?? (move.quick ? SPEED.swipe : SPEED.drag);
  await press(hands, 1, move.from);
  for (const stop of stops) await lead(hands, 1, stop === stops.at(-1) ? hands.release(stop) : stop, speed);
  await lift(hands, 1);
}

async function playRub(move: Kind<'rub'>, hands: Hands) {
  const area = hands.find(move.over);
  // on the very edge a finger may miss the thing, depending on the window's size
  const [left, right] = [area.x - area.width / 2 + 1, area.x + area.width / 2 - 1];
  const top = area.y + area.height / 2 - 1;
  // Never past the middle: in a thing 40 wide around x = 100, `left` is 81, and 106 is cut to 100.
  const corner = { x: Math.min(left + RUB_INSET, area.x), y: Math.max(top - RUB_INSET, area.y) };
  const start = move.with === undefined ? corner : hands.find(move.with);
  await press(hands, 1, move.with ?? move.over, start);
  // a player watches the tool's tip, wherever the finger holds the tool
  const grip = move.with === undefined ? pointOf() : point.sub(hands.where(1), point.add(start, pointOf(move.tip)));
  const stops = () => isDone(hands, move.until);
  for (let i = 0; i * move.gap <= area.height && !stops(); i++) {
    for (const x of i % 2 ? [right, left] : [left, right]) {
      if (!stops()) await lead(hands, 1, point.add({ x, y: top - i * move.gap }, grip), SPEED.rub, stops);
    }
  }
  await lift(hands, 1);
}

async function playMultiTouch({ ways }: Kind<'multiTouch'>, hands: Hands) {
  const paths = ways.map(([first, ...rest], i) => {
    hands.down(i + 1, hands.landing(hands.find(first!), first!));
    const ahead = rest.map((spot, k) => (k === rest.length - 1 ? hands.release(hands.find(spot)) : hands.find(spot)));
    return ahead.flatMap((to, k) => point.steps(ahead[k - 1] ?? hands.where(i + 1), to, SPEED.multiTouch / 60));
  });
  await hands.wait(FRAME);
  const frames = Math.max(...paths.map(path => path.length));
  for (let frame = 1; frame <= frames; frame++) {
    for (const [i, path] of paths.entries()) {
      // Stretches shorter paths so that all fingers arrive in the last frame: with 3 points over 6
      // frames, each point is sent twice. A finger with a single spot has an empty path and stays
      // put.
      if (path.length) hands.move(i + 1, path[Math.ceil((frame * path.length) / frames) - 1]!);
    }
    await hands.wait(FRAME);
  }
  for (const i of ways.keys()) hands.up(i + 1);
  await hands.wait(FRAME);
}

async function playOne(move: Move, hands: Hands, next?: Move): Promise<void> {
  switch (move.do) {
    case 'tap':
      await press(hands, 1, move.at);
      return lift(hands, 1);
    case 'drag':
      return playDrag(move, hands);
    case 'press':
      return press(hands, move.finger, move.at);
    case 'slide': {
      const to = hands.find(move.to);
      // Only a slide directly before a lift in the same list ends where `release` says, as a drag
      // does.
      return lead(hands, move.finger, next?.do === 'lift' ? hands.release(to) : to, SPEED.drag);
    }
    case 'lift':
      return lift(hands, move.finger);
    case 'rub':
      return playRub(move, hands);
    case 'multiTouch':
      return playMultiTouch(move, hands);
    case 'wait':
      return hands.wait(move.seconds);
    case 'until':
      for (let time = 0; time < move.limit && !isDone(hands, move.sign); time += FRAME) await hands.wait(FRAME);
      return;
    case 'repeatUntil':
      for (let round = 0; round < MOST_ROUNDS && !isDone(hands, move.sign); round++) await playMoves(move.moves, hands);
      return;
    case 'when':
      // Unlike the loops above, this looks at the sign alone, so a win doesn't skip the moves.
      if (hands.sees(move.sign)) await playMoves(move.moves, hands);
  }
}

/** Plays a list from the first move to the last. */
export async function playMoves(moves: Moves, hands: Hands) {
  const all = moves.flat();
  for (const [i, move] of all.entries()) await playOne(move, hands, all[i + 1]);
}
