/*
 * Wakes a sleeping cat with one tap, which wins the level on the spot. The handler swaps the
 * sprite's picture, squashes the cat, starts the finale on the whole level node and then reports
 * the win. The snoring and the mouse carry their own endings for that finale, so the class holds
 * no reference to them.
 */
import { needs, node, type Picture, pic, picture, Sprite } from '#engine';
import { endsUp, playFinale, vanishesAtEnd } from '#finale';
import { onTap, squash } from '#gestures';
import { level, levelBase, rightMark, vantu_kel_level_normal, vantu_kel_level_template } from '#level';
import { friend } from '#puppet';
import {
  beckoning,
  bedroom,
  breathing,
  coral,
  groundShadow,
  lilac,
  paint,
  painting,
  square,
  standingAt,
  sun,
} from '#scenery';
import { tap } from '#solving';

/** The mouse has drummed all morning in vain. One touch does it. */
export class vantu_kel_level_457 extends vantu_kel_level_normal {
  /** Its node's first child takes the tap. */
  cat = needs(Sprite);
  catFrame!: Picture;

  override onLoad() {
    onTap(this, this.cat.node.child(0)!, () => {
      this.cat.picture = this.catFrame;
      squash(this.cat.node);
      playFinale(this.node);
      this.gameBase.gameRight(1);
    });
  }
}

/**
 * The fur must remain the first child, since onLoad looks it up by position with child(0). Its 520
 * by 290 box sets where a tap counts.
 */
const cat = picture(
  'cat',
  'shamming-tomcat-asleep',
  { x: -50, y: -250, anchorY: 0 },
  node('fur', { y: 150, width: 520, height: 290 }),
);
const { block, bothSides, disc, line, outlined } = paint;
const cushion = painting('cushion', { x: -50, y: -330 }, [
  outlined(bothSides(disc(280, 30, 46, sun)), block(0, 0, 570, 140, lilac, 66)),
  line('#9C7FCB', 7, -230, 50, 0, 36, 230, 50),
]);
/**
 * The ending sits on the outer node, while the breathing runs on the picture inside.
 */
const snoring = node(
  'snoring',
  { x: -110, y: 170 },
  picture('zzz', 'zzz', square(0, 0, 170), breathing(1.4)),
  vanishesAtEnd(),
);
const drummer = friend(
  'mouse',
  { animal: 'mouse', wears: 'uniform', color: coral, feels: 'angry', does: 'stomp', looks: 'left' },
  { x: 255, y: -480, size: 320 },
  endsUp('dizzy', 'sit'),
);
const base = levelBase(vantu_kel_level_template, {});

export default level(
  vantu_kel_level_457,
  '叫醒小猫。',
  { gameBase: base, cat, catFrame: pic('shamming-tomcat-awake') },
  base,
  bedroom({ variant: 4, horizon: -130 }),
  groundShadow(-50, -326, 640),
  cushion,
  cat,
  snoring,
  drummer,
  groundShadow(110, -474, 150),
  picture('drum', 'drum', standingAt(110, -478, 160), beckoning(0.04, 0.3)),
  rightMark({ x: 190, y: 240 }),
);

/**
 * Aims at the fur by name, not at the cat, as the fur has the listener.
 */
export const solve = [tap('fur')];
