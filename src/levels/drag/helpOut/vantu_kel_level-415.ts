/*
 * Runs a scene in which a grasshopper is dragged up to a red line and two chameleons strike at it.
 * Touching the line calls putOutTongue(), which aims both tongues and sets them moving; update()
 * then lengthens and shortens them frame by frame. Tips that meet tie a knot and win. Otherwise
 * the tongues go back in, the wrong mark appears and the grasshopper glides home. `isMove` blocks
 * a new drag from the strike until that glide ends, and stays set after a win.
 */
import {
  audio,
  backOut,
  burst,
  DEGREE,
  type Node,
  needs,
  node,
  OverlapCircle,
  type OverlapShape,
  overlap,
  type Picture,
  part,
  pics,
  picture,
  type Sound,
  Sprite,
  shape,
  sound,
  tween,
} from '#engine';
import { boxesMeet, type Drag, distanceBetween, Wenzi } from '#gestures';
import { level, rightMark } from '#level';
import { coral, forest, groundShadow, ink, paint, painting, WINDOW, white, wood } from '#scenery';
import { drag, wait } from '#solving';
import { background, gameBase, HelpLevel } from './HelpLevel';

/**
 * Tells a tip whether it has run into the other tip or into the grasshopper.
 */
const TAG = { tongue: 0, grasshopper: 1 };
const LOWEST_KNOT = -241.675;

interface Tongue {
  node: Node;
  owner: Sprite;
  /** The owner at rest, and with the tongue out. */
  frames: Picture[];
  reach: number;
  /** 1 on the way out, −1 on the way back, 0 while it is still. */
  direction: number;
}

/** Two chameleons strike at whatever reaches the line. Exactly between them, their tongues meet first. */
export class vantu_kel_level_415 extends HelpLevel {
  grasshopperNode!: Node;
  redLineNode!: Node;
  /** A tongue's children are its tip and the caught grasshopper. */
  tongueNode0!: Node;
  tongueNode1!: Node;
  pointNode0!: Node;
  pointNode1!: Node;
  intersectingTongueNode!: Node;
  boySprite = needs(Sprite);
  girlSprite = needs(Sprite);
  boySpriteFrame!: Picture[];
  girlSpriteFrame!: Picture[];
  anxinNode!: Node;
  xiuSound!: Sound;
  private readonly shetouSpeed = 1000;
  private isMove = false;
  private tongues: Tongue[] = [];
  private hopping!: Drag;

  override onLoad() {
    // The tips report their hits through overlaps, so these must be switched on.
    overlap.on = true;
    const tongue = (node: Node, end: Node, owner: Sprite, frames: Picture[]) => {
      node.child(0)!.get(Wenzi)!.onCollisionEnter = (other, tip) => this.onCollisionEnter(other, tip.node);
      // The distance from the mouth to the end point is 520 for both tongues. With one speed and
      // one reach they are equally long at any moment.
      return { node, owner, frames, reach: distanceBetween(node, end), direction: 0 };
    };
    this.tongues = [
      tongue(this.tongueNode0, this.pointNode0, this.boySprite, this.boySpriteFrame),
      tongue(this.tongueNode1, this.pointNode1, this.girlSprite, this.girlSpriteFrame),
    ];
    this.hopping = this.pickUp(this.grasshopperNode, {
      y: [this.grasshopperNode.y - 60, this.redLineNode.y],
      home: false,
      front: false,
      when: () => !this.isMove,
      // Tests the small box on the grasshopper's back, not its whole picture, so the strike comes
      // only when the body itself is at the line.
      move: () => boxesMeet(this.grasshopperNode.child(0)!, this.redLineNode) && this.putOutTongue(),
    });
  }

  override update(seconds: number) {
    for (const tongue of this.tongues) if (tongue.direction) this.tongueLengthening(seconds, tongue);
  }

  private putOutTongue() {
    this.isMove = true;
    // Height from the mouths to the line: 250 + 100 = 350.
    const drop = this.tongueNode0.y - this.redLineNode.y;
    for (const tongue of this.tongues) {
      tongue.owner.picture = tongue.frames[1]!;
      // The tongue hangs down at angle 0, so the sideways offset over the drop gives the tilt.
      // With the grasshopper at x 0 the angles are about 32 and -32 degrees and the tongues cross
      // on the line, about 413 px from each mouth. At x -220 they are 0 and about -51, and the
      // tips miss each other.
      tongue.node.angle = Math.atan((this.grasshopperNode.x - tongue.node.x) / drop) / DEGREE;
      tongue.node.opacity = 255;
      tongue.direction = 1;
    }
    audio.effect(this.xiuSound);
  }

  private tongueLengthening(seconds: number, tongue: Tongue) {
    const { node, reach } = tongue;
    const length = node.height + this.shetouSpeed * seconds * tongue.direction;
    if (length > reach) tongue.direction = -1;
    // Clamped, so a long frame can neither overshoot the reach nor leave a negative height.
    node.height = Math.max(0, Math.min(length, reach));
    // The origin is the top of the tongue, so the tip and the caught grasshopper have to be moved
    // down by hand.
    for (const end of node.children) end.y = -node.height;
    if (length > 0) return;
    tongue.direction = node.opacity = 0;
    tongue.owner.picture = tongue.frames[0]!;
    node.child(1)!.active = false;
    // Both tongues finish together; only the first reports, so the failure is shown once.
    if (node !== this.tongueNode0) return;
    this.gameBase.showWrong(this.grasshopperNode);
    this.resetPos();
  }

  private resetPos() {
    this.hopping.glideTo(this.hopping.home, 0.2, () => {
      // Shown again and released for dragging only once it is home, since a caught grasshopper is
      // hidden during the glide.
      this.grasshopperNode.active = true;
      this.isMove = false;
    });
  }

  private onCollisionEnter(other: OverlapShape, tip: Node) {
    if (other.tag === TAG.tongue) return this.tieKnot(tip);
    // The first tip to touch gets the grasshopper; the other then catches nothing.
    if (!this.grasshopperNode.active) return;
    this.grasshopperNode.active = false;
    tip.parent!.child(1)!.active = true;
  }

  private tieKnot(tip: Node) {
    const knot = this.intersectingTongueNode;
    // Each tip has this callback, so one meeting can be reported twice. Once the knot is shown,
    // further reports are ignored.
    if (knot.active) return;
    // Takes the tip's height in the knot's own space, but never lower than the limit.
    knot.position = { x: this.grasshopperNode.x, y: Math.max(LOWEST_KNOT, tip.toSpaceOf(knot.parent!).y) };
    tween(knot).set({ scale: 0.4 }).show().to(0.3, { scale: 1 }, backOut);
    for (const tongue of this.tongues) {
      // Stops update() from pulling the tongues in, so they stay stretched out to the knot. A tip
      // may have caught the grasshopper just before, so that picture is hidden again.
      tongue.direction = 0;
      tongue.node.child(1)!.active = false;
    }
    this.grasshopperNode.active = false;
    burst(this.node, 'dust', this.grasshopperNode.position);
    audio.effect(sound('boing'));
    tween(this.anxinNode).wait(0.7).show().to(0.25, { scale: 1 }, backOut);
    this.gameBase.gameRight(1);
  }
}

const { block, disc, dome, outlined, oval } = paint;
const MOUTH = { x: 220, y: 250 };
const REACH = 520;
const flesh = { fill: '#FF8FA8', line: ink, radius: 14, lineWidth: 5 } as const;
/**
 * Anchored at its top with height 0, so it grows downwards from the mouth. The tip must stay the
 * first child and the caught grasshopper the second.
 */
const tongue = (i: number, x: number) =>
  shape(
    `tongue ${i}`,
    { x, y: MOUTH.y, width: 28, height: 0, anchorY: 1, opacity: 0 },
    flesh,
    shape(
      `${i}`,
      { width: 44, height: 44 },
      { ...flesh, form: 'circle' },
      part(OverlapCircle, { tag: TAG.tongue }),
      part(Wenzi),
    ),
    picture('caught', 'daring-grasshopper', { angle: 30, active: false }),
  );
const [tongueNode0, tongueNode1] = [tongue(0, -MOUTH.x), tongue(1, MOUTH.x)];
const pointNode0 = node('reach 0', { x: -MOUTH.x, y: MOUTH.y - REACH });
const pointNode1 = node('reach 1', { x: MOUTH.x, y: MOUTH.y - REACH });
const lime = picture('lime', 'chameleon-lime-waiting', { x: -150, y: 285 });
const plum = picture('plum', 'chameleon-plum-waiting', { x: 150, y: 285, scaleX: -1 });
const tape = shape(
  'red line',
  { y: -100, width: WINDOW.width, height: 18 },
  { fill: '#F2545B', line: ink, lineWidth: 4 },
);
const hopper = picture(
  'grasshopper',
  'daring-grasshopper',
  { x: -220, y: -390, width: 180, height: 140 },
  node('back', { width: 100, height: 50 }),
  part(OverlapCircle, { tag: TAG.grasshopper, radius: 56 }),
);
const knot = picture('knot', 'tongue-bow', { active: false });
const safe = node(
  'safe',
  { x: 200, y: -262, scale: 0, active: false },
  picture('smug', 'smug-grasshopper', { scaleX: -1.2, scaleY: 1.2 }),
);
const toadstool = painting('toadstool', { x: 200, y: -460 }, [
  paint.edged(block(0, 0, 60, 80, white, 20), dome(0, 60, 230, 76, coral)),
  [disc(-56, 88, 26, white), disc(8, 108, 30, white), disc(62, 84, 22, white)],
]);

export default level(
  vantu_kel_level_415,
  '带蚂蚱到红线，别被吃掉。',
  {
    gameBase,
    bgNode: [background],
    grasshopperNode: hopper,
    redLineNode: tape,
    tongueNode0,
    tongueNode1,
    pointNode0,
    pointNode1,
    intersectingTongueNode: knot,
    boySprite: lime,
    girlSprite: plum,
    boySpriteFrame: pics('chameleon-lime-waiting', 'chameleon-lime-gaping'),
    girlSpriteFrame: pics('chameleon-plum-waiting', 'chameleon-plum-gaping'),
    anxinNode: safe,
    xiuSound: sound('whoosh'),
  },
  gameBase,
  forest({ variant: 3, bare: true, sunless: true }),
  background,
  painting(
    'branch',
    { y: 166 },
    outlined(oval(-320, -14, 90, 40, '#8FD14F'), oval(60, -12, 90, 40, '#8FD14F'), block(0, 0, WINDOW.width, 36, wood)),
  ),
  lime,
  plum,
  tape,
  pointNode0,
  pointNode1,
  groundShadow(200, -460, 170),
  toadstool,
  groundShadow(-220, -445, 170, hopper),
  hopper,
  tongueNode0,
  tongueNode1,
  knot,
  safe,
  rightMark({ x: -170, y: -300 }),
);

/**
 * Moves to the middle below the line first, so that x is already 0 when the line is touched.
 */
export const solve = [drag('grasshopper', { through: [[0, -300]], to: [0, -100] })];
/**
 * Goes straight up on the left. The pause outlasts the strike, which takes about 0.52 s each way
 * at 1000 px per second.
 */
export const wrong = [drag('grasshopper', { to: [-220, -100] }), wait(1.2)];
