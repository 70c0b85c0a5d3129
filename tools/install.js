// Brings the packages up to date, and with --browser what the browser tests need. Runs before any package is there.
import { spawnSync } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';
import { findChromium } from './chromium.js';

/** @param {string} command */
function run(command) {
  const { status } = spawnSync(command, { shell: true, stdio: 'inherit' });
  if (status) process.exit(status);
}

/** @typedef {{ version: string, optional?: boolean, os?: string | string[], cpu?: string | string[] }} Package */

/** @param {string} file @returns {Record<string, Package>} */
const packagesIn = file => (existsSync(file) ? JSON.parse(readFileSync(file, 'utf8')).packages : {});

/** Packages name the system or systems that they are for, or with "!" those that they aren't for. */
function suits(/** @type {string | string[]} */ named, /** @type {string} */ here) {
  const names = [named].flat();
  return names.includes(here) || names.every(name => name.startsWith('!') && name !== `!${here}`);
}

/** A folder that was copied, or is shared with another system, brings that one's packages. @param {Package} wanted */
const isForHere = ({ os = [], cpu = [] }) => suits(os, process.platform) && suits(cpu, process.arch);

function packagesFit() {
  const installed = packagesIn('node_modules/.package-lock.json');
  return Object.entries(packagesIn('package-lock.json')).every(([path, wanted]) => {
    if (!path) return true;
    // npm's list may also name what was left out, or what another install has taken away
    if (!existsSync(`${path}/package.json`)) return wanted.optional;
    return installed[path]?.version === wanted.version && isForHere(wanted);
  });
}

function missingForBrowserTests() {
  const missing = findChromium() ? [] : ['chromium'];
  const fonts = spawnSync('fc-list', [':lang=zh-cn'], { encoding: 'utf8' });
  if (process.platform === 'linux' && !fonts.stdout?.trim()) missing.push('fonts-noto-cjk');
  return missing;
}

// the environment may ask for the old way, which leaves some out, and wins over .npmrc
if (!packagesFit()) run('npm ci --legacy-peer-deps=false');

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
