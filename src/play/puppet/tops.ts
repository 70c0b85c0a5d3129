import type { Color, Picture } from '#engine';
import { ink } from '../scenery/palette';
import { dot, drawn, EDGE, inked, plain, stroke, within } from './art';

// Clothes for the upper body, drawn where they sit on the puppet: the feet stand at 0, 0.

const NECK = 'M-62-372C-94-366-98-330-102-290';
const NECK_BACK = 'L102-290C98-330 94-366 62-372Z';
/** Down to the hips, the thighs and the knees. */
const jacket = `${NECK}L-110-176Q-112-136-78-136H78Q112-136 110-176${NECK_BACK}`;
const coat = `${NECK}L-120-124Q-122-96-92-96H92Q122-96 120-124${NECK_BACK}`;
const dress = `${NECK}Q-86-230-90-214L-140-96Q0-62 140-96L90-214Q86-230 102-290${NECK_BACK}`;

function garment(shape: string, fill: Color, details = '') {
  return plain(shape, fill) + within(shape, details) + stroke(shape, ink, EDGE);
}

const row = (count: number, each: (i: number) => string) => Array.from({ length: count }, (_, i) => each(i)).join('');
const stripes = (color: Color, height = 22) =>
  row(7, i => plain(`M-140${-350 + i * 2 * height}H140V${-350 + height + i * 2 * height}H-140Z`, color));
const spots = (color: Color, radius: number, fromY: number) =>
  row(30, i => dot(-125 + (i % 6) * 50 + (Math.floor(i / 6) % 2) * 25, fromY + Math.floor(i / 6) * 34, radius, color));
const hem = (color: Color) => plain('M-130-160H130V-120H-130Z', color) + stroke('M-130-160H130', ink, 5);
const buttons = (x: number, color: Color, ...ys: number[]) => ys.map(y => dot(x, y, 7, color, 4)).join('');
const opening = stroke('M0-370V-90', ink, 5);
const lapels = (color: Color) =>
  inked('M-46-380L0-276L-34-262L-72-340Z', color, 5) + inked('M46-380L0-276L34-262L72-340Z', color, 5);
const shirtFront = plain('M-46-380L0-262L46-380Z', '#fff');
const bow = (color: Color, y = -326) =>
  inked(`M0 ${y}L-32 ${y - 18}V${y + 18}ZM0 ${y}L32 ${y - 18}V${y + 18}Z`, color, 5) + dot(0, y, 8, color, 5);
const belt = (color: Color, y: number) =>
  inked(`M-130 ${y}H130V${y + 20}H-130Z`, color, 5) + dot(0, y + 10, 11, '#FFCB45', 4);
const fish = (x: number, y: number, color: Color) =>
  inked(
    `M${x - 44} ${y}Q${x - 6} ${y - 36} ${x + 24} ${y}L${x + 48} ${y - 20}V${y + 20}L${x + 24} ${y}Q${x - 6} ${y + 36} ${x - 44} ${y}Z`,
    color,
    5,
  ) + dot(x - 22, y - 5, 4, ink);
const star = (x: number, y: number, size: number, color: Color) =>
  plain(
    `M${row(10, i => {
      const r = i % 2 ? size * 0.45 : size;
      const turn = (i * Math.PI) / 5;
      return `${i ? 'L' : ''}${(x + r * Math.sin(turn)).toFixed(1)} ${(y - r * Math.cos(turn)).toFixed(1)}`;
    })}Z`,
    color,
  );
const whites = buttons(-26, '#fff', -290, -246, -202) + buttons(26, '#fff', -290, -246, -202);
const scarf = (color: Color) => inked('M-64-366Q0-318 64-366L58-330Q0-292-58-330Z', color, 5);

const tops = {
  hoodie: () =>
    garment(jacket, '#FFCB45', hem('#F4B432') + inked('M-54-166L-38-222H38L54-166Z', '#F4B432', 5)) +
    inked('M-76-366Q0-330 76-366Q72-316 0-306Q-72-316-76-366Z', '#F4B432', 6) +
    stroke('M-20-310V-272M20-310V-268', '#fff', 7),
  bigCoat: () => garment(coat, '#A9764A', opening + lapels('#8E5F39') + buttons(22, '#5B3C28', -236, -188, -140)),
  tshirt: () => garment(jacket, '#fff', stripes('#5FA8D8')) + stroke('M-44-366Q0-328 44-366', ink, 6),
  fishJumper: () => garment(jacket, '#5BBFB5', hem('#3F9F96') + fish(0, -236, '#FFD98A')) + scarf('#3F9F96'),
  whites: () => garment(jacket, '#fff', whites) + scarf('#F26B5B'),
  hugs: () =>
    garment(jacket, '#fff') +
    scarf('#F26B5B') +
    inked('M-104-300Q-130-214-60-208L60-222Q86-232 76-254Q66-268 46-260L-52-252Q-66-252-64-290Z', '#fff') +
    inked('M104-300Q130-214 60-196L-56-206Q-84-212-80-234Q-72-252-50-246L50-238Q66-240 64-290Z', '#fff'),
  starSuit: () =>
    garment(
      jacket,
      '#4E62B8',
      stroke('M-120-306Q0-290 120-306M-120-246Q0-230 120-246M-120-186Q0-170 120-186', '#3B4C96', 6) +
        star(-56, -268, 22, '#FFD34E') +
        star(48, -212, 26, '#FFD34E') +
        star(-44, -166, 16, '#FFD34E') +
        star(56, -284, 14, '#FFD34E'),
    ) + scarf('#3B4C96'),
  winterCoat: () =>
    garment(
      coat,
      '#E2574C',
      opening +
        row(3, i => inked(`M-24 ${-270 + i * 52}H24`, '#fff', 10) + stroke(`M-22 ${-270 + i * 52}H22`, '#FBE3C0', 8)),
    ) + inked('M-82-368Q0-316 82-368Q96-330 62-318Q0-284-62-318Q-96-330-82-368Z', '#FFF3DC', 6),
  blouse: () =>
    garment(
      dress,
      '#fff',
      plain('M-150-226H150V-50H-150Z', '#FF7F6B') + spots('#fff', 9, -200) + stroke('M-120-226H120', ink, 6),
    ) + inked('M-54-372Q-30-330 0-334Q30-330 54-372L30-316Q0-326-30-316Z', '#FFE3DC', 5),
  bathrobe: () =>
    garment(
      coat,
      '#F7C9D4',
      lapels('#fff') + stroke('M0-276L-10-90', ink, 5) + inked('M-130-226H130V-204H-130Z', '#fff', 5),
    ),
  trench: () =>
    garment(
      coat,
      '#D9B382',
      shirtFront +
        stroke('M0-276V-90', ink, 5) +
        belt('#9A6B43', -206) +
        lapels('#C79C68') +
        buttons(24, '#7A4F30', -246, -158),
    ),
  guard: () =>
    garment(
      jacket,
      '#34558B',
      shirtFront +
        opening +
        lapels('#27406B') +
        inked('M0-360L-11-322L0-268L11-322Z', '#27406B', 4) +
        belt('#2A2630', -176) +
        buttons(20, '#FFCB45', -236, -204) +
        star(-58, -262, 17, '#FFCB45'),
    ),
  mintDress: () =>
    garment(dress, '#A9E5CB', inked('M-120-228Q0-214 120-228V-206Q0-192-120-206Z', '#6CC7A2', 5)) +
    bow('#6CC7A2', -304),
  brideDress: () =>
    garment(
      dress,
      '#fff',
      stroke('M-150-130Q0-96 150-130M-140-160Q0-128 140-160', '#E6D9EA', 6) +
        inked('M-120-228Q0-214 120-228V-210Q0-196-120-210Z', '#FFD9E3', 5),
    ) + row(7, i => dot(-42 + i * 14, -334 + (1 - ((i - 3) / 3) ** 2) * 22, 6, '#FFF3DC', 3)),
  jamCoat: () =>
    garment(
      coat,
      '#A9764A',
      opening +
        lapels('#8E5F39') +
        [
          [-60, -250, 26],
          [52, -220, 32],
          [-30, -170, 22],
          [70, -140, 20],
          [-80, -130, 24],
          [20, -290, 16],
        ]
          .map(([x, y, r]) => dot(x!, y!, r!, '#D8324F') + dot(x! + r! * 0.8, y! + r! * 0.7, r! * 0.4, '#D8324F'))
          .join(''),
    ),
  braces: () =>
    garment(
      jacket,
      '#fff',
      stripes('#E98B5B', 16) +
        plain('M-130-170H130V-120H-130Z', '#7A5A3F') +
        stroke('M-130-170H130', ink, 5) +
        stroke('M-46-380V-168M46-380V-168', ink, 26) +
        stroke('M-46-380V-168M46-380V-168', '#7A5A3F', 16),
    ),
  redKit: () => kit('#E2574C'),
  greenKit: () => kit('#5DB35B'),
  waistcoat: () =>
    garment(
      jacket,
      '#6BB04A',
      shirtFront +
        stroke('M0-262V-130', ink, 5) +
        stroke('M-46-380L0-262L46-380', ink, 5) +
        buttons(18, '#FFCB45', -236, -200, -164) +
        stroke('M-74-196H-40M74-196H40', ink, 5),
    ) + bow('#E2574C'),
  cardigan: () =>
    garment(
      jacket,
      '#FF9DB5',
      plain('M-40-380L0-262L40-380Z', '#FFF6E3') +
        hem('#F27E9C') +
        stroke('M0-262V-130', ink, 5) +
        stroke('M-42-380L0-262L42-380', ink, 5) +
        buttons(18, '#fff', -232, -194) +
        dot(-56, -270, 10, '#fff') +
        dot(-56, -270, 4, '#FFCB45'),
    ),
  driver: () =>
    garment(
      jacket,
      '#FFF1C9',
      hem('#F0D58F') + inked('M-92-380H-56L-50-130H-94Z', '#B98555', 5) + inked('M92-380H56L50-130H94Z', '#B98555', 5),
    ) + bow('#8A6FA8'),
  suit: () =>
    garment(
      jacket,
      '#3B3642',
      shirtFront +
        stroke('M0-262V-130', ink, 5) +
        lapels('#57506A') +
        buttons(0, '#FFCB45', -236, -196) +
        inked('M-80-268H-46V-256H-80Z', '#fff', 3),
    ) + bow('#E2574C'),
  stripedJumper: () => garment(jacket, '#F7F3EA', stripes('#4A4757', 20) + hem('#4A4757')) + scarf('#4A4757'),
  plainShirt: () => garment(jacket, '#8FC7E8', stroke('M-44-380Q0-326 44-380', ink, 6) + star(0, -238, 26, '#fff')),
  wool: () =>
    garment(
      jacket,
      '#FFF6E8',
      row(12, i =>
        stroke(`M${-84 + (i % 4) * 50} ${-290 + Math.floor(i / 4) * 52}q12-16 26 0q12 14 24 0`, '#E3D3BC', 6),
      ),
    ) + scarf('#4FA3D1'),
};

function kit(color: Color) {
  return (
    garment(jacket, color, plain('M-140-262H140V-232H-140Z', '#fff')) +
    inked('M-44-372L0-318L44-372', '#fff', 6) +
    dot(0, -196, 2, color)
  );
}
export type Top = keyof typeof tops;

export const topPicture = (top: Top): Picture => drawn(`puppet top ${top}`, [-170, -410, 340, 350], tops[top]);
