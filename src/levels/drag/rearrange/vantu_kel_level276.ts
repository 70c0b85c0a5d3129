import { box, burst, clamp, type Node, node, pic, picture, tween } from '#engine';
import { type DragRules, distanceBetween, draggable, listen, onTap, squash } from '#gestures';
import { level, NO_ANSWER, rightMark, StandingMarkLevel, sayWhy } from '#level';
import { Friend, friend } from '#puppet';
import {
  breathing,
  coral,
  farm,
  ink,
  paint,
  painting,
  pink,
  remark,
  shadowed,
  speakUp,
  standingAt,
  water,
  white,
} from '#scenery';
import { drag, tap } from '#solving';

/** One of the sheep is a wolf, and meat gives it away. */
export class vantu_kel_level276 extends StandingMarkLevel {
  sheepRoot!: Node;
  targetNode1!: Node;
  waterSheep!: Node;
  targetSheep!: Node;
  wolf!: Node;
  grass1!: Node;
  grass2!: Node;
  rock!: Node;
  pork!: Node;
  excuse!: Node;
  /** What the true sheep say. */
  denial!: Node;
  protected override rightStay = 0.5;
  /** The meat is where no nose reaches. */
  private isFarOff = false;

  /** Plain boxes, because a wrong mark may still hang on the meat. */
  private get isEating() {
    return box.overlap(this.pork.plainBox(), this.targetNode1.plainBox());
  }

  onLoad() {
    for (const sheep of this.sheepRoot.children) this.click_event2(sheep);
    for (const herb of [this.grass1, this.grass2]) {
      this.click_event(herb, { returned: () => sayWhy(herb, '谢谢！这个我们都爱吃。') });
    }
    this.click_event(this.rock, { returned: () => sayWhy(this.rock, '石头？来点香的！') });
    this.click_event(this.pork, {
      move: () => {
        this.waterSheep.active = this.isEating;
        this.targetSheep.active = !this.isEating;
        this.isFarOff = distanceBetween(this.pork, this.targetNode1) > 300;
      },
      fits: () => this.isEating,
      hit: () => this.unmask(),
      returned: () => sayWhy(this.pork, this.isFarOff ? '这么远，谁闻得到？' : '凑到它鼻子底下才行！'),
    });
  }

  click_event(item: Node, rules: DragRules = {}) {
    draggable(this, item, { miss: () => this.after(0.1, () => this.only1 && this.onBtn(item)), ...rules });
  }

  click_event2(sheep: Node) {
    const bleat = () => {
      squash(sheep);
      if (sheep === this.targetSheep) speakUp(this.excuse);
      else {
        // never over the wolf
        Object.assign(this.denial, { x: clamp(sheep.x, -230, 5), y: Math.min(sheep.y + 170, 340) });
        speakUp(this.denial);
      }
    };
    const beWrong = () => {
      this.onBtn(sheep);
      bleat();
    };
    onTap(this, sheep, beWrong, { on: 'lift', hearsCancel: false });
    // a pull at the wool isn't judged
    listen(this, sheep, { cancel: () => this.only1 && bleat() });
  }

  /** The wrong mark hangs on the node and travels with it. */
  onBtn(thing: Node, code?: number | string) {
    if (Number(code) !== NO_ANSWER) this.playWrongAction(thing);
  }

  private unmask() {
    this.decideWin();
    this.wolf.active = true;
    this.pork.active = this.targetSheep.active = this.waterSheep.active = false;
    burst(this.node, 'smoke', this.targetNode1.position, { startColor: white, spread: 180, speed: 320, lasts: 0.7 });
    for (const sheep of this.sheepRoot.children) sheep.child('fright')!.active = true;
    tween(this.wolf).repeat(3, hop =>
      hop
        .by(0.15, { y: 50 })
        .by(0.15, { y: -50 })
        .call(() => this.clickMusic()),
    );
    this.after(1, () => {
      this.playRightAction();
      this.leaveFlock();
    });
  }

  /** He follows the smell to the front, and the sheep close their ranks behind him. */
  private leaveFlock() {
    for (const left of [this.rock, this.grass2]) tween(left).to(0.3, { scale: 0 });
    this.wolf.get(Friend)!.walkTo({ x: 185, y: -475 }, undefined, 0.7);
    const last = this.sheepRoot.children.at(-1)!;
    tween(last).jump(0.5, { x: SPOT.x - last.x, y: SPOT.y - last.y }, 60);
  }
}

const { arc, at, block, bothSides, curve, disc, inked, merged, mirrored, outlined, oval, peak, times } = paint;
const WOOL = '#FFFDF6';
const SKIN = '#F3CFAE';
const WOLF = '#8A93A3';
const SPOT = { x: 235, y: 20 };

const legs = outlined([-52, -22, 26, 56].map(x => block(x, -92, 20, 60, '#6B5546', 8)));
const fleece = inked(
  merged(
    oval(0, 0, 150, 100, WOOL),
    times(10, i => disc(68 * Math.cos(i * 0.628), 40 * Math.sin(i * 0.628), 58, WOOL)),
  ),
);
const onHead = (...art: paint.Art[]) => at(-52, 14, art);
const head = onHead(
  outlined(bothSides(at(48, 16, oval(0, 0, 44, 22, SKIN), 1, -20)), oval(0, 0, 84, 94, SKIN)),
  inked(merged(disc(-22, 44, 36, WOOL), disc(0, 52, 40, WOOL), disc(22, 44, 36, WOOL))),
  oval(0, -13, 18, 11, pink),
);
const calmFace = onHead(bothSides(disc(18, 6, 12, ink)), curve(ink, 4, arc(0, -22, 12, 9, 200, 340)));
const scaredFace = onHead(
  bothSides([outlined(disc(19, 8, 32, white)), disc(19, 8, 9, ink)]),
  oval(0, -29, 26, 26, ink),
  outlined(oval(52, 58, 16, 26, water)),
);
const greedyFace = onHead(
  bothSides([outlined(disc(20, 12, 32, '#FFE066')), oval(20, 12, 8, 20, ink)]),
  outlined(oval(0, -36, 74, 56, '#B5473C')),
  oval(0, -52, 36, 20, coral),
  [-21, -7, 7, 21].map(x => peak(x, -14, 14, -18, white)),
  bothSides(outlined(oval(34, -70, 16, 42, water))),
);
const tail = (angle: number) => at(78, -22, outlined(oval(16, 0, 62, 28, WOLF)), 1, angle);
const wolfEars = onHead(bothSides(outlined(at(28, 44, peak(0, 0, 36, 56, WOLF), 1, -18))));
const shadow = at(0, -90, paint.shade(200));

function sheep(name: string, x: number, y: number, looks: 'left' | 'right', giveaway: paint.Art = false) {
  const turned = (...art: paint.Art[]) => (looks === 'left' ? art : mirrored(art));
  return node(
    name,
    { x, y, width: 200, height: 180 },
    painting('body', {}, turned(shadow, giveaway, legs, fleece, head, calmFace), breathing(2 + Math.abs(x + y) / 500)),
    painting('fright', { active: false }, turned(scaredFace)),
  );
}

const targetSheep = sheep('odd sheep', SPOT.x, SPOT.y, 'left', at(-16, 0, tail(-35)));
const sheepRoot = node(
  'flock',
  {},
  sheep('sheep 1', -130, 195, 'right'),
  sheep('sheep 2', 105, 205, 'left'),
  sheep('sheep 3', -245, 15, 'right'),
  sheep('sheep 4', -10, 5, 'left'),
  targetSheep,
  sheep('sheep 5', -140, -175, 'left'),
  sheep('sheep 6', 75, -185, 'left'),
);
const waterSheep = painting(
  'drooling sheep',
  { ...SPOT, active: false },
  at(0, 8, [shadow, tail(35), legs, fleece, wolfEars, head, greedyFace], 1.12),
  breathing(0.3),
);
// Meat fits on the whole sheep and on the grass before and below its nose, but not on its neighbours.
const targetNode1 = node('spot', { x: SPOT.x - 10, y: SPOT.y - 10, width: 170, height: 120 });
const wolf = friend(
  'wolf',
  { animal: 'wolf', wears: 'wool', holds: pic('meat-on-bone'), feels: 'yum', looks: 'left' },
  { x: SPOT.x - 30, y: SPOT.y - 95, size: 420, active: false },
);
const excuse = remark('excuse', '尾巴而已！你有证据吗？', { x: SPOT.x - 50, y: 195, width: 330, height: 120 }, 'below');
const denial = remark('denial', '不是我！我只吃草。', { width: 250, height: 120 }, 'below');

const grass1 = picture('herb', 'herb', standingAt(-270, -465, 140));
const rock = picture('rock', 'rock', standingAt(90, -465, 140));
const pork = picture('meat', 'meat-on-bone', standingAt(-90, -465, 140));
const grass2 = picture('clover', 'four-leaf-clover', standingAt(270, -465, 140));

export default level(
  vantu_kel_level276,
  '把混进羊群的家伙引出来。',
  { sheepRoot, targetNode1, waterSheep, targetSheep, wolf, grass1, grass2, rock, pork, excuse, denial },
  farm({ variant: 1, horizon: 190, bare: true }),
  ...[sheepRoot, targetNode1, waterSheep, wolf],
  ...[grass1, rock, grass2].flatMap(shadowed),
  ...shadowed(pork),
  excuse,
  denial,
  rightMark({ x: -90, y: -400 }),
);

export const solve = [drag('meat', { to: 'spot' })];
export const wrong = [tap('sheep 4'), drag('herb', { to: 'spot' })];
