import { bus, clock, instantiate, node, resources, shape, stage } from './engine';
import { fitScreen } from './frame/fitScreen';
import { cream } from './play/look';

const canvas = node('Canvas', {}, shape('ground', { width: 2000, height: 2000 }, { fill: cream }));

/** Plays one level alone, over and over. */
export async function playAlone(levelID: string) {
  const prefab = await resources.load('prefab', `vantu_kel_level${levelID}`);
  stage.canvas = stage.root.add(instantiate(canvas));
  fitScreen();
  const place = () => {
    stage.canvas!.child('level')?.destroy();
    stage.canvas!.add(instantiate(prefab));
    bus.emit('load-level');
  };
  for (const name of ['game_success1', 'game_success2']) bus.on(name, () => console.info(name));
  for (const name of ['game_success2', 'onRestartBtn']) bus.on(name, () => void clock.after(1000, place));
  place();
}
