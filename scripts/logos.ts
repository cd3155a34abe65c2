// Draws the PNG of each logo from the SVG beside it, and the tiny preview of those that have one:
// npx tsx scripts/logos.ts
import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { chromium } from '@playwright/test'
import { findChromium } from './findChromium'

const folder = join(import.meta.dirname, '../src/core/tables/logos')
const PREVIEW_PIXELS = 8
const WITH_PREVIEW = ['morletta', 'quillmar']

const browser = await chromium.launch({ executablePath: findChromium() })
const page = await browser.newPage()

async function draw(svg: string, width: number, file: string) {
  await page.setViewportSize({ width, height: width })
  await page.setContent(
    `<style>body { margin: 0 } svg { display: block; width: 100vw; height: auto }</style>${svg}`,
  )
  await page.screenshot({ path: join(folder, file) })
}

for (const source of readdirSync(folder).filter((file) => file.endsWith('.svg'))) {
  const svg = readFileSync(join(folder, source), 'utf8')
  const name = source.replace('.svg', '')
  await draw(svg, Number(/width="(\d+)"/.exec(svg)![1]), `${name}.png`)
  if (WITH_PREVIEW.includes(name)) await draw(svg, PREVIEW_PIXELS, `${name}-preview.png`)
}
await browser.close()
