import { type Color, type NodeSpec, node, type Picture, type Place, part, picture, Sprite } from '#engine';
import { rightMark } from '#level';
import {
  type Animal,
  dot,
  drawn,
  eyesPicture,
  FEATURES,
  inked,
  type Mood,
  mouthPicture,
  oval,
  patterned,
  repeated,
  stroke,
  tube,
} from '#puppet';
import { counter, ink } from '#scenery';
import { type Shedding, wipeLayer } from '#wipe';
import { Portrait } from './Portrait';
import { outlineOf, type Patch, placeOver } from './patches';
import { hidden, salonFront, TIP, tool, toolTouchNode } from './salon';

// All that lies on a face is drawn on the grid of the puppets' heads: x from −16 to 16, y down to the chin at 30.

/** One unit of the grid, in px. */
const UNIT = 16;
const VIEW = { size: 40, middle: 16 };
/** The height of the grid's middle in the level. */
export const FACE_Y = 40;
/** The width of an outline, in units. */
export const LINE = 0.4;

/** A point of the grid, seen from the middle of the face. */
export const onFace = (x: number, y: number) => ({ x: x * UNIT, y: (VIEW.middle - y) * UNIT });

export function faceArt(name: string, markup: string, place: Place = {}) {
  const { size, middle } = VIEW;
  const art = drawn(`salon ${name}`, [-size / 2, middle - size / 2, size, size], () => markup);
  return picture(name, art, { width: size * UNIT, height: size * UNIT, ...place });
}

/** A heap of round lumps with one outline, which covers a patch: foam, mud, wool. */
export function lumps([x, y, radiusX, radiusY]: Patch, color: string, edge: string = ink, size = 1.5) {
  const count = Math.round((2.2 * (radiusX + radiusY)) / size);
  const ring = (more: number, fill: string) =>
    repeated(count, i => {
      const turn = (2 * Math.PI * i) / count;
      return dot(x + radiusX * Math.sin(turn), y - radiusY * Math.cos(turn), size * (i % 3 ? 0.85 : 1.2) + more, fill);
    });
  return ring(LINE, edge) + ring(0, color) + oval(x, y, radiusX, radiusY, color);
}

/** Copies of a small drawing, spread evenly over a patch. */
export const strewn = ([x, y, radiusX, radiusY]: Patch, count: number, markup: string) =>
  repeated(count, i => {
    const [reach, turn] = [Math.sqrt((i + 0.5) / count), i * 2.4];
    const at = `${x + radiusX * reach * Math.cos(turn)} ${y + radiusY * reach * Math.sin(turn)}`;
    return `<g transform="translate(${at}) rotate(${((i * 47) % 70) - 35})">${markup}</g>`;
  });

export const suds = (patch: Patch) =>
  lumps(patch, '#FFFFFF', '#7CC4E8', 1.3) + strewn(patch, 7, stroke('M-.7 0A.7.7 0 1 1 0 .7', '#A9DBF3', 0.3));

/** Cuts round holes into a drawing, for the eyes to look through. */
export const withEyeHoles = ({ eyes }: Animal, markup: string) =>
  `<mask id="holes">${dot(0, 16, 40, '#fff') + dot(-4.6, eyes, 2.9, '#000') + dot(4.6, eyes, 2.9, '#000')}</mask><g mask="url(#holes)">${markup}</g>`;

export const dashed = (name: string, patches: readonly Patch[], place: Place) => {
  const rings = patches.map(([x, y, radiusX, radiusY]) => oval(x, y, radiusX + 1.6, radiusY + 1.6, 'none')).join('');
  const dashes = (color: string, width: number) =>
    `<g stroke="${color}" stroke-width="${width}" stroke-dasharray="1.1 1.3" stroke-linecap="round">${rings}</g>`;
  return faceArt(name, dashes(ink, 0.7) + dashes('#FFE14D', 0.4), place);
};

export interface WipeStep {
  tool: Picture;
  /** The layer, and the patches of it that count. */
  art: string;
  patches: Patch[];
  threshold: number;
  sheds: Shedding;
  /** The layer shows only later. */
  isHidden?: boolean;
}

interface Facial {
  levelID: number;
  room: NodeSpec;
  animal: Animal;
  mood: Mood;
  cape: Color;
  steps: WipeStep[];
  /** The icons of the bar's steps before and after the wiping. With one before it, tool 0 comes in later. */
  before?: Picture;
  after?: Picture;
  /** What lies on the head, from back to front, given the layers and the eyes. The mouth lies over all. */
  stack(layers: NodeSpec[], eyes: NodeSpec): NodeSpec[];
}

const capePicture = (color: Color) =>
  drawn(
    `salon cape ${color}`,
    [-330, 0, 660, 260],
    () =>
      patterned(
        'M-110 10H110Q270 50 320 256H-320Q-270 50-110 10Z',
        color,
        repeated(24, i =>
          dot(-300 + (i % 8) * 84 + (Math.floor(i / 8) % 2) * 42, 80 + Math.floor(i / 8) * 56, 11, '#FFFFFF88'),
        ),
      ) + tube('M-120 24Q0 110 120 24', 30, '#FFFFFF'),
  );

/** The scene of a face-care level. `back` goes before the tools of a first stage, `front` after them. */
export function facial({ levelID, room, animal, mood, cape, steps, before, after, stack }: Facial) {
  const feature = (y: number, { width, height }: typeof FEATURES.eyes) => ({
    ...onFace(0, y),
    width: width * UNIT,
    height: height * UNIT,
  });
  const eye = (name: string, shows: Picture, share: number, place: Place = {}) =>
    node(name, { ...feature(animal.eyes, FEATURES.eyes), ...place }, part(Sprite, { picture: shows, cut: 'x', share }));
  const leftEye = eye('left eye', eyesPicture('open'), 0.5);
  const isOneEyeShut = steps.length > 3;
  const rightEye = eye('right eye', eyesPicture('open'), -0.5, { active: !isOneEyeShut });
  const shutEye = eye('shut eye', eyesPicture('tight'), -0.5, { active: isOneEyeShut });
  const mouth = picture('mouth', mouthPicture('smile'), feature(animal.mouth, FEATURES.mouth));

  const inPx = steps.map(({ patches }) =>
    patches.map(([x, y, radiusX, radiusY]): Patch => [onFace(x, y).x, onFace(x, y).y, radiusX * UNIT, radiusY * UNIT]),
  );
  const items = steps.map((step, i) =>
    tool(
      `tool ${i}`,
      i || before ? hidden : {},
      node('working part', { ...TIP, width: 80, height: 80 }),
      picture('look', step.tool),
    ),
  );
  const daubs = steps.map(({ art, sheds, isHidden }, i) =>
    wipeLayer(
      `layer ${i}`,
      faceArt(`${animal.name} layer ${i}`, art),
      { outline: outlineOf(inPx[i]!), offsetNode: items[i]!, sheds },
      { active: !isHidden },
    ),
  );
  const outlines = steps.map(({ patches }, i) =>
    dashed(`${animal.name} outline ${i}`, patches, i || before ? hidden : {}),
  );
  const shadowRoot = node('outlines', {}, ...outlines);
  const customer = node(
    'customer',
    { y: FACE_Y },
    part(Portrait, { eyes: [leftEye, rightEye], mouth, mood }),
    picture('cape', capePicture(cape), { ...onFace(0, 27), anchorY: 1 }),
    faceArt(`${animal.name} head`, animal.draw(animal.fur)),
    ...stack(daubs, node('eyes', {}, leftEye, rightEye, shutEye)),
    mouth,
    ...(isOneEyeShut ? [shadowRoot] : []),
    ...inPx.map((patches, i) => node(`area ${i}`, placeOver(patches))),
  );
  const icons = [before, ...steps.map(step => step.tool), after].filter(icon => icon !== undefined);
  const { fields, nodes, progressSprite } = salonFront(icons, { x: -90, y: -60 });
  const thresholds = steps.map(step => step.threshold);
  return {
    fields: { ...fields, levelID, customer, daubs, items, thresholds, daubOffset: steps.map(() => TIP) },
    outlined: { shadowRoot, rightEye, daub1_bg: shutEye },
    progBar: progressSprite,
    back: [room, customer, counter({ y: -330, depth: 170 }), toolTouchNode()],
    front: [...items, ...nodes, rightMark({ x: 230, y: -300 })],
  };
}

export const leaf = (color: string) => inked('M-1.3 0Q0-1.3 1.3 0Q0 1.3-1.3 0Z', color, 0.25);
