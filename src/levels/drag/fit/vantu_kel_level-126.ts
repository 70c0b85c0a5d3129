import { type Node, needs, node, pic, picture, Sprite, sound } from '#engine';
import { shake } from '#gestures';
import { level, rightMark } from '#level';
import { Friend, friend } from '#puppet';
import { bathroom, groundShadow, paint, painting, square, sun, swaying } from '#scenery';
import { Pairing, pairBurst, pairUp, single } from './Pairing';

/** The washing machine eats whatever is left single. */
export class vantu_kel_level_126 extends Pairing {
  v9!: Node;
  v10!: Node;
  washer = needs(Sprite);
  sheep = needs(Friend);
  protected readonly vanishing = { fade: 0.2, rest: 0.1 };

  protected override get pairs(): [Node, Node][] {
    return [...super.pairs, [this.v9, this.v10]];
  }

  protected paired() {
    shake(this.washer.node, { times: 4 });
    this.sheep.feel('happy', 0.8).act('nod');
  }

  protected celebrate() {
    this.washer.picture = pic('washer-sulking');
    this.sheep.cheer();
  }
}

const SIZE = 130;
const LINE = 400;
type Spot = [x: number, y: number];
const garments: [name: string, shows: string, left: Spot, right: Spot][] = [
  ['sneaker', 'running-shoe', [-275, -105], [100, -375]],
  ['boot', 'hiking-boot', [270, -115], [-190, -245]],
  ['high boot', 'womans-boot', [-90, -370], [95, -100]],
  ['sock', 'spotted-sock', [-90, -110], [275, -360]],
  ['glove', 'gloves', [190, -240], [-280, -378]],
];
const [v1, v2, v3, v4, v5, v6, v7, v8, v9, v10] = garments.flatMap(([name, shows, left, right]) => [
  single(`left ${name}`, shows, { ...square(...left, SIZE), scaleX: -1 }),
  single(`right ${name}`, shows, square(...right, SIZE)),
]);
const items = { v1: v1!, v2: v2!, v3: v3!, v4: v4!, v5: v5!, v6: v6!, v7: v7!, v8: v8!, v9: v9!, v10: v10! };

const pegAt = (i: number) => (i - 2) * 144;
const couples = garments.map(([name, shows], i) =>
  node(
    `${name} pair`,
    { x: pegAt(i), y: LINE - 10, active: false },
    picture('left', shows, { ...square(-28, -44, 80), scaleX: -1 }),
    picture('right', shows, square(28, -44, 80)),
    swaying(4, 1.8 + i * 0.1),
  ),
);
const { block, line, outlined } = paint;
const washingLine = painting('washing line', { y: LINE }, [
  line('#A9855C', 6, -600, 0, 600, 0),
  garments.map((_, i) => outlined(block(pegAt(i), -26, 16, 42, sun, 6))),
]);
const star = pairBurst('stars');
const washer = picture('washer', 'washer-hungry', { x: -150, y: 135 });
const sheep = friend(
  'sheep',
  { animal: 'sheep', wears: 'pyjamas', feels: 'afraid', hands: 'cheeks', looks: 'left' },
  { x: 200, y: -15, size: 320 },
);

export default level(
  vantu_kel_level_126,
  '给衣物配对。',
  { ...items, couples, washer, sheep, star, starAudio: sound('star') },
  bathroom({ variant: 6, tone: 'mint', bare: true, horizon: 40 }),
  groundShadow(-150, -10, 300),
  washer,
  sheep,
  ...couples,
  washingLine,
  node('laundry', {}, ...Object.values(items)),
  star,
  rightMark({ y: -240 }),
);

export const solve = pairUp(...garments.map(([name]): [string, string] => [`left ${name}`, `right ${name}`]));
