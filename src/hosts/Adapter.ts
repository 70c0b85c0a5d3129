import type { BaseSDK } from './BaseSDK';
import type { ePlatformId } from './PlatformDefine';

/** The class that a file in `adapters` exports under its own name. */
export interface Adapter {
  new (): BaseSDK;
  /** The editions that it serves. The build reads this list from the file's text, so write each name whole. */
  readonly editions: readonly ePlatformId[];
  /** False outside the host, as in a plain browser. */
  isHostThere(): boolean;
}
