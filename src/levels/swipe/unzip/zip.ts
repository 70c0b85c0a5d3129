/*
 * Lays out the nodes of a zip from its upper end and length, so that they fit the way Unzipping
 * moves them. The zone's two ends are the slider's limits: zip(180, 400) centres it at -20, from
 * 180 to -220. The opener hangs 95 lower than the slider and its hook 95 higher than itself, so
 * they meet at the start.
 */
import { Drawing, Mask, type NodeSpec, node, part, picture, shape } from '#engine';
import { coral, guideHand, square } from '#scenery';
import { Slit } from './Slit';

/** The pieces around a zip that runs down the middle from a height. */
export function zip(top: number, length: number) {
  const slider = node(
    'slider',
    { ...square(0, top, 110), anchorY: 0.8 },
    picture('pull', 'zip-slider', { ...square(0, 0, 110), anchorY: 0.8 }),
  );
  const arrow = (y: number) =>
    shape(
      `arrow ${y}`,
      { y },
      {
        form: 'line',
        points: [
          { x: -18, y: 10 },
          { x: 0, y: -10 },
          { x: 18, y: 10 },
        ],
        line: coral,
        lineWidth: 12,
      },
    );
  // Unzipping lets the arrows sink by 110 and jump back, so they stand 110 apart with a spare one
  // on top: length 400 gives 5, from 40 to 480. The line's mask hides what sticks out, and its
  // anchor at the bottom lets open() shorten it from above.
  const arrows = (name: string, aside: number): NodeSpec =>
    node(name, { x: aside }, ...Array.from({ length: Math.ceil(length / 110) + 1 }, (_, i) => arrow(i * 110 + 40)));
  const heart = picture('heart', 'red-heart', { width: 90, height: 90, active: false });
  return {
    slider,
    zone: node('zone', { y: top - length / 2, width: 160, height: length }),
    opener: picture('opener', 'zip-pull', { y: top - 95 }, node('hook', { y: 95, width: 40, height: 30 })),
    /** Stands in a space with the same origin as the level's. */
    slit: node('slit', { y: top }, part(Drawing), part(Slit, { slider })),
    line: node(
      'line',
      { y: top - length, width: 200, height: length, anchorY: 0 },
      part(Mask),
      arrows('left arrows', -60),
      arrows('right arrows', 60),
    ),
    pullOn: guideHand('pull on', { active: false }, [0, -130]),
    heart,
    /** So low that the hearts hardly cover the face. */
    heartBox: node('hearts', { y: -150 }, heart),
    hand: node(
      'hand',
      { y: top - length, active: false },
      shape('ring', { width: 150, height: 150 }, { form: 'circle', line: coral, lineWidth: 10 }),
      picture('finger', 'hand', { x: 45, y: -60, width: 115, height: 130 }),
    ),
  };
}
