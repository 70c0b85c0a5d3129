import { Prefab, part, picture } from '#engine';
import { Body, CircleCollider } from '#physics';

/** A ball of `BottleBall`, which gives it its size and its picture. It is slippery, so that a heap settles well. */
export default new Prefab(
  picture(
    'ball',
    'tennis-ball',
    {},
    part(Body, { reports: true }),
    part(CircleCollider, { bounce: 0.15, friction: 0.02 }),
  ),
);
