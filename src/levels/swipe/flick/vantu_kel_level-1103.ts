/*
 * Opens a shop when the player pushes its shutter up. The swipe registered in onLoad leads to
 * open, which calls decideWin, uncovers the clothes one after another and slides the shutter away.
 * When the slide ends, opened makes the customers cheer, shows the hearts, starts the repeating
 * shake and calls gameRight. The nodes built below the class reach it through the object given to
 * level, so its keys must match the field names.
 */
import { audio, backOut, Mask, type Node, needsAll, node, part, pic, picture, sound, tween } from '#engine';
import { onSwipe } from '#gestures';
import { level, levelBase, rightMark, vantu_kel_level_normal, vantu_kel_level_template } from '#level';
import { Friend, friend } from '#puppet';
import { beckoning, coral, cream, ink, paint, painting, square, street, sun, white, wood } from '#scenery';
import { swipe, tap } from '#solving';
import { ActionUtils } from '../../../frame/ActionUtils';

const SECONDS = { open: 2, betweenClothes: 0.5, toHearts: 1, betweenShakes: 1.2 };

/** Two customers wait at a closed shop. Push the shutter up, and they jump until the street shakes. */
export class vantu_kel_level_1103 extends vantu_kel_level_normal {
  /** Its children appear one by one. */
  cloth!: Node;
  /** The shutter. */
  window!: Node;
  /**
   * Marks where the shutter stops. Its y goes straight into the shutter's tween, so both nodes
   * must keep the same parent, here the pane.
   */
  windowPos!: Node;
  gameNode!: Node;
  aixinNode!: Node;
  customers = needsAll(Friend);
  minLength = 50;

  override onLoad() {
    const start = () => this.gameBase.onClickSound();
    onSwipe(this, this.window, { way: 'up', min: this.minLength, start, hit: () => this.open() });
  }

  /**
   * The clothes and the shutter run side by side: four pieces start at 0, 0.5, 1 and 1.5 seconds,
   * and the last is full size at 1.8, just before the shutter arrives at 2.
   */
  private open() {
    this.gameBase.decideWin();
    audio.effect(sound('ratchet'));
    for (const customer of this.customers) customer.feel('amazed');
    for (const [i, piece] of this.cloth.children.entries()) {
      tween(piece)
        .wait(i * SECONDS.betweenClothes)
        .show()
        .to(0.3, { scale: 1 }, backOut);
    }
    // Clears whatever tween still runs on the shutter, so that nothing else writes its y during
    // the slide.
    this.window.stopTweens();
    tween(this.window)
      .to(SECONDS.open, { y: this.windowPos.y })
      .call(() => this.opened());
  }

  private opened() {
    for (const customer of this.customers) customer.feel('love').act('cheer');
    tween(this.aixinNode).wait(SECONDS.toHearts).show();
    // Shakes the whole shop node, so front, clothes, customers and hearts move together while the
    // street, a sibling in the level, stays still.
    this.every(SECONDS.betweenShakes, () => ActionUtils.shackAction(0.1, 10)(tween(this.gameNode)));
    this.gameBase.gameRight(1.7);
  }
}

const { block, bothSides, disc, dome, edged, line, outlined, polygon, row, times } = paint;
const PANE = { width: 500, height: 540 };
const front = painting('shop front', { y: -330, anchorY: 0, width: 680, height: 730 }, [
  edged(block(0, 0, 680, 730, '#BFE3D6', 10), block(0, 0, 700, 44, '#9CC9BC', 6)),
  outlined(block(0, 44, PANE.width + 32, PANE.height + 32, wood, 10), block(0, 60, PANE.width, PANE.height, '#FFF1C9')),
  block(0, 63, PANE.width - 6, 50, '#F7C9D4'),
  bothSides([
    line('#B98F66', 10, 110, 100, 110, 200),
    edged(dome(110, 86, 100, 20, wood)),
    edged(block(115, 400, 170, 14, wood, 6)),
  ]),
]);
const awning = painting('awning', { y: 290 }, [
  row(8, 82, (x, i) =>
    outlined(dome(x, 0, 82, -36, i % 2 ? white : coral), block(x, 0, 82, 76, i % 2 ? white : coral)),
  ),
]);
const wares = [
  [pic('coat'), -110, -60, 230],
  [pic('dress'), 110, -60, 230],
  [pic('scarf'), -115, 145, 135],
  [pic('womans-hat'), 115, 140, 160],
] as const;
/**
 * Pieces start inactive and at scale 0, which is why open both shows and scales them. The order of
 * wares is the order of appearance: coat, dress, scarf, hat.
 */
const cloth = node(
  'cloth',
  {},
  ...wares.map(([icon, x, y, size]) => picture(icon.name, icon, { ...square(x, y, size), scale: 0, active: false })),
);
/**
 * Ten slats of 54 fill the pane's height of 540 exactly, so changing PANE.height means changing
 * the slats too.
 */
const shutter = painting('shutter', PANE, [
  times(10, i => edged(block(0, -270 + i * 54, PANE.width, 54, i % 2 ? '#C9D2DC' : '#D8DFE7'))),
  outlined(block(0, -270, PANE.width, 34, '#8E9BAB'), block(0, -262, 150, 26, sun, 13)),
  outlined(disc(0, 70, 220, cream)),
  line(ink, 8, 0, 96, 0, 110, 16, 122, 8, 140, -10, 136),
  line(ink, 8, 0, 96, 74, 40, -74, 40, 0, 96),
  outlined(polygon(sun, 0, -130, 46, -180, 20, -180, 20, -220, -20, -220, -20, -180, -46, -180)),
]);
/**
 * At 505 the shutter's lower edge sits at 505 - 270 = 235, which leaves 35 units of it in view
 * below the pane's top at 270.
 */
const windowPos = node('end height', { y: 505 });
const customers = [
  friend(
    'hippo',
    { animal: 'hippo', wears: 'cardigan', color: sun, feels: 'bored', holds: pic('purse') },
    { x: -252, y: -475, size: 380 },
  ),
  friend('sheep', { animal: 'sheep', wears: 'sundress', feels: 'yawn', looks: 'left' }, { x: 262, y: -475, size: 350 }),
];
const hearts = node(
  'hearts',
  { active: false },
  ...[-295, -225, 235, 305].map((x, i) =>
    picture(`heart ${i}`, 'red-heart', square(x, -30 + (i % 2) * 50, 80), beckoning(0.25, 0.6)),
  ),
);
/**
 * The clothes come before the pane, so the closed shutter covers them and sliding it away reveals
 * them.
 */
const gameNode = node(
  'shop',
  {},
  front,
  cloth,
  node('pane', PANE, part(Mask), shutter, windowPos),
  awning,
  ...customers,
  hearts,
);
const base = levelBase(vantu_kel_level_template, { bgNode: [front] });

export default level(
  vantu_kel_level_1103,
  '服装店该开门了！',
  { gameBase: base, cloth, window: shutter, windowPos, gameNode, aixinNode: hearts, customers },
  base,
  street({ variant: 0, horizon: -300 }),
  gameNode,
  rightMark({ y: -340 }),
);

export const solve = [swipe('shutter', { by: [0, 120] })];
export const wrong = [tap([305, 120])];
