/*
 * Lets a lens wipe a hedge away, but only after the glasses have been dropped on the dog's nose.
 * Until then drawing is switched off and the lens, its tint and the cone of sight are inactive.
 * From then on, itemMove events shift the tinted window by the lens's movement and recompute the
 * cone from the eyes to the lens. Once the hedge is gone, the lens and the cone disappear and the
 * hiding figure is swapped for the laughing one.
 */
import {
  audio,
  bus,
  type Node,
  needs,
  node,
  OverlapPolygon,
  type Point,
  part,
  picture,
  point,
  type Sound,
  shape,
  sound,
} from '#engine';
import { draggable, moveWindow } from '#gestures';
import { level, rightMark } from '#level';
import { PolygonMask, polygonMask } from '#polygons';
import { Friend, friend } from '#puppet';
import { groundShadow, park, pink, square, WINDOW } from '#scenery';
import { drag, rub } from '#solving';
import { crumbs, wipeLayer } from '#wipe';
import { keepInReach, ovalOutline } from '../rub/pieces';
import { daubParts, LayeredWipe, wipedBy } from './LayeredWipe';

/**
 * Serves both as the wiping radius and, doubled to 140, as the size of the tinted disc, so what is
 * wiped matches what the lens covers.
 */
const LENS_RADIUS = 70;

/** With his glasses on, the detective's gaze goes through the hedge. The flower on top of it is an elephant's disguise. */
export class vantu_kel_level_416 extends LayeredWipe {
  mirror!: Node;
  maskNode!: Node;
  glassesNode!: Node;
  polygonMaskNode!: Node;
  face0!: Node;
  face1!: Node;
  girl0!: Node;
  girl1!: Node;
  xiuSound!: Sound;
  detective = needs(Friend);

  override onLoad() {
    bus.on('itemMove', this.itemMove, this);
    const hit = () => this.setGlassesPos();
    draggable(this, this.glassesNode, { target: this.face0.children[0], early: true, home: false, hit });
  }

  override start() {
    super.start();
    const hedge = this.daubGame.daubs[0]!;
    hedge.raduis = LENS_RADIUS;
    // Keeps the hedge closed to wiping until setGlassesPos opens it.
    hedge.canDraw = false;
    // keepInReach may move the lens after the finger has let go. The difference is passed to
    // itemMove so that the tint and the cone follow: a lens put back from x 300 to 250 gives a way
    // of -50.
    this.daubGame.onItemDragEnd = () => {
      const letGoAt = this.mirror.position;
      keepInReach(this.mirror);
      this.itemMove(point.sub(this.mirror.position, letGoAt));
      hedge.canDraw = true;
    };
  }

  override onDestroy() {
    bus.offTarget(this);
  }

  /**
   * Takes a step and not a position. The lens must already have moved, because the cone is then
   * measured from where the lens stands.
   */
  itemMove(way: Point) {
    moveWindow(this.maskNode, this.maskNode.children, point.add(this.maskNode.position, way));
    this.setPolygonMaskPoint();
  }

  /** Spans the cone of sight from the eyes to the rim of the lens. */
  setPolygonMaskPoint() {
    // Takes the first two children of face1, so the two near points must stay ahead of the
    // detective.
    const [near0, near1] = this.face1.children;
    // The corners run round the outline: upper eye, upper rim, lower rim, lower eye. Swapping two
    // neighbours would make the sides cross. With the lens at its starting place they are (-245,
    // -118), (-186, 296), (-154, 164) and (-235, -142).
    const corners = [near0!, this.mirror.find('0')!, this.mirror.find('1')!, near1!];
    this.polygonMaskNode.get(OverlapPolygon)!.points = corners.map(corner => this.coordinateChange(corner));
    this.polygonMaskNode.get(PolygonMask)!.draw();
  }

  protected shareOf() {
    return 0.8;
  }

  protected override layerGone() {
    this.gameBase.gameRight(1);
    for (const thing of [this.maskNode.children[0]!, this.girl0, this.polygonMaskNode, this.mirror])
      thing.active = false;
    this.girl1.active = true;
    this.detective.feel('laugh').act('point');
    audio.effect(sound('laugh'));
  }

  /**
   * The corners belong to different parents, the dog and the lens, so they are brought into the
   * level's own space, where the cone sits without an offset.
   */
  private coordinateChange(corner: Node) {
    return corner.toSpaceOf(this.node);
  }

  /** Puts the glasses on. */
  private setGlassesPos() {
    this.glassesNode.active = this.face0.active = false;
    for (const thing of [this.face1, this.polygonMaskNode, this.mirror, this.maskNode]) thing.active = true;
    this.daubGame.daubs[0]!.canDraw = true;
    audio.effect(this.xiuSound);
    // The cone is built without points, so it needs this first computation before the lens has
    // moved at all.
    this.setPolygonMaskPoint();
  }
}

const HEDGE = { x: 125, y: -60 };
const LENS = { x: -170, y: 230 };
const DOG = { x: -255, y: -460 };
const EYES = 330;
const SLEUTH = { animal: 'dog', wears: 'detective' } as const;
/**
 * Shares the position DOG with face1, so putting the glasses on changes the face in place. The
 * nose comes first because onLoad takes child 0 as the drop target.
 */
const face0 = node(
  'squinting',
  DOG,
  node('nose', square(0, EYES, 110)),
  friend('dog', { ...SLEUTH, feels: 'dizzy' }, { size: 420 }),
);
const detective = friend('detective', { ...SLEUTH, accessory: 'spectacles', feels: 'sly' }, { size: 420 });
const face1 = node(
  'seeing',
  { ...DOG, active: false },
  node('near 0', { x: 10, y: EYES + 12 }),
  node('near 1', { x: 20, y: EYES - 12 }),
  detective,
);
const glasses = picture('glasses', 'spare-spectacles', { x: 130, y: -425, angle: 8 });
const lens = picture(
  'lens',
  'looking-lens',
  { ...LENS, active: false },
  node('0', { x: -16, y: 66 }),
  node('1', { x: 16, y: -66 }),
);
const cone = node(
  'cone',
  { active: false },
  part(OverlapPolygon),
  ...polygonMask(),
  shape('light', { ...WINDOW, opacity: 120 }, { fill: '#FFF3A0' }),
);
/**
 * The tint is shifted by minus LENS, which cancels the parent's offset and centres it on the
 * level's origin, so it spans the whole window while the disc shows a part of it.
 */
const glass = node(
  'glass',
  { ...LENS, active: false },
  part(OverlapPolygon, { points: ovalOutline(LENS_RADIUS * 2, LENS_RADIUS * 2) }),
  ...polygonMask(),
  shape('tint', { ...WINDOW, x: -LENS.x, y: -LENS.y, opacity: 70 }, { fill: '#BFE6F7' }),
);
const HIDER = { animal: 'elephant', wears: 'partyDress', color: pink, looks: 'left' } as const;
const STANCE = { x: HEDGE.x, y: -320, size: 560 };
/**
 * A function, so that each of the two elephants gets a flowerpot node of its own.
 */
const flowerpot = () => ({ head: picture('disguise', 'potted-plant', square(0, 75, 190)) });
const hiding = friend('hiding', { ...HIDER, feels: 'standard', hands: 'cheeks', carries: flowerpot() }, STANCE);
const found = friend(
  'found',
  { ...HIDER, feels: 'laugh', does: 'wave', carries: flowerpot() },
  { ...STANCE, active: false },
);
const hedge = wipeLayer(
  'hedge',
  picture('leaves', 'tall-hedge', { width: 480, height: 580 }),
  { ...wipedBy(lens), outline: ovalOutline(470, 570), sheds: crumbs('#5FAE54', '#8FD14F') },
  HEDGE,
);
const { gameBase, daubGame } = daubParts([hedge], [lens], { x: 0, y: 0 });

export default level(
  vantu_kel_level_416,
  '谁躲在树篱后面？',
  {
    daubGame,
    mirror: lens,
    maskNode: glass,
    glassesNode: glasses,
    polygonMaskNode: cone,
    face0,
    face1,
    girl0: hiding,
    girl1: found,
    xiuSound: sound('whoosh'),
    detective,
  },
  gameBase,
  daubGame,
  park({ variant: 2, bare: true }),
  groundShadow(HEDGE.x, -335, 440, hedge),
  hiding,
  found,
  hedge,
  face0,
  face1,
  cone,
  glass,
  lens,
  glasses,
  rightMark({ x: -200, y: 220 }),
);

export const solve = [drag('glasses', { to: 'nose' }), rub('hedge', { with: 'lens' })];
