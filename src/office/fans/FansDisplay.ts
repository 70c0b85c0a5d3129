import {
  clamp,
  type Node,
  needs,
  needsAll,
  node,
  type Place,
  part,
  pic,
  ScrollView,
  screen,
  shape,
  tween,
} from '#engine';
import { roundButton } from '#scenery';
import { GameData } from '../../data/GameData';
import { Manager } from '../../frame/Manager';
import { type ClickEntry, View } from '../../frame/view/MVCS';
import { click } from '../../screens/parts/click';
import { chatter, RoleDialog } from '../company/RoleDialog';
import { FansDisplayItem, fansDisplayItem, SLOT_WIDTH, type SlotInfo } from './FansDisplayItem';
import { FAN_PLACES } from './fansProgress';

/** Seconds for which a new fan's greeting stays. */
const GREETING = 4;
/** The row begins beside the button and ends at the window's edge, where it may cut a place in two. */
const ROW = { x: -275, height: 200, anchorX: 0 };
const FREE_PLACE: SlotInfo = { isUnlock: false, id: 0, colorHex: '#8FA3C7', isAction: false };

/** The row of fans on the company's floor. */
export class FansDisplay extends View {
  slots = needsAll(FansDisplayItem);
  strip = needs(ScrollView);
  btnFansInfo!: Node;
  greeting = needs(RoleDialog);
  /** The place of the fan who greets. */
  private newcomer?: Node;

  override clickHandlers(): ClickEntry[] {
    return [[this.btnFansInfo, this.onBtnInfoClick]];
  }

  override registerEventListener() {
    this.on('fans-placeChange', this.updateView, this);
    this.on('fans-numChange', this.greet, this);
  }

  override onLoadComplete() {
    this.lateUpdate();
  }

  override start() {
    this.updateView();
  }

  override lateUpdate() {
    const edge = screen.visible.width / 2;
    this.strip.node.width = edge - ROW.x;
    if (!this.newcomer) return;
    // the bubble stays in the window, and its tail with the fan
    const { node: bubble } = this.greeting;
    const { x } = this.newcomer.toSpaceOf(this.node);
    bubble.x = clamp(x + 110, 215 - edge, edge - 215);
    bubble.child('tail')!.x = clamp(x - bubble.x, -125, 125);
  }

  /** The first free place is kept in sight, for that is where a new fan waits. */
  private updateView() {
    const placed = GameData.instance.getFansPlaceList();
    for (const slot of this.slots) {
      const id = placed[slot.index];
      slot.setData(id ? { isUnlock: true, id, colorHex: '', isAction: true } : FREE_PLACE);
    }
    const { width } = this.strip.node;
    const hidden = Math.ceil(placed.length + 1.5 - width / SLOT_WIDTH) * SLOT_WIDTH;
    this.strip.scrollTo(hidden / (FAN_PLACES * SLOT_WIDTH - width), 0.4);
  }

  private greet(id: number) {
    const slot = this.slots[GameData.instance.getFansPlaceList().indexOf(id)];
    if (!slot) return;
    const { node: bubble } = this.greeting;
    this.newcomer = slot.node;
    Object.assign(bubble, { active: true, opacity: 255 });
    this.greeting._updateDialog();
    this.cancel();
    this.after(GREETING, () => void tween(bubble).to(0.2, { opacity: 0 }).hide());
  }

  private onBtnInfoClick() {
    click();
    this.emit(Manager.Res.resPath.UIRoleInfo);
  }
}

export function fansDisplay(place: Place) {
  const slots = Array.from({ length: FAN_PLACES }, (_, index) => fansDisplayItem(index));
  const content = node('_slots', { width: FAN_PLACES * SLOT_WIDTH, height: ROW.height, anchorX: 0 }, ...slots);
  const strip = node('strip', ROW, part(ScrollView, { content, axis: 'x' }), content);
  const btnFansInfo = roundButton('btnFansInfo', pic('information'), { x: -324, y: -30, width: 80 });
  const bubble = { y: 220, width: 400, height: 136, active: false };
  const greeting = chatter('greeting', bubble, { tail: 0, lean: 0 });
  // the name keeps these nodes out of the company screen's `dict`
  return node(
    '_fans',
    place,
    node(
      'fans',
      {},
      part(FansDisplay, { slots, strip, btnFansInfo, greeting }),
      shape('_carpet', { y: -66, width: 3000, height: 64 }, { fill: '#F0837A', line: '#FFE3A3' }),
      strip,
      btnFansInfo,
      greeting,
    ),
  );
}
