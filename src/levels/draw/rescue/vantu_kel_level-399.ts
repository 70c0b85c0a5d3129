/*
 * Lets the player draw water that has to run down a towelled slope onto a mud monster and must
 * miss the cat. start sets the handlers: a contact of water with the monster wins, one with the
 * cat loses, and running out of time loses too. The towels only watch for water that has come to
 * rest on them and then let the protest speak. The colliders, the towel pictures and the figures
 * are laid out below from a few shared constants, so moving FLOOR or MONSTER moves what belongs to
 * them.
 */
import { pencilSign } from '#drawing';
import { type Node, needs, needsAll, node, type Point, part, picture, point, shape, sound } from '#engine';
import { rightMark } from '#level';
import { PhysicsContact, parseCorners } from '#lines';
import { Body, PolygonCollider, StrokeCollider } from '#physics';
import { Friend, type FriendLook, friend } from '#puppet';
import { bathroom, breathing, ink, paint, painting, pink, remark, speakUp, water, white, wood } from '#scenery';
import { stroke, wait } from '#solving';
import { FallingLines, fallingLevel, noLinesBelow, Tag } from './kit/FallingLines';
import { aftermath, bystander, floorAt, soaked } from './kit/figures';
import { splash } from './kit/props';

/**
 * The line is water, and the monster is only a piglet that has played outside. The towels hold a stripe of water, but a
 * round drop rolls over them.
 */
export class vantu_kel_level_399 extends FallingLines {
  /**
   * Filled from planks, so each board has to carry a PhysicsContact; towelled adds it.
   */
  towels = needsAll(PhysicsContact);
  cat = needs(Friend);
  protest!: Node;

  override start() {
    const { gameBase, drawLine } = this;
    // clear of the faces
    gameBase.wrongNode.position = { x: 75, y: 345 };
    for (const towel of this.towels) {
      towel.onBeginContact = (_contact, _own, { tag, body }) => {
        // At the first touch the water still has its falling speed, so the check waits 0.8 s. By
        // then the level may be over or the water may be rolling on, and in both cases the towel
        // stays silent.
        if (tag === Tag.loose) this.after(0.8, () => gameBase.isGame && isStill(body) && speakUp(this.protest));
      };
    }
    drawLine.onDrawStartCallBack = () => gameBase.onClickSound();
    drawLine.onTimeEnd = () => gameBase.isGame && this.lose(null, undefined, '水没流到它身上。');
    drawLine.onBreakObjBeginContact = (_contact, own, other) => {
      if (!gameBase.isGame) return;
      drawLine.killCharacter(own.node);
      drawLine.playBombSound();
      // The water is spent with its first hit. It goes before the result is given, so it can't
      // touch the other figure as well.
      other.node.active = false;
      if (own.tag === Tag.hero) this.lose(null, 1);
      // The cat's case has been settled by the line above and ends here; only the monster leads on
      // to the win.
      if (own.tag !== Tag.target) return;
      this.win();
      this.cat.feel('surprise');
    };
  }
}

/**
 * Counts as still below 15 px/s. A missing or no longer valid body gives false, so water that is
 * gone by now causes no protest.
 */
const isStill = (water: Body | null) => !!water?.isValid && point.length(water.velocity) < 15;
const FLOOR = -440;
const MONSTER = -170;
/**
 * The corners are relative to a centre 160 above the floor, so -160 is the floor itself. The flat
 * top, at 150, lies at y -130 and runs from x -240 to -100.
 */
const monster = node(
  'monster',
  { x: MONSTER, y: FLOOR + 160 },
  part(Body, { kind: 'static' }),
  part(PolygonCollider, { points: parseCorners('-160,-160 -140,60 -70,150 70,150 140,60 160,-160'), tag: Tag.target }),
  part(PhysicsContact),
  picture('mud', 'mud-monster', { y: -170, width: 360, height: 340, anchorY: 0 }, breathing(1.2)),
);
const piglet = friend(
  'piglet',
  { animal: 'pig', wears: 'dungarees', does: 'cheer', feels: 'laugh' },
  { x: MONSTER, y: FLOOR, size: 300 },
);
const stand = { x: 195, y: FLOOR, size: 360 };
const look: FriendLook = {
  animal: 'cat',
  fur: '#C9CED6',
  wears: 'bathrobe',
  looks: 'left',
  feels: 'afraid',
};
const { body: cat, figure } = bystander('cat', look, stand, Tag.hero, part(PhysicsContact));
const prints = paint.times(5, i => paint.oval(-60 * i - 120, -30 - (i % 2) * 26, 40, 18, '#A8775A'));
const THICK = 26;
/** A board under a towel, which is so rough that nothing slides. */
const towelled = (name: string, corners: string) => {
  const points = parseCorners(corners);
  const [from, to] = points as [Point, Point];
  // Gives the point at a share of the board's length, moved by `up` at right angles to the board.
  // On the level shelf along(0, -16) is (-900, 139); on the slide the offset turns with the slope,
  // so wood and loops keep to the towel.
  const along = (share: number, up: number) =>
    point.add(point.between(from, to, share), point.turned({ x: 0, y: up }, point.angle(point.sub(to, from))));
  // One loop for about each 17 px: the shelf is 768 long and gets 45, the slide is about 460 long
  // and gets 27.
  const loops = Math.round(point.distance(from, to) / 17);
  return node(
    name,
    {},
    part(Body, { kind: 'static' }),
    part(StrokeCollider, { points, width: THICK, friction: 1.6, tag: Tag.fixture }),
    part(PhysicsContact),
    painting('towel', {}, [
      paint.curve(ink, 20, [along(0, -16), along(1, -16)]),
      paint.curve(wood, 10, [along(0, -16), along(1, -16)]),
      paint.curve(ink, THICK + 6, points),
      paint.curve(pink, THICK - 6, points),
      paint.times(loops, i => {
        // Loops sit in the middle of their share and alternate between 5 above and 4 below the
        // centre line. In each run of twelve, numbers 10 and 11 are white, which gives the towel
        // its stripes.
        const { x, y } = along((i + 0.5) / loops, i % 2 ? 5 : -4);
        return paint.disc(x, y, 8, i % 12 > 9 ? white : paint.lighter(pink, 0.5));
      }),
    ]),
  );
};
/**
 * The slide rises 274 over 370, about 37 degrees, so a stripe slips only if the friction of the
 * contact is under about 0.74. A ring needs no slipping: it rolls down to the left end at x -130,
 * above the monster's flat top.
 */
const planks = [towelled('shelf', '-900,155 -132,155'), towelled('slide', '-130,-114 240,160')];
/**
 * Reaches from the floor to y 130, just under the middle of the slide, which is at about y 141
 * there.
 */
const post = painting('post', { x: 215, y: FLOOR }, paint.edged(paint.block(0, 0, 24, 570, wood)));
const METAL = '#B9C6D0';
const shower = painting('shower', { x: 205, y: 330 }, [
  paint.curve(ink, 26, [
    { x: 400, y: 60 },
    { x: 40, y: 60 },
    { x: 0, y: 20 },
  ]),
  paint.curve(METAL, 16, [
    { x: 400, y: 60 },
    { x: 40, y: 60 },
    { x: 0, y: 20 },
  ]),
  paint.outlined(paint.dome(0, -22, 130, 52, METAL)),
  paint.row(5, 22, x => paint.oval(x, -36, 8, 14, water)),
]);
const protest = remark('protest', '毛巾把水喝光了！', { x: 225, y: -10, width: 250, height: 90 }, 'below');
/** Says what the pencil draws here. */
const recipe = shape(
  'recipe',
  { x: -95, y: 300, width: 210, height: 84 },
  { fill: white, line: ink, radius: 26 },
  picture('pencil', 'pencil', { x: -62, width: 56, height: 56 }),
  painting('equals', {}, [paint.line(ink, 7, -14, 8, 12, 8), paint.line(ink, 7, -14, -8, 12, -8)]),
  painting(
    'drop',
    { x: 62, y: -6 },
    paint.outlined(paint.merged([paint.disc(0, 0, 40, water), paint.peak(0, 8, 36, 34, water)])),
  ),
);
const ban = noLinesBelow(200, 100);

export default fallingLevel(
  vantu_kel_level_399,
  '给泥巴怪冲个澡。',
  {
    towels: planks,
    cat: figure,
    protest,
    game: { lineBreakObjs: [monster, cat], polyNodes: [ban], bombEff: splash, bombSound: sound('splash') },
    pen: { lineColor: water, lineWidth: 22 },
    watchAt: { y: 330 },
  },
  bathroom({ variant: 1, tone: 'butter', bare: true }),
  floorAt(FLOOR, { tag: Tag.fixture }),
  ban,
  pencilSign({ x: 80, y: 275, scale: 0.8 }),
  painting('mud stains', { x: MONSTER, y: FLOOR }, [prints, paint.oval(0, 0, 330, 50, '#A8775A')]),
  recipe,
  shower,
  post,
  ...planks,
  monster,
  cat,
  protest,
  aftermath(monster, piglet),
  aftermath(cat, soaked(look, stand, 'angry')),
  rightMark({ x: 5, y: -300 }),
);

/**
 * A closed ring, with the first point repeated at the end. It drops on the slide at x 60, where
 * the board is at about y 27, and rolls left.
 */
export const solve = [stroke([60, 321], [100, 298], [100, 252], [60, 229], [20, 252], [20, 298], [60, 321]), wait(4)];
/**
 * A flat stripe, most of it above the shelf, which ends at x -132. It comes to rest there and the
 * time runs out.
 */
export const wrong = [stroke([-250, 240], [-90, 240]), wait(6)];
