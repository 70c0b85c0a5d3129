/*
 * Runs a drag puzzle that puts six fallen pieces back into a poster. The pieces are built at their
 * finished places, each with a small outline, and start() then shifts them away and makes them
 * draggable. Letting one go asks firstFit() whether a loose piece lies where it belongs; place()
 * takes that pair out of the shared `loose` map and glides the piece home. Once the map is empty,
 * pour() decides the win, lets the stream grow out of the jug and then finishes the level.
 */
import {
  audio,
  burst,
  label,
  linear,
  type Node,
  needs,
  node,
  type Picture,
  pic,
  picture,
  point,
  type Sound,
  sound,
  tween,
} from '#engine';
import { boxesMeet, type Drag, draggable, liesIn, squash } from '#gestures';
import { ClassicLevel, level, rightMark } from '#level';
import { Friend, friend } from '#puppet';
import {
  coral,
  desert,
  glow,
  groundShadow,
  ink,
  paint,
  painting,
  sky,
  square,
  sun,
  water,
  white,
  wood,
} from '#scenery';
import { drag, wait } from '#solving';

/** How far each piece has fallen from its place. */
const OFFSETS = [
  { x: -200, y: -460 },
  { x: -280, y: -300 },
  { x: -100, y: -400 },
  { x: 100, y: -300 },
  { x: -250, y: -320 },
  { x: 340, y: -200 },
];

/** Everything has fallen out of the lemonade poster in the desert; once it is whole again, the jug really pours. */
export class vantu_kel_level_16 extends ClassicLevel {
  node1!: Node;
  node2!: Node;
  node3!: Node;
  node4!: Node;
  node5!: Node;
  node6!: Node;
  node1Action!: Node;
  node2Action!: Node;
  node3Action!: Node;
  node4Action!: Node;
  node5Action!: Node;
  node6Action!: Node;
  water!: Node;
  titleLabel!: Node;
  daoshuiSound!: Sound;
  guest = needs(Friend);
  protected override winTimes = { start: 0.5, before: 0.2, after: 2, front: false };
  /** The pieces that are not placed yet, with their outlines. */
  private readonly loose = new Map<Drag, Node>();

  override start() {
    const pieces = [this.node1, this.node2, this.node3, this.node4, this.node5, this.node6];
    const outlines = [
      this.node1Action,
      this.node2Action,
      this.node3Action,
      this.node4Action,
      this.node5Action,
      this.node6Action,
    ];
    for (const [i, piece] of pieces.entries()) {
      // Pieces are declared where they belong, so the shift is applied once, here. The sun goes
      // from (262, 270) to (62, -190) while its outline stays at (262, 270). Pieces, outlines and
      // OFFSETS are matched by index.
      piece.position = point.add(piece.position, OFFSETS[i]!);
      const rules = {
        // Searches all loose pieces, not just the one let go. `hit` may assert a result because it
        // relies on `fits` having found a pair.
        fits: () => !!this.firstFit(),
        hit: () => this.place(this.firstFit()!),
        miss: () => this.guest.refuse(),
        again: true,
        home: 0.1,
        easing: linear,
      };
      // Keyed by the drag handle rather than the node, because place() needs the handle for stop()
      // and glideTo().
      this.loose.set(draggable(this, piece, rules), outlines[i]!);
    }
  }

  /** The last piece need only touch its outline; the others must cover theirs. */
  private firstFit() {
    // The outline comes first in liesIn: its 10 px box must lie inside the piece. The 140 px sun
    // may therefore be about 65 px off on either axis and still count.
    return [...this.loose].find(([{ node }, outline]) =>
      node === this.node6 ? boxesMeet(node, outline) : liesIn(outline, node),
    );
  }

  private place([piece, outline]: [Drag, Node]) {
    // Taken out before the glide starts, so a later release cannot find this pair again.
    this.loose.delete(piece);
    piece.stop();
    this.onBtnSound();
    this.guest.feel('amazed', 0.7);
    piece.glideTo(outline.position, 0.2, () => {
      squash(piece.node);
      burst(this.node, 'stars', outline.position, { amount: 6 });
    });
    // Does not wait for the 0.2 s glide, so the stream starts while the last piece is still
    // moving.
    if (this.loose.size === 0) this.pour();
  }

  private pour() {
    // The win is decided as soon as the poster is whole; gameRight follows only after the stream
    // has grown for 0.3 s.
    this.decideWin();
    Object.assign(this.water, { active: true, scale: 0.1 });
    tween(this.water)
      .to(0.3, { scale: 1 })
      .call(() => {
        audio.effect(this.daoshuiSound);
        tween(this.titleLabel).to(0.3, { opacity: 255 });
        this.guest.feel('yum').poseHands('holdglass').walkTo({ x: -120 });
        this.gameRight();
      });
  }
}

/** The judged box of an outline is tiny, so that a piece that lies half on it covers it. */
function piece(name: string, shows: Picture, x: number, y: number, size: number) {
  return {
    thing: picture(name, shows, square(x, y, size)),
    outline: node(`${name} outline`, square(x, y, 10)),
    trace: picture(`${name} trace`, shows, { ...square(x, y, size), color: '#000000', opacity: 50 }),
  };
}
/**
 * The order is a contract: it must match OFFSETS and node1 to node6, and the sixth entry is the
 * one that gets the easier touch test in firstFit().
 */
const pieces = [
  piece('sun', pic('sun-with-face'), 262, 270, 140),
  piece('jug', pic('poster-jug'), 0, 120, 170),
  piece('lemon', pic('lemon'), 270, -10, 115),
  piece('parasol', pic('summer-parasol'), -200, 100, 180),
  piece('glass', pic('lemonade-glass'), 142, -12, 150),
  piece('strawberry', pic('strawberry'), -85, -25, 115),
] as const;
const [a, b, c, d, e, f] = pieces;

const { arc, at, block, bothSides, curve, disc, dome, line, outlined, oval, polygon, row } = paint;
const SAND = '#FBE3B0';
const cloud = [oval(0, 0, 130, 40, white), disc(-14, 18, 54, white), disc(24, 14, 40, white)];
const sailingBoat = [
  polygon(white, 0, 6, 0, 76, 44, 6),
  polygon(sun, -6, 6, -6, 56, -34, 6),
  dome(2, 0, 84, -20, coral),
];
const poster = painting('poster', {}, [
  outlined(bothSides(block(200, -150, 34, 60, wood, 6)), block(0, -104, 704, 514, coral, 16)),
  block(0, -88, 672, 482, sky),
  block(0, 30, 672, 110, water),
  row(6, 112, (x, i) => line('#FFFFFF99', 5, x - 20, 80 + (i % 2) * 30, x + 20, 80 + (i % 2) * 30)),
  row(12, 56, x => oval(x, 44, 56, 30, white)),
  block(0, -88, 672, 130, SAND),
  at(-250, 240, cloud),
  at(130, 345, cloud, 0.7),
  at(255, 122, sailingBoat, 0.8),
  polygon(white, -150, -88, 336, -88, 336, -10, -110, -10),
  row(6, 74, x => at(105 + x, -88, polygon('#FFB9AD', -36, 0, 0, 0, 20, 78, -12, 78))),
  outlined([-330, 330].map(x => disc(x, 390, 22, white))),
]);
const CACTUS = '#A9CF8A';
const cactus = [
  paint.shade(130),
  line(CACTUS, 26, -44, 120, -44, 74, 0, 64),
  line(CACTUS, 26, 44, 150, 44, 104, 0, 94),
  paint.arch(0, 0, 46, 190, CACTUS),
  line(paint.darker(CACTUS), 4, 0, 20, 0, 165),
];
const cacti = painting('cacti', {}, [at(320, -490, cactus), at(-440, -260, cactus, 0.8)]);
/**
 * Starts at the painting's origin and bends down to about (61, -103). With the painting at (76,
 * 111) the stream ends near (137, 8), over the glass, and scaling makes it grow from the spout.
 */
const stream = arc(0, -120, 62, 120, 90, 8);
const pouring = painting('pouring', { x: 76, y: 111, active: false }, [
  curve(ink, 24, stream),
  curve('#FFDF5E', 14, stream),
]);
const titleLabel = label(
  'slogan',
  '为夏天干杯！',
  { x: -85, y: 305, width: 460, height: 156, color: coral, opacity: 0 },
  { size: 62, wraps: true, outline: { color: white, width: 8 } },
);
const guest = friend(
  'guest',
  { animal: 'hippo', wears: 'beachShirt', feels: 'sweat', hands: 'fan' },
  { x: -275, y: -495, size: 240 },
);

export default level(
  vantu_kel_level_16,
  '把画拼完整。',
  {
    node1: a.thing,
    node2: b.thing,
    node3: c.thing,
    node4: d.thing,
    node5: e.thing,
    node6: f.thing,
    node1Action: a.outline,
    node2Action: b.outline,
    node3Action: c.outline,
    node4Action: d.outline,
    node5Action: e.outline,
    node6Action: f.outline,
    water: pouring,
    titleLabel,
    guest,
    daoshuiSound: sound('pour'),
  },
  desert({ variant: 2, bare: true, sunless: true, horizon: -60 }),
  groundShadow(0, -150, 620),
  cacti,
  poster,
  ...pieces.flatMap(({ trace, outline }) => [trace, outline]),
  titleLabel,
  guest,
  pouring,
  ...pieces.flatMap(({ thing }) => [glow(thing), thing]),
  rightMark({ x: 150, y: -310 }),
);

/**
 * The 0.3 s pause outlasts the 0.2 s glide, so each piece has settled before the next drag.
 */
export const solve = pieces.map(({ thing, outline }) => [drag(thing.name, { to: outline.name }), wait(0.3)]);
