/*
 * Checks that the dolls of -187 open only when two fingers part one above the other, and far
 * enough.
 */
import { solve as openDolls } from '../../../src/levels/swipe/pinch/vantu_kel_level-187';
import { multiTouch, repeat } from '../../../src/play/solving';
import { testOutcomes } from '../testOutcomes';

const sideways = multiTouch(
  [
    [30, -150],
    [200, -150],
  ],
  [
    [-30, -150],
    [-200, -150],
  ],
);
/**
 * Both fingers start around y = -150: spread(300, 420) goes from 0 and -300 to 60 and -360. After
 * it, even 60 to 200 is too little.
 */
const spread = (from: number, to: number) =>
  multiTouch(
    [
      [0, from / 2 - 150],
      [0, to / 2 - 150],
    ],
    [
      [0, -from / 2 - 150],
      [0, -to / 2 - 150],
    ],
  );

testOutcomes([
  ['-187', 'fingers side by side open no doll', repeat(3, sideways), 'nothing'],
  [
    '-187',
    'the first pinch sets the distance for all dolls',
    [spread(300, 420), repeat(2, spread(60, 200))],
    'nothing',
  ],
  ['-187', 'the dolls open after a pinch the wrong way', [sideways, ...openDolls], 'won'],
]);
