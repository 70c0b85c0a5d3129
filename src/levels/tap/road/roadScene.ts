import { type Color, keys, node, once, pic, picture, Skeletal, shape, skeletal, wobble } from '#engine';
import { FINGERTIP, paint, painting, roundButton, square, WINDOW } from '#scenery';

const BUTTON = { x: 290, y: -420, size: 124 };

interface Road {
  width: number;
  /** The length of a tile. */
  height: number;
  verge: Color;
  surface: Color;
  /** What passes by on one tile, around its middle. */
  markings: paint.Art;
  praiseY: number;
}

const thumbsUp = new Skeletal([picture('thumb', 'thumbs-up', square(0, 0, 130))], {
  praise: once(1.2, keys('thumb', { scaleX: [0, 1.2, 1, 1, 1], scaleY: [0, 1.2, 1, 1, 1] }), wobble('thumb', 12, 3)),
});

/** The fields of a `RoadLevel` that all its scenes share, and their nodes: those below and those above the traffic. */
export function roadScene({ width, height, verge, surface, markings, praiseY }: Road) {
  // two tiles are shorter than a tall phone, so each also shows its neighbours' markings
  const art = [-1, 0, 1].map(i => paint.at(0, i * height, markings));
  const mapNode = node('road', {}, ...[0, 1].map(i => painting(`tile ${i}`, { y: i * height, width, height }, art)));
  const bgNode = shape('verge', WINDOW, { fill: verge }, shape('surface', { ...WINDOW, width }, { fill: surface }));
  const leftBtnNode = roundButton('left', pic('left-arrow'), square(-BUTTON.x, BUTTON.y, BUTTON.size));
  const rightBtnNode = roundButton('right', pic('right-arrow'), square(BUTTON.x, BUTTON.y, BUTTON.size));
  const handNode = picture('hand', 'hand', {
    x: BUTTON.x,
    y: BUTTON.y - 20,
    width: 88,
    height: 100,
    ...FINGERTIP,
    active: false,
  });
  const praiseArmature = skeletal('praise', thumbsUp, { y: praiseY, active: false }, { animation: 'praise' });
  return {
    fields: { mapNode, bgNode, leftBtnNode, rightBtnNode, handNode, praiseArmature },
    ground: [bgNode, mapNode],
    controls: [leftBtnNode, rightBtnNode, handNode, praiseArmature],
  };
}
