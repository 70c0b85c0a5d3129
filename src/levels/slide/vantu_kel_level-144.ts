/*
 * Shows a cat in a dark room whose lamp has to be lit by pulling its cord. A slider moves a bare
 * node and turns its y into the cord's height; a long enough pull runs switchOn, which activates
 * the lit copy of the room over the dark one and then reports the win. Both copies use the same
 * bedroom and the same place for the cat, so nothing jumps when the light comes on.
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
import { ClassicLevel, level } from '#level';
import { friend, type Mood } from '#puppet';
import { bedroom, coral, cream, ink, square, swaying, veil, WINDOW, white } from '#scenery';
import { drag } from '#solving';
import { Platform } from '../../hosts/Platform';

/**
 * Heights of the cord in px: the slider's limits, and the height from which a pull counts.
 */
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
  protected winTimes = { start: 0.7, before: 0.7, after: 1 };

  onLoad() {
    // The node's y is minus the cord's height, so the cord's 120 px put it at -120 to begin with.
    const { lineNode: cord } = this;
    // the cord doesn't move but stretches, so the finger drags a bare node at its lower end
    const end = Object.assign(this.node.add(new Node('cord end')), { y: -cord.height });
    // The finger takes hold of the cord while the slider moves the end node. The limits are
    // negative heights, so the longest comes first.
    slider(this, end, {
      handle: cord,
      axis: 'y',
      range: [-LONGEST, -SHORTEST],
      edge: 'drop',
      oneFinger: true,
      move: () => void (cord.height = -end.y),
      fits: () => cord.height >= PULLED,
      hit: () => this.switchOn(),
    });
  }

  private switchOn() {
    // Set before the blinking, as gameRight follows only after the tween and its extra 0.3 s.
    this.gameState = 1;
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
 * Drawn twice, afraid in the dark and happy in the light, at one place.
 */
const her = (feels: Mood) => friend('she', { animal: 'cat', wears: 'pyjamas', feels }, { x: -110, y: -400, size: 440 });

/** The lamp flickers, the room only grows bright: large flashes are hard on the eyes. */
const dawn = clip('dawn', { tracks: [track('', evenly(0.5, { opacity: [0, 255] }))] });
/**
 * Starts invisible, and the clip raises its opacity to 255 in half a second. It lies inside light,
 * which stays inactive until switchOn.
 */
const lit = node(
  'lit',
  { opacity: 0 },
  part(ClipPlayer, { clips: [dawn], playsOnLoad: true }),
  bedroom({ time: 'night', tone: 'rose' }),
  her('happy'),
);

const LAMP = { x: 130, y: 318 };
const bulb = (name: string, fill: typeof white) =>
  shape(name, square(LAMP.x, LAMP.y - 48, 76), { form: 'circle', fill, line: ink });
const light = node(
  'light',
  { active: false },
  lit,
  shape('glow', { ...square(LAMP.x, LAMP.y - 48, 210), opacity: 120 }, { form: 'circle', fill: '#FFF3A8' }),
  bulb('bulb on', '#FFE45C'),
);

/**
 * Anchored at the top, so more height makes it longer downwards. The mask cuts off the part of the
 * string above the cord's top, and the handle is aligned to the bottom and so follows the pull.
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

/**
 * The order is the drawing order. The eyes come after the veil, centred on the cat's x of -110, so
 * they shine in the dark. The light covers veil, eyes and dull bulb, while wire, shade and cord
 * lie above it and look the same in both states. The wall switch is tied to onBtnSound, not to
 * switchOn.
 */
export default level(
  vantu_kel_level_144,
  '屋里太黑了，帮帮她。',
  { dianSound: sound('electric'), lineNode: cord, gui: light },
  bedroom({ time: 'night', tone: 'rose' }),
  her('afraid'),
  veil('darkness', '#1E2347', 200),
  ...[-142, -78].map(x =>
    shape(
      'eye',
      { x, y: -61, width: 46, height: 46 },
      { form: 'circle', fill: white },
      shape('pupil', { width: 16, height: 16 }, { form: 'circle', fill: ink }),
    ),
  ),
  bulb('bulb', '#8087A8'),
  light,
  shape('wire', { x: LAMP.x, y: LAMP.y, width: 8, height: WINDOW.height / 2, anchorY: 0 }, { fill: ink }),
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
    { x: 290, y: -60, width: 90, height: 120 },
    { fill: cream, line: ink, radius: 22 },
    clicks(vantu_kel_level_144, 'onBtnSound', { grow: 0.94 }),
    shape('lever', { y: 14, width: 34, height: 54 }, { fill: white, line: ink, radius: 12 }),
  ),
);

/**
 * The cord needs 185 px more to get from 120 to 305, so 260 is ample.
 */
export const solve = [drag('cord', { by: [0, -260] })];
