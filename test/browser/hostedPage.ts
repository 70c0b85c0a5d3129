// Goes into a test's build before the game: puts the host's double in place and opens the game to the test.
import * as engine from '../../src/engine';
import * as spots from '../../src/play/solving/spots';
import { doubles } from '../hosts/doubles';
import { play } from './pageHands';

const host = doubles.ByteDance(engine.clock.after);
const hosted = { host, play };
export type Hosted = typeof hosted;

Object.assign(window, host.globals, { hosted, game: { engine, spots } });
