import { Component, type Node, screen } from '../../engine';

/** Keeps its node as large as the window, or as what is left of it between two bars. */
export class FillsWindow extends Component {
  above = 0;
  below = 0;

  override onLoad() {
    this.lateUpdate();
  }
  override lateUpdate() {
    const { node, above, below } = this;
    const { width, height } = screen.visible;
    node.width = width;
    node.height = height - above - below;
    if (above || below) node.y = (below - above) / 2;
  }
}

/** Gives a node made in code the window's size, now and after every resize. */
export function fillWindow<N extends Node>(node: N): N {
  node.addComponent(FillsWindow).lateUpdate();
  return node;
}
