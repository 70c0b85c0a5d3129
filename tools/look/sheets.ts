import type { Point } from '../../src/engine';

/** The width of a picture, in ruler units. */
export const RULER_WIDTH = 600;

export interface Shot {
  title: string;
  image: HTMLCanvasElement;
  /** The fingers that are down, in ruler units. */
  fingers: Point[];
}

const WIDEST = 2000;
const MOST_ON_A_SHEET = 8;
/** Room to the right of a picture and below it, so that the first one begins at the sheet's own 0,0. */
const MARGIN = { x: 44, y: 56 };
const TICK = 50;

export function newPaper(width: number, height: number) {
  const paper = Object.assign(document.createElement('canvas'), { width, height });
  // in memory: without a graphics card that is much the quicker way
  return paper.getContext('2d', { willReadFrequently: true })!;
}

function drawRulers(pen: CanvasRenderingContext2D, width: number, height: number, hasGrid: boolean) {
  const scale = width / RULER_WIDTH;
  pen.font = '14px sans-serif';
  for (let mark = TICK; mark * scale < Math.max(width, height); mark += TICK) {
    const at = Math.round(mark * scale);
    const isNumbered = mark % (2 * TICK) === 0;
    pen.fillStyle = '#ffffff';
    if (at < width) pen.fillRect(at, height, 1, 7);
    if (at < height) pen.fillRect(width, at, 7, 1);
    if (!isNumbered) continue;
    if (at < width) pen.fillText(`${mark}`, at - 12, height + 21);
    if (at < height) pen.fillText(`${mark}`, width + 8, at + 5);
    pen.fillStyle = '#0050ff60';
    if (hasGrid && at < width) pen.fillRect(at, 0, 1, height);
    if (hasGrid && at < height) pen.fillRect(0, at, width, 1);
  }
}

function drawSheet(shots: Shot[], hasGrid: boolean) {
  const columns = shots.length > 6 ? 4 : shots.length;
  const width = Math.min(RULER_WIDTH, Math.floor(WIDEST / columns) - MARGIN.x);
  const scale = width / RULER_WIDTH;
  const height = Math.round(shots[0]!.image.height * scale);
  const cell = { x: width + MARGIN.x, y: height + MARGIN.y };
  const pen = newPaper(columns * cell.x, Math.ceil(shots.length / columns) * cell.y);
  pen.fillStyle = '#2b2b33';
  pen.fillRect(0, 0, pen.canvas.width, pen.canvas.height);
  pen.imageSmoothingQuality = 'high';
  for (const [i, { title, image, fingers }] of shots.entries()) {
    pen.setTransform(1, 0, 0, 1, (i % columns) * cell.x, Math.floor(i / columns) * cell.y);
    pen.drawImage(image, 0, 0, width, height);
    drawRulers(pen, width, height, hasGrid);
    Object.assign(pen, { fillStyle: '#ffcb45', strokeStyle: '#ff00c8', lineWidth: 3, font: 'bold 19px sans-serif' });
    pen.fillText(title, 4, height + 45, width);
    for (const { x, y } of fingers) {
      pen.beginPath();
      pen.arc(x * scale, y * scale, 14, 0, 2 * Math.PI);
      pen.stroke();
    }
  }
  return pen.canvas.toDataURL('image/png').split(',')[1]!;
}

/** The pictures on as many sheets as keep them legible, each a PNG file in base 64. */
export const drawSheets = (shots: Shot[], hasGrid: boolean) =>
  Array.from({ length: Math.ceil(shots.length / MOST_ON_A_SHEET) }, (_, i) =>
    drawSheet(shots.slice(i * MOST_ON_A_SHEET, (i + 1) * MOST_ON_A_SHEET), hasGrid),
  );
