/** The object that a host has put on the global object, if the game runs there. */
export const hostObject = <T>(name: string) => (globalThis as Record<string, unknown>)[name] as T | undefined;

/** How a host answers a call that takes a record. */
export interface Answers<T = unknown> {
  success(answer: T): void;
  fail(error?: unknown): void;
}

/** Turns such a call into a promise. */
export const answerOf = <T>(call: (answers: Answers<T>) => void) =>
  new Promise<T>((success, fail) => call({ success, fail }));

/** A promise that stays open: nothing is granted, and nobody has to catch anything. */
export const noAnswer = () => new Promise<never>(() => {});

export const logError = (error?: unknown) => console.log(error);

export type Handler<T = void> = (notice: T) => void;

export interface AdError {
  errCode?: number;
}

export interface Ad {
  load(): Promise<unknown>;
  show(): Promise<unknown>;
}

export interface VideoClosed {
  /** The video was watched to its end. */
  isEnded?: boolean;
}

/** In the host's pixels. */
export interface SystemInfo {
  windowWidth: number;
  windowHeight: number;
  screenWidth: number;
  screenHeight: number;
}

/** In the host's pixels, from the upper left corner. */
export interface BannerStyle {
  left?: number;
  top?: number;
  width?: number;
  height?: number;
  /** Filled in by the host. */
  realHeight?: number;
}

/** A banner's height until the host tells the real one. */
export const BANNER_HEIGHT = 80;
