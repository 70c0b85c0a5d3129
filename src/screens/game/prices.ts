import {
  Component,
  label,
  type Node,
  type NodeSpec,
  node,
  type PartSpec,
  type Picture,
  type Place,
  part,
  pic,
  picture,
  SticksOut,
  shape,
} from '#engine';
import { GameData } from '../../data/GameData';
import { Shrinks } from '../../frame/fit/Shrinks';
import { ink, white } from '../../play/scenery/palette';
import { HINT_PRICE, SKIP_PRICE } from '../parts/purse';

function reveal(badge: Node, isShown: boolean) {
  badge.opacity = isShown ? 255 : 0;
  badge.child('_reach')!.active = isShown;
}

/** The badges of a hint button: keys, a video, or "free" once the level's hint has been paid for. */
export class HintPrice extends Component {
  video!: Node;
  keys!: Node;
  free!: Node;

  show() {
    const hasKeys = GameData.instance.getKey() >= HINT_PRICE;
    const isPaid = GameData.instance.getTipNumber() >= 1;
    reveal(this.video, !isPaid && !hasKeys);
    reveal(this.keys, !isPaid && hasKeys);
    reveal(this.free, isPaid);
  }
}

/** The badges of a skip button: keys or a video. */
export class SkipPrice extends Component {
  video!: Node;
  keys!: Node;

  show() {
    const hasKeys = GameData.instance.getKey() >= SKIP_PRICE;
    reveal(this.video, !hasKeys);
    reveal(this.keys, hasKeys);
  }
}

/** A small tag on a button's corner. */
function badge(name: string, icon: Picture | null, words: string, place: Place): NodeSpec {
  const width = words ? 64 + 16 * words.length : 60;
  return shape(
    name,
    { x: 52, y: 54, ...place, width, height: 48, opacity: 0 },
    { fill: white, line: ink, lineWidth: 4, radius: 24 },
    // reaches above the badge, which sinks with its button under the finger
    node('_reach', { y: 6, width, height: 60, active: false }, part(SticksOut)),
    ...(icon ? [picture('_icon', icon, { x: words ? 26 - width / 2 : 0, width: 34, height: 34 })] : []),
    ...(words ? [label('_price', words, { x: icon ? 18 : 0 }, { size: 30 })] : []),
  );
}

type Inside = NodeSpec | PartSpec;

/** The badges for a hint button, with the component that shows the right one. */
export function hintPrice(place: Place = {}): Inside[] {
  const video = badge('imgTipsVideoNode', pic('clapper-board'), '', place);
  const keys = badge('tipsKeyNode', pic('key'), `-${HINT_PRICE}`, place);
  const free = badge('tipsFreeNode', null, '免费', place);
  return [video, keys, free, part(HintPrice, { video, keys, free })];
}

/** The same for a skip button. */
export function skipPrice(place: Place = {}): Inside[] {
  const video = badge('imgSkipVideoNode', pic('clapper-board'), '', place);
  const keys = badge('skipKeyNode', pic('key'), `-${SKIP_PRICE}`, place);
  return [video, keys, part(SkipPrice, { video, keys })];
}

/** What a video brings, on the face of the add button: the `icon`, the `amount` and its unit. The first two are names. */
export const videoReward = (icon: string, amount: string, text: string, unit: string) =>
  [
    picture(icon, 'clapper-board', { x: -60, width: 60, height: 60 }),
    label(amount, text, { x: 32, y: 17 }, { size: 42 }),
    label('lblVideoUnit', unit, { x: 32, y: -22 }, { size: 30 }, part(Shrinks, { room: 116 })),
  ] as const;
