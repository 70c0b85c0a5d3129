const PLATE =
  'position: fixed; left: 50%; box-sizing: border-box; width: max-content; max-width: min(92vw, 69vh); ' +
  'padding: .6em 1.1em; border: 3px solid #493222; border-radius: 1.4em; background: #fff; color: #493222; ' +
  'font: bold 15px/1.4 sans-serif; text-align: center; white-space: pre-line; pointer-events: none;';

let line: HTMLElement | undefined;

/** A slim line at the lower edge, where it covers nothing of a level; an empty text hides it. Touches go through. */
export function showLine(text: string) {
  if (!line) {
    line = document.body.appendChild(document.createElement('div'));
    line.role = 'status';
    line.style.cssText = `${PLATE} bottom: env(safe-area-inset-bottom); transform: translateX(-50%); padding-block: 0`;
  }
  line.textContent = text;
  line.hidden = !text;
}

/** Covers the whole page with a message, for a game that can't go on. */
export function showCurtain(text: string) {
  const curtain = document.body.appendChild(document.createElement('div'));
  curtain.role = 'alert';
  curtain.style.cssText = 'position: fixed; top: 0; left: 0; width: 100%; height: 100%; background: #49322299';
  const plate = curtain.appendChild(document.createElement('div'));
  plate.style.cssText = `${PLATE} top: 50%; transform: translate(-50%, -50%)`;
  plate.textContent = text;
}
