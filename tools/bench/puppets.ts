/*
 * Fills the stage with walking figures, waits for their pictures after a first untimed frame, then
 * times the script work of each frame.
 */
import { instantiate, node, resetEngine, runFrame, stage } from '../../src/engine';
import { draw, picturesLoaded } from '../../src/engine/browser';
import { cast, type Who } from '../../src/play/puppet/cast';
import { puppet } from '../../src/play/puppet/Puppet';
import { untilPainted } from './graphics.ts';

const COUNT = 20;
const FRAMES = 60;

/** Script time of a frame with 20 figures who all walk, in ms. */
export async function walkingPuppets() {
  const who = Object.keys(cast) as Who[];
  const figures = Array.from({ length: COUNT }, (_, i) => {
    // Five to a row: figure 7 is in column 2 of row 1, at x = 374, y = 370.
    const place = { x: 100 + (i % 5) * 137, y: 50 + Math.floor(i / 5) * 320, scale: 0.5 };
    return puppet(`${i}`, who[i % who.length]!, place, { animation: 'anim_action_walk_0' });
  });
  stage.root.addChild(instantiate(node('puppets', {}, ...figures)));
  runFrame();
  draw();
  await picturesLoaded();
  const ms: number[] = [];
  for (let i = 0; i < FRAMES; i++) {
    const begin = performance.now();
    runFrame();
    draw();
    ms.push(performance.now() - begin);
    // Waits outside the timed span, so that painting doesn't pile up into later frames.
    untilPainted();
  }
  resetEngine();
  // Index 60 >> 2 = 15 is the sixteenth fastest frame.
  return ms.sort((a, b) => a - b)[FRAMES >> 2]!;
}
