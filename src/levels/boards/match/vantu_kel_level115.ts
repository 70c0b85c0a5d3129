import { node, type Picture, part, pic, pics, Sprite } from '#engine';
import { coral, kitchen, leaf, paint, square, swaying, white } from '#scenery';
import { crossPairs, linkPairs, matchingBoard } from './board';
import { plate, thing } from './cards';
import { RACK, rack, shelves } from './racks';

const { block, dome, edged, inked, line, merged } = paint;

/** The cook has been too quick with the knife. A plaster makes each fruit whole again. */
const choppingBoard = (side: number) => [
  inked(merged(block(0, -90, 170, 180, '#F2CF9B', 26), block(side * 80, -24, 56, 48, '#F2CF9B', 22))),
  [-50, -8, 44].map(y => line('#E3B77C', 5, -60, y, 60, y + 4)),
];
/** Half of a picture: the left one for side −1. */
const half = (icon: Picture, side: number) =>
  node('half', square(-side * 34, 0, 168), part(Sprite, { picture: icon, cut: 'x', share: -side * 0.5 }));

const fruit = (icon: Picture) => ({
  cards: [half(icon, -1), half(icon, 1)],
  together: node(
    'fruit',
    {},
    swaying(6, 1.2),
    thing(icon, 200),
    thing(pic('adhesive-bandage'), 104, { y: -22, angle: -30 }),
  ),
});
const fridge = [
  edged(block(0, 0, 236, RACK + 12, white, 26), block(0, 12, 208, RACK - 12, '#D5EFFB', 16)),
  shelves('#A9DAF5', 208),
];
const dresser = [
  edged(block(0, 0, 226, RACK, '#C9705F', 8), dome(0, RACK, 226, 30, '#C9705F')),
  shelves('#F2A08C', 236),
];

export default matchingBoard({
  backdrop: kitchen({ variant: 2, tone: 'mint' }),
  props: [rack('left', fridge), rack('right', dresser)],
  frames: [choppingBoard(-1), choppingBoard(1)],
  medallion: plate(coral),
  host: {
    animal: 'raccoon',
    wears: 'apron',
    color: leaf,
    hat: 'chef',
    holds: pic('kitchen-knife'),
    feels: 'whistle',
    encore: { feels: 'blush', does: 'stand', holds: pic('adhesive-bandage') },
  },
  matches: pics('red-apple', 'pear', 'lemon', 'strawberry').map(fruit),
});

export const solve = linkPairs(4);
export const wrong = crossPairs(4);
