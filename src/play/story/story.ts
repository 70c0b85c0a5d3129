// How to write a story
//
// A file holds the script with the rules of its stages, the cast, the scenes, and for each stage what happens before
// and after it. It reads like a play, and becomes one clip:
//
//     const [minnow, fibs] = cast('minnow', 'fibs');
//     …
//     '01_01_01': {
//       from: 0, scene: porch, there: [minnow.at(-300)],
//       before: [minnow.walksTo(-100), minnow.says(1001, 'happy')],
//       asks: '拖动物件', panel: [guide01],
//       after: [minnow.walksTo(60), minnow.says(1004)],
//     },
//
// - Beats follow one another and take the time they need; `together(…)` has some happen at once. What people do is in
//   actor.ts, everything else in beats.ts.
// - Each stage begins afresh: who is not in `there` is away, and what beats have changed is as it is described.
// - The script sets a stage up in its `initEventGame…` and ends it with `resume` or `storyRight` of its `storyGame`.
//   What it has moved stays there until a beat moves it; begin `after` with `minnow.at(…)` where she walks on from.
// - Scenery that would fill the file stands in a folder beside it; what several stories use stands in this one.

import {
  Camera,
  ClipPlayer,
  type Component,
  type Fields,
  Layout,
  label,
  type NodeSpec,
  node,
  type PartSpec,
  Prefab,
  part,
  shape,
  sound,
} from '#engine';
import { Shrinks } from '../../frame/fit/Shrinks';
import { rightMark } from '../level/level';
import { ink, white } from '../scenery/palette';
import type { Actor } from './actor';
import { dialogUI } from './bubbles';
import { LevelStory } from './LevelStory';
import { type Beat, Timeline } from './timeline';

/** A stage with the part of the story that belongs to it: a level of its own. */
export interface Stage {
  /** The second of the story at which it begins, as its row of the level map says. */
  from: number;
  /** The backdrop. Who stands behind something in it, at a window say, can be put into it: `bun.node`. */
  scene: NodeSpec;
  /** Who is there, and what is different from its description. */
  there: Beat[];
  /** Until the player has something to do. */
  before: Beat[];
  /** What that is, in a few words. */
  asks: string;
  /** What comes in with these words. */
  panel?: NodeSpec[];
  /** After the player has done it, until the stage is won. */
  after: Beat[];
}

type StageOf<S> = { [K in keyof S]: K extends `GameUI${infer Id}` ? Id : never }[keyof S];
type Own<S> = Omit<Fields<S>, 'storyGame' | `GameUI${string}`>;

interface Parts<S> {
  cast: readonly Actor[];
  /** The fields of the script, without its panels. */
  own: Own<S>;
  /** By their ids, in their order. */
  stages: Record<StageOf<S>, Stage>;
  /** Between the backdrop and the cast. */
  props?: NodeSpec[];
  /** In front of the cast. */
  front?: NodeSpec[];
  /** Right and wrong marks; without a word there is one for right and none for wrong. */
  imgRight?: NodeSpec[];
  imgWrongs?: NodeSpec[];
  /** It stands still on its last picture. Say first where everybody is. */
  badEnd?: Beat[];
}

const holds = (place: NodeSpec, thing: NodeSpec): boolean =>
  place.children.some(child => child === thing || holds(child, thing));

const SCREEN = { width: 750, height: 1334 };
/** What moves with the story's camera; panels, marks and bubbles stay. */
const GROUP = 'story';

function panelOf(id: string, { asks, panel = [] }: Stage): NodeSpec {
  const words = label('lbl1', asks, {}, { size: 46 });
  const fits = [part(Layout, { marginX: 70, marginY: 17 }), part(Shrinks, { room: 710 })];
  const sign = shape('t3', { y: 470 }, { fill: white, line: ink, radius: 46 }, ...fits, words);
  return node(`GameUI${id}`, { ...SCREEN, active: false }, ...panel, sign);
}

function timelineOf(cast: readonly Actor[], stages: [string, Stage][]): Timeline {
  const time = new Timeline();
  const scenes = new Set(stages.map(([, { scene }]) => scene));
  for (const [i, [id, { from, scene, there, before, after }]] of stages.entries()) {
    time.begin(from);
    time.call('levelIn');
    time.call('transitionShow', false);
    for (const each of scenes) time.change(each, { active: each === scene });
    for (const { node } of cast) time.change(node, { active: false });
    time.play(there);
    time.play(before);
    time.finishLine();
    time.hold('enterGame', id);
    const stop = time.now;
    time.pass(1 / 60);
    time.play(after);
    time.finishLine();
    time.pass(Math.max(0, stop + 1 - time.now));
    time.hold('levelWin', i === stages.length - 1);
  }
  return time;
}

/** The prefab of a story; how to write one stands at the top of this file. */
export function story<S extends Component>(
  script: new () => S,
  {
    cast,
    own,
    stages,
    props = [],
    front = [],
    imgRight = [rightMark({ y: 150 })],
    imgWrongs = [],
    badEnd,
  }: Parts<NoInfer<S>>,
): Prefab {
  const all = Object.entries<Stage>(stages);
  const panels = all.map(([id, stage]) => panelOf(id, stage));
  const camera = part(Camera, { groups: [GROUP] });
  const game = part(LevelStory, {
    roles: cast.map(actor => actor.node),
    cameraInPrefab: camera,
    dialogueUIPrefab: dialogUI,
    imgRight,
    imgWrongs,
    clickSound: sound('click'),
    rightSound: sound('right'),
    starSound: sound('star'),
    wrongSound: sound('wrong'),
  });
  const panelFields = Object.fromEntries(panels.map(panel => [panel.name, panel]));
  const fields = { ...own, ...panelFields, storyGame: game };
  const scenes = [...new Set(all.map(([, { scene }]) => scene))];
  const layer = (name: string, things: readonly NodeSpec[]) => node(name, { group: GROUP }, ...things);
  const layers = [
    layer('Scene（场景）', [node('background（背景）', { width: 1700, height: 1900 }, ...scenes)]),
    layer('ItemLayer（道具层）', props),
    layer(
      'CharactersLayer（角色层）',
      cast.map(actor => actor.node).filter(person => !scenes.some(scene => holds(scene, person))),
    ),
    layer('ShelterLayer（遮挡层）', front),
    node('Camera', SCREEN, camera),
    node('UI', {}, ...panels, ...imgWrongs, ...imgRight),
  ];
  const root = node('story', SCREEN, ...layers);
  const clips = [timelineOf(cast, all).clip('story', root)];
  if (badEnd) {
    const time = new Timeline();
    time.play(badEnd);
    clips.push(time.clip('bad ending', root));
  }
  const parts: PartSpec[] = [part(ClipPlayer, { clips }), game, { type: script, fields }];
  return new Prefab({ ...root, parts });
}
