import { label, type Node, node, type Place, type Point, part, pic, picture, pop, Sprite, shape, tween } from '#engine';
import { vanishesAtEnd } from '#finale';
import { cream, ink, oneLine, paragraph, square, sun } from '#scenery';
import { Front } from '../../../frame/layers';

const MAGNIFIER = pic('magnifying-glass-tilted-left');
const SECONDS_TO_CIRCLE = 0.4;

/** What pops up when an answer comes before its clue. */
export const evidenceTip = (y = -60, words = '先找到证据') =>
  shape(
    'tip',
    { y, width: 600, height: 120, zIndex: Front.Held + 1, active: false },
    { fill: sun, line: ink, radius: 60 },
    picture('glass', MAGNIFIER, square(-235, 0, 84)),
    label('words', words, { x: 40 }, { size: 38 }),
  );

/** The same over a clue counter, where the keys have no room beside them. */
export const counterTip = (place: Point) =>
  shape(
    'tip',
    { ...place, width: 204, height: 132, zIndex: Front.Held + 1, active: false },
    { fill: sun, line: ink, radius: 36 },
    paragraph('words', '先找到证据', { width: 172, height: 112 }, { size: 34 }),
  );

/** Pops the tip up anew and hides it after `hold` seconds. */
export function popTip(tip: Node, hold: number) {
  tip.stopTweens();
  tip.active = true;
  tip.scale = 0;
  return tween(tip).to(0.3, { scale: 1 }, pop).wait(hold).hide();
}

/** A plate that counts the clues found; `count` is its label. */
export function clueCounter(total: number, place: Point) {
  const count = label('count', `0/${total}`, { x: 28 }, { size: 36 });
  const glass = picture('glass', MAGNIFIER, square(-44, 0, 46));
  const look = { fill: cream, line: ink, lineWidth: 4, radius: 32 };
  return {
    count,
    plate: shape('clue counter', { ...place, width: 164, height: 64 }, look, vanishesAtEnd(), glass, count),
  };
}

/** A red ring of which `share` is drawn. */
export const redRing = (name: string, place: Place, share = 0) =>
  node(name, place, part(Sprite, { picture: pic('evidence-ring'), cut: 'around', from: 90, share }));

/** Draws the rest of such a ring. */
export const runProgressAction = (ring: Node) => tween(ring.get(Sprite)!, ring).to(SECONDS_TO_CIRCLE, { share: 1 });

/** The detective's note on a clue. It waits at scale 0. */
export const note = (words: string, place: Point & { width: number }) =>
  shape(
    'note',
    { ...place, height: 56, scale: 0, angle: 3 },
    { fill: cream, line: ink, lineWidth: 4, radius: 12 },
    oneLine(words, place.width - 20, 30),
  );
