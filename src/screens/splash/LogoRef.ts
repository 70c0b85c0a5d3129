import { ePlatformId } from '../../hosts/PlatformDefine';

const withLogo = [
  ...['None', 'MiniGame_WeChat', 'FablewickIOS', 'Android_EN', 'Android_Zijia_PIRSU', 'Android_Zijia_TELMO'],
  ...['Android_Zijia_BRADE', 'Android_XM_SOLIV', 'Android_XM', 'Android_KS', 'Android_BRADE', 'Android_SOLIV'],
  ...['Android_SOLIV_RUK', 'Android_FANDOR', 'Android_TELMO_KS', 'OPPO', 'OPPO_Android', 'VIVO', 'OPPO_TEST'],
  'OPPO_BRADE',
] as (keyof typeof ePlatformId)[];

/** The index of an edition's logo in the launch component's list; other editions keep the scene's logo. */
export const LogoRef: Partial<Record<ePlatformId, number>> = Object.fromEntries(
  withLogo.map(name => [ePlatformId[name], 0]),
);
