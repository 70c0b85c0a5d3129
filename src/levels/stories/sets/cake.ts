/*
 * Draws a strawberry cake on a plate as a vector picture, with a bitten right side when only part
 * of it is left. One outline fills the cake, clips its filling and icing, and is stroked last over
 * them.
 */
import { type Picture, type Place, picture } from '#engine';
import { dot, drawn, inked, plain, stroke, within } from '#puppet';

const TOP = -132;
const PLATE = -16;
const WIDTH = 200;

const berry = (x: number) =>
  inked(
    `M${x} ${TOP + 4}C${x - 26} ${TOP - 14} ${x - 18} ${TOP - 40} ${x} ${TOP - 34}C${x + 18} ${TOP - 40} ${x + 26} ${TOP - 14} ${x} ${TOP + 4}Z`,
    '#EE3B52',
    5,
  ) + stroke(`M${x - 9} ${TOP - 36}L${x} ${TOP - 31}L${x + 9} ${TOP - 36}`, '#5FA83C', 7);

/** The cake from the side, eaten from the right so that the share `left` remains. */
function strawberryCake(left: number): Picture {
  // The box ends 6 below the origin, hence the anchorY of 6 / 190, which sets the drawing's y 0 on
  // the node's position.
  return drawn(`cake ${left}`, [-130, -184, 260, 190], () => {
    // The cake runs from -100 to 100: a share of 0.66 ends at 32, one of 0.33 at -34.
    const edge = left * WIDTH - 100;
    const bite = (PLATE - TOP) / 3;
    const bites = `A${bite / 2} ${bite / 2 + 2} 0 0 0 ${edge} `;
    // Three arcs curving into the cake, each a third of its height of 116, so the last ends
    // exactly on the plate.
    const side = left < 1 ? [1, 2, 3].map(i => `${bites}${TOP + i * bite}`).join('') : `V${PLATE}`;
    const cake = `M-100 ${PLATE}V${TOP + 14}Q-100 ${TOP} -86 ${TOP}H${edge}${side}Z`;
    const drips = [-80, -40, 0, 40, 80].map(x => `Q${x - 14} ${TOP + 58} ${x} ${TOP + 36}T${x + 20} ${TOP + 36}`);
    // A berry stays only if 20 to its right is still cake: two remain at 0.66, one at 0.33.
    const berries = [-72, -24, 24, 72].filter(x => x + 20 < edge || left === 1);
    return (
      inked('M-124-18H124Q118 2 92 2H-92Q-118 2-124-18Z', '#FFFFFF', 6) +
      plain(cake, '#F7C67C') +
      within(
        cake,
        plain(`M-120 ${PLATE - 44}H120V${PLATE - 28}H-120Z`, '#F2637E') +
          inked(`M-110 ${TOP - 10}V${TOP + 36}${drips.join('')}V${TOP - 10}Z`, '#FFF8EC', 5),
      ) +
      stroke(cake, undefined, 6) +
      berries.map(berry).join('') +
      (left < 1 ? [14, 34, 52].map((x, i) => dot(edge + x, PLATE - 4 - (i % 2) * 5, 6, '#F7C67C', 3)).join('') : '')
    );
  });
}

/** A strawberry cake, of which a share is left. */
export const cake = (name: string, place: Place, left = 1) =>
  picture(name, strawberryCake(left), { width: 260, height: 190, anchorY: 6 / 190, ...place });
