/*
 * Plays a penguin that sits in a hollow of an iceberg and has to be pushed out to the left into a
 * whirlpool. The portal's transfer wins the game, and falling into the sea or running out of time
 * loses it. A first touch by a line is remembered, because it decides both whether the penguin
 * giggles and what is said at the end. `miss` gathers the ways to lose and ignores calls once the
 * game is over.
 */
import {
  audio,
  burst,
  ClipPlayer,
  type Color,
  clip,
  cubicIn,
  evenly,
  type Node,
  type NodeSpec,
  needs,
  needsAll,
  node,
  type PartSpec,
  type Point,
  part,
  point,
  sound,
  track,
  tween,
} from '#engine';
import { rightMark } from '#level';
import { lands, PhysicsContact, Portal, parseCorners, terrain } from '#lines';
import { Body, CircleCollider, PolygonCollider } from '#physics';
import { Friend, friend } from '#puppet';
import { ink, lilac, paint, painting, remark, snow, speakUp, white } from '#scenery';
import { stroke, wait } from '#solving';
import { allBelow, banArea, FallingLines, fallingLevel, Tag } from './kit/FallingLines';
import { floorAt } from './kit/figures';
import { waves } from './kit/props';

/** A stick behind the penguin only rocks it in its hollow. What is thick and heavy wedges it out. */
export class vantu_kel_level_397 extends FallingLines {
  whirls = needsAll(Portal);
  sea = needs(PhysicsContact);
  slider = needs(PhysicsContact);
  penguin = needs(Friend);
  giggle!: Node;
  /** A line has met the penguin. */
  private isTouched = false;

  override start() {
    const slider = this.slider.node.get(Body)!;
    // This is the place of the wrong mark for a loss without a reason; `miss` moves it beside the
    // penguin when there is one.
    this.gameBase.wrongNode.position = { x: 180, y: 210 };
    for (const whirl of this.whirls) {
      whirl.onTransfer = ({ body }) => {
        // he drops out in full view, however fast he came in
        body!.velocity = { x: 0, y: 0 };
        audio.effect(sound('magic'));
        burst(whirl.connect!.node, 'stars');
        if (!this.gameBase.isGame) return;
        this.win();
        // he lands in the hollow, in front of the lines; none of them, nor a slope, holds him up above the ice
        slider.enabled = false;
        // Puts the penguin after its siblings, so that it is drawn in front of them. The tween can
        // then lead it straight down, because its body is off.
        slider.node.index = Number.POSITIVE_INFINITY;
        tween(slider.node).wait(0.2).to(0.7, { x: START, y: STANDS }, cubicIn);
        this.penguin.cheer();
      };
    }
    // The sea's floor lies 90 px below the painted surface, so the penguin is already under water
    // when the splash comes. Lines that fall in are ignored.
    this.sea.onBeginContact = (_contact, _own, { tag, node }) => {
      if (tag !== Tag.hero) return;
      audio.effect(sound('splash'));
      burst(this.node, 'water', node.position);
      this.miss();
    };
    this.slider.onBeginContact = (_contact, _own, { tag }) => {
      // Only the first touch by a line starts the check, so a line that rattles against the
      // penguin does not set off one giggle after another.
      if (tag !== Tag.loose || this.isTouched) return;
      this.isTouched = true;
      this.after(0.7, () => {
        // The push gets 0.7 s to take effect. A penguin at 40 px/s or less then laughs, while a
        // faster one is left to slide on.
        if (!this.gameBase.isGame || point.length(slider.velocity) > SLOW) return;
        this.penguin.feel('laugh').act('stand');
        this.giggle.position = point.add(slider.node.position, { x: 0, y: 218 });
        speakUp(this.giggle);
      });
    };
    this.drawLine.onFirstDrawEnd = () => this.penguin.act('slide');
    // The reason is given only if a line reached the penguin; otherwise the mark comes without
    // words of its own.
    this.drawLine.onTimeEnd = () => this.miss(this.isTouched ? '太轻了！' : undefined);
  }

  private miss(why?: string) {
    if (!this.gameBase.isGame) return;
    this.penguin.feel('sad').act('stand');
    const { wrongNode } = this.gameBase;
    if (why) wrongNode.position = point.add(this.slider.node.position, BESIDE);
    this.loseAndRestart(why);
  }
}

const ICE = -300;
const RIM = -230;
const SEA = -390;
/**
 * The middle of the hollow, whose floor runs from x -50 to 80. The collider's foot is 124 px wide,
 * which leaves 3 px on either side.
 */
const START = 15;
/**
 * The collider reaches 130 px below the node's origin, so at 131 the penguin starts 1 px clear of
 * the ice.
 */
const STANDS = ICE + 131;
/** In px/s: a push that leaves the penguin slower than this only tickles. */
const SLOW = 40;
/** From the penguin to the mark of a line that was too light. */
const BESIDE = { x: 150, y: 130 };
const BERG = `-200,${RIM} -110,${RIM} -50,${ICE} 80,${ICE} 180,-200 260,-30 335,-30 300,-460 -170,-460`;
/**
 * Sixteen points wind outwards from radius 10 to 107.5 while turning 13 degrees each, 195 in all.
 * `arms` repeats this spiral five times, 72 degrees apart.
 */
const arm = paint.times(16, i => point.turned({ x: 10 + i * 6.5, y: 0 }, i * 13));
const arms = (color: Color, width: number) =>
  paint.times(5, i => paint.at(0, 0, paint.curve(color, width, arm), 1, i * 72));
const spinning = clip('spin', {
  tracks: [track('', evenly(2, { angle: [0, -360] }))],
  times: Number.POSITIVE_INFINITY,
});
const pool = [
  arms(ink, 34),
  paint.disc(0, 0, 170, '#4B3A8F'),
  arms(lilac, 22),
  arms(white, 6),
  paint.disc(0, 0, 44, '#2E2360'),
];
/** Where he comes out again: only a wisp of cloud, so that nobody takes it for the whirlpool. */
const wisp = paint.at(0, 0, [arms('#F6DDE6', 20), paint.disc(0, 0, 60, '#F6DDE6')], 0.7);
const whirl = (name: string, at: Point, portal: PartSpec, radius: number, art: paint.Art): NodeSpec =>
  node(
    name,
    at,
    part(Body, { kind: 'static' }),
    part(CircleCollider, { radius, sensor: true, tag: Tag.fixture }),
    portal,
    node('spin', {}, part(ClipPlayer, { clips: [spinning], playsOnLoad: true }), painting('whirl', {}, art)),
  );
/**
 * The two portals name each other, and `near` does not exist yet on this line. The arrow puts off
 * reading it; `near` can then take `far` directly.
 */
const far: PartSpec<Portal> = part(Portal, { connect: () => near });
const near: PartSpec<Portal> = part(Portal, { connect: far });
const whirls = [
  whirl('far whirl', { x: -10, y: 175 }, far, 45, wisp),
  whirl('near whirl', { x: -250, y: RIM + 136 }, near, 85, pool),
];

const penguin = friend(
  'penguin',
  { animal: 'penguin', wears: 'stripedJumper', looks: 'left', feels: 'think', shadow: false },
  { y: -130, size: 280 },
);
/**
 * The body cannot turn and has no friction, so a push makes the penguin slide and not topple. The
 * pointed head of the collider gives a line no flat top to rest on.
 */
const body = node(
  'slider',
  { x: START, y: STANDS },
  part(Body, { turns: false }),
  part(PhysicsContact),
  part(PolygonCollider, {
    points: parseCorners('-62,-130 -62,70 -5,140 62,70 62,-130'),
    tag: Tag.hero,
    friction: 0,
    density: 0.1,
  }),
  penguin,
);
const giggle = remark('giggle', '好痒！', { width: 230, height: 80 }, 'below');
const sea = floorAt(SEA - 90, { tag: Tag.fixture, friction: 1 }, part(PhysicsContact));
/**
 * Lines may start neither inside the ice nor lower than 6 px above the floor of the hollow.
 */
const bans = [banArea(parseCorners(BERG)), allBelow(ICE + 6)];

export default fallingLevel(
  vantu_kel_level_397,
  '把企鹅推进旋涡里。',
  {
    whirls,
    sea,
    slider: body,
    penguin,
    giggle,
    game: { dynamicObjs: [body], resultTime: 6, polyNodes: bans },
    watchAt: { x: -305, y: 330 },
  },
  snow({ variant: 2, time: 'dusk', bare: true, horizon: -340 }),
  sea,
  ...bans,
  terrain(parseCorners(BERG), lands.glacier, 0),
  ...whirls,
  body,
  giggle,
  painting('sea', {}, waves(SEA, '#4C8FC7')),
  rightMark({ x: 200, y: 200 }),
);

/**
 * A closed loop above the right-hand slope, 120 px across, makes a bulky body that comes down on
 * the penguin's right.
 */
export const solve = [stroke([140, 180], [200, 120], [140, 60], [80, 120], [140, 180]), wait(3.5)];
/**
 * A single stick of 140 px is the light case. The wait of 7 s outlasts the countdown of 6, so the
 * loss is reached.
 */
export const wrong = [stroke([130, 10], [130, -130]), wait(7)];
