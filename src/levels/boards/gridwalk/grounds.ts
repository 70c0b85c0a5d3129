/*
 * Describes the looks of the boards as plain data, with patterns drawn around the middle of a tile
 * that reaches to about 55 on each side. A pattern is painted in list order, so later art covers
 * earlier art. The helpers must stay above the looks, which call them while the module loads.
 */
import type { BoardLook } from '#gridwalk';
import { paint } from '#scenery';

// What the boards are made of, in the order in which the cow travels.

const { arc, at, block, bothSides, curve, disc, line, oval, row, star } = paint;

/**
 * The art is mirrored, so an offset inside it points outward on both sides: the moon base's disc
 * at x 2 lands at 43 and -43.
 */
const inCorners = (art: paint.Art) => [-40, 38].map(y => bothSides(at(41, y, art)));
/**
 * The blades fan out: one that starts at x 6 ends at 10.8, one at 0 stands upright.
 */
const tuft = row(3, 6, x => line('#8CC95A', 4, x, 0, x * 1.8, 13));

export const turf: BoardLook = {
  tile: '#B9E87C',
  pattern: [at(-38, 30, tuft), at(38, -42, tuft), disc(42, 36, 9, '#FFFFFF')],
  bed: '#B9834F',
  trail: '#FF7F6B',
  bloom: 'cherry-blossom',
};

export const stumps: BoardLook = {
  tile: '#F2D3A0',
  pattern: [28, 45].map(radius => curve('#DDB477', 4, arc(0, 0, radius, radius, 0, 360))),
  bed: '#6FA85A',
  trail: '#F2685C',
  bloom: 'four-leaf-clover',
};

export const jetty: BoardLook = {
  tile: '#FFF3D6',
  pattern: [[-18, 18].map(y => line('#EBD3A4', 4, -55, y, 55, y)), inCorners(disc(0, 0, 7, '#D2B482'))],
  bed: '#4FB6DC',
  trail: '#FF7FA0',
  bloom: 'spiral-shell',
};

export const reef: BoardLook = {
  tile: '#FFD9DF',
  pattern: [disc(-40, 36, 17, '#FFF3F4'), disc(-25, 44, 8, '#FFF3F4'), disc(41, -36, 14, '#F7B9C5')],
  bed: '#E9798F',
  trail: '#2FC4B8',
  bloom: 'tropical-fish',
};

/**
 * Each glint rises as far as it runs, the first one 24 by 24, so all three slant alike.
 */
export const ice: BoardLook = {
  tile: '#D3F0FC',
  pattern: [
    line('#FFFFFF', 7, -46, 18, -22, 42),
    line('#FFFFFF', 4, -46, 36, -40, 42),
    line('#FFFFFF', 4, 28, -42, 46, -24),
  ],
  bed: '#6FAEDD',
  trail: '#F25F6B',
  bloom: 'snowflake',
};

export const mosaic: BoardLook = {
  tile: '#FFF0D0',
  pattern: [at(0, 0, star(0, 0, 104, '#F6DBA8', 8)), inCorners(star(0, 0, 20, '#5CC2BE', 4))],
  bed: '#D3794A',
  trail: '#2DB5B0',
  bloom: 'gem-stone',
};

/**
 * The joints are at 0 in the outer rows and at 34 and -34 in the middle one, staggered like
 * bricks.
 */
export const paving: BoardLook = {
  tile: '#F0B9A0',
  pattern: [
    [-18, 18].map(y => line('#DC9A7E', 4, -55, y, 55, y)),
    line('#DC9A7E', 4, 0, 18, 0, 52),
    line('#DC9A7E', 4, 0, -18, 0, -52),
    bothSides(line('#DC9A7E', 4, 34, -18, 34, 18)),
  ],
  bed: '#8F8BA3',
  trail: '#4FA6EC',
  bloom: 'tulip',
};

/**
 * Both blocks start at -42, so the lighter one, 6 lower, leaves a dark strip along the top;
 * swapped, it would vanish.
 */
export const chocolate: BoardLook = {
  tile: '#A9714B',
  pattern: [block(0, -42, 90, 86, '#94603E', 12), block(0, -42, 90, 80, '#B9825A', 12)],
  bed: '#FFB3C7',
  trail: '#FF8FB1',
  bloom: 'strawberry',
};

export const moonBase: BoardLook = {
  tile: '#E6E8F7',
  pattern: [oval(0, 0, 92, 88, '#D5D8EE'), inCorners(disc(2, 2, 9, '#A6ABD0'))],
  bed: '#5B5794',
  trail: '#35D3A5',
  bloom: 'ringed-planet',
};

export const marble: BoardLook = {
  tile: '#FFF8EE',
  pattern: [paint.polygon('#E9DCF5', 0, 52, 54, 0, 0, -52, -54, 0), inCorners(disc(0, 0, 10, '#F2C75C'))],
  bed: '#8F6BC4',
  trail: '#E8505B',
  bloom: 'rose',
};
