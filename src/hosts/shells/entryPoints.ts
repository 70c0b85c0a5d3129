import { audio, bus, clock } from '#engine';

/** The global functions that a native shell calls. */
export interface EntryPoints {
  iOSSendMsg(word: string): void;
  onVideoCallBack(outcome: number): void;
  onFullAdCallBack(outcome: number): void;
  onBtnPrivacy(): void;
  androidCallback(word: string): void;
  unionSdkCallback: Record<string, () => void>;
}

export const entryPoints = globalThis as unknown as EntryPoints;

export const nothing = () => {};

/** A handler that acts `ms` later; with 0, once the script that was running has finished. */
export const delayed =
  <T>(ms: number, act: (argument: T) => void) =>
  (argument: T) =>
    void clock.after(ms, () => act(argument));

/** A shell may call these before the game has an adapter; its bridge then puts its own in their place. */
export function installEntryPoints() {
  entryPoints.iOSSendMsg = entryPoints.onFullAdCallBack = nothing;
  entryPoints.onVideoCallBack = delayed(0, () => audio.resumeAll());
  entryPoints.onBtnPrivacy = delayed<void>(0, () => bus.emit('BtnPrivacyClick'));
}
