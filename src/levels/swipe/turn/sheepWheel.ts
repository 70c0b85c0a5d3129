/*
 * Builds the bedtime scene for the levels that call sheepWheel: a ring of twenty sheep that turns
 * around a sleeper. The caller brings its title, place, bed and sleeper; the function makes the
 * wheel, labels, snore and remarks, hands them to the level class as fields, then lists them from
 * back to front. Fields and scene share the same node objects, so a node made twice would leave
 * its field pointing at something else. Wheel, fence and number take their places from the hub and
 * the radius.
 */
import {
  type Color,
  fadeOut,
  go,
  label,
  type NodeSpec,
  node,
  once,
  part,
  picture,
  point,
  Skeletal,
  shape,
  skeletal,
} from '#engine';
import { appearsAtEnd } from '#finale';
import { TouchRotate } from '#gestures';
import { level, rightMark } from '#level';
import { cream, ink, paint, painting, remark, square, white, wood } from '#scenery';
import { arc, fieldIs, repeatUntil, stroke } from '#solving';
import { vantu_kel_level_1107 } from './sheepCounting';

const { at, block, curve, disc, line, outlined, times } = paint;

export const HUB = { x: 0, y: -90 };
const RADIUS = 272;
const SHEEP = 20;
/**
 * The highest point of the ring, -90 + 272 = 182. The number stands 20 above it and the fence is
 * placed 62 below it.
 */
const TOP = HUB.y + RADIUS;

const onRing = (degrees: number) => point.turned({ x: RADIUS, y: 0 }, degrees);

/** A ring of cloud, with arrows that run clockwise between the sheep. */
const track = (color: Color) => [
  times(24, i => at(0, 0, disc(RADIUS + 22, 0, 112, paint.lighter(color, 0.55)), 1, i * 15)),
  curve(color, 96, paint.arc(0, 0, RADIUS, RADIUS, 0, 360)),
  times(SHEEP, i => at(0, 0, line(white, 9, RADIUS + 26, 9, RADIUS + 44, -9, RADIUS + 62, 9), 1, (i * 360) / SHEEP)),
];
/**
 * The half step puts sheep 0 at 9 degrees and sheep 1 at 27, so they fall between the arrows at 0,
 * 18 and 36.
 */
const sheep = (i: number) =>
  node(
    `sheep ${i}`,
    onRing(((i + 0.5) * 360) / SHEEP),
    picture(
      'wool',
      'fluffy-sheep',
      { scale: 0.62 },
      node('dream', { x: 48, y: 64, scale: 0 }, picture('zzz', 'zzz', { scale: 0.58 }), appearsAtEnd()),
    ),
  );
const fence = outlined(
  block(0, 14, 84, 14, wood),
  block(0, 42, 84, 14, wood),
  paint.row(2, 50, x => paint.arch(x, -6, 20, 78, wood)),
);

const snore = new Skeletal([label('z', 'Z', { color: white }, { size: 56, outline: { color: ink, width: 5 } })], {
  rise: once(1.4, go('z', { x: 110, y: 170, angle: -20 }), fadeOut('z')),
});

interface Night {
  title: string;
  place: NodeSpec;
  ring: Color;
  /** What stands inside the ring, from back to front; the sleeper is among it. */
  bed: NodeSpec[];
  sleeper: NodeSpec;
  /**
   * May be left out; the level then gets no eyes field at all, rather than an undefined one.
   */
  eyes?: NodeSpec;
}

/** A sleeper inside a wheel of sheep. */
export function sheepWheel({ title, place, ring, bed, sleeper, eyes }: Night) {
  const wheel = painting('wheel', square(HUB.x, HUB.y, 720), track(ring), part(TouchRotate), ...times(SHEEP, sheep));
  const amountLabel = label(
    'number',
    '',
    { active: false, color: white },
    { size: 50, outline: { color: ink, width: 5 } },
  );
  const amountRootNode = node('numbers', { y: TOP + 20 });
  const tipLabel = label('count', '0/100', {}, { size: 48 });
  const zRootNode = skeletal('snore', snore, { x: 90, y: HUB.y + 90, active: false }, { animation: 'rise' });
  const says = (name: string, words: string) =>
    remark(name, words, { y: HUB.y - 116, width: 320, height: 110 }, 'above');
  const advice = says('advice', '别戳羊，转起来！');
  const muddle = says('muddle', '五十……还是六十？');
  return level(
    vantu_kel_level_1107,
    title,
    {
      sheepRootNode: wheel,
      amountRootNode,
      amountLabel,
      zRootNode,
      tipLabel,
      sleeper,
      advice,
      muddle,
      ...(eyes && { eyes }),
    },
    place,
    ...bed,
    wheel,
    painting('fence', { y: TOP - 62 }, fence),
    shape('counter', { y: 365, width: 240, height: 80 }, { fill: cream, line: ink, radius: 40 }, tipLabel),
    advice,
    muddle,
    amountRootNode,
    amountLabel,
    zRootNode,
    rightMark({ y: HUB.y - 170 }),
  );
}

/**
 * From 105 down to -615 is 720 degrees, two full clockwise turns, and the stroke is repeated until
 * gameState is 1.
 */
export const countSheep = [repeatUntil(fieldIs('gameState', 1), stroke(...arc([HUB.x, HUB.y], RADIUS, 105, -615)))];
