import { type Node, needs, node, point, tween } from '#engine';
import { clicks, type Drag, draggable, listen, shake } from '#gestures';
import { level, rightMark, StandingMarkLevel, sayWhy, wrongMark } from '#level';
import { type ActionWord, Friend, type Mood } from '#puppet';
import { remark, speakUp } from '#scenery';
import { drag, tap } from '#solving';
import { airfield, HANGING, putOn, takeOff, takeOffHat } from './airfield';

/** Where the basket catches on, counted from the balloon's knot. */
const ZONE = { side: 20, below: 128, above: 20 };
/** A basket that is let go this near to its place gets the pilot's advice. */
const NEAR_MISS = 170;
const ABOVE_REST = 17;
const BASKET_CODE = 2;
/** Keeps the words under the mark off the pilot's face. */
const BELOW_HAT = { x: 0, y: -50 };
/** What the pilot makes of each thing alone. */
const REFUSALS: [why: string, mood: Mood, action: ActionWord][] = [
  ['那我坐哪儿？', 'sad', 'shakeHead'],
  ['那是我的帽子！', 'cross', 'stomp'],
  ['这味儿，我晕机！', 'sick', 'totter'],
  ['还没飞就滑倒了！', 'dizzy', 'slip'],
  ['它会蹦，不会飞！', 'sweat', 'jump'],
];

/** A hot-air balloon lacks its basket: the pilot wears it for a hat. */
export class vantu_kel_level17 extends StandingMarkLevel {
  /** The balloon, the basket, then the junk. */
  btnNode!: Node[];
  /** One mark for each thing. */
  wrongMarks!: Node[];
  posNode!: Node;
  pilot = needs(Friend);
  /** What he says of a basket that hangs too low, and of one beside the ropes. */
  advice!: Node[];
  protected override rightStay = 2;
  private readonly btnState = [0, 0, 0, 0, 0];
  private isHat = true;

  private get isHitched() {
    const { x, y } = point.sub(this.btnNode[1]!.position, this.btnNode[0]!.position);
    return Math.abs(x) <= ZONE.side && y >= -ZONE.below && y <= ZONE.above;
  }

  override onLoad() {
    const [balloon, basket] = this.btnNode as [Node, Node];
    putOn(basket, this.pilot.node);
    const held = draggable(this, basket, {
      y: [-410, 350],
      edge: 'setBack',
      home: false,
      move: () => {
        if (this.isHat) takeOffHat(basket, this.pilot.node);
        this.isHat = false;
      },
      // the basket itself also moves with the pilot's head
      miss: touch => {
        const { x, y } = point.sub(touch.point, touch.start);
        if (Math.abs(x) < 2 && Math.abs(y) < 2) this.onBtn(null, BASKET_CODE);
        else if (point.distance(basket.position, HANGING) < NEAR_MISS && !this.isHitched) this.advise();
      },
    });
    // a button hears only taps, and players pull at the other things too
    for (const [index, thing] of this.btnNode.entries()) {
      if (thing !== basket) listen(this, thing, { cancel: () => this.onBtn(null, index + 1) });
    }
    this.poll(() => this.isHitched && this.hitch(balloon, held));
  }

  onBtn(_event: unknown, code: number | string) {
    const index = Number(code) - 1;
    if (!this.only1 || this.btnState[index] !== 0) return;
    this.btnState[index] = 1;
    const [why, mood, action] = REFUSALS[index]!;
    this.pilot.feel(mood, 1.2).act(action, 1.2);
    const mark = this.wrongMarks[index]!;
    if (Number(code) === BASKET_CODE) mark.position = point.add(this.btnNode[index]!.position, BELOW_HAT);
    else shake(this.btnNode[index]!);
    this.showWrong(mark).call(() => void (this.btnState[index] = 0));
    sayWhy(mark, why);
  }

  private advise() {
    const [higher, middle] = this.advice as [Node, Node];
    speakUp(this.btnNode[1]!.y < this.btnNode[0]!.y - ZONE.below ? higher : middle);
  }

  private hitch(balloon: Node, held: Drag) {
    this.decideWin();
    held.stop();
    this.pilot.feel('idea');
    tween(held.node)
      .to(0.5, { x: this.posNode.x, y: this.posNode.y + ABOVE_REST })
      .call(() => {
        takeOff(balloon, held.node, this.pilot.node);
        this.playRightAction();
      });
  }
}

const { scene, things, pilot } = airfield(text => [clicks(vantu_kel_level17, 'onBtn', { text, grow: 1.05 })]);
const wrongMarks = things.map(({ props: { x, y = 0 } }, i) => wrongMark({ x, y: i ? y : y + 170 }));
const bubble = { x: 232, y: 135, width: 270, height: 120 };
const advice = [remark('higher', '再高一点！', bubble, 'below'), remark('middle', '挂到绳子正中间！', bubble, 'below')];
const posNode = node('rest', { x: HANGING.x, y: HANGING.y - ABOVE_REST });

export default level(
  vantu_kel_level17,
  '哪两样东西能一起飞上天？',
  { btnNode: things, wrongMarks, posNode, pilot, advice },
  ...scene,
  posNode,
  ...advice,
  ...wrongMarks,
  rightMark({ x: 220, y: -60 }),
);

export const solve = [drag('basket', { through: [[HANGING.x - 70, -90]], to: [HANGING.x + 60, -90], speed: 250 })];
export const wrong = [tap('banana')];
