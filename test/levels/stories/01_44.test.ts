/*
 * Checks how the wet cat is undressed and dressed again by dragging. The order matters: her wet
 * jacket has to come off before the jumper is accepted, and the skin on her skeleton shows which
 * state she is in.
 */
import { describe, expect, test } from 'vitest';
import { solve as dryHer } from '../../../src/levels/stories/01_44/vantu_kel_level-story01_44';
import { drag, pointOn, press, slide } from '../../../src/play/solving';
import { openLevel } from '../openLevel';
import { beside, skinOf, wasCrossed } from './storyChecks';

describe('the wet cat', () => {
  test.each([
    [149, 'wetHoodie'],
    [151, 'naked'],
  ])('her jacket pulled %i px away leaves her in "%s"', async (away, skin) => {
    const level = await openLevel('-story01_44');
    // The drag starts on the cat herself, as the jacket is part of her skin until pulled off. The
    // limit lies between 149 and 151 px.
    await level.play(drag('role1', beside(level, 1, -away, 250)));
    expect(skinOf(level, 'role1')).toBe(skin);
    expect(level.get('jacket').active).toBe(false);
  });

  test('the coat comes along by its hat', async () => {
    const level = await openLevel('-story01_44');
    const coat = level.get('coat');
    const { x } = coat;
    // Grips the coat 185 px above its origin, so the drag must also start from the hat and not
    // just from the middle.
    await level.play(press(pointOn('coat', 0, 185)), slide(1, [-300, -300]));
    expect(coat.x).toBeLessThan(x - 80);
  });

  // With the jacket on, the jumper is crossed even 300 px away. With it off, a jumper beyond about
  // 230 px just goes back without a cross, while the coat is wrong even right on her.
  test.each([
    { jacketOff: false, item: 'jumper', off: 0, crossed: true, skin: 'wetHoodie' },
    { jacketOff: false, item: 'jumper', off: 300, crossed: true, skin: 'wetHoodie' },
    { jacketOff: true, item: 'coat', off: 0, crossed: true, skin: 'naked' },
    { jacketOff: true, item: 'jumper', off: 231, crossed: false, skin: 'naked' },
    { jacketOff: true, item: 'jumper', off: 229, crossed: false, skin: 'neiyi' },
  ])('$item $off px from her, jacket off: $jacketOff', async ({ jacketOff, item, off, crossed, skin }) => {
    const level = await openLevel('-story01_44');
    const home = level.get(item).position;
    if (jacketOff) await level.play(dryHer[1][0]!);
    await level.play(drag(item, beside(level, 1, off, 250)));
    // Gives a refused item time to get home before its position is compared.
    await level.wait(0.4);
    expect(wasCrossed(level)).toBe(crossed);
    expect(skinOf(level, 'role1')).toBe(skin);
    if (level.get(item).active) expect(level.get(item).position).toEqual(home);
  });
});
