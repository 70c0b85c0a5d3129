/*
 * Builds the company screen and wires it to IdleGameView. Pieces that the view must reach are made
 * first as constants, then used twice: once as a field of the view's part and once in the node
 * tree. Both uses must be the same constant, or the view would hold a piece that is not on the
 * screen. The room and the adviser's icon start empty and are filled by the view.
 */
import { Align, Label, label, node, Prefab, part, partOf, picture, shape, sound } from '#engine';
import { beckoning, cream, fillBar, groundShadow, ink, pressable, standingAt, sun, white } from '#scenery';
import { fansDisplay } from '../fans/FansDisplay';
import { withGuideRing } from '../guide/guided';
import { amount, GOLD, line, plate, sized } from '../parts/widgets';
import { btnGameEvent, btnGameEventProg, imgBubble, order } from './coffeeOffer';
import { IdleGameView } from './IdleGameView';
import { chatter } from './RoleDialog';

/**
 * Shared by the desk, the seat and the tap area, so the three move together. The speech bubble has
 * its own x and does not follow.
 */
const DESK_X = 160;

const lblInfoText1 = line('lblInfoText1', '', { x: -318, y: 28, anchorX: 0 }, 40, 380);
/**
 * Anchored right at 322 with 240 of width, it reaches back to 82. The title, anchored left at -318
 * with 380, ends at 62, so 20 remain between them.
 */
const pay = amount('lblProfit', GOLD, { x: 322, y: 28, anchorX: 1 }, 42, 240);
const imgAdviceProgress = fillBar('imgAdviceProgress', { y: -30, width: 644, height: 44 });
const orderCard = plate(
  'orderCard',
  { width: 700, height: 140 },
  cream,
  part(Align, { top: 112 }),
  lblInfoText1,
  pay,
  imgAdviceProgress,
);

const lblName = line('lblName', '', { y: 18 }, 36, 260);
const lblNpcLevel = line('lblNpcLevel', '', { y: -22 }, 30, 260);
const desk = node(
  'desk',
  { x: DESK_X, y: 5 },
  groundShadow(0, -76, 440),
  shape('_front', { y: -10, width: 370, height: 136 }, { fill: '#C98F5A', line: ink, radius: 16 }),
  shape('_top', { y: 66, width: 410, height: 34 }, { fill: '#E9B97F', line: ink, radius: 16 }),
  picture('_papers', 'memo', standingAt(-150, 80, 76)),
  picture('_lamp', 'light-bulb', standingAt(160, 80, 76)),
  plate('namePlate', { y: -14, width: 300, height: 100 }, cream, lblName, lblNpcLevel),
);

const btnAdvice = withGuideRing(
  pressable(
    'btnAdvice',
    sized(224),
    { fill: sun },
    picture('_pen', 'writing-hand', sized(110, { y: 32 })),
    line('_write', '撰写方案', { y: -48 }, 36, 164),
  ),
);

const lblBuffTime = label('lblBuffTime', '', { y: -40 }, { size: 36 });
/**
 * Starts transparent, not inactive: the view sets its opacity on each update, to 255 while double
 * time is left and 0 otherwise.
 */
const buff = plate(
  'Buff',
  { x: -245, width: 180, height: 150, opacity: 0 },
  white,
  picture('_coffee', 'hot-beverage', sized(74, { x: -34, y: 24 }), beckoning()),
  label('_double', 'x2', { x: 40, y: 22 }, { size: 44 }),
  lblBuffTime,
);

const room = node('room');
/**
 * A tap area apart from the figure. With anchorY 0 it rises from y = -30 to 370.
 */
const adviserPoke = node('adviserPoke', { x: DESK_X, y: -30, width: 220, height: 400, anchorY: 0 });
const npcIcon = node('NpcIcon');
const imgDialog = chatter('ImgDialog', { x: -165, y: 334, width: 390, height: 136 }, { tail: 110, lean: 60 });
/**
 * The wrapper is what the view fades out during a coffee offer, while the bubble inside can keep
 * typing.
 */
const smallTalk = node('smallTalk', {}, imgDialog);

export default new Prefab(
  node(
    'IdleGame',
    {},
    part(IdleGameView, {
      lblInfoText1,
      lblProfit: partOf(pay, Label),
      imgAdviceProgress,
      btnAdvice,
      room,
      adviserPoke,
      npcIcon,
      desk,
      lblName,
      lblNpcLevel,
      smallTalk,
      imgDialog,
      buff,
      lblBuffTime,
      order,
      imgBubble,
      btnGameEvent,
      btnGameEventProg,
      paySound: sound('coin'),
    }),
    room,
    adviserPoke,
    node('seat', { x: DESK_X, y: -30, scale: 1.3 }, npcIcon),
    desk,
    smallTalk,
    orderCard,
    node('controls', { height: 224 }, part(Align, { bottom: 166 }), buff, btnAdvice),
    fansDisplay({ y: -170 }),
    order,
  ),
);
