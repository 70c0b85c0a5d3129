/*
 * Runs a hole-hopping game whose answer lies outside the holes. Time adds up in update() until
 * hop() picks another hole and hands it to showHotDog(), which moves the mask, raises the hot dog
 * and turns the onlookers' pupils. A tap on the hot dog goes through the same hop(), so both paths
 * restart one shared counter. Every third hit on the hot dog counts as wrong, while a single tap
 * on the hamster wins. Below the class the scene is drawn and bound to the fields.
 */
import {
  audio,
  burst,
  Mask,
  type Node,
  type NodeSpec,
  needs,
  node,
  type Place,
  type Point,
  part,
  pic,
  pick,
  picture,
  point,
  type Sound,
  shape,
  sound,
  type Touch,
  tween,
} from '#engine';
import { clicks, onTap, shiver } from '#gestures';
import { level, rightMark, vantu_kel_level_base } from '#level';
import { Friend, type FriendLook, friend } from '#puppet';
import { backdrop, coral, cream, groundShadow, ink, paint, painting, square, sun, WINDOW, white } from '#scenery';
import { near, pointOn, repeat, tap, until } from '#solving';

/**
 * The rise in showHotDog() takes 0.3 of these seconds, so the hot dog stays fully up for about
 * 0.5.
 */
const SECONDS_PER_HOLE = 0.8;
const TAPS_PER_WRONG = 3;
/** From a hole's node down to the mask, whose lower edge is the hole's rim. */
const MASK_BELOW = 117;
/**
 * Heights inside the mask, whose lower edge is at y 0, so the low one lies under the rim and is
 * clipped.
 */
const HOT_DOG_Y = { down: -126, up: 32 };
/**
 * A pupil 12 wide in an eye 26 wide reaches 6 + 5 = 11 from the middle, so it stays inside the
 * radius of 13.
 */
const GLANCE = 5;
/** The hamster's eyes begin at this index. */
const HAMSTER_EYES = 4;

/** Only a hot dog ever pops out of the holes. The hamster has left the machine and stands among the onlookers. */
export class vantu_kel_level_163 extends vantu_kel_level_base {
  caves!: Node[];
  hotDog!: Node;
  hotDogMask!: Node;
  /** The hamster. */
  susliks!: Node;
  susliksFace = needs(Friend);
  hitSound!: Sound;
  eyes!: Node[];
  /** The other onlookers. */
  animals!: Node[];
  private caveIndex = 1;
  private indexPool: number[] = [];
  private hitCount = 0;
  /**
   * Same order as animals; startle() looks up the resting place by index.
   */
  private animalOriginPos: Point[] = [];
  private counter = 0;

  override start() {
    this.initGame();
  }

  initGame() {
    this.animalOriginPos = this.animals.map(animal => animal.position);
    onTap(this, this.hotDog, touch => this.hitHotDog(touch), { always: true });
    onTap(this, this.susliks, () => this.hitHamster());
    for (const [i, animal] of this.animals.entries()) onTap(this, animal, () => this.startle(i));
    this.showHotDog(this.caveIndex);
  }

  override update(seconds: number) {
    this.counter += seconds;
    if (this.counter > SECONDS_PER_HOLE && this.isGame) this.hop();
  }

  onClick() {
    this.onClickSound();
  }

  /**
   * The mask must move before updateEyesBall() runs, since the pupils aim at the mask and not at
   * the rising hot dog.
   */
  showHotDog(hole: number) {
    this.caveIndex = hole;
    const { x, y } = this.caves[hole]!;
    this.hotDogMask.position = { x, y: y - MASK_BELOW };
    // A tap can cause a hop in the middle of a rise, so the old tween is stopped before the height
    // is reset.
    this.hotDog.stopTweens();
    this.hotDog.y = HOT_DOG_Y.down;
    tween(this.hotDog).to(0.3, { y: HOT_DOG_Y.up });
    this.updateIndexPool();
    this.updateEyesBall();
  }

  /**
   * Leaves out the current hole, so that a hop cannot land where it started: with the hot dog in
   * hole 1 the pool is [0, 2].
   */
  updateIndexPool() {
    this.indexPool = [...this.caves.keys()].filter(hole => hole !== this.caveIndex);
  }

  getIndexRand() {
    return pick(this.indexPool);
  }

  updateEyesBall() {
    for (const eye of this.eyes) {
      const pupil = eye.child('eyes_ball')!;
      pupil.stopTweens();
      tween(pupil).to(0.2, point.times(point.unit(point.sub(this.hotDogMask.toWorld(), eye.toWorld())), GLANCE));
    }
  }

  private hop() {
    this.counter = 0;
    this.showHotDog(this.getIndexRand());
  }

  private hitHotDog(touch: Touch) {
    this.hop();
    this.onClickSound();
    // Hits 1 and 2 leave a remainder and stop here; hits 3, 6 and 9 go on.
    if (++this.hitCount % TAPS_PER_WRONG) return;
    this.showWrong(touch);
    if (this.isGame) this.susliksFace.act('laugh', 0.8);
  }

  private hitHamster() {
    this.susliksFace.feel('surprise').hold(null).act('jump').wear({ hat: undefined, accessory: undefined });
    burst(this.node, 'confetti', { x: this.susliks.x, y: 0 });
    // Eyes 4 and 5 are the hamster's pair, laid over his face; the other onlookers keep theirs.
    for (const eye of this.eyes.slice(HAMSTER_EYES)) eye.active = false;
    audio.effect(this.hitSound);
    this.after(0.3, () => this.gameRight());
  }

  private startle(index: number) {
    const animal = this.animals[index]!;
    animal.stopTweens();
    // Stopping a shiver halfway leaves the animal off its place, and without this line quick taps
    // would make it drift.
    animal.position = this.animalOriginPos[index]!;
    shiver(animal);
    animal.get(Friend)!.act('shakeHead');
  }
}

const eyes = paint.times(6, i =>
  shape(
    `eye ${i}`,
    { ...square(i % 2 ? 38 : -38, 0, 26), scale: 2.5 },
    { form: 'circle', fill: white, line: ink, lineWidth: 2 },
    shape('eyes_ball', square(0, 0, 12), { form: 'circle', fill: ink }),
  ),
);
const onlooker = (name: string, look: FriendLook, place: Place & { size: number }, pair: NodeSpec[]) =>
  friend(name, { ...look, feels: 'standard', carries: { face: node('stare', {}, ...pair) } }, { y: -75, ...place });
const rabbit = onlooker('rabbit', { animal: 'rabbit', wears: 'dungarees' }, { x: -235, size: 420 }, eyes.slice(0, 2));
const frog = onlooker('frog', { animal: 'frog', wears: 'sailorShirt' }, { x: -10, size: 400 }, eyes.slice(2, 4));
const hamster = onlooker(
  'hamster',
  { animal: 'hamster', wears: 'trench', hat: 'bowler', accessory: 'moustache', holds: pic('popcorn') },
  // as high as his hat, so that a tap on it hits him too
  { x: 225, size: 380, height: 670 },
  eyes.slice(4),
);

const { arc, at, block, curve, cycle, disc, dome, edged, outlined, oval, polygon, row, star } = paint;
const TENT = ['#8F7BC8', '#A897D8'] as const;
const bigTop = backdrop(
  { wall: TENT[0], floor: '#EBCB94', horizon: 0 },
  painting('tent', {}, [
    row(13, 96, (x, i) => block(x, 0, 96, 460, cycle(TENT, i))),
    [-235, 0, 235].map(x => polygon('#FFF6D022', x * 0.5 - 20, 460, x * 0.5 + 20, 460, x + 120, 0, x - 120, 0)),
    edged(
      row(13, 96, (x, i) => {
        const cloth = i % 2 ? cream : '#F5A794';
        return [
          dome(x, 440, 96, -44, cloth),
          polygon(cloth, x - 48, 440, x + 48, 440, (x + 48) * 0.75, 820, (x - 48) * 0.75, 820),
        ];
      }),
      block(0, -10, WINDOW.width, 70, '#F5A794'),
    ),
    row(13, 96, x => [
      at(x, 26, star(0, 0, 36, cream)),
      disc(x + 48, 404, 40, '#FFF3A844'),
      disc(x + 48, 404, 20, '#FFF3A8'),
    ]),
  ]),
);
const machine = painting('machine', { y: -480 }, [
  outlined(
    block(0, 0, 700, 130, coral, 18),
    polygon('#7DCB8A', -360, 120, 360, 120, 330, 330, -330, 330),
    block(0, 104, 730, 30, sun, 15),
  ),
  row(7, 96, (x, i) => star(x, 52, 54, i % 2 ? sun : cream)),
]);
const HOLES = [-160, 0, 160];
/**
 * Holes sit 117 up and their ovals are drawn 117 lower, so showHotDog() puts the mask at y 0 while
 * the rims still appear near y 26.
 */
const caves = HOLES.map((x, i) =>
  painting(
    `hole ${i}`,
    { x, y: MASK_BELOW },
    outlined(oval(0, 26 - MASK_BELOW, 150, 70, sun), oval(0, 28 - MASK_BELOW, 124, 46, ink)),
  ),
);
/**
 * The front part of each rim again, placed after the mask among the children of 'holes' so that it
 * covers the foot of the hot dog.
 */
const lips = HOLES.map(x => painting('rim', { x }, curve(sun, 11, arc(0, 27, 68, 29, 205, 335))));
const hotDog = picture('hot dog', 'cheeky-hot-dog', { anchorY: 0.35 });
const mask = node('hot dog mask', { width: 140, height: 220, anchorY: 0 }, part(Mask), hotDog);

export default level(
  vantu_kel_level_163,
  '点中仓鼠就算赢。',
  {
    caves,
    hotDog,
    hotDogMask: mask,
    susliks: hamster,
    susliksFace: hamster,
    hitSound: sound('boing'),
    eyes,
    animals: [rabbit, frog],
  },
  clicks(vantu_kel_level_163, 'onClick'),
  bigTop,
  rabbit,
  frog,
  hamster,
  groundShadow(0, -480, 760),
  machine,
  node('holes', { y: -310, scale: 1.35 }, ...caves, mask, ...lips),
  rightMark({ y: -415 }),
);

export const solve = [tap('hamster')];
/**
 * Waiting until the hot dog has come up matters, because it changes holes after each tap; three
 * hits make TAPS_PER_WRONG.
 */
export const wrong = repeat(3, until(near('hot dog', pointOn('hot dog mask', 0, 60), 10)), tap('hot dog'));
