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
  // Each browser runs several processes. One browser per core makes the whole run no faster, and each test takes twice
  // as long.
  workers: Math.ceil(WORKERS / 2),
  forbidOnly: Boolean(process.env.CI),
  // Only failing tests wait this long. Journeys draw maps without a graphics card, so on a small machine they take
  // several times as long side by side as on their own.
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
      // The first two draw an address bar that nobody sees, which costs 1.5 s of processor time per page. The third
      // starts a process in advance that is rarely needed. The last one is from the runner's own list, which this one
      // replaces.
      args: [`--disable-features=${UNUSED_FEATURES}`],
    },
  },
})
