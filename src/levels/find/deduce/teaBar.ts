/*
 * Builds the café where a hippo without his glasses has to find his wife among three ladies.
 * `openPhone` brings up her message, still blurred, and `putOn` lowers the glasses and swaps
 * `blur` for `sharp`, which says that her hat matches his tie. Both functions take their nodes as
 * arguments, so the hint can use them on the nodes it finds by name.
 */
import { bounceOut, type Color, type Node, node, part, pic, picture, pop, shape, tween } from '#engine';
import { endsUp, Finale, showInstead } from '#finale';
import { accessoryPicture, friend, type Mood } from '#puppet';
import { blue, cafe, ink, paint, painting, paragraph, sky, square, standingAt, sun, swaying, white } from '#scenery';
import { lines } from './CaseLevel';

/**
 * Height of the glasses on his forehead; at y 0 they sit before his eyes.
 */
export const PUSHED_UP = 78;

class DropsOntoNose extends Finale {
  play() {
    // If `putOn` has already brought the glasses to 0, this moves nothing.
    tween(this.node).to(0.5, { y: 0 }, bounceOut);
  }
}

const lady = (name: string, x: number, hatColor: Color, feels: Mood, ending = endsUp('laugh')) =>
  friend(
    name,
    { animal: 'hippo', wears: 'blouse', accessory: 'lashes', hat: 'bowler', hatColor, hands: 'holditem', feels },
    { x, y: 30, size: 350 },
    ending,
  );
/**
 * `blur` uses this colour too, with an alpha of `66` added, so the blot in the message agrees with
 * the hat of lady B.
 */
const RED = '#E2372F';
/** The one who looks most like a wife in love means somebody else; the real one has waited too long. */
export const ladies = {
  A: lady('yellow hat', -235, sun, 'standard'),
  B: lady('red hat', 0, RED, 'bored', endsUp('kiss', 'cheer')),
  C: lady('blue hat', 235, blue, 'kiss', endsUp('love')),
};
const { at, block, dome, line, outlined, polygon, times } = paint;
/** What she has drunk in the meantime. */
const emptyCups = (x: number) =>
  painting('empty cups', { x, y: 132 }, [
    times(4, i => outlined(polygon(white, -17, i * 20, 17, i * 20, 25, i * 20 + 30, -25, i * 20 + 30))),
  ]);
/**
 * Its y counts from the 'glasses' node on the husband's face, not from the scene.
 */
export const spectacles = picture(
  'spectacles',
  accessoryPicture('spectacles'),
  square(0, PUSHED_UP, 285),
  part(DropsOntoNose),
);
const husband = friend(
  'husband',
  {
    animal: 'hippo',
    fur: '#A9B7D6',
    wears: 'suit',
    feels: 'bored',
    hands: 'salute',
    looks: 'left',
    carries: { face: node('glasses', {}, spectacles) },
  },
  { x: 265, y: -480, size: 360 },
  endsUp('love'),
);
const waiter = friend(
  'waiter',
  { animal: 'penguin', wears: 'waistcoat', holds: pic('teapot') },
  { x: -280, y: -480, size: 360 },
  endsUp('love', 'bow'),
);
export const touchNodeArr = [
  picture('coffee', 'hot-beverage', standingAt(-112, -345, 100)),
  picture('paper', 'rolled-up-newspaper', standingAt(112, -345, 100)),
];
/**
 * The picture inside does the swaying, so the outer node holds still and gives `openPhone` a
 * steady position.
 */
export const mobileTouch = node(
  'phone',
  square(0, -280, 125),
  picture('ringing', 'mobile-phone', square(0, 0, 125), swaying(7, 0.3)),
);
/**
 * Shares the text box with `blur` and starts hidden. In `blur`, strokes of widths 26, 18 and 10
 * lie on each other for soft edges, and the middle row leaves out its stroke at x 4 to make room
 * for the red hat.
 */
export const sharp = paragraph(
  'sharp',
  '我在你身后，帽子配你的领结。',
  { width: 276, height: 136, active: false },
  { size: 36 },
);
/** The writing is lost without glasses, but not the colour of her hat. */
export const blur = painting('blur', {}, [
  [44, 0, -44].flatMap((y, row) =>
    [26, 18, 10].flatMap(size =>
      [-96, 4, 94]
        .filter(x => y || x !== 4)
        .map((x, i) => line('#4A372622', size, x - 34 + row * 5, y, x + 20 + i * 6 - row * 5, y)),
    ),
  ),
  [1.15, 0.95, 0.75].map(scale =>
    at(0, -14, [dome(0, 0, 60, 36, `${RED}66`), block(0, -12, 96, 16, `${RED}66`, 8)], scale),
  ),
]);
/** The message. It stands on the table, where it will come to rest. */
export const mobileNode = shape(
  'message',
  { y: -229, width: 336, height: 250, active: false },
  { fill: ink, radius: 36 },
  shape('screen', { width: 308, height: 222 }, { fill: sky, radius: 24 }),
  picture('sender', 'love-letter', square(0, 78, 56)),
  shape('text', { y: -30, width: 292, height: 146 }, { fill: white, radius: 20 }, blur, sharp),
);

export const { fields, bubbles } = lines({
  typesItself: true,
  opening: [
    ['糟了，我没戴眼镜！', { x: 265, y: -125 }],
    ['您太太等您半天了。', { x: -280, y: -125 }],
  ],
  asides: [
    { speaker: husband, line: ['别动，我在找眼镜呢！', { x: 265, y: -125, width: 396 }] },
    { speaker: waiter, line: ['先生，您的手机响了。', { x: -280, y: -125 }] },
  ],
  punchLine: ['老婆！咦，眼镜在我头上？', { x: 265, y: -125 }],
});

/** Everybody in the café, from back to front. */
export const teaBar = [
  cafe({ variant: 1, horizon: 90, bare: true }),
  ...Object.values(ladies),
  picture('bar', 'tea-bar', { y: 75 }),
  emptyCups(-108),
  emptyCups(108),
  waiter,
  husband,
  picture('table', 'bistro-table', { y: -400, width: 370, height: 170 }),
  ...touchNodeArr,
  mobileTouch,
  mobileNode,
];

/** The message flies from the phone to where it stands. */
export function openPhone(phone: Node, message: Node) {
  // Must be read before the next line puts the message on the phone, or the target is lost. Here
  // it travels from y -280 to -229.
  const rest = message.position;
  Object.assign(message, { active: true, scale: 0, angle: -45, position: phone.position });
  return tween(message).to(0.5, { ...rest, scale: 1, angle: 0 }, pop);
}

/** The glasses slide down to his eyes, and he can read. */
export function putOn(spectacles: Node, blur: Node, sharp: Node) {
  showInstead(blur, sharp);
  // Not returned, so a caller that needs the glasses down has to wait by itself, as the hint does
  // with 0.5 s.
  tween(spectacles).to(0.15, { y: 0 });
}
