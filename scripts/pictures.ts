// Draws the pictures that are made from others: npm run pictures
import { readFileSync } from 'node:fs'
import { chromium } from '@playwright/test'
import {
  CLUSTER_DOT_ICON_MAPPING,
  CLUSTER_DOT_ROWS,
} from '../src/map/engine/overlay/atlases/CLUSTER_DOT_ICONS'
import { findChromium } from './findChromium'

const browser = await chromium.launch({ executablePath: findChromium() })
const page = await browser.newPage()

async function draw(svg: string, width: number, height: number, path: string) {
  await page.setViewportSize({ width, height })
  await page.setContent(
    `<style>body { margin: 0 } svg { display: block; width: 100vw; height: 100vh }</style>${svg}`,
  )
  await page.screenshot({ path, omitBackground: true })
}

// The tiny previews that show while a logo loads.
for (const logo of ['src/core/tables/logos/morletta', 'src/core/tables/logos/quillmar']) {
  await draw(readFileSync(`${logo}.svg`, 'utf8'), 8, 8, `${logo}-preview.png`)
}

// The dots that the map shows from afar.
const dots = CLUSTER_DOT_ROWS.flatMap((row) =>
  Object.entries(row).flatMap(([name, colour]) => {
    const circle = (icon: string, radius: number, edge: string) => {
      const { x, y, width } = CLUSTER_DOT_ICON_MAPPING[icon]!
      const [cx, cy] = [x + width / 2, y + width / 2]
      return `<circle cx="${cx}" cy="${cy + 2}" r="${radius + 4}" fill="#0d1522" opacity=".18"/><circle cx="${cx}" cy="${cy}" r="${radius}" fill="${colour}" stroke="${edge}" stroke-width="6"/>`
    }
    return [circle(name, 18, '#fff'), circle(`${name}On`, 25, '#22344f')]
  }),
)
await draw(
  `<svg viewBox="0 0 384 320">${dots.join('')}</svg>`,
  384,
  320,
  'src/map/engine/overlay/atlases/map-cluster-dots.png',
)
await browser.close()
