import { type Place, part } from '#engine';
import { Body, BoxCollider } from '#physics';

/** The parts for a level's root that tell its script what lies in an area. Walls belong on other nodes. */
export const container = ({ x = 0, y = 0, width = 0, height = 0 }: Place) => [
  part(Body, { kind: 'static', reports: true }),
  part(BoxCollider, { offset: { x, y }, width, height, sensor: true }),
];
