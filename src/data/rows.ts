import type { Row } from './IConfig';

/** A level of a mode; the row's id is the level's number in the mode. */
export interface LevelRow extends Row {
  /** The end of the prefab's name. */
  levelID: string;
  /** Stories: the second at which this stage begins, and its number from 1. */
  levelIn?: number;
  step?: number;
  /** 1: the stamina gift follows this stage. */
  powerReward?: number;
  isSpecial?: number;
  /** This and the following columns are for the office's map. */
  mapID?: number;
  levelPoint?: number[];
  levelName?: string;
  reward?: number[];
}

export interface GameModeRow extends Row {
  GameModeID: number;
  /** The main mode's level from which on the mode is open. */
  UnlockLevel: number;
  Desc: string;
  /** Offered while this is at least the switch "GameModeFlag". */
  BMSFlag: number;
  UnlockType: number;
}

export interface ResultRow extends Row {
  /** A text only where the ID is no number, as "--154". */
  levelID: number | string;
  wintext: string;
}

export interface TipsRow extends Row {
  levelID: string;
  /** Stories have one hint a stage, divided by "|". */
  tips1: string;
  tips2: string;
  /** 2: the hint is an animation. */
  tipsType: number;
}

export interface SoundRow extends Row {
  fileName: string;
  desc: string;
  loop: number;
}

export interface DialogRow extends Row {
  dialogID: number;
  /** 2: a bubble that plays its own pictures. */
  type: number;
  content: string;
  /** 1: the tail is on the right. */
  contentDir: number;
  /** Seconds it stays once it is fully shown. */
  time: number;
  /** 1: the story waits while it is up. */
  isPause: number;
  /** Moves the bubble up, or down. */
  offsetY: number;
}

/** An exchange: options, the answers to each, the right option, the next exchange of each, texts for wrong and right. */
export type ChatExchange = [number[], number[][], number, number[], number[]];

/** A message, reply or banner of a chat. */
export interface ChatTextRow extends Row {
  textID: number;
  /** With "png" in it, the name of a picture. */
  content: string;
  /** 1 the truth, 0 a fib, -1 neither. */
  isTrue: number;
}

export interface ChatModeRow extends Row {
  levelID: number;
  target: string;
  dialog: Record<string, ChatExchange>;
  startID: number;
  startDialog: number[];
  playerReply: string;
  playerName: string;
  NPCName: string;
  avatarName: string;
}

export type LanguageCode = 'zh' | 'tw' | 'en' | 'ja' | 'ko' | 'de';

/** A text of the game: the Chinese source, and what it is in the languages that were loaded. */
export type LanguageRow = Row & { zh: string } & Partial<Record<LanguageCode, string>>;

/** The index in the list of fonts, by language. */
export type FontRow = Row & Partial<Record<LanguageCode, number>>;

interface OwnRows {
  ChatLibrary: ChatTextRow;
  ChatMode: ChatModeRow;
  Dialog: DialogRow;
  Font: FontRow;
  GameMode: GameModeRow;
  Language: LanguageRow;
  Result: ResultRow;
  Sound: SoundRow;
  Tips: TipsRow;
}
/** The shape of a table's rows, by the table's name. */
export type RowOf<Table extends string> = Table extends keyof OwnRows
  ? OwnRows[Table]
  : Table extends `LevelMap${string}`
    ? LevelRow
    : Row;
