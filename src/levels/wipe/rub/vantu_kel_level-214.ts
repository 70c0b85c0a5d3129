/*
 * A robot is restored in three stages: six suction cups are tapped off, grime is rubbed away with
 * a rag, and gloss is rubbed in with oil. The stages share gameStep, which stays 0 while cups
 * remain; onClickPot sets it to 1 at the last cup, and the solver expects 2 after the grime and 3
 * after the gloss. The wiping itself is left to WipeInSteps. The robot's parts sit in one node, so
 * they share an origin and can dance as one.
 */
import { type Node, needs, node, pic, picture, Sprite, sound, type Touch, tween } from '#engine';
import { onTap, popUp } from '#gestures';
import { level, rightMark } from '#level';
import { Friend, friend } from '#puppet';
import { fillBar, groundShadow, leaf, workshop } from '#scenery';
import { drag, fieldIs, rub, tap } from '#solving';
import { crumbs, glints, wipeLayer } from '#wipe';
import { toolDish, twinkles } from './pieces';
import { WipeInSteps } from './WipeInSteps';

/** Somebody has used the robot for target practice. Cleaned and oiled, it dances, and returns a dart. */
export class vantu_kel_level_214 extends WipeInSteps {
  pots!: Node[];
  starsNode!: Node;
  roleNode!: Node;
  face = needs(Sprite);
  archer = needs(Friend);
  /** The dart that the archer gets back. */
  revenge!: Node;
  /**
   * Two shares for two wipes, but three reminders, because pulling the cups is a stage of its own
   * with nothing to wipe.
   */
  protected readonly shares = [0.8, 0.7];
  protected readonly due = ['哎哟！先拔吸盘！', '先用布擦！', '该上油了！'];
  /**
   * Step 0 belongs to the cups, so the first wipe is step 1.
   */
  protected override readonly firstWipe = 1;
  /**
   * Holds the indices of pulled cups. As a set it counts a cup once, and its size drives both the
   * progress and the end of the stage.
   */
  private readonly potIsClickList = new Set<number>();

  private get potCount() {
    return this.potIsClickList.size;
  }

  override start() {
    for (const [i, pot] of this.pots.entries()) onTap(this, pot, touch => this.onClickPot(touch, i));
    onTap(this, this.roleNode, () => this.playClickSoundInterval());
  }

  onClickPot(_touch: Touch, index: number) {
    // A cup stays in the scene while it fades for half a second, so a second tap on it has to be
    // turned away here.
    if (this.potIsClickList.has(index) || this.gameStep !== 0) return;
    this.onClickSound();
    this.potIsClickList.add(index);
    // The values are relative: the cup moves 100 along both axes while losing its full opacity of
    // 255, and is hidden at the end.
    tween(this.pots[index]!).by(0.5, { x: 100, y: 100, opacity: -255 }).hide();
    // a cup on its way out must not shield its neighbour
    this.pots[index]!.touchesGoThrough = true;
    // The index was added above, so this cup already counts. With six cups, the third tap gives 3
    // / 6, half of stepAvgeProg; the sixth gives the whole and falls through to the next stage.
    this.currProg = (this.potCount / this.pots.length) * this.stepAvgeProg;
    this.updateGameProg();
    if (this.potCount < this.pots.length) return;
    this.gameStep = 1;
    this.face.picture = pic('robot-hopeful');
  }

  protected celebrate() {
    this.starsNode.active = true;
    this.face.picture = pic('robot-merry');
    this.archer.feel('surprise').act('stand');
    popUp(this.revenge);
    // The parent is the 'tin man' node, so face, layers and stars swing along with the body.
    // Tweening roleNode alone would leave them behind.
    tween(this.roleNode.parent!).forever(dance => dance.to(0.25, { angle: 5 }).to(0.25, { angle: -5 }));
  }
}

const TOOLS_Y = -415;
const rag = picture('rag', 'polishing-rag', { x: 10, y: TOOLS_Y });
/** The can's anchor is the drop at its spout. */
const oil = picture('oil', 'oil-can', { x: 164, y: TOOLS_Y + 40, anchorX: 0.17, anchorY: 0.79 });

// The robot's parts count from between its feet.
const CHEST = { y: 288 };
const PLATE = { width: 372, height: 332 };
const grime = wipeLayer(
  'grime',
  picture('rust', 'robot-grime', PLATE),
  { offsetNode: rag, sheds: crumbs('#B5683A', '#86705A') },
  CHEST,
);
const gloss = wipeLayer(
  'gloss',
  picture('lights', 'robot-gloss', PLATE),
  { offsetNode: oil, sheds: glints(), rubIn: true },
  { ...CHEST, active: false },
);
/**
 * Two rows of three, named 'cup 0' to 'cup 5', which the solver uses to tap them. The last has row
 * 1 and i 2, so its name is 'cup 5' and it sits at x 116 + 8 = 124, y 288 - 76 + 8 = 220.
 */
const cups = [76, -76].flatMap((y, row) =>
  [-116, 0, 116].map((x, i) => picture(`cup ${row * 3 + i}`, 'suction-dart', { x: x + 8, y: CHEST.y + y + 8 })),
);
const body = picture('body', 'tin-robot', { y: 354 });
const face = picture('face', 'robot-glum', { y: 560 });
const stars = twinkles(CHEST, 420, 380);
/**
 * Inactive until celebrate pops it up. It hangs in the archer's 'forehead' node, so it needs no
 * position of its own.
 */
const revenge = picture('revenge', 'suction-dart', { active: false });
const archer = friend(
  'archer',
  {
    animal: 'raccoon',
    wears: 'tunic',
    color: leaf,
    holds: pic('bow-and-arrow'),
    feels: 'whistle',
    carries: { face: node('forehead', { x: 6, y: 62 }, revenge) },
  },
  { x: -255, y: -480, size: 330 },
);
const bar = fillBar('progress', { x: -315, y: 200, width: 52, height: 360 }, { icon: pic('battery') });

export default level(
  vantu_kel_level_214,
  '拔掉吸盘，擦干净，再上油。',
  {
    daubs: [grime, gloss],
    items: [rag, oil],
    pots: cups,
    progBar: bar,
    starsNode: stars,
    starSound: sound('magic'),
    roleNode: body,
    face,
    archer,
    revenge,
  },
  workshop({ variant: 4 }),
  groundShadow(60, -305, 380),
  node('tin man', { x: 60, y: -305 }, body, face, gloss, grime, ...cups, stars),
  archer,
  bar,
  toolDish(10, TOOLS_Y, 160, 150),
  toolDish(220, TOOLS_Y, 190, 150),
  rag,
  oil,
  rightMark({ x: 280, y: 320 }),
);

export const solve = [
  ...cups.map(cup => tap(cup.name)),
  rub('grime', { with: 'rag', until: fieldIs('gameStep', 2) }),
  rub('gloss', { with: 'oil', tip: [-56, 40], until: fieldIs('gameStep', 3) }),
];
/**
 * The rag is tried while the cups are still on, before its stage has begun.
 */
export const wrong = [drag('rag', { to: 'grime' })];
