import { Component, cameraOf, clamp, matrix, Skeleton, screen, viewOf } from '#engine';
import { REST } from '../puppet/figure';

/** In the figure's own px: from its middle to the tip of the longest tail, and how far a tail may slide. */
const REACH = 228;
const MOST_TUCKED = 96;

/** Slides a figure's tail behind its body where the window's edge would cut it off. */
export class TailInFrame extends Component {
  override lateUpdate() {
    const { node } = this;
    const tail = node.get(Skeleton)!.part('tail');
    if (!tail) return;
    const view = viewOf(cameraOf(node));
    const onScreen = (x: number) => matrix.apply(view, matrix.apply(node.matrix, { x, y: 0 })).x;
    const [middle, tip] = [onScreen(0), onScreen(-REACH)];
    const cutOff = tip < middle ? -tip : tip - screen.visible.width;
    const share = cutOff / (Math.abs(tip - middle) || 1);
    tail.x = REST.tail.x + clamp(share * REACH, 0, MOST_TUCKED);
  }
}
