/*
 * Runs a level in two stages on one robot. First each shoulder plate slides outward into its slot;
 * when both have landed, the limp arms are swapped for live ones that begin to listen. Then moves
 * on an arm raise it step by step, and each arm that gets up opens one eye through a clip. The
 * second raised arm wakes the robot and wins. Plates and slots are paired by their index, and the
 * clips find the eyes by node name.
 */
import {
  audio,
  backOut,
  burst,
  ClipPlayer,
  clip,
  evenly,
  InputBlocker,
  type Node,
  node,
  part,
  pic,
  sound,
  track,
  tween,
} from '#engine';
import { type Drag, listen, slider } from '#gestures';
import { BaseLevel, BesideBase, level, levelBase, rightMark } from '#level';
import { friend } from '#puppet';
import { beckoning, coral, groundShadow, ink, leaf, paint, painting, sun, WINDOW, white, workshop } from '#scenery';
import { drag, tap, wait } from '#solving';

/** Where the two shoulder plates start; they can't be pushed further in. */
const INNERMOST = [-65.005, 86.55] as const;
/**
 * The outer end of both tracks; the slots lie well inside it, at 11 - 172 = -161 and 11 + 172 =
 * 183.
 */
const OUTERMOST = 340;
/** An arm's turn at each move of the finger, the angle at which it is up, and its greatest. */
const ARM = { step: 5, up: 110, limit: 115 };

/** The robot's morning exercises: shoulder plates out, arms up, and its eyes open one by one. */
export class vantu_kel_level_224 extends BesideBase {
  /** The two plates, and their slots in the same order. */
  goodsRootNode!: Node;
  containerRootNode!: Node;
  leftHand!: Node;
  rightHand!: Node;
  /** The limp arms, shown until the plates are in place. */
  leftHand_temp!: Node;
  rightHand_temp!: Node;
  arrows!: Node;
  smile!: Node;
  /**
   * Counts plates whose glide has ended, not those merely dropped on their slots.
   */
  private platesInPlace = 0;
  /**
   * Arms that have reached the top. Membership keeps the sound and the eye clip from playing
   * again, and the size tells when both are up.
   */
  private readonly raised = new Set<Node>();

  override onLoad() {
    // Plate 0 slides between -340 and -65.005, plate 1 between 86.55 and 340. Swapping the
    // children of either parent would send a plate toward the slot on the other side.
    for (const [i, plate] of this.goodsRootNode.children.entries()) {
      const slot = this.containerRootNode.child(i)!;
      const sliding: Drag = slider(this, plate, {
        axis: 'x',
        range: i ? [INNERMOST[1], OUTERMOST] : [-OUTERMOST, INNERMOST[0]],
        oneFinger: true,
        target: slot,
        early: true,
        home: 0.3,
        // The blocker goes on before the glide, and the plate counts as placed only after it. The
        // slot's position can be used for the plate as it is, because neither parent node is
        // shifted.
        hit: () => {
          slot.child('joint')!.active = true;
          sliding.glideTo(slot.position, 0.2, () => this.lockPlate());
        },
      });
    }
  }

  /**
   * The first plate just snaps. The second swaps the arms and adds their listeners, so an arm
   * can't be turned before both plates are home.
   */
  private lockPlate() {
    audio.effect(sound('snap'));
    if (++this.platesInPlace < INNERMOST.length) return;
    this.leftHand.active = this.rightHand.active = this.arrows.active = true;
    this.leftHand_temp.active = this.rightHand_temp.active = false;
    listen(this, this.leftHand, { move: () => this.turn(this.leftHand, -1, 'face1') });
    listen(this, this.rightHand, { move: () => this.turn(this.rightHand, 1, 'face0') });
  }

  /**
   * Each move event adds a fixed 5 degrees, however far or in whatever direction the finger went,
   * so an arm never sinks again. From 0 it takes 22 moves to reach 110, where the eye opens; one
   * more leads to 115, and after that the limit refuses the step. The left arm turns by negative
   * angles, hence the absolute values.
   */
  private turn(arm: Node, way: number, face: string) {
    if (!this.takesMoves() || Math.abs(arm.angle) + ARM.step > ARM.limit) return;
    arm.angle += way * ARM.step;
    if (Math.abs(arm.angle) < ARM.up || this.raised.has(arm)) return;
    audio.effect(sound('ding'));
    this.node.get(ClipPlayer)!.play(face);
    if (this.raised.add(arm).size === 2) this.wake();
  }

  /**
   * The win is decided at once, while gameRight waits half a second so that the smile, which takes
   * 0.3, can finish growing.
   */
  private wake() {
    this.base.decideWin();
    this.arrows.active = false;
    tween(this.smile).to(0.3, { scale: 1 }, backOut);
    burst(this.node, 'stars', { x: MIDDLE, y: 330 });
    this.after(0.5, () => this.base.gameRight());
  }
}

const { arc, at, block, bothSides, curve, disc, dome, line, outlined, polygon, row } = paint;
const MIDDLE = 11;
const SHOULDER = { x: 172, y: 50 };
const STEEL = '#B9C8DA';
const TEAL = '#6FCFC4';
const SCREEN = '#2E3C55';
const body = painting('robot', { x: MIDDLE, width: 290, height: 800 }, [
  outlined(
    bothSides([
      block(70, -400, 56, 200, STEEL),
      disc(70, -310, 74, TEAL),
      dome(78, -440, 136, 70, coral),
      block(136, 195, 34, 80, coral, 12),
    ]),
    block(0, SHOULDER.y - 22, 2 * SHOULDER.x, 44, STEEL),
    block(0, 100, 90, 50, STEEL),
    block(0, -230, 280, 345, TEAL, 44),
    block(0, 320, 14, 50, STEEL),
    disc(0, 380, 42, coral),
    block(0, 135, 260, 195, TEAL, 50),
    block(0, 158, 208, 148, SCREEN, 34),
    block(0, -185, 190, 130, white, 24),
  ),
  row(3, 54, (x, i) => outlined(block(x, -160, 34, 36 + 22 * i, paint.cycle([coral, sun, leaf], i), 8))),
  bothSides(curve('#8FA3C4', 8, arc(50, 258, 24, 16, 180, 360))),
  line('#8FA3C4', 8, -22, 192, 22, 192),
]);
const eye = (name: string, x: number) =>
  painting(name, { x: MIDDLE + x, y: 252, scale: 0 }, [
    disc(0, 0, 66, '#A6FBFF'),
    disc(0, 0, 30, SCREEN),
    disc(8, 8, 12, white),
  ]);
/**
 * The path is the name of an eye node. Renaming the node without the clip would leave that eye at
 * its starting scale of 0.
 */
const opens = (name: string, path: string) => clip(name, { tracks: [track(path, evenly(0.2, { scale: [1.4, 1] }))] });
const smile = painting('smile', { x: MIDDLE, y: 204, scale: 0 }, dome(0, 0, 92, -36, '#A6FBFF'));

/**
 * The anchor at the top edge makes the arm hang from the shoulder and turn around it. Limp arms
 * are grey and start visible; the live ones start hidden.
 */
const arm = (name: string, side: number, isLimp: boolean) => {
  const art = outlined(
    block(0, -130, 46, 130, STEEL),
    row(2, 44, x => block(x, -196, 24, 60, isLimp ? STEEL : sun, 12)),
    block(0, -156, 78, 50, isLimp ? STEEL : sun, 18),
    disc(0, 0, 70, SCREEN),
  );
  return painting(
    name,
    { x: MIDDLE + side * SHOULDER.x, y: SHOULDER.y, width: 130, height: 220, anchorY: 1, active: isLimp },
    art,
  );
};
/**
 * The keys double as the level's field names, so this object is spread into the fields and its
 * values into the scene.
 */
const arms = {
  leftHand: arm('leftHand', -1, false),
  rightHand: arm('rightHand', 1, false),
  leftHand_temp: arm('limp left arm', -1, true),
  rightHand_temp: arm('limp right arm', 1, true),
};
/**
 * Shared with the blocker in the slot, so that it covers just the area of a plate that has landed.
 */
const PLATE = { width: 116, height: 110 };
const plates = node(
  'plates',
  {},
  ...INNERMOST.map((x, i) =>
    painting(`${i}`, { x, y: SHOULDER.y, ...PLATE }, [
      outlined(block(0, -50, 116, 104, coral, 36)),
      at(0, 2, polygon(white, -26, 10, 2, 10, 2, 26, 32, 0, 2, -26, 2, -10, -26, -10), 1, i ? 0 : 180),
    ]),
  ),
);
/** Keeps the touches on a plate in its slot from the room, where they would be wrong. The arms lie in front. */
const joint = node('joint', { ...PLATE, active: false }, part(InputBlocker));
const slots = node(
  'slots',
  {},
  ...[-1, 1].map((side, i) =>
    node(`${i}`, { x: MIDDLE + side * SHOULDER.x, y: SHOULDER.y, width: 4, height: 100 }, joint),
  ),
);
const swing = [
  curve(ink, 10, arc(SHOULDER.x - 40, 0, 190, 190, -52, -4)),
  outlined(paint.peak(SHOULDER.x + 150, -16, 50, 46, sun)),
];
const arrows = painting('arrows', { x: MIDDLE, y: SHOULDER.y - 20, active: false }, bothSides(swing), beckoning(0.03));
const room = node('room', WINDOW);

export default level(
  vantu_kel_level_224,
  '帮机器人整理装备。',
  { goodsRootNode: plates, containerRootNode: slots, ...arms, arrows, smile },
  levelBase(BaseLevel, { bgNode: room }),
  part(ClipPlayer, { clips: [opens('face1', 'left eye'), opens('face0', 'right eye')] }),
  workshop({ variant: 2 }),
  room,
  groundShadow(MIDDLE, -440, 380),
  body,
  eye('left eye', -50),
  eye('right eye', 50),
  smile,
  arrows,
  slots,
  ...Object.values(arms),
  plates,
  friend(
    'mechanic',
    { animal: 'raccoon', wears: 'builder', holds: pic('wrench'), feels: 'think', reacts: true },
    { x: -265, y: -475, size: 270 },
  ),
  rightMark({ x: 250, y: -290 }),
);

/**
 * The plates end near -185 and 207, a little beyond their slots at -161 and 183. The wait outlasts
 * the 0.2 second glide, after which the arms can be dragged.
 */
export const solve = [
  drag('plates/0', { by: [-120, 0] }),
  drag('plates/1', { by: [120, 0] }),
  wait(0.5),
  drag('leftHand', { by: [-140, 260] }),
  drag('rightHand', { by: [140, 260] }),
];
export const wrong = [tap('mechanic')];
