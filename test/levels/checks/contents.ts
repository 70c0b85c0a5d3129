// Whether all that a level names is there: sounds, texts, rows of tables. The engine reports missing pictures itself.
import { Cfg } from '../../../src/data/Cfg';
import { Language } from '../../../src/data/Language';
import { ClipPlayer, instantiate, type Prefab } from '../../../src/engine';
import { missingSounds } from '../../missingSounds';
import { wrongWords } from '../../screens/wording';
import type { Fault } from './fault';

/** The events of this name in a story's clips, each with its time and first argument. */
function callsOf(prefab: Prefab, operation: string) {
  const player = prefab.spec.parts.find(part => part.type === ClipPlayer)?.fields as Partial<ClipPlayer> | undefined;
  const events = player?.clips?.flatMap(clip => clip.events) ?? [];
  return events.filter(([, name]) => name === operation).map(([at, , value]) => ({ at, value: value as number }));
}

/** How many stages a story has; 0 for any other level. */
export const stageCount = (prefab: Prefab) => callsOf(prefab, 'levelIn').length;

/** The rows of the lines that a story says; a number without a row gives undefined. */
const linesOf = (prefab: Prefab) =>
  callsOf(prefab, 'showText').map(({ value }) => ({
    value,
    row: Object.values(Cfg.Dialog.getAll()).find(({ dialogID }) => dialogID === value),
  }));
const hintsOf = (id: string) =>
  Object.values(Cfg.Tips.getAll())
    .find(row => row.levelID === id)
    ?.tips1.split('|') ?? [];
const winLineOf = (id: string) => Object.values(Cfg.Result.getAll()).find(row => `${row.levelID}` === id)?.wintext;

function* storyFaults(id: string, prefab: Prefab): Generator<Fault> {
  const starts = callsOf(prefab, 'levelIn');
  const maps = Object.keys(Cfg).flatMap(name => Cfg.levelMap(name) ?? []);
  for (const { levelID, step = 1, levelIn } of maps.flatMap(map => Object.values(map.getAll()))) {
    const at = starts[step - 1]?.at;
    if (levelID === id && at !== levelIn)
      yield { what: `stage ${step} begins at ${at} s, a level map says ${levelIn}` };
  }
  for (const { value, row } of linesOf(prefab)) {
    if (!row) yield { what: `there is no line ${value} in assets/texts/zh/levels/stories` };
  }
  for (const { value } of callsOf(prefab, 'playSound')) {
    if (!Cfg.Sound.get(value)) yield { what: `there is no sound ${value} in the table "Sound"` };
  }
}

export function* contentFaults(id: string, prefab: Prefab): Generator<Fault> {
  const stages = stageCount(prefab);
  const hints = hintsOf(id);
  if (hints.length < Math.max(1, stages)) {
    yield { what: `${stages ? `stage ${hints.length + 1}` : 'it'} has no hint in assets/texts/zh/levels` };
  }
  if (stages) yield* storyFaults(id, prefab);
  else if (!winLineOf(id)) yield { what: 'it has no win line in assets/texts/zh/levels' };
  for (const what of missingSounds(instantiate(prefab))) yield { what };
}

/** What is wrong, in the current language, with the texts that the tables hold for a level. */
export function* tableTextFaults(id: string, prefab: Prefab): Generator<Fault> {
  for (const text of [...hintsOf(id), winLineOf(id), ...linesOf(prefab).map(({ row }) => row?.content)]) {
    const wrong = text && wrongWords(text);
    if (wrong) yield { what: `${Language.instance.lan}: "${text}" ${wrong}` };
  }
}
