/** Installs what a bare machine lacks. Uses nothing but Node.js itself, since it runs before any package is there. */
import { execFileSync, spawnSync } from 'node:child_process';
import { existsSync, statSync, utimesSync } from 'node:fs';
import { fileURLToPath } from 'node:url';

export const projectFolder = fileURLToPath(new URL('..', import.meta.url));
process.chdir(projectFolder);

const fail = message => {
  console.error(message);
  process.exit(1);
};

const [major, minor] = process.versions.node.split('.').map(Number);
if (major < 20 || (major === 20 && minor < 19))
  fail(`This project needs Node.js 20.19 or newer; this is ${process.version}.`);

/** Installs the packages when they are missing or older than their list. */
export function ensurePackages() {
  const installed = 'node_modules/.package-lock.json';
  if (existsSync(installed) && statSync(installed).mtimeMs >= statSync('package-lock.json').mtimeMs) return;
  console.log('Installing packages...');
  const { status } = spawnSync('npm', ['ci', '--no-audit', '--no-fund', '--loglevel=error'], { stdio: 'inherit' });
  if (status !== 0) fail('The packages could not be installed: run "npm ci" and follow what it says.');
  utimesSync(installed, new Date(), new Date());
}

const has = command => spawnSync('which', [command]).status === 0;

/** The browser for the tests: the one that CHROMIUM_PATH names, or else the system's. */
export function findChromium() {
  const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];
  const name = names.find(has);
  return process.env.CHROMIUM_PATH ?? (name && execFileSync('which', [name], { encoding: 'utf8' }).trim());
}

const hasFont = family => spawnSync('fc-list', [family], { encoding: 'utf8' }).stdout?.trim();

/** Chinese texts need fonts; without them they are boxes, also in the sandbox's pictures. */
export function ensureFonts() {
  const missing = [
    !hasFont('Noto Sans CJK SC') && 'fonts-noto-cjk',
    !hasFont('Noto Color Emoji') && 'fonts-noto-color-emoji',
  ].filter(Boolean);
  installFromDebian(missing, 'Chinese texts may show as boxes');
}

export function ensureChromium() {
  if (!findChromium()) installFromDebian(['chromium'], 'The browser tests cannot run');
}

/** The sandbox starts the gateway when somebody enters a voice room. */
export function ensureMediaGateway() {
  if (has('janus')) return;
  installFromDebian(['janus'], 'The voice rooms are silent');
  // On systems with services the package has started a gateway by itself, which anybody could use.
  if (has('janus') && has('systemctl')) asRoot(['systemctl', 'disable', '--now', 'janus']);
}

/** Runs a command as root, where that needs no password. Says whether it has succeeded. */
function asRoot(command, stdio = 'ignore') {
  const [program, ...args] = process.getuid?.() === 0 ? command : ['sudo', '--non-interactive', ...command];
  return spawnSync(program, args, { stdio }).status === 0;
}

function installFromDebian(packages, otherwise) {
  if (!packages.length) return;
  if (has('apt-get') && asRoot(['true'])) {
    console.log(`Installing ${packages.join(', ')}...`);
    // When only one of many package lists can't be fetched, the packages may still be found.
    asRoot(['apt-get', 'update']);
    const install = ['env', 'DEBIAN_FRONTEND=noninteractive', 'apt-get', 'install', '-y', '--no-install-recommends'];
    if (asRoot([...install, ...packages], ['ignore', 'ignore', 'inherit'])) return;
  }
  console.warn(
    `${otherwise}: install ${packages.join(' and ')} (on Debian: sudo apt-get install ${packages.join(' ')}).`,
  );
}
