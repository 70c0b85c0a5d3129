import { type Color, type NodeSpec, node, part, picture, Shape, shape } from '#engine';
import { coral, white } from '#scenery';
import { ScrollItem } from '../../frame/view/MVCS';
import { GREY, line, plate, put, sized, write } from './widgets';

interface Entry {
  caption: string;
  /** Without one the entry shows a lock. */
  picture?: NodeSpec;
  fill?: Color;
}

/** A tile in the lists of advisers, milestones and offices. */
export class ChoiceItem extends ScrollItem {
  setIsChoose(isChoose: boolean) {
    super.setIsChoose(isChoose);
    this.dict.imgChooseFrame!.opacity = isChoose ? 255 : 0;
  }

  updateItem({ caption, picture, fill = picture ? white : GREY }: Entry) {
    const { tile, Unlock, Lock, imgDisplay, lblLevel } = this.dict;
    tile!.get(Shape)!.fill = fill;
    Unlock!.active = !!picture;
    Lock!.active = !picture;
    put(imgDisplay, picture);
    write(lblLevel, caption);
  }
}

/** Its picture is centred above the caption. */
export const choiceItem = (width: number, height: number) =>
  node(
    'item',
    { width, height },
    part(ChoiceItem),
    shape('imgChooseFrame', { width: width + 14, height: height + 14, opacity: 0 }, { fill: coral, radius: 35 }),
    plate('tile', { width, height }),
    node('Unlock', { y: 20 }, node('imgDisplay')),
    picture('Lock', 'locked', sized(70, { y: 20 })),
    line('lblLevel', '', { y: 32 - height / 2 }, 30, width - 20),
  );
