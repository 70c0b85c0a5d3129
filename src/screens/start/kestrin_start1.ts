import { part, shape } from '../../engine';
import { FillsWindow } from '../../frame/FillsWindow';
import { Scene } from '../../frame/MVCS';
import { sky } from '../../play/look';
import { scene } from '../parts/scene';
import { wordmark } from '../parts/wordmark';

export default scene(
  'kestrin_start1',
  part(Scene),
  shape('ground', {}, { fill: sky }, part(FillsWindow)),
  wordmark({ y: 200 }),
);
