/*
 * Plays a five-stage puzzle in a theatre, in which Bun is turned into an emperor. The constants
 * build one shared scene, and the closing `story` call hands its nodes to the class and scripts
 * what happens before and after each stage. One `initEventGame` method per stage wires the drags
 * or taps, judges them, and ends in a win or a refusal. Since the stages share their nodes,
 * parents and zIndex values changed along the way have to be put right again, which is the work of
 * `putBunBehindOthers`.
 */
import {
  audio,
  backOut,
  cubicIn,
  Mask,
  type Node,
  node,
  part,
  particles,
  pics,
  picture,
  point,
  quintOut,
  type Sound,
  shape,
  smooth,
  sound as soundFile,
  type Touch,
  tween,
} from '#engine';
import { standsIn } from '#gestures';
import { rightMark, sayWhy, wrongMark } from '#level';
import { cream, glow, guideHand, ink, square, sun, white } from '#scenery';
import { drag, tap } from '#solving';
import {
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
  apron,
  audience,
  backcloth,
  bin,
  binMouth,
  cross,
  curtains,
  dough,
  knitting,
  list,
  listSheet,
  listTail,
  listTicks,
  moon,
  NEEDLE_TIP,
  needlePicture,
  noNeedles,
  peel,
  pelmet,
  plainNeedle,
  promptBox,
  prompter,
  rattle,
  robeButton,
  script,
  seats,
  spool,
  spotlight,
  throne,
  tornSpot,
} from './playhouse';

/**
 * A drop counts when its distance is strictly below these. For the bin it is the finger that is
 * measured, for the other two the position of the dragged figure. Level with the cross, the 200
 * around a point 90 higher leaves the root of 200² − 90², about 178 px, to either side.
 */
const NEAR = { bin: 150, cross: 200, promptBox: 100 };
/** Bun is measured against a point above the cross, which leaves him 178 px to each side. */
const ABOVE_CROSS = { x: 0, y: 90 };
/**
 * How far the peel falls below the origin of the bin's mouth before the win is marked.
 */
const BIN_DEPTH = 100;
/**
 * Out of 255: a frame is pale but still visible until it is tapped.
 */
const UNCHOSEN_OPACITY = 100;
/** The needle's places in its mask. */
const STITCH = { rest: { x: 90, y: -46 }, out: { x: 100, y: -16 }, in: { x: 80, y: -76 }, seconds: 0.03, count: 10 };

/** The town theatre needs an emperor. Bun only came to bring the sandwiches. */
export class vantu_kel_level_story01_26 extends vantu_kel_level_storytemp {
  GameUI01_26_01!: Node;
  /**
   * Holds just the peel. `resetView` and the first stage both take it from index 0.
   */
  g1_items!: Node[];
  /**
   * The mouth of the bin. Its origin is where the fall of the peel begins.
   */
  g1_rubbishLayer!: Node;
  GameUI01_26_02!: Node;
  /**
   * The cross on the boards. It must share Bun's parent, because the two positions are compared
   * and copied without conversion.
   */
  g2_role1EposNode!: Node;
  GameUI01_26_03!: Node;
  /**
   * An empty node that marks where Minnow has to be let go. She herself is then replaced by
   * `prompter`.
   */
  g3_role0EposNode!: Node;
  /** Minnow's head, peeping out of the box. */
  prompter!: Node;
  GameUI01_26_04!: Node;
  /**
   * The frames in the tray, in the order of `offered`. Index 0 is the right answer, and the other
   * indices look up their `why` there.
   */
  g4_items!: Node[];
  flyingButton!: Node;
  script!: Node;
  noNeedles!: Node;
  GameUI01_26_05!: Node;
  g5_needle!: Node;
  /**
   * A child of the needle, so it follows every drag and turn and shows where the point is.
   */
  g5_headPoint!: Node;
  g5_endArea!: Node;
  /**
   * Clips the needle while it sews, so that its lower part vanishes into the cloth.
   */
  g5_needleMask!: Node;
  /** Holds everybody but Bun. */
  roleLayer!: Node;
  /**
   * Stage front, stalls and costume, in that order. `stitch` relies on the costume being at index
   * 2.
   */
  layers!: Node[];
  xiuAudioClip!: Sound;

  /**
   * Roles are indexed from 0 in the order of `cast`, while animation names count from 1:
   * `roles[1]` and 'role2' are both Bun.
   */
  private get bun() {
    return this.storyGame.roles[1]!;
  }

  /**
   * Lifts the three scenery layers over the figures, which use zIndex 1 and 2 once Bun has gone
   * behind the others.
   */
  override onLoad() {
    super.onLoad();
    for (const layer of this.layers) layer.zIndex = 3;
  }

  /**
   * Restores what earlier stages leave behind when the view is set up for any step. The peel is
   * there up to step 1 and gone afterwards. Bun goes behind the others from step 3 on, since at
   * step 2 the player still has to drag him there.
   */
  override resetView() {
    const { step } = this.storyGame;
    this.g1_items[0]!.active = step <= 1;
    if (step > 2) this.putBunBehindOthers();
  }

  /**
   * The finger's place is converted into the space of the bin's mouth, so the length of that
   * vector is its distance from the mouth, however the peel was grabbed.
   */
  initEventGame01_26_01() {
    const peel = this.g1_items[0]!;
    const bin = this.g1_rubbishLayer;
    this.bring(peel, {
      isThere: touch => point.length(bin.fromWorld(touch.point)) < NEAR.bin,
      arrived: () => {
        // The win is decided before the fall and marked after it, because the tween takes another
        // 0.2 seconds.
        this.decideWin();
        // The new parent comes first, as the position set next is meant in the bin's space. The
        // peel then starts at the mouth and sinks to y −100.
        peel.moveTo(bin);
        peel.position = { x: 0, y: 0 };
        tween(peel)
          .to(0.2, { y: -BIN_DEPTH })
          .call(() => this.winWithMark());
      },
      missed: () => this.storyGame.say(1163, this.storyGame.roles[0]!),
    });
  }

  /**
   * Bun slides sideways only: the lower and upper limits of y are both his present height. A miss
   * makes Radish repeat the line that opened the stage.
   */
  initEventGame01_26_02() {
    const { bun, g2_role1EposNode: cross } = this;
    this.bring(bun, {
      y: [bun.y, bun.y],
      isThere: () => point.distance(bun.position, point.add(cross.position, ABOVE_CROSS)) < NEAR.cross,
      arrived: () => {
        // He is judged against the raised point but placed on the cross itself, so a drop near the
        // edge of the range still ends on the exact spot.
        bun.position = cross.position;
        // Later stages expect him below the role layer, and `resetView` does the same when one of
        // them is entered directly.
        this.putBunBehindOthers();
        this.winWithMark();
      },
      missed: () => this.storyGame.say(1164, this.storyGame.roles[2]!),
    });
  }

  /**
   * Minnow starts at (−220, −335) and the hiding place is at (230, −335). The limits let her go 50
   * below that place and as high as the player likes, but sideways only from −300 to 290, which
   * keeps the box within reach. The comparison needs the role layer to stay at the theatre's
   * origin.
   */
  initEventGame01_26_03() {
    const minnow = this.storyGame.roles[0]!;
    const promptBox = this.g3_role0EposNode;
    this.remark(this.bun, 1358);
    this.bring(minnow, {
      // her feet are judged: in the box they find a floor, wherever the player holds her
      y: [promptBox.y - 50, Number.POSITIVE_INFINITY],
      x: [-300, 290],
      isThere: () => point.distance(minnow.position, promptBox.position) < NEAR.promptBox,
      arrived: () => {
        // The whole figure gives way to the head in the box. Both lines are needed, or she would
        // be seen twice or not at all.
        minnow.active = false;
        this.prompter.active = true;
        this.winWithMark();
      },
    });
  }

  /**
   * Wires remarks for the figures and props first, then the choice of a tool. Things that are not
   * in the tray can be asked about without ending the choice.
   */
  initEventGame01_26_04() {
    this.remark(this.bun, 1438, this.bun, { below: true });
    for (const thing of [this.storyGame.roles[2]!, this.noNeedles]) {
      this.remark(thing, 1169, this.storyGame.roles[2], { below: true });
    }
    this.remark(this.flyingButton, 1439, this.storyGame.roles[2], { below: true });
    this.remark(this.prompter, 1479);
    this.remark(this.script, 1480, this.prompter);
    for (const [i, item] of this.g4_items.entries()) {
      // Set here and not on the nodes, so the frames turn pale again whenever the stage is wired
      // anew after a wrong choice.
      item.opacity = UNCHOSEN_OPACITY;
      this.onTap(item, touch => {
        item.opacity = 255;
        // Every frame stops listening before the answer is handled, so a second tap cannot start
        // another win or refusal.
        this.stopListening(...this.g4_items);
        // The first entry of `offered` has no `why`, so the test for 0 must come before the
        // lookup. Reordering the list would change which tool wins.
        i === 0 ? this.winWithMark() : this.refuseTool(touch, offered[i]!.why!);
      });
    }
  }

  /**
   * The needle's point is judged, not its middle or the finger: the drop counts when
   * `g5_headPoint` stands in `g5_endArea`.
   */
  initEventGame01_26_05() {
    const isThere = () => standsIn(this.g5_headPoint, this.g5_endArea);
    this.bring(this.g5_needle, {
      home: false,
      front: true,
      isThere,
      arrived: () => this.stitch(),
      missed: () => this.storyGame.say(1320, this.storyGame.roles[0]!),
    });
  }

  /**
   * Gives the order from back to front as Bun 1, the role layer 2 and the scenery layers 3 from
   * `onLoad`. Changing one of these numbers means checking the other two.
   */
  private putBunBehindOthers() {
    this.bun.zIndex = 1;
    this.roleLayer.zIndex = 2;
  }

  /**
   * Bun trembles and Radish shakes his head while the stage is replayed. The reason for the
   * refusal goes to the second mark in `imgWrongs`, the one built without a place of its own.
   */
  private refuseTool(touch: Touch, why: string) {
    const { storyGame } = this;
    storyGame.runAnim('role2', 'anim_action_tremble_104', 'anim_face_afraid_104');
    storyGame.runAnim('role3', 'anim_action_shakeHead_103', 'anim_face_cross_103');
    this.replayStage(touch, 1);
    sayWhy(storyGame.imgWrongs![1]!, why);
  }

  /**
   * Sews the button on and then dresses Bun in the whole robe. He changes parents for the sewing
   * and must be back on the boards before the win is marked, since the script that follows moves
   * him there.
   */
  private async stitch() {
    const { bun, g5_needle: needle, storyGame } = this;
    const { rest, seconds } = STITCH;
    // Remembered before the move, because `moveTo` gives Bun another parent.
    const boards = bun.parent!;
    this.decideWin();
    // Puts Bun among the costume's pieces. With zIndex −1 he is drawn beneath the button and the
    // needle instead of covering them.
    bun.moveTo(this.layers[2]!);
    bun.zIndex = -1;
    storyGame.runAnim('role2', 'anim_face_laugh_104');
    // Makes the needle a child of the mask, so the places in `STITCH` are measured from the mask's
    // middle and the mask can clip it.
    needle.moveTo(this.g5_needleMask);
    needle.position = rest;
    const stitches = tween(needle);
    // Each stitch goes out, back to rest, into the cloth and back to rest, so the next one starts
    // where the last ended. Four moves of 0.03 seconds make 0.12, and ten stitches last 1.2
    // seconds. The swish sounds when the needle is deepest.
    for (let i = 0; i < STITCH.count; i++) {
      stitches
        .to(seconds, STITCH.out)
        .to(seconds, rest)
        .to(seconds, STITCH.in)
        .call(() => audio.effect(this.xiuAudioClip))
        .to(seconds, rest);
    }
    await stitches.done();
    // the clip finds its speakers by their paths
    bun.moveTo(boards);
    // Needed again, because the sewing left his zIndex at −1.
    this.putBunBehindOthers();
    storyGame.setSkin('role2', 'emperor');
    needle.active = false;
    this.winWithMark(1);
  }
}

/**
 * This order fixes the indices in `roles` and the numbers in 'role1' to 'role3'. It has to match
 * the `cast` list below.
 */
const [minnow, bun, radish] = cast('minnow', 'bun', 'radish');

/**
 * The y on which the figures' feet stand in the first stages.
 */
const BOARDS = -300;
const small = { size: 0.85 };
const emperor = { ...small, skin: 'emperor', looks: 'right' } as const;
/**
 * Spread from `emperor`, so size and direction stay the same and only the skin differs once the
 * button is off.
 */
const unbuttoned = { ...emperor, skin: 'emperorUnbuttoned' } as const;
const director = { ...small, skin: 'director' } as const;

/**
 * At the height where Minnow starts the third stage, so a level drag of 450 brings her exactly
 * here.
 */
const hidingPlace = node('hiding place', { x: 230, y: -335 });
const sandwich = picture('sandwich', 'sandwich', { ...square(-55, -125, 120), active: false });
const flyingButton = robeButton('flying button', { ...square(0, -136, 140), scale: 0.6 });
/**
 * Drawn from the same picture as the tool in the tray and the needle of the last stage. It starts
 * at scale 0 so that it can grow out of the button.
 */
const sword = picture('sword', needlePicture, { x: 98, y: -186, angle: 288, scale: 0, active: false });
/** In Minnow's paw, with the point up. */
const RAISED = { x: 70, y: -108 };
const glint = particles('glint', 'stars', { x: -20, y: -186, active: false });

/**
 * The sewing is built around this point. The mask's middle is 106 above it, half of the mask's
 * height of 212, so the lower edge lies at −138, level with the middle of the button.
 */
const BUTTON = { x: 0, y: -138 };
const looseButton = robeButton('loose button', BUTTON);
/** The tip is in it wherever the needle lies across the button. */
const endArea = node('button area', { x: -15, y: -195, width: 220, height: 290 });
/**
 * Placed in the needle's own space and passed to it as a child just below. The area it has to
 * reach spans x −125 to 95 and y −340 to −50.
 */
const tip = node('tip', NEEDLE_TIP);
const needle = picture('needle', needlePicture, { x: -175, y: -90, width: 140, height: 190, active: false }, tip);
/** Its lower edge runs through the button, so that the tip goes into the cloth. */
const needleMask = node('needle mask', { x: BUTTON.x - 70, y: BUTTON.y + 106, width: 400, height: 212 }, part(Mask));

/** Only one sews and still suits an emperor: a sword with a needle's eye. */
const offered = [
  { name: 'threaded sword', x: 0, icon: [picture('blade', needlePicture, { x: 4 })] },
  {
    name: 'needle and thread',
    x: -215,
    why: '针线！观众全看见了！',
    icon: [picture('spool', spool, { x: 36, y: -34 }), picture('pin', plainNeedle, { x: -22, scale: 0.9 })],
  },
  { name: 'knitting', x: 215, why: '他是皇帝，不是围巾！', icon: [picture('wool', knitting, {})] },
];
/** The frames around what is offered. They are pale until it is chosen. */
const tools = offered.map(({ name, x }) =>
  node(name, square(x, 0, 190), shape('frame', square(0, 0, 166), { line: sun, lineWidth: 14, radius: 24 })),
);
/**
 * The frames come after the plates and are separate nodes at the same x, so making a frame pale
 * leaves the plate and its icon at full strength. The screen order follows x, not the list: the
 * right tool is in the middle.
 */
const tray = shape(
  'tray',
  { y: 305, width: 680, height: 216 },
  { fill: cream, line: ink, radius: 40 },
  ...offered.map(({ x, icon }) => shape('plate', square(x, 0, 186), { fill: white, line: ink, radius: 32 }, ...icon)),
  ...tools,
);

/**
 * Five loaves take the three pictures in turn: bread, baguette, croissant, bread, baguette. The x
 * values are where they land, shuffled so that they fly to alternating places.
 */
const loaves = [-300, 150, -150, 300, 0].map((x, i) => ({
  x,
  loaf: picture(`loaf ${i}`, pics('bread', 'baguette-bread', 'croissant')[i % 3]!, {
    ...square(0, -100, 130),
    active: false,
  }),
}));
/**
 * Loaf i waits 0.9 + 0.4 × i seconds, so the last starts at 2.5. The sideways flight of 0.9
 * seconds equals the rise of 0.35 plus the fall of 0.55, so both end together. Odd ones land 25
 * lower, at −450, and loaves going right turn the other way.
 */
const breadForAll = loaves.map(({ x, loaf }, i) =>
  inTurn(
    wait(0.9 + i * 0.4),
    shows(loaf),
    together(
      moves(loaf, { x, angle: x > 0 ? -360 : 360 }, 0.9),
      inTurn(moves(loaf, { y: 130 }, 0.35, quintOut), moves(loaf, { y: -425 - (i % 2) * 25 }, 0.55, cubicIn)),
    ),
  ),
);

/**
 * Bun is left out on purpose of the drawing order: as a sibling of this layer he can be put behind
 * it with a single zIndex.
 */
const roleLayer = node('roles', {}, glow(minnow.node), minnow.node, radish.node);
const layers = [
  node('stage front', {}, bin, list, sandwich, glow(peel), peel, ...curtains, pelmet, apron, promptBox),
  node('stalls', {}, audience, seats, ...loaves.map(({ loaf }) => loaf)),
  node(
    'costume',
    {},
    rattle,
    tornSpot,
    flyingButton,
    looseButton,
    endArea,
    needleMask,
    glow(needle),
    needle,
    sword,
    glint,
  ),
];
/**
 * The cross, the hiding place, Bun and the role layer are direct children here, which lets the
 * class compare their positions as they are.
 */
const theatre = node(
  'theatre',
  {},
  backcloth,
  moon,
  noNeedles,
  throne,
  spotlight,
  cross,
  hidingPlace,
  glow(bun.node),
  bun.node,
  roleLayer,
  ...layers,
);

/** With every knock the moon comes down a little. */
const kneesKnock = Array.from({ length: 6 }, (_, i) =>
  inTurn(sound('knock'), moves(moon, { y: 508 - i * 12 }, 0.15, backOut), wait(0.25)),
);
/**
 * The dough at full size. The third stage lets it rise to this, and the fourth sets it at once.
 */
const RISEN = { scale: 1 };
/**
 * Shared by the third and fourth stages, which both begin with the audience in place.
 */
const fullHouse = shows(audience, promptBox, spotlight);
/**
 * The first half goes to −x and the second to x. Without `seconds` they are simply put there, as
 * at 446 before the third stage draws them apart to 1300.
 */
const drawCurtains = (x: number, seconds = 0) =>
  together(...curtains.map((half, i) => moves(half, { x: i ? x : -x }, seconds, smooth)));

/**
 * The keys in `own` are the class's field names, so a renamed field must be renamed here too. Each
 * stage lists in `there` what it needs on the scene, including what an earlier stage has shown,
 * such as the flying button and the prompter in the fourth, so that it can also be entered on its
 * own.
 */
export default story(vantu_kel_level_story01_26, {
  cast: [minnow, bun, radish],
  own: {
    g1_items: [peel],
    g1_rubbishLayer: binMouth,
    g2_role1EposNode: cross,
    g3_role0EposNode: hidingPlace,
    prompter,
    g4_items: tools,
    flyingButton,
    script,
    noNeedles,
    g5_needle: needle,
    g5_headPoint: tip,
    g5_endArea: endArea,
    g5_needleMask: needleMask,
    roleLayer,
    layers,
    xiuAudioClip: soundFile('swish'),
  },
  imgRight: [rightMark({ y: 300 }), rightMark({ x: -215, y: 300 })],
  imgWrongs: [wrongMark({ x: -20, y: -186 }), wrongMark()],
  stages: {
    '01_26_01': {
      from: 0,
      scene: theatre,
      there: [
        shows(bin, sandwich),
        minnow.at(-260, BOARDS, small),
        bun.at(-55, BOARDS, { ...small, hands: 'hold' }),
        radish.at(165, BOARDS, director),
      ],
      before: [
        together(
          radish.says(1161, 'happy'),
          inTurn(wait(1.6), radish.hands('point', 'stand'), sound('clap'), bun.wears('emperor'), bun.feels('surprise')),
        ),
        radish.hands('stand'),
        bun.says(1162, 'sweat'),
      ],
      aside: minnow.says(1163, 'surprise'),
      asks: '拖动物件',
      guides: [guideHand('guide', { x: -60, y: -385 }, [330, 130])],
      after: [
        together(shows(list), radish.hands('hold'), radish.feels('happy'), minnow.feels('happy'), bun.feels('happy')),
        wait(0.5),
        together(shows(listTicks[0]!), sound('bubble')),
        wait(0.5),
        together(moves(listSheet, { scaleY: 1 }, 0.35, cubicIn), sound('rip')),
        together(minnow.feels('surprise'), bun.feels('afraid'), moves(listTail, { scaleX: 1 }, 1.3)),
        // the next thing to clear away is what he holds
        together(bun.hands('eat', 'hips'), bun.feels('yum'), hides(sandwich), sound('munching'), wait(0.5)),
        together(bun.hands('cheeks'), bun.feels('chew'), minnow.feels('bored')),
        together(shows(listTicks[1]!), sound('bubble'), wait(1.2)),
      ],
    },
    '01_26_02': {
      from: 15.51,
      scene: theatre,
      there: [shows(cross), bun.at(-260, BOARDS, { ...emperor, feels: 'sweat' }), radish.at(245, BOARDS, director)],
      before: [radish.hands('point', 'hips'), radish.says(1164, 'cross')],
      asks: '拖动角色',
      guides: [guideHand('guide', { x: -250, y: -150 }, [250, 0])],
      after: [
        together(shows(spotlight), sound('gasp'), bun.feels('surprise'), radish.hands('stand'), radish.feels('happy')),
        wait(0.5),
        together(bun.does('totter'), bun.feels('afraid'), shows(rattle)),
        together(
          inTurn(...kneesKnock),
          inTurn(wait(0.8), radish.hands('ears'), radish.says(1319, 'cross', { below: true })),
        ),
      ],
    },
    '01_26_03': {
      from: 21.01,
      scene: theatre,
      there: [
        fullHouse,
        drawCurtains(446),
        bun.at(0, BOARDS, { ...emperor, does: 'tremble', feels: 'afraid' }),
        minnow.at(-220, -335, small),
      ],
      before: [
        sound('crowd'),
        together(drawCurtains(1300, 1.8), inTurn(wait(0.9), bun.says(1166, 'sweat'))),
        minnow.says(1165, 'idea'),
      ],
      asks: '拖动角色',
      guides: [guideHand('guide', { x: -220, y: -190 }, [450, -60])],
      isRiddle: true,
      after: [
        together(bun.does('stand'), bun.feels('think')),
        voice(1167, prompter),
        together(
          bun.hands('cheer'),
          bun.says(1168, 'proud'),
          inTurn(wait(1), sound('clap'), moves(dough, RISEN, 0.8, backOut)),
        ),
        together(sound('rip'), bun.wears('emperorUnbuttoned'), bun.feels('surprise'), shows(flyingButton)),
        moves(flyingButton, { x: 140, y: 60, scale: 1.2 }, 0.3, quintOut),
        moves(flyingButton, { x: 50, y: -400, angle: 300, scale: 1.2 }, 0.5, cubicIn),
        together(sound('gasp'), moves(audience, { y: 40 }, 0.4, backOut)),
      ],
    },
    '01_26_04': {
      from: 46.01,
      scene: theatre,
      there: [
        fullHouse,
        shows(prompter, flyingButton, tornSpot, noNeedles),
        moves(flyingButton, { x: 45, y: -405, scale: 1.2 }),
        moves(dough, RISEN),
        bun.at(-20, -350, { ...unbuttoned, feels: 'blush', hands: 'cheeks' }),
        radish.at(-265, -385, { ...director, size: 0.65, hands: 'cheeks' }),
      ],
      before: [sound('gasp'), radish.says(1169, 'afraid', { below: true })],
      asks: '选择道具',
      panel: [tray],
      after: [
        together(hides(prompter), bun.feels('surprise'), bun.hands('stand')),
        minnow.at(215, -420, { size: 0.6, feels: 'proud', looks: 'left' }),
        minnow.hands('point', 'hips'),
        minnow.moves({ y: -400, scaleX: -0.75, scaleY: 0.75 }, 0.15),
        // the button follows the thread home
        moves(flyingButton, { x: 40, y: 0, angle: 180 }, 0.3, quintOut),
        together(moves(flyingButton, { x: -20, y: -186, angle: 360, scale: 0.85 }, 0.3, cubicIn), shows(sword)),
        together(hides(tornSpot), sound('bubble'), moves(sword, { scale: 1.2 }, 0.25, backOut)),
        moves(sword, { ...RAISED, angle: 204 }, 0.3, backOut),
        together(shows(glint), sound('clap'), radish.feels('happy'), radish.hands('clap')),
        bun.says(1481, 'proud'),
      ],
    },
    '01_26_05': {
      from: 49.51,
      scene: theatre,
      there: [
        shows(audience, spotlight, looseButton, needle),
        hides(throne),
        bun.at(0, -340, { ...unbuttoned, size: 1.05 }),
        minnow.at(-265, -320, { size: 0.8, feels: 'proud' }),
        minnow.hands('holdthing', 'hips'),
        radish.at(265, -320, { ...director, size: 0.8, feels: 'sweat' }),
      ],
      before: [bun.says(1170, 'sweat'), sound('clap')],
      aside: radish.says(1171, 'amazed'),
      asks: '拖动物件',
      guides: [guideHand('guide', { x: -175, y: -90 }, [200, 25])],
      after: [
        together(hides(looseButton), bun.hands('cheer'), minnow.does('clap'), minnow.feels('happy')),
        together(
          bun.says(1172, 'proud'),
          ...breadForAll,
          inTurn(
            wait(1.6),
            sound('clap'),
            sound('crowd'),
            radish.does('cheer'),
            moves(audience, { y: 55 }, 0.4, backOut),
          ),
        ),
        wait(0.4),
      ],
    },
  },
});

/**
 * Moves that win each stage. Bun goes from −260 to 0, and Minnow from −220 to 230, right onto the
 * hiding place. The needle is steered by its tip, since that is what is judged.
 */
export const solve = {
  1: [drag('peel', { to: 'bin mouth' })],
  2: [drag('role2', { by: [260, 0] })],
  3: [drag('role1', { by: [450, 0] })],
  4: [tap('threaded sword')],
  5: [drag('needle', { to: 'button area', tip: [NEEDLE_TIP.x, NEEDLE_TIP.y] })],
};
/**
 * Picks a tool with a `why`, which leads through `refuseTool`.
 */
export const wrong = { 4: [tap('needle and thread')] };
