/*
 * Makes a hiker lighter once the player pulls the rucksack off his back. The drop is judged by two
 * boxes that must no longer touch, and a good drop runs unburden. That method fades the load,
 * counts the scales down while a sigh rises, then shows the happy hiker and hands over to rejoice
 * for the laugh and the win.
 */
import { Label, label, type Node, needs, node, picture, shape, sound, tween } from '#engine';
import { showInstead } from '#finale';
import { boxesMeet } from '#gestures';
import { level, levelBase, rightMark, vantu_kel_level_template } from '#level';
import { friend } from '#puppet';
import { coral, glow, groundShadow, ink, meadow, paint, painting, square, white } from '#scenery';
import { drag } from '#solving';
import { SlotLevel } from './SlotLevel';

/**
 * The display starts from `laden` and the countdown runs between both values, so the first step of
 * the count causes no jump.
 */
const KILOS = { laden: 99, free: 79 };

/** The quickest way to lose twenty kilos is to take the rucksack off. */
export class vantu_kel_level_1083 extends SlotLevel {
  /** The rucksack, and the zone that it must leave. */
  m1!: Node;
  m2!: Node;
  /** Its children: the hiker tired, the hiker happy, a sigh of relief. */
  m3!: Node;
  reading = needs(Label);

  override onLoad() {
    this.m2.opacity = 0;
    // The test is reversed: leaving a zone solves the level, not reaching one. The load spans x
    // -70 to 230 and the zone -80 to -20, so a move of more than 50 to the right parts them.
    this.springy(this.m1, { front: false, fits: () => !boxesMeet(this.m1, this.m2) }, () => this.unburden());
  }

  private unburden() {
    // Relies on the order in which `hiker` lists its children.
    const [tired, happy, sigh] = this.m3.children as [Node, Node, Node];
    tween(this.m1).to(0.3, { opacity: 0 });
    // The wait lets the rucksack fade first. Then the sigh and the count share the same 0.7
    // seconds; halfway through, 99 - 20 * 0.5 gives 89 kg.
    tween(sigh)
      .wait(0.3)
      .show()
      .together(
        rise => rise.to(0.7, { opacity: 0, scale: 2, y: 500 }),
        scales =>
          scales.each(
            0.7,
            share => void (this.reading.text = `${Math.round(KILOS.laden + (KILOS.free - KILOS.laden) * share)} kg`),
          ),
      )
      .call(() => {
        showInstead(tired, happy);
        this.rejoice(this.m3, 1, { times: 3 });
      });
  }
}

const hippo = {
  animal: 'hippo',
  wears: 'checkedShirt',
  hat: 'straw',
  legLength: 0.5,
  looks: 'left',
  shadow: false,
} as const;
const hiker = node(
  'hiker',
  { x: -110, y: -320 },
  friend('tired', { ...hippo, does: 'totter', feels: 'sweat', reacts: true }, { size: 540 }),
  friend('happy', { ...hippo, does: 'cheer', feels: 'laugh' }, { size: 540, active: false }),
  picture('sigh', 'dashing-away', { ...square(-110, 340, 110), scaleX: -1, active: false }),
);
const load = picture('rucksack', 'hikers-load', { x: 80, y: 40, width: 300, height: 560 });
/**
 * Has no picture, only the box that `fits` compares with the rucksack.
 */
const back = node('back', { x: -50, y: -80, width: 60, height: 200 });
const reading = label('reading', `${KILOS.laden} kg`, {}, { size: 58 });
const gameBase = levelBase(vantu_kel_level_template, {});

export default level(
  vantu_kel_level_1083,
  '怎么让他马上变轻松？',
  { gameBase, m1: load, m2: back, m3: hiker, reading, sister_laugh: sound('laugh') },
  gameBase,
  meadow({ variant: 0 }),
  groundShadow(-110, -455, 420),
  painting(
    'scales',
    { x: -110, y: -455 },
    paint.outlined(paint.block(0, 0, 340, 120, coral, 26), paint.block(0, 114, 380, 26, '#DFE6EE', 13)),
  ),
  shape('display', { x: -110, y: -398, width: 220, height: 80 }, { fill: white, line: ink, radius: 18 }, reading),
  back,
  glow(load),
  load,
  hiker,
  rightMark({ x: 200, y: 120 }),
);

export const solve = [drag('rucksack', { by: [220, -100] })];
/**
 * Moves the load to x -70 to 230 less 40, which still overlaps the zone, so it springs back.
 */
export const wrong = [drag('rucksack', { by: [-40, 60] })];
