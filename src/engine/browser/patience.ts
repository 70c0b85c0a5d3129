/** Settles with the work, or when that has kept everybody waiting for so many milliseconds. */
export const atMost = (ms: number, work: Promise<unknown> | undefined) =>
  Promise.race([work, new Promise(late => setTimeout(late, ms))]);
