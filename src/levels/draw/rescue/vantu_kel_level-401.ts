/*
 * Throws a water balloon along a fixed arc that ends at the baker, so the player has to turn it
 * onto the thief with a line. The first finished line launches the bomb and hides the dotted aim.
 * From then on either a direct hit ends the level through land, or the time runs out and
 * burstByItself judges by distance. Both ways finish in explode, which removes the balloon and
 * plays the splash. THROW feeds the launch as well as the dots, so they agree in direction and
 * speed.
 */
import { type Node, needs, node, part, pic, point, sound } from '#engine';
import { rightMark } from '#level';
import { backWall, groundUnder, lands, PhysicsContact, terrain } from '#lines';
import { Body, CircleCollider, type Collider } from '#physics';
import type { FriendLook } from '#puppet';
import { coral, ink, meadow, paint, painting, white, wood } from '#scenery';
import { stroke, wait } from '#solving';
import { EffectComponent } from './kit/EffectComponent';
import { banArea, FallingLines, fallingLevel, Tag } from './kit/FallingLines';
import { aftermath, bystander, soaked } from './kit/figures';
import { splash, waterBalloon } from './kit/props';

/**
 * Start velocity in px/s, to the left and up.
 */
const THROW = { x: -150, y: 550 };
/** How far the balloon splashes when it bursts by itself, in px. */
const SPLASH_REACH = 300;
/**
 * Places in roles and in isWet. The level has to pass the baker first and the thief second, or win
 * and loss change sides.
 */
const [HERO, VILLAIN] = [0, 1];

/** The baker's water balloon is meant for the cake thief, but the spring is too strong. */
export class vantu_kel_level_401 extends FallingLines {
  effCom = needs(EffectComponent);
  bomb = needs(Body);
  roles!: Node[];
  aim!: Node;

  override start() {
    const { gameBase, drawLine } = this;
    drawLine.onFirstDrawEnd = () => {
      this.bomb.velocity = THROW;
      this.aim.active = false;
    };
    drawLine.onBreakObjBeginContact = (_contact, own, other) =>
      gameBase.isGame && own.tag === Tag.missile && this.land(other);
    drawLine.onTimeEnd = () => gameBase.isGame && this.burstByItself();
  }

  private land({ tag, node }: Collider) {
    // Ground and lines touch the balloon too; it bounces on and the level stays open.
    if (tag !== Tag.hero && tag !== Tag.target) return;
    tag === Tag.hero ? this.lose() : this.win();
    this.drawLine.killCharacter(node);
    this.explode();
  }

  private burstByItself() {
    const { roles, bomb } = this;
    // Measured before explode, while the balloon is still active. The distance runs from node to
    // node, not from the edges of the figures.
    const isWet = roles.map(role => point.distance(role.toWorld(), bomb.node.toWorld()) < SPLASH_REACH);
    this.explode();
    for (const [i, role] of roles.entries()) if (isWet[i]) this.drawLine.killCharacter(role);
    // The thief counts first, even if the baker is wet as well. They stand 245 apart, so a balloon
    // between them at x -100 can reach both, and that is a win.
    if (isWet[VILLAIN]) return this.win();
    // A wet baker is to blame for the loss. If nobody is wet, the dry thief is shown as the
    // reason.
    const blamed = isWet[HERO] ? HERO : VILLAIN;
    this.lose(roles[blamed], blamed);
  }

  private explode() {
    this.bomb.node.active = false;
    this.effCom.playEffect(0, this.bomb.node);
    this.drawLine.playBombSound();
  }
}

const { block, disc, line, outlined, times } = paint;
const FLOOR = -350;
const START = { x: 285, y: FLOOR + 120 };
/**
 * The notch between x -135 and -75 is 130 deep. A line put into it stands upright as a wall
 * between the two figures.
 */
const ground = groundUnder(`-360,${FLOOR} -135,${FLOOR} -128,-480 -82,-480 -75,${FLOOR} 360,${FLOOR}`);

/**
 * Returns the body first and its soaked figure second. roles takes only the first, while the scene
 * needs both.
 */
const role = (name: string, look: FriendLook, x: number, tag: number, feels: FriendLook['feels']) => {
  const stand = { x, y: FLOOR, size: 270 };
  const { body } = bystander(name, look, stand, tag);
  return [body, aftermath(body, soaked(look, stand, feels))] as const;
};
const hero = role('baker', { animal: 'cat', wears: 'baker', feels: 'cross', reacts: true }, -225, Tag.hero, 'cry');
const villain = role(
  'thief',
  { animal: 'raccoon', wears: 'waistcoat', holds: pic('shortcake'), feels: 'chew' },
  20,
  Tag.target,
  'surprise',
);
const bomb = node(
  'balloon',
  START,
  part(Body),
  part(CircleCollider, { radius: 46, tag: Tag.missile, density: 0.05 }),
  part(PhysicsContact),
  painting('skin', {}, waterBalloon(48, coral)),
);
const spring = painting('spring', { x: START.x, y: FLOOR }, [
  line(ink, 7, -24, 10, 24, 20, -24, 30, 24, 40, -24, 50),
  outlined(block(0, 0, 110, 14, wood, 5), block(0, 48, 100, 14, wood, 5)),
]);
const aim = painting(
  'aim',
  START,
  times(18, i => {
    // The dots follow a throw with a fall of 350 px/s², half of which is the 175 below. That
    // number is written by hand here, so a change of gravity has to be repeated. The first dot, at
    // 0.2 s, is at (-30, 103) from the start; the last, at 2.58 s, at about (-387, 254).
    const seconds = 0.2 + i * 0.14;
    const [x, y] = [THROW.x * seconds, THROW.y * seconds - 175 * seconds ** 2];
    return [disc(x, y, 16, ink), disc(x, y, 9, white)];
  }),
);
const effCom = part(EffectComponent, { effects: [splash] });
const ban = banArea(ground);

export default fallingLevel(
  vantu_kel_level_401,
  '让水气球砸中偷吃的浣熊。',
  {
    effCom,
    bomb,
    aim,
    roles: [hero[0], villain[0]],
    game: {
      lineBreakObjs: [bomb],
      dynamicObjs: [bomb],
      resultTime: 6,
      polyNodes: [ban],
      bombEff: splash,
      bombSound: sound('splash'),
    },
    watchAt: { x: 305, y: 320 },
  },
  effCom,
  meadow({ variant: 1, bare: true }),
  backWall(`-140,${FLOOR} -70,${FLOOR} -70,-490 -140,-490`, lands.woods),
  spring,
  // the ground's usual tag would be the villain's
  terrain(ground, lands.woods, 1, Tag.fixture),
  ban,
  aim,
  ...hero,
  ...villain,
  bomb,
  rightMark({ x: 150, y: 150 }),
);

/**
 * The wall stands in the notch at x -105. The free arc gets there after 2.6 s at about y 17, far
 * below the wall's top, so the balloon is stopped on the thief's side.
 */
export const solve = [stroke([-105, 280], [-105, -450]), wait(4)];
export const wrong = [stroke([120, -320], [200, -320]), wait(3)];
