/*
 * Lets the player draw one line, then throws a snowball at the snowman: hitting the line wins,
 * hitting a collider tagged `MISSED` loses. An attempt starts in `initEventGame01_21_01`, which
 * puts the ball in place, makes it hop and opens drawing; the finished line leads to `throwStone`,
 * and the first contact is judged in `onStoneHit`. `lose` keeps the reason in `plea` for the next
 * attempt and restarts the game, while `bounceBack` sends the ball into Fibs and wins. The ball's
 * body is kinematic while tweens move it and dynamic only after the throw.
 */
import {
  audio,
  backOut,
  burst,
  type Node,
  needs,
  node,
  type Point,
  part,
  picture,
  point,
  type Sound,
  sound as soundFile,
  tween,
} from '#engine';
import { rightMark, wrongMark } from '#level';
import { DrawLineBody, PhysicsContact } from '#lines';
import { Body, BoxCollider, type Collider, type Contact } from '#physics';
import { guideHand, snow, square, white } from '#scenery';
import { field, wait as pause, stroke, until } from '#solving';
import { cast, inTurn, moves, poseNames, shows, sound, story, together, vantu_kel_level_storytemp, wait } from '#story';
import { obstacle, solidPen } from '../sets/falling';
import { fishBiscuit } from '../sets/fishBiscuit';
import { carrot, puddle, SNOWMAN, snowballPicture, snowman, tears, winterSun } from './snowman';

/** The tag of the colliders that the snowball must not reach. */
const MISSED = 1;
/**
 * Added to the start at (-240, -120), it brings the ball to (-120, -90), where the throw begins.
 */
const HOP = { x: 120, y: 30 };
const THROW = { x: 300, y: 75 };
const RECOIL = { x: -60, y: 30 };
/** From Fibs's feet. */
const HIT_POINT = { x: 50, y: 200 };

const PLEAS = { first: 1435, tooLow: 1503, tooHigh: 1504, elsewhere: 1505 };

/** Minnow has built the ideal boyfriend. Fibs has built a snowball. */
export class vantu_kel_level_story01_21 extends vantu_kel_level_storytemp {
  GameUI01_21_01!: Node;
  drawLineCom = needs(DrawLineBody);
  /** The first is the snowball. */
  g1_items!: Node[];
  /** Stands in for the snowball until the stage begins. */
  heldBall!: Node;
  boyfriend!: Node;
  nose!: Node;
  stoneSound!: Sound;
  private g1_itemStartPos: Point[] = [];
  /** The points of the stroke in progress. */
  private stroke: Point[] = [];
  /** What Minnow asks for; after a miss she tells what was wrong with the line. */
  private plea = PLEAS.first;

  override onLoad() {
    super.onLoad();
    // Drawing stays closed during the opening clip and the hop.
    this.drawLineCom.setCanDraw(false);
    // A new stroke replaces the old points, so `findFault` judges the latest one alone.
    this.drawLineCom.onDrawStartCallBack = ({ point }) => {
      this.stroke = [point];
    };
    this.drawLineCom.onDrawMoveCallBack = ({ point }) => this.stroke.push(point);

    this.stone.get(PhysicsContact)!.onBeginContact = (contact, _, other) => this.onStoneHit(contact, other);
    // Read at load, before a throw can move the ball, so that each attempt starts from the same
    // spot.
    this.g1_itemStartPos = this.g1_items.map(item => item.position);
  }

  /**
   * Leaves `plea` as it is: what `lose` found out is to be said at the start of the next attempt.
   */
  override resetView() {
    this.drawLineCom.setCanDraw(false);
    this.drawLineCom.cleanAllLine();

    this.stone.active = this.GameUI01_21_01.active = false;
    this.heldBall.active = true;
    // After a miss the snowman is left leaning at -3 degrees and his nose at -75.
    this.boyfriend.angle = this.nose.angle = 0;
  }

  private get stone() {
    return this.g1_items[0]!;
  }

  initEventGame01_21_01() {
    this.drawLineCom.cleanAllLine();
    // A lost throw leaves the body dynamic; without this, the simulation would move the ball
    // during the hop.
    this.stopStone();
    this.heldBall.active = false;
    this.storyGame.say(this.plea, this.storyGame.roles[0]!, { below: true });
    Object.assign(this.stone, { active: true, position: this.g1_itemStartPos[0], angle: 0 });
    // The order matters: drawing opens when the hop has ended, and the throw waits for the line.
    tween(this.stone)
      .to(0.2, point.add(this.stone.position, HOP))
      .call(() => this.drawOneLine(this.drawLineCom, () => this.throwStone()));
  }

  /**
   * Takes the ball from the simulation and gives it to tweens. Velocity and spin are cleared as
   * well, because a kinematic body goes on moving at the velocity it has.
   */
  private stopStone() {
    this.stone.stopTweens();
    Object.assign(this.stone.get(Body)!, { velocity: { x: 0, y: 0 }, spin: 0, kind: 'kinematic' });
  }

  private throwStone() {
    this.storyGame.hush();
    // A flat throw, 75 up for 300 across; from here the simulation carries the ball.
    Object.assign(this.stone.get(Body)!, { kind: 'dynamic', velocity: THROW });
    this.GameUI01_21_01.active = false;
  }

  private onStoneHit(contact: Contact, other: Collider) {
    // Played before the check below, so later bumps of the same throw are heard although they
    // decide nothing.
    audio.effect(this.stoneSound);
    // only the first contact decides, or one throw could both win and lose
    if (!this.isInGame) return;
    this.isInGame = false;
    // A contact can come without points, and then the ball's own place is marked. The win goes
    // through `after(0, ...)` instead of changing the body within the contact callback.
    if (other.tag === MISSED) this.lose(contact.points[0] ?? this.stone.toWorld());
    else this.after(0, () => this.bounceBack());
  }

  /** Why the snowball has missed the line. */
  private findFault() {
    // The height of the ball where it hit; the line is measured against it.
    const way = this.stone.toWorld().y;
    // Only points between the held ball and the snowman matter, since the throw has to be stopped
    // there.
    const between = this.stroke.filter(({ x }) => x > this.heldBall.toWorld().x && x < this.boyfriend.toWorld().x);
    if (this.stroke.length < 2) return PLEAS.first;
    // `every` is true for an empty list, hence the length checks. If the ball hits at y -40, a
    // line drawn at y 250 lies wholly above it and gives `tooHigh`. A line with points on both
    // sides of that height, or with none between the two, falls through to `elsewhere`.
    if (between.length && between.every(({ y }) => y < way)) return PLEAS.tooLow;
    if (between.length && between.every(({ y }) => y > way)) return PLEAS.tooHigh;
    return PLEAS.elsewhere;
  }

  private lose(at: Point) {
    const { storyGame } = this;
    // Comes first, while the ball is still where it hit.
    this.plea = this.findFault();
    this.drawLineCom.cleanAllLine();
    this.stone.active = false;
    burst(this.stone.parent!, 'dust', this.stone.position, { startColor: white, endColor: `${white}00` });
    tween(this.boyfriend).to(0.1, { angle: -8 }).to(0.3, { angle: -3 });
    tween(this.nose).to(0.3, { angle: -75 });
    // The hit is in world coordinates; subtracting the camera's position makes it relative to the
    // camera.
    void storyGame.showWrong(point.sub(at, storyGame.cameraInPrefab.node.position));
    storyGame.runAnim('role1', 'anim_face_cry_101');
    storyGame.runAnim('role2', ...poseNames('laugh', 102));
    this.after(1, () => void storyGame.regame());
  }

  private bounceBack() {
    const { stone, storyGame } = this;
    this.decideWin();
    const fibs = storyGame.roles[1]!;
    burst(stone.parent!, 'stars', stone.position);
    this.drawLineCom.cleanAllLine();
    // Must come before `tween(stone)`, because it cancels the ball's tweens too.
    this.stopStone();
    const flight = tween(stone);
    // The recoil goes to the left, so it is left out when the ball is already to the left of Fibs.
    // The turn to 720 degrees is then made in the single flight that remains.
    if (fibs.toWorld().x <= stone.toWorld().x) flight.to(0.2, { ...point.add(stone.position, RECOIL), angle: 360 });
    // Fibs's place goes through world coordinates into those of the ball's parent; `HIT_POINT`
    // then raises the goal from his feet by 200.
    flight.to(0.2, { ...point.add(stone.parent!.fromWorld(fibs.toWorld()), HIT_POINT), angle: 720 }).call(() => {
      stone.active = false;
      audio.effect(this.stoneSound);
      storyGame.runAnim('role2', ...poseNames('underatk', 102));
      storyGame.runAnim('role1', 'anim_face_laugh_101');
      this.after(0.5, () => {
        storyGame.runAnim('role2', ...poseNames('faint', 102), '_fade0-0');
        storyGame.say(1124, fibs);
        this.winStage({ markAfter: 0, resumeAfter: 1.5 });
      });
    });
  }
}

const [minnow, fibs, curly] = cast('minnow', 'fibs', 'curly');

const GROUND = -370;
const FIBS_X = -255;
const IN_PAW = square(-240, -120, 110);
const heldBall = picture('held snowball', snowballPicture, { ...IN_PAW, x: -165, y: -330, scale: 0.3 });
const snowball = picture(
  'snowball',
  snowballPicture,
  { ...IN_PAW, active: false },
  part(Body, { kind: 'kinematic' }),
  part(BoxCollider, { width: 92, height: 92 }),
  part(PhysicsContact),
);
const solid = (name: string, x: number, y: number, width: number, height: number) =>
  obstacle(name, { x, y }, width, height, MISSED);
/**
 * Together they close the scene in: the walls' inner faces are at x -500 and 500, the ground's top
 * is at -370 and the lid's underside at 850. A ball that passes both the line and the snowman
 * still meets something tagged `MISSED`, so the attempt comes to an end.
 */
const solids = [
  solid('boyfriend', SNOWMAN.x + 10, SNOWMAN.y + 190, 130, 380),
  solid('ground', 0, GROUND - 50, 1200, 100),
  solid('lid', 0, 900, 1200, 100),
  ...[-550, 550].map(x => solid(`wall ${x}`, x, 250, 100, 1400)),
];
// down to the bottom bar: a line in the snow counts too, and lets the ball pass
const { sheet, pen } = solidPen({ y: -100, height: 1040 });

/**
 * Three biscuits, 120 degrees apart on a circle of radius 112. Turning this parent makes them
 * circle round its middle.
 */
const biscuits = node(
  'flying biscuits',
  { x: FIBS_X + 20, y: -110, scale: 0 },
  ...[0, 120, 240].map(angle =>
    picture(`biscuit ${angle}`, fishBiscuit(), {
      ...point.turned({ x: 0, y: 112 }, angle),
      angle,
      width: 70,
      height: 42,
    }),
  ),
);

/**
 * In the closing clip the snowman begins to sink after 1.9 seconds and is flat at 2.8. His nose
 * drops separately to 10 above his base, so it outlasts him, and `curly` arrives for it at about
 * 2.7.
 */
export default story(vantu_kel_level_story01_21, {
  cast: [minnow, fibs, curly],
  props: [winterSun, puddle, snowman, ...solids],
  front: [carrot, biscuits, heldBall, snowball, sheet, pen],
  own: {
    drawLineCom: pen,
    g1_items: [snowball],
    heldBall,
    boyfriend: snowman,
    nose: carrot,
    stoneSound: soundFile('thud'),
  },
  imgRight: [rightMark({ y: 300 })],
  imgWrongs: [wrongMark()],
  stages: {
    '01_21_01': {
      from: 0,
      scene: snow({ variant: 1, sunless: true }),
      there: [
        minnow.at(262, GROUND - 40, { size: 0.7, skin: 'dayi', feels: 'love', hands: 'cheeks' }),
        fibs.at(FIBS_X, GROUND, { size: 0.74, does: 'kneel', feels: 'sly' }),
      ],
      before: [
        together(
          minnow.says(1122, undefined, { below: true }),
          moves(heldBall, { scale: 1, angle: -540, x: -192, y: -315 }, 2.4),
        ),
        together(fibs.does('stand'), fibs.hands('catch'), moves(heldBall, { x: -180, y: -170 }, 0.3)),
        together(fibs.says(1123, 'laugh'), minnow.feels('afraid')),
        fibs.hands('point', 'stand'),
      ],
      asks: '画线阻止',
      guides: [guideHand('guide line', { x: -10, y: 40 }, [0, -280])],
      after: [
        together(
          moves(biscuits, { scale: 1 }, 0.2),
          moves(biscuits, { angle: 200 }, 1),
          moves(winterSun, { scale: 1 }, 0.6, backOut),
        ),
        together(shows(tears), minnow.hands('stand')),
        together(
          minnow.says(1125, 'surprise'),
          moves(biscuits, { angle: 700 }, 2.4),
          inTurn(wait(2.2), moves(biscuits, { scale: 0 }, 0.2)),
          moves(tears, { y: 200 }, 2),
          inTurn(
            wait(1.9),
            together(
              moves(snowman, { scaleY: 0, scaleX: 0.8 }, 0.9),
              moves(puddle, { scale: 1 }, 0.9),
              moves(carrot, { y: SNOWMAN.y + 10 }, 0.9),
            ),
          ),
          inTurn(wait(1.5), curly.at(-510, GROUND - 50, { size: 0.74 }), curly.walksTo(-10, 1.2)),
        ),
        moves(carrot, { x: 28, y: -132, scaleX: -1 }, 0.25),
        together(
          sound('munching'),
          curly.feels('chew'),
          minnow.feels('cry'),
          moves(carrot, { x: 5, scaleX: -0.4 }, 0.9),
        ),
      ],
    },
  },
});

const canDraw = until(field('drawLineCom.canDraw'));
export const exceptions = { 1: { shortDragWins: 'Any line in its way throws the snowball back.' } };
/**
 * Straight down at x -10, across the way from the throw at x -120 to the snowman at 120.
 */
export const solve = { 1: [canDraw, stroke([-10, 40], [-10, -100], [-10, -240])] };
/** A line above the snowball's way. */
export const wrong = { 1: [canDraw, stroke([-100, 250], [60, 250]), pause(3)] };
