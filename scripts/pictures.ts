// Draws the pictures that are made from others: npm run pictures
import { readdirSync, readFileSync } from 'node:fs'
import { chromium } from '@playwright/test'
import { CLUSTER_DOT_ROWS } from '../src/map/engine/overlay/atlases/CLUSTER_DOT_ICONS'
import { DOT_SQUARE, type DotRow } from '../src/map/engine/overlay/atlases/layOutDots'
import { OUTLINE_SIZE } from '../src/map/engine/overlay/atlases/MapIconAtlasMappings'
import { PUBLIC_MAP_DOT_ROWS } from '../src/map/engine/overlay/atlases/PUBLIC_MAP_DOT_ICONS'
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

/**
 * Draws a distance field: each pixel's distance from the edge of the shapes. The edge is middle grey. It turns black
 * `OUTLINE_SIZE` pixels outside the edge, and white as far inside. Each shade is the edge drawn with another line
 * width.
 */
function drawDistances(shapes: string[], width: number, height: number): string {
  const drawEdges = (side: 1 | -1) =>
    Array.from({ length: 4 * OUTLINE_SIZE }, (_, step) => {
      const distance = OUTLINE_SIZE - step / 4
      const shade = 255 * (0.5 + (side * distance) / (2 * OUTLINE_SIZE))
      const stroke = `fill="none" stroke="rgb(${shade},${shade},${shade})" stroke-width="${2 * distance}" stroke-linejoin="round" vector-effect="non-scaling-stroke"`
      return shapes.map((shape) => shape.replace('class="edge"', stroke)).join('')
    }).join('')
  return `<svg viewBox="0 0 ${width} ${height}"><rect width="100%" height="100%"/>${drawEdges(-1)}<mask id="inside" fill="#fff">${shapes.join('')}</mask><g mask="url(#inside)"><rect width="100%" height="100%" fill="#fff"/>${drawEdges(1)}</g></svg>`
}

// The tiny previews that show while a logo loads.
for (const logo of ['src/core/tables/logos/morletta', 'src/core/tables/logos/quillmar']) {
  await draw(readFileSync(`${logo}.svg`, 'utf8'), 8, 8, `${logo}-preview.png`)
}

const ATLASES = 'src/map/engine/overlay/atlases'

/** Draws each dot as it usually looks and, beside it, as it looks when selected. */
async function drawDots(file: string, rows: readonly DotRow[], radius: number, selectedRadius: number) {
  const dots = rows.flatMap((row, y) =>
    Object.values(row).flatMap((colour, column) => {
      const circle = (x: number, radius: number, edge: string) => {
        const [cx, cy] = [(2 * column + x + 0.5) * DOT_SQUARE, (y + 0.5) * DOT_SQUARE]
        return `<circle cx="${cx}" cy="${cy + 1.5}" r="${radius + 2.5}" fill="#0d1522" opacity=".18"/><circle cx="${cx}" cy="${cy}" r="${radius}" fill="${colour}" stroke="${edge}" stroke-width="4"/>`
      }
      return [circle(0, radius, '#fff'), circle(1, selectedRadius, '#22344f')]
    }),
  )
  const [width, height] = [2 * Object.keys(rows[0]!).length * DOT_SQUARE, rows.length * DOT_SQUARE]
  await draw(
    `<svg viewBox="0 0 ${width} ${height}">${dots.join('')}</svg>`,
    width,
    height,
    `${ATLASES}/${file}`,
  )
}

// The dots on maps that are zoomed out.
await drawDots('map-cluster-dots.png', CLUSTER_DOT_ROWS, 12, 17)
await drawDots('community-map-cluster-dots.png', PUBLIC_MAP_DOT_ROWS, 18, 23)

// The icons on a map that is zoomed in.
for (const file of readdirSync(ATLASES).filter((file) => file.endsWith('.svg'))) {
  const svg = readFileSync(`${ATLASES}/${file}`, 'utf8')
  const [width, height] = svg
    .match(/viewBox="0 0 (\d+) (\d+)"/)!
    .slice(1)
    .map(Number) as [number, number]
  const name = `${ATLASES}/${file.replace('.svg', '')}`
  await draw(svg, width, height, `${name}.png`)
  const edges = svg.match(/<[^>]* class="edge"[^>]*>/g)
  if (edges) await draw(drawDistances(edges, width, height), width, height, `${name}-sdf.png`)
}
await browser.close()
