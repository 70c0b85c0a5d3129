/*
 * Runs three dragging tasks in one park: two friends lose their coats to a branch, a sleeping leaf
 * is moved from the bench to a flower bed, and the friends are seated. The class judges the drags
 * and reports each stage's win, while the story table at the end supplies the nodes, the opening
 * state and the scenes played before and after each task. Everything is matched by index: the
 * friends, their carried and hanging coats, and the cast, whose last two members are the seated
 * doubles. Each success first stops the dragged thing from listening, so that it can't count
 * twice.
 */
import { backOut, label, type Node, node, picture, point, smooth, type Touch, tween } from '#engine';
import { placeInWorld } from '#gestures';
import { glow, guideHand, setGlow, square, white } from '#scenery';
import { drag } from '#solving';
import {
  cast,
  cover,
  garment,
  hides,
  inTurn,
  moves,
  poseNames,
  shows,
  sound,
  story,
  together,
  vantu_kel_level_storytemp,
  wait,
} from '#story';
import {
  autumn,
  BRANCH,
  bench,
  eggWhite,
  fallingLeaves,
  flowerBed,
  hook,
  SEAT,
  SKY_SPOT,
  sleeper,
  yolk,
} from './autumnPark';

/** From a figure's feet to the point that is judged. */
const CHEST = { x: 0, y: 200 };
/** A coat must be carried further than this. */
const COAT_OFF = 100;
/**
 * The reach around the flower bed and the middle of the bench, in world units. The leaf starts at
 * (0, -216) and the bed is at (-150, -425), about 257 apart, so the leaf isn't over its target
 * before it is moved.
 */
const NEAR = 200;
/** Minnow and Bun: their skins with and without the coat, the number of their animations, and who sits in their place. */
const FRIENDS = [
  { role: 'role1', inCoat: 'moren', withoutCoat: 'neiyi', art: 101, seated: 'role3' },
  { role: 'role2', inCoat: 'a', withoutCoat: 'b', art: 104, seated: 'role4' },
];

/** An autumn walk, one bench, and a ladybird who was there first. */
export class vantu_kel_level_story01_50 extends vantu_kel_level_storytemp {
  GameUI01_50_01!: Node;
  /** The two coats while they are carried, and on the branch. */
  clothes!: Node[];
  /**
   * The coats on the branch, in the same order as the carried ones and as FRIENDS.
   */
  clothesStates!: Node[];

  GameUI01_50_02!: Node;
  /** The leaf on the bench, and while it is carried. */
  g2_item!: Node;
  g2_itemState1!: Node;
  /**
   * An empty node that marks the spot in the flower bed where the leaf comes to rest.
   */
  g2_endPos!: Node;

  GameUI01_50_03!: Node;
  g3_endpos!: Node[];

  /**
   * From the third step on, the leaf lies in the flower bed as the carried copy, which that stage
   * places at BED, so the copy on the bench must be gone.
   */
  override resetView() {
    this.g2_item.active = this.storyGame.step <= 2;
  }

  /**
   * Either friend may come first; the stage is won when the counter has reached both. A coat
   * dropped too near its owner is simply worn again, and the drag can be repeated.
   */
  initEventGame01_50_01() {
    const { storyGame } = this;
    let coatsOff = 0;
    for (const [i, { role, inCoat, withoutCoat, art }] of FRIENDS.entries()) {
      const friend = storyGame.roles[i]!;
      const coat = this.clothes[i]!;
      // Measured from the coat to the owner's chest, not from where the finger went down. A drag
      // by (30, -30) carries the coat only about 42 and fails, while (150, 200) carries it 250.
      const isOff = () => point.distance(coat.toWorld(), this.above(friend, CHEST.y)) > COAT_OFF;
      storyGame.regDragClothes(friend, coat, {
        roleOffset: CHEST,
        // The owner changes skin as soon as the drag begins, because the carried coat is a node of
        // its own and would otherwise be seen twice.
        touchStart: () => storyGame.setSkin(role, withoutCoat),
        touchEnd: () => {
          if (!isOff()) return storyGame.setSkin(role, inCoat);
          // Must come before the count: a friend who still listened could be dragged again and
          // raise the counter alone.
          this.release(friend);
          this.hangUp(this.clothesStates[i]!, coat);
          storyGame.runAnim(role, `anim_face_happy_${art}`, `anim_hand_stand01_${art}`);
          if (++coatsOff === FRIENDS.length) this.winWithMark();
        },
      });
      // A second listener beside the one that regDragClothes sets up. It only lights the coat once
      // letting go would count.
      this.touch(friend, { move: () => setGlow(coat, isOff()) });
    }
  }

  /**
   * The leaf exists twice, one copy on the bench and one for carrying, and the touches stay with
   * the bench copy throughout. A miss only swaps the copies back; the next touch puts the carried
   * one over the bench again.
   */
  initEventGame01_50_02() {
    const { g2_item: lying, g2_itemState1: carried, g2_endPos: bed } = this;
    const isOverBed = () => point.distance(carried.toWorld(), bed.toWorld()) < NEAR;
    const setCarried = (yes: boolean) => {
      // Hidden by opacity and not by switching it off, since this is the node that receives the
      // drag.
      lying.opacity = yes ? 0 : 255;
      carried.active = yes;
    };
    this.touch(lying, {
      start: () => {
        setCarried(true);
        // The two copies sit under different parents, so the place is handed over in world
        // coordinates.
        placeInWorld(carried, lying.toWorld());
      },
      move: touch => {
        carried.moveBy(touch.delta);
        setGlow(carried, isOverBed());
      },
      lift: () => {
        setGlow(carried, false);
        if (!isOverBed()) return setCarried(false);
        // Only after the miss has been ruled out, because after a miss the leaf must remain
        // draggable.
        this.stopListening(lying);
        // Copies a local position, which fits only as long as the parents of the carried leaf and
        // of the bed share one origin.
        carried.position = bed.position;
        this.winWithMark();
      },
    });
  }

  /**
   * A friend who reaches the bench isn't given a new pose but is switched off, and the seated
   * double two places further on in the cast takes over. The stage is won when both doubles sit.
   */
  initEventGame01_50_03() {
    const { storyGame } = this;
    const end = this.g3_endpos[0]!;
    let sitting = 0;
    for (const [i, { inCoat, art, seated }] of FRIENDS.entries()) {
      const friend = storyGame.roles[i]!;

      const touchEnd = (_: Touch, inRange: boolean) => {
        // Comes before the range check so that the glow ends after a miss as well.
        setGlow(friend, false);
        if (!inRange) return;
        this.release(friend);
        friend.active = false;
        // With two friends, index 0 leads to role 2 of the list and index 1 to role 3, counted
        // from zero. The doubles must therefore follow the walking pair in the same order.
        storyGame.roles[i + FRIENDS.length]!.active = true;
        storyGame.setSkin(seated, inCoat);
        storyGame.runAnim(seated, ...poseNames('sit', art, 'standard'), '_fade0-0');
        if (++sitting === FRIENDS.length) this.winWithMark();
      };
      storyGame.regDragToEndPos({ touchNode: friend, moveNode: friend, end, roleOffset: CHEST, touchEnd });
      const isAtBench = () => point.distance(this.above(friend, CHEST.y), end.toWorld()) < NEAR;
      // NEAR governs only the glow here. Whether a drop counts is told by inRange, which
      // regDragToEndPos passes in.
      this.touch(friend, { move: () => setGlow(friend, isAtBench()) });
    }
  }

  /**
   * A friend has listeners from two sources, those of the story game's drag helpers and those from
   * this.touch, so both must be taken off, and the guiding hand goes with them.
   */
  private release(friend: Node) {
    this.storyGame.offTouchEvent(friend);
    this.stopListening(friend);
    this.dropGuide(friend);
  }

  /** The coat flies from where it was let go to its place on the branch. */
  private hangUp(hanging: Node, carried: Node) {
    // The resting place has to be read first, because placeInWorld overwrites the position that
    // the tween returns to.
    const { x, y } = hanging;
    hanging.active = true;
    placeInWorld(hanging, carried.toWorld());
    tween(hanging).to(0.35, { x, y }, smooth);
  }
}

/**
 * The names repeat because the walking and the seated figures are separate. This order becomes
 * role1 to role4, on which FRIENDS relies.
 */
const [minnow, bun, seatedMinnow, seatedBun] = cast('minnow', 'bun', 'minnow', 'bun');

const APART = 256;
const GROUND = -370;
const SIZE = 0.85;
const COAT_SCALE = 0.62;
/**
 * In the order of FRIENDS: the first coat is role1's, the second role2's.
 */
const COATS = ['hoodie', 'bigCoat'] as const;
const clothes = COATS.map(top => garment(`carried ${top}`, top, { active: false }));
/**
 * The hook sits 180 above the coat's origin, which at scale 0.62 is about 112. Taking 112 off
 * BRANCH thus brings the hook onto the branch; a new COAT_SCALE needs a new offset. The coats hang
 * at x -225 and -45.
 */
const hanging = COATS.map((top, i) =>
  garment(`hanging ${top}`, top, { x: -225 + i * 180, y: BRANCH - 112, scale: COAT_SCALE, active: false }, hook()),
);
const [herCoat, hisCoat] = [hanging[0]!, hanging[1]!];
/**
 * Midway between the two hanging coats: -135 lies 90 from each.
 */
const heart = picture('heart', 'red-heart', { ...square(-135, BRANCH - 215, 76), scale: 0 });

/**
 * Shares the flower bed's x and lies 75 above its middle. The target node, the snores, the guide
 * and the third stage all take their place from here.
 */
const BED = { x: -150, y: -425 };
const leaf = sleeper('leaf on the bench', { y: SEAT + 24 });
const carriedLeaf = sleeper('carried leaf', { scale: 1.1, active: false });
const bed = node('bed', BED);
/**
 * Each letter stands higher by its index times its size times 0.7, so the big last one clears the
 * others: their y values are -285, about -233 and -47.
 */
const snores = [50, 74, 170].map((size, i) =>
  label(
    `snore ${i}`,
    'Z',
    { x: BED.x + 130 + i * 26, y: BED.y + 140 + i * size * 0.7, scale: 0 },
    { size, outline: { color: white, width: 6 } },
  ),
);

/**
 * An unseen target, 90 above the seat, because the drag is judged by a friend's chest and not by
 * the feet.
 */
const middleOfBench = node('middle of the bench', { y: -150 });
const dusk = cover('dusk', '#FF7A59', { opacity: 0 });
const sandwich = picture('sandwich', 'sandwich', { ...square(-70, -190, 180), scale: 0 });

/**
 * One scene node serves all three stages. Each stage's `there` therefore sets the skins, places
 * and visible things it begins with, such as the coats already on the branch in the second and
 * third.
 */
const park = node(
  'park',
  {},
  ...autumn,
  dusk,
  eggWhite,
  yolk,
  ...hanging,
  heart,
  bench,
  leaf,
  seatedMinnow.node,
  seatedBun.node,
  ...[minnow, bun].flatMap(({ node }) => [glow(node, { width: 260, height: 400 }), node]),
);

const standing = (hers: 'moren' | 'neiyi', his: 'a' | 'b') => [
  minnow.at(-APART, GROUND, { skin: hers, size: SIZE }),
  bun.at(APART, GROUND, { skin: his, size: SIZE }),
];

/** A hand on each friend, which drags towards the middle. */
const guides = (x: number, y: number) => [
  guideHand('role1 guide', { x: -APART, y: -180 }, [x, y]),
  guideHand('role2 guide', { x: APART, y: -180 }, [-x, y]),
];

/**
 * The keys under `own` are the class's field names, and each stage key ends the name of the method
 * that starts its task. A stage sets up `there`, plays `before`, asks for the drag and plays
 * `after` once it is won. What one stage achieves has to be repeated in the next one's `there`.
 */
export default story(vantu_kel_level_story01_50, {
  cast: [minnow, bun, seatedMinnow, seatedBun],
  own: {
    clothes,
    clothesStates: hanging,
    g2_item: leaf,
    g2_itemState1: carriedLeaf,
    g2_endPos: bed,
    g3_endpos: [middleOfBench],
  },
  props: [bed, middleOfBench],
  front: [
    flowerBed,
    ...[carriedLeaf, ...clothes].flatMap(thing => [glow(thing), thing]),
    ...snores,
    fallingLeaves,
    sandwich,
  ],
  stages: {
    '01_50_01': {
      from: 0,
      scene: park,
      there: [...standing('moren', 'a'), minnow.moves({ x: -520 }, 0), bun.moves({ x: -520, opacity: 0 }, 0)],
      before: [
        together(
          bun.moves({ opacity: 255 }, 0.2),
          inTurn(bun.feels('sweat'), bun.walksTo(APART, 2.2), bun.turnsTo('left'), bun.hands('mop', 'stand')),
          minnow.moves({ opacity: 0 }, 0),
          inTurn(wait(1.1), together(minnow.moves({ opacity: 255 }, 0.2), minnow.walksTo(-APART, 1.1))),
        ),
        minnow.hands('fan', 'stand'),
        minnow.says(1293, 'sweat'),
      ],
      asks: '拖动衣服',
      guides: guides(120, 300),
      after: [
        sound('sigh'),
        // the coats are bolder than their owners
        together(moves(herCoat, { angle: 9 }, 0.5, smooth), moves(hisCoat, { angle: -9 }, 0.5, smooth)),
        moves(heart, { scale: 1 }, 0.3, backOut),
        minnow.feels('surprise'),
        bun.feels('surprise'),
        wait(0.7),
        minnow.feels('blush'),
        bun.feels('whistle'),
        wait(1.2),
      ],
    },
    '01_50_02': {
      from: 10,
      scene: park,
      there: [...standing('neiyi', 'b'), shows(...hanging)],
      before: [
        bun.feels('happy'),
        bun.walksTo(165, 0.6),
        bun.turnsTo('right'),
        bun.does('totter'),
        bun.feels('happy'),
        wait(0.4),
        sound('gasp'),
        minnow.hands('point', 'stand'),
        together(
          minnow.says(1294, 'afraid'),
          inTurn(
            wait(0.6),
            bun.does('tiptoe'),
            bun.feels('surprise'),
            bun.moves({ x: APART }, 0.8),
            bun.turnsTo('left'),
            bun.does('tremble'),
          ),
        ),
        minnow.hands('stand'),
        minnow.feels('standard'),
      ],
      asks: '拖动树叶',
      guides: [guideHand('guide', { y: SEAT + 40 }, [BED.x, BED.y - SEAT - 20])],
      after: [
        bun.does('fallinlove'),
        minnow.does('fallinlove'),
        ...snores.slice(0, 2).flatMap(snore => [sound('sigh'), moves(snore, { scale: 1 }, 0.3, backOut), wait(0.6)]),
        sound('crash'),
        shows(fallingLeaves),
        minnow.does('underatk'),
        bun.does('underatk'),
        moves(snores[2]!, { scale: 1 }, 0.2, backOut),
        wait(1.6),
      ],
    },
    '01_50_03': {
      from: 17,
      scene: park,
      there: [
        ...standing('neiyi', 'b'),
        seatedMinnow.at(-84, SEAT - 46, { does: 'sit', size: SIZE, active: false }),
        seatedBun.at(84, SEAT - 46, { does: 'sit', size: SIZE, active: false }),
        shows(...hanging),
        moves(carriedLeaf, { ...BED, active: true }),
        moves(dusk, { opacity: 30 }),
      ],
      before: [
        minnow.does('shiver'),
        bun.does('shiver'),
        wait(1),
        together(
          moves(herCoat, { x: -APART, y: -180, scale: 0.8 }, 0.5, smooth),
          moves(hisCoat, { x: APART, y: -180, scale: 0.8 }, 0.5, smooth),
        ),
        hides(...hanging),
        minnow.wears('moren'),
        bun.wears('a'),
        minnow.does('stand'),
        bun.does('totter'),
        bun.says(1295),
      ],
      asks: '拖动角色',
      guides: guides(170, 20),
      after: [
        together(
          shows(eggWhite),
          moves(eggWhite, SKY_SPOT, 0.8, smooth),
          moves(yolk, { opacity: 255 }, 0.2),
          moves(yolk, SKY_SPOT, 1.2, smooth),
          moves(dusk, { opacity: 110 }, 1.2),
          seatedMinnow.feels('happy'),
          seatedBun.says(1296, 'yum'),
        ),
        together(
          seatedMinnow.says(1297, 'sly'),
          inTurn(
            seatedMinnow.hands('holdthing', 'sit'),
            together(moves(sandwich, { scale: 1 }, 0.3, backOut), moves(sandwich, { x: 0, y: -150 }, 0.3)),
            seatedBun.feels('love'),
            wait(0.8),
            seatedBun.hands('hold'),
            moves(sandwich, { x: 80, y: -140 }, 0.2),
            seatedBun.feels('chew'),
            sound('munching'),
          ),
        ),
      ],
    },
  },
});

/**
 * Sample drags that win each stage. In the third, role1's chest goes from about (-256, -170) to
 * (-66, -170), some 69 from the bench's middle and so well within NEAR; role2 mirrors it. A rise
 * of 150 without any sideways step leaves it about 287 away.
 */
export const solve = {
  1: [drag('role1', { by: [150, 200] }), drag('role2', { by: [-150, 200] })],
  2: [drag('leaf on the bench', { to: 'bed' })],
  3: [drag('role1', { by: [190, 0] }), drag('role2', { by: [-190, 0] })],
};
/** Not far enough. */
export const wrong = {
  1: [drag('role1', { by: [30, -30] })],
  2: [drag('leaf on the bench', { by: [100, 60] })],
  3: [drag('role1', { by: [0, 150] })],
};
