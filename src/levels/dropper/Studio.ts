import { NEEDLE_REST, paintCanvas, type Region, vantu_kel_level_droppaint_base } from '#dropper';
import {
  audio,
  backOut,
  burst,
  type Color,
  colorOf,
  type Node,
  type NodeSpec,
  needs,
  node,
  type Point,
  point,
  rgba,
  sound,
  type Touch,
  tween,
} from '#engine';
import { level, rightMark } from '#level';
import { Friend, type FriendLook, friend } from '#puppet';
import { beckoning, groundShadow, ink, paint, painting, swaying, white } from '#scenery';
import { pointOn, tap, wait } from '#solving';
import { easel, pictureFrame, stool } from './furniture';
import { CANVAS, pen } from './sketching';

const magic = sound('magic');

/** The script of the dropper levels: the painter looks on, and the finished painting comes to life. */
export class Studio extends vantu_kel_level_droppaint_base {
  startOrder: number[] = [];
  colors: Color[] = [];
  painter = needs(Friend);
  /** A point in each region. */
  guidepoints!: Node[];
  /** What the finished painting loses and gains. */
  leaving!: Node[];
  arriving!: Node[];

  start() {
    this.dropPaintGame.init(this.startOrder, this.colors);
  }

  override onPaintWrong(touch: Touch) {
    super.onPaintWrong(touch);
    this.painter.refuse();
  }

  override onShowEffect() {
    super.onShowEffect();
    if (this.isGame) this.painter.feel('amazed', 0.9).act('nod');
  }

  override onPaintWin() {
    super.onPaintWin();
    this.after(0.35, () => this.comeToLife());
  }

  private comeToLife() {
    audio.effect(magic);
    this.painter.cheer();
    burst(this.node, 'hearts', { x: this.painter.node.x, y: this.painter.node.y + PAINTER_SIZE * 0.8 });
    for (const thing of this.leaving) thing.active = false;
    for (const [i, thing] of this.arriving.entries()) {
      tween(thing)
        .wait(i * 0.06)
        .set({ scale: 0.3 })
        .show()
        .to(0.35, { scale: 1 }, backOut);
    }
  }
}

/** A piece of a painting that takes no colour from the pipette. */
interface Extra {
  spec: NodeSpec;
  role?: 'leaving' | 'arriving';
}

interface Area extends Omit<Region, 'marks'> {
  spot: Point;
  marks: (shade: Color) => paint.Art;
}

/**
 * A region, with a point well inside it. Its marks are drawn in a shade of its own colour, which is the player's clue to
 * the paint that belongs there.
 */
export const region = (index: number, [x, y]: [number, number], outlines: Point[][], marks: Area['marks']): Area => ({
  index,
  spot: { x, y },
  outlines,
  marks,
});

/** A node among the layers, such as an icon. */
export const stuckOn = (spec: NodeSpec): Extra => ({ spec });
export const still = (...art: paint.Art[]) => stuckOn(painting('still', {}, art));

/** Pops up when the painting is finished, and keeps moving. */
export const atLast = (x: number, y: number, art: paint.Art, motion = swaying(7, 1.2)): Extra => ({
  spec: node('finishing touch', { x, y, active: false }, node('motion', {}, motion, painting('art', {}, art))),
  role: 'arriving',
});

/** A face that worries until the painting is finished, and then beams. */
export function face(x: number, y: number, scale = 1, mouthDrop = 0): Extra[] {
  const { at, bothSides, disc, dome, oval } = paint;
  const worried = [
    bothSides([disc(30, 8, 34, ink), disc(30, 8, 27, white), disc(28, 6, 15, ink), pen(ink, 5, 'M18 36L42 29')]),
    at(0, -mouthDrop, pen(ink, 5, 'M-16 -24Q-8 -14 0 -21Q8 -28 16 -19')),
  ];
  const beaming = [
    bothSides([oval(52, -10, 26, 16, '#FF8FA0'), pen(ink, 6, 'M16 4Q30 26 44 4')]),
    at(0, -mouthDrop, [dome(0, -10, 42, -28, ink), oval(0, -29, 20, 12, '#FF8FA0')]),
  ];
  return [
    { spec: painting('worry', { x, y }, at(0, 0, worried, scale)), role: 'leaving' },
    atLast(x, y, at(0, 0, beaming, scale), beckoning(0.05)),
  ];
}

export interface Artwork {
  /** The colour index that each region starts with. */
  startOrder: number[];
  /** The right colour of each region. */
  colors: Color[];
  /** From back to front. */
  layers: (Area | Extra)[];
  place: NodeSpec;
  frame: Color;
  painter: FriendLook;
}

const CENTRE = { x: 56, y: 100 };
const FRAME_WIDTH = 22;
const FLOOR = -470;
const PAINTER_SIZE = 280;

/** A shade that shows on its own colour: lighter on a dark one, and deeper on all others. */
function shadeOf(color: Color) {
  const [red, green, blue] = rgba(color);
  const isDark = 0.3 * red + 0.6 * green + 0.1 * blue < 75;
  const deepened = (value: number) => 0.86 * 255 * (value / 255) ** 1.5;
  const shade = isDark ? (value: number) => value * 1.4 + 22 : deepened;
  return colorOf(
    ...([red, green, blue].map(value => Math.min(255, Math.round(shade(value)))) as [number, number, number]),
  );
}

/** The fields and things of a dropper level. */
export function studioScene({ startOrder, colors, layers, place, frame, painter: look }: Artwork) {
  const areas = layers.filter(layer => 'spot' in layer).sort((a, b) => a.index - b.index);
  const guidepoints = areas.map(({ index, spot }) => node(`spot ${index}`, point.add(CENTRE, spot)));
  const playing = (role: Extra['role']) =>
    layers.flatMap(layer => ('spec' in layer && layer.role === role ? [layer.spec] : []));
  const drawn = layers.map(layer =>
    'spec' in layer ? layer.spec : { ...layer, marks: layer.marks(shadeOf(colors[layer.index]!)) },
  );
  const framed = { ...CENTRE, width: CANVAS.width + 2 * FRAME_WIDTH, height: CANVAS.height + 2 * FRAME_WIDTH };
  const dropPaintGame = paintCanvas(framed, [
    ...drawn,
    painting('picture frame', {}, pictureFrame(frame, FRAME_WIDTH)),
  ]);
  const painter = friend(
    'painter',
    { feels: 'think', looks: 'left', ...look },
    { x: 245, y: FLOOR - 18, size: PAINTER_SIZE },
  );
  return {
    fields: {
      startOrder,
      colors,
      painter,
      guidepoints,
      dropPaintGame,
      starSound: sound('star'),
      leaving: playing('leaving'),
      arriving: playing('arriving'),
    },
    things: [
      place,
      groundShadow(CENTRE.x - 40, FLOOR + 30, 400),
      painting('easel', { x: CENTRE.x, y: FLOOR + 30 }, easel(CENTRE.y - framed.height / 2 - FLOOR - 30)),
      groundShadow(NEEDLE_REST.x, FLOOR, 140),
      painting('stool', { x: NEEDLE_REST.x, y: FLOOR }, stool(NEEDLE_REST.y - FLOOR)),
      dropPaintGame,
      painter,
      ...guidepoints,
      rightMark({ x: CENTRE.x - 40, y: -290 }),
    ],
  };
}

export const TITLE = '用滴管调整画作，使颜色正确。';

export function studio(artwork: Artwork) {
  const { fields, things } = studioScene(artwork);
  return level(Studio, TITLE, fields, ...things);
}

/** Taps these regions, each when the paint has settled. */
export const taps = (...regions: number[]) =>
  regions.flatMap(index => [tap(pointOn(`spot ${index}`, 0, 0)), wait(0.45)]);

/** A tap on the frame. */
export const wrong = [tap([CENTRE.x, CENTRE.y - CANVAS.height / 2 - FRAME_WIDTH - 3])];
