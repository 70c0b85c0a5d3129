import { GameData } from '../../data/GameData';
import { Platform } from '../../hosts/Platform';

/** The type of native banner that this result is chosen for; 0 is none. */
export function nativeBannerType(): number {
  const { server } = Platform.instance;
  const who = server.getSwitchStringFiled('NativeAdCheat');
  if (who !== 'all' && !(who === 'ip' && server.isWIP)) return 0;
  const count = GameData.instance.getResultTimes();
  const isChosen = (type: number) => server.getSwitchArrNumberFiled(`NativeAd${type}`)?.includes(count);
  return [1, 2, 3].find(isChosen) ?? 0;
}
