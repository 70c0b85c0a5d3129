import { part, sound } from '#engine';
import { EventSystem } from '../../frame/EventSystem';
import { SoundPath } from '../../frame/sound/SoundDefine';
import { SoundItemData } from '../../frame/sound/SoundItemData';
import { TouchSound } from '../../frame/sound/TouchSound';

/** Plays the usual button click. */
export const click = () => EventSystem.emit('sound-play', SoundItemData.default(SoundPath.buttonClick));

/** For a button whose handler plays no sound: it clicks when it is touched during a story. */
export const touchSound = () => part(TouchSound, { clickSound: sound('click') });
