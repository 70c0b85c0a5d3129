/*
 * Runs a dress-up puzzle in which four loose garments are dragged from a washing line onto a
 * teddy. Every garment has a hidden worn twin on the teddy, found by name at load, and the drag is
 * tested against that twin's box. A catch flies the garment to the twin's place and swaps the two.
 * The shared count of landed garments weakens the shiver, and once it equals the number of
 * garments the face changes and the win is called.
 */
import { audio, burst, type Node, type NodeSpec, node, type Place, picture, sound, tween } from '#engine';
import { boxesMeet, draggable, shake, squash } from '#gestures';
import { level, levelBase, rightMark, vantu_kel_level_normal, vantu_kel_level_template } from '#level';
import { coral, groundShadow, ink, paint, painting, snow, wood } from '#scenery';
import { drag, wait } from '#solving';

const SECONDS_ON = 0.2;

/** The teddy shivers on its sledge; each piece from the line jumps on as soon as it touches its place. */
export class vantu_kel_level_1100 extends vantu_kel_level_normal {
  /** Its children are the cold face and the warm one. */
  eyes!: Node;
  itemNode!: Node;
  /** Its children are the clothes as worn; each one's name is part of its item's. */
  cloth!: Node;
  teddy!: Node;
  /**
   * Counts garments that have landed, not those still in flight, so the win waits for the last
   * swap.
   */
  private counter = 0;

  override onLoad() {
    for (const worn of this.cloth.children) worn.active = false;
    this.updateEyes(0);
    for (const item of this.itemNode.children) {
      // The loose name has to contain the worn one, as 'boots1' contains 'boots'. The assertion
      // checks nothing at run time, so a garment without a twin would leave worn undefined.
      const worn = this.cloth.children.find(({ name }) => item.name.includes(name))!;
      draggable(this, item, {
        fits: () => boxesMeet(item, worn),
        early: true,
        home: false,
        start: () => this.gameBase.onClickSound(),
        hit: () => this.putOn(item, worn),
      });
    }
    // The reach falls by one with each garment, from 5 on a bare teddy to 2 with three pieces on.
    this.every(1.2, () => this.takesMoves() && shake(this.teddy, { times: 6, reach: 5 - this.counter }));
  }

  private putOn(item: Node, worn: Node) {
    // The twin sits under the teddy, so its place is converted to the garments' space first: the
    // hat's y of 280 under a teddy at -130 becomes 150. The scale follows the spread, so the hat
    // grows from 0.6 to 1 on the way.
    tween(item)
      .to(SECONDS_ON, { ...worn.toSpaceOf(this.itemNode), scale: 1 })
      .hide()
      .call(() => {
        worn.active = true;
        squash(worn);
        audio.effect(sound('pop'));
        // Hidden garments are still children, so the length stays 4 and the fourth landing matches
        // it.
        if (++this.counter === this.itemNode.children.length) this.warm();
      });
  }

  private warm() {
    this.updateEyes(1);
    burst(this.node, 'hearts', { x: 0, y: 60 });
    this.gameBase.gameRight(0.5);
  }

  private updateEyes(shown: number) {
    for (const [i, face] of this.eyes.children.entries()) face.active = i === shown;
  }
}

const { arc, block, bothSides, curve, disc, line, outlined, oval } = paint;
const cold = painting('cold', {}, [
  bothSides([line(ink, 8, 80, 22, 50, 8, 80, -6), oval(96, -36, 50, 30, '#9CCBF0')]),
  line(ink, 5, -30, -66, -18, -58, -6, -66, 6, -58, 18, -66, 30, -58),
]);
const warm = painting('warm', {}, [
  bothSides([curve(ink, 8, arc(64, 0, 20, 20, 0, 180)), oval(96, -36, 50, 30, '#FF9D8F')]),
  curve(ink, 6, arc(0, -48, 26, 22, 190, 350)),
]);
/**
 * The order counts, because updateEyes picks by index: 0 is the cold face and 1 the warm one.
 */
const eyes = node('eyes', { y: 140 }, cold, warm);

const mittens = (name: string, apart: number, place: Place) =>
  node(
    name,
    { width: 2 * apart + 130, height: 130, ...place },
    ...[-1, 1].map(side => picture(`mitten ${side}`, 'teddy-mitten', { x: side * apart, scaleX: -side })),
  );
const cloth = node(
  'cloth',
  {},
  picture('hat', 'teddy-hat', { y: 280 }),
  picture('scarf', 'teddy-scarf', { y: -50 }),
  mittens('gloves', 178, { y: -88 }),
  picture('boots', 'teddy-boots', { y: -212 }),
);
const teddy = node('teddy', { y: -130 }, picture('plush', 'cold-teddy'), eyes, cloth);
const items: NodeSpec[] = [
  picture('boots1', 'teddy-boots', { x: -262, y: 338, scale: 0.54 }),
  mittens('gloves1', 60, { x: -72, y: 328, scale: 0.72 }),
  picture('scarf1', 'teddy-scarf', { x: 108, y: 318, scale: 0.6 }),
  picture('hat1', 'teddy-hat', { x: 280, y: 330, scale: 0.6 }),
];
const itemNode = node('items', {}, ...items);
const washingLine = painting('washing line', { y: 400 }, [
  curve('#8A7563', 5, arc(0, 0, 620, 26, 180, 360)),
  [-310, -214, -100, -44, 60, 156, 280].map(x => outlined(block(x, -36, 14, 36, wood, 4))),
]);
const sledge = painting('sledge', { y: -470 }, [
  bothSides(outlined(block(160, 4, 24, 50, wood))),
  line(ink, 24, -260, 0, 250, 0, 290, 20, 296, 60),
  line(coral, 12, -260, 0, 250, 0, 290, 20, 296, 60),
  outlined(block(0, 36, 490, 30, wood, 12), disc(296, 62, 26, coral)),
]);
const base = levelBase(vantu_kel_level_template, {});

export default level(
  vantu_kel_level_1100,
  '帮小熊穿戴整齐。',
  { gameBase: base, eyes, itemNode, cloth, teddy },
  base,
  snow({ variant: 1, time: 'dusk' }),
  washingLine,
  groundShadow(0, -474, 580),
  sledge,
  teddy,
  itemNode,
  rightMark({ x: 250, y: 130 }),
);

/**
 * The closing wait of 0.3 outlasts the 0.2 flight, so the last swap is done by then.
 */
export const solve = [
  drag('hat1', { to: [0, 140] }),
  drag('scarf1', { to: [0, -170] }),
  drag('gloves1', { to: [-170, -220] }),
  drag('boots1', { to: [0, -340] }),
  wait(0.3),
];
