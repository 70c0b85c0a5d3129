import { random } from '#engine';

/** So many different entries at random, or all of them shuffled. */
export function draw<T>(list: readonly T[], count = list.length): T[] {
  const rest = [...list];
  const drawOne = () => rest.splice(Math.floor(random() * rest.length), 1)[0]!;
  return Array.from({ length: Math.min(count, list.length) }, drawOne);
}
