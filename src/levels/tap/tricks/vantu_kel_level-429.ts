/*
 * Lets the player knock on a sleeping chest until the third knock opens it. Each tap goes through
 * knock, which counts it, squashes the chest and shrinks the snoring; the last one hands over to
 * open. There the poses and lids are swapped, the parrot speaks, and gameRight follows its line.
 * Taps on the shore behind go to showWrong.
 */
import { audio, burst, type Node, node, pic, picture, sound, type Touch, tween } from '#engine';
import { showInstead, twoPoses } from '#finale';
import { onTap, squash } from '#gestures';
import { level, levelBase, rightMark, vantu_kel_level_normal, vantu_kel_level_template } from '#level';
import { Friend } from '#puppet';
import { beach, breathing, groundShadow, square, swaying, WINDOW } from '#scenery';
import { repeat, tap, wait } from '#solving';
import { Dialogue, dialogue } from '#talk';

const KNOCKS = 3;

/** The chest sleeps, and it has a door knocker. The third knock wakes the parrot who lives in it. */
export class vantu_kel_level_429 extends vantu_kel_level_normal {
  chestNode!: Node;
  /** The lid, shut and open. */
  hand0!: Node;
  hand1!: Node;
  face0!: Node;
  face1!: Node;
  dialogueNode!: Node;
  snoring!: Node;
  bgNode!: Node[];
  private times = 0;

  override start() {
    onTap(this, this.chestNode, touch => this.knock(touch), { always: true });
    onTap(this, this.bgNode, touch => this.gameBase.showWrong(touch), { oneFinger: true });
  }

  private knock(touch: Touch) {
    this.gameBase.onClickSound();
    // Counts before it tests, so a fourth tap gets its click sound and nothing more.
    if (++this.times > KNOCKS) return;
    audio.effect(sound('knock'));
    // The squash grows with the count: 0.08, 0.16, 0.24.
    squash(this.chestNode, 0.08 * this.times);
    burst(this.node, 'dust', this.node.fromWorld(touch.point));
    // Down to two thirds, one third and then nothing, in step with the knocks.
    tween(this.snoring).to(0.2, { scale: 1 - this.times / KNOCKS });
    if (this.times === KNOCKS) this.open();
    else this.face0.get(Friend)!.feel('idea', 1);
  }

  private open() {
    this.gameBase.decideWin();
    showInstead(this.face0, this.face1);
    showInstead(this.hand0, this.hand1);
    const parrot = this.dialogueNode.get(Dialogue)!;
    // Nested so that the order holds: the speech starts from init's callback, and gameRight from
    // the callback of the speech.
    parrot.init(() => parrot.say('原来是寻宝的，请进！', () => this.gameBase.gameRight(1)));
  }
}

const shut = picture('lid', 'dozy-chest-lid', { y: 292 });
const open = node(
  'open lid',
  { y: 330, active: false },
  picture('lining', 'dozy-chest-open'),
  picture('parrot', 'parrot', { ...square(0, -170, 340), anchorY: 0 }, swaying(5, 0.7)),
);
const chest = node(
  'chest',
  { x: 125, y: -430, width: 430, height: 390, anchorY: 0 },
  shut,
  open,
  picture('box', 'dozy-chest-body', { y: 108 }),
);
/**
 * The outer node takes the shrinking from knock and the picture inside has the breathing, so the
 * two work on separate nodes.
 */
const snoring = node('snoring', { x: 220, y: 50 }, picture('zzz', 'zzz', square(0, 0, 170), breathing(1.2)));
const [puzzled, amazed] = twoPoses(
  'pirate',
  { animal: 'crocodile', wears: 'pirate', reacts: true },
  { x: -235, y: -440, size: 480 },
  { feels: 'think', holds: pic('world-map') },
  { feels: 'surprise', hands: 'cheeks' },
);
const bubble = dialogue('parrot talk', '谁在敲门？', { x: 90, y: 90, width: 440 });
const shore = node('shore', WINDOW);
const base = levelBase(vantu_kel_level_template, {});

export default level(
  vantu_kel_level_429,
  '打开宝箱。',
  {
    gameBase: base,
    chestNode: chest,
    hand0: shut,
    hand1: open,
    face0: puzzled,
    face1: amazed,
    dialogueNode: bubble,
    snoring,
    bgNode: [shore],
  },
  base,
  beach({ variant: 3, time: 'dusk' }),
  shore,
  groundShadow(125, -426, 470),
  chest,
  snoring,
  puzzled,
  amazed,
  bubble,
  rightMark({ x: 125, y: -320 }),
);

export const solve = repeat(3, tap('chest'), wait(0.3));
/**
 * Outside the chest, which spans x -90 to 340 and y -430 to -40, so the tap falls to the shore.
 */
export const wrong = [tap([-150, 280])];
