/*
 * Turns the question mark of the written question into the piece the player drags. During a drag
 * its child picture grows and flips, so that it reads as a wall hook; a drop close enough to the
 * inactive hook decides the win, and a short glide leads into the swap of the two hooks and the
 * hat's jump. A miss restores the small mark, and a plain tap on the mark or the pirate counts as
 * a wrong answer. The question is laid out at load, because the mark must stand right behind its
 * text.
 */
import { label, type Node, needs, node, picture, point, shape, tween } from '#engine';
import { type Drag, draggable, onTap } from '#gestures';
import { level, rightMark, StandingMarkLevel } from '#level';
import { Friend, friend, hatPicture } from '#puppet';
import { backdrop, glow, ink, paint, painting, sky, square, sun, water, white } from '#scenery';
import { drag, tap } from '#solving';
import { Language } from '../../../data/Language';

const LETTER_SIZE = 42;
/** A hook on the wall, as a multiple of the question mark. */
const HOOK_SCALE = 3.4;

/** The pirate has nowhere to hang his hat. The missing hook is the question mark. */
export class vantu_kel_level361 extends StandingMarkLevel {
  hook1!: Node;
  hook2!: Node;
  pirate = needs(Friend);
  hat!: Node;
  /** The plate with the two halves of the question. */
  question!: Node;
  protected override rightStay = 1.5;
  private readonly targetDis = 100;

  override onLoad() {
    this.node.child('title')!.active = false;
    this.checkLanguage();
    // Only this child is scaled and turned; the draggable node around it keeps its own scale and
    // angle, and its position can be compared with the target's.
    const curl = this.hook1.child('curl')!;
    const held: Drag = draggable(this, this.hook1, {
      target: this.hook2,
      within: this.targetDis,
      home: 0.1,
      // A press that is still a tap leaves the mark as it is. The scale and the half turn equal
      // those of the painted hook, so the later swap doesn't show.
      move: () => {
        if (!held.wasTap) Object.assign(curl, { scale: HOOK_SCALE, angle: 180 });
      },
      // The win is decided before the glide, so the outcome doesn't wait for the animation. The
      // hooks change places once the mark has arrived.
      hit: () => {
        this.decideWin();
        held.glideTo(this.hook2.position, 0.1, () => this.hangUp());
      },
      miss: touch => {
        Object.assign(curl, { scale: 1, angle: 0 });
        if (held.wasTap) this.onBtnWrong(touch.point);
      },
    });
    onTap(this, this.pirate.node, touch => this.onBtnWrong(touch.point), { on: 'lift', hearsCancel: false });
  }

  /** In Chinese the question takes one line, otherwise two. */
  checkLanguage() {
    const isChinese = Language.instance.lan === 'zh';
    const [plate, head, tail] = this.question.children as [Node, Node, Node];
    this.hook1.position = isChinese ? { x: 295, y: 368 } : { x: 70, y: 322 };
    // The tail is anchored at its right edge, so its text ends 16 before the middle of the mark:
    // at 279 when the mark is at 295.
    tail.position = point.add(this.hook1.position, { x: -16, y: 0 });
    head.position = isChinese ? { x: -120, y: 368 } : { x: 0, y: 372 };
    Object.assign(plate, isChinese ? { y: 368, height: 92 } : { y: 346, height: 132 });
  }

  private hangUp() {
    this.hook1.active = false;
    this.hook2.active = true;
    this.playBtnSound();
    this.pirate.detach(this.hat).feel('laugh');
    this.hat.moveTo(this.node, { stay: true });
    // The jump takes an offset, hence the subtraction. With the hook at (90, 70) the hat lands at
    // (100, 4), wherever the pirate held it.
    tween(this.hat).jump(0.45, point.sub({ x: this.hook2.x + 10, y: this.hook2.y - 66 }, this.hat.position), 120);
    this.after(0.5, () => this.playRightAction());
  }
}

const { arc, at, block, curve, disc, dome, edged, line, outlined, row, times } = paint;
const bend = [...arc(0, 8, 8, 8, 160, -60), { x: 0, y: -3 }, { x: 0, y: -6 }];
const questionMark = (color: typeof ink, width = 5.5) => [curve(color, width, bend), disc(0, -15, width + 2, color)];
/**
 * The wider dark stroke lies under the narrower yellow one and leaves a rim of (7 - 3.8) / 2 = 1.6
 * on each side, before scaling.
 */
const brassHook = at(0, 0, [questionMark(ink, 7), questionMark(sun, 3.8)], HOOK_SCALE, 180);
const PEG = { x: 90, y: 70 };

const cabin = painting('cabin', {}, [
  row(11, 116, x => line('#C9A06E', 4, x, -205, x, 900)),
  at(-220, 170, [edged(disc(0, 0, 170, '#E9C878'), disc(0, 0, 128, sky)), dome(0, -6, 124, -56, water)]),
  outlined(block(175, PEG.y + 10, 340, 90, '#A9744A', 18)),
  at(PEG.x, PEG.y, questionMark('#FFF6E3AA', 4), HOOK_SCALE, 180),
  at(260, PEG.y, brassHook),
  at(240, -400, [
    edged(block(0, 0, 170, 190, '#C99B66', 40)),
    times(2, i => block(0, 40 + i * 96, 168, 14, '#9A8F8A')),
  ]),
]);
const hook1 = node('question mark', square(295, 368, 110), painting('curl', {}, questionMark(ink)));
const hook2 = painting('hook', { ...PEG, active: false }, brassHook);
const hat = picture('hat', hatPicture('pirate'), { x: 50, y: 20 });
const pirate = friend(
  'pirate',
  {
    animal: 'cat',
    fur: '#B9A08C',
    wears: 'pirate',
    hat: 'bandana',
    feels: 'cross',
    carries: { paw: hat },
    reacts: true,
  },
  { x: -150, y: -450, size: 520 },
);
/**
 * checkLanguage takes these children by position, so their order must stay plate, head, tail.
 */
const question = node(
  'question',
  {},
  shape('plate', { width: 700, height: 92 }, { fill: white, line: ink, radius: 44 }),
  label('head', '海盗船长的钩子究竟', {}, { size: LETTER_SIZE }),
  label('tail', '掉到哪儿了', { anchorX: 1 }, { size: LETTER_SIZE }),
);

export default level(
  vantu_kel_level361,
  '海盗船长的钩子究竟掉到哪儿了？',
  { hook1, hook2, pirate, hat, question },
  backdrop({ wall: '#DDB684', floor: '#C4935E' }),
  cabin,
  picture('anchor', 'anchor', square(268, PEG.y - 100, 150)),
  hook2,
  pirate,
  question,
  glow(hook1),
  hook1,
  rightMark({ x: 160, y: -250 }),
);

export const solve = [drag('question mark', { to: [PEG.x, PEG.y] })];
export const wrong = [tap('pirate')];
