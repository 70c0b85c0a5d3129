/*
 * Has the player match six eyeballs to six sockets by watching where each pupil points. While an
 * eyeball is dragged, aimPupil keeps its pupil turned to its own socket; a hit goes to snap, which
 * seats it for good, and a miss goes to doubt, which marks it if it lies in another's socket.
 * Eyeballs and sockets are paired by index, and matchNum counts the seated ones. The last one
 * settles the win at once, but the photo waits until it has slid into place.
 */
import {
  audio,
  burst,
  type Node,
  node,
  type Point,
  part,
  pics,
  picture,
  point,
  type Sound,
  shape,
  sound,
  tween,
} from '#engine';
import { bounce, distanceBetween, draggable, listen, shake } from '#gestures';
import { level, rightMark, vantu_kel_level_base } from '#level';
import {
  counter,
  FloatEffect,
  ink,
  paint,
  painting,
  papered,
  shadowed,
  sky,
  square,
  veil,
  white,
  wood,
} from '#scenery';
import { drag, type Exceptions, wait } from '#solving';

/**
 * Two sockets of one monster are 2 * 58 = 116 apart, more than twice this, so an eyeball is never
 * near enough to both.
 */
const SNAP = 55;

/** Six loose eyeballs that look alike; but each one stares at its own socket. */
export class vantu_kel_level_160 extends vantu_kel_level_base {
  /** Eyeball i belongs in socket i of `zEyes`. */
  eyes!: Node[];
  zEyes!: Node[];
  /** The photo, and the flash that takes it. */
  result!: Node;
  transform!: Node;
  eyeResetSound!: Sound;
  kaca!: Sound;
  /** The monsters. */
  zombi!: Node[];
  /** How far a pupil moves from the middle of its eyeball. */
  private radius = 20;
  private matchNum = 0;
  private zombiOriginPos: Point[] = [];

  override start() {
    this.initGame();
  }

  initGame() {
    for (const [i, eye] of this.eyes.entries()) {
      this.aimPupil(i);
      listen(this, eye, { start: () => this.onClickSound() });
      const move = () => {
        this.aimPupil(i);
        // The question mark belongs to the place where the eyeball was dropped, so the next move
        // clears it.
        eye.child('doubt')!.active = false;
      };
      draggable(this, eye, {
        target: this.zEyes[i],
        within: SNAP,
        early: true,
        home: false,
        move,
        hit: () => this.snap(i),
        miss: () => this.doubt(eye),
      });
    }
    // The resting places are noted before any tap can start a bounce.
    this.zombiOriginPos = this.zombi.map(monster => monster.position);
    for (const [i, monster] of this.zombi.entries()) listen(this, monster, { end: () => this.jiggle(i) });
  }

  showWinAction() {
    audio.effect(this.kaca);
    // The photo is switched on while the flash is fully white, so its arrival isn't seen.
    // gameRight follows after 0.2 + 0.2 + 0.5 = 0.9 seconds.
    tween(this.transform)
      .to(0.2, { opacity: 255 })
      .call(() => void (this.result.active = true))
      .to(0.2, { opacity: 0 })
      .wait(0.5)
      .call(() => this.gameRight());
  }

  private pupil(i: number) {
    // The path repeats the node names given where the eyeballs are built; rename them together.
    return this.eyes[i]!.find(`sp/e${i + 1}/ez`)!;
  }

  private aimPupil(i: number) {
    // World positions are compared because eyeballs and sockets have different parents.
    const way = point.sub(this.zEyes[i]!.toWorld(), this.eyes[i]!.toWorld());
    // The pupil goes towards the socket by at most radius. A socket (30, 40) away is at distance
    // 50, so the pupil sits at (12, 16); one (6, 8) away puts it at (6, 8), so it centres itself
    // as the eyeball closes in.
    this.pupil(i).position = point.times(point.unit(way), Math.min(point.length(way), this.radius));
  }

  /** An eyeball left in another's socket would look as if it fitted. */
  private doubt(eye: Node) {
    const socket = this.zEyes.find(each => distanceBetween(eye, each) < SNAP);
    if (!socket) return;
    eye.child('doubt')!.active = true;
    shake(socket.parent!);
  }

  private snap(i: number) {
    const [eye, socket] = [this.eyes[i]!, this.zEyes[i]!];
    // Counted at the snap and not after the slide, so exactly one eyeball is the last even when
    // two slides overlap.
    const isLast = ++this.matchNum === this.zEyes.length;
    if (isLast) this.decideWin();
    // This drops the level's listeners, so a seated eyeball can't be dragged out again.
    eye.off({ target: this });
    eye.child('sp')!.get(FloatEffect)!.stop();
    // inside its socket the eye jiggles with the monster
    eye.moveTo(socket, { stay: true });
    audio.effect(this.eyeResetSound);
    // No move will aim the pupil any more, so it is brought to the middle to look straight ahead.
    tween(this.pupil(i)).to(0.5, { x: 0, y: 0 });
    tween(eye)
      .to(0.5, { x: 0, y: 0 })
      .call(() => {
        this.grinIfWhole(socket.parent!);
        if (isLast) this.showWinAction();
      });
  }

  private grinIfWhole(monster: Node) {
    // A socket counts as filled once it has any child, so sockets must be built without children
    // of their own.
    if (this.zEyes.some(socket => socket.parent === monster && !socket.children.length)) return;
    monster.child('grin')!.active = true;
    burst(monster, 'stars', { x: 0, y: 150 });
  }

  private jiggle(i: number) {
    const monster = this.zombi[i]!;
    this.onClickSound();
    monster.stopTweens();
    // A bounce cut short leaves the monster off its height; without this reset, quick taps would
    // make it drift.
    monster.y = this.zombiOriginPos[i]!.y;
    bounce(monster);
  }
}

const { arc, block, curve, disc, dome, outlined, row } = paint;
const EYE_X = 58;
const EYE_Y = 30;
const ball = { form: 'circle', fill: white, line: ink } as const;
const sockets = [1, 2, 3, 4, 5, 6].map(n =>
  shape(`ze${n}`, square(n % 2 ? -EYE_X : EYE_X, EYE_Y, 92), { ...ball, fill: '#6E5443' }),
);
const PLUSHES = pics('plush-jelly', 'plush-horned', 'plush-furry');
/**
 * Built anew on each call, since a node can hang under only one parent.
 */
const grin = (active: boolean) => picture('grin', 'plush-grin', { y: -68, active });
const monsters = [
  { x: 0, y: 255 },
  { x: -185, y: -110 },
  { x: 185, y: -110 },
].map((place, i) =>
  picture(
    `monster ${i}`,
    PLUSHES[i]!,
    { ...place, width: 340, height: 320 },
    ...sockets.slice(2 * i, 2 * i + 2),
    painting('frown', { y: -80 }, curve(ink, 7, arc(0, 0, 30, 22, 10, 170))),
    grin(false),
  ),
);

const pupil = (x = 0, y = 0) => painting('ez', { x, y }, [disc(0, 0, 44, ink), disc(-7, 8, 14, white)]);
/** Where in the egg box each eyeball lies. */
const CUPS = [5, 1, 4, 2, 0, 3];
/**
 * Cup 5 gives x = 2.5 * 112 = 280 and cup 0 gives -280, the same spacing as the six domes of the
 * egg box.
 */
const eyes = CUPS.map((cup, i) =>
  node(
    `${i + 1}`,
    square((cup - 2.5) * 112, -378, 104),
    shape('sp', square(0, 0, 98), ball, part(FloatEffect), node(`e${i + 1}`, {}, pupil())),
    picture('doubt', 'red-question-mark', { ...square(36, 48, 70), active: false }),
  ),
);
const eggBox = painting('egg box', { y: -412 }, [
  outlined(row(6, 112, x => dome(x, 0, 104, -52, '#D9C7A5'))),
  outlined(block(0, -8, 690, 22, '#EADBBE', 11)),
]);

/**
 * The photo shows separate copies with fixed pupils. They look inwards by 14, and in the first
 * monster the left one sits 12 up and the right one 12 down.
 */
const posing = (i: number, x: number, y: number, angle: number) =>
  picture(
    `posing ${i}`,
    PLUSHES[i]!,
    { x, y, angle, scale: 0.85 },
    ...[-1, 1].map(side =>
      shape(`eye ${side}`, square(side * EYE_X, EYE_Y, 98), ball, pupil(-side * 14, (i - 1) * side * 12)),
    ),
    grin(true),
  );
const photo = shape(
  'photo',
  { y: -40, width: 660, height: 800, angle: 4, active: false },
  { fill: white, line: ink, radius: 16 },
  shape('print', { y: 70, width: 590, height: 590 }, { fill: sky, line: ink }),
  posing(0, 0, 200, 0),
  posing(1, -140, -60, -10),
  posing(2, 140, -60, 10),
);
const flash = veil('flash', white, 0);

export default level(
  vantu_kel_level_160,
  '给玩具怪兽装上眼睛。',
  {
    eyes,
    zEyes: sockets,
    zombi: monsters,
    result: photo,
    transform: flash,
    eyeResetSound: sound('pop'),
    kaca: sound('camera'),
  },
  papered({ variant: 1, tone: 'blue' }),
  counter({ y: -200, depth: 290 }),
  painting(
    'shelf',
    { y: 76 },
    outlined(
      row(2, 280, x => dome(x, 4, 40, -36, wood)),
      block(0, 0, 420, 26, wood, 12),
    ),
  ),
  monsters[0]!,
  ...monsters.slice(1).flatMap(shadowed),
  eggBox,
  node('eyesLayer', {}, ...eyes),
  photo,
  flash,
  rightMark({ x: 20, y: -350 }),
);

/**
 * The wait matches the 0.5-second slide into the socket.
 */
export const solve = CUPS.flatMap((_, i) => [drag(`${i + 1}`, { to: `ze${i + 1}` }), wait(0.5)]);
export const wrong = [drag('1', { to: 'ze6' })];
export const exceptions: Exceptions = {
  noWrongMark: 'An eyeball in another socket just lies there and stares at its own.',
};
