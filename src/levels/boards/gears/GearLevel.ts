import { audio, burst, type Node, needs, type Sound, sound, tween } from '#engine';
import { playFinale } from '#finale';
import { Gear2 } from '#gears';
import { sayWhy, WrapperLevel } from '#level';
import { type ActionWord, Friend, type Mood } from '#puppet';

const SECONDS_PER_TURN = 3;

const spin = (node: Node) => tween(node).forever(turn => turn.by(SECONDS_PER_TURN, { angle: -360 }));

/** The script of the gear machines. */
export class vantu_kel_level_149 extends WrapperLevel<Gear2> {
  /** The running machine, which starts at the win; the second entry is its motor. */
  rightImg!: Node[];
  /** What the win takes away; the second entry is the motor, which spins from the start. */
  maskNode!: Node[];
  /** The same gears in gold: transparent until the chain runs, then whole behind the others, which fade. */
  golden!: Node;
  fanNode?: Node;
  /** Waits for the machine to run. */
  owner = needs(Friend);
  relief: { feels: Mood; does: ActionWord } = { feels: 'happy', does: 'cheer' };
  runningSound?: Sound;
  protected readonly mechanic = Gear2;
  protected override winTimes = { start: 0.2, before: 0.7, after: 2 };

  override onLoad() {
    super.onLoad();
    this.puzzle.onJam = (gear, isTaken) => {
      audio.effect(sound('bonk'));
      burst(this.node, 'dust', gear.position);
      this.owner.refuse('surprise');
      if (isTaken) sayWhy(this.owner.node, '这根轴有主了！', gear);
    };
    this.puzzle.onSlack = () => {
      audio.effect(sound('clink'));
      this.owner.refuse('think');
    };
    this.puzzle.onRun = () => void (this.golden.opacity = 255);
  }

  override start() {
    if (this.maskNode[1]) spin(this.maskNode[1]);
  }

  protected override celebrate() {
    // the motor goes on from where the other one stops
    this.rightImg[1]!.child(0)!.angle = this.maskNode[1]!.angle;
    for (const node of this.rightImg) tween(node).show().to(0.3, { opacity: 255 });
    for (const node of this.maskNode) tween(node).to(0.1, { opacity: 0 });
    if (this.fanNode) spin(this.fanNode);
    audio.effect(this.runningSound);
    playFinale(this.node);
    this.owner.poseHands(null).feel(this.relief.feels).act(this.relief.does);
  }
}
