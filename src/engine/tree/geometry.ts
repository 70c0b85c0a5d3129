export interface Point {
  x: number;
  y: number;
}
export interface Size {
  width: number;
  height: number;
}

/** One degree in radians, which `Math` and the solver use. */
export const DEGREE = Math.PI / 180;

export const clamp = (value: number, min: number, max: number) => Math.min(max, Math.max(min, value));

/** Vector arithmetic; every call returns a new point. */
export const point = {
  add: (a: Point, b: Point): Point => ({ x: a.x + b.x, y: a.y + b.y }),
  sub: (a: Point, b: Point): Point => ({ x: a.x - b.x, y: a.y - b.y }),
  times: (a: Point, factor: number): Point => ({ x: a.x * factor, y: a.y * factor }),
  between: (a: Point, b: Point, share: number): Point => ({
    x: a.x + (b.x - a.x) * share,
    y: a.y + (b.y - a.y) * share,
  }),
  /** Evenly spread points from one point to another, at most so far apart, without the first. */
  steps(from: Point, to: Point, gap: number): Point[] {
    const count = Math.max(1, Math.ceil(point.distance(from, to) / gap));
    return Array.from({ length: count }, (_, i) => point.between(from, to, (i + 1) / count));
  },
  length: (a: Point) => Math.hypot(a.x, a.y),
  distance: (a: Point, b: Point) => Math.hypot(a.x - b.x, a.y - b.y),
  /** The unit vector; (0, 0) stays (0, 0). */
  unit(a: Point): Point {
    const length = Math.hypot(a.x, a.y);
    return length ? { x: a.x / length, y: a.y / length } : { x: 0, y: 0 };
  },
  /** Degrees counter-clockwise from the x-axis, −180 to 180. */
  angle: (a: Point) => Math.atan2(a.y, a.x) / DEGREE,
  turned(a: Point, degrees: number): Point {
    const cos = Math.cos(degrees * DEGREE);
    const sin = Math.sin(degrees * DEGREE);
    return { x: a.x * cos - a.y * sin, y: a.x * sin + a.y * cos };
  },
  dot: (a: Point, b: Point) => a.x * b.x + a.y * b.y,
  cross: (a: Point, b: Point) => a.x * b.y - a.y * b.x,
  /** The distance from a point to a line segment. */
  toLine(p: Point, a: Point, b: Point) {
    const line = point.sub(b, a);
    const square = point.dot(line, line);
    const share = square ? clamp(point.dot(point.sub(p, a), line) / square, 0, 1) : 0;
    return point.distance(p, point.between(a, b, share));
  },
  /** The point at a share of a cubic Bézier curve. */
  onCurve(share: number, start: Point, first: Point, second: Point, end: Point): Point {
    const at = (key: 'x' | 'y') =>
      (1 - share) ** 3 * start[key] +
      3 * (1 - share) ** 2 * share * first[key] +
      3 * (1 - share) * share * share * second[key] +
      share ** 3 * end[key];
    return { x: at('x'), y: at('y') };
  },
};

/** x' = a·x + c·y + x, y' = b·x + d·y + y */
export interface Matrix {
  a: number;
  b: number;
  c: number;
  d: number;
  x: number;
  y: number;
}
export const identity: Matrix = { a: 1, b: 0, c: 0, d: 1, x: 0, y: 0 };

export interface Placed extends Point {
  angle: number;
  scaleX: number;
  scaleY: number;
}

export const matrix = {
  of(place: Placed): Matrix {
    if (!place.angle) return { a: place.scaleX, b: 0, c: 0, d: place.scaleY, x: place.x, y: place.y };
    const cos = Math.cos(place.angle * DEGREE);
    const sin = Math.sin(place.angle * DEGREE);
    return {
      a: cos * place.scaleX,
      b: sin * place.scaleX,
      c: -sin * place.scaleY,
      d: cos * place.scaleY,
      x: place.x,
      y: place.y,
    };
  },
  /** Decomposes a matrix without skew; a mirrored one comes out as mirrored in x. */
  place({ a, b, c, d, x, y }: Matrix): Placed {
    const mirrored = a * d - b * c < 0 ? -1 : 1;
    const [scaleX, scaleY] = [Math.hypot(a, b) * mirrored, Math.hypot(c, d)];
    return { x, y, scaleX, scaleY, angle: Math.atan2(-c, d) / DEGREE };
  },
  /** Combines two matrices: the inner one applies first, then the outer one. */
  join: (outer: Matrix, inner: Matrix): Matrix => ({
    a: outer.a * inner.a + outer.c * inner.b,
    b: outer.b * inner.a + outer.d * inner.b,
    c: outer.a * inner.c + outer.c * inner.d,
    d: outer.b * inner.c + outer.d * inner.d,
    x: outer.a * inner.x + outer.c * inner.y + outer.x,
    y: outer.b * inner.x + outer.d * inner.y + outer.y,
  }),
  /** The inverse. A matrix with a scale of 0 has none; all points then map to its origin. */
  back(m: Matrix): Matrix {
    const area = m.a * m.d - m.b * m.c;
    if (!area) return { a: 0, b: 0, c: 0, d: 0, x: 0, y: 0 };
    return {
      a: m.d / area,
      b: -m.b / area,
      c: -m.c / area,
      d: m.a / area,
      x: (m.c * m.y - m.d * m.x) / area,
      y: (m.b * m.x - m.a * m.y) / area,
    };
  },
  apply: (m: Matrix, p: Point): Point => ({ x: m.a * p.x + m.c * p.y + m.x, y: m.b * p.x + m.d * p.y + m.y }),
};

/** An upright rectangle; x and y are its lower left corner. */
export interface Box extends Point, Size {}

export const box = {
  around(points: readonly Point[]): Box {
    if (!points.length) return { x: 0, y: 0, width: 0, height: 0 };
    let left = Infinity;
    let right = -Infinity;
    let bottom = Infinity;
    let top = -Infinity;
    for (const { x, y } of points) {
      left = Math.min(left, x);
      right = Math.max(right, x);
      bottom = Math.min(bottom, y);
      top = Math.max(top, y);
    }
    return { x: left, y: bottom, width: right - left, height: top - bottom };
  },
  corners: ({ x, y, width, height }: Box): Point[] => [
    { x, y },
    { x: x + width, y },
    { x: x + width, y: y + height },
    { x, y: y + height },
  ],
  centre: ({ x, y, width, height }: Box): Point => ({ x: x + width / 2, y: y + height / 2 }),
  centredOn: ({ x, y }: Point, { width, height }: Size): Box => ({
    x: x - width / 2,
    y: y - height / 2,
    width,
    height,
  }),
  /** Boxes that only touch overlap. */
  overlap: (a: Box, b: Box) =>
    a.x <= b.x + b.width && b.x <= a.x + a.width && a.y <= b.y + b.height && b.y <= a.y + a.height,
  /** A box that reaches up to the edge still counts as contained. */
  contains: (outer: Box, inner: Box) =>
    inner.x >= outer.x &&
    inner.y >= outer.y &&
    inner.x + inner.width <= outer.x + outer.width &&
    inner.y + inner.height <= outer.y + outer.height,
  /** A point on the edge counts as inside. */
  holds: ({ x, y, width, height }: Box, p: Point) => p.x >= x && p.x <= x + width && p.y >= y && p.y <= y + height,
  commonArea(a: Box, b: Box) {
    const width = Math.min(a.x + a.width, b.x + b.width) - Math.max(a.x, b.x);
    const height = Math.min(a.y + a.height, b.y + b.height) - Math.max(a.y, b.y);
    return width > 0 && height > 0 ? width * height : 0;
  },
};

/** Works for concave polygons too, in either winding order. */
export function inPolygon(p: Point, corners: readonly Point[]): boolean {
  let inside = false;
  for (let i = 0, j = corners.length - 1; i < corners.length; j = i++) {
    const a = corners[i]!;
    const b = corners[j]!;
    if (a.y > p.y !== b.y > p.y && p.x < ((b.x - a.x) * (p.y - a.y)) / (b.y - a.y) + a.x) inside = !inside;
  }
  return inside;
}
