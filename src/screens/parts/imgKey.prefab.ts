import { Prefab, picture } from '#engine';

/** A key on its way to the player's balance. */
export default new Prefab(picture('imgKey', 'key', { width: 70, height: 70 }));
