/*
 * Runs a wedding in four played stages: zoom a phone until everybody fits, lead a falling bouquet
 * with one line, trace a heart, pop balloons. The class holds the rules of play, with one init
 * method per stage. Below it the nodes are built and handed to `story`, whose `own` fills the
 * class fields and whose `stages` script the scenes around the play. The code relies on the order
 * of the cast, as roles are reached by index and by names such as role1. `isInGame` keeps late
 * touches and contacts from changing a stage that is already decided.
 */
import { DrawGraphisCom } from '#drawing';
import {
  audio,
  backOut,
  clamp,
  type Node,
  needs,
  needsAll,
  node,
  Particles,
  type Picture,
  type Point,
  part,
  particles,
  pic,
  picture,
  point,
  Skeleton,
  type Sound,
  smooth,
  sound as soundOf,
  type Touch,
  tween,
} from '#engine';
import { listen, placeInWorld } from '#gestures';
import { rightMark, wrongMark } from '#level';
import { DrawLineBody, LINE_TAG, PhysicsContact } from '#lines';
import { Body, CircleCollider, type Collider, type Contact } from '#physics';
import { guideHand, square, swaying } from '#scenery';
import { drag, wait as pause, stroke, tap } from '#solving';
import {
  cast,
  hides,
  inTurn,
  moves,
  poseNames,
  SOUNDS,
  shows,
  sound,
  story,
  thoughtCloud,
  together,
  vantu_kel_level_storytemp,
  wait,
} from '#story';
import { obstacle, solidPen } from '../sets/falling';
import { flowerArch, weddingAisle, weddingLawn } from '../sets/weddingGarden';
import { heart, nibbler, redHeart } from './heart';
import {
  balloons,
  bang,
  bouquet,
  CAKE,
  cakeTable,
  confettiRain,
  fairyLights,
  fireworks,
  heartLoaf,
  theEnd,
  tiers,
} from './party';
import { BAR, flash, GAUGE, inFrame, phoneWith, photo, shutter, zoomBar } from './phone';

/** The phone's zoom: its limits, the most at which everybody fits, and the drag that changes it by 1. */
const ZOOM = { least: 0.7, most: 1.7, fits: 0.98, drag: 200 };
/** From this zoom on there is no bear in the picture. */
const TOO_CLOSE = 1.35;
/** A finger that moves less only taps or rests. */
const TAPPED = 12;
/** Roles 1 to 4 have a copy each inside the phone. */
const IN_PHOTO = 4;
/** Where the copies of Minnow and Bun stand, by their index in the cast. */
const EDGES = { 4: { outside: -245, inside: -188 }, 7: { outside: 256, inside: 188 } };
const STEP_IN = 0.15;
/** The tags of the collider that catches the bouquet, and of the one below it. */
const PAWS = 1;
const LAWN = 2;
/** What lands left of this x is the bride's. */
const BRIDES_SIDE = -230;
/**
 * Counted from the end of the drawn line. A bouquet not caught by then is missed, whether it lies
 * on the lawn or on the line.
 */
const SECONDS_TO_CATCH = 4;
/**
 * Shorter than SECONDS_TO_CATCH, so that the remark about a bouquet held by the line comes before
 * the stage starts over.
 */
const SECONDS_TO_LIE = 1.3;
/**
 * Speed under which the bouquet counts as held still: a velocity of (-30, -40) is 50 and passes,
 * (-50, -40) is about 64 and doesn't.
 */
const AT_REST = 60;
/**
 * Leftwards, away from the paws around x 220, so the bouquet needs a line to lead it to them.
 */
const DRIFT = { x: -50, y: 0 };
const BALLOONS_TO_POP = 3;

/** The hare marries the tortoise, the bouquet takes its time, and the fortune cookie was right. */
export class vantu_kel_level_story01_32 extends vantu_kel_level_storytemp {
  GameUI01_32_01!: Node;
  g1_phone!: Node;
  g1_progBar!: Node;
  g1_photoContent!: Node;
  g1_inFrame!: Node;
  g1_takePhotoButton!: Node;
  /** The flash. */
  g1_takePhotoTrans!: Node;
  g1_takePhoto!: Node;
  /**
   * In this order: the hand for zooming, then the one for the shutter. setZoom takes them apart by
   * position.
   */
  g1_guides!: Node[];

  GameUI01_32_02!: Node;
  /** The falling bouquet, and the caught one. */
  g2_flower!: Node;
  g2_flower1!: Node;
  g2_drawLineCom = needs(DrawLineBody);
  g2_flowerContact = needs(PhysicsContact);
  g2_endPointNode!: Node;
  /** What Minnow and Bun dream of. */
  wish!: Node;
  /**
   * Set by the first touch of the paws, so that further contacts don't run the catch twice.
   */
  private g2_isFlowerCollision = false;
  /**
   * Set at the first touch of the lawn. It keeps a bounce from repeating the remark and silences
   * the praise for a held bouquet.
   */
  private g2_hasLanded = false;
  /** The line has touched the bouquet. */
  private g2_isLed = false;
  /**
   * Unknown until stage 2 has begun once; until then a reset leaves the bouquet where it is.
   */
  private g2_flowerStartPos?: Point;
  private g2_flowerStartAngle = 0;
  /**
   * Tells the two timers started after the line that the catch has happened, so that they do
   * nothing.
   */
  private g2_isWin = false;

  GameUI01_32_03!: Node;
  g3_drawGraphisCom = needs(DrawGraphisCom);
  g3_imgLove!: Node;
  g3_nibbler!: Node;

  GameUI01_32_04!: Node;
  g4_ballList!: Node[];
  /**
   * This list and g4_ballExpEff run parallel to g4_ballList: index i belongs to balloon i in all
   * three.
   */
  g4_ballParticle = needsAll(Particles);
  g4_ballExpEff!: Node[];
  /** The fireworks and the rain of confetti. */
  g4_finale!: Node[];
  snail!: Node;
  crackAudioClip!: Sound;

  override onLoad() {
    super.onLoad();

    this.g2_flowerContact.onBeginContact = (contact, own, other) => this.onG2FlowerContact(contact, own, other);
  }

  override resetView() {
    this.resetG1State();
    this.resetG2State();
  }

  // ---- 1: everybody in the picture

  private resetG1State() {
    for (const each of [this.g1_takePhotoTrans, this.g1_takePhoto, this.g1_phone]) each.opacity = 0;
    this.stopListening(this.g1_phone);
  }

  initEventGame01_32_01() {
    const { storyGame, g1_phone: phone } = this;
    Object.assign(phone, { opacity: 255, x: storyGame.cameraInPrefab.node.x });
    // 1 lies just above ZOOM.fits, so the photo can't be right before the player has zoomed out.
    this.setZoom(1);
    // the phone still zooms when the stage is over
    this.stopListening(phone);
    this.zoomByFinger(phone);
    this.touch(this.g1_takePhotoButton, { lift: () => this.takePhoto() });
    this.dressCopies();
    // setZoom moves the outer two only when the fit changes, so their starting places are set
    // here.
    this.squeezeIn(false);
    // nobody sticks out from behind the phone
    for (const role of storyGame.roles.slice(0, IN_PHOTO)) role.opacity = 0;
  }

  /** One finger drags up and down. Two that both move pinch, while one that only rests leaves the zoom to the other. */
  private zoomByFinger(phone: Node) {
    const { storyGame, g1_photoContent: content } = this;
    let zoom = 1;
    let from = new Map<number, Point>();
    // Stays true until a new touch starts, so that a finger left over from a pinch has to travel
    // TAPPED before it zooms.
    let isPinch = false;
    const hasMoved = new Set<number>();
    /** Whatever the fingers do from now on counts from where they are. */
    const begin = ({ fingers }: Touch) => {
      zoom = content.scale;
      from = new Map(fingers.map(finger => [finger.id, finger.point]));
      hasMoved.clear();
    };
    const start = (touch: Touch) => {
      begin(touch);
      isPinch = false;
    };
    // With one finger, 200 units of travel change the zoom by 1: a drag of 45 down takes it from 1
    // to 0.775. With two moved fingers the zoom follows the ratio of their distances.
    const move = (touch: Touch) => {
      const { id, point: at, delta, fingers } = touch;
      // it may have been held since before a replay
      if (!from.has(id)) begin(touch);
      if (point.distance(from.get(id)!, at) >= TAPPED) hasMoved.add(id);
      const other = hasMoved.has(id) && fingers.find(finger => finger.id !== id && hasMoved.has(finger.id));
      if (other) {
        isPinch = true;
        // Fingers that began 200 apart at zoom 1 and are now 150 apart give 0.75. It is measured
        // from where the gesture began, not from the last step.
        this.setZoom((zoom * point.distance(at, other.point)) / point.distance(from.get(id)!, from.get(other.id)!));
        // the finger that lifts last always slips a little
      } else if (!isPinch || hasMoved.has(id)) this.setZoom(content.scale + delta.y / ZOOM.drag);
    };
    const lift = (touch: Touch) => {
      const { x, y } = point.sub(touch.point, touch.start);
      // Must come before `begin`, which clears hasMoved. The distance is checked too, because
      // hasMoved may have been cleared while this finger was down, when another one lifted.
      const isTap = !hasMoved.has(touch.id) && Math.hypot(x, y) < TAPPED;
      begin(touch);
      if (isPinch || !this.isInGame || this.everybodyFits) return;
      if (isTap || Math.abs(x) > 2 * Math.abs(y)) this.complain(isTap ? 1492 : 1477, storyGame.roles[6]!);
    };
    listen(this, phone, { start, move, lift });
  }

  /** Somebody in the phone speaks: over the heads, unless these are too near to the upper edge. */
  private complain(line: number, guest: Node) {
    this.storyGame.say(line, guest, { below: this.g1_photoContent.scale > TOO_CLOSE });
  }

  private get everybodyFits() {
    // a zoom is a sum of many small steps
    return this.g1_photoContent.scale <= ZOOM.fits + 1e-9;
  }

  private setZoom(wanted: number) {
    const zoom = clamp(wanted, ZOOM.least, ZOOM.most);
    this.g1_photoContent.scale = zoom;
    // Empty at the least zoom and 198 high at the most; a zoom of 1 gives 198 * 0.3 = 59.4.
    this.g1_progBar.height = BAR * (zoom - ZOOM.least);
    // playing with the zoom afterwards leaves the photo and its last line alone
    if (!this.isInGame) return;
    const [toZoom, toShoot] = this.g1_guides as [Node, Node];
    // `active` still holds the answer of the previous call, so the block runs when the fit changes
    // and not on each small step of a drag. It has to be read before it is set below.
    if (this.g1_inFrame.active !== this.everybodyFits) {
      if (this.everybodyFits) this.storyGame.hush();
      this.squeezeIn(this.everybodyFits);
      this.g1_inFrame.stopTweens();
      this.g1_inFrame.opacity = 0;
      // The corners appear after the outer two have stepped in, not while these are still on their
      // way.
      tween(this.g1_inFrame).wait(STEP_IN).to(0.1, { opacity: 255 });
    }
    this.g1_inFrame.active = this.everybodyFits;
    toZoom.opacity = this.everybodyFits ? 0 : 255;
    toShoot.opacity = 255 - toZoom.opacity;
  }

  /** The outer two stand so near the edge that they step in as soon as there is room. */
  private squeezeIn(fits: boolean) {
    for (const [role, { outside, inside }] of Object.entries(EDGES)) {
      const guest = this.storyGame.roles[Number(role)]!;
      // A zoom that crosses the limit back and forth would otherwise leave two tweens pulling at
      // the same x.
      guest.stopTweens();
      tween(guest).to(STEP_IN, { x: fits ? inside : outside });
      this.storyGame.runAnim(guest.name, fits ? 'anim_face_happy_0' : 'anim_face_sweat_0');
    }
  }

  /**
   * The copies follow the originals four places later: role1 is copied to role5, role4 to role8.
   * Each takes over skin and current animations, so the phone shows the guests as they stood in
   * the garden.
   */
  private dressCopies() {
    const { storyGame } = this;
    for (const [i, role] of storyGame.roles.slice(0, IN_PHOTO).entries()) {
      const original = role.get(Skeleton)!;
      const copy = `role${i + 1 + IN_PHOTO}`;
      storyGame.setSkin(copy, original.skin);
      storyGame.runAnim(copy, original.current());
    }
    // After the loop, so that the bride's copy holds her bouquet whatever the original's hands
    // were doing.
    storyGame.runAnim('role6', 'anim_hand_bouquet01_128', 'anim_hand_bouquet02_128');
  }

  private async takePhoto() {
    // everybodyFits is read once here, because the phone goes on zooming while the flash fades and
    // the outcome must not change with it.
    const { storyGame, g1_takePhotoTrans: flash, everybodyFits } = this;
    const isTooClose = this.g1_photoContent.scale > TOO_CLOSE;
    // Set before the flash: a zoom during it then neither moves the outer two nor brings the
    // corners back.
    this.isInGame = false;
    if (everybodyFits) this.decideWin();
    else if (isTooClose) this.complain(1478, storyGame.roles[5]!);
    else this.complain(1455, storyGame.roles[7]!);
    storyGame.playClickSound();
    this.g1_inFrame.active = false;
    flash.stopTweens();
    flash.opacity = 255;
    this.g1_takePhoto.opacity = everybodyFits ? 255 : 0;
    await tween(flash).to(0.5, { opacity: 0 }).done();
    if (everybodyFits) return this.winWithMark();
    storyGame.runAnim('role8', 'anim_face_cry_128');
    await this.replayStage();
  }

  // ---- 2: the bouquet

  private resetG2State() {
    const { g2_flower: flower } = this;
    const { step } = this.storyGame;
    this.g2_isFlowerCollision = this.g2_hasLanded = this.g2_isLed = false;
    this.g2_drawLineCom.setCanDraw(false);
    flower.position = this.g2_flowerStartPos ?? flower.position;
    flower.angle = this.g2_flowerStartAngle;
    flower.active = step < 3;
    this.g2_flower1.active = step === 3;
  }

  initEventGame01_32_02() {
    // Kept so that a reset can put the bouquet back after a fall has moved and turned it.
    this.g2_flowerStartPos = this.g2_flower.position;
    this.g2_flowerStartAngle = this.g2_flower.angle;
    this.drawOneLine(this.g2_drawLineCom, () => this.onG2FirstDrawEndCallBack());
    this.g2_isWin = false;
  }

  private onG2FirstDrawEndCallBack() {
    this.wish.active = false;
    this.storyGame.hush();
    // Until now the body was kinematic and hung in the air; as a dynamic one it falls.
    Object.assign(this.g2_flower.get(Body)!, { kind: 'dynamic', velocity: DRIFT });
    this.after(SECONDS_TO_LIE, () => this.g2_isWin || this.g2_hasLanded || this.praiseCatch());
    this.after(SECONDS_TO_CATCH, () => this.g2_isWin || this.missBouquet());
  }

  /** A line that holds the bouquet has caught it, but for nobody. */
  private praiseCatch() {
    const { storyGame } = this;
    const { x, y } = this.g2_flower.get(Body)!.velocity;
    if (Math.hypot(x, y) < AT_REST) storyGame.say(1484, storyGame.roles[0]!, { below: true });
  }

  private missBouquet() {
    const { storyGame } = this;
    this.g2_drawLineCom.cleanAllLine();
    // a kinematic body would keep drifting
    Object.assign(this.g2_flower.get(Body)!, { kind: 'kinematic', velocity: { x: 0, y: 0 }, spin: 0 });
    for (const role of ['role1', 'role2', 'role4']) storyGame.runAnim(role, 'anim_face_sad_0');
    this.replayStage();
  }

  /** It lies on the lawn: Minnow says what a line beside it lacks, the bride wants none, and Pokey reaches for it. */
  private react() {
    const { storyGame } = this;
    this.g2_hasLanded = true;
    for (const role of ['role1', 'role4']) storyGame.runAnim(role, ...poseNames('stand', 0, 'sad'));
    // The first case that applies speaks, so a bouquet no line has touched gets 1511 wherever it
    // lies. A guided one at x -260 is the bride's, one at -100 makes Pokey reach for it.
    if (!this.g2_isLed) return storyGame.say(1511, storyGame.roles[0]!, { below: true });
    if (this.g2_flower.x < BRIDES_SIDE) return storyGame.say(1491, storyGame.roles[1]!);
    storyGame.runAnim('role3', 'anim_hand_cheer01_0', 'anim_hand_cheer02_0');
    storyGame.say(1335, storyGame.roles[2]!, { below: true });
  }

  /**
   * The tag of the other collider decides what a contact means. A touch of the lawn doesn't end
   * the try, so the bouquet may still reach the paws until the timer runs out.
   */
  private onG2FlowerContact(_contact: Contact, _selfCollider: Collider, otherCollider: Collider) {
    if (otherCollider.tag === LINE_TAG) this.g2_isLed = true;
    if (otherCollider.tag === LAWN && !this.g2_hasLanded && this.isInGame) this.react();
    if (this.g2_isFlowerCollision || otherCollider.tag !== PAWS || !this.isInGame) return;
    this.g2_isWin = this.g2_isFlowerCollision = true;
    // Put off until the contact callback is over, because the catch changes the body's kind and
    // moves the bouquet.
    this.after(0, () => this.catchBouquet());
  }

  private async catchBouquet() {
    const { storyGame, g2_flower: flower } = this;
    const bun = storyGame.roles[3]!;
    flower.get(Body)!.kind = 'static';
    storyGame.runAnim('role1', 'anim_face_surprise_101', 'anim_hand_catch01_101', 'anim_hand_catch02_101');
    storyGame.runAnim('role4', 'anim_face_blush_128', 'anim_hand_catch01_128', 'anim_hand_catch02_128');
    bun.scaleX = Math.abs(bun.scaleX);
    // The falling bouquet is moved to the end point and hidden, and the caught one, which stands
    // at the same spot, is shown in its place.
    placeInWorld(flower, this.g2_endPointNode.toWorld());
    Object.assign(flower, { angle: 0, active: false });
    this.g2_flower1.active = true;
    storyGame.say(1211, bun);
    await this.winWithMark();
    this.g2_drawLineCom.cleanAllLine();
  }

  // ---- 3: a heart

  initEventGame01_32_03() {
    const { g3_drawGraphisCom: figure, g3_imgLove: love } = this;
    const traced = () => {
      this.winWithMark();
      figure.node.active = false;
      love.stopTweens();
      // The picture is 160 wide, so it starts at 400, a little wider than the traced heart's 360,
      // and grows to 512 while it fades.
      Object.assign(love, { active: true, scale: 2.5, opacity: 255 });
      tween(love).to(1, { scale: 3.2, opacity: 0 });
    };
    this.trace(figure, traced, () => void this.storyGame.showWrong());
    const fibs = this.storyGame.roles[8]!;
    this.remark(fibs, 1401);
    // the heart above him may be half drawn
    this.remark(this.g3_nibbler, 1401, fibs, { gives: fibs, below: true });
  }

  // ---- 4: balloons

  initEventGame01_32_04() {
    let popped = 0;
    this.remark(this.snail, 1402);
    for (const [i, balloon] of this.g4_ballList.entries()) {
      this.onTap(balloon, () => {
        this.pop(i);
        // An exact match, not `>=`, so that a fourth pop doesn't celebrate again.
        if (++popped === BALLOONS_TO_POP) this.celebrate();
      });
    }
  }

  /**
   * Serves both the taps and the balloons that burst by themselves. The `active` set to false here
   * is also how `celebrate` finds out which are left.
   */
  private pop(i: number) {
    const balloon = this.g4_ballList[i]!;
    const burst = this.g4_ballExpEff[i]!;
    Object.assign(balloon, { active: false, opacity: 0 });
    // Burst and confetti take the balloon's position within the bunch. That fits because the bunch
    // stands at 0, 0 once it has risen; if it rested elsewhere, they would appear beside the
    // balloon.
    for (const effect of [this.g4_ballParticle[i]!.node, burst]) {
      Object.assign(effect, { position: balloon.position, opacity: 255, active: true });
    }
    burst.stopTweens();
    tween(burst).wait(0.5).to(0.5, { opacity: 0 });
    audio.effect(this.crackAudioClip);
  }

  private celebrate() {
    const { storyGame } = this;
    for (const effect of this.g4_finale) effect.active = true;
    // the last ones burst by themselves
    const left = [...this.g4_ballList.keys()].filter(i => this.g4_ballList[i]!.active);
    // With three of five popped, the remaining two burst after 0.4 and 0.7 seconds.
    for (const [turn, i] of left.entries()) this.after(0.4 + turn * 0.3, () => this.pop(i));
    for (const { name, isLive } of storyGame.roles) if (isLive) storyGame.runAnim(name, ...poseNames('dance', 0));
    // After the dance poses, so that Minnow and Bun end up with the loving faces.
    for (const role of ['role1', 'role4']) storyGame.runAnim(role, 'anim_face_love_0');
    storyGame.playSound(SOUNDS.clap);
    storyGame.say(1216, storyGame.roles[0]!, { below: true });
    this.winWithMark();
  }
}

/**
 * The order is binding: 0 to 3 stand in the garden, 4 to 7 are their copies in the phone, 8 is
 * Fibs. The class uses these indexes as well as names that count from 1, so role4 is index 3. New
 * guests belong at the end.
 */
const everybody = cast(
  ...(['minnow', 'radish', 'pokey', 'bun', 'minnow', 'radish', 'pokey', 'bun'] as const),
  ...(['fibs', 'oink', 'woof', 'swipe', 'curly', 'bones'] as const),
);
const [minnow, radish, pokey, bun, minnowShot, radishShot, pokeyShot, bunShot, fibs, oink, woof, swipe, curly, bones] =
  everybody;

const { phone, content } = phoneWith(...[minnowShot, bunShot, radishShot, pokeyShot].map(copy => copy.node));
const [day, dusk, night] = [weddingLawn(), weddingLawn('dusk'), weddingLawn('night')];
const arch = flowerArch();
const snail = picture('snail', 'snail', { ...square(430, -478, 95), active: false }, swaying(7, 0.9));
/**
 * Children are drawn from back to front: the lawns and fireworks first, Fibs before the cake so
 * that it covers him, the phone last, over the rest of the garden.
 */
const garden = node(
  'garden',
  {},
  ...[day, dusk, night, fireworks, weddingAisle(), arch, fairyLights, fibs.node, cakeTable, ...tiers],
  ...[curly, woof, swipe, pokey, radish, oink, bones, bun, minnow].map(({ node }) => node),
  ...[snail, phone],
);
/**
 * Right of the cake's middle, at x -150, so that he looks out from behind it; the touch area
 * `nibbler` is centred at -148 to match.
 */
const NIBBLER = CAKE.x + 118;
const nibbling = fibs.at(NIBBLER, -185, { size: 0.6, feels: 'chew' });
/**
 * Counts from the bottom: tiersLeft(5) hides tiers 5 and 6, tiersLeft(2) all but the lowest two.
 */
const tiersLeft = (count: number) => hides(...tiers.slice(count));

const g1_guides = [
  guideHand('guide zoom', { x: GAUGE.x, y: 90 }, [0, -160]),
  guideHand('guide shutter', { x: 20, y: -385 }),
];

/** Over the newly-weds: it takes a slide to get from there to the others. */
const HOVERS = { x: -90, y: 270 };
const CAUGHT = { x: 168, y: -270 };
/** Its stem points the way it drifts. */
const MIRRORED = { scaleX: -1 };
const flower = node(
  'flower',
  HOVERS,
  // the blossoms are what falls on a line
  bouquet('bouquet', { ...MIRRORED, x: -30, y: -14 }),
  part(Body, { kind: 'kinematic', gravityScale: 2.4 }),
  part(CircleCollider, { radius: 40 }),
  part(PhysicsContact),
);
const falling = node(
  'falling',
  { active: false },
  // it reaches over their heads, where a slide that leads to them ends
  obstacle('paws', { x: 220, y: -150 }, 320, 280, PAWS),
  obstacle('lawn', { x: 0, y: -520 }, 2400, 100, LAWN),
  obstacle('edge', { x: 420, y: 200 }, 80, 900),
  flower,
);
/**
 * Makes the flight from the bride to HOVERS in the opening, with two full turns by its angle of
 * 720, before the falling bouquet with its physics replaces it.
 */
const thrown = bouquet('thrown bouquet', { ...MIRRORED, x: -245, y: -290, active: false });
const caught = bouquet('caught bouquet', { ...CAUGHT, active: false });
const endPoint = node('end point', CAUGHT);
const { sheet, pen } = solidPen({ y: -110, height: 1060 });
const wish = node(
  'wish',
  { x: 170, y: 62, active: false },
  ...thoughtCloud({ width: 176, height: 132 }, [-62, -78, 26], [62, -78, 26]),
  bouquet('dream', { width: 100, height: 100 }),
);

/**
 * Starts at scale 0 instead of inactive, so a single `moves` to a larger scale makes it appear.
 */
const popsUp = (icon: Picture, x: number, y: number, size: number) =>
  picture(icon.name, icon, { ...square(x, y, size), scale: 0 });
/** Bun has had it in his jacket all along. */
const POCKET = { x: 55, y: -275 };
const butter = popsUp(pic('butter'), POCKET.x, POCKET.y, 130);
const scent = particles('scent', 'stars', { ...POCKET, active: false }, { endless: true });
/** Both think of what it said. */
const cookie = node(
  'cookie',
  { x: 40, y: 40, scale: 0 },
  ...thoughtCloud({ width: 186, height: 136 }, [-66, -80, 26], [66, -80, 26]),
  picture('fortune', 'opened-fortune-cookie', { width: 135, height: 108 }),
);
const loaf = picture('loaf', heartLoaf, { x: 60, y: -300, scale: 0 });
const hearts = particles(
  'hearts',
  'hearts',
  { y: -120, active: false },
  { endless: true, lasts: 2.4, speed: 420, size: 50, endSize: 80 },
);

const bunch = node('balloons', { y: -420, active: false }, ...balloons);
const g4_ballParticle = balloons.map((_, i) =>
  particles(`confetti ${i}`, 'confetti', { active: false }, { amount: 40, spread: 180, speed: 900 }),
);
const g4_ballExpEff = balloons.map((_, i) => bang(`bang ${i}`));

const BRIDESMAID = { skin: 'bridesmaid', feels: 'happy' } as const;
const BRIDE = { skin: 'bride', feels: 'happy' } as const;
const GROOM = { skin: 'groom', feels: 'happy' } as const;
const BEST_MAN = { skin: 'suit', feels: 'happy' } as const;
const POSING = { size: 0.72, feels: 'happy' } as const;
const FAR = { size: 0.55, feels: 'happy' } as const;

/**
 * Ties the nodes to the class: a key of `own` has to match a field name. In a stage, `there` sets
 * the scene, `before` plays up to the task, `asks` states it and `after` plays once it is solved.
 * The four stages share their figures, so `there` has to place whatever an earlier stage has moved
 * or hidden.
 */
export default story(vantu_kel_level_story01_32, {
  cast: everybody,
  own: {
    g1_phone: phone,
    g1_progBar: zoomBar,
    g1_photoContent: content,
    g1_inFrame: inFrame,
    g1_guides,
    g1_takePhotoButton: shutter,
    g1_takePhotoTrans: flash,
    g1_takePhoto: photo,
    g2_flower: flower,
    g2_flower1: caught,
    g2_drawLineCom: pen,
    g2_flowerContact: flower,
    g2_endPointNode: endPoint,
    wish,
    g3_drawGraphisCom: heart.figure,
    g3_imgLove: redHeart,
    g3_nibbler: nibbler,
    g4_ballList: balloons,
    g4_ballParticle,
    g4_ballExpEff,
    g4_finale: [fireworks, confettiRain],
    snail,
    crackAudioClip: soundOf('pop'),
  },
  front: [
    ...[flash, wish, thrown, falling, caught, endPoint, pen, scent, butter, cookie, hearts, loaf, redHeart],
    ...[bunch, ...g4_ballExpEff, ...g4_ballParticle, confettiRain, theEnd],
  ],
  imgRight: [rightMark({ y: 300 })],
  imgWrongs: [wrongMark({ y: 150 })],
  stages: {
    '01_32_01': {
      from: 0,
      scene: garden,
      there: [
        shows(phone, snail),
        minnow.at(-262, -450, { ...BRIDESMAID, size: 0.72 }),
        radish.at(-90, -420, { ...BRIDE, size: 0.72, hands: 'bouquet', feels: 'bored' }),
        pokey.at(190, -420, { ...GROOM, size: 0.72, does: 'walk' }),
        bun.at(275, -450, { ...BEST_MAN, size: 0.76 }),
        minnowShot.at(EDGES[4].outside, -250, { ...POSING, does: 'wave' }),
        radishShot.at(-85, -240, POSING),
        pokeyShot.at(75, -240, POSING),
        bunShot.at(EDGES[7].outside, -250, { ...POSING, size: 0.8 }),
        moves(snail, { x: 230 }),
      ],
      before: [
        together(pokey.says(1207), pokey.moves({ x: 85 }, 3.4), moves(snail, { x: -10 }, 3.4)),
        together(pokey.does('stand'), pokey.feels('happy'), radish.feels('love'), minnow.hands('phone', 'stand')),
        minnow.says(1208),
        // it is in the player's hand now
        together(minnow.hands('stand'), hides(snail, cakeTable, ...tiers)),
      ],
      asks: '调整镜头',
      panel: [shutter],
      isRiddle: true,
      guides: g1_guides,
      after: [sound('clap'), radishShot.hands('bouquet'), bunShot.says(1209, 'laugh')],
    },
    '01_32_02': {
      from: 10.01,
      scene: garden,
      there: [
        tiersLeft(6),
        hides(arch),
        nibbling,
        // behind the cake, or the bride's bubble would cover him
        moves(fibs.node, { x: CAKE.x }),
        pokey.at(-115, -400, { ...GROOM, size: 0.62 }),
        radish.at(-265, -460, { ...BRIDE, size: 0.72, hands: 'hold' }),
        bun.at(85, -450, { ...BEST_MAN, size: 0.72, feels: 'standard' }),
        minnow.at(248, -450, { ...BRIDESMAID, size: 0.72 }),
        shows(thrown),
      ],
      before: [
        together(
          radish.says(1210),
          inTurn(
            wait(1.4),
            together(radish.hands('cheer'), sound('cakeFlies'), moves(thrown, { ...HOVERS, angle: 720 }, 0.9, smooth)),
          ),
        ),
        together(hides(thrown), shows(falling), minnow.hands('cheer'), bun.hands('stand', 'cheer')),
        together(bun.feels('surprise'), radish.hands('cheeks'), fibs.moves({ x: NIBBLER })),
        minnow.says(1456, 'amazed'),
        shows(wish),
      ],
      asks: '画线接住花球',
      panel: [sheet],
      guides: [guideHand('guide slide', { x: -170, y: 170 }, [290, -170])],
      after: [
        together(minnow.feels('idea'), pokey.feels('surprise'), radish.feels('amazed')),
        together(minnow.says(1212), shows(scent), moves(butter, { scale: 1 }, 0.3, backOut)),
        // nothing that smells good is safe from Fibs
        together(hides(scent), moves(butter, { x: -116, y: 36, scale: 0.5 }, 0.4, smooth)),
        // Pokey reaches for the bouquet that was thrown a while ago
        together(sound('munching'), fibs.feels('yum'), bun.feels('surprise'), pokey.hands('cheer'), wait(0.3)),
      ],
    },
    '01_32_03': {
      from: 26.51,
      scene: garden,
      there: [
        tiersLeft(5),
        hides(day, arch),
        shows(dusk),
        nibbling,
        radish.at(280, -225, { ...BRIDE, ...FAR, does: 'point', feels: 'amazed' }),
        minnow.at(-135, -500, { ...BRIDESMAID, size: 0.85, feels: 'blush', hands: 'hold' }),
        bun.at(135, -500, { ...BEST_MAN, size: 0.85, feels: 'blush', hands: 'hold' }),
        moves(caught, { x: -125, y: -300 }),
      ],
      before: [
        together(radish.says(1213), moves(cookie, { scale: 1 }, 0.3, backOut)),
        moves(cookie, { scale: 0 }, 0.2),
      ],
      asks: '画出心形',
      panel: [heart.figure, nibbler],
      guides: [heart.guide],
      after: [
        together(bun.hands('holdthing', 'hold'), moves(loaf, { scale: 0.85, x: 75 }, 0.35, backOut)),
        together(
          bun.says(1214),
          inTurn(wait(1), minnow.feels('love'), radish.does('cheer'), shows(hearts), sound('clap')),
        ),
        together(minnow.feels('kiss'), minnow.moves({ x: -85, angle: -7 }, 0.3), moves(caught, { x: -65 }, 0.3)),
        together(
          fibs.says(1400, 'yum'),
          inTurn(wait(0.9), moves(loaf, { x: -130, y: -20, scale: 0.4 }, 0.3, smooth), sound('munching')),
          inTurn(wait(1.1), minnow.feels('surprise'), bun.feels('surprise')),
        ),
      ],
    },
    '01_32_04': {
      from: 32.01,
      scene: garden,
      there: [
        tiersLeft(2),
        hides(day),
        shows(night, fairyLights, bunch, snail),
        moves(bunch, { opacity: 0 }),
        moves(snail, { x: -190, y: -490 }),
        radish.at(-62, -195, { ...BRIDE, ...FAR }),
        pokey.at(62, -195, { ...GROOM, ...FAR }),
        curly.at(300, -235, FAR),
        swipe.at(205, -300, FAR),
        woof.at(-200, -370, FAR),
        oink.at(-285, -470, { ...FAR, skin: 'inLantern', size: 0.58 }),
        bones.at(280, -490, { ...FAR, size: 0.42 }),
        minnow.at(-78, -510, { ...BRIDESMAID, size: 0.7 }),
        bun.at(82, -510, { ...BEST_MAN, size: 0.7 }),
      ],
      before: [
        pokey.hands('raise', 'stand'),
        pokey.says(1215),
        together(moves(bunch, { opacity: 255 }, 0.2), moves(bunch, { y: 0 }, 0.9, smooth)),
      ],
      asks: '点击气球',
      guides: [guideHand('balloon 2 guide', { y: 250 })],
      after: [
        fibs.at(CAKE.x, -235, { size: 0.62, feels: 'chew', does: 'eat' }),
        sound('munching'),
        together(
          inTurn(fibs.moves({ y: -135 }, 0.15), fibs.says(1217)),
          inTurn(wait(1.2), moves(theEnd, { scale: 1 }, 0.4, backOut)),
        ),
      ],
    },
  },
});

/**
 * Stage 1 drags 45 down, from zoom 1 to 0.775, then takes the photo. The line of stage 2 runs
 * below the hovering bouquet and down to x 120, within reach of the paws, with 1.5 seconds for the
 * slide. Stage 4 pops exactly BALLOONS_TO_POP.
 */
export const solve = {
  1: [drag([0, 250], { by: [0, -45] }), tap('shutter')],
  2: [stroke([-190, 170], [-60, 80], [120, 0]), pause(1.5)],
  3: [stroke(...heart.way)],
  4: [tap('balloon 0'), tap('balloon 2'), tap('balloon 3')],
};
/**
 * Stage 1 shoots at the opening zoom of 1, at which not everybody fits. Stage 2 draws a line that
 * ends far left of the paws and waits 4.2 seconds, just past SECONDS_TO_CATCH. Stage 3 draws a
 * straight line instead of a heart.
 */
export const wrong = {
  1: [tap('shutter'), pause(0.7)],
  2: [stroke([-300, 200], [-200, 200]), pause(4.2)],
  3: [stroke([0, 100], [0, -200])],
};
