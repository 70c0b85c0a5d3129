/** The kinds of items in the office game. */
export enum ItemType {
  Currency,
  Adviser,
  Office,
  SpecialCurrency,
}

export enum Effect {
  winEffectID = 101,
}

/** How the upgrade of an adviser went. */
export enum UpgradeCode {
  LevelMax = -2,
  NotGold = -1,
  None = 0,
  Success = 1,
}

/** Keys of the node pools. */
export enum PoolType {
  Ball,
  Cockroach,
}
