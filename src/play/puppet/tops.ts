/*
 * Draws the clothes for the puppet's upper body as SVG markup. A cut gives the outline, small
 * helpers supply details such as stripes, lapels and belts, and patterned puts those details on
 * the cut. The table of tops combines them into garments that take a colour. garmentOf turns a key
 * or a ready garment into a Garment, and topPicture draws it in its own colour or a given one.
 * Details inside patterned may run past the outline, while those added after it lie on top, like
 * scarves and bows.
 */
import type { Color, Picture } from '#engine';
import { ink } from '../scenery/palette';
import {
  darker,
  dot,
  drawn,
  inked,
  lighter,
  mirrored,
  oval,
  patterned,
  plain,
  repeated,
  star,
  stroke,
  tube,
} from './art';

// Clothes for the upper body, drawn where they sit on the puppet: the feet stand at 0, 0.

const NECK = 'M-62-372C-94-366-98-330-102-290';
/**
 * The mirror image of NECK, drawn upwards and closed. A cut has to start with NECK, go down the
 * left side, cross the bottom and come up on the right to 102, -290, where this part takes over.
 */
const NECK_BACK = 'L102-290C98-330 94-366 62-372Z';
// The cuts reach down to the hips, the thighs and the knees.
const jacket = `${NECK}L-110-176Q-112-136-78-136H78Q112-136 110-176${NECK_BACK}`;
/**
 * Ends at -96, 40 lower than the jacket, and is 10 wider on each side, so details meant to reach
 * the bottom must go further down here.
 */
const coat = `${NECK}L-120-124Q-122-96-92-96H92Q122-96 120-124${NECK_BACK}`;
/**
 * Narrows to 90 on each side at the waist, at -214, and then flares to 140 at the hem.
 */
const dress = `${NECK}Q-86-230-90-214L-140-96Q0-62 140-96L90-214Q86-230 102-290${NECK_BACK}`;

/**
 * Seven bands with gaps of the same height: at 22 the first covers -350 to -328 and the second
 * starts at -306. The path has no space between x and y, so the minus sign of y separates them and
 * y must stay negative. The last band starts at -350 + 12 * height, which allows a height of 29 at
 * most; 30 would give 10 and run the numbers together as -14010.
 */
const stripes = (color: Color, height = 22) =>
  repeated(7, i => plain(`M-140${-350 + i * 2 * height}H140V${-350 + height + i * 2 * height}H-140Z`, color));
/**
 * Five rows of six dots, 50 apart, with every second row shifted by 25. Dot 7 is the second in the
 * second row: x is -125 + 50 + 25 = -50 and y is fromY + 34.
 */
const spots = (color: Color, radius: number, fromY: number) =>
  repeated(30, i =>
    dot(-125 + (i % 6) * 50 + (Math.floor(i / 6) % 2) * 25, fromY + Math.floor(i / 6) * 34, radius, color),
  );
/**
 * Made for the jacket, whose bottom is at -136: the band runs from -160 past that edge. On a coat
 * or dress it would end above the hem.
 */
const hem = (color: Color) => plain('M-130-160H130V-120H-130Z', color) + stroke('M-130-160H130', ink, 5);
/**
 * One column at x, with a button for each y given; without any the result is an empty string.
 */
const buttons = (x: number, color: Color, ...ys: number[]) => ys.map(y => dot(x, y, 7, color, 4)).join('');
/**
 * Reaches down to -90, past the bottom of both the jacket and the coat, so one line serves either
 * cut.
 */
const opening = stroke('M0-370V-90', ink, 5);
/**
 * The two sides meet at 0, -276. Garments that show something in the V between them, such as
 * trench and labCoat, start their front line at that point instead of using opening.
 */
const lapels = (color: Color) =>
  inked('M-46-380L0-276L-34-262L-72-340Z', color, 5) + inked('M46-380L0-276L34-262L72-340Z', color, 5);
/**
 * Its tip is at -262, a little below the point where the lapels meet, so lapels have to be drawn
 * after it to cover its edges.
 */
const shirtFront = plain('M-46-380L0-262L46-380Z', '#fff');
/**
 * Centred on y, 64 wide and 36 high. The knot comes last to hide the point where the two loops
 * touch.
 */
const bow = (color: Color, y = -326) =>
  inked(`M0 ${y}L-32 ${y - 18}V${y + 18}ZM0 ${y}L32 ${y - 18}V${y + 18}Z`, color, 5) + dot(0, y, 8, color, 5);
/**
 * Here y is the top edge, not the middle: at -176 the belt reaches down to -156 and the buckle
 * sits at -166.
 */
const belt = (color: Color, y: number) =>
  inked(`M-130 ${y}H130V${y + 20}H-130Z`, color, 5) + dot(0, y + 10, 11, '#FFCB45', 4);
/**
 * Swims to the left: at 0, -236 the nose is at -44, the body ends at 24 and the tail fin reaches
 * 48.
 */
const fish = (x: number, y: number, color: Color) =>
  inked(
    `M${x - 44} ${y}Q${x - 6} ${y - 36} ${x + 24} ${y}L${x + 48} ${y - 20}V${y + 20}L${x + 24} ${y}Q${x - 6} ${y + 36} ${x - 44} ${y}Z`,
    color,
    5,
  ) + dot(x - 22, y - 5, 4, ink);
const doubleButtons = buttons(-26, '#fff', -290, -246, -202) + buttons(26, '#fff', -290, -246, -202);
/**
 * Added after patterned and not inside it, so that it lies whole over the top edge of the garment.
 */
const scarf = (color: Color) => inked('M-64-366Q0-318 64-366L58-330Q0-292-58-330Z', color, 5);

const neckline = stroke('M-44-366Q0-328 44-366', ink, 6);
/**
 * Fills everything from y down to -40 and is wider than the cuts, so it relies on patterned to
 * trim it. Details on the coloured part, such as the kilt's lines, must follow it or they would be
 * covered.
 */
const lower = (color: Color, y: number) => inked(`M-160 ${y}H160V-40H-160Z`, color, 5);
/**
 * The straps run down to -280 and the bib starts at -290, so drawing the bib second hides their
 * ends.
 */
const bib = (color: Color) =>
  mirrored(tube('M44-380V-280', 14, color, 5)) + inked('M-56-290H56V-210H130V-40H-130V-210H-56Z', color, 5);
/**
 * Needs at least one colour: with none, the index below isn't a number and the colour is
 * undefined, which the exclamation mark keeps from the compiler.
 */
const splashes = (...colors: Color[]) =>
  (
    [
      [-60, -250, 26],
      [52, -220, 32],
      [-30, -170, 22],
      [70, -140, 20],
      [-80, -130, 24],
      [20, -290, 16],
    ] as const
  )
    .map(([x, y, r], i) => {
      // Colours are handed out in turn. With the three of jamCoat, the fourth blob gets the first
      // colour again.
      const color = colors[i % colors.length]!;
      // The droplet's centre lies just outside the blob's edge, so the two overlap and look like
      // one splash. The first blob, of radius 26 at -60, -250, gets a droplet of radius 10.4 at
      // about -39, -232.
      return dot(x, y, r, color) + dot(x + r * 0.8, y + r * 0.7, r * 0.4, color);
    })
    .join('');
/**
 * Extra markup comes last, so the jam stains also cover the lapels and buttons. bigCoat uses this
 * function directly as its draw, which works because topPicture passes nothing but the colour.
 */
const overcoat = (color: Color, more = '') =>
  patterned(coat, color, opening + lapels(darker(color)) + buttons(22, '#5B3C28', -236, -188, -140) + more);
/**
 * Extra markup lies over the hem and pocket but under the hood and its cords, which are added
 * after patterned. The drips of wetHoodie hang below the jacket's edge, so that top adds them to
 * the finished result instead of passing them in here.
 */
const hoodie = (color: Color, more = '') =>
  patterned(
    jacket,
    color,
    hem(darker(color, 0.07)) + inked('M-54-166L-38-222H38L54-166Z', darker(color, 0.07), 5) + more,
  ) +
  inked('M-76-366Q0-330 76-366Q72-316 0-306Q-72-316-76-366Z', darker(color, 0.07), 6) +
  stroke('M-20-310V-272M20-310V-268', '#fff', 7);
/**
 * GOLD is declared further down, which works because this body runs only when a garment is drawn.
 * A constant that is computed on loading, like doubleButtons, can't use it from up here.
 */
const formal = (color: Color) =>
  shirtFront + stroke('M0-262V-130', ink, 5) + lapels(lighter(color, 0.15)) + buttons(0, GOLD, -236, -196);
const quilted = (color: Color) =>
  stroke('M-120-306Q0-290 120-306M-120-246Q0-230 120-246M-120-186Q0-170 120-186', darker(color), 6);
/**
 * The front is drawn before the red border, which starts at -112, so a front may reach lower, as
 * both robes' do, and its end is covered.
 */
const robe = (color: Color, front: string) =>
  patterned(dress, color, front + lower('#E2574C', -112) + mirrored(star(72, -170, 20, '#E2574C'))) + scarf('#E2574C');
const sportsShirt = (color: Color) =>
  patterned(jacket, color, plain('M-140-262H140V-232H-140Z', '#fff')) + inked('M-44-372L0-318L44-372', '#fff', 6);

const GOLD = '#FFCB45';
const WHITE = '#FFFFFF';
const SHORT = 0.4;

/** What is worn on the upper body. */
export interface Garment {
  /** The key of its cached pictures. */
  name: string;
  /** The main colour, unless the outfit gives another. */
  color: Color;
  /**
   * Gets the colour actually worn, which may differ from the garment's own. The markup should
   * depend on nothing else that varies, because the picture is named after the garment and this
   * colour alone.
   */
  draw: (color: Color) => string;
  /** The sleeves' colour where it isn't the main one. */
  sleeves?: Color;
  /** The share of the arm that the sleeve covers. */
  sleeveLength?: number;
  /** The arms are part of the drawing, and the puppet's own are hidden. */
  hasArms?: boolean;
}

/**
 * Leaves out the name, which garmentOf adds from the table's key. The extras are spread last and
 * would win over the first two arguments.
 */
const top = (color: Color, draw: Garment['draw'], more: Partial<Garment> = {}) => ({ color, draw, ...more });
const shortSleeved = { sleeveLength: SHORT };
/**
 * Fixed sleeves don't follow the outfit's colour: a waistcoat in another colour still has white
 * ones.
 */
const overShirt = { sleeves: WHITE } as const;

/**
 * In each entry c is the colour worn, and only the parts drawn with it change with an outfit. The
 * pirate's tshirt gets red stripes from '#E2574C', while its base and sleeves stay white. A new
 * key becomes a Top and so also a valid outfit name. Parts that must stick out over the outline,
 * such as the tunic's shoulder pieces, belong after patterned.
 */
const tops = {
  hoodie: top(GOLD, hoodie),
  wetHoodie: top(
    '#D9B04E',
    c => hoodie(c, splashes('#6CC6EA99')) + mirrored(inked('M60-128Q80-96 60-96Q40-96 60-128Z', '#6CC6EA', 4)),
  ),
  tshirt: top('#5FA8D8', c => patterned(jacket, WHITE, stripes(c)) + neckline, { ...shortSleeved, sleeves: WHITE }),
  plainShirt: top('#8FC7E8', c => patterned(jacket, c, neckline), shortSleeved),
  starShirt: top('#8FC7E8', c => patterned(jacket, c, neckline + star(0, -238, 40, WHITE)), shortSleeved),
  beachShirt: top(
    '#3FC1B0',
    c => patterned(jacket, c, spots('#FFF3A8', 11, -310) + opening + lapels(lighter(c))),
    shortSleeved,
  ),
  checkedShirt: top('#E2574C', c =>
    patterned(
      jacket,
      c,
      stripes('#00000022') + repeated(5, i => stroke(`M${i * 48 - 96}-380V-130`, '#00000022', 20)) + opening,
    ),
  ),
  shirtAndTie: top('#CFE6F7', c =>
    patterned(jacket, c, belt('#5B4636', -164) + inked('M0-350L-16-230L0-206L16-230Z', '#E2574C', 5)),
  ),
  jumper: top(
    '#FF7F6B',
    c =>
      patterned(jacket, c, hem(darker(c)) + stroke(`M-120-240${'l20-22l20 22'.repeat(6)}`, WHITE, 10)) +
      scarf(darker(c)),
  ),
  fishJumper: top('#5BBFB5', c => patterned(jacket, c, hem(darker(c)) + fish(0, -236, '#FFD98A')) + scarf(darker(c))),
  stripedJumper: top('#4A4757', c => patterned(jacket, '#F7F3EA', stripes(c, 20) + hem(c)) + scarf(c)),
  cardigan: top('#FF9DB5', c =>
    patterned(
      jacket,
      c,
      plain('M-40-380L0-262L40-380Z', '#FFF6E3') +
        hem(darker(c, 0.08)) +
        stroke('M0-262V-130M-42-380L0-262L42-380', ink, 5) +
        buttons(18, WHITE, -232, -194) +
        dot(-56, -270, 10, WHITE) +
        dot(-56, -270, 4, GOLD),
    ),
  ),
  waistcoat: top(
    '#6BB04A',
    c =>
      patterned(
        jacket,
        c,
        shirtFront +
          stroke('M0-262V-130M-46-380L0-262L46-380M-74-196H-40M74-196H40', ink, 5) +
          buttons(18, GOLD, -236, -200, -164),
      ) + bow('#E2574C'),
    overShirt,
  ),
  dungarees: top(
    '#4C7DB8',
    c =>
      patterned(
        jacket,
        WHITE,
        bib(c) + mirrored(buttons(42, GOLD, -274)) + inked('M-26-250H26V-214H-26Z', darker(c), 4),
      ),
    overShirt,
  ),
  apron: top(
    '#FF7F6B',
    c => patterned(coat, WHITE, bib(c) + inked('M-44-186H44Q44-136 0-136Q-44-136-44-186Z', lighter(c), 5)),
    overShirt,
  ),
  braces: top(
    '#E98B5B',
    c =>
      patterned(
        jacket,
        WHITE,
        stripes(c, 16) + lower('#7A5A3F', -170) + mirrored(tube('M46-380V-172', 16, '#7A5A3F', 5)),
      ),
    overShirt,
  ),
  sportsKit: top('#E2574C', sportsShirt, shortSleeved),
  tracksuit: top(
    '#3F9F96',
    c => patterned(jacket, c, mirrored(stroke('M76-370L84-130', WHITE, 12)) + opening + hem(WHITE)) + scarf(WHITE),
  ),
  refereeShirt: top(
    '#3B3642',
    c =>
      patterned(
        jacket,
        WHITE,
        repeated(5, i => stroke(`M${i * 48 - 96}-380V-130`, c, 24)),
      ) +
      stroke('M-40-350L0-262L40-350', '#E2574C', 6) +
      dot(0, -252, 14, GOLD, 5),
    shortSleeved,
  ),
  pyjamas: top('#9FC4F0', c =>
    patterned(
      jacket,
      c,
      repeated(6, i => stroke(`M${i * 40 - 100}-380V-130`, WHITE, 12)) +
        opening +
        lapels(lighter(c)) +
        buttons(0, WHITE, -236, -190),
    ),
  ),
  bathrobe: top('#F7C9D4', c =>
    patterned(coat, c, lapels(WHITE) + stroke('M0-276L-10-90', ink, 5) + inked('M-130-226H130V-204H-130Z', WHITE, 5)),
  ),
  swimRing: top(
    '#5FA8D8',
    c =>
      patterned(jacket, WHITE, stripes(c)) +
      tube('M-116-186Q0-140 116-186', 50, '#FF7F6B') +
      mirrored(stroke('M56-186L60-152', WHITE, 18)),
    shortSleeved,
  ),
  bigCoat: top('#8F6236', overcoat),
  jamCoat: top('#8F6236', c => overcoat(c, splashes('#9B5FD6', '#FFE27A', '#4F2F1F'))),
  muddy: top('#8A6248', c => patterned(jacket, c, splashes(darker(c, 0.25)))),
  winterCoat: top(
    '#E2574C',
    c =>
      patterned(coat, c, opening + repeated(3, i => tube(`M-22 ${-270 + i * 52}H22`, 8, '#FBE3C0', 2))) +
      inked('M-82-368Q0-316 82-368Q96-330 62-318Q0-284-62-318Q-96-330-82-368Z', '#FFF3DC', 6),
  ),
  raincoat: top(
    '#FFD84D',
    c =>
      patterned(
        coat,
        c,
        opening + buttons(18, WHITE, -270, -220, -170) + mirrored(inked('M48-180H92V-140H48Z', darker(c, 0.08), 5)),
      ) + scarf(darker(c, 0.08)),
  ),
  anorak: top(
    '#7FC8A9',
    c => patterned(jacket, c, quilted(c) + opening) + inked('M30-330H66L72-226H34Z', '#E2574C', 5) + scarf('#E2574C'),
  ),
  trench: top('#D9B382', c =>
    patterned(
      coat,
      c,
      shirtFront +
        stroke('M0-276V-90', ink, 5) +
        belt('#9A6B43', -206) +
        lapels(darker(c, 0.1)) +
        buttons(24, '#7A4F30', -246, -158),
    ),
  ),
  starSuit: top(
    '#4E62B8',
    c =>
      patterned(
        jacket,
        c,
        quilted(c) +
          star(-56, -268, 22, GOLD) +
          star(48, -212, 26, GOLD) +
          star(-44, -166, 16, GOLD) +
          star(56, -284, 14, GOLD),
      ) + scarf(darker(c)),
  ),
  sundress: top(
    '#FF9DB5',
    c => patterned(dress, c, spots(WHITE, 9, -200) + inked('M-120-232H120V-212H-120Z', WHITE, 5)) + neckline,
    shortSleeved,
  ),
  blouse: top(
    '#FF7F6B',
    c =>
      patterned(dress, WHITE, lower(c, -226) + spots(WHITE, 9, -200)) +
      inked('M-54-372Q-30-330 0-334Q30-330 54-372L30-316Q0-326-30-316Z', lighter(c, 0.75), 5),
    overShirt,
  ),
  partyDress: top(
    '#A9E5CB',
    c => patterned(dress, c, inked('M-120-228Q0-214 120-228V-206Q0-192-120-206Z', darker(c), 5)) + bow(darker(c), -304),
    shortSleeved,
  ),
  brideDress: top(
    WHITE,
    c =>
      patterned(
        dress,
        c,
        stroke('M-150-130Q0-96 150-130M-140-160Q0-128 140-160', darker(c, 0.1), 6) +
          inked('M-120-228Q0-214 120-228V-210Q0-196-120-210Z', '#FFD9E3', 5),
      ) + repeated(7, i => dot(-42 + i * 14, -334 + (1 - ((i - 3) / 3) ** 2) * 22, 6, '#FFF3DC', 3)),
    shortSleeved,
  ),
  kilt: top('#D9B382', c =>
    patterned(
      dress,
      c,
      shirtFront +
        lapels(darker(c, 0.1)) +
        lower('#C8403A', -206) +
        repeated(6, i => stroke(`M${i * 44 - 110}-200V-60`, '#2F724899', 12)) +
        stroke('M-150-166H150M-150-118H150', '#2F724899', 12) +
        belt('#5B3C28', -216),
    ),
  ),
  suit: top(
    '#3B3642',
    c => patterned(jacket, c, formal(c) + inked('M-80-268H-46V-256H-80Z', WHITE, 3)) + bow('#E2574C'),
  ),
  whites: top(WHITE, c => patterned(jacket, c, doubleButtons) + scarf('#F26B5B')),
  foldedArms: top(
    WHITE,
    c =>
      patterned(jacket, c) +
      scarf('#F26B5B') +
      inked('M-104-300Q-130-214-60-208L60-222Q86-232 76-254Q66-268 46-260L-52-252Q-66-252-64-290Z', c) +
      inked('M104-300Q130-214 60-196L-56-206Q-84-212-80-234Q-72-252-50-246L50-238Q66-240 64-290Z', c),
    { hasArms: true },
  ),
  uniform: top('#34558B', c =>
    patterned(
      jacket,
      c,
      shirtFront +
        opening +
        lapels(darker(c, 0.22)) +
        inked('M0-360L-11-322L0-268L11-322Z', darker(c, 0.22), 4) +
        belt('#2A2630', -176) +
        buttons(20, GOLD, -236, -204) +
        star(-58, -262, 17, GOLD),
    ),
  ),
  labCoat: top(WHITE, c =>
    patterned(
      coat,
      c,
      plain('M-46-380L0-276L46-380Z', '#7FD0C8') +
        stroke('M0-276V-90', ink, 5) +
        lapels(c) +
        stroke('M58-214V-174M38-194H78', '#3FAF6B', 13) +
        stroke('M-56-340Q-76-260-52-232', ink, 7) +
        dot(-48, -222, 14, '#C9D6E2', 5),
    ),
  ),
  safetyVest: top(
    '#FF9A3C',
    c => patterned(jacket, c, stroke('M-130-200H130M-50-380V-200M50-380V-200', '#FFF7B0', 20) + opening),
    { sleeves: '#6F93B5' },
  ),
  sailorShirt: top(
    '#34558B',
    c => patterned(jacket, WHITE, hem(c)) + inked('M-90-362L0-268L90-362Z', c, 5) + bow('#E2574C', -268),
    overShirt,
  ),
  spacesuit: top(
    '#F1F4F8',
    c =>
      patterned(
        jacket,
        c,
        belt('#9FAABD', -176) +
          inked('M-48-284H48V-216H-48Z', '#9FAABD', 5) +
          dot(-20, -250, 11, '#E2574C') +
          dot(20, -250, 11, '#8FD14F'),
      ) + scarf('#9FAABD'),
  ),
  armour: top(
    '#C3CCD9',
    c =>
      patterned(jacket, c, quilted(c) + inked('M-36-286H36V-236Q30-204 0-192Q-30-204-36-236Z', '#E2574C', 5)) +
      scarf(darker(c)),
  ),
  heroSuit: top('#4C7DD8', c =>
    patterned(jacket, c, belt('#E2574C', -176) + dot(0, -256, 44, GOLD, 5) + star(0, -254, 32, '#E2574C')),
  ),
  tunic: top(
    '#4E62B8',
    c =>
      patterned(jacket, c, tube('M-90-350L100-170', 26, '#E2574C', 5) + belt(WHITE, -176) + star(54, -280, 20, GOLD)) +
      mirrored(oval(80, -352, 32, 14, GOLD, 5)),
  ),
  starRobe: top(
    '#7A5CC4',
    c =>
      patterned(dress, c, star(-44, -250, 22, GOLD) + star(50, -190, 26, GOLD) + star(-66, -130, 18, GOLD)) +
      scarf(GOLD),
  ),
  royalRobe: top(GOLD, c => robe(c, tube('M0-330V-90', 24, '#E2574C', 5) + dot(0, -220, 24, '#5BBFB5', 6))),
  openRobe: top(GOLD, c => robe(c, inked('M-30-380L-56-80H56L30-380Z', WHITE, 5) + doubleButtons)),
  paperLantern: top(
    '#F0503F',
    c =>
      oval(0, -240, 152, 128, c, 8) +
      mirrored(stroke('M30-364Q84-240 30-116M70-350Q160-240 70-130', darker(c), 6)) +
      inked('M-64-128H64V-102H-64Z', GOLD, 6) +
      scarf(GOLD),
    { sleeves: '#3B3642' },
  ),
  driverVest: top(
    '#FFF1C9',
    c =>
      patterned(jacket, c, hem(darker(c, 0.08)) + mirrored(inked('M92-380H56L50-130H94Z', '#B98555', 5))) +
      bow('#8A6FA8'),
  ),
  wool: top(
    '#FFF6E8',
    c =>
      patterned(
        jacket,
        c,
        repeated(12, i =>
          stroke(`M${-84 + (i % 4) * 50} ${-290 + Math.floor(i / 4) * 52}q12-16 26 0q12 14 24 0`, darker(c, 0.12), 6),
        ),
      ) + scarf('#4FA3D1'),
  ),
};
export type Top = keyof typeof tops;
/**
 * In the order of the table above. The cast is needed because Object.keys returns plain strings.
 */
export const topNames = Object.keys(tops) as Top[];

/** Cuts and details for a level or story that draws a garment of its own. */
export const tailoring = { jacket, coat, dress, stripes, spots, hem, buttons, lapels, bow, belt, scarf, splashes };

/**
 * A key gives a new object on each call, named after that key, while a garment passed in comes
 * back as the same object.
 */
export const garmentOf = (top: Top | Garment): Garment => (typeof top === 'string' ? { name: top, ...tops[top] } : top);

/**
 * Without a colour the garment's own is used: 'hoodie' alone is drawn in '#FFCB45'.
 */
export function topPicture(top: Top | Garment, color = garmentOf(top).color): Picture {
  const { name, draw } = garmentOf(top);
  // A garment made elsewhere needs a name of its own: one called 'hoodie' would share the picture
  // name 'puppet top hoodie #FFCB45' with the built-in top. The frame spans -170 to 170 across and
  // -410 to -60 down, so a drawing has to stay within that.
  return drawn(`puppet top ${name} ${color}`, [-170, -410, 340, 350], () => draw(color));
}
