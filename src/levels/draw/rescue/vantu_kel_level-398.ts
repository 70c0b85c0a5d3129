/*
 * Lets the player wake a sleeping bat with a falling line that must not touch either of two owls.
 * The nodes are built once at module level and handed to fallingLevel together with the class.
 * start hooks into drawLine: a contact with the box or an owl goes to knock, and the end of the
 * time settles what is still open. A hit on the box only sets isDie, so an owl touched afterwards
 * still loses the level before flyOff can run.
 */
import { pencilSign } from '#drawing';
import {
  audio,
  bus,
  ClipPlayer,
  clip,
  evenly,
  type Node,
  node,
  part,
  picture,
  point,
  type Sound,
  smooth,
  sound,
  track,
} from '#engine';
import { rightMark } from '#level';
import { PhysicsContact, parseCorners } from '#lines';
import { Body, BoxCollider, type Collider, StrokeCollider } from '#physics';
import { type FriendLook, friend } from '#puppet';
import { breathing, forest, groundShadow, ink, paint, painting, remark, speakUp } from '#scenery';
import { stroke, wait } from '#solving';
import { FallingLines, fallingLevel, noLinesBelow, Tag } from './kit/FallingLines';
import { aftermath, bystander, floorAt } from './kit/figures';

/** The bat is late for its night shift. What lies flat slides down the branches to the owls; an upright line fits through. */
export class vantu_kel_level_398 extends FallingLines {
  border!: Node;
  /** What the bat says when it is woken. */
  yawn!: Node;
  winSound?: Sound;
  /**
   * True once something has struck the box. The bat is awake from then on, but the win waits for
   * the end of the time.
   */
  isDie = false;

  override start() {
    const { gameBase, drawLine } = this;
    // its words stay above the owls' faces
    gameBase.wrongNode.position = { x: 0, y: 280 };
    drawLine.onBreakObjBeginContact = (_contact, own, other) => gameBase.isGame && this.knock(own, other);
    drawLine.onTimeEnd = () =>
      gameBase.isGame && (this.isDie ? this.flyOff() : this.lose(null, undefined, '卡在树枝上了，蝙蝠没听见。'));
  }

  /**
   * `own` is the box or an owl, `other` is what struck it. The node goes inactive first, so the
   * sleeping figure is gone before its woken counterpart has to be seen.
   */
  private knock(own: Collider, other: Collider) {
    own.node.active = false;
    if (own.tag === Tag.hero) {
      this.drawLine.playBombEff(own.node);
      this.lose(null, undefined, '谁啊？大半夜的！');
    } else if (own.tag === Tag.target) {
      // border holds the same crate with the bat awake in it, so it has to appear in the same step
      // in which the box vanishes.
      this.isDie = this.border.active = true;
      this.drawLine.playBombSound();
      speakUp(this.yawn);
    }
    // A loose line is destroyed with its first hit, so it can't fall on and strike a second thing.
    if (other.tag === Tag.loose) other.node.destroy();
  }

  /**
   * The clip moves border/bat and needs the ClipPlayer on the level's own node. The music is told
   * to stop before the looping winSound starts, so that the two don't play over each other.
   */
  private flyOff() {
    this.win();
    this.node.get(ClipPlayer)!.play();
    bus.emit('stop-music');
    audio.effect(this.winSound, { loop: true, tiedTo: this });
  }
}

const { at, block, bothSides, curve, line, outlined, oval, row } = paint;
const FLOOR = -450;
const PERCH = -270;
const PLANK = '#C98B4F';
const crate = [outlined(block(0, 0, 240, 120, PLANK, 10)), row(3, 60, x => line('#A66F3A', 5, x, 14, x, 106))];

const zzz = (x: number, y: number, size: number) =>
  at(x, y, line('#FFFFFF', 6, -12, 12, 12, 12, -12, -12, 12, -12), size);

const box = node(
  'box',
  { y: FLOOR, width: 250, height: 190, anchorY: 0 },
  part(Body, { kind: 'static' }),
  part(BoxCollider, { tag: Tag.target }),
  part(PhysicsContact),
  picture('sleeper', 'bat-asleep', { y: 160, width: 150, height: 130 }, breathing()),
  painting('crate', {}, [crate, zzz(70, 220, 0.8), zzz(96, 262, 1.1)]),
);
/**
 * Stands on the same spot as the box and paints the same crate, so only the bat seems to change.
 */
const border = node(
  'border',
  { y: FLOOR, active: false },
  node('bat', { y: 190 }, picture('wings', 'bat-awake', { width: 300, height: 140 }, breathing(0.4))),
  painting('crate', {}, crate),
);
/**
 * The first keys, x 0 and y 190, are the place of the bat inside border; with other values it
 * would jump when the flight begins.
 */
const flight = evenly(2.4, { x: [0, -130, 130, 0], y: [190, 430, 560, 700], angle: [0, 15, -15, 0] }, smooth);

/**
 * Side -1 stands at x -215 and looks right, side 1 at x 215 and looks left, so both face the bat.
 * The woken owl shares look and stand with the sleeping one, which keeps clothes, place and size
 * equal.
 */
const owls = [-1, 1].map(side => {
  const stand = { x: side * 215, y: PERCH, size: 260 };
  const look: FriendLook = {
    animal: 'owl',
    wears: 'pyjamas',
    hat: 'nightcap',
    looks: side < 0 ? 'right' : 'left',
    shadow: false,
  };
  const { body } = bystander('owl', { ...look, feels: 'sleep' }, stand, Tag.hero, part(PhysicsContact));
  return { body, woken: aftermath(body, friend('woken owl', { ...look, feels: 'angry', does: 'stomp' }, stand)) };
});
const branch = [
  line(ink, 34, 150, -14, 620, -24),
  line('#A67C5B', 22, 150, -14, 620, -24),
  outlined(oval(320, -36, 56, 28, '#5DB866')),
];
/** Two boughs lean together over the bat and leave a gap. */
const boughs = [-1, 1].map(side => {
  // The inner ends lie at x -43 and 43, 86 apart. Each bough is 26 wide, which leaves about 60 px
  // for a line to pass.
  const points = parseCorners(`${43 * side},40 ${170 * side},-55 ${420 * side},-180`);
  const leaves = [0.12, 0.45, 0.8].map((way, i) => {
    const { x, y } = point.between(points[0]!, points[1]!, way);
    return oval(x, y - 24 - (i % 2) * 4, 50, 26, '#5DB866');
  });
  // Without friction a line that lies across the gap finds no hold on the slopes and slides
  // outwards.
  return node(
    'bough',
    {},
    part(Body, { kind: 'static' }),
    part(StrokeCollider, { points, width: 26, friction: 0, tag: Tag.fixture }),
    painting('wood', {}, [outlined(...leaves), curve(ink, 32, points), curve('#A67C5B', 20, points)]),
  );
});
const ban = noLinesBelow(80);
const protest = remark('protest', '先敲门！', { x: 0, y: -175, width: 210, height: 76 }, 'below');
const yawn = remark('yawn', '再睡五分钟……', { x: 0, y: -125, width: 340, height: 76 }, 'below');

export default fallingLevel(
  vantu_kel_level_398,
  '叫醒蝙蝠，别吵到猫头鹰。',
  {
    border,
    yawn,
    winSound: sound('music-box'),
    game: { lineBreakObjs: [box, ...owls.map(owl => owl.body)], polyNodes: [ban], bombSound: sound('knock') },
    pen: { protest },
    watchAt: { x: 305, y: 330 },
  },
  part(ClipPlayer, { clips: [clip('night shift', { tracks: [track('border/bat', flight)] })] }),
  forest({ variant: 1, time: 'night', bare: true, horizon: -400 }),
  floorAt(FLOOR, { tag: Tag.fixture }),
  ban,
  pencilSign({ y: 200 }),
  painting('branches', { y: PERCH }, bothSides(branch)),
  groundShadow(0, FLOOR, 300),
  ...boughs,
  ...owls.flatMap(({ body, woken }) => [body, woken]),
  box,
  border,
  protest,
  yawn,
  rightMark({ y: -150 }),
);

/**
 * Upright at x 0, in the middle of the gap, and with its lower end at y 120 still above the limit
 * of 80.
 */
export const solve = [stroke([0, 310], [0, 120]), wait(5)];
export const wrong = [stroke([-150, 200], [50, 200]), wait(4)];
