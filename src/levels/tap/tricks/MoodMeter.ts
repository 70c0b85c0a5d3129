import {
  audio,
  ClipPlayer,
  copy,
  label,
  type Node,
  needs,
  picture,
  random,
  type Sound,
  Sprite,
  shape,
  tween,
} from '#engine';
import { onTap } from '#gestures';
import { vantu_kel_level_base } from '#level';
import { type Animal, Friend, headPicture, type Mood } from '#puppet';
import { coral, ink, leaf, white } from '#scenery';

const FULL = 100;
/** What the meter loses in a second. */
const DRAIN = 6;

/** Every beat lifts her mood, which sinks by itself: keep beating. */
export abstract class MoodMeter extends vantu_kel_level_base {
  /** What she beats with. */
  hand!: Node;
  /** The pointer of the mood meter. */
  progPoint = needs(Sprite);
  face = needs(Friend);
  /** Her mood from the first beat on. */
  faceFrame: Mood = 'sly';
  /** The sign over her head; it shrinks as her mood rises. */
  gloom!: Node;
  /** The flash that is copied at every beat. */
  hitPrefab!: Node;
  effLayers!: Node[];
  /** One print more shows with every beat. */
  zhangyinRoot!: Node;
  /** What is beaten; it has a clip "shake", and its first clip plays at the win. */
  man!: Node;
  hitSound!: Sound;
  hitEnd!: Sound;
  protected power = 20;
  protected powerCount = 0;
  protected canTouch = true;
  protected touchNum = 0;

  override start() {
    this.initGame();
  }

  initGame() {
    onTap(this, this.node, () => (this.canTouch ? this.beat() : this.rumble()));
    this.updateProg();
  }

  override update(seconds: number) {
    if (!this.isGame) return;
    this.powerCount = Math.max(0, this.powerCount - DRAIN * seconds);
    this.updateProg();
  }

  updateProg() {
    this.progPoint.node.x = (this.powerCount / FULL) * 480 - 240;
    this.gloom.scale = 1 - this.powerCount / FULL;
  }

  onHitSound() {
    audio.effect(this.hitSound);
  }

  createHitEff(layer: number) {
    const effect = this.effLayers[layer]!.addChild(copy(this.hitPrefab));
    Object.assign(effect, { active: true, x: random() * 50 - 25, y: random() * 50 - 25 });
    tween(effect).to(0.3, { opacity: 0 }).remove();
  }

  protected abstract celebrate(): void;

  /** A beat during a swing lifts no mood, but it is seen and heard. */
  protected rumble() {
    this.man.get(ClipPlayer)!.play('shake');
    this.onHitSound();
    this.createHitEff(0);
  }

  private beat() {
    this.swing();
    this.powerCount += this.power;
    const beaten = this.man.get(ClipPlayer)!;
    if (this.powerCount >= FULL) {
      this.powerCount = FULL;
      this.updateProg();
      this.gameRight(0.5);
      beaten.play();
      audio.effect(this.hitEnd);
    } else {
      beaten.play('shake');
      this.onHitSound();
    }
    const print = this.zhangyinRoot.child(this.touchNum++);
    if (print) print.opacity = 100;
    this.createHitEff(0);
    this.face.feel(this.faceFrame);
    if (!this.isGame) this.celebrate();
  }

  private swing() {
    this.canTouch = false;
    this.hand.stopTweens();
    this.hand.angle = -100;
    tween(this.hand)
      .to(0.4, { angle: 140 })
      .call(() => void (this.canTouch = true));
  }
}

const METER = { y: 318 };
const ICON = { ...METER, width: 84, height: 84 };

export const moodPointer = () => picture('mood', 'red-heart', ICON);

/** The scale from a cross face to a happy one. List the pointer after it. */
export const moodScale = (animal: Animal) => [
  label('meter', '心情', { y: 380 }, { size: 38, outline: { color: white, width: 6 } }),
  shape(
    'scale',
    { ...METER, width: 540, height: 46 },
    { fill: { from: coral, to: leaf, angle: 90 }, line: ink, radius: 23 },
  ),
  picture('cross', headPicture(animal, 'cross'), { ...ICON, x: -310 }),
  picture('pleased', headPicture(animal, 'happy'), { ...ICON, x: 310 }),
];
