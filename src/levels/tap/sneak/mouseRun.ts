/*
 * Builds a complete level from a short description of its watcher, scenery and covers. The nodes
 * are made once and shared: HideAndSeek gets them as the pieces of its game, and the level places
 * the same nodes in drawing order. The script gets the guide, the torch and the watcher's other
 * faces, which it switches as the game goes on. Two lists of moves, for winning and for being
 * caught, serve any level built here.
 */
import { type Color, label, type NodeSpec, node, type Picture, part, picture, Sprite, shape } from '#engine';
import { HideAndSeek, type HideAndSeekConfig } from '#hiding';
import { level, levelBase, rightMark, vantu_kel_level_template, wrongMark } from '#level';
import { type Animal, friend, headPicture } from '#puppet';
import { coral, cream, guideHand, ink, paint, painting, square, sun, WINDOW, white } from '#scenery';
import { field, lift, press, repeatUntil, shown, until } from '#solving';
import type { Sneaking } from './Sneaking';

/** The wall that the watcher hides behind reaches from here up to y 0. */
export const WALL_FOOT = -330;
/** Two tiles' width, so that the tiles also fill a wide window. Patterns must repeat every 750 px. */
export const SPAN = 1500;

interface Run {
  title: string;
  /**
   * The values in itemInfo are obstacle ids, so each of them needs a picture in obstacles.
   */
  config: HideAndSeekConfig;
  /**
   * Gives the faces, and the fur colour of the paws that hold the torch.
   */
  watcher: Animal;
  place: NodeSpec;
  /**
   * Drawn on both tiles, so it has to repeat every 750 px.
   */
  wall: paint.Art;
  floor: Color;
  /** By obstacle id. */
  obstacles: Record<number, Picture>;
}

const { arch, block, bothSides, darker, disc, outlined, oval, row } = paint;

/**
 * The spots come every 250 px, three to each 750 px, so they coincide where the two tiles overlap.
 */
const ground = (color: Color) => [
  block(0, -WINDOW.height / 2, SPAN, WINDOW.height / 2 + WALL_FOOT, color),
  block(0, WALL_FOOT - 10, SPAN, 10, darker(color, 0.2)),
  row(6, 250, x => [oval(x, -480, 70, 12, darker(color)), oval(x + 90, -390, 44, 9, darker(color))]),
];

/** The mouse's home, drawn so that it stands beside the mouse when the marker has passed. */
const mouseHole = () =>
  node(
    'end',
    { x: 450, y: WALL_FOOT },
    painting('hole', { x: 190 }, [
      outlined(arch(0, 0, 230, 280, coral), arch(0, 0, 180, 254, '#FFE9A8'), oval(0, -34, 200, 44, '#8FD14F')),
      outlined(disc(0, 282, 44, sun)),
    ]),
    friend('child', { animal: 'mouse', wears: 'pyjamas', does: 'wave', looks: 'left' }, { x: 200, size: 170 }),
  );

/** A whole level in which the mouse sneaks past a watcher. */
export function mouseRun(script: typeof Sneaking, { title, config, watcher, place, wall, floor, obstacles }: Run) {
  const face = headPicture(watcher, 'sly');
  const cat = picture('watcher', face, square(0, 200, 420));
  const light = picture('beam', 'watcher-beam', { y: -50, anchorY: 1, active: false });
  // Each tile is 1500 px wide and centred on its x, so together they reach from -750 to 1500.
  const bgs = [0, 750].map((x, i) => painting(`tile ${i}`, { x }, [wall, ground(floor)]));
  const shade = picture('shade', 'cover-shade', { anchorY: 1, y: 4 });
  // A hidden pattern for the covers: its Sprite starts without a picture, and itemFrames holds the
  // pictures by id.
  const obstacle = node('obstacle', { y: -356, anchorY: 0, active: false }, part(Sprite), shade);
  const mouse = friend(
    'mouse',
    {
      animal: 'mouse',
      wears: 'stripedJumper',
      carries: { paw: picture('cheese', 'cheese-wedge', square(30, 40, 200)) },
    },
    { y: -440, size: 250 },
  );
  const endNode = mouseHole();
  const game = part(HideAndSeek, {
    bgs,
    cat,
    catFrames: { [config.catID]: face },
    light,
    itemFrames: obstacles,
    itemCloneNode: obstacle,
    mouse,
    endNode,
  });
  // Carries only the game part. The pieces stay outside it, so the level can put the wall between
  // the watcher and the mouse.
  const playArea = node('play area', WINDOW, game);
  const guide = guideHand('guide', { x: 190, y: -350 });
  // Starts hidden; the script shows it whenever the beam is active.
  const torch = painting('torch', { y: -44, active: false }, [
    outlined(bothSides(disc(68, 20, 76, watcher.fur)), disc(0, 0, 116, coral), disc(0, -6, 82, '#FFF6B0')),
    paint.star(0, -6, 62, white, 4),
  ]);
  const cross = wrongMark({ x: 170, y: -240 });
  // The script reports a caught mouse through this base, which is given the cross to show.
  const base = levelBase(vantu_kel_level_template, { wrongNode: cross });
  const faces = { gloating: headPicture(watcher, 'laugh'), baffled: headPicture(watcher, 'dizzy') };
  // Later nodes cover earlier ones: the watcher comes before the tiles, so the wall hides whatever
  // part of it is below the top edge.
  return level(
    script,
    title,
    { gameBase: base, hideandseek: playArea, config, guide, torch, ...faces },
    base,
    place,
    playArea,
    node('hideout', { y: -50 }, cat),
    ...bgs,
    endNode,
    light,
    torch,
    node('obstacles', {}, obstacle),
    mouse,
    shape(
      'how to',
      { y: 384, width: 420, height: 60 },
      { fill: cream, line: ink, lineWidth: 4, radius: 30 },
      label('how to words', '按住屏幕就停下', {}, { size: 32 }),
    ),
    guide,
    cross,
    rightMark({ x: -210, y: -200 }),
  );
}

/** Holds behind the next cover whenever the watcher rises. */
export const sneakHome = () => [
  repeatUntil(shown('right mark'), until(field('shouldHide')), press([0, -150]), until(field('isCoastClear')), lift()),
];

/** Stands still in the open. */
export const standInTheOpen = () => [press([0, -150]), until(shown('wrong mark')), lift()];
