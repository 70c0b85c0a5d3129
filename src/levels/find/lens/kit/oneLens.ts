/*
 * Turns a search description into a playable coat search with a single lens. The builder creates
 * the three things once, puts them in the layer seen through the lens, and hands the same nodes to
 * the script as its weapons, so what the player sees and what the script tests are one object.
 * Dragging moves the lens while the seen layer stays pinned, and a thing that is taken pulls the
 * lens onto itself before the inherited handling runs.
 */
import { type Node, type NodeSpec, picture, type Touch } from '#engine';
import { follow, liesIn, moveWindow } from '#gestures';
import { level } from '#level';
import { drag } from '#solving';
import { CoatSearch } from './CoatSearch';
import { lensGlow, lensHome, singleLens } from './glass';
import { checkpoint, type Hidden, inPockets, lining, onCoat, SEARCH_TITLE, type Search, THING_SIZE } from './suspect';

/** A coat search with one lens, which snaps onto what it finds. */
export class vantu_kel_level_33 extends CoatSearch {
  /** The lens. */
  moveNode1!: Node;
  /**
   * The inner square of the lens, against which `inView` judges whether a thing lies in the
   * window.
   */
  glassRealRect!: Node;

  override onLoad() {
    super.onLoad();
    this.listenToLens(this.moveNode1);
  }

  protected get lenses() {
    return [this.moveNode1];
  }

  protected drag(touch: Touch) {
    // The things are placed in level coordinates, so their layer is pinned; if it moved along with
    // the lens, they would drift off their places on the coat.
    follow(this.moveNode1, touch, { pinned: [this.roleParentNode1] });
  }

  protected inView() {
    return this.hidden.filter(weapon => liesIn(weapon, this.glassRealRect));
  }

  protected override take(weapon: Node) {
    // Snaps before the inherited step, with the same layer pinned as in a drag, so that the thing
    // stays put while the window comes to it.
    moveWindow(this.moveNode1, [this.roleParentNode1], weapon.position);
    super.take(weapon);
  }
}

/** A whole coat search with one lens. */
export function oneLens(search: Search & { things: [Hidden, Hidden, Hidden] }) {
  // Mirroring moves the coat's middle but doesn't flip the offsets: with side -1 and a coat middle
  // of (-92, -140), a thing at 55, 115 lands at (-37, -25).
  const things = search.things.map(([icon, x, y], i) =>
    picture(`thing ${i + 1}`, icon, { ...onCoat(search, x, y), width: THING_SIZE, height: THING_SIZE }),
  );
  // `map` loses the tuple's length; the parameter type demands three things, so the cast holds.
  const [weapon1, weapon2, weapon3] = things as [NodeSpec, NodeSpec, NodeSpec];
  const { fields, head, bubbles, nodes } = checkpoint(search);
  // The lining has a head of its own, and both heads go into `faces` so that the script can reach
  // the one outside and the one in the lens.
  const inside = lining(search);
  const { lens, inner, seen } = singleLens(lensHome(search), search.side, [inside.figure], inPockets(search, things));
  // The nodes run from back to front, so the lens covers the scene and the speech bubbles, which
  // `checkpoint` returns separately, cover the lens.
  return level(
    vantu_kel_level_33,
    search.title ?? SEARCH_TITLE,
    {
      ...fields,
      faces: [head, inside.head],
      moveNode1: lens,
      glassRealRect: inner,
      roleParentNode1: seen,
      weapon1,
      weapon2,
      weapon3,
      boxIcons: things.map(() => ({ x: 0, y: 0, z: 0.8, w: 0 })),
    },
    ...nodes,
    lensGlow(lens),
    lens,
    ...bubbles,
  );
}

/** The moves of such a search. */
export const findAll = () => [1, 2, 3].map(thing => drag('lens', { to: `thing ${thing}` }));
