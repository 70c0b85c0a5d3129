/** Made from the text files in `assets/texts`. */
declare module 'virtual:tables' {
  const tables: Record<'Dialog' | 'Result' | 'Tips', unknown>;
  export default tables;
}

/** By Chinese text, what it is in another language. */
declare module 'virtual:texts/*' {
  const texts: Record<string, string>;
  export default texts;
}
