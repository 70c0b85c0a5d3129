/*
 * Hides three keys in five packed suitcases and sends each found key to a board of slots. One
 * helper lists the uncollected keys in the glass, and both the check and the collecting use it, so
 * they agree on what counts. A key is flagged by its ID, but its slot comes from a separate
 * counter, so slots fill in the order of finding. The tick on the last slot wins the game.
 */
import { type Node, node, pic, pics, picture, shape, tween } from '#engine';
import { liesIn } from '#gestures';
import { level, rightMark, tickOff } from '#level';
import { friend } from '#puppet';
import { coral, cream, groundShadow, ink, paint, painting, papered, square, sun } from '#scenery';
import { drag, tap, wait } from '#solving';
import { type Bag, hidingPlace, scanner, suitcase } from './luggage';
import { Scanner } from './Scanner';

const FLIGHT_SECONDS = 0.3;

/** Hotel guests have packed three room keys. Each one that is found flies back to the key board. */
export class vantu_kel_level_369 extends Scanner {
  weapon1!: Node;
  weapon2!: Node;
  weapon3!: Node;
  /** The slots, filled in order; each has a hidden tick named "right". */
  boxNodes!: Node[];
  /** How each key lies in its slot. */
  boxIcons: { x: number; y: number; scale: number; angle: number }[] = [];
  /**
   * Finding weapon3 first gives it slot 0 while its ID stays 2, so its resting pose is still
   * boxIcons[2].
   */
  private boxIndex = 0;
  private getWeaponFlagInfo: Record<number, boolean> = {};

  /** The keys in the window that are not collected yet, with their IDs. */
  private keysInView() {
    const keys = [...[this.weapon1, this.weapon2, this.weapon3].entries()];
    return keys.filter(([id, key]) => !this.getWeaponFlagInfo[id] && liesIn(key, this.glassRealRect));
  }

  protected seesSomething() {
    return this.keysInView().length > 0;
  }

  /**
   * Two keys in the glass at once are both taken. The list is made once, before the loop, so
   * flagging a key doesn't disturb it.
   */
  protected collect() {
    for (const [id, key] of this.keysInView()) {
      this.adjustPosition(key);
      this.addWeaponToBox(key, id);
    }
  }

  override gameRight() {
    super.gameRight();
    tween(this.window).to(0.2, { opacity: 0 });
  }

  addWeaponToBox(key: Node, id: number) {
    const slot = this.boxNodes[this.boxIndex++]!;
    const { x, y, scale, angle } = this.boxIcons[id]!;
    this.getWeaponFlagInfo[id] = true;
    key.off({ target: this });
    // out of the pane, which would cut off its flight
    this.node.addChild(key);
    // The slot's world position is turned into this.node's coordinates because the key hangs there
    // during the flight. On arrival it moves into the slot at index 0, beneath the tick, and its
    // position is set again in the slot's own coordinates.
    tween(key)
      .to(FLIGHT_SECONDS, { ...this.node.fromWorld(slot.toWorld()), scale, angle })
      .call(() => void (slot.addChild(key, 0).position = { x, y }));
    tickOff(slot.child('right')!, this.rightSound, () => slot === this.boxNodes.at(-1) && this.gameRight());
  }
}

const { arc, block, curve, disc, outlined, row } = paint;
const DECK = -410;
/**
 * Grounds follow from the heights below: two bags of 190 put the next pair at DECK + 190, and
 * their 160 puts the top one at DECK + 350.
 */
const bags: Bag[] = [
  { x: -196, ground: DECK, width: 270, height: 190, color: '#B5764A', holds: [null, pic('roll-of-paper')] },
  { x: 72, ground: DECK, width: 250, height: 190, color: '#5FB3A3', holds: pics('soap', 'bellhop-bell') },
  { x: -180, ground: DECK + 190, width: 230, height: 160, color: '#F2C879', holds: pics('spoon', 'light-bulb') },
  { x: 66, ground: DECK + 190, width: 244, height: 160, color: '#D9707A', holds: [pic('thong-sandal'), null] },
  {
    x: -90,
    ground: DECK + 350,
    width: 330,
    height: 160,
    color: '#7F95D1',
    holds: [null, pic('teapot'), pic('television')],
  },
];
const keys = [bags[0]!, bags[3]!, bags[4]!].map((bag, i) => {
  const { x, y } = hidingPlace(bag);
  return picture(`key ${i + 1}`, 'key', square(x, y, 90));
});
/**
 * The arc spans -64 - 280 = -344 to -64 + 280 = 216, which meets the x of both upright posts.
 */
const posts = [{ x: -344, y: DECK }, ...arc(-64, 60, 280, 90, 180, 0), { x: 216, y: DECK }];
const trolley = painting('trolley', {}, [
  curve(ink, 24, posts),
  curve(sun, 13, posts),
  paint.at(
    -64,
    DECK,
    outlined(
      row(2, 440, x => disc(x, -48, 52, '#66727F')),
      block(0, -32, 590, 34, '#C9485B', 14),
    ),
  ),
]);
const boxNodes = [0, 1, 2].map(i =>
  shape(
    `slot ${i + 1}`,
    square(30 + i * 124, 330, 112),
    { fill: cream, line: ink, radius: 22 },
    picture('right', 'mark-right', { ...square(36, -36, 60), active: false }),
  ),
);
const keyBoard = node(
  'key board',
  {},
  shape('wood', { x: 154, y: 330, width: 400, height: 144 }, { fill: '#C98F5A', line: ink, radius: 28 }),
  ...boxNodes,
);
const { fields, nodes } = scanner({ x: -220, y: 284 }, coral, bags, keys);
const porter = friend(
  'porter',
  { animal: 'horse', wears: 'uniform', color: '#C9485B', hat: 'peaked', feels: 'sweat', looks: 'left', reacts: true },
  { x: 282, y: -484, size: 340 },
);

export default level(
  vantu_kel_level_369,
  '找出箱子里的三把钥匙。',
  {
    ...fields,
    weapon1: keys[0]!,
    weapon2: keys[1]!,
    weapon3: keys[2]!,
    boxNodes,
    boxIcons: keys.map(() => ({ x: 0, y: 0, scale: 0.9, angle: 0 })),
  },
  papered({ variant: 9, tone: 'mint' }),
  keyBoard,
  groundShadow(-64, -482, 600),
  trolley,
  ...bags.map(suitcase),
  porter,
  ...nodes,
  rightMark({ x: 230, y: 130 }),
);

/**
 * A wait of 0.4 s outlasts the 0.3 s flight, so a key is in its slot before the next drag.
 */
export const solve = keys.flatMap(({ name }) => [drag('scanner', { to: name }), wait(0.4)]);
export const wrong = [tap([72, -320])];
