import { audio, Mask, type Node, node, part, pic, picture, sound, tween } from '#engine';
import { popUp } from '#gestures';
import { level } from '#level';
import { friend } from '#puppet';
import { cream, forest, ink, leaf, paint, painting, square, veil, white } from '#scenery';
import { endWordNode, things, ways } from './butterfly';
import { ColoringLevel } from './ColoringLevel';
import { movesAlong } from './canvas';

const { at, block, edged, line, outlined, oval, row } = paint;

export class vantu_kel_level_51 extends ColoringLevel {
  protected override winTimes = { start: 0.2, before: 0.7, after: 3 };
  protected override endFadeSeconds = 0.3;
  flash!: Node;
  photo!: Node;
  /** Hangs from the frog's neck once it needs both hands to cheer. */
  camera!: Node;

  /** The frog has waited for this picture. */
  protected override celebrate() {
    super.celebrate();
    audio.effect(sound('camera'));
    this.camera.active = true;
    tween(this.flash).set({ opacity: 230 }).to(0.5, { opacity: 0 });
    this.after(0.4, () => popUp(this.photo));
  }
}

const camera = node(
  'camera',
  { y: -20, active: false },
  painting('strap', {}, line(ink, 8, -52, 112, 0, 20, 52, 112)),
  picture('body', 'camera', square(0, 0, 130)),
);
const viewer = friend(
  'viewer',
  { animal: 'frog', wears: 'tourist', hands: 'camera', feels: 'think', reacts: true, carries: { chest: camera } },
  { x: -272, y: -262, size: 350 },
);
const flash = veil('flash', white, 0);
/** In a tie, as the passport office likes it; the wings are too wide for the format. */
const photo = node(
  'photo',
  { x: 85, y: -378, angle: -5, active: false },
  painting('paper', {}, [outlined(block(0, -100, 176, 200, white, 8)), block(0, -84, 144, 168, '#A9DAF5', 4)]),
  node(
    'portrait',
    { width: 144, height: 168 },
    part(Mask),
    picture('wings', 'butterfly-wings', { y: -50 }),
    picture('body', 'butterfly-body', { y: -44, scale: 1.2 }),
    picture('tie', pic('necktie'), square(0, -52, 80)),
  ),
);
/** The picture hangs from a bough, on which two of the boards stand. */
const bough = painting('bough', {}, [
  edged(block(0, 186, 1300, 30, '#B9834F')),
  row(9, 130, (x, i) => at(x, 190, edged(oval(0, -26, 26, 54, leaf)), 1, i % 2 ? 30 : -24)),
  [-80, 250].map(x => [line(ink, 16, x, 176, x, 216), line(cream, 7, x, 176, x, 216)]),
]);

export default level(
  vantu_kel_level_51,
  '将图片的颜色补全。',
  { endWordNode, viewer, flash, photo, camera },
  forest({ variant: 0, bare: true, horizon: -230 }),
  bough,
  viewer,
  ...things,
  photo,
  flash,
);

export const solve = movesAlong(ways);
