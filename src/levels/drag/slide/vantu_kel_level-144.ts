/*
 * Lets the player light a lamp by stretching its cord. onLoad ties a slider to a bare node, and
 * each move turns that node's y into the cord's height, the ember's opacity and the bulb's glow.
 * Letting go too early runs miss, which blinks the ember; far enough down it runs hit, and
 * switchOn shows a lit copy of the room over the dark one. The wall switch goes its own way
 * through onBtnSound and leaves the lamp as it is.
 */
import {
  Align,
  audio,
  ClipPlayer,
  clip,
  evenly,
  Mask,
  Node,
  node,
  part,
  picture,
  type Sound,
  shape,
  sound,
  track,
  tween,
} from '#engine';
import { clicks, slider } from '#gestures';
import { ClassicLevel, level, rightMark } from '#level';
import { friend, type Mood } from '#puppet';
import {
  bedroom,
  coral,
  cream,
  glow,
  ink,
  paint,
  painting,
  remark,
  setGlow,
  speakUp,
  square,
  sun,
  swaying,
  veil,
  white,
  wood,
} from '#scenery';
import { drag } from '#solving';
import { Platform } from '../../../hosts/Platform';

const SHORTEST = 82;
const LONGEST = 350;
const PULLED = 305;

/** Somebody sits in the dark: pull the cord of the lamp all the way down. */
export class vantu_kel_level_144 extends ClassicLevel {
  dianSound!: Sound;
  /** The cord; its height is its length. */
  lineNode!: Node;
  /** The lit room, hidden at first. */
  gui!: Node;
  /** Glimmers while letting go would switch it on. */
  bulb!: Node;
  /** Covers the bulb, and gets brighter as the cord gets longer. */
  ember!: Node;
  /** The switch on the wall belongs to another lamp. */
  lever!: Node;
  excuse!: Node;
  protected override winTimes = { start: 0.7, before: 0.7, after: 1 };

  override onLoad() {
    const { lineNode: cord } = this;
    // the cord doesn't move but stretches, so the finger drags a bare node at its lower end
    const end = Object.assign(this.node.addChild(new Node('cord end')), { y: -cord.height });
    // The range is negative and runs from LONGEST to SHORTEST because y is the negated height: a
    // cord of 350 has its end at -350.
    slider(this, end, {
      handle: cord,
      axis: 'y',
      range: [-LONGEST, -SHORTEST],
      edge: 'drop',
      oneFinger: true,
      move: () => {
        cord.height = -end.y;
        setGlow(this.bulb, cord.height >= PULLED);
        // Rises in a straight line from 0 at SHORTEST to 200 at PULLED: a height of 120 gives 200
        // * 38 / 223, about 34. It goes on to about 240 at LONGEST, which is still below the full
        // 255.
        this.ember.opacity = (200 * (cord.height - SHORTEST)) / (PULLED - SHORTEST);
      },
      miss: () => {
        audio.effect(this.dianSound);
        tween(this.ember).blink(0.5, 3);
      },
      // Must stay the same test as the one given to setGlow, or the glow would announce a success
      // that letting go doesn't bring.
      fits: () => cord.height >= PULLED,
      hit: () => this.switchOn(),
    });
  }

  /**
   * The lever rests at y 14 from the middle of its plate, so changing the sign flips it to -14 and
   * back. The inherited handling runs on each press, but lever and excuse react only while the
   * level takes moves.
   */
  override onBtnSound() {
    super.onBtnSound();
    if (!this.takesMoves()) return;
    this.lever.y *= -1;
    speakUp(this.excuse);
  }

  /**
   * Activating the light is also what starts the fade of the lit room, because its clip plays on
   * load and the node was inactive until now. The win is reported at the end of the tween, after
   * the blinking and a pause of 0.3 s.
   */
  private switchOn() {
    this.decideWin();
    audio.effect(this.dianSound);
    this.gui.active = true;
    Platform.instance.vibrate(true);
    tween(this.gui)
      .blink(0.1, 5)
      .wait(0.3)
      .call(() => this.gameRight());
  }
}

/**
 * Functions, because room and figure are needed twice, once dark and once lit. Both copies of the
 * figure share one position, so she stays where she is when the light comes on.
 */
const room = () => bedroom({ variant: 1, time: 'night', tone: 'rose' });
const her = (feels: Mood, does: 'tremble' | 'laugh') =>
  friend('she', { animal: 'hedgehog', wears: 'sleeper', feels, does }, { x: -175, y: -440, size: 540 });

/** The eyes in the dark belong to an owl. */
const OWL = { x: 170, y: -450 };
const owl = friend(
  'owl',
  { animal: 'owl', wears: 'sleeper', feels: 'blush', does: 'wave', looks: 'left' },
  { ...OWL, size: 310 },
);
/**
 * Takes -1 for the left eye and 1 for the right: they lie at x 130 and 210 and tilt by -18 and 18
 * degrees. Both are placed from OWL, so they move along with the owl.
 */
const eye = (side: number) =>
  shape(
    'eye',
    { x: OWL.x + side * 40, y: OWL.y + 240, width: 62, height: 38, angle: side * 18 },
    { form: 'circle', fill: sun },
    shape('pupil', { width: 12, height: 32 }, { form: 'circle', fill: ink }),
  );

/** The lamp flickers, the room only grows bright: large flashes are hard on the eyes. */
const dawn = clip('dawn', { tracks: [track('', evenly(0.5, { opacity: [0, 255] }))] });
/**
 * Its opacity of 0 equals the first key of the clip, so the fade starts without a jump.
 */
const lit = node(
  'lit',
  { opacity: 0 },
  part(ClipPlayer, { clips: [dawn], playsOnLoad: true }),
  room(),
  her('laugh', 'laugh'),
  owl,
);

const LAMP = { x: 100, y: 318 };
/**
 * Builds the dark bulb, the ember and the lit bulb at the same spot and size, so that each covers
 * the one below it exactly.
 */
const bulb = (name: string, fill: typeof white, opacity = 255) =>
  shape(name, { ...square(LAMP.x, LAMP.y - 48, 76), opacity }, { form: 'circle', fill, line: ink });
const darkBulb = bulb('bulb', '#8087A8');
const ember = bulb('ember', '#FFE45C', 0);
const { arc, curve, dome, edged, inked } = paint;
/**
 * Bends from x 100 above the lamp over to x 300, then runs down to y -300. It is drawn twice, and
 * the 9 wide wood on the 20 wide ink leaves 5.5 of outline on either side.
 */
const pole = [...arc(LAMP.x + 100, LAMP.y + 30, 100, 56, 180, 0), { x: LAMP.x + 200, y: -300 }];
const stand = painting('stand', {}, [
  curve(ink, 20, pole),
  curve(wood, 9, pole),
  inked(edged(dome(LAMP.x + 200, -320, 110, 36, coral))),
]);
const light = node(
  'light',
  { active: false },
  lit,
  shape('glow', { ...square(LAMP.x, LAMP.y - 48, 210), opacity: 120 }, { form: 'circle', fill: '#FFF3A8' }),
  bulb('bulb on', '#FFE45C'),
);

/**
 * Anchored at its top, so more height means growth downwards. The handle is aligned to the lower
 * edge and carries a string of full length; the mask cuts off what reaches above the top, so
 * nothing has to be stretched.
 */
const cord = node(
  'cord',
  { ...square(LAMP.x + 62, LAMP.y - 30, 120), anchorY: 1 },
  part(Mask),
  node(
    'handle',
    { width: 116, height: 116 },
    part(Align, { bottom: 0 }),
    shape('string', { y: 34, width: 8, height: LONGEST, anchorY: 0 }, { fill: ink }),
    picture('yarn', 'yarn', { width: 116, height: 116 }, swaying(8)),
  ),
);
const lever = shape('lever', { y: 14, width: 34, height: 54 }, { fill: white, line: ink, radius: 12 });
const excuse = remark('excuse', '那是邻居家的开关！', { x: 110, y: -40, width: 270, height: 120 }, 'left');

export default level(
  vantu_kel_level_144,
  '屋里太黑了，帮帮她。',
  { dianSound: sound('electric'), lineNode: cord, gui: light, bulb: darkBulb, ember, lever, excuse },
  room(),
  veil('darkness', '#1E2347', 190),
  her('afraid', 'tremble'),
  veil('gloom', '#1E2347', 110),
  eye(-1),
  eye(1),
  glow(darkBulb, { width: 150, height: 150 }),
  darkBulb,
  ember,
  light,
  stand,
  shape('shade', LAMP, {
    form: 'polygon',
    points: [
      { x: -46, y: 42 },
      { x: 46, y: 42 },
      { x: 104, y: -42 },
      { x: -104, y: -42 },
    ],
    fill: coral,
    line: ink,
  }),
  cord,
  shape(
    'switch',
    { x: -80, y: 290, width: 90, height: 120 },
    { fill: cream, line: ink, radius: 22 },
    clicks(vantu_kel_level_144, 'onBtnSound', { grow: 0.94 }),
    lever,
  ),
  excuse,
  rightMark({ x: 40, y: 20 }),
);

/**
 * The cord starts at 120, and 260 more is beyond LONGEST; even at that limit of 350 it is past
 * PULLED.
 */
export const solve = [drag('cord', { by: [0, -260] })];
