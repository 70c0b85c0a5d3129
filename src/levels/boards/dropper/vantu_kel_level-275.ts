/*
 * Builds a four-region picture from the back forwards: cloud, woods, lake, then the boat. The
 * otter and the rod come before the hull because it has to cover them: its top edge lies near -88,
 * while the otter reaches down to about -104 and the rod starts at -90. The lake follows the woods
 * for the same reason, as the trees' shape runs on below the shore.
 */
import { picture } from '#engine';
import { animals, headPicture } from '#puppet';
import { ink, paint, park, white } from '#scenery';
import { atLast, region, still, stuckOn } from './layers';
import { Studio, studio, taps } from './Studio';
import { backcloth, below, fish, inked, outline, pen, scattered, sunshine, wavelet } from './sketching';
import { inPond } from './stands';

export class vantu_kel_level_275 extends Studio {}

const { at, disc, row } = paint;

/**
 * Returns a piece of path, not a whole one: it starts with L and needs a path already begun. With
 * top 170 at x -216 it runs from the base at -270, 60 to shoulders at height 112 and the tip at
 * 170. It stops at the right shoulder, and the next fir's first point, 108 further on, closes the
 * slope at the shared base. A top of 118 or less would sink the shoulders to the base line.
 */
const fir = (x: number, top: number) =>
  `L${x - 54} 60L${x - 24} ${top - 58}L${x - 38} ${top - 58}L${x} ${top}L${x + 38} ${top - 58}L${x + 24} ${top - 58}`;

/** An angler's boat on a lake in the woods, below a cloud in the evening sun. */
export default studio(vantu_kel_level_275, {
  startOrder: [3, 2, 0, 1],
  colors: ['#64D2FA', '#8C281E', '#AAFFFF', '#32965A'],
  place: park({ variant: 1, bare: true }),
  stand: inPond,
  frame: '#E7C193',
  painter: { animal: 'frog', wears: 'raincoat', hat: 'flat' },
  photo: true,
  layers: [
    still(backcloth('#FFD3A0')),
    atLast(215, 225, at(0, 0, sunshine, 0.8)),
    region(
      2,
      [-10, 200],
      [
        outline(
          'M-250 50C-262 165 -215 195 -178 175C-170 240 -95 252 -62 215C-30 268 55 262 74 208C110 232 172 215 160 168C208 172 225 120 225 50',
        ),
      ],
      shade => pen(shade, 8, 'M-178 175Q-158 160 -146 172', 'M-62 215Q-36 196 -18 212', 'M74 208Q96 186 112 198'),
    ),
    region(
      3,
      [-180, 45],
      [below(`M-270 60${[-216, -108, 0, 108, 216].map((x, i) => fir(x, i % 2 ? 135 : 170)).join('')}L270 60`)],
      shade =>
        row(5, 108, x =>
          [0, 1].map(i => pen(shade, 7, `M${x - 28} ${22 + i * 42}L${x} ${46 + i * 42}L${x + 28} ${22 + i * 42}`)),
        ),
    ),
    region(0, [-150, -225], [below('M-270 -5Q0 -25 270 -5')], shade =>
      scattered(wavelet(shade), -210, -50, 205, -55, -215, -180, -90, -235, 60, -245, 190, -205),
    ),
    stuckOn(picture('angler', headPicture(animals.otter, 'happy'), { x: -20, y: -42, width: 125, height: 125 })),
    still(pen(ink, 6, 'M40 -90L175 20'), pen(white, 3, 'M175 20L222 -115'), inked(disc(223, -120, 16, '#FF7F6B'))),
    region(1, [0, -135], [outline('M-180 -72Q0 -105 180 -72Q160 -185 90 -188L-90 -188Q-160 -185 -180 -72')], shade =>
      pen(shade, 7, 'M-180 -88Q0 -121 180 -88', 'M-180 -120Q0 -153 180 -120', 'M-180 -150Q0 -183 180 -150'),
    ),
    atLast(195, -175, at(0, 0, fish('#FFCB45'), 0.9, 65)),
    atLast(-190, -215, at(0, 0, fish('#FF9F5A'), 0.9, 25)),
  ],
});

/**
 * The four colours form one ring, so three paints are held at once. From [3, 2, 0, 1], taps 0, 1
 * and 2 lift 3, 2 and 0; 0 and 2 then take 0 and 2. Tap 3 lifts 1, which goes to region 1, and 3
 * comes home last.
 */
export const solve = taps(0, 1, 2, 0, 2, 3, 1, 3);
export { wrong } from './Studio';
