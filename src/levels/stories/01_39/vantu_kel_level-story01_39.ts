/*
 * Runs a picture story in four stages: a figure is dragged to a post, a cane is brought to a
 * skater, she is dragged to a door, and three frosted eyes are wiped clear. The story table at the
 * end hands its nodes to the class as fields of the same names, and lists the opening and closing
 * steps around each stage. In between, the matching initEvent method sets up the drags, wipes and
 * spoken remarks, and winWithMark ends the play. Two figures stand twice in the cast, so resetView
 * and the stages must agree on which twin is showing.
 */
import { type Node, needsAll, node, type Point, point, smooth, type Touch, tween } from '#engine';
import { distanceBetween, placeInWorld, squash } from '#gestures';
import { rightMark } from '#level';
import { outfitOf, ownOutfit } from '#puppet';
import { glow, guideHand, setGlow } from '#scenery';
import { drag, rub } from '#solving';
import { cast, hides, inTurn, moves, shows, sound, story, together, vantu_kel_level_storytemp, wait } from '#story';
import { DaubComponent } from '#wipe';
import {
  AT_BARBER,
  barber,
  barberDoor,
  beamers,
  beforeGents,
  blankMarks,
  corridor,
  emptyNiche,
  entrance,
  focus,
  fullMarks,
  g1_roleEndPosNode,
  g2_item,
  g3_endpos,
  g4_Daubs,
  g4_eyes,
  g4_redLines,
  gentsDoor,
  gentsSign,
  glance,
  hiccup,
  iceGuard,
  irises,
  judges,
  lasers,
  lockedDoor,
  POST,
  poorMarks,
  portrait,
  prizes,
  rink,
  SIDELONG,
  singe,
  snail,
  snowdrift,
  snowHeap,
  statues,
  topHat,
  vault,
  vaultDoor,
} from './coldStore';

/** Behind her there is hardly any floor for Pokey to hide on. */
const BY_SAFE = [-48, -158] as const;
const POKEYS_START = { x: -150, y: -270 };
const NEAR_POST = 100;
/**
 * Figures stand on their position, so a finger is compared with a point this far above it and not
 * with the feet.
 */
const CHEST = 200;
const NEAR_FRIEND = 120;
/** Half-way up the snow. */
const DRIFT = 60;
const STATUES_CHEST = 85;
const NEAR_STATUE = 90;
/** How far to the side of Minnow's feet, and how far above them, she can take the cane. */
const REACH = { x: 150, y: 400 };
/**
 * Measured from the same marker as NEAR_BARBER: below 150 Minnow has arrived, and from 150 up to
 * 320 a miss gets its own line.
 */
const NEAR_DOOR = 150;
const NEAR_GENTS = 240;
const NEAR_PAPER = 110;
const NEAR_BARBER = 320;
/** Small enough for the beams to reach all of Minnow at once. */
const CUSTOMER = 0.42;
/** Where Minnow stops at the beams. */
const AT_BEAMS = { x: 20, y: -500 };
/** The height of Minnow's nose above her feet. */
const NOSE = 150;
const WIPED = 0.8;

/**
 * What lead needs besides the figure, the marker and the test. It keeps move for itself and runs
 * it before the glow is updated; missed and returned go on to bring unchanged.
 */
interface LeadRules {
  move: () => void;
  missed?: (touch: Touch) => void;
  returned: () => void;
}

/** The wedding cake is safe in Boss Oink's cold store: from everybody but Boss Oink. */
export class vantu_kel_level_story01_39 extends vantu_kel_level_storytemp {
  GameUI01_39_01!: Node;
  g1_roleEndPosNode!: Node;
  g1_spos: Point[] = [];
  lockedDoor!: Node;
  emptyNiche!: Node;
  statues!: Node[];
  snowdrift!: Node;

  GameUI01_39_02!: Node;
  g2_item!: Node;
  judges!: Node[];
  prizes!: Node;

  GameUI01_39_03!: Node;
  g3_endpos!: Node;
  g3_ray!: Node;
  gentsDoor!: Node;
  beforeGents!: Node;
  gentsSign!: Node;
  barbers!: Node[];
  portrait!: Node;
  topHat!: Node;

  GameUI01_39_04!: Node;
  g4_Daubs = needsAll(DaubComponent);
  /**
   * Entry i belongs to the same eye as entry i of g4_Daubs, g4_eyes and irises, so the four lists
   * must keep one order. An active line also serves as the record that this eye is still frosted.
   */
  g4_redLines!: Node[];
  g4_eyes!: Node[];
  irises!: Node[];
  vaultDoor!: Node;

  /**
   * Picks the figures by their place in the cast list below, so a change of order there breaks
   * this getter, the uses of roles[3] and names such as 'role1'. The two skipped places are bun
   * and oink.
   */
  private get figures() {
    const [minnow, pokey, , , minnowAtDoor, walkingPokey] = this.storyGame.roles;
    return { minnow: minnow!, pokey: pokey!, minnowAtDoor: minnowAtDoor!, walkingPokey: walkingPokey! };
  }

  /**
   * Undoes the swaps that stages one and three make: the twins go, and the figures that the
   * opening steps animate come back.
   */
  override resetView() {
    const { minnow, pokey, minnowAtDoor, walkingPokey } = this.figures;
    for (const frost of this.g4_Daubs) frost.canDraw = false;
    walkingPokey.active = minnowAtDoor.active = false;
    pokey.active = minnow.active = true;
    // Stage two hides the cane once it is handed over, so a replay has to bring it back, while
    // from step 3 on it stays off. The node around it is inactive until stage two shows it, which
    // keeps the cane out of stage one.
    this.g2_item.active = this.storyGame.step <= 2;
  }

  initEventGame01_39_01() {
    const { minnow, pokey, walkingPokey } = this.figures;
    const post = this.g1_roleEndPosNode;
    // The twin takes over for the drag. Both were set on POKEYS_START with the same size and
    // direction, so the change does not show.
    pokey.active = false;
    walkingPokey.active = post.active = true;
    walkingPokey.position = POKEYS_START;
    this.g1_spos = this.storyGame.roles.map(role => role.position);
    const sortByDepth = () => {
      // A larger y is further up and so further back. With Minnow at y -158, Pokey at -270 gets 1
      // and is drawn in front of her, while at -100 he gets -1 and passes behind. Equal heights
      // put him in front.
      walkingPokey.zIndex = walkingPokey.y > minnow.y ? -1 : 1;
    };
    const arrive = async () => {
      // Both twins go to the post now, though pokey is still hidden. When they change places after
      // the mark, he is already standing where walkingPokey was, and the closing steps can go on
      // with pokey.
      walkingPokey.position = pokey.position = post.position;
      post.active = false;
      sortByDepth();
      await this.winWithMark();
      walkingPokey.active = false;
      pokey.active = true;
    };
    // The two positions are compared as they are, so post and figure must share one coordinate
    // space. Being 60 off sideways and 70 in height is about 92 away and counts; 80 and 70 is
    // about 106 and does not.
    const isThere = () => point.distance(post.position, walkingPokey.position) < NEAR_POST;
    const oink = this.storyGame.roles[3]!;
    const missed = (touch: Touch) => {
      // Minnow is tested at half the height, 100 instead of 200, because she is drawn smaller than
      // Oink in this scene.
      const isAt = (who: Node, height = CHEST) => this.fingerFrom(who, height, touch) < NEAR_FRIEND;
      // The first match wins, so the two figures come before the statues and the snow, whose
      // circles may overlap theirs. The last line answers a drop that is near none of them.
      if (isAt(oink)) this.storyGame.say(1415, oink, { below: true });
      else if (isAt(minnow, CHEST / 2)) this.storyGame.say(1416, minnow);
      else if (this.statues.some(statue => this.fingerFrom(statue, STATUES_CHEST, touch) < NEAR_STATUE))
        this.storyGame.say(1493, oink, { below: true });
      else if (this.fingerFrom(this.snowdrift, DRIFT, touch) < NEAR_FRIEND)
        this.storyGame.say(1510, oink, { below: true });
      else this.storyGame.say(1442, oink, { below: true });
    };
    // The order in depth is also worked out on the way back, since the return changes his height
    // and the last value from the drag may no longer fit.
    this.lead(walkingPokey, this.emptyNiche, isThere, arrive, { move: sortByDepth, missed, returned: sortByDepth });
    this.remark(this.lockedDoor, 1349, oink, { below: true });
    // Tapping a statue gives another line than dropping Pokey on one, which missed answers with
    // 1493.
    for (const statue of this.statues) this.remark(statue, 1350, oink, { below: true });
    this.remark(this.snowdrift, 1510, oink, { below: true });
    this.remark(minnow, 1444);
    for (const each of [oink, this.emptyNiche]) this.remark(each, 1443, oink, { below: true });
  }

  initEventGame01_39_02() {
    const { g2_item } = this;
    // Taken before any drag, so that the cane can be put back after it has been handed over.
    const home = g2_item.position;
    this.bring(g2_item, {
      isThere: () => {
        // A box is tested and not a circle, because she may take the cane anywhere along her
        // height. If she stands at (-160, -440), the cane counts with x between -310 and -10 and y
        // between -440 and -40, the edges themselves excluded.
        const { x, y } = point.sub(g2_item.position, this.figures.minnow.position);
        return Math.abs(x) < REACH.x && y > 0 && y < REACH.y;
      },
      arrived: () => {
        // Hidden first and sent home second, so the jump back is not seen and a replay finds the
        // cane in its starting place.
        g2_item.active = false;
        g2_item.position = home;
        this.storyGame.runAnim('role1', 'anim_action_stand_101', 'anim_face_happy_101', 'anim_hand_hips02_101');
        this.storyGame.runAnim('role1', 'anim_hand_holdstick01_101');
        this.winWithMark();
      },
    });
    for (const judge of this.judges) this.remark(judge, 1356, judge, { below: true });
    this.remark(this.prizes, 1405, this.judges[0], { below: true });
  }

  initEventGame01_39_03() {
    const { minnow, minnowAtDoor } = this.figures;
    const { g3_endpos } = this;
    const { position, scaleX, scaleY } = minnow;
    // The twin takes over Minnow's place and scale but stays hidden until she arrives. He must
    // match her, or the swap in arrive would show as a jump in size.
    Object.assign(minnowAtDoor, { position, scaleX, scaleY, active: false });
    minnow.active = true;
    const arrive = () => {
      // Both twins move before the ray is aimed, because pointAt gets its target from
      // minnow.position. From here on minnowAtDoor is the visible one, and the closing steps dress
      // and move that twin.
      for (const each of [minnow, minnowAtDoor]) placeInWorld(each, g3_endpos.toWorld());
      this.pointAt(point.add(minnow.position, { x: 0, y: NOSE }));
      minnow.active = false;
      minnowAtDoor.active = true;
      this.winWithMark();
    };
    const oink = this.storyGame.roles[3]!;
    this.bring(minnow, {
      isThere: () => distanceBetween(g3_endpos, minnow) < NEAR_DOOR,
      arrived: arrive,
      // Runs when isThere has failed, so Minnow is at least 150 from the marker here. The finger
      // on a picture is checked first, then her distance to the gents, then the ring from 150 to
      // 320 around the marker; anywhere else gets 1445.
      missed: touch => {
        if ([this.gentsSign, this.portrait].some(each => this.fingerFrom(each, 0, touch) < NEAR_PAPER))
          this.storyGame.say(1489, oink);
        else if (distanceBetween(this.beforeGents, minnow) < NEAR_GENTS) this.storyGame.say(1474, oink);
        else if (distanceBetween(g3_endpos, minnow) < NEAR_BARBER) this.storyGame.say(1498, minnow);
        else this.storyGame.say(1445, minnow);
      },
    });
    this.remark(oink, 1447, oink);
    for (const each of [this.gentsDoor, this.topHat]) this.remark(each, 1474, oink);
    for (const each of this.barbers) this.remark(each, 1475, oink);
    // Each picture is paired with the line for dropping it somewhere other than on Minnow.
    const pictures = [
      [this.gentsSign, 1474],
      [this.portrait, 1446],
    ] as const;
    for (const [picture, line] of pictures) {
      // Looks at where the finger lets go and not at the picture's own position. Within 120 of a
      // point 100 above Minnow's feet, both pictures get the same line, 1489.
      const isWorn = (touch: Touch) => this.fingerFrom(minnow, CHEST / 2, touch) < NEAR_FRIEND;
      this.carry(picture, touch => this.storyGame.say(isWorn(touch) ? 1489 : line, oink));
    }
  }

  /** The barber aims at a nose. */
  private pointAt(nose: Point) {
    // The ray starts at its parent's position, so nose must be given in the space in which that
    // parent lies.
    const way = point.sub(nose, this.g3_ray.parent!.position);
    // Stretches the ray until its far end touches the nose: a ray 400 wide that has to cover 600
    // gets scaleX 1.5.
    Object.assign(this.g3_ray, { angle: point.angle(way), scaleX: point.length(way) / this.g3_ray.width });
  }

  initEventGame01_39_04() {
    // Belongs to this run of the stage, so a replay counts from zero again.
    let clear = 0;
    for (const [i, frost] of this.g4_Daubs.entries()) {
      const done = () => {
        // Must come before watchFrost, which takes an active line for a frosted eye and would
        // otherwise count the eye just wiped among the frosted ones.
        this.g4_redLines[i]!.active = false;
        this.storyGame.playStarSound();
        squash(this.g4_eyes[i]!, 0.3);
        this.watchFrost();
        // Counts up before comparing, so the frost that completes the number wins, in whatever
        // order they were wiped.
        if (++clear === this.g4_Daubs.length) this.winWithMark();
      };
      this.wipe(frost, WIPED, done);
    }
    this.remark(this.vaultDoor, 1349, this.storyGame.roles[3]!, { below: true });
  }

  /** The clear eyes turn to one that is still frosted. */
  private watchFrost() {
    // Takes the first frosted eye by index, not the nearest. If eye 1 is cleared first, it looks
    // at eye 0; once eye 0 is clear as well, both look at eye 2. After the last one nothing is
    // found, and the irises stay as they are.
    const frosted = this.g4_eyes.find((_, i) => this.g4_redLines[i]!.active);
    if (!frosted) return;
    for (const [i, iris] of this.irises.entries()) {
      if (this.g4_redLines[i]!.active) continue;
      tween(iris).to(0.2, glance(this.g4_eyes[i]!.position, frosted.position));
    }
  }

  /** Lets the player drag a figure to a marker, which glows while letting go would count. */
  private lead(figure: Node, marker: Node, isThere: () => boolean, arrived: () => void, { move, ...rules }: LeadRules) {
    // The figure's own rule goes first, then the marker is lit or darkened from the position just
    // reached. Leaving the range therefore darkens it at the next move, without help from
    // returned.
    const walk = () => {
      move();
      setGlow(marker, isThere());
    };
    const arrive = () => {
      // At arrival the last move has left the marker glowing, so it is switched off before the
      // stage goes on.
      setGlow(marker, false);
      arrived();
    };
    this.bring(figure, { ...rules, isThere, move: walk, arrived: arrive });
  }
}

const [minnow, pokey, bun, oink, minnowAtDoor, walkingPokey] = cast(
  'minnow',
  'pokey',
  'bun',
  'oink',
  'minnow',
  'pokey',
);

/**
 * Shared by the end of stage three, where the twin puts it on, and stage four, where Minnow starts
 * in it.
 */
const moustached = ownOutfit('moustachedHoodie', { ...outfitOf('hoodie'), accessory: 'moustache' });
/**
 * Used for both Pokeys at the start and for pokey at the post, so that the twins look alike
 * whenever one replaces the other.
 */
const onDuty = { size: 0.33, looks: 'left', zIndex: -1 } as const;
/** Every jump shows Pokey, so he waits beyond the widest window. */
const pokeyIsAway = pokey.at(1000);
/**
 * The glow comes before the cane in the list and so lies behind it. The wrapper is switched on by
 * stage two, and the cane inside is hidden separately when it is handed over.
 */
const cane = node('cane', { active: false }, glow(g2_item), g2_item);
/**
 * The closing of stage three runs five of these in a row, 0.6 seconds of the ray swinging between
 * -61 and -72 degrees.
 */
const scribble = (angle: number) => moves(barber.ray, { angle }, 0.12);

/**
 * The keys under own must match the field names of the class. Closing steps have to use the twin
 * that the stage left visible: pokey in stage one, minnowAtDoor in stage three. Stage four goes
 * back to minnow, whom resetView has made active again.
 */
export default story(vantu_kel_level_story01_39, {
  cast: [minnow, pokey, bun, oink, minnowAtDoor, walkingPokey],
  props: [g1_roleEndPosNode, snowHeap, snowdrift],
  front: [snail, cane, lasers, singe, hiccup],
  imgRight: [rightMark({ y: 335 })],
  own: {
    g1_roleEndPosNode,
    lockedDoor,
    emptyNiche,
    statues,
    snowdrift,
    g2_item,
    judges,
    prizes,
    g3_endpos,
    g3_ray: barber.ray,
    gentsDoor,
    beforeGents,
    gentsSign,
    barbers: [barberDoor, ...beamers.map(each => each.node)],
    portrait,
    topHat,
    g4_Daubs,
    g4_redLines,
    g4_eyes,
    irises,
    vaultDoor,
  },
  stages: {
    '01_39_01': {
      from: 0,
      scene: entrance,
      there: [
        shows(snowdrift),
        minnow.at(...BY_SAFE, { size: 0.4, looks: 'left', does: 'shiver', feels: 'cold' }),
        oink.at(-275, -435, { size: 0.55 }),
        pokey.at(POKEYS_START.x, POKEYS_START.y, onDuty),
        walkingPokey.at(POKEYS_START.x, POKEYS_START.y, { ...onDuty, feels: 'sweat', active: false }),
      ],
      before: [oink.says(1260, 'blush', { below: true }), pokey.hands('salute', 'stand'), pokey.feels('sweat')],
      aside: oink.says(1261, 'blush', { below: true }),
      asks: '拖动角色',
      isRiddle: true,
      guides: [guideHand('guide', { x: -150, y: -180 }, [POST.x - POKEYS_START.x, POST.y - POKEYS_START.y])],
      after: [
        pokey.at(POST.x, POST.y, onDuty),
        minnow.turnsTo('right'),
        together(pokey.wears(iceGuard), pokey.hands('hips')),
        together(
          pokey.says(1262, 'proud'),
          inTurn(
            moves(snail, { opacity: 255 }, 0.2),
            moves(snail, { x: -90, y: -290, scaleX: -1, scaleY: 1 }, 0.9),
            moves(snail, { x: 290 }, 2.8),
          ),
          inTurn(wait(2), minnow.feels('bored')),
        ),
        pokey.feels('surprise'),
        wait(0.8),
      ],
    },
    '01_39_02': {
      from: 9.01,
      scene: rink,
      there: [
        minnow.at(-330, -440, { size: 0.9, does: 'slide', feels: 'surprise' }),
        pokeyIsAway,
        shows(cane, snowHeap, blankMarks),
      ],
      before: [
        minnow.moves({ x: -160 }, 0.5),
        minnow.does('twirl', 0.9),
        minnow.does('slip'),
        together(hides(blankMarks), shows(poorMarks)),
        minnow.says(1263, 'afraid', { below: true }),
      ],
      asks: '拖动物件',
      guides: [guideHand('guide', { x: 240, y: -290 }, [-380, 60])],
      after: [
        minnow.feels('yum'),
        sound('munching'),
        wait(0.6),
        bun.at(510, -260, { size: 0.75, does: 'slip', feels: 'afraid', zIndex: -1 }),
        bun.moves({ x: -560 }, 1.1),
        bun.moves({ opacity: 0 }, 0.05),
        sound('crash'),
        oink.at(510, -480, { size: 0.75, does: 'sit', feels: 'dizzy' }),
        oink.moves({ x: 200 }, 0.5),
        sound('bonk'),
        oink.does('faint'),
        together(hides(poorMarks), shows(fullMarks), sound('clap')),
        minnow.feels('proud'),
        wait(1.4),
      ],
    },
    '01_39_03': {
      from: 21.01,
      scene: corridor,
      there: [
        minnow.at(-420, AT_BEAMS.y, { size: CUSTOMER, does: 'slide', feels: 'proud' }),
        minnowAtDoor.at(AT_BEAMS.x, AT_BEAMS.y, { size: CUSTOMER, feels: 'proud', active: false }),
        pokeyIsAway,
        oink.at(-285, -540, { size: CUSTOMER }),
        shows(lasers),
      ],
      before: [
        together(
          minnow.says(1264, 'proud'),
          inTurn(minnow.moves({ x: 130 }, 1.5), minnow.moves({ x: AT_BEAMS.x }, 1.5)),
        ),
        sound('alarmClock'),
        together(...beamers.map(({ ray }) => moves(ray, { scaleX: 1 }, 0.25))),
        moves(focus, { scale: 1 }, 0.1),
        minnow.does('stand'),
        minnow.feels('surprise'),
      ],
      aside: oink.says(1265, 'proud'),
      asks: '拖动角色',
      isRiddle: true,
      guides: [guideHand('guide', { x: 20, y: -400 }, [165, 315])],
      after: [
        moves(barber.ray, { scaleX: 0.82 }),
        hides(focus),
        together(...beamers.slice(1).map(({ ray }) => moves(ray, { scaleX: 0 }, 0.2))),
        minnowAtDoor.feels('surprise'),
        wait(0.4),
        sound('rip'),
        ...[-61, -72, -61, -72, -67].map(scribble),
        shows(singe),
        minnowAtDoor.wears(moustached),
        moves(barber.ray, { scaleX: 0 }, 0.2),
        wait(0.4),
        minnowAtDoor.moves(AT_BARBER),
        together(minnowAtDoor.feels('proud'), minnowAtDoor.moves({ x: -45, y: -330 }, 0.8)),
        // off the moustache that he greets
        oink.says(1448, 'happy', { below: true }),
        // behind the door there is a door
        together(sound('door'), moves(gentsDoor, { scaleX: -0.2 }, 0.3, smooth)),
        minnowAtDoor.feels('surprise'),
        wait(1),
      ],
    },
    '01_39_04': {
      from: 42.01,
      scene: vault,
      there: [
        minnow.at(30, -440, { size: 0.68, skin: moustached }),
        bun.at(-280, -420, { size: 0.75 }),
        oink.at(245, -420, { size: 0.75, hands: 'wave' }),
        pokeyIsAway,
      ],
      before: [oink.does('jump', 0.8), oink.says(1266, 'cross'), oink.hands('hips')],
      asks: '滑动擦除',
      guides: [guideHand('frost 0 guide', { x: -290, y: 290 }, [110, -30])],
      after: [
        sound('door'),
        moves(vaultDoor, { scaleX: -0.2 }, 0.3, smooth),
        minnow.feels('surprise'),
        oink.hands('stand'),
        oink.feels('whistle'),
        bun.says(1267, 'surprise', { below: true }),
        shows(hiccup),
        minnow.feels('sly'),
        bun.feels('cross'),
        // even the sensors know who it was
        together(...irises.map((iris, i) => moves(iris, SIDELONG[i]!, 0.2))),
        oink.says(1268, 'blush', { below: true }),
      ],
    },
  },
});

/**
 * Moves that solve each stage, keyed by stage number. Those for stages one and three repeat the
 * way of the guide hand, so a change to a start position or marker has to be made in both places.
 */
export const solve = {
  1: [drag('role6', { by: [POST.x - POKEYS_START.x, POST.y - POKEYS_START.y] })],
  2: [drag('candy cane', { to: 'role1' })],
  3: [drag('role1', { by: [165, 315] })],
  4: [0, 1, 2].map(i => rub(`frost ${i}`)),
};
