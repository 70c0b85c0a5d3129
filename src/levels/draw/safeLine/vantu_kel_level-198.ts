import { audio, burst, type Color, needs, node, part, pic, picture, point, Sprite, sound } from '#engine';
import { rightMark } from '#level';
import { LINE_TAG, lineLevel, PhysicsContact } from '#lines';
import { Body, BoxCollider, CircleCollider, type Collider, type Contact } from '#physics';
import { Friend, friend } from '#puppet';
import {
  blue,
  breathing,
  coral,
  groundShadow,
  ink,
  leaf,
  lilac,
  paint,
  painting,
  park,
  pink,
  sun,
  swaying,
  white,
} from '#scenery';
import { stroke, wait } from '#solving';
import { LineRule, Tag } from './kit/LineRule';
import { hazard } from './kit/props';

/** Seconds, after each bump. */
const SULKS = 0.8;

/** The wind's push on the balloon, in px/s². */
const WIND = 90;

/** The wind takes the birthday balloon away under any flat lid; a slanted one holds it in its tipped box. */
export class vantu_kel_level_198 extends LineRule {
  child = needs(Friend);
  face = needs(Sprite);
  protected readonly onTime = 'win';
  /** It has bumped into a line. */
  private isBlocked = false;

  override update(seconds: number) {
    super.update(seconds);
    const { heroBody } = this;
    if (heroBody.kind === 'static') return;
    heroBody.velocity = point.add(heroBody.velocity, { x: WIND * seconds, y: 0 });
  }

  override onFirstDrawEnd() {
    this.child.feel('afraid');
  }

  override onBreakObjBeginContact(contact: Contact, own: Collider, other: Collider) {
    super.onBreakObjBeginContact(contact, own, other);
    const isLid = own.tag === Tag.hero && other.tag === LINE_TAG;
    if (!isLid || !this.isGame) return;
    this.isBlocked = true;
    audio.effect(sound('boing'));
    this.face.picture = pic('balloon-cross');
    this.child.act('jump', 0.4);
    this.after(SULKS, () => {
      if (this.isGame) this.face.picture = pic('balloon-eager');
    });
  }

  protected celebrate() {
    this.face.picture = pic('balloon-glad');
    // it only wanted to see something
    this.child.feel('happy').hold(pic('framed-picture'));
    burst(this.node, 'confetti', this.hero.position);
  }

  protected override mishap() {
    this.advice ??= this.isBlocked ? '风把它从旁边吹跑了。' : '线拉不住它，得挡住它。';
    this.face.picture = pic('balloon-glad');
    this.child.feel('cry').act('wave');
  }
}

/** The middle of its bottom, and its tilt to the right in degrees. */
const BOX = { x: -250, y: -345, width: 236, height: 300, tilt: 45 };
const { block, disc, row, bothSides, at, oval, outlined } = paint;
const side = BOX.width / 2;
/** The lower one lies too low to help a lid. */
const sides = [
  [-side, BOX.height],
  [side, 84],
] as const;
const inBox = (x: number, y: number) => point.add(BOX, point.turned({ x, y }, -BOX.tilt));
const giftBox = painting('gift box', { x: BOX.x, y: BOX.y, angle: -BOX.tilt }, [
  paint.polygon('#D5EAF8', -side, 0, side, 0, side, 120, -side, BOX.height - 10),
  paint.times(3, i => row(3, 56, x => disc(x - i * 28, 110 + i * 44, 16, white))),
  outlined(
    sides.map(([x, height]) => block(x, 0, 26, height, blue, 8)),
    block(0, 0, BOX.width + 26, 84, blue, 10),
  ),
  outlined(block(0, 0, 44, 84, sun), bothSides(at(0, 48, oval(44, 0, 84, 44, sun), 1, 18)), disc(0, 48, 36, sun)),
]);
const walls = sides.map(([x, height]) =>
  node(
    'wall',
    { ...inBox(x, height / 2), width: 26, height, angle: -BOX.tilt },
    part(Body, { kind: 'static' }),
    part(BoxCollider, { friction: 0, tag: Tag.harmless }),
  ),
);

const face = picture('face', 'balloon-eager', { width: 200, height: 300, anchorY: 2 / 3 }, swaying(5));
const hero = node(
  'balloon',
  inBox(0, 190),
  part(Body, { gravityScale: -0.7, turns: false }),
  part(CircleCollider, { radius: 92, friction: 1.5, bounce: 0.3, tag: Tag.hero }),
  part(PhysicsContact),
  face,
);
const child = friend(
  'child',
  { animal: 'koala', wears: 'dungarees', hat: 'party', feels: 'sweat', reacts: true },
  { x: 215, y: -430, size: 350 },
);
const curl = (y: number, length: number) =>
  paint.curve(white, 7, [{ x: 92, y }, { x: 92 + length, y }, ...paint.arc(92 + length, y + 14, 14, 14, -90, 150)]);
const wind = painting(
  'wind',
  { x: -290, y: 95 },
  [
    paint.merged([
      disc(-40, 0, 90, white),
      disc(10, 14, 120, white),
      disc(58, -6, 80, white),
      disc(5, -22, 100, white),
    ]),
    [14, 56].map(x => paint.curve(ink, 5, paint.arc(x, 16, 10, 9, 20, 160))),
    [-2, 66].map(x => disc(x, -8, 26, pink)),
    disc(40, -14, 15, ink),
    curl(6, 70),
    curl(-24, 34),
  ],
  breathing(1.2),
);
const present = (x: number, y: number, size: number, color: Color) =>
  paint.edged(block(x, y, size, size * 0.8, paint.lighter(color), 8), block(x, y, 20, size * 0.8, white));
const presents = painting('presents', { y: -300 }, [
  present(-330, 0, 150, leaf),
  present(-320, 120, 110, pink),
  present(345, 0, 130, lilac),
  present(-25, -130, 110, coral),
]);

export default lineLevel(
  vantu_kel_level_198,
  '留住要飞走的气球。',
  { hero, face, child, lineBreakObjs: [hero], dynamicObjs: [hero], friction: 0 },
  park({ variant: 6, bare: true }),
  groundShadow(-165, -430, 400),
  wind,
  presents,
  giftBox,
  ...walls,
  hazard({ y: 360, width: 3000, height: 100 }),
  hazard({ x: 460, width: 100, height: 3000 }),
  child,
  hero,
  rightMark({ x: 60, y: 190 }),
);

export const solve = [stroke([-110, 20], [90, -190]), wait(5)];
export const wrong = [stroke([-130, 90], [150, 90]), wait(5)];
