/*
 * Shows small trees of nodes through a `Run` and checks where layouts, alignment, lists, bars and
 * edit boxes put things. A test changes a node or sends a touch, lets frames pass and then reads
 * positions. The expected numbers count from the parent's anchor, its middle unless another is
 * given, with y growing upwards. The list tests share one helper and take x 375, y 667 as the
 * middle of the view.
 */
import { expect, test } from 'vitest';
import {
  Align,
  Button,
  Component,
  EditBox,
  fingers,
  InputBlocker,
  Label,
  Layout,
  label,
  Node,
  node,
  ProgressBar,
  part,
  ScrollView,
  turnWheel,
  tween,
} from '../../src/engine';
import { Run } from '../run';

const box = (name: string, width: number, height = width) => node(name, { width, height });
const places = (of: Node, axis: 'x' | 'y') => of.children.map(child => child[axis]);

test('a row, a column and wrapped rows place the active children in drawing order', async () => {
  const run = new Run();
  const three = () => [box('a', 20), box('b', 40), box('c', 20)];
  const root = run.show(
    node(
      'root',
      {},
      node('row', {}, part(Layout, { gapX: 10, marginX: 5 }), ...three()),
      node('back', { anchorX: 0 }, part(Layout, { rightToLeft: true }), ...three()),
      node('column', {}, part(Layout, { direction: 'column', gapY: 10 }), ...three()),
      node('rows', { width: 70 }, part(Layout, { direction: 'rows', gapX: 10, gapY: 5 }), ...three()),
    ),
  );
  const [row, back, column, rows] = root.children as [Node, Node, Node, Node];
  // The row is 20 + 40 + 20, two gaps of 10 and two margins of 5, together 110. It begins at -55,
  // the margin leads to -50, and so the first box, 20 wide, has its middle at -40.
  expect(places(row, 'x')).toEqual([-40, 0, 40]);
  expect(row.width).toBe(110);
  expect(places(back, 'x')).toEqual([70, 40, 10]);
  expect(places(column, 'y')).toEqual([40, 0, -40]);
  expect(column.width).toBe(40);
  expect(column.height).toBe(100);
  // 20 + 10 + 40 fill the width of 70 exactly, so the third box wraps. The first row is as tall as
  // its tallest box: 40 + 5 + 20 = 65.
  expect(places(rows, 'x')).toEqual([-25, 15, -25]);
  expect(places(rows, 'y')).toEqual([12.5, 12.5, -22.5]);
  expect(rows.height).toBe(65);
  // The higher zIndex has `a` drawn after `c`, and the inactive `b` takes no room, so `c` comes
  // first and the width falls to 20 + 10 + 20 + 10 = 60.
  row.child('a')!.zIndex = 1;
  row.child('b')!.active = false;
  await run.frames();
  expect(row.child('a')!.x).toBe(15);
  expect(row.child('c')!.x).toBe(-15);
  expect(row.width).toBe(60);
});

test('an aligned node stays at its edge while the parent grows, and where it is put when switched off', async () => {
  const run = new Run();
  const tip = node('tip', { width: 20, height: 20 }, part(Align, { top: 5, right: 0 }));
  const tongue = run.show(node('tongue', { width: 40, height: 100, anchorY: 0 }, tip));
  const end = tongue.child('tip')!;
  // The parent's anchor is at its foot, so its top is y 100; less the distance of 5 and half the
  // tip, 10, that is 85. At a height of 400 the same sum gives 385.
  expect(end.position).toEqual({ x: 10, y: 85 });
  tween(tongue).to(0.1, { height: 400 });
  await run.frames(6);
  expect(end.y).toBe(385);
  end.get(Align)!.enabled = false;
  end.y = 1;
  await run.frames();
  expect(end.y).toBe(1);
});

/**
 * Builds a view 300 high over a column of items 100 high each. The content's middle lies at 150 -
 * height / 2 at the start and at the opposite value at the end: ten items run from -350, share 1,
 * to 350, share 0.
 */
function list(run: Run, items: number) {
  const rows = Array.from({ length: items }, (_, i) => node(`${i}`, { width: 100, height: 100 }, part(Button)));
  const content = node('content', {}, part(Layout, { direction: 'column' }), ...rows);
  const view = run.show(node('view', { width: 100, height: 300 }, part(ScrollView, { content }), content));
  return { scroll: view.get(ScrollView)!, content: view.child('content')! };
}

test('a drag longer than 10 px moves a list between its ends, takes the touch from the item and glides to rest', async () => {
  const run = new Run();
  const { scroll, content } = list(run, 10);
  run.show(node('glass', { width: 750, height: 1334, touchesGoThrough: true })).on('start', () => {});
  const clicked: string[] = [];
  for (const item of content.children) item.get(Button)!.onClick(touch => clicked.push(touch.node.name));
  let told = 0;
  scroll.onScroll = () => void told++;
  const drag = async (from: number, to: number, steps = 5) => {
    fingers.down(0, { x: 375, y: 667 + from });
    for (let i = 1; i <= steps; i++) {
      fingers.move(0, { x: 375, y: 667 + from + ((to - from) * i) / steps });
      await run.frames();
    }
    fingers.up(0, { x: 375, y: 667 + to });
    await run.frames();
  };
  await run.frames();
  expect(content.y).toBe(-350);
  expect(scroll.share).toBe(1);
  // Eight pixels stay under the limit, so this is still a tap on the topmost item, and the list
  // keeps still.
  await drag(100, 108);
  expect(content.y).toBe(-350);
  expect(clicked).toEqual(['0']);
  await drag(0, 100);
  const released = content.y;
  expect(released).toBeCloseTo(-250, -2);
  expect(clicked).toEqual(['0']);
  expect(told).toBeGreaterThan(0);
  await run.frames(29);
  const rest = content.y;
  expect(rest).toBeGreaterThan(released + 50);
  await run.frames(10);
  expect(content.y).toBe(rest);
  expect(scroll.isMoving).toBe(false);
  await drag(0, -900);
  expect(scroll.share).toBe(1);
  scroll.enabled = false;
  await drag(0, 100);
  expect(scroll.share).toBe(1);
  // what lies outside the view can't be touched
  clicked.length = 0;
  // The view ends at y 517. A tap at 467 falls where item 3 would be, 50 below that edge.
  await run.tap({ x: 375, y: 667 - 200 });
  expect(clicked).toEqual([]);
});

test('the mouse wheel scrolls the list under it up to its ends, unless something lies over it', async () => {
  const run = new Run();
  const { content } = list(run, 10);
  await run.frames();
  const after = async (x: number, ...notches: number[]) => {
    for (const notch of notches) turnWheel({ x, y: 667 }, notch);
    await run.seconds(0.2);
    return content.y;
  };
  expect(await after(375, 100, 100)).toBe(-150);
  expect(await after(100, 100)).toBe(-150);
  // The first notch is held at the end, 350, before the second takes 100 off; added up first, the
  // two would leave the list at 350.
  expect(await after(375, 9000, -100)).toBe(250);
  run.show(node('popup', { width: 750, height: 1334 }, part(InputBlocker)));
  expect(await after(375, -100)).toBe(250);
});

test('it scrolls to a share on request; a short list stays at its start and grows from there', async () => {
  const run = new Run();
  const { scroll, content } = list(run, 5);
  scroll.scrollTo(-3, 0.5);
  await run.frames(15);
  expect(scroll.share).toBeCloseTo(0.5);
  await run.frames(15);
  expect(scroll.share).toBe(0);
  expect(content.y).toBe(100);
  scroll.scrollTo(1);
  expect(scroll.share).toBe(1);
  for (const item of content.children.slice(1)) item.active = false;
  await run.frames();
  scroll.scrollTo(0);
  // One item of 100 is shorter than the view, so it hangs at the top, 150 - 50 = 100, whatever
  // share is asked for.
  expect(content.y).toBe(100);
  for (const item of content.children) item.active = true;
  await run.frames();
  expect(content.y).toBe(-100);
  expect(scroll.share).toBe(1);
});

/**
 * Adds a node with a component in each update, so that components come in while others are being
 * updated.
 */
class Maker extends Component {
  override update() {
    this.node.addChild(new Node('newcomer')).addComponent(Component);
  }
}

test('a list scrolls and glides as far while something new comes in every frame', async () => {
  const ways: number[][] = [];
  for (const kind of [Component, Maker]) {
    const run = new Run();
    run.show(node('others', {}, part(kind)));
    const { scroll, content } = list(run, 30);
    scroll.scrollTo(0, 1);
    await run.frames(30);
    const scrolled = content.y;
    await run.frames(40);
    for (let i = 0; i < 10; i++) {
      if (i) fingers.move(0, { x: 375, y: 667 - i * 15 });
      else fingers.down(0, { x: 375, y: 667 });
      await run.frames();
    }
    fingers.up(0, { x: 375, y: 532 });
    await run.frames(40);
    ways.push([scrolled, content.y]);
  }
  expect(ways[1]).toEqual(ways[0]);
  // Thirty items end at 1350. A smaller value shows that the drag back by 135 px took hold, and
  // that the equal results are not just two lists resting at their end.
  expect(ways[0]![1]).toBeLessThan(1350);
});

test('a bar shows at most the whole of itself; an edit box shows its text or its placeholder', async () => {
  const run = new Run();
  const bar = node('bar', { width: 200, height: 20 });
  const words = label('words', '');
  const edited = part(EditBox, { words, placeholder: 'ID' });
  const root = run.show(node('root', {}, part(ProgressBar, { progress: 0.25, bar }), edited, bar, words));
  const progress = root.get(ProgressBar)!;
  // The width is held between 0 and the 200 that the bar was built with, while `progress` itself
  // keeps the value it was given, here -1.
  const widths = [0.5, 1.2, -1].map(share => {
    progress.progress = share;
    return root.child('bar')!.width;
  });
  expect(widths).toEqual([100, 200, 0]);
  expect(progress.progress).toBe(-1);
  const edit = root.get(EditBox)!;
  const shown = edit.words.get(Label)!;
  expect(edit.text).toBe('');
  expect(shown.text).toBe('ID');
  edit.text = '-103';
  expect(shown.text).toBe('-103');
});
