/** The one thing of the runtime that game code may use without the engine. */
declare const console: Record<'log' | 'info' | 'warn' | 'error' | 'debug', (...what: unknown[]) => void>;
