import { existsSync } from 'node:fs'
import { chromium } from '@playwright/test'
import { installOnDebian } from './installOnDebian'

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
  if (!find()) installOnDebian('Chromium', 'chromium')
  const path = find()
  if (!path) {
    throw new Error('No browser found: run `npx playwright install chromium`, or name one in CHROMIUM_PATH.')
  }
  return path
}
