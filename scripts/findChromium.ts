import { existsSync } from 'node:fs'
import { chromium } from '@playwright/test'
import { installOnDebian } from './installOnDebian'

/** Chromium without windows. It saves a quarter of the processor's time by not drawing anything around the pages. */
const HEADLESS = '/usr/bin/chromium-headless-shell'

const CANDIDATES = [
  HEADLESS,
  '/usr/bin/chromium',
  '/usr/bin/chromium-browser',
  '/usr/bin/google-chrome',
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  'C:\\Program Files\\Google\\Chrome\\Application\\chrome.exe',
  chromium.executablePath(),
]

const find = () => process.env.CHROMIUM_PATH || CANDIDATES.find((path) => existsSync(path))

/** The path of the browser for the journeys. On Debian, it is installed if it is missing. */
export function findChromium(): string {
  if (!process.env.CHROMIUM_PATH && !existsSync(HEADLESS))
    installOnDebian('Chromium', 'chromium-headless-shell')
  const path = find()
  if (!path) {
    throw new Error('No browser found: run `npx playwright install chromium`, or name one in CHROMIUM_PATH.')
  }
  // The runner's workers inherit this, so they don't try to install it again.
  process.env.CHROMIUM_PATH = path
  return path
}
