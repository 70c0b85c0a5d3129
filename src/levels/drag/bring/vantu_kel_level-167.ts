/*
 * The dream cloud has to be let go near the panda's mouth, while the bowl on the counter is only a
 * lure. The drag set up in start() asks its fits test, which leads either to swallow() or to
 * onTouchEnd(). Both judge by distance between nodes, so REACH and the places given in the scene
 * belong together. The table passed to level() ties the nodes built below to the fields of the
 * class.
 */
import { audio, burst, type Node, needs, node, picture, type Sound, sound, type Touch, tween } from '#engine';
import { clicks, distanceBetween, draggable } from '#gestures';
import { level, rightMark, vantu_kel_level_base } from '#level';
import { Friend, friend } from '#puppet';
import { breathing, coral, counter, kitchen, paint, painting, shadowed, square, swaying, white } from '#scenery';
import { drag } from '#solving';

/** Nearer than this, the dream has reached the bowl or the mouth. */
const REACH = 120;

/** The bowl stays empty, but the panda can eat the dream itself. */
export class vantu_kel_level_167 extends vantu_kel_level_base {
  dream!: Node;
  /** The little bubbles between the panda and the dream. */
  trail!: Node;
  /** The bowl, a decoy. */
  wan!: Node;
  face = needs(Friend);
  mouth!: Node;
  /** The burp. */
  dage!: Sound;

  override start() {
    // Measured afresh at each call, so it follows the moving dream. Mouth and bowl lie about 401
    // apart, more than twice REACH, so the dream is never near both.
    const reaches = (place: Node) => distanceBetween(this.dream, place) < REACH;
    draggable(this, this.dream, {
      early: true,
      home: 0,
      start: touch => {
        touch.stop();
        // The bubbles stand at a fixed place and would point at nothing while the dream is
        // carried. A miss brings them back, a hit leaves them hidden.
        this.trail.active = false;
        this.face.feel('amazed');
      },
      // A dream at (-100, 50) is about 67 from the mouth and fits; one at (160, -200) is 50 from
      // the bowl and counts as a miss.
      fits: () => !reaches(this.wan) && reaches(this.mouth),
      hit: () => this.swallow(),
      miss: touch => this.onTouchEnd(touch),
    });
  }

  onTouchEnd(touch: Touch) {
    this.trail.active = true;
    this.face.feel('sad').refuse('cry');
    // Only a drop at the bowl earns the spoken reason; anywhere else `why` stays undefined.
    const isInBowl = distanceBetween(this.dream, this.wan) < REACH;
    this.showWrong(touch, { why: isInBowl ? '何必多洗一个碗？' : undefined });
  }

  private swallow() {
    this.gameRight(1.5);
    // The dream shrinks into the mouth for 0.5 s, the burp follows 0.3 s later and the contented
    // face 0.9 s after that, 1.7 s in all.
    tween(this.dream)
      .to(0.5, { ...this.mouth.position, scale: 0 })
      .call(() => this.face.feel('chew'))
      .wait(0.3)
      .call(() => {
        audio.effect(this.dage);
        burst(this.node, 'dust', this.mouth.position);
        tween(this.face.node).times(0.2, { scaleX: 1.3 }).times(0.15, { scaleX: 0.93 });
      })
      .wait(0.9)
      .call(() => this.face.feel('yum'));
  }
}

const panda = friend(
  'panda',
  { animal: 'panda', wears: 'tshirt', color: coral, feels: 'sad', hands: 'chopsticks' },
  { x: -150, y: -440, size: 700 },
  clicks(vantu_kel_level_167, 'onClickSound'),
);
/**
 * An invisible marker over the panda's face. It does not follow the panda, so a change of the
 * panda's place or size means moving this too.
 */
const mouth = node('mouth', { x: -150, y: 5 });
const trail = painting('trail', {}, paint.outlined(paint.disc(20, 105, 26, white), paint.disc(62, 140, 42, white)));
const dream = node(
  'dream',
  { x: 175, y: 290, width: 350, height: 250 },
  picture('cloud', 'noodle-cloud', {}, breathing()),
  picture('noodles', 'steaming-bowl', square(0, 8, 180), swaying(5)),
);
const bowl = picture('bowl', 'bare-bowl', { x: 160, y: -250, width: 300, height: 173 });

export default level(
  vantu_kel_level_167,
  '饿扁了，吃点什么好？',
  { dream, trail, wan: bowl, face: panda, mouth, dage: sound('burp') },
  kitchen({ variant: 5, bare: true, tone: 'mint' }),
  panda,
  counter({ y: -240, depth: 200 }),
  ...shadowed(bowl),
  mouth,
  trail,
  dream,
  rightMark({ x: 190, y: 260 }),
);

export const solve = [drag('dream', { to: 'mouth' })];
export const wrong = [drag('dream', { to: 'bowl' })];
