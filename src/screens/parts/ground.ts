import { type Color, Component, Drawing, mixColors, type NodeSpec, node, part, screen, shape, tween } from '#engine';
import { FillsWindow } from '../../frame/fit/FillsWindow';
import { View } from '../../frame/view/View';
import { cream, ink } from '../../play/scenery/palette';

const GAP = 64;

/** A faint pattern of dots over the whole window. */
class Dots extends Component {
  tint: Color = ink;
  private drawnFor = '';

  override onLoad() {
    this.update();
  }

  override update() {
    const { width, height } = screen.visible;
    const size = `${width} ${height}`;
    if (size === this.drawnFor) return;
    this.drawnFor = size;
    const drawing = this.node.get(Drawing)!;
    drawing.clear();
    drawing.fillColor = this.tint;
    for (let row = 0, y = -height / 2; y <= height / 2; y += GAP / 2, row++) {
      for (let x = -width / 2 + (row % 2 ? GAP / 2 : 0); x <= width / 2; x += GAP) drawing.circle(x, y, 5);
    }
    drawing.fill();
  }
}

/** Keeps its place and size while its page grows and shrinks. */
class StaysWhole extends Component {
  inFront = false;

  override start() {
    const { node, inFront } = this;
    let page = node.parent!;
    while (!page.get(View)) page = page.parent!;
    page.parent!.addChild(node, page.index + (inFront ? 1 : 0));
    if (inFront) return;
    node.opacity = 0;
    tween(node).to(0.2, { opacity: 255 });
  }
}

/** The ground of a popup that hides all that lies behind it. */
export const pageGround = (): NodeSpec => node('page', {}, part(StaysWhole), ground());

/** For a counter in the window's corner, or confetti: they don't grow and shrink with their page. */
export const inPlace = (...inside: NodeSpec[]): NodeSpec =>
  node('in place', {}, part(FillsWindow), part(StaysWhole, { inFront: true }), ...inside);

/** The ground of a screen. */
export const ground = (fill: Color = cream, ...inside: NodeSpec[]): NodeSpec =>
  shape(
    'ground',
    {},
    { fill },
    part(FillsWindow),
    part(Drawing),
    part(Dots, { tint: mixColors(fill, ink, 0.05) }),
    ...inside,
  );
