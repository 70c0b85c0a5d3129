import { audio, Component, Label, type Node, pick, type Sound, Sprite, type Touch } from '#engine';
import { Body, CircleCollider, holdGravity, holdPhysicsOn } from '#physics';
import { PoolType } from '../../frame/ConstDefine';
import { clickLock } from '../../frame/Decorator';
import { Manager } from '../../frame/Manager';
import { BottleBallLine } from './BottleBallLine';

const GRAVITY = { x: 0, y: -1000 };
/** In the space of `ballRootNode`. */
const DROP_POINT = { x: 0, y: 535 };
/** The width of a ball of density 1. */
const USUAL_SIZE = 100;
const SPINS = [-5, 5];
/** Seconds from the last drop to the verdict. */
const SETTLING = 3;

const countOf = (option: Node) => option.children[1]!.get(Label)!;

/** The player drops all balls into a bottle, in any order; the attempt fails if one is left on the rim line. */
export class BottleBall extends Component {
  ballRootNode!: Node;
  /** Each child is an option: its first child shows the ball at its size, its second is the label with the count. */
  optionNode!: Node;
  bottleBallLine!: Node;
  itemUrl = 'morra3/prefabs/smallpart/BottleballItem';
  dropSound?: Sound;
  startAmount: number[] = [];

  gameRight = () => {};
  gameError = () => {};
  /** A ball has begun to fall; `isLast` if the verdict follows. */
  onDrop = (_isLast: boolean) => {};

  /** Balls that are counted but have not come from the pool yet. */
  private awaited = 0;
  private releases: (() => void)[] = [];

  override onLoad() {
    this.enablePhysics();
    this.startAmount = this.optionNode.children.map(option => Number(countOf(option).text));
  }

  enablePhysics() {
    this.releases.push(holdPhysicsOn(), holdGravity(GRAVITY));
  }

  override onDestroy() {
    for (const release of this.releases.splice(0)) release();
  }

  @clickLock(0.2)
  createBallHandle({ current: option }: Touch) {
    const count = countOf(option);
    if (Number(count.text) <= 0) return;
    count.text = Number(count.text) - 1;
    this.awaited++;
    Manager.nodePool.getOne(PoolType.Ball, this.itemUrl).then(
      ball => {
        this.awaited--;
        if (this.isValid) this.drop(ball, option);
        else Manager.nodePool.put(PoolType.Ball, ball);
      },
      () => {
        this.awaited--;
        if (this.isValid) count.text = Number(count.text) + 1;
      },
    );
  }

  judgeResult() {
    if (!this.isEmpty()) return;
    this.after(SETTLING, () =>
      this.bottleBallLine.get(BottleBallLine)!.isContact ? this.gameFail() : this.gameRight(),
    );
  }

  gameFail() {
    this.gameError();
    for (const ball of [...this.ballRootNode.children]) Manager.nodePool.put(PoolType.Ball, ball);
    for (const [i, option] of this.optionNode.children.entries()) countOf(option).text = this.startAmount[i]!;
  }

  private isEmpty() {
    return !this.awaited && this.optionNode.children.every(option => countOf(option).text === '0');
  }

  private drop(ball: Node, option: Node) {
    const sample = option.children[0]!;
    ball.get(Sprite)!.picture = sample.get(Sprite)!.picture;
    Object.assign(ball, DROP_POINT, { width: sample.width, height: sample.height });
    // large balls are light, so that they stay on top of small ones instead of ploughing in
    Object.assign(ball.get(CircleCollider)!, { radius: sample.width / 2, density: (USUAL_SIZE / sample.width) ** 3 });
    this.ballRootNode.addChild(ball);
    ball.get(Body)!.spin = pick(SPINS);
    audio.effect(this.dropSound);
    this.onDrop(this.isEmpty());
    this.judgeResult();
  }
}
