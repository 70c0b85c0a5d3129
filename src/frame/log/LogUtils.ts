/**
 * Filters log calls by level and prints those that pass. The public methods differ only in level,
 * console channel, tag and colour; all go through `print`, which checks one static threshold. The
 * members' order is their rank, so `None` as threshold silences every method.
 */
export enum eLogLevel {
  Low,
  Load,
  Info,
  Log,
  Warn,
  Error,
  None,
}

/** The file that called into this one, without folder and ending. */
function callingFile() {
  const frames = (new Error().stack ?? '').split('\n').slice(1);
  const caller = frames.find(frame => !frame.includes('LogUtils'));
  // A frame that ends in `view/Data.ts:40:9)` gives `Data`; without a usable frame the name is
  // empty.
  return caller?.split('/').pop()?.split('.')[0] ?? '';
}

/** Console lines with a level and the file they come from. */
export class LogUtils {
  /**
   * With this threshold `low` prints nothing.
   */
  private static level = eLogLevel.Load;

  static log(...what: unknown[]) {
    LogUtils.print(eLogLevel.Log, 'log', '日志', '#000000', what);
  }
  static load(...what: unknown[]) {
    LogUtils.print(eLogLevel.Load, 'info', '加载', '#00570A', what);
  }
  static low(...what: unknown[]) {
    LogUtils.print(eLogLevel.Low, 'info', '低级', '#B8B8B8', what);
  }
  static info(...what: unknown[]) {
    LogUtils.print(eLogLevel.Info, 'info', '信息', '#0C1CCF', what);
  }
  static warn(...what: unknown[]) {
    LogUtils.print(eLogLevel.Warn, 'warn', '警告', '#5C3C00', what);
  }
  static error(...what: unknown[]) {
    LogUtils.print(eLogLevel.Error, 'error', '错误', '#FF0000', what);
  }
  /**
   * Has the level of an error, so it passes whenever `error` does, but goes to the plain log
   * channel.
   */
  static important(...what: unknown[]) {
    LogUtils.print(eLogLevel.Error, 'log', '重要', '#C41616', what);
  }

  private static print(
    level: eLogLevel,
    channel: 'log' | 'info' | 'warn' | 'error',
    tag: string,
    colour: string,
    what: unknown[],
  ) {
    if (LogUtils.level > level) return;
    console[channel]('%c%s%s', `color:${colour}`, `[${tag}][${callingFile()}] --> `, ...what);
  }

  // ---- fixed names; the game itself never calls them

  static setLogLevel(level: eLogLevel) {
    LogUtils.level = level;
  }
}
