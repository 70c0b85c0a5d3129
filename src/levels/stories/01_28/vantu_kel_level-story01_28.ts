/*
 * Plays a story in three stages: tap four ants, drag a jammy coat from Bun to Minnow, scrub it on
 * a washboard. The class holds the three games, and the nodes below it are built once and reach it
 * through `own`. In each stage the script sets out the actors and lets them talk, the matching
 * `initEventGame` method then takes the touches, and `winWithMark` ends the game before the
 * `after` scenes. Each stage names in `there` what it needs on show, such as the footprints left
 * from the first.
 */
import {
  audio,
  backOut,
  cubicIn,
  instantiate,
  type Node,
  NodePool,
  needs,
  node,
  type Prefab,
  particles,
  pics,
  picture,
  type Sound,
  shape,
  smooth,
  sound as soundFile,
} from '#engine';
import { follow } from '#gestures';
import { rightMark } from '#level';
import { glow, guideHand, square } from '#scenery';
import { drag, field, fieldIs, wait as pause, pointOn, repeatUntil, rub, tap } from '#solving';
import {
  card,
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
import { Cockroach2 } from '#targets';
import { Daub, puffs, wipeLayer } from '#wipe';
import { ant, partyGuest } from './ants';
import {
  BRISTLES,
  brush,
  closeUp,
  coat,
  footprints,
  garden,
  JAM,
  jammyCoat,
  pat,
  STAINED,
  stains,
  washboard,
} from './garden';

/**
 * Used by the loop that makes the ants, by the winning test and by the solver, which must agree.
 */
const ANTS = 4;
/** From Minnow's feet to her paws. */
const PAWS = 200;
/**
 * How near to her paws the finger must be for the coat to count as handed over.
 */
const NEAR = 170;
const BRUSH_RADIUS = 80;
/**
 * A fifth of the stains may be left when the washing ends.
 */
const CLEAN_SHARE = 0.8;
const STILL_BUTTERY = 1184;
const WASH_FIRST = 1325;
const HIS_MEALS = 1327;

/** Why is Bun so tickly? He is covered in jam, and word has got round. */
export class vantu_kel_level_story01_28 extends vantu_kel_level_storytemp {
  GameUI01_28_01!: Node;
  cockroach!: Prefab;
  enemyRoot!: Node;
  killAudioClip!: Sound;
  GameUI01_28_02!: Node;
  g2_clothes!: Node;
  /** The coat in Minnow's paws. */
  heldCoat!: Node;
  GameUI01_28_03!: Node;
  g3_item!: Node;
  g3_daub = needs(Daub);
  killNum = 0;
  private readonly pool = new NodePool();

  /**
   * The daub exists through the first two stages as well, where there is nothing to wipe, so
   * drawing starts switched off.
   */
  override onLoad() {
    super.onLoad();
    this.g3_daub.canDraw = false;
  }

  /**
   * Makes a new ant only when the pool has none to give.
   */
  getEnemyNode() {
    return this.pool.take() ?? instantiate(this.cockroach);
  }

  /**
   * Clears the ants and the count first, so that the game can start over. With an old count of 4
   * the next tap would make 5, and the test for exactly `ANTS` would never be met.
   */
  initEventGame01_28_01() {
    this.enemyRoot.destroyChildren();
    this.killNum = 0;
    for (let i = 0; i < ANTS; i++) {
      const ant = this.enemyRoot.addChild(this.getEnemyNode()).get(Cockroach2)!;
      ant.moveInRectRand();
      this.onTap(ant.node, () => {
        ant.hit();
        audio.effect(this.killAudioClip);
        // Counts before comparing, so the fourth tap wins, and by equality, so that a later tap
        // could not win again.
        if (++this.killNum === ANTS) this.winWithMark();
      });
    }
  }

  /**
   * The drop is judged by the finger, not by the coat's middle. Level with Minnow's paws, a finger
   * 130 to the side is near enough, while one at 190 is not and gets her remark instead. On
   * arrival a second coat, inactive until then, appears in her paws as her hands change to the
   * holding pose.
   */
  initEventGame01_28_02() {
    const { storyGame } = this;
    const [minnow, bun] = storyGame.roles as [Node, Node];
    this.takeOff(bun, this.g2_clothes, {
      skins: ['dirty', 'topless'],
      isThere: touch => this.fingerFrom(minnow, PAWS, touch) < NEAR,
      missed: () => storyGame.say(WASH_FIRST, minnow),
      arrived: () => {
        this.heldCoat.active = true;
        storyGame.runAnim('role1', 'anim_hand_holdcloth01_101', '_fade0-0');
        this.winWithMark();
      },
    });
  }

  /**
   * Two things hang on the brush: it follows the finger, and the stains are wiped at `BRISTLES`
   * from it, so the foam does the cleaning and not the handle.
   */
  initEventGame01_28_03() {
    const { g3_daub: stains, g3_item: brush } = this;
    this.wipe(stains, CLEAN_SHARE, () => this.finishWashing(), { radius: BRUSH_RADIUS, offset: BRISTLES });
    this.touch(brush, { move: touch => follow(brush, touch) });
    this.remark(this.storyGame.roles[1]!, HIS_MEALS);
  }

  /**
   * The brush stops listening before it is hidden, so a finger still down cannot go on moving it.
   */
  private finishWashing() {
    const { storyGame, g3_item: brush } = this;
    this.stopListening(brush);
    brush.active = false;
    storyGame.say(STILL_BUTTERY, storyGame.roles[0]!);
    this.winWithMark();
  }
}

/**
 * These are the script's actors. Inside the class the same names stand for the nodes in
 * `storyGame.roles`, in this order.
 */
const [minnow, bun] = cast('minnow', 'bun');

/**
 * The y on which the actors' feet stand.
 */
const FLOOR = -400;
const enemyRoot = node('ants', { width: 560, height: 640 });
/**
 * The group stands where Bun does in the first stage, so each place is measured from his feet: y
 * 478 is on top of his head. Move him there and this x must follow.
 */
const guests = node(
  'guests',
  { x: 190, y: FLOOR, active: false },
  partyGuest('on his head', { y: 478, scaleX: -0.8, scaleY: 0.8 }),
  partyGuest('on his shoulder', { x: -112, y: 262, scale: 0.7, angle: 25 }),
  partyGuest('on his pocket', { x: 30, y: 130, scaleX: -0.7, scaleY: 0.7 }),
  partyGuest('at his feet', { x: -140, y: -10, scale: 0.8 }),
);
/**
 * The side view looks to the right, so a scaleX of -1 turns the ants left, the way they march.
 * They stand at x 0, 140, 280 and 420, and the last one later turns back to wave.
 */
const dancers = pics('blueberries', 'honey-pot', 'blueberries', 'party-popper').map((load, i) =>
  partyGuest(`ant ${i}`, { x: i * 140, scaleX: -1 }, load),
);
/**
 * Walks as one node from x 150 to -330 in 2.4 seconds. The prints appear every 0.22 seconds, the
 * last at 2.42, just as the walk ends.
 */
const conga = node('conga', { x: 150, y: -455, active: false }, ...dancers);

/**
 * The size fits the scaled drawing: 420 by 360 at 0.62 gives about 260 by 223.
 */
const draggedCoat = jammyCoat('dragged coat', { width: 260, height: 220 });
const heldCoat = jammyCoat('held coat', { x: -190, y: -205 });
const puddle = shape('puddle', { x: -10, y: -425, width: 170, height: 40, scale: 0 }, { form: 'circle', fill: JAM });
/**
 * With the shift of -10 the drips fall at x -60, 30, -10 and -40, all within the puddle, which
 * spans -95 to 75.
 */
const drips = [-50, 40, 0, -30].map((x, i) =>
  shape(`drip ${i}`, { x: x - 10, y: -310, width: 20, height: 30, active: false }, { form: 'circle', fill: JAM }),
);

/**
 * One place for clean coat, stains and sparkle. If coat and stains came apart, wiping would bare
 * the wrong spot.
 */
const ON_BOARD = { y: -190 };
const daub = wipeLayer(
  'daub',
  stains(),
  { offsetNode: brush, touchNode: brush, outline: STAINED, sheds: puffs('#FFFFFF') },
  ON_BOARD,
);
/**
 * The daub comes after the coat and so lies over it.
 */
const washing = node('washing', { active: false }, coat('clean coat', ON_BOARD), daub);
const sparkle = particles('sparkle', 'stars', { ...ON_BOARD, active: false });
const bread = picture('bread', 'bread', { ...square(-125, -205, 170), scale: 0 });
/**
 * The slices set off after 0.3, 0.8 and 1.3 seconds. They land at (-141, -225), (-125, -193) and
 * (-109, -161), a leaning pile on the bread at (-125, -205).
 */
const butter = ['first', 'second', 'third'].map(pat);
/** It slides out of his sleeve, and Minnow has bread. */
const hisButter = butter.map((slice, i) =>
  inTurn(
    moves(slice, { x: 95, y: -185 }),
    wait(0.3 + i * 0.5),
    moves(slice, { scale: 1, x: 40, y: -165 }, 0.2),
    moves(slice, { x: -50, y: -60, angle: 90 }, 0.2, smooth),
    moves(slice, { x: i * 16 - 141, y: i * 32 - 225, angle: 180 }, 0.2),
    sound('bubble'),
  ),
);

/**
 * The order in `front` is the order of the layers: washboard, then washing, then brush, so the
 * brush passes over the coat.
 */
export default story(vantu_kel_level_story01_28, {
  cast: [minnow, bun],
  own: {
    cockroach: ant,
    enemyRoot,
    killAudioClip: soundFile('pop'),
    g2_clothes: draggedCoat,
    heldCoat,
    g3_item: brush,
    g3_daub: daub,
  },
  props: [...footprints, puddle],
  front: [
    guests,
    conga,
    ...drips,
    heldCoat,
    glow(draggedCoat),
    draggedCoat,
    washboard,
    washing,
    brush,
    sparkle,
    bread,
    ...butter,
  ],
  imgRight: [rightMark({ x: 275, y: 290 })],
  stages: {
    '01_28_01': {
      from: 0,
      scene: garden,
      there: [minnow.at(-190), bun.at(190, FLOOR, { skin: 'dirty', does: 'laugh' })],
      before: [
        together(bun.says(1180, 'laugh'), inTurn(wait(1.2), sound('bubble'), shows(guests), minnow.feels('surprise'))),
        together(minnow.hands('point', 'stand'), bun.does('stand'), bun.feels('afraid')),
        minnow.says(1181, 'surprise'),
        hides(guests),
      ],
      asks: '点击动物',
      panel: [card({ y: -40, width: 720, height: 810 }, closeUp, enemyRoot)],
      after: [
        together(minnow.hands('stand'), bun.feels('blush'), shows(conga), sound('music')),
        together(
          moves(conga, { x: -330 }, 2.4),
          ...footprints.map((print, i) => inTurn(wait(i * 0.22), shows(print))),
          inTurn(wait(1.2), minnow.feels('idea')),
        ),
        together(moves(dancers.at(-1)!, { x: 500, scaleX: 1 }, 0.2), bun.hands('wave', 'stand')),
        together(voice(1359, dancers.at(-1), { below: true }), inTurn(wait(0.8), minnow.feels('bored'))),
      ],
    },
    '01_28_02': {
      from: 8.01,
      scene: garden,
      there: [shows(...footprints), minnow.at(-190), bun.at(220, FLOOR, { skin: 'dirty', feels: 'blush' })],
      before: [minnow.says(1182, 'happy'), minnow.hands('holdbox1')],
      asks: '拖动衣服',
      isRiddle: true,
      guides: [guideHand('guide', { x: 220, y: -200 }, [-410, 0])],
      after: [
        together(
          moves(heldCoat, { x: -10 }, 0.25),
          minnow.hands('point', 'cheeks'),
          minnow.feels('sick'),
          bun.feels('sweat'),
        ),
        together(
          minnow.says(1326, 'sick'),
          moves(puddle, { scale: 1 }, 2.4),
          ...drips.map((drip, i) =>
            inTurn(wait(i * 0.55), shows(drip), moves(drip, { y: -420 }, 0.4, cubicIn), sound('bubble'), hides(drip)),
          ),
        ),
      ],
    },
    '01_28_03': {
      from: 13.01,
      scene: garden,
      there: [shows(washboard, washing, brush), minnow.at(-245, -345), bun.at(245, -345, { skin: 'topless' })],
      before: [sound('bath'), together(minnow.says(1183, 'think'), inTurn(wait(1.5), bun.feels('whistle')))],
      asks: '滑动擦除',
      guides: [guideHand('guide', { x: 290, y: -365 }, [-260, 180])],
      after: [
        together(
          shows(sparkle),
          bun.hands('spread'),
          ...[washboard, washing].map(thing => moves(thing, { y: -1500 }, 0.5, cubicIn)),
        ),
        together(minnow.hands('holdthing', 'hips'), minnow.feels('yum'), moves(bread, { scale: 1 }, 0.2, backOut)),
        together(bun.says(1185, 'blush'), ...hisButter),
      ],
    },
  },
});

/**
 * The keys are stage numbers. The coat is let go 230 above Minnow's feet, only 30 from her paws.
 * The brush's tip is counted from its middle: with an anchor of 0.55 on a width of 270, the foam's
 * -60 becomes about -46.
 */
export const solve = {
  // a tapped ant goes behind the others, so the last one is always running
  1: [repeatUntil(fieldIs('killNum', ANTS), tap(field('enemyRoot.children.3')), pause(0.2))],
  2: [drag('role2', { to: pointOn('role1', 0, 230) })],
  3: [rub('daub', { with: 'brush', tip: [-46, 10], gap: 60 })],
};
/**
 * Leaves the coat about 290 short of Minnow, well outside `NEAR`.
 */
export const wrong = { 2: [drag('role2', { by: [-120, 0] })] };
