import { execFileSync } from 'node:child_process'
import { existsSync } from 'node:fs'

const CANDIDATES = [
  process.env.CHROMIUM_PATH,
  '/usr/bin/chromium',
  '/usr/bin/chromium-browser',
  '/usr/bin/google-chrome',
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  'C:\\Program Files\\Google\\Chrome\\Application\\chrome.exe',
]

const find = () => CANDIDATES.find((path) => path && existsSync(path))

/** The browser for the journeys. On a bare Debian machine it is installed first. */
export function findChromium(): string {
  const isBareDebian = !find() && existsSync('/usr/bin/apt-get') && process.getuid?.() === 0
  if (isBareDebian) {
    console.log('Installing Chromium …')
    execFileSync('apt-get', ['update', '-q'], { stdio: 'ignore' })
    execFileSync('apt-get', ['install', '-y', '-q', 'chromium'], {
      stdio: ['ignore', 'ignore', 'inherit'],
      env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' },
    })
  }
  const path = find()
  if (!path) throw new Error('No Chromium or Chrome found. Install one, or name it in CHROMIUM_PATH.')
  return path
}
