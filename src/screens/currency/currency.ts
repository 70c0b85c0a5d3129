import {
  Align,
  audio,
  Button,
  Label,
  label,
  type Node,
  type NodeSpec,
  needs,
  node,
  type PartSpec,
  type Picture,
  type Place,
  part,
  pic,
  picture,
  type Sound,
  shape,
  sound,
} from '#engine';
import { GameData } from '../../data/GameData';
import { EffectManager } from '../../frame/EffectManager';
import { Shrinks } from '../../frame/fit/Shrinks';
import { Manager } from '../../frame/Manager';
import { type ClickEntry, View } from '../../frame/view/MVCS';
import { ink, sun, white } from '../../play/scenery/palette';

/** Seconds after which every flying key has arrived. */
const FLIGHT = 2.5;

/** Shows how many keys the player has, and leads to the shop. */
export class Currency extends View {
  /** The counter that flying keys go to. */
  static instance?: Currency;

  lblKey = needs(Label);
  imgKey!: Node;
  btnAdd!: Node;
  buttonSound!: Sound;
  /** The number shown; while keys arrive it may have a fraction. */
  num = 0;

  static getPowerIcon(): Node | null {
    const { instance } = Currency;
    return instance?.isValid ? instance.imgKey : null;
  }

  override clickHandlers(): ClickEntry[] {
    return [[this.btnAdd, this.onBtnAddClick]];
  }

  override onLoadComplete() {
    this.claimFlyingKeys();
    this.on('key-change', this.onKeyChange, this);
    this.on('keyAnimEnd', this.updateLblKey, this);
  }

  override start() {
    this.updateLblKey();
  }

  private claimFlyingKeys() {
    if (Currency.instance?.isValid) return;
    Currency.instance = this;
    EffectManager.findKeyIcon = Currency.getPowerIcon;
  }

  /** Keys that arrive add up to the balance and never beyond it: some may have been spent on their way. */
  updateLblKey(arrived?: number) {
    const balance = GameData.instance.getKey();
    this.num = arrived === undefined ? balance : Math.min(this.num + arrived, balance);
    // shares of a key add up to a little less than the whole
    this.lblKey.text = Math.floor(this.num + 1e-6);
  }

  onKeyChange(change: number) {
    // the previous target of flying keys may have been destroyed
    this.claimFlyingKeys();
    if (change < 0) return this.updateLblKey();
    this.cancel(this.settle);
    this.after(FLIGHT, this.settle);
  }

  /** Shows the true balance even if some flying keys never arrived. */
  private settle = () => this.updateLblKey();

  onBtnAddClick() {
    audio.effect(this.buttonSound);
    this.emit('gamelog', 'addkey_click');
    this.emit(Manager.Res.resPath.UIAddKey);
  }
}

const SIZE = { width: 184, height: 70 };

export const countLabel = (name: string, text = '') =>
  label(name, text, { x: -4 }, { size: 38 }, part(Shrinks, { room: 78 }));

export const counterIcon = (icon: Picture) => picture('imgKey', icon, { x: -64, width: 46, height: 46 });

/** A plus whose touch area is the whole counter. */
export function plusButton(...parts: PartSpec[]): NodeSpec {
  const plus = shape(
    'imgAdd',
    { x: 62, width: 46, height: 46 },
    { form: 'circle', fill: sun, line: ink, lineWidth: 5 },
    shape('_across', { width: 22, height: 6 }, { fill: ink, radius: 3 }),
    shape('_down', { width: 6, height: 22 }, { fill: ink, radius: 3 }),
  );
  return node('btnAdd', { width: SIZE.width, height: 100 }, part(Button, { face: plus, sink: 4 }), ...parts, plus);
}

/** The pill for an icon, a number and a plus. */
export const counter = (place: Place, ...inside: (NodeSpec | PartSpec)[]): NodeSpec =>
  node(
    'Currency',
    { ...SIZE, ...place },
    shape('_edge', { ...SIZE, y: -4 }, { fill: ink, radius: 35 }),
    shape('_pill', SIZE, { fill: white, line: ink, radius: 35 }),
    ...inside,
  );

/** A key counter. */
export function currency(place: Place = {}, ...parts: PartSpec[]): NodeSpec {
  const imgKey = counterIcon(pic('key'));
  const lblKey = countLabel('lblKey', '999');
  const btnAdd = plusButton();
  const keys = part(Currency, { lblKey, imgKey, btnAdd, buttonSound: sound('click') });
  return counter(place, imgKey, lblKey, btnAdd, keys, ...parts);
}

/** A key counter in the same corner as the level screen's, so that the two look like one. */
export const cornerCurrency = () => currency({ x: 264 }, part(Align, { top: 51 }));
