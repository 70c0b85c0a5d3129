/*
 * Describes the night at the camp as data for the story runner: who and what is there, the beats
 * before the player's turn, the request, and the beats that follow success. The nodes made here
 * and in the neighbouring modules reach the stage class through own, whose keys are the names of
 * its fields. That class handles the touches and decides when a stage is won; a wrong pick in the
 * second stage leads to badEnd instead. The solve and wrong exports list sample moves by stage
 * number.
 */
import { backOut, node, particles, picture, rareSound, smooth, sound as soundOf } from '#engine';
import { rightMark, wrongMark } from '#level';
import { hatPicture, ownOutfit } from '#puppet';
import { glow, guideHand, square } from '#scenery';
import { drag, pointOn, rub, tap } from '#solving';
import {
  type Actor,
  type Beat,
  call,
  cast,
  garment,
  hides,
  inTurn,
  moves,
  shows,
  sound,
  story,
  together,
  wait,
} from '#story';
import {
  bird,
  blanket,
  camp,
  daySky,
  fire,
  gloom,
  LINE,
  lake,
  moon,
  moonsEnd,
  nightSky,
  risingSun,
  sunsEnd,
  washingLine,
} from './camp';
import { type Noise, vantu_kel_level_story01_47 } from './stages';
import {
  captain,
  clock,
  flash,
  grumble,
  hearts,
  helping,
  hive,
  menu,
  needles,
  photo,
  runnyHoney,
  skewer,
  smoke,
  soot,
  sootyFace,
  splat,
  swarm,
  toast,
  tower,
} from './things';

/**
 * The order gives the role numbers: Minnow is role1, Fibs role2 and Radish role3. The stage class
 * dresses by these numbers, so changing the order would put clothes on the wrong friend.
 */
const [minnow, fibs, radish] = cast('minnow', 'fibs', 'radish');
const friends: Actor[] = [minnow, fibs, radish];

const APART = 230;
const BACK_ROW = -260;
/**
 * Starts the same kind of beat for the three friends at once. The index is passed along so that a
 * beat can place or delay them one by one, as in wait(i * 0.3).
 */
const all = (beat: (friend: Actor, i: number) => Beat) => together(...friends.map(beat));
/**
 * Places the friends at x -230, 0 and 230. The look is spread last and so wins over the default
 * suit and size; skin: honeyed in the bad ending is one case. Clothes set by wears must come after
 * this beat, as in the first stage, or the star suit would cover them.
 */
const inRow = (y: number, look: Parameters<Actor['at']>[2] = {}) =>
  all((friend, i) => friend.at((i - 1) * APART, y, { skin: 'starSuit', size: 0.88, ...look }));
/**
 * Typing the name as Noise lets the compiler catch a misspelt sound, which a bare call with
 * strings would not.
 */
const noise = (name: Noise) => call('playNoise', name);

/**
 * The star suit must stay third, since the stage class takes index 2 as the right answer.
 */
const nightwear = [
  picture('sunhat', hatPicture('straw'), { x: -APART, y: -375, width: 234, height: 180 }),
  picture('swimming ring', 'ring-buoy', square(0, -400, 180)),
  garment('star suit', 'starSuit', { x: APART, y: -405, scale: 0.7 }),
];
/**
 * One hidden parent lets a single shows reveal the three things together, while the stage class
 * still gets them one by one.
 */
const unpacked = node('unpacked', { active: false }, ...nightwear);
const twinkle = particles('twinkle', 'stars', { x: -APART, y: -60, active: false }, { amount: 30, during: 1 });

/**
 * This hand goes to g2_guide and into the panel, not into guides, because the stage class itself
 * decides when it appears: three seconds after the choice opens.
 */
const lateHand = guideHand('finger', { x: 235, y: -400 });
/**
 * These are for Minnow on the left and Radish on the right; Fibs, in the middle, gets the tower.
 */
const sticks = node(
  'sticks',
  { active: false },
  skewer('left', { x: -190, y: -60, angle: -152 }, 312, 1),
  skewer('right', { x: 145, y: -55, angle: 160 }, 300, 1),
);

const onLine = (x: number) => ({ x, y: LINE - 80, scale: 0.68 });
/**
 * Listed by owner, not by place on the line: the coat is Minnow's, the waistcoat Fibs's, the
 * cardigan Radish's. They hang at x 230, -230 and 0 while their owners stand at -230, 0 and 230,
 * so no garment hangs straight above its owner.
 */
const dayClothes = [
  garment('coat', 'detective', onLine(APART)),
  garment('waistcoat', 'waistcoat', onLine(-APART)),
  garment('cardigan', 'cardigan', onLine(0)),
];
/**
 * Each glow goes in just before its garment and so lies behind it. The dayClothes list stays free
 * of glows, because the stage class counts its entries and matches them with the roles.
 */
const washing = node('washing', { active: false }, ...dayClothes.flatMap(item => [glow(item), item]));

/**
 * Shared by the two outfits below, so that the change after the splash adds a snorkel and alters
 * nothing else.
 */
const inSuit = { top: 'starSuit', legs: '#4E62B8', shoes: '#FFD34E', hat: runnyHoney } as const;
const honeyed = ownOutfit('honeyed', inSuit);
const snorkelling = ownOutfit('honeyed with a snorkel', { ...inSuit, accessory: 'snorkel' });
const droppedHive = hive('dropped hive', { y: -400, angle: 20, active: false });
/**
 * Friends and bees swerve to opposite sides: flee(70) sends the friends to -120, 70 and 260 and
 * the swarm to -70. The first call also brings the swarm up from y -330 and lets it grow from
 * nothing; the next two just change sides.
 */
const flee = (by: number) =>
  together(
    all((friend, i) => friend.runsTo((i - 1) * 190 + by, 0.5)),
    moves(swarm, { x: -by, y: 280, scale: 1 }, 0.5, smooth),
  );

/**
 * Lists in own are read by position: g3_pNodes is the sun's end then the moon's, g3_skys is night
 * then day. In front, the photo follows the splat and the flash comes last, so the frame lies over
 * the mess and the white light over both. Fire, clothes and friends are shared between stages, so
 * there has to set whatever a stage relies on, such as the fire's new place in the fifth. The bad
 * ending first hides the fire that the second stage lit.
 */
export default story(vantu_kel_level_story01_47, {
  cast: friends,
  props: [blanket, washingLine, hearts, bird],
  front: [
    unpacked,
    twinkle,
    tower,
    sticks,
    grumble,
    clock,
    washing,
    toast,
    sootyFace,
    fire,
    smoke,
    droppedHive,
    lake,
    swarm,
    captain,
    splat,
    photo,
    flash,
  ],
  imgRight: [rightMark({ y: 300 })],
  imgWrongs: [wrongMark()],
  own: {
    g1_items: nightwear,
    g2_items: menu,
    g2_guide: lateHand,
    g3_clock: clock,
    g3_needles: needles,
    g3_loveEff: hearts,
    g3_pNodes: [sunsEnd, moonsEnd],
    g3_moon: moon,
    g3_sun: risingSun,
    g3_skys: [nightSky, daySky],
    gloom,
    g4_items: dayClothes,
    g5_daub: soot,
    noises: {
      tummy: soundOf('tummyHowl'),
      birds: soundOf('dawnChorus'),
      bees: rareSound('angryBees'),
      splash: rareSound('splash'),
      shutter: soundOf('camera'),
    },
  },
  stages: {
    '01_47_01': {
      from: 0,
      scene: camp,
      there: [
        inRow(BACK_ROW),
        fibs.wears('winterCoat'),
        radish.wears('anorak'),
        minnow.wears('naked'),
        minnow.does('shiver'),
        shows(blanket, unpacked),
      ],
      before: [minnow.does('sneeze', 1), minnow.says(1281, 'cold')],
      asks: '拖动衣服',
      guides: [guideHand('guide', { x: APART, y: -400 }, [-2 * APART, 340])],
      after: [
        shows(twinkle),
        together(minnow.does('twirl', 1), fibs.feels('amazed'), radish.feels('amazed')),
        minnow.feels('proud'),
        wait(0.4),
        sound('cakeFlies'),
        together(...[fibs, radish].map(friend => inTurn(friend.does('twirl', 0.4), friend.wears('starSuit')))),
        all(friend => friend.does('cheer')),
        wait(1.2),
      ],
    },
    '01_47_02': {
      from: 8,
      scene: camp,
      there: [inRow(BACK_ROW), shows(fire)],
      before: [fibs.feels('yum'), wait(0.5), radish.says(1282, 'think')],
      asks: '点击选择',
      panel: [...menu, lateHand],
      after: [
        // Minnow holds her stick closer, clear of Fibs's tail
        all(friend => inTurn(friend.hands(friend === minnow ? 'hold' : 'holdthing', 'stand'), friend.feels('happy'))),
        shows(sticks, tower),
        ...helping.map(piece => inTurn(shows(piece), sound('bubble'), wait(0.16))),
        together(minnow.feels('surprise'), radish.feels('bored'), fibs.feels('love')),
        wait(1.6),
      ],
    },
    '01_47_03': {
      from: 16,
      scene: camp,
      there: [inRow(BACK_ROW + 20, { does: 'sit', feels: 'sleep' }), shows(clock)],
      before: [
        wait(0.4),
        noise('tummy'),
        shows(grumble),
        wait(0.5),
        fibs.hands('cheeks'),
        together(fibs.says(1283, 'afraid'), minnow.feels('surprise')),
        noise('tummy'),
        radish.hands('point', 'sit'),
        together(radish.says(1284, 'bored'), inTurn(wait(1.2), fibs.hands('hold'), fibs.feels('blush'))),
        hides(grumble),
        all(friend => inTurn(friend.hands('sit'), friend.feels('sleep'))),
      ],
      asks: '点击时钟',
      guides: [guideHand('guide', { x: 30, y: -400 })],
      after: [
        noise('birds'),
        shows(bird),
        together(
          moves(bird, { x: 0, y: 360 }, 0.9, smooth),
          all((friend, i) => inTurn(wait(i * 0.25), friend.hands('raise'), friend.feels('yawn'), wait(1.6))),
        ),
      ],
    },
    '01_47_04': {
      from: 26,
      scene: camp,
      there: [inRow(-430, { size: 0.86, feels: 'think' }), shows(washingLine, washing)],
      before: [wait(0.6), minnow.says(1285, 'surprise', { below: true }), minnow.feels('think')],
      asks: '拖动衣服',
      guides: [guideHand('cardigan guide', { y: LINE - 80 }, [APART, -480])],
      after: [
        all((friend, i) => inTurn(wait(i * 0.3), friend.does('twirl', 1), friend.hands('hips'), friend.feels('proud'))),
        wait(1),
      ],
    },
    '01_47_05': {
      from: 35,
      scene: camp,
      there: [
        fibs.at(0, -470, { size: 1.25, feels: 'yum', hands: 'holdthing' }),
        shows(fire, toast),
        moves(fire, { x: 255, y: -470 }),
      ],
      before: [
        wait(0.7),
        moves(fire, { scale: 1.3 }, 0.5, backOut),
        sound('bonk'),
        shows(smoke),
        wait(0.25),
        shows(sootyFace),
        fibs.feels('standard'),
        moves(fire, { scale: 0.7 }, 0.6),
        fibs.says(1286),
      ],
      asks: '擦除角色',
      guides: [guideHand('guide', { x: -90, y: 90 }, [180, -150])],
      after: [
        fibs.feels('happy'),
        hides(fire),
        together(
          fibs.moves({ scale: 0.9 }, 0.5),
          moves(toast, { x: 100, y: -250, angle: -15, scale: 0.8 }, 0.5),
          minnow.comesFrom('left', [-215, -470], 0.5),
          minnow.wears('mafia1'),
          radish.comesFrom('right', [215, -470], 0.5),
        ),
        together(radish.feels('wink')),
        minnow.says(1287, 'happy'),
        hides(toast),
        fibs.hands('raise', 'stand'),
        sound('cakeFlies'),
        shows(splat),
        moves(splat, { x: 0, y: -55, scale: 0.95, angle: 352 }, 0.35),
        noise('shutter'),
        together(minnow.feels('surprise'), radish.feels('laugh'), shows(photo), moves(flash, { opacity: 255 })),
        moves(flash, { opacity: 0 }, 0.3),
        wait(1.2),
      ],
    },
  },
  badEnd: [
    hides(fire),
    inRow(BACK_ROW, { skin: honeyed, feels: 'afraid' }),
    shows(droppedHive, swarm, lake),
    noise('bees'),
    flee(70),
    flee(-70),
    flee(70),
    together(
      moves(lake, { y: -230 }, 0.4, smooth),
      moves(swarm, { x: 0, y: 300 }, 0.4),
      all((friend, i) => inTurn(friend.moves({ x: (i - 1) * APART, y: -120 }, 0.25), friend.moves({ y: -800 }, 0.3))),
    ),
    noise('splash'),
    all(friend => inTurn(friend.wears(snorkelling), friend.feels('bored'), friend.moves({ y: -490 }, 0.5))),
    shows(captain),
    together(fibs.says(1288), moves(swarm, { x: -900, opacity: 0 }, 1), moves(captain, { x: 235, y: 150 }, 1, smooth)),
  ],
});

/**
 * Roles count from 1 and the garments from 0, hence k + 1. A point 250 up is within reach of the
 * chest at 200, since up to 200 either way is allowed.
 */
export const solve = {
  1: [tap('star suit')],
  2: [tap('marshmallows')],
  3: [tap('clock')],
  4: dayClothes.map(({ name }, k) => drag(name, { to: pointOn(`role${k + 1}`, 0, 250) })),
  5: [rub('soot')],
};
/**
 * Dropping the coat on role2 fails because its owner, role1, stands 230 to the side and the reach
 * is 100. The third and fifth stages have no entry.
 */
export const wrong = {
  1: [tap('sunhat')],
  2: [tap('beehive')],
  4: [drag('coat', { to: 'role2' })],
};
