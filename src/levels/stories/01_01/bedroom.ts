/*
 * Builds a bedroom twice, once as the naked eye sees it and once as a lens shows it, together with
 * the signs for its two clues. The two scenes share walls, painting, carpet, lamp and the places
 * of sock and mug, so what the lens shows lines up with the room; the close-up adds small secrets
 * such as the raccoon under the bed. The close-up sits enlarged in a round mask that starts
 * inactive. Guides, rings, tips and checks keep one order, sock before mug.
 */
import { foundRing } from '#clues';
import { type Color, type NodeSpec, node, type Picture, type Point, pic, picture, shape } from '#engine';
import { roundMask } from '#lens';
import { animals, friend, tailPicture } from '#puppet';
import { beckoning, guideHand, ink, square, sun, swaying, white } from '#scenery';
import { board, CEILING, ceiling, panes, place, rug } from '../sets/places';
import { crumb } from '../sets/props';

const wood = '#C98A55';

/** The bed seen from its foot, with what is hidden under it. */
const bed = (name: string, under: Color, ...hidden: NodeSpec[]) =>
  node(
    name,
    {},
    board('headboard', { y: -110, width: 300, height: 230 }, wood),
    shape('pillow', { y: -88, width: 220, height: 110 }, { fill: white, line: ink, radius: 40 }),
    shape('under', { y: -318, width: 270, height: 116 }, { fill: under }),
    ...hidden,
    ...[-132, 132].map(x => board(`leg ${x}`, { x, y: -322, width: 34, height: 116 }, wood)),
    shape('blanket', { y: -196, width: 304, height: 150 }, { fill: '#8FB8F0', line: ink, radius: 34 }),
    shape('sheet', { y: -138, width: 304, height: 44 }, { fill: white, line: ink, radius: 20 }),
  );
/** Swipe lies so near to his tail that a lens on either finds him. */
export const HIDEOUT = { x: 44, y: -314 };
/**
 * About 64 px from the tail's place at (88, -360), and shown in the close-up's bed alone.
 */
const giggler = picture('giggler', 'raccoon', square(HIDEOUT.x, HIDEOUT.y, 104));
/** Swipe's tail, which sticks out from under the bed. */
export const tail = picture(
  'tail',
  tailPicture(animals.raccoon),
  { x: 88, y: -360, scaleX: -0.56, scaleY: 0.56, anchorX: 0.85, anchorY: 0.26 },
  swaying(9, 1.1),
);

/**
 * The tail is drawn after the dark space but before legs and blanket, so these cover its inner
 * end.
 */
export const darkBed = bed('bed', '#4A3226', tail);

/** Clear of the signs beside both heads. */
const SOCK = { x: -12, y: 62 };
const MUG = { x: 46, y: -110 };
/**
 * The fill is partly transparent, so the clue shows through it.
 */
const spotlight = (name: string, { x, y }: Point) =>
  shape(name, square(x, y, 170), { form: 'circle', fill: '#FFF3A650', line: sun, lineWidth: 10 }, beckoning());
export const guide1 = spotlight('guide1', SOCK);
export const guide2 = spotlight('guide2', MUG);
/**
 * Shares SOCK with its guide, its ring and its copy in the close-up; moving one alone would pull
 * them apart.
 */
export const panties = picture('panties', 'spotted-sock', square(SOCK.x, SOCK.y, 120));
export const lipPrint = picture('lipPrint', 'cream-mug', square(MUG.x, MUG.y, 115));
/**
 * Corners of the lampshade. It is drawn last in the lamp and hides the bulb above y 100, leaving
 * the lower part from 66 in sight.
 */
const shade = [
  { x: -104, y: 100 },
  { x: 104, y: 100 },
  { x: 52, y: 186 },
  { x: -52, y: 186 },
];
export const plate = shape(
  'plate',
  { x: -130, y: -462, width: 170, height: 60 },
  { form: 'circle', fill: white, line: ink },
  crumb(-34, -4),
  crumb(-4, 8),
  crumb(28, -2),
);
/**
 * The cord is anchored at its lower end, so the length CEILING - 150 takes it up to the ceiling.
 */
const lamp = [
  shape('cord', { y: 150, width: 8, height: CEILING - 150, anchorY: 0 }, { fill: ink }),
  shape('bulb', { y: 96, width: 60, height: 60 }, { form: 'circle', fill: white, line: ink }),
  shape('shade', {}, { form: 'polygon', points: shade, fill: sun, line: ink }),
];
const walls = { wall: '#F4D7E3', stripes: '#F0CBDB', floor: '#C58B5E' } as const;
/**
 * The window stays the same and the sky is passed in, so the sun can put on glasses under the
 * lens.
 */
const view = (sky: NodeSpec) => panes({ x: -240, y: 215, width: 190, height: 220 }, sky);
const painting = picture('painting', 'framed-picture', square(245, 215, 180));
const carpet = rug({ y: -420, width: 700, height: 170 }, '#8FC9B5');
export const room = place(
  'room',
  walls,
  view(picture('sun', 'sun', square(30, 20, 90))),
  painting,
  ceiling(),
  carpet,
  darkBed,
  ...lamp,
  panties,
  lipPrint,
  plate,
);

// ---- the same under the lens, with all that is too small for the naked eye

const ZOOM = 1.5;
/**
 * Keeps the room's coordinates, or the lens would show things beside their places. The swimmer is
 * drawn before the mug and spans y -76 to -20, while the mug ends at -52.5, so its upper part
 * looks over the rim. Here an ant replaces the crumbs on the plate.
 */
export const closeUp = place(
  'close-up',
  walls,
  view(picture('cool sun', 'smiling-face-with-sunglasses', square(30, 20, 90))),
  painting,
  picture('self-portrait', 'raccoon', square(238, 190, 56)),
  carpet,
  bed('lit bed', '#FFE9A8', giggler),
  ...lamp,
  picture('sock', 'spotted-sock', square(SOCK.x, SOCK.y, 120)),
  picture('swimmer', 'mouse-face', square(MUG.x - 14, MUG.y + 62, 56)),
  picture('mug', 'cream-mug', square(MUG.x, MUG.y, 115)),
  shape('plate', { x: -130, y: -462, width: 170, height: 60 }, { form: 'circle', fill: white, line: ink }),
  picture('ant', 'ant', square(-130, -450, 60)),
  friend('big Minnow', { animal: 'cat', wears: 'hoodie', feels: 'think' }, { x: -240, y: -400, size: 516 }),
  friend(
    'big Fibs',
    { animal: 'fox', wears: 'waistcoat', accessory: 'crumbs', feels: 'afraid', looks: 'left' },
    { x: 240, y: -400, size: 516 },
  ),
);
/**
 * Enlarging also moves things away from the origin: the giggler at (44, -314) lands at (66, -471)
 * in the mask. The zoom node therefore has to shift against the mask as the lens moves.
 */
export const bedMask = roundMask('bedMask', 90, { active: false }, node('zoom', { scale: ZOOM }, closeUp));

// ---- the clues

export const rings = [foundRing('ring 1', SOCK), foundRing('ring 2', MUG)];
/**
 * Question mark and clue lie on the same spot, and the clue is inactive until it replaces the
 * mark.
 */
const tip = (name: string, shows: Picture, x: number) =>
  shape(
    name,
    square(x, 362, 100),
    { form: 'circle', fill: white, line: ink },
    picture('unknown', 'white-question-mark', square(0, 0, 60)),
    picture('clue', shows, { ...square(0, 0, 66), active: false }),
  );
export const tips = [tip('tip 1', pic('spotted-sock'), -70), tip('tip 2', pic('cream-mug'), 70)];
/**
 * Set 42 px right of the tips' middles and 24 px lower, at x -28 and 112.
 */
export const checks = [-70, 70].map((x, i) => picture(`check ${i + 1}`, 'mark-right', square(x + 42, 338, 50)));
/**
 * Points at the sock, the first of the two clues.
 */
export const imgGuide = guideHand('imgGuide', SOCK);
