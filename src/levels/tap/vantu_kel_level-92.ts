/*
 * A dog walks to and fro, a tap lets something fall from it, and five hits on the toilet win. The
 * drops hang under a node that travels with the dog, while update shifts them back so that they
 * fall straight. Physics reports a hit to the Shit component on the drop, which climbs to the
 * level and calls addAmount there. Drops are taken from a pool and put back after a fixed time,
 * whether they hit or not.
 */
import {
  audio,
  Component,
  instantiate,
  keys,
  Label,
  label,
  type Node,
  NodePool,
  needs,
  node,
  once,
  Prefab,
  part,
  picture,
  Skeletal,
  Skeleton,
  type Sound,
  shape,
  skeletal,
  sound,
  spin,
} from '#engine';
import { clicks, onTap } from '#gestures';
import { ClassicLevel, level, rightMark, STAGE } from '#level';
import { bathroom, coral, cream, ink, leaf, pink, square, sun, water } from '#scenery';
import { repeat, tap, wait } from '#solving';
import { Body, BoxCollider, CircleCollider, type Collider, type Contact, physics } from '../../engine/physics';

const NEEDED = 5;
/** The dog turns here. */
const LEFT = -291.262;
const RIGHT = 307.67;
/** Seconds until a dropped thing is used again. */
const LIFE = 6;

/** A dog strolls along: tap when it is above the toilet. */
export class vantu_kel_level_92 extends ClassicLevel {
  dogNode!: Node;
  /** The parent of the dropped things; it moves with the dog. */
  shitRootNode!: Node;
  touchNode!: Node;
  waterSound!: Sound;
  shitPrefab!: Prefab;
  amountLabel = needs(Label);
  waterArmature = needs(Skeleton);
  /** The dog's speed in px/s. */
  speed = 500;
  protected winTimes = { start: 0.5, before: 0.2, after: 2 };
  /**
   * Also serves as the dog's scaleX, so the picture is mirrored when it turns.
   */
  protected moveDir: 1 | -1 = 1;
  protected poolMap: Record<string, NodePool> = {};
  protected poolName = 'shit';
  protected amount = 0;

  onLoad() {
    physics.on = true;
    physics.gravity = { x: 0, y: -320 };
    onTap(this, this.touchNode, () => this.drop(), { on: 'lift', hearsCancel: false, oneFinger: true });
  }

  /**
   * At speed 500 a frame of 0.02 s gives way = 10: dog and root move by 10 and the drops by -10
   * inside root, so their place in the scene stays the same.
   */
  update(seconds: number) {
    const { dogNode: dog, shitRootNode: root } = this;
    const way = this.moveDir * this.speed * seconds;
    dog.x += way;
    root.x += way;
    // falling things don't move along with the dog
    for (const thing of root.children) thing.x -= way;
    // The direction is set, not flipped, so a dog still past the edge in the next frame does not
    // turn round again.
    if (dog.x >= RIGHT) this.moveDir = -1;
    else if (dog.x <= LEFT) this.moveDir = 1;
    dog.scaleX = this.moveDir;
  }

  onClickSound() {
    this.onBtnSound();
  }

  /**
   * Hits after the fifth return at once, so the win can't be started twice and the counter stops
   * at 5/5.
   */
  addAmount() {
    if (this.amount >= NEEDED) return;
    this.amount++;
    this.amountLabel.text = `${this.amount}/${NEEDED}`;
    // The fountain starts inactive and has to be switched on before it can be seen playing.
    this.waterArmature.node.active = true;
    this.waterArmature.play('newAnimation', 1);
    audio.effect(this.waterSound);
    if (this.amount < NEEDED) return;
    this.gameState = 2;
    this.gameRight();
  }

  /**
   * A drop from the pool may have been turned, moved, hidden and marked as counted, so these are
   * reset for old and new ones alike. Position 0, 0 in the root is the spot below the dog.
   */
  private drop() {
    const thing = this.pool.take() ?? instantiate(this.shitPrefab);
    Object.assign(thing, { x: 0, y: 0, angle: 0, active: true });
    thing.get(Shit)!.isReceive = false;
    this.shitRootNode.add(thing);
    // A drop that has hit is merely hidden and stays a child of the root until this timer puts it
    // into the pool.
    this.after(LIFE, () => {
      console.log('回收');
      this.pool.put(thing);
    });
  }

  /**
   * Makes the pool on first use and returns the same one afterwards.
   */
  private get pool() {
    this.poolMap[this.poolName] ??= new NodePool();
    return this.poolMap[this.poolName]!;
  }
}

/** What the dog drops. It counts once when it meets the toilet. */
export class Shit extends Component {
  isReceive = false;

  onBeginContact(_contact: Contact, _own: Collider, other: Collider) {
    console.log('selfCollider.node.tag', other.node.name);
    // The name belongs to the thin rim node, not to the toilet picture. Contacts with the floor or
    // with other drops end here, as does a second contact of a drop that has counted.
    if (other.node.name !== 'closestool' || this.isReceive) return;
    this.isReceive = true;
    // One step up is the drops node and two steps up the level, so the drops node has to stay a
    // direct child of the level.
    const level = this.node.parent!.parent!;
    this.node.active = false;
    console.log('计数');
    level.get(vantu_kel_level_92)!.addAmount();
  }
}

const swirl = new Prefab(
  node(
    'swirl',
    {},
    part(Body, { reports: true }),
    part(CircleCollider, { radius: 18 }),
    part(Shit),
    picture('look', 'pile-of-poo', square(0, 6, 64)),
  ),
);

const ROPE = 128;
const dog = picture('dog', 'dog-strolling', { y: 210, width: 270, height: 180 });
const root = node('drops', { y: 150 });
const toilet = picture('toilet', 'toilet-bowl', { y: -330 });
/**
 * Its top edge lies at -332 + 12 = -320, where the fountain starts too. Shit looks for this node
 * by its name.
 */
const rim = node('closestool', { y: -332, width: 150, height: 24 }, part(Body, { kind: 'static' }), part(BoxCollider));
const floor = node('floor', { y: -474, width: 2700, height: 30 }, part(Body, { kind: 'static' }), part(BoxCollider));

const bits = [coral, sun, water, leaf, water, pink, water, sun] as const;
/**
 * Subtracting 3.5 centres the eight bits: halfway they spread from x -119 to 119, at the end from
 * -203 to 203, while they fall back and fade.
 */
const fountain = skeletal(
  'fountain',
  new Skeletal(
    bits.map((fill, i) => shape(`bit ${i}`, { width: 24, height: i % 2 ? 24 : 14 }, { fill, radius: i % 2 ? 12 : 4 })),
    {
      newAnimation: once(
        0.9,
        ...bits.flatMap((_, i) => [
          keys(`bit ${i}`, {
            x: [0, (i - 3.5) * 34, (i - 3.5) * 58],
            y: [0, 170 + (i % 3) * 40, 40],
            opacity: [255, 255, 0],
          }),
          spin(`bit ${i}`, 1.5),
        ]),
      ),
    },
  ),
  { y: -320, active: false },
);

const count = label('amount', `0/${NEEDED}`, { x: 34 }, { size: 54 });
/**
 * Comes after the scenery in the level, so it lies over it. The click sound is bound here and the
 * drop in onLoad.
 */
const area = node('area', { y: -30, width: STAGE.width, height: 900 }, clicks(vantu_kel_level_92, 'onClickSound'));

export default level(
  vantu_kel_level_92,
  '点击开始便便。',
  {
    dogNode: dog,
    shitRootNode: root,
    touchNode: area,
    waterSound: sound('splash'),
    shitPrefab: swirl,
    amountLabel: count,
    waterArmature: fountain,
  },
  bathroom({ variant: 1, bare: true, horizon: -300 }),
  shape('rope', { y: ROPE, width: STAGE.width, height: 12 }, { fill: '#E2574C', line: ink, lineWidth: 4, radius: 6 }),
  picture('paper', 'roll-of-paper', square(270, -140, 130)),
  picture('plunger', 'plunger', square(-280, -330, 170)),
  shape(
    'counter',
    { x: 0, y: 358, width: 220, height: 88 },
    { fill: cream, line: ink, radius: 44 },
    picture('icon', 'pile-of-poo', square(-58, 4, 66)),
    count,
  ),
  toilet,
  root,
  dog,
  fountain,
  rim,
  floor,
  area,
  rightMark({ x: -210, y: -140 }),
);

/** Steady tapping hits now and then, wherever the dog is. */
export const solve = [repeat(30, tap('area'), wait(0.1)), wait(2)];
