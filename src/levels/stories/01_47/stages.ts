/*
 * Handles the player's part of a five-stage story: the initEventGame methods hook up the touches
 * of their stage, and a finished stage ends in winWithMark, while a bad pick from the menu goes to
 * endBadly. The node fields are filled from outside by field name, and the arrays among them are
 * matched by index with the constants at the top and with the roles. The first three stages play
 * at night; passNight turns night into day at the end of the third, and resetView sets up the same
 * result at once for a later step.
 */
import { audio, type Node, needs, type Point, point, quadInOut, type Sound, tween } from '#engine';
import { poseNames, SOUNDS, vantu_kel_level_storytemp } from '#story';
import { Daub } from '#wipe';

/** The height above a role's feet at which clothes go on. */
const CHEST = 200;
/**
 * Index into g1_items, and so into g1_itemOriginPos too; moving the star suit within that list
 * means changing this number.
 */
const WARM_SUIT = 2;
/**
 * Index into g2_items. The other index, 0, leads to the bad ending.
 */
const MARSHMALLOWS = 1;
const GUIDE_AFTER = 3;
/**
 * Shared by the tweens and by the timer that wins, so the clock's hands stop just as the stage
 * ends.
 */
const NIGHT_SECONDS = 4;
/** Three hours, in degrees of each hand. */
const NEEDLE_TURNS = [-90, -1080, -32400];
const LAST_NIGHT_STEP = 3;
/** How near a garment must come to its owner's chest, on each axis. */
const REACH = { x: 100, y: 200 };
/**
 * Indexed like g4_items and the roles: entry k is the skin that role k gets when garment k reaches
 * it.
 */
const DAY_CLOTHES = ['mafia1', 'anim_cloth_moren_102', 'anim_cloth_moren_103'];
const CLEAN = 0.8;

/**
 * The noises field is a Record over this union, so a new name here needs a sound there as well.
 */
export type Noise = 'tummy' | 'birds' | 'bees' | 'splash' | 'shutter';

/** Three friends, one tent, and a howl that turns out to be somebody's tummy. */
export class vantu_kel_level_story01_47 extends vantu_kel_level_storytemp {
  GameUI01_47_01!: Node;
  g1_items!: Node[];
  g1_itemOriginPos: Point[] = [];

  GameUI01_47_02!: Node;
  g2_items!: Node[];
  g2_guide!: Node;

  GameUI01_47_03!: Node;
  g3_clock!: Node;
  g3_needles!: Node[];
  g3_loveEff!: Node;
  /** Where the sun ends, and where the moon does. */
  g3_pNodes!: Node[];
  g3_moon!: Node;
  g3_sun!: Node;
  /** Night and day. */
  g3_skys!: Node[];
  gloom!: Node;

  GameUI01_47_04!: Node;
  /** In the order of their owners. */
  g4_items!: Node[];

  GameUI01_47_05!: Node;
  g5_daub = needs(Daub);

  noises!: Record<Noise, Sound>;

  /**
   * Steps up to 3 show night and gloom at 255 and day at 0; later steps swap them and put sun and
   * moon where passNight's tweens would have left them. That lets a later step start without the
   * night having been played.
   */
  override resetView() {
    const isDay = this.storyGame.step > LAST_NIGHT_STEP;
    const [night, day] = this.g3_skys;
    this.g5_daub.canDraw = false;
    night!.opacity = this.gloom.opacity = isDay ? 0 : 255;
    day!.opacity = isDay ? 255 : 0;
    if (!isDay) return;
    this.g3_sun.position = this.g3_pNodes[0]!.position;
    this.g3_moon.position = this.g3_pNodes[1]!.position;
  }

  /** The clips call this. */
  playNoise(noise: Noise) {
    // The story reaches this method through the string 'playNoise', so a rename has to be made
    // there too. Nothing sounds while isJump is set.
    if (!this.storyGame.isJump) audio.effect(this.noises[noise]);
  }

  /**
   * For the star suit isThere answers yes wherever it is let go, so no target has to be hit. The
   * positions are noted before anything can be dragged, because throwSuit needs the starting place
   * later.
   */
  initEventGame01_47_01() {
    this.g1_itemOriginPos = this.g1_items.map(item => item.position);
    for (const [i, item] of this.g1_items.entries()) {
      this.bring(item, {
        isThere: () => i === WARM_SUIT,
        arrived: () => this.throwSuit(item),
        missed: touch => {
          this.storyGame.showWrong(touch);
          this.storyGame.runAnim('role1', 'anim_face_cross_0');
          // isInGame is read when the second is over, not when the timer is set; without it a late
          // cold face could replace the pose of a stage that is no longer in play.
          this.after(1, () => this.isInGame && this.storyGame.runAnim('role1', 'anim_face_cold_0'));
        },
      });
    }
  }

  initEventGame01_47_02() {
    const { g2_guide: guide, g2_items: choices } = this;
    guide.active = false;
    this.cancel();
    // The hand stays hidden if the stage is no longer in play when the three seconds end. The void
    // keeps the assignment's value from being returned to the timer.
    this.after(GUIDE_AFTER, () => void (guide.active = this.isInGame));
    for (const [i, choice] of choices.entries()) {
      // Both choices stop listening before the result is decided, so a second tap can't start
      // another ending on top of the first.
      const lift = () => {
        this.GameUI01_47_02.active = guide.active = false;
        this.stopListening(...choices);
        if (i === MARSHMALLOWS) this.winWithMark();
        else this.endBadly();
      };
      this.touch(choice, { lift });
    }
  }

  initEventGame01_47_03() {
    this.g3_loveEff.active = true;
    this.touch(this.g3_clock, { lift: () => this.passNight() });
  }

  /**
   * The count lives in this call, so it begins at 0 each time the stage is set up. A garment that
   * arrives is made inactive and counted, and the third one wins.
   */
  initEventGame01_47_04() {
    const { storyGame, g4_items } = this;
    let dressed = 0;
    for (const [k, item] of g4_items.entries()) {
      const owner = storyGame.roles[k]!;
      this.bring(item, {
        isThere: () => {
          // Measures from the garment to the owner's chest in world space. A garment 60 to the
          // side and 150 too low is accepted; one exactly 100 to the side is not, since both
          // limits are strict.
          const { x, y } = point.sub(this.above(owner, CHEST), item.toWorld());
          return Math.abs(x) < REACH.x && Math.abs(y) < REACH.y;
        },
        arrived: () => {
          item.active = false;
          storyGame.setSkin(owner.name, DAY_CLOTHES[k]!);
          storyGame.runAnim(owner.name, 'anim_face_happy_0');
          storyGame.playStarSound();
          if (++dressed === g4_items.length) this.winWithMark();
        },
        missed: touch => {
          storyGame.showWrong(touch);
          storyGame.runAnim(owner.name, 'anim_face_surprise_0');
        },
      });
    }
  }

  initEventGame01_47_05() {
    this.wipe(this.g5_daub, CLEAN, () => this.winWithMark());
  }

  /**
   * decideWin runs before the await and winWithMark after it, so the outcome is settled while the
   * suit is still in the air and the mark waits until role1 is wearing it.
   */
  private async throwSuit(suit: Node) {
    const { storyGame } = this;
    this.decideWin();
    await this.throwTo(storyGame.roles[0]!, suit);
    // initEventGame01_47_01 takes the current positions as the starting ones. If the suit stayed
    // where it was thrown, a replay would adopt that spot.
    suit.position = this.g1_itemOriginPos[WARM_SUIT]!;
    storyGame.setSkin('role1', 'neiyi2');
    storyGame.runAnim('role1', ...poseNames('stand', 0, 'happy'));
    this.winWithMark();
  }

  /**
   * In seconds 0 to 2 the moon moves to its end and the night sky fades out; in seconds 2 to 4 the
   * sun moves and the day sky fades in. The gloom takes the full 4 seconds.
   */
  private passNight() {
    const { g3_moon: moon, g3_sun: sun } = this;
    const [sunsEnd, moonsEnd] = this.g3_pNodes;
    const [night, day] = this.g3_skys;
    const half = NIGHT_SECONDS / 2;
    this.decideWin();
    // A second tap would read the hands in mid-turn and add another three hours to them.
    this.stopListening(this.g3_clock);
    this.storyGame.playSound(SOUNDS.timeGoesBy);
    for (const [i, needle] of this.g3_needles.entries()) {
      needle.stopTweens();
      // The goal is the present angle plus the turn: an hour hand at -90 ends at -180, which is
      // six o'clock, while the minute hand makes 3 full turns and the second hand 90.
      tween(needle).to(NIGHT_SECONDS, { angle: needle.angle + NEEDLE_TURNS[i]! }, quadInOut);
    }
    moon.stopTweens();
    tween(moon).to(half, moonsEnd!.position);
    tween(sun).wait(half).to(half, sunsEnd!.position);
    tween(night!).to(half, { opacity: 0 });
    tween(day!).wait(half).to(half, { opacity: 255 });
    tween(this.gloom).to(NIGHT_SECONDS, { opacity: 0 });
    this.after(NIGHT_SECONDS, () => {
      this.g3_loveEff.active = false;
      this.winWithMark();
    });
  }
}
