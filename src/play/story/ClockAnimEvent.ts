import { bus, Component } from '#engine';
import { Cfg } from '../../data/Cfg';

/** Lets a prop's own clip play the stories' sounds by calling `playSound`. */
export class ClockAnimEvent extends Component {
  playSound(id: number) {
    const row = Cfg.Sound.get(id);
    if (row) bus.emit('audio-play', row.id, !!row.loop);
  }
}
