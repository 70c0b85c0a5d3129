import { onReset } from '#engine';
import { EventSystem } from '../../frame/EventSystem';
import { Platform } from '../../hosts/Platform';

let isAsking = false;
onReset(() => void (isAsking = false));

/**
 * Shows a video and grants its reward if it is watched to the end. The tap and the reward are reported under a name
 * whose "%s" becomes "click" and "end". False: another video is still under way, and nothing happens.
 */
export function forVideo(report: string | null, grant: () => void) {
  if (isAsking) return false;
  isAsking = true;
  const log = (step: string) => report && EventSystem.emit('gamelog', report.replace('%s', step));
  log('click');
  Platform.instance.showRewardVideoAd().then(
    () => {
      isAsking = false;
      grant();
      log('end');
    },
    () => void (isAsking = false),
  );
  return true;
}
