/*
 * Runs a drag puzzle in which three wet animals are brought to shelters that carry their names. A
 * release is judged by the animals that touch their own shelter; moveIn() accepts them, while
 * sendBack() explains a refusal. The dog has to be in before the bird is accepted. `sheltered`
 * fills at the moment of acceptance and `arrived` counts finished glides, so the win is decided
 * early but the rain stops only when the last animal has settled.
 */
import {
  audio,
  burst,
  type Node,
  node,
  type Picture,
  part,
  pic,
  pics,
  picture,
  point,
  type Sound,
  Sprite,
  sound,
  type Touch,
  tween,
} from '#engine';
import { boxesMeet, draggable, listen, shake, squash } from '#gestures';
import { ClassicLevel, level, rightMark } from '#level';
import { breathing, FrameAnim, farm, glow, groundShadow, paint, painting, veil, WINDOW } from '#scenery';
import { drag, wait } from '#solving';

/** Why an animal won't stay in another one's shelter. */
const COMPLAINTS: Record<string, Record<string, string>> = {
  cat: { dog: '一股狗味儿！', bird: '会被我压塌的！' },
  dog: { cat: '我要睡自己的窝！', bird: '狗不会爬树！' },
  bird: { cat: '那是猫的地盘！', dog: '里面太黑了！' },
};

/** Three animals and three shelters; the bird won't go to its nest while the dog is out barking. */
export class vantu_kel_level_171 extends ClassicLevel {
  birdNode!: Node;
  catNode!: Node;
  dogNode!: Node;
  /** Each shelter has the name of its animal. */
  containerRootNode!: Node;
  bigRainNode!: Node;
  smallRainNode!: Node;
  rainbowNode!: Node;
  rainbowSound!: Sound;
  bgNode!: Node;
  /** How the bird, the cat and the dog look when they are dry. */
  dryLooks!: Picture[];
  protected override winTimes = { start: 1.3, before: 0.2, after: 2 };
  /**
   * Decides who may still be dragged and whether the dog is out of the bird's way.
   */
  private readonly sheltered = new Set<Node>();
  /**
   * Lags behind `sheltered` by the 0.2 s glide.
   */
  private arrived = 0;

  private get animals() {
    return [this.birdNode, this.catNode, this.dogNode];
  }

  override start() {
    listen(this, this.bgNode, { end: () => audio.effect(this.clickSound) });
    for (const animal of this.animals)
      draggable(this, animal, {
        oneFinger: true,
        again: true,
        when: () => !this.sheltered.has(animal),
        // The bird also blocks the case where it and the dog touch their shelters together,
        // because the dog is not in yet.
        fits: () => this.atShelter().length > 0 && !this.isBirdScared(),
        hit: () => this.moveIn(),
        miss: touch => this.sendBack(animal, touch),
      });
  }

  private shelterOf(animal: Node) {
    // Found by name, so a shelter and its animal must be named alike.
    return this.containerRootNode.child(animal.name)!;
  }

  /** The animals that touch their shelters and are not in yet. */
  private atShelter() {
    return this.animals.filter(animal => !this.sheltered.has(animal) && boxesMeet(animal, this.shelterOf(animal)));
  }

  private isBirdScared() {
    // The dog stops being a threat once it is accepted, even while it is still gliding in.
    return this.atShelter().includes(this.birdNode) && !this.sheltered.has(this.dogNode);
  }

  private sendBack(animal: Node, touch: Touch) {
    const isScared = this.isBirdScared();
    // The first match wins when an animal touches several shelters, in the order dog, bird, cat.
    const shelter = this.containerRootNode.children.find(each => boxesMeet(animal, each));
    // COMPLAINTS has no entry for an animal's own shelter. The bird can be refused at its nest,
    // but then the line about the barking dog is used instead.
    const complaint = shelter ? COMPLAINTS[animal.name]![shelter.name] : '这儿还在下雨！';
    this.gameError(point.add(animal.position, touch.delta), { why: isScared ? '有狗在叫，我怕！' : complaint });
    // Only the inner picture shakes; the animal's own node is left to the drag.
    if (!isScared) return void shake(animal.child(0)!);
    audio.effect(sound('bark'));
    tween(this.dogNode.child(0)!).jump(0.6, { x: 0, y: 0 }, 60, 2);
  }

  private moveIn() {
    for (const animal of this.atShelter()) {
      // Added before the glide, so `when` refuses a new drag and atShelter() skips the animal at
      // once.
      this.sheltered.add(animal);
      animal.stopTweens();
      tween(animal)
        .to(0.2, this.shelterOf(animal).position)
        .call(() => this.settle(animal));
    }
    if (this.sheltered.size === this.animals.length) this.decideWin();
  }

  private settle(animal: Node) {
    audio.effect(this.clickSound);
    // The look must stay the first child, and dryLooks must keep the order of `animals`: bird,
    // cat, dog.
    animal.child(0)!.get(Sprite)!.picture = this.dryLooks[this.animals.indexOf(animal)]!;
    squash(animal);
    burst(this.node, 'water', animal.position, { amount: 12 });
    if (animal === this.catNode) animal.index = Number.POSITIVE_INFINITY;
    if (++this.arrived === this.animals.length) this.clearUp();
  }

  private clearUp() {
    tween(this.bigRainNode).to(0.8, { opacity: 0 }).hide();
    // Both rains fade for 0.8 s, but only this one carries the follow-up, so the rainbow and
    // gameRight come once.
    tween(this.smallRainNode)
      .to(0.8, { opacity: 0 })
      .hide()
      .call(() => {
        audio.effect(this.rainbowSound);
        tween(this.rainbowNode).show().to(0.4, { opacity: 255 });
        this.gameRight();
      });
  }
}

const { arc, curve, edged, oval } = paint;
const spriteFrames = pics('rainfall-1', 'rainfall-2', 'rainfall-3');
const rain = (name: string, opacity: number, scale: number) =>
  picture(
    name,
    'rainfall-1',
    { width: 1000 * scale, height: 1640 * scale, opacity },
    part(FrameAnim, { spriteFrames, duration: 0.09, loop: true, playOnload: true }),
  );
/** One picture: painted clouds would show through each other while they fade. */
const clouds = picture('clouds', 'rain-clouds', { x: 5, y: 515 });
const bigRainNode = node('downpour', {}, veil('gloom', '#4A5878', 110), clouds, rain('heavy rain', 255, 1));
const smallRainNode = rain('light rain', 150, 1.5);
/**
 * Five bands with radii 440, 414, 388, 362 and 336. The stroke of 28 is wider than the step of 26,
 * so no gap shows between them.
 */
const rainbowNode = painting(
  'rainbow',
  { active: false, opacity: 0 },
  (['#FF7F6B', '#FFCB45', '#8FD14F', '#6CC6EA', '#B79BE0'] as const).map((color, i) =>
    curve(color, 28, arc(60, -60, 440 - i * 26, 440 - i * 26, 0, 180)),
  ),
);

/**
 * Subtracting nothing for size would sink the large ones: half the size is added so that every
 * picture stands on y -465. The bird of 135 is centred at -397.5, the cat of 170 at -380. The
 * judged box is only 0.8 of the size.
 */
const animal = (name: string, shows: Picture, x: number, size: number) =>
  node(
    name,
    { x, y: -465 + size / 2, width: size * 0.8, height: size * 0.8 },
    picture('look', shows, { width: size * 0.95, height: size }, breathing()),
  );
const birdNode = animal('bird', pic('bluebird-soaked'), 250, 135);
const catNode = animal('cat', pic('kitten-soaked'), -240, 170);
const dogNode = animal('dog', pic('puppy-barking'), 20, 170);
/**
 * With the anchor at 0.3 the box reaches 51 px below its position and 119 px above it. The animal
 * glides to the position, not to the middle of the box.
 */
const shelter = (name: string, x: number, y: number) => node(name, { x, y, width: 160, height: 170, anchorY: 0.3 });
const containerRootNode = node(
  'shelters',
  {},
  shelter('dog', -150, -165),
  shelter('bird', -60, 158),
  shelter('cat', 185, -140),
);
const bgNode = node('background', WINDOW);

export default level(
  vantu_kel_level_171,
  '帮小动物躲雨。',
  {
    birdNode,
    catNode,
    dogNode,
    containerRootNode,
    bigRainNode,
    smallRainNode,
    rainbowNode,
    bgNode,
    rainbowSound: sound('magic'),
    dryLooks: pics('bluebird-dry', 'kitten-dry', 'puppy-dry'),
  },
  farm({ variant: 9, bare: true, horizon: -70 }),
  rainbowNode,
  painting(
    'puddles',
    {},
    [-240, 20, 250].map(x => edged(oval(x, -458, 210, 50, '#9FD8F2'))),
  ),
  bigRainNode,
  bgNode,
  groundShadow(-180, -238, 360),
  picture('tree', 'nest-tree', { x: -140, y: 85 }),
  picture('nest', 'twig-nest', { x: -60, y: 98 }),
  picture('kennel', 'red-kennel', { x: -150, y: -120 }),
  picture('umbrella', 'garden-umbrella', { x: 200, y: -75 }),
  containerRootNode,
  node('animals', {}, ...[birdNode, catNode, dogNode].flatMap(each => [glow(each), each])),
  smallRainNode,
  rightMark({ y: -380 }),
);

const bringHome = (name: string) => [drag(`animals/${name}`, { to: `shelters/${name}` }), wait(0.3)];
/**
 * The dog goes first because the bird would be refused while it is out.
 */
export const solve = ['dog', 'bird', 'cat'].map(bringHome);
/**
 * Brings the bird to its own nest with the dog still outside, which must fail.
 */
export const wrong = bringHome('bird');
