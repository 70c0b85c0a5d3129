import { pic, picture } from '#engine';
import { appearsAtEnd, endsUp } from '#finale';
import { level, rightMark } from '#level';
import { type Animal, animals, dot, friend, inked, mirrored, type OwnAnimalLook, tails } from '#puppet';
import { coral, leaf, lilac, paint, painting, papered, square, WINDOW } from '#scenery';
import { tap } from '#solving';
import { answerButtons } from './ButtonLevel';
import { lines } from './CaseLevel';
import { clueCounter, evidenceTip } from './evidence';
import { feature, vantu_kel_level_75 } from './FeatureHunt';

type Trait = 'ear' | 'glasses' | 'freckles';

const BLACK_EAR = inked('M-6.5 6.8C-12 5-16 11-15.5 18C-15 22-11 22-10.3 18C-10 14-9 10-6.5 6.8Z', '#26222E', 0.9);
const FRECKLES = mirrored(
  dot(6.6, 22.6, 0.85, '#B5432A') + dot(9.2, 22.9, 0.85, '#B5432A') + dot(7.9, 25, 0.85, '#B5432A'),
);

/** A dog with some of the family's traits. */
function dog(...traits: Trait[]): OwnAnimalLook {
  const has = (trait: Trait) => traits.includes(trait);
  const animal: Animal = {
    ...animals.dog,
    name: `dog with ${traits.join(' ')}`,
    fur: '#FBE0B0',
    tail: tails.short,
    draw: fur => animals.dog.draw(fur) + (has('ear') ? BLACK_EAR : '') + (has('freckles') ? FRECKLES : ''),
  };
  return { animal, accessory: has('glasses') ? 'spectacles' : undefined };
}

const father = friend(
  'father',
  { ...dog('ear', 'glasses'), wears: 'waistcoat', feels: 'sad' },
  { x: -95, y: -140, size: 440 },
  endsUp('yum'),
);
const mother = friend(
  'mother',
  { ...dog('freckles'), wears: 'sundress', hat: 'hairBow', feels: 'sweat', looks: 'left' },
  { x: 160, y: -140, size: 440 },
  endsUp('love', 'clap'),
);
const pup = (name: string, x: number, look: OwnAnimalLook, ending = endsUp('surprise')) =>
  friend(name, { wears: 'plainShirt', ...look }, { x, y: -395, size: 290 }, ending);
const coneHat = picture('cone hat', 'soft-ice-cream', { ...square(0, 48, 160), angle: 180, scale: 0 }, appearsAtEnd());
const pups = {
  A: pup('first pup', -245, { ...dog('ear', 'glasses'), color: leaf }),
  B: pup(
    'their pup',
    0,
    { ...dog('ear', 'glasses', 'freckles'), color: coral, carries: { head: coneHat } },
    endsUp('yum', 'stand', pic('soft-ice-cream')),
  ),
  C: pup('third pup', 255, { ...dog('ear', 'freckles'), color: lilac }),
};
const touchNodeArr = [
  feature('glasses', { x: -105, y: 213, width: 210, height: 140 }),
  feature('freckles', { x: 160, y: 175, width: 180, height: 100 }),
];
const { block, edged, outlined, row } = paint;
/** Parts the parents from the line-up, and gives the pups a plain ground. */
const desk = painting('lost children desk', {}, [
  edged(block(0, -330, WINDOW.width, 280, '#6FA8CF')),
  row(5, 250, x => block(x, -310, 220, 220, '#7FB5D9', 18)),
  outlined(block(0, -66, WINDOW.width, 34, '#FFF6E3')),
]);
const { count, plate } = clueCounter(touchNodeArr.length, { x: -280, y: 160 });
const imgEvidenceBg = evidenceTip(2);

const { fields, bubbles } = lines({
  typesItself: true,
  opening: [
    ['我们的孩子走丢了！', { x: -95, y: 275, shift: -90, width: 370 }],
    ['长得像我们俩！', { x: 160, y: 275, shift: 25, width: 360 }],
  ],
  asides: [{ speaker: mother, line: ['哪儿像？点给我看！', { x: 160, y: 275, shift: 25, width: 364 }] }],
  punchLine: ['我只是去买冰淇淋啦！', { x: 0, y: -72, width: 560 }],
  reply: ['那我们的呢？', { x: -95, y: 275 }],
});

export default level(
  vantu_kel_level_75,
  '谁是他们的小孩？',
  { ...fields, touchNodeArr, amountLabel: count, imgEvidenceBg },
  papered({ variant: 0, horizon: -330, tone: 'butter', bare: true }),
  father,
  mother,
  desk,
  ...Object.values(pups),
  ...answerButtons(pups, 'B', { y: -435, reach: 330, why: { A: '没有雀斑！', C: '没有眼镜！' } }),
  ...touchNodeArr,
  plate,
  ...bubbles,
  imgEvidenceBg,
  rightMark(square(85, -420, 120)),
);

const circleAll = touchNodeArr.map(({ name }) => tap(name));
export const solve = [circleAll, tap('B')];
export const wrong = [circleAll, tap('A')];
