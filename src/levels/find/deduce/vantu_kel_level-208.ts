import { audio, linear, type Node, needs, node, pic, picture, pop, sound, tween } from '#engine';
import { endsUp } from '#finale';
import { distanceBetween, draggable, onTap } from '#gestures';
import { level, rightMark, type WrongForm } from '#level';
import { Friend, friend } from '#puppet';
import { forest, glow, groundShadow, square, WINDOW } from '#scenery';
import { drag, tap } from '#solving';
import { CaseLevel, lines } from './CaseLevel';

const UNCOVERED_AT = 150;

/** The cake thief hides in the tall grass, and can't help peeking. */
export class vantu_kel_level_208 extends CaseLevel {
  bgNode!: Node;
  grassNode!: Node;
  eyeNode!: Node;
  /** Holds the thief, and stands where the grass does. */
  roleNode!: Node;
  detective = needs(Friend);
  protected wrongForm: WrongForm = { form: 'locked' };

  onLoad() {
    super.onLoad();
    onTap(this, this.bgNode, touch => this.wrongAt(touch), { oneFinger: true });
    draggable(this, this.grassNode, {
      oneFinger: true,
      easing: linear,
      move: () => void (this.eyeNode.active = false),
      returned: () => void (this.eyeNode.active = true),
      fits: () => distanceBetween(this.grassNode, this.roleNode) >= UNCOVERED_AT,
      hit: () => this.uncover(),
    });
    this.eyeAnim();
  }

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
    endsUp('sweat', 'tremble'),
  ),
);
const grassNode = picture('grass', 'tall-grass', HIDEOUT);
const eyeNode = picture('eyes', 'peeking-eyes', { x: HIDEOUT.x, y: HIDEOUT.y + 50, opacity: 0 });
const detective = friend(
  'detective',
  { animal: 'owl', wears: 'detective', holds: pic('magnifying-glass-tilted-right'), feels: 'think', looks: 'left' },
  { x: -215, y: -410, size: 470 },
  endsUp('idea', 'point'),
);
const tufts = [
  [-290, 110, 0.45],
  [-20, 125, 0.55],
  [275, 115, 0.45],
] as const;
const bgNode = node('bg', WINDOW);
const { fields, bubbles } = lines({ punchLine: ['别看我，我是一棵草。', { x: HIDEOUT.x, y: 0, width: 380 }] });

export default level(
  vantu_kel_level_208,
  '小偷躲在哪里？',
  { ...fields, bgNode, grassNode, eyeNode, roleNode, detective },
  forest({ variant: 0, horizon: 70 }),
  bgNode,
  ...tufts.map(([x, y, scale]) => picture('tuft', 'tall-grass', { x, y, scale })),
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
export const wrong = [tap([20, 150])];
