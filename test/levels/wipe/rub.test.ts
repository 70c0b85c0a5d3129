/*
 * Checks the rubbing levels: which share of a layer counts as done, when the win follows, and what
 * tools do when used too early or in the wrong place. Some tests play real strokes and look at the
 * points in a layer's pathList. Others hand a share straight to onDaubCallBack, which hits a
 * threshold exactly, as strokes hardly could. The open helper gives access to both ways.
 */
import { expect, test } from 'vitest';
import { audio, Drawing, overlap, ProgressBar } from '../../../src/engine';
import { vantu_kel_level_2 } from '../../../src/levels/wipe/rub/vantu_kel_level-2';
import { drag, lift, pointOn, press, slide, stroke, tap } from '../../../src/play/solving';
import { Daub } from '../../../src/play/wipe';
import { solutionOf } from '../files';
import { openLevel } from '../openLevel';

async function open(id: string) {
  const level = await openLevel(id);
  const layer = (name: string) => level.get(name).get(Daub)!;
  const report = (name: string, share: number) => layer(name).onDaubCallBack({ x: 0, y: 0 }, share);
  return { level, layer, report };
}

test('-2: the tank drains at four fifths, and only once', async () => {
  const level = await openLevel('-2');
  // Reports a share to the level's own script, then gives the sea 2 s to fall. The three calls
  // share one level, so their order matters.
  const fallenAfter = async (share: number) => {
    level.root.get(vantu_kel_level_2)!.onDaubCallBack({ x: 0, y: 0 }, share);
    await level.wait(2);
    return -level.get('bigSea').y;
  };
  expect(await fallenAfter(0.79)).toBeCloseTo(0);
  expect(await fallenAfter(0.8)).toBeCloseTo(1000);
  // Still 1000 and not 2000: a further report after the drain must not start it again. The list of
  // wins below holds each event once for the same reason.
  expect(await fallenAfter(1)).toBeCloseTo(1000);
  expect(level.wins).toEqual(['game_success1', 'game_success2']);
});

test('-2: five taps open no more of the cork than the brush reaches', async () => {
  const { level, layer } = await open('-2');
  // The taps lie 96 px apart in one row and leave the space between them unrubbed.
  await level.play(...[-277, -181, -85, 11, 107].map(x => tap([x, -30])));
  const { pathList, pointNum } = layer('seal');
  expect(pathList.size / pointNum).toBeLessThan(0.5);
  // The level still takes moves, so the taps haven't finished it.
  expect(level.takesMoves()).toBe(true);
});

test('-101: the red glass is whole until a finger rubs it', async () => {
  const { layer } = await open('-101');
  expect(layer('red').node.get(Drawing)!.drawn).toEqual([]);
});

test.each([
  ['-3', 'reflection', 0.85, 1.4],
  ['-4', 'dream', 0.8, 1.4],
  ['-390', 'pane', 0.7, 1.4],
  ['-95', 'wool', 0.6, 1.9],
  ['-97', 'stone', 0.7, 1.3],
])('%s: the %s needs more than %f, and the tick comes %f s later', async (id, name, share, seconds) => {
  const { level, layer, report } = await open(id);
  // The exact share must not be enough; only the next report, 0.01 higher, finishes the layer.
  report(name, share);
  expect(layer(name).isFinish).toBe(false);
  report(name, share + 0.01);
  // who leaves before the tick keeps the win
  expect(level.takesMoves()).toBe(false);
  // The win has to fall within 0.1 s of the given time. For the wool that means none at 1.8 s and
  // one at 2.0 s.
  await level.wait(seconds - 0.1);
  expect(level.isWon).toBe(false);
  await level.wait(0.2);
  expect(level.wins).toEqual(['game_success1']);
});

// The last column tells whether the limit itself counts: the dust needs more than 0.6, while the
// fog is done at 0.5.
test.each([
  ['-21', 'dust', 0.6, false],
  ['-104', 'storm', 0.73, false],
  ['-216', 'grass', 0.85, false],
  ['-221', 'fog', 0.5, true],
  ['-238', 'tarnish', 0.85, true],
])('%s: is the %s done at exactly %f? %s', async (id, name, share, isEnough) => {
  const dirt = (await open(id)).layer(name);
  // The shares go up on one and the same layer, so a lower one is judged before any higher one has
  // been reported.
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
  // This finger crosses the level without holding the clipper, and must leave the wool alone.
  await level.play(stroke([-200, -80], [200, -80]));
  expect(layer('wool').pathList.size).toBe(0);
  // held by the end of its handle, 140 px below the blade
  await level.play(drag(pointOn('clipper', 0, -140), { to: [0, -140] }));
  // The finger ends at -140, far below the highest wiped point. An empty path would give -Infinity
  // and fail as well.
  expect(Math.max(...[...layer('wool').pathList].map(p => p.y))).toBe(110);
});

test.each([
  ['-162', 'wax', 'mud'],
  ['-213', 'wax', 'foam'],
  ['-214', 'rag', 'grime'],
])('%s: the %s is too early, wipes nothing and goes home under the finger', async (id, tool, dirt) => {
  const { level, layer } = await open(id);
  const home = level.get(tool).position;
  // There is no lift here, so the tool has to be back home while the finger is still down.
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
  // Solutions are cut after a number of single moves. The bar may be off by less than 0.005, which
  // is why 0.333 can stand for a third.
  const { level } = await open(id);
  await level.play((await solutionOf(id)).slice(0, moves));
  expect(level.get('progress').get(ProgressBar)!.progress).toBeCloseTo(share);
});

test('-216: touching the flower brings the grass back, and leaving in mid-stroke ends the hum', async () => {
  const { level, layer } = await open('-216');
  await level.play(press('mower'), slide(1, [-200, -200]));
  expect(layer('grass').pathList.size).toBeGreaterThan(0);
  // After the flower the finger moves on for another second, still pressed. The path must stay
  // empty, so the mower no longer cuts in this stroke.
  await level.play(slide(1, pointOn('flower', 0, -50)), slide(1, [200, 0]));
  expect(layer('grass').pathList.size).toBe(0);
  expect(level.get('wrong mark').active).toBe(true);

  await level.play(lift(), press('mower'));
  // Only looped sounds that are still playing count, so short effects don't disturb the number.
  const hums = () => audio.notes.filter(note => note.loop && audio.isPlaying(note.id)).length;
  expect(hums()).toBe(1);
  // The level goes while the finger is still down, so no lift can end the hum or switch overlap
  // off.
  level.root.destroy();
  await level.wait(0.1);
  expect(hums()).toBe(0);
  expect(overlap.on).toBe(false);
});
