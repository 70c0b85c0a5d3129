import { clock, isAddress, Label, type Node, pictureNamed, Sprite, type Touch } from '#engine';
import type { NativeAdRequest } from '../BaseSDK';
import type { AdItem } from './host';

/** Seconds for which `isMistakeClose` holds back the close button. */
const CLOSE_DELAY = 1;
const CLOSERS = ['close', 'next'];
/** A button keeps its touches from the card around it, so it needs the handler too. */
const BUTTON = 'btn';

interface Taps {
  clicked(): void;
  closed(): void;
}

const find = (card: Node, name: string) => card.all().find(node => node.name === name);

function write(card: Node, name: string, text?: string) {
  const label = find(card, name)?.get(Label);
  if (label && text !== undefined) label.text = text;
}

/** An icon ad is its picture alone; banners and interstitials have words too. */
function fill(card: Node, { title = '', desc = '', buttonText, imageUrl = '' }: AdItem, isIcon: boolean) {
  const sprite = find(card, 'img')?.get(Sprite);
  if (sprite && isAddress(imageUrl)) sprite.picture = pictureNamed(imageUrl);
  write(card, 'title', title);
  write(card, 'desc', desc);
  write(card, 'btnText', buttonText || undefined);
  for (const name of ['title', 'desc', BUTTON]) {
    const node = find(card, name);
    if (node) node.active = !isIcon;
  }
}

/** Puts an ad into its container, and listens to the taps on it. */
export function drawNativeAd(
  item: AdItem,
  { container, isMistakeClose }: NativeAdRequest,
  taps: Taps,
  { isIcon = false } = {},
) {
  fill(container, item, isIcon);
  const listen = (node: Node | null | undefined, act: () => void) => {
    const handler = (touch: Touch) => {
      // a tap on the close button must not reach the card
      touch.stop();
      act();
    };
    node?.on('start', handler);
  };
  for (const node of [container, container.child(BUTTON)]) listen(node, taps.clicked);
  for (const name of CLOSERS) listen(container.child(name), taps.closed);

  const close = container.child('close');
  if (!close || !isMistakeClose) return;
  close.active = false;
  clock.after(CLOSE_DELAY * 1000, () => close.isValid && (close.active = true));
}

/** Hides the container and takes its handlers off. */
export function eraseNativeAd(container: Node) {
  if (!container.isValid) return;
  container.opacity = 0;
  container.active = false;
  container.off({ phase: 'start' });
  for (const name of [BUTTON, ...CLOSERS]) container.child(name)?.off({ phase: 'start' });
}
