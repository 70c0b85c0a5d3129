/*
 * Saves an astronaut from a falling saucer, which the player ties to a star with a line. When a
 * line is finished, onDrawEndCallBack tries to tie it to the star and to the saucer with a hinge
 * each. A line tied to both carries the saucer; an untied one falls, as bodyType is 'dynamic'. The
 * group name of a thing is its key in HOLDS and also the name by which a tied line ignores it in
 * collisions, so the names have to match.
 */
import { type Box, box, type Node, needs, node, part, point, type Touch, tween } from '#engine';
import { rightMark, sayWhy } from '#level';
import { groundUnder, lands, Man, parseCorners, terrain } from '#lines';
import { Body, CircleCollider, Hinge, PolygonCollider, StrokeCollider } from '#physics';
import type { FriendLook } from '#puppet';
import { coral, ink, leaf, lilac, outerSpace, paint, painting, sun, white } from '#scenery';
import { stroke, wait } from '#solving';
import { aftermath, bystander, dazed } from './kit/figures';
import { ManRescue, manLevel } from './kit/ManRescue';

/** The saucer's tow rope has snapped. Lines fall here too, unless they are tied to the star or hang on it. */
export class vantu_kel_level_53 extends ManRescue {
  beam!: Node;
  peg = needs(Body);

  override onDrawEndCallBack(touch: Touch) {
    super.onDrawEndCallBack(touch);
    // super comes first, because the line just drawn is looked up as the last of this.lines.
    const line = this.lines.at(-1)!.node;
    // The filter does the tying as it goes: tie adds the hinge and answers whether there is one.
    const tied = [this.peg, this.stone].filter(thing => this.tie(line, thing));
    const collider = line.get(StrokeCollider);
    // A tied line runs right across the thing, and colliding with it would work against the hinge.
    // Things it isn't tied to still collide, so it can lie on the star or carry the saucer.
    if (collider) collider.ignores = tied.map(({ node }) => node.group);
  }

  protected override hit() {
    super.hit();
    // With fewer than two points there was no real line, so the hint about untied lines is left
    // out.
    if (this.drawPoints.length > 1) sayWhy(this.imgWrong, '没系住的线也会掉。');
  }

  /** Ties a line to a thing that it runs across, and tells whether it does. */
  private tie(line: Node, { node }: Body) {
    const area = HOLDS[node.group]!;
    // The drawn points are moved into the thing's own space, so the area follows it when it turns.
    // Only points are tested: a stretch that crosses the area without a point inside doesn't tie.
    const knots = this.drawPoints.filter(at => box.holds(area, node.fromWorld(at)));
    if (!knots.length) return false;
    const middle = node.toWorld(box.centre(area));
    // Of the points inside, the one nearest the middle of the area becomes the knot; of two
    // equally near, the later one. The hinge takes it in the line's own space.
    const knot = knots.reduce((a, b) => (point.distance(a, middle) < point.distance(b, middle) ? a : b));
    line.addComponent(Hinge, { at: line.fromWorld(knot), to: node.get(Body) });
    return true;
  }

  protected celebrate() {
    // The beam is drawn downwards from its own origin, so it takes the saucer's place first and
    // fades in afterwards.
    this.beam.position = this.stone.node.position;
    tween(this.beam).to(0.3, { opacity: 130 });
    this.figure.cheer();
  }
}

/** By group: where a line can be tied to a thing. Below the saucer it only carries. */
const HOLDS: Record<string, Box> = {
  star: { x: -52, y: -52, width: 104, height: 104 },
  saucer: { x: -130, y: 0, width: 260, height: 120 },
};
const { arc, block, curve, disc, dome, line, outlined, oval, polygon, row, star } = paint;
const FLOOR = -450;
const stand = { x: 0, y: FLOOR, size: 330 };
const helmet = () =>
  painting('helmet', { zIndex: 1 }, [
    disc(0, 0, 330, '#CFF1FB22'),
    curve('#E8F8FF', 12, arc(0, 0, 165, 165, 0, 360)),
    curve(white, 14, arc(0, 0, 136, 136, 110, 150)),
  ]);
/**
 * A function, so that the standing and the dazed dog each get a helmet node of their own instead
 * of sharing one.
 */
const look = (): FriendLook => ({ animal: 'dog', wears: 'spacesuit', feels: 'sweat', carries: { face: helmet() } });
const { body: man, figure } = bystander('man', look(), stand, 1, part(Man));

/** An end of the snapped rope, which hangs from y 0. */
const frayed = [
  line(ink, 20, 0, 0, 4, -34),
  [-12, 2, 16].map(x => line(ink, 12, 4, -30, x, -52)),
  line('#D9A066', 10, 0, 0, 4, -34),
  [-12, 2, 16].map(x => line('#D9A066', 4, 4, -30, x, -50)),
];
/**
 * The rope end is painted hanging down and turned by 172 degrees, so here it sticks up from the
 * cockpit.
 */
const stone = node(
  'saucer',
  { y: 80, group: 'saucer' },
  part(Body),
  part(PolygonCollider, { points: parseCorners('-125,0 -45,72 45,72 125,0 70,-38 -70,-38'), density: 0.1, tag: 3 }),
  painting('rope end', { y: 80, angle: 172 }, frayed),
  painting('cockpit', {}, outlined(dome(0, 8, 130, 76, '#CFF1FB'))),
  painting('pilot', { y: 44 }, [outlined(oval(0, 0, 56, 52, leaf)), paint.bothSides(oval(12, 2, 13, 20, ink))]),
  painting('hull', {}, [
    outlined(oval(0, -22, 130, 40, '#8D74BD'), oval(0, -2, 256, 56, lilac)),
    row(5, 44, x => disc(x, -4, 17, sun)),
  ]),
);
/**
 * Static, so it can bear the weight of whatever is tied to it or hung over it.
 */
const peg = node(
  'peg',
  { y: 340, group: 'star' },
  part(Body, { kind: 'static' }),
  part(CircleCollider, { radius: 32, friction: 1 }),
  painting('star', {}, outlined(star(0, 0, 104, sun))),
  painting('rope end', {}, [disc(0, 0, 34, ink), frayed, disc(0, 0, 16, white)]),
);
const beam = painting('beam', { opacity: 0 }, polygon('#FFF3A8', -60, -20, 60, -20, 230, -700, -230, -700));
const hull = [
  paint.bothSides(polygon(coral, 40, 120, 96, 30, 96, 0, 40, 40)),
  oval(0, 165, 130, 310, '#F4F1FA'),
  dome(0, 262, 100, 66, coral),
  disc(0, 190, 66, '#9FD3EE'),
];
const rocket = painting('rocket', { x: -255, y: FLOOR - 8, angle: 6 }, paint.edged(hull));
const flag = painting(
  'flag',
  { x: 270, y: FLOOR - 10 },
  paint.edged(block(0, 0, 10, 190, white), polygon(coral, 5, 188, 85, 160, 5, 130)),
);

export default manLevel(
  vantu_kel_level_53,
  '拯救宇航员。',
  { man, figure, stone, peg, beam, bodyType: 'dynamic' },
  outerSpace({ variant: 1, horizon: -700 }),
  beam,
  rocket,
  flag,
  terrain(groundUnder(`-360,${FLOOR} 360,${FLOOR}`), lands.moon, 1),
  peg,
  man,
  stone,
  aftermath(man, dazed(look(), { ...stand, x: -230 }, false, stand.x)),
  rightMark({ x: 240, y: -130 }),
);

/**
 * The point at y 335 lies in the star's area, 288 to 392, and the one at y 120 in the saucer's, 80
 * to 200, so both ends are tied.
 */
export const solve = [stroke([0, 335], [0, 120]), wait(5)];
/**
 * Passes at y 0, below the saucer's area, so it is tied to nothing and falls.
 */
export const wrong = [stroke([-150, 0], [150, 0]), wait(2)];
