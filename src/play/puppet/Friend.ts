import {
  Asset,
  bus,
  type Color,
  type Node,
  type NodeSpec,
  node,
  type PartSpec,
  type Picture,
  type Place,
  type Point,
  part,
  point,
  type Schedule,
  type Tween,
  tween,
} from '#engine';
import { type ActionWord, actions } from './actions';
import { type Animal, type AnimalName, animals } from './animals';
import type { Character } from './cast';
import { PUPPET } from './figure';
import { type HandWord, oneHanded } from './hands';
import { type Mood, moodOf } from './moods';
import { type Outfit, type OutfitName, outfitOf } from './outfits';
import { Puppet } from './Puppet';

const TRACK = { action: 0, face: 1, secondHand: 2, firstHand: 3 };
const BLEND_SECONDS = 0.15;
/** In the puppet's own px a second, so that a small figure takes small steps. */
const WALKING_SPEED = 320;
/** From the feet to the ears, in design px. */
const USUAL_SIZE = 440;
/** During these actions a paw that holds something stays up. */
const CALM_ACTIONS: ActionWord[] = ['stand', 'sit', 'kneel', 'walk', 'run', 'nod', 'shakeHead'];
/** During these a wrong move shows in the face alone: nobody gets up for it, or halts while the road goes by. */
const STEADY_ACTIONS: ActionWord[] = ['sit', 'walk', 'run'];

/** The parts of the figure that things can be attached to, and the point of each. */
const spots = {
  paw: { part: 'hand1', x: 0, y: 0 },
  otherPaw: { part: 'hand2', x: 0, y: 0 },
  head: { part: 'hat', x: 0, y: 0 },
  face: { part: 'eyes', x: 0, y: 0 },
  mouth: { part: 'mouth', x: 0, y: 0 },
  chest: { part: 'body', x: 0, y: 100 },
};
export type BodySpot = keyof typeof spots;

/** An outfit by name, with any of its pieces replaced. */
export interface Clothes extends Partial<Outfit> {
  wears?: OutfitName;
}
const outfitFrom = ({ wears = 'hoodie', ...pieces }: Clothes): Outfit => ({ ...outfitOf(wears), ...pieces });

/** An asset, because a scene would call the drawing functions in a plain record. */
class Appearance extends Asset {
  constructor(
    readonly animal: Animal,
    readonly outfit: Outfit,
  ) {
    super();
  }
}

/** A puppet in a level: any animal in any clothes, with one-line reactions. Scenes make it with `friend`. */
export class Friend extends Puppet {
  appearance!: Appearance;
  /** The lasting mood, action and hand pose; set them with `feel`, `act` and `poseHands`. */
  mood: Mood | '' = '';
  action: ActionWord = 'stand';
  hands: HandWord | '' = '';
  held?: Picture;
  carried: { [Spot in BodySpot]?: Node } = {};
  shadow = true;
  reacts = false;
  private passingMood: Mood | null = null;
  private passingAction: ActionWord | null = null;
  private moodEnd?: Schedule;
  private actionEnd?: Schedule;
  private walk?: Tween<Node>;
  private readonly attached = new Map<Node, { spot: BodySpot; offset: Point; angle: number }>();
  private marks: { mark: Node; wasShown: boolean; react: () => void }[] = [];

  protected override get character(): Character {
    return { head: this.appearance.animal, skins: { own: 'hoodie' } };
  }

  override onLoad() {
    super.onLoad();
    this.rest('shadow', 'active', this.shadow);
    for (const [spot, thing] of Object.entries(this.carried)) {
      this.attached.set(thing, { spot: spot as BodySpot, offset: thing.position, angle: thing.angle });
    }
    this.hold(this.held ?? null);
  }

  override start() {
    if (!this.reacts) return;
    this.watchMark('right mark', () => this.cheer());
    this.watchMark('wrong mark', () => this.refuse());
    // numbered levels show copies of their marks
    bus.on('mark-copied', template => this.marks.find(({ mark }) => mark === template)?.react(), this);
  }

  override lateUpdate() {
    for (const each of this.marks) {
      if (each.mark.active && !each.wasShown) each.react();
      each.wasShown = each.mark.active;
    }
    for (const [thing, { spot, offset, angle }] of this.attached) {
      if (!thing.isValid || !thing.parent) continue;
      const anchor = this.part(spots[spot].part)!;
      const at = point.add(spots[spot], offset);
      thing.position = anchor.toSpaceOf(thing.parent, at);
      const above = anchor.toSpaceOf(thing.parent, { x: at.x, y: at.y + 1 });
      thing.angle = angle + point.angle({ x: above.y - thing.y, y: thing.x - above.x });
    }
  }

  /** Shows a mood from now on, or for some seconds. */
  feel(mood: Mood, seconds?: number) {
    if (this.moodEnd) this.cancel(this.moodEnd);
    this.passingMood = seconds ? mood : null;
    if (seconds) this.moodEnd = this.after(seconds, () => this.refresh({ moodOver: true }));
    else this.mood = mood;
    this.refresh();
    return this;
  }

  /** Does an action from now on, or for some seconds. One that plays once, such as a nod, ends by itself. */
  act(action: ActionWord, seconds = actions[action]!.times ? actions[action]!.seconds : 0) {
    if (this.actionEnd) this.cancel(this.actionEnd);
    this.passingAction = seconds ? action : null;
    if (seconds) this.actionEnd = this.after(seconds, () => this.refresh({ actionOver: true }));
    else this.action = action;
    this.refresh({ restart: !!actions[action]!.times });
    return this;
  }

  /** Keeps the hands in a pose whatever the body does; null gives them back to the action. */
  poseHands(hands: HandWord | null) {
    this.hands = hands ?? '';
    this.refresh();
    return this;
  }

  /** The reaction to a win. */
  cheer() {
    return this.feel('happy').poseHands(null).act('cheer');
  }

  /** The reaction to a wrong move; afterwards the figure is as before. */
  refuse(mood: Mood = 'sad') {
    this.feel(mood, actions.shakeHead!.seconds);
    const isSteady = STEADY_ACTIONS.includes(this.action) || actions[this.action]!.isSteady;
    return isSteady ? this : this.act('shakeHead');
  }

  /** Shows a picture in the first paw; null empties it. */
  hold(thing: Picture | null) {
    this.held = thing ?? undefined;
    if (this.parts) this.fill('item1', this.held);
    this.refresh();
    return this;
  }

  /** Takes a lasting pose. What it holds and wears changes only where given. */
  become({ feels = 'happy', does = 'stand', hands, holds, ...clothes }: Pose) {
    if (holds) this.hold(holds);
    return this.feel(feels)
      .poseHands(hands ?? null)
      .act(does)
      .wear(clothes);
  }

  /** Changes clothes. Without `wears`, only the given pieces change. */
  wear(clothes: Clothes) {
    const { animal, outfit } = this.appearance;
    const next = clothes.wears ? { fur: outfit.fur, ...outfitFrom(clothes) } : { ...outfit, ...clothes };
    this.appearance = new Appearance(animal, next);
    if (this.parts) this.putOn(next);
    return this;
  }

  /** Makes a node of the scene follow a spot of the body. It keeps its parent, and so its size and layer. */
  attach(thing: Node, spot: BodySpot, offset: Point = { x: 0, y: 0 }) {
    this.attached.set(thing, { spot, offset, angle: thing.angle });
    this.refresh();
    return this;
  }

  detach(thing: Node) {
    this.attached.delete(thing);
    this.refresh();
    return this;
  }

  turn(side: 'left' | 'right') {
    this.node.scaleX = Math.abs(this.node.scaleX) * (side === 'left' ? -1 : 1);
    return this;
  }

  /** Turns and walks to a point of the parent's space, then stands. */
  walkTo({ x = this.node.x, y = this.node.y }: Partial<Point>, arrived = () => {}, seconds?: number) {
    const taken = seconds ?? point.distance(this.node, { x, y }) / (WALKING_SPEED * this.node.scaleY);
    if (x !== this.node.x) this.turn(x < this.node.x ? 'left' : 'right');
    this.walk?.stop();
    this.walk = tween(this.node)
      .to(taken, { x, y })
      .call(() => {
        if (this.action === 'walk') this.act('stand');
        arrived();
      });
    return this.act('walk');
  }

  protected override dress(skin: string) {
    if (skin === 'own') this.putOn(this.appearance.outfit);
    else super.dress(skin);
  }

  private watchMark(name: string, react: () => void) {
    for (let above = this.node.parent; above; above = above.parent) {
      const mark = above.child(name);
      if (mark) return void this.marks.push({ mark, wasShown: mark.active, react });
    }
  }

  /** Sets the four tracks from the lasting and the passing state. */
  private refresh({ moodOver = false, actionOver = false, restart = false } = {}) {
    if (moodOver) this.passingMood = null;
    if (actionOver) this.passingAction = null;
    // A figure that has never been visible has no parts yet; it is posed when it loads.
    if (!this.parts) return;
    const action = this.passingAction ?? this.action;
    const mood = this.passingMood ?? (this.mood || moodOf(action) || 'standard');
    const handAt = (spot: BodySpot) => {
      const isFull = (spot === 'paw' && this.held) || [...this.attached.values()].some(each => each.spot === spot);
      if (this.hands && (spot === 'paw' || !oneHanded.includes(this.hands))) return this.hands;
      return isFull && CALM_ACTIONS.includes(action) ? 'holdthing' : 'free';
    };
    this.blendTo(TRACK.action, `anim_action_${action}_0`, !actions[action]!.times, restart);
    this.blendTo(TRACK.face, `anim_face_${mood}_0`);
    this.blendTo(TRACK.firstHand, `anim_hand_${handAt('paw')}01_0`);
    this.blendTo(TRACK.secondHand, `anim_hand_${handAt('otherPaw')}02_0`);
  }

  private blendTo(track: number, name: string, loops = true, restart = false) {
    const before = this.current(track);
    if (name === before && !restart) return;
    if (before) this.setBlend(before, name, BLEND_SECONDS);
    this.set(track, name, loops);
  }
}

export interface FriendLook extends Clothes {
  animal: AnimalName;
  fur?: Color;
  /** Without one, the face goes with the action. */
  feels?: Mood;
  does?: ActionWord;
  hands?: HandWord;
  /** A picture in the first paw. */
  holds?: Picture;
  /** Nodes that follow the body. Their places count from the spot, in the puppet's own px. */
  carries?: { [Spot in BodySpot]?: NodeSpec };
  looks?: 'left' | 'right';
  /** Cheers when the level's right mark shows, and shakes its head at the wrong mark. */
  reacts?: boolean;
  shadow?: boolean;
}

export interface Pose extends Clothes, Pick<FriendLook, 'feels' | 'does' | 'hands' | 'holds'> {}

/** The look of an animal that a level draws itself. */
export interface OwnAnimalLook extends Omit<FriendLook, 'animal'> {
  animal: Animal;
}

/** A dressed, blinking animal that stands on its place. `size` is its height from the feet to the ears. */
export function friend(
  name: string,
  {
    animal,
    feels,
    does = 'stand',
    hands,
    holds,
    carries = {},
    looks,
    reacts = false,
    shadow = true,
    ...clothes
  }: FriendLook | OwnAnimalLook,
  { size = USUAL_SIZE, ...place }: Omit<Place, 'scale' | 'scaleX' | 'scaleY'> & { size?: number } = {},
  ...inside: (NodeSpec | PartSpec)[]
) {
  const scale = size / PUPPET.height;
  return node(
    name,
    { ...PUPPET, anchorY: 0, scaleX: looks === 'left' ? -scale : scale, scaleY: scale, ...place },
    part(Friend, {
      appearance: new Appearance(typeof animal === 'string' ? animals[animal] : animal, outfitFrom(clothes)),
      mood: feels ?? '',
      action: does,
      hands: hands ?? '',
      held: holds,
      carried: carries,
      reacts,
      shadow,
    }),
    ...Object.values(carries),
    ...inside,
  );
}
