/*
 * Builds the SVG pictures of coats, their linings and the pockets on them. Small helpers return
 * strings of markup, garment layers them into one cut, and the table of coats combines these
 * pieces, later ones covering earlier ones. coatPicture and liningPicture use the same outlines
 * and the same view, so the coat seen through a lens matches the one outside it. The coats are
 * drawn around x = 0, with y growing downwards.
 */
import type { Color, Picture } from '#engine';
import { dot, drawn, inked, plain, stroke, within } from '#puppet';
import { ink } from '#scenery';

// Thick clothes for big travellers, drawn around the middle of the stage. They end behind the desk.

/** Two outlines: with sleeves, and falling wide from the shoulders. */
const cuts = {
  sleeved: 'M-64-232C-150-228-204-200-214-126L-236 310H236L214-126C204-200 150-228 64-232Z',
  wide: 'M-58-232C-130-226-172-196-186-128L-252 310H252L186-128C172-196 130-226 58-232Z',
};
type Cut = keyof typeof cuts;

const LINE = 6;
const shade = '#49322226';
/**
 * Draws one half and then its mirror image across x = 0, so the pieces passed in describe one side
 * only. The mirrored copy lies on top where the two meet.
 */
const both = (half: string) => `${half}<g transform="scale(-1 1)">${half}</g>`;
/**
 * The outline is drawn last, over details that are kept inside the cut. That is why sleeves, belts
 * and seams may run past its edge, for example to y = 320 when the hem is at 310.
 */
const garment = (cut: Cut, color: Color, details: string) =>
  plain(cuts[cut], color) + within(cuts[cut], details) + stroke(cuts[cut], ink, LINE);

const sleeves = both(stroke('M-150-90L-164 320'));
const opening = (from: number) => stroke(`M0 ${from}V320`);
const lapels = (color: Color) => both(inked('M-60-236L0-50L-54-26L-122-128L-92-158Z', color, LINE));
/**
 * x is the middle and y the top edge. The flap is 26 high at its sides and 36 in the middle,
 * because the curve goes only half way to its control point at y + 46.
 */
const flap = (x: number, y: number, color: Color) =>
  inked(`M${x - 50} ${y}H${x + 50}V${y + 26}Q${x} ${y + 46} ${x - 50} ${y + 26}Z`, color, LINE);
const buttons = (x: number, color: Color, ...ys: number[]) => ys.map(y => dot(x, y, 12, color, 5)).join('');
/**
 * Strap, buckle and hole, in this order: the last piece repeats the strap's colour, so the strap
 * seems to show through the buckle.
 */
const belt = (y: number, color: Color, buckle: Color) =>
  inked(`M-260 ${y}H260V${y + 44}H-260Z`, color, LINE) +
  inked(`M-34 ${y - 8}H34V${y + 52}H-34Z`, buckle, LINE) +
  inked(`M-14 ${y + 12}H14V${y + 32}H-14Z`, color, 5);
const fluff = (color: Color) => {
  // The tufts rise towards the shoulders: x = 24 gives y of about -94, x = 150 gives -188. They
  // overlap, so the outlined ones all come first and the plain ones cover the lines between them,
  // which leaves an outline around the whole.
  const tufts = [-150, -112, -70, -24, 24, 70, 112, 150].map(x => [x, -92 - (x / 150) ** 2 * 96] as const);
  return (
    tufts.map(([x, y]) => dot(x, y, 34, color, 12)).join('') + tufts.map(([x, y]) => dot(x, y, 34, color)).join('')
  );
};
const shawl = 'M-66-236C-200-222-262-120-280 4L0 176L280 4C262-120 200-222 66-236Z';
const fringe = (color: Color) => {
  // Each thread starts 36 further in and 22 lower, from -262, 14 to -10, 168, which follows the
  // slope of the shawl's lower edge.
  const threads = [0, 1, 2, 3, 4, 5, 6, 7].map(i => `M${-262 + i * 36} ${14 + i * 22}v40`).join('');
  return both(stroke(threads, ink, 16) + stroke(threads, color, 6));
};

/** Each in its main colour and a second one. */
const coats = {
  trench: (color: Color, second: Color) =>
    garment(
      'sleeved',
      color,
      plain('M-62-236L0-50L62-236Z', '#fff') +
        inked('M-16-170H16L24-96L0-62L-24-96Z', second, LINE) +
        opening(-50) +
        sleeves +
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
        both(stroke('M0-130L-56 320M-96-60Q-116 120-142 320M-150-60Q-180 120-204 320')),
    ) +
    inked('M0-132L-66-166V-98ZM0-132L66-166V-98Z', second, LINE) +
    dot(0, -132, 18, second, LINE),
  theatre: (color: Color, second: Color) =>
    both(inked('M-30-150L-92-330Q-150-300-186-214L-150-120Z', second, LINE)) +
    garment(
      'wide',
      color,
      both(plain('M0-120L-90 320H-60L0 40Z', second) + stroke('M0-120L-90 320M-130-60Q-156 120-176 320')),
    ) +
    inked('M-60-150Q0-104 60-150V-122Q0-76-60-122Z', '#FFCB45', LINE) +
    dot(0, -104, 20, '#FF5C7A', LINE),
  parka: (color: Color, second: Color) =>
    garment(
      'sleeved',
      color,
      sleeves +
        inked('M-24-100H24V320H-24Z', shade, LINE) +
        [0, 80, 160].map(y => inked(`M-40 ${y}H40V${y + 20}H-40Z`, second, 5)).join('') +
        flap(-94, 110, color) +
        flap(94, 110, color) +
        fluff('#FFF6E3'),
    ),
  // Here, as in vest and apron, the second colour makes the garment and the main one what lies
  // over it. The shawl comes after the fringe to cover the upper ends of the threads.
  shawl: (color: Color, second: Color) =>
    garment('sleeved', second, sleeves + opening(60)) +
    fringe(color) +
    inked(shawl, color, LINE) +
    both(stroke('M-240-20L0 126M-222-74L0 60', '#FFFFFF99', 12)) +
    dot(0, -122, 24, '#FFCB45', LINE),
  raincoat: (color: Color, second: Color) =>
    inked('M-146-190C-190-440 190-440 146-190Z', color, LINE) +
    plain('M-118-196C-150-396 150-396 118-196Z', shade) +
    garment(
      'sleeved',
      color,
      sleeves +
        opening(-200) +
        flap(-90, 120, color) +
        flap(90, 120, color) +
        buttons(26, second, -120, -40, 40, 120, 200) +
        both(stroke('M-70-150Q-40-118 0-120')),
    ),
  quilted: (color: Color, second: Color) =>
    garment(
      'sleeved',
      color,
      [-60, 10, 80, 150, 220]
        .map(y =>
          stroke(
            `M-260 ${y}Q-190 ${y + 26}-156 ${y}Q-78 ${y + 26} 0 ${y}Q78 ${y + 26} 156 ${y}Q190 ${y + 26} 260 ${y}`,
            shade,
            10,
          ),
        )
        .join('') +
        sleeves +
        opening(-100),
    ) +
    inked('M30-120L84 60L20 72L-6-110Z', second, LINE) +
    inked('M-110-196Q0-110 110-196Q140-150 96-124Q0-70-96-124Q-140-150-110-196Z', second, LINE),
  vest: (color: Color, second: Color) =>
    garment(
      'sleeved',
      second,
      sleeves +
        both(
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
      'sleeved',
      second,
      sleeves +
        both(stroke('M-60-232L-104-110', ink, 30) + stroke('M-60-232L-104-110', color, 18)) +
        inked('M-118-116H118Q122 10 176 44V330H-176V44Q-122 10-118-116Z', color, LINE) +
        stroke('M-96-92H96', '#FFFFFF99', 10) +
        inked('M-92 96H92V176Q92 214 54 214H-54Q-92 214-92 176Z', color, LINE) +
        stroke('M0 96V214'),
    ),
  // Each band is drawn twice, 56 wide in ink and 44 in colour, which leaves an edge of 6 on both
  // sides, the same as LINE.
  robe: (color: Color, second: Color) =>
    garment(
      'sleeved',
      color,
      sleeves +
        stroke('M64-240L-66 90', ink, 56) +
        stroke('M64-240L-66 90', second, 44) +
        stroke('M-64-240L66 90V330', ink, 56) +
        stroke('M-64-240L66 90V330', second, 44) +
        inked('M-260 66H260V114H-260Z', ink, LINE) +
        inked('M-12 100L-64 214L-30 226L6 120ZM12 100L52 226L84 208L24 100Z', ink, LINE),
    ),
};
type CoatName = keyof typeof coats;

export interface Coat {
  wears: CoatName;
  color: Color;
  second: Color;
}

/**
 * Must name the same cut that the coat passes to garment. A new wide coat that is not added here
 * would get a sleeved lining.
 */
const cutOf = (coat: CoatName): Cut => (coat === 'cape' || coat === 'theatre' ? 'wide' : 'sleeved');
/**
 * Left, top, width and height: y runs from -430 to 330, which leaves room for a hood above and for
 * the outline of the hem at 310.
 */
const VIEW = [-290, -430, 580, 760] as const;

export const coatPicture = ({ wears, color, second }: Coat): Picture =>
  drawn(`${wears} ${color} ${second}`, VIEW, () => coats[wears](color, second));

const checks = Array.from(
  { length: 13 },
  (_, i) => `M${i * 60 - 620} 330L${i * 60 - 60}-240M${620 - i * 60} 330L${60 - i * 60}-240`,
).join('');

/** The same cut inside out: nothing but lining in the second colour, seams and the label. */
export const liningPicture = ({ wears, second }: Coat): Picture => {
  const cut = cuts[cutOf(wears)];
  // The name holds the cut and not the coat, because a trench and a parka with the same second
  // colour have the same lining.
  return drawn(`lining ${cutOf(wears)} ${second}`, VIEW, () =>
    [
      plain(cut, second),
      within(cut, stroke(checks, '#FFFFFF55', 10) + both(stroke('M-150-90L-164 320', '#fff'))),
      inked('M-40-146H40V-100H-40Z', '#fff', 4),
      stroke('M-20-123H20', second, 9),
      stroke(cut, '#fff', 10),
    ].join(''),
  );
};

/** A pocket sewn onto the lining. */
export const pocketPicture = (width: number, height: number): Picture =>
  drawn(`pocket ${width} ${height}`, [-4, -4, width + 8, height + 8], () => {
    // Rounds the two lower corners; a pocket of 144 by 86 gets about 28.7. The smaller side must
    // stay above 33, or the stitching, set 11 in, would fold back at the corners.
    const corner = Math.min(width, height) / 3;
    const edge = (by: number) =>
      `M${by} ${by}H${width - by}V${height - corner}Q${width - by} ${height - by} ${width - corner} ${height - by}H${corner}Q${by} ${height - by} ${by} ${height - corner}Z`;
    return `${plain(edge(0), '#8FE0F055')}${stroke(edge(0), '#D5F6FF', 6)}<path d="${edge(11)}" fill="none" stroke="#D5F6FF" stroke-width="4" stroke-dasharray="10 9"/>`;
  });
