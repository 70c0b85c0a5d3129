import { instantiate, label, type Node, node, part, shape, stage } from '#engine';
import { Shrinks } from '../../frame/fit/Shrinks';
import type { Who } from '../../play/puppet/cast';
import { Puppet, puppet } from '../../play/puppet/Puppet';
import { coral, ink } from '../../play/scenery/palette';
import { LevelStory } from '../../play/story/LevelStory';
import { confetti } from '../parts/confetti';
import { ribbon } from '../parts/panel';
import { rays } from '../parts/shining';

const FLOOR = -240;

interface Dancer {
  who: Who;
  skin?: string;
}
type Spot = [x: number, y: number, scale: number];

/** Where one to five dancers stand, the lead first. */
const formations: Spot[][] = [
  [[0, 0, 0.92]],
  [
    [-140, 0, 0.82],
    [140, 0, 0.82],
  ],
  [
    [0, 0, 0.92],
    [-210, 56, 0.7],
    [210, 56, 0.7],
  ],
  [
    [-88, -6, 0.72],
    [88, -6, 0.72],
    [-250, 56, 0.62],
    [250, 56, 0.62],
  ],
  [
    [0, -20, 0.7],
    [-262, 24, 0.56],
    [262, 24, 0.56],
    [-140, 84, 0.62],
    [140, 84, 0.62],
  ],
];

/** Dances when a story was skipped before it had loaded. */
const understudy: Dancer = { who: 'minnow' };

/** Who was on stage when the story ended, each dressed as it was last seen: the others may still be a surprise. */
function castOnStage(): Dancer[] {
  const story = stage.root
    .all()
    .flatMap(node => node.get(LevelStory) ?? [])
    .at(-1);
  const roles = story?.roles ?? [];
  const seen = roles.filter(role => role.active);
  const figures = (seen.length ? seen : roles).flatMap(role => role.get(Puppet) ?? []);
  // some stories have a second figure of somebody, as in a photo
  const cast = figures.filter(({ who }, i) => figures.findIndex(each => each.who === who) === i);
  return cast.length ? cast.map(({ who, skin }) => ({ who, skin })) : [understudy];
}

/** Puts the cast of the story just played on the dance floor. */
export function gatherCast(floor: Node) {
  const cast = castOnStage().slice(0, formations.length);
  const spots = formations[cast.length - 1]!;
  const dancers = cast.map(({ who, skin }, i) => {
    const [x, y, scale] = spots[i]!;
    const place = { x, y, scaleX: x > 0 ? -scale : scale, scaleY: scale };
    return instantiate(puppet(who, who, place, { animation: 'anim_action_dance_0', ...(skin && { skin }) }));
  });
  floor.destroyChildren();
  for (const dancer of dancers.sort((a, b) => b.y - a.y)) floor.addChild(dancer);
}

const title = node('title', { y: 20 }, ribbon('恭喜过关', 880));
const dancers = node('dancers', { y: FLOOR });
const lblTips = label('lblTips', '未完待续，敬请期待', { y: 364 }, { size: 40 }, part(Shrinks, { room: 680 }));

export const party = node(
  'Common',
  {},
  rays({ y: 60 }, 1000),
  shape('_floor', { y: FLOOR + 30, width: 690, height: 190 }, { form: 'circle', fill: coral, line: ink }),
  dancers,
  title,
  lblTips,
);

export const win = confetti('win', { y: 360, width: 640 }, 44);

export const partyFields = { title, dancers, lblTips, winParticle: win };
