/*
 * Checks the numbering, ending, pausing and sharing of sounds, first through the notes that
 * `audio` keeps of its operations, then through a player put in with `audio.use`, and at last
 * through the browser's own player on top of stubbed globals. Before each test a new `Run` is made
 * and two sounds are packed, `pop` of 0.5 s and `tune` of 8 s, whose ends follow the game clock.
 * `heard` empties the notes as it reads them, so each call returns just what happened since the
 * one before.
 */
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { audio, Component, clock, device, node, part, resources, type Sound, sound, sounds } from '../../src/engine';
import { Run } from '../run';

let run: Run;
beforeEach(() => {
  run = new Run();
  sounds.pack({ pop: { length: 0.5, address: 'pop.mp3' }, tune: { length: 8, address: 'tune.mp3' } });
});
const heard = () => audio.notes.splice(0).map(({ what, id, sound }) => `${what} ${sound} ${id}`);

test('numbers count from 1; nothing gives 0; music is one at a time', async () => {
  expect(audio.effect(null)).toBe(0);
  expect(audio.effect(sound('pop'))).toBe(1);
  expect(audio.music(sound('tune'))).toBe(2);
  // Asking for no music returns 0 and leaves the music that is playing alone, as the next line
  // shows.
  expect(audio.music(undefined)).toBe(0);
  expect(audio.isPlaying(2)).toBe(true);
  audio.music(sound('tune'));
  // Numbers that stand for no playing sound are ignored and leave no note, and so does the volume
  // for 77 below.
  for (const id of [0, -1, 99]) audio.stop(id);
  audio.setVolume(1, 1.2);
  audio.setVolume(77, 1);
  audio.stopMusic();
  // New music is started before the old is stopped, which is why `music tune 3` comes ahead of
  // `stop tune 2`.
  expect(heard()).toEqual([
    'effect pop 1',
    'music tune 2',
    'music tune 3',
    'stop tune 2',
    'volume pop 1',
    'stop tune 3',
  ]);
});

test('a sound ends on the clock; a pause puts its end off; loops and stopped ones report none', async () => {
  const ends: string[] = [];
  audio.effect(sound('pop'), { ended: () => ends.push('plain') });
  audio.effect(sound('pop'), { ended: () => ends.push('loop'), loop: true });
  audio.stop(audio.effect(sound('pop'), { ended: () => ends.push('stopped') }));
  await run.seconds(0.4);
  audio.pauseAll();
  await run.seconds(1);
  expect(ends).toEqual([]);
  audio.resumeAll();
  // 24 frames were played before the pause, so 5 more make 29 of the 30 that `pop` lasts. The 2
  // after them carry it over the end.
  await run.frames(5);
  expect(ends).toEqual([]);
  await run.frames(2);
  expect(ends).toEqual(['plain']);
});

test('a loop that is tied to a component stops with it', async () => {
  const root = run.show(node('root', {}, part(Component)));
  const loop = audio.effect(sound('pop'), { loop: true, tiedTo: root.get(Component)! });
  const free = audio.effect(sound('pop'), { loop: true });
  await run.frames();
  root.destroy();
  await run.frames();
  expect(audio.isPlaying(loop)).toBe(false);
  expect(audio.isPlaying(free)).toBe(true);
});

test('while loops are held, music goes on as it was; a loop that begins meanwhile is heard afterwards', async () => {
  const [steps, music] = [audio.effect(sound('pop'), { loop: true }), audio.music(sound('tune'))];
  // Throws the notes of the two starts away, so that the next list begins with the hold.
  heard();
  audio.holdLoops(true);
  const late = audio.effect(sound('pop'), { loop: true });
  audio.pauseAll();
  audio.resumeAll();
  // `pauseAll` and `resumeAll` skip the loops here because those are held already; only the music
  // changes.
  expect(heard()).toEqual([`pause pop ${steps}`, `effect pop ${late}`, `pause tune ${music}`, `resume tune ${music}`]);
  audio.holdLoops(false);
  expect(heard()).toEqual([`resume pop ${steps}`, `resume pop ${late}`]);
  audio.pauseAll();
  heard();
  audio.holdLoops(true);
  device.hidden.send();
  audio.holdLoops(false);
  // Three reasons to be silent overlap: the pause, the background and the hold. Lifting the hold
  // alone must not resume anything.
  expect(heard()).toEqual([]);
});

test('the game can stand in front of the operations; the background pauses after the notice, and only the player’s return resumes', () => {
  // The originals are taken off the object so that the replacements below can call them, which
  // means they have to work without `this`.
  const { effect, resumeAll } = audio;
  let on = false;
  audio.effect = (...what) => (on ? effect(...what) : 0);
  expect(audio.effect(sound('pop'))).toBe(0);
  on = true;
  audio.effect(sound('pop'));
  // Writes into the same list as `audio`, which makes the order of the notices and the sound
  // operations comparable.
  const notice = (word: string) => () => audio.notes.push({ what: 'stop', id: 0, sound: word });
  const [hide, show] = [notice('hidden'), notice('shown')];
  device.hidden.on(hide);
  device.shown.on(show);
  audio.resumeAll = () => {
    notice('gate')();
    resumeAll();
  };
  device.hidden.send();
  // a host's video ends meanwhile
  audio.resumeAll();
  device.shown.send();
  device.hidden.off(hide);
  device.shown.off(show);
  // The second `stop gate 0` shows that the return goes through the replaced `audio.resumeAll` and
  // not past it.
  expect(heard()).toEqual([
    'effect pop 1',
    'stop hidden 0',
    'pause pop 1',
    'stop gate 0',
    'stop shown 0',
    'stop gate 0',
    'resume pop 1',
  ]);
});

/** What can be heard now, by ID. */
function listen() {
  const heard = new Set<number>();
  // A player without pause or resume: `audio` silences a sound by `stop` and brings it back by
  // `play` with the same number, so the set holds exactly what sounds.
  audio.use({
    open: true,
    play: (id: number, _sound: Sound) => void heard.add(id),
    stop: (id: number) => void heard.delete(id),
    setVolume() {},
  });
  onTestFinished(() => audio.use(null));
  return heard;
}

test('an effect that several ask for at once is heard once, as long as one of them wants it', async () => {
  const heard = listen();
  const [first, second] = [audio.effect(sound('pop')), audio.effect(sound('pop')), audio.effect(sound('pop'))];
  expect([...heard]).toEqual([first]);
  audio.stop(first!);
  // The second takes over when the first is stopped; the third still stays silent behind it.
  expect([...heard]).toEqual([second]);
  await run.frames();
  const later = audio.effect(sound('pop'));
  // Merging covers one frame only. An effect asked for in a later frame sounds beside the earlier
  // one.
  expect([...heard]).toEqual([second, later]);
  device.hidden.send();
  expect([...heard]).toEqual([]);
  device.shown.send();
  expect([...heard]).toEqual([second, later]);
});

test('what begins behind the player’s back is heard when they return', () => {
  const heard = listen();
  device.hidden.send();
  const music = audio.music(sound('tune'));
  expect([...heard]).toEqual([]);
  device.shown.send();
  expect([...heard]).toEqual([music]);
});

test('a sound is found by the last name of its path', async () => {
  expect(await resources.load('sound', 'morra3/audios/pop')).toBe(sound('pop'));
  await expect(resources.load('sound', 'morra3/audios/nothing')).rejects.toThrow('morra3/audios/nothing');
});

test('of sounds whose file comes 5 s late, only those are heard that would still play', async () => {
  const started: number[] = [];
  const buffers = { 'pop.mp3': 0.5, 'tune.mp3': 8 } as Record<string, number>;
  // A minimal audio context whose time follows the game clock, so `run.seconds` moves both
  // together.
  class Context extends EventTarget {
    state = 'running';
    get currentTime() {
      return clock.now() / 1000;
    }
    createGain = () => ({ gain: {}, connect() {}, disconnect() {} });
    /**
     * The buffer is just the length of the sound in seconds, handed through `fetch` and
     * `decodeAudioData` unchanged, so `started` tells which sound began.
     */
    createBufferSource = () => ({
      buffer: 0,
      connect() {},
      start() {
        started.push(this.buffer);
      },
      stop() {},
    });
    decodeAudioData = async (length: number) => length;
  }
  let arrive = () => {};
  // The executor runs at once, so `arrive` is the real resolver before anything can call it. Until
  // then each `fetch` hangs.
  const late = new Promise<void>(resolve => void (arrive = resolve));
  vi.stubGlobal('AudioContext', Context);
  vi.stubGlobal('window', new EventTarget());
  vi.stubGlobal('fetch', async (address: string) => {
    await late;
    return { ok: true, arrayBuffer: async () => buffers[address] };
  });
  // Imported here rather than at the top so that the stubbed globals are in place before the
  // module runs.
  (await import('../../src/engine/browser/sound')).startSound();
  audio.effect(sound('tune'));
  for (let i = 0; i < 10; i++) {
    audio.effect(sound('pop'));
    await run.seconds(0.5);
  }
  audio.effect(sound('pop'));
  arrive();
  await run.seconds(0.1);
  audio.use(null);
  vi.unstubAllGlobals();
  // At 5 s the tune has 3 s left and the last `pop` has just begun. The ten earlier ones, at 0 to
  // 4.5 s, are over by the clock and are dropped.
  expect(started).toEqual([8, 0.5]);
});
