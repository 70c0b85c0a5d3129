/*
 * Two drags in a fixed order serve a guest: the ladle goes to the cook's hand, then the soup bowl
 * goes to the guest. Both items share one set-up loop in `onLoad`, where the index picks the
 * target and the handler. The bowl starts inactive, and `ladleOut` reveals it, which is what
 * enforces the order. `serve` then ends the level through `gameBase`.
 */
import { audio, burst, type Node, needs, node, pic, picture, sound } from '#engine';
import { showInstead } from '#finale';
import { level, rightMark } from '#level';
import { Friend, friend, type Mood } from '#puppet';
import {
  beckoning,
  coral,
  counter,
  glow,
  groundShadow,
  ink,
  kitchen,
  paint,
  painting,
  standingAt,
  white,
} from '#scenery';
import { drag } from '#solving';
import { gameBase, HelpLevel } from './HelpLevel';

const IN_REACH = 150;

/** The cook is trying to serve soup with a fork. He needs the ladle before his guest gets a bowl. */
export class vantu_kel_level_458 extends HelpLevel {
  /** The ladle, then the soup. */
  items!: Node[];
  /**
   * An empty node that marks the ladle's drop point, separate from the cook's own drawing.
   */
  hand!: Node;
  /**
   * Only the first entry is read, as the soup's target and as the place for the hearts.
   */
  roles!: Node[];
  /** What the cook holds, before and after. */
  weapons!: Node[];
  /** The cook. */
  face = needs(Friend);
  /** His mood once he has the ladle, and the guest's once she is served. */
  faceFrame: Mood = 'proud';
  roleFrame: Mood = 'yum';
  guest = needs(Friend);

  override onLoad() {
    // Index 0 is falsy, so the ladle takes the second branch of each choice and the soup the
    // first. Swapping the entries of `items` would swap their targets and handlers too.
    for (const [i, item] of this.items.entries()) {
      this.pickUp(item, {
        target: i ? this.roles[0]! : this.hand,
        within: IN_REACH,
        home: 0,
        miss: touch => this.wrongTapAt(touch),
        hit: () => (i ? this.serve(item) : this.ladleOut(item)),
      });
    }
  }

  /**
   * Two swaps happen here: the loose ladle gives way to the bowl, and the fork in the cook's paw
   * to the held ladle. Both replacements must start inactive, or they would show from the
   * beginning.
   */
  private ladleOut(ladle: Node) {
    showInstead(ladle, this.items[1]!);
    showInstead(this.weapons[0]!, this.weapons[1]!);
    audio.effect(sound('pour'));
    burst(this.node, 'stars', this.items[1]!.position);
    this.face.feel(this.faceFrame);
    this.guest.feel('amazed');
  }

  private serve(soup: Node) {
    soup.active = false;
    this.guest.feel(this.roleFrame).hold(pic('steaming-bowl')).act('stand');
    burst(this.node, 'hearts', this.roles[0]!.position);
    this.gameBase.gameRight(1);
  }
}

const { block, bothSides, disc, edged, line, outlined, oval, row } = paint;
const SOUP = '#FFA94D';
/**
 * Drawn twice for the fork, in ink at width 16 and then in grey at width 6, which leaves an ink
 * rim of 5 on either side.
 */
const prongs = (color: typeof ink, width: number) => [
  line(color, width, 0, -20, 0, 70),
  line(color, width, -20, 70, 20, 70),
  row(3, 20, x => line(color, width, x, 70, x, 116)),
];
/**
 * The fork leans by -60 and its drips turn back by 60, so the soup still falls straight down.
 */
const fork = painting(
  'fork',
  { angle: -60 },
  [prongs(ink, 16), prongs('#DDE3EC', 6)],
  painting(
    'drips',
    { y: 100, angle: 60 },
    outlined(oval(0, -44, 18, 28, SOUP), oval(6, -88, 14, 22, SOUP)),
    beckoning(0.25, 0.6),
  ),
);
const heldLadle = picture('held ladle', 'canteen-ladle', { x: 56, y: -50, angle: 60, scale: 0.9, active: false });
const cook = friend(
  'cook',
  {
    animal: 'koala',
    wears: 'whites',
    hat: 'chef',
    feels: 'sweat',
    hands: 'holdthing',
    reacts: true,
    carries: { paw: node('tools', {}, fork, heldLadle) },
  },
  { x: -215, y: -300, size: 520 },
);
const guest = friend(
  'guest',
  { animal: 'fox', wears: 'cardigan', feels: 'bored', holds: pic('spoon'), looks: 'left', reacts: true },
  { x: 225, y: -310, size: 490 },
);
/**
 * About 356 away from the guest's place, well over `IN_REACH`, so the two drop zones do not
 * overlap and a ladle brought to the guest is a miss.
 */
const hand = node('hand', { x: -150, y: -10 });
const mouth = node('guest place', { x: 205, y: -30 });
const pot = painting(
  'soup pot',
  { x: -60, y: -310 },
  outlined(
    bothSides(block(124, 100, 50, 24, '#8A94A6', 12)),
    block(0, 0, 230, 160, coral, 30),
    oval(0, 158, 240, 54, white),
    oval(0, 158, 204, 34, SOUP),
  ),
);
const rail = painting(
  'rail',
  { x: 120, y: 385 },
  edged(
    block(0, 0, 300, 14, '#C9D2DC', 7),
    row(3, 100, x => disc(x, 4, 24, '#AEBBCB')),
  ),
);
const ladle = picture('ladle', 'canteen-ladle', { x: -10, y: 290, width: 130, height: 220 });
const soup = picture('soup', 'steaming-bowl', { ...standingAt(-250, -425, 170), active: false });

export default level(
  vantu_kel_level_458,
  '先拿厨具，再上菜。',
  { gameBase, items: [ladle, soup], hand, roles: [mouth], weapons: [fork, heldLadle], face: cook, guest },
  gameBase,
  kitchen({ variant: 7, bare: true }),
  rail,
  cook,
  guest,
  counter(),
  groundShadow(-60, -306, 270),
  pot,
  hand,
  mouth,
  glow(ladle),
  ladle,
  glow(soup),
  soup,
  rightMark({ x: 220, y: 300 }),
);

export const solve = [drag('ladle', { to: 'hand' }), drag('soup', { to: 'guest place' })];
export const wrong = [drag('ladle', { to: 'guest place' })];
