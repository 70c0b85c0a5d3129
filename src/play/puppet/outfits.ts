import type { Color } from '#engine';
import type { Back } from './backs';
import type { Hat } from './hats';
import type { Top } from './tops';

/** What somebody wears from hat to shoes. */
export interface Outfit {
  top: Top;
  sleeves: Color;
  /** How far sleeves and trousers reach, 0 to 1. */
  sleeveLength?: number;
  /** They come out of a top of another colour. */
  armholes?: true;
  legs: Color;
  legLength?: number;
  shoes: Color;
  hat?: Hat;
  /** Behind everything else. */
  back?: Back;
}

const jeans = { legs: '#4C7DB8', shoes: '#8A5A3A' } as const;
const whites = { top: 'whites', sleeves: '#FFFFFF', legs: '#C9D6E2', shoes: '#5B4636' } as const;

/** All clothes of the game by a plain name. */
export const outfits = {
  hoodie: { top: 'hoodie', sleeves: '#FFCB45', ...jeans },
  bigCoat: { top: 'bigCoat', sleeves: '#A9764A', ...jeans },
  tshirt: { top: 'tshirt', sleeves: '#5FA8D8', armholes: true, sleeveLength: 0.4, ...jeans },
  fishJumper: { top: 'fishJumper', sleeves: '#5BBFB5', ...jeans },
  baker: { ...whites, hat: 'chef' },
  starSuit: { top: 'starSuit', sleeves: '#4E62B8', legs: '#4E62B8', shoes: '#FFD34E' },
  winterCoat: { top: 'winterCoat', sleeves: '#E2574C', legs: '#5B4B7A', shoes: '#8A5A3A' },
  skirt: { top: 'blouse', sleeves: '#FFFFFF', legs: '#FFF1DC', shoes: '#E2574C' },
  bathrobe: { top: 'bathrobe', sleeves: '#F7C9D4', legs: '#FFFFFF', shoes: '#F7A3B7' },
  detective: { top: 'trench', sleeves: '#D9B382', legs: '#6B5138', shoes: '#4A3626', hat: 'detective' },
  guard: { top: 'guard', sleeves: '#34558B', legs: '#27406B', shoes: '#2A2630', hat: 'cap' },
  bridesmaid: {
    top: 'mintDress',
    sleeves: '#A9E5CB',
    sleeveLength: 0.35,
    legs: '#EAFBF3',
    shoes: '#6CC7A2',
    hat: 'flowers',
  },
  bride: {
    top: 'brideDress',
    sleeves: '#FFFFFF',
    sleeveLength: 0.35,
    legs: '#FFFFFF',
    shoes: '#F6E3EC',
    hat: 'veil',
    back: 'veil',
  },
  whites,
  hugging: { ...whites, top: 'hugs' },
  coatOverWhites: { top: 'bigCoat', sleeves: '#A9764A', legs: '#C9D6E2', shoes: '#5B4636' },
  whitesAndStraw: { ...whites, hat: 'straw' },
  jamCoat: { top: 'jamCoat', sleeves: '#A9764A', legs: '#C9D6E2', shoes: '#5B4636' },
  braces: { top: 'braces', sleeves: '#FFFFFF', armholes: true, legs: '#7A5A3F', shoes: '#5B4636' },
  redKit: { top: 'redKit', sleeves: '#E2574C', sleeveLength: 0.4, legs: '#FFFFFF', legLength: 0.45, shoes: '#3B3642' },
  greenKit: {
    top: 'greenKit',
    sleeves: '#5DB35B',
    sleeveLength: 0.4,
    legs: '#FFFFFF',
    legLength: 0.45,
    shoes: '#3B3642',
  },
  waistcoat: { top: 'waistcoat', sleeves: '#FFFFFF', armholes: true, legs: '#8A6A48', shoes: '#4A3626' },
  cardigan: { top: 'cardigan', sleeves: '#FF9DB5', legs: '#7C74B5', shoes: '#5B4B7A' },
  driver: {
    top: 'driver',
    sleeves: '#FFF1C9',
    armholes: true,
    legs: '#7D8A4E',
    shoes: '#5B4636',
    hat: 'flat',
    back: 'shell',
  },
  suit: { top: 'suit', sleeves: '#3B3642', legs: '#3B3642', shoes: '#221F28', hat: 'top' },
  stripedJumper: { top: 'stripedJumper', sleeves: '#4A4757', armholes: true, legs: '#6F93B5', shoes: '#3B3642' },
  shorts: {
    top: 'plainShirt',
    sleeves: '#8FC7E8',
    sleeveLength: 0.4,
    legs: '#E9B44C',
    legLength: 0.6,
    shoes: '#2A2630',
  },
  wool: { top: 'wool', sleeves: '#FFF6E8', legs: '#FFF6E8', shoes: '#8A6A5A' },
} satisfies Record<string, Outfit>;
export type OutfitName = keyof typeof outfits;
