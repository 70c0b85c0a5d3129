/*
 * Defines a theatre board whose tiles go on flashing after the win. The look and the obstacles go
 * to gridWalk as data; the class adds only the light show, which starts from the finish callback.
 */
import { type Color, pic, sound, tween } from '#engine';
import type { BoardLook } from '#gridwalk';
import { paint, theatre } from '#scenery';
import { GridWalk, gridWalk, path } from './GridWalk';

export class vantu_kel_level_260 extends GridWalk {
  /**
   * The base class finishes first, then each tile gets an endless tween. Tiles with an even index
   * light up at once, those with an odd index 0.3 seconds later. Each is lit for 0.3 and dark for
   * 0.3 seconds, so one half is lit while the other is dark.
   */
  override onFinishCallBack() {
    super.onFinishCallBack();
    for (const [i, { nLight }] of this.tiles.entries()) {
      tween(nLight)
        .wait((i % 2) * BEAT)
        .forever(beat => beat.show().wait(BEAT).hide().wait(BEAT));
    }
  }
}

const { block, row } = paint;

/** Seconds for which a tile of the dance floor is lit. */
const BEAT = 0.3;

/**
 * Row i lies at y = 2 - 50i, so at 2 and -48, and k picks the colour within it. The added 99 is a
 * hex alpha of 153 out of 255, or 60%.
 */
const danceFloor: BoardLook = {
  tile: '#4A3F7A',
  pattern: [
    ['#FF7FB8', '#6CE0EA'],
    ['#9BE87C', '#C9A0FF'],
  ].map((colors, i) => row(2, 52, (x, k) => block(x, 2 - i * 50, 46, 44, `${colors[k]}99` as Color, 10))),
  bed: '#2E2752',
  trail: '#FF5FA8',
  bloom: pic('glowing-star'),
};

export default gridWalk(vantu_kel_level_260, '-260', {
  ground: danceFloor,
  place: theatre,
  staging: { variant: 1, tone: 'rose' },
  obstacles: [
    { shows: pic('guitar'), hides: pic('cat-face'), calls: sound('note-G4') },
    { shows: pic('drum'), hides: pic('hamster'), calls: sound('drum') },
    { shows: pic('saxophone'), calls: sound('honk') },
    { shows: pic('mirror-ball'), calls: sound('magic'), grows: 1.3 },
  ],
  onlooker: { animal: 'koala', wears: 'starSuit', accessory: 'shades', does: 'dance' },
  at: 60,
  ending: { says: '有请主唱：牛！', holds: pic('microphone'), hands: 'microphone' },
  hat: 'quiff',
});

export const solve = path('-260', '→↑↑←↓←↓←←←↑→↑←↑↑→↓→↓→↑→↑→');
