import { pictures } from '#engine';

/** Each mode's icon. */
const icons: Record<number, string> = {
  0: 'puzzle-piece',
  1: 'cow',
  2: 'ox',
  3: 'test-tube',
  4: 'magnifying-glass-tilted-left',
  5: 'crayon',
  6: 'eyes',
  7: 'trophy',
  9: 'socks',
  12: 'detective',
  21: 'red-heart',
  22: 'crown',
};
for (const [mode, icon] of Object.entries(icons)) {
  pictures.also(icon, mode);
  pictures.also(icon, `icon${mode}`);
}

export const pictureOfMode = (mode: number) => `morra3/ui/gamemode/${mode}`;
export const iconOfMode = (mode: number) => `morra3/ui/gamemode/icon${mode}`;
