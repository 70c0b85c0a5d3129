/*
 * Lets the player drag each item, the title among them, over the open box and packs it once it is
 * let go there. A poll compares every unpacked item with the box and lights its glow while it is
 * held over the opening. An item let go there enters the packed set, spins and shrinks away, and
 * is hidden when that tween ends. The win is decided when the last item is let go, but the finale
 * waits until all items are hidden.
 */
import { label, type Node, needs, node, type Picture, part, pic, picture, point, shape, tween } from '#engine';
import { appearsAtEnd, playFinale, vanishesAtEnd } from '#finale';
import { squash, vantu_kel_TouchDragger } from '#gestures';
import { level, rightMark, StandingMarkLevel } from '#level';
import { Friend, friend } from '#puppet';
import { bedroom, coral, glow, groundShadow, ink, paint, painting, setGlow, standingAt, white } from '#scenery';
import { drag, wait } from '#solving';

/** Where a thing counts as inside, from the box's position; the bounds themselves don't. */
const OPENING = { side: 130, below: 40, above: 120 };
/** Where it is seen to vanish, from the box's position. */
const MOUTH = { x: 0, y: 90 };

/** Everything goes into the box, the title too. */
export class vantu_kel_level45 extends StandingMarkLevel {
  boxNode!: Node;
  itemNode!: Node[];
  mover = needs(Friend);
  /**
   * An item enters at the drop, half a second before it turns inactive, so later polls leave it
   * alone while it is still shrinking.
   */
  private readonly packed = new Set<Node>();
  protected override rightStay = 2;

  override onLoad() {
    this.poll(() => this.check());
  }

  /**
   * Item and box positions can be subtracted directly because an unpacked item's layer has not
   * moved yet. With the box at y -300, an item let go at (0, -260) gives y = 40, inside the range
   * from -40 to 120, so it is packed.
   */
  private check() {
    for (const item of this.itemNode.filter(each => !this.packed.has(each))) {
      const [x, y] = [item.x - this.boxNode.x, item.y - this.boxNode.y];
      const isOverBox = Math.abs(x) < OPENING.side && y > -OPENING.below && y < OPENING.above;
      const isHeld = item.get(vantu_kel_TouchDragger)!.getMoveState();
      setGlow(item, isOverBox && isHeld);
      if (isOverBox && !isHeld) this.pack(item);
    }
  }

  /**
   * The set must grow first, as both size tests count this item: of five, the fourth brings
   * 'think' and the fifth decides the win. For an item let go at (40, -260) the layer slides by
   * (-40, 50), which brings it to the mouth at (0, -210).
   */
  private pack(item: Node) {
    this.packed.add(item);
    if (this.packed.size === this.itemNode.length) this.decideWin();
    this.clickMusic();
    this.mover.act('nod').feel(this.packed.size === this.itemNode.length - 1 ? 'think' : 'happy');
    // it shrinks where it was let go, on a layer of its own that slides into the box
    tween(item.parent!).to(0.5, point.sub(point.add(this.boxNode.position, MOUTH), item.position));
    tween(item)
      .to(0.5, { angle: item.angle + 360, scale: 0.01 })
      .call(() => this.hideItem(item));
  }

  /**
   * Tweens of quickly packed items may overlap, so only the one that hides the last active item
   * closes the box.
   */
  private hideItem(item: Node) {
    item.active = false;
    squash(this.boxNode);
    if (this.itemNode.every(each => !each.active)) this.close();
  }

  private close() {
    playFinale(this.node);
    this.playRightAction();
  }
}

const { at, block, bothSides, line, outlined, polygon } = paint;
const CARD = '#E2B074';
const FLAP = '#F0C993';

const boxNode = painting(
  'box',
  { y: -300, width: 300, height: 200 },
  [
    outlined(polygon('#8F6238', -150, 60, -124, 120, 124, 120, 150, 60), block(0, -70, 300, 130, CARD, 6)),
    [70, 110].map(x => at(x, -48, [line(ink, 6, 0, 0, 0, 44), line(ink, 6, -12, 30, 0, 44, 12, 30)])),
    outlined(block(-74, -44, 100, 60, white, 6)),
  ],
  painting('flaps', { y: 60 }, bothSides(outlined(polygon(FLAP, 150, 0, 124, 60, 180, 104, 220, 40))), vanishesAtEnd()),
  painting(
    'lid',
    { y: 60, scale: 0 },
    outlined(
      polygon(FLAP, -150, 0, -124, 60, 124, 60, 150, 0),
      polygon(coral, -24, -50, -24, 0, -20, 60, 20, 60, 24, 0, 24, -50),
    ),
    appearsAtEnd(),
  ),
);
const thing = (icon: Picture, x: number, ground: number, size: number) =>
  picture(icon.name, icon, standingAt(x, ground, size), part(vantu_kel_TouchDragger));
/**
 * Every entry needs the dragger part, since check() reads it without a null test.
 */
const itemNode = [
  thing(pic('soccer-ball'), 270, -460, 150),
  thing(pic('teddy-bear'), 250, 140, 180),
  thing(pic('books'), 60, 140, 160),
  thing(pic('trumpet'), 180, -70, 170),
  shape(
    'order',
    { y: 400, width: 640, height: 92 },
    { fill: white, line: ink, radius: 44 },
    part(vantu_kel_TouchDragger),
    label('words', '把所有东西都装进箱子。', {}, { size: 42 }),
  ),
];
const shelves = painting(
  'shelves',
  { x: 160 },
  [120, -90].map(y =>
    at(
      0,
      y,
      outlined(
        [-130, 130].map(x => block(x, -36, 18, 40, '#C98F5A', 4)),
        block(0, 0, 390, 22, '#E7C193', 8),
      ),
    ),
  ),
);
const mover = friend(
  'mover',
  { animal: 'squirrel', wears: 'dungarees', hat: 'bandana', holds: pic('clipboard'), reacts: true },
  { x: -185, y: -200, size: 440 },
);

export default level(
  vantu_kel_level45,
  '',
  { boxNode, itemNode, mover },
  bedroom({ variant: 9, bare: true, horizon: -170 }),
  ...[shelves, mover, groundShadow(0, -370, 370), boxNode],
  ...itemNode.map(item => node(`${item.name} layer`, {}, glow(item), item)),
  rightMark({ y: -60 }),
);

/**
 * The pause outlasts the half-second packing tween, so each item is hidden before the next drag.
 */
export const solve = itemNode.flatMap(({ name }) => [drag(name, { to: [0, -260] }), wait(0.6)]);
