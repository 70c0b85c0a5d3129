/*
 * Draws the puppet's paws and shoes and the larger props of its scenes, such as a box, a bin and a
 * pillow. Each function passes drawn a name, a frame and a callback that returns the markup. The
 * name includes whatever input changes the drawing, so variants stay apart. Within the markup,
 * later shapes paint over earlier ones.
 */
import type { Color, Picture } from '#engine';
import { ink } from '../scenery/palette';
import { dot, drawn, EDGE, inked, plain, stroke, tube } from './art';

export const pawPicture = (fur: Color): Picture =>
  drawn(`puppet paw ${fur}`, [-32, -32, 64, 64], () => dot(0, 0, 24, fur, EDGE));

/** A shoe that points to the right, drawn around the ankle. */
export const shoePicture = (color: Color): Picture =>
  drawn(`puppet shoe ${color}`, [-44, -36, 108, 72], () => {
    const shoe = 'M-32 22C-36-10-26-24-2-24C22-24 52-8 54 16Q54 26 44 26H-24Q-32 26-32 22Z';
    return inked(shoe, color) + stroke('M-30 14Q10 20 52 12', ink, 5);
  });

/** A cardboard box with eyes in its slit, unless it is empty. */
export const boxPicture = ({ empty = false } = {}): Picture =>
  drawn(empty ? 'empty puppet box' : 'puppet box', [-170, -300, 340, 310], () => {
    // The pupil sits 5 to the right of the eye's middle in both eyes, at -27 and 37, so the pair
    // looks the same way instead of squinting.
    const eye = (x: number) => `<ellipse cx="${x}" cy="-150" rx="17" ry="20" fill="#fff"/>${dot(x + 5, -148, 9, ink)}`;
    // The order matters: the flaps come first so that the box front covers their lower edge, and
    // the slit precedes the eyes that look out of it.
    return (
      inked('M-140-250L-164-286L-20-286L-4-250Z', '#C99A62') +
      inked('M140-250L164-286L20-286L4-250Z', '#C99A62') +
      inked('M-140-250H140V-4H-140Z', '#DDB27A') +
      plain('M-24-246H24V-206Q12-198 0-206Q-12-198-24-206Z', '#F3DDAE') +
      inked('M-74-178H74Q92-178 92-150Q92-122 74-122H-74Q-92-122-92-150Q-92-178-74-178Z', '#3A2A22', 6) +
      (empty ? '' : eye(-32) + eye(32)) +
      stroke('M70-60V-30M58-48L70-60L82-48M102-60V-30M90-48L102-60L114-48', '#A9764A', 6)
    );
  });

/** A clean bin, big enough to walk in. */
export const binPicture = (): Picture =>
  drawn(
    'puppet bin',
    [-160, -420, 320, 380],
    () =>
      inked('M-116-340H116L98-66Q97-52 84-52H-84Q-97-52-98-66Z', '#6FB3A6') +
      stroke('M-56-300L-46-92M0-300V-92M56-300L46-92', '#4E8F83', 12) +
      inked('M-136-364Q0-380 136-364V-336Q0-322-136-336Z', '#8CCBBE') +
      inked('M-30-374V-394H30V-374', '#8CCBBE', 7),
  );

/** The cream of a thrown cake, to cover a face. */
export const creamPicture = (): Picture =>
  drawn(
    'puppet cream',
    [-130, -110, 260, 230],
    () =>
      inked(
        'M-96-30C-116-84-56-100-34-78C-14-108 40-104 48-74C92-92 116-40 92-14C118 14 84 50 62 34C58 62 54 92 42 92C28 92 34 58 24 46C4 62-20 58-30 46C-36 66-44 74-54 70C-64 64-56 44-62 32C-104 40-116-4-96-30Z',
        '#FFF8EC',
        6,
      ) +
      dot(6, -62, 19, '#E2384D', 6) +
      stroke('M6-80Q10-96 24-100', ink, 5) +
      stroke('M-54 4q15-18 30 0M28 4q15-18 30 0', ink, 7) +
      inked('M-14 40Q4 52 22 40V54Q20 70 4 70Q-12 70-14 54Z', '#F2637E', 5),
  );

export const pillowPicture = (): Picture =>
  drawn('puppet pillow', [-95, -95, 190, 190], () =>
    inked('M-86-56Q0-40 86-56Q72 0 86 56Q0 40-86 56Q-72 0-86-56Z', '#FFF1F5'),
  );

/** A candy cane as tall as a figure's chin; its shaft is in the middle. */
export const canePicture = (): Picture =>
  drawn('puppet cane', [-160, -280, 320, 560], () => {
    // Runs up from the foot and over to the right, ending in a short hook at 120, -170. The frame
    // is still even on both sides of 0, which keeps the straight part centred.
    const shaft = 'M0 245V-190C0-266 120-266 120-190V-170';
    // Follows the shaft at the tube's own width of 44, with dashes and gaps of 34, so the white
    // below shows through as every other stripe.
    const stripes = `<path d="${shaft}" fill="none" stroke="#EE3B52" stroke-width="44" stroke-dasharray="34 34"/>`;
    return tube(shaft, 44, '#FFFFFF', 10) + stripes;
  });
