/*
 * Builds one row of the mode list and paints it from a `GameModeEntry`. The list decides on the
 * lock and passes it in with `setData`; the row reads only the progress numbers from `GameData`.
 * The entry stays in `data`, where the list's click handler reads it again, so a tap acts on the
 * state last painted.
 */
import { Label, label, type Node, needs, node, Prefab, part, picture, Sprite, shape } from '#engine';
import { GameData } from '../../data/GameData';
import { Shrinks } from '../../frame/fit/Shrinks';
import { Manager } from '../../frame/Manager';
import { ScrollItem } from '../../frame/view/MVCS';
import { fillButton, pressable } from '../../play/scenery/buttons';
import { ink, leaf, sky, white } from '../../play/scenery/palette';
import { pictureOfMode } from './modePictures';

/** What opens a locked mode. */
export enum UnlockType {
  /**
   * Goes with a mode that is already open.
   */
  None,
  /** Finishing all modes above it. */
  Normal,
  /** Finishing all modes above it, or a video. */
  Video,
}

export interface GameModeEntry {
  /** The mode's `GameModeID`. */
  id: number;
  /**
   * The title shown on the row.
   */
  text1: string;
  isLock: boolean;
  /**
   * Matters only while `isLock` is true.
   */
  unlockType: UnlockType;
}

export class UIGameModeItem extends ScrollItem {
  lblText1 = needs(Label);
  lblText2 = needs(Label);
  img1 = needs(Sprite);
  imgPlay!: Node;
  lock!: Node;
  lockNormal!: Node;
  lockVideo!: Node;
  data?: GameModeEntry;

  setData(data: GameModeEntry) {
    this.data = data;
    this.onRefresh();
  }

  override onRefresh() {
    // A refresh may come before the first `setData`; the row then stays as it was built.
    if (!this.data) return;
    this.updateLblText1(this.data);
    this.updateLblText2(this.data);
    this.updateImgGameMode(this.data);
    this.updateIsLock(this.data);
  }

  private updateLblText1({ text1 }: GameModeEntry) {
    this.lblText1.text = text1;
  }

  private updateLblText2({ id }: GameModeEntry) {
    const { instance: data } = GameData;
    // Passed levels and all levels, such as `3/20`, read afresh on each refresh.
    this.lblText2.text = `${data.getTopLevelByGameMode(id)}/${data.getMaxLevelByGameMode(id)}`;
  }

  private updateImgGameMode({ id }: GameModeEntry) {
    Manager.Res.setSprite(pictureOfMode(id), this.img1);
  }

  private updateIsLock({ isLock, unlockType }: GameModeEntry) {
    console.log('isLock - unlockType', isLock, unlockType);
    this.lock.active = isLock;
    // Both lock pictures are children of `lock`, so on an open mode neither is seen, whatever is
    // set here. Any type other than `Video` gets the plain padlock.
    this.lockVideo.active = unlockType === UnlockType.Video;
    this.lockNormal.active = !this.lockVideo.active;
    this.imgPlay.active = !isLock;
    fillButton(this.node, isLock ? sky : leaf);
  }
}

const img1 = picture('img1', 'puzzle-piece', { x: -252, width: 104, height: 104 });
/**
 * From x -158 the title may take 370 and so ends at 212 at the latest, before the play button or
 * padlock that starts at 232.
 */
const lblText1 = label('lblText1', '', { x: -158, y: 32, anchorX: 0 }, { size: 48 }, part(Shrinks, { room: 370 }));
const lblText2 = label('lblText2', '', { x: -158, y: -36, anchorX: 0 }, { size: 36 });

/**
 * The play button and the padlock share this place, since one shows only on open modes and the
 * other only on locked ones.
 */
const end = { x: 274, width: 84, height: 84 };
const imgPlay = picture('imgPlay', 'play-button', end);
const lockNormal = picture('LockNormal', 'locked', end);
/**
 * Reaches from x 22 to 322 at about the height of the progress text, which leaves that text 180
 * from its start at -158.
 */
const lockVideo = shape(
  'LockVideo',
  { x: 172, y: -40, width: 300, height: 64 },
  { fill: white, line: ink, lineWidth: 5, radius: 31 },
  picture('_clapper', 'clapper-board', { x: -114, width: 42, height: 42 }),
  label('_watch', '视频解锁', { x: 24 }, { size: 32 }, part(Shrinks, { room: 216 })),
);
const lock = node('Lock', {}, lockNormal, lockVideo);

export const gameModeItem = new Prefab(
  pressable(
    'mode',
    { width: 690, height: 184 },
    { fill: leaf, radius: 44 },
    part(UIGameModeItem, { lblText1, lblText2, img1, imgPlay, lock, lockNormal, lockVideo }),
    shape('_frame', { x: -252, width: 140, height: 140 }, { fill: white, line: ink, radius: 34 }),
    img1,
    lblText1,
    lblText2,
    imgPlay,
    lock,
  ),
);
