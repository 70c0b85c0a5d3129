/*
 * Eight single things are joined into four pairs, each of which fills one heart. The base class
 * does the pairing, and this one shuffles the starting places and lets the hamster react. The
 * hearts table sets the place of both the empty heart and the couple that replaces it, in the
 * order of the pairs.
 */
import { needs, node, type Picture, part, pic, pics, picture, sound } from '#engine';
import { level, rightMark } from '#level';
import { Friend, friend } from '#puppet';
import { beckoning, FloatEffect, meadow, pink, square } from '#scenery';
import { Pairing, pairBurst, pairUp, single } from './Pairing';

/** Cupid has four empty hearts and eight lonely things. */
export class vantu_kel_level_127 extends Pairing {
  cupid = needs(Friend);
  protected readonly vanishing = { fade: 0.4, rest: 0.2 };

  /**
   * The places in items are therefore not the ones seen in play: the key, laid out at -270, -40,
   * starts at 270, -370, and the bone takes its place. The bee and the letter stay where the table
   * puts them.
   */
  override onLoad() {
    const swaps = [
      [this.v1, this.v8],
      [this.v2, this.v4],
      [this.v6, this.v7],
    ] as const;
    // The right side reads both positions before the left side writes either. No item occurs in
    // two swaps, so their order does not matter.
    for (const [a, b] of swaps) [a.position, b.position] = [b.position, a.position];
  }

  protected paired() {
    this.cupid.feel('love', 1).act('twirl');
  }

  protected celebrate() {
    this.cupid.cheer().feel('love');
  }
}

const lonely = (name: string, shows: Picture, x: number, y: number) => single(name, shows, square(x, y, 150));
const items = {
  v1: lonely('key', pic('old-key'), -270, -40),
  v2: lonely('lock', pic('locked'), 0, -50),
  v3: lonely('bee', pic('honeybee'), 265, -35),
  v4: lonely('flower', pic('sunflower'), -140, -205),
  v5: lonely('letter', pic('love-letter'), 140, -205),
  v6: lonely('postbox', pic('postbox'), 0, -370),
  v7: lonely('dog', pic('dog'), -265, -370),
  v8: lonely('bone', pic('bone'), 270, -370),
};
/**
 * Row i belongs to the pair of items 2i + 1 and 2i + 2: row 0 shows v1 and v2, the key and the
 * lock.
 */
const hearts = [
  { x: -265, y: 330, shows: pics('old-key', 'locked') },
  { x: -190, y: 170, shows: pics('honeybee', 'sunflower') },
  { x: 190, y: 170, shows: pics('love-letter', 'postbox') },
  { x: 265, y: 330, shows: pics('bone', 'dog') },
];
/**
 * The index side is 0 for the first picture and 1 for the second, which puts them at x -34 and 34
 * within the heart.
 */
const couples = hearts.map(({ x, y, shows }, i) =>
  node(
    `couple ${i}`,
    { x, y, active: false },
    picture('heart', 'white-heart', { ...square(0, 0, 190), color: pink }, beckoning(0.05)),
    ...shows.map((each, side) => picture(each.name, each, square(side ? 34 : -34, 14, 76))),
  ),
);
const cupid = friend(
  'cupid',
  {
    animal: 'hamster',
    wears: 'tunic',
    color: pink,
    back: 'wings',
    holds: pic('bow-and-arrow'),
    feels: 'think',
    shadow: false,
  },
  { y: 62, size: 290 },
  part(FloatEffect, { reach: 10 }),
);
const star = pairBurst('stars', -90);

/**
 * The empty hearts are 170 wide and come before the couples, whose hearts of 190 cover them
 * completely once they are active.
 */
export default level(
  vantu_kel_level_127,
  '谁和谁是一对？',
  { ...items, couples, cupid, star, starAudio: sound('star') },
  meadow({ variant: 1, bare: true, horizon: 50 }),
  ...hearts.map(({ x, y }, i) =>
    picture(`empty heart ${i}`, 'white-heart-plain', { ...square(x, y, 170), color: '#FFD9E2', opacity: 220 }),
  ),
  ...couples,
  cupid,
  node('singles', {}, ...Object.values(items)),
  star,
  rightMark({ y: -200 }),
);

/**
 * These are the names given to the items, not those of their pictures: the flower shows a
 * sunflower.
 */
export const solve = pairUp(['key', 'lock'], ['bee', 'flower'], ['letter', 'postbox'], ['bone', 'dog']);
