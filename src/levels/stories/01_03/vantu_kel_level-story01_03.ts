/*
 * Lets the player wipe a bakery window clean until the baker behind it can be seen, then plays how
 * Minnow meets him and runs past him to the bread. The wiping itself is inherited from
 * WindowCleaning; this class resets the stage, changes the baker's face and reports the win. The
 * rest builds two views of the shop, the street front for the script and a close-up of the window
 * for the play.
 */
import { label, type Node, node, type Picture, part, particles, pic, picture, pop, shape, tween } from '#engine';
import { rightMark } from '#level';
import { hatPicture, headPicture, cast as looks } from '#puppet';
import { ink, oneLine, square, white } from '#scenery';
import { rub } from '#solving';
import { cast, hides, inTurn, moves, shows, sound, story, together, wait } from '#story';
import { Shrinks } from '../../../frame/fit/Shrinks';
import { bakery } from '../sets/bakery';
import { board, outside } from '../sets/places';
import { shopWindow } from '../sets/shopWindow';
import { WindowCleaning } from '../sets/WindowCleaning';

/** The best smell in town comes from behind its dirtiest window. */
export class vantu_kel_level_story01_03 extends WindowCleaning {
  GameUI01_03_01!: Node;
  /** Bun's face once he can see who is cleaning. */
  delight!: Node;
  /**
   * Where item0 stood on load. Wiping moves it, so resetView needs this to put it back.
   */
  private item0OriginPos = { x: 0, y: 0 };

  override onLoad() {
    super.onLoad();
    this.item0OriginPos = this.item0.position;
  }

  /**
   * Resets first, so that the inherited entry starts from a dirty pane, an item0 in its place and
   * a hidden panel.
   */
  override onEnterGame(stage: string) {
    this.resetView();
    super.onEnterGame(stage);
  }

  override resetView() {
    Object.assign(this.item0, { opacity: 255, position: this.item0OriginPos });
    // Makes the dirt opaque again for a replay, while drawing stays off until the stage is played.
    this.daub0.displayNode.opacity = 255;
    this.daub0.canDraw = this.GameUI01_03_01.active = this.delight.active = false;
  }

  protected override showPanel(panel: Node) {
    this.growPanel(panel);
  }

  /** Bun sees as little as she does. */
  protected override pointOutSqueegee() {
    // Keeps the inherited hint and adds a remark that comes from the pane itself, since Bun cannot
    // be seen yet.
    super.pointOutSqueegee();
    this.storyGame.say(1312, this.pane);
  }

  initEventGame01_03_01() {
    // The callback runs once the pane counts as clean. The happy face appears at once, item0 fades
    // for 0.3 seconds, and the win follows that fade; resetView later undoes the fade.
    this.cleanWindow('#DDCFB4', () => {
      this.delight.active = true;
      tween(this.item0)
        .to(0.3, { opacity: 0 })
        .call(() => this.winStage({ markAfter: 0, resumeAfter: 1, panel: 'shrinks' }));
    });
  }
}

const [minnow, bun] = cast('minnow', 'bun');

// ---- in front of the shop

const dust = shape('dust', { x: -120, y: 180, width: 330, height: 350 }, { fill: '#CDBD9F', line: ink, radius: 18 });
const doorway = shape('doorway', { x: 190, y: 197, width: 190, height: 400 }, { fill: '#FFF1C9', line: ink });
/** Minnow's head in the shop window, already tasting. */
const taster = picture('taster', headPicture(looks.minnow.head, 'love'), {
  ...square(-120, 110, 250),
  scale: 0,
});
/**
 * Starts switched off. The script shows it after Minnow's head has popped up in the window and
 * slides it to her mouth.
 */
const snack = picture('snack', 'croissant', { ...square(-40, 30, 120), active: false });
const smell = particles('smell', 'hearts', { x: -240, y: 700 }, { endless: true, amount: 5, lasts: 3, speed: 90 });
const shop = outside(
  'street',
  { floor: '#D8CAB6' },
  bakery(
    {},
    {},
    board('chimney', { x: -240, y: 630, width: 74, height: 100 }, '#D9826B'),
    smell,
    taster,
    snack,
    dust,
    doorway,
  ),
);

// ---- close to its window

const bread = (icon: Picture, x: number, y: number, size = 120) => picture(icon.name, icon, square(x, y, size));
const delight = picture('delight', headPicture(looks.bun.head, 'love'), { ...square(0, 2, 250), active: false });
/**
 * The plain and the delighted face share one centre and size, so switching delight on covers the
 * other without a jump. The hat comes after both and therefore fits either face.
 */
const inside = shape(
  'inside',
  { y: 20, width: 460, height: 420 },
  { fill: '#FFF1C9' },
  shape('shelf', { y: -118, width: 460, height: 14 }, { fill: '#D9995F' }),
  picture('baker', headPicture(looks.bun.head), square(0, 2, 250)),
  delight,
  picture('his hat', hatPicture('chef'), { y: 82, width: 214, height: 165, anchorY: 0.2 }),
  bread(pic('croissant'), -168, 100),
  bread(pic('pretzel'), 170, 110, 100),
  bread(pic('baguette-bread'), -165, -52),
  bread(pic('bread'), 168, -54),
  shape(
    'notice',
    { y: -140, width: 410, height: 104 },
    { fill: white, line: ink, radius: 12 },
    oneLine('招聘：鉴渣专家', 360, 50),
  ),
);
/**
 * Returns 37 points for 36 equal steps, so both end angles are included and a turn from 0 to 360
 * closes on itself. For the smile, arc(0, -40, 60, 200, 340), the middle point i = 18 is at 270
 * degrees, which gives 0, -100: the lowest point of the curve.
 */
const arc = (x: number, y: number, radius: number, from: number, to: number) =>
  Array.from({ length: 37 }, (_, i) => {
    const turn = ((from + ((to - from) * i) / 36) * Math.PI) / 180;
    return { x: x + radius * Math.cos(turn), y: y + radius * Math.sin(turn) };
  });
const finger = (name: string, points: { x: number; y: number }[]) =>
  shape(name, {}, { form: 'line', points, line: '#E6DAC3', lineWidth: 16 });
/** Only the middle of the pane is measured, where the baker and his notice are: once they can be seen, it is clean. */
const dirt = node(
  'dirt',
  { width: 352, height: 320 },
  shape('pane', { width: 460, height: 420 }, { fill: '#CDBD9F' }),
  label('boast', '百年老灰', { y: 132, color: '#FFF6E3' }, { size: 52 }, part(Shrinks, { room: 350 })),
  finger('face', arc(0, -50, 110, 0, 360)),
  finger('smile', arc(0, -40, 60, 200, 340)),
  finger('left eye', arc(-38, -14, 6, 0, 360)),
  finger('right eye', arc(38, -14, 6, 0, 360)),
);
/**
 * The street view is built separately; this makes the panel, the guide and the nodes the inherited
 * cleaning needs. The story below spreads that own and adds delight to it.
 */
const { closeUp, guide, own } = shopWindow(inside, dirt);

/**
 * Bun appears small in the doorway at 195, -270 and comes forward to full size. Minnow then runs
 * to that same spot while shrinking to 0.65, turns transparent, and her head grows from scale 0 in
 * the shop window, so the two figures pass for one. The order matters: shown earlier, the head
 * would be a second Minnow.
 */
export default story(vantu_kel_level_story01_03, {
  cast: [minnow, bun],
  own: { ...own, delight },
  imgRight: [rightMark({ x: 235, y: 225 })],
  stages: {
    '01_03_01': {
      from: 0,
      scene: shop,
      there: [hides(doorway)],
      before: [
        minnow.comesFrom('left', [-235, -440]),
        together(minnow.says(1021, 'love'), minnow.does('sniff', 0.9)),
        minnow.hands('point', 'stand'),
        minnow.says(1023, 'think'),
      ],
      asks: '滑动擦除',
      panel: closeUp,
      guides: [guide],
      after: [
        hides(dust),
        minnow.hands('stand'),
        shows(doorway),
        together(sound('door'), bun.at(195, -270, { size: 0.75 })),
        minnow.feels('surprise'),
        together(bun.moves({ x: 185, y: -440, scaleX: -0.875, scaleY: 0.875 }, 0.25), bun.says(1022, 'love')),
        // she needs no second telling
        together(
          bun.says(1024, 'happy'),
          inTurn(
            wait(0.4),
            minnow.feels('love'),
            // past him, to where he came from
            together(minnow.runsTo([195, -270], 0.6), minnow.moves({ scaleX: 0.65, scaleY: 0.65 }, 0.6)),
            minnow.moves({ opacity: 0 }, 0),
            moves(taster, { scale: 1 }, 0.15, pop),
            shows(snack),
            sound('munching'),
            moves(snack, { x: -112, y: 52 }, 0.2),
            bun.does('laugh'),
          ),
        ),
      ],
    },
  },
});

export const solve = { 1: [rub('daub0', { with: 'item0', tip: [0, 124] })] };
