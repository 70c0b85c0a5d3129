/*
 * Rubbing a misted mirror brings in a reflection in which the kitten is a lion. The reflection is
 * a whole scene used as a wipe layer, and it is rubbed in over the mist, not cleared away.
 * RubClear handles the rubbing and this class adds the heroes' poses and a tap that splashes.
 */
import { audio, burst, type Node, needs, node, pic, picture, sound } from '#engine';
import { onTap } from '#gestures';
import { level, rightMark } from '#level';
import { Friend, friend } from '#puppet';
import { bathroom, blue, groundShadow, paint, painting, white } from '#scenery';
import { rub } from '#solving';
import { drops, wipeLayer } from '#wipe';
import { ovalOutline } from './pieces';
import { RubClear } from './RubClear';

/** The kitten's reflection wears the same pyjamas, and is a lion. */
export class vantu_kel_level_3 extends RubClear {
  kitten = needs(Friend);
  lion = needs(Friend);
  taps!: Node;
  protected readonly share = 0.85;

  /**
   * Hides imgRight as soon as the level is enabled.
   */
  override onEnable() {
    this.imgRight!.active = false;
  }

  override start() {
    // The base class sets itself up first; the taps are an addition to that and do not replace it.
    super.start();
    onTap(this, this.taps, () => {
      audio.effect(sound('pour'));
      burst(this.node, 'water', this.taps.position, { speed: 300 });
    });
  }

  protected reveal() {
    this.kitten.feel('amazed');
    // The kitten is amazed alone for 0.8 seconds, and then both strike the same pose, as a
    // reflection should.
    this.after(0.8, () => {
      for (const hero of [this.kitten, this.lion]) hero.feel('proud').poseHands('raise');
    });
  }
}

const GLASS = { x: 95, y: 90 };
/**
 * Spread into both figures, so that kitten and reflection match in clothes, colour and toothbrush
 * and differ in animal and feeling.
 */
const PYJAMAS = { wears: 'pyjamas', color: blue, holds: pic('toothbrush'), shadow: false } as const;
const lion = friend('lion', { ...PYJAMAS, animal: 'lion', feels: 'wink', looks: 'left' }, { y: -225, size: 450 });
const mist = picture('mist', 'mirror-mist', GLASS);
/**
 * The lion is a child of this layer, so his position counts from the centre of the glass and he
 * comes into view along with the savanna.
 */
const reflection = wipeLayer(
  'reflection',
  node('savanna', { width: 410, height: 530 }, picture('sunrise', 'mirror-savanna'), lion),
  { rubIn: true, outline: ovalOutline(380, 490), sheds: drops() },
  GLASS,
);
const kitten = friend('kitten', { ...PYJAMAS, animal: 'cat', feels: 'yawn' }, { x: -230, y: -362, size: 380 });
const { block, disc, dome, edged, shade } = paint;
const basin = painting('basin', { x: GLASS.x + 20, y: -440 }, [
  shade(220),
  edged(block(0, 0, 100, 120, white, 16), dome(0, 170, 300, -84, white), block(0, 160, 330, 30, white, 15)),
  edged(block(0, 188, 24, 40, '#C9D2DC', 10), disc(-52, 202, 28, '#F5A794'), disc(52, 202, 28, '#97C1E6')),
]);
/**
 * A bare touch area without a picture, laid over the painted taps. Those are discs 202 above the
 * basin's -440, so at y -238 and 52 to either side; 220 by 90 around y -240 covers both.
 */
const taps = node('taps', { x: GLASS.x + 20, y: -240, width: 220, height: 90 });

export default level(
  vantu_kel_level_3,
  '把镜子擦干净。',
  { daubCom: reflection, mist, kitten, lion, taps },
  bathroom({ variant: 3, bare: true, horizon: -290 }),
  basin,
  taps,
  picture('mirror', 'vanity-mirror', GLASS),
  mist,
  reflection,
  groundShadow(-230, -462, 240),
  picture('stool', 'step-stool', { x: -230, y: -410 }),
  kitten,
  rightMark({ x: 130, y: -350 }),
);

export const solve = [rub('reflection')];
