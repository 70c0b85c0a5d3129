import { expect } from 'vitest';
import { Skeleton } from '../../../src/engine';
import type { Move, Moves } from '../../../src/play/solving';
import type { OpenLevel } from '../openLevel';

/** A second more than a story may tell after the deciding move. */
const ENDING_SECONDS = 9;

export const isWon = (level: OpenLevel) => level.within(ENDING_SECONDS, () => level.isWon);
export const skeletonOf = (level: OpenLevel, role: string) => level.get(role).get(Skeleton)!;
export const skinOf = (level: OpenLevel, role: string) => skeletonOf(level, role).skin;

/** Where a drag leads to a point counted from a role's feet. */
export function beside(level: OpenLevel, role: number, x: number, y: number) {
  const feet = level.get(`role${role}`);
  return { to: [feet.x + x, feet.y + y] as const };
}

/** True from the moment a wrong mark has popped up, also after it has shrunk again. */
export const wasCrossed = (level: OpenLevel) => level.get('wrong mark').active;

/** Waits until a lost stage has shown its wrong mark, told its last line again and waits for the player. */
export async function untilReplayed(level: OpenLevel) {
  expect(await level.within(5, () => wasCrossed(level)), 'the wrong mark shows').toBe(true);
  await level.within(2, () => !level.takesMoves());
  expect(await level.within(6, () => level.takesMoves()), 'the player may try again').toBe(true);
  await level.untilTurn();
}

/** Plays moves that must win the stage, exactly once. */
export async function winBy(level: OpenLevel, moves: Moves) {
  await level.play(...moves);
  expect(await isWon(level)).toBe(true);
  expect(level.wins).toHaveLength(1);
}

/** Checks that a thing goes home when it is let go just outside its radius, and wins just inside. */
export async function expectRadius(level: OpenLevel, name: string, radius: number, letGo: (off: number) => Move) {
  const thing = level.get(name);
  const look = () => ({ ...thing.position, opacity: thing.opacity, skin: thing.get(Skeleton)?.skin });
  const home = look();
  expect(home.opacity).toBe(255);
  await level.play(letGo(radius + 1));
  expect(await isWon(level)).toBe(false);
  expect(look()).toEqual(home);
  await level.play(letGo(radius - 1));
  expect(await isWon(level)).toBe(true);
}
