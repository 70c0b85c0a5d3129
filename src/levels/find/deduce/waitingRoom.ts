/*
 * Three kangaroo mothers wait in a clinic, and one of them carries a pillow in her pouch where the
 * others have a joey. The nodes, fields and bubbles are exported for a level to assemble, and
 * `pullPillow` then plays the unmasking on the nodes it is handed. The joeys stay at scale 0 until
 * the end, so before that only the corner of the pillow shows.
 */
import { backOut, type Node, type NodeSpec, node, type Point, picture, pop, tween } from '#engine';
import { appearsAtEnd, endsUp } from '#finale';
import {
  type Animal,
  animals,
  type Friend,
  friend,
  headPicture,
  inked,
  lighter,
  mirrored,
  type OwnAnimalLook,
  oval,
  patterned,
  tube,
} from '#puppet';
import { breathing, clinic, coral, ink, leaf, lilac, square, swaying } from '#scenery';
import { lines } from './CaseLevel';

/**
 * The rabbit is spread first, so the entries below replace its own and whatever they leave out
 * stays as the rabbit has it.
 */
const kangaroo: Animal = {
  ...animals.rabbit,
  name: 'kangaroo',
  fur: '#D99A5B',
  tail: fur => tube('M0 0C-40 50-90 50-130 20', 30, fur),
  draw: fur =>
    mirrored(inked('M3 12Q4 2 12.5 .5Q15 9 8.5 15Z', fur, 0.9) + inked('M6 11Q7 5 11.4 3Q12 8 8.5 12Z', '#FFB3BA', 0)) +
    patterned(
      'M0 9C7 9 11 13 11 19C11 25 6.5 30 0 30C-6.5 30-11 25-11 19C-11 13-7 9 0 9Z',
      fur,
      oval(0, 26, 6, 6, lighter(fur)),
      0.9,
    ) +
    oval(0, 22, 2.3, 1.5, ink),
};

/**
 * `inside` comes before the pocket so that the pocket can cover its lower part.
 */
const pouch = (inside: NodeSpec) =>
  node('pouch', { y: -60 }, inside, picture('pocket', 'round-pouch', {}, breathing()));
const joey = () =>
  picture('joey', headPicture(kangaroo, 'happy'), { ...square(0, 112, 160), scale: 0 }, appearsAtEnd());

/**
 * `look` is spread last and may replace any default. The pretender passes her own `carries`, so
 * the pouch with the pillow corner takes the place of the one with the joey.
 */
const mother = (name: string, x: number, look: Partial<OwnAnimalLook>, ending = endsUp('love')) =>
  friend(
    name,
    { animal: kangaroo, wears: 'apron', accessory: 'lashes', carries: { chest: pouch(joey()) }, ...look },
    { x, y: -300, size: 500 },
    ending,
  );

/** What shows of the pillow. */
export const corner = picture('corner', 'pillow-corner', { x: 10, y: 100, width: 170, height: 170 }, swaying(5, 1.4));
export const pretender = mother('pretender', 0, { color: coral, carries: { chest: pouch(corner) } }, endsUp('blush'));
export const first = mother('first', -240, { color: leaf });
export const third = mother('third', 240, { color: lilac, looks: 'left' });
export const BELLY: Point = { x: 0, y: -105 };
/** Stands where it will land. */
export const imgPillow = picture('pillow', 'tasselled-pillow', { y: -280, angle: -6, scale: 0 });

export const { fields, bubbles } = lines({
  typesItself: true,
  opening: [
    ['我的宝宝快出来啦！', { x: -240, y: 205, width: 300 }],
    ['我也是，请让个座。', { x: 10, y: 205, shift: 110 }],
  ],
  punchLine: ['可它从来不哭不闹呀！', { x: 0, y: 205 }],
});

/** Three kangaroos wait for their babies. */
export const waitingRoom = [clinic({ variant: 2, horizon: -170 }), pretender, first, third];

/** The pillow flies out of the pouch, which sags. */
export function pullPillow(pillow: Node, corner: Node, pretender: Friend) {
  // Must be read before the next line puts the pillow at the belly, or it would have nowhere to
  // fly. With `imgPillow` it goes from y -105 down to -280 while growing from nothing to full
  // size.
  const landing = pillow.position;
  pillow.position = BELLY;
  corner.active = false;
  // The parent of the corner is the whole pouch node, so the pocket is squashed with it.
  tween(corner.parent!).to(0.4, { scaleX: 0.75, scaleY: 0.5 }, backOut);
  pretender.feel('cry').poseHands('cheeks');
  // The tween is returned so that the caller can chain what happens after the landing.
  return tween(pillow).to(0.5, { ...landing, scale: 1 }, pop);
}
