/*
 * The puzzle has two stages: the scissors must cut the string, then the loose balloon must be
 * dragged far out in one of four directions. `isCut` switches between them, since the tools can be
 * dragged only before the cut and the balloon only after it. Meanwhile tick() counts the seconds
 * down. A wrong tool or an expired clock leads through fail() to reset(), which puts back the
 * whole first stage a second later.
 */
import {
  audio,
  Label,
  label,
  type Node,
  needs,
  node,
  type Picture,
  type Point,
  part,
  pic,
  pics,
  picture,
  point,
  type Sound,
  Sprite,
  shape,
  sound,
  tween,
} from '#engine';
import { type Drag, draggable } from '#gestures';
import { level, rightMark, vantu_kel_level_base } from '#level';
import { Friend, friend } from '#puppet';
import {
  counter,
  FloatEffect,
  groundShadow,
  ink,
  office,
  paint,
  painting,
  square,
  swaying,
  veil,
  white,
} from '#scenery';
import { drag, wait } from '#solving';

const SECONDS = 30;
/** Beyond this distance from the middle the balloon is thrown, and flies as far again. */
const THROW = 300;
/** In the order in which they are tried. */
const WAYS_OUT = [
  { x: 1, y: 0 },
  { x: 0, y: 1 },
  { x: -1, y: 0 },
  { x: 0, y: -1 },
];

/** Cut the smelly balloon loose and fling it out, before the time is up. */
export class vantu_kel_level_193 extends vantu_kel_level_base {
  /** Only the first tool cuts. */
  items!: Node[];
  face = needs(Friend);
  role!: Node;
  lblTime = needs(Label);
  cutSound!: Sound;
  ropeNode!: Node;
  cutEff!: Node;
  /** Whole and cut. */
  ropeFrame!: Picture[];
  /** The balloon. */
  boomNode!: Node;
  throwSound!: Sound;
  fug!: Node;
  private time = SECONDS;
  private isCut = false;
  /**
   * Kept so that reset() can send everything home: the tools first, the balloon last.
   */
  private drags: Drag[] = [];

  override start() {
    const { boomNode: balloon } = this;
    this.regTouchEvent(this.node, () => this.onClickSound());
    this.regTouchEvent(this.ropeNode, () => {
      this.shakeNode(this.role);
      this.shakeNode(balloon);
    });
    this.drags = this.items.map((tool, i) =>
      draggable(this, tool, {
        when: () => !this.isCut,
        target: this.ropeNode,
        early: true,
        again: true,
        home: 0,
        // Index 0 is the scissors; reordering the tools would change which one cuts.
        hit: () => (i === 0 ? this.cut(tool) : this.fail()),
      }),
    );
    // The dot product is how far the balloon has gone in that direction, measured from the centre
    // of the level. At (250, 310) right gives 250 and up gives 310, so it flies up. At (320, 340)
    // both pass THROW, and right wins by coming first.
    const wayOut = () => WAYS_OUT.find(way => point.dot(way, balloon.position) > THROW);
    // The direction is looked up again in hit; the assertion holds because fits has just found
    // one.
    const fling = { early: true, again: true, fits: () => !!wayOut(), hit: () => this.fling(wayOut()!) };
    this.drags.push(draggable(this, balloon, { when: () => this.isCut, home: false, ...fling }));
    this.every(1, () => this.tick());
  }

  private tick() {
    // The timer itself keeps running, but the count stands still while the wrong mark is shown and
    // after the win.
    if (!this.isGame) return;
    // Lowered before it is shown, so the first tick turns 30 into 29.
    this.lblTime.text = --this.time;
    if (this.time === 0) this.fail();
  }

  private cut(scissors: Node) {
    // From here on the tools are locked and the balloon can be dragged.
    this.isCut = true;
    audio.effect(this.cutSound);
    // The scissors are parked a little right of and below the string's centre, wherever within
    // reach they hit it.
    scissors.position = point.add(this.ropeNode.position, { x: 50, y: -50 });
    // All the tools go, the unused ones too. An opacity of 1 out of 255 is as good as invisible,
    // and reset() restores the full value.
    for (const tool of this.items) tween(tool).to(0.6, { opacity: 1 });
    tween(this.cutEff).set({ opacity: 255 }).to(0.6, { opacity: 0 });
    this.ropeNode.get(Sprite)!.picture = this.ropeFrame[1]!;
    tween(this.ropeNode).to(1.2, { opacity: 0 });
  }

  private fling(way: Point) {
    // Both parts run side by side for 0.3 s. A balloon thrown at x 350 flies on to 650 while it
    // fades and makes two full turns.
    tween(this.boomNode).together(
      flight => flight.by(0.3, point.times(way, THROW)),
      spin => spin.to(0.3, { opacity: 0, angle: -720 }),
    );
    tween(this.fug).to(0.5, { opacity: 0 });
    audio.effect(this.throwSound);
    this.gameRight(0.5);
    // The fug is gone, so the clothes peg comes off the pig's nose. It is looked up by the name
    // given to the painting below.
    this.face.cheer().node.child('peg')!.active = false;
  }

  /**
   * Turning isGame off makes tick() idle during the pause. The dizzy face and the tottering last
   * one second, just as long as the wait for reset().
   */
  private fail() {
    this.showWrong();
    this.isGame = false;
    this.face.feel('dizzy', 1).act('totter', 1);
    this.after(1, () => this.reset());
  }

  private reset() {
    this.ropeNode.get(Sprite)!.picture = this.ropeFrame[0]!;
    for (const thing of [this.ropeNode, this.boomNode, ...this.items]) {
      // The fades begun by cut() take up to 1.2 s. If the clock runs out just after the cut, they
      // would go on lowering the opacity that the next line restores.
      thing.stopTweens();
      thing.opacity = 255;
    }
    // With a time of 0 the things are back at once instead of gliding.
    for (const each of this.drags) each.glideTo(each.home, 0);
    this.isCut = false;
    this.time = SECONDS;
    // Comes last, so that no tick counts before the clock and the scene are restored.
    this.isGame = true;
  }
}

const { arc, block, curve, dome, line, outlined } = paint;
const peg = painting(
  'peg',
  { x: 2, y: 20, angle: -6 },
  outlined(block(-10, 0, 16, 74, '#FFCB45', 6), block(10, 0, 16, 74, '#FFCB45', 6)),
);
const pig = friend(
  'pig',
  { animal: 'pig', wears: 'shirtAndTie', feels: 'sick', hands: 'fan', carries: { mouth: peg } },
  { x: -235, y: -305, size: 460 },
);
/**
 * Two half ellipses make one wavy stroke: the right half of the lower and the left half of the
 * upper meet at (0, 22).
 */
const whiff = (x: number, y: number, angle: number) =>
  painting(
    `whiff ${x}`,
    { x, y, angle },
    [curve('#7FA32B', 9, arc(0, 0, 16, 22, -90, 90)), curve('#7FA32B', 9, arc(0, 44, 16, 22, 90, 270))],
    part(FloatEffect, { reach: 12 }),
  );
const balloon = node(
  'balloon',
  { y: 170, width: 260, height: 290 },
  picture('skin', 'stink-balloon', {}, swaying(4)),
  whiff(-150, 70, 30),
  whiff(150, 20, -40),
  whiff(110, 140, -20),
  whiff(-60, 170, 10),
);
/**
 * Reaches from y 35 down to -185, which joins the balloon's lower edge at 25 to the ring on the
 * weight at about -180.
 */
const string = picture('string', 'string-whole', { y: -75, width: 50, height: 220 });
const weight = painting('weight', { y: -270 }, [
  curve(ink, 12, arc(0, 68, 22, 22, 0, 360)),
  outlined(dome(0, 0, 130, 66, '#8A90A8')),
  line(white, 6, -36, 22, -22, 42),
]);
/**
 * The scissors come first because the class cuts with index 0. The x values place them third from
 * the left on the screen.
 */
const tools = (
  [
    [pic('scissors'), 90],
    [pic('spoon'), -270],
    [pic('hair-pick'), -90],
    [pic('paintbrush'), 270],
  ] as const
).map(([icon, x]) => picture(icon.name, icon, square(x, -420, 140)));
const seconds = label('seconds', SECONDS, { x: 34 }, { size: 56 });
const snip = picture('snip', 'collision', { ...square(0, -75, 130), opacity: 0 });
const fug = veil('fug', '#A5C23F', 80);

export default level(
  vantu_kel_level_193,
  '这气球太臭了，快送走！',
  {
    items: tools,
    face: pig,
    role: pig,
    lblTime: seconds,
    cutSound: sound('snap'),
    ropeNode: string,
    cutEff: snip,
    ropeFrame: pics('string-whole', 'string-cut'),
    boomNode: balloon,
    throwSound: sound('whoosh'),
    fug,
  },
  office({ variant: 1, horizon: -150 }),
  fug,
  groundShadow(0, -270, 160),
  weight,
  pig,
  counter({ y: -340, depth: 160 }),
  shape(
    'clock',
    { x: 260, y: 365, width: 180, height: 90 },
    { fill: white, line: ink, radius: 45 },
    picture('watch', 'stopwatch', square(-42, 0, 64)),
    seconds,
  ),
  string,
  ...tools,
  balloon,
  snip,
  rightMark({ x: 60, y: 150 }),
);

export const solve = [drag('scissors', { to: 'string' }), drag('balloon', { by: [350, 0] })];
/**
 * A little longer than the one second before reset(), so the level is playable again at the end.
 */
export const wrong = [drag('spoon', { to: 'string' }), wait(1.1)];
