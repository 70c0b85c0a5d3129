/*
 * Plays six small games in a row: a light finds a tail, a phone takes a photo, an arrow is shot, a
 * clue is tapped, a magnet fishes out a diamond and a whale drops. The nodes are made below the
 * class and reach its fields through own, while stages holds the scene and the script before and
 * after each game. In between, the matching initEventGame method sets up the touches, and winStage
 * ends the game. The fourth and fifth games share the court, fountain, diamond and magnet, so
 * changes to those nodes matter to both.
 */
import { CircleEff, foundRing } from '#clues';
import {
  audio,
  backOut,
  burst,
  type Node,
  needs,
  node,
  OverlapCircle,
  type Point,
  particles,
  pic,
  picture,
  point,
  type Sound,
  shape,
  smooth,
  sound as soundOf,
  type Touch,
  tween,
} from '#engine';
import { distanceBetween, follow, placeInWorld, shake } from '#gestures';
import { PolyMask, roundMask } from '#lens';
import { rightMark, wrongMark } from '#level';
import { puppet } from '#puppet';
import { glow, guideHand, square, sun, swaying } from '#scenery';
import { drag, field, fieldIs, wait as pause, tap, until } from '#solving';
import {
  cameraFlash,
  cast,
  cover,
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
import { aimDial, aimNeedle, FLIGHT, ITEM_TURN, SWING, swingAim } from '#targets';
import { snowyStreet } from '../sets/snowyStreet';
import {
  cords,
  diamondRoom,
  fountain,
  glitter,
  hall,
  hideout,
  mural,
  pedestal,
  peeker,
  plinth,
  RING,
  rod,
  stripyTail,
  twinkle,
  VASE_SIZE,
  vaseOn,
  WHALE,
} from './museum';
import { hugsFish, hugsSack, hugsVase, pawShot, phone, snapshot } from './props';

/**
 * Also sets the rim's width, 2 * 60 = 120, so that the rim fits the hole.
 */
const LIGHT_RADIUS = 60;
/** How near the light must come to the tail, the phone to its place and the magnet to the diamond. */
const REACH = { light: 50, phone: 150, magnet: 50 };
/** The diamond shines while the magnet is this near. */
const PULL = 170;
/**
 * The diamond's opacity of 255 before it is found, faint enough to need the sparkle above it.
 */
const SUNKEN = 150;
/** Once it has been found, it can be seen in the water. */
const FOUND = { scale: 0.4, opacity: 235 };
/** What Swipe says to one miss after another. */
const TEASES = [1407, 1393, 1408];
/** Above a figure's feet. */
const CHEST = 200;
/**
 * How near the guard's chest a magnet must be let go to get the arrest line.
 */
const BADGE_REACH = 110;
/**
 * The same for Minnow, with a wider reach.
 */
const CAT_REACH = 150;
/** How near the basin's middle the rod's handle is when its hook is in the water. */
const CAST = 300;
/** From the rod's handle to its hook, and how near a magnet seems to hang on it. */
const HOOK = { x: 65, y: -50, reach: 70 };
/** What the guard says to the magnet, to the rod, and to a search elsewhere. */
const SAYS = { inTheWater: 1441, closer: 1436, arrestIron: 1397, magnetsFishAlone: 1507, noBite: [1467, 1468] };
/** The aim's angles that hit, both included. */
const CUPID_HITS = { from: 89, to: 115 };

/** A diamond called True Love is missing, and its thief falls for everything but the diamond. */
export class vantu_kel_level_story01_24 extends vantu_kel_level_storytemp {
  GameUI01_24_01!: Node;
  g1_maskBg!: Node;
  g1_maskBg1!: Node;
  /** The circle of light. */
  g1_maskNode!: Node;
  /** What the light shows; the second is the tail. */
  g1_maskOffsetNodes!: Node[];
  /** Where they lay at the start, in the space of the level. */
  private seenAt: Point[] = [];

  GameUI01_24_02!: Node;
  g2_phoneNode!: Node;
  g2_takePhotoPoint!: Node;
  /** The flash. */
  g2_transferNode!: Node;
  /**
   * The finished snapshot; it stays inactive until the shutter goes.
   */
  g2_photo!: Node;
  /** Minnow's paw before the lens. */
  pawShot!: Node;

  GameUI01_24_03!: Node;
  g3_arrowNode!: Node;
  /** The swinging aim. */
  g3_arrowTargetNode!: Node;
  /**
   * Read once in onLoad, because each shot moves the arrow; swing puts it back here.
   */
  private g3_arrowSPos: Point = { x: 0, y: 0 };
  /**
   * True from a tap until the arrow swings again, so that taps during its flight do nothing. After
   * a hit it stays true.
   */
  private isShot = false;
  /**
   * Picks the next tease, and while it is 0 a miss also sends the stray arrow.
   */
  private misses = 0;
  /** The first miss flies all around the room. */
  strayArrow!: Node;

  GameUI01_24_04!: Node;
  /**
   * An unseen square of 150 around the sunken diamond, larger than the diamond itself so that it
   * is easy to hit.
   */
  g4_touchNode!: Node;
  g4_circEff = needs(CircleEff);

  GameUI01_24_05!: Node;
  /** The magnet. */
  g5_items!: Node[];
  g5_diamond!: Node;
  /**
   * A child of the magnet, so it moves along with it.
   */
  g5_diamondEndPoint!: Node;
  /**
   * The diamond flies to this node's own position, so both must have the same parent.
   */
  g5_ringEpos!: Node;
  magnetGuide!: Node;
  rod!: Node;
  /**
   * Counts only casts into the water without the magnet; odd and even ones get different answers.
   */
  private casts = 0;
  /** The empty ring and the crown in its niche. */
  ring!: Node;
  crown!: Node;

  GameUI01_24_06!: Node;
  /** The whale. */
  g6_items!: Node[];
  flyingVase!: Node;
  basin!: Node;
  /**
   * An empty node over the shell in its niche, there to be tapped.
   */
  shell!: Node;

  xiu!: Sound;
  giggle!: Sound;
  stoneAudioClip!: Sound;
  shutter!: Sound;

  /** True while a shot would hit. */
  get isOnTarget() {
    // Both ends count: 89 and 115 hit, 88.9 misses. The solve and wrong scripts read this getter
    // by its name.
    const { angle } = this.g3_arrowTargetNode;
    return angle >= CUPID_HITS.from && angle <= CUPID_HITS.to;
  }

  /**
   * Roles have the order of the cast below: 0 Minnow, 1 Swipe, 2 Woof, 3 Bun.
   */
  private get thief() {
    return this.storyGame.roles[1]!;
  }

  /**
   * The starting places must be noted here, before any game has moved the light or the arrow.
   */
  override onLoad() {
    super.onLoad();
    this.seenAt = this.g1_maskOffsetNodes.map(seen => seen.toSpaceOf(this.node));
    this.g3_arrowSPos = this.g3_arrowNode.position;
  }

  /**
   * Radius 0 closes the hole of light until the first game opens it. The dark belongs to the first
   * stage, so at later steps it is taken away.
   */
  override resetView() {
    this.g1_maskNode.get(OverlapCircle)!.radius = 0;
    this.setDark(this.storyGame.step <= 1);
    this.g2_photo.active = this.g4_circEff.node.active = false;
  }

  initEventGame01_24_01() {
    const light = this.g1_maskNode;
    const mask = light.get(PolyMask)!;

    // The radius has to be set before draw, or the first hole would still have radius 0.
    light.get(OverlapCircle)!.radius = LIGHT_RADIUS;
    mask.draw();
    this.search(light, {
      handle: this.node,
      // The light has moved by now and has taken the lit room along, so the hole is drawn anew and
      // then the room is put back.
      move: () => {
        mask.draw();
        this.updateMaskOffsetNode();
      },
      // The lit tail is kept in its place in the room, so this measures how far the light has
      // come. It starts at (-125, 15), about 333 from the tail at (175, -130), and has to get
      // within 50.
      isThere: () => distanceBetween(light, this.g1_maskOffsetNodes[1]!) < REACH.light,
      missed: () => this.startle(light),
      // The covers go at once, so that the whole room is seen while the mark appears.
      arrived: () => {
        this.setDark(false);
        this.GameUI01_24_01.active = false;
        this.winStage({ markAfter: 0.3, resumeAfter: 1.3 });
      },
    });
  }

  /** A vase that has been lit giggles: it isn't empty. */
  private startle(light: Node) {
    // The third lit node is the whole hideout. Its own origin is the room's middle, so the
    // distance is taken to the vase inside it.
    const vase = this.g1_maskOffsetNodes[2]!;
    // Half the vase's size, 110, is the limit, and a light exactly that far away still makes it
    // giggle.
    if (distanceBetween(light, vase.child('vase')!) > VASE_SIZE / 2) return;
    audio.effect(this.giggle);
    shake(vase);
  }

  /** The level moves in the world when the window changes. */
  private get g1_maskOffsetNodeWorldStartPos() {
    // Worked out anew at each use from places kept in the level's space, so a window that changes
    // in the middle of a drag does no harm.
    return this.seenAt.map(at => this.node.toWorld(at));
  }

  /** Keeps the lit hall still while the light moves over it. */
  updateMaskOffsetNode() {
    // The lit nodes lie inside the light and would travel with it; setting each back to its first
    // place in the world undoes that.
    const places = this.g1_maskOffsetNodeWorldStartPos;
    for (const [i, seen] of this.g1_maskOffsetNodes.entries()) placeInWorld(seen, places[i]!);
  }

  initEventGame01_24_02() {
    const { g2_phoneNode: phone, g2_transferNode: flash, storyGame } = this;
    // A function, so that the level's and the camera's places are read when they are needed and
    // not when the game starts.
    const target = () => point.sub(this.g2_takePhotoPoint.toWorld(), storyGame.cameraInPrefab.node.position);

    // The photo appears under the full flash, which then fades for a second before the mark comes.
    // As this starts a second after the phone has arrived, the mark comes at about 2 seconds, well
    // before the story goes on at 3.5.
    const takePhoto = () => {
      audio.effect(this.shutter);
      this.g2_photo.active = true;
      flash.opacity = 255;
      tween(flash)
        .to(1, { opacity: 0 })
        .call(() => storyGame.showImgRight(2));
    };
    this.search(phone, {
      // Clears the paw that an earlier miss may have left on the screen.
      start: () => void (this.pawShot.active = false),
      isThere: () => point.distance(phone.toWorld(), target()) < REACH.phone,
      missed: () => this.pose(phone),
      arrived: () => {
        placeInWorld(phone, target());
        // Must follow placeInWorld, which sets x as well; the phone keeps the target's height but
        // ends in the middle of its parent.
        phone.x = 0;
        this.after(1, takePhoto);
        this.winStage({ resumeAfter: 3.5 });
      },
    });
  }

  /**
   * Answers a phone that was let go in the wrong place. Near Minnow's chest it counts as a selfie
   * and she looks proud; anywhere else the shutter clicks and her paw fills the screen.
   */
  private pose(phone: Node) {
    const minnow = this.storyGame.roles[0]!;
    const isSelfie = point.distance(phone.toWorld(), this.above(minnow, CHEST)) < REACH.phone;
    if (!isSelfie) {
      audio.effect(this.shutter);
      this.pawShot.active = true;
    }
    this.storyGame.runAnim('role1', `anim_face_${isSelfie ? 'proud' : 'sweat'}_101`);
    this.storyGame.say(isSelfie ? 1392 : 1409, minnow, { below: true });
  }

  initEventGame01_24_03() {
    // Comes before the touch is set up, because it clears isShot, without which shoot returns at
    // once.
    this.swing();
    this.touch(this.GameUI01_24_03, { start: touch => this.shoot(touch) });
  }

  initEventGame01_24_04() {
    const ring = this.g4_circEff;
    ring.node.active = false;
    this.remark(this.thief, 1394);
    // The fountain and the magnet can already be seen in this stage but aren't its answer, so the
    // thief comments on both.
    for (const thing of [this.basin, this.g5_items[0]!]) this.remark(thing, 1394, this.thief);
    this.onTap(this.g4_touchNode, () => {
      ring.showEffect();
      // Ends tweens on the level's node, so that none of them runs on into the win.
      this.node.stopTweens();
      this.winStage({ markAfter: 0, mark: 1, resumeAfter: 1 });
    });
  }

  /**
   * The magnet can be dragged from the start, and so can the rod, which only looks like the right
   * tool. A tap on the other things gives a hint. The game is won during the drag, without the
   * magnet being let go.
   */
  initEventGame01_24_05() {
    const { g5_diamond: diamond, magnet, rod, storyGame } = this;
    const [minnow, , woof] = storyGame.roles as [Node, Node, Node];
    // Kept to tell later whether the rod has been moved from its place.
    const rest = rod.position;
    /** A magnet stays where it is let go, so the rod that it hangs on stays, too. */
    let isHung = false;
    // The magnet has to follow the finger first, as both checks measure from its new place. At a
    // distance of 120 the diamond shines, since that is under 170, but it comes out only under 50.
    const move = (touch: Touch) => {
      follow(magnet, touch);
      diamond.opacity = this.isMagnetWithin(PULL) ? 255 : FOUND.opacity;
      if (this.isMagnetWithin(REACH.magnet)) this.fishOut();
    };
    const lift = () => {
      // the hand would take hold of the magnet where it no longer is
      this.magnetGuide.active = false;
      // The magnet counts as hanging only on a rod that still lies at its start. There the hook is
      // at (-118 + 65, -262 - 50) = (-53, -312), and the magnet must be within 70 of it.
      const hangs = this.isOnHook && point.distance(rod.position, rest) < 1;
      // Acts only on a change, so the rod's touch isn't set up again at each release. While the
      // magnet hangs, the rod just answers; once it is taken off, the rod can be carried again.
      if (hangs !== isHung) {
        isHung = hangs;
        if (hangs) this.remark(rod, SAYS.magnetsFishAlone, woof);
        else this.offerRod();
      }
      storyGame.say(this.answerToMagnet(), woof);
    };
    // fishOut fades the magnet to 0, so it has to be made visible again when the game starts anew.
    magnet.opacity = 255;
    this.touch(magnet, { move, lift });
    this.offerRod();
    this.remark(this.basin, 1396, woof);
    this.remark(woof, SAYS.inTheWater);
    this.remark(minnow, 1144, minnow, { below: true });
    this.remark(this.ring, SAYS.inTheWater, woof);
    this.remark(this.crown, 1469, woof);
  }

  private get magnet() {
    return this.g5_items[0]!;
  }

  /**
   * Leads from the magnet's tips to the diamond. fishOut subtracts it from the diamond's place to
   * get the same point of the tips back, the camera's share included.
   */
  private get wayToDiamond() {
    const tips = point.add(this.g5_diamondEndPoint.toWorld(), this.storyGame.cameraInPrefab.node.position);
    return point.sub(this.g5_diamond.toWorld(), tips);
  }

  private isMagnetWithin(reach: number) {
    return point.length(this.wayToDiamond) < reach;
  }

  private get isOnHook() {
    // Compares plain positions, which works because rod and magnet are both laid directly in front
    // and so share a parent.
    return point.distance(this.magnet.position, point.add(this.rod.position, HOOK)) < HOOK.reach;
  }

  /** The guard's line to a magnet that was let go where it is. */
  private answerToMagnet() {
    const [minnow, , woof] = this.storyGame.roles as [Node, Node, Node];
    const isOn = (figure: Node, reach: number) =>
      point.distance(this.magnet.toWorld(), this.above(figure, CHEST)) < reach;
    // The order decides where reaches overlap: nearness to the diamond counts first, then the
    // hook, then the figures. Whatever is left gets the hint about the water.
    if (this.isMagnetWithin(PULL)) return SAYS.closer;
    if (this.isOnHook) return SAYS.magnetsFishAlone;
    return isOn(woof, BADGE_REACH) || isOn(minnow, CAT_REACH) ? SAYS.arrestIron : SAYS.inTheWater;
  }

  /**
   * Lets the rod be carried, with an answer each time it is let go. It never wins.
   */
  private offerRod() {
    const { rod, storyGame } = this;
    const woof = storyGame.roles[2]!;
    this.carry(rod, () => {
      // Measured from the handle. At rest it is 308 from the basin's middle, just beyond the 300,
      // so the rod has to be moved a little to the right.
      const isInWater = point.distance(rod.toWorld(), this.basin.toWorld()) < CAST;
      if (this.isOnHook) storyGame.say(SAYS.magnetsFishAlone, woof);
      else if (!isInWater) storyGame.say(SAYS.inTheWater, woof);
      else storyGame.say(SAYS.noBite[this.casts++ % 2]!, woof);
    });
  }

  /** The magnet pulls the diamond out of the water, and it flies home into its ring. */
  private fishOut() {
    const { g5_diamond: diamond, magnet, storyGame } = this;
    const woof = storyGame.roles[2]!;
    // Has to be worked out before the diamond moves, because wayToDiamond depends on its place.
    const tips = point.sub(diamond.toWorld(), this.wayToDiamond);
    burst(diamond.parent!, 'water', diamond.position);
    // Without this, further moves of the same drag would find the magnet still near and start
    // everything again.
    this.stopListening(magnet);
    diamond.active = true;
    diamond.stopTweens();
    // The diamond jumps to the tips, turns upright and grows to full size; the magnet fades while
    // it waits. The steps add up to 0.3 + 0.8 + 1 + 0.5 = 2.6 seconds until the mark, within the
    // 3.5 before the story goes on.
    tween(diamond)
      .to(0.3, { ...diamond.parent!.fromWorld(tips), opacity: 255, scale: 1, angle: 0 })
      .call(() => void tween(magnet).to(0.3, { opacity: 0 }))
      .wait(0.8)
      .call(() => {
        storyGame.runAnim('role3', 'anim_face_love_133');
        storyGame.say(1145, woof);
      })
      .to(1, this.g5_ringEpos.position, smooth)
      .wait(0.5)
      .call(() => storyGame.showImgRight());
    this.winStage({ resumeAfter: 3.5 });
  }

  /**
   * A tap on the whale wins; the thief, the guard and the shell only have something to say.
   */
  initEventGame01_24_06() {
    const whale = this.g6_items[0]!;
    // Brings the thief before the other figures.
    this.thief.zIndex = 1;
    this.remark(this.thief, 1398);
    const [minnow, , woof] = this.storyGame.roles as [Node, Node, Node];
    this.remark(woof, 1411, woof, { below: true });
    this.remark(this.shell, 1412, minnow, { below: true });
    this.onTap(whale, () => {
      this.decideWin();
      // A tween still running on the whale would pull against the fall.
      whale.stopTweens();
      // A small hop, then the drop onto the thief at 0.4 seconds, then off to the floor at 0.7,
      // where the stage is won. The last angle, 1080, is three full turns, so the whale ends
      // upright, and its bounce of 0.6 is over before the story goes on after 1.
      tween(whale)
        .to(0.1, { y: 370 })
        .to(0.3, { y: 110 })
        .call(() => this.bonk())
        .to(0.1, { x: 790, y: 116, angle: 30 })
        .to(0.2, { y: -205, angle: 810 })
        .call(() => {
          audio.effect(this.stoneAudioClip);
          this.winStage({ markAfter: 0, resumeAfter: 1 });
        })
        // it bounces back, to be admired
        .to(0.6, { x: 190, y: -380, angle: 1080 }, smooth);
    });
  }

  /**
   * Switches both covers and the light together, so that there is never a lit circle in a bright
   * room.
   */
  private setDark(isDark: boolean) {
    for (const layer of [this.g1_maskBg, this.g1_maskBg1])
      Object.assign(layer, { active: isDark, opacity: isDark ? 255 : 0 });
    this.g1_maskNode.active = isDark;
  }

  /**
   * Gets a shot ready, at the start of the game and again after each miss.
   */
  private swing() {
    const { g3_arrowNode: arrow, g3_arrowTargetNode: aim } = this;
    this.isShot = false;
    arrow.active = aim.active = true;
    arrow.position = this.g3_arrowSPos;
    swingAim(aim);
    // Takes the same turn off as shoot does, so that the arrow points along the aim both while
    // swinging and in flight.
    swingAim(arrow, SWING, -ITEM_TURN);
  }

  private shoot(touch: Touch) {
    if (this.isShot) return;
    // isOnTarget is read once, while the aim still stands where it was at the tap. The callback
    // after the flight uses this value, so a later movement can't change the result.
    const { g3_arrowNode: arrow, g3_arrowTargetNode: aim, isOnTarget } = this;
    // A copy, because the wrong mark is set only after the flight, when the touch may have moved
    // on.
    const tapped = { ...touch.point };
    this.isShot = true;
    if (isOnTarget) this.decideWin();
    aim.stopTweens();
    aim.active = false;
    arrow.stopTweens();
    arrow.angle = aim.angle - ITEM_TURN;
    audio.effect(this.xiu);
    // The way is laid out to the left and then turned by the arrow's angle: at angle 0 it would
    // end at x = -FLIGHT.hit or -FLIGHT.miss, y = 0.
    tween(arrow)
      .to(FLIGHT.seconds, point.turned({ x: -(isOnTarget ? FLIGHT.hit : FLIGHT.miss), y: 0 }, arrow.angle))
      .call(() => {
        arrow.active = false;
        if (isOnTarget) return this.enchant(arrow);
        this.storyGame.showWrong(tapped);
        // Must stand before the tease, which counts misses up; after it, misses would never be 0
        // here.
        if (!this.misses) this.hitStatue();
        // Misses 1, 2 and 3 get 1407, 1393 and 1408, and the fourth starts over with 1407.
        this.storyGame.say(TEASES[this.misses++ % TEASES.length]!, this.thief);
        this.swing();
      });
  }

  private hitStatue() {
    // The arrow ends at (240 + 82, 255 + 114) = (322, 369) and stays there. STATUE is declared
    // further down, which works because this runs only once the module has loaded.
    const { strayArrow: arrow } = this;
    arrow.active = true;
    tween(arrow)
      .to(0.2, { x: STATUE.x + 82, y: STATUE.y + 114 })
      .call(() => burst(arrow.parent!, 'hearts', STATUE));
  }

  /**
   * The pose of falling in love lasts a second before he stands again, and the story goes on after
   * two.
   */
  private enchant(arrow: Node) {
    burst(arrow.parent!, 'hearts', arrow.position);
    this.storyGame.runAnim('role2', ...poseNames('fallinlove', 120), '_fade0-0');
    this.after(1, () => this.storyGame.runAnim('role2', ...poseNames('stand', 120, 'standard')));
    this.winStage({ markAfter: 0, resumeAfter: 2 });
  }

  /** The whale lands on the thief, and the vase flies to the guard. */
  private bonk() {
    const { flyingVase: vase, storyGame } = this;
    audio.effect(this.stoneAudioClip);
    this.storyGame.runAnim('role2', ...poseNames('underatk', 120), '_fade0-0');
    this.after(1, () => this.storyGame.runAnim('role2', ...poseNames('faint', 120)));
    storyGame.say(1148, this.thief);
    vase.active = true;
    // Two arcs of 0.35 seconds and one full turn, so the vase arrives upright.
    tween(vase)
      .to(0.35, { x: 130, y: 60, angle: -180 })
      .to(0.35, { x: 215, y: -160, angle: -360 })
      .call(() => {
        // It vanishes in the same moment as the guard's hands take up the hugged vase, so that
        // there seems to be just one.
        vase.active = false;
        storyGame.runAnim('role3', 'anim_face_happy_133', `anim_hand_${hugsVase}01_133`, `anim_hand_${hugsVase}02_133`);
      });
  }
}

/**
 * The class reads roles by number, so this order must match the cast given to story.
 */
const [minnow, swipe, woof, bun] = cast('minnow', 'swipe', 'woof', 'bun');
const size = 0.8;

// ---- the search in the dark

const LIGHT = { x: -125, y: 15 };
/**
 * The tail in the dark room; it appears together with the night, while its lit twin is active from
 * the start but shows only within the light.
 */
const tail = stripyTail(false);
const litTail = stripyTail(true);
/**
 * Used for the real figures and for their lit copies, which must stand in the same places.
 */
const SEARCHERS = { minnow: { x: -255, y: -480 }, woof: { x: -125, y: -310 } };
const litHall = diamondRoom(
  ...(['woof', 'minnow'] as const).map(who =>
    puppet(who, who, { ...SEARCHERS[who], scale: 0.7 }, { animation: 'anim_action_tremble_0' }),
  ),
);
const litVase = hideout();
/**
 * The light stands at (-125, 15), and 'seen' is shifted by (125, -15) to cancel that, so the lit
 * room lies exactly over the dark one.
 */
const light = roundMask(
  'light',
  0,
  { ...LIGHT, width: 150, height: 150 },
  node('seen', point.times(LIGHT, -1), litHall, litTail, litVase),
  shape('rim', square(0, 0, 2 * LIGHT_RADIUS), { form: 'circle', line: sun, lineWidth: 14 }),
);
const darkness = [cover('dark', '#221C3DB4'), cover('darker', '#221C3DA0')] as const;
/**
 * The light comes after the covers, so that the lit room is drawn over the dark.
 */
const night = node('night', { active: false }, ...darkness, glow(light), light);

// ---- the photo and the arrow

const photoPoint = node('photo point', { y: -40 });
const flash = cameraFlash();

const aim = node('aim', {}, aimNeedle(190), picture('bow', 'cupid-bow', { y: 10 }));
const arrow = picture('arrow', 'sucker-arrow', {});
/**
 * The dial is drawn from the same CUPID_HITS that isOnTarget checks, so the marked part is the
 * part that hits. Dial, aim and arrow share one origin.
 */
const archery = node('archery', { x: 115, y: -190 }, aimDial(CUPID_HITS, 190), aim, arrow);
const STATUE = { x: 240, y: 255 };
const strayArrow = picture('stray arrow', 'sucker-arrow', { x: 460, y: 535, angle: 50, active: false });
/**
 * Has the x and top of its pedestal in the third stage, and is hidden when Swipe takes the vase
 * into his arms.
 */
const admired = vaseOn(-110, -60);
/** Swipe lets go of it to cover his face. */
const droppedSack = picture('dropped sack', 'loot-sack', { ...square(-115, -275, 130), active: false });

// ---- the fountain

const SUNK = { x: 235, y: -325 };
const clue = node('clue', square(SUNK.x, SUNK.y, 150));
const sparkle = node('sparkle', SUNK, twinkle(22, 16, 54));
/**
 * One node for both court stages: faint at first, bright and larger when found, then set to FOUND
 * for the fishing.
 */
const diamond = picture('diamond', 'true-love-diamond', {
  ...SUNK,
  scale: 0.45,
  angle: 25,
  opacity: SUNKEN,
  active: false,
});
const ring = foundRing('ring', SUNK);
/** In the magnet's middle, so that it catches from each side alike. */
const tips = node('tips');
/** An exhibit like the others, until somebody has an idea. So small that it catches what it is seen to touch. */
const magnet = node(
  'magnet',
  { x: -240, y: 210, width: 100, height: 100, active: false },
  picture('horseshoe', 'fishing-magnet', { scale: 0.42 }, swaying(9, 0.8)),
  tips,
);
/**
 * Starts at the magnet and moves by (475, -535), which ends at (235, -325), where the diamond
 * lies.
 */
const magnetGuide = guideHand('guide', { x: -240, y: 210 }, [475, -535]);
/**
 * The anchor is the drawing's own origin, the handle: its box begins 12 to the left of it and ends
 * 90 below it. Change the box and these fractions must change as well.
 */
const fishingRod = picture('rod', rod, {
  x: -118,
  y: -262,
  width: 124,
  height: 290,
  anchorX: 12 / 124,
  anchorY: 90 / 290,
  active: false,
});
const fish = picture('fish', 'fish', { ...square(135, -322, 120), scale: 0.5, opacity: 190, active: false });
const emptyRing = node('empty ring', square(0, 70, 130));
/**
 * Covers the right niche of the court exactly, because the crown itself is part of the scene.
 */
const crown = node('crown', { x: 240, y: 270, width: 150, height: 200 });
const ringPlace = node('ring place', RING);
/**
 * Stands in two stages. The left niche is left empty because the magnet hangs there as a node of
 * its own.
 */
const court = hall('court', { '-240': null, 240: pic('crown-plain') }, plinth(), glitter);

// ---- the whale, and cocoa

const whale = picture('whale', 'plush-whale', { ...WHALE, anchorY: 0.68, active: false });
const flyingVase = picture('flying vase', 'beloved-vase', { ...square(0, -200, 165), active: false });
const shell = node('shell', square(255, 270, 170));
const NIGHT_SKY = '#5B639E';
const street = node('outside', { active: false }, snowyStreet('street', { sky: NIGHT_SKY }));
/**
 * Has the colour of the street's sky, so the room fades into it and the street comes out of it.
 */
const dusk = cover('dusk', NIGHT_SKY, { opacity: 0 });
const steam = particles(
  'steam',
  'hearts',
  { y: -100, active: false },
  { endless: true, amount: 6, speed: 130, spread: 20 },
);

/**
 * The keys of own are field names of the class, and the stage keys are the endings of its
 * initEventGame methods, so a new name is needed on both sides. The order in front is the order of
 * drawing.
 */
export default story(vantu_kel_level_story01_24, {
  cast: [minnow, swipe, woof, bun],
  props: [street],
  front: [
    // the magnet must be free to take where it is let go, so they lie behind it
    emptyRing,
    crown,
    fountain,
    diamond,
    ringPlace,
    fish,
    fishingRod,
    magnet,
    whale,
    flyingVase,
    steam,
    photoPoint,
    snapshot,
    night,
    dusk,
  ],
  imgRight: [rightMark({ x: 255, y: 215 }), rightMark({ x: 235, y: -110 }), rightMark({ x: 230, y: -70 })],
  imgWrongs: [wrongMark({ y: 150 })],
  own: {
    g1_maskBg: darkness[0],
    g1_maskBg1: darkness[1],
    g1_maskNode: light,
    g1_maskOffsetNodes: [litHall, litTail, litVase],
    g2_phoneNode: phone,
    g2_takePhotoPoint: photoPoint,
    g2_transferNode: flash,
    g2_photo: snapshot,
    pawShot,
    g3_arrowNode: arrow,
    strayArrow,
    g3_arrowTargetNode: aim,
    g4_touchNode: clue,
    g4_circEff: ring,
    g5_items: [magnet],
    g5_diamond: diamond,
    g5_diamondEndPoint: tips,
    g5_ringEpos: ringPlace,
    magnetGuide,
    rod: fishingRod,
    ring: emptyRing,
    crown,
    g6_items: [whale],
    flyingVase,
    basin: fountain,
    shell,
    giggle: soundOf('laugh'),
    xiu: soundOf('swish'),
    stoneAudioClip: soundOf('bonk'),
    shutter: soundOf('camera'),
  },
  stages: {
    '01_24_01': {
      from: 0,
      scene: diamondRoom(tail, peeker, hideout()),
      there: [
        minnow.at(SEARCHERS.minnow.x, SEARCHERS.minnow.y, { size, feels: 'surprise', zIndex: 1 }),
        woof.at(SEARCHERS.woof.x, SEARCHERS.woof.y, { size, hands: 'cheeks' }),
      ],
      before: [
        woof.says(1137, 'afraid'),
        shows(night, tail),
        sound('gasp'),
        minnow.does('tremble'),
        woof.does('tremble'),
        wait(0.6),
      ],
      asks: '寻找物件',
      gesture: 'lens',
      guides: [guideHand('guide', LIGHT, [220, -60])],
      after: [
        woof.does('stand'),
        woof.feels('surprise'),
        minnow.does('point'),
        together(
          minnow.says(1138, 'sly', { below: true }),
          inTurn(wait(1), shows(peeker), moves(peeker, { y: 45, scale: 1 }, 0.3, backOut)),
        ),
      ],
    },
    '01_24_02': {
      from: 6.01,
      scene: hall(
        'gallery',
        { '-240': pic('moai-plain'), 0: pic('framed-picture-plain'), 240: pic('trophy-plain') },
        droppedSack,
      ),
      there: [
        minnow.at(-255, -440, { size, feels: 'sly' }),
        swipe.at(480, -330, { size, does: 'tiptoe', hands: hugsSack, feels: 'sly', opacity: 0 }),
      ],
      before: [
        together(swipe.moves({ opacity: 255 }, 0.2), swipe.moves({ x: 0 }, 1.8)),
        minnow.hands('phone', 'stand'),
        swipe.does('stand'),
        swipe.hands(hugsSack),
        swipe.feels('surprise'),
        wait(0.6),
        swipe.feels('wink'),
        minnow.hands('point', 'stand'),
        wait(0.4),
      ],
      asks: '移动镜头',
      panel: [glow(phone, undefined, pic('halo-frame')), phone, flash],
      guides: [guideHand('guide', { x: 225, y: -310 }, [-225, 270])],
      after: [minnow.does('laugh'), shows(droppedSack), swipe.hands('mop', 'cheeks'), swipe.says(1139, 'afraid')],
    },
    '01_24_03': {
      from: 19.51,
      scene: hall('vase room', { '-240': pic('crown-plain'), 240: pic('moai-plain') }, pedestal(-110, -60), admired),
      there: [
        minnow.at(265, -420, { size, feels: 'cross' }),
        swipe.at(-255, -440, { size, does: 'dance', hands: 'ears', feels: 'yum' }),
      ],
      before: [wait(0.9), minnow.says(1140, 'sly'), minnow.hands('point', 'stand')],
      asks: '点击发射',
      panel: [archery, strayArrow],
      guides: [guideHand('guide', { x: 60, y: -400 })],
      after: [
        minnow.hands('stand'),
        swipe.walksTo([-215, -370], 0.4),
        swipe.does('fallinlove'),
        together(swipe.says(1141), inTurn(wait(1.4), hides(admired), swipe.hands(hugsVase), minnow.feels('sweat'))),
      ],
    },
    '01_24_04': {
      from: 30.01,
      scene: court,
      there: [
        shows(fountain, diamond, fish, magnet),
        minnow.at(-255, -418, { size: 0.75, zIndex: 1 }),
        swipe.at(-150, -260, { size: 0.72, does: 'fallinlove', hands: hugsVase }),
      ],
      before: [minnow.says(1142, 'cross', { below: true }), swipe.says(1143, 'kiss')],
      asks: '寻找线索',
      panel: [clue, ring],
      guides: [sparkle],
      after: [
        minnow.feels('amazed'),
        together(moves(glitter, { opacity: 255 }, 0.5), moves(diamond, { scale: 0.9, opacity: 255 }, 0.5, backOut)),
        together(swipe.says(1395, 'whistle'), inTurn(wait(1.2), minnow.feels('sly'))),
      ],
    },
    '01_24_05': {
      from: 38.51,
      scene: court,
      there: [
        shows(fountain, diamond, fish, magnet),
        moves(diamond, FOUND),
        minnow.at(-255, -470, { size, feels: 'afraid' }),
        woof.at(-140, -250, { size: 0.72, feels: 'sad', zIndex: -1 }),
      ],
      before: [
        together(
          minnow.says(1144, undefined, { below: true }),
          inTurn(wait(1.6), minnow.hands('point', 'stand'), minnow.feels('happy')),
        ),
        shows(fishingRod),
      ],
      asks: '寻找物件',
      gesture: 'drag',
      isRiddle: true,
      guides: [magnetGuide, twinkle(SUNK.x + 22, SUNK.y + 16, 54)],
      after: [
        together(
          sound('clap'),
          moves(glitter, { opacity: 255 }, 0.3),
          woof.hands('cheer'),
          moves(fishingRod, { opacity: 0 }, 0.3),
        ),
        moves(fish, { x: 0, y: 0, angle: 200, scale: 1, opacity: 255 }, 0.25),
        // out from under the guard, who would be hidden by what she says
        together(minnow.moves({ x: -140, y: -600 }, 0.25), moves(fish, { x: -105, y: -390, angle: 360 }, 0.25)),
        together(hides(fish), minnow.hands(hugsFish)),
        minnow.says(1410, 'love'),
      ],
    },
    '01_24_06': {
      from: 45.51,
      scene: hall('sea room', { 255: pic('spiral-shell-plain') }, mural, cords),
      there: [
        shows(whale),
        minnow.at(-260, -440, { size, feels: 'surprise' }),
        woof.at(265, -330, { size, feels: 'afraid' }),
        swipe.at(110, -385, { size, feels: 'love', hands: hugsVase }),
      ],
      before: [
        together(swipe.says(1146, 'love'), swipe.walksTo(WHALE.x, 1.4)),
        minnow.hands('raise', 'stand'),
        minnow.says(1147, 'sly', { below: true }),
        swipe.feels('think'),
        woof.hands('catch'),
      ],
      asks: '点击物件',
      panel: [shell],
      guides: [guideHand('guide', WHALE)],
      after: [
        moves(dusk, { opacity: 255 }, 0.25),
        hides(swipe.node, woof.node, whale),
        shows(street),
        minnow.at(-170, undefined, { skin: 'dayi', feels: 'cold' }),
        bun.at(170, undefined, { skin: 'a', hands: 'holditem' }),
        moves(dusk, { opacity: 0 }, 0.25),
        bun.says(1149, 'blush'),
        bun.hands('stand', 'holditem'),
        minnow.hands('holditem', 'stand'),
        shows(steam),
        minnow.says(1150, 'think'),
      ],
    },
  },
});

/**
 * The moves that win each stage, found by the names of nodes. The third waits until the aim would
 * hit and then taps, as the tap's own place doesn't matter.
 */
export const solve = {
  1: [drag('light', { to: 'seen/tail' })],
  2: [drag('phone', { to: 'photo point' })],
  3: [until(field('isOnTarget')), tap([0, -400]), pause(0.5)],
  4: [tap('clue')],
  5: [drag('magnet', { to: 'diamond' })],
  6: [tap('whale')],
};
/**
 * Waits for the aim to enter the hitting angles and leave them again, so the tap comes right after
 * they end and surely misses.
 */
export const wrong = {
  3: [until(field('isOnTarget')), until(fieldIs('isOnTarget', false)), tap([0, -400]), pause(0.5)],
};
