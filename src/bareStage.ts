import { Cfg } from './data/Cfg';
import { Language } from './data/Language';
import { after, bus, clock, instantiate, type Node, node, resources, shape, stage } from './engine';
import { fitScreen } from './frame/fit/fitScreen';
import { cream } from './play/scenery/palette';
import { LOSSES } from './play/solving/watching';
import { beginLevel, stageNamed } from './play/story/stages';

const canvas = node('Canvas', {}, shape('ground', { width: 2000, height: 2000 }, { fill: cream }));

/** Plays one level, or one stage of a story, alone and over and over. */
export async function playAlone(name: string, lang: string | null) {
  const { levelID, step } = stageNamed(name);
  await Cfg.initBySingleJson();
  Language.instance.init();
  if (lang && Cfg.Language.knows(lang)) Language.instance.lan = lang;
  const prefab = await resources.load('prefab', `vantu_kel_level${levelID}`);
  stage.canvas = stage.root.addChild(instantiate(canvas));
  fitScreen();
  let level: Node | undefined;
  const place = () => {
    if (level?.isValid) return;
    level = stage.canvas!.addChild(instantiate(prefab));
    beginLevel(level, step);
  };
  /** The new one comes a frame later, when the old one has put back what it switched on. */
  const replace = () => {
    level?.destroy();
    after(null, 0, place);
  };
  for (const name of ['game_success1', 'game_success2'] as const) bus.on(name, () => console.info(name));
  for (const name of ['game_success2', 'game_initLevel', ...LOSSES] as const)
    bus.on(name, () => void clock.after(1000, replace));
  place();
}
