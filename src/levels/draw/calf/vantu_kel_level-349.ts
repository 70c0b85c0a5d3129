import { box, node, picture } from '#engine';
import { parseCorners, restingOn } from '#lines';
import type { Collider } from '#physics';
import { beckoning, ink, paint, painting, saying, snow, standingAt, white } from '#scenery';
import { stroke, wait } from '#solving';
import { CalfRescue } from './kit/CalfRescue';
import { Hazard } from './kit/Hazard';
import { ICE_SIZE, iceCube, tameIce } from './kit/hazards';
import { glacier } from './kit/lands';
import { rescueLevel } from './kit/rescueLevel';

const { arc, bothSides, curve, disc, line, oval } = paint;

export class vantu_kel_level_349 extends CalfRescue {
  /** The new drink comes when the ice has landed: there is only one cube. */
  protected override rewardDelay = 0.6;

  /** Makes room for what the drink wishes for. */
  override onFirstDrawEnd() {
    super.onFirstDrawEnd();
    this.wish.active = this.node.child('way')!.active = false;
  }

  /** The ice passes a line on the left, or drops from a wall. */
  protected override explainLoss(own: Collider, other: Collider) {
    const { x, width, height } = box.around(this.strokes.flat());
    if (other.node.x > own.node.x) this.passed = '墙太直，它掉下来了！';
    else if (x > FLIES_BY) this.passed = '线太靠右，它从左边飞过去了！';
    else {
      // a line may have hit the calf itself
      const hasSlidAcross = other.node.get(Hazard)?.hasMetLine && height < FLAT * width;
      this.passed = hasSlidAcross ? '线太平，它从左边冲过去了！' : '左边太低，它飞过去了！';
    }
    this.missed = this.passed;
  }

  /** It has only just dropped beside the glass, and climbs in. */
  protected override retire(ice: Hazard) {
    ice.leapTo(this.node.toWorld(this.lastStop!), undefined, 40);
  }

  protected override onDecided(isWon: boolean) {
    this.wish.active = !isWon;
    // by then the new one is nearly as large
    if (isWon) this.after(this.rewardDelay + 0.1, () => (this.node.child('warm drink')!.active = false));
  }

  private get wish() {
    return this.node.child('warm drink')!.child('wish')!;
  }
}

/** Past a line that begins farther to the right the ice flies, however high that is. */
const FLIES_BY = -140;
/** The slope of a line that only carries the ice across. */
const FLAT = 0.3;

const piste = '95,136 133,139 170,150 205,167 238,189 266,218 291,251 306,278 437,546';

/** Where it would fly: past the free place, and down the cliff to the calf. */
const flight = '50,183 12,174 -26,159 -64,136 -102,106 -140,69 -178,25 -216,-27 -252,-85 -272,-142';
const way = painting('way', {}, [
  parseCorners(flight).map(({ x, y }) => [disc(x, y, 18, ink), disc(x, y, 10, white)]),
  [ink, white].map((color, i) => line(color, 15 - 8 * i, -284, -180, -253, -194, -245, -161)),
]);

const DRINK = { x: 300, y: -348 };
const glass = picture('glass', 'tropical-drink', standingAt(0, 0, 190));
const eyes = bothSides([disc(15, 74, 23, white), disc(14, 74, 11, ink)]);

/**
 * An ice cube takes the ski jump. It slides across a flat lid, strikes the cliff and drops on the calf from behind, and
 * it slides back under a wall: a ramp that rises sends it to the drink under the jump.
 */
export default rescueLevel(vantu_kel_level_349, {
  backdrop: snow({ variant: 0, bare: true, time: 'night', horizon: -40 }),
  land: glacier,
  surface: '-360,256 -350,256 -350,-190 -212,-340 -98,-340 133,-185 163,-185 173,-344 366,-344 372,90',
  ledges: [`${piste} 600,546 600,80 130,92`],
  groundFriction: 0,
  lineFriction: 0.05,
  calf: [-155, -340],
  hazards: [iceCube(restingOn(piste, 304, ICE_SIZE / 2))],
  protest: '让开！我没有刹车！',
  noDraw: {
    areas: ['-900,900 900,900 900,60 -200,60 -200,-190 150,-190 150,-404 -900,-404'],
    signs: '-265,110',
    free: [-60, -80],
  },
  bystanders: [
    way,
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
  cross: [0, 265],
});

export const solve = [stroke([80, -165], [-120, -60], [-185, 50]), wait(5)];
export const wrong = [stroke([-180, -100], [100, -100]), wait(5)];
