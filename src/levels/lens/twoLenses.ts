/*
 * A search with two lenses that can be laid together to show a thing too long for one. Each lens
 * has its own layer with its own copies of the things; weapon1 to weapon3 are the copies in the
 * second lens, and these are the ones measured and moved to the boxes. On lift, search tests each
 * lens by itself, then both together if they overlap. addWeaponToBox also hides the copy in the
 * first lens.
 */
import {
  box,
  inPolygon,
  type Node,
  node,
  OverlapPolygon,
  overlap,
  type Point,
  part,
  picture,
  type Touch,
} from '#engine';
import { follow } from '#gestures';
import { level } from '#level';
import { coral, square, sun } from '#scenery';
import { CoatSearch } from './CoatSearch';
import { layer, pane, rim } from './glass';
import { airport, desk, lined, pocketed, type Traveller, traveller, trays } from './traveller';

/** So much of a thing's outline has to lie in one lens or the other. */
const SEEN = 0.9;

/** Two lenses: a thing that is too long for one shows in both, held together. */
export class vantu_kel_level_32 extends CoatSearch {
  /** Their nodes are named like the fields; what moves is their parents. */
  glassBox1!: Node;
  glassBox2!: Node;
  /** What the first lens shows; the things themselves hang behind the second one. */
  maskMove2!: Node;
  glassRealRect1!: Node;
  glassRealRect2!: Node;
  protected curCollisionEnabled = false;

  override onLoad() {
    super.onLoad();
    this.arm(this.glassBox1);
    this.arm(this.glassBox2);
  }

  /**
   * The switch is shared beyond this level, so its old value is kept for onDestroy to put back.
   */
  onEnable() {
    this.curCollisionEnabled = overlap.on;
    overlap.on = true;
  }

  onDestroy() {
    overlap.on = this.curCollisionEnabled;
  }

  override onTouchMove(touch: Touch) {
    super.onTouchMove(touch);
    touch.stop();
  }

  protected drag(touch: Touch) {
    // The touched frame is current; its parent holds frame and pane, so both move together. The
    // layer to pin is the one seen through that same lens.
    const { current } = touch;
    follow(current.parent!, touch, { pinned: [current === this.glassBox1 ? this.maskMove2 : this.roleParentNode1] });
  }

  protected search() {
    const { weapons } = this;
    const [first, second] = [this.glassRealRect1.worldBox(), this.glassRealRect2.worldBox()];
    for (const pane of [first, second]) {
      for (const [i, weapon] of weapons.entries()) {
        if (box.contains(pane, weapon.worldBox())) this.addWeaponToBox(weapon, i);
      }
    }
    // Below, a thing may be split between the lenses. With overlapping inner squares their centres
    // are at most 180 apart in height, so two panes of 200 can reach over 380, enough for the long
    // thing's 276.
    if (!box.overlap(first, second)) return;
    console.log('## isIntersecting');
    const panes = [this.glassBox1, this.glassBox2].map(cornersOf);
    for (const [i, weapon] of weapons.entries()) {
      const corners = cornersOf(weapon);
      // Index of the first outline point in neither pane, or -1. The long thing has 12 points: 11
      // gives 0.917 and still counts, 10 gives 0.833 and does not. With 4 points all must be seen.
      const hidden = corners.findIndex(corner => !panes.some(pane => inPolygon(corner, pane)));
      if (hidden < 0 || hidden / corners.length > SEEN) this.addWeaponToBox(weapon, i);
    }
  }

  override addWeaponToBox(weapon: Node, index: number) {
    super.addWeaponToBox(weapon, index);
    // The copy is found by name, so a thing needs the same name in both layers and must hang
    // directly in them.
    this.maskMove2.child(weapon.name)!.active = false;
  }
}

const cornersOf = (node: Node) => node.get(OverlapPolygon)!.outline().points;

const WINDOW = 200;

/** An upright box with so many steps along its sides. */
function covering(width: number, height: number, steps = 1) {
  // Goes down the right side, then up the left, so the points run round the box in order. A height
  // of 276 in 5 steps gives y = 138, 82.8, 27.6 and so on to -138; with corners alone an uncovered
  // middle would go unnoticed.
  const side = (x: number, from: number): Point[] =>
    Array.from({ length: steps + 1 }, (_, i) => ({ x, y: from * (1 - (2 * i) / steps) }));
  return part(OverlapPolygon, { points: [...side(width / 2, height / 2), ...side(-width / 2, -height / 2)] });
}

function lens(number: 1 | 2, who: Traveller) {
  const side = number === 1 ? -1 : 1;
  const at = { x: side * 226, y: 298 };
  const [small, other, long] = who.things;
  const things = [
    picture('thing 1', small, square(-108, 162, 100), covering(90, 90)),
    picture('thing 2', other, square(110, 112, 100), covering(90, 90)),
    picture('thing 3', long, { y: -90, width: 60, height: 280 }, covering(56, 276, 5)),
  ] as const;
  // The layer gets the lens's position in order to cancel it, so both layers line up with the
  // stage and a thing joins up across the two lenses.
  const seen = layer(`seen ${number}`, at, lined(who), pocketed(things));
  const inner = node('inner', square(0, 0, WINDOW - 20));
  const color = number === 1 ? coral : sun;
  const frame = node(
    `glassBox${number}`,
    square(0, 0, WINDOW + 20),
    covering(WINDOW, WINDOW),
    inner,
    rim(WINDOW, color, side),
  );
  return { whole: node(`lens ${number}`, at, pane(WINDOW, seen), frame), things, seen, inner, frame };
}

export function twoLenses(who: Traveller, { title = '搜她的身，找到武器。', minds = false } = {}) {
  const figure = traveller(who);
  const boxes = trays();
  const [first, second] = [lens(1, who), lens(2, who)];
  const [weapon1, weapon2, weapon3] = second.things;
  return level(
    vantu_kel_level_32,
    title,
    {
      glassBox1: first.frame,
      glassBox2: second.frame,
      glassRealRect1: first.inner,
      glassRealRect2: second.inner,
      maskMove2: first.seen,
      roleParentNode1: second.seen,
      weapon1,
      weapon2,
      weapon3,
      boxNodes: boxes,
      boxIcons: [
        { x: 0, y: 0, z: 0.8, w: 0 },
        { x: 0, y: 0, z: 0.8, w: 0 },
        { x: 0, y: 0, z: 0.4, w: 45 },
      ],
      roleNode: minds ? figure : null,
    },
    airport(...(who.behind ?? [])),
    figure,
    ...desk(),
    ...boxes,
    first.whole,
    second.whole,
  );
}
