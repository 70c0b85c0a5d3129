/*
 * Turns a description of an animal and its clothes into a posed, dressed skeleton. On loading, the
 * character's head picks a skeleton that puppets share, and a skin is chosen if none is set.
 * Animations are built from their names on first request and kept for all puppets, while a skin's
 * name is resolved to an outfit whose pieces fill the figure's slots. A subclass can supply its
 * own character and put on an outfit directly, as `Friend` does.
 */
import {
  always,
  type NodeSpec,
  node,
  once,
  type PartSpec,
  type Picture,
  type Place,
  part,
  Shape,
  Skeletal,
  type SkeletalAnimation,
  Skeleton,
} from '#engine';
import { actions, handsOf } from './actions';
import type { Animal } from './animals';
import { backPicture } from './backs';
import { type Character, cast, type Who } from './cast';
import { accessoryPicture, preloadFeatures } from './features';
import { figure, PUPPET } from './figure';
import { handWords, type Which } from './hands';
import { hatPicture } from './hats';
import { blankHeadPicture } from './heads';
import { Limb } from './Limb';
import { faceMotions, moodOf } from './moods';
import { type Outfit, type OutfitName, outfitOf, outfits } from './outfits';
import { tailPicture } from './tails';
import { pawPicture, shoePicture } from './things';
import { garmentOf, topNames, topPicture } from './tops';

const JEANS = '#4C7DB8';
const BOOTS = '#8A5A3A';

/**
 * Keyed by the head's name alone: two animals of the same name get the skeleton built for the
 * first, so differently built animals need different names.
 */
const bodies = new Map<string, Skeletal>();
/**
 * An unknown word is stored as undefined, which is why the lookup asks `has` before it builds.
 */
const animations = new Map<string, SkeletalAnimation | undefined>();

function handAnimation(word: string, which: Which) {
  return handWords[word] && always(1.2, handWords[word](which));
}

function faceAnimation(word: string, blinkEvery: number) {
  // Only the standard face uses the puppet's own interval; other moods loop every 1.6 seconds.
  const mood = moodOf(word);
  return mood && always(mood === 'standard' ? blinkEvery : 1.6, faceMotions(mood));
}

function actionAnimation(word: string) {
  const action = actions[word];
  if (!action) return;
  const [first, second] = handsOf(word);
  // The hand poses are part of the action, so it moves the hands even when no separate hand
  // animation is set.
  const moves = [...action.motions, handWords[first]!(1), handWords[second]!(2)];
  const mood = moodOf(word);
  // An action that plays once keeps its last pose, so it sets no face unless it has one of its own.
  if (action.times === 1) return once(action.seconds, ...moves, mood ? faceMotions(mood) : []);
  return always(action.seconds, ...moves, faceMotions(mood ?? 'standard'));
}

/**
 * A dressed animal. Its animations have names such as "anim_face_happy_101": the part of the body, a word, and a
 * number that is ignored. Hands add 01 or 02 to their word. A skin is one of the character's, or any outfit's name.
 */
export class Puppet extends Skeleton {
  who: Who = 'minnow';

  protected get character(): Character {
    return cast[this.who];
  }

  override onLoad() {
    const { head, skins } = this.character;
    preloadFeatures();
    if (!bodies.has(head.name)) bodies.set(head.name, new Skeletal(figure(head), {}));
    this.data = bodies.get(head.name)!;
    // A skin set beforehand wins; otherwise the first key counts, so a character needs at least
    // one skin.
    if (!this.skin) this.skin = Object.keys(skins)[0]!;
    super.onLoad();
  }

  override hasSkin(name: string) {
    return name in this.character.skins || name in outfits || (topNames as string[]).includes(name);
  }

  protected override find(name: string) {
    // The interval depends on the node's name, so that a crowd doesn't blink in step.
    const blinkEvery = 3 + ([...this.node.name].reduce((sum, letter) => sum + letter.charCodeAt(0), 0) % 9) * 0.23;
    // The word matches lazily, leaving a final 01 or 02 to the hand group:
    // "anim_hand_holdthing02_0" gives hand, holdthing, 02. Without a kind, the word is taken as an
    // action.
    const [, kind, word = '', hand] = /^anim_(?:(action|face|hand)_)?(.+?)(0[12])?_\d+$/.exec(name) ?? [];
    // Faces are kept per blink interval. A node named "a" has sum 97, remainder 7, and so 3 + 7 *
    // 0.23 = 4.61 seconds; there are nine possible intervals.
    const key = `${kind} ${word} ${kind === 'face' ? blinkEvery : hand}`;
    if (!animations.has(key)) {
      if (kind === 'face') animations.set(key, faceAnimation(word, blinkEvery));
      else animations.set(key, kind === 'hand' ? handAnimation(word, hand === '02' ? 2 : 1) : actionAnimation(word));
    }
    return animations.get(key);
  }

  protected override dress(skin: string) {
    if (!this.hasSkin(skin)) return super.dress(skin);
    // A character's own skin name takes precedence over an outfit of the same name.
    this.putOn(outfitOf(this.character.skins[skin] ?? (skin as OutfitName)));
  }

  protected putOn(outfit: Outfit) {
    const { top, hat, hatColor, accessory, back, legs = JEANS, legLength, shoes = BOOTS } = outfit;
    const { head } = this.character;
    // A copy, so that dyed fur doesn't change the animal that other puppets share.
    const animal: Animal = { ...head, fur: outfit.fur ?? head.fur };
    const garment = garmentOf(top);
    const color = outfit.color ?? garment.color;
    this.fill('face', blankHeadPicture(animal));
    this.fill('tail', animal.tail && tailPicture(animal));
    this.fill('top', topPicture(top, color));
    this.fill('hat', hat && hatPicture(hat, hatColor));
    this.fill('accessory', accessory && accessoryPicture(accessory));
    this.fill('back', back && backPicture(back));
    if (animal.neck) this.part('neck')!.get(Shape)!.fill = animal.fur;
    for (const i of [1, 2]) {
      this.fill(`foot${i}`, shoePicture(shoes));
      // A garment with arms replaces both the paws and the arm limbs.
      this.fill(`hand${i}`, garment.hasArms ? undefined : pawPicture(animal.fur));
      this.rest(`arm${i}`, 'active', !garment.hasArms);
      this.limb(`leg${i}`).dress(animal.fur, legs, legLength);
      // Sleeves without a colour of their own take the top's colour and join it without an edge;
      // others keep their full outline.
      this.limb(`arm${i}`).dress(animal.fur, garment.sleeves ?? color, garment.sleeveLength, !garment.sleeves);
    }
  }

  /** Shows a picture in a slot of the figure, or hides the slot. */
  protected fill(slot: string, picture: Picture | undefined) {
    this.rest(slot, 'active', !!picture);
    if (picture) this.rest(slot, 'picture', picture);
  }

  private limb(name: string) {
    return this.part(name)!.get(Limb)!;
  }
}

/** Somebody of the cast, standing at a place. */
export const puppet = (
  name: string,
  who: Who,
  place: Place = {},
  start: { animation?: string; skin?: string } = {},
  ...inside: (NodeSpec | PartSpec)[]
) =>
  node(
    name,
    { ...PUPPET, anchorY: 0, ...place },
    part(Puppet, { who, animation: 'anim_action_stand_0', ...start }),
    ...inside,
  );
