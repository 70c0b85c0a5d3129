// Whether all that a level names is there: sounds, texts, rows of tables. The engine reports missing pictures itself.
import { Cfg } from '../../../src/data/Cfg';
import { translate } from '../../../src/data/texts';
import { ClipPlayer, instantiate, Label, type Node, type Prefab, RichText } from '../../../src/engine';
import { missingSounds } from '../../missingSounds';
import type { Fault } from './fault';

const CHINESE = /\p{Script=Han}/u;

/** Yields a fault for a text that has no English. Call it while the game's language is English. */
function* withoutEnglish(kind: string, text = ''): Generator<Fault> {
  if (CHINESE.test(translate(text))) yield { what: `${kind} "${text}" has no English`, unless: 'staysChinese' };
}

/** The texts of a scene that have no English, whether they are shown at this moment or not. */
export function* textFaults(level: Node): Generator<Fault> {
  for (const { text } of [...level.getAll(Label), ...level.getAll(RichText)]) yield* withoutEnglish('the text', text);
}

/** The events of this name in a story's clips, each with its time and first argument. */
function callsOf(prefab: Prefab, operation: string) {
  const player = prefab.spec.parts.find(part => part.type === ClipPlayer)?.fields as Partial<ClipPlayer> | undefined;
  const events = player?.clips?.flatMap(clip => clip.events) ?? [];
  return events.filter(([, name]) => name === operation).map(([at, , value]) => ({ at, value: value as number }));
}

/** How many stages a story has; 0 for any other level. */
export const stageCount = (prefab: Prefab) => callsOf(prefab, 'levelIn').length;

function* storyFaults(id: string, prefab: Prefab): Generator<Fault> {
  const starts = callsOf(prefab, 'levelIn');
  const maps = Object.keys(Cfg).flatMap(name => Cfg.levelMap(name) ?? []);
  for (const { levelID, step = 1, levelIn } of maps.flatMap(map => Object.values(map.getAll()))) {
    const at = starts[step - 1]?.at;
    if (levelID === id && at !== levelIn)
      yield { what: `stage ${step} begins at ${at} s, a level map says ${levelIn}` };
  }
  const lines = Object.values(Cfg.Dialog.getAll());
  for (const { value } of callsOf(prefab, 'showText')) {
    const line = lines.find(row => row.dialogID === value);
    if (!line) yield { what: `there is no line ${value} in assets/texts/zh/levels/stories` };
    yield* withoutEnglish('the line', line?.content);
  }
  for (const { value } of callsOf(prefab, 'playSound')) {
    if (!Cfg.Sound.get(value)) yield { what: `there is no sound ${value} in the table "Sound"` };
  }
}

export function* contentFaults(id: string, prefab: Prefab): Generator<Fault> {
  const stages = stageCount(prefab);
  const hints =
    Object.values(Cfg.Tips.getAll())
      .find(row => row.levelID === id)
      ?.tips1.split('|') ?? [];
  if (hints.length < Math.max(1, stages)) {
    yield { what: `${stages ? `stage ${hints.length + 1}` : 'it'} has no hint in assets/texts/zh/levels` };
  }
  for (const hint of hints) yield* withoutEnglish('the hint', hint);
  if (stages) yield* storyFaults(id, prefab);
  else {
    const line = Object.values(Cfg.Result.getAll()).find(row => `${row.levelID}` === id)?.wintext;
    if (!line) yield { what: 'it has no win line in assets/texts/zh/levels' };
    yield* withoutEnglish('the win line', line);
  }
  for (const what of missingSounds(instantiate(prefab))) yield { what };
}
