/*
 * Asks for a rating in two steps: the smile is dragged onto the face, then stars are chosen and
 * confirmed. A fitting drop sets isResult, brings in the stars and starts the delay for the OK
 * button. Confirming sets isMark, locks the stars, stores and announces the rating, and two
 * seconds later emits the event 'game_initLevel'. The number of the next level arrives over the
 * bus and decides whether anything is stored.
 */
import {
  audio,
  backOut,
  burst,
  bus,
  Component,
  DESIGN,
  label,
  type Node,
  needs,
  node,
  type Point,
  part,
  pic,
  picture,
  type Sound,
  Sprite,
  sound,
  tween,
} from '#engine';
import { clicks, draggable, listen } from '#gestures';
import { type LevelScript, level } from '#level';
import { beckoning, fluffyCloud, glow, mainPill, painting, patterned, Stars, square } from '#scenery';
import { drag, type Exceptions, tap, wait } from '#solving';
import { GameData } from '../../../data/GameData';
import { Language } from '../../../data/Language';
import { switchNumber } from '../../../frame/host';
import { Platform } from '../../../hosts/Platform';

/** Where the smile belongs. */
const MOUTH = { x: -2, y: 164 };
/**
 * Both bounds count as inside: x from -52 to 48 and y from 144 to 184.
 */
const isOnMouth = ({ x, y }: Point) => Math.abs(x - MOUTH.x) <= 50 && Math.abs(y - MOUTH.y) <= 20;

/** Stands before another level and asks how the player likes the game: give the face its smile, then some stars. */
export class vantu_kel_level_1000 extends Component implements LevelScript {
  stars = needs(Stars);
  eyes = needs(Sprite);
  mask!: Node;
  btnOK!: Node;
  imgText!: Node;
  languageEN!: Node;
  languageZH!: Node;
  rightSound!: Sound;
  clickSound!: Sound;
  /** It is rated, not won. */
  readonly isWon = false;
  /** True once the smile is in its place. */
  protected isResult = false;
  /** True once the player has confirmed the rating. */
  protected isMark = false;
  /** The level that comes next; none when this one is played alone. */
  private next = 0;

  override onLoad() {
    // An event without a number leaves next at 0, and onBtnOK() then stores nothing.
    bus.on('load-level', (next = 0) => void (this.next = next), this);
    listen(this, this.node, { start: this.touched });
    // The handle is the whole level node rather than the smile alone, and the ranges keep the
    // smile's position within the design area around the centre.
    draggable(this, this.mask, {
      handle: this.node,
      x: [-DESIGN.width / 2, DESIGN.width / 2],
      y: [-DESIGN.height / 2, DESIGN.height / 2],
      home: false,
      fits: () => isOnMouth(this.mask),
      hit: () => this.smile(),
    });
    this.stars.setCanMark(true);
    const isChinese = ['zh', 'tw'].includes(Language.instance.lan);
    // Both labels are children of this node, so they move with the cloud, and exactly one of them
    // is active. 'zh' and 'tw' share the Chinese one.
    this.imgText.position = isChinese ? { x: -28, y: 124 } : { x: 2, y: 164 };
    this.languageZH.active = isChinese;
    this.languageEN.active = !isChinese;
  }

  takesMoves() {
    return !this.isMark;
  }

  /**
   * The flag is set before anything else because the button stays up for the two seconds until the
   * next event; a second click would otherwise rate twice. Zero stars can be confirmed too:
   * 'game-pingfen' then carries 0.
   */
  onBtnOK() {
    if (this.isMark) return;
    this.isMark = true;
    audio.effect(this.clickSound);
    const { starNum } = this.stars;
    this.stars.setCanMark(false);
    if (starNum >= switchNumber('evaluatestar')) Platform.instance.gameComment();
    if (this.next) this.remember(starNum);
    bus.emit('game-pingfen', starNum);
    this.after(2, () => bus.emit('game_initLevel'));
  }

  /** A player who gave no star is asked again before another level. */
  private remember(starNum: number) {
    starNum > 0 ? GameData.instance.setIsMark(true) : GameData.instance.setIsMarkByList(this.next);
  }

  /**
   * Once the smile is placed, a touch brings the button at once instead of after the delay; before
   * that it does nothing.
   */
  private touched() {
    if (this.isResult) this.btnOK.active = true;
  }

  /**
   * A drop may be up to 50 off sideways, so the smile glides to the exact spot before the stars
   * burst there. The rating stars become active at scale 0 and grow with a slight overshoot. The
   * name node here means their node, not the imported builder.
   */
  private smile() {
    this.isResult = true;
    audio.effect(this.rightSound);
    this.eyes.picture = pic('sun-eyes-glad');
    tween(this.mask)
      .to(0.5, MOUTH)
      .call(() => void burst(this.node, 'stars', MOUTH));
    const { node } = this.stars;
    Object.assign(node, { active: true, scale: 0 });
    tween(node).to(0.4, { scale: 1 }, backOut);
    this.after(switchNumber('evaluatebtndelay'), () => void (this.btnOK.active = true));
  }
}

const words = (name: string) => label(name, '笑一个！', { y: -192 }, { size: 56 });
const zh = words('languageZH');
const en = words('languageEN');
const cloud = node('imgText', {}, picture('cloud', 'big-cloud', { y: -50 }), zh, en);
const eyes = picture('eyes', 'sun-eyes-waiting', { y: 56 });
const smile = picture('mask', 'smile', { y: -310 }, beckoning());

/**
 * Counting from the middle star puts the five at x -268, -134, 0, 134 and 268.
 */
const stars = node(
  'stars',
  { y: -205, active: false },
  part(Stars, { sound: sound('star') }),
  ...[1, 2, 3, 4, 5].map(i => picture(`star ${i}`, 'blank-star', { x: (i - 3) * 134 })),
);

const ok = mainPill(
  'btnOK',
  '好了',
  { y: -365, width: 280, height: 110, active: false },
  { size: 54 },
  clicks(vantu_kel_level_1000, 'onBtnOK'),
);

export default level(
  vantu_kel_level_1000,
  '你喜欢这个游戏吗？',
  {
    stars,
    eyes,
    mask: smile,
    btnOK: ok,
    imgText: cloud,
    languageEN: en,
    languageZH: zh,
  },
  patterned({ tone: 'blue' }, painting('small cloud', { y: -425, scale: 1.7 }, fluffyCloud)),
  cloud,
  picture('head', 'sun-without-mouth', square(MOUTH.x, MOUTH.y + 54, 420), eyes),
  stars,
  ok,
  glow(smile, { width: 200, height: 150 }),
  smile,
);

/**
 * The first pause covers both the half-second glide and the 0.4 seconds in which the stars grow.
 */
export const solve = [drag('mask', { to: [MOUTH.x, MOUTH.y] }), wait(0.6), tap('star 5'), wait(2), tap('btnOK')];
export const exceptions: Exceptions = { noWin: 'After the rating the real level takes its place.' };
