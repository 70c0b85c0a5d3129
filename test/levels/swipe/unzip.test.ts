/*
 * Plays two levels with scripted finger moves and then reads node positions and active flags to
 * see how far a zip has come. The cases share one path: open a level by its ID, play moves on it,
 * compare what the nodes report. Levels are opened anew inside each test, so nothing carries over
 * between cases.
 */
import { expect, test } from 'vitest';
import { drag, type Move, press, slide, stroke, tap, wait } from '../../../src/play/solving';
import { solutionOf } from '../files';
import { openLevel } from '../openLevel';

/**
 * Adds a one-second wait after the moves, so that motion they set off can run on before anything
 * is read. The returned function looks a node up when it is called.
 */
async function placesAfter(id: string, ...moves: Move[]) {
  const level = await openLevel(id);
  await level.play(moves, wait(1));
  return (name: string) => level.get(name).position;
}

test('1059: a belly opens only where the opener runs down its zip, and the magnet waits', async () => {
  const place = await placesAfter(
    '1059',
    drag('magnet', { by: [200, 0] }),
    drag('opener', { by: [0, 60] }),
    drag('opener', { by: [200, 0] }),
    drag('opener', { by: [0, -300] }),
  );
  expect(place('magnet').x).toBe(-262);
  expect(place('slider').y).toBe(180);

  // Finger 2 presses and slides but is never lifted, so the opener is still held while the magnet
  // is dragged.
  const held = [press('opener', 2), slide(2, [0, -400]), drag('magnet', { by: [200, 0] })];
  const later = await placesAfter('1059', ...held);
  expect(later('magnet').x).toBe(-262);
  expect(later('slider').y).toBe(-220);
});

test.each(['1059', '1060'])('%s: a zip opens for a quick finger, and for one that strays and pulls on', async id => {
  const level = await openLevel(id);
  // Fourteen jumps of 30 make 420 upwards.
  await level.jumpBy(level.get('opener'), ...Array.from({ length: 14 }, (): [number, number] => [0, -30]));
  expect(level.get('line').active).toBe(false);

  const again = await openLevel(id);
  const { x, y } = again.get('opener').position;
  // The stroke swerves 160 sideways and ends 380 above its start, yet the line is still there; the
  // straight pull of 330 after it finishes the job.
  await again.play(stroke([x, y], [x, y - 150], [x + 160, y - 200], [x + 160, y - 330], [x, y - 380]), wait(0.5));
  expect(again.get('line').active).toBe(true);
  await again.play(drag('opener', { by: [0, -330] }));
  expect(again.get('line').active).toBe(false);
});

test('1060: the opener that has done its work neither pushes the basket away nor keeps the mitten', async () => {
  const place = await placesAfter(
    '1060',
    drag('opener', { by: [0, -320] }),
    wait(4),
    tap('opener'),
    drag('mitten', { to: 'opener' }),
    drag('mitten', { to: [-200, 0] }),
  );
  expect(place('basket')).toEqual({ x: 317, y: -200 });
  expect(place('mitten')).toEqual({ x: -200, y: 0 });
});

test.each(['1059', '1060'])('%s: the hand that shows how to close a zip points to its slider', async id => {
  const level = await openLevel(id);
  // The last move of the solution is left out and a drag of the slider takes its place, so the
  // level stays unsolved.
  await level.play((await solutionOf(id)).slice(0, -1), drag('slider', { by: [0, 200] }));
  expect(level.get('hand').active).toBe(true);
  expect(level.get('hand').y).toBe(level.get('slider').y);
});
