import { audio, backOut, type Component, type Label, sound, tween } from '#engine';

interface CountdownRules {
  seconds: number;
  /** Once this is false the label stands still and `end` is not called. */
  when: () => boolean;
  end: () => void;
}

const tick = sound('countdown-tick');

/** Counts whole seconds down in a label, with a tick and a bounce for each. */
export function countDown(owner: Component, label: Label, { seconds, when, end }: CountdownRules) {
  label.text = Math.ceil(seconds);
  for (let left = Math.ceil(seconds) - 1; left >= 0; left--) {
    owner.after(seconds - left, () => {
      if (!when()) return;
      label.text = left;
      if (label.node.isLive) audio.effect(tick);
      tween(label.node).set({ scale: 1.4 }).to(0.3, { scale: 1 }, backOut);
      if (!left) end();
    });
  }
}
