/*
 * Measures how long a brisk hand needs for each wiped layer, and checks thresholds, tool order and
 * progress in single levels. The speed test doesn't time the play: it adds up the px that fingers
 * travel while a layer is being wiped and divides them by BRISK. Here open loads the level file
 * itself, so the scene and its moves come from the same module.
 */
import { expect, test } from 'vitest';
import { audio, overlap, type Point, ProgressBar, point } from '../../../src/engine';
import { drag, lift, movesOf, pointOn, press, slide, stroke, tap, wait } from '../../../src/play/solving';
import { Daub } from '../../../src/play/wipe';
import { levelsIn, loadLevel } from '../files';
import { openLevel } from '../openLevel';

/** Px a second. */
const BRISK = 1200;
/**
 * At 1200 px a second this allows a layer 9600 px of strokes.
 */
const MOST_SECONDS = 8;
/** A brisk hand's strokes lie this many brush radii apart. */
const STROKE_GAP = 1.5;

async function open(id: string) {
  const file = await loadLevel(id);
  const level = await openLevel(file.default);
  const layer = (name: string) => level.get(name).get(Daub)!;
  return { level, layer, solve: movesOf(file.solve)!.flat(), wrong: movesOf(file.wrong) ?? [] };
}

test.each(levelsIn('wipe'))('%s: no layer takes a brisk hand more than 8 s', async id => {
  const { level, solve } = await open(id);
  // Gathered once, before the first move, so a layer that joined the level later would not be
  // measured.
  const layers = level.root.all().flatMap(node => node.get(Daub) ?? []);
  // A layer counts only after its first wiped point, which leaves out the way to it, and no longer
  // once it is finished.
  const isBeingWiped = (layer: Daub) => layer.node.isLive && layer.canDraw && !layer.isFinish && layer.pathList.size;
  const ways = new Map<Daub, number>();
  // The original is kept, bound to the level, because the replacement below has to pass the move
  // on.
  const move = level.move.bind(level);
  level.move = (finger: number, to: Point) => {
    // Measured before the move is passed on, while where still gives the finger's old place. If
    // several layers are being wiped at once, each is charged with the whole way.
    const way = point.distance(level.where(finger), to);
    for (const layer of layers.filter(isBeingWiped)) ways.set(layer, (ways.get(layer) ?? 0) + way);
    move(finger, to);
  };
  for (const step of solve) {
    // Looked up anew for each step, as layers finish or appear on the way. The smallest brush sets
    // the gap: a radius of 40 gives strokes 60 px apart.
    const brush = Math.min(...layers.filter(layer => layer.node.isLive && !layer.isFinish).map(layer => layer.raduis));
    await level.play(step.do === 'rub' ? { ...step, gap: STROKE_GAP * brush } : step);
  }
  expect(await level.within(6, () => level.isWon)).toBe(true);
  // Without this a level whose layers were never wiped would pass, since the loop below would have
  // nothing to check.
  expect(ways.size > 0).toBe(layers.length > 0);
  for (const [layer, way] of ways) expect(way / BRISK, layer.node.name).toBeLessThanOrEqual(MOST_SECONDS);
});

test.each([
  ['-21', 'dust', 0.6, false],
  ['-104', 'storm', 0.73, false],
  ['-216', 'grass', 0.85, false],
  ['-221', 'fog', 0.5, true],
  ['-238', 'tarnish', 0.85, true],
])('%s: is the %s done at exactly %f? %s', async (id, name, share, isEnough) => {
  const dirt = (await open(id)).layer(name);
  // Reports the share directly, without strokes. Going from 0.001 below the limit to 0.001 above
  // it shows whether the comparison includes the limit, as it does for the fog at 0.5.
  const isDoneAt = (ratio: number) => {
    dirt.onDaubCallBack({ x: 0, y: 0 }, ratio);
    return dirt.isFinish;
  };
  expect(isDoneAt(share - 0.001)).toBe(false);
  expect(isDoneAt(share)).toBe(isEnough);
  expect(isDoneAt(share + 0.001)).toBe(true);
});

test('-24: the wipe follows the clipper, not the finger', async () => {
  const { level, layer } = await open('-24');
  await level.play(stroke([-200, -80], [200, -80]));
  // Nothing is wiped, because the stroke never took hold of the clipper.
  expect(layer('wool').pathList.size).toBe(0);
  // held by the end of its handle, 140 px below the blade
  await level.play(drag(pointOn('clipper', 0, -140), { to: [0, -140] }));
  expect(Math.max(...[...layer('wool').pathList].map(p => p.y))).toBe(110);
});

test.each([
  ['-162', 'wax', 'mud'],
  ['-213', 'wax', 'foam'],
  ['-214', 'rag', 'grime'],
])('%s: the %s is too early, wipes nothing and goes home under the finger', async (id, tool, dirt) => {
  const { level, layer } = await open(id);
  const home = level.get(tool).position;
  // The finger stays down after the slide, so the checks below see the tool at home before any
  // lift.
  await level.play(press(tool), slide(1, dirt));
  expect(level.get(tool).position).toEqual(home);
  expect(level.get('wrong mark').active).toBe(true);
  expect(layer(dirt).pathList.size).toBe(0);
});

test.each([
  ['-162', 1, 0.333],
  ['-213', 1, 0.5],
  ['-214', 1, 1 / 18],
  ['-214', 7, 2 / 3],
])('%s: the bar after %i moves', async (id, moves, share) => {
  const { level, solve } = await open(id);
  // The moves were flattened in open, so the count is of single moves: in -214 the first gives
  // 1/18 and seven give 2/3.
  await level.play(solve.slice(0, moves));
  expect(level.get('progress').get(ProgressBar)!.progress).toBeCloseTo(share);
});

test('-216: touching the flower brings the grass back, and leaving in mid-stroke ends the hum', async () => {
  const { level, layer } = await open('-216');
  await level.play(press('mower'), slide(1, [-200, -200]));
  expect(layer('grass').pathList.size).toBeGreaterThan(0);
  // The second slide goes on with the same finger. If touching the flower didn't end the stroke,
  // it would leave new points in the grass.
  await level.play(slide(1, pointOn('flower', 0, -50)), slide(1, [200, 0]));
  expect(layer('grass').pathList.size).toBe(0);
  expect(level.get('wrong mark').active).toBe(true);

  await level.play(lift(), press('mower'));
  const hums = () => audio.notes.filter(note => note.loop && audio.isPlaying(note.id)).length;
  expect(hums()).toBe(1);
  // Destroyed with the finger still on the mower, so the clean-up can't rely on a lift.
  level.root.destroy();
  await level.wait(0.1);
  expect(hums()).toBe(0);
  expect(overlap.on).toBe(false);
});

test('-1104: the slipper can be tapped where the pillow has faded', async () => {
  const { level } = await open('-1104');
  // The pillow moves only 110 px and gets 0.4 s to fade; after that it must not catch the tap
  // meant for the slipper.
  await level.play(drag('pillow', { by: [110, 0] }), wait(0.4), tap('slipper'), wait(1.2));
  expect(level.wins).toEqual(['game_success1']);
});
