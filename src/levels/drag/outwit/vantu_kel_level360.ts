/*
 * A duckling walks across the screen in an endless loop, and the player has to put a house in its
 * way. Dragging the house decides nothing by itself: `update` runs `checkResult` on each frame
 * until the duckling's box lies inside the house's box. Then the walking duckling is hidden and
 * its twin, a child of the house, is shown in its place. The bell and the sigh are side answers to
 * touches that do not move the puzzle forward.
 */
import {
  audio,
  burst,
  type Node,
  node,
  part,
  pic,
  picture,
  SticksOut,
  screen,
  sound,
  type Touch,
  tween,
} from '#engine';
import { appearsAtEnd, endsUp, playFinale } from '#finale';
import { type Drag, draggable, listen, onTap } from '#gestures';
import { level, rightMark, StandingMarkLevel } from '#level';
import { friend } from '#puppet';
import {
  blue,
  coral,
  cream,
  ink,
  paint,
  painting,
  park,
  pink,
  remark,
  speakUp,
  square,
  swaying,
  white,
} from '#scenery';
import { drag, gone, tap, until } from '#solving';

/** The duckling's way, in widths of the screen. */
const WAY = 1.3;
/**
 * Time for one whole crossing. The speed therefore depends on the screen: at a width of 750 the
 * way is 975 and the duckling covers 195 a second.
 */
const SECONDS_ACROSS = 5;
const PATH_Y = -310;

/** The duckling hears nothing under its headphones, but it walks into a house that stands in its way. */
export class vantu_kel_level360 extends StandingMarkLevel {
  duckRoot!: Node;
  /** The walking duckling's legs. */
  duck1!: Node;
  /** The duckling at home. */
  duck2!: Node;
  cageRoot!: Node;
  sigh!: Node;
  mother!: Node;
  deaf!: Node;

  override onLoad() {
    // The walk runs from half of this on the right to half on the left, so each end lies 0.15 of
    // the screen's width beyond the edge and the jump back is out of sight.
    const way = WAY * screen.visible.width;
    // Letting go after a real drag is no mistake, since the house may wait anywhere for the
    // duckling. Only a plain tap on it counts as wrong.
    const miss = (touch: Touch, { wasTap }: Drag) => wasTap && this.onBtnWrong(touch.point);
    draggable(this, this.cageRoot, { home: false, front: false, miss });
    onTap(this, this.duckRoot, touch => this.onBtnWrong(touch.point), { on: 'lift', hearsCancel: false });
    listen(this, this.duckRoot, { start: () => speakUp(this.sigh) });
    listen(this, this.mother, { start: () => this.ringBell() });
    // `set` puts the duckling back at the right end before each pass, which also overrides the x
    // it was built with.
    tween(this.duckRoot).forever(walk => walk.set({ x: way / 2 }).by(SECONDS_ACROSS, { x: -way }));
    // The legs are built at an angle of 30, so the swing goes to -30 and back and leaves no drift.
    tween(this.duck1).forever(step => step.by(0.5, { angle: -60 }).by(0.5, { angle: 60 }));
  }

  private ringBell() {
    if (!this.only1) return;
    audio.effect(sound('bell'));
    speakUp(this.deaf);
  }

  /**
   * The check belongs here and not in a drop handler because the duckling moves on its own and can
   * walk into a house that has long been standing still. `super.update` runs whether or not the
   * level is decided.
   */
  override update(seconds: number) {
    if (this.only1) this.checkResult();
    super.update(seconds);
  }

  checkResult() {
    const { duckRoot: duck, cageRoot: cage } = this;
    // Half the difference of the sizes is the room left on either side. With 290 by 345 around 130
    // by 130, the centres may differ by less than 80 across and 107.5 up or down. The house starts
    // 330 above the path, so it cannot win untouched.
    const isInside =
      Math.abs(duck.x - cage.x) < (cage.width - duck.width) / 2 &&
      Math.abs(duck.y - cage.y) < (cage.height - duck.height) / 2;
    if (!isInside) return;
    this.decideWin();
    // Taken from the duckling at this moment, because the mark belongs at the bottom of its box,
    // wherever on the path it was caught.
    this.rightNode.position = { x: duck.x, y: duck.y - duck.height / 2 };
    duck.active = false;
    // Ten rocks of 0.4 last 4 seconds, so the rocking goes on after the mark has been called for
    // at 1.
    tween(this.duck2)
      .show()
      .repeat(10, rock =>
        rock
          .by(0.2, { angle: -60 })
          .by(0.2, { angle: 60 })
          .call(() => this.playBtnSound()),
      );
    burst(this.node, 'hearts', cage.position);
    playFinale(this.node);
    this.after(1, () => this.playRightAction());
  }
}

const { arc, arch, at, block, bothSides, curve, disc, dome, edged, line, outlined, oval, polygon, row, shade, times } =
  paint;
const DOWN = '#FFDF4D';
const BILL = '#FFA62B';
const LAMPLIGHT = '#FFE9A8';
/**
 * Shared by the walking duckling and the one at home. The eye and the headwear are separate, so
 * each can lay its own over the same body.
 */
const duckling = [
  outlined(
    polygon(DOWN, 40, 0, 82, 22, 62, -34),
    oval(12, -18, 116, 80, DOWN),
    oval(-72, 28, 46, 22, BILL),
    disc(-26, 40, 86, DOWN),
  ),
  oval(-42, 26, 18, 11, pink),
  curve(ink, 5, arc(20, -12, 28, 20, 180, 340)),
];
const closedEye = curve(ink, 5, arc(-46, 44, 9, 9, 0, 180));
const openEye = [outlined(disc(-42, 50, 28, white)), disc(-45, 50, 11, ink)];
const headphones = [
  [line(ink, 18, -8, 50, -14, 76, -28, 88), line(coral, 8, -8, 50, -14, 76, -28, 88)],
  outlined(oval(-4, 38, 40, 50, coral)),
  disc(-4, 38, 16, white),
];
const nightcap = outlined(
  polygon(blue, -58, 72, -16, 116, 44, 96, 12, 62),
  at(-22, 62, block(0, 0, 84, 18, white, 9), 1, -10),
  disc(46, 94, 24, white),
);
const leg = [line(BILL, 9, 0, 0, 0, -44), outlined(oval(-10, -48, 36, 16, BILL))];
const duck1 = painting('legs', { x: 10, y: -40, angle: 30 }, [at(-14, 0, leg), at(16, 0, leg)]);
/**
 * The width and height of 130 are what `checkResult` measures. The body is scaled up and the notes
 * sit higher, so the drawing may stick out of that box without affecting the win.
 */
const duckRoot = node(
  'duckling',
  square(600, PATH_Y, 130),
  painting('shadow', { y: -94 }, shade(150)),
  duck1,
  painting('body', { y: 14, scale: 1.3 }, [duckling, closedEye, headphones], swaying(6, 0.5)),
  picture('music', 'musical-notes', square(70, 130, 70), swaying(14, 0.5)),
);
const duck2 = painting('duckling at home', { y: -6, angle: 30, scale: 1.1, active: false }, [
  duckling,
  openEye,
  nightcap,
]);

const ROOF = '#E8705F';
/**
 * Has the same arch and round window as the dark openings drawn in the house. If one is changed,
 * the other must follow, or the light will not fill the doorway.
 */
const lamplight = painting(
  'lamplight',
  { scale: 0 },
  [outlined(arch(0, -106, 204, 220, LAMPLIGHT), disc(0, 156, 48, LAMPLIGHT))],
  appearsAtEnd(),
);
/**
 * Its size is the box used for the win as well as the drawing's frame, so resizing it changes how
 * exactly the house must be placed.
 */
const cageRoot = painting(
  'house',
  // tall enough to take the duckling in wherever the path runs through its doorway
  { x: 180, y: 20, width: 290, height: 345 },
  [
    at(0, -124, shade(360)),
    outlined(block(92, 130, 44, 104, '#D9A679'), block(92, 226, 58, 20, '#B9794B', 6)),
    outlined(polygon('#A5DCD0', -140, -120, 140, -120, 140, 110, 0, 214, -140, 110)),
    times(5, i => line('#86C4B6', 4, -134, -80 + i * 46, 134, -80 + i * 46)),
    outlined(arch(0, -120, 232, 248, cream), arch(0, -106, 204, 220, '#7A5638'), disc(0, 156, 48, '#7A5638')),
    outlined(bothSides(times(4, i => disc(150 - i * 42, 98 + i * 32, 44, paint.lighter(ROOF, 0.3))))),
    outlined(polygon(ROOF, -178, 84, 0, 212, 178, 84, 178, 122, 0, 252, -178, 122)),
  ],
  lamplight,
  duck2,
  painting('straw', { y: -126 }, [
    outlined(block(0, 0, 236, 46, '#F5D77A', 22)),
    row(6, 34, (x, i) => line('#D9B24F', 4, x - 10, 14 + (i % 2) * 14, x + 10, 20 + (i % 2) * 14)),
  ]),
  // beyond the box that must hold the duckling
  node('roof', { y: 168, width: 356, height: 168 }, part(SticksOut)),
);
const mother = friend(
  'mother',
  { animal: 'duck', wears: 'apron', hat: 'straw', feels: 'angry', does: 'wave', holds: pic('bell'), reacts: true },
  { x: -195, y: -165, size: 470 },
  endsUp('love', 'clap'),
);
const SPEECH = { x: 130, y: 300, width: 420, height: 120 };
const sigh = remark('sigh', '拉不动的，它只会往前走！', SPEECH, 'left');
const deaf = remark('deaf', '戴着耳机呢，铃铛白摇了！', SPEECH, 'left');

const reed = (height: number) => [
  line('#7FA86F', 6, 0, 0, 0, height + 24),
  block(0, height - 50, 20, 58, '#B08E6E', 10),
];
const reeds = [at(-22, 0, reed(100), 1, 12), reed(140), at(22, 0, reed(84), 1, -14)];
const lily = [
  edged(oval(0, 0, 96, 28, '#9BD08A')),
  row(3, 13, x => at(x, 2, oval(0, 16, 18, 36, '#FBE0E7'), 1, -x * 2.4)),
];
/**
 * The five bars of light narrow from 200 to 72 as they come down, and step 12 to the left and
 * right in turn.
 */
const pond = painting('pond', {}, [
  block(0, -20, 1300, 200, '#A9BFE8'),
  times(5, i => block((i % 2) * 24 - 12, 160 - i * 34, 200 - i * 32, 10, '#FFE3B0', 5)),
  [at(-340, 110, lily, 0.8), at(-30, 50, lily), at(340, 140, lily, 0.6)],
  row(7, 200, x => dome(x, -24, 270, 34, '#B0C274')),
  [-480, -350, -50, 350, 470].map(x => at(x, -10, reeds)),
]);
/**
 * `block` draws upwards from its y, so the band reaches from -450 to `PATH_Y`, and the duckling's
 * centre moves along its upper edge.
 */
const path = painting('path', { y: PATH_Y - 140 }, [
  edged(block(0, 0, 1300, 140, '#F2D6AC')),
  row(14, 90, (x, i) => at(x, 50 + (i % 2) * 36, polygon('#DDB583', 14, 0, -12, 14, -6, 0, -12, -14))),
  [-330, -130, 290].map(x => at(x, -150, reeds, 0.9)),
]);

export default level(
  vantu_kel_level360,
  '快把小鸭子请回家。',
  { duckRoot, duck1, duck2, cageRoot, sigh, mother, deaf },
  park({ variant: 3, time: 'dusk', horizon: 180, bare: true }, pond, path),
  mother,
  cageRoot,
  duckRoot,
  sigh,
  deaf,
  rightMark({ anchorY: 0.75 }),
);

/**
 * The house is set down in the middle of the path. Six seconds is longer than one crossing of 5,
 * so the duckling must come by within the wait wherever it was.
 */
export const solve = [drag('house', { to: [0, PATH_Y] }), until(gone('duckling'), 6)];
/**
 * A tap without a drag, the one case that the house's `miss` handler punishes.
 */
export const wrong = [tap('house')];
