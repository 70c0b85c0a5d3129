import {
  audio,
  backOut,
  burst,
  clamp,
  label,
  type Node,
  needs,
  node,
  type Picture,
  part,
  pic,
  picture,
  Sprite,
  screen,
  shape,
  sound,
  type Touch,
  tween,
} from '#engine';
import { appearsAtEnd, endsUp, playFinale } from '#finale';
import { boxesMeet, clicks, follow, listen, onTap, popUp, standsIn } from '#gestures';
import { ClassicLevel, level, rightMark } from '#level';
import { Friend, friend } from '#puppet';
import {
  coral,
  FloatEffect,
  forest,
  ink,
  leaf,
  paint,
  painting,
  pink,
  remark,
  speakUp,
  square,
  sun,
  white,
  wood,
} from '#scenery';
import { drag } from '#solving';

const [BOTTOM, TOP] = [-410, 350];
/** How far inside the upper or lower limit a piece is put back. */
const SETBACK = 10;
/** Seconds before the pieces are first judged. */
const SETTLING = 0.1;
/** Seconds for which the sum adds up, until the caterpillar turns into a butterfly. */
const HATCHING = 1.2;

/** The size of pieces that share a box. */
const CROWDED = 0.62;
/** How a piece lies on the log until it is touched. */
const LYING = { angle: 90, scale: 0.92 };
/** The width by which a piece is taken while it lies, and as a digit. */
const WIDTH = { lying: 156, standing: 110 };
/** The opacity of a piece on a digit, which must be seen through it. */
const SHEER = 130;
/** Where the sleepers' words hang, and how far below a piece that lies on one of them. */
const DREAM = { y: -150, below: 80 };

/** Moves and scales a piece's picture, but never out of the piece's own box, which is what counts. */
function squeeze(piece: Node, x: number, scale: number) {
  const room = (piece.width * (1 - scale)) / 2;
  tween(piece.child(0)!).to(0.15, { x: clamp(x, -room, room), scale });
}

/**
 * The owl's night school has run out of chalk: two pencils and a caterpillar stand in for 1, 1 and 3. They lie about
 * until they are touched.
 */
export class vantu_kel_level_12 extends ClassicLevel {
  node1!: Node;
  node11!: Node;
  node3!: Node;
  node1Action!: Node;
  node11Action!: Node;
  node3Action!: Node;
  teacher = needs(Friend);
  /** What the teacher says to taps, to two things in one box, and to 2 + 11 = 13. */
  chalk!: Node;
  crowded!: Node;
  gap!: Node;
  /** The same to 32 + 1 = 11, to 12 + 3 = 11, and to a thing in the teacher's face. */
  eaten!: Node;
  shrunk!: Node;
  notMe!: Node;
  /** The sleepy class, and what each of it answers. */
  pupils!: Node[];
  dreams!: Node[];
  digits!: Node[];
  /** The last digit, which is there when its stand-in has flown. */
  answer!: Node;
  protected override winTimes = { start: 0.2, before: 0.2, after: 2, front: false };
  private isClicked = false;
  private isMerge = false;
  private age = 0;

  private get pieces() {
    return [this.node1, this.node11, this.node3];
  }

  private get spots() {
    return [this.node1Action, this.node11Action, this.node3Action];
  }

  override start() {
    onTap(this, this.pupils, ({ current }) => this.dream(this.pupils.indexOf(current)));
    onTap(this, [this.teacher.node, ...this.spots], () => this.isMerge || speakUp(this.chalk));
    for (const piece of this.pieces) {
      let held = piece;
      listen(this, piece, {
        start: touch => {
          this.isClicked = true;
          if (this.isMerge) return;
          held = this.seenAt(piece, touch);
          held.opacity = 255;
          squeeze(held, 0, 1);
          this.standUp(held);
        },
        move: touch => this.isClicked && !this.isMerge && this.carry(held, touch),
        lift: () => this.letGo(held),
      });
    }
  }

  override update(seconds: number) {
    this.age += seconds;
    if (this.isMerge || this.age < SETTLING) return;
    const taken = this.isFull() ? coral : sun;
    for (const spot of this.spots) spot.color = this.isCovered(spot) ? taken : white;
    const orders = [this.pieces, [this.node11, this.node1, this.node3]];
    const order = orders.find(pieces => pieces.every((piece, i) => boxesMeet(piece, this.spots[i]!)));
    if (order) this.merge(order);
  }

  onBtnClick() {
    this.onBtnSound();
  }

  /** A piece found beyond a limit is put back, and that move is dropped. */
  private carry(piece: Node, touch: Touch) {
    const side = (screen.visible.width - piece.width) / 2;
    if (piece.y < BOTTOM) piece.y = BOTTOM + SETBACK;
    else if (piece.y > TOP) piece.y = TOP - SETBACK;
    else if (Math.abs(piece.x) > side) piece.x = Math.sign(piece.x) * side;
    else follow(piece, touch);
  }

  /** As the digit that it looks like, and upright at once: on its way it would reach boxes beside it. */
  private standUp(piece: Node) {
    const look = piece.child(0)!.child(0)!;
    if (look.angle !== LYING.angle) return;
    piece.width = WIDTH.standing;
    if (piece === this.node3) look.get(Sprite)!.picture = CURLED;
    Object.assign(look, { angle: 0, scale: 0.6 });
    tween(look).to(0.2, { scale: 1 }, backOut);
  }

  /** Small, across whoever it has been left on; its box stays that of a digit. */
  private lieDown(piece: Node) {
    const look = piece.child(0)!.child(0)!;
    look.stopTweens();
    if (piece === this.node3) look.get(Sprite)!.picture = ASLEEP;
    Object.assign(look, { ...LYING, scale: CROWDED });
  }

  private dream(pupil: number) {
    const dream = this.dreams[pupil]!;
    const onPupils = this.pieces.filter(piece => this.pupils.some(each => standsIn(piece, each)));
    dream.y = Math.min(DREAM.y, ...onPupils.map(({ y }) => y - DREAM.below));
    speakUp(dream);
  }

  private letGo(piece: Node) {
    this.isClicked = false;
    if (this.isMerge) return;
    this.shareSpots();
    const onSomebody = [this.teacher.node, ...this.pupils].find(figure => standsIn(piece, figure));
    if (this.digits.some(digit => standsIn(piece, digit))) piece.opacity = SHEER;
    else if (onSomebody && !this.spots.some(spot => boxesMeet(piece, spot))) this.lieDown(piece);
    const isCrowded = (spot: Node) => this.pieces.filter(each => boxesMeet(each, spot)).length > 1;
    if (this.spots.some(isCrowded)) this.complain(this.isEleven() ? this.gap : this.crowded);
    else if (this.isFull()) this.complain(boxesMeet(this.node3, this.node1Action) ? this.eaten : this.shrunk);
    else if (onSomebody === this.teacher.node) speakUp(this.notMe);
    else if (onSomebody) this.dream(this.pupils.indexOf(onSomebody));
  }

  /** Both pencils in the middle: 2 + 11 = 13. */
  private isEleven() {
    const ones = [this.node1, this.node11];
    return ones.every(one => boxesMeet(one, this.node11Action)) && boxesMeet(this.node3, this.node3Action);
  }

  /** The piece whose picture is under the finger, where several share a box. */
  private seenAt(piece: Node, { point }: Touch) {
    const isSmall = (each: Node) => each.child(0)!.scale < 1;
    if (!isSmall(piece)) return piece;
    const away = (each: Node) => Math.abs(each.child(0)!.fromWorld(point).x);
    const crowd = this.pieces.filter(each => isSmall(each) && boxesMeet(each, piece));
    return crowd.sort((one, other) => away(one) - away(other))[0]!;
  }

  /** Pieces that lie in one box stay there, but are drawn small and side by side, so that none hides another. */
  private shareSpots() {
    for (const piece of this.pieces) {
      const spot = this.spots.find(each => boxesMeet(piece, each));
      const inside = spot ? this.pieces.filter(each => boxesMeet(each, spot)) : [];
      if (!spot || inside.length < 2) squeeze(piece, 0, 1);
      else squeeze(piece, spot.x + (inside.indexOf(piece) - (inside.length - 1) / 2) * 50 - piece.x, CROWDED);
    }
  }

  private complain(words: Node) {
    this.teacher.refuse('cross');
    speakUp(words);
  }

  private isFull() {
    return this.spots.every(spot => this.isCovered(spot));
  }

  private isCovered(spot: Node) {
    return this.pieces.some(piece => boxesMeet(piece, spot));
  }

  private merge(order: Node[]) {
    this.isMerge = true;
    audio.effect(sound('snap'));
    for (const [i, piece] of order.entries()) {
      const spot = this.spots[i]!;
      piece.child(0)!.get(FloatEffect)!.stop();
      squeeze(piece, 0, 1);
      piece.opacity = 255;
      tween(piece).to(0.1, spot.position);
      tween(spot).to(0.3, { opacity: 0 });
      burst(this.node, 'stars', spot.position);
    }
    this.teacher.feel('proud').poseHands(null).act('clap');
    playFinale(this.node);
    this.after(HATCHING, () => this.hatch());
    this.winOnce();
  }

  private hatch() {
    const butterfly = this.node3.child(0)!.child(0)!;
    butterfly.get(Sprite)!.picture = pic('butterfly');
    Object.assign(butterfly, square(0, 0, 130));
    popUp(butterfly);
    popUp(this.answer);
    tween(butterfly).forever(flaps => flaps.to(0.15, { scaleX: 0.7 }).to(0.15, { scaleX: 1 }));
    tween(this.node3).by(0.8, { x: 20, y: 130 });
    burst(this.node, 'stars', this.node3.position);
    this.teacher.feel('amazed').act('stand').poseHands('cheeks');
  }
}

const CURLED = pic('caterpillar-three');
const ASLEEP = pic('caterpillar-asleep');
const { at, block, disc, edged, line, outlined, oval, times } = paint;
const SUM = 215;
const BARK = '#9A6B45';
const board = painting('board', {}, [
  edged(block(0, 386, 1300, 34, '#6F5648', 16)),
  [-270, 270].map(x => [line(ink, 16, x, 340, x, 418), line(wood, 8, x, 340, x, 418)]),
  outlined(block(0, 76, 720, 280, wood, 30), block(0, 96, 680, 240, '#34405F', 16)),
]);
const log = painting('log', { x: -105, y: -480 }, [
  paint.shade(540),
  outlined(block(0, 0, 500, 84, BARK, 36), oval(-222, 42, 60, 84, wood)),
  paint.edged(oval(-222, 42, 26, 40, wood)),
  [line('#7A5236', 5, -150, 54, -20, 54), line('#7A5236', 5, 30, 30, 190, 30)],
]);
const pupils = (['rabbit', 'fox', 'hedgehog'] as const).map((animal, i) =>
  friend(
    animal,
    { animal, wears: 'pyjamas', color: [pink, leaf, sun][i], feels: i === 1 ? 'yawn' : 'sleep' },
    { x: i * 165 - 280, y: -215, size: 265 },
    endsUp('amazed', 'cheer'),
  ),
);
const firefly = [disc(0, 0, 46, '#FFF3A044'), disc(0, 0, 18, '#FFF3A0')];
const fireflies = painting(
  'fireflies',
  { y: -120, scale: 0 },
  times(16, i => at(i * 45 - 340, ((i * 137) % 420) - 250, firefly)),
  appearsAtEnd(),
);
const chalked = (text: string, x: number, size = 136) => label(text, text, { x, y: SUM + 6, color: white }, { size });
const spot = (name: string, x: number) =>
  shape(name, { x, y: SUM, width: 100, height: 180 }, { line: white, lineWidth: 5, fill: '#FFFFFF22', radius: 18 });
const piece = (name: string, shows: Picture, x: number) =>
  node(
    name,
    { x, y: -376, width: WIDTH.lying, height: 170 },
    node('floats', {}, picture('look', shows, LYING), part(FloatEffect, { reach: 2 })),
  );

const spots = { node1Action: spot('tens', -268), node11Action: spot('addend', -10), node3Action: spot('units', 268) };
const pieces = {
  node1: piece('pencil', pic('pencil-one'), -265),
  node3: piece('caterpillar', ASLEEP, -108),
  node11: piece('other pencil', pic('pencil-one'), 50),
};
const teacher = friend(
  'teacher',
  {
    animal: 'owl',
    wears: 'starRobe',
    hat: 'graduate',
    accessory: 'spectacles',
    feels: 'think',
    hands: 'think',
    looks: 'left',
  },
  { x: 246, y: -482, size: 388 },
  clicks(vantu_kel_level_12, 'onBtnClick'),
);
const bubble = { x: 238, y: 16, width: 240, height: 104 };
const says = (name: string, words: string) => remark(name, words, bubble, 'below');
const remarks = {
  chalk: says('chalk', '粉笔用完了！谁来顶替？'),
  crowded: says('crowded', '一格只坐一位！'),
  gap: says('gap', '算对了！可还空着一格！'),
  eaten: says('eaten', '32+1=11？被谁吃了？'),
  shrunk: says('shrunk', '12+3=11？越加越少？'),
  notMe: says('not me', '我是老师，不是答案！'),
};
const dreams = ['等于……胡萝卜……', '等于……枕头……', '等于……五分钟……'].map((words, i) =>
  remark('dream', words, { x: [-235, -115, 50][i]!, y: DREAM.y, width: 250, height: 100 }, 'above'),
);
const digits = [chalked('2', -172), chalked('1', 168)];
const answer = node('answer', { x: 268, scale: 0 }, chalked('3', 0));

export default level(
  vantu_kel_level_12,
  '让等式成立。',
  { ...pieces, ...spots, ...remarks, teacher, pupils, dreams, digits, answer },
  forest({ variant: 0, time: 'night', horizon: -130, bare: true }),
  board,
  ...digits,
  chalked('+', -96, 80),
  chalked('=', 86, 90),
  answer,
  ...pupils,
  fireflies,
  log,
  teacher,
  ...Object.values(spots),
  ...Object.values(remarks),
  ...dreams,
  ...Object.values(pieces),
  rightMark({ x: -105, y: -320 }),
);

export const solve = [
  drag('pencil', { to: 'tens' }),
  drag('other pencil', { to: 'addend' }),
  drag('caterpillar', { to: 'units' }),
];
