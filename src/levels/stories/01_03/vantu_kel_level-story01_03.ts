import { label, type Node, needs, node, part, particles, picture, shape, tween } from '#engine';
import { follow, shake } from '#gestures';
import { hatPicture, headPicture, cast as looks } from '#puppet';
import { coral, glow, groundShadow, guideHand, ink, setGlow, sky, square, sun, water, white } from '#scenery';
import { rub } from '#solving';
import { cast, hides, inTurn, moves, shows, sound, story, together, vantu_kel_level_storytemp, wait } from '#story';
import { Daub, wipeLayer } from '#wipe';
import { Shrinks } from '../../../frame/fit/Shrinks';
import { bakery } from '../sets/bakery';
import { awning, board, outside } from '../sets/places';

/** The best smell in town comes from behind its dirtiest window. */
export class vantu_kel_level_story01_03 extends vantu_kel_level_storytemp {
  GameUI01_03_01!: Node;
  daub0 = needs(Daub);
  /** The squeegee. */
  item0!: Node;
  pane!: Node;
  private item0OriginPos = { x: 0, y: 0 };

  onLoad() {
    super.onLoad();
    this.item0OriginPos = this.item0.position;
  }

  onEnterGame(stage: string) {
    this.resetView();
    super.onEnterGame(stage);
  }

  resetView() {
    Object.assign(this.item0, { opacity: 255, position: this.item0OriginPos });
    this.daub0.displayNode.opacity = 255;
    this.daub0.canDraw = this.GameUI01_03_01.active = false;
  }

  protected showPanel(panel: Node) {
    this.growPanel(panel);
  }

  initEventGame01_03_01() {
    const { item0 } = this;
    this.touch(item0, {
      start: () => setGlow(item0, false),
      move: touch => follow(item0, touch, { x: [-250, 250], y: [-420, 190], offStage: true }),
    });
    this.touch(this.pane, { start: () => this.pointOutSqueegee() });
    const clean = () => {
      this.isInGame = false;
      this.stopListening(item0);
      this.stopListening(this.pane);
      setGlow(item0, false);
      tween(this.daub0.displayNode).to(0.3, { opacity: 0 });
      tween(item0)
        .to(0.3, { opacity: 0 })
        .call(() => void this.winWithTick());
    };
    this.wipe(this.daub0, 0.8, clean, { radius: 32, offset: { x: 0, y: 124 }, dust: '#DDCFB4' });
  }

  /** A bare finger gets nothing off this window. */
  private pointOutSqueegee() {
    setGlow(this.item0, true);
    shake(this.item0.child('tool')!);
  }
}

const [minnow, bun] = cast('minnow', 'bun');

// ---- in front of the shop

const dust = shape('dust', { x: -120, y: 180, width: 330, height: 350 }, { fill: '#CDBD9F', line: ink, radius: 18 });
const doorway = shape('doorway', { x: 190, y: 197, width: 190, height: 400 }, { fill: '#FFF1C9', line: ink });
/** Minnow's head in the shop window, already tasting. */
const taster = picture('taster', headPicture(looks.minnow.head, 'love'), {
  ...square(-120, 110, 250),
  active: false,
});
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

const bread = (icon: string, x: number, y: number, size = 120) => picture(icon, icon, square(x, y, size));
const inside = shape(
  'inside',
  { y: 20, width: 460, height: 420 },
  { fill: '#FFF1C9' },
  shape('shelf', { y: -118, width: 460, height: 14 }, { fill: '#D9995F' }),
  picture('baker', headPicture(looks.bun.head), square(0, 2, 250)),
  picture('his hat', hatPicture('chef'), { y: 82, width: 214, height: 165, anchorY: 0.2 }),
  bread('croissant', -168, 100),
  bread('pretzel', 170, 110, 100),
  bread('baguette-bread', -165, -52),
  bread('bread', 168, -54),
  shape(
    'notice',
    { y: -140, width: 410, height: 104 },
    { fill: white, line: ink, radius: 12 },
    label('words', '招聘：鉴渣专家', {}, { size: 50 }, part(Shrinks, { room: 390 })),
  ),
);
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
  finger('face', arc(0, 0, 120, 0, 360)),
  finger('smile', arc(0, 10, 66, 200, 340)),
  finger('left eye', arc(-42, 40, 6, 0, 360)),
  finger('right eye', arc(42, 40, 6, 0, 360)),
);
/** Its blade is as wide as the brush. */
const item0 = node(
  'item0',
  { x: 200, y: -380, width: 150, height: 310 },
  node(
    'tool',
    {},
    shape('pole', { y: 40, width: 24, height: 130 }, { fill: white, line: ink, lineWidth: 5 }),
    shape('handle', { y: -60, width: 54, height: 130 }, { fill: coral, line: ink, radius: 22 }),
    shape('holder', { y: 114, width: 66, height: 26 }, { fill: sun, line: ink, radius: 8 }),
    shape('rubber', { y: 134, width: 84, height: 22 }, { fill: '#5BB4E0', line: ink, lineWidth: 5, radius: 4 }),
  ),
);
const daub0 = wipeLayer('daub0', dirt, { offsetNode: item0, touchNode: item0 }, { y: 20 });
const guide = guideHand('guide', { x: 200, y: -430 }, [-260, 330]);
const bucket = node(
  'bucket',
  { x: 50, y: -505 },
  groundShadow(60, 0, 340),
  shape('handle', { y: 116, width: 126, height: 130 }, { form: 'circle', line: ink }),
  shape('pail', { y: 60, width: 136, height: 120 }, { fill: water, line: ink, radius: 26 }),
  ...[-38, 36, 0].map(x =>
    shape(`foam ${x}`, square(x, x ? 128 : 138, 52), { form: 'circle', fill: white, line: ink }),
  ),
  shape('rim', { y: 112, width: 152, height: 26 }, { fill: sky, line: ink, radius: 13 }),
);
const closeUp = [
  shape('wall', { width: 1700, height: 1900 }, { fill: '#FFE2B3', line: ink, lineWidth: 24 }),
  ...Array.from({ length: 40 }, (_, i) =>
    shape(
      `brick ${i}`,
      { x: ((i * 7) % 17) * 100 - 800, y: (i % 13) * 110 - 640, width: 90, height: 40 },
      { fill: '#FBD49A', radius: 10 },
    ),
  ),
  shape('pavement', { y: -700, width: 1700, height: 500 }, { fill: '#D8CAB6', line: ink }),
  bucket,
  awning({ y: 350, width: 1680, height: 130 }),
  inside,
  daub0,
  shape('frame', { y: 20, width: 490, height: 450 }, { line: white, lineWidth: 32, radius: 16 }),
  shape('outline', { y: 20, width: 496, height: 456 }, { line: ink, radius: 20 }),
  board('sill', { y: -226, width: 580, height: 44 }, white),
  glow(item0),
  item0,
];

export default story(vantu_kel_level_story01_03, {
  cast: [minnow, bun],
  own: { daub0, item0, pane: inside },
  stages: {
    '01_03_01': {
      from: 0,
      scene: shop,
      there: [hides(doorway)],
      before: [
        minnow.comesFrom('left', [-235, -440]),
        together(minnow.does('sniff', 0.9), minnow.says(1021, 'love')),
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
            wait(1.2),
            minnow.moves({ opacity: 0 }, 0.15),
            shows(taster, snack),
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
