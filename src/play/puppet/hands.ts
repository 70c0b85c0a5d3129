import { type Key, keys, type Motion, pic, smooth } from '#engine';
import { LOAD, REST } from './figure';
import { inkedIcon } from './heads';

/** The first hand is on the side to which the puppet looks, the second one mirrors it. */
export type Which = 1 | 2;
type Spot = readonly [x: number, y: number];

/** Moves a hand through places counted outward from the middle of the body and up from the hips. */
export function hand(which: Which, ...spots: (Spot | Key<Spot>)[]): Motion[] {
  const side = which === 1 ? 1 : -1;
  const part = `hand${which}`;
  const values = (i: 0 | 1) =>
    spots.map(spot => {
      const to = (at: Spot) => (i ? at[1] - REST.hand.y : (at[0] - REST.hand.x) * side);
      return typeof spot[1] === 'number' ? to(spot as Spot) : ([spot[0], to(spot[1]), smooth] as Key<number>);
    });
  return keys(part, { x: values(0) as number[], y: values(1) as number[] });
}

/** Held in both arms, or in one hand. */
const load = (icon: string) => keys('load', { active: [true], picture: [inkedIcon(icon, LOAD)] });
const item = (which: Which, icon: string) => keys(`item${which}`, { active: [true], picture: [pic(icon)] });

/** The same, moved to the middle and as big as what both arms hold. */
const held = (which: Which, icon: string, x: number) => [
  ...item(which, icon),
  ...keys(`item${which}`, { x: [x], scaleX: [1.25], scaleY: [1.25] }),
];

const hug: Spot = [52, 96];
const up: Spot = [142, 236];

const known = {
  stand: which => hand(which, [104, 48]),
  sit: which => hand(which, [74, 14]),
  kneel: which => hand(which, [70, 30]),
  kneel3: which => hand(which, [64, -34]),
  lie1: which => hand(which, up, [150, 210], up),
  lie2: which => hand(which, [140, 96]),
  sleep: which => hand(which, which === 1 ? [40, 150] : [60, 120]),
  talk: which => hand(which, [124, 128], [136, 158], [118, 136], [138, 150], [124, 128]),
  point: which => hand(which, [190, 176], [202, 180], [190, 176]),
  wave: which => hand(which, [136, 254], [172, 244], [136, 254], [172, 244], [136, 254]),
  catch: which => hand(which, [74, 210], [80, 222], [74, 210]),
  bouquet: which => [...hand(which, [34, 112]), ...load('bouquet')],
  hold: which => hand(which, hug),
  holdbox: which => [...hand(which, [72, 66]), ...load('package')],
  holdbox1: which => hand(which, [126, 120]),
  holdcloth: which => [...hand(which, [60, 90]), ...load('coat')],
  holddog: which => [...hand(which, [54, 60]), ...load('dog')],
  holdalpaca: which => hand(which, [120, 140], [126, 148], [120, 140]),
  holdthing: which => hand(which, [112, 112], [112, 118], [112, 112]),
  holdglass: which => [...hand(which, [96, 138], [96, 144], [96, 138]), ...item(which, 'cup-with-straw')],
  holditem: which => [...hand(which, [96, 138], [96, 144], [96, 138]), ...item(which, 'hot-beverage')],
  holdstick: which => [...hand(which, [116, 120]), ...item(which, 'candy-cane')],
  phone: which => [...hand(which, [120, 236], [122, 240], [120, 236]), ...item(which, 'mobile-phone')],
  camera: which => [...hand(which, [58, 222]), ...(which === 1 ? held(which, 'camera', -52) : [])],
  chopsticks: which => [...hand(which, [74, 190], [92, 130], [74, 190]), ...held(which, 'chopsticks', 0)],
  microphone: which => [...hand(which, [66, 172], [74, 180], [66, 172]), ...item(which, 'microphone')],
  clap: which => hand(which, [58, 150], [20, 150], [58, 150], [20, 150], [58, 150]),
  tropie: which => hand(which, [0, [70, 240]], [0.14, [186, 210]], [0.4, [150, 120]], [0.6, [104, 48]]),
  trocup: which => hand(which, [0, [70, 240]], [0.14, [186, 210]], [0.4, [150, 120]], [0.6, [104, 48]]),
  underatk: which => hand(which, [70, 262], [78, 270], [70, 262]),
  faint: which => hand(which, [116, 34]),
  fallinlove: which => hand(which, [34, 168], [40, 176], [34, 168]),
  wakeup: which => hand(which, up, [136, 226], up),
  wakeup1: which => hand(which, [82, 20]),
  water: which => hand(which, up, [150, 220], up),
  water1: which => hand(which, [126, 70], [120, 64], [126, 70], [120, 64], [126, 70]),
  walk: which => hand(which, ...(which === 1 ? swing(1) : swing(-1))),
  run: which => hand(which, ...(which === 1 ? pump(1) : pump(-1))),
  jump: which => hand(which, [108, 46], [100, 20], [140, 230], [140, 226], [108, 46]),
  dance: which => hand(which, ...(which === 1 ? [up, [96, 90] as Spot, up] : [[96, 90] as Spot, up, [96, 90] as Spot])),
  laugh: which => hand(which, [52, 66], [52, 76], [52, 66], [52, 76], [52, 66]),
  sniff: which => hand(which, [92, 30]),
} satisfies Record<string, (which: Which) => Motion[]>;
export type HandWord = keyof typeof known;

/** What a hand does, by the word of the stories. */
export const handWords: Record<string, (which: Which) => Motion[]> = known;

/** Arms that swing against each other: one goes ahead while the other comes back. */
function swing(first: 1 | -1): Spot[] {
  const [ahead, back]: Spot[] = [
    [124, 70],
    [96, 42],
  ];
  return first === 1 ? [ahead!, back!, ahead!] : [back!, ahead!, back!];
}
function pump(first: 1 | -1): Spot[] {
  const [ahead, back]: Spot[] = [
    [136, 140],
    [104, 66],
  ];
  return first === 1 ? [ahead!, back!, ahead!] : [back!, ahead!, back!];
}
