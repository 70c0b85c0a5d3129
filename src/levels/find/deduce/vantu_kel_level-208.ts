/*
 * Hides a thief behind tall grass that the player has to drag away. The grass and the hideout
 * start at the same point, so their distance tells how far the grass has been pulled, and a large
 * enough one leads to uncover() and the win. Taps on the background or on the other tufts go
 * through lookElsewhere, which counts them as wrong. Meanwhile a pair of eyes blinks in the grass
 * as a hint, in a loop started on load.
 */
import {
  audio,
  backOut,
  linear,
  type Node,
  needs,
  node,
  type Place,
  pic,
  picture,
  pop,
  sound,
  type Touch,
  tween,
} from '#engine';
import { endsUp } from '#finale';
import { distanceBetween, draggable, onTap } from '#gestures';
import { level, rightMark, type WrongForm } from '#level';
import { type Animal, animals, Friend, friend, headPicture } from '#puppet';
import { forest, glow, groundShadow, square, WINDOW } from '#scenery';
import { drag, tap } from '#solving';
import { CaseLevel, lines } from './CaseLevel';

/**
 * The least distance, in scene units, between grass and hideout for the drag to count: 220 is
 * enough, 100 is not.
 */
const UNCOVERED_AT = 150;

/** The cake thief hides in the tall grass, and can't help peeking. */
export class vantu_kel_level_208 extends CaseLevel {
  bgNode!: Node;
  /** The wrong places; somebody else lives in each. */
  tufts!: Node[];
  grassNode!: Node;
  eyeNode!: Node;
  /** Holds the thief, and stands where the grass does. */
  roleNode!: Node;
  detective = needs(Friend);
  protected override wrongForm: WrongForm = { form: 'locked' };

  override onLoad() {
    super.onLoad();
    onTap(this, this.bgNode, touch => this.lookElsewhere(touch), { oneFinger: true });
    onTap(this, this.tufts, touch => this.disturb(touch), { oneFinger: true });
    draggable(this, this.grassNode, {
      oneFinger: true,
      easing: linear,
      // The eyes and the words are not children of the grass, so they would hang in the air while
      // it moves. They come back once it has returned.
      move: () => void (this.eyeNode.active = this.talk.active = false),
      returned: () => void (this.eyeNode.active = this.talk.active = true),
      fits: () => distanceBetween(this.grassNode, this.roleNode) >= UNCOVERED_AT,
      hit: () => this.uncover(),
    });
    this.eyeAnim();
  }

  private disturb(touch: Touch) {
    const dweller = touch.current.child('dweller')!;
    // A second tap may come while the head is still up; stopping the old tween keeps two of them
    // from pulling at y together.
    dweller.stopTweens();
    tween(dweller).to(0.2, { y: 260 }, backOut).wait(0.9).to(0.2, { y: 0 });
    this.lookElsewhere(touch);
  }

  /** Only the detective shakes his head: the thief must not stir. */
  private lookElsewhere(touch: Touch) {
    this.detective.act('shakeHead');
    this.wrongTouch(touch);
  }

  /**
   * One round lasts 5.8 seconds. The eyes fade in mirrored, turn the other way after 2 seconds,
   * and fade out after 2 more, which leaves scaleX at 1 for the next round.
   */
  private eyeAnim() {
    tween(this.eyeNode).forever(round =>
      round
        .wait(1.5)
        .to(0.1, { opacity: 255, scaleX: -1 })
        .wait(2)
        .to(0.1, { scaleX: 1 })
        .wait(2)
        .to(0.1, { opacity: 0 }),
    );
  }

  private uncover() {
    audio.effect(sound('gasp'));
    tween(this.grassNode).to(0.4, { scale: 0 }, pop);
    this.detective.turn('right');
    this.closeCase();
    this.winOnce();
  }
}

/**
 * Shared by the grass and the thief's node. Moving only one of them would give the drag a head
 * start in the distance test.
 */
const HIDEOUT = { x: 165, y: -200 };
const roleNode = node(
  'hideout',
  HIDEOUT,
  friend(
    'thief',
    {
      animal: 'raccoon',
      wears: 'stripedJumper',
      does: 'sit',
      feels: 'chew',
      hands: 'hold',
      looks: 'left',
      carries: { chest: picture('loot', 'shortcake', square(0, 0, 170)) },
    },
    { y: -190, size: 380 },
    endsUp('sweat', 'shiver'),
  ),
);
const grassNode = picture('grass', 'tall-grass', HIDEOUT);
const eyeNode = picture('eyes', 'peeking-eyes', { x: HIDEOUT.x, y: HIDEOUT.y + 50, opacity: 0 });
const detective = friend(
  'detective',
  { animal: 'owl', wears: 'detective', holds: pic('magnifying-glass-tilted-right'), feels: 'think', looks: 'left' },
  { x: -215, y: -410, size: 470 },
  endsUp('proud', 'point'),
);
/**
 * The head must keep the name 'dweller', by which disturb() finds it, and comes before the leaves
 * so that they cover it. Its rise of 260 is scaled with the tuft: 117 units at scale 0.45.
 */
const tuft = (name: string, place: Place & { scale: number }, dweller: Animal) =>
  node(
    name,
    { ...place, width: 260, height: 300 },
    picture('dweller', headPicture(dweller, 'surprise'), square(0, 0, 250)),
    picture('leaves', 'tall-grass'),
  );
const tufts = [
  tuft('left tuft', { x: -290, y: 110, scale: 0.45 }, animals.frog),
  tuft('middle tuft', { x: -20, y: 125, scale: 0.55 }, animals.chick),
  tuft('right tuft', { x: 275, y: 115, scale: 0.45 }, animals.hedgehog),
];
const bgNode = node('bg', WINDOW);
const { fields, bubbles } = lines({
  asides: [{ speaker: grassNode, line: ['这儿没人，只有草！', { x: HIDEOUT.x, y: 10, width: 380 }] }],
  punchLine: ['别看我，我是一棵草。', { x: HIDEOUT.x, y: 0, width: 380 }],
});

export default level(
  vantu_kel_level_208,
  '小偷躲在哪里？',
  { ...fields, bgNode, tufts, grassNode, eyeNode, roleNode, detective },
  forest({ variant: 0, horizon: 70 }),
  bgNode,
  ...tufts,
  picture('crumbs', 'cake-crumbs', { x: -20, y: -445 }),
  detective,
  groundShadow(HIDEOUT.x, -400, 340),
  roleNode,
  glow(grassNode),
  grassNode,
  eyeNode,
  ...bubbles,
  rightMark(square(290, -380, 130)),
);

export const solve = [drag('grass', { by: [0, 220] })];
/**
 * This point lies on the middle tuft, which is 143 units wide at scale 0.55 and centred on x -20.
 */
export const wrong = [tap([20, 150])];
