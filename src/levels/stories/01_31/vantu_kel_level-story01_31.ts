/*
 * Runs a two-part story level: a tub of water is carried over a sleeper to wake her, then one of
 * three outfits is chosen for her. The first part can be tried until it succeeds. In the second a
 * choice is final: the right dress wins, and the other two lead to one bad ending whose props and
 * lines depend on `isBride`. The story's steps call back into the class by name for those lines,
 * so the choice must be recorded before the ending starts.
 */
import { bounceOut, ClipPlayer, type Node, node, type Point, particles, picture, point, smooth, tween } from '#engine';
import { follow } from '#gestures';
import { rightMark } from '#level';
import { glow, guideHand, square } from '#scenery';
import { drag, tap } from '#solving';
import {
  call,
  cast,
  hides,
  inTurn,
  moves,
  poseNames,
  SOUNDS,
  shows,
  sound,
  story,
  together,
  vantu_kel_level_storytemp,
  wait,
} from '#story';
import { flowerArch, weddingAisle, weddingLawn } from '../sets/weddingGarden';
import {
  alarm,
  bed,
  blind,
  bowTie,
  dishes,
  downpour,
  duck,
  hedge,
  openWindow,
  outfits,
  PILLOW,
  quilt,
  rail,
  ringingLines,
  sheet,
  snooze,
  tub,
  tubOutline,
  walls,
} from './bedroom';

/** The tub must come nearer than `x` and `y` to the point so far above Minnow. */
const OVER_HER = { above: 150, x: 150, y: 60 };
/** The skin that each outfit gives her. */
const SKINS = ['neiyi1', 'bridesmaid', 'bride'];
/**
 * Index of the mint dress among the outfits, which gives the skin 'bridesmaid'.
 */
const RIGHT_DRESS = 1;

/** Radish and Pokey marry today, and the bridesmaid needs five more minutes. */
export class vantu_kel_level_story01_31 extends vantu_kel_level_storytemp {
  GameUI01_31_01!: Node;
  g1_clock!: Node;
  g1_clockEff!: Node;
  g1_waterVat!: Node;
  /** Shows where the tub must go, also while it is carried. */
  g1_outline!: Node;
  g1_downpour!: Node;
  /** Covers her legs when she has jumped up. */
  g1_sheet!: Node;

  GameUI01_31_02!: Node;
  /**
   * The index is the choice: it also selects the home position and the skin.
   */
  g2_items!: Node[];
  private g2_itemSpos: Point[] = [];
  /**
   * Set by `putOn` and read by `scold` and `sulk`, which get no argument from the story.
   */
  private isBride = false;
  window!: Node;
  blind!: Node;
  /** What the bad ending has for the bride, and for the baker. */
  slice!: Node;
  dishes!: Node;

  override onLoad() {
    super.onLoad();
    // Noted before any dress can be dragged, since these are the places to which they are put
    // back.
    this.g2_itemSpos = this.g2_items.map(item => item.position);
  }

  override resetView() {
    // A view of the second step must not show a ringing clock or the tub, even if the first part
    // has not just been played.
    if (this.storyGame.step > 1) this.setG1ResultState();
  }

  private get minnow() {
    return this.storyGame.roles[0]!;
  }

  // ---- 1: the last resort

  initEventGame01_31_01() {
    const isOverHer = () => {
      // Compares two world positions, each axis for itself. Minnow lies at (-150, -265), so the
      // point is (-150, -115). The tub starts at (190, -420) and is off by (-340, 305), too far on
      // both axes.
      const off = point.sub(this.above(this.minnow, OVER_HER.above), this.g1_waterVat.toWorld());
      return Math.abs(off.x) < OVER_HER.x && Math.abs(off.y) < OVER_HER.y;
    };
    // Switched on here and off again only in `setG1ResultState`, so it stays visible through
    // failed attempts.
    this.g1_outline.active = true;
    this.remark(this.g1_clock, 1336, this.minnow);
    const missed = () => this.storyGame.say(1333, this.storyGame.roles[1]!);
    this.bring(this.g1_waterVat, { isThere: isOverHer, arrived: () => this.pour(), missed });
  }

  /**
   * Shared by `pour` and `resetView`, so that playing the first part and skipping it lead to the
   * same room.
   */
  private setG1ResultState() {
    const ringing = this.g1_clock.get(ClipPlayer)!;
    ringing.time = 0;
    // The clip is drawn at time 0 before it stops. Stopped straight away, the clock could stay
    // tilted or in mid-hop.
    ringing.show();
    ringing.stop();
    this.g1_clockEff.active = this.g1_waterVat.active = this.g1_outline.active = false;
  }

  private pour() {
    const { storyGame, g1_downpour } = this;
    this.decideWin();
    // Takes the carried tub away first, because the downpour brings its own tipped one.
    this.setG1ResultState();
    // The opacity must be set as well: the fade below leaves it at 0, and a second run would show
    // no water.
    Object.assign(g1_downpour, { active: true, opacity: 255 });
    this.g1_sheet.active = true;
    storyGame.playSound(SOUNDS.bath);
    // The same skin that the second stage gives her at its start, so her clothes do not change in
    // between.
    storyGame.setSkin('role1', 'wetHoodie');
    storyGame.runAnim('role1', ...poseNames('water', 101));
    storyGame.runAnim('role2', 'anim_face_sweat_104');
    this.after(1, () => {
      tween(g1_downpour).to(0.2, { opacity: 0 });
      storyGame.runAnim('role1', ...poseNames('water1', 101), '_fade0-0');
      this.winWithMark();
    });
  }

  // ---- 2: what to wear

  initEventGame01_31_02() {
    this.remark(this.window, 1404, this.blind, { below: true });
    for (const [i, dress] of this.g2_items.entries()) {
      // Puts the dresses back on the rail, also one that was thrown or hidden in an earlier try.
      Object.assign(dress, { active: true, position: this.g2_itemSpos[i] });
      // Lifting the finger is enough wherever the dress is, so a plain tap chooses too.
      this.touch(dress, { move: touch => follow(dress, touch), lift: () => this.putOn(i) });
    }
  }

  private async putOn(choice: number) {
    const { storyGame, minnow } = this;
    const dress = this.g2_items[choice]!;
    // Cleared before the first await, so that the game counts as decided while the dress is still
    // flying.
    this.isInGame = false;
    this.stopListening(dress);
    await this.throwTo(minnow, dress);
    this.GameUI01_31_02.active = false;
    storyGame.setSkin('role1', SKINS[choice]!);
    // Must come before `endBadly`, whose steps read it. Whites (0) leave it false and the wedding
    // dress (2) makes it true; both are wrong choices.
    this.isBride = SKINS[choice] === 'bride';
    if (choice !== RIGHT_DRESS) return this.endBadly();
    storyGame.runAnim('role1', 'anim_face_amazed_101', 'anim_hand_spread01_101', 'anim_hand_spread02_101');
    await this.winWithMark();
  }

  /** For the bad ending, as is `sulk`. */
  scold() {
    // Runs while the parent of both props is still hidden. The story shows `leftovers` later, and
    // by then just one is active: the cake for the bride, the dishes for the baker.
    this.slice.active = this.isBride;
    this.dishes.active = !this.isBride;
    this.storyGame.say(this.isBride ? 1334 : 1205, this.storyGame.roles[2]!);
  }

  sulk() {
    this.storyGame.say(this.isBride ? 1206 : 1403, this.minnow, { below: true });
  }
}

/**
 * The class relies on this order: Minnow is role1, Bun role2, and Radish, who scolds, `roles[2]`.
 */
const [minnow, bun, radish, pokey, curly] = cast('minnow', 'bun', 'radish', 'pokey', 'curly');

/**
 * Bun, his bow tie and the blind are inside the window, so the pane clips them and they move along
 * when the second stage shifts it. In this module the name hides the browser's `window`.
 */
const window = openWindow(bun.node, bowTie, blind);
const room = node('room', {}, walls, window, rail, bed);
const garden = node('garden', { active: false }, weddingLawn(), weddingAisle(), flowerArch());
const sparkles = particles('sparkles', 'stars', { x: -130, y: -220, active: false }, { amount: 30, during: 0.6 });
const slice = picture('slice', 'shortcake', square(195, -200, 125));
/**
 * Hidden as a whole, which lets `scold` choose between the two without either being seen yet.
 */
const leftovers = node('leftovers', { active: false }, slice, dishes);
/**
 * Far below the pane's lower edge at -140, so Bun is out of sight until `bunPopsUp` lifts him by
 * 248. Both stages use the pair.
 */
const underTheWindow = bun.at(0, -540, { skin: 'suit', size: 0.7, looks: 'left' });
const bunPopsUp = bun.moves({ y: -292 }, 0.25);
const FAR = { size: 0.7, feels: 'happy' } as const;

/**
 * Later entries in `front` cover earlier ones, so the quilt lies over the sleeper and the tub over
 * its glow. In the second stage the blind is down from the start and goes up as she twirls. The
 * bow tie's 2160 degrees are six full turns. In the bad ending the hedge is set at x 900 and
 * slides in to 520 together with Curly.
 */
export default story(vantu_kel_level_story01_31, {
  cast: [minnow, bun, radish, pokey, curly],
  own: {
    g1_clock: alarm,
    g1_clockEff: ringingLines,
    g1_waterVat: tub,
    g1_downpour: downpour,
    g1_sheet: sheet,
    g1_outline: tubOutline,
    g2_items: outfits,
    window,
    blind,
    slice,
    dishes,
  },
  props: [garden, tubOutline],
  front: [sheet, quilt, ringingLines, alarm, downpour, duck, glow(tub), tub, ...outfits, sparkles, hedge, leftovers],
  imgRight: [rightMark({ x: 170, y: -330 })],
  stages: {
    '01_31_01': {
      from: 0,
      scene: room,
      there: [
        minnow.at(PILLOW.x, PILLOW.y, { skin: 'hoodUp', size: 0.8, does: snooze, feels: 'sleep' }),
        underTheWindow,
      ],
      before: [
        wait(0.4),
        minnow.says(1200),
        together(sound('knock'), bun.hands('cheeks'), bunPopsUp),
        bun.says(1201, 'afraid'),
      ],
      asks: '移动水缸',
      isRiddle: true,
      guides: [guideHand('guide tub', { x: 190, y: -420 }, [PILLOW.x - 190, 320])],
      after: [
        together(shows(duck), moves(duck, { y: 95 }, 0.4, bounceOut), minnow.feels('bored')),
        together(
          minnow.says(1202, undefined, { below: true }),
          inTurn(
            wait(1.1),
            minnow.does('underatk'),
            bun.feels('happy'),
            moves(duck, { y: 190, angle: 360 }, 0.25),
            moves(duck, { y: 80 }, 0.25),
          ),
        ),
      ],
    },
    '01_31_02': {
      from: 6.01,
      scene: room,
      there: [
        hides(bed, quilt, alarm),
        shows(rail, ...outfits),
        moves(window, { x: 205, y: -90 }),
        minnow.at(-130, -480, { skin: 'wetHoodie', size: 0.9, does: 'think' }),
        underTheWindow,
        moves(blind, { scaleY: 1 }),
      ],
      before: [minnow.says(1203, 'think', { below: true })],
      asks: '点击选择',
      after: [
        together(shows(sparkles), minnow.does('twirl', 0.9), moves(blind, { scaleY: 0 }, 0.3)),
        together(sound('knock'), minnow.does('stand'), minnow.feels('wink'), minnow.hands('hips'), bunPopsUp),
        shows(bowTie),
        together(bun.says(1204, 'love'), moves(bowTie, { angle: 2160 }, 2.2, smooth)),
      ],
    },
  },
  // Minnow is moved, not placed anew: she keeps on what the player chose
  badEnd: [
    hides(room, quilt, alarm, ...outfits),
    shows(garden),
    radish.at(-150, -330, { ...FAR, skin: 'bride' }),
    pokey.at(-285, -345, { ...FAR, skin: 'groom' }),
    moves(minnow.node, { x: 430, y: -450, scaleX: -0.7, scaleY: 0.7 }),
    minnow.does('walk'),
    minnow.feels('proud'),
    minnow.moves({ x: 110 }, 0.9),
    together(
      minnow.does('stand'),
      sound('gasp'),
      minnow.feels('sweat'),
      pokey.feels('surprise'),
      radish.hands('point', 'hips'),
    ),
    radish.feels('angry'),
    call('scold'),
    wait(0.2),
    together(
      minnow.feels('sad'),
      shows(hedge),
      moves(hedge, { x: 900 }),
      curly.at(640, -450, { size: 0.75, feels: 'chew' }),
    ),
    together(moves(hedge, { x: 520 }, 0.4, smooth), curly.moves({ x: 285 }, 0.4)),
    together(shows(leftovers), sound('munching'), radish.does('stand'), radish.feels('bored')),
    call('sulk'),
    wait(0.2),
  ],
});

/**
 * The offset is (-340, 305), which carries the tub from (190, -420) exactly to the point 150 above
 * the pillow.
 */
export const solve = { 1: [drag('tub', { by: [PILLOW.x - 190, PILLOW.y + 150 + 420] })], 2: [tap('mint dress')] };
/**
 * Covers the bad ending with the bride's dress, the branch in which `isBride` is true.
 */
export const wrong = { 2: [tap('wedding dress')] };
