// Draws the tiny previews that show while a logo loads, from the SVG beside each: npm run pictures
import { readFileSync } from 'node:fs'
import { chromium } from '@playwright/test'
import { findChromium } from './findChromium'

const LOGOS = ['src/core/tables/logos/morletta', 'src/core/tables/logos/quillmar']
const PIXELS = 8

const browser = await chromium.launch({ executablePath: findChromium() })
const page = await browser.newPage({ viewport: { width: PIXELS, height: PIXELS } })
for (const logo of LOGOS) {
  const svg = readFileSync(`${logo}.svg`, 'utf8')
  await page.setContent(
    `<style>body { margin: 0 } svg { display: block; width: 100vw; height: 100vh }</style>${svg}`,
  )
  await page.screenshot({ path: `${logo}-preview.png`, omitBackground: true })
}
await browser.close()
