import { backOut, type Node, tween } from '#engine';

/** Shows a node and lets it grow from nothing to scale 1, with a little overshoot. */
export const popUp = (node: Node) => tween(node).set({ scale: 0 }).show().to(0.3, { scale: 1 }, backOut);

/** Scales a node to `scale` and back to 1, each way in `seconds`, until its tweens are stopped. */
export const throb = (node: Node, scale: number, seconds: number) =>
  tween(node).forever(beat => beat.to(seconds, { scale }).to(seconds, { scale: 1 }));
