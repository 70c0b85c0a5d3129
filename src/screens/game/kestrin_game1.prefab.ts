import { Align, InputBlocker, label, node, part, shape } from '#engine';
import { FillsWindow } from '../../frame/fit/FillsWindow';
import { Front } from '../../frame/layers';
import { game_time } from '../../frame/log/game_time';
import { cream, ink } from '../../play/scenery/palette';
import { ground } from '../parts/ground';
import { scene } from '../parts/scene';
import { StoryTest } from '../storytest/StoryTest';
import { storyTestPanel } from '../storytest/StoryTestPanel';
import { game_main1 } from './game_main1';
// the scene is empty without the level screen, so the two arrive together
import './LevelGame.prefab';

const cover = shape(
  'Transition',
  { active: false, zIndex: Front.Cover },
  { fill: ink },
  part(FillsWindow),
  part(InputBlocker),
  label('lblTransition', '一个月后', { color: cream }, { size: 72 }),
);
// over the level's number, in front of the screens but in nobody's way
const btnCheat = node(
  'btnCheat',
  { width: 150, height: 90, zIndex: Front.Cheat, touchesGoThrough: true },
  part(Align, { top: 40 }),
);

export default scene(
  'kestrin_game1',
  part(game_main1, { btnCheat, cover }),
  part(game_time),
  part(StoryTest, { panelPrefab: storyTestPanel }),
  ground(),
  cover,
  btnCheat,
);
