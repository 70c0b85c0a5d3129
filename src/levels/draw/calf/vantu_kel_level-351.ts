import { coral, leaf, lilac, paint, painting, snow, sun, water, white } from '#scenery';
import { stroke, wait } from '#solving';
import { CannonRescue, cannonLevel } from './kit/cannons';
import { glacier } from './kit/lands';

const { arc, curve, disc } = paint;

export class vantu_kel_level_351 extends CannonRescue {}

const rainbow = [
  [coral, sun, leaf, water, lilac].map((color, i) => curve(color, 18, arc(0, 0, 200 - 17 * i, 200 - 17 * i, 0, 180))),
  [-166, 166].map(x => [-36, 0, 36].map(dx => disc(x + dx, dx ? -8 : 8, dx ? 56 : 74, white))),
];

/**
 * Whatever stops the shot over the snowdrift sends it back down, through the hole at its foot and under the drift to the
 * calf: the wall belongs into that hole.
 */
export default cannonLevel(
  vantu_kel_level_351,
  {
    backdrop: snow({ variant: 3, time: 'dawn', horizon: -60 }),
    land: { ...glacier, soil: '#B4B4EA' },
    surface: '-360,240 -325,240 -305,-400 -180,-400 -135,-378 155,-235 170,-158 248,-110 360,-110',
    ledges: ['-150,-62 -92,0 -78,0 90,-133 92,-150 78,-162 -90,-115 -135,-100 -152,-80'],
    pit: '-146,-70 80,-140 248,-110 170,-158 155,-235 -146,-385',
    groundFriction: 0,
    calf: [-242, -400],
    protest: '这儿不准盖墙！去雪堆上盖。',
    passed: '上头不通，它走地道！',
    rewards: [painting('rainbow', { x: 22, y: 60 }, rainbow)],
    noDraw: {
      areas: [
        '-600,300 -75,300 -75,-80 65,-145 65,-500 -600,-500',
        '146,300 600,300 600,-500 130,-500 130,-25 146,-25',
      ],
      signs: '265,240 -70,-210',
    },
  },
  { at: [190, -110], velocity: [-600, 200], gunner: { animal: 'bear', fur: '#F4F1EA', wears: 'stripedJumper' } },
);

export const solve = [stroke([106, -235], [106, 130]), wait(5)];
export const wrong = [stroke([0, -100], [0, 130]), wait(5)];
