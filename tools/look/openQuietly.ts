import { openPage } from '../../src/engine/browser';

/** Opens the game in a tool's page. It logs a lot, and every line would be sent to the tool. */
export function openQuietly() {
  console.log = () => {};
  return openPage(document.querySelector<HTMLElement>('#game')!);
}
