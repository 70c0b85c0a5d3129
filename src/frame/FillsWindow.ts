import { Component, type Node, screen } from '../engine';

/** Keeps its node as large as the window. */
export class FillsWindow extends Component {
  onLoad() {
    this.lateUpdate();
  }
  lateUpdate() {
    Object.assign(this.node, screen.visible);
  }
}

/** For nodes that code makes: they have the size from now on. */
export function fillWindow<N extends Node>(node: N): N {
  node.attach(FillsWindow).lateUpdate();
  return node;
}
