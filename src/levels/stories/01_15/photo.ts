import { node, shape } from '#engine';
import { guideHand, white } from '#scenery';
import { cameraFlash } from '#story';

/** The corners of the viewfinder. */
export const corners = [
  [-1, 1],
  [1, 1],
  [1, -1],
  [-1, -1],
].map(([x, y]) => {
  const points = [
    { x: -70 * x!, y: 0 },
    { x: 0, y: 0 },
    { x: 0, y: -70 * y! },
  ];
  return shape(
    `corner ${x} ${y}`,
    { x: 340 * x!, y: y! > 0 ? 390 : -490 },
    { form: 'line', points, line: white, lineWidth: 14 },
  );
});

/** How far left of Radish Pokey belongs, and her own x. */
export const SIDE = 150;
export const COUPLE = 225;
/** Small enough to stand that close without hiding each other. */
export const IN_PHOTO = { size: 0.8 };
export const ghost = node(
  'ghost',
  { x: COUPLE - SIDE, y: -400, opacity: 150, scale: IN_PHOTO.size },
  shape('body', { y: 160, width: 150, height: 300 }, { fill: white, radius: 60 }),
  shape('head', { y: 390, width: 200, height: 210 }, { fill: white, radius: 100 }),
);
export const g3_guide = guideHand('guide pokey', { x: -240, y: -190 }, [COUPLE - SIDE + 250, 0]);
export const flash = cameraFlash();
