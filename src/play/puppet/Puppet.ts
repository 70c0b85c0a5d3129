import {
  always,
  type Color,
  type NodeSpec,
  node,
  once,
  type Picture,
  type Place,
  part,
  Skeletal,
  type SkeletalAnimation,
  Skeleton,
} from '#engine';
import { actions } from './actions';
import { backPicture } from './backs';
import { type Character, cast, type Who } from './cast';
import { faceOf } from './faces';
import { figure, PUPPET } from './figure';
import { handWords, type Which } from './hands';
import { hatPicture } from './hats';
import { Limb } from './Limb';
import { type Outfit, outfits } from './outfits';
import { shoePicture } from './things';
import { topPicture } from './tops';

const bodies = new Map<Who, Skeletal>();
const known = new Map<string, SkeletalAnimation | undefined>();

/** How long a face lasts before it blinks: for everybody a little different. */
const pace = (who: Who) => 3.1 + Object.keys(cast).indexOf(who) * 0.23;

function animationOf(who: Who, kind: string, word: string, which: Which): SkeletalAnimation | undefined {
  const face = faceOf(cast[who], word);
  if (kind === 'hand') return handWords[word] && always(1.2, handWords[word](which));
  if (kind === 'face') return face && always(word === 'standard' ? pace(who) : 1.6, face);
  const action = actions[word];
  if (!action) return;
  const hands = handWords[action.hands ?? word];
  const moves = [...action.motions, hands?.(1) ?? [], hands?.(2) ?? []];
  // the last pose of what plays once stays, and must not hold a face that nobody asked for
  if (action.times === 1) return once(action.seconds, ...moves, face ?? []);
  return always(action.seconds, ...moves, face ?? faceOf(cast[who], 'standard')!);
}

/**
 * A figure of the stories. It reads names such as "anim_face_happy_101": a part of the body, a word, and a
 * number that only tells who is meant. Hands add 01 or 02 to their word.
 */
export class Puppet extends Skeleton {
  who: Who = 'minnow';

  onLoad() {
    let body = bodies.get(this.who);
    if (!body) bodies.set(this.who, (body = new Skeletal(figure(cast[this.who]), {})));
    this.data = body;
    if (!this.skin) this.skin = Object.keys(cast[this.who].skins)[0]!;
    super.onLoad();
  }

  hasSkin(name: string) {
    return name in cast[this.who].skins;
  }

  protected find(name: string) {
    const [, kind = 'action', word = '', second = ''] =
      /^anim_(?:(action|face|hand)_)?(.+?)(0[12])?_\d+$/.exec(name) ?? [];
    const key = `${this.who} ${kind} ${word} ${second}`;
    if (!known.has(key)) known.set(key, animationOf(this.who, kind, word, second === '02' ? 2 : 1));
    return known.get(key);
  }

  protected dress(name: string) {
    const skins: Character['skins'] = cast[this.who].skins;
    if (!this.hasSkin(name)) return super.dress(name);
    const { top, hat, back, legs, legLength, sleeves, sleeveLength, armholes, shoes }: Outfit = outfits[skins[name]!];
    this.wear('top', topPicture(top));
    this.wear('hat', hat && hatPicture(hat));
    this.wear('back', back && backPicture(back));
    for (const i of [1, 2]) {
      this.wear(`foot${i}`, shoePicture(shoes));
      this.cover(`leg${i}`, legs, legLength);
      this.cover(`arm${i}`, sleeves, sleeveLength, !armholes);
      this.rest(`arm${i}`, 'active', top !== 'hugs');
      this.rest(`hand${i}`, 'active', top !== 'hugs');
    }
  }

  private wear(where: string, picture: Picture | undefined) {
    this.rest(where, 'active', !!picture);
    if (picture) this.rest(where, 'picture', picture);
  }

  private cover(limb: string, color: Color, length?: number, joined?: boolean) {
    this.part(limb)!.get(Limb)!.dress(color, length, joined);
  }
}

/** Somebody of the cast, standing at a place. */
export const puppet = (
  name: string,
  who: Who,
  place: Place = {},
  start: { animation?: string; skin?: string } = {},
  ...inside: NodeSpec[]
) =>
  node(
    name,
    { ...PUPPET, anchorY: 0, ...place },
    part(Puppet, { who, animation: 'anim_action_stand_0', ...start }),
    ...inside,
  );
