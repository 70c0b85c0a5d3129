/*
 * Shows one native ad at a time in one of three cards: a banner, an interstitial over a dimmed
 * screen, or a strip for the settings. On loading, the view takes the kind and the node from the
 * controller's data, hides the cards and asks the platform to fill the matching one. The card
 * appears when the answer isn't a failure; otherwise the kind's own fallback runs. The crosses,
 * the close button, the hide event and an opening that is no longer wanted all lead to the same
 * closing.
 */
import {
  Align,
  InputBlocker,
  label,
  type Node,
  type NodeSpec,
  node,
  type PartSpec,
  type Place,
  Prefab,
  part,
  pic,
  picture,
  shape,
} from '#engine';
import { FillsWindow } from '../../frame/fit/FillsWindow';
import { type ClickEntry, View } from '../../frame/view/MVCS';
import { Platform } from '../../hosts/Platform';
import { clicks } from '../../play/gestures/listening';
import { mainPill, pill, roundButton } from '../../play/scenery/buttons';
import { cream, ink, white } from '../../play/scenery/palette';
import { paragraph } from '../../play/scenery/paragraph';
import { eNativeAd, UIOppoAdCtrl } from './UIOppoAdCtrl';

/** Holds the native ads of the host, which draws them into its containers. */
export class UIOppoAdView extends View {
  btnClose!: Node;
  /** What lies behind an interstitial. */
  bg!: Node;
  banner!: Node;
  insert!: Node;
  native!: Node;
  private panelType = eNativeAd.Banner;
  private targetNode: Node | null = null;

  override clickHandlers(): ClickEntry[] {
    return [[this.btnClose, this.onClose]];
  }

  override onLoadComplete() {
    // Kept in fields because the controller overwrites the shared data at its next opening.
    this.panelType = UIOppoAdCtrl.data.getPanelType();
    this.targetNode = UIOppoAdCtrl.data.getNode();
    this.initView();
    this.on('hideNativeAds', this.hideNativeAds, this);
  }

  /** The screen that it belongs to may have gone while it loaded. */
  override onOpen() {
    if (!UIOppoAdCtrl.data.vo.isWanted) this.onClose();
  }

  hideNativeAds() {
    if (this.panelType === eNativeAd.Insert) console.log('关闭插屏。。。');
    this.onClose();
  }

  closeAd() {
    this.onClose();
  }

  initView() {
    const { bg, banner, insert, native } = this;
    // Nothing may show before the host answers, so the backdrop is hidden along with the cards.
    for (const part of [bg, banner, insert, native]) part.active = false;
    const { instance: platform } = Platform;
    switch (this.panelType) {
      case eNativeAd.Banner:
        return this.request(0, banner, false, () => platform.showBannerAd2());
      case eNativeAd.Insert:
        // For this kind alone a server switch decides isMistakeClose; the others pass false.
        return this.request(1, insert, platform.server.getIsOpenByWIPFiled('NativeAdClose'), () => this.onClose());
      case eNativeAd.BannerAtNode:
        return this.showBannerAtNode(banner);
      case eNativeAd.Setting:
        return this.request(1, native, false, () => console.log('设置界面原生广告显示失败'));
    }
  }

  private showBannerAtNode(banner: Node) {
    const { targetNode } = this;
    if (targetNode?.isValid) {
      // Align would go on holding the banner at the window's bottom edge and undo the height set
      // next.
      banner.get(Align)!.enabled = false;
      // The target has another parent, so its height goes through world coordinates into those of
      // the banner's parent. Without a valid target the banner keeps its place at the bottom.
      banner.y = banner.parent!.fromWorld(targetNode.toWorld()).y;
    }
    this.request(0, banner, false, () => {
      // The panel has nothing to show now, so it closes before the platform's other banner takes
      // over, at the same node if there is one.
      this.onClose();
      Platform.instance.showBannerAd2(targetNode ?? undefined);
    });
  }

  /** The player may have closed the panel before the ad answers. */
  private request(type: 0 | 1, container: Node, isMistakeClose: boolean, failed: () => void) {
    Platform.instance.showNativeAds({ type, container, isMistakeClose }, outcome => {
      // A late answer runs no fallback either.
      if (!this.isValid) return;
      // 1 is the failure; every other outcome shows the card.
      if (outcome === 1) return failed();
      container.opacity = 255;
      container.active = true;
      this.bg.active = this.panelType === eNativeAd.Insert;
      if (this.panelType === eNativeAd.Setting) console.log('设置界面原生广告显示成功');
    });
  }

  // ---- fixed names; the game itself never calls them

  /** Does nothing: the adapter reports taps on an ad to its host. */
  clickNativeAd() {}
}

/**
 * Where the pieces that differ between the layouts lie, measured from the card's centre.
 */
interface Spots {
  img: Place;
  title: Place;
  desc: Place;
  btn: Place;
}

/** A card whose pieces the host's renderer fills; its cross always closes it. */
const ad = (name: string, { width = 0, height = 0, ...place }: Place, spots: Spots, ...edge: PartSpec[]): NodeSpec =>
  shape(
    name,
    { ...place, width, height, active: false },
    { fill: cream, line: ink, radius: 40 },
    part(InputBlocker),
    ...edge,
    picture('img', 'framed-picture', spots.img),
    paragraph('title', '', spots.title, { size: 36 }),
    paragraph('desc', '广告加载中...', spots.desc, { size: 30 }),
    mainPill('btn', '查看广告', spots.btn, { size: 34 }),
    shape(
      'ad',
      { x: 50 - width / 2, y: height / 2, width: 64, height: 38 },
      { fill: white, line: ink, lineWidth: 4, radius: 14 },
      label('_mark', 'AD', {}, { size: 24 }),
    ),
    roundButton(
      'close',
      pic('cross-mark'),
      { x: width / 2 - 30, y: height / 2 - 6, width: 76 },
      clicks(UIOppoAdView, 'closeAd'),
    ),
  );

/**
 * Side by side in a card that reaches from -340 to 340: the picture ends at -195, the texts run
 * from -171 to 99, and the button from 113 to 323.
 */
const strip: Spots = {
  img: { x: -260, width: 130, height: 130 },
  title: { x: -36, y: 38, width: 270, height: 56 },
  desc: { x: -36, y: -32, width: 270, height: 80 },
  btn: { x: 218, y: -14, width: 210, height: 84 },
};
const full: Spots = {
  img: { y: 150, width: 300, height: 300 },
  title: { y: -60, width: 540, height: 60 },
  desc: { y: -140, width: 540, height: 90 },
  btn: { y: -260, width: 360, height: 104 },
};
const HEIGHT = 720;
const banner = ad('banner', { width: 680, height: 180 }, strip, part(Align, { bottom: 24 }));
const insert = ad('insert', { y: 40, width: 620, height: HEIGHT }, full);
const native = ad('native', { width: 680, height: 180 }, strip, part(Align, { bottom: 70 }));
/**
 * The interstitial's lower edge is at 40 - 360 = -320, so the button's centre at -440 lies 120
 * below it.
 */
const btnClose = pill('btnClose', '关闭', { y: -HEIGHT / 2 - 80 });
/**
 * It comes before the cards in the prefab, so they are drawn in front of it, and it keeps touches
 * from the screen behind.
 */
const bg = shape('bg', { active: false }, { fill: '#000000AA' }, part(FillsWindow), part(InputBlocker), btnClose);

export default new Prefab(
  node('UIOppoAd', {}, part(UIOppoAdView, { btnClose, bg, banner, insert, native }), bg, banner, insert, native),
);
