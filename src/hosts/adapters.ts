import type { BaseSDK } from './BaseSDK';
import type { ePlatformId } from './PlatformDefine';

/** The host adapter of each edition; an edition that isn't here plays without a host. */
export const adapters = new Map<ePlatformId, new () => BaseSDK>();
