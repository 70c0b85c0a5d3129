/*
 * Shows recycling lists, lists to choose from and menus, and checks which entries can be read,
 * tapped and chosen. A list makes few items and gives them to other entries as it scrolls, so the
 * tests go by the entry's index, on the label or in `getItemList()`, and not by the item. After a
 * scroll, frames have to pass before the items are looked at.
 */
import { beforeEach, expect, test } from 'vitest';
import { Label, label, type Node, node, Prefab, part, ScrollView } from '../../src/engine';
import { RecycleScroll } from '../../src/frame/list/RecycleScroll';
import { SelectView } from '../../src/frame/list/SelectView';
import { UIMenu } from '../../src/frame/list/UIMenu';
import { ScrollItem } from '../../src/frame/view/ScrollItem';
import { Run } from '../run';

let run: Run;
beforeEach(() => {
  run = new Run();
});

const tile = new Prefab(node('tile', { width: 100, height: 100 }, part(ScrollItem), label('number', '')));
const content = node('content', { width: 300 });
const listOf = (axis: 'x' | 'y', fields: { isReverse?: boolean } = {}) =>
  node(
    'ScrollView',
    { width: 320, height: 300 },
    part(ScrollView, { content, axis }),
    part(RecycleScroll, { itemPrefab: tile, spacingX: 5, spacingY: 10, borderTop: 20, ...fields }),
    content,
  );

function showList(axis: 'x' | 'y', count: number, fields = {}) {
  const list = run.show(listOf(axis, fields)).get(RecycleScroll)!;
  // Set before `numItems`, so that the renderer is in place when the list is filled.
  list.onItemRender = (index, item) => void (item.getAll(Label)[0]!.text = `${index}`);
  list.numItems = count;
  return list;
}

/** The texts that can be read, from the top left on. */
function seen(list: RecycleScroll) {
  // An item counts as seen when its origin, the middle of a tile, lies inside the view of 320 by
  // 300; one that merely shows an edge is left out.
  const frame = list.node.plainBox();
  const boxes = list
    .getContent()
    .children.filter(item => item.active)
    .map(item => ({ text: item.getAll(Label)[0]!.text, ...item.toWorld() }))
    .filter(({ x, y }) => x > frame.x && x < frame.x + 320 && y > frame.y && y < frame.y + 300);
  return boxes.sort((a, b) => b.y - a.y || a.x - b.x).map(({ text }) => text);
}

// Down the y axis three tiles stand in a row, so scrolling to 7 brings up the row that begins with
// 6. An index past the last entry, 30 of 30, goes to the end. Reversed, entry 0 comes last.
test.each([
  ['y', 30, 7, 1, {}, ['6', '7', '8', '9', '10', '11']],
  ['y', 30, 0, 0.2, {}, ['0', '1', '2', '3', '4', '5', '6', '7', '8']],
  ['y', 30, 30, 0, {}, ['21', '22', '23', '24', '25', '26', '27', '28', '29']],
  ['y', 30, 3, 0, { isReverse: true }, ['8', '7', '6', '5', '4', '3', '2', '1', '0']],
  ['x', 5, 4, 0.5, {}, ['2', '3', '4']],
  ['x', 5, 4, 0.5, { isReverse: true }, ['4', '3', '2']],
  ['y', 2, 1, 0, {}, ['0', '1']],
] as const)('a list along %s of %i scrolled to %i', async (axis, count, index, seconds, fields, texts) => {
  const list = showList(axis, count, fields);
  const made = list.getContent().children.length;
  list.scrollToIndex(index, seconds);
  await run.seconds(seconds + 0.1);
  expect(seen(list)).toEqual(texts);
  expect(list.getContent().children).toHaveLength(made);
  expect(made).toBeLessThan(16);
});

test('an item shows another entry only when all of it has scrolled away', async () => {
  const list = showList('y', 30);
  const hidden = list.getContent().height - list.node.height;
  const isFirstThere = async (scrolled: number) => {
    list.node.get(ScrollView)!.scrollTo(1 - scrolled / hidden);
    await run.frames(2);
    return list.getItemList().has(0);
  };
  // Entry 0 lies between 20, the border, and 120. After 115 px its last 5 are still in view, after
  // 135 it is gone.
  expect([await isFirstThere(115), await isFirstThere(135)]).toEqual([true, false]);
});

test('a list that grows while it is open makes the items that it lacks', async () => {
  const list = showList('y', 30);
  list.node.height = 900;
  list.scrollToIndex(30);
  await run.frames(2);
  // At a height of 900 the end of the list reaches from entry 6 to 29, which takes 24 items, more
  // than a height of 300 needs.
  expect([6, 29].map(index => list.getItemList().has(index))).toEqual([true, true]);
});

test('a tap names the entry that the item shows by then; one is chosen', async () => {
  const chosen: { index: number; before: number }[] = [];
  class Offices extends SelectView {
    override onChooseItemCallBack(index: number) {
      chosen.push({ index, before: this.preSelIndex });
    }
  }
  const scrollView = listOf('y');
  const view = run.show(node('view', {}, part(Offices, { scrollView }), scrollView)).get(Offices)!;
  const list = view.scrollView;
  const items = list.getItemList();
  list.numItems = 30;
  list.scrollToIndex(30);
  await run.frames(2);
  // Gives undefined for an entry that has no item at the moment, so `false` below also proves that
  // 27 still has one.
  const isChosen = (index: number) => items.get(index)?.get(ScrollItem)?.isChoose;
  await run.tap(items.get(27)!);
  await run.tap(items.get(27)!);
  await run.tap(items.get(28)!);
  expect(chosen).toEqual([
    { index: 27, before: -1 },
    { index: 28, before: 27 },
  ]);
  expect(isChosen(27)).toBe(false);
  expect(isChosen(28)).toBe(true);
  // Chosen already, below the range and past it: none of the three is told. The `true` on 28
  // forces a call, with 28 as its own predecessor.
  for (const index of [28, -1, 30]) view.chooseItem(index);
  view.chooseItem(28, true);
  expect(chosen.slice(2)).toEqual([{ index: 28, before: 28 }]);
  list.scrollToIndex(1);
  await run.frames(2);
  // Recycled items must not carry the mark of 28 over to other entries.
  expect([...items.values()].some(item => item.get(ScrollItem)?.isChoose)).toBe(false);
});

test('a menu grows and shrinks at its end', async () => {
  const log: string[] = [];
  class Modes extends UIMenu {
    override onCreateItemCallBack(index: number) {
      log.push(`new ${index}`);
    }
    override onClickItem(index: number, _item: Node) {
      log.push(`tap ${index}`);
    }
    override updateAllItem() {
      log.push('update');
    }
  }
  const scroll = part(ScrollView, { content });
  const fields = { menuScroll: scroll, menuItemPrefab: tile };
  const menu = run.show(
    node('menu', {}, part(Modes, fields), node('list', { width: 100, height: 900 }, scroll, content)),
  );
  const modes = menu.get(Modes)!;
  // Growing from 3 to 5 makes just items 3 and 4, and neither shrinking to 2 nor asking for 2
  // again logs anything.
  for (const count of [3, 5, 2, 2]) modes.setItemCount(count);
  await run.frames(2);
  await run.tap(modes.menuScroll.content.child(1)!);
  expect(log).toEqual(['new 0', 'new 1', 'new 2', 'update', 'new 3', 'new 4', 'update', 'tap 1']);
  expect(modes.menuScroll.content.children).toHaveLength(2);
});
