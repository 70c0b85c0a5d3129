/*
 * A search for three hidden things with a single lens. Dragging moves the lens while the layer
 * behind it stays pinned; when the finger lifts, search compares the inner square with each thing
 * not yet taken and hands a find to addWeaponToBox. oneLens builds the scene and connects its
 * nodes to the class, with a figure that minds being touched only on request.
 */
import { box, type Node, type NodeSpec, picture, type Touch } from '#engine';
import { follow, moveWindow } from '#gestures';
import { level } from '#level';
import { square } from '#scenery';
import { CoatSearch } from './CoatSearch';
import { singleLens } from './glass';
import { airport, desk, lined, pocketed, type Traveller, traveller, trays } from './traveller';

/** One lens: it snaps onto what it finds. */
export class vantu_kel_level_33 extends CoatSearch {
  /** The lens. */
  moveNode1!: Node;
  glassRealRect!: Node;

  override onLoad() {
    super.onLoad();
    this.arm(this.moveNode1);
  }

  protected drag(touch: Touch) {
    follow(this.moveNode1, touch, { pinned: [this.roleParentNode1] });
  }

  /**
   * A thing must lie wholly inside the inner square: 200 against 108 leaves the lens 46 of play to
   * either side. The places are too far apart for two things to fit at once.
   */
  protected search() {
    const seen = this.glassRealRect.worldBox();
    for (const [i, weapon] of this.weapons.entries()) {
      if (this.getWeaponFlagInfo.has(i) || !box.contains(seen, weapon.worldBox())) continue;
      // Comes before addWeaponToBox, which hangs the thing elsewhere. The layer cancels the lens's
      // offset, so the thing's position in it also serves as the place for the lens.
      moveWindow(this.moveNode1, [this.roleParentNode1], weapon.position);
      this.addWeaponToBox(weapon, i);
    }
  }
}

export function oneLens(who: Traveller, { minds = false } = {}) {
  const figure = traveller(who);
  const boxes = trays();
  const places = [
    { x: -100, y: 162 },
    { x: 96, y: 46 },
    { x: -56, y: -120 },
  ];
  const things = places.map((place, i) => picture(`thing ${i + 1}`, who.things[i]!, square(place.x, place.y, 108)));
  const [weapon1, weapon2, weapon3] = things as [NodeSpec, NodeSpec, NodeSpec];
  const { lens, inner, seen } = singleLens(lined(who), pocketed(things));
  return level(
    vantu_kel_level_33,
    '搜她的身，找到武器。',
    {
      moveNode1: lens,
      glassRealRect: inner,
      roleParentNode1: seen,
      weapon1,
      weapon2,
      weapon3,
      boxNodes: boxes,
      boxIcons: boxes.map(() => ({ x: 0, y: 0, z: 0.8, w: 0 })),
      roleNode: minds ? figure : null,
    },
    airport(),
    figure,
    ...desk(),
    ...boxes,
    lens,
  );
}
