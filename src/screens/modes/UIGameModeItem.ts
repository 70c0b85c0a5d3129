import { Label, label, node, Prefab, part, picture, Shape, shape } from '#engine';
import { GameData } from '../../data/GameData';
import { Shrinks } from '../../frame/fit/Shrinks';
import { Manager } from '../../frame/Manager';
import { ScrollItem } from '../../frame/view/MVCS';
import { pressable } from '../../play/scenery/buttons';
import { ink, leaf, sky, white } from '../../play/scenery/palette';
import { pictureOfMode } from './modePictures';

/** What opens a locked mode. */
export enum UnlockType {
  None,
  /** Finishing all modes above it. */
  Normal,
  /** Finishing all modes above it, or a video. */
  Video,
}

export interface GameModeEntry {
  /** The mode's `GameModeID`. */
  id: number;
  text1: string;
  isLock: boolean;
  unlockType: UnlockType;
}

export class UIGameModeItem extends ScrollItem {
  data?: GameModeEntry;

  setData(data: GameModeEntry) {
    this.data = data;
    this.onRefresh();
  }

  onRefresh() {
    if (!this.data) return;
    this.updateLblText1(this.data);
    this.updateLblText2(this.data);
    this.updateImgGameMode(this.data);
    this.updateIsLock(this.data);
  }

  private updateLblText1({ text1 }: GameModeEntry) {
    this.dict.lblText1!.get(Label)!.text = text1;
  }

  private updateLblText2({ id }: GameModeEntry) {
    const { instance: data } = GameData;
    this.dict.lblText2!.get(Label)!.text = `${data.getTopLevelByGameMode(id)}/${data.getMaxLevelByGameMode(id)}`;
  }

  private updateImgGameMode({ id }: GameModeEntry) {
    Manager.Res.setSprite(pictureOfMode(id), this.dict.img1);
  }

  private updateIsLock({ isLock, unlockType }: GameModeEntry) {
    const { Lock, LockNormal, LockVideo, imgPlay, modeFace } = this.dict;
    console.log('isLock - unlockType', isLock, unlockType);
    Lock!.active = isLock;
    LockVideo!.active = unlockType === UnlockType.Video;
    LockNormal!.active = !LockVideo!.active;
    imgPlay!.active = !isLock;
    modeFace!.get(Shape)!.fill = isLock ? sky : leaf;
  }
}

const content = node(
  'content',
  {},
  shape('_frame', { x: -252, width: 140, height: 140 }, { fill: white, line: ink, radius: 34 }),
  picture('img1', 'puzzle-piece', { x: -252, width: 104, height: 104 }),
  label('lblText1', '', { x: -158, y: 32, anchorX: 0 }, { size: 48 }, part(Shrinks, { room: 370 })),
  label('lblText2', '', { x: -158, y: -36, anchorX: 0 }, { size: 36 }),
);
const video = shape(
  'LockVideo',
  { x: 172, y: -40, width: 300, height: 64 },
  { fill: white, line: ink, lineWidth: 5, radius: 31 },
  picture('_clapper', 'clapper-board', { x: -114, width: 42, height: 42 }),
  label('_watch', '视频解锁', { x: 24 }, { size: 32 }, part(Shrinks, { room: 216 })),
);

export const gameModeItem = new Prefab(
  pressable(
    'mode',
    { width: 690, height: 184 },
    { fill: leaf, radius: 44 },
    part(UIGameModeItem),
    content,
    picture('imgPlay', 'play-button', { x: 274, width: 84, height: 84 }),
    node('Lock', {}, picture('LockNormal', 'locked', { x: 274, width: 84, height: 84 }), video),
  ),
);
