import { type Color, node, part, picture, sound } from '#engine';
import { rightMark } from '#level';
import { PhysicsContact, parseCorners } from '#lines';
import { Body, PolygonCollider, StrokeCollider } from '#physics';
import { type FriendLook, friend } from '#puppet';
import { bathroom, blue, breathing, ink, paint, painting, water, white } from '#scenery';
import { stroke, wait } from '#solving';
import { FallingLines, fallingLevel, noLinesBelow, Tag } from './kit/FallingLines';
import { aftermath, bystander, floorAt, soaked } from './kit/figures';
import { splash } from './kit/props';

/**
 * The line is water, and the monster is only a piglet that has played outside. A stripe stays where it falls, but a
 * round drop rolls down the slide.
 */
export class vantu_kel_level_399 extends FallingLines {
  start() {
    const { gameBase, drawLine } = this;
    drawLine.onDrawStartCallBack = () => gameBase.onClickSound();
    drawLine.onTimeEnd = () => gameBase.isGame && this.lose();
    drawLine.onBreakObjBeginContact = (_contact, own, other) => {
      if (!gameBase.isGame) return;
      drawLine.killCharacter(own.node);
      drawLine.playBombSound();
      other.node.active = false;
      if (own.tag === Tag.hero) this.lose(null, 1);
      if (own.tag === Tag.target) this.win();
    };
  }
}

const FLOOR = -440;
const MONSTER = -170;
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
  { animal: 'pig', wears: 'dungarees', does: 'dance', feels: 'laugh' },
  { x: MONSTER, y: FLOOR, size: 300 },
);
const stand = { x: 195, y: FLOOR, size: 360 };
const look: FriendLook = {
  animal: 'cat',
  fur: '#C9CED6',
  wears: 'bathrobe',
  looks: 'left',
  feels: 'afraid',
  reacts: true,
};
const { body: cat } = bystander('cat', look, stand, Tag.hero, part(PhysicsContact));
const prints = paint.times(5, i => paint.oval(-60 * i - 120, -30 - (i % 2) * 26, 40, 18, '#A8775A'));
/** So rough that nothing slides. */
const plank = (name: string, corners: string, color: Color) => {
  const points = parseCorners(corners);
  return node(
    name,
    {},
    part(Body, { kind: 'static' }),
    part(StrokeCollider, { points, width: 26, friction: 1.6, tag: Tag.fixture }),
    painting('board', {}, [
      paint.curve(ink, 32, points),
      paint.curve(color, 20, points),
      paint.curve(paint.lighter(color, 0.6), 5, points),
    ]),
  );
};
const planks = [plank('shelf', '-900,112 -135,112', white), plank('slide', '-130,-114 240,160', blue)];
const post = painting('post', { x: 215, y: FLOOR }, paint.edged(paint.block(0, 0, 24, 570, blue)));
const ban = noLinesBelow(200);

export default fallingLevel(
  vantu_kel_level_399,
  '给泥巴怪冲个澡。',
  {
    game: { lineBreakObjs: [monster, cat], polyNodes: [ban], bombEff: splash, bombSound: sound('splash') },
    pen: { lineColor: water, lineWidth: 22 },
    watchAt: { x: 305, y: 330 },
  },
  bathroom({ variant: 2 }),
  floorAt(FLOOR, { tag: Tag.fixture }),
  painting('mud stains', { x: MONSTER, y: FLOOR }, [prints, paint.oval(0, 0, 330, 50, '#A8775A')]),
  ban,
  post,
  ...planks,
  monster,
  cat,
  aftermath(monster, piglet),
  aftermath(cat, soaked(look, stand, 'angry')),
  rightMark({ x: MONSTER, y: 220 }),
);

export const solve = [stroke([60, 321], [100, 298], [100, 252], [60, 229], [20, 252], [20, 298], [60, 321]), wait(4)];
export const wrong = [stroke([-250, 240], [-90, 240]), wait(6)];
