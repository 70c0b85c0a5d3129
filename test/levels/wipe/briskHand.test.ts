/*
 * Measures how far a finger travels over each layer while the known solution wipes a level, and
 * turns that way into seconds at a fixed speed. The level's move is wrapped to do the measuring,
 * so it must be replaced before the steps are played.
 */
import { expect, test } from 'vitest';
import { type Point, point } from '../../../src/engine';
import { Daub } from '../../../src/play/wipe';
import { levelsIn, solutionOf } from '../files';
import { openLevel } from '../openLevel';

/** Px a second. */
const BRISK = 1200;
/**
 * At 1200 px a second this allows 9600 px for a layer.
 */
const MOST_SECONDS = 8;
/** A brisk hand's strokes lie this many brush radii apart. */
const STROKE_GAP = 1.5;

test.each(levelsIn('wipe'))('%s: no layer takes a brisk hand more than 8 s', async id => {
  const level = await openLevel(id);
  const layers = level.root.all().flatMap(node => node.get(Daub) ?? []);
  const isBeingWiped = (layer: Daub) => layer.node.isLive && layer.canDraw && !layer.isFinish && layer.pathList.size;
  const ways = new Map<Daub, number>();
  const move = level.move.bind(level);
  level.move = (finger: number, to: Point) => {
    const way = point.distance(level.where(finger), to);
    // Added before the real move, while the finger's old place can still be read. Layers wiped at
    // the same time are each charged the full way.
    for (const layer of layers.filter(isBeingWiped)) ways.set(layer, (ways.get(layer) ?? 0) + way);
    move(finger, to);
  };
  for (const step of await solutionOf(id)) {
    const brush = Math.min(...layers.filter(layer => layer.node.isLive && !layer.isFinish).map(layer => layer.raduis));
    await level.play(step.do === 'rub' ? { ...step, gap: STROKE_GAP * brush } : step);
  }
  expect(await level.within(6, () => level.isWon)).toBe(true);
  // Guards against a run that measured nothing, in which the loop below would pass without a
  // check.
  expect(ways.size > 0).toBe(layers.length > 0);
  for (const [layer, way] of ways) expect(way / BRISK, layer.node.name).toBeLessThanOrEqual(MOST_SECONDS);
});
