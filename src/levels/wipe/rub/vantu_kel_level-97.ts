/*
 * A boulder is rubbed away with the finger to free the hammer stuck in it. Until then, touching
 * the hammer merely shakes it and sheds some rubble. When RubAway reports the stone as wiped, the
 * knight who pulls is exchanged for one who holds the hammer up, and an audience slides in. One
 * rubble style serves the rubbing and the bursts.
 */
import { audio, burst, type Node, node, particles, picture, smooth, sound, type Touch, tween } from '#engine';
import { shake, trackFinger } from '#gestures';
import { level, rightMark } from '#level';
import { friend } from '#puppet';
import { castle, groundShadow } from '#scenery';
import { rub } from '#solving';
import { crumbs, wipeLayer } from '#wipe';
import { isOn, ovalOutline } from './pieces';
import { RubAway } from './RubAway';

/** The hammer of legend that no knight could pull from the stone is a squeaky toy. */
export class vantu_kel_level_97 extends RubAway {
  painNode!: Node;
  liftNode!: Node;
  stoneNode!: Node;
  praiseArmature!: Node;
  protected readonly share = 0.7;
  protected readonly brush = 50;
  protected override winTimes = { start: 0.6, before: 0.2, after: 1, front: false };

  override start() {
    super.start();
    // pulling at the handle only rocks the stone, which crumbles a little
    const start = (touch: Touch) => {
      if (!isOn(touch, this.painNode.child('hammer')!) || isOn(touch, this.daubCom.node)) return;
      shake(this.stoneNode, { reach: 5 });
      shake(this.painNode, { reach: 5 });
      audio.effect(sound('crunch'));
      burst(this.node, RUBBLE.effect, CRACK, { ...RUBBLE.look, amount: 14 });
    };
    trackFinger(this, this.node, {}, { start });
  }

  protected wiped() {
    // Hides the parent node and not just the layer, so the stone's shadow goes with it.
    this.stoneNode.active = false;
    audio.effect(sound('crunch'));
    // Half a second with the stone gone and the knight still pulling, before the swap. The win is
    // called last, inside the delay, so that it does not come ahead of the raised hammer.
    this.after(0.5, () => {
      this.painNode.active = false;
      this.liftNode.active = true;
      // Shown first, since it starts inactive, and then moved from x 550 to 0. Its figures are
      // therefore placed where they end up: the squire comes from 620 to 70.
      tween(this.praiseArmature).show().to(0.35, { x: 0 }, smooth);
      audio.effect(sound('boing'));
      audio.effect(sound('clap'));
      this.gameRight();
    });
  }
}

/** Where the hammer sticks in the stone. */
const CRACK = { x: -45, y: -165 };
const RUBBLE = crumbs('#A9ADB8', '#6F7484');
const KNIGHT = { animal: 'hamster', wears: 'armour', back: 'cape', shadow: false } as const;
/**
 * Both knights stand here, so the exchange changes the pose and not the place.
 */
const ON_STUMP = { x: -215, y: -235, size: 440 };
/**
 * The hammer is a sibling of the knight under this node, which lets start find it by name for its
 * touch test and shake it together with him.
 */
const painNode = node(
  'pulling',
  {},
  friend('knight', { ...KNIGHT, feels: 'angry', does: 'tremble', hands: 'hold' }, ON_STUMP),
  picture('hammer', 'squeaky-hammer', { x: -34, y: -197, angle: -130, scale: 0.9 }),
);
/**
 * The second hammer goes in the hero's paw, so its position counts from there and it follows his
 * cheering.
 */
const raised = picture('hammer', 'squeaky-hammer', { x: 75, y: 130, angle: -28, scale: 1.1 });
const liftNode = friend(
  'hero',
  { ...KNIGHT, feels: 'proud', does: 'cheer', hands: 'raise', carries: { paw: raised } },
  { ...ON_STUMP, active: false },
);
const stone = wipeLayer('stone', picture('rock', 'ancient-boulder', { width: 440, height: 340 }), {
  outline: ovalOutline(430, 330),
  sheds: RUBBLE,
});
/**
 * The layer has no position of its own and sits at this node's origin, with the shadow 160 below
 * it.
 */
const stoneNode = node('boulder', { x: 125, y: -285 }, groundShadow(0, -160, 460), stone);
const praise = node(
  'praise',
  { x: 550, active: false },
  friend('squire', { animal: 'frog', wears: 'tunic', does: 'clap', looks: 'left' }, { x: 70, y: -455, size: 300 }),
  friend('queen', { animal: 'hen', wears: 'royalLady', does: 'cheer', looks: 'left' }, { x: 250, y: -440, size: 330 }),
  particles('confetti', 'confetti', { x: 150, y: -300 }),
);

export default level(
  vantu_kel_level_97,
  '你能拿起这把锤子么？',
  { daubCom: stone, painNode, liftNode, stoneNode, praiseArmature: praise },
  castle({ variant: 1 }),
  groundShadow(-215, -440, 240),
  picture('stump', 'pulling-stump', { x: -215, y: -330 }),
  painNode,
  stoneNode,
  liftNode,
  praise,
  rightMark({ x: 240, y: 30 }),
);

export const solve = [rub('stone')];
