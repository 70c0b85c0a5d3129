import { Component, type Picture, Sprite } from '#engine';

/** Shows pictures one after another in its node's sprite. */
export class FrameAnim extends Component {
  spriteFrames: Picture[] = [];
  /** Seconds that each picture stays. */
  duration = 0.1;
  /** Whether the run that `playOnload` starts repeats. */
  loop = false;
  playOnload = false;
  private run: { age: number; loops: boolean; done?: () => void } | null = null;

  override onLoad() {
    if (this.playOnload && !this.run) this.play(this.loop);
  }

  /** Plays from the first picture; the last one stays. */
  playOnce(done?: () => void) {
    this.play(false, done);
  }

  override update(seconds: number) {
    const { run, spriteFrames } = this;
    if (!run) return;
    run.age += seconds;
    const frame = Math.floor(run.age / this.duration);
    if (run.loops || frame < spriteFrames.length) return this.showFrame(frame % spriteFrames.length);
    this.showFrame(spriteFrames.length - 1);
    this.run = null;
    run.done?.();
  }

  private play(loops: boolean, done?: () => void) {
    this.run = { age: 0, loops, done };
    this.showFrame(0);
  }

  private showFrame(index: number) {
    this.node.get(Sprite)!.picture = this.spriteFrames[index] ?? null;
  }
}
