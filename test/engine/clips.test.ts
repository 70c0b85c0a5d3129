/*
 * Checks how a ClipPlayer moves nodes along the keys of a clip and calls component methods at set
 * times. Each test shows a fresh root with two clips, runs frames of a sixtieth of a second, and
 * reads the nodes, the shared log and the list of ended clips. The log lines carry the player's
 * time, so they show when an event came as well as in which order.
 */
import { beforeEach, expect, test } from 'vitest';
import { Camera, ClipPlayer, Component, clip, cubicIn, type Node, node, part, track, tween } from '../../src/engine';
import { Run } from '../run';

const log: string[] = [];
class Story extends Component {
  say(...words: unknown[]) {
    log.push([...words, this.player.time.toFixed(2)].join(' '));
  }
  hold() {
    this.player.held = true;
  }
  private get player() {
    return this.node.get(ClipPlayer)!;
  }
}
/**
 * The events are deliberately out of order: they are delivered by time, and those of the same
 * second in the order written. At 2 that is 'two', hold, 'also', so a hold does not swallow what
 * shares its second.
 */
const story = clip('story', {
  tracks: [
    track('', { angle: [[0, 0], [4, 40]] }),
    track('lamp', { color: [[1, '#000000'], [2, '#c8c8c8']], active: [[0, true], [3, false]] }),
    track('lamp', Camera, { zoom: [[0, 1], [2, 9, cubicIn]] }),
  ],
  events: [[2, 'say', 'two'], [0, 'say', 'zero'], [2, 'hold'], [2, 'say', 'also'], [4, 'say', 'four']],
}); // biome-ignore format: keys read as a table
const wave = clip('wave', {
  seconds: 0.1,
  times: 3,
  events: [
    [0, 'say', 'up'],
    [0.1, 'say', 'down'],
  ],
});

let run: Run;
let root: Node;
let player: ClipPlayer;
let ends: string[];
beforeEach(async () => {
  run = new Run();
  const lamp = node('lamp', {}, part(Camera, { groups: ['lamp'] }));
  root = run.show(node('root', {}, part(ClipPlayer, { clips: [story, wave] }), part(Story), lamp));
  player = root.get(ClipPlayer)!;
  ends = [];
  player.onEnd = ended => ends.push(ended.name);
  // Emptied in place, because Story writes to this same array.
  log.length = 0;
});

test('keys, colours and switches follow the time; the clip wins over a tween', async () => {
  player.play();
  tween(root).to(5, { angle: -100 });
  // 90 frames are 1.5 seconds. The angle is 1.5 / 4 of 40, which is 15; the colour is halfway to
  // c8, which is 64; the zoom is 1 + 8 * 0.75 cubed, which is 4.375.
  await run.frames(90);
  const lamp = root.child('lamp')!;
  expect(root.angle).toBeCloseTo(15);
  expect(lamp.color).toBe('#646464');
  expect(lamp.get(Camera)!.zoom).toBeCloseTo(4.375);
  player.time = 3;
  // show applies the keys at second 3 without delivering the events passed on the way, so the log
  // still has only its first entry.
  player.show();
  expect(root.angle).toBe(30);
  expect(lamp.active).toBe(false);
  expect(log).toEqual(['zero 0.02']);
});

test('a jump shows exactly its second in the next frame and delivers all events on the way before any schedule', async () => {
  player.play('story');
  player.show();
  player.time = 3;
  player.after(0, () => log.push('schedule'));
  await run.frames();
  expect(log).toEqual(['zero 3.00', 'two 3.00', 'also 3.00', 'schedule']);
  expect(player.time).toBe(3);
  expect(root.angle).toBe(30);
  expect(player.held).toBe(true);
  player.play();
  // The frame after a jump shows the new time itself and only the next one adds to it, hence 1.5 +
  // 1/60 after two frames.
  player.time = 1.5;
  await run.frames(2);
  expect(player.time).toBeCloseTo(1.5 + 1 / 60);
  log.length = 0;
  // A jump backwards delivers nothing, but the events at 2 come again once the time passes them.
  player.time = 1;
  await run.frames();
  expect(log).toEqual([]);
  await run.frames(60);
  expect(log).toEqual(['two 2.00', 'also 2.00']);
});

test('it runs only while neither the player nor the clip is held; playing from the start releases both', async () => {
  player.play();
  await run.frames(6);
  player.paused = true;
  player.held = true;
  await run.frames(6);
  player.held = false;
  await run.frames(6);
  expect(player.time).toBeCloseTo(0.1);
  player.paused = false;
  player.speed = 2;
  await run.frames(6);
  expect(player.time).toBeCloseTo(0.3);
  root.active = false;
  await run.frames(6);
  root.active = true;
  // play has to clear both flags and go back to 0. The speed of 2 stays, so one frame gives 1/30.
  player.paused = player.held = true;
  player.play();
  await run.frames();
  expect(player.time).toBeCloseTo(1 / 30);
});

test('rounds deliver their events each; the end comes once, and never for a clip that was stopped or replaced', async () => {
  player.play(wave);
  // Six frames make one round of 0.1 seconds. At a change of round the clock has already gone back
  // to 0, so 'down' of the old round and 'up' of the next both read 0.00; the last round stops at
  // 0.10 instead.
  await run.frames(17);
  expect(log).toEqual(['up 0.02', 'down 0.00', 'up 0.00', 'down 0.00', 'up 0.00']);
  expect(ends).toEqual([]);
  await run.frames(10);
  expect(log.at(-1)).toBe('down 0.10');
  expect(ends).toEqual(['wave']);
  expect(player.isPlaying).toBe(false);
  player.play(wave);
  await run.frames(2);
  player.play(story);
  player.stop();
  // Five seconds are longer than either clip, so an end still to come would have shown up by now.
  await run.frames(300);
  expect(ends).toEqual(['wave']);
});

test('a clip that speaks of a missing node is an error with the names', () => {
  const lost = clip('lost', { tracks: [track('nobody', { x: [[0, 1]] })] });
  run.show(node('stage', {}, part(ClipPlayer, { clips: [lost] })));
  expect(run.takeErrors()).toEqual([
    { where: 'root/Canvas/stage (ClipPlayer), "lost"', error: new Error('no "nobody"') },
  ]);
});
