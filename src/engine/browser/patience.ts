/** Settles when the work is done, or after a time limit in milliseconds. */
export const atMost = (ms: number, work: Promise<unknown> | undefined) =>
  Promise.race([work, new Promise(late => setTimeout(late, ms))]);
