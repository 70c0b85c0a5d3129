import { type Component, type Node, storage, tween } from '#engine';
import { Platform } from '../../hosts/Platform';

/** A row of options, of which one is taken permanently. */
export interface Choice {
  owner: Component;
  /** The lock badges by option; an option is locked while its badge is shown. */
  badges: Record<number, Node>;
  /** The storage key that says that an option is unlocked. */
  keyOf(option: number): string;
  isOpen(): boolean;
}

export function hideUnlockedBadges({ badges, keyOf }: Choice) {
  for (const [option, badge] of Object.entries(badges)) if (storage.get(keyOf(Number(option)))) badge.active = false;
}

/** Takes a free option at once, and a locked one after a whole video. */
export function choose({ owner, badges, keyOf, isOpen }: Choice, option: number, take: () => void) {
  if (!isOpen()) return;
  const badge = badges[option];
  if (!badge?.active) return take();
  const unlock = () => {
    storage.set(keyOf(option), '1');
    if (!owner.isValid) return;
    badge.active = false;
    // A free option may have been taken while the video ran.
    if (isOpen()) take();
  };
  Platform.instance.showRewardVideoAd().then(unlock, () => {});
}

/** Frames the chosen button, then fades the panel away. */
export function closePanel(panel: Node, frame: Node, button: Node) {
  Object.assign(frame, { x: button.x, active: true });
  return tween(panel).wait(0.5).to(0.5, { opacity: 0 }).hide();
}
