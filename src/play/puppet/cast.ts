/*
 * Lists the recurring figures, each with an animal's head and a table from the skin names in
 * scripts to outfits. It is plain data: `satisfies` checks the outfit names while the keys stay
 * literal for `Who`.
 */
import { type Animal, animals } from './animals';
import type { OutfitName } from './outfits';

/** A recurring figure of the stories. */
export interface Character {
  /**
   * Either the shared object from `animals` or a changed copy. Changing a shared one in place
   * would alter it for its other users too.
   */
  head: Animal;
  /** The outfit behind each skin name that story scripts use; the first is worn from the start. */
  skins: Record<string, OutfitName>;
}

/**
 * Several skin names may lead to one outfit, as 'mafia' and 'mafia1' do for minnow. Add new skins
 * after 'moren', since the order decides the starting outfit.
 */
export const cast = {
  minnow: {
    head: animals.cat,
    skins: {
      moren: 'hoodie',
      moren3: 'bigCoat',
      naked: 'tshirt',
      neiyi: 'fishJumper',
      neiyi1: 'baker',
      neiyi2: 'starSuit',
      dayi: 'winterCoat',
      qunzi: 'blouse',
      yujin: 'bathrobe',
      mafia: 'detective',
      mafia1: 'detective',
      police: 'guard',
      bridesmaid: 'bridesmaid',
      bride: 'bride',
    },
  },
  fibs: { head: animals.fox, skins: { moren: 'waistcoat', anim_cloth_moren_102: 'waistcoat', neiyi: 'greenKit' } },
  bun: {
    head: animals.bear,
    skins: {
      moren: 'baker',
      b: 'whites',
      a: 'coatOverWhites',
      a_moren: 'coatOverWhites',
      a_moren2: 'whitesAndStraw',
      a_baoshou: 'foldedArms',
      a_tuo: 'redKit',
      dirty: 'jamCoat',
      topless: 'braces',
    },
  },
  radish: {
    head: animals.rabbit,
    skins: { moren: 'cardigan', anim_cloth_moren_103: 'cardigan', neiyi: 'greenKit', bride: 'bride' },
  },
  pokey: { head: animals.tortoise, skins: { moren: 'driver' } },
  oink: { head: animals.pig, skins: { moren: 'gentleman', mafia: 'detective' } },
  swipe: { head: animals.raccoon, skins: { moren: 'stripedJumper' } },
  woof: { head: animals.dog, skins: { moren: 'guard', neiku: 'casual' } },
  curly: { head: animals.alpaca, skins: { moren: 'wool' } },
  bones: { head: { ...animals.dog, fur: '#FFF6E8' }, skins: { moren: 'jumper' } },
} satisfies Record<string, Character>;
export type Who = keyof typeof cast;
