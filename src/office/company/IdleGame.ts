/*
 * Assembles the company screen: order card, desk, advice button, coffee badge, fans and coffee
 * offer around IdleGameView. The nodes room and NpcIcon are empty here, as their content depends
 * on the office and adviser of the moment. The coffee offer brings its own view, which listens for
 * its own events.
 */
import { Align, label, node, Prefab, part, picture, shape, sound } from '#engine';
import { beckoning, cream, fillBar, groundShadow, ink, pressable, standingAt, sun, white } from '#scenery';
import { fansDisplay } from '../fans/FansDisplay';
import { withGuideRing } from '../guide/guided';
import { amount, GOLD, line, plate, sized } from '../parts/widgets';
import { coffeeOffer } from './coffeeOffer';
import { IdleGameView } from './IdleGameView';
import { chatter } from './RoleDialog';

/**
 * The desk, the seat and adviserPoke all use it, so a change moves the adviser, the furniture and
 * the tap area as one.
 */
const DESK_X = 160;

/**
 * The bar is 644 wide on a 700 card, which leaves 28 on either side.
 */
const orderCard = plate(
  'orderCard',
  { width: 700, height: 140 },
  cream,
  part(Align, { top: 112 }),
  line('lblInfoText1', '', { x: -318, y: 28, anchorX: 0 }, 40, 380),
  amount('lblProfit', GOLD, { x: 322, y: 28, anchorX: 1 }, 42, 240),
  fillBar('imgAdviceProgress', { y: -30, width: 644, height: 44 }),
);

const desk = node(
  'desk',
  { x: DESK_X, y: 5 },
  groundShadow(0, -76, 440),
  shape('_front', { y: -10, width: 370, height: 136 }, { fill: '#C98F5A', line: ink, radius: 16 }),
  shape('_top', { y: 66, width: 410, height: 34 }, { fill: '#E9B97F', line: ink, radius: 16 }),
  picture('_papers', 'memo', standingAt(-150, 80, 76)),
  picture('_lamp', 'light-bulb', standingAt(160, 80, 76)),
  plate(
    'namePlate',
    { y: -14, width: 300, height: 100 },
    cream,
    line('lblName', '', { y: 18 }, 36, 260),
    line('lblNpcLevel', '', { y: -22 }, 30, 260),
  ),
);

const adviceButton = pressable(
  'btnAdvice',
  sized(224),
  { fill: sun },
  picture('_pen', 'writing-hand', sized(110, { y: 32 })),
  line('_write', '撰写方案', { y: -48 }, 36, 164),
);

/**
 * Opacity 0 hides the badge until double time runs; the time label stays empty until then.
 */
const buff = plate(
  'Buff',
  { x: -245, width: 180, height: 150, opacity: 0 },
  white,
  picture('_coffee', 'hot-beverage', sized(74, { x: -34, y: 24 }), beckoning()),
  label('_double', 'x2', { x: 40, y: 22 }, { size: 44 }),
  label('lblBuffTime', '', { y: -40 }, { size: 36 }),
);

/**
 * The coffee offer rests at x = -192, and its bubble begins each slide 520 further left, at -712.
 */
export default new Prefab(
  node(
    'IdleGame',
    {},
    part(IdleGameView, { paySound: sound('coin') }),
    node('room'),
    node('adviserPoke', { x: DESK_X, y: -30, width: 220, height: 400, anchorY: 0 }),
    node('seat', { x: DESK_X, y: -30, scale: 1.3 }, node('NpcIcon')),
    desk,
    node('smallTalk', {}, chatter('ImgDialog', { x: -165, y: 334, width: 390, height: 136 }, { tail: 110, lean: 60 })),
    orderCard,
    node('controls', { height: 224 }, part(Align, { bottom: 166 }), buff, withGuideRing(adviceButton)),
    fansDisplay({ y: -170 }),
    coffeeOffer({ x: -192, y: 250 }),
  ),
);
