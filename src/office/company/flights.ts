/*
 * Plays two short effects on a stage node. Both convert their end points into the stage's space
 * first, because the nodes can have different parents. Each sprite is created for one flight, and
 * its tween removes it at the end.
 */
import { backIn, instantiate, label, type Node, picture, point, random, smooth, tween } from '#engine';
import { ink, sun } from '#scenery';
import { sized } from '../parts/widgets';

const COINS = 6;
/**
 * A random() of 0.75 with a reach of 360 gives 180; 0.5 gives 0.
 */
const scatter = (reach: number) => (random() - 0.5) * 2 * reach;

/** A written page sails from one node to another. */
export function flyPage(stage: Node, from: Node, to: Node) {
  const start = from.toSpaceOf(stage);
  const end = to.toSpaceOf(stage);
  // Drawn once, so that both control points bow the path to the same side.
  const side = scatter(360);
  const page = stage.addChild(instantiate(picture('page', 'page-facing-up', sized(90, start))));
  tween(page)
    .together(
      way => way.curve(0.6, { x: side, y: start.y + 250 }, { x: side, y: end.y - 200 }, end, smooth),
      turn => turn.to(0.6, { angle: scatter(300), scale: 0.45 }),
    )
    .remove();
}

/** The pay rises from a node as a number, and coins jump from there into the purse. */
export function flyCoins(stage: Node, from: Node, purse: Node | undefined, pay: string) {
  const start = point.add(from.toSpaceOf(stage), { x: -150, y: 110 });
  const look = { size: 60, outline: { color: ink, width: 7 } };
  const number = stage.addChild(instantiate(label('pay', pay, { ...start, color: sun, zIndex: 1 }, look)));
  tween(number).by(0.7, { y: 90 }, smooth).to(0.3, { opacity: 0 }).remove();
  // The number is already on its way, so the pay shows even without a purse.
  if (!purse?.isValid) return;
  for (let i = 0; i < COINS; i++) {
    const coin = stage.addChild(instantiate(picture('coin', 'coin', sized(54, start))));
    // The second leg takes 0.45 to 0.7 seconds, so the coins land one after another.
    tween(coin)
      .jump(0.3, { x: scatter(110), y: scatter(40) - 40 }, 70)
      .to(0.45 + 0.05 * i, purse.toSpaceOf(stage), backIn)
      .remove();
  }
}
