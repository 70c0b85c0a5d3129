/*
 * A counting puzzle with the answer nine: plus adds one, and the shoes stay hidden until the right
 * count is confirmed. Then celebrate pops them on one after another, numbered 1 to 9, so the
 * player can count along. Each leg is worked out together with its shoe, which hangs in the leg's
 * painting; the same shoe is also listed in shoes, in counting order, and that is how celebrate
 * reaches it.
 */
import { audio, backOut, type Color, DEGREE, label, type Node, needs, node, pic, sound, tween } from '#engine';
import { clicks } from '#gestures';
import { level, rightMark } from '#level';
import { Friend, friend } from '#puppet';
import {
  blue,
  breathing,
  coral,
  groundShadow,
  ink,
  keyButton,
  leaf,
  lilac,
  paint,
  painting,
  pink,
  shop,
  square,
  sun,
  swaying,
  white,
  wood,
} from '#scenery';
import { repeat, tap } from '#solving';
import { CounterLevel, counterPanel } from './CounterLevel';

/** Two customers in the shoe shop: the octopus needs eight shoes, and the snail one. */
export class vantu_kel_level31 extends CounterLevel {
  shoes!: Node[];
  clerk = needs(Friend);
  protected readonly answer = '9';

  onBtn() {
    this.addToCount(1);
  }

  protected celebrate() {
    for (const [i, shoe] of this.shoes.entries()) {
      // The shoes start inactive, so each is shrunk to nothing and switched on in the same step,
      // or it would flash at full size. The waits grow by 0.06: the ninth shoe starts after 0.48
      // seconds.
      tween(shoe)
        .wait(0.06 * i)
        .set({ scale: 0, active: true })
        .call(() => audio.effect(sound('pop')))
        .to(0.2, { scale: 1 }, backOut);
    }
    this.clerk.cheer();
  }
}

const { arc, block, bothSides, curve, cycle, disc, dome, inked, line, merged, outlined, oval, times } = paint;
/**
 * The sole is 20 wider than the given width and the block of the upper 20 narrower: 90 and 50 for
 * an octopus shoe of 70.
 */
const shoe = (number: number, x: number, y: number, width: number, color: Color) =>
  painting(
    'shoe',
    { x, y, active: false },
    [
      inked(merged(block(0, -22, width - 20, 50, color, 10), dome(-18, -22, width, 32, color))),
      outlined(block(-12, -34, width + 20, 16, white, 8)),
    ],
    label('number', number, { y: 4 }, { size: 34 }),
  );

const legs = times(8, i => {
  // The legs fan out from 172 to 368 degrees, evenly around straight down: legs 3 and 4 point to
  // 256 and 284, each 14 degrees off 270.
  const turn = (172 + i * 28) * DEGREE;
  const way = times(13, step => {
    // Here along runs from 0 to 192, and across makes one full wave that is back at 0 on the last
    // step, so the tip lies on the leg's axis. The sign flips from leg 4 on, which makes the right
    // half mirror the left.
    const [along, across] = [step * 16, 12 * Math.sin((step / 12) * 2 * Math.PI) * (i < 4 ? 1 : -1)];
    // Turns the wave into the leg's direction; leg 0 ends at about x -190, y 27.
    return { x: along * Math.cos(turn) - across * Math.sin(turn), y: along * Math.sin(turn) + across * Math.cos(turn) };
  });
  const tip = way.at(-1)!;
  const worn = shoe(i + 1, tip.x, tip.y, 70, cycle([sun, leaf, blue, pink], i));
  // The ink curve is 12 wider than the lilac one over it, which leaves an outline of 6 on each
  // side.
  const art = [
    curve(ink, 46, way),
    curve(lilac, 34, way),
    [7, 9, 11].map(k => disc(way[k]!.x, way[k]!.y, 12, '#EBDDFB')),
  ];
  // The second number differs from leg to leg, from 1.6 to 2.6, so the legs don't sway in step.
  return { worn, leg: painting('leg', {}, art, swaying(2, 1.6 + i / 7), worn) };
});
const head = painting(
  'head',
  {},
  [
    outlined(oval(0, 90, 230, 250, lilac)),
    bothSides([outlined(oval(42, 90, 54, 64, white)), disc(38, 82, 24, ink), oval(76, 42, 34, 20, pink)]),
    curve(ink, 6, arc(0, 42, 26, 20, 200, 340)),
    oval(-50, 170, 44, 24, '#EBDDFB'),
  ],
  breathing(),
);
/**
 * All legs start at the same point, and the head comes last to cover it.
 */
const octopus = node('octopus', { x: -108, y: 30 }, ...legs.map(({ leg }) => leg), head);

const SLUG = '#F6DC9A';
const longShoe = shoe(9, 0, 18, 190, coral);
/**
 * Just over two turns around the centre of the shell; the radius grows to 43 * 1.1 = 47.3 and so
 * stays inside it.
 */
const spiral = times(44, i => ({ x: 22 + i * 1.1 * Math.cos(i / 3.4), y: 84 + i * 1.1 * Math.sin(i / 3.4) }));
const snail = painting(
  'snail',
  { x: 240, y: -200 },
  [
    [-84, -52].map(x => [line(ink, 7, -68, 90, x, 150), outlined(disc(x, 154, 30, white)), disc(x - 2, 152, 12, ink)]),
    inked(merged(block(0, 0, 200, 36, SLUG, 18), block(-68, 6, 56, 110, SLUG, 28))),
    outlined(disc(22, 84, 124, '#F2A65A')),
    curve(ink, 5, spiral),
    curve(ink, 5, arc(-70, 90, 12, 10, 200, 340)),
  ],
  longShoe,
);
const clerk = friend(
  'clerk',
  { animal: 'raccoon', wears: 'waistcoat', holds: pic('running-shoe'), feels: 'sweat', looks: 'left', reacts: true },
  { x: 245, y: -10, size: 380 },
);
const shoeBoxes = painting(
  'shoe boxes',
  { x: 240, y: -45 },
  times(3, i =>
    paint.edged(
      block((i % 2) * 12, i * 47, 170, 47, wood, 4),
      block((i % 2) * 12, i * 47 + 32, 180, 15, cycle([pink, blue, leaf], i), 4),
    ),
  ),
);
const { countLabel, panel } = counterPanel(vantu_kel_level31, 0);

export default level(
  vantu_kel_level31,
  '章鱼加蜗牛，一共几只脚？',
  { countLabel, shoes: [...legs.map(({ worn }) => worn), longShoe], clerk },
  shop({ variant: 13, bare: true, horizon: 20 }),
  clerk,
  shoeBoxes,
  groundShadow(-108, -180, 340),
  octopus,
  groundShadow(240, -202, 220),
  snail,
  keyButton('plus', '+1', square(190, -282, 110), {}, clicks(vantu_kel_level31, 'onBtn')),
  ...panel,
  rightMark({ x: -150, y: -290 }),
);

export const solve = [tap('clear'), repeat(9, tap('plus')), tap('confirm')];
/**
 * Eight counts the octopus and forgets the snail.
 */
export const wrong = [repeat(8, tap('plus')), tap('confirm')];
