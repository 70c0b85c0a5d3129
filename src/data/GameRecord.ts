/*
 * Holds the progress in memory; changes reach storage, as JSON under one key, only through
 * saveData.
 */
import { storage } from '../engine';
import { GameUserVO, readRecord, writeRecord } from './GameUserVO';

const KEY = 'morra3';

/** Reads and saves the player's progress record. */
export class GameRecord {
  _vo = new GameUserVO();

  saveData() {
    storage.set(KEY, writeRecord(this._vo));
  }

  readData() {
    const text = storage.get(KEY);
    if (text === null) return;
    try {
      readRecord(this._vo, text);
    } catch (error) {
      // The next saveData overwrites KEY, so without this copy the old text would be lost.
      storage.set(`${KEY}_unreadable`, text);
      console.error('[GameData] the saved progress is no JSON; it is kept apart and the game starts anew', error);
    }
  }
}
