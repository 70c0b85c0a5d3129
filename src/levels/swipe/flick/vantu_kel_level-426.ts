/*
 * Clears a steamy laundry when the player pushes the window's sash up. One upward swipe runs
 * moveUp, which settles the win first and then starts everything on a timetable: the steam fades
 * quickly, the clothes appear while the sash is still rising, and the heart and the shaking washer
 * follow once it is open. The right mark is asked for at the end of the sash's tween, so stopping
 * that tween would hold back the finish.
 */
import { audio, type Color, type Node, node, type Picture, pic, picture, sound, tween } from '#engine';
import { showInstead, twoPoses } from '#finale';
import { onSwipe } from '#gestures';
import { level, levelBase, rightMark, vantu_kel_level_normal, vantu_kel_level_template } from '#level';
import {
  beckoning,
  breathing,
  coral,
  downArrow,
  fluffyCloud,
  groundShadow,
  ink,
  leaf,
  paint,
  painting,
  papered,
  sky,
  square,
  sun,
  swaying,
  veil,
  white,
  wood,
} from '#scenery';
import { swipe } from '#solving';
import { ActionUtils } from '../../../frame/ActionUtils';

/**
 * Where the sash ends, measured inside the frame. From -112 it rises 223.752, about the height of
 * one pane (224), and comes to lie over the fixed upper one.
 */
const WINDOW_UP = 111.752;
const SLIDE_SECONDS = 2;
const RELIEF = 0.56;
const SECONDS_BETWEEN_SHAKES = 1.2;

/** The laundry is full of steam. With the sash up, even the washing machine dances. */
export class vantu_kel_level_426 extends vantu_kel_level_normal {
  window!: Node;
  face0!: Node;
  face1!: Node;
  /** The steam. */
  awkwardNode!: Node;
  clothing0!: Node;
  clothing1!: Node;
  aixinNode!: Node;
  /** The washing machine. */
  gameNode!: Node;
  private minLength = 50;

  override start() {
    onSwipe(this, this.window, {
      way: 'up',
      min: this.minLength,
      start: () => this.gameBase.onClickSound(),
      hit: () => this.moveUp(),
    });
  }

  private moveUp() {
    this.gameBase.decideWin();
    audio.effect(sound('ratchet'));
    this.every(RELIEF, () => {
      showInstead(this.face0, this.face1);
      this.awkwardNode.active = false;
    });
    // The fade lasts as long as the interval above, so the steam is already clear when it is
    // switched off and does not vanish with a jump.
    tween(this.awkwardNode).to(RELIEF, { opacity: 0 });
    // At 1 and 1.5 seconds the slide of 2 seconds is still running, so the clothes turn up in the
    // gap as it opens.
    this.after(1, () => void (this.clothing0.active = true));
    this.after(1.5, () => void (this.clothing1.active = true));
    tween(this.window)
      .to(SLIDE_SECONDS, { y: WINDOW_UP })
      .call(() => {
        this.gameBase.gameRight(1.7);
        // Counted from the end of the slide, so the heart shows about 3 seconds after the swipe.
        this.after(1, () => void (this.aixinNode.active = true));
        // Each round hands shackAction a new tween of the washer.
        this.every(SECONDS_BETWEEN_SHAKES, () => ActionUtils.shackAction(0.1, 10)(tween(this.gameNode)));
      });
  }
}

const { at, block, disc, dome, line, outlined, times } = paint;
/**
 * Reaches from -112 to 112 around its own origin, so the same drawing serves for the fixed upper
 * half, placed at 112, and for the sash, placed at -112.
 */
const pane = (glass: Color) => [
  outlined(block(0, -112, 400, 224, white, 6)),
  [-92, 92].map(x => outlined(block(x, -82, 164, 170, glass, 6))),
];
/**
 * The down arrow is turned by 180 degrees, so it points the way the sash must go.
 */
const sash = painting('sash', { y: -112, width: 420, height: 260 }, [
  pane('#D9E8E6'),
  times(6, i => line('#B4CFD2', 7, -150 + i * 60, 60 - (i % 3) * 22, -150 + i * 60, 20 - (i % 2) * 50)),
  outlined(block(0, -112, 130, 76, sun, 26)),
  at(0, -74, downArrow(ink), 0.85, 180),
]);
/**
 * The anchor sits near the top of the picture, so the swaying turns the garment about its peg and
 * not about its middle.
 */
const pegged = (name: string, icon: Picture, x: number) =>
  picture(name, icon, { ...square(x, -44, 140), anchorY: 0.9, active: false }, swaying(9, 1.2));
const [shirt, socks] = [pegged('shirt', pic('t-shirt'), -85), pegged('socks', pic('socks'), 95)];
/**
 * The clothes come before the sash among the children, so the sash is drawn over them where they
 * overlap.
 */
const frame = painting(
  'window frame',
  { x: -90, y: 135 },
  [
    outlined(block(0, -240, 440, 486, wood, 14), block(0, -224, 400, 448, sky)),
    dome(0, -221, 392, 70, leaf),
    at(0, 112, pane(sky)),
    disc(110, 140, 70, sun),
    line(ink, 5, -200, -34, 0, -46, 200, -34),
    outlined(block(0, -258, 490, 34, wood, 12)),
  ],
  shirt,
  socks,
  sash,
);
/**
 * One parent holds the veil and the puffs, so moveUp can fade and hide them together. The puffs'
 * breathing differs by i / 3, which keeps them out of step.
 */
const steam = node(
  'steam',
  {},
  veil('fug', '#C9D6A8', 80),
  ...[
    [250, 250],
    [-290, -150],
    [60, -330],
    [290, 90],
  ].map(([x, y], i) =>
    painting(`puff ${i}`, { x, y, opacity: 235 }, paint.tinted(fluffyCloud, '#93A866', 0.7), breathing(1.5 + i / 3)),
  ),
);
const washer = picture('washer', 'jigging-washer', { x: -170, y: -310 });
/**
 * The same animal at the same place in two poses, so swapping the nodes looks like a change of
 * mood.
 */
const [stifled, refreshed] = twoPoses(
  'hippo',
  { animal: 'hippo', wears: 'apron', color: coral, looks: 'left' },
  { x: 225, y: -460, size: 500 },
  { feels: 'sick', hands: 'fan' },
  { feels: 'happy', does: 'dance' },
);
const heart = picture('heart', 'red-heart', { ...square(10, -210, 110), active: false }, beckoning());
const base = levelBase(vantu_kel_level_template, {});

export default level(
  vantu_kel_level_426,
  '打开窗户透透气。',
  {
    gameBase: base,
    window: sash,
    face0: stifled,
    face1: refreshed,
    awkwardNode: steam,
    clothing0: shirt,
    clothing1: socks,
    aixinNode: heart,
    gameNode: washer,
  },
  base,
  papered({ variant: 8 }),
  steam,
  frame,
  groundShadow(-170, -460, 310),
  washer,
  stifled,
  refreshed,
  heart,
  rightMark({ x: 250, y: 250 }),
);

export const solve = [swipe('sash', { by: [0, 130] })];
