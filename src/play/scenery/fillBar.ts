import { type Color, label, type NodeSpec, type Picture, type Place, ProgressBar, part, picture, shape } from '#engine';
import { ink, leaf, white } from './palette';

/** Between the bar's outer edge and its filling. */
const INSET = 10;

interface Look {
  fill?: Color;
  /** How full it starts, 0 to 1. */
  progress?: number;
  /** Sits on the empty end. */
  icon?: Picture;
  /** Stands above the bar. */
  caption?: string;
}

/** A bar that fills from the left, or from below if it is taller than wide. Set its `ProgressBar`'s `progress`. */
export function fillBar(name: string, place: Place = {}, { fill = leaf, progress = 0, icon, caption }: Look = {}) {
  const { width = 480, height = 52 } = place;
  const upright = height > width;
  const thickness = Math.min(width, height);
  const inner = { width: width - 2 * INSET, height: height - 2 * INSET };
  const start = upright ? { y: -inner.height / 2, anchorY: 0 } : { x: -inner.width / 2, anchorX: 0 };
  const bar = shape(`${name} filling`, { ...inner, ...start }, { fill, radius: thickness / 2 - INSET });
  const trimmings: NodeSpec[] = [];
  if (icon) {
    const end = upright ? { y: -height / 2 - 16 } : { x: -width / 2 - 16 };
    trimmings.push(picture(`${name} icon`, icon, { ...end, width: thickness * 1.6, height: thickness * 1.6 }));
  }
  if (caption) {
    const outline = { color: white, width: 6 };
    trimmings.push(label(`${name} caption`, caption, { y: height / 2 + 28 }, { size: 34, outline }));
  }
  return shape(
    name,
    { y: 340, ...place, width, height },
    { fill: white, line: ink, radius: thickness / 2 },
    part(ProgressBar, { bar, progress, side: upright ? 'height' : 'width' }),
    bar,
    ...trimmings,
  );
}
