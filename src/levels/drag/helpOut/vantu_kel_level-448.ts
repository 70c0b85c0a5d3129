/*
 * Runs a two-step puzzle in which the pot must be dragged off the fire before the corn can be
 * roasted on it. The pot's `active` flag carries the progress: while it is set, corn dropped on
 * the fire is refused, and once the pot has faded out and been hidden the same drop succeeds. The
 * finale plays when the pot is gone, while the win itself waits for the corn.
 */
import { hops } from '#artwork';
import { audio, burst, type Node, node, type Picture, pic, picture, sound, tween } from '#engine';
import { appearsAtEnd, playFinale, showInstead, twoPoses } from '#finale';
import { boxesMeet, distanceBetween } from '#gestures';
import { level, rightMark } from '#level';
import { beckoning, breathing, forest, groundShadow, ink, leaf, paint, painting, square } from '#scenery';
import { drag, wait } from '#solving';
import { gameBase, HelpLevel } from './HelpLevel';

/**
 * Least distance from the pot mark at which a released pot counts as moved away; exactly 200 is
 * enough. The mark shares the pot's starting place, so the distance begins at 0.
 */
const POT_AWAY = 200;
/** In the space of the food's parent. */
const ROASTING = { x: 193.707, y: -7.819 };

/** The pot is having a lovely warm sit on the only fire. It has to go before the corn can pop. */
export class vantu_kel_level_448 extends HelpLevel {
  pot!: Node;
  potPos!: Node;
  face0!: Node;
  face1!: Node;
  food0!: Node;
  food1!: Node;
  fire!: Node;
  moveResetNode!: Node;
  /** True while the pot fades. */
  private isPair = false;

  override onLoad() {
    const { pot, food0 } = this;
    // Food cannot be picked up during the fade, when the pot is on its way out but still active.
    const when = () => !this.isPair;
    const move = () => console.log('距离', distanceBetween(pot, this.potPos));
    this.pickUp(pot, {
      move,
      home: false,
      early: true,
      fits: () => distanceBetween(pot, this.potPos) >= POT_AWAY,
      hit: () => this.banishPot(),
    });
    this.pickUp(food0, {
      when,
      move,
      home: false,
      // Touching the fire is not enough: the pot must already be hidden.
      fits: () => !pot.active && boxesMeet(food0, this.fire),
      hit: () =>
        tween(food0)
          .to(0.2, ROASTING)
          .call(() => this.roast()),
      // With the pot still there, the corn goes back and the drop counts as wrong. Once the pot is
      // gone, a drop beside the fire costs nothing.
      miss: (touch, drag) => {
        if (!pot.active) return;
        drag.goHome();
        this.wrongTapAt(touch);
      },
    });
    // The corn is a child of the same node as the decoys, so it is filtered out to keep it from
    // getting a second, conflicting drag.
    const decoys = this.moveResetNode.children.filter(thing => thing !== food0);
    this.decoyItems(decoys, { when, move, start: () => this.gameBase.onClickSound() });
  }

  /**
   * The pot is hidden before `isPair` is cleared, so by the time food can be lifted again
   * `pot.active` is already false.
   */
  private banishPot() {
    this.isPair = true;
    tween(this.pot)
      .to(0.4, { opacity: 0 })
      .hide()
      .call(() => {
        this.isPair = false;
        playFinale(this.node);
      });
  }

  private roast() {
    showInstead(this.food0, this.food1);
    showInstead(this.face0, this.face1);
    audio.effect(sound('pop'));
    burst(this.node, 'stars', this.food1.position);
    this.gameBase.gameRight(1);
  }
}

const { at, block, disc, edged, line, outlined, oval, row, times } = paint;
const FIRE = { x: 140, y: -130 };
/**
 * Chosen so that `ROASTING`, counted from this node, falls exactly on the fire: 140 - 193.707 =
 * -53.707 and -130 + 7.819 = -122.181.
 */
const HOLDER = { x: FIRE.x - ROASTING.x, y: FIRE.y - ROASTING.y };
/**
 * Takes x as a stage coordinate and subtracts the holder's offset. The corn at stage x 0 therefore
 * gets a local x of 53.707.
 */
const onBlanket = (name: string, icon: Picture, x: number, size: number) =>
  picture(name, icon, square(x - HOLDER.x, -395 - HOLDER.y, size));
const corn = onBlanket('0', pic('ear-of-corn'), 0, 160);
const things = node(
  'things',
  HOLDER,
  corn,
  onBlanket('1', pic('soft-ice-cream'), -200, 140),
  onBlanket('2', pic('ice'), 200, 125),
);
const fire = node(
  'fire',
  square(FIRE.x, FIRE.y, 240),
  picture('flames', 'fire', square(0, 0, 240), beckoning(0.05, 0.5)),
);
const logs = painting(
  'logs',
  { x: FIRE.x, y: -245 },
  outlined(
    [14, -14].map(angle => at(0, 10, block(0, -20, 260, 42, '#B07C4C', 20), 1, angle)),
    row(5, 66, (x, i) => oval(x, -22 + Math.abs(i - 2) * 8, 70, 46, '#C9CED6')),
  ),
);
const POT = { x: FIRE.x, y: -20 };
const pot = node('pot', { ...POT, width: 280, height: 220 }, picture('stew', 'cosy-stewpot', {}, breathing()));
const potPos = node('pot mark', POT);
const popped = outlined(disc(-12, -8, 26, '#FFF6E3'), disc(12, -6, 26, '#FFF6E3'), disc(0, 8, 28, '#FFF6E3'));
/** It is stuck in the ground beside the fire. */
const SKEWER = [-166, -262, -50, -60];
/**
 * The remainders put neighbouring kernels out of step: the first three get hop values of 60, 97
 * and 64 and delays of 0, 0.12 and 0.24.
 */
const popcorn = node(
  'popcorn',
  { x: FIRE.x - 20, y: -10, active: false },
  painting('skewer', {}, [line(ink, 20, ...SKEWER), line('#C99A62', 8, ...SKEWER)]),
  picture('cob', 'popped-corncob'),
  ...times(6, i =>
    painting(
      `popped ${i}`,
      { x: 32 * i - 60, y: 8 * i - 20 },
      popped,
      hops(60 + ((i * 37) % 70), { seconds: 0.5, delay: ((i * 2) % 5) * 0.06 }),
    ),
  ),
);
const [hungry, fed] = twoPoses(
  'camper',
  { animal: 'raccoon', wears: 'checkedShirt', color: leaf, hat: 'beanie' },
  { x: -215, y: -270, size: 480 },
  { feels: 'bored', hands: 'hips', reacts: true },
  { feels: 'yum', does: 'clap' },
);

export default level(
  vantu_kel_level_448,
  '篝火被占了，怎么烤玉米？',
  { gameBase, pot, potPos, face0: hungry, face1: fed, food0: corn, food1: popcorn, fire, moveResetNode: things },
  gameBase,
  forest({ variant: 2, time: 'night', horizon: 110 }),
  node(
    'exile',
    { x: 285, y: 130, scale: 0 },
    appearsAtEnd(),
    groundShadow(0, -40, 120),
    picture('sulking pot', 'sulky-stewpot', { scale: 0.5 }),
  ),
  hungry,
  fed,
  groundShadow(FIRE.x, -270, 380),
  fire,
  logs,
  potPos,
  popcorn,
  painting('blanket', { y: -480 }, edged(block(0, 0, 620, 120, '#F4B6A8', 24))),
  pot,
  things,
  rightMark({ x: 60, y: 280 }),
);

/**
 * The wait of 0.5 outlasts the 0.4 second fade; without it the corn would still be held back.
 */
export const solve = [drag('pot', { by: [0, 280] }), wait(0.5), drag('0', { to: 'fire' })];
export const wrong = [drag('0', { to: 'fire' })];
