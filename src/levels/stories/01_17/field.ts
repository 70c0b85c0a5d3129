/*
 * Draws the things for a picnic in a field: scarecrow, tree, sun, rug, two crows and a melon. Each
 * drawing is made of pieces laid over one another in order, inside a box of left, top, width and
 * height. In the drawings y grows downwards, while the nodes measure anchors from the bottom, and
 * the anchors turn the foot of a drawing into its place.
 */
import { node, type Place, picture } from '#engine';
import { dot, drawn, hatPicture, inked, mirrored, oval, patterned, plain, stroke, tube } from '#puppet';
import { coral, farm, ink, sun, white } from '#scenery';
import { rug } from '../sets/places';

const STRAW = '#F2CF63';
const BARK = '#A9744A';
const FEATHERS = '#4A4757';

/**
 * Later pieces cover earlier ones: the shirt hides the upper end of the pole and the roots of
 * hands and legs, and the head hides those of the hair. The box reaches 20 below the origin, hence
 * the anchor of 20 / 540 in `scarecrow`.
 */
const strawMan = drawn(
  'scarecrow in bow tie',
  [-180, -520, 360, 540],
  () =>
    oval(0, 0, 70, 14, '#49322230') +
    tube('M0-4V-200', 18, BARK, 6) +
    mirrored(inked('M120-326L168-340L152-314L174-302L150-294L164-270L120-284Z', STRAW, 5)) +
    inked('M-56-170L-66-112L-36-134L-22-100L0-132L22-100L36-134L66-112L56-170Z', STRAW, 5) +
    patterned(
      'M-128-336H128V-272H62L70-156H-70L-62-272H-128Z',
      '#6FA8DC',
      stroke('M-130-304H130M-80-240H80M-80-196H80M-96-340V-270M96-340V-270M-36-340V-150M36-340V-150', '#4F86BA', 9),
      6,
    ) +
    inked('M14-226L52-230L54-190L16-186Z', sun, 4) +
    inked('M-50-440L-66-490L-30-468L-18-508L2-472L26-506L32-466L68-486L50-440Z', STRAW, 5) +
    oval(0, -400, 72, 68, '#EAD3A6', 6) +
    mirrored(dot(27, -410, 11, FEATHERS, 3) + dot(48, -386, 10, '#F5A58F') + inked('M0-328L40-348V-308Z', coral, 5)) +
    dot(0, -328, 10, coral, 5) +
    stroke('M-30-374Q0-352 30-374M-18-374L-22-360M0-370V-355M18-374L22-360', ink, 4),
);

/** The scarecrow in his bow tie; his place is the foot of his pole. */
export const scarecrow = (name: string, place: Place, { hasHat = false } = {}) =>
  picture(
    name,
    strawMan,
    { width: 360, height: 540, anchorY: 20 / 540, ...place },
    ...(hasHat ? [picture('hat', hatPicture('straw'), { y: 452, width: 260, height: 200, anchorY: 0.2 })] : []),
  );

/**
 * The box runs from -440 to 280 across and from -800 to 20 down, so the anchor 440 / 720 and 20 /
 * 820 in `field` is the foot of the trunk. The leaves come last and cover the top of it.
 */
const oldTree = drawn(
  'picnic tree',
  [-440, -800, 720, 820],
  () =>
    inked('M-60 0Q-24-200-36-440Q-130-500-262-500Q-274-512-260-522Q-130-536-36-506V-640H56Q40-200 84 0Z', BARK, 6) +
    stroke('M8-80Q20-160 10-240M20-330V-420', '#855733', 6) +
    inked(
      'M-100-570Q-190-600-140-680Q-130-770-30-756Q50-820 130-750Q260-750 240-650Q270-550 140-550Q20-510-100-570Z',
      '#7DBE55',
      6,
    ),
);

/**
 * A node of its own, exported so that it can be used apart from the field. The farm is drawn
 * sunless to avoid a second sun.
 */
export const hotSun = picture('sun', 'sun-plain', { x: -270, y: 350, width: 150, height: 150 });
export const field = node(
  'field',
  {},
  farm({ variant: 1, bare: true, sunless: true }),
  hotSun,
  picture('tree', oldTree, { x: 380, y: -245, width: 720, height: 820, anchorX: 440 / 720, anchorY: 20 / 820 }),
);
export const picnicRug = rug({ x: 20, y: -415, width: 720, height: 150 });

/**
 * Two crows share this body and differ in beak and brow. The beak is drawn before the body, which
 * covers its root. The feet stand near the origin, 10 above the lower edge of a box 140 high,
 * which is about the 0.07 used as anchor.
 */
const bird = (name: string, beak: string, brow: string) =>
  drawn(
    name,
    [-90, -130, 180, 140],
    () =>
      stroke('M-6-24V2H-20M18-24V2H4', '#E0A020', 6) +
      inked(beak, sun, 5) +
      inked('M-54-90Q-52-124-20-124Q6-124 12-92Q40-84 84-88L66-62L80-54Q40-18 0-20Q-54-26-54-90Z', FEATHERS, 6) +
      stroke('M-8-68Q10-36 48-60', '#77738A', 6) +
      dot(-28, -96, 12, white) +
      dot(-32, -94, 5, ink) +
      stroke(brow, ink, 6),
  );
const proud = bird('melon crow', 'M-48-102L-86-86L-48-74Z', 'M-44-104L-16-114');
/**
 * Hidden at first and placed far to the right, at x 640.
 */
export const crow = picture('crow', proud, { x: 640, y: 400, width: 180, height: 140, anchorY: 0.07, active: false });

/** Nobody has thought of a slice for him. */
export const jealousCrow = picture(
  'jealous crow',
  bird('jealous crow', 'M-48-106L-84-112L-54-88L-78-62L-44-70Z', 'M-46-118L-20-108'),
  { x: 160, y: 278, width: 180, height: 140, anchorY: 0.07, active: false },
);

/**
 * The origin is the middle of the melon, so it can be turned or scaled in place. The bare outline
 * comes last to cover the ends of the stripes; at 45 plus half its width of 6 it reaches 48 and
 * fits the box of 50 to each side.
 */
export const wholeMelon = drawn(
  'picnic melon',
  [-50, -70, 100, 140],
  () =>
    stroke('M0-44Q-4-58 10-66', '#3F8F45', 7) +
    dot(0, 0, 45, '#8FD14F') +
    stroke('M0-43V43', '#3F8F45', 9) +
    mirrored(stroke('M10-41Q46 0 10 41', '#3F8F45', 9)) +
    plain('M-32-14Q-28-30-14-34Q-22-24-32-14Z', white) +
    dot(0, 0, 45, 'none', 6),
);
