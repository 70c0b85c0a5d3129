import { bus, Component } from '#engine';
import { Cfg } from '../../data/Cfg';

/** Lets the clip of a thing in a story play the stories' sounds. */
export class ClockAnimEvent extends Component {
  playSound(id: number) {
    const row = Cfg.Sound.get(id);
    if (row) bus.emit('audio-play', row.id, !!row.loop);
  }
}
