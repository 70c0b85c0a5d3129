import { dot, drawn, mirrored, oval, stroke } from '../puppet/art';
import { coral, ink, white } from '../scenery/palette';

/** A clockwork beetle from above, without its legs and key. */
export const toyBeetle = drawn('toy beetle', [-42, -58, 84, 108], () =>
  [
    mirrored(stroke('M8 -40L18 -52', ink, 5)),
    oval(0, -28, 22, 18, '#6A5A78', 5),
    mirrored(dot(10, -35, 7, white) + dot(10, -37, 3.5, ink)),
    oval(0, 10, 35, 36, coral, 6),
    stroke('M0 -24V44', ink, 4),
    mirrored(dot(18, -4, 6, white) + dot(17, 22, 5, white)),
  ].join(''),
);
