import { label, type Node, type NodeSpec, type Place, picture, shape } from '#engine';
import { GameData } from '../../data/GameData';
import { ink, white } from '../../play/scenery/palette';
import { HINT_PRICE, SKIP_PRICE } from '../parts/purse';

/** A small tag on a button's corner. */
function badge(name: string, icon: string, words: string, place: Place): NodeSpec {
  const width = words ? 64 + 16 * words.length : 60;
  return shape(
    name,
    { x: 52, y: 54, ...place, width, height: 48, opacity: 0 },
    { fill: white, line: ink, lineWidth: 4, radius: 24 },
    ...(icon ? [picture('_icon', icon, { x: words ? 26 - width / 2 : 0, width: 34, height: 34 })] : []),
    ...(words ? [label('_price', words, { x: icon ? 18 : 0 }, { size: 30 })] : []),
  );
}

/** The price badges of a hint button, and below those of a skip button. */
export const hintPrices = (place: Place = {}): NodeSpec[] => [
  badge('imgTipsVideoNode', 'clapper-board', '', place),
  badge('tipsKeyNode', 'key', `-${HINT_PRICE}`, place),
  badge('tipsFreeNode', '', '免费', place),
];
export const skipPrices = (place: Place = {}): NodeSpec[] => [
  badge('imgSkipVideoNode', 'clapper-board', '', place),
  badge('skipKeyNode', 'key', `-${SKIP_PRICE}`, place),
];

type Badges = Record<string, Node | undefined>;

function showBadges(dict: Badges, shown: Record<string, boolean>) {
  for (const [name, isShown] of Object.entries(shown)) dict[name]!.opacity = isShown ? 255 : 0;
}

/** Shows what the hint costs now: keys, a video, or nothing once it has been paid for. */
export function showHintPrice(dict: Badges) {
  const hasKeys = GameData.instance.getKey() >= HINT_PRICE;
  const isPaid = GameData.instance.getTipNumber() >= 1;
  showBadges(dict, { imgTipsVideoNode: !isPaid && !hasKeys, tipsKeyNode: !isPaid && hasKeys, tipsFreeNode: isPaid });
}

export function showSkipPrice(dict: Badges) {
  const hasKeys = GameData.instance.getKey() >= SKIP_PRICE;
  showBadges(dict, { imgSkipVideoNode: !hasKeys, skipKeyNode: hasKeys });
}
