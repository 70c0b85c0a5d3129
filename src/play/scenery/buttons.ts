import {
  Button,
  type Color,
  Layout,
  label,
  type Node,
  type NodeSpec,
  node,
  type PartSpec,
  type Picture,
  type Place,
  part,
  pic,
  picture,
  Shape,
  shape,
} from '#engine';
import { Shrinks } from '../../frame/fit/Shrinks';
import { ink, sun, white } from './palette';

/** How far a button stands out, and sinks when it is pressed. */
const DEPTH = 10;

type Inside = NodeSpec | PartSpec;
interface Look {
  fill?: Color;
  radius?: number;
}

const isPart = (thing: Inside): thing is PartSpec => 'type' in thing;

/**
 * A button with any content, whose face sinks when it is pressed. A screen binds its handler to the button's name; a
 * level lists `clicks(Script, 'onPress')` among the content. Other components go on the button's own node.
 */
export function pressable(name: string, place: Place, { fill = white, radius }: Look, ...inside: Inside[]): NodeSpec {
  const { width = 100, height = 100 } = place;
  const size = { width, height };
  const round = radius ?? height / 2;
  const face = shape(`${name}Face`, size, { fill, line: ink, radius: round }, ...inside.filter(i => !isPart(i)));
  const parts = inside.filter(isPart);
  const clicked = parts.find(piece => piece.type === Button);
  return node(
    name,
    { ...place, ...size },
    ...parts.filter(piece => piece !== clicked),
    part(Button, { ...clicked?.fields, face, sink: DEPTH }),
    shape('_edge', { ...size, y: -DEPTH }, { fill: ink, radius: round }),
    face,
  );
}

/** Colours the face of a button. */
export const fillButton = (button: Node, fill: Color) => void (button.get(Button)!.face!.get(Shape)!.fill = fill);

interface Words extends Look {
  icon?: Picture;
  /** The font size. */
  size?: number;
}

/** A pill with words, and perhaps a picture before them. The label bears the button's name and "Text". */
export function pill(name: string, words: string, place: Place, look: Words = {}, ...inside: Inside[]): NodeSpec {
  const { icon, size = 42 } = look;
  const { width = 260, height = 100 } = place;
  const side = height * 0.6;
  return pressable(
    name,
    { ...place, width, height },
    look,
    node(
      `${name}Words`,
      {},
      part(Layout, { gapX: 10 }),
      part(Shrinks, { room: width - 30 }),
      ...(icon ? [picture(`${name}Icon`, icon, { width: side, height: side })] : []),
      label(`${name}Text`, words, {}, { size }),
    ),
    ...inside,
  );
}

/** The one main action of a screen. */
export const mainPill = (name: string, words: string, place: Place, look: Words = {}, ...inside: Inside[]) =>
  pill(name, words, place, { fill: sun, size: 48, ...look }, ...inside);

/** A circle with a picture. */
export const roundButton = (name: string, icon: Picture, place: Place, ...inside: Inside[]): NodeSpec => {
  const { width = 88 } = place;
  const side = width * 0.56;
  return pressable(
    name,
    { ...place, width, height: width },
    {},
    picture(`${name}Icon`, icon, { width: side, height: side }),
    ...inside,
  );
};

/** A square key with a digit or a sign, for keypads and answers. The label bears the key's name and "Text". */
export const keyButton = (name: string, sign: string | number, place: Place, look: Words = {}, ...inside: Inside[]) =>
  pressable(name, place, { radius: 26, ...look }, label(`${name}Text`, sign, {}, { size: look.size ?? 54 }), ...inside);

/** Leaves a popup; it stands at the panel's upper right corner. */
export const closeButton = (place: Place, name = 'btnClose') => roundButton(name, pic('cross-mark'), place);
