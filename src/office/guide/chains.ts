/** The four lessons of the tutorial. */
export enum Chain {
  None,
  Map,
  FirstAdviser,
  Company,
  Upgrade,
}

/** The buttons that the tutorial points at, by their numbers in the table "Guide". */
export enum GuideButton {
  FirstLevel = 101,
  Company = 201,
  Advice = 301,
  AdviserTab = 302,
  Upgrade = 401,
  CloseAdvisers = 402,
}
