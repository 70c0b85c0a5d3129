/*
 * Sets up a level where a drawn circle gives a cart its front wheel, and the cart then rolls off
 * while a pumpkin hops onto the farmer. What rides along is a child of `cart`, so one `x` track
 * moves it; the prop is outside and stays behind. Paths such as `cart/drawn part/front wheel`
 * follow node names and nesting, so they must change together.
 */
import { evenly, node, picture, smooth, sound, track } from '#engine';
import { friend } from '#puppet';
import { farm, groundShadow } from '#scenery';
import { arc, stroke } from '#solving';
import { drawnPart, missingLine, scribble } from './missingLine';

// The harvest cart leans on a stick where its front wheel was.

const AXLE = { x: 110, y: -150 };
const GROUND = -236;
/** The top pumpkin hops off the cart, and lands on the farmer's hat after so many seconds. */
const LANDS_AT = 1.05;
/**
 * Height in the cart's own coordinates, like the pumpkin's other keys, so the hop stays right
 * while the cart drives.
 */
const ON_HAT = 225;
/**
 * Nine points 45° apart close the circle: i = 0 gives (190, -150), i = 2 gives (110, -70), and i =
 * 8 is back at the first.
 */
const line = Array.from({ length: 9 }, (_, i) => {
  const angle = (i * Math.PI) / 4;
  return [AXLE.x + 80 * Math.cos(angle), AXLE.y + 80 * Math.sin(angle)] as const;
});

const prop = picture('prop', 'cart-prop', { x: 212, y: -164, angle: 6 });
const wheel = drawnPart(AXLE, picture('front wheel', 'harvest-wheel'));
const farmer = friend(
  'farmer',
  { animal: 'rabbit', wears: 'gardener', feels: 'sweat' },
  { x: -275, y: GROUND, size: 400 },
);
const pumpkin = (name: string, x: number, y: number) => picture(name, 'harvest-pumpkin', { x, y });
const cart = node(
  'cart',
  {},
  groundShadow(10, GROUND, 460),
  pumpkin('top pumpkin', 30, 190),
  pumpkin('back pumpkin', -115, 76),
  pumpkin('front pumpkin', 150, 76),
  pumpkin('middle pumpkin', 20, 84),
  farmer,
  picture('box', 'harvest-cart', { y: -60 }),
  picture('back wheel', 'harvest-wheel', { x: -AXLE.x, y: AXLE.y }),
  wheel,
);

/**
 * Turning 600° over 840 px makes the wheels roll rather than slide: one turn at radius 80 covers
 * about 503 px, and 840 / 503 is 1.67 turns, or about 601°.
 */
export default missingLine({
  title: '小车少了一个轮子。',
  line,
  color: '#F0483E',
  leeway: 85,
  near: 58,
  pic1: prop,
  pic2: wheel,
  subject: cart,
  hero: farmer,
  heroDoes: 'walk',
  mark: { x: 0, y: -380 },
  finaleSound: sound('rumble'),
  punchline: { at: LANDS_AT, sound: sound('bonk'), feels: 'surprise' },
  finale: [
    track('cart', evenly(6, { x: [0, 840] })),
    track('cart/top pumpkin', {
      x: [
        [0.4, 30],
        [LANDS_AT, -275],
      ],
      y: [
        [0, 190],
        [0.2, 240, smooth],
        [0.4, 190, smooth],
        [0.75, 380, smooth],
        [LANDS_AT, ON_HAT, smooth],
      ],
    }),
    ...['back wheel', 'drawn part/front wheel'].map(path => track(`cart/${path}`, evenly(6, { angle: [0, -600] }))),
  ],
  scene: [farm({ variant: 9, horizon: -110, time: 'dawn', bare: true }), prop, cart],
});

export const solve = [stroke(...arc([AXLE.x, AXLE.y], 80, 90, 450))];
export const wrong = scribble();
