// Brings the packages up to date, and with --browser what the browser tests need. Runs before any package is there.
import { spawnSync } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';
import { findChromium } from './chromium.js';

/** @param {string} command */
function run(command) {
  const { status } = spawnSync(command, { shell: true, stdio: 'inherit' });
  if (status) process.exit(status);
}

/** @typedef {{ version: string, optional?: boolean, os?: string[], cpu?: string[] }} Package */

/** @param {string} file @returns {Record<string, Package>} */
const packagesIn = file => (existsSync(file) ? JSON.parse(readFileSync(file, 'utf8')).packages : {});

/** A folder that was copied, or is shared with another system, brings that one's packages. @param {Package} installed */
const isForHere = ({ os = [process.platform], cpu = [process.arch] }) =>
  os.includes(process.platform) && cpu.includes(process.arch);

function packagesFit() {
  const installed = packagesIn('node_modules/.package-lock.json');
  const areWanted = Object.entries(packagesIn('package-lock.json')).every(
    ([path, wanted]) => !path || installed[path]?.version === wanted.version || (wanted.optional && !installed[path]),
  );
  return areWanted && Object.values(installed).every(isForHere);
}

function missingForBrowserTests() {
  const missing = findChromium() ? [] : ['chromium'];
  const fonts = spawnSync('fc-list', [':lang=zh-cn'], { encoding: 'utf8' });
  if (process.platform === 'linux' && !fonts.stdout?.trim()) missing.push('fonts-noto-cjk');
  return missing;
}

if (!packagesFit()) run('npm ci');

const missing = process.argv.includes('--browser') ? missingForBrowserTests() : [];
if (missing.length) {
  const isDebian = existsSync('/etc/os-release') && /^ID=debian$/m.test(readFileSync('/etc/os-release', 'utf8'));
  if (isDebian && process.getuid?.() === 0) {
    run('apt-get update -qq');
    run(
      `DEBIAN_FRONTEND=noninteractive apt-get install -qq -y --no-install-recommends ${missing.join(' ')} > /dev/null`,
    );
  } else {
    console.warn(`The browser tests need ${missing.join(' and ')}. On Debian: sudo apt install ${missing.join(' ')}`);
    console.warn('A Chromium or Chrome in an unusual place is found when CHROMIUM holds its path.');
  }
}
