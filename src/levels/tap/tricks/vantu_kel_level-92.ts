/*
 * Has a dog stroll to and fro above a toilet and drop a thing at each tap; five hits win. A tap
 * runs drop, which takes a thing from the pool and hangs it under the root that travels with the
 * dog, and physics does the falling. The thing's own contact handler then reports to the level,
 * through addAmount for a hit or miss otherwise. The score is kept in amount, and gameState tells
 * miss that the game is over. Six seconds after its drop a thing returns to the pool, hit or not.
 */
import {
  audio,
  burst,
  type Color,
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
  tween,
} from '#engine';
import { clicks, onTap } from '#gestures';
import { ClassicLevel, level, rightMark, SLOW_WIN, STAGE } from '#level';
import { Body, BoxCollider, CircleCollider, type Collider, type Contact, physics } from '#physics';
import { Friend, friend } from '#puppet';
import {
  bathroom,
  coral,
  cream,
  groundShadow,
  ink,
  leaf,
  paint,
  painting,
  pink,
  square,
  sun,
  swaying,
  water,
} from '#scenery';
import { fieldIs, repeatUntil, tap, wait } from '#solving';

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
  toilet!: Node;
  owner = needs(Friend);
  /** The dog's speed in px/s. */
  speed = 500;
  protected override winTimes = SLOW_WIN;
  protected moveDir: 1 | -1 = 1;
  protected poolMap: Record<string, NodePool> = {};
  protected poolName = 'shit';
  protected amount = 0;

  override onLoad() {
    physics.on = true;
    physics.gravity = { x: 0, y: -320 };
    onTap(this, this.touchNode, () => this.drop(), { on: 'lift', hearsCancel: false, oneFinger: true });
  }

  /**
   * Dog and root take the same step, so new drops start under the dog. At 500 px/s and 0.016
   * seconds the root moves 8 px, and each thing is set back 8 px to stay over its own spot.
   */
  override update(seconds: number) {
    const { dogNode: dog, shitRootNode: root } = this;
    const way = this.moveDir * this.speed * seconds;
    dog.x += way;
    root.x += way;
    // falling things don't move along with the dog
    for (const thing of root.children) thing.x -= way;
    // The direction is set outright rather than flipped, so a dog still past the edge on the next
    // frame does not turn back again.
    if (dog.x >= RIGHT) this.moveDir = -1;
    else if (dog.x <= LEFT) this.moveDir = 1;
    dog.scaleX = this.moveDir;
  }

  /**
   * Found by its name, which the tap area passes to clicks as a string.
   */
  onClickSound() {
    this.onBtnSound();
  }

  addAmount() {
    // More things may be in the air when the fifth one lands, so later hits are dropped here.
    if (this.amount >= NEEDED) return;
    this.amount++;
    this.amountLabel.text = `${this.amount}/${NEEDED}`;
    // The fountain starts inactive and must be on before it plays.
    this.waterArmature.node.active = true;
    this.waterArmature.play('newAnimation', 1);
    audio.effect(this.waterSound);
    tween(this.toilet).to(0.1, { scaleX: 1.12, scaleY: 0.9 }).to(0.2, { scale: 1 });
    this.owner.feel('happy', 0.8);
    if (this.amount < NEEDED) return;
    // under the umbrella, for more may fall
    this.owner.feel('happy').act('laugh');
    burst(this.node, 'confetti', this.toilet.position);
    // Leaves 0 behind, so things that miss after the win make no sound and do not change the
    // owner's mood.
    this.gameState = 2;
    this.gameRight();
  }

  /** A drop has missed, and perhaps landed on the owner's umbrella. */
  miss(isSheltered: boolean) {
    if (this.gameState !== 0) return;
    audio.effect(sound(isSheltered ? 'boing' : 'soft-bump'));
    this.owner.feel(isSheltered ? 'proud' : 'sick', 0.8);
  }

  private drop() {
    const thing = this.pool.take() ?? instantiate(this.shitPrefab);
    // A pooled thing comes back with its old place and turn, and if it had hit, inactive and with
    // isReceive set. All of that is reset before it joins the root.
    Object.assign(thing, { x: 0, y: 0, angle: 0, active: true });
    thing.get(Shit)!.isReceive = false;
    this.shitRootNode.addChild(thing);
    // Gravity alone brings a thing from y 150 down to the rim at -332 in about 1.7 seconds, so it
    // has long landed when it is taken back.
    this.after(LIFE, () => {
      console.log('回收');
      this.pool.put(thing);
    });
  }

  private get pool() {
    this.poolMap[this.poolName] ??= new NodePool();
    return this.poolMap[this.poolName]!;
  }
}

/** What the dog drops. It counts once when it meets the toilet. */
export class Shit extends Component {
  /**
   * Keeps one thing from counting twice when contacts repeat. A miss leaves it false, so a thing
   * that rolls off the umbrella can still score.
   */
  isReceive = false;

  onBeginContact(_contact: Contact, _own: Collider, other: Collider) {
    console.log('selfCollider.node.tag', other.node.name);
    if (this.isReceive) return;
    // The parent is the root of the drops and its parent the level, so things must hang exactly at
    // that depth.
    const level = this.node.parent!.parent!.get(vantu_kel_level_92)!;
    if (other.node.name !== 'closestool') return level.miss(other.node.name === 'umbrella');
    this.isReceive = true;
    this.node.active = false;
    console.log('计数');
    level.addAmount();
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
const dog = node('dog', { y: 210 }, picture('trotting', 'dog-strolling', { y: 8 }, swaying(3, 0.3)));
const root = node('drops', { y: 150 });
const toilet = picture('toilet', 'toilet-bowl', { y: -330, width: 290, height: 300 });
const owner = friend(
  'owner',
  { animal: 'koala', wears: 'raincoat', feels: 'afraid', hands: 'umbrella' },
  { x: -255, y: -480, size: 410 },
);

const { at, block, edged, line, polygon } = paint;
const sock = (color: Color) => edged(polygon(color, -18, 0, 18, 0, 18, -84, -40, -92, -44, -66, -18, -56));
const towel = (color: Color) => [edged(block(0, -120, 110, 120, color, 8)), block(0, -100, 104, 12, cream)];
const washing = painting('washing line', { y: ROPE }, [
  [at(130, 0, sock(sun)), at(195, 0, sock(sun)), at(300, 0, towel(pink)), at(-440, 0, towel(water))],
  line(ink, 14, -STAGE.width / 2, 0, STAGE.width / 2, 0),
  line(coral, 6, -STAGE.width / 2, 0, STAGE.width / 2, 0),
]);
/**
 * Carries the name that the contact handler looks for. Being apart from the picture, it is not
 * squashed by the tween on the toilet, and it is 150 wide against the picture's 290.
 */
const rim = node('closestool', { y: -332, width: 150, height: 24 }, part(Body, { kind: 'static' }), part(BoxCollider));
/** What falls on the koala's umbrella rolls off. */
const umbrella = node(
  'umbrella',
  { x: -146, y: -102 },
  part(Body, { kind: 'static' }),
  part(CircleCollider, { radius: 104 }),
);
const floor = node('floor', { y: -474, width: 2700, height: 30 }, part(Body, { kind: 'static' }), part(BoxCollider));

const bits = [coral, sun, water, leaf, water, pink, water, sun] as const;
/**
 * Eight bits fan out around the middle: i - 3.5 runs from -3.5 to 3.5, so they end between x -203
 * and 203.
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
const area = node('area', { y: -30, width: STAGE.width, height: 1240 }, clicks(vantu_kel_level_92, 'onClickSound'));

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
    toilet,
    owner,
  },
  bathroom({ variant: 1, tone: 'blue', horizon: -280 }),
  washing,
  groundShadow(0, -468, 230),
  shape(
    'counter',
    { x: 0, y: 366, width: 220, height: 88 },
    { fill: cream, line: ink, radius: 44 },
    picture('icon', 'pile-of-poo', square(-58, 4, 66)),
    count,
  ),
  toilet,
  root,
  owner,
  dog,
  fountain,
  rim,
  umbrella,
  floor,
  area,
  rightMark({ x: 0, y: -70 }),
);

/** Steady tapping hits now and then, wherever the dog is. */
export const solve = [repeatUntil(fieldIs('amount', NEEDED), tap('area'), wait(0.1))];
