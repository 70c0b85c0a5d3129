/// <reference types="vite/types/importMeta.d.ts" />

declare module 'virtual:sounds' {
  /** All sounds by name. */
  const sounds: Readonly<Record<string, import('./engine').PackedSound>>;
  export default sounds;
}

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

/** The edition that is being built. */
declare module 'virtual:edition' {
  export const platformId: import('./hosts/PlatformDefine').ePlatformId;
  export const Adapter: import('./hosts/Adapter').Adapter | undefined;
}
