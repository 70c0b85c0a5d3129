import { type Color, node, picture } from '#engine';
import { restingOn } from '#lines';
import { beckoning, coral, ink, leaf, paint, painting, saying, snow, standingAt, sun, white } from '#scenery';
import { stroke, wait } from '#solving';
import { CalfRescue } from './kit/CalfRescue';
import { ICE_SIZE, iceCube, tameIce } from './kit/hazards';
import { glacier } from './kit/lands';
import { rescueLevel } from './kit/rescueLevel';

const { arc, at, bothSides, curve, disc, edged, line, oval, polygon } = paint;

export class vantu_kel_level_349 extends CalfRescue {
  /** Makes room for what the drink wishes for. */
  override onFirstDrawEnd() {
    super.onFirstDrawEnd();
    this.wish.active = false;
  }

  protected override onDecided(isWon: boolean) {
    this.wish.active = !isWon;
    if (isWon) this.after(ICE_ARRIVES, () => (this.node.child('warm drink')!.active = false));
  }

  private get wish() {
    return this.node.child('warm drink')!.child('wish')!;
  }
}

/** Seconds from the win until the ice is in the drink. */
const ICE_ARRIVES = 0.5;

const piste = '60,16 104,19 147,30 188,47 226,69 259,98 288,131 305,158 457,426';

const flag = [line('#8A7F9A', 7, 0, -10, 0, 90), edged(polygon(coral, 0, 90, 52, 72, 0, 54))];

/** Under the jump is a bar. */
const lanterns = [
  [195, sun],
  [252, coral],
  [309, leaf],
].map(([x, color]) => at(x as number, -38, [line(ink, 4, 0, 0, 0, -14), edged(disc(0, -24, 26, color as Color))]));

const DRINK = { x: 300, y: -348 };
const glass = picture('glass', 'tropical-drink', standingAt(0, 0, 190));
const eyes = bothSides([disc(15, 74, 23, white), disc(14, 74, 11, ink)]);

/**
 * An ice cube takes the ski jump. It slides across a flat lid, strikes the cliff and drops on the calf from behind: a
 * ramp that rises sends it back to the drink under the jump.
 */
export default rescueLevel(vantu_kel_level_349, {
  backdrop: snow({ variant: 0, time: 'night', horizon: -40 }),
  land: glacier,
  surface: '-360,156 -350,156 -335,-167 -282,-340 -168,-340 113,-185 143,-185 163,-344 360,-344',
  ledges: [`${piste} 600,426 600,-44 120,-34`],
  facade: [lanterns],
  skyline: [at(84, 16, flag), at(290, 141, flag)],
  groundFriction: 0,
  lineFriction: 0.05,
  calf: [-225, -340],
  hazards: [iceCube(restingOn(piste, 308, ICE_SIZE / 2))],
  protest: '让开！我没有刹车！',
  passed: '只有陡坡拦得住它！',
  noDraw: {
    areas: ['-600,146 80,146 185,262 600,262 600,-40 97,-40 97,-74 -214,31 -214,-150 -118,-150 -118,-404 -600,-404'],
    signs: '0,16',
  },
  bystanders: [
    node(
      'warm drink',
      DRINK,
      glass,
      painting('face', {}, [eyes, curve(ink, 5, arc(0, 42, 10, 9, 20, 160))]),
      saying(
        'wish',
        { x: -72, y: 238, width: 112, height: 96 },
        { tail: 18, lean: 24 },
        beckoning(0.08),
        tameIce({ scale: 0.6 }),
      ),
    ),
  ],
  // the ice has a bath in the drink
  rewards: [
    node(
      'cold drink',
      DRINK,
      tameIce({ x: -2, y: 190, angle: 10, scale: 0.75 }),
      painting('sunglasses', { x: -2, y: 190, angle: 10 }, [
        line(ink, 6, -34, 10, 34, 10),
        bothSides(oval(14, 4, 26, 20, ink)),
      ]),
      glass,
      painting('face', {}, [eyes, curve(ink, 5, arc(0, 54, 12, 12, 200, 340))]),
    ),
  ],
  lastStop: [300, -160],
});

export const solve = [stroke([75, -172], [-95, -100], [-192, -8]), wait(5)];
export const wrong = [stroke([-199, -104], [57, -104]), wait(5)];
