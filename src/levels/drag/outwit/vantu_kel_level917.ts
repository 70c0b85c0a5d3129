/*
 * Hides the cause of the wind beyond the left edge of the view and lets the player pan the scene
 * to find it. A finger moving over the view shifts every piece sideways, each within its own
 * range, and the draggable ones get a new home to match. A tap on the running fan decides the win,
 * swaps fan and sheep for their calm twins, drops the towel and then brings the sheep back to the
 * middle. Both twins are panned together, so a swap happens in place wherever the view stands.
 */
import { clamp, type Node, node, type Place, picture, tween } from '#engine';
import { clicks, type Drag, type Range, trackFinger } from '#gestures';
import { level, rightMark } from '#level';
import { friend } from '#puppet';
import { curtains, ink, meadow, paint, painting, pink, square, swaying, WINDOW, water, white, wood } from '#scenery';
import { drag, tap } from '#solving';
import { GatedLevel } from './GatedLevel';

/**
 * Each range begins at the piece's starting x, so panning can only go to the right at first. The
 * fan comes in by at most 240.
 */
const FAN: Range = [-500, -260];
const FIGURE: Range = [0, 240];
const BOARD: Range = [-220, 0];
const CAMERA: Range = [220, 460];
const GROUND = -240;

/** The storm is a fan just outside the picture. */
export class vantu_kel_level917 extends GatedLevel {
  touchNode!: Node;
  fanNode1!: Node;
  fanNode2!: Node;
  girlNode1!: Node;
  girlNode2!: Node;
  boardNode!: Node;
  skirtNode!: Node;
  cameraNode!: Node;
  wind!: Node;
  /**
   * The drags whose homes have to follow the panning; fans and sheep aren't among them, as they
   * can't be picked up.
   */
  private pieces: Drag[] = [];

  override onLoad() {
    this.pieces = [this.setTouch(this.boardNode), this.setTouch(this.skirtNode), this.setDecoy(this.cameraNode)];
    this.setTouch1(this.touchNode);
    tween(this.fanNode1.child('blades')!).forever(turn => turn.by(0.25, { angle: -360 }));
    for (const [i, gust] of this.wind.children.entries()) {
      // The time grows with the distance, which gives gusts from different starting points the
      // same speed: about 1.1 seconds from x = -480 and 0.79 from x = -200. The short wait,
      // different for each gust, keeps them from falling into step.
      tween(gust).forever(blow =>
        blow
          .to((0.9 * (500 - gust.x)) / 800, { x: 500 })
          .set({ x: -480 })
          .wait(i * 0.03),
      );
    }
  }

  setTouch1(area: Node) {
    const ranges: [Node[], Range][] = [
      [[this.fanNode1, this.fanNode2], FAN],
      [[this.girlNode1, this.girlNode2, this.skirtNode], FIGURE],
      [[this.boardNode], BOARD],
      [[this.cameraNode], CAMERA],
    ];
    const pan = (way: number) => {
      // Each piece is clamped by itself. The signpost has a range of 220, not 240, so it stops 20
      // before the others.
      for (const [nodes, range] of ranges) for (const each of nodes) each.x = clamp(each.x + way, ...range);
      // Without this a piece let go after panning would return to its old x. The height of the
      // home stays, because panning is sideways.
      for (const piece of this.pieces) piece.home = { x: piece.node.x, y: piece.home.y };
    };
    trackFinger(this, area, {}, { move: touch => pan(touch.delta.x) });
  }

  onClickFan() {
    // Keeps a second tap from winning twice.
    if (this.state !== 0) return;
    this.decideWin();
    this.playBtnSound();
    this.fanNode1.active = this.girlNode1.active = this.wind.active = false;
    this.fanNode2.active = this.girlNode2.active = true;
    // The fall takes 0.9 seconds, so the towel is still on its way when the sheep starts to move
    // at 0.5.
    tween(this.skirtNode).to(0.9, { y: GROUND, scaleY: 0.4 });
    this.after(0.5, () => {
      this.playBtnSound();
      tween(this.girlNode2).to(0.1, { x: 0, y: 0 });
      this.playRightAction();
    });
  }
}

const { arc, at, block, curve, disc, dome, line, outlined, oval, polygon, row, shade, times } = paint;
/**
 * Builds both fans from one drawing, so they match when swapped. The running one alone gets the
 * green button and the click handler.
 */
const fan = (name: string, place: Place, isOn: boolean) =>
  painting(
    name,
    { x: FAN[0], width: 230, height: 480, ...place },
    [
      at(0, GROUND, shade(220)),
      outlined(block(0, GROUND, 30, 320, '#DDE6EE'), dome(0, GROUND, 190, 80, '#DDE6EE'), disc(0, 120, 226, '#EAF7FD')),
      outlined(disc(0, GROUND + 38, 46, isOn ? '#8FD14F' : '#FF7F6B')),
    ],
    painting(
      'blades',
      { y: 120 },
      times(3, i => at(0, 0, outlined(oval(52, 0, 94, 62, water)), 1, i * 120)),
    ),
    painting('grille', { y: 120 }, [
      times(6, i => at(0, 0, line(`${ink}66`, 3, -110, 0, 110, 0), 1, i * 30)),
      outlined(disc(0, 0, 44, white)),
    ]),
    ...(isOn ? [clicks(vantu_kel_level917, 'onClickFan')] : []),
  );
const fanNode1 = fan('fan', {}, true);
const fanNode2 = fan('still fan', { active: false }, false);
const walker = { animal: 'sheep', wears: 'raincoat' } as const;
/**
 * The figure stands at ground height inside a wrapper at the origin. Panning moves the wrapper,
 * and the later return to (0, 0) leaves the feet on the ground.
 */
const girlNode1 = node(
  'windswept',
  {},
  friend('figure', { ...walker, feels: 'afraid', does: 'totter', looks: 'left' }, { y: GROUND, size: 460, angle: -10 }),
);
const girlNode2 = node(
  'calm',
  { active: false },
  friend('figure', { ...walker, feels: 'happy', does: 'wave', looks: 'left' }, { y: GROUND, size: 460 }),
);
const skirtNode = node(
  'towel',
  { y: 320, width: 200, height: 110 },
  painting(
    'cloth',
    {},
    [
      outlined(polygon(pink, -95, 34, -30, 50, 30, 30, 100, 48, 92, -34, 30, -50, -30, -30, -95, -46)),
      row(2, 120, x => line(white, 12, x, 30, x, -30)),
    ],
    swaying(10, 0.4),
  ),
);
const boardNode = painting('signpost', { x: BOARD[0], y: -370, width: 190, height: 190 }, [
  outlined(block(0, -95, 22, 170, '#B98A55', 6), polygon(wood, -98, 40, -56, 84, 90, 84, 90, -4, -56, -4)),
  row(3, 1, (_, i) => line(white, 8, -36 + i * 10, 20 + i * 20, 62 - i * 8, 20 + i * 20)),
]);
const cameraNode = picture('telescope', 'telescope', square(CAMERA[0], -365, 200));
const gust = curve(white, 9, [{ x: -130, y: 0 }, ...arc(20, 26, 26, 26, -90, 170)]);
/**
 * Steps of 3 modulo 8 give each of the eight gusts its own start, from -480 to -200, in mixed
 * order: -480, -360, -240, -440 and so on.
 */
const wind = node(
  'wind',
  {},
  ...times(8, i =>
    painting('gust', { x: -480 + ((i * 3) % 8) * 40, y: 330 - i * 72 }, [
      gust,
      i % 2 === 0 && at(90, -10, paint.edged(oval(0, 0, 40, 20, '#8FC463')), 1, 30),
    ]),
  ),
);
const touchNode = node('view', WINDOW);

export default level(
  vantu_kel_level917,
  '风太大了，怎么让它停下？',
  { touchNode, fanNode1, fanNode2, girlNode1, girlNode2, boardNode, skirtNode, cameraNode, wind },
  meadow({ variant: 1, horizon: -110, wall: '#9CCBE6' }),
  touchNode,
  wind,
  fanNode1,
  fanNode2,
  girlNode1,
  girlNode2,
  skirtNode,
  boardNode,
  cameraNode,
  curtains(),
  rightMark({ x: 220, y: 160 }),
);

/**
 * A drag of 300 is more than the range holds, so the fan stops at x = -260, where it can be
 * tapped.
 */
export const solve = [drag([-200, 100], { by: [300, 0] }), tap('fan')];
export const wrong = [drag('telescope', { by: [-60, 120] })];
