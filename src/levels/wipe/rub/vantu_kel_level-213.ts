/*
 * Two rubbing stages on one surfboard: a sponge takes foam off, then a stick of wax rubs a glossy
 * picture in. The arrays daubs, items and daubOffset match by index, so foam goes with the sponge
 * and gloss with the wax, and the gloss starts inactive. The drag handlers keep a flag that
 * decides whether daub collisions reach WipeInSteps. The solver waits for gameStep 1 before it
 * takes the wax, and for 2 at the end.
 */
import { label, type Node, needs, pic, picture, sound } from '#engine';
import { clicks, raiseAbove } from '#gestures';
import { level, rightMark } from '#level';
import { Friend, friend } from '#puppet';
import { beach, coral, fillBar, groundShadow, white } from '#scenery';
import { drag, fieldIs, rub } from '#solving';
import { glints, puffs, wipeLayer } from '#wipe';
import { keepInReach, ovalOutline, toolDish, twinkles } from './pieces';
import { WipeInSteps } from './WipeInSteps';

/** A faded shark sleeps under the foam. Wax wakes it up. */
export class vantu_kel_level_213 extends WipeInSteps {
  starNode!: Node;
  surfer = needs(Friend);
  protected readonly shares = [0.9, 0.65];
  protected readonly due = ['先把泡沫擦掉！', '该打蜡了！'];
  /**
   * True from the first move of a drag until its release. A collision reported outside that span,
   * such as one with a tool that is lying still, is dropped.
   */
  private isTouchMove = false;

  /** A tool stays where it is let go, and would be hidden under the other one. */
  override onItemDragStart(index: number) {
    super.onItemDragStart(index);
    raiseAbove(this.items[index]!, this.items);
  }

  override onItemDragMove() {
    this.isTouchMove = true;
  }

  override onItemDragEnd(index: number) {
    this.isTouchMove = false;
    keepInReach(this.items[index]!);
  }

  override onDaubCollisonCallBack() {
    if (this.isTouchMove) super.onDaubCollisonCallBack();
  }

  protected celebrate() {
    this.starNode.active = true;
    this.surfer.wear({ accessory: 'shades' }).feel('laugh').act('dance');
  }
}

/**
 * Shared by the board, both layers and the stars. The layers must lie exactly over the board
 * picture, so move them together by changing this.
 */
const BOARD = { x: 20, y: -50 };
/**
 * Serves both tools as daubOffset and gives the solver its tip, so a change here keeps play and
 * solution in step.
 */
const HEAD = { x: 0, y: 46 };
const sponge = picture('sponge', 'sponge-wand', { x: 272, y: -160 });
const wax = picture('wax', 'wax-stick', { x: 272, y: -370 }, label('name', '板蜡', { y: -29 }, { size: 30 }));
/**
 * One outline serves both layers. At 250 by 630 it is 50 smaller each way than the foam picture
 * and 10 smaller than the gloss.
 */
const outline = ovalOutline(250, 630);
const foam = wipeLayer(
  'foam',
  picture('suds', 'board-foam', { width: 300, height: 680 }),
  { outline, offsetNode: sponge, sheds: puffs(white) },
  BOARD,
);
const gloss = wipeLayer(
  'gloss',
  picture('colours', 'board-waxed', { width: 260, height: 640 }),
  { outline, offsetNode: wax, sheds: glints(), rubIn: true },
  { ...BOARD, active: false },
);
const surfer = friend(
  'surfer',
  { animal: 'otter', wears: 'swimRing', color: coral, feels: 'think', reacts: true },
  { x: -240, y: -440, size: 430 },
);
const bar = fillBar('progress', { y: 365 }, { icon: pic('sponge') });
const stars = twinkles(BOARD, 260, 520);

export default level(
  vantu_kel_level_213,
  '擦掉泡沫，再给冲浪板打蜡。',
  {
    daubs: [foam, gloss],
    items: [sponge, wax],
    daubOffset: [HEAD, HEAD],
    progBar: bar,
    starNode: stars,
    starSound: sound('magic'),
    surfer,
  },
  beach({ variant: 2, horizon: -120 }),
  groundShadow(BOARD.x, -364, 240),
  picture('board', 'board-faded', BOARD, clicks(vantu_kel_level_213, 'onClickSound')),
  gloss,
  foam,
  surfer,
  stars,
  bar,
  toolDish(272, -160, 150, 196),
  toolDish(272, -370, 150, 196),
  sponge,
  wax,
  rightMark({ x: -230, y: 190 }),
);

export const solve = [
  rub('foam', { with: 'sponge', tip: [0, HEAD.y], until: fieldIs('gameStep', 1) }),
  rub('gloss', { with: 'wax', tip: [0, HEAD.y], until: fieldIs('gameStep', 2) }),
];
/**
 * Taking the wax first, while the foam is still on and gameStep is 0, is the mistake to try.
 */
export const wrong = [drag('wax', { to: 'board' })];
