import type { Component, Node } from '#engine';
import { follow } from '../gestures/follow';
import { listen } from '../gestures/listening';
import { levelAbove } from './contract';

/** Lets one finger drag the tool of a first stage, until the stage is over and the tool flies off. */
export function dragTool(stage: Component, tool: Node, isOver: () => boolean) {
  listen(stage, tool, {
    start: () => levelAbove(stage.node).startTouch?.(),
    move: touch => touch.fingers.length === 1 && !isOver() && follow(tool, touch),
  });
}
