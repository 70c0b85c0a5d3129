/*
 * Seats a panda on the one free mount of a merry-go-round. The cat and rabbit are shown in two
 * versions, a moving one inside rides and a still one in stopped, and admire switches between them
 * so that one version is visible at a time. Dragging the teddy stops the riders, and its return
 * sets them going again. Bringing the panda to the seat swaps him and the free snail for the wild
 * snail inside rides, which already carries a panda of its own.
 */
import {
  always,
  float,
  hide,
  hop,
  type Node,
  type NodeSpec,
  needs,
  node,
  part,
  picture,
  Skeletal,
  Skeleton,
  show,
  skeletal,
} from '#engine';
import { showInstead } from '#finale';
import { level, rightMark } from '#level';
import { type FriendLook, friend } from '#puppet';
import {
  beckoning,
  blue,
  coral,
  cream,
  FloatEffect,
  glow,
  groundShadow,
  leaf,
  lilac,
  paint,
  painting,
  park,
  square,
  standingAt,
  sun,
  white,
} from '#scenery';
import { drag } from '#solving';
import { gameBase, HelpLevel } from './HelpLevel';

/** The only free mount on the merry-go-round is the snail. It turns out to be the wildest ride of all. */
export class vantu_kel_level_432 extends HelpLevel {
  boyNode!: Node;
  boyPosNode!: Node;
  /** The balloon goes with the panda, but not back: it stays where he let go of it. */
  handNode!: Node;
  /** The two riders as they stop to admire the teddy. */
  girl0Node!: Node;
  girl1Node!: Node;
  skeleton = needs(Skeleton);
  aixinNode!: Node;
  freeSnail!: Node;
  moveResetNode!: Node;

  override onLoad() {
    // The balloon is a separate node, so it is moved by the same step as the panda on each drag
    // move.
    this.bringTo(this.boyNode, this.boyPosNode, () => this.ride(), { move: (_, way) => this.handNode.moveBy(way) });
    // The teddy must stay the first decoy; whichever child comes first is the one the riders
    // admire.
    const [teddy, ...others] = this.moveResetNode.children;
    this.decoyItems(others, { start: () => this.gameBase.onClickSound() });
    this.decoyItems([teddy!], {
      start: () => {
        this.gameBase.onClickSound();
        this.admire(true);
      },
      returned: () => this.admire(false),
    });
  }

  private admire(isStopped: boolean) {
    // Both still riders and the moving set change together, or the cat and rabbit would be seen
    // twice or not at all.
    this.girl0Node.active = this.girl1Node.active = isStopped;
    this.skeleton.node.active = !isStopped;
  }

  private ride() {
    this.boyNode.active = false;
    // Brings the moving set back in case the riders are still admiring the teddy; the wild ride
    // could not be seen while it is inactive.
    this.admire(false);
    // The spelling has to match the key in the rides table exactly.
    this.skeleton.set(0, 'aniamtion2', true);
    // The free snail stands on the same spot as the wild one and has to go once that appears; the
    // heart takes over.
    showInstead(this.freeSnail, this.aixinNode);
    this.gameBase.gameRight(1.5);
  }
}

const { block, dome, outlined, polygon, row } = paint;
const MOUNTS_Y = -50;
const APART = 225;
const pandaLook: FriendLook = { animal: 'panda', wears: 'dungarees', color: blue };
const seated = (name: string, look: FriendLook) =>
  friend(name, { ...look, does: 'sit', shadow: false }, { x: -14, y: -8, size: 250 });
/**
 * Side is -1 or 1, which puts the mount at x -225 or 225, on the outer posts of the roundabout.
 */
const pony = (name: string, side: number, look: FriendLook, active = true) =>
  node(
    name,
    { x: side * APART, y: MOUNTS_Y, active },
    picture(`${name} pony`, 'roundabout-pony'),
    seated(`${name} rider`, look),
  );
const cat: FriendLook = { animal: 'cat', wears: 'sundress', color: coral, feels: 'happy' };
const rabbit: FriendLook = { animal: 'rabbit', wears: 'jumper', color: leaf, feels: 'laugh' };
/**
 * Without a rider this is the free snail; the wild one adds the jockey.
 */
const snail = (name: string, ...rider: NodeSpec[]) =>
  node(name, { y: MOUNTS_Y }, picture(`${name} shell`, 'snail', { ...square(10, -20, 190), scaleX: -1 }), ...rider);

/**
 * The wild snail is part of the set from the start, hidden while waiting. Opposite signs for cat
 * and rabbit make one rise while the other sinks, and the winning animation takes 1 second a round
 * instead of 2.
 */
const rides = skeletal(
  'rides',
  new Skeletal(
    [
      pony('cat', -1, cat),
      pony('rabbit', 1, rabbit),
      snail(
        'wild snail',
        node('jockey', { y: 30 }, seated('panda rider', { ...pandaLook, feels: 'laugh', hands: 'raise' })),
      ),
    ],
    {
      waiting: always(2, hide('wild snail'), float('cat', 14), float('rabbit', -14)),
      aniamtion2: always(1, show('wild snail'), float('cat', 20), float('rabbit', -20), hop('wild snail', 70, 2)),
    },
  ),
  {},
  { animation: 'waiting' },
);
/**
 * Same places and clothes as the moving pair, but with loving faces, and inactive until the teddy
 * is picked up.
 */
const stopped = [
  pony('fond cat', -1, { ...cat, feels: 'love' }, false),
  pony('fond rabbit', 1, { ...rabbit, feels: 'love' }, false),
] as const;
const freeSnail = snail('free snail');
/**
 * The three posts stand 225 apart, the same spacing as the mounts. Seven roof panels of 100 span
 * the 700 of the platform, alternating in colour by index.
 */
const roundabout = painting(
  'roundabout',
  {},
  outlined(
    row(3, APART, x => block(x, -170, 16, 470, sun)),
    block(0, -200, 700, 50, lilac, 20),
    row(7, 100, (x, i) => [
      polygon(i % 2 ? cream : coral, x - 50, 310, x + 50, 310, 0, 415),
      dome(x, 310, 100, -42, i % 2 ? white : coral),
    ]),
  ),
);
const panda = node(
  'panda',
  { x: -220, y: -345, width: 150, height: 270 },
  friend('figure', { ...pandaLook, feels: 'sad', hands: 'holdthing', reacts: true }, { y: -135, size: 270 }),
);
/**
 * An invisible target over the snail, with its own size, so the drop area does not depend on the
 * picture.
 */
const seat = node('seat', { y: 90, width: 150, height: 260 });
const balloon = picture('balloon', 'balloon', square(-140, -290, 140), part(FloatEffect));
const heart = node(
  'heart',
  { x: -110, y: 225, active: false },
  picture('beat', 'red-heart', square(0, 0, 90), beckoning(0.2, 0.5)),
);
const decoys = node(
  'decoys',
  {},
  picture('0', 'teddy-bear', standingAt(60, -460, 150)),
  picture('1', 'lollipop', standingAt(250, -460, 140)),
);

export default level(
  vantu_kel_level_432,
  '帮他找到座位。',
  {
    gameBase,
    boyNode: panda,
    boyPosNode: seat,
    handNode: balloon,
    girl0Node: stopped[0],
    girl1Node: stopped[1],
    skeleton: rides,
    aixinNode: heart,
    moveResetNode: decoys,
    freeSnail,
  },
  gameBase,
  park({ variant: 8, bare: true, time: 'dusk', sunless: true, horizon: -120 }),
  groundShadow(0, -200, 740),
  roundabout,
  freeSnail,
  rides,
  ...stopped,
  seat,
  heart,
  groundShadow(60, -460, 130),
  groundShadow(250, -460, 100),
  balloon,
  glow(panda),
  panda,
  decoys,
  rightMark({ x: -200, y: -340 }),
);

export const solve = [drag('panda', { to: 'seat' })];
/**
 * The teddy is no passenger: the riders stop for it, but the seat does not take it.
 */
export const wrong = [drag('0', { to: 'seat' })];
