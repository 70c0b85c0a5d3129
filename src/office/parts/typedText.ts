import { label, type Place } from '#engine';
import { beckoning, ink, white } from '#scenery';

/** The label of a speech bubble whose text is typed. */
export const typedText = (place: Place, size: number) => label('_words', '', place, { size, wraps: true });

/** For screens that have no button. */
export const tapToGoOn = (place: Place) =>
  label(
    'lblGoOn',
    '点一下继续',
    { ...place, color: white },
    { size: 40, outline: { color: ink, width: 6 } },
    beckoning(),
  );
