import { Component, Label, label, type NodeSpec, part, partOf, shape, widthOf } from '#engine';
import { ink, white } from './palette';

/** Between the stage and the top bar, where two lines just fit. */
const Y = 472;
const TEXT_WIDTH = 660;
const PADDING = { x: 32, y: 12 };
/** Letter sizes in the order they are tried, each with the lines it may take. */
const FITS = [
  [50, 1],
  [46, 1],
  [42, 1],
  [40, 2],
  [36, 2],
  [32, 2],
  [30, Number.POSITIVE_INFINITY],
] as const;

/** Wraps the title and keeps the plate around it, also when a level changes or hides the title. */
class TitlePlate extends Component {
  title!: Label;
  private fitted: string | null = null;

  lateUpdate() {
    const { node, title } = this;
    node.opacity = title.node.active && title.text ? title.node.opacity : 0;
    if (title.text !== this.fitted) this.fit();
  }

  private fit() {
    const { node, title } = this;
    this.fitted = title.text;
    for (const [size, lines] of FITS) {
      title.size = size;
      if (title.brokenLines().length <= lines) break;
    }
    title.lineHeight = title.size * 1.15;
    const lines = title.brokenLines();
    title.node.height = lines.length * title.lineHeight;
    node.width = Math.max(...lines.map(line => widthOf(line, title.size, title.font))) + 2 * PADDING.x;
    node.height = Math.max(88, title.node.height + 2 * PADDING.y);
  }
}

/** A level's plate and the label "title" on it. They are siblings: the level screen looks for the label on the root. */
export function titleOnPlate(text: string): NodeSpec[] {
  const title = label('title', text, { y: Y, width: TEXT_WIDTH, height: 60 }, { size: 50, wraps: true });
  const fits = part(TitlePlate, { title: partOf(title, Label) });
  return [shape('title plate', { y: Y }, { fill: white, line: ink, radius: 44 }, fits), title];
}
