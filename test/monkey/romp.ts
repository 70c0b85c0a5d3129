// The random touches of the level monkey.
import { type Box, fingers, type Point } from '../../src/engine';
import { type Move, playMoves, TELLING } from '../../src/play/solving';
import type { Dice } from '../dice';
import { WINDOW, written } from '../levels/checks/reach';
import { brokenNumbers } from './findings';
import { listens, partIn, type Round } from './Round';

/** A move of the solution, where it began and ended on a fresh level, and the thing on the stage that it needs. */
export interface Known {
  move: Move;
  begin: Point;
  end: Point;
  needs?: string;
}

/** The monkey's finger numbers, which differ from those that solutions use. */
export const FINGERS = [11, 12, 13];
/** How far a mouse leaves the window while it holds something. */
const MOUSE_REACH = 400;
const KINDS = ['tap', 'tap', 'tap', 'drag', 'drag', 'drag', 'swipe', 'swipe', 'hold'] as const;

const around = ({ x, y }: Point, reach: number): Box => ({
  x: x - reach,
  y: y - reach,
  width: 2 * reach,
  height: 2 * reach,
});

/** Plays one finger from press to release. */
export async function gesture(round: Round, dice: Dice, finger: number, known: Known[], isMouse = false) {
  const listeners = round.root.all().filter(listens);
  const aim = (share: number) => {
    const node = dice.chance(share) ? dice.one(listeners) : undefined;
    const area = node && partIn(node, WINDOW, 1);
    return { at: dice.inside(area ?? WINDOW), name: area ? ` "${node.name}"` : '' };
  };
  const nextStop = (from: Point): Point => {
    const { x, y } = dice.one([
      () => aim(0.7).at,
      () => dice.one(known)?.end ?? from,
      () => dice.inside(around(from, 120)),
      () => dice.inside(around(from, 1200)),
      () => from,
    ])();
    const reach = isMouse ? MOUSE_REACH : 0;
    const kept = (value: number, most: number) => Math.min(most + reach, Math.max(-reach, value));
    return { x: kept(x, WINDOW.width), y: kept(y, WINDOW.height) };
  };

  const kind = dice.one(KINDS);
  const isLost = dice.chance(0.1);
  let { at, name } = aim(0.85);
  const line = round.deeds.push(`finger ${finger}: ${isLost ? 'cancelled ' : ''}${kind}${name} ${written(at)}`) - 1;
  fingers.down(finger, at);
  // a quick tap lands and lifts within one frame
  if (kind !== 'tap' || dice.chance(0.7)) await round.wait(kind === 'hold' ? dice.whole(10, 90) / 60 : 0);
  for (let legs = kind === 'drag' ? dice.whole(1, 3) : Number(kind === 'swipe'); legs > 0; legs--) {
    const to = nextStop(at);
    round.deeds[line] += ` to ${written(to)}`;
    for (let steps = kind === 'swipe' ? dice.whole(1, 4) : dice.whole(4, 16); steps > 0; steps--) {
      at = { x: at.x + (to.x - at.x) / steps, y: at.y + (to.y - at.y) / steps };
      fingers.move(finger, at);
      if (dice.chance(0.7)) await round.wait(0);
    }
  }
  fingers[isLost ? 'lose' : 'up'](finger, at);
}

/** Plays part of the solution first, or the later steps of a level would never be reached. */
async function headStart(round: Round, dice: Dice, known: Known[]) {
  if (known.length < 2 || dice.chance(0.5) || !(await round.within(TELLING, () => round.takesMoves()))) return;
  const moves = known.slice(0, dice.whole(1, known.length - 1)).map(({ move }) => move);
  round.deeds.push(`the first ${moves.length} moves of the solution`);
  await round.frames(60);
  await round.through(
    playMoves(
      moves.filter(move => move.do !== 'wait' || dice.chance(0.7)),
      round,
    ),
  );
  for (const finger of [...round.held.keys()]) round.up(finger);
}

/** Touches at random, at most so often in the player's turn; with `isCut` it stops in the middle of whatever goes on. */
export async function romp(round: Round, dice: Dice, known: Known[], touches: number, isCut: boolean) {
  const isMouse = dice.chance(0.25);
  const mostFingers = isMouse ? 1 : dice.one([1, 2, 2, 3]);
  const busy = new Set<number>();
  let afterEnd = 8;
  round.deeds.push(isMouse ? 'with a mouse' : `with up to ${mostFingers} fingers`);
  await headStart(round, dice, known);

  const lastFrame = isCut && dice.chance(0.5) ? dice.whole(1, 600) : 120 * 60;
  for (let frame = 0; round.touches < touches && afterEnd > 0 && round.root.isValid && frame < lastFrame; frame++) {
    const isTurn = round.takesMoves() && !round.isOver;
    if (busy.size < mostFingers && dice.chance(busy.size ? 0.08 : isTurn ? 0.3 : 0.1)) {
      const finger = FINGERS.find(finger => !busy.has(finger))!;
      busy.add(finger);
      void gesture(round, dice, finger, known, isMouse).finally(() => busy.delete(finger));
      if (round.isOver) afterEnd--;
      else if (isTurn) round.touches++;
      for (const what of brokenNumbers(round.root)) round.complaints.add(what);
    }
    await round.frames();
  }
  if (isCut) await round.frames(dice.whole(0, 20));
  else await round.within(10, () => !busy.size);
}
