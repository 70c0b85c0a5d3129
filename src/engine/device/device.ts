import { guarded } from '../tree/faults';

type Notice = (argument?: unknown) => void;

/** Subscribers in order; each hears one argument. */
class Notices {
  private handlers: Notice[] = [];
  /** The engine's own handler, which runs after all subscribers. */
  atLast: (() => void) | null = null;
  on(handler: Notice) {
    this.handlers.push(handler);
  }
  off(handler: Notice) {
    this.handlers = this.handlers.filter(other => other !== handler);
  }
  send(argument?: unknown) {
    for (const handler of [...this.handlers]) {
      guarded(
        () => 'a show or hide notice',
        () => handler(argument),
      );
    }
    this.atLast?.();
  }
}

/** Calls into a native shell; without a shell they do nothing and return nothing. */
export interface Shell {
  android(classPath: string, method: string, signature: string, ...args: unknown[]): unknown;
  ios(className: string, selector: string, ...args: unknown[]): unknown;
}
const noShell: Shell = { android: () => undefined, ios: () => undefined };

export const device = {
  language: 'chinese' as 'chinese' | 'japanese' | 'other',
  /** The full code, as "zh-CN". */
  languageCode: 'zh-CN',
  /** The player points with a mouse, and so has only one finger. */
  hasMouse: false,
  /** Seconds since the player saw the first picture, which the page can show long before the game runs. */
  secondsSeen: () => 0,
  /** The game came to the foreground. */
  shown: new Notices(),
  /** The game went to the background. The engine's loop is not paused by this. */
  hidden: new Notices(),
  shell: noShell,
  get hasShell() {
    return this.shell !== noShell;
  },
  setLanguage(code: string) {
    this.languageCode = code;
    this.language = /^zh/i.test(code) ? 'chinese' : /^ja/i.test(code) ? 'japanese' : 'other';
  },
};
