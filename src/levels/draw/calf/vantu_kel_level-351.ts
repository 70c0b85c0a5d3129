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

/** A wall in mid-air stops the shot, which then slides on down the slope: the wall must reach the ground. */
export default cannonLevel(
  vantu_kel_level_351,
  {
    backdrop: snow({ variant: 3, time: 'dawn', horizon: -60 }),
    land: { ...glacier, soil: '#B4B4EA' },
    surface: '-360,240 -340,240 -325,-330 -200,-330 215,-110 360,-110',
    groundFriction: 0,
    calf: [-262, -330],
    protest: '这儿不准盖墙！去坡上盖。',
    passed: '有缝！它溜过去了。',
    rewards: [painting('rainbow', { x: 22, y: 60 }, rainbow)],
    noDraw: { areas: ['-600,-400 -190,300', '110,-400 600,300'], signs: '170,240' },
  },
  { at: [190, -110], velocity: [-600, 200], gunner: { animal: 'bear', fur: '#F4F1EA', wears: 'stripedJumper' } },
);

export const solve = [stroke([0, -234], [0, 130]), wait(5)];
export const wrong = [stroke([0, -50], [0, 120]), wait(5)];
