const forgetting: (() => void)[] = [];

/** Whoever keeps something from frame to frame says here how to forget it. */
export function onReset(forget: () => void) {
  forgetting.push(forget);
}

/** Forgets everything that runs, as if the game had just been started. Loaded resources stay. */
export function resetEngine() {
  for (const forget of forgetting) forget();
}
