/*
 * Runs a single-stage story in which the player drags Minnow to a waiting taxi. The script brings
 * her, her luggage and the cab on stage, the class handles the drag, and after the win the script
 * loads the luggage and drives off. Dropping her near eposNode wins; a drop elsewhere puts her
 * back to standing and shows the guide hand again.
 */
import { type Node, node, particles, picture, point, quintOut, shape, smooth } from '#engine';
import { placeInWorld } from '#gestures';
import { guideHand, ink, square } from '#scenery';
import { drag } from '#solving';
import { cast, moves, shows, sound, story, together, vantu_kel_level_storytemp, wait } from '#story';
import { drives, sits, taxi } from '../sets/taxi';
import { townStreet } from '../sets/townStreet';

/** Minnow moves out. The fastest taxi in town comes at once, and then there is its driver. */
export class vantu_kel_level_story01_02 extends vantu_kel_level_storytemp {
  GameUI01_02_01!: Node;
  eposNode!: Node;
  imgGuide!: Node;
  luggage!: Node;

  override resetView() {
    this.GameUI01_02_01.active = this.imgGuide.active = false;
  }

  initEventGame01_02_01() {
    const { storyGame, eposNode, imgGuide, luggage } = this;
    // The roles come in the order of the cast list, so Minnow is first and also answers to
    // 'role1'.
    const [minnow, pokey] = storyGame.roles as [Node, Node];

    // Keeps pose and guide in step: she runs and the hand is hidden while she is held, and a
    // missed drop reverses both.
    const setCarried = (yes: boolean) => {
      imgGuide.active = !yes;
      storyGame.runAnim('role1', `anim_action_${yes ? 'run' : 'stand'}_101`, 'anim_face_happy_101');
    };
    this.remark(pokey, 1305);
    this.carry(luggage, () => storyGame.say(1306, pokey));
    this.bring(minnow, {
      x: [-100, 500],
      y: [-414, -135],
      start: () => setCarried(true),
      missed: () => setCarried(false),
      // Measured from a point 100 above her origin. She waits at x -100 and the target is at x
      // 150; moved by 80 she is still 170 short sideways, and the difference in height is added to
      // that.
      isThere: () => point.distance(this.above(minnow, 100), eposNode.toWorld()) < 200,
      arrived: () => {
        minnow.zIndex = 1;
        // Placing her overwrites her position, so the 230 downwards has to come afterwards. It
        // sets her origin, at her feet, below the middle of the cab.
        placeInWorld(minnow, eposNode.toWorld());
        minnow.y -= 230;
        this.winStage();
      },
    });
  }
}

const [minnow, pokey] = cast('minnow', 'pokey');

const cab = taxi({ x: 150, y: -304 });
/** Pokey sits in front of Minnow's tail. */
const street = townStreet(cab.back, minnow.node, pokey.node, cab.front);

const dust = particles('dust', 'dust', { x: 10, y: -300, active: false }, { direction: 160, spread: 40 });
/**
 * With anchorY 0 the origin is at the bottom edge, so the case, pillow and cactus are stacked by
 * height above the ground, and the tilt and shrink during loading work from there.
 */
const luggage = node(
  'luggage',
  { x: -285, y: -400, width: 150, height: 360, anchorY: 0 },
  picture('case', 'luggage', square(0, 100, 220)),
  shape('pillow', { y: 210, width: 150, height: 56, angle: 4 }, { fill: '#CFE6FA', line: ink, radius: 26 }),
  picture('cactus', 'cactus', square(4, 290, 130)),
);
const snail = picture('snail', 'snail', { ...square(-430, -400, 170), scaleX: -1, active: false });
/** In the middle of the taxi, so that she gets in wherever she is put down on it. */
const eposNode = node('eposNode', { x: 150, y: -170 });
const imgGuide = guideHand('imgGuide', { x: -110, y: -230 }, [230, 70]);

/**
 * The luggage is sent to x -695 before the scene opens and slides back to -285 in the same second
 * in which Minnow walks in. On departure the cab and the luggage both advance by 30, so the load
 * stays on the roof, while the snail covers 700 in the same 3.2 seconds and overtakes them.
 */
export default story(vantu_kel_level_story01_02, {
  cast: [minnow, pokey],
  props: [eposNode],
  front: [dust, luggage, snail],
  own: { eposNode, imgGuide, luggage },
  imgRight: [],
  stages: {
    '01_02_01': {
      from: 0,
      scene: street,
      there: [
        sits(pokey, cab, 0, -1000),
        drives(cab, [pokey], -1000, 0),
        minnow.moves({ zIndex: 1 }, 0),
        moves(luggage, { x: -695 }),
      ],
      before: [
        together(minnow.comesFrom('left', -100, 1), moves(luggage, { x: -285 }, 1)),
        drives(cab, [pokey], 0, 0.45, quintOut),
        together(shows(dust), sound('carDoorOpens'), minnow.feels('surprise'), pokey.says(1016)),
        minnow.says(1017, 'happy'),
      ],
      aside: pokey.says(1018),
      asks: '帮她上车',
      guides: [imgGuide],
      after: [
        minnow.moves({ zIndex: 0 }, 0),
        sits(minnow, cab, 1),
        minnow.turnsTo('left'),
        sound('carDoorShuts'),
        moves(luggage, { x: -40, y: 330, angle: -90 }, 0.25, smooth),
        moves(luggage, { x: 20, y: 128, angle: 0, scale: 0.5 }, 0.25, smooth),
        wait(0.3),
        shows(snail),
        minnow.says(1019, 'surprise', { below: true }),
        together(
          moves(snail, { x: 270 }, 3.2),
          drives(cab, [pokey, minnow], 30, 3.2),
          moves(luggage, { x: 50 }, 3.2, smooth),
        ),
        together(pokey.says(1020, 'happy', { below: true }), moves(snail, { x: 620 }, 1.6)),
      ],
    },
  },
});

export const solve = { 1: [drag('role1', { to: 'eposNode' })] };
/** Not far enough. */
export const wrong = { 1: [drag('role1', { by: [80, 0] })] };
