/*
 * Fills a box with short-lived copies of one node, each animated and removed by its own tween.
 */
import { copy, type Node, random, randomInt, tween } from '#engine';
import type { NumberedLevel } from './NumberedLevel';

const HEARTS = 20;

/** Copies of a heart rise from a box one after the other, each with a click. */
export function playHearts(level: NumberedLevel, box: Node, heart: Node, { height = 300, biggest = 2 } = {}) {
  for (let i = 0; i < HEARTS; i++) {
    const one = copy(heart);
    const place = { x: randomInt(-100, 100), y: randomInt(-height, height) };
    // All copies are added at once, so each starts invisible and stays so until its wait ends.
    Object.assign(one, place, { scale: 0, opacity: 0, active: true });
    box.addChild(one);
    // Starts lie 0.2 seconds apart: the last copy waits 3.8, drifts for 1 and goes at about 4.8.
    tween(one)
      .wait(0.2 * i)
      .together(
        float => float.by(1, { x: randomInt(-100, 100), y: randomInt(0, 100) }),
        grow => grow.to(0.5, { scale: random() * biggest }),
        show => show.to(0.8, { opacity: 255 }),
        sound => sound.call(() => level.clickMusic()),
      )
      .remove();
  }
}
