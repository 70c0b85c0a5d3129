/*
 * Works a television with a remote, a disc player and two viewers. The remote steps through the
 * channels; showTv blanks the screen, puts up the picture and then lets react give the viewers
 * their moods. Going up past the last channel sets the eject button blinking as a hint. Opening
 * the tray takes the remote away, and a disc dropped on the open tray closes it, starts the film
 * and wins. Pictures, moods and reactions are lists that share one index, with the film last.
 */
import { artwork, stillPicture } from '#artwork';
import {
  type Node,
  needs,
  needsAll,
  node,
  type Picture,
  type Point,
  pic,
  pics,
  picture,
  Sprite,
  shape,
  tween,
} from '#engine';
import { clicks, draggable, listen, popUp } from '#gestures';
import { level, rightMark, vantu_kel_level_base } from '#level';
import { Friend, friend, type Mood } from '#puppet';
import {
  coral,
  glow,
  groundShadow,
  ink,
  livingRoom,
  paint,
  painting,
  remark,
  saying,
  speakUp,
  square,
  white,
  wood,
} from '#scenery';
import { drag, tap, wait } from '#solving';

/**
 * Numbers for the buttons, kept in touchIndex while one is held; NONE means that no button is.
 */
const UP = 0;
const DOWN = 1;
const NONE = -1;
/** A held button makes a step this often. */
const SECONDS_PER_STEP = 0.4;
/**
 * Height of the tray when shut, within the drive node. That lies 63 above its open place at 0,
 * where the player, which is drawn later, covers it.
 */
const TRAY_CLOSED = 63;
/**
 * The disc must be closer than this to the tray to go in.
 */
const TRAY_REACH = 50;
const GREY = '#A2A2A2';
/** The cat's and the dog's mood for each picture. */
const MOODS: Mood[][] = [
  ['yum', 'bored'],
  ['cross', 'happy'],
  ['yawn', 'bored'],
  ['afraid', 'cry'],
  ['love', 'love'],
];

/** No channel pleases both the cat and the dog. The film on the disc does: they star in it. */
export class vantu_kel_level_161 extends vantu_kel_level_base {
  tvDisplay = needs(Sprite);
  /** The channels, and last the film. */
  tvDisplayFrameArr!: Picture[];
  /** The player's tray. */
  dvdNode!: Node;
  cdNode!: Node;
  emojis = needsAll(Sprite);
  /** Two reactions for each picture. */
  emojiSpFrames!: Picture[];
  btnUp!: Node;
  btnDown!: Node;
  buttonSpUpNode!: Node;
  buttonSpDownNode!: Node;
  /** The remote's lamp. */
  tvControllRemind!: Node;
  dvdSwitch = needs(Sprite);
  dvdSwitchFrame!: Picture;
  tvControl!: Node;
  viewers = needsAll(Friend);
  /** The stars of the film. */
  stars!: Node;
  delight!: Node;
  /** What the dog says to a disc that is dropped beside the tray, or while it is shut. */
  ontoTray!: Node;
  stillShut!: Node;
  private tvIndex = 0;
  /**
   * The button being held, or NONE. With two fingers it is the one pressed last.
   */
  private touchIndex = NONE;
  private counter = 0;
  /**
   * Remembers that the blinking has begun, so going round the channels again doesn't start a
   * second endless tween.
   */
  private isSwitchAction = false;
  private isShowDVD = false;
  /**
   * Once true, showTv accepts nothing but the film.
   */
  private beginHideDVD = false;

  /**
   * Index of the film, and so also the number of ordinary channels: with five pictures it is 4,
   * and the remote goes round 0 to 3.
   */
  private get film() {
    return this.tvDisplayFrameArr.length - 1;
  }

  override start() {
    this.initGame();
  }

  initGame() {
    this.wireButton(UP, this.btnUp, this.buttonSpUpNode);
    this.wireButton(DOWN, this.btnDown, this.buttonSpDownNode);
    draggable(this, this.cdNode, {
      // Nearness alone is not enough: while the player is shut the disc is refused, and the dog
      // says which of the two was wrong.
      fits: () => this.isShowDVD && this.getInstance(this.cdNode, this.dvdNode) < TRAY_REACH,
      hit: () => this.insertDisc(),
      miss: () => speakUp(this.isShowDVD ? this.ontoTray : this.stillShut),
    });
    this.showTv(0);
  }

  /**
   * Repeats the step while a button is held. The count starts at 0 on pressing, so a short tap
   * gets no step from here, just the one on lifting.
   */
  override update(seconds: number) {
    if (!this.isGame || this.touchIndex === NONE) return;
    this.counter += seconds;
    if (this.counter <= SECONDS_PER_STEP) return;
    this.counter = 0;
    this.step(this.touchIndex);
  }

  onClick() {
    this.onClickSound();
  }

  onBtnUpClick() {
    if (!this.isGame) return;
    this.tvIndex = (this.tvIndex + 1) % this.film;
    // Coming back to 0 from below means that the last channel has been passed, the moment to hint
    // at the player. Going down gives no such hint.
    if (this.tvIndex === 0) this.runDVDSwitchAction();
    this.showTv(this.tvIndex);
  }

  onBtnDownClick() {
    if (!this.isGame) return;
    // Adding film before the remainder keeps the result from going negative: from 0 it is (0 + 4 -
    // 1) % 4 = 3.
    this.tvIndex = (this.tvIndex + this.film - 1) % this.film;
    this.showTv(this.tvIndex);
  }

  showTv(index: number) {
    if (this.beginHideDVD && index < this.film) return;
    const screen = this.tvDisplay.node;
    // Quick zapping restarts the sequence, and the reaction to a channel that was skipped never
    // comes.
    screen.stopTweens();
    screen.opacity = 0;
    this.tvDisplay.picture = this.tvDisplayFrameArr[index]!;
    // The dancing pair are children of the screen and belong to the film alone.
    this.stars.active = index === this.film;
    tween(screen)
      .wait(0.3)
      .set({ opacity: 255 })
      .wait(0.2)
      .call(() => this.react(index));
  }

  runDVDSwitchAction() {
    if (this.isShowDVD || this.isSwitchAction) return;
    this.isSwitchAction = true;
    this.dvdSwitch.node.color = GREY;
    tween(this.dvdSwitch.node).forever(blink => blink.to(0.1, { color: white }).to(0.1, { color: GREY }));
  }

  openDVD() {
    this.onClickSound();
    // The click is heard again, but an open tray is not opened twice.
    if (this.isShowDVD) return;
    this.isShowDVD = true;
    // With the remote gone, the disc is what is left to try.
    this.tvControl.active = false;
    tween(this.dvdNode).to(0.5, { y: 0 });
    // The blinking may have stopped on grey, so it is ended before the colour is put back to
    // white.
    this.dvdSwitch.node.stopTweens();
    this.dvdSwitch.node.color = white;
    this.dvdSwitch.picture = this.dvdSwitchFrame;
  }

  hideDVD() {
    // Set first, to keep any ordinary channel off the screen while the tray closes.
    this.beginHideDVD = true;
    this.decideWin();
    // The disc may arrive while the tray is still sliding open; without this the two movements
    // would pull against each other.
    this.dvdNode.stopTweens();
    tween(this.dvdNode)
      .wait(0.3)
      .to(0.5, { y: TRAY_CLOSED })
      .wait(0.5)
      .call(() => this.showTv(this.film))
      .wait(0.5)
      .call(() => this.gameRight());
  }

  /**
   * A button steps on being lifted and, when held, also from update(). Held for one second it
   * steps just after 0.4 and 0.8 and once more on lifting, three in all.
   */
  private wireButton(index: number, button: Node, face: Node) {
    // The resting height is remembered, so pressing repeatedly can't make the face creep
    // downwards.
    const restY = face.y;
    listen(this, button, {
      start: () => {
        face.y = restY - 4;
        this.touchIndex = index;
        this.counter = 0;
        this.tvControllRemind.color = white;
      },
      lift: () => {
        face.y = restY;
        this.step(index);
        // If another button was pressed in the meantime, it now owns the hold and the lamp, and
        // this one leaves both alone.
        if (this.touchIndex !== index) return;
        this.touchIndex = NONE;
        this.tvControllRemind.color = GREY;
      },
    });
  }

  private step(button: number) {
    if (button === UP) this.onBtnUpClick();
    else this.onBtnDownClick();
  }

  /**
   * Runs half a second after showTv. The viewers and their bubbles are both listed cat first, so i
   * picks the same animal in each list.
   */
  private react(index: number) {
    if (index === this.film) popUp(this.delight);
    for (const [i, emoji] of this.emojis.entries()) {
      // Frames come in pairs: for the dog on channel 1 it is 2 * 1 + 1 = 3, a thumb up. For the
      // film both animals take the first of the pair, frame 8.
      emoji.picture = this.emojiSpFrames[2 * index + (index === this.film ? 0 : i)]!;
      emoji.node.stopTweens();
      tween(emoji.node).set({ scale: 0 }).to(0.15, { scale: 2 }).to(0.15, { scale: 1 });
      this.viewers[i]!.feel(MOODS[index]![i]!);
      if (index !== this.film) continue;
      this.viewers[i]!.act('cheer');
      // clear of the heads that jump now
      tween(emoji.node.parent!).by(0.15, { y: 50 });
    }
  }

  /**
   * The disc becomes a child of the tray and rides in with it. The place and the flattened scale
   * are set after the move, because they are measured on the tray.
   */
  private insertDisc() {
    for (const viewer of this.viewers) viewer.feel('standard');
    for (const emoji of this.emojis) emoji.picture = pic('eyes');
    this.cdNode.moveTo(this.dvdNode);
    Object.assign(this.cdNode, { x: 0, y: 10, scaleX: 0.72, scaleY: 0.3 });
    this.hideDVD();
  }
}

const { block, outlined, edged, polygon, line, disc: spot } = paint;
const channel = (name: string, set: Picture, ...stars: [icon: Picture, x: number, size: number][]) =>
  stillPicture(
    artwork(
      `channel ${name}`,
      440,
      260,
      picture('set', set),
      ...stars.map(([icon, x, size]) => picture(icon.name, icon, square(x, 0, size))),
    ),
  );
/**
 * The order is that of MOODS and of the pairs in reactions. The film must stay last, since the
 * class finds it by the length of this list.
 */
const programmes = [
  channel('fish', pic('channel-sea'), [pic('tropical-fish'), -30, 190], [pic('fish'), 120, 100]),
  channel('bone', pic('channel-lawn'), [pic('bone'), -50, 170], [pic('tennis'), 110, 110]),
  channel('news', pic('channel-studio'), [pic('chart-decreasing'), -90, 150], [pic('necktie'), 100, 140]),
  channel('bath', pic('channel-studio'), [pic('bathtub'), -50, 200], [pic('soap'), 130, 100]),
  pic('channel-film'),
];
/**
 * Two by two, cat then dog, for each programme in turn: a channel that is added needs a pair here
 * and a row in MOODS.
 */
const reactions = pics(
  'thumbs-up',
  'thumbs-down',
  'thumbs-down',
  'thumbs-up',
  'zzz',
  'zzz',
  'sweat-droplets',
  'sweat-droplets',
  'sparkling-heart',
  'sparkling-heart',
);

const stars = node(
  'stars',
  { active: false },
  friend('film cat', { animal: 'cat', wears: 'hero', does: 'dance', shadow: false }, { x: -80, y: -98, size: 185 }),
  friend(
    'film dog',
    { animal: 'dog', wears: 'hero', does: 'dance', looks: 'left', shadow: false },
    { x: 80, y: -98, size: 185 },
  ),
);
const screen = picture('screen', 'channel-sea', { y: 250 }, stars);
const furniture = painting('television', {}, [
  edged(
    block(0, -240, 420, 180, wood, 14),
    block(0, -215, 370, 80, '#F1D6B2', 10),
    block(0, -124, 470, 76, '#D9AC78', 10),
  ),
  outlined(block(0, 60, 130, 40, '#8C7A6B'), block(0, 96, 490, 310, coral, 30)),
  block(0, 114, 452, 272, ink, 8),
]);
const tray = painting('tray', { y: TRAY_CLOSED }, [
  outlined(block(0, -28, 116, 52, '#6F7B8A', 8)),
  paint.oval(0, 0, 92, 38, '#3E4754'),
  spot(0, 0, 12, '#C9D2DC'),
]);
const eject = picture('eject', 'eject-off', { x: 150, y: 10 }, clicks(vantu_kel_level_161, 'openDVD'));
const player = painting('player', { y: 10 }, [
  outlined(block(0, -58, 420, 116, '#C9D2DC', 16)),
  edged(block(-40, -50, 200, 20, '#B4BECA', 6)),
  outlined(spot(-110, 14, 46, white), spot(-110, 14, 12, ink)),
  block(-10, -2, 110, 34, '#3E4754', 6),
  line('#8FD14F', 5, -45, 15, -25, 15),
]);

/**
 * The sign of way flips the triangle: with 1 its tip is at 17 above its base at -13, with -1 it
 * points down.
 */
const arrowKey = (name: string, y: number, way: number) =>
  painting(name, { y }, [
    outlined(block(0, -38, 96, 76, white, 22)),
    polygon(ink, -22, -13 * way, 22, -13 * way, 0, 17 * way),
  ]);
const [upFace, downFace] = [arrowKey('up face', 4, 1), arrowKey('down face', 0, -1)];
/**
 * The touch area is larger than the key drawn in it, and stays put when the face is pushed down by
 * 4.
 */
const btnUp = node('channel up', { y: 26, width: 130, height: 94 }, upFace);
const btnDown = node('channel down', { y: -68, width: 130, height: 94 }, downFace);
/**
 * The grey tint dims the red fill; a white tint, set while a button is held, shows it in full.
 */
const lamp = shape('lamp', { ...square(0, 96, 30), color: GREY }, { form: 'circle', fill: '#FF5A4A', line: ink });
const remote = shape(
  'remote',
  { x: 80, y: -345, width: 136, height: 256 },
  { fill: '#6F7B8A', line: ink, radius: 36 },
  lamp,
  btnUp,
  btnDown,
);
const disc = picture('disc', 'film-disc', { x: -90, y: -395 });

const viewers = [
  friend('cat', { animal: 'cat', wears: 'pyjamas', does: 'sit' }, { x: -265, y: -460, size: 360 }),
  friend('dog', { animal: 'dog', wears: 'stripedJumper', does: 'sit', looks: 'left' }, { x: 265, y: -460, size: 360 }),
];
/**
 * Scale 0 leaves the bubbles empty until react() pops the first opinions up.
 */
const emojis = ['cat', 'dog'].map(who => picture(`${who} reaction`, 'thumbs-up', { ...square(0, 0, 88), scale: 0 }));
const BUBBLES: Point[] = [
  { x: -295, y: -20 },
  { x: 295, y: -20 },
];
const ADVICE = { x: -10, y: -250, width: 330, height: 116 };
const ontoTray = remark('onto the tray', '放到托盘正中间！', ADVICE, 'right');
const delight = remark('delight', '主演是我们俩！', { y: -225, width: 330, height: 90 }, 'left');
const stillShut = remark('still shut', '影碟机还没打开呢！', ADVICE, 'right');

/**
 * The tray is listed before the player, which hides it when it is shut, and the disc comes late so
 * that it is dragged in front of the furniture.
 */
export default level(
  vantu_kel_level_161,
  '找个大家都爱看的节目。',
  {
    tvDisplay: screen,
    tvDisplayFrameArr: programmes,
    dvdNode: tray,
    cdNode: disc,
    emojis,
    emojiSpFrames: reactions,
    btnUp,
    btnDown,
    buttonSpUpNode: upFace,
    buttonSpDownNode: downFace,
    tvControllRemind: lamp,
    dvdSwitch: eject,
    dvdSwitchFrame: pic('eject-on'),
    tvControl: remote,
    viewers,
    stars,
    delight,
    ontoTray,
    stillShut,
  },
  clicks(vantu_kel_level_161, 'onClick'),
  livingRoom({ variant: 4, bare: true, horizon: -170 }),
  groundShadow(0, -240, 480),
  furniture,
  screen,
  node('drive', { x: -40, y: -98, scale: 1.5 }, tray),
  player,
  eject,
  ...viewers,
  ...BUBBLES.map((at, i) => saying(`opinion ${i}`, { ...at, width: 130, height: 124 }, {}, emojis[i]!)),
  remote,
  ontoTray,
  stillShut,
  delight,
  glow(disc, { width: 140, height: 140 }),
  disc,
  rightMark({ y: -365 }),
);

/**
 * The wait covers the half second in which the tray slides out, and the drop point is the middle
 * of the open tray, where the drive node stands.
 */
export const solve = [tap('eject'), wait(0.6), drag('disc', { to: [-40, -98] })];
