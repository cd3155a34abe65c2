import { type StdioOptions, spawnSync } from 'node:child_process'
import { existsSync } from 'node:fs'
import { chromium } from '@playwright/test'

const CANDIDATES = [
  '/usr/bin/chromium',
  '/usr/bin/chromium-browser',
  '/usr/bin/google-chrome',
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  'C:\\Program Files\\Google\\Chrome\\Application\\chrome.exe',
  chromium.executablePath(),
]

const find = () => process.env.CHROMIUM_PATH || CANDIDATES.find((path) => existsSync(path))

/** The path of the browser for the journeys. On a bare Debian machine it is installed first. */
export function findChromium(): string {
  const isBareDebian = !find() && existsSync('/usr/bin/apt-get') && process.getuid?.() === 0
  if (isBareDebian) {
    console.log('Installing Chromium …')
    const stdio: StdioOptions = ['ignore', 'ignore', 'inherit']
    spawnSync('apt-get', ['update', '-q'], { stdio })
    spawnSync('apt-get', ['install', '-y', '-q', 'chromium'], {
      stdio,
      env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' },
    })
  }
  const path = find()
  if (!path) {
    throw new Error('No browser found: run `npx playwright install chromium`, or name one in CHROMIUM_PATH.')
  }
  return path
}
