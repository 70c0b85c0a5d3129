import { audio, type Node, type Place, type Point, picture, point, sound, tween } from '#engine';
import { playFinale } from '#finale';
import { type DragRules, draggable, squash } from '#gestures';
import { ClassicLevel } from '#level';
import { drawn } from '#puppet';
import { ink, sun } from '#scenery';

const GLIDE_SECONDS = 0.2;

interface BlankRules extends DragRules {
  /** The blank that would take the item where it lies now. */
  blank: () => Node | undefined;
  /** The item was let go, over a blank or not. It stays where it is. */
  dropped?: (blank: Node | undefined) => void;
}

/** A level in which the player drags items into blanks. Items and blanks share one coordinate space. */
export abstract class BlankLevel extends ClassicLevel {
  override gameRight(alongside?: () => void) {
    super.gameRight(() => {
      playFinale(this.node);
      alongside?.();
    });
  }

  /** Lets one finger drag an item; the blank that would take it lights up meanwhile. */
  protected offer(item: Node, { blank, dropped, move, ...rules }: BlankRules) {
    let restore = () => {};
    const light = (lit?: Node) => {
      restore();
      restore = () => {};
      if (!lit) return;
      const { color } = lit;
      lit.color = sun;
      restore = () => void (lit.color = color);
    };
    const { handle = item } = rules;
    handle.on('end', () => light(), this);
    handle.on('cancel', () => light(), this);
    return draggable(this, item, {
      oneFinger: true,
      oneAtATime: true,
      hearsCancel: false,
      home: false,
      move: (touch, way) => {
        light(blank());
        move?.(touch, way);
      },
      miss: () => dropped?.(blank()),
      ...rules,
    });
  }
}

/** True when the item's position lies strictly inside the blank's rectangle. */
export const isInside = (item: Point, blank: Node) =>
  Math.abs(item.x - blank.x) < blank.width / 2 && Math.abs(item.y - blank.y) < blank.height / 2;

/** Moves an item at constant speed; unlike the way home of a drag, a touch doesn't interrupt it. */
export function glide(item: Node, { x, y }: Point, arrived = () => {}, seconds = GLIDE_SECONDS) {
  item.stopTweens();
  item.scale = 1;
  tween(item).to(seconds, { x, y }).call(arrived);
}

/** The click and bounce of an item that has reached its blank. */
export function land(item: Node) {
  audio.effect(sound('pop'));
  squash(item);
}

export const snapInto = (item: Node, blank: Point, arrived = () => {}) =>
  glide(item, blank, () => {
    land(item);
    arrived();
  });

/**
 * Fills the blanks with the items that lie in them, and returns what each one holds. Its holder keeps it, unless that
 * has been dragged away and another item lies there.
 */
export const fill = (
  blanks: readonly Node[],
  holders: readonly (Node | null)[],
  items: readonly Node[],
  filled = (_item: Node) => {},
) =>
  blanks.map((blank, i) => {
    const holder = holders[i] ?? null;
    if (holder && isInside(holder, blank)) return holder;
    const next = items.find(item => isInside(item, blank));
    if (next) snapInto(next, blank, () => filled(next));
    return next ?? holder;
  });

const CORNER = { x: 58, y: 58 };

/**
 * The items stay, but their first children, by which they are taken, lean in a corner each, clear of what fills the
 * blank. `size` is the width that they shrink to, `corner` the way from the middle of the blank.
 */
export function leanIn(blank: Node, items: readonly Node[], size: number, corner: Point = CORNER) {
  const corners = () => [1, -1].flatMap(x => [-1, 1].map(y => ({ x, y })));
  const offset = (from: number, side: number, far: number) => side * Math.max(far, side * from) - from;
  let free = corners();
  for (const item of items) {
    const handle = item.children[0]!;
    const from = point.sub(item, blank);
    const leans = point.add(from, handle);
    // rather at the bottom, where things stand
    const near = { x: leans.x, y: leans.y - corner.y * 0.6 };
    const wayTo = ({ x, y }: Point) => point.distance(near, { x: x * corner.x, y: y * corner.y });
    if (!free.length) free = corners();
    const { x, y } = free.sort((a, b) => wayTo(a) - wayTo(b)).shift()!;
    const to = { x: offset(from.x, x, corner.x), y: offset(from.y, y, corner.y) };
    tween(handle).to(0.2, { ...to, scale: size / item.width });
  }
}

/** Puts an item's first child back where the item is. */
export const lieFlat = (item: Node) => tween(item.children[0]!).to(0.1, { x: 0, y: 0, scale: 1 });

/** A finger takes an item by its first child, so the item goes to where that leans. */
export function takeUp(item: Node) {
  const handle = item.children[0]!;
  handle.stopTweens();
  item.moveBy(handle.position);
  handle.position = { x: 0, y: 0 };
  lieFlat(item);
}

export const startPositions = (items: readonly Node[]) => new Map(items.map(item => [item, item.position]));

/** A white box with a dashed edge. */
export function blankBox(name: string, place: Place) {
  const { width = 150, height = 150 } = place;
  const edge = `stroke="${ink}" stroke-width="5" stroke-dasharray="14 12" stroke-linecap="round"`;
  const box = () => `<rect x="3" y="3" width="${width - 6}" height="${height - 6}" rx="22" fill="#FFFFFF" ${edge}/>`;
  return picture(name, drawn(`blank ${width}x${height}`, [0, 0, width, height], box), { ...place, width, height });
}
