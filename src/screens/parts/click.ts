import { EventSystem } from '../../frame/EventSystem';
import { SoundPath } from '../../frame/sound/SoundDefine';
import { SoundItemData } from '../../frame/sound/SoundItemData';

/** What the buttons of a screen sound like that brings no sound of its own. */
export const click = () => EventSystem.emit('sound-play', SoundItemData.default(SoundPath.buttonClick));
