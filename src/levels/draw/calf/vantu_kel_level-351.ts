import { box } from '#engine';
import type { Collider } from '#physics';
import { coral, leaf, lilac, paint, painting, snow, sun, water, white } from '#scenery';
import { stroke, wait } from '#solving';
import { CannonRescue, cannonLevel } from './kit/cannons';
import { glacier } from './kit/lands';

const { arc, curve, disc } = paint;

/** How far the calf's head is above its feet: what comes through the tunnel strikes lower. */
const HEAD_HEIGHT = 100;
/** A higher wall beyond this would only send the shot through the tunnel. */
const NEAR_CANNON = 50;

export class vantu_kel_level_351 extends CannonRescue {
  protected override explainLoss(own: Collider, other: Collider) {
    const leak = this.leaks[-1];
    if (other.node.y < own.node.y + HEAD_HEIGHT) this.passed = '上头不通，它走地道！';
    else if (leak) this.passed = this.missed = this.isNearCannon ? '离炮太近，它飞过去了！' : leak;
  }

  private get isNearCannon() {
    return this.strokes.every(corners => box.centre(box.around(corners)).x > NEAR_CANNON);
  }
}

const rainbow = [
  [coral, sun, leaf, water, lilac].map((color, i) => curve(color, 18, arc(0, 0, 200 - 17 * i, 200 - 17 * i, 0, 180))),
  [-166, 166].map(x => [-36, 0, 36].map(dx => disc(x + dx, dx ? -8 : 8, dx ? 56 : 74, white))),
];

/**
 * A wall close to the cannon sends the shot back over the drift's crest and through the tunnel to the calf. Farther on
 * it stays on the drift, which slopes towards the calf: whatever stands there and reaches high enough holds it.
 */
export default cannonLevel(
  vantu_kel_level_351,
  {
    backdrop: snow({ variant: 3, time: 'dawn', horizon: -60 }),
    land: { ...glacier, soil: '#B4B4EA' },
    surface: '-360,240 -325,240 -305,-400 -180,-400 -135,-378 190,-235 212,-158 232,-72 360,-70',
    ledges: [
      '-212,-180 -203,-128 -190,-118 -90,-88 0,-60 80,-36 118,-2 130,-4 134,-135 120,-155 -150,-226 -200,-230 -212,-214',
    ],
    pit: '-314,-150 -205,-150 -205,-200 120,-150 232,-112 212,-158 190,-235 -135,-378 -180,-400 -305,-400',
    groundFriction: 0,
    calf: [-242, -400],
    protest: '这儿不准盖墙！离我远点盖！',
    cross: [215, -295],
    rewards: [painting('rainbow', { x: 22, y: 60 }, rainbow)],
    noDraw: {
      areas: ['-600,80 -230,80 -230,-130 -195,-130 -195,-190 84,-150 100,-120 100,85 262,85 262,-500 -600,-500'],
      signs: '-268,-60 172,-170',
      free: [-85, 10],
    },
  },
  {
    at: [190, -70],
    velocity: [-600, 200],
    gunner: { animal: 'bear', fur: '#F4F1EA', wears: 'stripedJumper' },
    dots: 8,
  },
);

export const solve = [stroke([-130, -115], [-130, 150]), wait(5)];
export const wrong = [stroke([70, -80], [70, 150]), wait(5)];
