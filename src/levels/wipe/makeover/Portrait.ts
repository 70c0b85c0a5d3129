import { Component, needs, needsAll, type Schedule, Sprite } from '#engine';
import { eyesPicture, type Mood, moods, mouthPicture, preloadFeatures } from '#puppet';

const BLINK = { every: 3, seconds: 0.12 };

/** The face of a customer who holds still, so that the layers on it stay in place. */
export class Portrait extends Component {
  /** The halves of the eyes' picture; one eye can be hidden by itself. */
  eyes = needsAll(Sprite);
  mouth = needs(Sprite);
  mood: Mood = 'standard';
  private moodEnd?: Schedule;

  override onLoad() {
    preloadFeatures();
    this.feel(this.mood);
    this.every(BLINK.every, () => {
      if (this.moodEnd || moods[this.mood].eyes !== 'open') return;
      for (const eye of this.eyes) eye.picture = eyesPicture('closed');
      this.moodEnd = this.after(BLINK.seconds, () => this.feel(this.mood));
    });
  }

  /** Shows a mood from now on, or for some seconds. */
  feel(mood: Mood, seconds?: number) {
    if (this.moodEnd) this.cancel(this.moodEnd);
    this.moodEnd = seconds ? this.after(seconds, () => this.feel(this.mood)) : undefined;
    if (!seconds) this.mood = mood;
    for (const eye of this.eyes) eye.picture = eyesPicture(moods[mood].eyes);
    this.mouth.picture = mouthPicture(moods[mood].mouth);
  }
}
