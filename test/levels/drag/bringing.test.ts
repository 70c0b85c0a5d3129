/*
 * Plays levels that are imported as prefabs and checks whether scripted moves win them and what
 * state they leave behind. The table for testWins pairs moves with true or false, often close to
 * either side of a limit. The other tests open a prefab with openLevel, play or wait, and then
 * read parents, positions, opacities, texts, sounds or recorded events. Since the state is read
 * after awaited moves, the waits inside them set the moment of the check.
 */
import { expect, test } from 'vitest';
import { audio, Label } from '../../../src/engine';
import eyes from '../../../src/levels/drag/bring/vantu_kel_level-160';
import gifts from '../../../src/levels/drag/bring/vantu_kel_level-164';
import lamp from '../../../src/levels/drag/bring/vantu_kel_level-177';
import penguin from '../../../src/levels/drag/bring/vantu_kel_level-189';
import pistol from '../../../src/levels/drag/bring/vantu_kel_level-190';
import balloon from '../../../src/levels/drag/bring/vantu_kel_level-193';
import dog from '../../../src/levels/drag/bring/vantu_kel_level-227';
import chests from '../../../src/levels/drag/bring/vantu_kel_level-230';
import rooster from '../../../src/levels/drag/slots/vantu_kel_level-1082';
import queen from '../../../src/levels/drag/slots/vantu_kel_level-1084';
import alarm from '../../../src/levels/drag/slots/vantu_kel_level-1087';
import lemonade from '../../../src/levels/drag/slots/vantu_kel_level-1089';
import { drag, hold, press, slide, swipe, tap, wait } from '../../../src/play/solving';
import { openLevel } from '../openLevel';
import { testWins } from '../testWins';

/**
 * A negative x brings the rooster to the ear and the same positive x takes it away again.
 */
const slideRooster = (x: number) => drag('rooster', { by: [x, 0] });
/**
 * A tap at a fixed place, which the rows below use with and without a hold that was long enough.
 */
const deleteAlarm = tap([-160, 15]);

// Several rows show that time doesn't add up. The rooster spends 1.3 + 1.3 = 2.6 s at the ear in
// two visits and loses, though a single visit of 2.1 s wins. Two holds of 0.9 s make 1.8 s and
// fail, though one of 1.1 s is enough.
testWins([
  ['two unbroken seconds at the ear', rooster, [slideRooster(-160), wait(2.1), slideRooster(160)], true],
  ['two broken ones', rooster, [1, 2].flatMap(() => [slideRooster(-160), wait(1.3), slideRooster(160)]), false],
  ['a crown held over her head', queen, [press('crown'), slide(1, 'brow'), wait(2.1)], true],
  ['one long hold of the alarm', alarm, [hold('clock', 1.1), deleteAlarm], true],
  ['the cross on the alarm', alarm, [hold('clock', 1.1), tap('cross')], true],
  ['two short holds', alarm, [hold('clock', 0.9), hold('clock', 0.9), deleteAlarm], false],
  ['a swipe of 100 on the chart', lemonade, [swipe('board', { by: [0, 100] })], false],
  ['a swipe of 150 over the dog', dog, [swipe([0, 300], { by: [0, -150] })], false],
  ['a swipe down with a toy', dog, [drag('bone', { by: [0, -160] })], true],
  [
    'the lamp from below',
    lamp,
    [
      drag('lamp', {
        through: [
          [300, 320],
          [300, -300],
        ],
        to: [0, -100],
      }),
    ],
    false,
  ],
  ['the balloon before the cut', balloon, [drag('balloon', { by: [350, 0] })], false],
  ['one key for all chests', chests, [0, 1, 2].flatMap(i => [drag('key 1', { to: `hole ${i}` }), wait(0.8)]), true],
]);

// The limit lies between these two gaps, so a change of it by a few pixels makes one of the rows
// fail.
test.each([
  [56, 'eyesLayer'],
  [54, 'ze1'],
])('an eyeball %i px from its socket lies in %s', async (gap, parent) => {
  const level = await openLevel(eyes);
  const eye = level.get('eyesLayer/1');
  const { x, y } = level.get('ze1').toSpaceOf(level.root);
  // The eyeball is first led 200 below the socket and then up to the gap, so it comes near from
  // below and not from its starting place.
  await level.play(drag('eyesLayer/1', { through: [[x, y - 200]], to: [x, y - gap] }));
  expect(eye.parent!.name).toBe(parent);
});

test('a gift is taken only after a look into it, and only by its child', async () => {
  const level = await openLevel(gifts);
  // Returns the parent's name after the attempt. A refused gift is still in 'scene', so the next
  // attempt can start from the gift again.
  const give = async (child: number) => {
    await level.play(drag('gift 0', { to: `child ${child}` }));
    return level.get('gift 0').parent!.name;
  };
  // The right child is tried first, to show that the missing look is the reason for the refusal.
  expect(await give(2)).toBe('scene');
  // the lens passes 40 px beside the middle, with the present in full view
  await level.play(drag('glass', { tip: [-58, 0], through: [[-240, -272]], to: [0, -420] }));
  // After the look the wrong child still refuses, which separates the two conditions.
  expect(await give(1)).toBe('scene');
  expect(await give(2)).toBe('child 2');
});

test('a tap beside all gifts and children clicks', async () => {
  const level = await openLevel(gifts);
  await level.play(tap([0, -520]));
  // Other sounds may have been noted as well, so the list is searched and not compared as a whole.
  expect(audio.notes.map(({ sound }) => sound)).toContain('click');
});

test('the second penguin goes back among the onlookers', async () => {
  const level = await openLevel(penguin);
  const partner = level.get('partner');
  const home = partner.position;
  // Half a second is left for the way back before the place is compared.
  await level.play(drag('partner', { by: [-250, -300] }), wait(0.5));
  expect(partner.parent!.name).toBe('animalLayer');
  expect(partner.position).toEqual(home);
});

test('a squirted monster and the shot are back after two seconds', async () => {
  const level = await openLevel(pistol);
  // A function, because both values have to be read anew at each of the two moments.
  const state = () => ({ monster: level.get('monster 1').opacity, shots: level.get('shots').get(Label)!.text });
  await level.play(drag('sight', { to: 'monster 1' }), tap('shoot'), wait(1.7));
  expect(state()).toEqual({ monster: 0, shots: '0' });
  // 1.7 + 0.4 = 2.1 s after the shot, just past the two seconds, both the monster and the shot
  // must be back.
  await level.wait(0.4);
  expect(state()).toEqual({ monster: 255, shots: '1' });
});

test('when the time is up the string is whole again, and the clock shows 0 until its next tick', async () => {
  const level = await openLevel(balloon);
  const clock = level.get('seconds').get(Label)!;
  // The cut takes the string and the scissors out of view or use, and the expiry of the time has
  // to restore both to full opacity.
  await level.play(drag('scissors', { to: 'string' }));
  await level.within(31, () => clock.text === '0');
  await level.within(2, () => level.get('string').opacity === 255);
  expect(level.get('string').opacity).toBe(255);
  expect(level.get('scissors').opacity).toBe(255);
  // The order matters: at the moment the string is whole the clock must still read 0, and the wait
  // for another number follows only then.
  expect(clock.text).toBe('0');
  await level.within(2, () => clock.text !== '0');
  // The clock goes from 0 to 29 and not to 30.
  expect(clock.text).toBe('29');
});

test('an unsolved level asks for the hint once', async () => {
  // The event to be recorded is named on opening, so that the list below holds the hint.
  const level = await openLevel(lemonade, { listen: ['game_tip3'] });
  // Nothing may come by 59 s, and the hint must be there at 59 + 3 = 62 s.
  await level.wait(59);
  expect(level.events).toEqual([]);
  await level.wait(3);
  // The whole list is compared, so a second hint within this time would fail the test.
  expect(level.events).toEqual(['game_tip3']);
});
