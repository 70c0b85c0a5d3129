/*
 * Has the player throw three pieces of rubbish into a bin, one of them hidden under a rug. The two
 * loose pieces can go at any time, but the third is inactive until a downward pull on the rug runs
 * moveDown, which swaps the lump for a real sock. Each piece that reaches the bin goes through
 * bin, which counts them and ends the level at the third.
 */
import { audio, burst, type Node, node, type Point, picture, sound, type Touch } from '#engine';
import { showInstead, twoPoses } from '#finale';
import { draggable, onSwipe, onTap, squash } from '#gestures';
import { level, levelBase, rightMark, vantu_kel_level_normal, vantu_kel_level_template } from '#level';
import { Friend } from '#puppet';
import {
  breathing,
  cream,
  downArrow,
  groundShadow,
  ink,
  kitchen,
  lilac,
  paint,
  painting,
  square,
  sun,
  WINDOW,
} from '#scenery';
import { drag, swipe } from '#solving';

/**
 * Must equal the number of children in goodsNode, or the win would come too early or not at all.
 */
const PIECES = 3;

/** Two pieces of rubbish lie about. The whistling dog has swept the third under the rug. */
export class vantu_kel_level_428 extends vantu_kel_level_normal {
  /** Holds the rubbish, "0" to "2". */
  goodsNode!: Node;
  trashNode!: Node;
  /** The rug, with its lump as its child. */
  touchNode!: Node;
  bgNode!: Node[];
  face0!: Node;
  face1!: Node;
  private minLength = 50;
  private times = 0;

  override start() {
    const start = () => this.gameBase.onClickSound();
    const miss = (touch: Touch) => this.gameBase.showWrong(touch);
    for (const thing of this.goodsNode.children) {
      // Read before any drag and kept for the callback, because the piece has left this place by
      // the time bin runs.
      const home = thing.position;
      draggable(this, thing, { target: this.trashNode, again: true, start, miss, hit: () => this.bin(thing, home) });
    }
    // The rug answers to two gestures at once: this one lets it follow the finger, and the swipe
    // below notices a pull of at least 50 downwards. Dragging it another way moves it without
    // uncovering the sock.
    draggable(this, this.touchNode, { home: false, front: false, start });
    onSwipe(this, this.touchNode, { way: 'down', min: this.minLength, hit: () => this.moveDown() });
    onTap(this, this.bgNode, miss, { oneFinger: true });
  }

  private moveDown() {
    // Found by name, so the hidden picture must be called 2. Its position also suits the burst,
    // because the rubbish node has no offset of its own.
    const hidden = this.goodsNode.find('2')!;
    showInstead(this.face0, this.face1);
    showInstead(this.touchNode.child(0)!, hidden);
    burst(this.node, 'dust', hidden.position);
  }

  private bin(thing: Node, home: Point) {
    thing.active = false;
    thing.position = home;
    audio.effect(sound('trash'));
    squash(this.trashNode);
    // The third piece cannot come before moveDown has shown the sock, so face1 is already the
    // visible pose when it turns proud.
    if (++this.times < PIECES) return;
    this.face1.get(Friend)!.feel('proud');
    burst(this.trashNode, 'stars', { x: 0, y: 220 });
    this.gameBase.gameRight(1);
  }
}

const { at, block, curve, dome, line, outlined, row } = paint;
/**
 * The toe comes first and the bulge is drawn over its lower part, so it seems to stick out from
 * underneath. As a child of the rug the lump moves along with it.
 */
const lump = node(
  'lump',
  { y: 60 },
  picture('toe', 'socks', { ...square(24, 84, 120), angle: 150 }),
  painting(
    'bulge',
    {},
    [
      dome(0, 0, 220, 84, lilac),
      curve(ink, 6, paint.arc(0, 0, 110, 84, 14, 166)),
      curve('#D9C8F2', 9, paint.arc(0, 0, 76, 56, 95, 150)),
    ],
    breathing(1.2),
  ),
);
/**
 * The anchor puts the lower edge at 0.38 * 330 = 125.4 below the origin, level with the fringe,
 * and the upper one at 204.6, above the bulge's top at 60 + 84 = 144. So the lump can be grabbed
 * too.
 */
const rug = painting(
  'rug',
  { x: -10, y: -280, width: 440, height: 330, anchorY: 0.38 },
  [
    row(13, 32, x => line(cream, 10, x, -104, x, -126)),
    outlined(block(0, -104, 430, 190, lilac, 20)),
    block(0, -84, 390, 150, '#9C7FCB', 12),
    [-130, 130].map(x => paint.star(x, -14, 96, sun, 4)),
    at(0, -36, downArrow(cream)),
  ],
  lump,
);
const rubbish = [
  picture('0', 'floppy-banana-skin', { x: 280, y: -430 }),
  picture('1', 'rolled-up-newspaper', square(-285, -410, 140)),
  picture('2', 'socks', { ...square(0, -200, 140), active: false }),
];
const goods = node('rubbish', {}, ...rubbish);
const bin = picture('bin', 'wastebasket', { ...square(240, -150, 250), anchorY: 0.06 });
/** Held by its stick. */
const broom = () => ({ paw: picture('broom', 'broom', { ...square(40, -40, 200), scaleX: -1 }) });
/**
 * broom() is called once for each pose, since one node cannot hang under two parents.
 */
const [innocent, caught] = twoPoses(
  'dog',
  { animal: 'dog', wears: 'checkedShirt', reacts: true },
  { x: -235, y: -130, size: 470 },
  { feels: 'whistle', carries: broom() },
  { feels: 'blush', carries: broom() },
);
/**
 * An empty node of the window's size, there to catch taps on the room.
 */
const room = node('room', WINDOW);
const base = levelBase(vantu_kel_level_template, {});

export default level(
  vantu_kel_level_428,
  '把垃圾都扔掉。',
  { gameBase: base, goodsNode: goods, trashNode: bin, touchNode: rug, bgNode: [room], face0: innocent, face1: caught },
  base,
  kitchen({ variant: 14, horizon: -40 }),
  room,
  innocent,
  caught,
  groundShadow(240, -148, 200),
  bin,
  rug,
  goods,
  rightMark({ x: 230, y: 220 }),
);

/**
 * The rug goes first, as the sock cannot be dragged until it is uncovered.
 */
export const solve = [swipe('rug', { by: [0, -120] }), ...['0', '1', '2'].map(name => drag(name, { to: [245, -50] }))];
export const wrong = [drag('0', { to: [0, 150] })];
