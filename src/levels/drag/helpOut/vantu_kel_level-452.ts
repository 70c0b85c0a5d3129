/*
 * Makes the player fetch a ticket for the guard before the bear may be dragged to the train door.
 * A tap on the ticket sends it to the guard, and only when he has nodded does `isCardReady` let
 * the bear's drag succeed. Boarding is then one chain of tweens that opens the door, takes the
 * bear in, shuts the door and plays the finale, in which the bear turns up at the train window.
 */
import { audio, Mask, type Node, needs, node, part, picture, sound, type Touch, tween } from '#engine';
import { appearsAtEnd, playFinale } from '#finale';
import { clicks, type Drag, distanceBetween, onTap } from '#gestures';
import { level, rightMark } from '#level';
import { Friend, type FriendLook, friend } from '#puppet';
import {
  blue,
  coral,
  cream,
  glow,
  groundShadow,
  ink,
  leaf,
  paint,
  painting,
  sky,
  square,
  station,
  sun,
  WINDOW,
} from '#scenery';
import { drag, tap, wait } from '#solving';
import { gameBase, HelpLevel } from './HelpLevel';

/**
 * The bear must be dropped closer to the door than this. It starts about 431 away, from (30, -315)
 * to (0, 115).
 */
const AT_DOOR = 200;
/**
 * In the space of the level's own node, 73 to the right of the guard's position.
 */
const GUARDS_PAW_X = -182;

/** The guard lets nobody on without a ticket, and the ticket is still in the machine. */
export class vantu_kel_level_452 extends HelpLevel {
  touchNode!: Node;
  cardNode!: Node;
  doorCloseNode!: Node;
  guard = needs(Friend);
  private isCardReady = false;
  /**
   * Kept so that the ticket's tap can ask whether the bear is being dragged at that moment.
   */
  private walking!: Drag;

  override onLoad() {
    this.walking = this.pickUp(this.touchNode, {
      home: 0,
      fits: () => this.isCardReady && distanceBetween(this.touchNode, this.doorCloseNode) < AT_DOOR,
      hit: () => this.board(),
      miss: touch => this.wrongTapAt(touch),
    });
    // The tap switches itself off on first use, so the ticket cannot be sent twice. It is ignored
    // while the bear is held and has moved, but a finger that merely rests on the bear does not
    // block it.
    const taking = onTap(
      this,
      this.cardNode,
      () => {
        taking.stop();
        this.showTicket();
      },
      { on: 'lift', when: () => !this.walking.isHeld || this.walking.travel === 0 },
    );
  }

  onTouchRoom(touch: Touch) {
    this.wrongTapAt(touch);
  }

  protected override protest() {
    // the ticket in his paw has calmed him
    if (this.guard.mood === 'cross') this.guard.refuse('cross');
  }

  private showTicket() {
    audio.effect(sound('swish'));
    // The ticket leaves the machine for the level's node without shifting on screen. The x of the
    // tween would otherwise be counted from the machine at 275 and miss the guard.
    this.cardNode.moveTo(this.node, { stay: true });
    tween(this.cardNode)
      .to(0.3, { angle: 0, scale: 1, x: GUARDS_PAW_X })
      .call(() => this.guard.feel('happy').poseHands('holdthing').act('nod'))
      .wait(0.5)
      .call(() => void (this.isCardReady = true));
  }

  private board() {
    this.gameBase.decideWin();
    this.touchNode.child('figure')!.get(Friend)!.feel('happy');
    const door = this.doorCloseNode;
    // The door's place is converted to the space of the bear's parent, since that is where the
    // bear's x and y are set.
    const { x, y } = door.toSpaceOf(this.touchNode.parent!);
    // The bear halts 100 below the door's centre, the door vanishes, and he steps up and fades.
    // Only then does the door return, so it never closes over a visible bear.
    tween(this.touchNode)
      .to(0.3, { x, y: y - 100 })
      .call(() => void (door.active = false))
      .wait(0.5)
      .to(0.3, { x, y })
      .to(0.3, { opacity: 0 })
      .call(() => {
        door.active = true;
        audio.effect(sound('honk'));
        // From here the ticket belongs to the guard's paw instead of lying loose on the stage.
        this.guard.attach(this.cardNode, 'paw');
        playFinale(this.node);
        this.gameBase.gameRight(1);
      });
  }
}

const { block, bothSides, disc, line, outlined } = paint;
const train = painting('train', { y: -70 }, [
  outlined(
    block(0, 0, WINDOW.width, 420, leaf),
    block(0, 400, WINDOW.width, 56, '#DDE3EC', 20),
    block(0, 90, WINDOW.width, 36, cream),
  ),
  outlined(
    bothSides(block(245, 170, 200, 180, sky, 26)),
    block(0, 6, 220, 360, '#5B5470', 18),
    block(0, -24, WINDOW.width, 26, sun),
  ),
]);
/**
 * One leaf is drawn and mirrored. Centred on 55 and 110 wide, it reaches from the middle to 110,
 * so the pair fills the 220 wide opening.
 */
const door = painting('door', { y: 115 }, [
  outlined(bothSides([block(55, -180, 110, 360, coral, 14), block(55, -10, 70, 140, sky, 18)])),
]);
/**
 * Shared by the bear on the platform and the passenger, so that they read as the same bear.
 */
const bearLook: FriendLook = { animal: 'bear', wears: 'trench', hat: 'flat' };
const bear = node(
  'bear',
  { x: 30, y: -315, width: 200, height: 320 },
  picture('case', 'luggage', square(-84, -104, 120)),
  friend('figure', { ...bearLook, feels: 'sweat', reacts: true }, { y: -160, size: 320 }),
);
/**
 * The mask trims the passenger to the window frame; he stays at scale 0 until the finale.
 */
const window = node(
  'window',
  { x: 245, y: 190, width: 190, height: 172 },
  part(Mask),
  node(
    'aboard',
    { scale: 0 },
    appearsAtEnd(),
    friend('passenger', { ...bearLook, feels: 'proud', does: 'wave', looks: 'left' }, { y: -200, size: 270 }),
  ),
);
/** The guard holds it by its edge. */
const ticket = picture('ticket', 'admission-tickets', {
  ...square(-61, 173, 140),
  anchorX: 0.1,
  angle: 20,
  scale: 0.9,
});
const machine = painting(
  'machine',
  { x: 275, y: -380 },
  [
    outlined(
      block(0, 0, 150, 340, blue, 22),
      block(0, 256, 106, 60, cream, 10),
      disc(-30, 80, 32, coral),
      disc(30, 80, 32, sun),
    ),
    line(ink, 14, -50, 226, 50, 226),
  ],
  ticket,
);
const guard = friend(
  'guard',
  { animal: 'penguin', wears: 'guard', feels: 'cross', hands: 'hips' },
  { x: -255, y: -376, size: 380 },
);

export default level(
  vantu_kel_level_452,
  '小熊要上车。',
  { gameBase, touchNode: bear, cardNode: ticket, doorCloseNode: door, guard },
  gameBase,
  station({ variant: 2, bare: true, horizon: -70 }),
  node('room', WINDOW, clicks(vantu_kel_level_452, 'onTouchRoom')),
  train,
  window,
  door,
  guard,
  groundShadow(275, -380, 180),
  machine,
  glow(bear),
  bear,
  rightMark({ x: 20, y: -290 }),
);

/**
 * The 0.9 second wait covers the 0.8 seconds the ticket needs before the guard is satisfied.
 */
export const solve = [tap('ticket'), wait(0.9), drag('bear', { to: 'door' })];
export const wrong = [drag('bear', { to: 'door' })];
