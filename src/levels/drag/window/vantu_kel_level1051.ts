/*
 * Lets the player drag a rabbit-shaped window over a foggy meadow with two dark shadows. The
 * window holds its own copy of the sunny meadow, lined up with the one under the fog, so it seems
 * to look through. While it moves, the shadows' eyes follow it and it glows over the right place.
 * Letting go there lifts the fog and swaps the shadow for a rabbit that eats a carrot; letting go
 * over the bush brings an excuse.
 */
import {
  audio,
  burst,
  type Color,
  Drawing,
  Mask,
  type Node,
  node,
  OverlapPolygon,
  type Point,
  part,
  picture,
  point,
  Shape,
  shape,
  sound,
  type Touch,
  tween,
} from '#engine';
import { distanceBetween, shiver } from '#gestures';
import { PolyMask } from '#lens';
import { BagDrag, level } from '#level';
import {
  coral,
  glow,
  groundShadow,
  ink,
  lilac,
  meadow,
  paint,
  painting,
  pink,
  remark,
  setGlow,
  speakUp,
  square,
  sun,
  swaying,
  veil,
  water,
  white,
} from '#scenery';
import { drag } from '#solving';

/** A window in the shape of a rabbit shows the foggy meadow in the sun. One of the two shadows below is only a bush. */
export class vantu_kel_level1051 extends BagDrag {
  /** What only looks like a rabbit in the fog. */
  bush!: Node;
  /** What the bush says when the window is put over it. */
  excuse!: Node;
  /**
   * The one lying on the stage under the fog, not its twin inside the window, which is hidden with
   * the window at the end.
   */
  carrot!: Node;
  protected override reach = { low: -450, high: 450 };

  override start() {
    for (const shadow of this.shadows)
      tween(shadow.child('eye')!).forever(round => round.wait(2).to(0.07, { scaleY: 0.1 }).to(0.07, { scaleY: 1 }));
  }

  private get shadows() {
    return [this.target, this.bush];
  }

  /**
   * Both the glow and the release ask this, so the window lights up exactly where letting go would
   * count.
   */
  private get fits() {
    return this.isOnTarget(0, 1 / 8);
  }

  protected override canMove(index: number) {
    return index === 0;
  }

  protected override pressed(index: number) {
    this.raise(index);
  }

  protected override moved(index: number, touch: Touch) {
    const window = this.bagArray[index]!;
    // Child 1 is the sunny meadow, after the gloss. It has to shift against the window to stay in
    // line with the stage, so the order of these two children matters.
    this.carry(index, touch, [window.child(1)!]);
    for (const shadow of this.shadows) {
      // The pupil moves 7 px from the eye's middle towards the window. With its radius of 10 it
      // reaches 17, inside the white's 21. The bush is mirrored by scaleX -1, so x is flipped once
      // more or its eye would look the wrong way.
      const { x, y } = point.times(point.unit(point.sub(window.position, shadow.position)), 7);
      shadow.child('eye')!.child(0)!.position = { x: x * shadow.scaleX, y };
    }
    setGlow(window, this.fits);
  }

  protected released(index: number) {
    const fits = index === 0 && this.fits;
    const node = this.bagArray[index]!;
    this.clickMusic();
    if (fits) {
      this.isFinsh = true;
      const fog = node.parent!.child('item4Temp');
      if (fog) fog.active = false;
      this.onBtn({ node }, index);
    } else if (distanceBetween(node, this.bush) < 90) {
      // The two shadows stand 356 px apart, so releasing a touch on the rabbit's shadow doesn't
      // lead here, only a window left near the bush.
      shiver(this.bush);
      speakUp(this.excuse);
    }
    this.lower(index);
  }

  protected solved() {
    const { target } = this;
    const { x, y } = target;
    const rabbit = target.child(0)!;
    this.bagArray[0]!.active = false;
    rabbit.active = true;
    this.bush.active = target.child('eye')!.active = false;
    // Only the fill turns transparent. Switching the whole node off would hide the rabbit too,
    // since it is a child of the shadow.
    target.get(Shape)!.fill = '#00000000';
    burst(this.node, 'confetti', { x, y });
    this.nibble();
    this.jumpForJoy(rabbit, () => this.playRightAction(this.node, { x: x + 75, y: y - 175 }));
  }

  /** The nearest carrot leaps to the rabbit's mouth and goes in three bites. */
  private nibble() {
    const mouth = { x: this.target.x - 136, y: this.target.y - 4 };
    const carrot = tween(this.carrot)
      .wait(0.4)
      .to(0.4, { ...mouth, angle: 100 });
    // All bites join the same tween, so they follow the leap in turn: 0.8 s until the carrot
    // arrives, then three times 0.35 s, and it is gone after 1.85 s.
    for (const scale of [0.8, 0.5, 0]) {
      carrot
        .wait(0.25)
        .call(() => audio.effect(sound('crunch')))
        .to(0.1, { scale });
    }
  }
}

// biome-ignore format: pairs of x and y around the rabbit's picture
const corners = [
  15, 107, 17, 112, 16, 120, 15, 126, 12, 130, 6, 136, 1, 139, -4, 140, -10, 140, -15, 139, -20, 136, -73, 100,
  -89, 97, -105, 90, -114, 84, -120, 78, -130, 65, -147, 27, -150, 13, -149, 0, -146, -11, -140, -21, -130, -30,
  -120, -36, -110, -39, -80, -40, -80, -110, -81, -112, -90, -118, -97, -127, -100, -138, -99, -143, -98, -146,
  -94, -149, -91, -150, -10, -150, 68, -149, 76, -147, 84, -144, 91, -140, 97, -134, 104, -126, 108, -118, 127, -60,
  129, -49, 130, -38, 129, -27, 127, -16, 136, -10, 142, -4, 147, 5, 150, 16, 149, 30, 143, 43, 138, 49, 131, 54,
  118, 59, 104, 60, 94, 57, 82, 49, 74, 38, 72, 37, 56, 40, 36, 40, 44, 41, 50, 43, 57, 47, 63, 53, 67, 60, 70, 68,
  70, 76, 68, 85, 65, 92, 60, 99, 55, 102, 48, 106, 37, 108,
];
/**
 * Even entries are x and take the next entry as y; odd ones add nothing. The list begins 15, 107,
 * so the first point is { x: 15, y: 107 }. Its length must stay even.
 */
const outline: Point[] = corners.flatMap((x, i) => (i % 2 ? [] : [{ x, y: corners[i + 1]! }]));
const SIZE = { width: 320, height: 320 };
const RABBIT = { ...SIZE, x: 178, y: -155 };
const BUSH = { ...SIZE, x: -178, y: -155, scaleX: -1 };

const { arc, at, curve, disc, edged, line, oval, polygon, times } = paint;
const colors: Color[] = [coral, '#FFB35C', '#FFE173', '#A6DA70', water, lilac];
/**
 * Each band's radii are 30 less than the last, from 450 by 480 down to 300 by 330. At 32 wide,
 * neighbours overlap by 2 px and leave no gap.
 */
const rainbow = colors.map((color, i) => curve(color, 32, arc(0, -150, 450 - i * 30, 480 - i * 30, 0, 180)));
const flower = (color: Color) => [
  line('#5FA845', 8, 0, 0, 0, 70),
  edged(times(5, i => at(0, 80, disc(0, 24, 34, color), 1, i * 72))),
  disc(0, 80, 26, sun),
];
const leaves = [-30, 0, 30].map(angle => at(0, 66, edged(oval(0, 24, 16, 52, '#6FBF4B')), 1, angle));
const pulled = [
  leaves,
  edged(polygon('#FF9440', -7, 0, -20, 58, -12, 70, 12, 70, 20, 58, 7, 0)),
  line('#D96F24', 4, -15, 46, -2, 46),
  line('#D96F24', 4, 2, 26, 11, 26),
];
/**
 * The top of the pulled carrot's root, cut off at y 50. Shifted down by 50 in the planted carrot,
 * the cut lies in the middle of the earth mound.
 */
const shoulder = edged(polygon('#FF9440', -17, 50, -20, 58, -12, 70, 12, 70, 20, 58, 17, 50));
const carrot = [oval(0, 0, 56, 16, '#B98553'), at(0, -50, [leaves, shoulder])];
const garden = [
  rainbow,
  edged(oval(0, -350, 720, 230, '#DDB07C')),
  [at(-300, -235, flower(pink)), at(-215, -215, flower(white), 0.8), at(305, -240, flower(lilac))],
  [at(-170, -335, carrot), at(-265, -375, carrot, 1.1), at(280, -380, carrot, 1.1)],
];

const blossoms = () =>
  painting('blossoms', {}, [
    [at(-70, 40, flower(white), 0.3), at(20, -40, flower(pink), 0.3), at(85, 10, flower(white), 0.3)],
    [at(-30, -110, flower(sun), 0.3), at(70, -100, flower(pink), 0.3)],
  ]);
const snack = () => painting('carrot', { x: -50, y: -425, scale: 1.2, angle: 78 }, pulled);
/**
 * Called twice, for the stage and for the window, so each gets nodes of its own. Both copies must
 * look the same for the window to pass as a hole in the fog.
 */
const sunny = () =>
  meadow(
    { bare: true, horizon: -150 },
    painting('garden', {}, garden),
    groundShadow(RABBIT.x, -305, 290),
    groundShadow(BUSH.x, -305, 290),
    shape('bush', BUSH, { form: 'polygon', points: outline, fill: '#5FA845', line: ink, lineWidth: 8 }, blossoms()),
    picture('butterfly', 'butterfly-plain', square(230, 300, 100), swaying(14)),
  );

/**
 * The release looks the fog up by this name to hide it.
 */
const fog = veil('item4Temp', '#E4E8EAD4');

const eye = () =>
  shape(
    'eye',
    { x: -98, y: 54, width: 42, height: 42 },
    { form: 'circle', fill: white },
    shape('pupil', { x: -4, y: 6, width: 20, height: 20 }, { form: 'circle', fill: ink }),
  );
const dark = { form: 'polygon', points: outline, fill: '#493222A8' } as const;
/**
 * The rabbit must stay the first child, because the ending fetches it by position. It waits
 * inactive until then.
 */
const shadow = shape('shadow', RABBIT, dark, picture('rabbit', 'meadow-rabbit', { ...SIZE, active: false }), eye());
const bush = shape('bush shadow', BUSH, dark, eye());
const excuse = remark('excuse', '我只是一丛灌木！', { x: -170, y: 80, width: 300, height: 110, zIndex: 2 }, 'below');

const START = { x: -165, y: 220 };
/**
 * The meadow sits at minus START, which cancels the window's own place and lines it up with the
 * stage. The ink line is 40 wide and the white one over it 28, leaving 6 px of ink on either side.
 * The gloss comes first among the children, but its zIndex keeps it above the meadow.
 */
const window = node(
  'window',
  { ...SIZE, ...START, zIndex: 1 },
  part(Shape, { form: 'polygon', points: outline, line: ink, lineWidth: 40 }),
  part(Shape, { form: 'polygon', points: outline, line: white, lineWidth: 28 }),
  part(OverlapPolygon, { points: outline }),
  part(Drawing),
  part(Mask, { shape: 'drawing' }),
  part(PolyMask),
  shape('gloss', { x: -70, y: 90, width: 60, height: 400, angle: -35, zIndex: 1 }, { fill: '#FFFFFF55' }),
  node('sunny meadow', { x: -START.x, y: -START.y }, sunny(), snack()),
);

const ripe = snack();

/**
 * The window must come first in bagArray, as only index 0 can be dragged. Both shadows come after
 * the fog, so it doesn't dim them.
 */
export default level(
  vantu_kel_level1051,
  '小兔子该站在哪里？',
  { bagArray: [window, shadow], bush, excuse, carrot: ripe },
  sunny(),
  ripe,
  fog,
  bush,
  shadow,
  glow(window),
  window,
  excuse,
);

export const solve = [drag('window', { to: 'shadow' })];
