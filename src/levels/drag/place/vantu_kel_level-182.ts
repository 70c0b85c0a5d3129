/*
 * Runs a puzzle in which a fallen word has to be dragged back into a speech bubble to switch on a
 * lamp. If the player does nothing for two seconds, a finger shows the move, and the first drag
 * puts an end to it. A hit slides the word into the gap and swaps it for plain text in the
 * sentence, then the lamp plays its waking animation. The win is reported when that animation
 * ends, and the lamp goes on in a lit loop.
 */
import {
  always,
  audio,
  hide,
  keys,
  label,
  type Node,
  needs,
  node,
  once,
  pic,
  picture,
  type Schedule,
  Skeletal,
  Skeleton,
  shape,
  show,
  skeletal,
  tween,
  wobble,
} from '#engine';
import { draggable, listen } from '#gestures';
import { ClassicLevel, level, rightMark } from '#level';
import { Friend, friend } from '#puppet';
import {
  bedroom,
  blue,
  bubbleTail,
  counter,
  FINGERTIP,
  glow,
  ink,
  paint,
  painting,
  sky,
  sun,
  veil,
  white,
} from '#scenery';
import { drag, type Exceptions } from '#solving';

/**
 * The fallen word lies straight below its gap, about 127.5 lower, so the guiding finger moves up
 * and down only.
 */
const FALLEN = { x: -125.5, y: -293.55 };
const GAP = { x: -125.5, y: -166.024 };
const SECONDS_UNTIL_GUIDE = 2;

/** The lamp is voice controlled, but half of the command has dropped out of the speech bubble. */
export class vantu_kel_level_182 extends ClassicLevel {
  moveNode!: Node;
  meBottomNode!: Node;
  /** The word as a part of the sentence. */
  spokenWord!: Node;
  lampArmature = needs(Skeleton);
  fingerNode!: Node;
  darkness!: Node;
  reader = needs(Friend);
  protected override winTimes = { start: 1.2, before: 0.2, after: 1, front: false };
  /**
   * Kept so that a drag within the first two seconds can still call the guide off.
   */
  private guide!: Schedule;

  override onLoad() {
    this.guide = this.after(SECONDS_UNTIL_GUIDE, () => this.showGuide());
    listen(this, this.moveNode, { lift: () => audio.effect(this.buttonSound) });
    draggable(this, this.moveNode, {
      target: this.meBottomNode,
      oneFinger: true,
      home: false,
      // Covers both cases: cancelling stops a guide that has yet to appear, and switching off the
      // finger hides one already in view.
      move: () => {
        this.cancel(this.guide);
        this.fingerNode.active = false;
      },
      miss: () => this.clickHandle(),
      hit: () => this.completeSentence(),
    });
  }

  clickHandle() {
    audio.effect(this.clickSound);
  }

  /**
   * One round takes 1.8 seconds: the finger presses, carries up to the gap, lets go and returns.
   */
  private showGuide() {
    tween(this.fingerNode)
      .show()
      .forever(push => push.to(0.2, { scale: 0.9 }).to(0.7, GAP).to(0.2, { scale: 1 }).to(0.7, FALLEN));
  }

  /**
   * Decides the win at once, but leaves the lamp until the word has slid home. The slide can use
   * the gap's position directly because both are direct children of the level.
   */
  private completeSentence() {
    this.clickHandle();
    this.decideWin();
    tween(this.moveNode)
      .to(0.3, { ...this.meBottomNode.position, angle: 0 })
      .hide()
      .call(() => this.wakeLamp());
  }

  private wakeLamp() {
    const lamp = this.lampArmature;
    // Gap and loose word give way to a label with the same letters, size and place, so the word
    // seems to become part of the sentence.
    this.meBottomNode.active = false;
    this.spokenWord.active = true;
    this.reader.feel('amazed');
    // The dark is gone after 0.9 seconds, just before the waking animation of 1 second ends.
    tween(this.darkness).wait(0.5).to(0.4, { opacity: 0 });
    // Set before the animation starts, and cleared first when it fires, so that the looping
    // animation played next cannot report the win again.
    lamp.onEnd = () => {
      lamp.onEnd = null;
      lamp.play('c');
      this.reader.feel('happy').act('nod');
      this.gameRight();
    };
    lamp.play('b');
  }
}

const { arc, bothSides, curve, disc, dome, line, outlined, polygon } = paint;
/**
 * The animations address the parts by their names, so a renamed node needs the same change in the
 * tracks. Waking turns the head to 46 degrees while the light flickers, and the lit loop starts
 * and ends at 46, so neither the change nor the repeat shows a jump.
 */
const lamp = new Skeletal(
  [
    painting('stand', {}, [
      line(ink, 26, 0, 20, -60, 160, 30, 300),
      line('#D5DBE3', 14, 0, 20, -60, 160, 30, 300),
      outlined(disc(-60, 160, 38, sun), dome(0, 0, 170, 46, '#FF7F6B')),
    ]),
    node(
      'head',
      { x: 30, y: 305 },
      painting('light', { active: false }, [
        polygon('#FFE45C66', -96, -125, 96, -125, 150, -330, -150, -330),
        dome(0, -330, 300, -80, '#FFE45C66'),
      ]),
      picture('shade', 'lamp-shade', { y: -72 }),
      painting('asleep', { y: -72 }, bothSides(curve(ink, 6, arc(38, 6, 16, 12, 190, 350)))),
      painting('awake', { y: -72, active: false }, [
        bothSides([outlined(disc(36, 12, 40, white)), disc(34, 10, 18, ink)]),
        curve(ink, 6, arc(0, -16, 18, 14, 200, 340)),
      ]),
    ),
  ],
  {
    a: always(3, wobble('head', 2)),
    b: once(
      1,
      hide('asleep'),
      show('awake'),
      keys('head', { angle: [0, -12, 56, 46] }),
      keys('light', { active: [false, false, true, false, true, true] }),
    ),
    c: always(2, hide('asleep'), show('awake', 'light'), keys('head', { angle: [46, 50, 46] })),
  },
);
const lampArmature = skeletal('lamp', lamp, { x: -225, y: -55, scale: 1.2 }, { animation: 'a' });
const reader = friend(
  'reader',
  { animal: 'koala', wears: 'sleeper', holds: pic('open-book'), feels: 'think', looks: 'left' },
  { x: 190, y: -230, size: 560 },
);
/**
 * Listed after the reader and the lamp but before the bubble, so it darkens the room and leaves
 * the sentence bright.
 */
const darkness = veil('darkness', '#141C6B', 135);

const WORD = { width: 250, height: 96 };
/**
 * Makes the letters for both the loose word and the spoken one, which must look alike for the
 * swap.
 */
const word = (name: string, place = {}) => label(name, '打开', place, { size: 56 });
/**
 * The bubble is 590 wide and its own text sits at x 140, which leaves the left side free for the
 * gap, from about -250 to 0.
 */
const bubble = node(
  'command',
  { y: GAP.y },
  shape('bubble', { width: 590, height: 136 }, { fill: white, line: ink, radius: 50 }),
  bubbleTail('tail', { x: 170, y: 68, scaleY: -1.6 }, 20),
  label('rest', '台灯', { x: 140 }, { size: 56 }),
);
const meBottomNode = shape('gap', { ...GAP, ...WORD }, { fill: '#E8F5FC', line: sky, radius: 26 });
const spokenWord = word('spoken word', { ...GAP, color: blue, active: false });
const moveNode = shape(
  'word',
  { ...FALLEN, ...WORD, angle: -4 },
  { fill: sun, line: ink, radius: 26 },
  word('letters'),
);
const fingerNode = picture('finger', 'hand', {
  ...FALLEN,
  width: 115,
  height: 130,
  ...FINGERTIP,
  active: false,
});

export default level(
  vantu_kel_level_182,
  '说完这句话，灯就亮。',
  { moveNode, meBottomNode, spokenWord, lampArmature, fingerNode, darkness, reader },
  bedroom({ variant: 2, tone: 'lilac', bare: true, horizon: 0 }),
  reader,
  counter({ y: -20, depth: 390 }),
  lampArmature,
  darkness,
  bubble,
  meBottomNode,
  spokenWord,
  glow(moveNode),
  moveNode,
  fingerNode,
  rightMark({ x: 150, y: -335 }),
);

/**
 * Leaving the tilt aside, the word's top edge is at about y -245.5 and the gap's bottom edge at
 * -214, so a drag of some 32 already makes them touch.
 */
export const exceptions: Exceptions = { shortDragWins: 'The word lies right under its gap and may touch it anywhere.' };
export const solve = [drag('word', { to: 'gap' })];
