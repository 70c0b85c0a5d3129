/*
 * Runs a wiping game in which three muddy players must be rubbed clean to show which shirt each
 * one wears. The stage freezes them, lifts their mud into a front layer and starts one wipe per
 * shirt, all reporting to the same counter. When the last shirt is done the players move again and
 * the stage is won, after which the closing scene plays. The order of the mud layers must follow
 * the cast, because roles are found by position.
 */
import { bounceOut, type Node, needsAll, node, Skeleton, smooth } from '#engine';
import { placeInWorld } from '#gestures';
import { guideHand } from '#scenery';
import { field, rub } from '#solving';
import { cast, inTurn, moves, sound, story, together, vantu_kel_level_storytemp, wait } from '#story';
import { Daub } from '#wipe';
import { ball, FEET, GOAL, MUD_SCALE, mudOn, pitch, spatter } from './pitch';

/** More than this share of each shirt must be wiped. */
const CLEAN = 0.55;

/** Under the mud, Fibs turns out to play for the other side. */
export class vantu_kel_level_story01_45 extends vantu_kel_level_storytemp {
  GameUI01_45_01!: Node;
  /** The mud on roles 3, 4 and 5. */
  g1_daubs = needsAll(Daub);
  /**
   * Holds the mud during the game, above the spots and below the ball.
   */
  shelerLayer!: Node;
  guide!: Node;

  /**
   * Counts finished shirts in a local variable, so every start begins at zero. With three shirts
   * the first two calls of done play a star sound, and the third sets the players going and wins.
   */
  initEventGame01_45_01() {
    const { storyGame, g1_daubs, guide } = this;
    let clean = 0;
    const done = () => {
      if (++clean < g1_daubs.length) return storyGame.playStarSound();
      this.setPlayersSpeed(1);
      this.winWithMark();
    };
    guide.active = true;
    // The mud hangs in a layer of its own and does not follow the players' bodies, so their
    // animation is stopped to keep the shirts under it.
    this.setPlayersSpeed(0);
    for (const [k, mud] of g1_daubs.entries()) {
      // The world position is read before the change of parent, since the same local position
      // could mean another place in the new layer. Placing it in the world afterwards keeps the
      // mud on its shirt.
      const at = mud.node.toWorld();
      this.shelerLayer.addChild(mud.node);
      placeInWorld(mud.node, at);
      // Scale and visibility are written outright, so the result does not depend on how an earlier
      // round left the mud.
      Object.assign(mud.node, MUD_SCALE, { active: true });
      // Mud 0 belongs to role3, mud 1 to role4 and mud 2 to role5. Only the first gets the other
      // skin, so roles 4 and 5 turn out to match.
      storyGame.setSkin(`role${k + 3}`, k === 0 ? 'a_tuo' : 'neiyi');
      this.wipe(mud, CLEAN, done, { guide });
    }
  }

  /**
   * Skips roles 1 and 2, who have no mud and keep moving. Each of the others must have a Skeleton.
   */
  private setPlayersSpeed(speed: number) {
    for (const player of this.storyGame.roles.slice(2)) player.get(Skeleton)!.speed = speed;
  }
}

const [minnow, pokey, bun, fibs, radish] = cast('minnow', 'pokey', 'bun', 'fibs', 'radish');

const APART = 240;
/**
 * Same order and spacing as bun, fibs and radish in the cast; initEventGame01_45_01 relies on it
 * for role numbers.
 */
const muds = [mudOn('bun', -APART), mudOn('fibs', 0), mudOn('radish', APART)];
const spots = spatter([-APART, 0, APART]);
const shelerLayer = node('being wiped', {});
const guide = guideHand('guide', { x: -300, y: -200 }, [130, -70]);
/**
 * Both x and angle are end values, so rolls(-190, 160) goes left with a turn and rolls(-60, 0)
 * brings the ball back to where it began.
 */
const rolls = (x: number, angle: number) => moves(ball, { x, angle }, 0.5, smooth);

export default story(vantu_kel_level_story01_45, {
  cast: [minnow, pokey, bun, fibs, radish],
  front: [...muds, spots, shelerLayer, ball],
  own: { g1_daubs: muds, shelerLayer, guide },
  stages: {
    '01_45_01': {
      from: 0,
      scene: pitch,
      there: [
        minnow.at(-135, 25, { skin: 'referee', size: 0.46, feels: 'think' }),
        pokey.at(310, 115, { skin: 'redKit', size: 0.42, does: 'run' }),
        bun.at(-APART, FEET, { skin: 'a_tuo' }),
        fibs.at(0, FEET, { skin: 'neiyi', looks: 'left', feels: 'happy' }),
        radish.at(APART, FEET, { skin: 'neiyi' }),
      ],
      before: [
        sound('crowd'),
        together(
          minnow.says(1277, 'think'),
          inTurn(pokey.moves({ x: 285 }, 3), pokey.does('stand'), pokey.feels('sweat')),
          inTurn(
            wait(0.5),
            sound('bonk'),
            rolls(-190, 160),
            wait(0.4),
            bun.feels('happy'),
            radish.feels('cross'),
            wait(0.6),
            rolls(-60, 0),
          ),
        ),
      ],
      asks: '擦除衣服',
      guides: [guide],
      after: [
        moves(spots, { opacity: 0 }, 0.2),
        sound('bonk'),
        rolls(-190, 160),
        sound('cakeFlies'),
        bun.does('laugh'),
        moves(ball, { x: GOAL.x, y: GOAL.y + 70, scale: 0.5, angle: -400 }, 0.5),
        sound('clap'),
        together(minnow.hands('point', 'stand'), radish.does('stomp'), radish.feels('angry'), fibs.hands('cheeks')),
        pokey.does('run'),
        together(
          fibs.says(1278, 'afraid', { below: true }),
          moves(ball, { y: GOAL.y }, 0.5, bounceOut),
          pokey.moves({ x: 260 }, 3),
        ),
      ],
    },
  },
});

/**
 * Rubs each mud layer until its own finish flag is set; k is the place in g1_daubs, which is this
 * same list.
 */
export const solve = { 1: muds.map(({ name }, k) => rub(name, { until: field(`g1_daubs.${k}.isFinish`) })) };
