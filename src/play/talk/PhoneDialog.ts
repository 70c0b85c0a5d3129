import {
  Component,
  copy,
  Label,
  Layout,
  type Node,
  needs,
  needsAll,
  type Picture,
  ScrollView,
  Sprite,
  type Touch,
} from '#engine';

/** `icon` is 0 for the other person's messages and 1 for the player's. */
export interface PhoneMessage {
  icon: number;
  text: string;
}

/** A row of the chat. It has a page for each kind of message. */
export class PhoneDialogItem extends Component {
  pages!: Node[];
  imgIcons = needsAll(Sprite);
  lblTexts = needsAll(Label);
  spfIcons?: Picture[];

  setData({ icon, text }: PhoneMessage) {
    for (const [i, page] of this.pages.entries()) page.active = i === icon;
    const picture = this.spfIcons?.[icon];
    if (picture) this.imgIcons[icon]!.picture = picture;
    this.lblTexts[icon]!.text = text;
  }
}

/** A chat on a phone, with answer buttons that work while the player may answer. */
export class PhoneDialog extends Component {
  dialogScroll = needs(ScrollView);
  itemContent!: Node;
  /** The row that is copied. */
  dialogItem!: Node;
  lblButtonTexts = needsAll(Label);
  strings: string[] = [];
  canClickButton = false;
  onBtnClickCallBack = (_touch: Touch, _index: string) => {};

  setBtnTexts(texts: string[]) {
    this.strings = texts;
    for (const [i, text] of texts.entries()) if (this.lblButtonTexts[i]) this.lblButtonTexts[i].text = text;
  }

  setBtnClickCallBack(click: (touch: Touch, index: string) => void) {
    this.onBtnClickCallBack = click;
  }

  onBtnChooseClick(touch: Touch, index: string) {
    if (this.canClickButton) this.onBtnClickCallBack(touch, index);
  }

  addItem(message: PhoneMessage) {
    const row = this.itemContent.addChild(copy(this.dialogItem));
    row.active = true;
    row.get(PhoneDialogItem)!.setData(message);
    this.itemContent.get(Layout)?.apply();
    this.dialogScroll.scrollTo(0, 0.1);
  }

  clear() {
    this.itemContent.destroyChildren();
  }
}
