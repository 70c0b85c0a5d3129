/*
 * Checks what labels, rich text, pictures and drawings work out before they are painted: sizes,
 * line breaks, pieces and outlines. Most tests make a node without a running game, change a field
 * and read the result at once, so these values must follow an assignment without waiting for a
 * frame.
 */
import { expect, test } from 'vitest';
import {
  cutOutline,
  Drawing,
  instantiate,
  Label,
  label,
  labels,
  node,
  part,
  pic,
  pics,
  picture,
  RichText,
  resources,
  Sprite,
  widthOf,
} from '../../src/engine';
import { Run } from '../run';

test('a label without a box is as big as its text; one that wraps keeps its box', () => {
  const free = instantiate(label('free', '第12关', {}, { size: 40 }));
  expect(free).toMatchObject({ width: 2 * 40 + 2 * 22, height: 50 });
  const text = free.get(Label)!;
  text.text = 7;
  expect(text.text).toBe('7');
  expect(free.width).toBe(22);
  text.text = '两行\n文字长';
  text.size = 20;
  // The longer line has three characters of 20, and two lines of 25 make the height.
  expect(free).toMatchObject({ width: 60, height: 50 });

  const box = instantiate(label('box', '', { width: 200, height: 90 }, { size: 40, wraps: true }));
  // At size 40 the box has room for five Chinese characters, yet seven are split into 3 and 4
  // rather than 5 and 2.
  const lines = (text: string) => {
    box.get(Label)!.text = text;
    return box.get(Label)!.brokenLines();
  };
  // lines are about as long, a stop never begins one, and a word is never cut
  expect(lines('谁躲在后面呢？')).toEqual(['谁躲在', '后面呢？']);
  expect(lines('谁躲在后面？')).toEqual(['谁躲在', '后面？']);
  expect(lines('Who is hiding here?')).toEqual(['Who is', 'hiding', 'here?']);
  expect(box).toMatchObject({ width: 200, height: 90 });
});

test('the text service translates what is assigned, and again when a label loads', () => {
  const run = new Run();
  // The hooks are shared by all labels, so they are copied here and put back even if an
  // expectation fails.
  const plain = { ...labels };
  const words: Record<string, string> = {};
  labels.onText = text => words[text] ?? text;
  labels.onLoad = loaded => void (loaded.text = loaded.source);
  try {
    const spec = label('tips', '提示');
    const made = instantiate(spec);
    // The word arrives after the label was made, so it can only show up through onLoad, which
    // assigns the source again.
    words.提示 = 'Tips';
    run.show(node('root')).addChild(made);
    expect(made.get(Label)!.text).toBe('Tips');
    expect(made.width).toBeCloseTo(widthOf('Tips', 42, made.get(Label)!.font));
  } finally {
    Object.assign(labels, plain);
  }
});

test('rich text becomes coloured pieces and pictures in lines', () => {
  const made = instantiate(node('aim', {}, part(RichText, { size: 20, pictures: { key: pic('key') } })));
  made.get(RichText)!.text = '<color=#5D5D5D>再升</c><color=#ff20e7>12</color>级<br/><img src="key"/>好';
  // The first line is 40 + 22 + 20 = 82 wide, so both lines begin at -41. The picture is made as
  // wide as the text size, which puts the next piece at -21.
  expect(made.children.map(c => [c.name, c.get(Label)?.text ?? c.get(Sprite)?.picture?.name, c.color, c.x])).toEqual([
    ['RICHTEXT_PIECE', '再升', '#5D5D5D', -41],
    ['RICHTEXT_PIECE', '12', '#ff20e7', -1],
    ['RICHTEXT_PIECE', '级', '#ffffff', 21],
    ['RICHTEXT_PIECE', 'key', '#ffffff', -41],
    ['RICHTEXT_PIECE', '好', '#ffffff', -21],
  ]);
  expect(made).toMatchObject({ width: 82, height: 50 });
  made.get(RichText)!.text = '<color=#5D5D5D>12</color> levels';
  expect(made.children.map(piece => piece.get(Label)!.text)).toEqual(['12', ' levels']);
  made.get(RichText)!.text = '短';
  expect(made.children).toHaveLength(1);
  // The text is 282 wide, just 2 too many, and is split near its middle instead of losing its last
  // character to a new line.
  Object.assign(made.get(RichText)!, { maxWidth: 280, text: '風船を40個も買ってたでしょ！' });
  expect(made.children.map(piece => piece.get(Label)!.text)).toEqual(['風船を40個も', '買ってたでしょ！']);
});

test('a picture gives its size to a node that has none, and to every node that fits its pictures', () => {
  const icon = instantiate(picture('a', 'key'));
  expect(icon).toMatchObject({ width: 130, height: 130 });
  icon.width = 50;
  icon.get(Sprite)!.picture = pic('bell');
  // A width set by hand outlives a new picture until fitsPicture is on.
  expect(icon.width).toBe(50);
  icon.get(Sprite)!.fitsPicture = true;
  icon.get(Sprite)!.picture = pic('key');
  expect(icon.width).toBe(130);
});

test('a share of a picture comes from either side, or around its centre', () => {
  // A negative share is taken from the far side: -0.25 runs from 0.75 to 1.
  const xs = (share: number) => cutOutline({ cut: 'x', share, from: 0 }).map(p => p.x);
  expect(xs(0.25)).toEqual([0, 0.25, 0.25, 0]);
  expect(xs(-0.25)).toEqual([0.75, 1, 1, 0.75]);
  const around = (share: number) =>
    cutOutline({ cut: 'around', share, from: 90 }).map(p => `${p.x.toFixed(1)},${p.y.toFixed(1)}`);
  // From 90 degrees, straight up, a positive share turns to the left and a negative one to the
  // right.
  expect(around(0.25)).toEqual(['0.5,0.5', '0.5,1.0', '0.0,1.0', '0.0,0.5']);
  expect(around(-0.25)).toEqual(['0.5,0.5', '1.0,0.5', '1.0,1.0', '0.5,1.0']);
});

test('a drawing keeps its strokes and fills until it is cleared; a line goes on after it was stroked', () => {
  const pen = instantiate(node('paper', {}, part(Drawing))).get(Drawing)!;
  pen.moveTo(0, 0);
  pen.lineTo(10, 0);
  pen.moveTo(0, 5);
  pen.lineTo(10, 5);
  pen.stroke();
  // Goes on from (10, 5), where the stroked line ended, and the new stroke holds this piece alone.
  pen.lineTo(20, 5);
  pen.stroke();
  pen.circle(3, 4, 5);
  pen.fill();
  expect(pen.drawn.map(d => `${d.kind} ${d.figures.length}`)).toEqual(['stroke 2', 'stroke 1', 'fill 1']);
  expect(pen.drawn[1]!.figures[0]).toMatchObject({
    points: [
      { x: 10, y: 5 },
      { x: 20, y: 5 },
    ],
  });
  pen.clear();
  // Clearing drops the unfinished figures too, so there is nothing to fill.
  pen.fill();
  expect(pen.drawn).toEqual([]);
});

test('a set of pictures comes by its folder, with names; a typeface by its path', async () => {
  const [clock, robot] = pics('toy-clock', 'toy-robot');
  expect([...(await resources.folder('picture', 'sets/toy'))]).toEqual([
    ['sets/toy/toy-clock', clock],
    ['sets/toy/toy-robot', robot],
  ]);
  expect(await resources.load('font', 'fonts/Kestrin')).toBe('Kestrin');
  await expect(resources.load('font', 'fonts/Other')).rejects.toThrow('fonts/Other');
});
