/*
 * Draws the choices for a pig's portrait as layers, and the same pig as a whole figure. `layer`
 * puts markup into one fixed frame, and `layers` numbers the variants of a feature. In each set a
 * single variant has both traits that its clue names, so the order within `hairs`, `eyePairs` and
 * `muzzles` must agree with the indexes that the level keeps.
 */
import type { Picture } from '#engine';
import { type Animal, animals, dot, drawn, inked, mirrored, oval, repeated, stroke } from '#puppet';
import { ink, white } from '#scenery';

// What the portrait is put together from. All pictures share one frame, so that they lie on each other as they are.

const SKIN = '#FFC9C2';
const SNOUT = '#FF9FA6';
export const BLOND = '#FFD93B';
const LINE = 6;

const layer = (name: string, markup: string): Picture => drawn(`suspect ${name}`, [-220, -240, 440, 460], () => markup);
const layers = (kind: string, ...markups: string[]) => markups.map((markup, i) => layer(`${kind} ${i}`, markup));

/**
 * Later shapes cover earlier ones, so shoulders and ears go first and the face hides where they
 * join it.
 */
export const blankHead = layer(
  'head',
  inked('M-150 216Q-140 150-60 140H60Q140 150 150 216Z', '#8E9BB3', LINE) +
    mirrored(inked('M110-100Q170-140 192-110Q196-60 146-30Z', SKIN, LINE)) +
    oval(0, 10, 160, 165, SKIN, LINE),
);

const SHORT =
  'M-150-40C-170-130-100-186-20-182Q-10-214 30-214Q16-196 26-182C110-184 170-120 150-40Q128-70 120-104Q96-84 62-88L70-118Q30-84-20-90L-4-120Q-60-88-120-100Q-128-66-150-40Z';
const LONG =
  'M0-186C150-186 186-70 178 40Q176 120 200 160Q130 180 128 90Q150-60 0-116Q-150-60-128 90Q-130 180-200 160Q-176 120-178 40C-186-70-150-186 0-186Z';
/**
 * Seven balls, 0.38 rad apart, on a circle of radius 150 around (0, -10). The middle one, i = 3,
 * lands at (0, -160) and the last near (136, -73); the minus is there because y grows downwards in
 * SVG.
 */
const curls = (color: string) =>
  repeated(7, i => dot(150 * Math.sin((i - 3) * 0.38), -10 - 150 * Math.cos((i - 3) * 0.38), 42, color, LINE));

export const hairs = layers(
  'hair',
  inked(SHORT, '#4A4757', LINE),
  inked(LONG, BLOND, LINE),
  inked(SHORT, BLOND, LINE),
  curls('#E2574C'),
);

const bigEyes = mirrored(oval(58, -36, 38, 42, white, LINE) + dot(52, -32, 16, ink) + dot(47, -38, 5, white));
const smallEyes = mirrored(dot(56, -34, 10, ink) + stroke('M36-58L78-66'));
const scar = stroke('M122-66L96 24M102-48L130-38M96-22L124-14M88 2L114 10', '#C23B45', 7);
const sleepyEyes = mirrored(stroke('M30-38Q58-12 86-38M44-26L38-12M62-24V-8M78-30L86-16'));

export const eyePairs = layers('eyes', smallEyes + scar, bigEyes, bigEyes + scar, sleepyEyes);

/**
 * `nostril` is the upright radius and the other is 0.8 of it: 24 gives 19.2 by 24, and 6 gives 4.8
 * by 6.
 */
const snout = (nostril: number) =>
  oval(0, 52, 62, 42, SNOUT, LINE) + mirrored(oval(25, 52, nostril * 0.8, nostril, ink));
const smallMouth = oval(0, 126, 13, 10, '#8E2440', LINE);
const grin =
  inked('M-84 100Q0 124 84 100Q66 158 0 158Q-66 158-84 100Z', white, LINE) +
  stroke('M-40 110V150M0 114V156M40 110V150', ink, 4);

export const muzzles = layers(
  'muzzle',
  snout(24) + smallMouth,
  snout(24) + grin,
  snout(6) + grin,
  snout(6) + smallMouth,
);

/** The suspect in person. He looks to the left, so his scar is drawn on the other side than in the portrait. */
export const scarredPig: Animal = {
  ...animals.pig,
  name: 'scarred pig',
  fur: SKIN,
  draw: fur =>
    animals.pig.draw(fur) + stroke('M-12 14L-9 22M-9.6 15.6L-12.6 16.8M-8.6 18.4L-11.4 19.6', '#C23B45', 0.8),
};
