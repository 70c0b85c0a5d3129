/*
 * Builds the whole scene of a nail level from one staging record: a paw on a table is scrubbed,
 * filed and painted, and can get stickers. Two wipe layers do the scrubbing and painting, and a
 * timed animation does the filing. `manicure` returns the shared fields and the nodes in drawing
 * order; a level file adds its own fields before it passes them on. A mould puts painting before
 * filing, and that one switch also picks the claws' shape, the patches, the icons and the filing
 * stage.
 */
import {
  type Color,
  keys,
  label,
  Mask,
  type NodeSpec,
  node,
  once,
  type Picture,
  type Place,
  part,
  particles,
  pic,
  pics,
  picture,
  Skeletal,
  shake,
  shape,
  skeletal,
} from '#engine';
import { rightMark } from '#level';
import { BARE_NAIL, FILING_SECONDS, NAIL_COLORS, ResultRole, RubbingNails, RubbingNails0 } from '#makeover';
import { animals, type FriendLook, friend } from '#puppet';
import { beckoning, counter, groundShadow, ink, square, sun, white } from '#scenery';
import { hold, shown, until } from '#solving';
import { crumbs, glints, wipeLayer } from '#wipe';
import { outlineOf, placeOver } from './patches';
import {
  along,
  CLAWS,
  clawPatches,
  clawPicture,
  clawsPicture,
  DIRTY_PATCH,
  dirtPicture,
  PAW_SIZE,
  pawPicture,
  sleevePicture,
} from './paw';
import { hidden, picker, salonFront, sparkles, TIP, TRAY, tool, toolTouchNode } from './salon';

const PAW = { x: 20, y: -105 };
/** Beside the sleeve: the colours lie where the other tools wait. */
const BRUSH = { x: 310, y: -95 };
const SECONDS_PER_CLAW = FILING_SECONDS / CLAWS.length;

const raggedClaws = (place: Place = {}) =>
  CLAWS.map((claw, i) => clawPicture(`ragged ${i}`, pic('claw-ragged'), claw, place));
/**
 * Claw i shrinks towards its root, where its picture is anchored, in the first 85% of its share of
 * the time: claw 2 from 2 to 2.85 shares. The fade in the last 0.1 s uncovers the short claw
 * beneath. `fileMotions` uses the same 0.85, and both must change together.
 */
const wearingDown = CLAWS.flatMap((_, i) => {
  const [from, to] = [i * SECONDS_PER_CLAW, (i + 0.85) * SECONDS_PER_CLAW];
  return keys(`ragged ${i}`, {
    scaleY: [
      [from, 1],
      [to, 0.55],
    ],
    opacity: [
      [to - 0.1, 255],
      [to, 0],
    ],
  });
});

/** The file goes from claw to claw, and follows each one as it gets shorter. */
function fileMotions() {
  // The way ends at 66 because that is 0.55 of the 120 in `clawPicture`'s anchor, matching the
  // worn claw. On the middle claw, rooted at y −134, the file goes from −244 to −200. The 15% left
  // between two stops carries it to the next claw.
  const stops = CLAWS.flatMap((claw, i) => [
    { at: i * SECONDS_PER_CLAW, ...along(claw, 110), angle: claw.angle },
    { at: (i + 0.85) * SECONDS_PER_CLAW, ...along(claw, 66), angle: claw.angle },
  ]);
  const run = (value: 'x' | 'y' | 'angle') => stops.map(stop => [stop.at, stop[value]] as const);
  // The path moves the outer node and the shaking its child, so neither overwrites the other.
  return [...keys('lizi', { x: run('x'), y: run('y'), angle: run('angle') }), ...shake('blade', 44, 20)];
}

/** The filing stage. Bare claws are part of the file's armature; painted ones have their own, which is tinted. */
function filingStage(isPainted: boolean) {
  const blade = node('lizi', {}, picture('blade', 'salon-file'));
  // Placed at PAW, so that the coordinates in CLAWS fit the parts. Each armature's clip has the
  // same name and length, which keeps two of them in step if they start together.
  const armature = (name: string, parts: NodeSpec[], ...motions: (typeof wearingDown)[]) =>
    skeletal(
      name,
      new Skeletal(parts, { file: once(FILING_SECONDS, ...motions) }),
      { ...PAW, ...hidden },
      { animation: 'file' },
    );
  // Lands at y −390 in the level, as the −200 and 200 of its two parents cancel out.
  const button = shape(
    'hold button',
    { ...TRAY, y: TRAY.y + 15, width: 340, height: 110 },
    { fill: sun, line: ink, radius: 55 },
    beckoning(0.04),
    picture('finger', 'hand', { width: 70, height: 80 }),
  );
  const fields = {
    // the file passes over the button
    touchNode: node('filing area', { y: -200, width: 700, height: 560, ...hidden }, node('middle', { y: 200 }, button)),
    abrasivesArmature: isPainted
      ? armature('file', [blade], fileMotions())
      : armature('file', [...raggedClaws({ color: BARE_NAIL }), blade], fileMotions(), wearingDown),
    liziNode: particles('filings', 'dust', hidden, { endless: true, speed: 260, size: 12, endSize: 4, gravity: 600 }),
    abrasivesNode: picture('still file', 'salon-file', { x: 245, y: -275, angle: 38, opacity: 0, ...hidden }),
    repressTextNode: label(
      'prompt',
      '按住不放',
      { y: -472, ...hidden },
      { size: 36, outline: { color: white, width: 6 } },
    ),
  };
  // Object.values keeps the order of the keys, so the order of `fields` decides what is drawn over
  // what.
  const nodes = Object.values(fields);
  if (!isPainted) return node('filing', {}, part(RubbingNails0, fields), ...nodes);
  // The blade stays out of this armature, so that a tint on the claws doesn't reach it.
  const nailsArmature = armature(
    'painted claws',
    [picture('filed', clawsPicture('short')), ...raggedClaws()],
    wearingDown,
  );
  // The claws come before the other nodes, to lie under the file.
  return node('filing', {}, part(RubbingNails, { ...fields, nailsArmature }), nailsArmature, ...nodes);
}

/** Nobody's legs show through the table while the picture fades. `top` is its edge. */
const aboveTable = (top: number, ...things: NodeSpec[]) =>
  node('above the table', { width: 1200, height: 1000, anchorY: -top / 1000 }, part(Mask), ...things);

export interface Manicure {
  levelID: number;
  room: NodeSpec;
  look: FriendLook & { color: Color };
  /** Of the paw, where it differs from the face. */
  fur?: Color;
  mat: Color;
  dirt: readonly [color: Color, specks: Color];
  /**
   * Without these there is no sticker icon in the step bar.
   */
  decorations?: Picture[];
  /** The claws are painted long on a mould, and filed afterwards. */
  mould?: NodeSpec;
}

/**
 * The points count from the paw's middle, so the parent has to sit there.
 */
const stickers = (icon: Picture) =>
  CLAWS.map((claw, i) => picture(`sticker ${i}`, icon, { ...along(claw, 6), width: 48, height: 48 }));

function resultFigure({ look, decorations = [] }: Manicure, fur: Color) {
  const nailRoot = node('nails', {}, ...CLAWS.map((claw, i) => clawPicture(`nail ${i}`, pic('claw-round'), claw)));
  // The raised paw is turned by 160, which would leave the stickers nearly upside down. Another
  // 180 makes 340, only 20 short of upright.
  const decorateArrNode = stickers(pic('star')).map(sticker => ({
    ...sticker,
    props: { ...sticker.props, angle: 180 },
  }));
  const starNode = node('stars', hidden, sparkles({ x: 120, y: 170, width: 380, height: 160 }));
  // The mask's edge and the counter share the height −250; moving just one would open a gap or let
  // the figure overlap the table.
  return node(
    'result',
    hidden,
    part(ResultRole, {
      nailRoot,
      decorateArrNode,
      starNode,
      nailTypeSpriteFrame: pics('claw-short', 'claw-round', 'claw-almond'),
      decorate0SpriteFrame: decorations,
      decorate2SpriteFrame: decorations,
    }),
    aboveTable(
      -250,
      friend('glad customer', { ...look, feels: 'love' }, { x: -190, y: -560, size: 790 }),
      // leans, so that the sleeve hides her own arm beside it
      node(
        'raised paw',
        { x: 140, y: 0, angle: 160, scale: 0.82 },
        picture('paw', pawPicture(fur)),
        picture('sleeve', sleevePicture(look.color, true), { anchorY: 0 }),
        nailRoot,
        ...decorateArrNode,
      ),
    ),
    counter({ y: -250, depth: 220 }),
    starNode,
  );
}

/** The scene of a nail level: the fields that all of them have, the nodes of the others, and all that it shows. */
export function manicure(staging: Manicure) {
  const { levelID, room, look, mat, dirt, decorations = [], mould } = staging;
  const fur = staging.fur ?? animals[look.animal].fur;
  // With a mould the claws are painted while still long, so the layer and the paint under it both
  // need the long outline.
  const paintedShape = mould ? 'ragged' : 'short';
  // A patch begins 40 behind the claw's root: a length of 84 reaches 44 past it, and 120 reaches
  // 80.
  const patches = [[DIRTY_PATCH], clawPatches(mould ? 120 : 84)] as const;
  const tips = mould
    ? NAIL_COLORS.map((color, i) => picture(`tip ${i}`, 'salon-polish-tip', { color, ...hidden }))
    : [picture('tip', 'salon-polish-tip')];
  // The index ties a tool to its layer, its patches and its `area`; `wipeStep` finds tool and area
  // by these names.
  const items = [
    tool('tool 0', {}, picture('sponge', 'salon-sponge')),
    tool('tool 1', { ...BRUSH, opacity: 0, ...hidden }, ...tips, picture('handle', 'salon-polish-brush')),
  ];
  // Painting is wiping too: the bare claws are the layer, and the coloured ones wait beneath. Both
  // have the same shape and frame, so they line up exactly.
  const daubs = [
    wipeLayer('dirt', picture('smear', dirtPicture(...dirt), PAW_SIZE), {
      outline: outlineOf(patches[0]),
      offsetNode: items[0]!,
      sheds: crumbs(...dirt),
    }),
    wipeLayer(
      'bare claws',
      picture('claws', clawsPicture(paintedShape, BARE_NAIL), PAW_SIZE),
      { outline: outlineOf(patches[1]), offsetNode: items[1]!, sheds: glints() },
      hidden,
    ),
  ];
  const paint = picture('paint', clawsPicture(paintedShape), hidden);
  const overgrown = picture('overgrown claws', clawsPicture('ragged', BARE_NAIL));
  const customer = friend('customer', { ...look, feels: 'blush' }, { x: -150, y: -195, size: 500 });
  const rubbingNailsRoot = filingStage(!!mould);
  // One hidden set of five stickers for each decoration, named after its icon and placed like the
  // paw.
  const describeIcon = node('decorations', PAW, ...decorations.map(icon => node(icon.name, hidden, ...stickers(icon))));
  // From back to front: the mould lies behind the fur, the paint directly under the bare layer,
  // and the dirt over all claws. Overgrown claws are left out with a mould, where the bare layer
  // is long itself.
  const paw = node(
    'paw',
    PAW,
    groundShadow(0, -150, 420),
    ...(mould ? [mould] : []),
    picture('fur', pawPicture(fur)),
    picture('sleeve', sleevePicture(look.color), { anchorY: 0 }),
    picture('short claws', clawsPicture('short', BARE_NAIL)),
    paint,
    daubs[1]!,
    ...(mould ? [] : [overgrown]),
    daubs[0]!,
    ...patches.map((each, i) => node(`area ${i}`, placeOver(each))),
  );
  const table = shape('mat', { x: PAW.x, y: -185, width: 640, height: 300 }, { fill: mat, line: white, radius: 60 });
  const gameNode = node(
    'salon',
    {},
    aboveTable(0, customer),
    counter({ y: 0, depth: 510 }),
    table,
    paw,
    rubbingNailsRoot,
    describeIcon,
  );
  const swatches = NAIL_COLORS.map(color => picture('swatch', 'claw-almond', { color, scale: 0.75, y: -12 }));
  const colorSelectRoot = picker('colour', '选个颜色', swatches);
  const decorationPicker = picker(
    'decoration',
    '选个装饰',
    decorations.map(icon => picture('sample', icon, square(0, 0, 90))),
  );
  const resultNode = resultFigure(staging, fur);
  const middleSteps = mould ? pics('nail-polish', 'salon-file') : pics('salon-file', 'nail-polish');
  // Three icons, or four with decorations, in the order of play. The guide hand first points at
  // the paw.
  const front = salonFront([pic('salon-sponge'), ...middleSteps, ...decorations.slice(0, 1)], PAW);
  // With a mould this is the same node as `paint`, so such a level needs no separate field for it.
  const colorNails = mould ? paint : overgrown;
  const own = { levelID, daubs, items, customer, rubbingNailsRoot, colorNails, colorSelectRoot, describeIcon };
  return {
    fields: { ...front.fields, ...own, daubOffset: [TIP, TIP], gameNode, resultNode },
    paint,
    decorationPicker,
    things: [
      room,
      toolTouchNode(),
      gameNode,
      colorSelectRoot,
      decorationPicker,
      ...items,
      resultNode,
      ...front.nodes,
      rightMark({ x: 170, y: -340 }),
    ],
  };
}

/**
 * Holds 0.2 s longer than the animation lasts, so that the last claw gets finished.
 */
export const fileClaws = () => [until(shown('hold button')), ...hold('hold button', FILING_SECONDS + 0.2)];
