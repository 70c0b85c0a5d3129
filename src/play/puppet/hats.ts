import type { Picture } from '#engine';
import { dot, drawn, inked, plain, stroke, within } from './art';

/** Drawn around the middle of the brim. */
const hats = {
  chef: () =>
    inked('M-54-36C-104-42-100-106-56-108C-46-152 46-152 56-108C100-106 104-42 54-36Z', '#fff') +
    stroke('M-22-60V-84M22-60V-84', '#D9CFC4') +
    inked('M-56-46Q0-34 56-46V2Q0 16-56 2Z', '#fff'),
  top: () => {
    const crown = 'M-52 0L-60-112Q0-130 60-112L52 0Z';
    return (
      inked(crown, '#3B3642') +
      within(crown, plain('M-70-34H70V4H-70Z', '#D8413A') + stroke('M-34-106L-30-44', '#6A6374', 8)) +
      stroke(crown, undefined, 8) +
      inked('M-92-6Q0-20 92-6Q98 14 0 18Q-98 14-92-6Z', '#3B3642')
    );
  },
  straw: () => {
    const crown = 'M-56 0C-58-78 58-78 56 0Z';
    return (
      inked('M-122 0Q0-40 122 0Q118 24 0 26Q-118 24-122 0Z', '#F3D27A') +
      inked(crown, '#F3D27A') +
      within(crown, plain('M-60-26Q0-12 60-26V2Q0 14-60 2Z', '#E4614E')) +
      stroke(crown, undefined, 8)
    );
  },
  detective: () => {
    const crown = 'M-58 0C-66-50-58-92-34-88Q0-72 34-88C58-92 66-50 58 0Z';
    return (
      inked(crown, '#9A6B43') +
      within(crown, plain('M-70-28Q0-16 70-28V6H-70Z', '#5B3C28')) +
      stroke(crown, undefined, 8) +
      inked('M-100-4Q0-16 100-4Q96 20 0 18Q-96 20-100-4Z', '#9A6B43')
    );
  },
  cap: () =>
    inked('M-60-8C-96-62-50-88 0-88C50-88 96-62 60-8Z', '#34558B') +
    inked('M-60-26Q0-14 60-26V0Q0 12-60 0Z', '#27406B') +
    inked('M-58 0Q0 12 58 0Q62 24 0 28Q-62 24-58 0Z', '#2A2630') +
    inked('M0-70L16-62V-46Q12-34 0-28Q-12-34-16-46V-62Z', '#FFCB45', 5),
  flat: () => inked('M-70 4C-92-54 30-86 72-36Q84-22 104-6Q96 12 70 6Q0-6-70 4Z', '#8A6FA8'),
  flowers: () =>
    stroke('M-66 4Q0-26 66 4', '#7DBB57', 12) +
    [-60, -30, 0, 30, 60]
      .map(
        (x, i) =>
          dot(x, x * x * 0.006 - 14, 17, i % 2 ? '#FFB3C4' : '#fff', 5) + dot(x, x * x * 0.006 - 14, 6, '#FFCB45'),
      )
      .join(''),
  veil: () =>
    stroke('M-70 6Q0-24 70 6', '#fff', 16) +
    [-56, -28, 0, 28, 56].map(x => dot(x, x * x * 0.006 - 12, 14, '#FFF1F5', 5)).join(''),
};
export type Hat = keyof typeof hats;

export const hatPicture = (hat: Hat): Picture => drawn(`puppet hat ${hat}`, [-130, -160, 260, 200], hats[hat]);
