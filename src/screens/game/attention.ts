import { type Node, tween } from '#engine';

/** Makes a button grow and shrink until `stopPulse`. */
export function pulse(button: Node) {
  stopPulse(button);
  tween(button).forever(round => {
    for (const scale of [1.2, 1, 0.8, 1]) round.to(0.3, { scale });
  });
}

export function stopPulse(button: Node) {
  button.stopTweens();
  button.scale = 1;
}

/** Shakes an icon for a moment. */
export function wobble(icon: Node) {
  icon.stopTweens();
  const wave = tween(icon);
  for (const angle of [5, 0, -5, 0, 5, 0, -5, 0]) wave.to(0.1, { angle });
}
