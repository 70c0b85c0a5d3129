/*
 * Runs a two-part story level: a swipe cuts a lantern from its rope, then a dog is dragged into
 * another figure's arms. The class holds the interactive part, while the `story` call at the end
 * describes the scenes before and after it and binds the nodes in `own` to the class's fields.
 * Each part ends in `winWithMark`, after which the scene's `after` steps carry on from the poses
 * the class has left. Shared position constants keep both halves in agreement.
 */
import {
  audio,
  backOut,
  box,
  burst,
  cubicIn,
  type Node,
  node,
  type Point,
  picture,
  point,
  quintOut,
  type Sound,
  shape,
  sound as soundOf,
  tween,
} from '#engine';
import { placeInWorld } from '#gestures';
import { rightMark } from '#level';
import { animals, pawPicture, puppet } from '#puppet';
import { glow, guideHand, ink, square, swaying, white } from '#scenery';
import { drag, pointOn, swipe } from '#solving';
import {
  cast,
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
import { dogsWelcome, dumpling, lanternPicture, noDogs, restaurant, rope, sign } from './restaurant';

/** The dog is in Minnow's arms within `reach` of the point so far above her feet. */
const ARMS = { above: 150, reach: 150 };
/** Where the lantern lies when it has bounced off Boss Oink, in its parent's space. */
const LANDED = { x: 400, y: -310, angle: 810 };
/** Minnow's call, which she repeats when the dog is put down elsewhere. */
const OVER_HERE = 1197;
/**
 * Spoken by Boss Oink when a swipe ends without having met the rope.
 */
const NO_DRAWING = 1329;
const WHO_IS_THERE = 1330;

/** Boss Oink opens a restaurant where dogs are not allowed. His lantern has other plans. */
export class vantu_kel_level_story01_30 extends vantu_kel_level_storytemp {
  GameUI01_30_01!: Node;
  /** The rope and the lantern on it. */
  g1_line!: Node;
  g1_light!: Node;
  g1_touchLine!: Node;
  /**
   * Takes the touches for the swipe. It is far larger than the rope, so that a swipe can begin
   * beside it.
   */
  g1_touchNode!: Node;

  GameUI01_30_02!: Node;
  /** Takes the dog's place in Minnow's arms. */
  g2_heldDog!: Node;
  stoneAudioClip!: Sound;
  cutAudioClip!: Sound;

  // ---- 1: the rope

  initEventGame01_30_01() {
    const { storyGame, g1_touchLine: blade } = this;
    let start: Point;
    // Stays true once a touch point has been inside the rope's box, so the swipe may end well
    // beyond it. `start` need not clear it: a lift that finds it true also ends the listening.
    let isCut = false;
    this.touch(this.g1_touchNode, {
      start: touch => {
        start = storyGame.inStory(touch);
        // The width goes back to 0 here, or the blade would flash up with the length of the last
        // swipe.
        Object.assign(blade, { active: true, width: 0 });
        placeInWorld(blade, start);
      },
      move: touch => {
        const at = storyGame.inStory(touch);
        const { x, y } = point.sub(at, start);
        // The blade is anchored at its left end, so length and angle are enough to stretch it from
        // the start to the finger. An offset of (30, 40) gives width 50 and an angle of about 53
        // degrees.
        Object.assign(blade, { width: Math.hypot(x, y), angle: (Math.atan2(y, x) * 180) / Math.PI });
        isCut ||= box.holds(this.g1_line.worldBox(), at);
      },
      lift: () => {
        // The swipe is judged only on lifting, so the blade must go in both cases, hit or miss.
        blade.active = false;
        if (isCut) this.dropLantern();
        else storyGame.say(NO_DRAWING, storyGame.roles[1]!, { below: true });
      },
    });
  }

  /**
   * The lantern hops from 225 to 289, falls to 43, hits and bounces aside: 0.7 in all before the
   * win is shown. The angle of 810 is two full turns and a quarter, so it comes to rest on its
   * side.
   */
  private dropLantern() {
    const { g1_light: lantern } = this;
    this.decideWin();
    // Without this a second swipe during the fall would start the whole drop again.
    this.stopListening(this.g1_touchNode);
    this.g1_line.active = false;
    lantern.stopTweens();
    audio.effect(this.cutAudioClip);
    tween(lantern)
      .to(0.1, { y: 289 })
      .to(0.3, { y: 43 })
      .call(() => this.bonk())
      .to(0.1, { x: LANDED.x, y: 60, angle: 30 })
      .to(0.2, LANDED)
      .call(() => this.winWithMark());
  }

  private bonk() {
    const { storyGame, g1_light: lantern } = this;
    audio.effect(this.stoneAudioClip);
    // The burst goes into the lantern's own parent because `position` counts in that space. In
    // another parent the confetti would be off by the shift of the eaves.
    burst(lantern.parent!, 'confetti', lantern.position);
    storyGame.runAnim('role2', ...poseNames('underatk', 124), '_fade0-0');
    for (const role of ['role1', 'role3']) storyGame.runAnim(role, 'anim_face_surprise_0');
    // The faint follows the blow by 1, while the lantern needs only 0.3 more to land, so it begins
    // after `winWithMark` has been called.
    this.after(1, () => storyGame.runAnim('role2', ...poseNames('faint', 124)));
  }

  // ---- 2: past the doorman

  initEventGame01_30_02() {
    const { storyGame } = this;
    // The order is that of the cast below. These nodes hide the module's constants of the same
    // names, which are cast members and not nodes.
    const [minnow, oink, dog] = storyGame.roles as [Node, Node, Node];
    this.remark(oink, WHO_IS_THERE);
    this.bring(dog, {
      start: () => storyGame.runAnim('role3', 'anim_face_happy_0'),
      // Measures from the finger, not from the dog's node. With Minnow at (-222, -440) the point
      // is (-222, -290), exactly where the guide hand ends, and a finger less than 150 from it
      // counts.
      isThere: touch => this.fingerFrom(minnow, ARMS.above, touch) < ARMS.reach,
      missed: () => {
        // Undoes the happy face from `start`; the next drag sets it again.
        storyGame.runAnim('role3', 'anim_face_sad_0');
        storyGame.say(OVER_HERE, minnow);
      },
      arrived: () => {
        storyGame.runAnim(
          'role1',
          'anim_action_hug_101',
          'anim_face_holddog_101',
          'anim_hand_hold01_101',
          'anim_hand_hold02_101',
          '_fade0-0',
        );
        // The dog that was dragged gives way to the one drawn in her arms. Both lines belong
        // together, or there would be two dogs or none.
        dog.active = false;
        this.g2_heldDog.active = true;
        this.winWithMark();
      },
    });
  }
}

/**
 * The order matters: the class reaches these three as role1 to role3 and by their index in
 * `roles`.
 */
const [minnow, oink, bones] = cast('minnow', 'oink', 'bones');

const MINNOW = [-222, -440] as const;
const OINK = [0, -420] as const;
const BONES = [255, -475] as const;
const GROWN_UP = { size: 0.8 };
/** Small enough that her whole head is within reach of her arms. */
const KNEELING = { size: 0.69, does: 'kneel', hands: 'holdalpaca' } as const;
/** The x of the doorway in the lantern's parent, which is shifted so that `LANDED` is in the picture. */
const DOORWAY = 160;
/**
 * Ends the first scene and begins the second, so the lantern does not jump between them. Its x of
 * 160 and the eaves' -160 cancel out, which puts it right over Boss Oink at x 0.
 */
const ON_HIS_HEAD = { x: DOORWAY, y: -75, angle: 0 };

/**
 * The swaying belongs to the picture inside, which leaves this node's position and angle free for
 * the tweens.
 */
const lantern = node('lantern', { x: DOORWAY, y: 225 }, picture('paper', lanternPicture, {}, swaying(3)));
const blade = shape(
  'blade',
  { height: 16, anchorX: 0, active: false },
  { fill: white, line: ink, lineWidth: 4, radius: 8 },
);
const area = node('area', { width: 1700, height: 1900 });
/**
 * Placed from Minnow's own spot, at (-152, -404), so it must be moved only through `MINNOW`. The
 * paws have the cat's fur and come after the dog, so that they lie over it and seem to hold it.
 */
const heldDog = node(
  'held dog',
  { x: MINNOW[0] + 70, y: MINNOW[1] + 36, active: false },
  puppet('bones', 'bones', { scale: 0.42, angle: -10 }, { animation: 'anim_action_beholded_0' }),
  ...[-38, 58].map(x => picture(`paw ${x}`, pawPicture(animals.cat.fur), square(x, 85, 46))),
);
/**
 * Order is depth: the lantern comes after Boss Oink so that it can sit on his head, and the glow
 * comes before Bones so that it stays behind him.
 */
const front = node(
  'front',
  {},
  restaurant,
  sign,
  oink.node,
  node('eaves', { x: -DOORWAY }, lantern),
  minnow.node,
  glow(bones.node, { width: 200, height: 560 }),
  bones.node,
);

/**
 * Each stage restates its starting point instead of relying on what was played before. The first
 * `after` puts the lantern at `LANDED` again, where `dropLantern` leaves it, and the second stage
 * hides the rope and sets the lantern on his head, so it can also begin without the first. Bones
 * heads the lantern from x 400 up to (220, 330), and from there it drops on Boss Oink.
 */
export default story(vantu_kel_level_story01_30, {
  cast: [minnow, oink, bones],
  own: {
    g1_line: rope,
    g1_light: lantern,
    g1_touchLine: blade,
    g1_touchNode: area,
    g2_heldDog: heldDog,
    stoneAudioClip: soundOf('bonk'),
    cutAudioClip: soundOf('snap'),
  },
  props: [rope],
  front: [heldDog, dumpling],
  imgRight: [rightMark({ y: 260 })],
  stages: {
    '01_30_01': {
      from: 0,
      scene: front,
      there: [
        minnow.at(...MINNOW, GROWN_UP),
        oink.at(...OINK, { ...GROWN_UP, hands: 'spread' }),
        bones.at(160, -490, { size: 0.55, feels: 'amazed' }),
      ],
      before: [
        together(
          oink.says(1194, 'proud', { below: true }),
          inTurn(wait(1.6), oink.hands('point', 'hips'), oink.feels('cross'), bones.feels('cry')),
        ),
        oink.hands('hips'),
        minnow.says(1195, 'sad', { below: true }),
      ],
      asks: '画线切割',
      panel: [area, blade],
      guides: [guideHand('guide rope', { x: -150, y: 375 }, [300, 0])],
      after: [
        moves(lantern, LANDED),
        // the little dog heads it back
        together(bones.does('stand'), bones.feels('cross'), bones.moves({ x: 130, angle: 14 }, 0.25)),
        bones.moves({ x: 215, y: -440, angle: -14 }, 0.12),
        together(
          sound('bonk'),
          bones.moves({ x: 160, y: -490, angle: 0 }, 0.3),
          moves(lantern, { x: DOORWAY + 60, y: 330, angle: 360 }, 0.5, quintOut),
        ),
        moves(lantern, { x: DOORWAY, y: -150, angle: 0 }, 0.35, cubicIn),
        together(sound('bonk'), oink.wears('suit'), wait(0.3)),
        together(oink.does('stand'), oink.hands('spread'), moves(lantern, ON_HIS_HEAD, 0.15)),
        together(minnow.feels('laugh'), bones.does('laugh')),
        oink.says(1196),
      ],
    },
    '01_30_02': {
      from: 8.05,
      scene: front,
      there: [
        hides(rope),
        moves(lantern, ON_HIS_HEAD),
        minnow.at(...MINNOW, KNEELING),
        oink.at(...OINK, { ...GROWN_UP, skin: 'suit', hands: 'water' }),
        bones.at(...BONES, { size: 0.55, feels: 'happy' }),
      ],
      before: [together(minnow.says(OVER_HERE, 'happy', { below: true }), bones.does('cheer', 1.2))],
      asks: '拖动动物',
      isRiddle: true,
      guides: [guideHand('guide dog', { x: BONES[0], y: -320 }, [MINNOW[0] - BONES[0], 30])],
      after: [
        moves(lantern, { y: -250, scale: 0.85 }, 0.15),
        together(hides(lantern), oink.wears('inLantern'), sound('bonk'), oink.hands('hips')),
        together(oink.says(1198, 'amazed'), inTurn(wait(0.6), oink.turnsTo('left'), wait(0.5), oink.turnsTo('right'))),
        together(
          minnow.says(1199, 'laugh'),
          moves(dumpling, { scale: 1 }, 0.3, backOut),
          inTurn(
            wait(0.9),
            together(oink.feels('laugh'), oink.hands('point', 'hips')),
            moves(sign, { scaleX: 0 }, 0.15),
            together(hides(noDogs), shows(dogsWelcome), sound('clap')),
            moves(sign, { scaleX: 1 }, 0.25, backOut),
          ),
        ),
      ],
    },
  },
});

/**
 * The swipe follows the guide hand's path, from x -150 to 150 at y 375, straight across the rope
 * at (0, 380).
 */
export const solve = {
  1: [swipe([-150, 375], { by: [300, 0] })],
  2: [drag('role3', { to: pointOn('role1', 0, 214) })],
};
