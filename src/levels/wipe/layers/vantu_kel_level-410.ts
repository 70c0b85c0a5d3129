/*
 * Puts one wiping layer beside two draggable decoys. Rubbing the cloud over the dust ends in
 * layerGone, which wins; the sock dropped on the mouth holds play up for about a second; the paint
 * dropped on the cat stops the game and asks for a restart. Both decoy handlers set the isEat
 * flag, which keeps new strokes out. The scene is built below the class, and since the class finds
 * the mouth, the tin and the sock by child index, the order of those children matters.
 */
import {
  audio,
  bus,
  ClipPlayer,
  clip,
  evenly,
  type Node,
  needs,
  node,
  part,
  pic,
  picture,
  sound,
  type Touch,
  track,
  tween,
} from '#engine';
import { draggable, popUp } from '#gestures';
import { level, rightMark } from '#level';
import { Friend, friend } from '#puppet';
import { groundShadow, street, sun, white } from '#scenery';
import { drag, rub } from '#solving';
import { puffs, wipeLayer } from '#wipe';
import { ovalOutline } from '../rub/pieces';
import { daubParts, LayeredWipe, wipedBy } from './LayeredWipe';

/** Where a swallowed thing ends, in the space of the decoys' parent. */
const THROAT = { x: -2.12, y: 108.316 };
const SECONDS_HOME = 0.2;

/** Rain washes the monster down to a dust bunny on a hoard of lost socks. A sock only feeds it; paint spoils the cat. */
export class vantu_kel_level_410 extends LayeredWipe {
  moveGoodsNode!: Node;
  dragonNode!: Node;
  roleNode!: Node;
  roleNode1!: Node;
  gameNode!: Node;
  shadow!: Node;
  bunny = needs(Friend);
  /**
   * Set while the sock goes down and cleared at the end of that tween. A spill sets it too and
   * leaves it set, so no new stroke begins before the restart.
   */
  private isEat = false;

  override onLoad() {
    super.onLoad();
    // Relies on the order of the children of goods: the tin first, then the sock.
    const [paint, sock] = this.moveGoodsNode.children as [Node, Node];
    const miss = (decoy: Node) => () => this.gameBase.showWrong(decoy);
    draggable(this, paint, {
      when: () => !this.isEat,
      target: this.roleNode,
      hit: () => this.spill(paint),
      miss: miss(paint),
      home: SECONDS_HOME,
    });
    // The drop target is the monster's first child, so the mouth node must stay ahead of the
    // hoard, the bunny and the dust.
    draggable(this, sock, {
      target: this.dragonNode.children[0],
      hit: () => this.swallow(sock),
      miss: miss(sock),
      home: SECONDS_HOME,
    });
  }

  override touchStart(touch: Touch) {
    if (!this.isEat) super.touchStart(touch);
  }

  protected shareOf() {
    return 0.6;
  }

  protected override layerGone() {
    this.gameBase.gameRight(1);
    this.bunny.feel('blush').act('wave');
    this.roleNode.get(Friend)!.feel('laugh').act('laugh');
    // the hoard lay inside the dust, above the ground
    tween(this.dragonNode).by(0.2, { y: -32 });
    tween(this.shadow).to(0.2, { scaleX: 0.72 });
    tween(this.daubGame.items[0]!).to(0.5, this.daubGame.itemOriginPos[0]!);
  }

  private swallow(sock: Node) {
    this.isEat = true;
    const swallowing = tween(sock).to(0.2, THROAT);
    // Five steps of 0.2 seconds follow the 0.2 of flight, so strokes stay blocked for 1.2 seconds.
    // The last value is 0, so the sock has already faded when it is hidden.
    for (const opacity of [0, 255, 0, 255, 0]) swallowing.to(0.2, { opacity });
    swallowing.hide().call(() => void (this.isEat = false));
    // Runs alongside the sock's tween. The wait equals the sock's flight time, so the crunch
    // sounds as it reaches the mouth.
    tween(this.dragonNode)
      .wait(0.2)
      .call(() => audio.effect(sound('crunch')))
      .to(0.3, { scale: 1.1 })
      .to(0.3, { scale: 1 });
  }

  /**
   * Plays the mishap to a timetable counted from the drop: the splash pops up at once, its clip
   * starts at 0.5 seconds, the wrong mark comes at 2 and the restart at 2.5.
   */
  private spill(paint: Node) {
    this.isEat = true;
    this.gameBase.isGame = false;
    this.daubGame.daubs[0]!.canDraw = false;
    paint.active = this.roleNode.active = false;
    this.roleNode1.active = true;
    popUp(this.gameNode);
    audio.effect(sound('splash'));
    this.after(0.5, () => this.gameNode.get(ClipPlayer)!.play());
    this.after(2, () => this.gameBase.showWrong(this.roleNode));
    this.after(2.5, () => bus.emit('onRestartBtn'));
  }
}

const MONSTER = { x: 115, y: -75 };
/**
 * The mouth node's place in level space, (115, -125). The node itself sits at y -50 inside the
 * monster, so both offsets must change together.
 */
const MOUTH = { x: MONSTER.x, y: MONSTER.y - 50 };
const RAIN = { x: 0, y: -64 };
const cloud = picture('cloud', 'little-rain-cloud', { x: -190, y: 300 });
const dust = wipeLayer('dust', picture('fluff', 'dust-monster', { width: 470, height: 470 }), {
  ...wipedBy(cloud),
  outline: ovalOutline(380, 420),
  sheds: puffs('#9A948F'),
});
const bunny = friend(
  'bunny',
  { animal: 'rabbit', fur: '#C9C4BF', wears: 'wool', does: 'sit', feels: 'surprise', looks: 'left', shadow: false },
  { y: -75, size: 280 },
);
const monster = node(
  'monster',
  MONSTER,
  node('mouth', { y: -50, width: 220, height: 140 }),
  picture('hoard', 'lost-sock-hoard', { y: -110, scale: 0.75 }),
  bunny,
  dust,
);
const CAT = { animal: 'cat', wears: 'apron', hat: 'bandana', holds: pic('broom') } as const;
const DOORSTEP = { x: -250, y: -300, size: 400 };
const cat = friend('cat', { ...CAT, fur: white, color: sun, feels: 'afraid', reacts: true }, DOORSTEP);
const greenCat = friend(
  'green cat',
  { ...CAT, fur: '#6FCF5A', color: '#6FCF5A', feels: 'cross', does: 'stomp' },
  { ...DOORSTEP, active: false },
);
/**
 * The first values repeat the scale 1.3 and y 130 of the splash picture, so it does not jump when
 * the clip starts.
 */
const splashing = clip('splash', {
  tracks: [track('splash', evenly(1.2, { opacity: [255, 255, 0], scale: [1.3, 1.4, 1.5], y: [130, 110, 60] }))],
});
const mishap = node(
  'mishap',
  { x: DOORSTEP.x, active: false },
  part(ClipPlayer, { clips: [splashing] }),
  picture('splash', 'green-splash', { y: 130, scale: 1.3, angle: -15 }),
);
/**
 * Places the decoys' parent so that THROAT falls on the mouth: 115 + 2.12 = 117.12 and -125 -
 * 108.316 = -233.316. The tin and the sock subtract GOODS again to stand at their level positions,
 * the tin at (-60, -405).
 */
const GOODS = { x: MOUTH.x - THROAT.x, y: MOUTH.y - THROAT.y };
const tin = picture('0', 'green-paint-tin', { x: -60 - GOODS.x, y: -405 - GOODS.y });
const goods = node('goods', GOODS, tin, picture('1', 'stray-sock', { x: 190 - GOODS.x, y: -415 - GOODS.y }));
const yard = street({ variant: 2 });
const shadow = groundShadow(MONSTER.x, -290, 400);
const { gameBase, daubGame } = daubParts([dust], [cloud], RAIN);

export default level(
  vantu_kel_level_410,
  '赶走灰尘怪。',
  {
    daubGame,
    bgNode: [yard],
    moveGoodsNode: goods,
    dragonNode: monster,
    roleNode: cat,
    roleNode1: greenCat,
    gameNode: mishap,
    shadow,
    bunny,
  },
  gameBase,
  daubGame,
  yard,
  shadow,
  groundShadow(-60, -462, 110, tin),
  monster,
  cat,
  greenCat,
  mishap,
  goods,
  cloud,
  rightMark({ x: 130, y: 270 }),
);

export const solve = [rub('dust', { with: 'cloud', tip: [RAIN.x, RAIN.y] })];
export const wrong = [drag('0', { to: 'cat' })];
