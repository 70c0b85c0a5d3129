/*
 * Plays a cooking chain in which each step opens the next: a tap on the hen lays an egg, the egg
 * dropped on the pan makes it raw, and the raw pan brought together with the fire makes it cooked
 * and wins. _panState carries the progress between the handlers, and setPanState keeps the
 * pictures in the pan in step with it. Dragging the hen, or dropping the egg beside the pan, shows
 * the wrong mark, while a pan or fire lifted too early just goes back.
 */
import {
  audio,
  type Node,
  node,
  type Point,
  picture,
  point,
  type Sound,
  shape,
  sound,
  type Touch,
  tween,
} from '#engine';
import { standsIn } from '#gestures';
import { level, rightMark } from '#level';
import { beckoning, breathing, ink, kitchen, square, wood } from '#scenery';
import { drag, tap, wait } from '#solving';
import { CookingLevel } from './CookingLevel';

export enum PanState {
  empty = 1,
  raw,
  cooked,
}

/** Where a laid egg lands, and where it goes back to. */
const NEST: Point = { x: 142.213, y: -343.46 };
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
  xiuSound!: Sound;
  protected _panState = PanState.empty;
  /**
   * NEST is only a first value; onLoad puts the hen's real place here before any touch is handled.
   */
  private chickenHome: Point = NEST;

  override onLoad() {
    this.chickenHome = this.chickenTouchNode.position;
    this.initTouchEvent();
  }

  initTouchEvent() {
    const follow = (touch: Touch) => this.follow(touch);
    const press = (touch: Touch) => {
      this.onClickSound();
      this.resetNodeParent(touch.current);
    };
    // The lift handlers are passed unbound but use `this`, so they rely on hold calling them on
    // the level.
    this.hold(this.chickenTouchNode, { start: press, move: follow, lift: this.onTouchEnd });
    this.hold(this.eggTouchNode, { start: press, move: follow, lift: this.onTouchEndEgg });
    // Pan and fire share their handlers, so either can be carried to the other.
    for (const node of [this.fireNode, this.panTouchNode]) {
      this.hold(node, { start: () => void this.take(node), move: follow, lift: this.onTouchEndPan });
    }
  }

  onTouchEnd(touch: Touch) {
    if (!this.canPlay) return;
    const way = point.sub(touch.point, touch.start);
    // A shift of exactly 30 is still a tap, while (60, 40) is a drag. A tap is also wrong while an
    // egg is already out.
    if (Math.abs(way.x) > TAP || Math.abs(way.y) > TAP || this.eggTouchNode.active) this.showWrong(touch);
    else this.layEgg();
    this.chickenTouchNode.position = this.chickenHome;
  }

  onTouchEndEgg(touch: Touch) {
    if (!this.canPlay || this._panState !== PanState.empty) return;
    const egg = this.eggTouchNode;
    // An egg caught during its 0.3-second flight still has a tween that would pull it on to the
    // nest.
    egg.stopTweens();
    if (standsIn(egg, this.panTouchNode)) {
      this.onClickSound();
      this.setPanState(PanState.raw);
      tween(egg).to(0.3, { opacity: 0 }).hide();
    } else {
      this.showWrong(touch);
      egg.position = NEST;
    }
  }

  onTouchEndPan(touch: Touch) {
    if (!this.canPlay) return;
    // Only a raw pan can be cooked; an empty one goes back even from the fire.
    if (this._panState !== PanState.raw || !standsIn(this.panTouchNode, this.fireNode)) return this.putBack(touch);
    this._canTouchFlag = false;
    this.setPanState(PanState.cooked);
    // The wait equals the 0.5-second crossfade in setPanState, so the stars appear once the egg
    // looks fried.
    this.after(0.5, () => {
      audio.effect(this.starSound);
      this.starNode.active = true;
      this.resetNodeParent(this.panTouchNode);
      this.gameRight();
    });
  }

  setPanState(state: PanState) {
    this._panState = state;
    const { imgPanRaw: raw, imgPanCooked: cooked } = this;
    if (state === PanState.cooked) {
      // The raw egg stays active while it fades, so that the two pictures cross over.
      tween(raw).to(0.5, { opacity: 0 });
      Object.assign(cooked, { active: true, opacity: 0 });
      tween(cooked).to(0.5, { opacity: 255 });
    } else {
      raw.active = state === PanState.raw;
      cooked.active = false;
    }
  }

  private layEgg() {
    audio.effect(this.xiuSound);
    const egg = this.eggTouchNode;
    egg.stopTweens();
    // Opacity is reset as well, because dropping an egg into the pan fades it to 0.
    Object.assign(egg, { active: true, opacity: 255 });
    const from = egg.position;
    const half = point.times(point.sub(NEST, from), 0.5);
    // The curve bends through a point 50 beside the middle of the way. From (-160, -60) to the
    // nest that middle is about (-9, -202).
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
 * The breathing sits on the inner picture, apart from the node that is dragged and sent home.
 */
const hen = node('hen', square(-215, 5, 230), picture('bird', 'hen', { width: 230, height: 230 }, breathing()));
const egg = picture('egg', 'egg', { ...square(-160, -60, 120), active: false });
const flash = picture('flash', 'sparkles', { ...NEST, width: 190, height: 190, active: false });

const inPan = (name: string, shows: string) => picture(name, shows, { active: false });
const raw = inPan('raw', 'egg-raw');
const fried = inPan('fried', 'egg-fried');
/**
 * The origin lies 110/340 of the width from the left edge, about 99 of 306, and the egg pictures
 * are placed from there.
 */
const pan = picture('pan', 'frying-pan', { x: 120, y: -45, anchorX: 110 / 340, width: 306, height: 198 }, raw, fried);
const fire = picture('fire', 'campfire', { x: -200, y: -360 });
const stars = node(
  'stars',
  { active: false },
  ...[
    [-300, -225],
    [-60, -255],
    [-40, -425],
  ].map(([x, y]) => picture('star', 'sparkles', { x, y, width: 120, height: 120 }, beckoning(0.2))),
);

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
    starNode: stars,
    starSound: sound('star'),
  },
  kitchen({ bare: true }),
  shape('table', { y: -130, width: 690, height: 44 }, { fill: wood, line: ink, radius: 16 }),
  fire,
  pan,
  egg,
  hen,
  flash,
  stars,
  rightMark({ y: 170 }),
);

/**
 * Each wait of 0.4 outlasts a 0.3-second tween: first the egg's flight, then its fading in the
 * pan.
 */
export const solve = [tap('hen'), wait(0.4), drag('egg', { to: 'pan' }), wait(0.4), drag('pan', { to: 'fire' })];
/**
 * The hen moves farther than TAP, so no egg is laid, and the pan reaches the fire empty.
 */
export const wrong = [drag('hen', { by: [60, 40] }), wait(1), drag('pan', { to: 'fire' })];
