/*
 * Three presents and one of the onlookers can be dragged to the empty place beside the lonely
 * penguin, and only the onlooker wins. The loop in start() gives every item the same drag and
 * decides by index what a hit means: a wrong mark and a trip home, or unite(). The second penguin
 * is in both lists, animals and items, so touching it sets off startle() as well as the drag.
 * While carried it changes layers, and a miss puts it back.
 */
import {
  audio,
  label,
  type Node,
  needsAll,
  node,
  type Point,
  particles,
  pic,
  pics,
  picture,
  type Sound,
  shape,
  sound,
  tween,
} from '#engine';
import { type Drag, draggable, shiver } from '#gestures';
import { level, rightMark, vantu_kel_level_base } from '#level';
import { Friend, type FriendLook, friend } from '#puppet';
import { beckoning, blue, coral, leaf, paint, painting, pink, snow, standingAt, water } from '#scenery';
import { drag } from '#solving';

const REACH = 70;
/** The index of the second penguin among the items; those before it are wrong. */
const PARTNER = 3;

/** No present cheers the penguin up. What it waits for stands among the onlookers. */
export class vantu_kel_level_189 extends vantu_kel_level_base {
  /**
   * The order carries meaning: the three presents first, then the second penguin, the same node as
   * animals[2].
   */
  items!: Node[];
  /** The empty place on the ice. */
  eposNode!: Node;
  /** The lonely penguin comes first. */
  faces = needsAll(Friend);
  animalLayer!: Node;
  discLayer!: Node;
  /** The question mark. */
  wenhao!: Node;
  animals!: Node[];
  matchSound!: Sound;
  loveArmature!: Node;
  /**
   * Resting places by index in `animals`, recorded before anything can move; startle() returns to
   * them.
   */
  private animalOriginPos: Point[] = [];

  override start() {
    this.animalOriginPos = this.animals.map(animal => animal.position);
    // The second penguin has index 2 here but PARTNER, which is 3, among the items.
    this.animalOriginPos[2] = this.items[PARTNER]!.position;
    for (const [i, animal] of this.animals.entries()) this.regTouchEvent(animal, () => this.startle(i));
    for (const [i, item] of this.items.entries()) {
      // Does nothing for the presents, which live in discLayer already. Only the penguin changes
      // layers.
      const moveInto = (layer: Node) => i === PARTNER && item.moveTo(layer);
      const carried: Drag = draggable(this, item, {
        target: this.eposNode,
        within: REACH,
        early: true,
        again: true,
        home: 0,
        start: () => {
          this.onClickSound();
          // discLayer comes after the question mark and the lonely penguin in the scene, so the
          // carried penguin passes in front of them.
          moveInto(this.discLayer);
        },
        // A drop away from the place costs nothing: no mark is shown, and the penguin rejoins the
        // other animals.
        miss: () => {
          item.stopTweens();
          moveInto(this.animalLayer);
        },
        hit: touch => {
          // Indices 0 to 2 go on to the wrong mark, the sad refusal and the way home.
          if (i >= PARTNER) return this.unite(item);
          this.showWrong(touch);
          this.faces[0]!.refuse('cry');
          carried.goHome();
        },
      });
    }
  }

  private startle(i: number) {
    if (!this.isGame) return;
    const animal = this.animals[i]!;
    animal.stopTweens();
    // A tap during a shiver would stop it off centre. Going back to the recorded place first keeps
    // repeated taps from making the animal wander.
    animal.position = this.animalOriginPos[i]!;
    shiver(animal);
  }

  private unite(partner: Node) {
    this.gameRight(1.5);
    // The touch that began the drag also startled this penguin, and a leftover shiver would
    // disturb the slide to the place.
    partner.stopTweens();
    // A 0.2 s slide, then the celebration, then 31 clicks 0.1 s apart: about 3.1 s of pattering
    // feet.
    tween(partner)
      .to(0.2, this.eposNode.position)
      .call(() => {
        audio.effect(this.matchSound);
        this.loveArmature.active = true;
        this.wenhao.active = false;
        for (const face of this.faces) face.feel('love').act('dance');
      })
      .repeat(31, patter => patter.wait(0.1).call(() => this.onClickSound()));
  }
}

const SIZE = 340;
/**
 * Returns both nodes because they serve different ends: the outer one is dragged, shivers and
 * changes layers, the figure inside shows the moods.
 */
function onlooker(name: string, x: number, look: FriendLook) {
  const figure = friend(`${name} figure`, look, { y: -SIZE / 2, size: SIZE });
  return { figure, animal: node(name, { x, y: 225, width: 160, height: SIZE }, figure) };
}
/**
 * The partner must stay at index 2, which the class and the table for level() both use as a fixed
 * number.
 */
const crowd = [
  onlooker('bear', -250, { animal: 'bear', fur: '#F4F1EA', wears: 'jumper', color: coral }),
  onlooker('otter', 255, { animal: 'otter', wears: 'anorak', color: leaf, looks: 'left' }),
  onlooker('partner', 70, { animal: 'penguin', wears: 'winterCoat', color: pink, hat: 'hairBow', looks: 'left' }),
  onlooker('deer', -90, { animal: 'deer', wears: 'stripedJumper' }),
];
const animals = crowd.map(({ animal }) => animal);
const lonely = friend(
  'lonely',
  { animal: 'penguin', wears: 'suit', color: blue, feels: 'sad', holds: pic('rose') },
  { x: -105, y: -290, size: 360 },
);
const spot = node('spot', { x: 115, y: -120 });
/**
 * Spreading the props of `spot` puts the frame exactly on the drop target, so the two cannot drift
 * apart.
 */
const question = shape(
  'question',
  { ...spot.props, width: 170, height: 300 },
  { fill: '#FFFFFFAA', line: blue, radius: 84 },
  label('mark', '?', { color: blue }, { size: 130 }, beckoning()),
);
const presents = pics('fish', 'wrapped-gift', 'snowman-without-snow').map((icon, i) =>
  picture(icon.name, icon, standingAt((i - 1) * 230, -495, 135)),
);
/**
 * Neither layer has an offset, so the same position means the same place in both and the penguin
 * can change over without a jump.
 */
const animalLayer = node('animalLayer', {}, ...animals);
const discLayer = node('discLayer', {}, ...presents);
const love = particles('love', 'hearts', { y: 40, active: false });

export default level(
  vantu_kel_level_189,
  '小企鹅在等谁？',
  {
    items: [...presents, animals[2]!],
    eposNode: spot,
    faces: [lonely, crowd[2]!.figure],
    animalLayer,
    discLayer,
    wenhao: question,
    animals,
    matchSound: sound('magic'),
    loveArmature: love,
  },
  snow({ variant: 2, bare: true, horizon: 130 }),
  painting('pond', { y: -200 }, paint.edged(paint.oval(0, 0, 780, 390, water))),
  picture('disc', 'ice-disc', { y: -280 }),
  question,
  animalLayer,
  lonely,
  spot,
  discLayer,
  love,
  rightMark({ x: 80, y: 240 }),
);

export const solve = [drag('partner', { to: 'spot' })];
export const wrong = [drag('fish', { to: 'spot' })];
