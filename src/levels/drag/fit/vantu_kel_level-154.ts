/*
 * Four foods are dragged into the compartments of a lunch box, and a fed panda then celebrates.
 * Each release checks all foods that are still loose; one that touches its own compartment is
 * packed and flies in. Two counts follow this: a food is packed as soon as it is accepted, but
 * arrives only when its flight and fade are over. The last one packed decides the win, while the
 * last arrival sets off the closing scene.
 */
import {
  audio,
  ClipPlayer,
  clip,
  evenly,
  type Node,
  needs,
  node,
  part,
  particles,
  pic,
  picture,
  smooth,
  track,
  tween,
} from '#engine';
import { boxesMeet, draggable, listen, listenToOne } from '#gestures';
import { ClassicLevel, level, rightMark } from '#level';
import { Friend, friend } from '#puppet';
import { coral, counter, cream, glow, ink, kitchen, paint, painting, pink, square, white } from '#scenery';
import { drag, tap } from '#solving';

/** Each compartment of the lunch box shows the shape of the food that it takes. */
export class vantu_kel_level_154 extends ClassicLevel {
  /** The second letter of a container's name is its good's name; its first child shows it filled. */
  containerRootNode!: Node;
  goodsRootNode!: Node;
  startImgNode!: Node;
  rightImgNode!: Node;
  heartNode!: Node;
  panda = needs(Friend);
  protected override winTimes = { start: 1.5, before: 0.5, after: 1.5 };
  private goods: Node[] = [];
  /**
   * Entered before the flight begins, so a food on its way can be neither dragged nor packed
   * again.
   */
  private readonly packed = new Set<Node>();
  /**
   * Runs about 0.4 seconds behind the size of packed, the time of the flight and the fade.
   */
  private arrived = 0;

  override start() {
    // the goods' halos have no container
    this.goods = this.goodsRootNode.children.filter(good => this.containerOf(good));
    for (const good of this.goods) {
      // A function, not a value, since the answer changes once the good is packed.
      const when = () => !this.packed.has(good);
      draggable(this, good, { when, target: this.containerOf(good), home: false, again: true, oneFinger: true });
      listenToOne(this, good, { end: () => this.packWhatFits() });
    }
    // Only the direct children of bg, the chopsticks and the tea, count as wrong touches.
    for (const spot of this.node.child('bg')!.children) listen(this, spot, { end: touch => this.wrongTouch(touch) });
  }

  /**
   * Matches the character at index 1, so xa belongs to a, and good names must be one character
   * long. The result is undefined for a child without a container; start filters those out, which
   * is why packWhatFits can do without a check.
   */
  private containerOf(good: Node) {
    return this.containerRootNode.children.find(container => container.name[1] === good.name);
  }

  /**
   * Looks at each loose good, not just the one released, and clicks even when nothing fits. A good
   * over a wrong compartment is not touched here, since it is compared with its own container
   * alone.
   */
  private packWhatFits() {
    audio.effect(this.clickSound);
    for (const good of this.goods) {
      const container = this.containerOf(good)!;
      if (!this.packed.has(good) && boxesMeet(good, container)) this.pack(good, container);
    }
  }

  /**
   * The good is added before the sizes are compared, so the fourth one decides the win at once,
   * while its flight is still to come.
   */
  private pack(good: Node, container: Node) {
    this.packed.add(good);
    if (this.packed.size === this.goods.length) this.decideWin();
    this.panda.feel('yum', 0.9);
    // On arrival the filled picture fades in while the good fades out, both over 0.2 seconds, so
    // the food seems to stay and gain a face.
    tween(good)
      .to(0.2, container.position)
      .call(() => tween(container.child(0)!).to(0.2, { opacity: 255 }))
      .to(0.2, { opacity: 0 })
      .call(() => {
        // Moves the spent good behind its siblings. The loops run over the filtered array, which
        // this does not reorder.
        good.index = 0;
        // Counts finished flights rather than packed goods, so the scene waits for the slowest one
        // and then for half a second more.
        if (++this.arrived === this.goods.length) this.after(0.5, () => this.serve());
      });
  }

  /**
   * The start image and the panda are one and the same node, so hiding it also removes the one
   * that has been reacting. Its double stands in the same place at the same size.
   */
  private serve() {
    this.startImgNode.active = false;
    this.rightImgNode.active = true;
    this.heartNode.active = true;
    this.node.get(ClipPlayer)!.play();
    this.gameRight();
  }
}

const { arc, block, bothSides, curve, disc, line, outlined, oval } = paint;
const BOX = -95;
/**
 * In at stands the centre of the compartment in level coordinates, in from the x of the good and
 * its plate, and in face the height of the smile on the food.
 */
const foods = [
  { name: 'a', shows: pic('rice-ball'), at: [-125, BOX + 80], from: 265, face: 14 },
  { name: 'b', shows: pic('broccoli'), at: [125, BOX + 80], from: -265, face: 18 },
  { name: 'c', shows: pic('fried-shrimp'), at: [-125, BOX - 80], from: 90, face: 14 },
  { name: 'd', shows: pic('strawberry'), at: [125, BOX - 80], from: -90, face: -4 },
] as const;
const smile = [
  bothSides([disc(17, 6, 19, white), disc(17, 5, 11, ink), oval(32, -10, 15, 9, pink)]),
  curve(ink, 4, arc(0, -7, 9, 8, 190, 350)),
];
/**
 * The painting hangs at BOX, so BOX is taken off each y, and half the height of 144 as well, since
 * a block is placed by its lower edge. For a this gives -15 + 95 - 72 = 8, for c -152.
 */
const lunchBox = painting('lunch box', { y: BOX }, [
  block(6, -196, 540, 360, `${ink}22`, 50),
  outlined(
    block(0, -182, 540, 364, coral, 50),
    foods.map(({ at: [x, y] }) => block(x, y - BOX - 72, 232, 144, cream, 34)),
  ),
]);
const prints = foods.map(({ name, shows, at: [x, y] }) =>
  picture(`print ${name}`, shows, { ...square(x, y, 124), color: '#000000', opacity: 45 }),
);
/**
 * The prefix x matters in three places: the lookup by second character, the track paths of the
 * dance and the targets of the solution. The filled picture must stay the first child, because
 * that is the one pack fades in.
 */
const containerRootNode = node(
  'containers',
  {},
  ...foods.map(({ name, shows, at: [x, y], face }) =>
    node(
      `x${name}`,
      square(x, y, 130),
      picture('filled', shows, { ...square(0, 0, 136), opacity: 0 }, painting('smile', { y: face }, smile)),
    ),
  ),
);
const goods = foods.map(({ name, shows, from }) => picture(name, shows, square(from, -385, 136)));
/**
 * Each halo goes before its good and so lies behind it. Both are children of this node, hence the
 * filter in start.
 */
const goodsRootNode = node('goods', {}, ...goods.flatMap(good => [glow(good), good]));
const plates = painting(
  'plates',
  {},
  foods.map(({ from }) => paint.edged(oval(from, -425, 164, 70, white))),
);
const chopsticks = painting(
  'chopsticks',
  { x: 322, y: BOX, width: 90, height: 300 },
  [-12, 12].map(x => [line(ink, 19, x, -140, x * 1.4, 140), line('#8FD14F', 8, x, -140, x * 1.4, 140)]),
);
/**
 * start finds this node by its name, and anything added to it becomes a wrong thing to touch.
 */
const bg = node('bg', {}, chopsticks, picture('tea', 'teacup-without-handle', square(-250, 160, 130)));

const look = { animal: 'panda', wears: 'dungarees', back: 'rucksack' } as const;
const PANDA = { y: -90, size: 490 };
const panda = friend('hungry panda', { ...look, feels: 'sad', reacts: true }, PANDA);
const rightImgNode = friend('happy panda', { ...look, feels: 'love', hands: 'cheer' }, { ...PANDA, active: false });
const heartNode = particles('hearts', 'hearts', { y: 120, active: false }, { endless: true, spread: 80, speed: 420 });
/**
 * Foods 0 and 3 lean to -12 first, foods 1 and 2 to 12. Diagonal compartments thus sway together
 * and neighbours against each other.
 */
const dance = clip('dance', {
  times: 4,
  tracks: foods.map(({ name }, i) =>
    track(`containers/x${name}`, evenly(0.8, { angle: i % 3 ? [0, 12, -12, 0] : [0, -12, 12, 0] }, smooth)),
  ),
});

/**
 * The counter hides the lower part of both pandas, and the goods come after the containers so that
 * they are dragged over the box.
 */
export default level(
  vantu_kel_level_154,
  '把便当装满。',
  { containerRootNode, goodsRootNode, startImgNode: panda, rightImgNode, heartNode, panda },
  part(ClipPlayer, { clips: [dance] }),
  kitchen({ variant: 10, horizon: 0 }),
  panda,
  rightImgNode,
  counter({ y: 125, depth: 610 }),
  lunchBox,
  plates,
  ...prints,
  bg,
  containerRootNode,
  goodsRootNode,
  heartNode,
  rightMark({ x: 250, y: 270 }),
);

export const solve = foods.map(({ name }) => drag(name, { to: `x${name}` }));
export const wrong = [tap('chopsticks')];
