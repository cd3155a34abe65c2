import { defineConfig } from '@playwright/test'
import { IN_GRIMHOLLOW, type Setting } from './journeys/journey'
import { findChromium } from './scripts/findChromium'
import { WORKERS } from './testing/workers'

const UNUSED_FEATURES = [
  'WebUIOmniboxPopup',
  'WebUIOmniboxAimPopup',
  'SpareRendererForSitePerProcess',
  'PaintHolding',
].join()

export default defineConfig<Setting>({
  testDir: 'journeys',
  globalSetup: ['./scripts/installWebKit', './scripts/installFonts'],
  fullyParallel: true,
  // A browser is busy in several processes. With one for each core, all take as long, but each one twice as long.
  workers: Math.ceil(WORKERS / 2),
  forbidOnly: Boolean(process.env.CI),
  // Only what has failed waits so long. Side by side on a small machine, journeys take several times as long as alone:
  // they draw maps without a graphics card.
  timeout: 90_000,
  expect: { timeout: 20_000 },
  reporter: 'list',
  projects: [
    { name: 'app' },
    { name: 'Grimhollow', grep: new RegExp(IN_GRIMHOLLOW.tag), use: { isInGrimhollow: true } },
  ],
  use: {
    viewport: { width: 390, height: 844 },
    deviceScaleFactor: 2,
    hasTouch: true,
    trace: { mode: 'retain-on-failure', screenshots: false },
    launchOptions: {
      executablePath: findChromium(),
      // The first two draw an address bar that nobody sees, which takes a second and a half of processor time for
      // each page. The third starts a process ahead for a page that seldom comes. The last one the runner itself wants
      // off, whose own list this replaces.
      args: [`--disable-features=${UNUSED_FEATURES}`],
    },
  },
})
