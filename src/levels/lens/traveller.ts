import { type NodeSpec, node, type Picture, type Place, pic, picture, shape } from '#engine';
import { STAGE } from '#level';
import { ink, square, station, WINDOW, wood } from '#scenery';
import { type Coat, coatPicture, liningPicture, pocketPicture } from './coats';
import { DESK } from './glass';

/** Somebody at the customs desk of the toy airport, and the three things that the coat hides. */
export interface Traveller extends Coat {
  head: Picture | string;
  /** What is worn on the head; counted from the middle of the figure. */
  extras?: NodeSpec[];
  things: [string, string, string];
  /** On the wall. */
  behind?: NodeSpec[];
}

/** A head from the icon set. */
export const head = (icon: string) => pic(icon);

const face = ({ head }: Traveller) =>
  picture('face', head, { y: 232, ...(typeof head === 'string' ? {} : { width: 250, height: 250 }) });

export const traveller = (who: Traveller) =>
  node(
    'traveller',
    { y: 50, width: 460, height: 660 },
    picture('coat', coatPicture(who)),
    face(who),
    ...(who.extras ?? []),
  );

/** The coat from within, before a sky that begins behind the wall. */
export const lined = (who: Traveller): NodeSpec[] => [
  picture('plane', 'airplane', square(-222, 296, 150)),
  picture('cloud', 'cloud', square(232, 300, 140)),
  node('lined', { y: 50 }, picture('lining', liningPicture(who)), face(who)),
];

/** Each thing looks out of a pocket of the lining. */
export const pocketed = (things: readonly NodeSpec[]): NodeSpec[] => [
  ...things.map(({ props: { x = 0, y = 0, width = 0, height = 0 } }) =>
    picture('pocket', pocketPicture(width + 44, height * 0.86), { x, y: y - height * 0.07 - 18 }),
  ),
  ...things,
];

export const airport = (...things: NodeSpec[]) => station({ tone: 'blue', horizon: DESK + 40 }, ...things);

const tray = (i: number, place: Place) =>
  shape(
    `box ${i}`,
    { ...place, width: 120, height: 120 },
    { fill: '#DDE7F0', line: ink, radius: 26 },
    shape('bottom', { width: 88, height: 88 }, { fill: '#B9C9DA', radius: 14 }),
    picture('right', 'mark-right', { ...square(40, -40, 66), zIndex: 1, active: false }),
  );
export const trays = () => [-180, 0, 180].map((x, i) => tray(i, { x, y: -392 }));

/** Stands in front of the traveller. */
export const desk = () => [
  shape('desk', { y: DESK, width: STAGE.width, height: WINDOW.height / 2, anchorY: 1 }, { fill: '#6F7C8F', line: ink }),
  shape('edge', { y: DESK, width: STAGE.width, height: 34, anchorY: 1 }, { fill: wood, line: ink }),
];
