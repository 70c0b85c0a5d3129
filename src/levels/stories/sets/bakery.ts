/*
 * Builds a bakery front from plain shapes, measured upwards from the middle of its foot. The `lit`
 * flag changes the fills of wall, shop window and door pane together. Extra nodes go in after the
 * door but before awning and sign, which therefore lie over them.
 */
import { type NodeSpec, node, type Picture, type Place, pic, picture, shape } from '#engine';
import { cream, ink, white } from '#scenery';
import { awning, board } from './places';
import { knob } from './props';

/**
 * The y is a picture's middle and the size serves as both width and height, so a new size needs a
 * new y. The pretzel's lower edge is at 60 - 45 = 15, just on top of the lower plank, 8 + 7.
 */
const goods: [icon: Picture, x: number, y: number, size: number][] = [
  [pic('shortcake'), -80, 215, 110],
  [pic('cupcake'), 10, 218, 105],
  [pic('pie'), 92, 214, 100],
  [pic('baguette-bread'), -75, 62, 115],
  [pic('croissant'), 20, 62, 110],
  [pic('pretzel'), 100, 60, 90],
];
const plank = (y: number) => shape(`plank ${y}`, { x: 5, y, width: 300, height: 14 }, { fill: '#D9995F' });

/** Bun's bakery from the street. `where` is the middle of its foot; `more` is drawn on its wall. */
export const bakery = (where: Place = {}, { lit = false } = {}, ...more: NodeSpec[]) =>
  node(
    'bakery',
    { y: -230, ...where },
    shape('wall', { y: -3, width: 660, height: 590, anchorY: 0 }, { fill: lit ? '#F0C89B' : '#FFE2B3', line: ink }),
    shape(
      'shop window',
      { x: -120, y: 5, width: 330, height: 350, anchorY: 0 },
      { fill: lit ? '#FFE680' : cream, line: ink, radius: 18 },
      plank(160),
      plank(8),
      ...goods.map(([icon, x, y, width]) => picture(icon.name, icon, { x, y, width, height: width })),
    ),
    board(
      'door',
      { x: 190, y: -3, width: 190, height: 400, anchorY: 0 },
      '#5BB4E0',
      shape('pane', { y: 280, width: 120, height: 150 }, { fill: lit ? '#FFE680' : '#D9F1FA', line: ink, radius: 16 }),
      knob(-68, 160, 28),
    ),
    ...more,
    awning({ y: 450, width: 690, height: 120 }),
    shape(
      'sign',
      { y: 580, width: 200, height: 120 },
      { form: 'circle', fill: white, line: ink },
      picture('croissant', 'croissant', { width: 96, height: 96 }),
    ),
  );
