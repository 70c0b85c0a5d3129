/*
 * Plays a story level in four stages: pull a doormat off a key, tap two clues, find a hidden guest
 * with a lens, and wipe a gift before a cake is thrown. The story call at the bottom hands its
 * nodes to the class and scripts what happens before and after each stage; the class handles the
 * play in between. Each initEventGame method registers the touches of its stage, success calls
 * decideWin, and a later callback resumes the script. The stages share the lens mask, the found
 * set and the isFollow flag, which resetView returns to a known state.
 */
import { CircleEff } from '#clues';
import {
  audio,
  ClipPlayer,
  Mask,
  type Node,
  needs,
  needsAll,
  node,
  type Point,
  point,
  Skeleton,
  type Sound,
  smooth,
  sound as soundOf,
  tween,
} from '#engine';
import { distanceBetween, placeInWorld } from '#gestures';
import { lens } from '#lens';
import { rightMark } from '#level';
import { coral, glow, guideHand, sun } from '#scenery';
import { drag, rub, tap } from '#solving';
import {
  cast,
  hides,
  inTurn,
  moves,
  SOUNDS,
  shows,
  sound,
  story,
  together,
  vantu_kel_level_storytemp,
  wait,
} from '#story';
import { Daub, crumbs as shreds } from '#wipe';
import {
  bedMask,
  checks,
  closeUp,
  darkBed,
  guide1,
  guide2,
  HIDEOUT,
  imgGuide,
  lipPrint,
  panties,
  plate,
  rings,
  room,
  tail,
  tips,
} from './bedroom';
import { boxDaub, crumbs, dangao, daubMask, GIFT_Y, giftCard } from './gift';
import { carpet, door, key, mouse, porch } from './porch';

/** Who ate my cake? Minnow comes home early, and the bed is giggling. */
export class vantu_kel_level_story01_01 extends vantu_kel_level_storytemp {
  GameUI01_01_01!: Node;
  carpet!: Node;
  guide01!: Node;
  key = needs(ClipPlayer);
  door!: Node;
  mouse!: Node;

  GameUI01_01_02!: Node;
  panties!: Node;
  lipPrint!: Node;
  /** What also gives the guests away. Fibs has an excuse for each. */
  tail!: Node;
  plate!: Node;
  /**
   * Index 0 belongs to panties and index 1 to lipPrint in circle, uiTips and checks alike. find()
   * uses one number for all three, so their orders have to agree.
   */
  circle = needsAll(CircleEff);
  uiTips!: Node[];
  checks!: Node[];
  guide1!: Node;
  guide2!: Node;
  imgGuide!: Node;

  GameUI01_01_03!: Node;
  magnifer!: Node;
  /** The round hole that follows the lens. */
  bedMask = needs(Mask);
  /** The room as it is seen through the lens. */
  bedNode!: Node;
  point3!: Node;

  GameUI01_01_04!: Node;
  /** The cake; its first child carries the clip of the throw. */
  dangao!: Node;
  roleSkeleton = needs(Skeleton);
  boxDaub = needs(Daub);
  daubMask = needs(Daub);
  guide!: Node;
  cakeThrow!: Sound;

  protected override entryLine = '进入游戏1: ';
  /** The cake follows Minnow's hand. */
  private isFollow = true;
  /**
   * Where the mat, key, mouse and lens stood on load. resetView puts them back there after drags
   * and tweens.
   */
  private homes = new Map<Node, Point>();
  /**
   * Indexes of the clues tapped so far. Being a set, it counts a clue tapped twice only once, so
   * the stage needs two different clues.
   */
  private found = new Set<number>();

  override onLoad() {
    super.onLoad();
    for (const thing of [this.carpet, this.key.node, this.mouse, this.magnifer]) this.homes.set(thing, thing.position);
  }

  override start() {
    this.lookUnder(false);
  }

  /**
   * While isFollow is set the cake is pinned to the hand anew on every update, because the
   * skeleton's animation keeps moving the hand.
   */
  override update() {
    if (this.isFollow) this.fallowCakeToRole();
  }

  override resetView() {
    const { carpet, key, door, mouse, magnifer } = this;
    // At steps 0 and 1 the mat, key and mouse are opaque and the door is shut. From step 2 on they
    // are transparent and the door is gone, as the first stage would have left them.
    const isLocked = this.storyGame.step < 2;
    const panels = [this.GameUI01_01_01, this.GameUI01_01_02, this.GameUI01_01_03, this.GameUI01_01_04];
    for (const panel of panels) panel.active = false;
    carpet.opacity = key.node.opacity = mouse.opacity = isLocked ? 255 : 0;
    door.active = isLocked;
    for (const [thing, home] of this.homes) thing.position = home;
    this.found.clear();
    this.lookUnder(false);
    magnifer.active = false;
    magnifer.opacity = 255;
    // Has to come after the homes are restored, so that the hole lands on the lens's starting
    // place and not where it was last dropped.
    this.updateMagniferMask();
    this.isFollow = true;
    this.dangao.opacity = 0;
    for (const { node } of this.circle) node.active = false;
    for (const tip of this.uiTips) this.reveal(tip, false);
    for (const check of this.checks) check.active = false;
    for (const guide of [this.imgGuide, this.guide1, this.guide2]) guide.active = false;
  }

  // ---- 1: the key lies under the doormat

  initEventGame01_01_01() {
    const { carpet, door, guide01, key, mouse } = this;
    const home = carpet.position;
    // Either direction is enough, and both limits are strict: 180 sideways passes 120 and wins,
    // while exactly 120 sideways with 110 up or down does not.
    const hasMoved = () => Math.abs(carpet.x - home.x) > 120 || Math.abs(carpet.y - home.y) > 110;
    this.remark(door, 1301, door.child('knob')!);
    this.bring(carpet, {
      start: () => void (guide01.active = false),
      isThere: hasMoved,
      arrived: () => {
        this.decideWin();
        tween(carpet).to(0.2, { opacity: 0 });
        // it carries the key up to the lock, and is the first one in
        tween(mouse)
          .to(0.3, { x: 50, y: -450 })
          .to(0.5, { x: -30, y: -50 }, smooth)
          .wait(0.4)
          .to(0.3, { x: 40, y: -160 })
          .to(0.3, { x: 130, opacity: 0 });
        // The handler is set before the clip plays, so the end of the clip cannot be missed. The
        // door opens when the key has finished, however long the mouse still runs.
        key.onEnd = () => this.openDoor();
        key.play();
      },
    });
  }

  /**
   * Takes the door away first, so the room behind is open by the time the script goes on, and
   * hides the panel of the stage itself.
   */
  private openDoor() {
    this.door.active = false;
    this.storyGame.playSound(SOUNDS.door);
    this.resumeIn('01_01_01');
    this.GameUI01_01_01.active = false;
  }

  // ---- 2: somebody else has been here

  initEventGame01_01_02() {
    const { imgGuide, guide1, guide2 } = this;
    placeInWorld(imgGuide, guide1.toWorld());
    for (const guide of [imgGuide, guide1, guide2]) guide.active = true;
    // only the clue under the hand is lit
    guide2.opacity = 0;
    const fibs = this.storyGame.roles[1]!;
    this.touch(this.tail, {
      start: () => {
        this.storyGame.playSound(SOUNDS.gasp);
        this.storyGame.say(1302, fibs);
        // The tail vanishes for a second and then grows back mirrored, since scaleX ends negative
        // while scaleY stays positive.
        tween(this.tail).to(0.12, { scale: 0 }).wait(1).to(0.4, { scaleX: -0.56, scaleY: 0.56 });
      },
    });
    this.remark(this.plate, 1303, fibs);
    this.onTap(this.panties, () => {
      this.find(0);
      guide1.active = false;
      guide2.opacity = 255;
      // find(0) has already added this clue, so a size of 2 means the lip print was tapped
      // earlier. Otherwise the hand moves on to the clue that is left.
      if (this.found.size === 2) imgGuide.active = false;
      else placeInWorld(imgGuide, guide2.toWorld());
    });
    this.onTap(this.lipPrint, () => {
      this.find(1);
      guide2.active = false;
    });
  }

  /**
   * Marks one clue as found: ring, tip and check mark first, then the count. With one clue it
   * stops there; with two it removes the guides, decides the win, and leaves a second to see the
   * last mark before the panel goes and the script resumes.
   */
  private find(clue: number) {
    this.found.add(clue);
    this.storyGame.playStarSound();
    this.circle[clue]!.showEffect();
    this.reveal(this.uiTips[clue]!, true);
    const check = this.checks[clue]!;
    // The check starts at scale 0 so that the tween can grow it, 0.3 seconds after the ring
    // appears.
    Object.assign(check, { active: true, scale: 0 });
    tween(check).wait(0.3).to(0.2, { scale: 1 });
    if (this.found.size < 2) return;
    for (const guide of [this.imgGuide, this.guide1, this.guide2]) guide.active = false;
    this.decideWin();
    this.after(1, () => {
      this.GameUI01_01_02.active = false;
      this.resumeIn('01_01_02');
      for (const { node } of this.circle) node.active = false;
    });
  }

  /**
   * A tip holds two children, clue and unknown, of which one is shown at a time. An unfound tip is
   * also dimmed to 100 of 255.
   */
  private reveal(tip: Node, on: boolean) {
    tip.opacity = on ? 255 : 100;
    tip.child('clue')!.active = on;
    tip.child('unknown')!.active = !on;
  }

  // ---- 3: the bed giggles

  initEventGame01_01_03() {
    const { magnifer } = this;
    const fibs = this.storyGame.roles[1]!;
    // Chooses the remark for a lens let go in the wrong place: nearer than 110 to the point 330
    // above Fibs gives 1314, anywhere else gives 1304.
    const isOnHisFace = () => point.distance(magnifer.toWorld(), this.above(fibs, 330)) < 110;
    magnifer.active = true;
    this.lookUnder(true);
    // Lines the hole up with the lens at once. Without this it would stay where it was until the
    // first move event.
    this.updateMagniferMask();
    this.search(magnifer, {
      glows: this.bedMask.node,
      move: () => this.updateMagniferMask(),
      isThere: () => distanceBetween(magnifer, this.point3) < 100,
      arrived: () => this.catchHim(),
      // the liar is all for it, unless it shows the crumbs in his fur
      missed: () => this.storyGame.say(isOnHisFace() ? 1314 : 1304, fibs),
    });
  }

  private catchHim() {
    this.decideWin();
    this.storyGame.playStarSound();

    this.after(0.2, () => {
      for (const thing of [this.GameUI01_01_03, this.magnifer]) tween(thing).to(0.3, { opacity: 0 }).hide();
      this.resumeIn('01_01_03');
      this.lookUnder(false);
    });
  }

  private lookUnder(on: boolean) {
    // The mask component and its node are switched together, so neither is left on without the
    // other.
    this.bedMask.enabled = this.bedMask.node.active = on;
  }

  /** Moves the hole to the lens, and keeps what it magnifies in place. */
  private updateMagniferMask() {
    // The hole is moved first because the next step reads its new position. With the hole at 0,
    // 130 the enlarged room is set to 0, -130; the two offsets cancel out, so the picture stays
    // put while the hole slides over it.
    const hole = this.bedMask.node;
    placeInWorld(hole, this.magnifer.toWorld());
    this.bedNode.position = { x: -hole.x, y: -hole.y };
  }

  // ---- 4: one more piece of cake

  protected override showPanel(panel: Node) {
    // Other panels appear in the inherited way. This one grows for 0.5 seconds with its text t3
    // hidden, and the text is switched on when the growth is done.
    if (panel !== this.GameUI01_01_04) return super.showPanel(panel);
    const words = panel.child('t3')!;
    words.active = false;
    this.growPanel(panel, 0.5).then(() => (words.active = true));
  }

  initEventGame01_01_04() {
    this.boxDaub.canDraw = true;
    this.daubMask.sheds = shreds(coral, sun);
    this.wipe(this.daubMask, 0.8, () => this.throwCake(), { radius: 50 });
  }

  /**
   * Runs on the clock after the wipe: the right-hand picture after 1 second, the cake in the hand
   * after 2, the throw after 3.5. The panel's 0.5 second shrink fits inside the last wait.
   */
  private throwCake() {
    const { storyGame, dangao, GameUI01_01_04: panel } = this;
    const flying = dangao.children[0]!;
    this.decideWin();
    this.boxDaub.drawFinish();
    this.guide.active = false;
    this.roleSkeleton.set(2, 'anim_hand_holdthing02_101');
    const show = () => {
      this.roleSkeleton.set(3, 'anim_hand_stand01_101');
      Object.assign(dangao, { opacity: 255, active: true });
      // The clip moves this child and not the cake itself, so the child goes back to zero and the
      // flight starts from the hand.
      Object.assign(flying, { angle: 0, opacity: 255, x: 0, y: 0 });
      this.isFollow = true;
      // Places the cake in the same step that makes it visible, so it does not show at its old
      // position until the next update.
      this.fallowCakeToRole();
    };
    const throwIt = () => {
      // The script resumes as the throw begins, so the closing steps run while the cake is in the
      // air. Fibs's hit pose and the splash wait for the end of the flight clip.
      storyGame.resume();
      // Cleared before the throwing pose starts; otherwise update would drag the cake along with
      // the swinging hand.
      this.isFollow = false;
      this.roleSkeleton.set(2, 'anim_trowcake_101');
      const flight = flying.get(ClipPlayer)!;
      flight.onEnd = () => {
        storyGame.roles[1]!.get(Skeleton)!.set(0, 'anim_cakehit_102');
        audio.effect(this.cakeThrow);
      };
      flight.play();
    };
    // The node serves as a clock here: the chain waits and calls, and none of its own properties
    // change.
    tween(storyGame.node)
      .wait(1)
      .call(() => storyGame.showImgRight())
      .wait(1)
      .call(show)
      .call(() => storyGame.hideAllImgRight())
      .call(() => void tween(panel).to(0.5, { scale: 0 }))
      .wait(1.5)
      .call(throwIt);
  }

  private fallowCakeToRole() {
    const hand = this.roleSkeleton.part('daoju02');
    // Without that skeleton part the cake stays where it is and the box keeps its direction.
    if (!hand) return;
    const role = this.roleSkeleton.node;
    placeInWorld(this.dangao, role.toWorld(point.add(hand.toSpaceOf(role), { x: -10, y: 40 })));
    this.boxDaub.dirX = role.scaleX < 0 ? -1 : 1;
  }

  /**
   * Resumes only if the named stage is still the current one. The callers fire after clips and
   * delays, by which time another stage may have begun, and that one must not be pushed on.
   */
  private resumeIn(stage: string) {
    if (this.gameId === stage) this.storyGame.resume();
  }
}

const [minnow, fibs, swipe] = cast('minnow', 'fibs', 'swipe');

const guide01 = guideHand('guide01', { x: 20, y: -380 }, [190, 0]);

// ---- what comes in with the stages

const point3 = node('point3', HIDEOUT);
const magnifer = lens('magnifer', 90, { x: 0, y: 130, active: false });

const guide = guideHand('guide', { x: -110, y: GIFT_Y - 20 }, [220, 60]);
const bedroom = { scene: room, there: [minnow.at(-240), fibs.at(240)] };

/**
 * The names under own match the fields of the class. The stage keys recur as the endings of the
 * initEventGame methods and the GameUI fields, and as the strings given to resumeIn, so renaming a
 * stage touches all of them.
 */
export default story(vantu_kel_level_story01_01, {
  cast: [minnow, fibs, swipe],
  imgRight: [rightMark({ x: 190, y: GIFT_Y + 110 })],
  front: [crumbs, boxDaub, dangao],
  own: {
    carpet,
    guide01,
    key,
    door,
    mouse,
    panties,
    lipPrint,
    tail,
    plate,
    circle: rings,
    uiTips: tips,
    checks,
    guide1,
    guide2,
    imgGuide,
    magnifer,
    bedMask,
    bedNode: closeUp,
    point3,
    dangao,
    roleSkeleton: minnow.node,
    boxDaub,
    daubMask,
    guide,
    cakeThrow: soundOf('splash'),
  },
  stages: {
    '01_01_01': {
      from: 0,
      scene: porch,
      there: [],
      before: [
        together(minnow.comesFrom('left', -230), minnow.says(1001, 'happy')),
        minnow.says(1002, 'love'),
        minnow.walksTo(-215, 0.3),
        minnow.hands('point', 'stand'),
        together(moves(door, { angle: 1 }, 0.08), sound('knock')),
        moves(door, { angle: -1 }, 0.08),
        moves(door, { angle: 0 }, 0.08),
        wait(0.2),
      ],
      aside: minnow.says(1003, 'surprise'),
      asks: '拖动物件',
      isRiddle: false,
      guides: [guide01],
      after: [
        minnow.hands('stand'),
        minnow.walksTo([60, -350]),
        sound('munching'),
        wait(0.4),
        minnow.says(1004, 'think'),
      ],
    },
    '01_01_02': {
      from: 6.24,
      ...bedroom,
      before: [fibs.says(1005, 'afraid'), minnow.says(1006, 'angry')],
      aside: fibs.says(1007),
      asks: '寻找线索',
      isRiddle: false,
      panel: [...rings, ...tips, ...checks],
      guides: [guide1, guide2, imgGuide],
      after: [minnow.hands('point', 'stand'), minnow.says(1008), fibs.says(1009, 'afraid')],
    },
    '01_01_03': {
      from: 12.48,
      ...bedroom,
      before: [
        minnow.feels('think'),
        ...[3, -3, 3, -3, 0].map(angle => moves(darkBed, { angle }, 0.07)),
        fibs.says(1010, 'afraid'),
      ],
      asks: '移动放大镜',
      isRiddle: true,
      panel: [glow(bedMask, { width: 220, height: 220 }), bedMask, magnifer, point3],
      guides: [guideHand('guide lens', { y: 130 }, [30, -420])],
      after: [
        hides(tail),
        swipe.at(0, -360, { does: 'lie2', looks: 'right', size: 0.4 }),
        together(swipe.moves({ y: -550, scale: 0.875 }, 0.6), minnow.does('jump', 0.9), minnow.feels('surprise')),
        minnow.feels('surprise'),
        swipe.says(1011, undefined, { below: true }),
      ],
    },
    '01_01_04': {
      from: 17,
      scene: room,
      there: [
        // the mug would look like Swipe's hat, and Minnow's angry sign would cover the sock
        hides(tail, lipPrint, panties),
        shows(crumbs),
        minnow.at(-160),
        fibs.at(240),
        swipe.at(50, -470, { does: 'sit', looks: 'left', size: 0.8 }),
      ],
      before: [
        together(minnow.says(1012, 'angry'), minnow.does('sniff', 0.8), fibs.feels('afraid'), swipe.feels('afraid')),
        minnow.says(1015, 'sly'),
        together(minnow.hands('holdbox'), fibs.feels('standard'), swipe.feels('standard')),
        shows(boxDaub),
      ],
      aside: minnow.says(1013, 'happy'),
      asks: '滑动擦除',
      panel: [giftCard, daubMask],
      guides: [guide],
      after: [
        hides(boxDaub),
        wait(0.7),
        together(
          fibs.says(1014),
          inTurn(wait(0.6), minnow.hands('stand'), minnow.does('jump', 0.9), swipe.feels('yum')),
        ),
      ],
    },
  },
});

export const solve = {
  1: [drag('carpet', { by: [180, 0] })],
  2: [tap('panties'), tap('lipPrint')],
  3: [drag('magnifer', { to: 'point3' })],
  4: [rub('daubMask')],
};
