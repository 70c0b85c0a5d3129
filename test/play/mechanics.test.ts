/*
 * Plays the small game mechanics (wiping, a lens, turning pipes, tracing, free drawing, speech)
 * with simulated fingers and frames, and compares what their callbacks, bus events and nodes
 * report. Each test shows its nodes in a new Run, then moves a finger, taps or lets frames pass
 * before it looks at the result. Many callbacks push into arrays, so the order and number of calls
 * are checked along with the values.
 */
import { beforeEach, expect, test } from 'vitest';
import {
  bus,
  Drawing,
  fingers,
  Label,
  label,
  type Node,
  node,
  type Point,
  part,
  partOf,
  picture,
  Sprite,
  shape,
} from '../../src/engine';
import { DrawGraphics } from '../../src/play/drawing/DrawGraphics';
import { DrawGraphisCom } from '../../src/play/drawing/DrawGraphisCom';
import { roundMask } from '../../src/play/lens/lens';
import { Magnifer } from '../../src/play/lens/Magnifer';
import { PolyMask } from '../../src/play/lens/PolyMask';
import { PipleGame } from '../../src/play/pipes/PipleGame';
import { speechBubble } from '../../src/play/talk/bubble';
import { typewriterDialogue } from '../../src/play/talk/typewriterDialogue';
import { Typing } from '../../src/play/talk/typing';
import { Daub } from '../../src/play/wipe/Daub';
import { DaubComponent } from '../../src/play/wipe/DaubComponent';
import { wipeLayer } from '../../src/play/wipe/layer';
import { Run } from '../run';

let run: Run;
beforeEach(() => {
  run = new Run();
});

/**
 * Tests count points from the middle of the screen and fingers do not, so { x: -150, y: 150 } is
 * touched at { x: 225, y: 817 }.
 */
const MIDDLE = { x: 375, y: 667 };
const from = ({ x, y }: Point) => ({ x: MIDDLE.x + x, y: MIDDLE.y + y });

/** Leads a finger over points of the scene, whose origin is in the middle of the screen. */
async function lead(...points: [x: number, y: number][]) {
  const [first, ...rest] = points.map(([x, y]) => from({ x, y }));
  fingers.down(1, first!);
  await run.frames();
  for (const point of rest) {
    fingers.move(1, point);
    await run.frames();
  }
  // With a single point there is no rest, and the finger lifts where it landed.
  fingers.up(1, rest.at(-1) ?? first!);
  await run.frames();
}

const dust = (width = 400, height = 300) => shape('dust', { width, height }, { fill: '#888888' });

test('a wipe layer measures by its grid, wipes with its brush, and reaches exactly 1', async () => {
  const layer = run.show(wipeLayer('layer', dust()));
  const daub = layer.get(Daub)!;
  const told: number[] = [];
  daub.onDaubCallBack = (_at, ratio) => void told.push(ratio);
  // The step is 32 before init is called: 12 columns from -168 to 184 times 10 rows from 150 down
  // to -138 make 120 points.
  expect(daub.pointNum).toBe(120);
  expect(daub.pList[0]).toEqual({ x: -168, y: 150 });
  expect(daub.pList.at(-1)).toEqual({ x: 184, y: -138 });

  daub.init(50);
  daub.raduis = 20;
  await lead([-150, 150], [-150, 100], [25, 125]);
  // A step of 50 leaves 8 columns, -150 to 200, and 7 rows, 150 to -150.
  expect(daub.pointNum).toBe(56);
  // The slanted last move passes within 20 of (-100, 100) and (-50, 100) but about 21 from (0,
  // 100), so it adds two points at once and 3 / 56 is never told.
  expect(told).toEqual([1 / 56, 2 / 56, 4 / 56]);
  // Four of these points are wiped already; counted twice, they would end the ratio at 60 / 56.
  for (const point of daub.pList) daub.daubCircle(point);
  expect(told.at(-1)).toBe(1);

  // From here on neither a finger nor a direct daubCircle call may report anything, until init
  // empties the drawing and allows wiping again.
  daub.drawFinish();
  const { length } = told;
  await lead([0, 0]);
  daub.daubCircle({ x: 0, y: 0 });
  expect(told).toHaveLength(length);
  expect(daub.getCanDraw({ x: 0, y: 0 })).toBe(false);
  daub.init();
  expect(layer.get(Drawing)!.drawn).toEqual([]);
  expect(daub.getCanDraw({ x: 0, y: 0 })).toBe(true);
});

test('a tool wipes where its tip is, and a layer that may not be wiped still notices it', async () => {
  const tool = node('tool', { x: 100, y: -100, width: 80, height: 80 });
  const root = run.show(node('root', {}, wipeLayer('layer', dust(), { offsetNode: tool }), tool));
  const daub = root.child('layer')!.get(Daub)!;
  const at: Point[] = [];
  let noticed = 0;
  daub.onDaubCallBack = point => void at.push(point);
  daub.onDaubCollisionCallBack = () => void noticed++;
  daub.init(32, { x: 0, y: 124 });
  await lead([120, -90]);
  daub.canDraw = false;
  await lead([120, -90]);
  // The finger lands at (120, -90), yet the wipe is at the tool's own (100, -100) plus the offset
  // (0, 124). The second touch adds no point because canDraw is off, but it still counts as
  // noticed.
  expect(at).toEqual([{ x: 100, y: 24 }]);
  expect(noticed).toBe(2);
});

test('the flat brush tells where it is led', async () => {
  const directions: Point[] = [];
  bus.on('daub_rotate', direction => void directions.push(direction));
  const layer = run.show(wipeLayer('layer', dust(), { type: DaubComponent }));
  (layer.get(Daub) as DaubComponent).daubType = 1;
  await lead([0, 0], [5, 0], [40, 0]);
  // Two moves to the right, by 5 and by 35, give a single event, and its direction has length 1
  // whatever the length of the move.
  expect(directions).toEqual([{ x: 1, y: 0 }]);
});

test('what a lens shows stays where it is', async () => {
  const hidden = picture('hidden', 'key', { x: 30, y: 40 });
  const mask = roundMask('mask', 90, {}, hidden);
  const rim = picture('rim', 'key');
  const lens = run.show(
    node(
      'lens',
      { width: 200, height: 200 },
      part(Magnifer, { mask: partOf(mask, PolyMask), sprite: partOf(rim, Sprite), offsetNode: hidden }),
      mask,
      rim,
    ),
  );
  const magnifer = lens.get(Magnifer)!;
  // Taken before the lens moves, as the place the hidden picture has to keep.
  const before = lens.find('mask/hidden')!.toWorld();
  await lead([0, 0], [50, 50]);
  expect(lens.x).toBe(0);
  magnifer.setEnable(true);
  await lead([0, 0], [50, 50], [120, -30]);
  expect(lens.position).toEqual({ x: 120, y: -30 });
  // The lens went by (120, -30), so inside it the picture has to shift from (30, 40) to (-90, 70)
  // to stay put in the world.
  expect(lens.find('mask/hidden')!.toWorld()).toEqual(before);
  magnifer.setEnable(false);
  expect(lens.child('mask')!.get(Drawing)!.drawn).toEqual([]);
});

test('pieces turn until a way leads from start to end', async () => {
  const pieces = Array.from({ length: 9 }, (_, i) =>
    node(`${i}`, { x: ((i % 3) - 1) * 100, y: (1 - Math.floor(i / 3)) * 100, width: 90, height: 90 }),
  );
  const game = run.show(node('game', {}, part(PipleGame, { piples: pieces }), ...pieces)).get(PipleGame)!;
  // Each string lists the open sides of one piece, row by row from the top: 0 is up, 1 left, 2
  // down and 3 right. Piece 4 is open to the left and right, so one quarter turn makes it lead up
  // and down.
  const layout = ['', '01', '013', '', '13', '', '03', '01', ''];
  game.init({
    startPos: 6,
    endPos: 2,
    pipleData: layout.map(directions => Object.fromEntries([...directions].map(each => [each, 1]))),
  });
  const tapOn = (i: number) => run.tap(game.piples[i]!);
  await tapOn(4);
  // Piece 1 is open up and left but has to join 4 below it with 2 on its right. That takes two
  // turns, so after the first there is still no path.
  await tapOn(1);
  expect(game.pathList).toEqual([]);
  await tapOn(1);
  // The path runs from the end piece back towards the start and leaves out the start, 6.
  expect(game.pathList).toEqual([2, 1, 4, 7]);
  // the last piece of a row is no neighbour of the next row's first
  expect(game.connectRelation.get(2)!.has(3)).toBe(false);
  game.isGame = false;
  await tapOn(1);
  // The index is the number of turns so far; the third tap comes after isGame is off and does not
  // count.
  expect(game.getPipleAngleIndex(1)).toBe(2);
});

test('a shape is traced in any order; whoever leaves the borders begins anew', async () => {
  const dots = (name: string, places: [number, number][]) =>
    node(name, {}, ...places.map(([x, y], i) => node(`${name}${i + 1}`, { x, y })));
  const path = dots('p', [
    [0, 150],
    [150, 0],
    [0, -150],
  ]);
  const border = dots('b', [
    [-250, 250],
    [250, 250],
    [250, -250],
    [-250, -250],
  ]);
  const pen = part(Drawing);
  const area = node('area', { width: 700, height: 900 });
  const fields = { drawPen: pen, pathNodeListParent: path, borderNodeListParent: border, touchNode: area };
  const trace = run.show(node('trace', {}, pen, part(DrawGraphisCom, fields), path, border, area)).get(DrawGraphisCom)!;
  const told: string[] = [];
  trace.onSuccessCallBack = () => void told.push('done');
  trace.onFailCallBack = () => void told.push('out');
  trace.init();
  // Leaving is told once per crossing: y = 300 is outside, 350 is still outside and tells nothing,
  // and after the return to 150 the next 300 tells again.
  await lead([0, 150], [150, 0], [0, 300], [0, 350], [0, 150], [0, 300]);
  expect(told).toEqual(['out', 'out']);
  await lead([0, -150], [-100, 0]);
  // Dots reached before the finger left the borders no longer count, so only the lowest one is
  // covered here.
  expect(trace.checkResult()).toBe(false);
  await lead([150, 0], [120, 40]);
  // No point of this stroke is on the dot at (0, 150); the segment between the first two passes
  // over it. Dots gathered by earlier strokes still count, as the finger may lift in between.
  await lead([-100, 150], [100, 150], [0, 0]);
  expect(trace.checkResult()).toBe(true);
  expect(told).toEqual(['out', 'out', 'done']);
});

test('a free stroke is gone when its end is judged', async () => {
  const area = node('area', { width: 700, height: 900 });
  const drawing = run.show(node('drawing', {}, part(Drawing), part(DrawGraphics, { touchNode: area }), area));
  const free = drawing.get(DrawGraphics)!;
  const seen: number[] = [];
  free.onDrawMoveCallBack = () => void seen.push(free.touchPosList.length);
  free.onDrawEndCallBack = () => void seen.push(free.touchPosList.length);
  await lead([0, 0], [10, 0]);
  free.canDraw = true;
  await lead([0, 0], [10, 0], [20, 0]);
  // The first stroke told nothing, since canDraw was not yet set. In the second, landing stores a
  // point without a move call, so the moves see 2 and 3 points, and the list is already empty when
  // the end is told.
  expect(seen).toEqual([2, 3, 0]);
  expect(drawing.get(Drawing)!.drawn).toEqual([]);
});

test('a typewriter bubble swells, types and says so, and takes no other listener with it', async () => {
  const words = label('words', '你好啊');
  const bubble = (): Node =>
    run.show(
      node('bubble', { scale: 0.8 }, part(typewriterDialogue, { label: partOf(words, Label), beginShow: true }), words),
    );
  const first = bubble();
  const script = first.get(typewriterDialogue)!;
  const heard: boolean[] = [];
  bus.on('text-end', () => void heard.push(script.getIsAnimation()));
  await run.frames(2 + 63 + 9);
  expect(first.scale).toBeCloseTo(0.8);
  expect(script.label.text).toBe('你好啊');
  expect(heard).toEqual([]);
  await run.frames(3);
  // The event goes out while the script still calls itself animating; the flag falls only
  // afterwards.
  expect(heard).toEqual([true]);
  expect(script.getIsAnimation()).toBe(false);
  first.destroy();
  const second = bubble();
  await run.seconds(1.1);
  second.active = false;
  second.active = true;
  await run.seconds(1.5);
  expect(second.get(typewriterDialogue)!.label.text).toBe('你好啊');
  // Destroying the first bubble must leave this test's listener on the bus, and switching the
  // second one off and on must not make it tell its end twice.
  expect(heard).toHaveLength(2);
});

test('a typed text has its lines and its place from the first letter on', async () => {
  const { bubble } = speechBubble('bubble');
  const text = run.show(bubble).child('Text')!.get(Label)!;
  const typing = new Typing(text);
  const seen = new Set<string>();
  let done = 0;
  expect(typing.set(text, '第一天上班，穿什么好呢？')).toBe(2);
  typing.start(1 / 60, () => done++);
  for (let letters = 0; letters < 12; letters++) {
    expect(text.typed).toBe(letters);
    seen.add(`${text.brokenLines()} ${text.node.x}`);
    await run.frames(1);
  }
  // Line breaks and x are joined into one string per letter, so a single entry means that neither
  // changed while typing.
  expect(seen.size).toBe(1);
  // One letter comes per frame, so the twelfth frame finishes the text, and typed goes to infinity
  // instead of staying at 12.
  expect([done, text.typed]).toEqual([1, Number.POSITIVE_INFINITY]);
});
