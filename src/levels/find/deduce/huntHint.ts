/*
 * Turns a hunt into a hint that uncovers the features in order and ends with a tick on the answer.
 * `covers` and `touchNodeArr` run in step: feature i lies under cover i.
 */
import { type NodeSpec, node, type Point } from '#engine';
import { animatedHint } from '#hints';
import { uncover } from './FeatureHunt';

interface Hunt {
  scene: NodeSpec[];
  touchNodeArr: NodeSpec[];
  covers: NodeSpec[];
  bubbles: NodeSpec[];
}

/** A hint for a `FeatureHunt`: the hand taps every feature, and then the `answer`. */
export const huntHint = (view: { y: number; scale: number }, hunt: Hunt, answer: Point) =>
  animatedHint(view, [...hunt.scene, node('features', {}, ...hunt.touchNodeArr), ...hunt.bubbles], async hand => {
    for (const [i, feature] of hand.get('features').children.entries()) {
      await hand.tap(feature.position);
      // The cover is found by name, so it must be part of `scene`.
      uncover(feature, hand.get(hunt.covers[i]!.name));
    }
    await hand.wait(0.5);
    await hand.tap(answer);
    await hand.tick(answer);
  });
