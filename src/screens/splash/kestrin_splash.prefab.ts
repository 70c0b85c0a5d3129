import { platformId } from 'virtual:edition';
import { label, node, part, partOf, pic, picture, rareSound, Sprite, sound } from '#engine';
import { AudioCtrl } from '../../frame/sound/AudioCtrl';
import { sky } from '../../play/scenery/palette';
import { ground } from '../parts/ground';
import { scene } from '../parts/scene';
import { wordmark } from '../parts/wordmark';
import { GameLaunch } from './GameLaunch';
import { game_splash } from './game_splash';

/** In the order of the table "Sound". */
const storySounds = [
  ...['DialogBox', 'Walk', 'Run', 'OpenDoor', 'TroCake', 'Break', 'Sigh', 'Eat', 'TakeaBath', 'PhoneCall'],
  ...['Onlookers', 'TrashCan', 'Fight', 'Bar', 'TimeGoby', 'Attack', 'Shock', 'Slap', 'Knock', 'Clock', 'Broken'],
  ...['Caropen', 'Carclose'],
];

const logo = picture('logo', 'cow-portrait', { y: -90, width: 368, height: 368 });
const advice =
  '抵制不良游戏, 拒绝盗版游戏 注意自我保护, 谨防受骗上当 适度游戏益脑, 沉迷游戏伤身 合理安排时间, 享受健康生活';
const tips = node(
  'GameTips',
  { y: -480, active: false },
  label('title', '健康游戏忠告', { y: 90 }, { size: 36 }),
  label('text', advice, { width: 640, height: 130 }, { size: 30, wraps: true }),
);

export default scene(
  'kestrin_splash',
  part(game_splash, { GameTips: tips }),
  ground(sky),
  wordmark({ y: 232 }),
  logo,
  tips,
  node(
    'Launch',
    {},
    part(GameLaunch, {
      platformId,
      imgLogo: partOf(logo, Sprite),
      logoSpframes: [pic('cow-portrait')],
    }),
    part(AudioCtrl, { audios: storySounds.map(rareSound), customSound: [sound('coin')] }),
  ),
);
