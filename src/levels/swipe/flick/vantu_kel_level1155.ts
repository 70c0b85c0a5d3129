/*
 * Dragging a cover upwards lifts the cloth on its cage, and at 100 px the covered cage gives way
 * to an open one with a parrot. The left cover leads to greet(), which decides the win, rings
 * parrot and cat, sends the cat off and then plays the right ending. The right cover just shows a
 * sleeping parrot. Drags that stop short go to refuse(), which tells a tap from an unfinished
 * pull. Cage, open cage and touch area share one place and size, so one can replace the other
 * unnoticed.
 */
import { audio, type Color, clamp, type Node, type NodeSpec, node, picture, screen, type Touch, tween } from '#engine';
import { trackFinger } from '#gestures';
import { LooseDrag, level } from '#level';
import { friend } from '#puppet';
import { groundShadow, ink, oneLine, paint, painting, saying, shop, square, standingAt, sun } from '#scenery';
import { swipe } from '#solving';

/** How far a finger lifts a cover until it is off. */
const LIFT = 100;
/** A finger that travels less has tapped. */
const TAP = 5;

/** Two covered cages. The left parrot says hello so loudly that the cat leaves. */
export class vantu_kel_level1155 extends LooseDrag {
  keeper!: Node;
  cat!: Node;
  cage1!: Node;
  cage2!: Node;
  parrot1!: Node;
  parrot2!: Node;
  cover1!: Node;
  cover2!: Node;
  redCirle1!: Node;
  redCirle2!: Node;
  protected override tellsIdle = false;

  override onLoad() {
    for (const decoy of [this.keeper, this.cage1, this.cage2, this.parrot2]) this.click_event1(decoy);
    // The distance travelled goes along, so that refuse() can treat a tapped cat differently from
    // a dragged one.
    this.click_event2(this.cat, { miss: (_, { travel }) => this.refuse(this.cat, travel) });
    this.onLift(this.cover1, this.cage1, () => this.greet());
    this.onLift(this.cover2, this.cage2, () => void (this.parrot2.active = true));
  }

  /** A cover is a bare touch area; the cloth on its cage shows how far it has been lifted. */
  private onLift(cover: Node, cage: Node, lifted: () => void) {
    const cloth = cage.find('cloth')!;
    // Each cover has its own sum of finger steps. It isn't clamped: after 30 px down, it takes 130
    // px up to reach LIFT.
    let height = 0;
    const move = (touch: Touch) => {
      height += touch.delta.y;
      // The cloth moves half as far as the finger: 60 px lift it by 30, and it stops at 50.
      cloth.y = clamp(height, 0, LIFT) / 2;
      if (height < LIFT) return;
      this.clickMusic();
      cage.active = false;
      lifted();
    };
    const lift = (_: Touch, counts: boolean) => {
      // Judged before the reset, since refuse() needs the height that was reached.
      if (counts) this.refuse(cover, height);
      height = 0;
      tween(cloth).to(0.1, { y: 0 });
    };
    trackFinger(this, cover, {}, { move, lift });
  }

  private refuse(node: Node, travel: number) {
    // A net lift of 4 px is a wrong answer at the node's place; 40 px is handed to markAtHome()
    // instead.
    travel < TAP ? this.playWrongAction(this.node, node.toWorld()) : this.markAtHome(node);
  }

  private greet() {
    const { cat, redCirle1, redCirle2 } = this;
    // Returns a callback, so a ring appears when the tween gets to it and not while the tween is
    // being built.
    const circle = (ring: Node) => () => {
      audio.effect(this.rightAudio);
      ring.active = true;
    };
    this.decideWin();
    this.parrot1.active = true;
    // The rings come at 0.4 s and 0.8 s, and at 1.5 s both go and the cat leaves. Moving from x
    // 170 by half the screen's width puts its centre 170 px beyond the right edge, more than half
    // its own 240 px.
    tween(cat)
      .wait(0.4)
      .call(circle(redCirle1))
      .wait(0.4)
      .call(circle(redCirle2))
      .wait(0.7)
      .call(() => {
        redCirle1.active = redCirle2.active = false;
        cat.scaleX *= -1;
        // The hops change y in a tween of their own while the outer one changes x. Four hops of 2
        // × 0.15 s last 1.2 s, as long as the walk, so the ending starts 0.1 s after the cat has
        // gone.
        this.hop(cat, 4, 0.15).call(() => this.after(0.1, () => this.playRightAction(this.node, { x: 155, y: -325 })));
      })
      .by(1.2, { x: screen.visible.width / 2 });
  }

  private hop(node: Node, times: number, seconds: number) {
    const click = () => this.clickMusic();
    // One hop lasts twice the given seconds and clicks on landing. The tween is returned so that
    // the caller can append to it.
    return tween(node).repeat(times, hop => hop.by(seconds, { y: 50 }).by(seconds, { y: -50 }).call(click));
  }
}

const { arc, arch, block, curve, disc, line, outlined, oval, row, star } = paint;
/**
 * Centres of the left and right side; stands, cages, parrots and covers all take their x from
 * here.
 */
const CAGES = [-175, 175];
const CAGE = { y: 130, width: 270, height: 330 };
const tray = [outlined(block(0, -176, 270, 30, sun, 12)), curve(ink, 7, arc(0, 182, 20, 20, 0, 360))];

const stand = (x: number) =>
  painting('stand', { x, y: -290 }, [
    paint.shade(190),
    outlined(block(0, 10, 24, 240, '#C98F5A'), block(0, 0, 150, 26, '#C98F5A', 12)),
  ]);
/**
 * onLift() finds the child by its name "cloth", so that name has to stay.
 */
const covered = (i: number, color: Color, dots: paint.Art) =>
  painting(
    `cage ${i + 1}`,
    { x: CAGES[i], ...CAGE },
    [outlined(arch(0, -150, 240, 300, '#6B5A4E')), row(6, 40, x => line(sun, 6, x, -146, x, 0)), tray],
    painting('cloth', {}, [
      outlined(
        row(6, 45, x => disc(x, -116, 48, color)),
        arch(0, -116, 272, 282, color),
      ),
      [-70, 10, 84].map((y, k) => row(3 - (k % 2), k === 2 ? 62 : 88, x => paint.at(x, y, dots))),
    ]),
  );
/**
 * The lids are children of the bird, so they tilt and mirror with it. The bars get shorter towards
 * the sides to stay under the arch: one at x 88 ends at 140 - 35.2 = 104.8.
 */
const uncovered = (i: number, angle: number, words: string, ...lids: NodeSpec[]) =>
  painting(
    `parrot ${i + 1}`,
    { x: CAGES[i], ...CAGE, active: false },
    [
      outlined(arch(0, -150, 250, 312, '#FFF8E6')),
      row(5, 44, x => line('#E9C66A', 5, x, -146, x, 140 - Math.abs(x) * 0.4)),
      tray,
    ],
    painting('perch', { y: -84 }, outlined(block(0, 0, 210, 14, '#C98F5A', 7))),
    picture('bird', 'parrot', { ...square(0, -6, 210), angle, scaleX: i ? 1 : -1 }, ...lids),
    saying('words', { x: i ? 30 : 70, y: 226, width: 230, height: 96 }, { tail: -20 }, oneLine(words, 190, 48)),
  );

const [cage1, cage2] = [
  covered(0, '#7FB7E8', star(0, 0, 40, '#FFF6E3')),
  covered(1, '#F59AAE', oval(0, 0, 30, 30, '#FFF6E3')),
];
const shutEye = painting('shut eye', { x: -31, y: 64 }, [
  disc(0, 0, 36, '#F70A8D'),
  curve(ink, 6, arc(0, 2, 15, 12, 190, 350)),
]);
const [parrot1, parrot2] = [uncovered(0, 0, '你好呀！'), uncovered(1, 24, 'Zzz', shutEye)];
/**
 * Bare areas without a picture. They come after cages and parrots in the scene, so they lie on top
 * and get the touches.
 */
const [cover1, cover2] = CAGES.map((x, i) => node(`cover ${i + 1}`, { x, ...CAGE }));
const cat = node(
  'cat',
  standingAt(170, -480, 240),
  groundShadow(0, -106, 200),
  picture('body', 'black-cat', square(0, 0, 240)),
);
const keeper = friend(
  'keeper',
  { animal: 'giraffe', wears: 'apron', feels: 'sly', reacts: true },
  { x: -268, y: -484, size: 330 },
);
const redCirle1 = picture('parrot ring', 'clue-ring', { ...square(CAGES[0]!, 130, 300), active: false });
const redCirle2 = picture('cat ring', 'clue-ring', { ...square(170, -374, 300), active: false });

export default level(
  vantu_kel_level1155,
  '哪个笼子里的鹦鹉会问好？',
  { keeper, cat, cage1, cage2, parrot1, parrot2, cover1: cover1!, cover2: cover2!, redCirle1, redCirle2 },
  shop({ variant: 3, bare: true }),
  ...CAGES.map(stand),
  ...[cage1, cage2, parrot1, parrot2, cover1!, cover2!],
  ...[keeper, cat, redCirle1, redCirle2],
);

/**
 * 170 px is well past LIFT, so a single swipe is enough.
 */
export const solve = [swipe('cover 1', { by: [0, 170] })];
/**
 * This takes the right cover off as well, but greet() is not called and nothing is won.
 */
export const wrong = [swipe('cover 2', { by: [0, 170] })];
