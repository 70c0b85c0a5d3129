import { DESIGN, screen, stage } from '../../engine';

/** Shows the whole design size, and more at the sides or above and below. */
export function fitScreen() {
  const { width, height } = screen.frame;
  screen.fit = width / height >= DESIGN.width / DESIGN.height ? 'height' : 'width';
  stage.fit();
}
