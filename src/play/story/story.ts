import {
  Camera,
  ClipPlayer,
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
import { Mute } from '../answers/Mute';
import { PencilSign, pencilSign } from '../drawing/pencilSign';
import { rightMark } from '../level/level';
import { ink, white } from '../scenery/palette';
import { WINDOW } from '../scenery/stageSize';
import type { Actor } from './actor';
import { badEndingSign } from './badEnding';
import { dialogUI } from './bubbles';
import { dimmer, isCard } from './covers';
import { type Gesture, GuideTimer, gestureOf, isOpenQuestion } from './GuideTimer';
import { LevelStory } from './LevelStory';
import { type Beat, Timeline } from './timeline';
import type { vantu_kel_level_storytemp } from './vantu_kel_level-storytemp';

/** A stage with the part of the story that belongs to it: a level of its own. */
export interface Stage {
  /** The second of the story at which it begins, as its row of the level map says. */
  from: number;
  /** The backdrop. It may hold a figure's node (`bun.node`), to put that figure behind a window, say. */
  scene: NodeSpec;
  /** The first picture: who stands where, and which nodes differ from their description. */
  there: Beat[];
  /** Plays until the player may act. */
  before: Beat[];
  /** A line that is said while the player may already act. */
  aside?: Beat;
  /** The instruction on the panel's sign. */
  asks: string;
  /** Nodes that come in with the instruction. */
  panel?: NodeSpec[];
  /** Whether the scene darkens behind the panel; by default it does behind a `card`. */
  dims?: boolean;
  /** Guide hands and other hints. The kit shows and hides them, see `GuideTimer`. */
  guides?: NodeSpec[];
  /** Only where the instruction's verb doesn't tell it. */
  gesture?: Gesture;
  /** Finding the answer is the fun: the guides wait until somebody is stuck. By default where `asks` names no thing. */
  isRiddle?: boolean;
  /** Plays once the player has solved the stage, until the level is won. */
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
  /** The marks; by default there is one right mark and no wrong one. */
  imgRight?: NodeSpec[];
  imgWrongs?: NodeSpec[];
  /** Begins by placing everybody, and stays on its last picture under a sign that says how to try again. */
  badEnd?: Beat[];
}

const holds = (place: NodeSpec, thing: NodeSpec): boolean =>
  place.children.some(child => child === thing || holds(child, thing));

/** The group that the story's camera shows. Panels, marks and bubbles are outside it and don't move. */
const GROUP = 'story';

function panelOf(id: string, { asks, panel = [], dims = panel.some(isCard), guides = [], ...rest }: Stage) {
  const { gesture = gestureOf(asks), isRiddle = isOpenQuestion(asks) } = rest;
  const words = label('lbl1', asks, {}, { size: 46 });
  const fits = [part(Layout, { marginX: 70, marginY: 17, gapX: 14 }), part(Shrinks, { room: 710 })];
  const hands = node('guides', { opacity: 0 }, part(Mute), ...guides);
  const help = { gesture, guides: hands, isRiddle };
  const pencils = help.gesture === 'draw' ? [pencilSign()] : [];
  const sign = shape('t3', { y: 470 }, { fill: white, line: ink, radius: 46 }, ...fits, part(Mute), ...pencils, words);
  return {
    id,
    dims,
    help,
    pencils,
    spec: node(`GameUI${id}`, { ...WINDOW, active: false }, ...panel, help.guides, sign),
  };
}

function timelineOf(root: NodeSpec, cast: readonly Actor[], stages: [string, Stage][]): Timeline {
  const time = new Timeline(root);
  const scenes = new Set(stages.map(([, { scene }]) => scene));
  for (const [i, [id, { from, scene, there, before, aside, after }]] of stages.entries()) {
    time.begin(from);
    time.call('levelIn');
    time.call('transitionShow', false);
    for (const each of scenes) time.change(each, { active: each === scene });
    for (const { node } of cast) time.change(node, { active: false });
    time.play(there);
    time.play(before);
    time.finishLine();
    time.replayLine();
    if (aside) time.sayAside(aside);
    time.hold('enterGame', id);
    const { now: stop, linesSaid } = time;
    time.pass(1 / 60);
    time.play(after);
    time.finishLine();
    // the win must not follow the solution at once
    if (time.linesSaid === linesSaid) time.pass(Math.max(0, stop + 1 - time.now));
    time.hold('levelWin', i === stages.length - 1);
  }
  return time;
}

/** The prefab of a story; README.md in this folder says how to write one. */
export function story<S extends vantu_kel_level_storytemp>(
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
  const panelFields = Object.fromEntries(panels.map(({ spec }) => [spec.name, spec]));
  const ending = badEnd && badEndingSign();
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
    node('Camera', { ...WINDOW, group: GROUP }, camera),
    node(
      'UI',
      {},
      dimmer(panels.filter(({ dims }) => dims).map(({ spec }) => spec)),
      ...panels.map(({ spec }) => spec),
      ...imgWrongs,
      ...imgRight,
      ...(ending ? [ending.sign] : []),
    ),
  ];
  const root = node('story', WINDOW, ...layers);
  const clips = [timelineOf(root, cast, all).clip('story')];
  if (ending) {
    const time = new Timeline(root);
    time.play(badEnd);
    time.finishLine();
    time.play(ending.closing);
    clips.push(time.clip('bad ending'));
  }
  const rules: PartSpec<S> = { type: script, fields };
  const guides = part(GuideTimer, {
    script: rules,
    stages: Object.fromEntries(panels.map(({ id, help }) => [id, help])),
  });
  const pencils = part(PencilSign, { signs: panels.flatMap(panel => panel.pencils) });
  const parts = [part(ClipPlayer, { clips }), game, rules, guides, pencils];
  return new Prefab({ ...root, parts });
}
