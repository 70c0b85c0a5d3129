import {
  audio,
  bus,
  type Color,
  instantiate,
  Label,
  type Node,
  needs,
  needsAll,
  type Picture,
  type Prefab,
  pictureNamed,
  RichText,
  ScrollView,
  Shape,
  type Sound,
  Sprite,
  tween,
} from '#engine';
import { Cfg } from '../../data/Cfg';
import { GameData } from '../../data/GameData';
import type { ChatModeRow } from '../../data/rows';
import { formatStr } from '../../data/texts';
import { BesideBase } from '../level/BesideBase';
import { avatarPicture, DialogItem } from './DialogItem';

/** The level -379 has row 1. */
const ROW_OFFSET = 378;
/** The answer type of a turn in which no reply is wrong. */
const ANY_REPLY = 2;
const END = -1;
const LOST = 2;
const MESSAGE_GAP = 0.5;
const TYPING_SECONDS = 1.5;
const ONLINE = '(在线)';
const TYPING = '(正在打字中   )';
/** From the typing dots to the end of the status, which leaves a gap for them. */
const DOTS_TO_STATUS_END = 22;

const Banner = { goal: 0, fail: 1, success: 2 } as const;
const Sender = { partner: 0, player: 1 } as const;

/** A level as a conversation on a phone: the right replies lead to its end, a wrong one restarts it. */
export class ChatMode extends BesideBase {
  /** The parent of each is its button, whose parent is the options panel. */
  myOptionsRichText = needsAll(RichText);
  /** The partner's text, the player's text, the partner's picture, the player's picture. */
  dialogBoxPrefab!: Prefab[];
  contentNode!: Node;
  /** The banner; it has one child for each kind. */
  tipBgNode!: Node;
  titleLabel = needs(Label);
  statusLabel = needs(Label);
  levelTitleLabel = needs(Label);
  partnerIcon = needs(Sprite);
  scrollView = needs(ScrollView);
  typingAnimation!: Node;
  levelID = 1;
  /** The backgrounds of a reply that is the truth, a fib, or neither. */
  optionsBgSpriteFrame!: Picture[];
  emojiAtlas: Record<string, Picture> = {};
  xiuSound!: Sound;

  private levelData!: ChatModeRow;
  /** The current turn. For each option: its text, the partner's replies and the next turn. */
  private optionsID: number[] = [];
  private nextReplyArr: number[][] = [];
  private nextDialogArr: number[] = [];
  /** The index of the right option. */
  private answerType = ANY_REPLY;
  /** The texts of the fail banner and of the success banner. */
  private tipText: number[] = [];
  private currentChooseID = 0;
  private gameState = 0;
  private readonly colorArr: Color[] = ['#9bd4ff', '#ff7474', '#67e3b6'];
  private readonly typingPosArr = [83.305, 99.777];

  private get optionsPanel() {
    return this.myOptionsRichText[0]!.node.parent!.parent!;
  }

  /** The player answers by picking a reply. */
  override takesMoves() {
    return this.optionsPanel.active;
  }

  setLevelID(levelID: number) {
    const row = Cfg.ChatMode.get(Math.abs(levelID) - ROW_OFFSET);
    if (!row) {
      console.error(`[ChatMode] the level ${levelID} has no chat`);
      this.node.active = false;
      return;
    }
    this.levelID = levelID;
    this.levelData = row;
    this.levelTitleLabel.text = formatStr('%s。', row.target);
    this.titleLabel.text = row.NPCName;
    this.statusLabel.text = ONLINE;
    this.partnerIcon.picture = avatarPicture(this.profileOf(Sender.partner).avatar);
    for (const option of this.myOptionsRichText) option.pictures = this.emojiAtlas;
    const begin = () => this.setDialog(0);
    const open = () => (row.startID === 0 ? this.send(Sender.partner, row.startDialog, 0, begin) : begin());
    this.after(0.5, () => this.showBanner(Banner.goal, row.target, open));
  }

  setDialog(index: number) {
    [this.optionsID, this.nextReplyArr, this.answerType, this.nextDialogArr, this.tipText] =
      this.levelData.dialog[index]!;
    this.optionsPanel.active = true;
    for (const [i, option] of this.myOptionsRichText.entries()) {
      const id = this.optionsID[i];
      const button = option.node.parent!;
      button.active = id !== undefined;
      if (id === undefined) continue;
      const isTrue = GameData.instance.getDialogIsTrue(id);
      const kind = isTrue === 1 ? 0 : isTrue === 0 ? 1 : 2;
      const suffix = ['(真话)', '(谎话)'][kind];
      option.text = suffix ? formatStr('%s %s', textOf(id), suffix) : formatStr(textOf(id));
      button.get(Sprite)!.picture = this.optionsBgSpriteFrame[kind]!;
    }
  }

  selectHandle(_event: unknown, data: string) {
    const index = Number(data);
    const id = this.optionsID[index]!;
    const followUps: Record<number, number[]> = JSON.parse(this.levelData.playerReply);
    this.currentChooseID = index;
    this.optionsPanel.active = false;
    this.addMessage(Sender.player, id, 0.3);
    this.send(Sender.player, followUps[id] ?? [], 0.1);
    this.showTyping(true);
    if (this.answerType !== ANY_REPLY && this.answerType !== index) this.gameState = LOST;
    else if (this.nextTurn === END) this.base.decideWin();
    this.after(TYPING_SECONDS, () => {
      this.showTyping(false);
      this.send(Sender.partner, this.nextReplyArr[index]!, MESSAGE_GAP, () => this.endTurn());
    });
  }

  /** What follows the chosen reply. */
  private get nextTurn() {
    return this.nextDialogArr[this.currentChooseID] ?? END;
  }

  private endTurn() {
    const [failText = END, successText = END] = this.tipText;
    if (this.gameState === LOST) {
      this.after(1.5, () => this.showBanner(Banner.fail, textOf(failText), () => bus.emit('onRestartBtn')));
    } else if (this.nextTurn === END) {
      this.after(1.5, () => this.showBanner(Banner.success, textOf(successText), () => this.win()));
    } else this.after(1, () => this.setDialog(this.nextTurn));
  }

  private win() {
    this.partnerIcon.picture = avatarPicture(this.profileOf(Sender.partner).avatar, 'laugh');
    this.base.gameRight();
  }

  private showTyping(isTyping: boolean) {
    const dots = this.typingAnimation;
    dots.x = this.typingPosArr[this.titleLabel.text.length > 2 ? 1 : 0]!;
    dots.active = isTyping;
    this.statusLabel.text = isTyping ? TYPING : ONLINE;
    this.statusLabel.node.x = dots.x + DOTS_TO_STATUS_END;
  }

  /** Adds messages one after the other, the first after `lead` seconds. */
  private send(sender: number, ids: readonly number[], lead: number, sent?: () => void) {
    const steps = tween(this.node).wait(lead);
    for (const [i, id] of ids.entries()) steps.wait(i ? MESSAGE_GAP : 0).call(() => this.addMessage(sender, id, 0.2));
    if (sent) steps.call(sent);
  }

  private addMessage(sender: number, id: number, scrollSeconds: number) {
    const text = textOf(id);
    const isPicture = text.includes('png');
    const { name, avatar } = this.profileOf(sender);
    const item = this.contentNode
      .addChild(instantiate(this.dialogBoxPrefab[sender + (isPicture ? 2 : 0)]!))
      .get(DialogItem)!;
    isPicture
      ? item.initImgView(pictureNamed(text.split('.')[0]!), name, avatar)
      : item.initView(text, this.emojiAtlas, name, avatar);
    audio.effect(this.xiuSound);
    this.scrollView.scrollTo(0, scrollSeconds);
  }

  private profileOf(sender: number) {
    const { playerName, NPCName, avatarName } = this.levelData;
    const [player = '', partner = ''] = avatarName.split('|');
    return sender === Sender.player ? { name: playerName, avatar: player } : { name: NPCName, avatar: partner };
  }

  private showBanner(kind: number, text: string, gone: () => void) {
    const banner = this.tipBgNode;
    for (const [i, page] of banner.children.entries()) page.active = i === kind;
    banner
      .child(kind)!
      .find(kind === Banner.goal ? 'label1' : 'label0')!
      .get(Label)!.text = text;
    banner.get(Shape)!.fill = this.colorArr[kind]!;
    Object.assign(banner, { x: -800, active: true });
    tween(banner).to(0.2, { x: 0 }).wait(1).to(0.2, { x: 800 }).hide().call(gone);
  }
}

const textOf = (id: number) => GameData.instance.getDialogByID(id);
