import { audio, bounceOut, burst, DEGREE, type Node, needs, node, pic, picture, sound, tween } from '#engine';
import { onRub } from '#gestures';
import { level, rightMark, vantu_kel_level_base } from '#level';
import { Friend, friend } from '#puppet';
import { breathing, castle, groundShadow, remark, speakUp, square, veil, white } from '#scenery';
import { stroke } from '#solving';

/** The way that fingers must travel in all. */
const TRAVEL = 600;
const FEATHERS = 12;
const WIDEST = 96;
const PALE = 120;
/** Seconds until the shades sit and the photo is taken. */
const PHOTO = 0.65;

/** The visitor has waited all day for her photo. The peacock only needs a little stroking. */
export class vantu_kel_level_239 extends vantu_kel_level_base {
  /** The scene lays the feathers out fully open. */
  feathersParentNode!: Node;
  roleArmature = needs(Friend);
  shades!: Node;
  /** A pale copy of the open fan, which shows how far the feathers still have to go. */
  fullFan!: Node;
  flash!: Node;
  plea!: Node;
  private featherOriginAngles: number[] = [];

  override onLoad() {
    this.featherOriginAngles = this.feathersParentNode.children.map(feather => feather.angle);
    this.spread(0);
    onRub(this, this.node, {
      distance: TRAVEL,
      start: () => this.onClickSound(),
      progress: share => this.showProgress(share),
      done: () => this.showOff(),
    });
    this.node.on('end', () => this.isGame && this.roleArmature.mood === 'surprise' && speakUp(this.plea), this);
  }

  private showProgress(share: number) {
    this.spread(share);
    this.fullFan.opacity = share === 1 ? 0 : Math.min(PALE, 255 * share);
    if (share > 0.3 && this.roleArmature.mood === 'bored') this.roleArmature.feel('surprise');
  }

  private spread(share: number) {
    for (const [i, feather] of this.feathersParentNode.children.entries())
      feather.angle = this.featherOriginAngles[i]! * share;
  }

  private showOff() {
    this.gameRight(1);
    this.roleArmature.feel('amazed');
    audio.effect(sound('magic'));
    tween(this.shades).show().by(0.6, { y: -200 }, bounceOut);
    this.after(PHOTO, () => {
      audio.effect(sound('camera'));
      tween(this.flash).set({ opacity: 230 }).to(0.35, { opacity: 0 });
      this.roleArmature.act('cheer');
    });
    this.after(1, () => {
      burst(this.node, 'hearts', { x: -230, y: -120 });
      this.playLikeAnimSound();
    });
  }
}

// the outermost feathers come first, so that the middle ones lie on top
const angles = Array.from({ length: FEATHERS }, (_, i) => WIDEST * ((2 * i) / (FEATHERS - 1) - 1)).sort(
  (a, b) => Math.abs(b) - Math.abs(a),
);
const feathers = () =>
  angles.map(angle =>
    picture('feather', 'peacock-feather', {
      angle,
      anchorY: 0,
      width: 104,
      height: 360 + 100 * Math.cos(angle * DEGREE),
    }),
  );
const fan = node('fan', { y: -70 }, breathing(), ...feathers());
const fullFan = node('full fan', { y: -70, opacity: 0 }, ...feathers());
const shades = picture('shades', 'sunglasses', { ...square(0, 258, 150), active: false });
const flash = veil('flash', white, 0);
const plea = remark('plea', '别停，我还能更美！', { x: 225, y: -155, width: 250, height: 110 }, 'left');
const visitor = friend(
  'visitor',
  { animal: 'koala', wears: 'tourist', accessory: undefined, feels: 'bored', holds: pic('camera') },
  { x: -245, y: -480, size: 340 },
);

export default level(
  vantu_kel_level_239,
  '让孔雀开屏。',
  { feathersParentNode: fan, roleArmature: visitor, shades, fullFan, flash, plea },
  castle({ variant: 1, time: 'dusk', horizon: -110 }),
  groundShadow(0, -320, 250),
  fullFan,
  fan,
  picture('peacock', 'peacock-body', { y: -70, scale: 1.18 }),
  shades,
  plea,
  visitor,
  flash,
  rightMark({ x: 220, y: -350 }),
);

export const solve = [stroke([-170, 0], [170, 0], [-170, 0])];
