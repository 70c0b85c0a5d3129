/** Seconds in which one pose turns into the next unless the clip says otherwise. */
const BLEND = 0.3;

/** The skeleton track of an animation: 1 face, 2 second hand, 3 first hand. Any other name keeps the track `before`. */
export function trackOf(name: string, before: number) {
  if (name.includes('hand_')) return name.includes('02_') ? 2 : 3;
  return name.includes('face_') ? 1 : before;
}

/** The blend seconds that a list of animation names asks for: "_fade1-5" is 1.5 s. */
export function blendOf(names: readonly string[]) {
  const [whole, tenths] = (names.find(name => name.includes('_fade'))?.split('fade')[1] ?? '').split('-').map(Number);
  return whole === undefined || tenths === undefined ? BLEND : whole + 0.1 * tenths;
}

/** The names for `runAnim` that give a figure an action with both its hands, and its own face or another. */
export const poseNames = (word: string, art = 0, face = word) =>
  [`action_${word}`, `face_${face}`, `hand_${word}01`, `hand_${word}02`].map(name => `anim_${name}_${art}`);
