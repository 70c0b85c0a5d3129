/*
 * Widens a brook when either bank is pulled away from it, which frees the boat. Both swipes end in
 * widen, which moves the two banks and stretches the water together, then tilts the ship and calls
 * sail for the splash and the win. The steps are chained through tween callbacks, so sail comes
 * about 0.6 seconds after the swipe. The scene and the animation take their measures from the same
 * RIVER constants, which keeps banks and water joined.
 */
import { audio, burst, type Node, node, sound, tween } from '#engine';
import { endsUp, playFinale, showInstead } from '#finale';
import { onSwipe } from '#gestures';
import { level, levelBase, rightMark, vantu_kel_level_normal, vantu_kel_level_template } from '#level';
import { friend } from '#puppet';
import {
  beckoning,
  breathing,
  coral,
  downArrow,
  ink,
  meadow,
  paint,
  painting,
  sky,
  sun,
  WINDOW,
  water,
  white,
  wood,
} from '#scenery';
import { swipe } from '#solving';

/**
 * narrow and wide are scales of depth: the water is 400 * 0.24 = 96 high at first and 400 * 1.1 =
 * 440 at the end.
 */
const RIVER = { y: -70, depth: 400, narrow: 0.24, wide: 1.1 };
const SHIP_TILT = 35.183;
const SECONDS = 0.3;

/** The boat is wedged in a brook whose banks have handles, like drawers. */
export class vantu_kel_level_459 extends vantu_kel_level_normal {
  /** The far bank and the near one. */
  touchNode0!: Node;
  touchNode1!: Node;
  wave0!: Node;
  wave1!: Node;
  rivers!: Node;
  ship!: Node;
  private minLength = 50;

  override start() {
    const rules = { min: this.minLength, start: () => this.gameBase.onClickSound(), hit: () => this.widen() };
    onSwipe(this, this.touchNode0, { way: 'up', ...rules });
    onSwipe(this, this.touchNode1, { way: 'down', ...rules });
  }

  private widen() {
    // Each bank has its own swipe, so a second hit can arrive. It must not get through, because
    // by() adds to the current place and would push the banks out once more.
    if (!this.takesMoves()) return;
    this.gameBase.decideWin();
    // Each side takes half of the growth: 400 * 0.86 / 2 = 172. The far edge goes from -22 to 150
    // and the near one from -118 to -290, just where the stretched water ends.
    const retreat = (RIVER.depth * (RIVER.wide - RIVER.narrow)) / 2;
    audio.effect(sound('splash'));
    // The banks take the same time as the stretch below, so no gap opens between land and water on
    // the way.
    tween(this.touchNode0).by(SECONDS, { y: retreat });
    tween(this.touchNode1).by(SECONDS, { y: -retreat });
    tween(this.rivers)
      .to(SECONDS, { scaleY: RIVER.wide })
      .call(() =>
        tween(this.ship)
          .to(SECONDS, { angle: SHIP_TILT })
          .call(() => this.sail()),
      );
  }

  private sail() {
    showInstead(this.wave0, this.wave1);
    playFinale(this.node);
    burst(this.node, 'water', this.ship.position);
    this.gameBase.gameRight();
  }
}

const { arc: bend, at, block, curve, disc, line, merged, outlined, polygon, row, times } = paint;
/**
 * Drawn from -200 to 200 around its origin, so scaleY widens it equally on both sides. The ship is
 * a separate node and is not squashed with it.
 */
const river = painting('river', { y: RIVER.y, scaleY: RIVER.narrow }, [
  block(0, -RIVER.depth / 2, 1300, RIVER.depth, water),
  times(4, j => row(6, 190, x => curve('#BFE9FA', 8, bend(x + (j % 2) * 90, -130 + j * 95, 36, 16, 200, 340)))),
]);
/** A bank with its edge at y 0; `side` is 1 for the far one. */
const bank = (name: string, side: number) =>
  node(
    name,
    {
      y: RIVER.y + (side * RIVER.depth * RIVER.narrow) / 2,
      width: WINDOW.width,
      height: 300,
      anchorY: side > 0 ? 0.1 : 0.9,
    },
    painting(`${name} edge`, { scaleY: side }, [
      row(9, 140, x => outlined(block(x, 0, 140, 36, wood, 12))),
      [curve(ink, 30, bend(220, 30, 76, 110, 0, 180)), curve(sun, 18, bend(220, 30, 76, 110, 0, 180))],
      at(220, 80, downArrow(white), 1, 180),
    ]),
  );
/**
 * The side of -1 mirrors the near bank's drawing, so its handle and arrow point down. The anchors
 * leave 270 of each bank's 300 on land and let 30 reach over the edge into the water.
 */
const [farBank, nearBank] = [bank('far bank', 1), bank('near bank', -1)];
const ship = node(
  'ship',
  { x: -100, y: RIVER.y - 20 },
  painting(
    'sails',
    {},
    outlined(
      block(-30, 30, 14, 330, wood, 6),
      polygon(white, -44, 90, -44, 340, -200, 90),
      polygon(sun, -22, 360, -22, 310, 50, 335),
    ),
  ),
  friend(
    'skipper',
    { animal: 'otter', wears: 'sailor', feels: 'sweat', shadow: false },
    { x: 70, y: -10, size: 290 },
    endsUp('laugh', 'wave'),
  ),
  painting('hull', {}, [
    outlined(polygon(coral, -190, 60, 210, 60, 140, -44, -150, -44), block(10, 46, 420, 24, white, 12)),
    row(3, 90, x => outlined(disc(x, 4, 34, sky))),
  ]),
);
/**
 * Strokes at both ends of the hull that show while the boat is stuck; sail puts the wave in their
 * place.
 */
const squeeze = painting(
  'ripple',
  { x: -100, y: RIVER.y },
  paint.bothSides([line(white, 8, 226, 14, 262, 28), line(white, 8, 220, -14, 262, -24)]),
  beckoning(0.04, 0.5),
);
/**
 * The discs climb by i * i * 5, from -20 to 105, and grow from 84 to 114, so the swell rises ever
 * more steeply to the right.
 */
const wave = painting(
  'wave',
  { x: -60, y: RIVER.y - 130, active: false },
  [
    merged(times(6, i => disc(-170 + i * 66, -20 + i * i * 5, 84 + i * 6, white))),
    curve(sky, 9, bend(130, 60, 40, 40, 20, 200)),
  ],
  breathing(0.8),
);
const base = levelBase(vantu_kel_level_template, {});

export default level(
  vantu_kel_level_459,
  '让河水变宽。',
  { gameBase: base, touchNode0: farBank, touchNode1: nearBank, wave0: squeeze, wave1: wave, rivers: river, ship },
  base,
  meadow({ variant: 6, horizon: 270, bare: true }),
  river,
  farBank,
  nearBank,
  squeeze,
  ship,
  wave,
  rightMark({ x: 250, y: -40 }),
);

/**
 * Starts on the far bank's handle, 92 above the edge at -22. Pulling one bank is enough.
 */
export const solve = [swipe([220, 70], { by: [0, 130] })];
