/*
 * Builds a beach search of a duck through one lens, without furniture or a layout of its own. A
 * thing may be a drawing made here instead of a `pic`: the pie is `things[0]`, the one that
 * `takes: 0` refers to.
 */
import { pic } from '#engine';
import { animals, dot, drawn, inked, stroke } from '#puppet';
import { beach, blue } from '#scenery';
import { findAll, oneLens } from './kit/oneLens';

/**
 * Here y grows downwards, unlike in `paint`. The order of the strings is the order of drawing: the
 * cream comes after the tin and the cherry, so it laps over the rim, 22 against 18, and over the
 * cherry's foot.
 */
const creamPie = drawn('cream pie', [-65, -65, 130, 130], () =>
  [
    inked('M-60 18H60L44 42H-44Z', '#DDA055'),
    stroke('M-30 26L-26 36M-10 26V36M10 26V36M30 26L26 36', '#B9793A', 5),
    dot(0, -32, 12, '#E8454F', 5),
    inked('M-54 22C-68 14 -60 -6 -42 -4C-38 -22 -14 -28 0 -20C14 -28 38 -22 42 -4C60 -6 68 14 54 22Z', '#FFF8EA'),
    stroke('M-24 -4Q-12 -12 0 -6M10 8Q22 0 32 6', '#EBD9BC', 5),
  ].join(''),
);

/** Boarding the ferry. The sailor eats the evidence. */
export default oneLens({
  place: beach({ variant: 1 }),
  side: 1,
  suspect: {
    animal: animals.duck,
    hat: 'straw',
    calm: 'whistle',
    wears: 'vest',
    color: '#FF8A3D',
    second: '#5FA8D8',
    shoes: '#FFCB45',
  },
  says: ['我不会游泳！', '这是防晒霜。', '船漏水时用的。', '我的叫声太小。'],
  things: [
    [creamPie, -90, 105],
    [pic('sponge'), -30, -110],
    [pic('postal-horn'), 130, -165],
  ],
  emptyPockets: [[100, 60]],
  boxes: blue,
  bystander: { animal: 'tortoise', wears: 'sailor' },
  stirs: ['yum', 'laugh', 'surprise'],
  ending: { feels: 'chew', does: 'eat', takes: 0 },
});

export const solve = findAll();
