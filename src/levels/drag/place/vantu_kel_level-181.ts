import { Button, call, InputBlocker, type Node, needs, node, part, picture, shape, tween } from '#engine';
import { onTap, squash } from '#gestures';
import { level, rightMark } from '#level';
import { animals, Friend, friend, headPicture } from '#puppet';
import { blue, coral, glow, ink, livingRoom, paint, painting, square, sun, WINDOW, white } from '#scenery';
import { drag, tap, wait } from '#solving';
import { PropLevel } from './PropLevel';

/** The top right corner of the painting. */
const CORNER = { x: 141.669, y: 228.326 };

/** The pig hates her portrait. Its close button has no cross, but her bow looks just like one. */
export class vantu_kel_level_181 extends PropLevel {
  /** The bow, the close button and the painting. */
  m1!: Node;
  m2!: Node;
  m3!: Node;
  bgNode!: Node;
  pig = needs(Friend);
  protected override winTimes = { start: 0.7, before: 0.7, after: 1 };
  protected override wrongForm = { form: 'locked' } as const;
  /** True once the bow sits on the button. */
  private isMove = false;

  start() {
    this.prop(this.m1, { target: this.m2, miss: undefined, hit: () => this.pinBow() });
    onTap(this, this.bgNode, touch => this.wrongTouch(touch));
  }

  onOKBtn() {
    if (!this.takesMoves()) return;
    this.onBtnSound();
    if (this.isMove)
      tween(this.m3)
        .to(0.3, { opacity: 0 })
        .call(() => this.winOnce());
  }

  private pinBow() {
    const { m1: bow } = this;
    bow.get(InputBlocker)!.enabled = false;
    tween(bow)
      .to(0.3, { ...CORNER, angle: 0, scale: 0.8 })
      .call(() => {
        bow.moveTo(this.m2);
        bow.position = { x: 0, y: 0 };
        this.isMove = true;
        this.pig.feel('idea').act('point');
        tween(this.m2).forever(beat => beat.call(() => squash(this.m2)).wait(0.9));
      });
  }
}

const { arc, block, curve, disc, line, outlined, star, times } = paint;
const [MIDDLE, WIDTH, BOTTOM] = [-70, 550, -170];
const frame = painting('frame', {}, [
  outlined(block(MIDDLE, BOTTOM, WIDTH, 462, blue, 26), block(MIDDLE, BOTTOM + 20, WIDTH - 40, 316, '#FFF1B8', 8)),
  outlined([-78, 32].map(x => block(x, CORNER.y - 46, 96, 92, '#DDEFFA', 18))),
  line(ink, 8, -98, 212, -58, 212),
  outlined(block(32, 208, 42, 40, '#DDEFFA')),
  times(4, i => star(i % 2 ? 120 : -270, i < 2 ? 100 : -90, 50, sun)),
]);
const scribbles = painting('scribbles', { x: MIDDLE, y: 0 }, [
  [-1, 1].map(side => curve('#3E3A4F', 13, [{ x: 0, y: -62 }, ...arc(side * 84, -52, 30, 26, 270, 270 + side * 250)])),
  [disc(-86, -6, 12, coral), disc(92, 10, 14, coral), disc(40, 92, 12, coral)],
]);
const m2 = shape(
  'close button',
  { ...CORNER, width: 100, height: 98 },
  { fill: '#F0574A', line: ink, radius: 20 },
  part(Button, { calls: [call(vantu_kel_level_181, 'onBtnSound'), call(vantu_kel_level_181, 'onOKBtn')] }),
);
const m3 = node(
  'painting',
  {},
  painting('cord', {}, line(ink, 5, MIDDLE - 150, 290, MIDDLE, 370, MIDDLE + 150, 290)),
  frame,
  picture('portrait', headPicture(animals.pig, 'dizzy'), { ...square(MIDDLE, 8, 300), width: 370 }),
  scribbles,
  m2,
);
const patch = painting('pale patch', {}, [
  block(MIDDLE, BOTTOM + 6, WIDTH - 12, 450, `${white}88`, 24),
  disc(MIDDLE, 372, 20, ink),
]);
const pig = friend(
  'pig',
  { animal: 'pig', wears: 'partyDress', accessory: 'lashes', feels: 'cross', looks: 'left', reacts: true },
  { x: 228, y: -475, size: 440 },
);
const m1 = picture('bow', 'cross-bow', { x: 273, y: -58, angle: -12 }, part(InputBlocker));
const bgNode = node('background', WINDOW);

export default level(
  vantu_kel_level_181,
  '把这幅画删掉。',
  { m1, m2, m3, bgNode, pig },
  livingRoom({ variant: 1, tone: 'peach', bare: true, horizon: -250 }),
  bgNode,
  patch,
  m3,
  pig,
  glow(m1),
  m1,
  rightMark({ x: MIDDLE }),
);

export const solve = [drag('bow', { to: 'close button' }), wait(0.4), tap('close button')];
export const wrong = [tap('portrait')];
