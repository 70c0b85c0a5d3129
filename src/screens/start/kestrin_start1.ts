/*
 * Shows a bare title, the wordmark on a sky ground, under a plain Scene without buttons.
 */
import { part } from '../../engine';
import { Scene } from '../../frame/MVCS';
import { sky } from '../../play/look';
import { ground } from '../parts/ground';
import { scene } from '../parts/scene';
import { wordmark } from '../parts/wordmark';

export default scene('kestrin_start1', part(Scene), ground(sky), wordmark({ y: 200 }));
