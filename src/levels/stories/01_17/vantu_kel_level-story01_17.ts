/*
 * Plays a two-part puzzle about a hat and a falling melon, and builds the pictures and colliders
 * for it. In the first part a tap on the scarecrow swaps its two pictures and gives Bun another
 * skin. In the second the drawn line sets the hanging melon free: touching the icing loses, and
 * three seconds without that wins. The winning timer and the contact handler work against each
 * other through isInGame and cancel, so whichever comes first must shut out the other. The story
 * call at the end ties the nodes to the fields of the class and lists what is played around each
 * part.
 */
import { keys, type Node, needs, node, type Point, part, pic, picture, point, smooth, tween } from '#engine';
import { placeInWorld } from '#gestures';
import { wrongMark } from '#level';
import { DrawLineBody, PhysicsContact } from '#lines';
import { Body, CircleCollider, type Collider, type Contact } from '#physics';
import { hand, inHand, outfitOf, ownHands, ownOutfit } from '#puppet';
import { guideHand, square } from '#scenery';
import { wait as pause, stroke, tap } from '#solving';
import {
  cast,
  hides,
  moves,
  SOUNDS,
  shows,
  sound,
  story,
  together,
  vantu_kel_level_storytemp,
  voice,
  wait,
} from '#story';
import { cake } from '../sets/cake';
import { obstacle, solidPen } from '../sets/falling';
import { crow, field, hotSun, jealousCrow, picnicRug, scarecrow, wholeMelon } from './field';

/** The tag of the collider that the melon must not hit. */
const CAKE = 1;
/**
 * Counted from the moment the melon is let go. The timer in dropMelon wins after this time unless
 * onMelonHit cancels it first.
 */
const SECONDS_TO_HOLD = 3;
/** The melon hangs from the crow's beak, clear of the branch. */
const BEAK = { x: 64, y: 298 };
/**
 * Shared by the hanging, the carried and the tossed melon, so that one can take another's place
 * without a jump in size.
 */
const MELON = { width: 100, height: 140 };
/** Heavy and turning, so that it rolls off a mere dot of a line. */
const ROLLING = { gravityScale: 2, spin: -200 };
/** The melon's place on Bun's hat. */
const HAT = { x: 258, y: -6 };
/** On its way there from the left it passes over Radish's ears. */
const OVER_EARS = 190;
/**
 * tossToBun flies for this long and the script after the second part waits for the same time, so
 * the slices appear just as the tossed melon vanishes.
 */
const TOSS_SECONDS = 0.6;

/** Radish has found the perfect man: tall, quiet, never argues. He is full of straw. */
export class vantu_kel_level_story01_17 extends vantu_kel_level_storytemp {
  GameUI01_17_01!: Node;
  /** The picnic, the scarecrow with his hat, the scarecrow without it. */
  g1_items!: Node[];
  creamCake!: Node;
  cakesMouth!: Node;
  hotSun!: Node;

  GameUI01_17_02!: Node;
  phyContact = needs(PhysicsContact);
  drawLineCom = needs(DrawLineBody);
  nWrong!: Node;
  /** The first is the melon. */
  g2_items!: Node[];
  /** Takes the melon's place when the physics is over. */
  tossedMelon!: Node;
  /**
   * Saved once in onLoad, before a drop can move the melon, and matched to g2_items by index.
   */
  private g2_itemStartPos: Point[] = [];
  /** Whether the melon has rolled into the scarecrow's face. */
  private isHeaded = false;

  override onLoad() {
    super.onLoad();
    this.drawLineCom.setCanDraw(false);
    this.phyContact.onBeginContact = (contact, own, other) => this.onMelonHit(contact, own, other);
    this.g2_itemStartPos = this.g2_items.map(item => item.position);
  }

  override resetView() {
    this.g1_items[0]!.active = true;
    // From the second part on Bun wears the hat, so the scarecrow has to stay bareheaded when that
    // part is set up again.
    this.setHatOn(this.storyGame.step <= 1);
    for (const [i, item] of this.g2_items.entries()) {
      // A finished try leaves the melon static, and after a win hidden as well, so it needs its
      // kind, place, angle and visibility back before it can hang again.
      item.get(Body)!.kind = 'kinematic';
      Object.assign(item, { position: this.g2_itemStartPos[i], angle: 0, active: true });
    }
    this.drawLineCom.setCanDraw(false);
    this.drawLineCom.cleanAllLine();
    this.creamCake.scaleY = 1;
    for (const thing of [this.nWrong, this.tossedMelon, this.GameUI01_17_01, this.GameUI01_17_02]) thing.active = false;
  }

  // ---- 1: Bun borrows a hat

  initEventGame01_17_01() {
    // The roles come in the order of the cast list, which makes Bun 'role3' in the calls that go
    // by name.
    const [minnow, radish, bun] = this.storyGame.roles as [Node, Node, Node];
    this.touch(this.creamCake, { start: () => this.tryCream(bun) });
    this.remark(minnow, 1385, minnow, { below: true });
    this.remark(this.hotSun, 1095, bun, { below: true });
    this.remark(radish, 1363);
    this.onTap(this.g1_items[1]!, () => {
      this.storyGame.hush();
      this.setHatOn(false);
      this.storyGame.setSkin('role3', 'a_moren2');
      this.winStage({ chime: true });
    });
  }

  /** Icing makes a cool hat, for a moment. */
  private tryCream(bun: Node) {
    this.storyGame.setSkin('role3', creamHat);
    this.storyGame.say(1362, bun, { below: true });
    // The check on isInGame is for a hat taken within these two seconds: a late timer could
    // otherwise put skin 'b' back over the borrowed hat.
    this.after(2, () => this.isInGame && this.storyGame.setSkin('role3', 'b'));
  }

  /**
   * Two pictures of the scarecrow share one place, and exactly one of them is active. Index 0 of
   * g1_items is the picnic, which is not touched here.
   */
  private setHatOn(isOn: boolean) {
    this.g1_items[1]!.active = isOn;
    this.g1_items[2]!.active = !isOn;
  }

  // ---- 2: a melon over the cake

  initEventGame01_17_02() {
    this.cancel();
    this.nWrong.active = false;
    this.drawOneLine(this.drawLineCom, () => this.dropMelon());
    this.creamCake.scaleY = 1;
    this.isHeaded = false;
    this.storyGame.say(1430, this.cakesMouth, { below: true });
  }

  /**
   * Looks for the melon near the scarecrow's face, but only while it is falling in a running game.
   * isHeaded stays true after the first find, so Radish speaks once per try and not on every
   * frame. At its start the melon is about 246 away from the face, well outside the 115 that
   * count.
   */
  override update() {
    if (!this.isInGame || this.isHeaded || this.melon.get(Body)!.kind !== 'dynamic') return;
    this.isHeaded = point.distance(this.melon.position, FACE) < FACE_SIZE;
    if (this.isHeaded) this.storyGame.say(1470, this.storyGame.roles[1]!);
  }

  private get melon() {
    return this.g2_items[0]!;
  }

  /**
   * Setting the body to dynamic is what lets go of the melon; until then it is kinematic and hangs
   * still. Gravity and spin are set in the same step, before it can begin to fall.
   */
  private dropMelon() {
    const body = this.melon.get(Body)!;
    body.kind = 'dynamic';
    Object.assign(body, ROLLING);
    this.after(SECONDS_TO_HOLD, () => {
      // The melon is hidden and its body made static before the toss, which starts from the place
      // and angle where it stopped.
      this.melon.active = false;
      body.kind = 'static';
      this.drawLineCom.cleanAllLine();
      this.winStage();
      this.callForMelon();
      this.tossToBun();
    });
  }

  /** Everybody is relieved, and Bun would like the melon. */
  private callForMelon() {
    const { storyGame } = this;
    for (const role of ['role1', 'role2', 'role3']) storyGame.runAnim(role, 'anim_face_happy_0');
    storyGame.runAnim('role3', 'anim_hand_cheer01_0', 'anim_hand_cheer02_0');
  }

  private tossToBun() {
    const { tossedMelon: tossed, melon } = this;
    Object.assign(tossed, { active: true, position: melon.position, angle: melon.angle });
    // The top of the arc is at least 60 above the start. A melon resting at x -150, y -380 is left
    // of 198, so it rises to 190 to clear the ears. One at x 230, y 40 is already past them and
    // rises to 100, since 40 + 60 is more than the 54 needed for the hat.
    const top = Math.max(melon.y + 60, melon.x < HAT.x - 60 ? OVER_EARS : HAT.y + 60);
    tween(tossed).to(TOSS_SECONDS, { x: HAT.x, angle: melon.angle - 360 });
    // Height runs in a tween of its own beside the even sideways one. The first half slows down
    // towards the top and the second speeds up from it, which together look like a throw under
    // gravity.
    tween(tossed)
      .to(TOSS_SECONDS / 2, { y: top }, t => t * (2 - t))
      .to(TOSS_SECONDS / 2, { y: HAT.y }, t => t * t)
      .call(() => (tossed.active = false));
  }

  private onMelonHit(contact: Contact, own: Collider, other: Collider) {
    if (other.tag !== CAKE || !this.isInGame) return;
    const { storyGame, nWrong, drawLineCom } = this;
    // Closed before anything else, since a rolling melon can touch the icing again and a second
    // contact would start the loss twice.
    this.isInGame = false;
    // the winning timer stops at once, or a late hit would both win and lose
    this.cancel();
    nWrong.stopTweens();
    Object.assign(nWrong, { active: true, scale: 0 });
    // A contact may come without points; the mark then goes to the middle of the melon.
    placeInWorld(nWrong, contact.points[0] ?? own.node.toWorld());
    tween(nWrong).to(0.2, { scale: 1 });
    storyGame.playSound(SOUNDS.bonk);
    tween(this.creamCake).to(0.12, { scaleY: 0.55 });
    for (const role of ['role1', 'role2', 'role3']) storyGame.runAnim(role, 'anim_face_cry_0');
    drawLineCom.setCanDraw(false);
    // The body turns static through a timer of zero seconds and not inside the contact callback,
    // when the physics may still be working on this contact. This and the timer below must be
    // started after cancel, or it would stop them too.
    this.after(0, () => (own.node.get(Body)!.kind = 'static'));
    this.after(1, () => {
      drawLineCom.cleanAllLine();
      void storyGame.regame();
    });
  }
}

const [minnow, radish, bun] = cast('minnow', 'radish', 'bun');

const creamHat = ownOutfit('creamHat', { ...outfitOf('whites'), hat: 'dollop' });

const POLE = { x: -100, y: -285 };
/**
 * Straight above the foot of the pole and 400 higher. update measures the melon's distance to this
 * point.
 */
const FACE = { x: POLE.x, y: 115 };
const FACE_SIZE = 115;
const withHat = scarecrow('scarecrow', POLE, { hasHat: true });
const bareheaded = scarecrow('bareheaded scarecrow', { ...POLE, active: false });
const creamCake = cake('cake', { x: 40, y: -402 });
/** What the cake says hangs from here, at its side and above the buttons of the smallest screen. */
const cakesMouth = node('cake mouth', { x: -64, y: -290, width: 100, height: 90 });
const picnic = node('picnic', {}, picnicRug, creamCake);

/**
 * The collider is a circle of radius 45, a little narrower than the picture, so the melon rolls
 * evenly although it is drawn taller than wide. The contact part sits here because phyContact is
 * bound to this node.
 */
const melon = picture(
  'melon',
  wholeMelon,
  { ...BEAK, ...MELON },
  part(Body, { kind: 'kinematic' }),
  part(CircleCollider, { radius: 45 }),
  part(PhysicsContact),
);
/**
 * Stays hidden until the crow has arrived. Only the icing carries the CAKE tag, so the melon may
 * bump into the meadow, Minnow, Bun's hat or the trunk without losing the game.
 */
const falling = node(
  'falling',
  { active: false },
  obstacle('icing', { x: 40, y: -300 }, 220, 60, CAKE),
  obstacle('meadow', { x: 0, y: -455 }, 2400, 100),
  obstacle("Minnow's head", { x: -255, y: -100 }, 160, 36),
  obstacle("Minnow's ear", { x: -345, y: -40 }, 30, 120),
  obstacle("Bun's hat", { x: 270, y: HAT.y - 65 }, 160, 40),
  obstacle('trunk', { x: 390, y: 0 }, 80, 900),
  melon,
);
/**
 * Flies in beside the crow with the same time and easing and ends at BEAK, where the physical
 * melon hangs. Showing that one and hiding this one is then a swap on the spot.
 */
const carriedMelon = picture('carried melon', wholeMelon, { x: 544, y: 420, ...MELON, active: false });
const tossedMelon = picture('tossed melon', wholeMelon, { ...MELON, active: false });
const { sheet, pen } = solidPen();
const nWrong = wrongMark();

/** For Minnow, Radish and Bun. */
const SHARES = [
  { x: -235, y: -275 },
  { x: 140, y: -120 },
  { x: 250, y: -270 },
];
/**
 * All slices start stacked on the hat where the tossed melon lands, and then slide to the share
 * with the same index.
 */
const slices = SHARES.map((_, i) =>
  picture(`slice ${i}`, 'watermelon', { ...square(HAT.x, HAT.y, 105), active: false }),
);

/** Radish thanks the scarecrow, who needs a hat again. */
const hatSlice = picture('hat slice', 'watermelon', { ...square(140, -120, 105), active: false });

/** Eats a slice from one paw. */
const eatsMelon = ownHands('eatsMelon', which => [
  ...hand(which, [70, 128], [84, 108], [70, 128]),
  ...inHand(which, pic('watermelon')),
  ...keys(`item${which}`, { scaleX: [1.5], scaleY: [1.5] }),
]);
const SITTING = { size: 0.8, does: 'sit' } as const;
/**
 * Both parts spread this into at(), so Radish doesn't move between them. As const keeps it a pair,
 * which the spread needs to fill two parameters.
 */
const RADISH = [165, -275] as const;

/**
 * The keys under own must match the field names of the class. The two fields declared with needs
 * get the nodes that carry the part: the melon and the pen.
 */
export default story(vantu_kel_level_story01_17, {
  cast: [minnow, radish, bun],
  props: [withHat, bareheaded, picnic, cakesMouth],
  front: [crow, jealousCrow, carriedMelon, falling, tossedMelon, ...slices, hatSlice, pen],
  own: {
    g1_items: [picnic, withHat, bareheaded],
    creamCake,
    cakesMouth,
    hotSun,
    phyContact: melon,
    drawLineCom: pen,
    nWrong,
    g2_items: [melon],
    tossedMelon,
  },
  imgRight: [],
  stages: {
    '01_17_01': {
      from: 0,
      scene: field,
      there: [
        minnow.at(-255, -440, { size: 0.8, feels: 'happy' }),
        radish.at(...RADISH, { size: 0.75, does: 'point', feels: 'proud' }),
        bun.at(262, -450, { size: 0.8, skin: 'b', feels: 'sweat' }),
      ],
      before: [radish.says(1093), minnow.says(1094, 'bored', { below: true }), radish.does('stand'), bun.hands('fan')],
      aside: bun.says(1095, 'sweat', { below: true }),
      asks: '点击物件',
      guides: [guideHand('guide', { x: POLE.x, y: 150 })],
      after: [
        bun.hands('stand'),
        bun.does('bow', 0.9),
        radish.feels('proud'),
        minnow.feels('laugh'),
        bun.says(1096, 'happy', { below: true }),
        wait(0.3),
      ],
    },
    '01_17_02': {
      from: 8.01,
      scene: field,
      there: [
        minnow.at(-255, -440, SITTING),
        radish.at(...RADISH, { size: 0.75 }),
        bun.at(262, -450, { ...SITTING, skin: 'a_moren2', feels: 'happy' }),
        shows(crow, carriedMelon),
      ],
      before: [
        together(moves(crow, { x: 160, y: 278 }, 0.8, smooth), moves(carriedMelon, BEAK, 0.8, smooth)),
        together(hides(carriedMelon), shows(falling), radish.feels('surprise'), bun.feels('amazed')),
        voice(1097, crow),
        minnow.says(1098, 'afraid'),
      ],
      asks: '画线阻止',
      panel: [sheet, nWrong],
      guides: [guideHand('guide line', { x: -70, y: 60 }, [260, -130])],
      after: [
        wait(TOSS_SECONDS),
        together(sound('bonk'), shows(...slices), ...slices.map((slice, i) => moves(slice, SHARES[i]!, 0.4, smooth))),
        hides(...slices),
        together(...[minnow, radish, bun].map(each => each.hands(eatsMelon, 'sit'))),
        together(sound('munching'), minnow.feels('yum'), bun.feels('yum')),
        radish.says(1099, 'happy'),
        shows(hatSlice),
        moves(hatSlice, { x: POLE.x, y: 205, angle: -135, scale: 1.3 }, 0.4, smooth),
        together(sound('bonk'), hides(crow), shows(jealousCrow)),
        wait(0.8),
      ],
    },
  },
});

/**
 * The stroke passes under the melon at x 64 at a height of about -7 and slopes down to the right,
 * which leads the melon away from the cake. The pause covers the three seconds to hold.
 */
export const solve = { 1: [tap('scarecrow')], 2: [stroke([-70, 60], [60, -5], [190, -70]), pause(3)] };
/** A line beside the melon's way. */
export const wrong = { 2: [stroke([-300, 200], [-200, 200]), pause(3.5)] };
