import { type Art, at } from '../paint/art';
import { curtainedWindow, door, framed, garland, plant } from '../paint/furniture';
import { floorboards, panelling, tiledFloor, wallpaper } from '../paint/room';
import { scenery } from '../paint/setting';
import { cream } from '../palette';

/** An empty room, for a scene that brings its own furniture. */
export const papered = scenery('wall', s => [
  wallpaper(s),
  s.layout<Art>(panelling(s), false, panelling(s, cream, 120)),
  s.layout(floorboards, floorboards, tiledFloor)(s),
  at(0, s.top + 30, s.layout(false, garland(s), false)),
  s.wings(door(s), plant(s), at(0, 280, curtainedWindow(s)), at(0, 340, framed(s))),
]);
