import {
  Button,
  type Color,
  InputBlocker,
  instantiate,
  Layout,
  label,
  type Node,
  type NodeSpec,
  node,
  type PartSpec,
  type Picture,
  type Place,
  Prefab,
  part,
  pic,
  picture,
  RichText,
  ScrollView,
  type Size,
  shape,
} from '#engine';
import { closeButton, fillButton, ink, leaf, pill, white } from '#scenery';
import { Shrinks } from '../../frame/fit/Shrinks';
import { RecycleScroll } from '../../frame/list/RecycleScroll';
import { panel } from '../../screens/parts/panel';

export const GOLD = pic('money-bag');
export const VIDEO = pic('clapper-board');
/** What is locked or switched off. */
export const GREY: Color = '#DDD5C8';
/** Text that only explains. */
export const FAINT: Color = '#8A705C';

export const sized = (size: number, place: Place = {}): Place => ({ ...place, width: size, height: size });

/** A screen that takes all touches. */
export const modal = (name: string, view: PartSpec, ...things: (NodeSpec | PartSpec)[]) =>
  new Prefab(node(name, {}, view, part(InputBlocker), ...things));

/** The close button on the upper right corner of a card of that size. */
export const cornerClose = ({ width, height }: Size, name?: string) =>
  closeButton({ x: width / 2 - 34, y: height / 2 - 10 }, name);

/** A card with its ribbon and its close button. */
export const popup = (title: string, size: Size, btnClose: NodeSpec, ...things: NodeSpec[]) =>
  node('popup', {}, panel(title, size, ...things), btnClose);

/** Fills the room between the gold above and the tabs below. */
export const TALL = { width: 700, height: 1000 };

export const plate = (name: string, place: Place, fill: Color = white, ...inside: (NodeSpec | PartSpec)[]) =>
  shape(name, place, { fill, line: ink, radius: 28 }, ...inside);

/** One line of text that gets smaller when it is wider than its room. */
export const line = (name: string, text: string, place: Place, size: number, room: number) =>
  label(name, text, place, { size }, part(Shrinks, { room }));

export const richLine = (name: string, place: Place, size: number, room: number) =>
  node(name, place, part(RichText, { size, align: 'center' }), part(Shrinks, { room }));

/** A picture and the label `name` beside it, centred together. */
export const amount = (name: string, icon: Picture, place: Place, size: number, room: number) =>
  node(
    `${name}Row`,
    place,
    part(Layout, { gapX: 8 }),
    part(Shrinks, { room }),
    picture(`${name}Icon`, icon, sized(size * 1.25)),
    label(name, '', {}, { size }),
  );

/** A button that shows a video. */
export const videoPill = (name: string, words: string, place: Place, ...inside: NodeSpec[]) =>
  pill(name, words, place, { fill: leaf, icon: VIDEO }, ...inside);

/** A list that scrolls up and down, in as many columns as fit. */
export function scrollList(name: string, place: Place, item: NodeSpec, gap = 10) {
  const content = node('_content', { width: place.width, anchorY: 1 });
  const list = { itemPrefab: new Prefab(item), spacingX: gap, spacingY: gap, borderTop: 8, borderBot: 8 };
  return node(name, place, part(ScrollView, { content }), part(RecycleScroll, list), content);
}

/** A button that is off is grey and gives no clicks. */
export function setInteractable(button: Node, isOn: boolean, fill: Color) {
  button.get(Button)!.enabled = isOn;
  fillButton(button, isOn ? fill : GREY);
}

/** Makes this the only thing in the holder. A thing of the same name that is there already stays. */
export function put(holder: Node, thing?: NodeSpec) {
  if (holder.children.some(child => child.isValid && child.name === thing?.name)) return;
  holder.destroyChildren();
  if (thing) holder.addChild(instantiate(thing));
}
