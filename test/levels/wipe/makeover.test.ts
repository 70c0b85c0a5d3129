/*
 * Checks that the makeover levels can be won at a fair pace, and that tools, idle hints, colour
 * locks and the polisher behave under awkward touches. Tests of whole levels start with open,
 * which hands back the running level, its solution and the MakeoverLevel script on its root. The
 * lock tests run twice, for DecorateSelect inside level -281 and for the template script in a
 * level put together from bare nodes; panels gives both the same shape. Videos stay pending until
 * a test settles them through holdVideos.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { fingers, node, part, Sprite, storage } from '../../../src/engine';
import { Platform } from '../../../src/hosts/Platform';
import { clicks } from '../../../src/play/gestures';
import { level as levelOf } from '../../../src/play/level';
import {
  DecorateSelect,
  Filing,
  MakeoverLevel,
  PolishingMachine,
  vantu_kel_level_manicure_template as Template,
} from '../../../src/play/makeover';
import { drag, type Move, pointOn, press, stroke, tap, wait } from '../../../src/play/solving';
import { levelsIn, solutionOf } from '../files';
import { type OpenLevel, openLevel } from '../openLevel';

async function open(id: string) {
  const level = await openLevel(id);
  return { level, solve: await solutionOf(id), script: level.root.get(MakeoverLevel)! };
}

/** Scrubs an area in lines that are nearly a brush apart. */
function scrub(level: OpenLevel, move: Extract<Move, { do: 'rub' }>) {
  // The move must name its area in over and its tool in with, since both are taken here without a
  // check.
  const { name, width, height } = level.get(move.over as string);
  // An area 200 px high gives ceil(200 / 48) = 5 lines, which puts the rows 40 px apart; the
  // rounding up keeps them from ever being more than 48 apart.
  const lines = Math.ceil(height / 48);
  // There is one row more than lines, because the top and the bottom edge both get one. Even rows
  // run left to right and odd rows back, so the hand goes down in a zigzag.
  const through = Array.from({ length: lines + 1 }, (_, i) =>
    (i % 2 ? [1, -1] : [-1, 1]).map(side => pointOn(name, (side * width) / 2, height / 2 - (i * height) / lines)),
  ).flat();
  return drag(move.with!, { through, to: through.at(-1)!, tip: move.tip, speed: 900 });
}

// The video spy sits on Platform.prototype, which the tests share, so without this it would reach
// into the next test.
afterEach(() => vi.restoreAllMocks());

test.each(levelsIn('wipe/makeover'))('%s: no layer takes a brisk hand more than 8 s', async id => {
  const { level, solve } = await open(id);
  let frames = 0;
  // The engine steps 60 frames a second. The count starts again before each move, so a rub fails
  // from 480 frames on, the way to the tool included.
  level.onFrame = () => frames++;
  for (const move of solve) {
    frames = 0;
    await level.play(move.do === 'rub' ? scrub(level, move) : move);
    if (move.do === 'rub') expect(frames / 60).toBeLessThan(8);
  }
  expect(await level.within(8, () => level.isWon)).toBe(true);
});

test.each(['-280', '-281', '-283', '-290', '-291', '-296'])(
  '%s: a tool wipes at its tip, wherever it is held',
  async id => {
    const { level, solve } = await open(id);
    // Touches that land on a tool are moved 70 px up, while other touches stay where they are. A
    // level that wiped at the finger instead of the tip would then miss its dirt.
    level.landing = (at, spot) => (/^tool/.test(`${spot}`) ? { x: at.x, y: at.y + 70 } : at);
    await level.play(...solve);
    expect(await level.within(10, () => level.isWon)).toBe(true);
  },
);

test('a finger beside the tool wipes with it, but never with the tool of another stage', async () => {
  const sweep = stroke([150, -460], [150, 30], [-100, 30], [100, -60], [-100, -120]);
  const lion = await open('-290');
  await lion.level.play(sweep);
  expect(lion.script.daubs[0]!.pathList.size).toBeGreaterThan(10);

  const hippo = await open('-291');
  await hippo.level.play(sweep);
  // The tweezers did follow the sweep, so the empty path below shows that this stage doesn't wipe
  // the first layer, not that the finger missed.
  expect(hippo.level.get('tweezers').y).toBeCloseTo(-65, 0);
  expect(hippo.script.daubs[0]!.pathList.size).toBe(0);
});

test('the file stops when its touch is cancelled, and goes on from there', async () => {
  const { level, solve, script } = await open('-280');
  // Filing takes about 5 s of holding, so 2.5 s bring it to one half.
  await level.play(solve.slice(0, 4), press('hold button'), wait(2.5));
  fingers.loseAll();
  // Had the file gone on without the finger, these 4 s would have finished it. The share must
  // still be about 0.5.
  await level.wait(4);
  expect(script.makeUpProgress.progressSprite.share).toBeCloseTo(0.5, 1);
  const filing = level.get('filing');
  expect(filing.get(Filing)!.isAnim).toBe(false);
  // Together with the first hold this makes 4.8 s, just short of the end; the next 0.3 s lead past
  // it. Starting again from zero would leave the file active.
  await level.play(press('hold button'), wait(2.3));
  expect(filing.active).toBe(true);
  await level.wait(0.3);
  expect(filing.active).toBe(false);
});

test('idle hints come every 5 s, counted from the last touch', async () => {
  const { level, script } = await open('-290');
  const pulse = vi.spyOn(script, 'dropTip');
  // By the end 8.3 s have gone by since the opening but only 4.8 s since the tap, so a clock that
  // ignored the tap would have given a hint already.
  await level.play(wait(3.5), tap([300, 200]), wait(4.8));
  expect(pulse).toHaveBeenCalledTimes(0);
  // Now 10.2 s have passed since the tap, which makes room for the hints at 5 s and 10 s.
  await level.wait(5.4);
  expect(pulse).toHaveBeenCalledTimes(2);
});

/** A colour panel with options 2 and 3 locked; `taken` lists the colours that reached the level. */
const panels = {
  async picker(stored?: string) {
    const { level } = await open('-281');
    // The key has to be stored before initView, so that the panel is set up with that colour
    // already open.
    if (stored) storage.set(stored, '1');
    const picker = level.get('colour picker').get(DecorateSelect)!;
    picker.initView(1, -281);
    await level.wait(0.5);
    return { level, taken: vi.spyOn(picker, 'selectSucCb') };
  },
  async template(stored?: string) {
    // The four children are named after the options 0 to 3.
    const empty = (name: string) => node(name, {}, ...[0, 1, 2, 3].map(i => node(`${i}`)));
    const buttons = [0, 1, 2, 3].map(i =>
      node(
        `colour ${i}`,
        { x: 120 * i - 180, width: 100, height: 100 },
        clicks(Template, 'selectHandle', { text: `${i}` }),
      ),
    );
    const nodes = {
      stepArr: empty('steps'),
      gameNode: empty('game'),
      resultNode: empty('result'),
      nailColor: empty('nails'),
      progBar: node('bar', {}, part(Sprite)),
      color2_video: empty('lock 2'),
      color3_video: empty('lock 3'),
      colorImg: empty('swatches'),
      selectNode: empty('frame'),
      colorRootNode: node('panel', {}, ...buttons),
      fingerBgNode: empty('veil'),
      fingerNode: empty('hand'),
    };
    const brush = empty('brush');
    // The nodes serve twice: here as the script's fields, and below as children of the level,
    // where get finds them by name.
    const own = { ...nodes, daubs: [], items: [brush], levelID: -281 };
    const level = await openLevel(levelOf(Template, '', own, ...Object.values(nodes), brush));
    // The level is already open at this point, so the icons have to be updated by hand after the
    // key is stored.
    if (stored) storage.set(stored, '1');
    const script = level.root.get(Template)!;
    script.updateVideoColorIcon();
    return { level, taken: vi.spyOn(script, 'selectSucCb') };
  },
};

function holdVideos() {
  const videos: { finish(): void; close(): void }[] = [];
  // The promise stays open until the test calls finish, which resolves it like a video seen to the
  // end, or close, which rejects it. The length of the list tells how many videos were asked for.
  vi.spyOn(Platform.prototype, 'showRewardVideoAd').mockImplementation(
    () => new Promise((finish, close) => void videos.push({ finish, close })),
  );
  return videos;
}

const locks = [
  ['picker', 'id-281_dec1_video3'],
  ['template', 'color3_video_-281'],
] as const;

test.each(locks)('%s: a locked colour opens only after a whole video, and stays open', async (kind, key) => {
  const videos = holdVideos();
  const { level, taken } = await panels[kind]();
  await level.play(tap('colour 3'));
  videos[0]!.close();
  // The short wait lets the rejection be dealt with before the second tap, which has to ask for a
  // new video.
  await level.play(wait(0.1), tap('colour 3'));
  expect(taken).not.toHaveBeenCalled();
  expect(storage.get(key)).toBeNull();
  videos[1]!.finish();
  await level.wait(0.1);
  expect(taken).toHaveBeenCalledTimes(1);
  expect(storage.get(key)).toBe('1');

  // A second panel starts with the key in storage, as after a restart. Only option 2 may still
  // show its lock.
  const reloaded = await panels[kind](key);
  expect(['lock 2', 'lock 3'].filter(name => reloaded.level.get(name).active)).toEqual(['lock 2']);
  await reloaded.level.play(tap('colour 3'), wait(1.6));
  expect(reloaded.taken).toHaveBeenCalledTimes(1);
  // The tap on the reopened colour asked for no third video.
  expect(videos).toHaveLength(2);
});

test.each(locks)('%s: a free colour taken during a video stays the only choice', async (kind, key) => {
  const videos = holdVideos();
  const { level, taken } = await panels[kind]();
  await level.play(tap('colour 3'), tap('colour 0'));
  videos[0]!.finish();
  await level.wait(0.1);
  // The late reward still unlocks colour 3 for good, but must not replace the choice that was made
  // meanwhile.
  expect(taken.mock.calls.map(([option]) => option)).toEqual(['0']);
  expect(storage.get(key)).toBe('1');
});

test('the polisher sparks only while it touches the nail', async () => {
  const { level } = await open('-280');
  const [machineCheckNode, nailCheckNode, particleNode] = ['machine', 'nail', 'sparks'].map(name =>
    node(name, { width: 50, height: 50 }),
  );
  const fields = { machineCheckNode: machineCheckNode!, nailCheckNode: nailCheckNode!, particleNode: particleNode! };
  const scene = level.run.show(node('polishing', {}, part(PolishingMachine, fields), ...Object.values(fields)));
  // Both boxes are 50 px wide and the nail stays at 0, so they touch while less than 50 px apart:
  // at 40 they overlap by 10, at 60 there is a gap of 10. The last row shows that the sparks go
  // out again.
  for (const [x, sparks] of [
    [200, false],
    [40, true],
    [60, false],
  ] as const) {
    scene.child('machine')!.x = x;
    await level.wait(0.05);
    expect(scene.child('sparks')!.active).toBe(sparks);
  }
});
