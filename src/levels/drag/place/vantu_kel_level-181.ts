/*
 * Runs a puzzle in which a painting is framed like a window and has to be closed, but its close
 * button lacks a cross. Dragging the pig's bow onto the button supplies one, and a tap on the
 * button then wins. A single flag carries the state between the two steps: before it is set, a tap
 * only makes the button squash and the pig puzzle. On the win the whole painting fades and leaves
 * a pale patch on the wall.
 */
import { Button, call, InputBlocker, label, type Node, needs, node, part, pic, picture, shape, tween } from '#engine';
import { appearsAtEnd, endsUp, playFinale } from '#finale';
import { onTap, squash } from '#gestures';
import { level, rightMark } from '#level';
import { Friend, friend } from '#puppet';
import {
  backdrop,
  blue,
  coral,
  cream,
  glow,
  ink,
  leaf,
  lilac,
  paint,
  painting,
  pink,
  sun,
  WINDOW,
  white,
} from '#scenery';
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
  /**
   * Covers the window behind the other figures, so it receives the touches that nothing in front
   * takes.
   */
  bgNode!: Node;
  pig = needs(Friend);
  protected override winTimes = { start: 0.7, before: 0.7, after: 1 };
  protected override wrongForm = { form: 'locked' } as const;
  /** True once the bow sits on the button. */
  private isMove = false;

  override start() {
    this.prop(this.m1, { target: this.m2, miss: undefined, hit: () => this.pinBow() });
    onTap(this, this.bgNode, touch => this.wrongTouch(touch));
  }

  /**
   * Called by name from the close button's part. It has two outcomes: with the bow in place it
   * wins, otherwise it only shows that the button does something.
   */
  onOKBtn() {
    if (!this.takesMoves()) return;
    this.onBtnSound();
    if (this.isMove) {
      this.decideWin();
      // The bow has become a child of the button and the button is part of the painting, so one
      // fade takes them all away.
      tween(this.m3)
        .to(0.3, { opacity: 0 })
        .call(() => {
          playFinale(this.node);
          // Reported only after the fade, when the bare wall can be seen.
          this.gameRight();
        });
    } else {
      squash(this.m2);
      this.pig.refuse('think');
    }
  }

  private pinBow() {
    const { m1: bow } = this;
    // The bow will lie on top of the button, and with its blocker on it would swallow the tap that
    // has to reach the button.
    bow.get(InputBlocker)!.enabled = false;
    // The corner is given in the painting's space, yet serves the bow in the level's space. That
    // holds because the painting's node sits at the origin, and shifting that node would send the
    // bow astray.
    tween(bow)
      .to(0.3, { ...CORNER, angle: 0, scale: 0.8 })
      .call(() => {
        // From here the bow follows the button's squashing. Its position must be reset after the
        // change of parent, since places now count from the button's middle.
        bow.moveTo(this.m2);
        bow.position = { x: 0, y: 0 };
        // Set on landing and not on the drop, so a tap during the 0.3 seconds of flight still
        // counts as too early.
        this.isMove = true;
        this.pig.feel('idea').act('point');
        tween(this.m2).forever(beat => beat.call(() => squash(this.m2)).wait(0.9));
      });
  }
}

const { arc, at, block, bothSides, curve, disc, dome, edged, line, outlined, oval, polygon, row, times } = paint;
/**
 * Shared by the frame, the portrait, the cord and the patch, so that they stay in line. The frame
 * runs from x -345 to 205 and from y -170 to 292.
 */
const [MIDDLE, WIDTH, BOTTOM] = [-70, 550, -170];
/**
 * Two plain buttons at x -78 and 32 stand 110 apart, and the close button at about 142 continues
 * the row at the same height.
 */
const frame = painting('frame', {}, [
  outlined(block(MIDDLE, BOTTOM, WIDTH, 462, blue, 26), block(MIDDLE, BOTTOM + 20, WIDTH - 40, 316, '#FFF1B8', 8)),
  outlined([-78, 32].map(x => block(x, CORNER.y - 46, 96, 92, '#DDEFFA', 18))),
  line(ink, 8, -98, 212, -58, 212),
  outlined(block(32, 208, 42, 40, '#DDEFFA')),
]);
/**
 * The second number moves the pupil equally along both axes: 12 puts it up and to the right, -6
 * down and to the left.
 */
const eye = (size: number, look: number) => [outlined(disc(0, 0, size, white)), disc(look, look, size * 0.36, ink)];
const portrait = painting('portrait', { x: MIDDLE, y: 8, width: 400, height: 300 }, [
  [
    polygon(lilac, -250, -152, -250, 120, -40, -152),
    polygon(leaf, 250, 152, 250, -60, 60, 152),
    disc(-186, 96, 76, sun),
  ],
  outlined(
    polygon('#A8E0C8', -120, -156, 110, -156, 30, -70, -30, -70),
    polygon(coral, -110, 60, -140, 146, -30, 112),
    polygon(sun, 100, 90, 206, 60, 126, 10),
    polygon(pink, -10, 128, -120, 76, -146, -40, -70, -118, 24, -112),
    polygon('#9ED2F2', -10, 128, 106, 104, 138, -20, 96, -96, 24, -112),
  ),
  [at(-64, 50, eye(84, 12)), at(60, 72, eye(44, -6)), at(-96, -42, eye(36, 4))],
  at(92, -14, [outlined(block(0, -38, 136, 76, '#F77F9C', 32)), bothSides(oval(26, 0, 18, 32, ink))], 1, 18),
  at(-4, -78, [outlined(dome(0, 0, 92, -34, '#F0574A'), block(14, -20, 22, 20, white))], 1, -14),
]);
/**
 * The two calls are listed in the order sound, then action, and name methods of the class as
 * strings.
 */
const m2 = shape(
  'close button',
  { ...CORNER, width: 100, height: 98 },
  { fill: '#F0574A', line: ink, radius: 20 },
  part(Button, { calls: [call(vantu_kel_level_181, 'onBtnSound'), call(vantu_kel_level_181, 'onOKBtn')] }),
);
/**
 * Whatever should vanish with the painting belongs in this node, and the button comes last to lie
 * over the frame.
 */
const m3 = node(
  'painting',
  {},
  painting('cord', {}, line(ink, 5, MIDDLE - 150, 290, MIDDLE, 370, MIDDLE + 150, 290)),
  frame,
  portrait,
  m2,
);
/**
 * Kept outside the painting so that it survives the fade. It is 538 by 450 against the frame's 550
 * by 462, so a margin of 6 hides it all round until then.
 */
const patch = painting('pale patch', {}, [
  block(MIDDLE, BOTTOM + 6, WIDTH - 12, 450, `${white}66`, 24),
  disc(MIDDLE, 372, 20, ink),
]);
/** The bare wall wins the first prize. */
const rosette = painting(
  'rosette',
  { x: MIDDLE, y: 120, scale: 0 },
  outlined(
    bothSides(polygon(blue, 0, -40, 64, -30, 112, -200, 62, -176, 36, -220)),
    times(14, i => at(0, 0, disc(0, 98, 58, sun), 1, (i * 360) / 14)),
    disc(0, 0, 200, coral),
    disc(0, 0, 150, cream),
  ),
  label('place', '1', {}, { size: 120 }),
  appearsAtEnd(),
);
const GOLD = '#E9C47C';
const gallery = backdrop(
  { wall: '#B9687C', floor: '#D9B48C', horizon: -290 },
  painting('lights and rope', {}, [
    edged(block(0, 570, WINDOW.width, 14, GOLD)),
    bothSides([
      polygon('#FFF6D024', 290, 550, 330, 530, 150, -290, -330, -290),
      at(310, 540, edged(dome(0, -20, 90, 64, GOLD)), 1, -24),
    ]),
    row(4, 300, x => curve('#8E4258', 13, arc(x, -200, 150, 56, 180, 360))),
    row(5, 300, x => at(x, -330, edged(dome(0, 0, 70, 20, GOLD), block(0, 14, 14, 110, GOLD), disc(0, 134, 32, GOLD)))),
  ]),
);
const painter = friend(
  'painter',
  {
    animal: 'monkey',
    wears: 'stripedJumper',
    hat: 'beret',
    accessory: 'moustache',
    holds: pic('artist-palette'),
    feels: 'proud',
  },
  { x: -265, y: -475, size: 340 },
  endsUp('cry', 'cry'),
);
const critic = friend(
  'critic',
  { animal: 'owl', wears: 'gentleman', accessory: 'monocle', feels: 'bored', hands: 'think' },
  { x: -30, y: -478, size: 280 },
  endsUp('amazed', 'clap'),
);
const pig = friend(
  'pig',
  { animal: 'pig', wears: 'partyDress', accessory: 'lashes', feels: 'cross', looks: 'left', reacts: true },
  { x: 228, y: -475, size: 440 },
);
/**
 * The bow needs this blocker part, because pinning looks it up without a check.
 */
const m1 = picture('bow', 'cross-bow', { x: 273, y: -58, angle: -12 }, part(InputBlocker));
const bgNode = node('background', WINDOW);

export default level(
  vantu_kel_level_181,
  '把这幅画删掉。',
  { m1, m2, m3, bgNode, pig },
  gallery,
  bgNode,
  patch,
  rosette,
  m3,
  painter,
  critic,
  pig,
  glow(m1),
  m1,
  rightMark({ x: 230, y: 240 }),
);

/**
 * The wait of 0.4 seconds outlasts the bow's flight of 0.3, without which the tap would come too
 * early to win.
 */
export const solve = [drag('bow', { to: 'close button' }), wait(0.4), tap('close button')];
export const wrong = [tap('portrait')];
