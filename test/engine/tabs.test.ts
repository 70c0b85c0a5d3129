/*
 * Puts two `SharedPlace` objects over one `MemoryPlace`, as two tabs share one storage, and checks
 * which of them may still write and when one counts as taken over.
 */
import { expect, test } from 'vitest';
import { MemoryPlace, storage } from '../../src/engine';
import { SharedPlace } from '../../src/engine/device/SharedPlace';

test('of two tabs only the one that began last writes, whatever the record', () => {
  const place = new MemoryPlace();
  const [first, second] = [new SharedPlace(place, 'first'), new SharedPlace(place, 'second')];
  storage.use(first);
  // a tab that is open but has not begun takes nothing over
  expect(storage.set('office', 'old')).toBe(true);
  // Using the second place is what takes over from the first; constructing it above changed
  // nothing.
  second.setItem('office', `${second.getItem('office')} and new`);

  expect(storage.set('office', 'old')).toBe(false);
  storage.remove('office');
  expect(first.isTakenOver).toBe(true);
  expect(second.isTakenOver).toBe(false);
  expect(second.keys()).toEqual(['office']);
  // Neither the refused `set` nor the `remove` of the first tab reached the shared place.
  expect(place.getItem('office')).toBe('old and new');
});

test('a full or emptied storage does not look like another tab', () => {
  const place = new MemoryPlace(new Map([['progress', '3']]));
  new SharedPlace(place, 'yesterday').getItem('progress');
  place.setItem = () => {
    throw new Error('full');
  };
  const tab = new SharedPlace(place, 'today');
  // Failing writes must not keep a tab from reading, nor make it believe that another has taken
  // over.
  expect(tab.getItem('progress')).toBe('3');
  expect(tab.isTakenOver).toBe(false);
  place.texts.clear();
  expect(tab.isTakenOver).toBe(false);
});
