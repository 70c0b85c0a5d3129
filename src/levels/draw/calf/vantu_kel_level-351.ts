import type { Collider, Contact } from '#physics';
import { coral, leaf, lilac, paint, painting, snow, sun, water, white } from '#scenery';
import { stroke, wait } from '#solving';
import { CannonRescue, cannonLevel } from './kit/cannons';
import { glacier } from './kit/lands';

const { arc, curve, disc } = paint;

/** The calf's head is so far above its feet: what comes through the tunnel strikes lower. */
const HEAD_HEIGHT = 100;

export class vantu_kel_level_351 extends CannonRescue {
  override onBreakObjBeginContact(contact: Contact, own: Collider, other: Collider) {
    if (other.node.y < own.node.y + HEAD_HEIGHT) this.passed = '上头不通，它走地道！';
    super.onBreakObjBeginContact(contact, own, other);
  }
}

const rainbow = [
  [coral, sun, leaf, water, lilac].map((color, i) => curve(color, 18, arc(0, 0, 200 - 17 * i, 200 - 17 * i, 0, 180))),
  [-166, 166].map(x => [-36, 0, 36].map(dx => disc(x + dx, dx ? -8 : 8, dx ? 56 : 74, white))),
];

/**
 * A wall before the cannon sends the shot back down, through the hole at the drift's foot and under the drift to the
 * calf. The ledge behind the drift's top lacks only a wall at its far end to hold the shot.
 */
export default cannonLevel(
  vantu_kel_level_351,
  {
    backdrop: snow({ variant: 3, time: 'dawn', horizon: -60 }),
    land: { ...glacier, soil: '#B4B4EA' },
    surface: '-360,240 -325,240 -305,-400 -180,-400 -135,-378 190,-235 212,-158 232,-112 360,-110',
    ledges: [
      '-212,-180 -203,-165 -190,-157 -100,-116 -78,-88 -54,-36 -40,-30 -26,-34 95,-135 98,-152 84,-164 -150,-226 -200,-230 -212,-214',
    ],
    pit: '-314,-150 -205,-150 -205,-200 84,-150 232,-112 212,-158 190,-235 -135,-378 -180,-400 -305,-400',
    groundFriction: 0,
    calf: [-242, -400],
    protest: '这儿不准盖墙！去雪堆上盖。',
    cross: [-242, 200],
    rewards: [painting('rainbow', { x: 22, y: 60 }, rainbow)],
    noDraw: {
      areas: ['-600,80 -200,80 -200,-500 -600,-500', '100,45 262,45 262,-500 -199,-500 -199,-190 84,-150 100,-120'],
      signs: '-258,-60 165,-170',
    },
  },
  { at: [190, -110], velocity: [-600, 200], gunner: { animal: 'bear', fur: '#F4F1EA', wears: 'stripedJumper' } },
);

export const solve = [stroke([-160, -155], [-160, 115]), wait(5)];
export const wrong = [stroke([60, -90], [60, 130]), wait(5)];
