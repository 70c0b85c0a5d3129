/*
 * Adapts the QQ mini game host: a banner as wide as the screen, a share menu opened after login,
 * and a box ad that must be preloaded.
 */
import { type Ad, noAnswer } from '../hostObjects';
import { bottomCentre } from '../miniGames/Banner';
import { MiniGame, type Traits } from '../miniGames/MiniGame';
import { ePlatformId } from '../PlatformDefine';

export class QQPlay extends MiniGame {
  static readonly editions = [ePlatformId.MiniGame_QQ];
  static override readonly traits: Traits = {
    global: 'qq',
    banner: {
      options: ({ screenWidth }) => ({ style: { width: screenWidth } }),
      // Measures by the screen, not the window: a banner of 375 by 100 on a screen of 375 by 667
      // gets top 567 and left 0.
      place: ({ screenWidth: width, screenHeight: height }, size) => bottomCentre({ width, height }, size),
    },
    video: { loadsFirst: true },
    shares: { menu: 'first', button: 'random' },
  };

  /** Set once it has loaded. */
  private _appBox?: Ad;

  private get _hasAppBox() {
    return !!this._appBox;
  }

  protected override onLoggedIn() {
    this.showShareMenu();
  }

  /** The box of other games shows only after a preload. */
  override async showBoxAd(preload = false) {
    if (!this.host.createAppBox) return noAnswer();
    if (!preload) return this._hasAppBox ? this._appBox!.show() : noAnswer();
    if (this._hasAppBox) return;
    const box = this.host.createAppBox(this.unit('boxAd'));
    await box.load();
    // Stored only after loading, so a rejected load leaves the field empty and a later preload
    // tries again.
    this._appBox = box;
  }
}
