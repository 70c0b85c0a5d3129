/*
 * Dresses and draws the characters of the office: advisers, fans, the player and the guide. A look
 * is a plain record, from which figure makes a whole body of fixed height and headOf a portrait,
 * so that both agree on animal and fur. Ids count from 1 while the arrays count from 0, hence the
 * id - 1 in the lookups. fanShadow wraps a fan's figure to hide who it is, and cheer and inspire
 * animate the friends who already stand in a node.
 */
import { type Color, Component, label, type Node, type NodeSpec, node, type Place, part, pic, picture } from '#engine';
import { animals, Friend, type FriendLook, friend, headPicture } from '#puppet';
import { coral, leaf, lilac, pink, water, white } from '#scenery';
import { sized } from '../parts/widgets';

/** From the feet to the ears, at the scale 1. */
const HEIGHT = 320;
/**
 * The id of the adviser who gets a tail behind the body; it has to follow that adviser if the list
 * is reordered.
 */
const PEACOCK = 2;

/** By id, from 1, each with the colour of the portrait's ground. */
const advisers: [FriendLook, Color][] = [
  [{ animal: 'fox', wears: 'shirtAndTie' }, '#FFD9A0'],
  [{ animal: 'chick', fur: '#45BCCB', wears: 'partyDress', color: lilac, accessory: 'lashes' }, '#B9E7DF'],
  [{ animal: 'frog', wears: 'starShirt', hat: 'headphones' }, '#CFEFA9'],
  [{ animal: 'tiger', wears: 'tracksuit', color: water, hat: 'headband' }, '#FFE08A'],
  [{ animal: 'koala', wears: 'nurse' }, '#D8E2F3'],
  [{ animal: 'panda', wears: 'apron', color: coral, hat: 'beret' }, '#E6E0F5'],
  [{ animal: 'owl', wears: 'labCoat', hat: 'graduate', accessory: 'spectacles' }, '#F2D7C2'],
  [{ animal: 'penguin', wears: 'guard' }, '#CDE9FF'],
  [{ animal: 'hamster', wears: 'gentleman' }, '#FFE9C9'],
  [{ animal: 'lion', wears: 'whiteSuit' }, '#FFF0B3'],
];

/** By id, from 1. */
const fans: FriendLook[] = [
  { animal: 'dog', wears: 'hero' },
  { animal: 'rabbit', wears: 'wizard', holds: pic('rainbow') },
  { animal: 'mouse', wears: 'spacesuit', holds: pic('crescent-moon') },
  { animal: 'otter', wears: 'labCoat', accessory: 'spectacles', holds: pic('test-tube') },
  { animal: 'raccoon', wears: 'hoodie', color: water, hat: 'headphones', holds: pic('laptop') },
  { animal: 'deer', wears: 'tunic', color: leaf, hat: 'flowers', back: 'wings' },
  { animal: 'chick', wears: 'partyDress', hat: 'hairBow', holds: pic('microphone') },
  { animal: 'squirrel', wears: 'stripedJumper', hat: 'beret', holds: pic('artist-palette') },
  { animal: 'hippo', wears: 'sundress', color: pink, hat: 'tiara', does: 'dance' },
  { animal: 'pig', wears: 'baker', holds: pic('pizza') },
  { animal: 'monkey', wears: 'clown', holds: pic('balloon') },
  { animal: 'wolf', wears: 'anorak', hat: 'beanie', holds: pic('skis') },
  { animal: 'sheep', wears: 'cardigan', accessory: 'spectacles', holds: pic('open-book') },
  { animal: 'elephant', wears: 'raincoat', hat: 'hardHat', hatColor: '#E2574C', holds: pic('fire-extinguisher') },
  { animal: 'cow', wears: 'gardener', holds: pic('jack-o-lantern') },
  { animal: 'hedgehog', wears: 'dungarees', hat: 'bandana', holds: pic('wrench') },
  { animal: 'bear', wears: 'builder', holds: pic('brick') },
  { animal: 'tortoise', wears: 'groom', accessory: 'whiteMoustache', holds: pic('teapot') },
];

const player: FriendLook = { animal: 'cat', wears: 'checkedShirt', hat: 'cowboy' };
const guide: FriendLook = { animal: 'monkey', wears: 'waistcoat', accessory: 'spectacles', holds: pic('light-bulb') };

/** It takes no touches, and stands on its place. */
const figure = (name: string, look: FriendLook, place: Place = {}, ...behind: NodeSpec[]) =>
  node(name, place, ...behind, friend('_figure', look, { size: HEIGHT }));

/**
 * Starts from the animal's own entry and puts the look's fur over it. Without a fur, spreading
 * undefined adds nothing and the animal keeps its colour. Adviser 2, a chick with the fur
 * '#45BCCB', thus gets a head of that colour.
 */
const headOf = ({ animal, fur }: FriendLook) => headPicture({ ...animals[animal], ...(fur && { fur }) });

/**
 * Ids run from 1 to 10; for another id there is no row, and reading the look from it throws.
 */
export function adviserFigure(id: number, place?: Place) {
  // The tail is handed over as a node behind, so it comes before the friend and is drawn under it.
  // Its anchorY of 0 lets it rise from y 60. Other advisers get an empty list, which adds no node.
  const feathers = id === PEACOCK ? [picture('_feathers', 'office-peacock-tail', { y: 60, anchorY: 0 })] : [];
  return figure(`adviser ${id}`, advisers[id - 1]![0], place, ...feathers);
}
export const adviserPortrait = (id: number) => headOf(advisers[id - 1]![0]);
export const adviserHead = (id: number, size: number) => picture(`adviser ${id}`, adviserPortrait(id), sized(size));
export const adviserColor = (id: number) => advisers[id - 1]![1];

export const playerFigure = (place: Place) => figure('player', player, place);
export const playerHead = () => headOf(player);
export const guideFigure = (place: Place) => figure('guide', guide, place);
/**
 * Ids run from 1 to 18.
 */
export const fanFigure = (id: number, place?: Place) => figure(`fan ${id}`, fans[id - 1]!, place);

/** Darkens the figure inside its node, and takes its face away. */
class Silhouette extends Component {
  override start() {
    // Reaches the nodes that exist when start runs, so the figure has to be complete by then;
    // parts added later would keep their colours.
    for (const each of this.node.all()) {
      each.color = '#262032';
      // The parts are found by node name, so renaming them in the puppet would bring the face
      // back.
      if (['eyes', 'mouth', 'accessory'].includes(each.name)) each.opacity = 0;
    }
  }
}

/**
 * The Silhouette sits on '_dark' alone, so the question mark beside it stays white. The mark
 * stands at 320 * 0.76 = 243.2, in the upper part of the figure.
 */
export const fanShadow = (id: number) =>
  node(
    `shadow ${id}`,
    {},
    node('_dark', {}, part(Silhouette), fanFigure(id)),
    label('_who', '?', { y: HEIGHT * 0.76, color: white }, { size: 76 }),
  );

/**
 * Destroyed friends are left out, so that cheer and inspire don't animate a figure that is gone.
 * An empty holder gives an empty list, and then nothing happens.
 */
const friendsIn = (holder: Node) => holder.getAll(Friend).filter(each => each.isValid);

/** Whoever stands in the holder is glad for a moment. */
export function cheer(holder: Node) {
  for (const each of friendsIn(holder)) each.feel('happy', 1).act('cheer', 1);
}

/** Whoever stands in the holder has an idea. */
export function inspire(holder: Node) {
  for (const each of friendsIn(holder)) each.feel('idea', 0.6).act('nod');
}
