/*
 * Supplies two sheep, the lion between them, and the booklet whose photo settles who is married.
 * `openBooklet` swaps the closed booklet for `licence`, which grows inside `closeUp`. The bride in
 * the photo wears a red bow and the bridesmaid a blue beret, matching `wife` and `rival`.
 */
import { type Node, node, type PartSpec, pic, picture, pop, tween } from '#engine';
import { endsUp, showInstead } from '#finale';
import { animals, friend, hatPicture, headPicture } from '#puppet';
import { blue, square, street } from '#scenery';

/**
 * Used for the wife's dress, her bow and the bow in the photo, which have to match for the proof
 * to work.
 */
const RED = '#E2574C';
const lady = { animal: 'sheep', wears: 'partyDress', accessory: 'lashes', feels: 'cross', hands: 'hips' } as const;

export const road = street({ variant: 0, horizon: -150 });
export const table = picture('table', 'bistro-table', { y: -360 });
export const wife = friend(
  'wife',
  { ...lady, color: RED, hat: 'hairBow', hatColor: RED },
  { x: -245, y: -310, size: 480 },
  endsUp('proud', 'stand', pic('sponge')),
);
export const rival = friend(
  'rival',
  { ...lady, color: blue, hat: 'beret', hatColor: blue, looks: 'left' },
  { x: 245, y: -310, size: 480 },
  endsUp('cry'),
);
export const husband = (...parts: PartSpec[]) =>
  friend(
    'husband',
    { animal: 'lion', wears: 'waistcoat', feels: 'sweat', hands: 'ears' },
    { y: -270, size: 480 },
    endsUp('cry', 'tremble'),
    ...parts,
  );

export const booklet = (...parts: PartSpec[]) =>
  picture('booklet', 'marriage-booklet', { y: -265, angle: -8 }, ...parts);
/**
 * Starts hidden, small and tilted close to the closed booklet: y -30 inside `closeUp` at -225
 * makes -255, against the booklet's -265. Each hat follows its head so as to lie over it.
 */
export const licence = picture(
  'licence',
  'marriage-booklet-open',
  { y: -30, angle: -20, scale: 0.3, active: false },
  picture('groom', headPicture(animals.lion, 'cry'), square(62, 22, 130)),
  picture('bride', headPicture(animals.sheep, 'happy'), square(-62, 18, 124)),
  picture('bow', hatPicture('hairBow', RED), { x: -62, y: 48, width: 107, height: 82, anchorY: 0.2 }),
  picture('bridesmaid', headPicture(animals.sheep, 'cry'), square(0, -30, 100)),
  picture('beret', hatPicture('beret', blue), { y: -6, width: 86, height: 66, anchorY: 0.2 }),
);
export const closeUp = node('close-up', { y: -225 }, licence);

/** The photo inside flies up to be seen. */
export function openBooklet(closed: Node, open: Node) {
  showInstead(closed, open);
  // Returned so that a caller can wait for the end.
  return tween(open).to(0.5, { x: 0, y: 0, angle: 0, scale: 1 }, pop);
}
