import { type Point, point } from '#engine';
import { restingOn } from '#lines';
import { bathroom, coral, cream, ink, paint, painting, saying, sun, water, white } from '#scenery';
import { stroke, wait } from '#solving';
import { trinket, WOOL } from './kit/art';
import { CalfRescue } from './kit/CalfRescue';
import { WOOL_RADIUS, woolBoulder } from './kit/hazards';
import type { Land } from './kit/lands';
import { rescueLevel } from './kit/rescueLevel';

const { at, block, curve, disc, edged, line, oval, polygon } = paint;

/** The duck's head, and how far around it a touch is meant for the duck. */
const DUCK = { x: -69, y: -356 };
const DUCK_REACH = 70;
/** Where its bubble hides nobody. */
const BUBBLE_X = -185;

export class vantu_kel_level_358 extends CalfRescue {
  /** Makes room for the way of the wool. */
  override onFirstDrawEnd() {
    super.onFirstDrawEnd();
    this.node.child('wish')!.active = false;
  }

  /** The duck defends its bath. */
  protected override speakerAt(at: Point) {
    return this.isDuck(at) ? this.node.toWorld(DUCK) : super.speakerAt(at);
  }

  override update(seconds: number) {
    super.update(seconds);
    const { protest } = this;
    // only the duck speaks so far down
    if (protest.y >= 0) return;
    protest.x = BUBBLE_X;
    protest.child('tail')!.x = DUCK.x - BUBBLE_X;
  }

  private isDuck(at: Point) {
    return point.distance(this.node.fromWorld(at), DUCK) < DUCK_REACH;
  }
}

const surface =
  '-360,285 -345,260 -341,202 -328,147 -307,98 -279,57 -246,26 -209,7 -170,0 -150,0 -150,-470 -25,-470 -25,-312 12,-330 127,-330 318,-225 318,60 360,60';

const tiles: Land = {
  soil: '#7CC4C9',
  cover: white,
  mark: (_, i) => block(0, -19, 60, 38, i % 5 ? '#A5DDE0' : '#C4ECEE', 6),
  outfit: 'helmet',
};
const STEEL = '#C9D2DC';
const pipe = (width: number, ...xy: number[]) => [line('#7E8B99', width + 8, ...xy), line(STEEL, width, ...xy)];
const bigTap = [
  pipe(54, 600, 372, 200, 372, 160, 360, 140, 330, 136, 300),
  edged(block(136, 266, 76, 30, STEEL, 8)),
  edged(disc(136, 238, 22, water), polygon(water, 127, 245, 145, 245, 136, 264)),
  edged(block(264, 340, 22, 64, STEEL, 6)),
];
const tapScarf = [
  trinket(block(104, 214, 32, 90, WOOL, 4)),
  [228, 246].map(y => line(cream, 7, 91, y, 117, y)),
  trinket(block(136, 290, 88, 32, WOOL, 14)),
  [116, 136, 156].map(x => line(cream, 7, x, 294, x, 318)),
];
/** At the bottom of the drain: what the wool is after. */
const tub = [
  block(0, 0, 122, 62, water),
  edged(oval(-4, 74, 58, 34, sun), disc(18, 98, 32, sun), polygon(coral, 32, 102, 48, 95, 32, 90)),
  disc(23, 102, 6, ink),
  [-47, -27, 0, 27, 47].map((x, i) => disc(x, 60 + (i % 2) * 5, 30, white)),
];
const bath = at(-87, -470, [
  tub,
  [-40, 44, -12].map((x, i) => curve(white, 4, paint.arc(x, 140 + i * 44, 13 - i * 2, 13 - i * 2, 0, 360))),
]);
const wish = saying(
  'wish',
  { x: -205, y: 362, width: 124, height: 96 },
  { tail: -24, lean: -24 },
  painting('dream', { y: -36, scale: 0.56 }, [tub]),
);
const plumbing = [
  pipe(46, -82, -490, -82, -516, -58, -540, 230, -540, 260, -510, 260, -340, 290, -310, 600, -310),
  edged(block(-82, -500, 120, 26, STEEL, 6)),
  at(260, -430, [edged(disc(0, 0, 92, STEEL), disc(0, 0, 68, white)), line(coral, 6, 0, 0, 18, 20)]),
];

/**
 * The wool slides down a giant washbasin, longs for a bath and is too fast for it: it crosses a lid, strikes the far wall
 * and drops on the calf from behind. A wall drops it on the calf as well, but a steep slope sends it back into the tub.
 */
export default rescueLevel(vantu_kel_level_358, {
  backdrop: bathroom({ variant: 1, tone: 'butter', bare: true, horizon: -100 }),
  land: tiles,
  skyline: bigTap,
  facade: [...plumbing, bath],
  bystanders: [wish],
  surface,
  groundFriction: 0,
  lineFriction: 0,
  pit: '-150,0 318,0 318,-225 127,-330 12,-330 -25,-312 -25,-470 -150,-470',
  calf: [70, -330],
  hazards: [woolBoulder(restingOn(surface, -342, WOOL_RADIUS))],
  protest: '让一让，我要去泡澡！',
  passed: '它跑得太快，错过了浴缸！',
  missed: '它跑得太快，错过了浴缸！',
  tick: [-170, 190],
  cross: [-90, 320],
  rewards: [painting('tap scarf', {}, tapScarf)],
  noDraw: {
    areas: [
      '-365,310 -225,310 -130,165 72,165 72,-55 -25,-55 -25,-130 195,-130 195,70 330,70 330,-480 -170,-480 -170,-8 -270,40 -330,130 -365,270',
    ],
    signs: '-80,110',
    free: [77, -68],
  },
});

export const solve = [stroke([35, -120], [195, 10]), wait(5)];
export const wrong = [stroke([0, -120], [130, -120]), wait(5)];
