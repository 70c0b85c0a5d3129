/*
 * Draws coats and their arms, legs, linings and pockets as strings of vector shapes, which drawn
 * turns into pictures. coatPicture looks up the painter named by wears; most of a coat goes
 * through garment, which fills one of the two cuts, adds the details and inks the outline. cutOf
 * gives the lining the same cut as the coat. The name passed to drawn holds each value that the
 * drawing depends on, so a new parameter must go into it too.
 */
import type { Color, Picture } from '#engine';
import { darker, dot, drawn, inked, mirrored, plain, stroke, tube, within } from '#puppet';
import { ink } from '#scenery';

// The suspects' stuffed coats, drawn around their middle with y down: the collar is at −232, the hem at 250.

/** Two outlines: bulging, and falling wide from the shoulders. */
const cuts = {
  round:
    'M-64-232C-128-228-156-196-168-130C-196-20-212 110-196 222Q0 274 196 222C212 110 196-20 168-130C156-196 128-228 64-232Z',
  wide: 'M-58-232C-124-226-150-196-162-128L-222 214Q-170 256-112 238Q-56 266 0 246Q56 266 112 238Q170 256 222 214L162-128C150-196 124-226 58-232Z',
};
type Cut = keyof typeof cuts;

const LINE = 7;
/**
 * The last two hex digits are the opacity, 38 of 255 or about 15%, so one shade darkens a coat of
 * whatever colour.
 */
const shade = '#49322226';
/**
 * Details are confined to the cut, so belts may run out to ±260 and seams down to 320. The outline
 * comes last and covers their cut ends.
 */
const garment = (cut: Cut, color: Color, details: string) =>
  plain(cuts[cut], color) + within(cuts[cut], details) + stroke(cuts[cut], ink, LINE);

const opening = (from: number) => stroke(`M0 ${from}V320`);
const lapels = (color: Color) => mirrored(inked('M-60-236L0-50L-54-26L-122-128L-92-158Z', color, LINE));
/**
 * Here x is the middle and y the top edge. A flap at -92, 158 spans -142 to -42, its sides end at
 * 184 and its curved bottom sags to 194.
 */
const flap = (x: number, y: number, color: Color) =>
  inked(`M${x - 50} ${y}H${x + 50}V${y + 26}Q${x} ${y + 46} ${x - 50} ${y + 26}Z`, color, LINE);
const buttons = (x: number, color: Color, ...ys: number[]) => ys.map(y => dot(x, y, 12, color, 5)).join('');
/**
 * The buckle stands out 8 px above and below the 44 px band: with y at 60 the band fills 60 to 104
 * and the buckle 52 to 112.
 */
const belt = (y: number, color: Color, buckle: Color) =>
  inked(`M-260 ${y}H260V${y + 44}H-260Z`, color, LINE) +
  inked(`M-34 ${y - 8}H34V${y + 52}H-34Z`, buckle, LINE) +
  inked(`M-14 ${y + 12}H14V${y + 32}H-14Z`, color, 5);
const fluff = (color: Color) => {
  // The tufts hang on a parabola, lowest in the middle: x = ±24 gives y of about -94, x = ±150
  // gives -188.
  const tufts = [-150, -112, -70, -24, 24, 70, 112, 150].map(x => [x, -92 - (x / 150) ** 2 * 96] as const);
  // All tufts are drawn with a thick outline first, then all again without one. The second pass
  // hides the lines between neighbours, so the fluff reads as one inked shape.
  return (
    tufts.map(([x, y]) => dot(x, y, 34, color, 12)).join('') + tufts.map(([x, y]) => dot(x, y, 34, color)).join('')
  );
};
const shawl = 'M-66-236C-170-226-206-140-222-40L0 120L222-40C206-140 170-226 66-236Z';
const fringe = (color: Color) => {
  // Steps of 32 across and 23 down follow the shawl's lower edge, from -208, -32 to -16, 106. Each
  // thread starts just inside that edge, so the shawl has to be drawn after the fringe.
  const threads = [0, 1, 2, 3, 4, 5, 6].map(i => `M${-208 + i * 32} ${-32 + i * 23}v36`).join('');
  return mirrored(stroke(threads, ink, 16) + stroke(threads, color, 6));
};

/** Each in its main colour and a second one. */
const coats = {
  // The buttons at 20, 140 and 200 leave room for the belt at 60 to 104. The lapels meet at y =
  // -50, where the opening begins.
  trench: (color: Color, second: Color) =>
    garment(
      'round',
      color,
      plain('M-62-236L0-50L62-236Z', '#fff') +
        inked('M-16-170H16L24-96L0-62L-24-96Z', second, LINE) +
        opening(-50) +
        flap(-92, 158, color) +
        flap(92, 158, color) +
        belt(60, second, '#FFCB45') +
        lapels(color) +
        buttons(-44, second, 20, 140, 200) +
        buttons(44, second, 20, 140, 200),
    ),
  cape: (color: Color, second: Color) =>
    garment(
      'wide',
      color,
      plain('M0-130L-56 320H56Z', second) +
        mirrored(stroke('M0-130L-56 320M-96-60Q-116 120-142 320M-150-60Q-180 120-204 320')),
    ) +
    inked('M0-132L-66-166V-98ZM0-132L66-166V-98Z', second, LINE) +
    dot(0, -132, 18, second, LINE),
  // The standing collar lies outside garment, since it rises above the cut, and before it, so that
  // the coat covers its lower end.
  theatre: (color: Color, second: Color) =>
    mirrored(inked('M-30-150L-92-330Q-150-300-186-214L-150-120Z', second, LINE)) +
    garment(
      'wide',
      color,
      mirrored(plain('M0-120L-90 320H-60L0 40Z', second) + stroke('M0-120L-90 320M-130-60Q-156 120-176 320')),
    ) +
    inked('M-60-150Q0-104 60-150V-122Q0-76-60-122Z', '#FFCB45', LINE) +
    dot(0, -104, 20, '#FF5C7A', LINE),
  parka: (color: Color, second: Color) =>
    garment(
      'round',
      color,
      inked('M-24-100H24V320H-24Z', shade, LINE) +
        [0, 80, 160].map(y => inked(`M-40 ${y}H40V${y + 20}H-40Z`, second, 5)).join('') +
        flap(-94, 110, color) +
        flap(94, 110, color) +
        fluff('#FFF6E3'),
    ),
  shawl: (color: Color, second: Color) =>
    garment('round', second, opening(60)) +
    fringe(color) +
    inked(shawl, color, LINE) +
    mirrored(stroke('M-198-64L0 78M-184-112L0 20', '#FFFFFF99', 12)) +
    dot(0, -122, 24, '#FFCB45', LINE),
  raincoat: (color: Color, second: Color) =>
    garment(
      'round',
      color,
      opening(-200) +
        flap(-90, 120, color) +
        flap(90, 120, color) +
        buttons(26, second, -120, -40, 40, 120, 200) +
        mirrored(stroke('M-70-150Q-40-118 0-120')),
    ),
  quilted: (color: Color, second: Color) =>
    garment(
      'round',
      color,
      [-60, 10, 80, 150, 220]
        .map(y =>
          stroke(
            `M-260 ${y}Q-190 ${y + 26}-156 ${y}Q-78 ${y + 26} 0 ${y}Q78 ${y + 26} 156 ${y}Q190 ${y + 26} 260 ${y}`,
            shade,
            10,
          ),
        )
        .join('') + opening(-100),
    ) +
    inked('M30-120L84 60L20 72L-6-110Z', second, LINE) +
    inked('M-110-196Q0-110 110-196Q140-150 96-124Q0-70-96-124Q-140-150-110-196Z', second, LINE),
  vest: (color: Color, second: Color) =>
    garment(
      'round',
      second,
      mirrored(
        inked('M-66-240L-138-214Q-108-90-150 0V250Q-90 274 0 250V-90Q-40-130-66-240Z', color, LINE) +
          plain('M-146 70H0V104H-146Z', '#FFF6E3'),
      ) +
        [0, 150]
          .map(
            y =>
              inked(`M-70 ${y}H70V${y + 30}H-70Z`, ink, 4) + inked(`M-26 ${y - 8}H26V${y + 38}H-26Z`, '#FFCB45', LINE),
          )
          .join(''),
    ),
  apron: (color: Color, second: Color) =>
    garment(
      'round',
      second,
      mirrored(stroke('M-60-232L-104-110', ink, 30) + stroke('M-60-232L-104-110', color, 18)) +
        inked('M-118-116H118Q122 10 176 44V330H-176V44Q-122 10-118-116Z', color, LINE) +
        stroke('M-96-92H96', '#FFFFFF99', 10) +
        inked('M-92 96H92V176Q92 214 54 214H-54Q-92 214-92 176Z', color, LINE) +
        stroke('M0 96V214'),
    ),
  // The second band crosses over the first and runs on to the hem as the robe's open edge. Each is
  // stroked at 56 in ink and then at 44 in colour, which leaves a 6 px line on both sides.
  robe: (color: Color, second: Color) =>
    garment(
      'round',
      color,
      stroke('M64-240L-66 90', ink, 56) +
        stroke('M64-240L-66 90', second, 44) +
        stroke('M-64-240L66 90V330', ink, 56) +
        stroke('M-64-240L66 90V330', second, 44) +
        inked('M-260 66H260V114H-260Z', ink, LINE) +
        inked('M-12 100L-64 214L-30 226L6 120ZM12 100L52 226L84 208L24 100Z', ink, LINE),
    ),
};
type CoatName = keyof typeof coats;

/**
 * For a shawl, vest or apron, color is the outer piece and second the garment beneath it; for the
 * others color is the coat itself.
 */
export interface Coat {
  wears: CoatName;
  color: Color;
  second: Color;
  shoes: Color;
}

/**
 * This must agree with the cut that each painter hands to garment. A new wide coat has to be added
 * here too, or its lining would be round and coversArms would miss it.
 */
const cutOf = (coat: CoatName): Cut => (coat === 'cape' || coat === 'theatre' ? 'wide' : 'round');
/**
 * Left, top, width and height. The top at -340 leaves room for the theatre collar, which reaches
 * -330.
 */
const VIEW = [-250, -340, 500, 680] as const;

export const coatPicture = ({ wears, color, second }: Coat): Picture =>
  drawn(`${wears} ${color} ${second}`, VIEW, () => coats[wears](color, second));

/**
 * The shawl has the round cut, but spreads to ±222 and so hangs over the shoulders at ±148.
 */
export const coversArms = ({ wears }: Coat) => wears === 'shawl' || cutOf(wears) === 'wide';

/** Where an arm turns, with y up. */
export const SHOULDER = { x: 148, y: 150 };

/** A hanging arm; it turns 45 px below the top of its picture. */
export const armPicture = ({ wears, color, second }: Coat, fur: Color): Picture => {
  // These three leave the sleeves to the garment beneath, which is painted in the second colour.
  const sleeve = wears === 'shawl' || wears === 'vest' || wears === 'apron' ? second : color;
  return drawn(`coat arm ${sleeve} ${fur}`, [-50, -45, 100, 300], () =>
    [
      dot(0, 216, 32, fur, LINE),
      tube('M0 0V164', 68, sleeve, LINE),
      inked('M-39 166H39V198H-39Z', darker(sleeve), LINE),
    ].join(''),
  );
};

/**
 * The view is as high above the middle as below it, though the legs begin only at 220, just above
 * the hem.
 */
export const legsPicture = ({ shoes }: Coat): Picture =>
  drawn(`coat legs ${shoes}`, [-160, -320, 320, 640], () =>
    mirrored(
      tube('M62 220V270', 46, '#6B6480', LINE) +
        inked('M26 300Q22 266 62 266Q122 266 130 296Q130 306 120 306H34Q26 306 26 300Z', shoes, LINE),
    ),
  );

const checks = Array.from(
  { length: 13 },
  (_, i) => `M${i * 60 - 620} 330L${i * 60 - 60}-240M${620 - i * 60} 330L${60 - i * 60}-240`,
).join('');

/** The same cut inside out: nothing but sleeves, quilted lining and seams. */
export const liningPicture = ({ wears, second }: Coat): Picture => {
  const cut = cuts[cutOf(wears)];
  // Starts at SHOULDER, written with y down. The sleeves are drawn before the body, which covers
  // their upper ends.
  const sleeve = 'M148-150L194 34';
  return drawn(`lining ${cutOf(wears)} ${second}`, VIEW, () =>
    [
      mirrored(stroke(sleeve, '#fff', 84) + stroke(sleeve, second, 66)),
      plain(cut, second),
      within(cut, stroke(checks, '#FFFFFF55', 10)),
      stroke(cut, '#fff', 10),
    ].join(''),
  );
};

/** A pocket sewn onto the lining. */
export const pocketPicture = (width: number, height: number): Picture =>
  drawn(`pocket ${width} ${height}`, [-4, -4, width + 8, height + 8], () => {
    // A third of the shorter side: a pocket of 120 by 90 gets corners of 30.
    const corner = Math.min(width, height) / 3;
    // Gives the outline moved inwards by some px, with square corners at the top and round ones
    // below. The inset must stay under corner, so the seam at 11 needs a shorter side of more than
    // 33.
    const edge = (by: number) =>
      `M${by} ${by}H${width - by}V${height - corner}Q${width - by} ${height - by} ${width - corner} ${height - by}H${corner}Q${by} ${height - by} ${by} ${height - corner}Z`;
    return `${plain(edge(0), '#8FE0F055')}${stroke(edge(0), '#D5F6FF', 6)}<path d="${edge(11)}" fill="none" stroke="#D5F6FF" stroke-width="4" stroke-dasharray="10 9"/>`;
  });
