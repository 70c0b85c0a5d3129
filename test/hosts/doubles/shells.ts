/*
 * Imitates the native shells behind `nativeShell`. Calls from the game arrive in `receive` and are
 * recorded, while `startVideo` and `endVideo` answer through the game's global functions.
 */
import type { EntryPoints } from '../../../src/hosts/shells/entryPoints';
import { Double, type VideoEnd } from './Double';

abstract class ShellDouble extends Double {
  /** The game's global functions. */
  readonly game = globalThis as unknown as EntryPoints;
  /** The classes that were called. */
  readonly classes = new Set<string>();
  channel = 0;

  /**
   * An arrow function, since `globals` hands it out without its object. As a field of the base
   * class it exists before the subclasses build their `globals`.
   */
  protected readonly receive = (target: string, method: string, ...args: unknown[]) => {
    this.classes.add(target);
    this.calls.push([method, ...args]);
    return method === 'get_UMchannel' ? this.channel : undefined;
  };

  protected expectCall(name: string) {
    if (!this.callsOf(name).length) throw new Error(`the game never called ${name}`);
  }
}

/** Calls are recorded as method, signature, arguments. */
export class AndroidDouble extends ShellDouble {
  readonly globals = { nativeShell: { android: this.receive, ios() {} } };

  /** Events of the ad network, without their "on". */
  notify(...notices: string[]) {
    // `RewardVideoShow` calls `onRewardVideoShow`; a name that the game has not defined throws.
    for (const notice of notices) this.game.unionSdkCallback[`on${notice}`]!();
  }

  override startVideo() {
    this.expectCall('showVideo');
    this.notify('RewardVideoShow');
    this.game.iOSSendMsg('rewardVideoSuccess');
  }

  endVideo(how: VideoEnd) {
    // A whole video gives Complete, Close, Finished; one cut short lacks Complete; a failed one
    // gives Fail, Finished.
    if (how === 'whole') this.notify('RewardVideoComplete');
    this.notify(how === 'failed' ? 'RewardVideoFail' : 'RewardVideoClose', 'RewardVideoFinished');
  }
}

export class IOSDouble extends ShellDouble {
  readonly globals = { nativeShell: { ios: this.receive, android() {} } };

  override startVideo() {
    this.expectCall('showAds');
    this.game.iOSSendMsg('playAds');
  }

  endVideo(how: VideoEnd) {
    // A failed video and one cut short send the same message.
    this.game.iOSSendMsg(how === 'whole' ? 'unityAds1' : 'unityAds0');
  }
}
