/*
 * Runs a dressing game: the wet garment is pulled off first, then the jumper and the coat are
 * dragged on in that order. Two fields steer it: g1_canDragItem opens when the wet garment is off,
 * and g1_index names the one item that may be put on next. Each success moves the guiding hand to
 * the next drag, and the last one wins the stage. The story data below sets up the nodes the class
 * works on and plays the scenes before and after the game.
 */
import { type Node, node, type Point, point, type Touch, tween } from '#engine';
import { rightMark, wrongMark } from '#level';
import { glow, guideHand } from '#scenery';
import { drag, pointOn } from '#solving';
import { cast, garment, inTurn, moves, shows, sound, story, together, vantu_kel_level_storytemp, wait } from '#story';
import { DOOR, downpour, drips, hall, puddle, RAIL } from './hall';

/** The height above Minnow's feet from which the finger is measured. */
const CHEST = 250;
/**
 * The finger must get farther than this from the chest before the wet garment comes off. The
 * guiding hand shows a pull of 250, the length of GUIDE_PULL, which is well past it.
 */
const PULLED_OFF = 150;
/**
 * A dry item counts as brought to her when the finger is closer to the chest than this.
 */
const NEAR = 230;
const GUIDE_HEIGHT = 230;
const GUIDE_PULL = { x: -150, y: -200 };
/** What each of the dry things makes of her. */
const DRESSED = [
  { skin: 'neiyi', face: 'happy' },
  { skin: 'mafia1', face: 'proud' },
];

/** Minnow has left the umbrella at home. Once she is dry, she does it again. */
export class vantu_kel_level_story01_44 extends vantu_kel_level_storytemp {
  GameUI01_44_01!: Node;
  itemLayer!: Node;
  shelterLayer!: Node;
  g1_yifu1!: Node;
  /** The jumper and the coat, in the order in which they go on. */
  g1_items!: Node[];
  g1_guide!: Node;
  /**
   * Points into both g1_items and DRESSED, so the two lists must keep the same order and length.
   */
  g1_index = 0;
  g1_canDragItem = false;
  dripping!: Node;

  private get minnow() {
    return this.storyGame.roles[0]!;
  }

  /**
   * Putting an item on switches it off, so each one has to be switched on again before another
   * round.
   */
  override resetView() {
    for (const item of this.g1_items) item.active = true;
  }

  /**
   * Both state fields are reset before any gesture is set up, so a repeated stage starts from the
   * wet garment again.
   */
  initEventGame01_44_01() {
    this.g1_index = 0;
    this.g1_canDragItem = false;
    const chest = this.above(this.minnow, GUIDE_HEIGHT);
    this.guide(chest, point.add(chest, GUIDE_PULL));
    this.takeOff(this.minnow, this.g1_yifu1, {
      skins: ['wetHoodie', 'naked'],
      isThere: touch => this.fingerFrom(this.minnow, CHEST, touch) > PULLED_OFF,
      arrived: () => {
        // From here on the dry items can be accepted. The drips stop at the same moment, since
        // their emitters would otherwise run on.
        this.g1_canDragItem = true;
        this.dripping.active = false;
        this.guideToNextItem();
      },
    });
    // Both items can be picked up from the start, even out of turn; the refusal happens on
    // release, in offer.
    for (const [i, item] of this.g1_items.entries()) this.offer(item, i);
  }

  /**
   * Lets one item be dragged. It moves to the front layer while in hand, so that it is drawn above
   * the figures and the drips, and goes back to itemLayer whether it is accepted or not.
   */
  private offer(item: Node, index: number) {
    const isNear = (touch: Touch) => this.fingerFrom(this.minnow, CHEST, touch) < NEAR;
    this.bring(item, {
      start: () => this.shelterLayer.addChild(item),
      // All three conditions must hold. With the coat (index 1) brought near while g1_index is 0,
      // this is false and the drop goes to missed.
      isThere: touch => this.g1_canDragItem && index === this.g1_index && isNear(touch),
      arrived: () => this.putOn(item),
      missed: touch => {
        this.itemLayer.addChild(item);
        // While the wet garment is still on, a miss anywhere is marked wrong. Afterwards only a
        // drop near her is, which means the wrong item; letting go elsewhere passes without a
        // mark.
        if (!this.g1_canDragItem || isNear(touch)) this.storyGame.showWrong(this.storyGame.inStory(touch));
      },
    });
  }

  private putOn(item: Node) {
    // The index is read before it is raised, so the record belongs to this item and g1_index
    // already points to the next. The jumper reads record 0 and leaves 1; the coat reads record 1
    // and leaves 2, which ends the game.
    const { skin, face } = DRESSED[this.g1_index++]!;
    // The item returns to its own layer before it is hidden, so that resetView only has to switch
    // it on.
    this.itemLayer.addChild(item);
    item.active = false;
    this.storyGame.setSkin('role1', skin);
    this.storyGame.runAnim(
      'role1',
      'anim_action_stand_0',
      'anim_hand_hips01_0',
      'anim_hand_hips02_0',
      `anim_face_${face}_0`,
    );
    this.storyGame.playStarSound();
    if (this.g1_index < DRESSED.length) return this.guideToNextItem();
    this.g1_guide.active = false;
    this.winWithMark();
  }

  /**
   * Needs g1_index to be within g1_items, which is why putOn checks the length before calling it.
   */
  private guideToNextItem() {
    this.guide(this.g1_items[this.g1_index]!.toWorld(), this.above(this.minnow, GUIDE_HEIGHT));
  }

  /**
   * Takes world points and turns them into the coordinates of the hand's parent, where its
   * position is set. The old tween is stopped first, because it loops forever and would pull the
   * hand along the previous path.
   */
  private guide(from: Point, to: Point) {
    const { g1_guide: hand } = this;
    const [start, end] = [hand.parent!.fromWorld(from), hand.parent!.fromWorld(to)];
    hand.active = true;
    hand.stopTweens();
    hand.position = start;
    tween(hand).forever(round => round.set(start).to(1, end).wait(0.5));
  }
}

const [minnow, bun] = cast('minnow', 'bun');

const jacket = garment('jacket', 'wetHoodie', { scale: 0.85, active: false }, drips('drips', 0, -100));
/**
 * The rail is centred on x = 145 with hooks 110 to each side, so the jumper hangs at 35 and the
 * coat at 255. A change to the hooks must be repeated here.
 */
const jumper = garment('jumper', 'fishJumper', { x: 35, y: RAIL - 125, scale: 0.66 });
const coat = garment('coat', 'detective', { x: 255, y: RAIL - 150, scale: 0.66 });
const itemLayer = node('dry things', {}, jumper, coat);
const shelterLayer = node('in hand', {}, glow(jumper), glow(coat), glow(jacket), jacket);
const dripping = drips('dripping', -30, -270);
const guide = guideHand('guide', {});

export default story(vantu_kel_level_story01_44, {
  cast: [minnow, bun],
  props: [puddle, itemLayer],
  front: [dripping, downpour, shelterLayer],
  imgRight: [rightMark({ x: -30, y: 230 })],
  imgWrongs: [wrongMark()],
  own: { itemLayer, shelterLayer, g1_yifu1: jacket, g1_items: [jumper, coat], g1_guide: guide, dripping },
  stages: {
    '01_44_01': {
      from: 0,
      scene: hall,
      there: [
        minnow.at(DOOR.x, DOOR.y, { skin: 'wetHoodie', feels: 'sad', size: 0.78 }),
        bun.at(262, -440, { skin: 'b', size: 0.85, feels: 'surprise' }),
        moves(dripping, { x: DOOR.x, y: -110 }),
      ],
      before: [
        sound('door'),
        wait(0.6),
        together(
          minnow.walksTo([-30, -410], 0.9),
          minnow.moves({ scale: 0.875 }, 0.9),
          moves(dripping, { x: -30, y: -270 }, 0.9),
        ),
        minnow.does('shiver'),
        together(minnow.says(1275, 'cold'), moves(puddle, { scale: 1 }, 2), bun.hands('point', 'stand')),
        bun.hands('stand'),
        bun.feels('idea'),
      ],
      asks: '拖动衣服',
      guides: [guide],
      after: [
        together(
          minnow.says(1276, 'proud'),
          moves(puddle, { scale: 0 }, 0.5),
          inTurn(wait(0.6), bun.feels('happy'), bun.hands('umbrella', 'stand'), wait(1.2)),
        ),
        minnow.does('stand'),
        minnow.feels('proud'),
        together(
          minnow.walksTo([DOOR.x + 10, DOOR.y], 0.8),
          minnow.moves({ scaleX: -0.68, scaleY: 0.68 }, 0.8),
          bun.feels('sad'),
        ),
        sound('bath'),
        shows(downpour),
        minnow.does('underatk', 0.5),
        minnow.turnsTo('right'),
        minnow.does('shiver'),
        minnow.feels('cold'),
        wait(1.2),
      ],
    },
  },
});

const onMinnow = { to: pointOn('role1', 0, 280) };
/**
 * The drop point at height 280 is only 30 from CHEST, well inside NEAR.
 */
export const solve = { 1: [drag('role1', { by: [-220, -100] }), drag('jumper', onMinnow), drag('coat', onMinnow)] };
/**
 * Brings the coat while the wet garment is still on, so the drop is refused and marked.
 */
export const wrong = { 1: [drag('coat', onMinnow)] };
