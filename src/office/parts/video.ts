import { EventSystem } from '../../frame/EventSystem';
import { Offer } from '../../screens/parts/video';

/**
 * Shows a video and grants its reward if it is watched to the end. The tap and the reward are reported under a name
 * whose "%s" becomes "click" and "end". A reward that two videos must not pay twice needs an offer of its own.
 */
export function forVideo(report: string | null, grant: () => void, offer = new Offer()) {
  const log = (step: string) => report && EventSystem.emit('gamelog', report.replace('%s', step));
  log('click');
  offer.take(() => {
    grant();
    log('end');
  });
}
