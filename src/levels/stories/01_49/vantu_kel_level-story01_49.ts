/*
 * Runs a one-stage story in which the player wipes flour off a bakery window and finds a birthday
 * display behind it. The class adds just the start of the stage to WindowCleaning, which does the
 * wiping. Display and flour are each built twice by the same functions, small in the street and
 * large in the close-up. Wiping works on the large one, and once it is won the story clears the
 * small one and plays the mishap with the sack.
 */
import { label, type Node, type NodeSpec, type Place, part, particles, picture, shape, smooth, tween } from '#engine';
import { rightMark } from '#level';
import { dot, drawn, inked, moved, oval, ownOutfit, stroke } from '#puppet';
import { coral, ink, paint, painting, square, sun, swaying, white } from '#scenery';
import { rub } from '#solving';
import { cast, hides, inTurn, moves, shows, sound, story, together, wait } from '#story';
import { Shrinks } from '../../../frame/fit/Shrinks';
import { bakery } from '../sets/bakery';
import { cake } from '../sets/cake';
import { outside } from '../sets/places';
import { shopWindow } from '../sets/shopWindow';
import { WindowCleaning } from '../sets/WindowCleaning';

const FLOUR = '#EDE4D3';
/**
 * The flour stays hidden for this long; a panel that took longer to fade in would need a larger
 * value here.
 */
const PANEL_FADE = 0.3;

/** A year later the bakery's window is as dusty as ever, this time on purpose. */
export class vantu_kel_level_story01_49 extends WindowCleaning {
  GameUI01_49_01!: Node;

  /**
   * Drawing is switched off whenever the view is reset, so the window can't be wiped during the
   * opening beats. The base method is not called, so this line is all that a reset does in this
   * class.
   */
  override resetView() {
    this.daub0.canDraw = false;
  }

  initEventGame01_49_01() {
    // the flour is see-through while the panel fades in, and would give the surprise away
    this.pane.opacity = 0;
    // The opacity jumps to 255 in one step, as a slow fade would let the display show through
    // half-clear flour. The cleaning below is set up at once and does not wait for this.
    tween(this.pane).wait(PANEL_FADE).set({ opacity: 255 });
    this.cleanWindow(FLOUR, () => this.winWithMark());
  }
}

const [minnow, bun] = cast('minnow', 'bun');
const floury = ownOutfit('floury cat', { top: 'hoodie', color: '#FFF3D0', legs: '#C9D6E2', fur: '#FFF8EC' });

/** What Bun has put in his window. */
const surprise = (name: string, place: Place): NodeSpec =>
  shape(
    name,
    { width: 460, height: 420, ...place },
    { fill: '#FFC9D4' },
    shape('cloth', { y: -180, width: 460, height: 60 }, { fill: '#8FC9B5' }),
    ...[-1, 1].map(side => picture(`balloon ${side}`, 'balloon', { ...square(side * 176, -40, 150), scaleX: -side })),
    shape('candle', { y: 5, width: 20, height: 70 }, { fill: '#5BB4E0', line: ink, lineWidth: 5, radius: 6 }),
    shape(
      'flame',
      { y: 56, width: 26, height: 38 },
      { form: 'circle', fill: sun, line: ink, lineWidth: 5 },
      swaying(10, 0.6),
    ),
    cake('cake', { y: -175, scale: 1.15 }),
    shape(
      'banner',
      { y: 130, width: 430, height: 92 },
      { fill: coral, line: ink, radius: 18 },
      label('words', '一周年快乐', { color: white }, { size: 58 }, part(Shrinks, { room: 400 })),
    ),
  );

/**
 * One large oval for the pad and four small ones for the toes, each 46 from the middle and turned
 * by up to 54 degrees to either side, which sets them in an arc.
 */
const pawPrint = [
  paint.oval(0, 0, 62, 50, white),
  ...[-54, -18, 18, 54].map(angle => paint.at(0, 0, paint.oval(0, 46, 22, 28, white), 1, angle)),
];
/** The flour on the glass, with the prints of whoever put it there. */
const flour = (name: string, place: Place) =>
  painting(name, place, [
    paint.block(0, -210, 460, 420, '#DDD2BD'),
    paint.oval(-90, 90, 250, 190, FLOUR),
    paint.oval(80, -70, 280, 230, FLOUR),
    paint.oval(-140, -130, 150, 120, FLOUR),
    paint.at(-110, 70, pawPrint, 1.1, 20),
    paint.at(110, 90, pawPrint, 1.1, -15),
    paint.at(20, -90, pawPrint, 1.1, 5),
  ]);
/** Only the middle of the pane is measured: once cake and banner can be seen, it is clean. */
const dirt = flour('dirt', { width: 352, height: 320 });
/**
 * The close-up uses the same builders as the shop front below, so a change to either drawing shows
 * in both and what the player uncovers matches the street.
 */
const { closeUp, guide, own } = shopWindow(surprise('inside', { y: 20 }), dirt);

/**
 * Squeezes the drawing of 460 by 420 to 330 by 350, which fits just inside the frame of 336 by 356
 * at the same spot.
 */
const IN_SHOP_FRONT = { x: -120, y: 180, scaleX: 330 / 460, scaleY: 350 / 420 };
/**
 * A node of its own, apart from the flour that is wiped in the close-up. Wiping leaves it as it
 * is, so the story has to hide it first thing after the win.
 */
const dust = flour('dust', IN_SHOP_FRONT);
/**
 * Display, dust and frame go in from back to front: the dust covers the display, and the frame
 * covers the edges of both.
 */
const shop = outside(
  'street',
  { floor: '#D8CAB6' },
  bakery(
    { x: 120 },
    {},
    surprise('display', IN_SHOP_FRONT),
    dust,
    shape('frame', { x: -120, y: 180, width: 336, height: 356 }, { line: ink, lineWidth: 10, radius: 12 }),
  ),
);

/**
 * The box runs from -200 to 10 with y downwards, so the sack stands on 0 and a little of the
 * picture lies below that.
 */
const sackPicture = drawn(
  "Bun's sack of flour",
  [-90, -200, 180, 210],
  () =>
    inked('M-52-150Q-40-190 0-192Q40-190 52-150Z', white, 6) +
    inked('M-58-140Q-92-40-72-8Q0 8 72-8Q92-40 58-140Z', '#E7C193', 6) +
    inked('M-66-158Q0-144 66-158L62-130Q0-116-62-130Z', '#F3D9B1', 6) +
    dot(0, -60, 42, white, 5) +
    stroke('M0-28V-84', '#D9995F', 5) +
    [-80, -64, -48].map(y => moved(0, y, oval(-10, 0, 10, 6, '#F2B632') + oval(10, 0, 10, 6, '#F2B632'))).join(''),
);
/**
 * An anchor of 0.05 is 10.5 of the height of 210, close to the 10 below the sack's base, so y is
 * about where it stands and it turns around its foot.
 */
const sack = picture('sack', sackPicture, { x: 135, y: -440, width: 180, height: 210, anchorY: 0.05 });
/**
 * Placed by hand above Minnow, who stands at x -235, and started by the story once the sack has
 * tipped over. A spread of 180 sends the puffs to every side, and the clear end colour lets them
 * fade.
 */
const cloud = particles(
  'cloud of flour',
  'smoke',
  { x: -215, y: -130, active: false },
  { amount: 34, size: 110, endSize: 190, speed: 230, spread: 180, startColor: white, endColor: '#FFFFFF00' },
);
const confetti = particles('confetti', 'confetti', { y: -250, active: false });

/**
 * The sack is one node through the whole story, and each move starts where the last one ended:
 * aside to x 235, back to 60, up over Minnow, then down to -40. Its angles of 70, 140 and 270 keep
 * rising so that it tumbles one way, and scaleX 0.6 leaves it looking emptied. The cloud comes
 * before the floury outfit, so the puffs are already in the air when Minnow changes.
 */
export default story(vantu_kel_level_story01_49, {
  cast: [minnow, bun],
  own,
  imgRight: [rightMark({ x: 190, y: -170 })],
  props: [sack],
  front: [cloud, confetti],
  stages: {
    '01_49_01': {
      from: 0,
      scene: shop,
      there: [bun.at(240, -470, { feels: 'whistle' })],
      before: [
        minnow.comesFrom('left', [-235, -470]),
        minnow.feels('surprise'),
        wait(0.4),
        minnow.hands('hips'),
        // he pushes the evidence out of sight
        together(minnow.says(1291, 'cross'), inTurn(wait(0.8), moves(sack, { x: 235 }, 1.2, smooth))),
      ],
      asks: '滑动擦除',
      panel: closeUp,
      guides: [guide],
      after: [
        hides(dust),
        shows(confetti),
        sound('clap'),
        minnow.hands('cheeks'),
        minnow.feels('love'),
        bun.does('cheer'),
        together(bun.says(1292), moves(sack, { x: 60, y: -470 }, 0.4, smooth)),
        // in his joy he throws the sack as if it were confetti
        bun.does('throw'),
        sound('cakeFlies'),
        moves(sack, { x: -60, y: 130, angle: 70 }, 0.25),
        moves(sack, { x: -130, y: 170, angle: 140 }, 0.12),
        shows(cloud),
        wait(0.25),
        minnow.wears(floury),
        minnow.does('sneeze'),
        bun.does('tremble'),
        moves(sack, { x: -40, y: -420, angle: 270, scaleX: 0.6 }, 0.4),
        wait(0.5),
        minnow.does('laugh'),
        bun.does('laugh'),
        wait(0.7),
      ],
    },
  },
});

export const solve = { 1: [rub('daub0', { with: 'item0', tip: [0, 124] })] };
