/*
 * Plays a hint without words above a small copy of the four washing machines. Three things with
 * spots of dirt stand side by side, and the script starts the same tweens for all of them at once:
 * a clear drop falls on each thing, its dirt fades, and a brown drop runs off below.
 */
import { type Color, cubicIn, node, pics, picture, tween } from '#engine';
import { animatedHint } from '#hints';
import { paint, painting, square } from '#scenery';
import { CLEAR, DIRT, MUD, washingMachines } from './launderette';

const { arc, disc, outlined } = paint;
const drop = (name: string, color: Color, x: number, y: number, opacity: number) =>
  painting(name, { x, y, opacity }, outlined({ color, points: [...arc(0, -8, 24, 24, 150, 390), { x: 0, y: 32 }] }));
const washing = pics('raised-hand', 'leafy-green', 'socks').map((thing, i) => {
  const x = (i - 1) * 260;
  return node(
    'washing',
    {},
    drop('clear', CLEAR, x, 312, 255),
    picture('thing', thing, square(x, 200, 150)),
    painting('dirt', { x, y: 200 }, [disc(-26, 16, 26, DIRT), disc(24, -14, 30, DIRT), disc(-10, -38, 20, DIRT)]),
    drop('muddy', MUD, x, 180, 0),
  );
});
const answers = node('answers', { y: -216, scale: 0.65 }, ...washingMachines());

/** It shows what gets dirty, but not where that is. */
export default animatedHint({}, [...washing, answers], async hand => {
  await hand.wait(0.4);
  // The three nodes share one name, so the one that is found leads to the others through their
  // parent.
  for (const { name, children } of hand.get('washing').parent!.children) {
    if (name !== 'washing') continue;
    // Relies on the order in which the node was built; the gap skips the picture of the thing.
    const [clear, , dirt, muddy] = children;
    tween(clear!)
      .to(0.3, { y: 240 }, cubicIn)
      .to(0.1, { opacity: 0 })
      .set({ y: 312 })
      .wait(0.3)
      .to(0.2, { opacity: 255 });
    // The 0.3 seconds are the fall of the clear drop, so the dirt goes when the water arrives.
    tween(dirt!).wait(0.3).to(0.2, { opacity: 0 });
    tween(muddy!).wait(0.3).to(0.1, { opacity: 255 }).to(0.3, { y: 92 }, cubicIn);
  }
  await hand.wait(3);
});
