/*
 * Wipes a single layer of mud off a window while the sponge turns to follow the stroke. Directions
 * arrive over the bus as daub_rotate events, are kept in dir, and are turned into an angle in
 * update. When the mud is gone, layerGone wins, takes the tool away and sets the pigs and the
 * farmer celebrating.
 */
import { audio, bus, type Node, needs, needsAll, node, type Point, pic, picture, point, sound } from '#engine';
import { level, rightMark } from '#level';
import { Friend, friend } from '#puppet';
import { farm, groundShadow, leaf } from '#scenery';
import { rub, tap } from '#solving';
import { crumbs, DaubComponent, wipeLayer } from '#wipe';
import { toolDish, twinkles } from '../rub/pieces';
import { daubParts, LayeredWipe, TOOL_HEAD, wipedBy } from './LayeredWipe';

/** Degrees from the stroke's direction to the brush's angle. */
const BRUSH_TILT = 45;

/** Behind the filthy window of the sty, two spotless pigs are taking tea. */
export class vantu_kel_level_413 extends LayeredWipe {
  brushNode!: Node;
  pigs = needsAll(Friend);
  farmer = needs(Friend);
  stars!: Node;
  /**
   * Last direction received. It starts as zero, which update reads as no direction yet.
   */
  private dir: Point = { x: 0, y: 0 };

  override onLoad() {
    super.onLoad();
    bus.on('daub_rotate', this.brushRotate2, this);
  }

  /**
   * Matches the bus.on in onLoad, which registered with this as its target; without it the bus
   * would go on holding the level and calling brushRotate2.
   */
  override onDestroy() {
    bus.offTarget(this);
  }

  override update(seconds: number) {
    super.update(seconds);
    // A zero vector has no angle, so the sponge then keeps the one it has. Otherwise the tilt is
    // added: a stroke at 90 degrees sets the sponge to 135. Just the sponge turns, while the pole
    // that carries it stays as it is.
    if (this.dir.x || this.dir.y) this.brushNode.angle = point.angle(this.dir) + BRUSH_TILT;
  }

  brushRotate2(dir: Point) {
    this.dir = dir;
  }

  protected shareOf() {
    return 0.6;
  }

  protected override protest() {
    this.farmer.refuse();
  }

  protected override layerGone() {
    this.gameBase.gameRight(1);
    // The sponge is a child of the pole, so both vanish together.
    this.daubGame.items[0]!.active = false;
    this.stars.active = true;
    audio.effect(sound('clink'));
    for (const pig of this.pigs) pig.feel('happy').poseHands('raise');
    this.farmer.feel('amazed').act('bow');
  }
}

const STY = { x: 30, y: 60 };
/**
 * Centre of the window at (30, 14). The mud, the parlour and the stars share it, so moving the sty
 * keeps them lined up.
 */
const PANE = { x: STY.x, y: STY.y - 46 };
const sponge = picture('sponge', 'spinning-sponge', TOOL_HEAD);
const pole = picture('pole', 'sponge-pole', { x: 200, y: -375 }, sponge);
const mud = wipeLayer(
  'mud',
  picture('splatter', 'sty-window-mud', { width: 470, height: 370 }),
  { ...wipedBy(pole), type: DaubComponent, daubType: 1, sheds: crumbs('#8A6240', '#6F4B2E') },
  PANE,
);
const AT_TEA = {
  animal: 'pig',
  feels: 'proud',
  hands: 'hold',
  holds: pic('teacup-without-handle'),
  shadow: false,
} as const;
/**
 * The same two nodes serve as children of the parlour and as the level's pigs field. They come
 * before the table, which is therefore drawn over them.
 */
const pigs = [
  friend('lord', { ...AT_TEA, wears: 'gentleman', accessory: 'monocle' }, { x: -135, y: -180, size: 300 }),
  friend('lady', { ...AT_TEA, wears: 'royalLady', looks: 'left' }, { x: 135, y: -180, size: 300 }),
];
const parlour = node(
  'parlour',
  PANE,
  ...pigs,
  picture('table', 'parlour-table', { y: -152, height: 70, width: 470 }),
  picture('cake', 'birthday-cake', { y: -85, width: 110, height: 110 }),
);
const farmer = friend(
  'farmer',
  { animal: 'horse', wears: 'dungarees', color: leaf, hat: 'straw', feels: 'sick' },
  { x: -255, y: -475, size: 350 },
);
const stars = twinkles(PANE, 460, 360);
const yard = farm({ variant: 4 });
const { gameBase, daubGame } = daubParts([mud], [pole]);

export default level(
  vantu_kel_level_413,
  '把脏玻璃擦干净。',
  { daubGame, bgNode: [yard], brushNode: sponge, pigs, farmer, stars },
  gameBase,
  daubGame,
  yard,
  groundShadow(STY.x, -282, 660),
  picture('sty', 'pig-parlour', STY),
  parlour,
  mud,
  stars,
  farmer,
  toolDish(200, -375, 150, 200),
  pole,
  rightMark({ x: 200, y: -375 }),
);

export const solve = [rub('mud', { with: 'pole', tip: [0, TOOL_HEAD.y] })];
export const wrong = [tap('mud')];

// ---- fixed names; the game itself never uses them

export class vantu_kel_level_413___001 extends vantu_kel_level_413 {}
