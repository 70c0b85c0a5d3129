import {
  audio,
  backOut,
  burst,
  type Color,
  type Node,
  needs,
  node,
  part,
  pic,
  picture,
  Sprite,
  sound,
  tween,
} from '#engine';
import { rightMark } from '#level';
import { LINE_TAG, lineLevel, PhysicsContact } from '#lines';
import { Body, CircleCollider, type Collider, type Contact } from '#physics';
import { Friend, friend } from '#puppet';
import { blue, groundShadow, leaf, lilac, paint, painting, papered, pink, square, sun, swaying, white } from '#scenery';
import { type Exceptions, stroke, wait } from '#solving';
import { LineRule, Tag } from './kit/LineRule';
import { hazard, soapBubbles, solid, suds } from './kit/props';

/** In px/s: it bumps its head against the lid and tries again. */
const BUMP = 230;
/** Seconds, after each bump. */
const SULKS = 0.8;

/** The birthday balloon is about to rise out of its box. */
export class vantu_kel_level_198 extends LineRule {
  child = needs(Friend);
  face = needs(Sprite);
  view!: Node;
  protected readonly onTime = 'win';

  override onFirstDrawEnd() {
    this.child.feel('afraid');
  }

  override onBreakObjBeginContact(contact: Contact, own: Collider, other: Collider) {
    super.onBreakObjBeginContact(contact, own, other);
    const isLid = own.tag === Tag.hero && other.tag === LINE_TAG;
    if (!isLid || !this.isGame) return;
    this.heroBody.velocity = { x: 0, y: -BUMP };
    audio.effect(sound('boing'));
    tween(other.node).jump(0.3, { x: 0, y: 0 }, 26);
    this.face.picture = pic('balloon-cross');
    this.child.act('jump', 0.4);
    this.after(SULKS, () => {
      if (this.isGame) this.face.picture = pic('balloon-eager');
    });
  }

  protected celebrate() {
    this.face.picture = pic('balloon-glad');
    this.child.feel('happy').poseHands('spread');
    tween(this.view).to(0.4, { scale: 1 }, backOut);
    burst(this.node, 'confetti', this.hero.position);
  }

  protected override mishap() {
    this.face.picture = pic('balloon-glad');
    this.child.feel('cry').act('wave');
  }
}

const BOX = { x: 90, y: -420, width: 300, height: 380 };
const { block, disc, row, bothSides, at, oval, outlined } = paint;
const side = BOX.width / 2;
const giftBox = painting('gift box', { x: BOX.x, y: BOX.y }, [
  block(0, 0, BOX.width, BOX.height - 10, '#D5EAF8'),
  paint.times(5, i => row(4 + (i % 2), 56, x => disc(x, 110 + i * 56, 16, white))),
  outlined(bothSides(block(side, 0, 26, BOX.height, blue, 8)), block(0, 0, BOX.width + 26, 84, blue, 10)),
  outlined(block(0, 0, 44, 84, sun), bothSides(at(0, 48, oval(44, 0, 84, 44, sun), 1, 18)), disc(0, 48, 36, sun)),
]);
const walls = [-side, side].map(x =>
  solid('wall', { x: BOX.x + x, y: BOX.y + BOX.height / 2, width: 26, height: BOX.height }),
);

const face = picture('face', 'balloon-eager', { width: 200, height: 300, anchorY: 2 / 3 }, swaying(5));
const hero = node(
  'balloon',
  { x: BOX.x, y: -165 },
  part(Body, { gravityScale: -0.7, turns: false }),
  part(CircleCollider, { radius: 92, friction: 1.5, bounce: 0.3, tag: Tag.hero }),
  part(PhysicsContact),
  face,
);
const child = friend(
  'child',
  { animal: 'koala', wears: 'dungarees', hat: 'party', feels: 'sweat', reacts: true },
  { x: -225, y: -430, size: 400 },
);
const present = (x: number, y: number, size: number, color: Color) =>
  paint.edged(block(x, y, size, size * 0.8, paint.lighter(color), 8), block(x, y, 20, size * 0.8, white));
const presents = painting('presents', { y: -300 }, [
  present(335, 0, 150, leaf),
  present(325, 120, 110, pink),
  present(-345, 0, 130, lilac),
]);
/** Something to look at for the balloon, which has to stay. */
const view = picture('view', 'framed-picture', { ...square(-122, -268, 176), scale: 0 });
const bubbles = soapBubbles({ x: -110, y: 150 }, { x: 295, y: 130 });

export default lineLevel(
  vantu_kel_level_198,
  '留住要飞走的气球。',
  { hero, face, child, view, lineBreakObjs: [hero, ...bubbles], dynamicObjs: [hero], bombEff: suds },
  papered({ variant: 1, tone: 'butter' }),
  presents,
  groundShadow(BOX.x, BOX.y, 400),
  giftBox,
  ...walls,
  hazard({ y: 560, width: 3000, height: 100 }),
  child,
  hero,
  ...bubbles,
  view,
  rightMark({ x: 90, y: 220 }),
);

export const exceptions: Exceptions = { shortDragWins: 'A dash right above the balloon holds it.' };
export const solve = [stroke([-80, -20], [260, -20]), wait(5)];
export const wrong = [stroke([-60, -20], [-60, 60]), wait(4)];
