/*
 * Lets the player pack four sleeping bags into a tent without any overlap. Each camper is a pair
 * of nodes: an outer handle that is dragged, and an inner body that carries the collision box, the
 * collision script and the face. Contact shows up on the body as its colour and its bs value,
 * which Camper turns into an expression and check reads to decide the win. A gameRightAnim event
 * on the bus triggers that check. State goes from 0 to 1 once, and from then on neither ending can
 * start again.
 */
import {
  audio,
  bus,
  type Color,
  Component,
  label,
  type Node,
  node,
  OverlapBox,
  overlap,
  type Picture,
  part,
  picture,
  pop,
  type Sound,
  Sprite,
  shape,
  sound,
  tween,
} from '#engine';
import { liesIn, listen, raiseAbove, vantu_collision, vantu_kel_TouchDragger } from '#gestures';
import { type LevelScript, level, rightMark, showRight, tellWin } from '#level';
import { type AnimalName, animals, headPicture } from '#puppet';
import {
  beckoning,
  blue,
  coral,
  cream,
  forest,
  ink,
  leaf,
  lilac,
  paint,
  painting,
  square,
  sun,
  WINDOW,
  white,
} from '#scenery';
import { drag, type Exceptions } from '#solving';

/** A camper's face: cross while squashed, content in a free place, asleep at the end. */
class Camper extends Component {
  head!: Node;
  faces!: Record<'outside' | 'squashed' | 'settled' | 'asleep', Picture>;
  isAsleep = false;

  override update() {
    // A contact shows as a tint, so any colour but plain white counts as squashed, and that
    // outranks being settled.
    const isSquashed = this.node.color !== '#ffffff';
    const awake = isSquashed ? 'squashed' : this.node.bs === 'n' ? 'settled' : 'outside';
    // The face is chosen anew on every update, so nobody has to tell a camper that its situation
    // changed; sleep overrides everything.
    this.head.get(Sprite)!.picture = this.faces[this.isAsleep ? 'asleep' : awake];
  }
}

/** Four campers, one of them very long, must lie in the tent without touching each other or its walls. */
export class vantu_kel_level_442 extends Component implements LevelScript {
  rightNode!: Node;
  rightSound?: Sound;
  buttonSound?: Sound;
  /** The nodes that collide; their parents are dragged. */
  animalRootNode!: Node[];
  /** Fades in when the level is ended by `onPuzzleFinishCallBack`. */
  bgNode!: Node;
  starNightBg!: Node;
  starNight!: Node;
  isWon = false;

  private state = 0;

  override onLoad() {
    // The overlap boxes of campers and walls rely on this switch.
    overlap.on = true;
    // The check waits 0.1 seconds after the signal. Passing this as the target is what lets
    // onDestroy remove the listener again.
    bus.on('gameRightAnim', () => this.after(0.1, () => this.check()), this);
    for (const animal of this.animalRootNode) {
      listen(this, animal.parent!, { start: () => this.pickUp(animal.parent!), lift: () => this.putDown(animal) });
    }
  }

  override onDestroy() {
    // The bus is shared and outlives the level, so a listener left behind would call into a
    // destroyed component.
    bus.offTarget(this);
  }

  takesMoves() {
    return this.state === 0;
  }

  onBtnSound() {
    audio.effect(this.buttonSound);
  }

  /** Let go on a larger camper, it would vanish under that one. */
  private pickUp(bag: Node) {
    const bags = this.animalRootNode.map(animal => animal.parent!);
    this.onBtnSound();
    raiseAbove(bag, bags);
  }

  /** A quick drag can jump over the tent's wall without any contact. */
  private putDown(animal: Node) {
    // Settling on release judges the bag by where it lies, not only by contacts met on the way.
    animal.get(vantu_collision)!.settle();
  }

  private check() {
    // Both conditions are needed: a bag lying outside the tent may touch nothing, so it must also
    // lie within the floor, which is the rootNode given to its collision script.
    const isPlaced = (animal: Node) => animal.bs === 'n' && liesIn(animal, animal.get(vantu_collision)!.rootNode);
    if (this.state !== 0 || !this.animalRootNode.every(isPlaced)) return;
    // Runs before the tweens, so a further signal during the 1.7 seconds until the win finds state
    // 1 and returns.
    this.lightsOut();
    tween(this.starNight).wait(0.9).to(0.8, { opacity: 255 });
    // Stars and night fade in side by side; only this tween carries the win, so it is reported
    // once.
    tween(this.starNightBg)
      .wait(0.9)
      .to(0.8, { opacity: 255 })
      .call(() => this.win());
  }

  private lightsOut() {
    this.state = 1;
    tellWin(this);
    for (const animal of this.animalRootNode) {
      // The dragger sits on the handle, while the Camper below sits on the body.
      animal.parent!.get(vantu_kel_TouchDragger)!.stopMove();
      animal.get(Camper)!.isAsleep = true;
    }
  }

  private win() {
    showRight(this, this.rightNode, this.rightSound, { start: 0.5, before: 0.2, after: 1 });
  }

  // ---- fixed names; the game itself never calls them

  /** Ends the level at once, wherever the campers lie. No button of the scene calls it. */
  onPuzzleFinishCallBack() {
    if (this.state !== 0) return;
    this.lightsOut();
    tween(this.bgNode)
      .to(0.6, { opacity: 255 }, pop)
      .call(() => this.win());
  }
}

const { block, bothSides, line, outlined, polygon, star } = paint;
const FLOOR = { y: 90, width: 560, height: 420 };
/**
 * The floor has no overlap box, so lying on it is no contact. It only marks the area that counts
 * as inside.
 */
const floor = shape('floor', FLOOR, { fill: cream, line: ink, radius: 12 });
/**
 * Four strips 2 thick, centred on the floor's edges at x -280 and 280 and y -120 and 300. A bag
 * reaching across an edge touches one.
 */
const walls = [-1, 1].flatMap(side => [
  node(
    `side wall ${side}`,
    { x: (side * FLOOR.width) / 2, y: FLOOR.y, width: 2, height: FLOOR.height },
    part(OverlapBox),
  ),
  node(`end wall ${side}`, { y: FLOOR.y + (side * FLOOR.height) / 2, width: FLOOR.width, height: 2 }, part(OverlapBox)),
]);
const tent = painting('tent', {}, [
  bothSides([line(ink, 5, 305, 300, 362, -150), outlined(block(362, -170, 14, 40, sun, 6))]),
  outlined(
    polygon('#FFA45C', -335, -140, 335, -140, 305, 320, 0, 415, -305, 320),
    polygon('#FFC48A', -305, 320, 305, 320, 0, 415),
  ),
]);

function camper(animal: AnimalName, color: Color, x: number, y: number, width: number, height: number) {
  // The shorter side sets the size of the head, which goes to the left end of a wide bag and the
  // top of a tall one. For the dog, 450 by 110, the head is 110 wide and centred at x -170.
  const girth = Math.min(width, height);
  const top = { x: (girth - width) / 2, y: (height - girth) / 2 };
  const face = (mood: Parameters<typeof headPicture>[1]) => headPicture(animals[animal], mood);
  const faces = { outside: face('yawn'), squashed: face('angry'), settled: face('happy'), asleep: face('sleep') };
  const head = picture('head', faces.outside, square(top.x, top.y, girth));
  // Seams fill what the head leaves free, one per 40. The dog has 326 left and gets 8, the rabbit
  // 66 and gets 1, the cat and bear 36 and get none.
  const seams = paint.times(Math.floor((Math.max(width, height) - girth - 14) / 40), i => {
    const along = girth / 2 + 10 + i * 40;
    const half = girth / 2 - 20;
    const seam =
      width > height ? [top.x + along, -half, top.x + along, half] : [-half, top.y - along, half, top.y - along];
    return line(paint.lighter(color), 8, ...seam);
  });
  const body = shape(
    `${animal} bag`,
    { width, height },
    { fill: color, line: ink, radius: 46 },
    part(OverlapBox),
    part(vantu_collision, { rootNode: floor, vantu_kel_jump: sound('soft-bump') }),
    part(Camper, { head, faces }),
    painting('seams', {}, seams),
    head,
  );
  return { body, handle: node(animal, { x, y, width, height }, part(vantu_kel_TouchDragger), body) };
}
const campers = [
  camper('dog', blue, -130, -420, 450, 110),
  camper('cat', lilac, -230, -265, 110, 160),
  camper('rabbit', leaf, 30, -255, 110, 190),
  camper('bear', coral, 260, -320, 150, 200),
];
/**
 * Serves as both bgNode and starNightBg. The two endings fade the same node, and the state keeps
 * them from running together.
 */
const night = shape('night', { ...WINDOW, opacity: 0 }, { fill: '#1B245CAA' });
const stars = painting(
  'stars',
  { opacity: 0 },
  [star(-200, 395, 36, sun), star(190, 400, 28, sun), star(330, 370, 40, sun)],
  picture('moon', 'crescent-moon', square(-300, 380, 100)),
  label('snore', 'Z z z', { x: 0, y: 350 }, { size: 56, outline: { color: white, width: 6 } }, beckoning(0.15, 1.6)),
);

export default level(
  vantu_kel_level_442,
  '让大家都睡下。',
  { animalRootNode: campers.map(({ body }) => body), bgNode: night, starNightBg: night, starNight: stars },
  forest({ variant: 1, bare: true, time: 'dusk', sunless: true, horizon: 180 }),
  night,
  tent,
  floor,
  ...walls,
  ...campers.map(({ handle }) => handle),
  stars,
  rightMark({ y: -310 }),
);

/**
 * The dog lies across the top, from y 157 to 267, and the other three stand side by side below.
 * The bear, the tallest, reaches 115, which leaves 42 between them.
 */
export const solve = [
  drag('dog', { to: [0, 212] }),
  drag('cat', { to: [-185, 10] }),
  drag('bear', { to: [160, 15] }),
  drag('rabbit', { to: [-22, 15] }),
];
/**
 * The dog is laid right across the lower wall at y -120, and the bear, reaching down to -100,
 * overlaps him.
 */
export const wrong = [drag('dog', { to: [0, -120] }), drag('bear', { to: [190, 0] })];
export const exceptions: Exceptions = { noWrongMark: 'Campers who are squashed darken and scowl instead.' };
