import {
  audio,
  box,
  clamp,
  type Node,
  node,
  type Place,
  type Point,
  particles,
  picture,
  shape,
  sound,
  type Touch,
} from '#engine';
import { STAGE } from '#level';
import { beckoning, cream, ink, paint, square } from '#scenery';

/** For the `outline` of a round layer. */
export const ovalOutline = (width: number, height: number): Point[] => paint.arc(0, 0, width / 2, height / 2, 0, 360);

/** Four twinkling stars around something that shines. They start hidden. */
export function twinkles(place: Place, width: number, height: number) {
  const corners = [
    [-0.5, 0.4],
    [0.45, 0.5],
    [0.5, -0.3],
    [-0.4, -0.45],
  ] as const;
  const stars = corners.map(([x, y], i) =>
    picture(`star ${i}`, 'sparkles', square(x * width, y * height, 96), beckoning(0.35, 0.5 + i * 0.13)),
  );
  return node('stars', { ...place, active: false }, ...stars, particles('shine', 'stars', {}, { speed: 700 }));
}

export const isOn = (touch: Touch, thing: Node) => box.holds(thing.rect, thing.fromWorld(touch.point));

/** The dish that a tool rests on. */
export const toolDish = (x: number, y: number, width = 160, height = width) =>
  shape('dish', { x, y, width, height }, { fill: cream, line: ink, radius: 44 });

/** Gives a function that plays the sound of rubbing unless it is still playing. */
export function rubbingSound() {
  let playing = 0;
  return () => {
    if (!audio.isPlaying(playing)) playing = audio.effect(sound('wipe'));
  };
}

/** How far to either side every phone shows a tool. */
const REACH = 330;

/** Brings a tool that was let go at the edge or under the screen's bars back to where it can be taken again. */
export function keepInReach(tool: Node) {
  tool.x = clamp(tool.x, -REACH, REACH);
  tool.y = clamp(tool.y, STAGE.bottom, STAGE.top);
}
