/*
 * Holds a snowball above a snowman until the first line is finished, then lets it fall while a
 * countdown runs. A contact with the snowman before the end loses, swaps him for a heap and asks
 * for a restart after a pause. If the countdown runs out first, breatheAgain() freezes the ball,
 * gives it a face and sends a small snowball back at the squirrel. isGame keeps the two endings
 * apart, so whichever comes first counts.
 */
import {
  audio,
  backOut,
  burst,
  bus,
  ClipPlayer,
  clip,
  evenly,
  Label,
  type Node,
  needs,
  node,
  part,
  pic,
  picture,
  point,
  type Sound,
  Sprite,
  shape,
  sound,
  track,
  tween,
} from '#engine';
import { placeInWorld } from '#gestures';
import { level, rightMark } from '#level';
import { countDown, DrawLineLevel, groundUnder, lands, lineSheet, Man, stopwatch, terrain } from '#lines';
import { Body, BoxCollider, CircleCollider } from '#physics';
import { Friend, friend } from '#puppet';
import { coral, ink, paint, painting, snow, square, white, wood } from '#scenery';
import { stroke, wait } from '#solving';

/** Seconds for which the snowman must stay untouched. */
const COUNTDOWN = 5;
/** Seconds after a loss until the next attempt. */
const PAUSE = 2;

/** A squirrel drops a snowball on the snowman. Lines fall here too, unless they lie on the pegs. */
export class vantu_kel_level_19 extends DrawLineLevel {
  stone = needs(Body);
  man = needs(Man);
  stoneSoundContact?: Sound;
  bombAnim? = needs(ClipPlayer);
  lblTime = needs(Label);
  snowman = needs(Sprite);
  squirrel = needs(Friend);
  trapdoor!: Node;
  face!: Node;
  reply!: Node;

  override start() {
    // Drops the details of the contact, so there is no check of what touched the snowman: a
    // falling line counts like the ball.
    this.man.onBeginContactCallBack = () => this.onManBeginContact();
  }

  override onFirstDrawEndCallBack() {
    // Until now the ball was static and hung in place; this is what lets it fall.
    this.stone.kind = 'dynamic';
    tween(this.trapdoor).to(0.4, { angle: 100 }, backOut);
    this.squirrel.act('throw');
    countDown(this, this.lblTime, { seconds: COUNTDOWN, when: () => this.isGame, end: () => this.breatheAgain() });
  }

  onManBeginContact() {
    // Several contacts can arrive in a row; those after the first must not start a second loss or
    // restart.
    if (!this.isGame) return;
    const { node: man } = this.man;
    man.active = false;
    audio.effect(this.stoneSoundContact);
    if (this.bombAnim) {
      // Goes through world coordinates, so the heap lands on the snowman's spot even if the two
      // nodes have different parents. Its body comes along from below the picture and takes over
      // as the obstacle.
      placeInWorld(this.bombAnim.node, man.toWorld());
      Object.assign(this.bombAnim.node, { angle: man.angle, opacity: 255 });
      this.bombAnim.play();
    }
    burst(this.node, 'smoke', man.position, { startColor: white, speed: 400, spread: 90 });
    this.squirrel.feel('laugh').act('laugh');
    this.gameWrong();
    this.after(PAUSE, () => bus.emit('onRestartBtn'));
  }

  private breatheAgain() {
    this.snowman.picture = pic('snowman-glad');
    // the snowball turns out to be good company
    this.stone.kind = 'static';
    // The face is a child of the ball and turns with it. A ball that has rolled by 130 gets a face
    // at -130, which comes out upright.
    this.face.angle = -this.stone.node.angle;
    tween(this.face).to(0.4, { scale: 1 }, backOut);
    this.squirrel.feel('cross').act('stomp');
    this.gameRight();
    this.returnToSender();
  }

  private returnToSender() {
    const { reply, squirrel } = this;
    const from = this.stone.node.position;
    // Waits 0.4 seconds, as long as the face takes to grow, then appears at the ball. The jump
    // takes an offset: from (0, 100) to HEAD at (160, 365) it is (160, 265).
    tween(reply)
      .wait(0.4)
      .set({ ...from, active: true })
      .jump(0.35, point.sub(HEAD, from), 60)
      .call(() => {
        audio.effect(sound('bonk'));
        // the crumbs fall before they reach the title
        burst(this.node, 'dust', HEAD, { startColor: white, speed: 350, spread: 180, gravity: 900 });
        squirrel.wear({ hat: 'dollop' }).feel('cold').act('shiver');
      })
      .hide();
  }
}

const FOOT_Y = -420;
const PEG = { x: 150, y: -10 };
/** Under each peg; it holds a line that was drawn only from one peg to the other. */
const LEDGE = { width: 110, height: 22, offset: { x: 0, y: -37 } };
const PERCH_Y = 215;
const { arc, block, curve, disc, bothSides, outlined, polygon } = paint;
const frame = painting('posts', {}, [
  paint.edged(
    bothSides(block(PEG.x, -480, 24, 480 + PEG.y, '#DCC3A4')),
    block(345, -480, 50, 480 + PERCH_Y, '#DCC3A4'),
  ),
  outlined(block(330, PERCH_Y - 22, 500, 22, wood, 8)),
]);
/**
 * The ledge box reaches from 48 to 26 below the peg's centre, so its top meets the lowest point of
 * the round knob. Between the two ledges 190 stay open.
 */
const pegs = [-PEG.x, PEG.x].map(x =>
  node(
    'peg',
    { x, y: PEG.y },
    part(Body, { kind: 'static' }),
    part(CircleCollider, { radius: 26, friction: 2 }),
    part(BoxCollider, { ...LEDGE, friction: 2 }),
    painting('ledge', LEDGE.offset, outlined(block(0, -LEDGE.height / 2, LEDGE.width, LEDGE.height, wood, 8))),
    painting('knob', {}, outlined(disc(0, 0, 52, coral), disc(0, 0, 14, white))),
  ),
);
/**
 * Just a drawing with no body: the ball is held up by being static, not by this board. The node
 * sits near the right end, so turning it swings the board down like a flap. Its top is level with
 * PERCH_Y.
 */
const trapdoor = painting(
  'trapdoor',
  { x: 84, y: PERCH_Y - 11 },
  outlined(block(-70, -11, 150, 22, wood, 8), disc(0, 0, 26, coral)),
);
const face = painting('face', { scale: 0 }, [
  bothSides([disc(26, 18, 15, ink), disc(44, -8, 22, '#FFB7C9')]),
  curve(ink, 6, arc(0, -12, 24, 20, 200, 340)),
  outlined(polygon('#FF8A2B', -4, 12, -4, -6, 50, -2)),
]);
/**
 * Starts one radius above PERCH_Y, so it seems to lie on the trapdoor.
 */
const stone = node(
  'stone',
  { y: PERCH_Y + 78 },
  part(Body, { kind: 'static' }),
  part(CircleCollider, { radius: 78, density: 0.2 }),
  picture('snow', 'snowball', square(0, 0, 176)),
  shape('outline', square(0, 0, 162), { form: 'circle', line: ink }),
  face,
);
/** The squirrel's head. */
const HEAD = { x: 160, y: PERCH_Y + 150 };
const reply = picture('reply', 'snowball', { ...square(0, 0, 70), active: false });
const squirrel = friend(
  'squirrel',
  { animal: 'squirrel', wears: 'winterCoat', feels: 'sly', looks: 'left', shadow: false },
  { x: 165, y: PERCH_Y, size: 190 },
);
const snowman = picture('snowman', 'snowman-worried', { y: -12, anchorY: 0 });
/**
 * The box covers heights from 5 to 285 above his feet. Being static, he is not pushed away by what
 * hits him.
 */
const man = node(
  'man',
  { y: FOOT_Y },
  part(Body, { kind: 'static' }),
  part(BoxCollider, { width: 110, height: 280, offset: { x: 0, y: 145 } }),
  part(Man),
  snowman,
);
/**
 * Stretches the heap to double height, squashes it to 0.8 and lets it settle at 1.
 */
const slump = clip('slump', { tracks: [track('', evenly(0.4, { scaleY: [2, 0.8, 1] }))] });
/** Waits below the picture. Whatever hits the snowman comes to rest on it. */
const bombAnim = picture(
  'heap',
  'snowman-heap',
  { y: -1500, anchorY: 0.12, opacity: 0 },
  part(Body, { kind: 'static' }),
  part(BoxCollider, { width: 120, height: 120, offset: { x: 0, y: 60 } }),
  part(ClipPlayer, { clips: [slump] }),
);
const { sheet, fields } = lineSheet();
const { watch, lblTime } = stopwatch();

export default level(
  vantu_kel_level_19,
  '接住落下的大雪球！',
  {
    ...fields,
    bodyType: 'dynamic',
    friction: 0.8,
    stone,
    man,
    snowman,
    squirrel,
    trapdoor,
    face,
    reply,
    bombAnim,
    lblTime,
    stoneSoundContact: sound('thud'),
  },
  snow({ variant: 1, bare: true }),
  frame,
  terrain(groundUnder(`-400,-480 -80,${FOOT_Y} 80,${FOOT_Y} 400,-480`), lands.glacier),
  ...pegs,
  trapdoor,
  squirrel,
  man,
  bombAnim,
  stone,
  reply,
  sheet,
  watch,
  rightMark({ x: -180, y: 230 }),
);

/**
 * Passes above both pegs at x -150 and 150, drops onto them and sags in the middle, which keeps
 * the ball from rolling off.
 */
export const solve = [stroke([-250, 120], [0, 50], [250, 120]), wait(5)];
/**
 * At 160 wide it fits through the opening of 190 between the ledges and falls on the snowman.
 */
export const wrong = [stroke([-80, 100], [80, 100]), wait(3)];
