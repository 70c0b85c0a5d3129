import { type Color, type Gradient, type NodeSpec, node, shape } from '#engine';
import { STAGE, WINDOW } from '../stageSize';
import { type Art, at, cycle, lighter, lit, mirrored, row, times } from './art';
import { painting } from './painting';

/** Colours that go together: for walls, and two for furniture, roofs and flowers. */
export const tones = {
  peach: { wall: '#FCE3C8', accent: '#F5A794', second: '#A5D3C3' },
  mint: { wall: '#D9F0E1', accent: '#8FCDB9', second: '#F8CF8E' },
  rose: { wall: '#FBE0E7', accent: '#F2A6BA', second: '#AFD0EC' },
  blue: { wall: '#D9ECF8', accent: '#97C1E6', second: '#F8BBA5' },
  butter: { wall: '#FFF0C4', accent: '#F6C777', second: '#B4D79A' },
  lilac: { wall: '#E9E0F7', accent: '#BDA8E3', second: '#F9D693' },
} as const satisfies Record<string, Record<string, Color>>;
export type Tone = keyof typeof tones;

/** Each hour's sky, outdoors and through a window, and its light. Night stays light enough for ink outlines. */
const hours = {
  day: { sky: { from: '#93D2F3', to: '#E2F5FB' }, pane: '#BFE6F7', light: '#FFFFFF' },
  dawn: { sky: { from: '#A9C8F8', to: '#FFE6DC' }, pane: '#FFE3D0', light: '#FFF3F2' },
  dusk: { sky: { from: '#C99BDD', to: '#FFD9A0' }, pane: '#FBBFA0', light: '#FFE2D2' },
  night: { sky: { from: '#3F468F', to: '#8F94D2' }, pane: '#6A70B8', light: '#A4B8F2' },
} as const;
export type Time = keyof typeof hours;

export interface Staging {
  /** 0 to 17, each a different mix of furnishing, side and tone. */
  variant?: number;
  tone?: Tone;
  time?: Time;
  /** Where the floor begins. */
  horizon?: number;
  /** Leaves the furniture out of the play area. */
  bare?: boolean;
  /** Leaves the sun out of the sky, for a level that has its own. */
  sunless?: boolean;
  wall?: Color;
  floor?: Color;
  /** For a backdrop that slides sideways. */
  width?: number;
}

export const HORIZON = -210;
const LAYOUTS = 3;

/** What a place is painted from. Its y is counted from the horizon. */
export class Setting {
  readonly wall: Color;
  readonly accent: Color;
  readonly second: Color;
  readonly time: Time;
  readonly sky: Gradient;
  /** The sky as a window shows it. */
  readonly pane: Color;
  readonly width: number;
  readonly horizon: number;
  /** The top of the play area; the title lies just above it. */
  readonly top: number;
  /** How far the tallest window reaches above and below the horizon. */
  readonly above: number;
  readonly below: number;
  readonly isMirrored: boolean;
  private readonly variant: number;
  private seed: number;

  constructor(private readonly staging: Staging) {
    const { variant = 0, time = 'day', horizon = HORIZON, width = WINDOW.width } = staging;
    const round = Math.floor(variant / (2 * LAYOUTS));
    const tone = staging.tone ? tones[staging.tone] : cycle(Object.values(tones), variant + round);
    this.wall = staging.wall ?? tone.wall;
    this.accent = tone.accent;
    this.second = tone.second;
    this.time = time;
    this.sky = staging.wall ? { from: staging.wall, to: staging.wall } : hours[time].sky;
    this.pane = hours[time].pane;
    this.width = width;
    this.horizon = horizon;
    this.top = STAGE.top - horizon;
    this.above = WINDOW.height / 2 - horizon;
    this.below = WINDOW.height / 2 + horizon;
    this.isMirrored = Math.floor(variant / LAYOUTS) % 2 === 1;
    this.variant = variant;
    this.seed = 7919 * (variant + 11);
  }

  /** The variant's choice among the layouts. */
  layout<T>(...choices: [T, T, T]) {
    return cycle(choices, this.variant);
  }

  /** The variant's choice among things that needn't go with the layout, such as wallpapers. */
  any<T>(...choices: T[]) {
    return cycle(choices, (this.variant % LAYOUTS) + Math.floor(this.variant / LAYOUTS));
  }

  get hasSun() {
    return !this.staging.sunless;
  }

  /** The layout's furniture in the play area, unless the scene wants none. */
  furniture(...choices: [Art, Art, Art]): Art {
    return !this.staging.bare && this.layout(...choices);
  }

  /** The colour that the scene asks for, or one of the place's own. */
  floor(...usual: Color[]) {
    return this.staging.floor ?? this.any(...usual);
  }

  /** Repeats something over the whole width. */
  across(step: number, make: (x: number, i: number) => Art) {
    return row(2 * Math.ceil(this.width / step / 2) + 1, step, make);
  }

  /** Stands things to the left and right of what a phone shows. */
  wings(...things: Art[]): Art {
    const count = Math.ceil((this.width / 2 - 400) / 380);
    return times(2 * count, i =>
      at((i % 2 ? 1 : -1) * (550 + Math.floor(i / 2) * 380), -16, cycle(things, i + this.variant)),
    );
  }

  /** Strews things between two heights, about `step` apart. */
  strew(low: number, high: number, step: number, make: (i: number) => Art): Art {
    const rows = Math.max(1, Math.round((high - low) / step));
    return times(rows, down =>
      this.across(step, (x, i) => {
        const y = high - ((down + this.random(0.15, 0.85)) * (high - low)) / rows;
        return at(x + step * ((down % 2) / 2 + this.random(-0.3, 0.3)), y, make(i + down), this.random(0.75, 1.15));
      }),
    );
  }

  /** Depends on the variant alone, so that a level always looks the same and draws nothing from the game's source. */
  random(low: number, high: number) {
    this.seed = (this.seed * 48271) % 2147483647;
    return low + ((high - low) * this.seed) / 2147483647;
  }
}

/** What fills the window behind the art: the sky, the wall's colour, or a gradient of the place's own. */
type Behind = 'sky' | 'wall' | ((setting: Setting) => Gradient);
/** Lamps keep a room brighter than the outdoors. */
const LAMPS = 0.55;

/** Makes a place's backdrop function. The backdrop lies in the space of the level's root and fills every window. */
export const scenery =
  (behind: Behind, paint: (setting: Setting) => Art, usual: Staging = {}) =>
  (staging: Staging = {}, ...things: NodeSpec[]): NodeSpec => {
    const setting = new Setting({ ...usual, ...staging });
    const { width, horizon, above } = setting;
    const light = lighter(hours[setting.time].light, behind === 'sky' ? 0 : LAMPS);
    const whole = { width, height: WINDOW.height };
    const art = at(0, horizon, lit(paint(setting), light));
    const fill = behind === 'sky' ? setting.sky : behind === 'wall' ? null : behind(setting);
    const air = { width, height: above + 80, y: horizon - 80, anchorY: 0 };
    return node(
      'backdrop',
      whole,
      ...(fill ? [shape('air', air, { fill })] : []),
      painting('scenery', {}, setting.isMirrored ? mirrored(art) : art),
      ...things,
    );
  };
