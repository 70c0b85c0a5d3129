import { depthOf, paintCanvas, vantu_kel_level_droppaint_base } from '#dropper';
import {
  audio,
  backOut,
  box,
  type Color,
  cubicIn,
  type Node,
  type NodeSpec,
  needs,
  node,
  type Point,
  picture,
  point,
  shape,
  sound,
  type Touch,
  tween,
} from '#engine';
import { onTap, popUp } from '#gestures';
import { level, rightMark } from '#level';
import { Friend, type FriendLook, friend, type Pose } from '#puppet';
import { coral, hush, ink, paint, painting, remark, speakUp, square, white } from '#scenery';
import { pointOn, tap, wait } from '#solving';
import { FRAMED, pictureFrame } from './furniture';
import { type Area, type Extra, finished, shadeOf } from './layers';
import type { Stand } from './Stand';
import { CANVAS, inked } from './sketching';

const { block } = paint;

const magic = sound('magic');
const whoosh = sound('whoosh');
/** Seconds from the drop that empties the pipette until the question marks. */
const DOUBT_DELAY = 0.7;
/** When things leave the finished painting, and for how long they are on their way, in seconds. */
const DEPARTURE = { delay: 0.5, seconds: 1.3 };

/** The base of the dropper levels: the painter looks on, and the finished painting comes to life. */
export class Studio extends vantu_kel_level_droppaint_base {
  startOrder: number[] = [];
  colors: Color[] = [];
  painter = needs(Friend);
  /** A point in each region; its child is a question mark. */
  guidepoints!: Node[];
  /** What the finished painting loses and gains. */
  leaving!: Node[];
  arriving!: Node[];
  /** What the painter says about a full pipette, and about a full but unsolved painting. */
  tooFull!: Node;
  clue!: Node;
  /** The first of the layers that leave the finished painting, their number, and how far they go. */
  departure?: Point & { first: number; count: number; scale: number };
  /** The painter's pose and words at the end. */
  ending?: Pose;
  lastWord?: Node;

  override start() {
    this.dropPaintGame.init(this.startOrder, this.colors);
    onTap(this, this.painter.node, () => speakUp(this.clue));
  }

  /** The canvas takes every touch but the painter's, so it falls to the pipette to startle the others. */
  override onTouchCallBack() {
    const tip = this.dropPaintGame.node.child('pipette')!.toWorld();
    const guest = this.node.getAll(Friend).find(({ node }) => box.holds(node.worldBox(), tip));
    if (this.isGame) guest?.feel('surprise', 1);
  }

  override onPaintWrong(touch: Touch) {
    super.onPaintWrong(touch);
    this.painter.refuse();
    if (this.dropPaintGame.isFull) speakUp(this.tooFull);
  }

  override onPaint() {
    this.cancel(this.showDoubts);
    hush(...this.guidepoints.map(spot => spot.child(0)!));
    if (!this.dropPaintGame.fillStack.length) this.after(DOUBT_DELAY, this.showDoubts);
  }

  /** Two blues can look right either way round, so a full but unsolved painting shows where it is wrong. */
  private readonly showDoubts = () => {
    if (!this.isGame) return;
    this.painter.act('shrug');
    speakUp(this.clue);
    for (const [index, color] of this.dropPaintGame.fillTable.entries()) {
      if (color === index) continue;
      const doubt = this.guidepoints[index]!.child(0)!;
      doubt.stopTweens();
      popUp(doubt).wait(0.9).to(0.2, { scale: 0 }).hide();
    }
  };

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
    for (const thing of this.leaving) thing.active = false;
    for (const [i, thing] of this.arriving.entries()) {
      tween(thing)
        .wait(i * 0.06)
        .set({ scale: 0.3 })
        .show()
        .to(0.35, { scale: 1 }, backOut);
    }
    if (this.departure) this.after(DEPARTURE.delay, () => this.depart(this.departure!));
    if (this.ending) this.after(DEPARTURE.delay, () => this.painter.become(this.ending!));
    if (this.lastWord) this.after(DEPARTURE.delay, () => speakUp(this.lastWord!, 4));
  }

  protected depart({ first, count, x, y, scale }: NonNullable<Studio['departure']>) {
    audio.effect(whoosh);
    const canvas = this.dropPaintGame.waters[0]!.node.parent!.parent!;
    const leaving = canvas.children.filter(
      ({ zIndex }) => zIndex >= depthOf(first) - 1 && zIndex <= depthOf(first + count - 1),
    );
    for (const layer of leaving) {
      // in front of the picture frame
      layer.zIndex += depthOf(canvas.children.length);
      tween(layer).to(DEPARTURE.seconds, { x: layer.x + x, y: layer.y + y, scale }, scale > 1 ? backOut : cubicIn);
    }
  }
}

export interface Artwork {
  /** The colour index that each region starts with. */
  startOrder: number[];
  /** The right colour of each region. */
  colors: Color[];
  /** From back to front. */
  layers: (Area | Extra)[];
  place: NodeSpec;
  stand: Stand;
  frame: Color;
  painter: FriendLook;
  /** What the painter says about the right colours, unless the patterns or a photo show them. */
  clue?: string;
  /** A photo beside the painting shows its colours, where others would look right too. */
  photo?: true;
  /** Neighbouring layers that leave the finished painting, how far they go, and the size that they get. */
  departs?: Point & { layers: Artwork['layers']; scale?: number };
  /** How the painter takes the end. */
  ending?: Pose & { says?: string };
}

const doubt = () =>
  shape(
    'doubt',
    { ...square(0, 0, 76), active: false },
    { form: 'circle', fill: white, line: ink },
    picture('mark', 'red-question-mark', square(0, 0, 52)),
  );

/** A small copy of the finished painting, clipped to the free side of a raised frame. */
function photoOf({ colors, layers, stand }: Artwork) {
  const copied = layers.flatMap(layer => {
    if ('spec' in layer) return layer.role ? [] : [layer.spec];
    return [painting('area', {}, finished([layer], colors))];
  });
  const { width, height } = CANVAS;
  const card = painting('card', {}, inked(block(0, -height / 2 - 70, width + 60, height + 100, white, 10)));
  const clip = painting('clip', { y: height / 2 + 20 }, inked(block(0, -30, 110, 70, coral, 12)));
  const side = stand.centre.x > 0 ? -1 : 1;
  return node('photo', { x: side * 306, y: stand.centre.y + 215, scale: 0.2, angle: side * 4 }, card, ...copied, clip);
}

/** The fields and things of a dropper level. */
export function studioScene(artwork: Artwork) {
  const { startOrder, colors, layers, place, stand, frame, painter: look, departs, photo, ending } = artwork;
  const areas = layers.filter(layer => 'spot' in layer).sort((a, b) => a.index - b.index);
  const guidepoints = areas.map(({ index, spot }) => node(`spot ${index}`, point.add(stand.centre, spot), doubt()));
  const playing = (role: Extra['role']) =>
    [...layers, ...stand.pieces].flatMap(layer => ('spec' in layer && layer.role === role ? [layer.spec] : []));
  const drawn = layers.map(layer =>
    'spec' in layer ? layer.spec : { ...layer, marks: layer.marks(shadeOf(colors[layer.index]!)) },
  );
  const framed = [...drawn, painting('picture frame', {}, pictureFrame(frame))];
  const dropPaintGame = paintCanvas({ ...stand.centre, ...FRAMED }, framed, stand.pipette);
  const painter = friend('painter', { feels: 'think', looks: stand.looks, ...look }, stand.painter);
  const beside = { ...stand.bubble, width: 410, height: 104 };
  const speaker = stand.looks === 'left' ? 'right' : 'left';
  const tooFull = remark('too full', '滴管满了！先点一块空白。', beside, speaker);
  const clue = remark(
    'clue',
    artwork.clue ?? (photo ? '照着照片来涂。' : '看花纹，就知道该是什么颜色。'),
    beside,
    speaker,
  );
  const { says, ...pose } = ending ?? {};
  const lastWord = says ? remark('last word', says, beside, speaker) : undefined;
  const mark = { ...stand.mark, ...(says && { y: stand.bubble.y + (stand.bubble.y < 0 ? 130 : -130) }) };
  return {
    fields: {
      startOrder,
      colors,
      painter,
      tooFull,
      clue,
      guidepoints,
      departure: departs && {
        first: layers.indexOf(departs.layers[0]!),
        count: departs.layers.length,
        x: departs.x,
        y: departs.y,
        scale: departs.scale ?? 1,
      },
      ending: ending && pose,
      lastWord,
      dropPaintGame,
      starSound: sound('star'),
      leaving: playing('leaving'),
      arriving: playing('arriving'),
    },
    things: [
      place,
      ...stand.nodes,
      ...(photo ? [photoOf(artwork)] : []),
      dropPaintGame,
      painter,
      ...guidepoints,
      tooFull,
      clue,
      ...(lastWord ? [lastWord] : []),
      rightMark({ ...mark, width: 150, height: 150 }),
    ],
  };
}

export const TITLE = '用滴管调整画作，使颜色正确。';

/** A whole dropper level. */
export function studio(script: typeof Studio, artwork: Artwork) {
  const { fields, things } = studioScene(artwork);
  return level(script, TITLE, fields, ...things);
}

/** Taps these regions, each when the paint has settled. */
export const taps = (...regions: number[]) =>
  regions.flatMap(index => [tap(pointOn(`spot ${index}`, 0, 0)), wait(0.45)]);

/** A tap on the frame. */
export const wrong = [tap(pointOn('canvas', 0, -FRAMED.height / 2 - 3))];
