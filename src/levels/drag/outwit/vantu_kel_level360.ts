import { burst, type Node, needs, node, screen, type Touch, tween } from '#engine';
import { type Drag, draggable, onTap } from '#gestures';
import { level, StandingMarkLevel } from '#level';
import { Friend, friend } from '#puppet';
import { coral, ink, paint, painting, park, pink, square, wood } from '#scenery';
import { drag, gone, tap, until } from '#solving';

/** The duckling's way, in widths of the screen. */
const WAY = 1.3;
const SECONDS_ACROSS = 5;
const PATH_Y = -310;

/** The duckling won't be caught, but it walks into a house that stands in its way. */
export class vantu_kel_level360 extends StandingMarkLevel {
  duckRoot!: Node;
  /** The walking duckling's legs. */
  duck1!: Node;
  /** The duckling at home. */
  duck2!: Node;
  cageRoot!: Node;
  mother = needs(Friend);

  onLoad() {
    const way = WAY * screen.visible.width;
    const miss = (touch: Touch, { wasTap }: Drag) => wasTap && this.onBtnWrong(touch.point);
    draggable(this, this.cageRoot, { home: false, front: false, miss });
    onTap(this, this.duckRoot, touch => this.onBtnWrong(touch.point), { on: 'lift', hearsCancel: false });
    tween(this.duckRoot).forever(walk => walk.set({ x: way / 2 }).by(SECONDS_ACROSS, { x: -way }));
    tween(this.duck1).forever(step => step.by(0.5, { angle: -60 }).by(0.5, { angle: 60 }));
  }

  override update(seconds: number) {
    if (this.only1) this.checkResult();
    super.update(seconds);
  }

  checkResult() {
    const { duckRoot: duck, cageRoot: cage } = this;
    const isInside =
      Math.abs(duck.x - cage.x) < (cage.width - duck.width) / 2 &&
      Math.abs(duck.y - cage.y) < (cage.height - duck.height) / 2;
    if (!isInside) return;
    this.isEnd = true;
    this.rightNode.position = { x: duck.x, y: duck.y - duck.height / 2 };
    duck.active = false;
    tween(this.duck2)
      .show()
      .repeat(10, rock =>
        rock
          .by(0.2, { angle: -60 })
          .by(0.2, { angle: 60 })
          .call(() => this.playBtnSound()),
      );
    burst(this.node, 'hearts', cage.position);
    this.mother.feel('love').act('clap');
    this.after(1, () => this.playRightAction());
  }
}

const { arc, arch, at, block, curve, disc, edged, line, outlined, oval, polygon, row, shade, times } = paint;
const DOWN = '#FFDF4D';
const BILL = '#FFA62B';
const duckling = [
  outlined(
    polygon(DOWN, 40, 0, 82, 22, 62, -34),
    oval(12, -18, 116, 80, DOWN),
    oval(-68, 28, 46, 22, BILL),
    disc(-26, 38, 76, DOWN),
  ),
  [disc(-38, 46, 11, ink), oval(-18, 26, 18, 11, pink), line(ink, 5, -24, 76, -14, 90)],
  curve(ink, 5, arc(20, -12, 28, 20, 180, 340)),
];
const leg = [line(BILL, 9, 0, 0, 0, -44), outlined(oval(-10, -48, 36, 16, BILL))];
const duck1 = painting('legs', { x: 10, y: -36, angle: 30 }, [at(-14, 0, leg), at(16, 0, leg)]);
const duckRoot = node(
  'duckling',
  square(600, PATH_Y, 130),
  painting('shadow', { y: -90 }, shade(130)),
  duck1,
  painting('body', {}, duckling),
);
const duck2 = painting('duckling at home', { y: 10, angle: 30, active: false }, duckling);
const cageRoot = painting(
  'house',
  square(150, 90, 290),
  [
    at(0, -122, shade(340)),
    outlined(polygon(wood, -135, -120, 135, -120, 135, 90, 0, 180, -135, 90)),
    times(4, i => line('#CFA572', 4, -128, -80 + i * 48, 128, -80 + i * 48)),
    outlined(arch(0, -120, 196, 230, '#7A5638'), block(0, -124, 210, 44, '#F5D77A', 18)),
    outlined(polygon(coral, -166, 66, 0, 176, 166, 66, 166, 106, 0, 216, -166, 106)),
  ],
  duck2,
);
const mother = friend(
  'mother',
  { animal: 'duck', wears: 'apron', hat: 'straw', feels: 'sweat', reacts: true },
  { x: -200, y: -110, size: 400 },
);

export default level(
  vantu_kel_level360,
  '快把小鸭子请回家。',
  { duckRoot, duck1, duck2, cageRoot, mother },
  park({ variant: 3, horizon: 60, bare: true }),
  painting('path', { y: PATH_Y - 135 }, [
    edged(block(0, 0, 1300, 130, '#F2E0B8')),
    row(14, 90, (x, i) =>
      polygon('#DDC08A', x + 12, 46 + (i % 2) * 30, x - 12, 58 + (i % 2) * 30, x - 12, 34 + (i % 2) * 30),
    ),
  ]),
  mother,
  cageRoot,
  duckRoot,
);

export const solve = [drag('house', { to: [0, PATH_Y] }), until(gone('duckling'), 6)];
export const wrong = [tap('house')];
