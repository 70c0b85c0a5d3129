import { ePlatformId } from '../../hosts/PlatformDefine';

/** The titles under which the editions are known, in the order of their pictures. */
export enum eTitleArt {
  Lumera,
  Orvenna,
  Pellith,
  Merrow,
  Dostrel,
  Quessa,
  Hollina,
  Fable_Wick,
}

type Edition = keyof typeof ePlatformId;
const editions: Partial<Record<keyof typeof eTitleArt, Edition[]>> = {
  Lumera: ['IOS_CN_KOVA'],
  Orvenna: ['Android_KS', 'Android_XM_SOLIV', 'Android_SOLIV'],
  Pellith: ['OPPO_Android', 'Android_FANDOR'],
  Dostrel: ['Android_Zijia_PIRSU'],
  Quessa: ['None', 'Android_Zijia_TELMO', 'Android_TELMO_KS'],
  Hollina: [
    ...(['MiniGame_WeChat', 'Android_Zijia_BRADE', 'Android_XM', 'OPPO_TEST', 'OPPO_BRADE', 'OPPO'] as const),
    ...(['Android_BRADE', 'VIVO', 'Android_SOLIV_RUK'] as const),
  ],
  Fable_Wick: ['Android_EN', 'FablewickIOS'],
};

/** The title picture of each edition; other editions keep the scene's wordmark. */
export const TitleRef: Partial<Record<ePlatformId, eTitleArt>> = Object.fromEntries(
  Object.entries(editions).flatMap(([title, names]) =>
    names.map(name => [ePlatformId[name], eTitleArt[title as keyof typeof eTitleArt]]),
  ),
);

/** The index of an edition's own panel in the start scene's list. */
export const SubPanelRef: Partial<Record<ePlatformId, number>> = {
  [ePlatformId.OPPO_Android]: 0,
  [ePlatformId.OPPO_BRADE]: 0,
};
