/*
 * Describes a seaside packing level as data and hands it to `suitcase`, which returns the prefab
 * and the function that lists the winning moves. In `packed` the letter A stands for the first
 * entry of `things`, B for the second and so on, and the plan gives both a thing's size and its
 * place in the solution, so the two lists have to change together. At the end traveller, load and
 * tide each move by their own `movesAtEnd`, with the same 0.8 to keep them in step.
 */
import { node, part, pic, picture } from '#engine';
import { endsUp, movesAtEnd, stepsInFrontOf } from '#finale';
import { friend } from '#puppet';
import { beach, coral, FloatEffect, paint, painting, square, sun, WINDOW, white } from '#scenery';
import { Packing } from './Packing';
import { SHELL, suitcase } from './suitcase';

export class vantu_kel_level_120 extends Packing {}

const { block, bothSides, disc, dome, outlined, row } = paint;

/**
 * The blue domes lie 14 px lower over the white ones, which leaves a rim of foam. At the end the
 * case's middle stands at 180 - 295 = -115 and the top of the water block at -120 - 12 = -132, so
 * the tide, drawn in front, covers the lower part of the boat.
 */
const tide = node(
  'tide',
  { y: -1000 },
  painting(
    'wave',
    {},
    [
      row(10, 150, x => dome(x, 0, 170, 56, white)),
      row(10, 150, x => dome(x, -14, 170, 50, '#6CC6EA')),
      block(0, -900, WINDOW.width, 888, '#6CC6EA'),
    ],
    part(FloatEffect, { reach: 10, seconds: 1 }),
  ),
  picture('fish', 'tropical-fish', square(-240, -190, 150), part(FloatEffect)),
  picture('puffer', 'blowfish', square(240, -350, 150), part(FloatEffect)),
  movesAtEnd({ x: 0, y: -120 }, 0.8),
);

/** The crocodile is dressed for the sea already, and the sea comes to fetch him. His case is the boat. */
const { prefab, moves } = suitcase(vantu_kel_level_120, {
  title: '把去海边的行李装好。',
  backdrop: beach({ variant: 1, horizon: 70, bare: true }),
  traveller: friend(
    'crocodile',
    { animal: 'crocodile', wears: 'beachShirt', hat: 'straw', accessory: 'shades', looks: 'left' },
    { x: 268, y: -28, size: 350 },
    endsUp('laugh', 'sit', pic('tropical-drink')),
    stepsInFrontOf('load'),
    movesAtEnd({ x: 20, y: 30 }, 0.8),
  ),
  centre: { x: -96, y: 180 },
  carrier: [movesAtEnd({ x: 96, y: -295 }, 0.8)],
  finale: [tide],
  mark: { x: 0, y: -330 },
  shell: coral,
  lining: '#5DBFC4',
  lid: outlined(bothSides(block(175, -SHELL.height / 2, 46, SHELL.height, sun)), disc(-35, 35, 200, white)),
  stickers: [
    picture('island', 'desert-island', square(-35, 38, 145)),
    picture('crab', 'crab', { ...square(80, -110, 115), angle: 15 }),
  ],
  things: [
    [pic('umbrella-on-ground'), 114, -258],
    [pic('diving-flipper'), -285, -372],
    [pic('sunglasses'), 171, -87],
    [pic('spiral-shell'), -57, -315],
    [pic('rolled-towel'), -228, -87],
    [pic('flip-flop'), 228, -429],
  ],
  packed: 'AABC AABD EEFF',
});

export default prefab;

/**
 * Drags run in the order of `things`. The umbrella, AA over AA, goes one CELL left of the case's
 * middle and half a CELL above it.
 */
export const solve = moves();
