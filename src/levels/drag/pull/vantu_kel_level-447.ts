/*
 * Runs a drag level in which a lever is pulled down its slot to cool a room. start() makes the
 * lever draggable with the whole slot as its handle, and a downward swipe that is long enough
 * leads to moveDown(). That method settles the win, then starts the countdown, the lever and the
 * fading heat side by side, with the change of pose and the finale a moment later. isWin ties the
 * two together: once it is set, the lever takes no new drag.
 */
import {
  audio,
  ClipPlayer,
  clip,
  Label,
  label,
  type Node,
  node,
  part,
  pic,
  picture,
  sound,
  track,
  tween,
} from '#engine';
import { appearsAtEnd, playFinale, showInstead, twoPoses } from '#finale';
import { draggable, isSwipe } from '#gestures';
import { level, levelBase, rightMark, vantu_kel_level_normal, vantu_kel_level_template } from '#level';
import { coral, groundShadow, ink, paint, painting, papered, square, swaying, veil, water } from '#scenery';
import { swipe } from '#solving';

const COOLING = 0.3;
/**
 * The lever travels 220 px between these two heights, far more than the 50 px that a swipe needs.
 */
const LEVER = { top: 110, bottom: -110 };

/** The penguin is melting beside a lever that stands on "hot". */
export class vantu_kel_level_447 extends vantu_kel_level_normal {
  touchNode!: Node;
  lever!: Node;
  numberNode!: Node;
  face0!: Node;
  face1!: Node;
  heat!: Node;
  private minLength = 50;
  private isWin = false;

  override start() {
    draggable(this, this.lever, {
      handle: this.touchNode,
      axis: 'y',
      y: [LEVER.bottom, LEVER.top],
      // Keeps the lever still after the win, so moveDown() cannot run a second time while its
      // tweens play.
      when: () => !this.isWin,
      start: () => this.gameBase.onClickSound(),
      fits: touch => isSwipe(touch, { way: 'down', min: this.minLength }),
      hit: () => this.moveDown(),
    });
  }

  private moveDown() {
    this.isWin = true;
    this.gameBase.decideWin();
    this.numberNode.get(ClipPlayer)!.play();
    audio.effect(sound('whoosh'));
    // The swipe may end anywhere along the slot, so the rest of the way is covered here.
    tween(this.lever).to(0.15, { y: LEVER.bottom });
    tween(this.heat).to(0.8, { opacity: 0 });
    // At 0.3 s the lever is already down (0.15 s), while the heat (0.8 s) is still fading behind
    // the new pose.
    this.after(COOLING, () => {
      showInstead(this.face0, this.face1);
      playFinale(this.node);
      this.gameBase.gameRight(1);
    });
  }
}

const { block, curve, line, outlined, oval, times } = paint;
/**
 * Ten keys 0.08 s apart: 35° at 0 s, 34° at 0.08 s, and 26° at 0.72 s, where the text stays. The
 * first key equals the label's own text, so nothing jumps when the clip starts.
 */
const countdown = clip('cool down', {
  tracks: [track('', Label, { text: times(10, i => [i * 0.08, `${35 - i}°`] as const) })],
});
const degrees = label('degrees', '35°', { y: 262 }, { size: 96 }, part(ClipPlayer, { clips: [countdown] }));
const lever = painting('lever', { y: LEVER.top }, [
  outlined(block(0, -32, 170, 64, coral, 32)),
  line('#FFB8AB', 9, -52, 10, 20, 10),
]);
const slot = node('slot', { x: -30, y: -10, width: 260, height: 380 }, lever);
const cooler = painting(
  'cooler',
  { x: 170, y: -10 },
  [
    outlined(block(0, -410, 320, 770, '#DCE6EE', 40), block(0, 196, 250, 130, '#FFF3C4', 22)),
    block(-30, -150, 36, 280, ink, 18),
    times(4, i => line('#8A94A0', 14, -110, -240 - i * 40, 110, -240 - i * 40)),
  ],
  degrees,
  picture('hot', 'fire', square(104, 104, 76)),
  picture('cold', 'snowflake', square(104, -120, 76)),
  slot,
);
/**
 * Glare, puddle and shimmers share one parent, so a single opacity tween in moveDown() fades them
 * together.
 */
const heat = node(
  'heat',
  {},
  veil('glare', '#FF8A3C', 70),
  painting('puddle', { x: -190, y: -440 }, oval(0, 0, 320, 64, water)),
  ...[-290, -190, -90].map(x =>
    painting(
      `shimmer ${x}`,
      { x, y: 130 },
      curve(
        coral,
        12,
        times(20, i => ({ x: 14 * Math.sin(i / 2), y: i * 8 })),
      ),
      swaying(5, 1),
    ),
  ),
);
const flakes = [square(-280, 250, 90), square(-130, 320, 70), square(-90, 170, 100)].map((place, i) =>
  picture(`flake ${i}`, 'snowflake', { ...place, scale: 0 }, appearsAtEnd()),
);
const [melting, cool] = twoPoses(
  'penguin',
  { animal: 'penguin', wears: 'beachShirt' },
  { x: -190, y: -440, size: 520 },
  { feels: 'sweat', does: 'totter', hands: 'fan' },
  { feels: 'happy', accessory: 'shades', holds: pic('soft-ice-cream') },
);
const base = levelBase(vantu_kel_level_template, {});

export default level(
  vantu_kel_level_447,
  '太热了，把温度降下来。',
  { gameBase: base, touchNode: slot, lever, numberNode: degrees, face0: melting, face1: cool, heat },
  base,
  papered({ variant: 3, tone: 'blue' }),
  heat,
  groundShadow(170, -420, 380),
  cooler,
  melting,
  cool,
  ...flakes,
  rightMark({ x: 170, y: -310 }),
);

/**
 * 130 px down passes the minimum of 50 without covering the full 220.
 */
export const solve = [swipe('lever', { by: [0, -130] })];
