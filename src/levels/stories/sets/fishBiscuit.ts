import { dot, drawn, inked, stroke } from '#puppet';
import { ink } from '#scenery';

const CRUST = '#EDB25E';

/** The markup of a baked fish, 150 px long and looking left. */
export const bakedFish =
  inked('M-72 0Q-46-44 4-38Q30-34 44-14L72-34Q62 0 72 34L44 14Q30 34 4 38Q-46 44-72 0Z', CRUST, 6) +
  stroke('M-28-24Q-14 0-28 24M-2-20q12 9 0 18M-2 2q12 9 0 18M18-9q12 9 0 18', '#B9772F', 5) +
  dot(-46, -7, 5, ink);

export const fishBiscuit = () => drawn('baked fish biscuit', [-80, -48, 160, 96], () => bakedFish);
