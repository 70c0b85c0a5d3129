/*
 * Plays a one-stage story in which a tap on a bird makes it fly over Boss Oink and drop its cream
 * on him. The class runs the chain from tap to flight, fall and splat, each step started by the
 * tween before it, and the story data below supplies the street, the nodes and the beats around
 * it. The win is decided at the tap, but winWithMark waits for the splat, while the bird is still
 * flying off.
 */
import { audio, burst, cubicIn, type Node, node, picture, point, type Sound, sound as soundOf, tween } from '#engine';
import { placeInWorld } from '#gestures';
import { hatPicture } from '#puppet';
import { beckoning, FrameAnim, guideHand, square } from '#scenery';
import { tap } from '#solving';
import { cast, hides, inTurn, shows, sound, story, together, vantu_kel_level_storytemp, wait } from '#story';
import { tallLamp } from '../sets/streetFurniture';
import { sits, taxi } from '../sets/taxi';
import { townStreet } from '../sets/townStreet';
import { bird } from './bird';

/** From Boss Oink's feet to where the cream's node stops falling. */
const LANDING = 300;
/** The top of his head, where the dollop is seen to land. */
const CROWN = 450;
/**
 * Counted from the drop, which comes 0.1 seconds after the tap; the splat therefore follows at 1.1
 * seconds.
 */
const FALL_SECONDS = 1;
/** He notices nothing until the bird is gone. */
const FLIGHT_SECONDS = 5;

/** Boss Oink has a new white suit. A bird has a cream puff. */
export class vantu_kel_level_story01_48 extends vantu_kel_level_storytemp {
  GameUI01_48_01!: Node;
  bird!: Node;
  /** The dollop of cream. */
  shit!: Node;
  splatSound!: Sound;

  /**
   * Index 2 here and 'role3' in the calls below mean the same actor, so he has to stay third in
   * the cast.
   */
  private get oink() {
    return this.storyGame.roles[2]!;
  }

  initEventGame01_48_01() {
    this.onTap(this.bird, () => this.flyOff());
  }

  private flyOff() {
    const { bird, storyGame } = this;
    const { x } = point.sub(this.oink.toWorld(), bird.toWorld());
    this.decideWin();
    bird.get(FrameAnim)!.playOnce();
    // The picture looks left. With the bird at x 10 and Boss Oink at -200, x is about -210, so the
    // bird is turned round to face the way it leaves, 1000 to the right.
    if (x < 0) bird.scaleX = -1;
    bird.stopTweens();
    // A quick hop of 0.1 seconds brings the bird above him before the cream is let go. His
    // surprised face comes at the end of the chain, after 5.1 seconds, when the splat is about 4
    // seconds old and the story has moved on.
    tween(bird)
      .by(0.1, { x, y: -100 })
      .call(() => this.dropCream())
      .by(FLIGHT_SECONDS, { x: 1000, y: 100 })
      .hide()
      .call(() => storyGame.runAnim('role3', 'anim_face_surprise1_123', '_fade0-0'));
  }

  /**
   * The landing point is turned into the coordinates of the cream's parent, because the tween
   * moves the node within that parent. The fall starts 20 below the bird's own world position.
   */
  private dropCream() {
    const { shit: cream } = this;
    const { x, y } = cream.parent!.fromWorld(this.above(this.oink, LANDING));
    cream.active = true;
    placeInWorld(cream, point.add(this.bird.toWorld(), { x: 0, y: -20 }));
    cream.stopTweens();
    // The node stops 300 above his feet, and the dollop climbs 150 inside it, so it is seen to
    // land at 450. Time and easing must match the tween below, or the two would not arrive
    // together. The child is found by its name, 'dollop'.
    tween(cream.child('dollop')!).to(FALL_SECONDS, { y: CROWN - LANDING }, cubicIn);
    tween(cream)
      .to(FALL_SECONDS, { x, y }, cubicIn)
      .hide()
      .call(() => this.splat());
  }

  /**
   * The crown is worked out from his position within his parent, because the burst is added to
   * that same parent. The cream node is hidden by now, and the creamedSuit skin takes its place.
   */
  private splat() {
    const { oink } = this;
    const crown = point.add(oink.position, { x: 0, y: CROWN });
    audio.effect(this.splatSound);
    burst(oink.parent!, 'water', crown, { amount: 14, speed: 420, startColor: '#FFFBF0', endColor: '#FFFBF0' });
    this.storyGame.setSkin('role3', 'creamedSuit');
    this.winWithMark();
  }
}

const [minnow, pokey, oink] = cast('minnow', 'pokey', 'oink');

const SPOT = { x: -200, y: -500 };
const cab = taxi({ x: 150, y: -304 });
const LAMP_HEIGHT = 510;
/**
 * The lamp's foot is its height below the bird's, at 262 - 510 = -248, so the bird sits on top and
 * moving it moves the lamp too.
 */
const lampPost = tallLamp({ x: bird.props.x, y: bird.props.y! - LAMP_HEIGHT }, LAMP_HEIGHT);
/**
 * The order runs from back to front: the passengers go between the two halves of the cab and so
 * appear to sit inside it.
 */
const street = townStreet(lampPost, cab.back, pokey.node, minnow.node, cab.front);

const cream = node(
  'cream',
  { active: false },
  picture('dollop', hatPicture('dollop'), { width: 228, height: 175, anchorY: 0.2 }),
);
/**
 * The offsets count from his spot, so the sparkles surround him once he has arrived. Their beats
 * of 0.7, 0.9 and 1.1 keep them out of step.
 */
const sparkles = node(
  'sparkles',
  { ...SPOT, active: false },
  ...[
    [-120, 290],
    [125, 250],
    [-110, 90],
  ].map(([x, y], i) => picture(`sparkle ${i}`, 'sparkles', square(x!, y!, 76), beckoning(0.3, 0.7 + i * 0.2))),
);

/**
 * The cream comes before the bird in front, so it drops out from behind the bird. Minnow and Pokey
 * are handed to the street for their seats in the cab, but stand in the cast as well so that the
 * beats can direct them.
 */
export default story(vantu_kel_level_story01_48, {
  cast: [minnow, pokey, oink],
  own: { bird, shit: cream, splatSound: soundOf('plop-1') },
  front: [sparkles, cream, bird],
  imgRight: [],
  stages: {
    '01_48_01': {
      from: 0,
      scene: street,
      there: [sits(pokey, cab, 0), sits(minnow, cab, 1), minnow.turnsTo('left')],
      before: [
        together(oink.comesFrom('left', [SPOT.x, SPOT.y]), oink.wears('whiteSuit'), oink.feels('proud')),
        shows(sparkles),
        oink.does('twirl', 0.9),
        oink.hands('hips'),
        minnow.feels('amazed'),
        oink.says(1289, 'proud'),
        minnow.feels('sly'),
      ],
      asks: '点击小鸟',
      guides: [guideHand('guide', { x: 30, y: 305 })],
      after: [
        hides(sparkles),
        minnow.feels('surprise'),
        oink.hands('wave', 'hips'),
        wait(0.7),
        minnow.feels('laugh'),
        pokey.feels('laugh'),
        wait(1),
        oink.hands('mop', 'hips'),
        // the script drops his face during this wait
        wait(1.2),
        together(
          oink.says(1290),
          inTurn(wait(0.8), oink.hands('eat', 'hips'), oink.feels('yum'), sound('munching'), minnow.feels('surprise')),
        ),
      ],
    },
  },
});

export const solve = { 1: [tap('bird')] };
