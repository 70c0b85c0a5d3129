/*
 * A tap on the hen lays an egg, the egg is dropped into the pan, and pan and stove are brought
 * together to fry it. The pan's state links these steps: the egg counts only while the pan is
 * empty, and frying needs a raw egg in it. Unlike dragging, which only moves things, letting go is
 * what decides each step. While a thing is held in the right place, a glow announces that a
 * release will count. After the win the fried egg leaps from the pan to the guest's plate.
 */
import {
  audio,
  burst,
  type Node,
  needs,
  node,
  type Picture,
  type Point,
  pic,
  picture,
  point,
  pop,
  type Sound,
  sound,
  type Touch,
  tween,
} from '#engine';
import { standsIn } from '#gestures';
import { level, rightMark } from '#level';
import { Friend, friend } from '#puppet';
import {
  beckoning,
  blue,
  counter,
  glow,
  groundShadow,
  kitchen,
  paint,
  painting,
  saying,
  setGlow,
  sky,
  square,
  white,
} from '#scenery';
import { drag, tap, wait } from '#solving';
import { CookingLevel } from './CookingLevel';

/**
 * The state only moves forward here: to `raw` when the egg is dropped in, to `cooked` when the
 * level is won.
 */
export enum PanState {
  empty = 1,
  raw,
  cooked,
}

/** Where a laid egg lands, and where it goes back to. */
const NEST: Point = { x: 142.213, y: -343.46 };
/**
 * 30 below the nest, at y -373.46, on the same saucer.
 */
const PLATE: Point = { x: NEST.x, y: NEST.y - 30 };
const STOVE: Point = { x: -185, y: -345 };
/** A finger that moves no farther on either axis has tapped. */
const TAP = 30;

/** One fried egg: tap the hen, put the egg into the pan and the pan on the fire. */
export class vantu_kel_level_375 extends CookingLevel {
  chickenTouchNode!: Node;
  eggTouchNode!: Node;
  panTouchNode!: Node;
  eggShowEffectNode!: Node;
  imgPanRaw!: Node;
  imgPanCooked!: Node;
  /** The guest's bubble: an egg and a question mark, or the pan once there is an egg. */
  reminder!: Node;
  xiuSound!: Sound;
  guest = needs(Friend);
  protected _panState = PanState.empty;
  private chickenHome: Point = NEST;

  override onLoad() {
    this.chickenHome = this.chickenTouchNode.position;
    this.initTouchEvent();
    // The hint is skipped if the egg is already in the pan by then.
    this.after(0.8, () => this._panState === PanState.empty && this.askForEgg());
  }

  /**
   * Glows are set anew each frame from positions and state, so they go out by themselves when
   * things move apart.
   */
  override lateUpdate() {
    const { panTouchNode: pan, eggTouchNode: egg } = this;
    setGlow(pan, this._panState === PanState.empty && egg.active && standsIn(egg, pan));
    setGlow(this.fireNode, this.canFry);
  }

  /**
   * Shared by the stove's glow and the release, so the two can't disagree.
   */
  private get canFry() {
    return this._panState === PanState.raw && standsIn(this.panTouchNode, this.fireNode);
  }

  initTouchEvent() {
    const follow = (touch: Touch) => this.follow(touch);
    // Hen and egg are not recorded as held, because each has a fixed place to return to; stove and
    // pan go through `take`, which notes their home for `putBack`.
    const press = (touch: Touch) => {
      this.onClickSound();
      this.resetNodeParent(touch.current);
    };
    this.hold(this.chickenTouchNode, { start: press, move: follow, lift: this.onTouchEnd });
    this.hold(this.eggTouchNode, { start: press, move: follow, lift: this.onTouchEndEgg });
    for (const node of [this.fireNode, this.panTouchNode]) {
      this.hold(node, { start: () => void this.take(node), move: follow, lift: this.onTouchEndPan });
    }
  }

  /**
   * Moving 25 across and 10 up is still a tap, while 40 across is a wrong drag. A tap is also
   * refused while an egg is out. Either way the hen goes home.
   */
  onTouchEnd(touch: Touch) {
    if (!this.canPlay) return;
    const way = point.sub(touch.point, touch.start);
    if (Math.abs(way.x) > TAP || Math.abs(way.y) > TAP || this.eggTouchNode.active) this.showWrong(touch);
    else this.layEgg();
    this.chickenTouchNode.position = this.chickenHome;
  }

  onTouchEndEgg(touch: Touch) {
    if (!this.canPlay || this._panState !== PanState.empty) return;
    const egg = this.eggTouchNode;
    // The egg can be caught during its 0.3 seconds of flight, and that tween would go on pulling
    // it to the nest.
    egg.stopTweens();
    if (standsIn(egg, this.panTouchNode)) {
      this.onClickSound();
      // Set before the fade, so the pan counts as filled at once.
      this.setPanState(PanState.raw);
      tween(egg).to(0.3, { opacity: 0 }).hide();
    } else {
      this.showWrong(touch);
      // Back to the nest, not to the spot where it was picked up.
      egg.position = NEST;
    }
  }

  onTouchEndPan(touch: Touch) {
    if (!this.canPlay) return;
    // An empty pan on the fire is still a wrong move, but it earns the hint bubble and a reason;
    // any other miss gets only the mark.
    const isEmpty = this._panState === PanState.empty && standsIn(this.panTouchNode, this.fireNode);
    if (isEmpty) this.askForEgg();
    if (!this.canFry) return this.putBack(touch, { why: isEmpty ? '锅里还没有鸡蛋。' : undefined });
    this._canTouchFlag = false;
    this.decideWin();
    this.setPanState(PanState.cooked);
    this.sizzle();
    // The delay matches the cross-fade in `setPanState`, so the egg is fully fried before it
    // leaves the pan.
    this.after(0.5, () => {
      audio.effect(this.starSound);
      this.starNode.active = true;
      this.resetNodeParent(this.panTouchNode);
      this.gameRight();
      this.serve();
    });
  }

  /**
   * Only the step to `cooked` is animated; the other states switch the pictures at once.
   */
  setPanState(state: PanState) {
    this._panState = state;
    const { imgPanRaw: raw, imgPanCooked: cooked } = this;
    if (state === PanState.cooked) {
      tween(raw).to(0.5, { opacity: 0 });
      Object.assign(cooked, { active: true, opacity: 0 });
      tween(cooked).to(0.5, { opacity: 255 });
    } else {
      raw.active = state === PanState.raw;
      cooked.active = false;
    }
  }

  /** Stove and pan settle in the stove's place, whichever of them was carried. */
  private sizzle() {
    const burner = point.add(STOVE, { x: 0, y: 70 });
    // If the stove was carried, it came to the front and would cover the pan.
    this.resetNodeParent(this.panTouchNode);
    tween(this.fireNode).to(0.2, STOVE);
    tween(this.panTouchNode).to(0.2, burner);
    burst(this.node, 'smoke', burner);
    this.guest.feel('yum');
  }

  /** The egg somersaults onto the guest's plate. */
  private serve() {
    const egg = this.imgPanCooked;
    // The egg leaves the pan but keeps its place on screen, so that its position and `PLATE` are
    // measured in the same space.
    egg.moveTo(this.node, { stay: true });
    // The jump takes an offset: from the burner at (-185, -275) to the plate it is (327.213,
    // -98.46).
    tween(egg)
      .wait(0.3)
      .together(
        leap => leap.jump(0.5, point.sub(PLATE, egg.position), 260, 1),
        turn => turn.to(0.5, { angle: 360 }),
      );
  }

  /**
   * Before the egg is laid the bubble asks for one; afterwards it points to the pan. The children
   * are found by name.
   */
  private askForEgg() {
    this.reminder.child('question')!.active = !this.eggTouchNode.active;
    this.reminder.child('into the pan')!.active = this.eggTouchNode.active;
    // A new hint may come while the last one is still open, and its old tween would shrink the
    // bubble too early.
    this.reminder.stopTweens();
    tween(this.reminder).to(0.2, { scale: 1 }, pop).wait(1.6).to(0.15, { scale: 0 });
  }

  private layEgg() {
    this.reminder.stopTweens();
    tween(this.reminder).to(0.15, { scale: 0 });
    tween(this.chickenTouchNode).to(0.08, { scaleX: 1.12, scaleY: 0.86 }).to(0.2, { scale: 1 });
    this.guest.feel('surprise', 1);
    audio.effect(this.xiuSound);
    const egg = this.eggTouchNode;
    egg.stopTweens();
    Object.assign(egg, { active: true, opacity: 255 });
    const from = egg.position;
    // The bend of the flight lies 50 to the side of the midpoint. From (-250, -90) to the nest
    // that midpoint is about (-53.9, -216.7).
    const half = point.times(point.sub(NEST, from), 0.5);
    const aside = point.times(point.turned(point.unit(half), 90), 50);
    tween(egg)
      .curve(0.3, from, point.add(point.add(from, half), aside), NEST)
      .call(() => this.flash());
  }

  private flash() {
    const flash = this.eggShowEffectNode;
    Object.assign(flash, { active: true, opacity: 255 });
    tween(flash).to(0.3, { opacity: 0 });
  }
}

/**
 * The mirroring sits on the inner picture, because `layEgg` ends by setting the outer node's scale
 * to 1, which would turn the hen round.
 */
const hen = node('hen', square(-205, -30, 290), picture('bird', 'hen', { width: 310, height: 310, scaleX: -1 }));
const egg = picture('egg', 'egg', { ...square(-250, -90, 130), active: false });
const flash = picture('flash', 'sparkles', { ...NEST, width: 190, height: 190, active: false });

const inPan = (name: string, shows: Picture) => picture(name, shows, { scaleX: 1.1, scaleY: 0.62, active: false });
const raw = inPan('raw', pic('egg-raw'));
const fried = inPan('fried', pic('egg-fried'));
/**
 * The anchor lies 125 from the left edge of the 360 wide picture. The eggs sit on that point, and
 * it is what lands on the burner.
 */
const pan = picture('pan', 'frying-pan', { x: 110, y: -200, anchorX: 125 / 360, width: 360, height: 170 }, raw, fried);
/** Its box reaches above the flames, where players hold a pan. */
const fire = node('fire', { ...STOVE, width: 300, height: 260 }, picture('stove', 'table-stove', { y: -15 }));
const guest = friend(
  'guest',
  {
    animal: 'pig',
    wears: 'checkedShirt',
    color: blue,
    feels: 'bored',
    holds: pic('cutlery'),
    looks: 'left',
    reacts: true,
  },
  { x: 185, y: -260, size: 560 },
);
/**
 * Stays at scale 0 until `askForEgg` opens it. The question mark and the small pan take turns in
 * nearly the same spot.
 */
const reminder = saying(
  'reminder',
  { x: -40, y: 270, width: 230, height: 150, scale: 0 },
  { tail: 60, lean: 40 },
  picture('wanted', 'egg', square(-48, 0, 110)),
  picture('question', 'red-question-mark', square(52, 0, 90)),
  picture('into the pan', 'frying-pan', { x: 56, width: 96, height: 45, active: false }),
);
const { edged, inked, oval } = paint;
const saucer = painting('saucer', { x: NEST.x, y: NEST.y - 45 }, [
  inked(edged(oval(0, 0, 220, 76, white))),
  oval(0, 0, 150, 42, sky),
]);
const stars = node(
  'stars',
  { active: false },
  ...[
    [-310, -200],
    [-50, -190],
  ].map(([x, y]) => picture('star', 'sparkles', { x, y, width: 120, height: 120 }, beckoning(0.2))),
);

/**
 * The egg is listed before the hen, so it starts out behind her.
 */
export default level(
  vantu_kel_level_375,
  '来一份煎荷包蛋。',
  {
    chickenTouchNode: hen,
    eggTouchNode: egg,
    panTouchNode: pan,
    eggShowEffectNode: flash,
    imgPanRaw: raw,
    imgPanCooked: fried,
    xiuSound: sound('whoosh'),
    fireNode: fire,
    guest,
    reminder,
    starNode: stars,
    starSound: sound('star'),
  },
  kitchen({ variant: 1, horizon: -130 }),
  guest,
  counter({ y: -110, depth: 360 }),
  groundShadow(-205, -180, 210),
  groundShadow(STOVE.x, -448, 300),
  saucer,
  glow(fire),
  fire,
  glow(pan),
  pan,
  egg,
  hen,
  flash,
  stars,
  reminder,
  rightMark({ x: -200, y: 240 }),
);

export const solve = [tap('hen'), wait(0.4), drag('egg', { to: 'pan' }), wait(0.4), drag('pan', { to: 'fire' })];
/**
 * Moving 60 and 40 is past the tap limit on both axes, so no egg is laid and the pan then reaches
 * the fire empty.
 */
export const wrong = [drag('hen', { by: [60, 40] }), wait(1), drag('pan', { to: 'fire' })];
