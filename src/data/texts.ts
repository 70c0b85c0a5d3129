/** By Chinese source text, what it is in the current language. Empty until a language is set. */
export const GameLanguage = new Map<string, string>();

/** The format and values of a filled text, kept so that it can be filled again in another language. */
export interface Filled {
  format: string;
  values: unknown[];
}

const REMEMBERED = 500;
const made = new Map<string, Filled>();

/** The format and values of a text that `formatStr` made recently. */
export const originOf = (text: string) => made.get(text);

/** A source text in the current language. */
export const translate = (text: string) => GameLanguage.get(text) || text;

function fill(text: string, value: unknown) {
  const places = typeof value === 'number' ? /%[ds]/ : /%s/;
  return places.test(text) ? text.replace(places, () => translate(`${value}`)) : `${text} ${value}`;
}

/** Translates a text and fills its "%d" and "%s". Extra values are appended, each after a blank. */
export function formatStr(format: string | number = '', ...values: unknown[]): string {
  const text = translate(`${format}`);
  const filled = /%[ds]/.test(text) ? values.reduce<string>(fill, text) : [text, ...values].join(' ');
  if (filled !== format) {
    made.set(filled, { format: `${format}`, values });
    if (made.size > REMEMBERED) made.delete(made.keys().next().value!);
  }
  return filled;
}
