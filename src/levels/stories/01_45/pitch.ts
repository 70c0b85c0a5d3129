/*
 * Paints a rainy football pitch and supplies the loose things played with on it: a ball, wipeable
 * mud for shirts and fixed spots for cheeks and knees. Players, mud, spots and ball all take their
 * height from FEET, so they move together if it changes. The mud is a picture in a wipe layer with
 * a touch conversion of its own, needed because MUD_SCALE mirrors it.
 */
import { type Color, node, type Point, picture, type Touch } from '#engine';
import { dot, drawn, inked, mirrored, oval, stroke } from '#puppet';
import { coral, fluffyCloud, paint, painting, sky, square, sun, white } from '#scenery';
import { Daub, drops, wipeLayer } from '#wipe';
import { place } from '../sets/places';

const { arc, at, block, curve, line, row } = paint;
const HORIZON = 190;
const MUD = '#8A6248';
export const FEET = -450;
export const GOAL = { x: 60, y: 205 };

const rainbow: Color[] = [coral, sun, '#A5DB7A', '#8FC7F0'];
/**
 * The height is 0.22 of the width, which makes the puddle lie flat; a paler streak sits left of
 * the middle.
 */
const puddle = (x: number, y: number, width: number) => [
  paint.oval(x, y, width, width * 0.22, '#A98160'),
  paint.oval(x - width * 0.15, y + 4, width * 0.3, width * 0.04, '#C6A585'),
];
/**
 * The frame is drawn twice along the same path: 18 wide in grey, then 11 wide in white, which
 * leaves a grey edge of 3.5 on both sides. The net comes first so that the posts cover its ends.
 */
const goal = [
  block(0, 0, 280, 150, '#FFFFFF55'),
  row(9, 30, x => line(white, 2, x, 0, x, 150)),
  row(4, 30, y => line(white, 2, -140, 75 + y, 140, 75 + y)),
  line('#8E8794', 18, -140, 0, -140, 150, 140, 150, 140, 0),
  line(white, 11, -140, 0, -140, 150, 140, 150, 140, 0),
];

/**
 * The rainbow arcs are 24 thick but step inward by 22, so neighbours overlap by 2 and no gap
 * shows. Its lower ends and the goal's foot are tied to HORIZON.
 */
export const pitch = place(
  'pitch',
  { wall: sky, floor: '#9BD46A', horizon: HORIZON },
  painting('lines', {}, [
    rainbow.map((color, i) =>
      curve(paint.lighter(color), 24, arc(200, HORIZON + 14, 430 - i * 22, 400 - i * 22, 0, 180)),
    ),
    at(-250, 400, fluffyCloud),
    [90, -110, -370, -700].map((y, i) => block(0, y, 1700, 50 + i * 35, '#8FCB5E')),
    line('#F2FBE8', 8, -200, 180, -270, 70, 390, 70, 320, 180),
    at(GOAL.x, HORIZON - 20, goal),
    puddle(0, FEET, 860),
    puddle(-420, -90, 260),
    puddle(130, 110, 150),
    puddle(210, -640, 300),
  ]),
);

/**
 * The level rolls the ball back to this same x of -60, so the two values belong together.
 */
export const ball = picture('ball', 'soccer-ball', square(-60, FEET - 10, 100));

/** A layer that wipes under the finger at any scale, also when it is mirrored. */
class ScaledDaub extends Daub {
  /**
   * Going through the node's own transform undoes its scale and the negative scaleX, so a finger
   * on the left wipes the left.
   */
  protected override toLayer(touch: Touch): Point {
    return this.node.fromWorld(touch.point);
  }
}

/** Covers a shirt with its sleeves, so that no colour gives the team away. */
const SPLAT =
  'M-72-128Q0-92 72-128Q122-126 134-76Q152-20 122 4Q112 50 116 96Q118 126 92 124Q84 146 66 124Q30 118 16 126Q2 156-14 124Q-50 116-70 124Q-86 142-96 122Q-120 122-116 92Q-112 50-122 4Q-152-20-134-76Q-122-126-72-128Z';
const splat = drawn(
  'football mud',
  [-150, -145, 300, 290],
  () =>
    inked(SPLAT, MUD) +
    oval(-48, -40, 36, 24, '#6E4B35') +
    oval(52, 44, 32, 40, '#6E4B35') +
    oval(-52, 72, 20, 14, '#A98160') +
    dot(66, -62, 15, '#A98160') +
    dot(-2, 12, 10, '#6E4B35') +
    mirrored(stroke('M84-66Q96-10 88 30') + dot(108, 46, 27, '#A98160', 7)),
);
/**
 * A box of 220 by 230 around the body of the shirt. The picture is 300 by 290, so the outer parts
 * of the sleeves lie beyond it.
 */
const SHIRT = [
  { x: -110, y: 110 },
  { x: 110, y: 110 },
  { x: 110, y: -120 },
  { x: -110, y: -120 },
];
/**
 * Exported because the level applies it once more after moving the mud to another layer.
 */
export const MUD_SCALE = { scaleX: -0.88, scaleY: 0.88 };
/**
 * Drawing is off at first, so touching the mud during the opening scene does not wipe it.
 */
export const mudOn = (who: string, x: number) =>
  wipeLayer(
    `mud on ${who}`,
    picture('mud', splat, { width: 300, height: 290 }),
    { type: ScaledDaub, canDraw: false, outline: SHIRT, sheds: drops(MUD) },
    { x, y: FEET + 220, ...MUD_SCALE },
  );

/** Spots on cheeks and knees. */
export const spatter = (xs: number[]) =>
  node(
    'spatter',
    { y: FEET },
    ...xs.map((x, i) =>
      painting('spots', { x, scaleX: i % 2 ? -1 : 1 }, [
        paint.oval(62, 372, 44, 30, MUD),
        paint.disc(-48, 462 - i * 8, 28, MUD),
        paint.disc(-70, 366, 18, MUD),
        paint.oval(34, 66, 40, 34, MUD),
        paint.oval(-34, 50, 34, 26, MUD),
      ]),
    ),
  );
