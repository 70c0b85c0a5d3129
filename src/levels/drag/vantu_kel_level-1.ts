/*
 * Has the player drag the word "meet" into the gap of a sentence. A pointing hand loops from the
 * word to the gap until the word is first taken. Each release checks where the word lies, and a
 * hit swaps the dragged button for the printed word and reports the win.
 */
import { audio, Button, call, label, type Node, node, part, picture, shape, type Touch, tween } from '../../engine';
import { livingRoom } from '../../play/backdrops';
import { ClassicLevel, level } from '../../play/classic';
import { ink, sun, white } from '../../play/look';
import { drag } from '../../play/moves';

/** One word has fallen out of the sentence: drag it back into the gap. */
export class vantu_kel_level_1 extends ClassicLevel {
  /** The word as it is printed in the gap. */
  imgMeet!: Node;
  btnMeet!: Node;
  guideHand!: Node;
  imgFrame!: Node;

  onEnable() {
    this.imgRight!.active = false;
  }

  start() {
    const word = this.btnMeet;
    word.on('start', this.take, this);
    word.on('move', touch => word.moveBy(touch.delta), this);
    word.on('end', this.drop, this);
    this.guide();
  }

  /** The click itself does nothing; the word is there to be dragged. */
  onBtnMeetClick() {}

  /**
   * The hand travels from 100 right of the word to 100 right of the gap's centre, at first from
   * (100, -250) to (70, 55). Each round opens with a moveBy of the remaining difference, which
   * puts the hand back beside the word.
   */
  private guide() {
    const hand = this.guideHand;
    const target = { x: this.imgFrame.x + 100, y: this.imgFrame.y };
    hand.active = true;
    hand.stopTweens();
    tween(hand).forever(round =>
      round
        .call(() => hand.moveBy({ x: this.btnMeet.x + 100 - hand.x, y: this.btnMeet.y - hand.y }))
        .to(1, target)
        .wait(1),
    );
  }

  /**
   * The guiding loop has no end of its own, so it is stopped here. Nothing starts it again after a
   * missed drop.
   */
  private take(_touch: Touch) {
    audio.effect(this.buttonSound);
    this.guideHand.stopTweens();
    this.guideHand.active = false;
  }

  private drop() {
    // The word's own position decides, and the limits themselves lie outside: (0, 50) is a hit, x
    // = 60 is not. After a miss the word stays where it was let go and can be taken up from there.
    const { x, y } = this.btnMeet;
    if (x <= -117 || x >= 60 || y <= 21 || y >= 90) return;
    this.imgMeet.active = true;
    this.btnMeet.active = false;
    this.gameRight();
  }
}

const words = { size: 60 };
const meet = label('imgMeet', 'meet', { x: -30, y: 55, active: false }, words);
const gap = shape('imgFrame', { x: -30, y: 55, width: 180, height: 84 }, { fill: '#FFF1C9', line: ink, radius: 20 });
const button = shape(
  'btnMeet',
  { y: -250, width: 200, height: 100 },
  { fill: sun, line: ink, radius: 50 },
  part(Button, { calls: [call(vantu_kel_level_1, 'onBtnMeetClick')] }),
  label('word', 'meet', {}, words),
);
const hand = picture('guideHand', 'backhand-index-pointing-up', { width: 110, height: 110, active: false });

export default level(
  vantu_kel_level_1,
  '把句子补完整。',
  { imgMeet: meet, btnMeet: button, guideHand: hand, imgFrame: gap },
  livingRoom(),
  picture('cat', 'cat-face', { x: -40, y: 270, width: 230, height: 230 }),
  picture('wave', 'waving-hand', { x: 120, y: 250, width: 110, height: 110 }),
  shape('bubble', { y: 55, width: 660, height: 160 }, { fill: white, line: ink, radius: 50 }),
  node(
    'sentence',
    {},
    label('before', 'Nice to', { x: -225, y: 55 }, words),
    label('after', 'you.', { x: 135, y: 55 }, words),
  ),
  gap,
  meet,
  button,
  hand,
);

export const solve = [drag('btnMeet', { to: [0, 50] })];
