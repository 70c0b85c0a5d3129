/*
 * Plays a snowball that comes down a slope towards a rabbit, with a narrow groove in the ground
 * between them. The ball touching the rabbit's body loses the game and brings on the dazed figure.
 * If the time runs out first, the ball is frozen and turned into a snowman. The ground, the groove
 * and the forbidden areas are all derived from the one outline in `SURFACE`, so a change there
 * moves them together.
 */
import { pencilSign } from '#drawing';
import { type Node, needs, node, Prefab, part, particles, pic } from '#engine';
import { rightMark } from '#level';
import {
  backWall,
  groundUnder,
  lands,
  noDrawZone,
  noPencilSign,
  PhysicsContact,
  parseCorners,
  restingOn,
  terrain,
} from '#lines';
import { Body, CircleCollider } from '#physics';
import { Friend, type FriendLook } from '#puppet';
import { ink, paint, painting, snow, white } from '#scenery';
import { stroke, wait } from '#solving';
import { banArea, FallingLines, fallingLevel, noLinesAbove, Tag } from './kit/FallingLines';
import { aftermath, bystander, dazed } from './kit/figures';

/** A wall that merely stands on the snow is pushed over; one that is planted in the groove holds. */
export class vantu_kel_level_396 extends FallingLines {
  rabbit = needs(Friend);
  snowball = needs(Body);
  snowman!: Node;

  override start() {
    const { gameBase, drawLine } = this;
    drawLine.onFirstDrawEnd = () => this.rabbit.feel('afraid');
    drawLine.onBreakObjBeginContact = (_contact, own, other) => {
      // The tags let only the snowball count as a hit; a drawn line that drops on the rabbit does
      // no harm.
      if (!gameBase.isGame || own.tag !== Tag.hero || other.tag !== Tag.missile) return;
      drawLine.killCharacter(own.node);
      other.node.active = false;
      this.loseAndRestart('墙没扎根，一推就倒。');
    };
    drawLine.onTimeEnd = () => {
      if (!gameBase.isGame) return;
      this.win();
      const { snowball, snowman } = this;
      // The ball must stand still before the face is set, since a ball that rolled on would carry
      // its child face round with it. The face takes the opposite angle: at 130 degrees it gets
      // -130 and so looks upright.
      snowball.kind = 'static';
      // its carrot makes a friend
      Object.assign(snowman, { active: true, angle: -snowball.node.angle });
      this.rabbit.hold(null);
      this.rabbit.cheer();
    };
  }
}

const { arc, bothSides, curve, disc, dome, merged, outlined, oval, polygon } = paint;
const FLOOR = -310;
/**
 * The groove is 66 px wide at the top, 50 at the bottom and 160 deep. The ball has a radius of 85,
 * so over the 33 px of half the opening it sinks by less than 7 px and cannot drop in.
 */
const SURFACE = `-420,190 -300,-60 -200,-230 -110,${FLOOR} 0,${FLOOR} 8,-470 58,-470 66,${FLOOR} 360,${FLOOR}`;
const RADIUS = 85;
/** What falls from higher up stops the snowball, however it was drawn. */
const SKY = 100;
const stand = { x: 270, y: FLOOR, size: 300 };
const look: FriendLook = { animal: 'rabbit', wears: 'winterCoat', holds: pic('carrot'), feels: 'yum', looks: 'left' };
/**
 * `body` takes the contacts and is what the game can kill, while `rabbit` is the puppet inside it
 * that shows the feelings.
 */
const { body, figure: rabbit } = bystander('rabbit', look, stand, Tag.hero, part(PhysicsContact));
const snowman = node(
  'snowman',
  { active: false },
  painting('face', {}, [
    bothSides(disc(28, 26, 17, ink)),
    curve(ink, 7, arc(0, 0, 42, 40, 215, 325)),
    outlined(polygon('#FF8A3D', -8, 14, 74, -4, -8, -14)),
  ]),
);
const snowball = node(
  'snowball',
  restingOn(SURFACE, -350, RADIUS),
  part(Body),
  part(CircleCollider, { radius: RADIUS, tag: Tag.missile, density: 0.06, friction: 0.05 }),
  painting('snow', {}, [
    disc(0, 0, 2 * RADIUS, white),
    curve('#CDE6F7', 14, arc(0, 0, 62, 62, 250, 370)),
    [oval(-30, 30, 26, 18, '#CDE6F7'), oval(18, 44, 16, 12, '#CDE6F7'), oval(-10, -14, 18, 14, '#CDE6F7')],
    curve(ink, 6, arc(0, 0, RADIUS, RADIUS, 0, 360)),
  ]),
  snowman,
);
const ground = groundUnder(SURFACE);
/**
 * Nothing may be drawn right of x 130 between the floor and `SKY`, so a wall has to stand before
 * the rabbit and not around it.
 */
const zone = noDrawZone(
  'rabbit zone',
  parseCorners(`130,${FLOOR} 130,${SKY} 600,${SKY} 600,${FLOOR}`),
  noPencilSign({ x: 165, y: 65, scale: 0.8 }),
);
/**
 * The area follows the outline of the ground, so the groove itself stays open for drawing.
 */
const ban = banArea(ground);
const sky = noLinesAbove(SKY, 210);
const flurry = new Prefab(
  particles(
    'flurry',
    'dust',
    {},
    { amount: 40, speed: 500, spread: 180, size: 50, startColor: white, endColor: '#FFFFFF00', removesNode: true },
  ),
);

export default fallingLevel(
  vantu_kel_level_396,
  '别让雪球撞到小兔子。',
  {
    rabbit,
    snowball,
    snowman,
    game: { lineBreakObjs: [body], dynamicObjs: [snowball], polyNodes: [zone, ban, sky], bombEff: flurry },
    watchAt: { x: 305, y: 320 },
  },
  snow({ variant: 0, time: 'dawn', horizon: -230 }),
  backWall(`-10,${FLOOR} 80,${FLOOR} 80,-480 -10,-480`, lands.ramparts),
  zone,
  sky,
  pencilSign({ x: 10, y: -60 }),
  terrain(ground, lands.glacier, 1),
  ban,
  body,
  snowball,
  aftermath(body, dazed(look, stand, merged(dome(0, -10, 400, 220, white), dome(0, 460, 190, 90, white)))),
  rightMark({ x: -130, y: 220 }),
);

/**
 * The line runs down the middle of the groove at x 33 and ends at y -440, which plants 130 px of
 * it below the floor.
 */
export const solve = [stroke([33, -60], [33, -440]), wait(5)];
/**
 * This line lies level in the air, far above the groove, and drops without being planted.
 */
export const wrong = [stroke([-140, 20], [100, 20]), wait(4)];
