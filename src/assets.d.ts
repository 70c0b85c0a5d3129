/// <reference types="vite/types/importMeta.d.ts" />

declare module 'virtual:sounds' {
  /** All sounds by name. A loop fills the file from `loopFrom` for `length` seconds and joins there without a gap. */
  const sounds: Readonly<
    Record<string, { readonly address: string; readonly length: number; readonly loopFrom?: number }>
  >;
  export default sounds;
}
