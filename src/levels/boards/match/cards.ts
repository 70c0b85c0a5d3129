import { type Color, Mask, type NodeSpec, node, type PartSpec, type Picture, type Place, part, picture } from '#engine';
import { type FriendLook, friend } from '#puppet';
import { paint, square, white } from '#scenery';

const { block, disc, lighter, outlined } = paint;

/** Frames are painted around their middle, about this wide and high. */
export const CARD = 190;
/** Where a frame for a `bust` has its sill. */
export const SILL = -78;

/** Where somebody stands whom no line and no words of a card can reach. */
export const BELOW_COLUMNS = { x: -95, y: -480, size: 188 };

/** A picture on a card, or in a winning picture. */
export const thing = (shows: Picture, size = 140, place: Place = {}, ...inside: PartSpec[]) =>
  picture('thing', shows, { ...square(0, 0, size), ...place }, ...inside);

/** A figure from the chest up, behind the sill of its frame; a short one stands lower. */
export const bust = (look: FriendLook, x = 0, lower = 0): NodeSpec =>
  node(
    'bust',
    { y: SILL, width: 300, height: 260, anchorY: 0 },
    part(Mask),
    friend('figure', { ...look, shadow: false }, { x, y: -88 - lower, size: 262 }),
  );

/** Whoever stood beside the cards comes back at the win, in front of the winning pictures. */
export const hostAgain = (x: number, look: FriendLook) =>
  node('host again', { x, y: -488, active: false }, friend('figure', look, { size: 240 }));

export const tile = (rim: Color, inside = lighter(rim, 0.75)) => [
  outlined(block(0, -93, 186, 186, rim, 30)),
  block(0, SILL, 156, 156, inside, 18),
];

export const plate = (rim: Color, inside = white) => [outlined(disc(0, 0, 194, rim)), disc(0, 0, 158, inside)];
