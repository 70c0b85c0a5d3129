import type { Point, Size } from '#engine';
import type { Move, Moves, Spot } from './moves';

/** What plays a list of moves: a test with the stepped clock, or a browser with real touches. */
export abstract class Hands {
  private readonly fingers = new Map<number, Point>();

  /** The middle and the size of a thing on the screen, in design px with y up. */
  abstract find(spot: Spot): Promise<Point & Size>;
  abstract wait(seconds: number): Promise<void>;
  /** Whether an event has been sent since the moves began. */
  abstract heard(event: string): boolean | Promise<boolean>;
  protected abstract send(kind: 'down' | 'move' | 'up', finger: number, at: Point): Promise<void> | void;

  where(finger: number): Point {
    return this.fingers.get(finger) ?? { x: 0, y: 0 };
  }
  async down(finger: number, at: Point) {
    this.fingers.set(finger, at);
    await this.send('down', finger, at);
  }
  async move(finger: number, at: Point) {
    this.fingers.set(finger, at);
    await this.send('move', finger, at);
  }
  async up(finger: number) {
    await this.send('up', finger, this.where(finger));
    this.fingers.delete(finger);
  }
}

const STEP = 10;

function way(from: Point, to: Point, step = STEP): Point[] {
  const count = Math.max(1, Math.ceil(Math.hypot(to.x - from.x, to.y - from.y) / step));
  return Array.from({ length: count }, (_, i) => ({
    x: from.x + ((to.x - from.x) * (i + 1)) / count,
    y: from.y + ((to.y - from.y) * (i + 1)) / count,
  }));
}

const BREATH = 1 / 60;
const over = async (hands: Hands) => (await hands.heard('game_success1')) || (await hands.heard('game_success2'));

async function drawAlong(
  hands: Hands,
  finger: number,
  points: Point[],
  perFrame: number,
  stop?: () => Promise<boolean>,
) {
  for (const [i, point] of points.entries()) {
    await hands.move(finger, point);
    if (i % perFrame !== perFrame - 1) continue;
    await hands.wait(BREATH);
    if (await stop?.()) return;
  }
  await hands.wait(BREATH);
}

async function playDrag(move: Move & { do: 'drag' }, hands: Hands) {
  const from = await hands.find(move.from);
  const spots = [...(move.through ?? []), ...(move.to ? [move.to] : [])];
  const stops: Point[] = await Promise.all(spots.map(spot => hands.find(spot)));
  if (move.by) stops.push({ x: from.x + move.by[0], y: from.y + move.by[1] });
  await hands.down(1, from);
  await hands.wait(BREATH);
  let last: Point = from;
  for (const stop of stops) {
    await drawAlong(hands, 1, way(last, stop), move.quick ? 4 : 2);
    last = stop;
  }
  await hands.up(1);
  await hands.wait(BREATH);
}

async function playRub(move: Move & { do: 'rub' }, hands: Hands) {
  const area = await hands.find(move.over);
  const tool = move.with === undefined ? null : await hands.find(move.with);
  const [dx, dy] = tool ? move.tip : [0, 0];
  const lines: Point[] = [];
  // on the very edge a finger may miss the thing, depending on the window's size
  const left = area.x - area.width / 2 + 1;
  const top = area.y + area.height / 2 - 1;
  for (let i = 0; i * move.gap <= area.height; i++) {
    const y = top - i * move.gap - dy;
    const ends = [left - dx, left + area.width - 2 - dx];
    if (i % 2) ends.reverse();
    lines.push({ x: ends[0]!, y }, { x: ends[1]!, y });
  }
  let last: Point = tool ?? lines[0]!;
  await hands.down(1, last);
  await hands.wait(BREATH);
  for (const end of lines) {
    await drawAlong(hands, 1, way(last, end), 6, () => over(hands));
    last = end;
    if (await over(hands)) break;
  }
  await hands.up(1);
  await hands.wait(BREATH);
}

async function playTogether({ ways }: Move & { do: 'together' }, hands: Hands) {
  const stops = await Promise.all(ways.map(spots => Promise.all(spots.map(spot => hands.find(spot)))));
  const paths = stops.map(points => points.flatMap((to, i) => (i ? way(points[i - 1]!, to) : [])));
  for (const [i, [first]] of stops.entries()) await hands.down(i + 1, first!);
  await hands.wait(BREATH);
  const steps = Math.max(...paths.map(path => path.length));
  for (let step = 1; step <= steps; step++) {
    for (const [i, path] of paths.entries()) {
      if (path.length) await hands.move(i + 1, path[Math.ceil((step * path.length) / steps) - 1]!);
    }
    await hands.wait(BREATH);
  }
  for (const i of stops.keys()) await hands.up(i + 1);
  await hands.wait(BREATH);
}

async function playOne(move: Move, hands: Hands): Promise<void> {
  switch (move.do) {
    case 'tap':
      await hands.down(1, await hands.find(move.at));
      await hands.wait(BREATH);
      await hands.up(1);
      return hands.wait(BREATH);
    case 'drag':
      return playDrag(move, hands);
    case 'press':
      await hands.down(move.finger, await hands.find(move.at));
      return hands.wait(BREATH);
    case 'slide':
      return drawAlong(hands, move.finger, way(hands.where(move.finger), await hands.find(move.to)), 2);
    case 'lift':
      await hands.up(move.finger);
      return hands.wait(BREATH);
    case 'rub':
      return playRub(move, hands);
    case 'together':
      return playTogether(move, hands);
    case 'wait':
      return hands.wait(move.seconds);
    case 'until':
      for (let time = 0; time < move.limit && !(await hands.heard(move.event)); time += 0.1) await hands.wait(0.1);
  }
}

/** Plays a list from the first move to the last. */
export async function playMoves(moves: Moves, hands: Hands) {
  for (const move of moves.flat()) await playOne(move, hands);
}
