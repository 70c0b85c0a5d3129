/*
 * Lets the player carry a float and hook out of the lake and into the neighbour's bucket, after
 * which a timed scene lands the fish. The fishing line is not a picture: it is redrawn in
 * `lateUpdate` between two entries of `linePoint`, and each stage of the scene moves the line just
 * by changing `ends`. A drop on the bucket starts `dip`, which one second later leads to `land`,
 * where the rods, faces and fish are swapped and the win is reported.
 */
import { audio, burst, Drawing, type Node, needs, node, type Point, part, picture, sound, type Touch } from '#engine';
import { showInstead, twoPoses } from '#finale';
import { boxesMeet, clicks } from '#gestures';
import { level, rightMark } from '#level';
import { strokeLine } from '#polygons';
import { blue, coral, glow, ink, meadow, paint, painting, square, sun, swaying, WINDOW, white, wood } from '#scenery';
import { drag, tap } from '#solving';
import { gameBase, HelpLevel } from './HelpLevel';

/**
 * Furthest the tackle may be dragged to either side of the middle.
 */
const REACH = 358;

/** Nothing bites in the lake, but the neighbour has his back to a full bucket. */
export class vantu_kel_level_449 extends HelpLevel {
  touchNode!: Node;
  hook!: Node;
  /** Rod, hook, bucket, fish, raised rod. */
  linePoint!: Node[];
  girlHand0!: Node;
  girlHand1!: Node;
  girlFace0!: Node;
  girlFace1!: Node;
  boyPoint0!: Node;
  boyPoint1!: Node;
  boyFace0!: Node;
  boyFace1!: Node;
  bucket!: Node;
  water!: Node;
  fish!: Node;
  /** Its first child is the fish in the bucket. */
  shadow!: Node;
  graphics = needs(Drawing);
  graphics1 = needs(Drawing);
  /** The line's two ends, as places in `linePoint`. */
  private ends: [number, number] = [0, 1];

  override onLoad() {
    // The neighbour's rod and float stay put, so his line is drawn once, while hers follows the
    // drag and needs a fresh stroke each frame.
    drawLine(this.graphics1, this.boyPoint0, this.boyPoint1);
    // Only x is bounded, because the hook has to be lifted: it starts at y -310 - 34 = -344 and
    // the bucket stands at y 0.
    this.pickUp(this.touchNode, {
      x: [-REACH, REACH],
      home: false,
      fits: () => boxesMeet(this.hook, this.bucket),
      hit: () => this.dip(),
    });
  }

  override lateUpdate() {
    drawLine(this.graphics, this.linePoint[this.ends[0]]!, this.linePoint[this.ends[1]]!);
  }

  /**
   * A tap on the background counts as wrong, unless more than one finger is down.
   */
  onTouchStart2(touch: Touch) {
    if (touch.fingers.length <= 1) this.wrongTapAt(touch);
  }

  private dip() {
    this.gameBase.decideWin();
    showInstead(this.touchNode, this.water);
    // The hook's eye is hidden along with the tackle, so the line is tied to the bucket rim
    // instead.
    this.ends = [0, 2];
    audio.effect(sound('splash'));
    burst(this.node, 'water', this.water.position);
    this.after(1, () => this.land());
  }

  private land() {
    showInstead(this.girlHand0, this.girlHand1);
    showInstead(this.boyFace0, this.boyFace1);
    showInstead(this.girlFace0, this.girlFace1);
    showInstead(this.water, this.fish);
    // The raised rod has its own tip, so both ends change here: from the raised tip to the fish's
    // mouth.
    this.ends = [4, 3];
    this.shadow.child(0)!.active = false;
    this.gameBase.gameRight(1.3);
  }
}

/**
 * Clearing first keeps old strokes from piling up. The ends sit under different parents, the eye
 * being inside the tackle, so both are converted to the pen's own space before the stroke.
 */
function drawLine(pen: Drawing, from: Node, to: Node) {
  pen.clear();
  strokeLine(pen, from.toSpaceOf(pen.node), to.toSpaceOf(pen.node));
}

const { block, disc, dome, line, outlined, row, times } = paint;
const DECK = -70;
/**
 * Shared by the painted rods and the point nodes, so a line starts exactly where its rod ends.
 */
const TIPS = { low: { x: -90, y: 230 }, raised: { x: -30, y: 400 }, his: { x: 345, y: 250 } };
/**
 * The wide dark stroke goes first and the narrow one over it, which leaves a rim of (16 - 7) / 2 =
 * 4.5 on each side.
 */
const rod = (name: string, gripX: number, tip: Point, active = true) =>
  painting(name, { active }, [
    line(ink, 16, gripX, DECK + 90, tip.x, tip.y),
    line(sun, 7, gripX, DECK + 90, tip.x, tip.y),
  ]);
const bobber = (y: number) => outlined(disc(0, y, 56, white), dome(0, y, 56, 28, coral));
const lake = painting('lake', { y: DECK - 60 }, [
  block(0, -800, WINDOW.width, 860, '#8FD3EE'),
  times(4, i => row(5 + (i % 2), 210, x => block(x, -110 - i * 110, 80, 8, '#BFE6F7', 4))),
  outlined(
    row(4, 310, x => block(x, -70, 40, 110, '#B98B5A', 10)),
    block(0, 24, WINDOW.width, 40, wood),
  ),
]);
const hook = picture('hook', 'anglers-hook', { x: -8, y: -34, width: 80, height: 90 });
const eye = node('eye', { y: 60 });
const tackle = painting('tackle', { x: -90, y: -310, width: 130, height: 170 }, bobber(34), hook, eye);
const BUCKET = { x: 15, y: DECK + 70 };
const bucket = picture('bucket', 'anglers-bucket', { ...BUCKET, width: 170, height: 160 });
/**
 * Kept apart from the bucket picture so that `land` can take the fish out while the bucket stays.
 */
const catchOfTheDay = node('in the bucket', BUCKET, picture('head', 'fish', { ...square(0, 74, 140), angle: -70 }));
const splash = node(
  'splash',
  { x: BUCKET.x, y: BUCKET.y + 110, active: false },
  picture('drops', 'sweat-droplets', square(0, 0, 110), swaying(20, 0.3)),
);
/**
 * Its origin is the mouth, at the same place as the 'fish mouth' point. If one is moved, the other
 * must follow, or the line will end in the air.
 */
const fish = node(
  'fish',
  { x: -20, y: 290, active: false },
  swaying(12, 0.5),
  picture('dangling', 'fish', { ...square(0, -80, 200), angle: -90 }),
);
/**
 * The order is fixed, as `ends` refers to these by index: 0 and 1 while fishing, 0 and 2 in the
 * bucket, 4 and 3 for the catch.
 */
const points = [
  node('rod tip', TIPS.low),
  eye,
  node('bucket rim', { x: BUCKET.x, y: BUCKET.y + 70 }),
  node('fish mouth', { x: -20, y: 290 }),
  node('raised tip', TIPS.raised),
];
const hisTip = node('his tip', TIPS.his);
const hisBobber = painting('his bobber', { x: 330, y: -230, scale: 0.6 }, bobber(0));

const sitting = { does: 'sit', hands: 'holdthing', shadow: false } as const;
const [girlFace0, girlFace1] = twoPoses(
  'cat',
  { ...sitting, animal: 'cat', wears: 'raincoat', color: sun },
  { x: -260, y: DECK, size: 380 },
  { feels: 'bored', reacts: true },
  { feels: 'laugh' },
);
const [boyFace0, boyFace1] = twoPoses(
  'otter',
  { ...sitting, animal: 'otter', wears: 'dungarees', color: blue, hat: 'straw' },
  { x: 200, y: DECK, size: 380 },
  { feels: 'sleep' },
  { feels: 'surprise' },
);
const [girlHand0, girlHand1] = [rod('rod', -200, TIPS.low), rod('raised rod', -200, TIPS.raised, false)];
const pen = (name: string) => node(name, {}, part(Drawing, { lineWidth: 4 }));
const [graphics, graphics1] = [pen('her line'), pen('his line')];

/**
 * The eye is left out when the points are added to the scene, because it already belongs to the
 * tackle and has to move with it.
 */
export default level(
  vantu_kel_level_449,
  '帮他们钓到鱼。',
  {
    gameBase,
    touchNode: tackle,
    hook,
    linePoint: points,
    girlHand0,
    girlHand1,
    girlFace0,
    girlFace1,
    boyPoint0: hisTip,
    boyPoint1: hisBobber,
    boyFace0,
    boyFace1,
    bucket,
    water: splash,
    fish,
    shadow: catchOfTheDay,
    graphics,
    graphics1,
  },
  gameBase,
  meadow({ variant: 3, time: 'dawn', horizon: 0, bare: true }),
  lake,
  node('background', WINDOW, clicks(vantu_kel_level_449, 'onTouchStart2')),
  girlHand0,
  girlHand1,
  rod('his rod', 264, TIPS.his),
  girlFace0,
  girlFace1,
  boyFace0,
  boyFace1,
  ...points.filter(point => point !== eye),
  hisTip,
  graphics1,
  hisBobber,
  catchOfTheDay,
  graphics,
  bucket,
  splash,
  fish,
  glow(tackle),
  tackle,
  rightMark({ y: -300 }),
);

export const solve = [drag('tackle', { to: 'bucket' })];
export const wrong = [tap([180, -380])];
