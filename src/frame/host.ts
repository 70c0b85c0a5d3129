/** What the framework and the game's data ask of the host that the game runs on. */
export interface Host {
  server: {
    /** The value of a switch as the server sent it. */
    getSwitchNumberFiled(key: string): unknown;
  };
  getIsByteDance(): boolean;
  /** Which of the main mode's level tables the native shell wants. */
  getLevelMapRandIndex(): number;
  gameLog(name: string, json: string): void;
  gameTimePageLog(isBegin: boolean, page: string): void;
  gameLevelLog(level: number): void;
  gainLanguage(code: string): void;
}

/** The host facade registers itself here when it is created; until then these defaults answer. */
export let host: Host = {
  server: { getSwitchNumberFiled: () => undefined },
  getIsByteDance: () => false,
  getLevelMapRandIndex: () => 0,
  gameLog() {},
  gameTimePageLog() {},
  gameLevelLog() {},
  gainLanguage() {},
};

export function setHost(facade: Host) {
  host = facade;
}

/** A switch that is on or off. It counts as the server sent it, so a text such as "on" is on. */
export const isSwitchedOn = (key: string) => !!host.server.getSwitchNumberFiled(key);

/** A switch to count or compare with; 0 when it is no number. For on and off there is `isSwitchedOn`. */
export const switchNumber = (key: string) => Number(host.server.getSwitchNumberFiled(key)) || 0;
