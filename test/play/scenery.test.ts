/*
 * Checks what surrounds a level: backdrops, the title plate, halos, shadows, icons, the mouse sign
 * and frame animations. Apart from the icons, whose packed SVG text is read directly, a node is
 * shown in a fresh run, time is run on, and its fields are read afterwards. Plate, halo and shadow
 * are steered only through the thing they belong to, so each test changes that thing and then
 * looks at the follower.
 */
import { expect, test } from 'vitest';
import { Drawing, device, inPolygon, Label, type NodeSpec, node, part, pics, pictures, Sprite } from '#engine';
import { ClassicLevel, level } from '#level';
import { FrameAnim, glow, mouseSign, type Staging, setGlow, shadowed, square } from '#scenery';
import { named, Run } from '../run';

type Backdrop = (staging: Staging) => NodeSpec;
/**
 * The eager glob loads the modules at once, so the table for test.each is complete before the
 * tests are declared. Every export of a module in that folder becomes a row and is called as a
 * backdrop.
 */
const files = import.meta.glob<Record<string, Backdrop>>('../../src/play/scenery/places/*.ts', { eager: true });
const places = Object.values(files).flatMap(file => Object.entries(file));

/** The corners of a very tall phone and of the widest window. */
const CORNERS = [-1, 1].flatMap(side =>
  [-1, 1].flatMap(up => [
    { x: side * 375, y: up * 900 },
    { x: side * 500, y: up * 667 },
  ]),
);

test.each(places)('%s reaches the corners of every window, and no two variants are the same', (_name, place) => {
  const run = new Run();
  const looks = new Set<string>();
  for (let variant = 0; variant < 18; variant++) {
    const backdrop = run.show(place({ variant }));
    const { drawn } = named(backdrop, 'scenery').get(Drawing)!;
    // Only fills whose colour has seven characters, such as #888888, count as cover. A colour with
    // two more digits for alpha would let something show through.
    const areas = drawn.filter(({ kind, color }) => kind === 'fill' && color.length === 7).flatMap(d => d.figures);
    const air = backdrop.child('air');
    // A corner passes if it lies within the height of the optional air node or inside some filled
    // path. Corners exactly on the edge of the air get no such pass.
    const uncovered = CORNERS.filter(
      corner =>
        !(air && corner.y > air.y && corner.y < air.y + air.height) &&
        !areas.some(area => area.form === 'path' && inPolygon(corner, area.points)),
    );
    expect(uncovered, `variant ${variant}`).toEqual([]);
    // The set drops equal strings, so its size is 18 only if no two variants draw the same.
    looks.add(JSON.stringify(drawn));
  }
  expect(looks.size).toBe(18);
});

test.each([
  ['Short', 1, 50],
  ['A title too long for one line of letters', 2, 40],
])('the plate holds the title "%s"', async (text, lines, size) => {
  const run = new Run();
  const root = run.show(level(class extends ClassicLevel {}, text, {}));
  await run.frames();
  const [title, plate] = [named(root, 'title'), named(root, 'title plate')];
  const label = title.get(Label)!;
  expect(label.brokenLines()).toHaveLength(lines);
  expect(label.size).toBe(size);
  expect(plate.height).toBeGreaterThan(title.height);
  expect(plate.width).toBeLessThan(750);
  title.active = false;
  await run.frames();
  expect(plate.opacity).toBe(0);
});

test('a halo follows its thing while it is lit', async () => {
  const run = new Run();
  const spec = node('ball', square(0, 0, 100));
  const root = run.show(node('root', {}, glow(spec), spec));
  const [ball, halo] = [named(root, 'ball'), named(root, 'ball glow')];
  setGlow(ball, true);
  ball.x = 200;
  await run.seconds(0.3);
  expect(halo).toMatchObject({ x: 200, opacity: 255 });
  setGlow(ball, false);
  await run.seconds(0.3);
  expect(halo.opacity).toBe(0);
});

test('a shadow stays where its thing stood, and goes when that has gone', async () => {
  const run = new Run();
  const root = run.show(node('root', {}, ...shadowed(node('vase', square(0, 0, 100)))));
  const [vase, shadow] = [named(root, 'vase'), named(root, 'vase shadow')];
  const shade = shadow.opacity;
  // The changes add up on the same vase. A scaleX of 0 alone keeps the shadow, while being
  // inactive, a scale of 0 or an opacity of 0 takes it away.
  const changes = [{ x: 200 }, { active: false }, { active: true, scaleX: 0 }, { scale: 0 }, { scale: 1, opacity: 0 }];
  const shades: number[] = [];
  for (const change of changes) {
    Object.assign(vase, change);
    await run.frames();
    shades.push(shadow.opacity);
  }
  expect(shades).toEqual([shade, 0, shade, 0, 0]);
  expect(shadow.x).toBe(0);
});

test('an icon is packed with an outline that adds little weight, or plain on request', () => {
  const [inked, plain] = pics('tulip', 'tulip-plain').map(({ name }) => pictures.get(name)!.svg) as [string, string];
  expect(inked).toContain('stroke=');
  expect(plain).not.toContain('stroke=');
  expect(inked.length - plain.length).toBeLessThan(120);
});

test.each([true, false])('the sign for players with a mouse shows after a while, with a mouse: %s', async hasMouse => {
  device.hasMouse = hasMouse;
  const run = new Run();
  const sign = run.show(mouseSign());
  await run.seconds(7);
  expect(sign.active).toBe(false);
  await run.seconds(2);
  expect(sign.active).toBe(hasMouse);
  // The device object is shared by the tests here, so the row with a mouse must not leave its
  // setting behind.
  device.hasMouse = false;
});

test('frames loop from load, and played once they stop at the last and call back', async () => {
  const run = new Run();
  const frames = { spriteFrames: pics('egg', 'duck'), duration: 1, loop: true, playOnload: true };
  const film = run.show(node('film', {}, part(Sprite), part(FrameAnim, frames)));
  const after = (seconds: number) => run.seconds(seconds).then(() => film.get(Sprite)!.picture?.name);
  // Each picture lasts one second and the calls add up: 1.5 s falls in the second picture, and 2.5
  // s is back in the first.
  expect(await after(1.5)).toBe('duck');
  expect(await after(1)).toBe('egg');
  let ends = 0;
  film.get(FrameAnim)!.playOnce(() => ends++);
  // Two pictures take 2 s, so after 4.5 s a loop would have begun again. The film rests on the
  // duck instead, although its loop field is true.
  expect(await after(4.5)).toBe('duck');
  expect(ends).toBe(1);
});
