const forgetting: (() => void)[] = [];

/** Modules that keep state between frames register here how to clear it. */
export function onReset(forget: () => void) {
  forgetting.push(forget);
}

/** Forgets everything that runs, as if the game had just been started. Loaded resources stay. */
export function resetEngine() {
  for (const forget of forgetting) forget();
}
