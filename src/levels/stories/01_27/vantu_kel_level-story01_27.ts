/*
 * Plays a two-stage puzzle in a lift lobby: Minnow's box has to go into Boss Oink's arms, and then
 * the lift has to be called. The parcel is not one node but several, for Minnow's arms, the
 * finger, Oink's arms and the cabin, and the code hides one as it shows the next. The class judges
 * the gestures and slides the doors, while the sequences below it move the figures, the boxes and
 * the cabin. Drops that miss are answered according to where they fall.
 */
import {
  backOut,
  box,
  cubicIn,
  type Node,
  needs,
  node,
  type Picture,
  point,
  quintOut,
  Sprite,
  type Touch,
  tween,
} from '#engine';
import { shake } from '#gestures';
import { rightMark } from '#level';
import { animals } from '#puppet';
import { glow, guideHand, pink, white } from '#scenery';
import { drag, pointOn, tap } from '#solving';
import {
  call,
  cast,
  hides,
  inTurn,
  moves,
  shows,
  sound,
  story,
  together,
  vantu_kel_level_storytemp,
  voice,
  wait,
} from '#story';
import {
  alarm,
  button,
  cabin,
  DOOR_X,
  display,
  doors,
  doorway,
  FIRST_STEP,
  IN_LIFT,
  litButton,
  lobby,
  marshmallow,
  parcel,
  SILL,
  STAIRS,
  stairsSign,
  wetFloorSign,
  wish,
} from './lobby';

/** From a figure's feet to the middle of a box in its arms. */
const ARMS = 200;
/**
 * How near to Boss Oink's arms the finger must let go for the box to be taken.
 */
const NEAR = 150;
/** Boss Oink is so short that the box finds his arms wherever it is let go on him, but for his hat and his toes. */
const SHORT = 0.75;
/**
 * These four serve to choose the answer to a miss: 230 around his arms, 90 around a point 400
 * above his feet, and 100 around the feet.
 */
const BESIDE_HIM = 230;
const HAT = 400;
const NEAR_HAT = 90;
const NEAR_TOES = 100;
/** From the middle of the held box to Minnow's paws. */
const PAWS = 95;
/**
 * Both doors take this long, so waiting for one of them is enough.
 */
const DOOR_SECONDS = 1;

/** Boss Oink is very strong. The lift has its doubts. */
export class vantu_kel_level_story01_27 extends vantu_kel_level_storytemp {
  GameUI01_27_01!: Node;
  /**
   * The copy that follows the finger. It is kept apart from the scene, in `front`.
   */
  g1_box!: Node;
  /**
   * The box in Minnow's arms, where the drag begins.
   */
  g1_boxTouchNode!: Node;
  /** The box in Boss Oink's arms. */
  handedBox!: Node;
  GameUI01_27_02!: Node;
  g2_switch!: Node;
  g2_doors!: Node[];
  /**
   * The sprite on the same button that `g2_switch` holds as a node. Tapping it changes its picture
   * to `g2_switchFrame`.
   */
  g2_switchSprite = needs(Sprite);
  g2_switchFrame!: Picture;
  stairsSign!: Node;
  wetFloorSign!: Node;
  doorway!: Node;
  display!: Node;
  wish!: Node;
  /** Here Minnow's bubbles end, so that they leave her wish free. */
  ear!: Node;
  /**
   * An area for touches around the hat, which answers as Boss Oink himself does.
   */
  hat!: Node;

  /**
   * The dragged copy must not be seen until a drag starts.
   */
  override resetView() {
    this.g1_box.active = false;
  }

  /**
   * Wires the remarks first and then the box. The same lines return in `missed`, so dropping the
   * box on a thing mostly gets the answer that touching the thing would.
   */
  initEventGame01_27_01() {
    const { storyGame, g1_box, g1_boxTouchNode: heldBox, ear } = this;
    const [minnow, oink] = storyGame.roles as [Node, Node];
    // where he stands; pulling him changes nothing
    const arms = oink.parent!.fromWorld(this.above(oink, ARMS));
    // The touch is converted by `inStory` first, so that it can be compared with a world box.
    const isOn = (thing: Node, touch: Touch) => box.holds(thing.worldBox(), storyGame.inStory(touch));
    this.remark(this.g2_switch, 1321, ear);
    this.remark(this.wish, 1321, ear);
    this.remark(this.display, 1173, ear);
    // Both doors shake together, whichever half of the doorway was touched.
    const rattle = () => {
      for (const door of this.g2_doors) shake(door);
      storyGame.say(1423, oink);
    };
    this.touch(this.doorway, { start: rattle });
    this.remark(this.stairsSign, 1322, oink);
    this.remark(this.wetFloorSign, 1457, oink);
    for (const part of [oink, this.hat]) this.remark(part, 1458, oink, { gives: oink });
    this.remark(minnow, 1459, ear);
    this.takeFrom(heldBox, g1_box, {
      start: () => {
        // Made invisible but left active and in place: `isOn` and `isByPaw` still measure against
        // it during the drag.
        heldBox.opacity = 0;
        storyGame.runAnim('role1', 'anim_hand_holdbox101_101', 'anim_hand_holdbox102_101');
      },
      // The point was stored in the parent's space and is turned into a world point at each check.
      isThere: touch => point.distance(storyGame.inStory(touch), oink.parent!.toWorld(arms)) < NEAR,
      arrived: () => this.handOver(),
      missed: touch => {
        // Undoes what `start` did, opacity and hands alike, before an answer is chosen.
        heldBox.opacity = 255;
        storyGame.runAnim('role1', 'anim_hand_holdbox01_101', 'anim_hand_holdbox02_101');
        // The first match wins, so narrow places come before wide ones. Hat and toes are both 200
        // from the arms, inside the 230 of the general test, and would never be reached after it.
        // He also stands in front of the doors, so they are tested later still. Below the sill
        // only the wet floor is left, and the last line catches the rest.
        if (this.fingerFrom(oink, HAT, touch) < NEAR_HAT) storyGame.say(1422, oink);
        else if (isOn(heldBox, touch)) storyGame.say(1321, ear);
        else if (isOn(this.stairsSign, touch) || this.isAtStairs(touch)) storyGame.say(1322, oink);
        else if (isOn(this.g2_switch, touch)) storyGame.say(this.isByPaw(touch) ? 1321 : 1490, ear);
        else if (this.fingerFrom(oink, 0, touch) < NEAR_TOES) storyGame.say(1483, oink);
        else if (this.fingerFrom(oink, ARMS, touch) < BESIDE_HIM) storyGame.say(1458, oink);
        else if (this.isAtDoors(touch)) storyGame.say(1423, oink);
        else if (this.inLobby(touch).y < SILL) storyGame.say(1457, oink);
        else storyGame.say(1321, ear);
      },
    });
  }

  /**
   * The two signs get their remarks again for this stage, and the button is the one thing that
   * wins.
   */
  initEventGame01_27_02() {
    const [, oink] = this.storyGame.roles as [Node, Node];
    this.remark(this.stairsSign, 1322, oink);
    this.remark(this.wetFloorSign, 1457, oink);
    this.onTap(this.g2_switch, async () => {
      // Decided before the doors move, because the slide takes a second and the mark comes only
      // when it is over.
      this.decideWin();
      this.storyGame.playClickSound();
      this.g2_switchSprite.picture = this.g2_switchFrame;
      await this.slideDoors(DOOR_X.open);
      this.winWithMark();
    });
  }

  /** Whether the finger has taken the box where Minnow holds it. */
  private isByPaw({ start }: Touch) {
    // Measured in the box's own space, where half its width is 130: more than 95 from the middle,
    // on either side, is by a paw. It looks at where the drag started, not where it ended.
    return Math.abs(this.g1_boxTouchNode.fromWorld(start).x) > PAWS;
  }

  private isAtDoors(touch: Touch) {
    const { x, y } = this.inLobby(touch);
    // Twice 99 is 198, the outer edge of a closed door. There is no upper limit, so the wall above
    // the lift counts as well.
    return Math.abs(x) < 2 * DOOR_X.shut && y > SILL;
  }

  private isAtStairs(touch: Touch) {
    const { x, y } = this.inLobby(touch);
    // Right of the lowest step's edge and above its foot, up to the height of −200. `CHEST` is
    // declared further down, which works because this runs only after the module has loaded.
    return x > STAIRS.x && y > STAIRS.y && y < CHEST;
  }

  private inLobby(touch: Touch) {
    // The doors' parent is the lobby, so the result can be compared with constants such as `SILL`
    // and `STAIRS`.
    return this.g2_doors[0]!.parent!.fromWorld(this.storyGame.inStory(touch));
  }

  /**
   * Called by name from the closing sequence. It returns nothing to wait for, so Boss Oink can
   * walk off while the doors are still closing.
   */
  closeDoor() {
    this.slideDoors(DOOR_X.shut);
  }

  /**
   * Swaps the boxes: the one in Boss Oink's arms appears, and the one in Minnow's stays invisible
   * since the drag began. Her hands go down as his take hold.
   */
  private handOver() {
    const { storyGame } = this;
    storyGame.hush();
    this.handedBox.active = true;
    storyGame.runAnim('role1', 'anim_hand_stand01_101', 'anim_hand_stand02_101');
    storyGame.runAnim(
      'role2',
      'anim_action_stand_124',
      'anim_face_surprise_124',
      'anim_hand_holdbox01_124',
      'anim_hand_holdbox02_124',
    );

    this.winWithMark();
  }

  private slideDoors(x: number) {
    const slides = this.g2_doors.map((door, i) => {
      // A door may still be moving, and a leftover tween would pull against the new one.
      door.stopTweens();
      // The first door goes to −x and the second to x, so one number describes both.
      return tween(door).to(DOOR_SECONDS, { x: i ? x : -x });
    });
    return slides[1]!.done();
  }
}

const [minnow, oink] = cast('minnow', 'oink');

/**
 * The y of the feet at the front of the lobby. Most heights below are derived from it.
 */
const FLOOR = -400;
const CHEST = FLOOR + ARMS;
/** How far the cabin sinks under Boss Oink. */
const SAG = 110;
/**
 * Feet stand a little above the sill, at −266, as the cabin's floor is seen from the front.
 */
const CABIN_FLOOR = SILL + 14;
const BOX_SIZE = 0.8;
/** The middle of the box in Boss Oink's arms, and when it gets too heavy. */
const HANDED = FLOOR + 140;
/**
 * Lies 22 below `HANDED`, the distance by which the box drags his arms down.
 */
const HEAVY = FLOOR + 118;
/** Boss Oink's scale at the back of the lobby, and the box's there. */
const FAR = 0.78 * SHORT;
const FAR_BOX = 0.72;
const FAR_ARMS = CABIN_FLOOR + 124;
/**
 * Half the parcel's height, 110, times its scale is 79.2, so its bottom rests on the cabin's floor
 * and its middle is at −186.8.
 */
const LEFT_BOX = CABIN_FLOOR + 110 * FAR_BOX;
/** From his feet to the sweet that he carries. */
const SWEET = { x: 71, y: 180 };

/**
 * Their places are in the space of the box they are given to, and at y 60 they are hidden behind
 * its carton.
 */
const sweets = [white, pink, white].map((fill, i) => marshmallow(`sweet ${i}`, { y: 60 }, fill));
const heldBox = parcel('held box', { x: 200, y: CHEST, scale: BOX_SIZE, active: false }, animals.cat.fur);
const handedBox = parcel(
  'handed box',
  { x: -115, y: HANDED, scale: BOX_SIZE, active: false },
  animals.pig.fur,
  ...sweets,
);
/**
 * Has no paws and is smaller, so that the things under the finger stay visible.
 */
const draggedBox = parcel('dragged box', { active: false, scale: 0.55 });
const leftBox = parcel('left box', { x: -70, y: LEFT_BOX, scale: FAR_BOX, active: false });
/**
 * Serves as the speaker's place for Minnow's remarks in the first stage.
 */
const ear = node('ear', { x: 112, y: 138 });
const hat = node('hat', { x: -115, y: 16, width: 130, height: 90 });
const lastSweet = marshmallow('last sweet', { x: 0, y: -30 }, pink);
const scene = lobby(
  minnow.node,
  node('in the lift', { zIndex: IN_LIFT }, leftBox),
  oink.node,
  heldBox,
  handedBox,
  lastSweet,
  wish,
  ear,
  hat,
);

/**
 * The sweets leave at 0.5, 0.7 and 0.9 seconds, each rising quickly and then falling further to
 * the right than the one before. The numbers are in the box's space, so its scale of 0.8 applies
 * to them.
 */
const sweetsPopOut = sweets.map((sweet, i) =>
  inTurn(
    wait(0.5 + i * 0.2),
    shows(sweet),
    moves(sweet, { x: 150 + i * 10, y: 230, angle: 90 }, 0.35, quintOut),
    moves(sweet, { x: 150 + i * 55, y: -200 - (i % 2) * 30, angle: 340 + i * 20 }, 0.6, cubicIn),
  ),
);

const FLAT = 0.68;
/**
 * His height up to the hat at this scale, about 439. The last sweet lands 20 above it, and when he
 * is pressed flat it follows to 0.68 of that height. The box drops to half its own height above
 * the floor, so that it stands on it.
 */
const TALL = 585 * SHORT;
/** One marshmallow on his hat is one too many. */
const lastStraw = inTurn(
  wait(0.9),
  moves(lastSweet, { active: true, x: -115, y: 60 }),
  moves(lastSweet, { y: FLOOR + TALL + 130, angle: 180 }, 0.35, quintOut),
  moves(lastSweet, { y: FLOOR + TALL + 20, angle: 360 }, 0.25, cubicIn),
  sound('bonk'),
  together(
    oink.feels('dizzy'),
    oink.moves({ scaleY: 0.875 * SHORT * FLAT }, 0.15),
    moves(handedBox, { y: FLOOR + 110 * BOX_SIZE }, 0.15),
    moves(lastSweet, { y: FLOOR + TALL * FLAT - 2 }, 0.15),
  ),
  wait(0.8),
);

/**
 * He goes behind the doors and the wall only after reaching the back, or he would vanish while
 * still in front of them. Cabin, figure and box then sink by the same 110 with the same time and
 * easing, so they stay together.
 */
const oinkSinksTheLift = inTurn(
  together(
    oink.moves({ x: -50, y: CABIN_FLOOR, scale: FAR }, 0.35),
    moves(handedBox, { x: -50, y: FAR_ARMS, scale: FAR_BOX }, 0.35),
  ),
  together(oink.moves({ zIndex: IN_LIFT }, 0), moves(handedBox, { zIndex: IN_LIFT })),
  together(sound('alarmClock'), shows(alarm), oink.feels('afraid'), minnow.feels('surprise')),
  together(
    moves(cabin, { y: SILL - SAG }, 0.3, backOut),
    moves(oink.node, { y: CABIN_FLOOR - SAG }, 0.3, backOut),
    moves(handedBox, { y: FAR_ARMS - SAG }, 0.3, backOut),
  ),
);
/** Without him, and with all the other marshmallows, the lift is fine. */
const oinkTakesTheStairs = inTurn(
  together(
    hides(handedBox, alarm),
    moves(leftBox, { active: true, y: LEFT_BOX - SAG }),
    oink.does('stand'),
    oink.feels('proud'),
    oink.hands('holdthing', 'hips'),
  ),
  together(
    oink.moves({ zIndex: 1 }, 0),
    oink.moves({ x: -195, y: FLOOR, scale: FAR }, 0.3),
    moves(cabin, { y: SILL }, 0.4, backOut),
    moves(leftBox, { y: LEFT_BOX }, 0.4, backOut),
  ),
  moves(lastSweet, { active: true, zIndex: 1, x: -195 + SWEET.x, y: FLOOR + SWEET.y }),
  together(minnow.walksTo([95, CABIN_FLOOR], 0.5), minnow.moves({ scaleX: -0.75, scaleY: 0.75 }, 0.5)),
  together(minnow.moves({ zIndex: IN_LIFT }, 0), minnow.does('wave'), minnow.feels('happy')),
  wait(0.35),
  call('closeDoor'),
  together(oink.walksTo(170, 1.1), moves(lastSweet, { x: 170 + SWEET.x }, 1.1)),
  together(oink.walksTo([200, FIRST_STEP], 0.4), moves(lastSweet, { x: 200 + SWEET.x, y: FIRST_STEP + SWEET.y }, 0.4)),
  oink.feels('sweat'),
);

/**
 * `button` is given twice, as a node and as the holder of the sprite. Minnow and her box enter as
 * separate nodes, so their walk from 520 to 200 must use the same 1.3 seconds. The second stage
 * sets the handed box active and heavy itself, and so does not depend on the first having been
 * played.
 */
export default story(vantu_kel_level_story01_27, {
  cast: [minnow, oink],
  own: {
    g1_box: draggedBox,
    g1_boxTouchNode: heldBox,
    handedBox,
    g2_switch: button,
    g2_doors: doors,
    g2_switchSprite: button,
    g2_switchFrame: litButton,
    stairsSign,
    wetFloorSign,
    doorway,
    display,
    wish,
    ear,
    hat,
  },
  front: [glow(draggedBox), draggedBox],
  imgRight: [rightMark({ x: 120, y: 260 })],
  stages: {
    '01_27_01': {
      from: 0,
      scene,
      there: [
        oink.at(-115, FLOOR, { size: SHORT }),
        minnow.at(520, FLOOR, { hands: 'holdbox' }),
        moves(heldBox, { active: true, x: 520 }),
      ],
      before: [
        together(minnow.walksTo(200, 1.3), moves(heldBox, { x: 200 }, 1.3), minnow.says(1173, 'think')),
        together(shows(wish), oink.hands('hips')),
      ],
      aside: oink.says(1174, 'proud'),
      asks: '拖动物件',
      isRiddle: true,
      guides: [guideHand('guide', { x: 200, y: CHEST }, [-315, 0])],
      after: [
        hides(wish),
        together(oink.does('totter'), oink.hands('holdbox'), moves(handedBox, { y: HEAVY }, 0.15)),
        oink.says(1175, 'sweat'),
        together(minnow.says(1176, 'bored'), ...sweetsPopOut, lastStraw),
      ],
    },
    '01_27_02': {
      from: 10.01,
      scene,
      there: [
        oink.at(-95, FLOOR, { does: 'totter', feels: 'sweat', size: SHORT }),
        minnow.at(190, FLOOR, { feels: 'bored' }),
        moves(handedBox, { active: true, x: -95, y: HEAVY }),
      ],
      before: [oink.says(1177, 'dizzy')],
      asks: '点击按钮',
      guides: [guideHand('guide', { x: -297, y: -40 })],
      after: [
        together(voice(1178, display), oinkSinksTheLift),
        together(oink.says(1179, 'proud', { below: true }), oinkTakesTheStairs),
      ],
    },
  },
});

/**
 * The box is let go a little above the middle of his arms, well within the 150 allowed.
 */
export const solve = { 1: [drag('held box', { to: pointOn('role2', 0, 230) })], 2: [tap('button')] };
/**
 * Ends at x 50, which is 165 from his arms at −115: just too far to count, but inside the 230 that
 * brings his own answer.
 */
export const wrong = { 1: [drag('held box', { by: [-150, 0] })] };
