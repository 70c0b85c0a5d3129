import type { Head } from './heads';
import type { OutfitName } from './outfits';
import type { Tail } from './tails';

/** Somebody of the stories. */
export interface Character {
  head: Head;
  tail: Tail;
  /** Where hats sit, in the grid of the head. */
  crown: number;
  /** How far the head rises above the collar. */
  neck?: number;
  /** Which outfit each skin is; the first one is worn from the start. */
  skins: Record<string, OutfitName>;
}

const cat = {
  head: {
    icon: 'grinning-cat',
    size: 280,
    outline: [0],
    fur: '#FFB02E',
    eyes: { left: 12, right: 20, y: 18.5 },
  },
  tail: 'cat',
  crown: 9.5,
  skins: {
    moren: 'hoodie',
    moren3: 'bigCoat',
    naked: 'tshirt',
    neiyi: 'fishJumper',
    neiyi1: 'baker',
    neiyi2: 'starSuit',
    dayi: 'winterCoat',
    qunzi: 'skirt',
    yujin: 'bathrobe',
    mafia: 'detective',
    mafia1: 'detective',
    police: 'guard',
    bridesmaid: 'bridesmaid',
    bride: 'bride',
  },
} satisfies Character;

export const cast = {
  minnow: cat,
  fibs: {
    head: {
      icon: 'fox',
      size: 272,
      outline: [0, 1, 2, 3],
      fur: '#FF822D',
      eyes: { left: 12, right: 19, y: 18.5 },
    },
    tail: 'fox',
    crown: 7.5,
    skins: { moren: 'waistcoat', anim_cloth_moren_102: 'waistcoat', neiyi: 'greenKit' },
  },
  bun: {
    head: {
      icon: 'bear',
      size: 290,
      outline: [0, 1],
      fur: '#A56953',
      eyes: { left: 12, right: 20, y: 16.5 },
    },
    tail: 'bear',
    crown: 6.5,
    skins: {
      moren: 'baker',
      b: 'whites',
      a: 'coatOverWhites',
      a_moren: 'coatOverWhites',
      a_moren2: 'whitesAndStraw',
      a_baoshou: 'hugging',
      a_tuo: 'redKit',
      dirty: 'jamCoat',
      topless: 'braces',
    },
  },
  radish: {
    head: {
      icon: 'rabbit-face',
      size: 290,
      outline: [0],
      fur: '#CDC4D6',
      eyes: { left: 12, right: 20, y: 18.5 },
    },
    tail: 'rabbit',
    crown: 11,
    skins: { moren: 'cardigan', anim_cloth_moren_103: 'cardigan', neiyi: 'greenKit', bride: 'bride' },
  },
  pokey: {
    head: {
      icon: 'tortoise-head',
      size: 275,
      outline: [0],
      fur: '#9CCB5A',
      eyes: { left: 11.5, right: 20.5, y: 15.5 },
    },
    tail: 'tortoise',
    crown: 6,
    skins: { moren: 'driver' },
  },
  oink: {
    head: {
      icon: 'pig-face',
      size: 290,
      outline: [0, 1],
      fur: '#FF8687',
      eyes: { left: 12, right: 20, y: 15.5 },
    },
    tail: 'pig',
    crown: 6,
    skins: { moren: 'suit', mafia: 'detective' },
  },
  swipe: {
    head: {
      icon: 'raccoon',
      size: 300,
      outline: [0, 2],
      fur: '#9B9B9B',
      eyes: { left: 12, right: 20, y: 19.5, around: '#636363' },
    },
    tail: 'raccoon',
    crown: 8,
    skins: { moren: 'stripedJumper' },
  },
  woof: {
    head: {
      icon: 'dog-face',
      size: 280,
      outline: [0, 2, 3],
      fur: '#F3C07B',
      eyes: { left: 13, right: 19, y: 13.5 },
    },
    tail: 'dog',
    crown: 6,
    skins: { moren: 'guard', neiku: 'shorts' },
  },
  curly: {
    head: {
      icon: 'alpaca-head',
      size: 290,
      outline: [0, 1, 2],
      fur: '#FFF6E8',
      eyes: { left: 12, right: 20, y: 17, around: '#F3DDBE' },
    },
    tail: 'alpaca',
    crown: 4,
    neck: 84,
    skins: { moren: 'wool' },
  },
} satisfies Record<string, Character>;
export type Who = keyof typeof cast;
