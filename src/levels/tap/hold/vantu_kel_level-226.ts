/*
 * A rabbit moves between three holes and is caught once the other two are held shut. Each finger's
 * hole goes into held, from which showLids sets the lids and the ruleOut list of the WhackAMole
 * component. That component reports a touch on the rabbit to grab, which catches it if two
 * different holes are held and otherwise sends it on, with every second miss counted as wrong.
 */
import {
  audio,
  burst,
  Mask,
  type Node,
  needs,
  node,
  type Picture,
  part,
  picture,
  type Sound,
  Sprite,
  shape,
  sound,
  type Touch,
  tween,
} from '#engine';
import { listen, shake } from '#gestures';
import { level, levelBase, rightMark, vantu_kel_level_normal, vantu_kel_level_template } from '#level';
import { animals, headPicture } from '#puppet';
import { farm, groundShadow, ink, mouseSign, paint, painting, square, wood } from '#scenery';
import { field, lift, press, tap, wait } from '#solving';
import { WhackAMole } from '#targets';

/**
 * With three holes, two shut ones leave just the rabbit's own.
 */
const HOLES_TO_SHUT = 2;

/** The rabbit slips into another burrow at every touch, unless both others are held shut. */
export class vantu_kel_level_226 extends vantu_kel_level_normal {
  whackamole = needs(WhackAMole);
  face = needs(Sprite);
  faceFrame!: Picture;
  /** What the rabbit gives back. */
  loot!: Node;
  scarecrow!: Node;
  hitSound!: Sound;
  /** The hole that each finger holds shut. */
  private readonly held = new Map<number, number>();
  /**
   * Counts missed grabs over the whole level; it isn't reset after a wrong one.
   */
  private clickNum = 0;

  /** A hole that the rabbit could still flee to. */
  protected get openHole() {
    // With an empty pool the index becomes -1, which gives undefined instead of a hole.
    return this.whackamole.holes[this.whackamole.indexPool[0] ?? -1];
  }

  /**
   * Counts different holes, so two fingers on the same one make 1 and don't catch the rabbit.
   */
  private get holeNum() {
    return new Set(this.held.values()).size;
  }

  override start() {
    const { whackamole } = this;
    whackamole.onTouchItemStartCallBack = touch => this.grab(touch);
    whackamole.showItemRand();
    for (const [i, hole] of whackamole.holes.entries()) {
      listen(this, hole, { start: touch => this.shut(touch, i), lift: touch => this.release(touch) });
    }
  }

  private shut(touch: Touch, hole: number) {
    if (!this.takesMoves()) return;
    this.gameBase.onClickSound();
    // The rabbit's own hole can't be held: a touch there makes the click but leaves the map as it
    // was.
    if (hole !== this.whackamole.holeIndex) this.held.set(touch.id, hole);
    this.showLids();
  }

  private release(touch: Touch) {
    // Comes before the check, so a lifted finger is forgotten even when moves are no longer taken.
    this.held.delete(touch.id);
    if (this.takesMoves()) this.showLids();
  }

  private showLids() {
    // ruleOut is the component's own list, written in place. With fingers on holes 0 and 2 it
    // becomes true, false, true, the same as the lids.
    const { holes, ruleOut } = this.whackamole;
    for (const [i, hole] of holes.entries())
      hole.child('lid')!.active = ruleOut[i] = [...this.held.values()].includes(i);
  }

  private grab(touch: Touch) {
    if (this.holeNum >= HOLES_TO_SHUT) return this.catchRabbit();
    this.clickNum++;
    // The first miss only makes the rabbit flee; the second, fourth and so on also show the wrong
    // mark.
    if (this.clickNum % 2 === 0) {
      this.gameBase.showWrong(touch);
      shake(this.scarecrow);
      this.whackamole.isAutoChange = true;
    }
    // Must precede the hop, as the mask's position still tells which hole the rabbit is leaving.
    burst(this.node, 'dust', this.whackamole.itemMask.position);
    this.whackamole.showItemRand();
  }

  private catchRabbit() {
    const { loot, whackamole } = this;
    this.face.picture = this.faceFrame;
    this.gameBase.gameRight();
    whackamole.isGame = false;
    audio.effect(this.hitSound);
    loot.active = true;
    for (const carrot of loot.children) {
      // Remembers the carrot's place in the layout, moves it to the rabbit and jumps by the
      // difference. From a rabbit at (-240, -352), the carrot meant for (95, -115) jumps by 335
      // and 237.
      const { x, y } = carrot;
      carrot.position = whackamole.itemMask.position;
      tween(carrot).jump(0.6, { x: x - carrot.x, y: y - carrot.y }, 300);
    }
    // A jump by no distance: it hops three times and lands where it stood.
    tween(this.scarecrow).jump(1.2, { x: 0, y: 0 }, 22, 3);
  }
}

const { outlined, oval, line, row, at, edged, polygon } = paint;
const GROUND = -330;
/**
 * The order here gives the index that held and ruleOut use, and showLids finds each lid by its
 * name.
 */
const holes = [-240, 0, 240].map((x, i) =>
  painting(
    `hole ${i}`,
    { x, y: GROUND, width: 225, height: 170 },
    outlined(oval(0, -8, 232, 130, '#B98552'), oval(0, 4, 186, 80, '#3C2A20')),
    painting('lid', { y: 12, active: false }, [
      outlined(oval(0, -8, 204, 92, '#CF9B62'), oval(0, 6, 204, 88, wood)),
      row(3, 52, across => line('#CF9B62', 5, across, -24, across, 36)),
      outlined(oval(0, 16, 46, 36, '#FF7F6B')),
    ]),
  ),
);
const face = picture('face', headPicture(animals.rabbit, 'sly'), square(0, 0, 260));
const rabbit = node(
  'rabbit',
  { y: 138, width: 190, height: 240 },
  shape('body', { y: -130, width: 140, height: 150 }, { fill: animals.rabbit.fur, line: ink, radius: 50 }),
  face,
  picture('snack', 'carrot', { ...square(46, -96, 90), angle: 10 }),
);
/**
 * The lower edge lies at the hole and the mask cuts off what hangs below it, so the body seems to
 * stick out of the ground.
 */
const opening = node('opening', { x: -240, y: GROUND - 22, width: 240, height: 320, anchorY: 0 }, part(Mask), rabbit);
const rims = painting(
  'rims',
  { y: GROUND },
  row(3, 240, x =>
    at(
      x,
      -36,
      outlined(oval(-58, 6, 56, 34, '#CF9B62'), oval(58, 6, 56, 34, '#CF9B62'), oval(0, -2, 84, 40, '#CF9B62')),
    ),
  ),
);
/**
 * The same two nodes are children of the scarecrow and the eyes given to WhackAMole.
 */
const pupils = [-40, 40].map(x => shape('pupil', square(x, 114, 28), { form: 'circle', fill: ink }));
const scarecrow = picture('scarecrow', 'scarecrow', { y: 120 }, ...pupils);
/**
 * Every third place, at index 0, 3 and 6, carries a carrot top; the others are bare ovals.
 */
const beds = painting('beds', { y: -150 }, [
  edged(paint.block(0, -40, 700, 76, '#C9A273', 38)),
  row(7, 95, (x, i) =>
    i % 3
      ? oval(x, -4, 44, 20, '#8F6B47')
      : at(
          x,
          -6,
          edged(polygon('#7FBF5F', 0, 0, -30, 60, -8, 44, 0, 76, 8, 44, 30, 60), paint.dome(0, -6, 40, 20, '#FFA45C')),
        ),
  ),
]);
/**
 * The positions are where the carrots land, since catchRabbit reads them before moving anything.
 */
const loot = node(
  'loot',
  { active: false },
  ...[-190, -95, 95, 190].map(x => picture('carrot', 'carrot', { ...square(x, -115, 110), angle: 45 })),
);
/**
 * The rims follow the opening so that they lie in front of the rabbit's lower end.
 */
const burrows = node(
  'burrows',
  {},
  part(WhackAMole, { holes, itemMask: opening, eyes: pupils, changeHoleSound: sound('pop') }),
  ...holes,
  opening,
  rims,
);
const base = levelBase(vantu_kel_level_template, {});

export default level(
  vantu_kel_level_226,
  '逮住爱打洞的兔子。',
  {
    gameBase: base,
    whackamole: burrows,
    face,
    faceFrame: headPicture(animals.rabbit, 'surprise'),
    loot,
    scarecrow,
    hitSound: sound('boing'),
  },
  base,
  farm({ variant: 3, horizon: -60 }),
  beds,
  groundShadow(0, -146, 110),
  scarecrow,
  loot,
  burrows,
  rightMark({ x: 230, y: 290 }),
  mouseSign(),
);

/**
 * Both presses name the same field, so it has to be read anew each time: the second needs the hole
 * that is still open after the first.
 */
export const solve = [
  press(field('openHole'), 2),
  press(field('openHole'), 3),
  wait(0.2),
  tap('rabbit'),
  lift(2),
  lift(3),
];
/**
 * Takes two taps, because a single miss shows no wrong mark.
 */
export const wrong = [tap('rabbit'), wait(0.3), tap('rabbit')];
