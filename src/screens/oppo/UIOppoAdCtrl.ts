import type { Node } from '#engine';
import { Data, VO } from '../../frame/view/MVCS';
import { screenCtrl } from '../../frame/view/screenCtrl';
import { eLayer } from '../../frame/view/UIManager';

/** What a native ad is shown as. */
export enum eNativeAd {
  Banner,
  Insert,
  /** A banner at the height of a node. */
  BannerAtNode,
  /** Below the settings. */
  Setting,
}

export class UIOppoAdVO extends VO {
  panelType = eNativeAd.Banner;
  targetNode: Node | null = null;
  /** False once "hideNativeAds" was emitted after the last opening. */
  isWanted = false;
}

export class UIOppoAdData extends Data<UIOppoAdVO> {
  override NAME = 'UIOppoAdData';
  override _vo = new UIOppoAdVO();

  getPanelType() {
    return this.vo.panelType;
  }
  setPanelType(type: eNativeAd) {
    this.vo.panelType = type;
  }

  getNode() {
    return this.vo.targetNode;
  }
  setNode(node: Node | null) {
    this.vo.targetNode = node;
  }
}

export class UIOppoAdCtrl extends screenCtrl('UIOppoAd', UIOppoAdData, { layer: eLayer.Max }) {
  override registerEventListener() {
    this.on(this.path, this.onOpenUIOppoAdView, this);
    this.on('hideNativeAds', () => void (UIOppoAdCtrl.data.vo.isWanted = false), this);
  }

  onOpenUIOppoAdView(type: eNativeAd, node: Node | null = null) {
    UIOppoAdCtrl.data.vo.isWanted = true;
    UIOppoAdCtrl.data.setPanelType(type);
    UIOppoAdCtrl.data.setNode(node);
    this.open();
  }
}
