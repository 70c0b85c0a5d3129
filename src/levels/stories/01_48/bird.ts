/*
 * Draws a bird with a cream puff in its beak in three poses that differ in the wing and the
 * filling. The exported picture shows the perched pose and carries a FrameAnim that alternates the
 * two flying ones.
 */
import { part, picture } from '#engine';
import { dot, drawn, inked, moved, oval, stroke } from '#puppet';
import { FrameAnim, ink } from '#scenery';

const FEATHERS = '#5BB4E0';
const WING = '#3F93C6';
const CREAM = '#FFFBF0';
/**
 * With 52 pictures this gives 5.2 seconds of flapping, just longer than the 5.1 seconds the bird
 * is in flight in the story.
 */
const WING_BEAT = 0.1;
/** Enough pictures to flap until it is out of sight. */
const BEATS = 52;

/**
 * Without its cream the puff closes: the lid moves from -8 to 12, which is 20 lower, as y runs
 * downwards here.
 */
const creamPuff = (isFull: boolean) =>
  inked('M-38 8Q-40 34 0 34Q40 34 38 8Z', '#E5A552', 6) +
  (isFull ? inked('M-40-10Q-58 2-42 14Q-34 30-20 18Q-6 32 8 18Q26 30 36 14Q56 4 40-10Z', CREAM, 5) : '') +
  moved(0, isFull ? -8 : 12, inked('M-38 0Q-44-22-20-24Q-8-42 10-30Q40-30 38 0Q0 8-38 0Z', '#F0B968', 6));

/** The bird looks left, with its feet at 0, 0. */
const pose = (name: string, wing: string, isPerched = false) =>
  drawn(
    `bird with a cream puff, ${name}`,
    [-150, -165, 300, 170],
    () =>
      stroke('M-12-30V-3H-26M16-30V-3H2', ink, 7) +
      inked('M44-72L106-104L98-78L114-62L50-44Z', WING, 6) +
      inked('M-54-96Q-54-142-12-142Q26-142 32-104Q66-96 62-64Q56-22 2-22Q-58-24-54-96Z', FEATHERS, 6) +
      oval(-14, -54, 30, 24, '#E4F5FC') +
      stroke('M-12-142Q-12-156 0-158M-12-142Q-20-152-28-152', ink, 6) +
      inked(wing, WING, 6) +
      oval(-22, -112, 12, 14, '#FFFFFF', 4) +
      dot(-26, -109, 6, ink) +
      moved(-98, -72, creamPuff(isPerched)) +
      inked('M-46-116L-86-100L-46-88Z', '#FFA63D', 5),
  );

const flapping = [
  pose('wing up', 'M6-78Q10-140 70-152Q74-92 40-64Z'),
  pose('wing down', 'M6-80Q10-22 66-8Q74-56 42-82Z'),
];

/**
 * The drawing's box reaches from -165 to 5, so the feet at 0 are 5 above its lower edge; anchorY
 * puts the node's origin there.
 */
export const bird = picture(
  'bird',
  pose('perched', 'M8-82Q44-92 58-58Q20-36 8-82Z', true),
  { x: 10, y: 262, width: 300, height: 170, anchorY: 5 / 170 },
  part(FrameAnim, { duration: WING_BEAT, spriteFrames: Array.from({ length: BEATS }, (_, i) => flapping[i % 2]!) }),
);
