/*
 * Keeps the table of complete outfits and finds one by name. An entry combines a top with optional
 * colours, headwear and extras, and often spreads a shared set of legs and shoes into itself.
 * outfitOf looks in the table first and otherwise takes the name for that of a bare top. ownOutfit
 * extends the same table through addUnder, so it has to run before outfitOf is asked for the new
 * name.
 */
import type { Color } from '#engine';
import { addUnder } from './addUnder';
import type { Back } from './backs';
import type { Accessory } from './features';
import type { Hat, Headwear } from './hats';
import type { Garment, Top } from './tops';

/** What somebody wears, from hat to shoes. */
export interface Outfit {
  /**
   * Either the key of a built-in top or a garment object with its own drawing; garmentOf turns
   * both into a Garment.
   */
  top: Top | Garment;
  /** Replaces the top's main colour. */
  color?: Color;
  /**
   * No default is filled in here: builder and gardener, for example, leave out both legs and
   * shoes, and outfitOf returns them that way.
   */
  legs?: Color;
  /** The share of the leg that the trousers cover. */
  legLength?: number;
  shoes?: Color;
  /**
   * Worn on the head only. Something that also hangs behind the body needs back as well, as with
   * the bride, whose veil is named in both.
   */
  hat?: Hat | Headwear;
  /**
   * Goes with hat: groom, burglar and grandpa set it to recolour the hat they name.
   */
  hatColor?: Color;
  /**
   * Holds a single value, so an outfit can't combine two, such as a smudge and spectacles.
   */
  accessory?: Accessory;
  back?: Back;
  /** Replaces the animal's own colour. */
  fur?: Color;
}

const BLACK = '#2A2630';
const WHITE = '#FFFFFF';
/**
 * The const assertion on these sets keeps each value's exact type. Without it a hat such as
 * 'crown' would widen to a plain string and the entries that spread the set would fail the check
 * against Outfit.
 */
const bakersLegs = { legs: '#C9D6E2', shoes: '#5B4636' } as const;
const brownLegs = { legs: '#7A5A3F', shoes: '#5B4636' } as const;
/**
 * Entries spread a set first and name their exceptions after it, because the later value wins. The
 * referee thus keeps the leg length of 0.45 and these shoes but gets '#3B3642' legs instead of
 * white ones; with the spread last, the legs would be white again.
 */
const sportsLegs = { legs: WHITE, legLength: 0.45, shoes: '#3B3642' } as const;
const darkLegs = { legs: '#3B3642', shoes: BLACK } as const;
/**
 * Includes the hat, so detective and kilt differ in nothing but their top.
 */
const detectiveSet = { legs: '#6B5138', shoes: '#4A3626', hat: 'detective' } as const;
/**
 * Builds on the baker's set, so a change to bakersLegs also changes both emperor outfits.
 */
const emperorSet = { ...bakersLegs, hat: 'crown' } as const;
/**
 * Shared by pyjamas and sleeper, which adds only the nightcap.
 */
const pyjamaLegs = { legs: '#9FC4F0', shoes: '#F7A3B7' } as const;

/** Whole outfits. One with the name of a top adds the trousers and shoes that go with it. */
const known = {
  hoodUp: { top: 'hoodie', accessory: 'hood' },
  baker: { top: 'whites', ...bakersLegs, hat: 'chef' },
  whites: { top: 'whites', ...bakersLegs },
  whitesAndStraw: { top: 'whites', ...bakersLegs, hat: 'straw' },
  foldedArms: { top: 'foldedArms', ...bakersLegs },
  coatOverWhites: { top: 'bigCoat', ...bakersLegs },
  jamCoat: { top: 'jamCoat', ...brownLegs },
  braces: { top: 'braces', ...brownLegs },
  starSuit: { top: 'starSuit', legs: '#4E62B8', shoes: '#FFD34E' },
  winterCoat: { top: 'winterCoat', legs: '#5B4B7A' },
  blouse: { top: 'blouse', legs: '#FFF1DC', shoes: '#E2574C' },
  sundress: { top: 'sundress', legs: WHITE, shoes: '#E2574C' },
  bathrobe: { top: 'bathrobe', legs: WHITE, shoes: '#F7A3B7' },
  pyjamas: { top: 'pyjamas', ...pyjamaLegs },
  sleeper: { top: 'pyjamas', ...pyjamaLegs, hat: 'nightcap' },
  waistcoat: { top: 'waistcoat', legs: '#8A6A48', shoes: '#4A3626' },
  cardigan: { top: 'cardigan', legs: '#7C74B5', shoes: '#5B4B7A' },
  stripedJumper: { top: 'stripedJumper', legs: '#6F93B5', shoes: '#3B3642' },
  wool: { top: 'wool', legs: '#FFF6E8', shoes: '#8A6A5A' },
  casual: { top: 'starShirt', legs: '#E5533F', legLength: 0.75, shoes: BLACK },
  redKit: { top: 'sportsKit', ...sportsLegs },
  greenKit: { top: 'sportsKit', color: '#5DB35B', ...sportsLegs },
  referee: { top: 'refereeShirt', ...sportsLegs, legs: '#3B3642' },
  muddy: { top: 'muddy', legs: '#8A6248', shoes: '#5B4636', accessory: 'smudge' },
  chocolate: { top: 'muddy', color: '#6B4028', legs: '#54321F', shoes: '#6B4028', fur: '#B57A50' },
  sooty: { top: 'muddy', color: '#5C5A68', ...darkLegs, fur: '#85828E', accessory: 'smudge' },
  detective: { top: 'trench', ...detectiveSet },
  kilt: { top: 'kilt', ...detectiveSet },
  guard: { top: 'uniform', legs: '#27406B', shoes: BLACK, hat: 'cap' },
  driver: { top: 'driverVest', legs: '#7D8A4E', shoes: '#5B4636', hat: 'flat', back: 'tortoiseShell' },
  suit: { top: 'suit', ...darkLegs },
  gentleman: { top: 'suit', ...darkLegs, hat: 'top' },
  whiteSuit: { top: 'suit', color: WHITE, legs: WHITE, shoes: '#C98D5A' },
  creamedSuit: { top: 'suit', color: WHITE, legs: WHITE, shoes: '#C98D5A', hat: 'dollop' },
  designerCoat: { top: 'winterCoat', color: '#7A5CC4', ...darkLegs, hat: 'top' },
  inLantern: { top: 'paperLantern', ...darkLegs },
  bridesmaid: { top: 'partyDress', legs: '#EAFBF3', shoes: '#6CC7A2', hat: 'flowers' },
  bride: { top: 'brideDress', legs: WHITE, shoes: '#F6E3EC', hat: 'veil', back: 'veil' },
  groom: { top: 'suit', color: '#6F7C99', ...darkLegs, hat: 'top', hatColor: '#6F7C99', back: 'tortoiseShell' },
  emperor: { top: 'royalRobe', ...emperorSet },
  emperorUnbuttoned: { top: 'openRobe', ...emperorSet },
  royal: { top: 'tunic', legs: WHITE, shoes: BLACK, hat: 'crown', accessory: 'monocle', back: 'cape' },
  royalLady: { top: 'partyDress', color: '#FFB3D1', legs: WHITE, shoes: '#FF7FA8', hat: 'tiara', accessory: 'lashes' },
  magician: { top: 'suit', color: '#5B3A7A', ...darkLegs, hat: 'top', back: 'cape' },
  director: { top: 'cardigan', legs: '#7C74B5', shoes: '#5B4B7A', hat: 'beret' },
  wizard: { top: 'starRobe', ...darkLegs, hat: 'wizard', accessory: 'beard' },
  hero: { top: 'heroSuit', legs: '#4C7DD8', shoes: '#E2574C', back: 'cape' },
  knight: { top: 'armour', legs: '#9FAABD', shoes: '#6F7C99', hat: 'helmet' },
  pirate: { top: 'tshirt', color: '#E2574C', ...darkLegs, hat: 'pirate', accessory: 'eyepatch' },
  sailor: { top: 'sailorShirt', legs: '#34558B', shoes: BLACK, hat: 'sailor' },
  burglar: { top: 'stripedJumper', ...darkLegs, hat: 'beanie', hatColor: '#4A4757', accessory: 'bandit' },
  doctor: { top: 'labCoat', legs: '#7FD0C8', shoes: WHITE, accessory: 'spectacles' },
  nurse: { top: 'labCoat', color: '#FFDDE6', legs: WHITE, shoes: WHITE, hat: 'nurse' },
  builder: { top: 'safetyVest', hat: 'hardHat' },
  gardener: { top: 'dungarees', hat: 'straw' },
  spacesuit: { top: 'spacesuit', legs: '#F1F4F8', shoes: '#9FAABD' },
  clown: { top: 'beachShirt', color: '#B79BE0', legs: '#FFCB45', shoes: '#E2574C', hat: 'curls', accessory: 'redNose' },
  tourist: { top: 'beachShirt', legs: '#F3D27A', legLength: 0.6, hat: 'straw', accessory: 'shades' },
  diver: { top: 'swimRing', legs: '#5FA8D8', shoes: '#FFCB45', accessory: 'snorkel' },
  granny: { top: 'blouse', color: '#B79BE0', legs: '#FFF1DC', hat: 'hairBun', accessory: 'spectacles' },
  grandpa: {
    top: 'cardigan',
    color: '#9CB07A',
    legs: '#7A5A3F',
    hat: 'flat',
    hatColor: '#8A7A68',
    accessory: 'whiteMoustache',
  },
} satisfies Record<string, Outfit>;
/**
 * The same object as known, not a copy, typed with plain string keys so that names unknown at
 * compile time can be added and looked up.
 */
export const outfits: Record<string, Outfit> = known;

/** A whole outfit, or a top that is worn with jeans. */
export type OutfitName = keyof typeof known | Top;

/**
 * An outfit wins over a top of the same name: 'suit' gives the suit with dark legs and shoes.
 * 'hoodie' is no outfit, so the result is just { top: 'hoodie' }. A name that is neither also ends
 * up as a top, because the cast checks nothing at run time.
 */
export const outfitOf = (name: OutfitName): Outfit => outfits[name] ?? { top: name as Top };

/** Adds an outfit from a story's or level's own folder. The result is used like the name of any other. */
export const ownOutfit = (name: string, outfit: Outfit) => addUnder(outfits, name, outfit) as OutfitName;
