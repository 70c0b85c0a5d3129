import { picture } from '#engine';
import { endsUp } from '#finale';
import { level, rightMark } from '#level';
import { friend } from '#puppet';
import { cream, groundShadow, meadow } from '#scenery';
import { sorting, vantu_kel_level_67 } from './TwoKinds';

const [WINTER, SUMMER] = [0, 1] as const;
const seasons = sorting({
  things: [
    ['fruitJuice', 'beverage-box', SUMMER],
    ['snowman', 'snowman-without-snow', WINTER],
    ['tree', 'palm-tree', SUMMER],
    ['castle', 'sand-castle', SUMMER],
    ['gloves', 'pair-of-mittens', WINTER],
    ['tea', 'hot-beverage', WINTER],
    ['sun', 'sun', SUMMER],
    ['iceSkates', 'ice-skate', WINTER],
    ['glasses', 'sunglasses', SUMMER],
    ['slippers', 'thong-sandal', SUMMER],
    ['hat', 'bobble-hat', WINTER],
    ['iceCream', 'soft-ice-cream', SUMMER],
    ['snow', 'snowflake', WINTER],
  ],
  placeOf: i => (i < 5 ? { x: i * 112 - 224, y: -155 } : { x: ((i - 5) % 4) * 108 - 162, y: i < 9 ? -285 : -415 }),
  habitats: ['winter-room', 'summer-room'],
  fill: cream,
});
const tooWarm = { animal: 'penguin', wears: 'winterCoat', feels: 'sweat' } as const;
const tooCold = { animal: 'lion', wears: 'beachShirt', feels: 'cold', does: 'shiver', looks: 'left' } as const;

export default level(
  vantu_kel_level_67,
  '按照不同类别分类。',
  seasons.fields,
  meadow({ variant: 0, horizon: -20, bare: true, sunless: true }),
  ...[-180, 180].flatMap(x => [groundShadow(x, -70, 370), picture('roof', 'room-roof', { x, y: 370 })]),
  friend('penguin', tooWarm, { x: -292, y: -490, size: 245 }, endsUp('happy', 'dance')),
  friend('lion', tooCold, { x: 292, y: -490, size: 245 }, endsUp('happy', 'dance')),
  ...seasons.nodes,
  rightMark({ y: -270 }),
);

export const solve = seasons.solve;
