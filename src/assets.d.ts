/// <reference types="vite/types/importMeta.d.ts" />

declare module 'virtual:sounds' {
  /** All sounds by name. */
  const sounds: Readonly<Record<string, import('./engine').PackedSound>>;
  export default sounds;
}

/** Made from the text files in `assets/texts`. */
declare module 'virtual:tables' {
  const tables: Record<'ChatLibrary' | 'Dialog' | 'Result' | 'Tips', unknown>;
  export default tables;
}

/** The loaders of all languages. By Chinese text, they tell what it is in a language. */
declare module 'virtual:texts' {
  type Texts = Record<string, string>;
  interface Language {
    default: Texts;
    /** The texts that come later, as with "levels/drag/slide". */
    parts: Record<string, () => Promise<{ default: Texts }>>;
  }
  const languages: Record<string, () => Promise<Language>>;
  export default languages;
}

/** The edition that is being built. */
declare module 'virtual:edition' {
  export const platformId: import('./hosts/PlatformDefine').ePlatformId;
  export const Adapter: import('./hosts/Adapter').Adapter | undefined;
}
