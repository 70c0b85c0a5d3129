import type { Place } from '#engine';
import { remark } from '#scenery';

/** What a waking viewer says, in a bubble above the head: fields of a `ColoringLevel`. */
export function onlooker(advice: string, place: Place & { width: number; height: number }) {
  const says = (name: string, words: string) => remark(name, words, place, 'below');
  return {
    advice: says('advice', advice),
    stillGrey: says('still grey', '还有灰的！'),
    inTheDark: says('in the dark', '挡住我啦！'),
    colouredTwice: says('coloured twice', '那块涂过了！'),
    crooked: says('crooked', '那块歪了！'),
    stiff: says('stiff', '色块转不了。'),
  };
}
