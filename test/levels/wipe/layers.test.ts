/*
 * Checks levels in which layers are wiped away, in two ways. Real strokes show which cells a tool
 * wipes, while shares passed straight to a layer's callback test its limits without rubbing. Both
 * work on the same open level, whose layers, marks and events are read in between.
 */
import { expect, test } from 'vitest';
import { bus, Label, OverlapPolygon } from '../../../src/engine';
import { drag, lift, press, slide, stroke, tap, wait } from '../../../src/play/solving';
import { Daub } from '../../../src/play/wipe';
import { openLevel } from '../openLevel';

async function open(id: string) {
  const level = await openLevel(id);
  const layer = (name: string) => level.get(name).get(Daub)!;
  // Calls the layer's callback as if that share had been wiped; no cell is added to its pathList.
  const report = (name: string, share: number) => layer(name).onDaubCallBack({ x: 0, y: 0 }, share);
  return { level, layer, report, isWrong: () => level.get('wrong mark').active };
}

test.each([
  ['-391', { heap: 0.6, frost: 0.7 }],
  ['-402', { soot: 0.6, foam: 0.7, steam: 0.8 }],
  ['-408', { scribble: 0.6 }],
  ['-409', { mud: 0.65 }],
  ['-410', { dust: 0.6 }],
  ['-413', { mud: 0.6 }],
  ['-416', { hedge: 0.8 }],
  ['-423', { 'frost 0': 0.5 }],
])('%s: a layer goes at exactly its share', async (id, shares) => {
  const { layer, report } = await open(id);
  for (const [name, share] of Object.entries(shares)) {
    // One hundredth below the share the layer must stay, and at the share itself it must go, so
    // the limit counts as reached.
    report(name, share - 0.01);
    expect(layer(name).node.active).toBe(true);
    report(name, share);
    expect(layer(name).node.active).toBe(false);
  }
});

test('-402: a tool stays where it is let go and wipes on from there; the reading falls by one a frame', async () => {
  const { level, layer, report } = await open('-402');
  await level.play(drag('scourer', { to: [-100, 0] }));
  expect(level.get('scourer').x).toBeCloseTo(-100);
  // The number is kept, not the set, which grows with the next drag.
  const wiped = layer('soot').pathList.size;
  await level.play(drag('scourer', { by: [150, 0] }));
  expect(layer('soot').pathList.size).toBeGreaterThan(wiped);

  const reading = () => Number(level.get('reading').get(Label)!.text);
  report('soot', 1);
  await level.wait(0.1);
  const before = reading();
  // Ten frames at 60 a second, so a reading that falls by one a frame drops by exactly 10.
  await level.wait(10 / 60);
  expect(before - reading()).toBe(10);
  await level.wait(1);
  // By now the fall has come to its end and must rest at 75.
  expect(reading()).toBe(75);
});

test('-410: the sock is only swallowed; after the paint nothing wins before the restart', async () => {
  const { level, layer, isWrong } = await open('-410');
  await level.play(drag('1', { to: 'mouth' }), tap([100, 200]));
  expect(isWrong()).toBe(false);
  // The sock needs time to be swallowed; after that it is gone, but neither a win nor a restart
  // has come of it.
  await level.wait(1.3);
  expect(level.get('1').active).toBe(false);
  expect(level.events).toEqual([]);

  const shadow = level.get('0 shadow');
  expect(shadow.opacity).toBeGreaterThan(0);
  await level.play(drag('0', { to: 'cat' }), drag('cloud', { to: 'dust' }));
  expect(shadow.opacity, 'the spilled tin has no shadow').toBe(0);
  // The cloud was dragged over the dust after the paint was spilled, and must not wipe a single
  // cell.
  expect(layer('dust').pathList.size).toBe(0);
  await level.wait(2.6);
  expect(level.events).toEqual(['onRestartBtn']);
});

test('-413: a quick stroke of the flat brush leaves no gap, and the sponge turns with the announced vector', async () => {
  const { level, layer } = await open('-413');
  await level.play(press('pole'), slide(1, [-180, -36]));
  // A copy, since the layer's own set goes on growing during the stroke.
  const wiped = new Set(layer('mud').pathList);
  // One single move of 420 px, from -180 to 240, with no points in between.
  level.move(1, level.root.toWorld({ x: 240, y: -36 }));
  await level.play(wait(0.1), lift());
  // Cells are told apart by identity, so this leaves the ones added by the last move. Their
  // different x show whether the way was wiped too and not just its end.
  const columns = new Set([...layer('mud').pathList].filter(p => !wiped.has(p)).map(p => p.x));
  expect(columns.size).toBeGreaterThan(12);

  bus.emit('daub_rotate', { x: 0, y: 1 });
  await level.wait(0.1);
  // The vector points along y, which is 90 degrees; the sponge has to stand 45 further.
  expect(level.get('sponge').angle).toBeCloseTo(135);
});

test('-416: window and cone follow the lens, also when it is pulled back from under the bar', async () => {
  const { level } = await open('-416');
  await level.play(drag('glasses', { to: 'nose' }), drag('lens', { to: [100, -600] }));
  const lens = level.get('lens');
  // Compared with where the lens came to rest, not with the -600 it was dragged to, as it may be
  // pulled back.
  expect(level.get('glass').y).toBeCloseTo(lens.y);
  expect(level.get('cone').get(OverlapPolygon)!.points[1]!.y).toBeCloseTo(lens.y + level.get('lens/0').y);
});

test('-419: a slip over the painting is forgiven, a third of it restarts the level once', async () => {
  const { level, layer, report, isWrong } = await open('-419');
  // A real stroke, to show that some cells of the painting were wiped without a wrong mark.
  await level.play(stroke([-120, -165], [120, -165]));
  expect(layer('error painting').pathList.size).toBeGreaterThan(0);
  expect(isWrong()).toBe(false);
  report('error painting', 0.28);
  // A second report after the limit was passed must not restart the level again; the exact list of
  // events below would show it.
  report('error painting', 1);
  expect(layer('error painting').node.active).toBe(true);
  expect(isWrong()).toBe(true);
  await level.wait(1);
  expect(level.events).toEqual(['onRestartBtn']);
});

test('-423: nobody can be chosen while a window is frosted', async () => {
  const { level, report, isWrong } = await open('-423');
  // Two panes are cleared and 'frost 0' is left, so the taps on both figures must bring neither a
  // mark nor a win.
  for (const pane of ['frost 1', 'frost 2']) report(pane, 1);
  await level.play(tap('2'), tap('1'));
  expect(isWrong()).toBe(false);
  expect(await level.within(2, () => level.isWon)).toBe(false);
});
