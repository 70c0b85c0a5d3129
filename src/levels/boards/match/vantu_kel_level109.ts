/*
 * Builds a board that pairs each kind of weather with the thing to pack for it. forecast() and
 * packed() make the two cards, a round sky and the inside of a suitcase. The reunions dress the
 * weather icon itself, so their order matters: icon first, then face, then clothing on top.
 */
import { type Picture, pic, picture } from '#engine';
import { eyesPicture, type Mouth, mouthPicture } from '#puppet';
import { breathing, coral, meadow, paint, painting, sun, swaying, white } from '#scenery';
import { crossPairs, linkPairs, matchingBoard } from './board';
import { thing } from './cards';
import { RACK, rack, shelves, uprights } from './racks';

const { at, block, bothSides, disc, dome, edged, inked, merged, outlined, oval, polygon, times } = paint;

/**
 * Eight discs are turned about the centre in steps of 45 degrees and reach 62 + 37 = 99. They are
 * merged before inking, so the line follows only the outer edge and none runs between the puffs.
 */
const cloudlet = inked(
  merged(
    oval(0, 0, 170, 160, white),
    times(8, i => at(0, 0, disc(62, 0, 74, white), 1, i * 45 + 20)),
  ),
);
const suitcase = [
  outlined(block(0, 56, 84, 42, '#A9744F', 16)),
  outlined(block(0, -90, 194, 166, '#D99A5F', 24)),
  block(0, -76, 164, 138, '#FFF0D2', 14),
];
const forecast = (icon: Picture) => [painting('sky', {}, disc(0, 0, 150, '#8FCBF0')), thing(icon, 132)];
const packed = (icon: Picture) => thing(icon, 124, { y: -7 });
/**
 * Gives a face to weather that has none. y is the middle of the face: at -42 the eyes come to -28
 * and the mouth to -60. It returns a list, which callers spread between the icon and whatever
 * covers it. The sun needs no eyes behind its glasses and places a mouth of its own.
 */
const smiling = (mouth: Mouth, y: number) => [
  picture('eyes', eyesPicture('happy'), { y: y + 14, scale: 3.2 }),
  picture('mouth', mouthPicture(mouth), { y: y - 18, scale: 3.2 }),
];
/**
 * The pennant is fixed to the pole between RACK - 6 and RACK + 30; its tip at RACK + 12 is
 * halfway, which keeps it symmetrical.
 */
const weatherMast = [
  edged(block(0, 0, 22, RACK + 30, '#C9D2DC'), dome(0, 0, 150, 40, '#C9D2DC')),
  edged(polygon(coral, -10, RACK + 30, -10, RACK - 6, -100, RACK + 12)),
];
const trolley = [uprights(sun, 106), shelves('#D9574F'), bothSides(edged(disc(84, 0, 40, '#7A7280')))];

/** The weather frog packs for all four forecasts. In the end the weather wears the things itself. */
export default matchingBoard({
  backdrop: meadow({ variant: 2, horizon: -330 }),
  props: [rack('left', weatherMast), rack('right', trolley)],
  frames: [cloudlet, suitcase],
  medallion: [cloudlet, disc(0, 0, 164, '#A9DAF5')],
  host: {
    animal: 'frog',
    wears: 'shirtAndTie',
    hands: 'microphone',
    holds: pic('microphone'),
    feels: 'talk',
    encore: { feels: 'bored', does: 'shiver' },
  },
  surprise: thing(pic('cloud-with-rain'), 140, { x: -4, y: -138, active: false }),
  matches: [
    {
      cards: [forecast(pic('cloud-with-rain')), packed(pic('umbrella'))],
      together: [
        thing(pic('cloud-with-rain'), 190, { y: -50 }),
        ...smiling('smile', -42),
        thing(pic('umbrella'), 170, { x: 14, y: 76, angle: -14 }, breathing(1)),
      ],
    },
    {
      cards: [forecast(pic('sun')), packed(pic('sunglasses'))],
      together: [
        thing(pic('sun'), 250, {}, swaying(10)),
        thing(pic('sunglasses'), 160, { y: 22 }),
        picture('grin', 'smile', { y: -42, scale: 0.3 }),
      ],
    },
    {
      cards: [forecast(pic('snowflake')), packed(pic('gloves'))],
      together: [
        thing(pic('snowflake'), 190),
        painting('head', {}, edged(disc(0, 0, 96, '#BFE9FF'))),
        ...smiling('grin', 0),
        thing(pic('gloves'), 100, { x: -96, y: 50 }, swaying(20, 0.7)),
        thing(pic('gloves'), 100, { x: 96, y: 50, scaleX: -1 }, swaying(20, 0.8)),
      ],
    },
    {
      cards: [forecast(pic('wind-face')), packed(pic('kite'))],
      together: [
        thing(pic('wind-face'), 160, { x: -48, y: -36 }),
        painting('cheek', {}, oval(-66, -64, 26, 18, '#FF8FA3')),
        thing(pic('kite'), 140, { x: 62, y: 50 }, swaying(14, 1)),
      ],
    },
  ],
});

export const solve = linkPairs(4);
export const wrong = crossPairs(4);
