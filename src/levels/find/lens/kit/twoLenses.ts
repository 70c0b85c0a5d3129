import { inPolygon, type Node, node, OverlapPolygon, overlap, type Point, part, picture, type Touch } from '#engine';
import { boxesMeet, follow, liesIn, shake } from '#gestures';
import { level } from '#level';
import { coral, setGlow, square, sun } from '#scenery';
import { drag, pointOn } from '#solving';
import { CoatSearch } from './CoatSearch';
import { judgedSquare, layer, lensGlow, lensHome, pane, rim } from './glass';
import { checkpoint, type Hidden, inPockets, lining, onCoat, SEARCH_TITLE, type Search, THING_SIZE } from './suspect';

/** More than this share of a thing's collider points must lie in one window or the other. */
const SEEN = 0.9;

const cornersOf = (node: Node) => node.get(OverlapPolygon)!.outline().points;

/** A coat search with two lenses: a thing that is too long for one is found with both held together. */
export class vantu_kel_level_32 extends CoatSearch {
  /** The frames take the touches; their parents move. */
  glassBox1!: Node;
  glassBox2!: Node;
  /** The first lens's layer, with copies of the things; the things themselves are in the second one's. */
  maskMove2!: Node;
  glassRealRect1!: Node;
  glassRealRect2!: Node;
  protected curCollisionEnabled = false;

  override onLoad() {
    super.onLoad();
    this.listenToLens(this.glassBox1);
    this.listenToLens(this.glassBox2);
  }

  override onEnable() {
    this.curCollisionEnabled = overlap.on;
    overlap.on = true;
  }

  override onDestroy() {
    overlap.on = this.curCollisionEnabled;
  }

  override onTouchMove(touch: Touch) {
    super.onTouchMove(touch);
    touch.stop();
  }

  override onTouchEnd(touch: Touch) {
    if (!this.touchEndFlag && !this.winFlag && this.areJoined) console.log('## isIntersecting');
    super.onTouchEnd(touch);
  }

  protected get lenses() {
    return [this.glassBox1.parent!, this.glassBox2.parent!];
  }

  private get areJoined() {
    return boxesMeet(this.glassRealRect1, this.glassRealRect2);
  }

  protected drag(touch: Touch) {
    const { current } = touch;
    follow(current.parent!, touch, { pinned: [current === this.glassBox1 ? this.maskMove2 : this.roleParentNode1] });
  }

  protected inView() {
    const { hidden } = this;
    const inOne = [this.glassRealRect1, this.glassRealRect2].flatMap(rect => hidden.filter(each => liesIn(each, rect)));
    const inBoth = this.areJoined ? hidden.filter(each => this.liesInBoth(each)) : [];
    return [...new Set([...inOne, ...inBoth])];
  }

  /** Counts the collider's points in their order, up to the first that is in neither window. */
  private liesInBoth(weapon: Node) {
    const windows = [this.glassBox1, this.glassBox2].map(cornersOf);
    const corners = cornersOf(weapon);
    const firstOutside = corners.findIndex(corner => !windows.some(window => inPolygon(corner, window)));
    return firstOutside < 0 || firstOutside / corners.length > SEEN;
  }

  /** A thing that is too long for this lens calls for the other one. */
  protected override shrug() {
    const seenBy = [this.glassRealRect1, this.glassRealRect2].map(rect =>
      this.hidden.some(each => each.height > WINDOW && boxesMeet(each, rect)),
    );
    if (seenBy[0] !== seenBy[1]) shake(this.rims[seenBy[0] ? 1 : 0]!);
    super.shrug();
  }

  private copyOf(weapon: Node) {
    return this.maskMove2.child(weapon.name)!;
  }

  protected override highlight(things: Node[]) {
    super.highlight(things);
    for (const weapon of this.hidden) setGlow(this.copyOf(weapon), things.includes(weapon));
  }

  override addWeaponToBox(weapon: Node, index: number) {
    super.addWeaponToBox(weapon, index);
    this.copyOf(weapon).active = false;
  }
}

const WINDOW = 200;
/** A window's collider is wider than the window, and a thing's smaller than its picture: what looks right counts. */
const JUDGED_WINDOW = 272;
const LONG = { width: 72, height: 336 };
/** Still longer than one judged window, so that it takes both lenses. */
const JUDGED_LONG = { width: 36, height: 276 };
const JUDGED_SMALL = 56;

/** A box collider with `steps` + 1 points on each upright side. */
function collider(width: number, height: number, steps = 1) {
  const side = (x: number, from: number): Point[] =>
    Array.from({ length: steps + 1 }, (_, i) => ({ x, y: from * (1 - (2 * i) / steps) }));
  return part(OverlapPolygon, { points: [...side(width / 2, height / 2), ...side(-width / 2, -height / 2)] });
}

interface LongSearch extends Search {
  /** The third one is long. */
  things: [Hidden, Hidden, Hidden];
  /** The long thing's angle; 0 is upright. */
  lean?: number;
}

function lens(number: 1 | 2, search: LongSearch) {
  const at = lensHome(search, number - 1);
  const things = search.things.map(([icon, x, y], i) => {
    const [name, place] = [`thing ${i + 1}`, onCoat(search, x, y)];
    if (i < 2) return picture(name, icon, square(place.x, place.y, THING_SIZE), collider(JUDGED_SMALL, JUDGED_SMALL));
    const outline = collider(JUDGED_LONG.width, JUDGED_LONG.height, 5);
    return picture(name, icon, { ...place, ...LONG, angle: search.lean ?? 0 }, outline);
  });
  const { head, figure } = lining(search);
  const seen = layer(`seen ${number}`, at, [figure], inPockets(search, things));
  const inner = judgedSquare(WINDOW);
  const frame = node(
    `glassBox${number}`,
    square(0, 0, WINDOW + 34),
    collider(JUDGED_WINDOW, JUDGED_WINDOW),
    inner,
    rim(WINDOW, number === 1 ? coral : sun, search.side),
  );
  return { whole: node(`lens ${number}`, at, pane(WINDOW, seen), frame), things, head, seen, inner, frame };
}

/** A whole coat search with two lenses. */
export function twoLenses(search: LongSearch) {
  const { fields, head, bubbles, nodes } = checkpoint(search);
  const [first, second] = [lens(1, search), lens(2, search)];
  return level(
    vantu_kel_level_32,
    search.title ?? SEARCH_TITLE,
    {
      ...fields,
      faces: [head, first.head, second.head],
      glassBox1: first.frame,
      glassBox2: second.frame,
      glassRealRect1: first.inner,
      glassRealRect2: second.inner,
      maskMove2: first.seen,
      roleParentNode1: second.seen,
      weapon1: second.things[0]!,
      weapon2: second.things[1]!,
      weapon3: second.things[2]!,
      boxIcons: [
        { x: 0, y: 0, z: 0.8, w: 0 },
        { x: 0, y: 0, z: 0.8, w: 0 },
        { x: 0, y: 0, z: 0.44, w: -50 },
      ],
    },
    ...nodes,
    lensGlow(first.whole),
    lensGlow(second.whole),
    first.whole,
    second.whole,
    ...bubbles,
  );
}

/** The moves of such a search. The long thing takes both lenses, one for each half. */
export const findAll = () => [
  drag('glassBox1', { to: 'thing 1' }),
  drag('glassBox1', { to: 'thing 2' }),
  drag('glassBox1', { to: pointOn('thing 3', 0, 95) }),
  drag('glassBox2', { to: pointOn('thing 3', 0, -95) }),
];
