const AT_START = 2.2;
/** The px of the way that change the speed by 1. */
const STEP = 65;

/** The speed of a heart's clip when the loved one has come `nearer` px from the start. Far away, the heart stops. */
export const heartRate = (nearer: number) => Math.max(0, AT_START + nearer / STEP);
