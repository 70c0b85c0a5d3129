/*
 * Describes a level with one sore spot, in a toy clock that leans on a bed. The cure swaps the
 * tilted, still pendulum and the cobweb for a swaying pendulum, a cuckoo and a gear, while the
 * clock turns from 13 degrees to upright. That gear has the same offset as the sore spot, so it
 * shows up where the jam was. In the finale morning covers the night window and the sleeper runs
 * off.
 */
import { part, pic, picture, smooth, tween } from '#engine';
import { appearsAtEnd, Finale } from '#finale';
import { Friend, friend } from '#puppet';
import {
  beckoning,
  coral,
  cream,
  groundShadow,
  paint,
  painting,
  papered,
  sky,
  square,
  sun,
  swaying,
  white,
  wood,
} from '#scenery';
import { drag } from '#solving';
import { findSore } from './kit/soreSpot';
import { clockDial } from './kit/toyHeads';

const { at, block, disc, edged, outlined, shade, star, times } = paint;
/**
 * Sets the height of the mattress and of the sleeper together; the posts and rungs have fixed
 * numbers and don't follow it.
 */
const BUNK = 210;
/**
 * The pane and the smaller disc over the moon must share this colour: the disc then blends into
 * the sky and leaves a crescent.
 */
const NIGHT = '#2F3A78';

/**
 * The six rungs rise from -380 to 100 in steps of 96. The mattress spans 190 to 226, so the
 * sleeper, placed at 214, sinks in a little.
 */
const loftBed = painting('loft bed', { x: -215 }, [
  at(0, -440, shade(340)),
  edged(times(6, i => block(0, -380 + i * 96, 270, 18, wood))),
  edged(block(-135, -440, 26, 730, wood, 12), block(135, -440, 26, 690, wood, 12)),
  outlined(block(0, BUNK - 20, 270, 36, white, 16), block(0, BUNK - 44, 300, 32, coral, 10)),
]);
/**
 * Both window paintings use this place and the same pane size, 162 by 172, so that morning covers
 * the night sky exactly and leaves the frame visible.
 */
const WINDOW = { x: 255, y: 300 };
const night = painting('night', WINDOW, [
  edged(block(0, -100, 190, 200, cream, 16)),
  block(0, -86, 162, 172, NIGHT, 8),
  disc(10, 14, 84, '#FFF0B0'),
  disc(32, 26, 70, NIGHT),
  star(-48, 52, 26, white),
  star(44, -52, 22, white),
]);
/**
 * Scale 0 keeps it invisible until the finale.
 */
const morning = painting(
  'morning',
  { ...WINDOW, scale: 0 },
  [block(0, -86, 162, 172, sky, 8), star(0, 0, 160, sun, 12), edged(disc(0, 0, 88, sun))],
  appearsAtEnd(),
);

/** Out of bed, and off to school. */
class Dash extends Finale {
  play() {
    // He drops to the floor in front of the bed, pauses, and turns before the run so that he faces
    // the way he leaves. The steps take 0.5 + 0.4 + 0.8 = 1.7 seconds. The node must carry a
    // `Friend`, or the turn fails.
    tween(this.node)
      .to(0.5, { x: -210, y: -470 }, smooth)
      .wait(0.4)
      .call(() => this.node.get(Friend)!.turn('left'))
      .to(0.8, { x: -620 });
  }
}

/** The old clock has dozed off against the loft bed, so the night goes on and the pupil sleeps in. */
export default findSore({
  scenery: [
    papered({ variant: 3, wall: '#7480C4', floor: '#8C7391', bare: true }),
    night,
    morning,
    loftBed,
    groundShadow(170, -456, 380),
  ],
  toy: { x: 108, y: -110, angle: 13, scale: 1 },
  curedPose: { x: 110, y: -135, angle: 0 },
  body: [picture('body', 'toy-clock')],
  head: { animal: clockDial, calm: 'sleep', y: 104, scale: 0.9 },
  ill: [
    picture('pendulum', 'clock-pendulum', { y: 26, anchorY: 1, angle: 10 }),
    picture('cobweb', 'spider-web-plain', square(-44, -8, 80)),
  ],
  cured: [
    picture('pendulum', 'clock-pendulum', { y: 26, anchorY: 1 }, swaying(10, 1)),
    picture('cuckoo', 'bird', square(0, 372, 100), beckoning(0.2, 0.5)),
    picture('gear', 'gear', square(-50, -225, 90), swaying(40, 1)),
  ],
  stuffing: [
    [pic('gear'), 40, -10, 110],
    [pic('gear'), -50, -70, 90],
    [pic('gear'), 50, -130, 100],
    [pic('bird'), -60, 30, 80],
  ],
  sore: [pic('clock-jam'), -50, -225, 104],
  lens: { x: -225, y: -120 },
  bystander: friend(
    'bystander',
    { animal: 'tiger', wears: 'sleeper', feels: 'sleep', does: 'sleep', shadow: false },
    // it lies, with its nightcap to the left
    { x: -200, y: BUNK + 4, size: 260, width: 650, height: 250, anchorX: 0.58 },
    part(Dash),
  ),
  ending: { feels: 'afraid', does: 'run' },
  tick: { x: -215, y: 300 },
});

/**
 * `findSore` gives the spot this name and works out its place from the clock's lean, so the move
 * needs no coordinates of its own.
 */
export const solve = [drag('lens', { to: 'sore' })];
