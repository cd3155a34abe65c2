// Draws the PNG pictures that ship with the app from the SVG beside each: npm run pictures
import { readdirSync, readFileSync } from 'node:fs'
import { basename, join } from 'node:path'
import { chromium } from '@playwright/test'
import { findChromium } from './findChromium'

const FOLDERS = ['src/core/tables/logos', 'src/ui/images/files']

/** These ship as they are. */
const VECTOR_PICTURES = ['location-pin', 'tessary-explore-logo-with-name']

/** These also have a tiny preview, shown while the picture loads. */
const WITH_PREVIEW = ['morletta', 'quillmar']
const PREVIEW_PIXELS = 8

const browser = await chromium.launch({ executablePath: findChromium() })
const page = await browser.newPage()

async function draw(svg: string, width: number, height: number, file: string) {
  await page.setViewportSize({ width, height })
  await page.setContent(
    `<style>body { margin: 0 } svg { display: block; width: 100vw; height: 100vh }</style>${svg}`,
  )
  await page.screenshot({ path: file, omitBackground: true })
}

for (const folder of FOLDERS) {
  for (const source of readdirSync(folder).filter((file) => file.endsWith('.svg'))) {
    const name = basename(source, '.svg')
    if (VECTOR_PICTURES.includes(name)) continue
    const svg = readFileSync(join(folder, source), 'utf8')
    const [, width, height] = /width="(\d+)" height="(\d+)"/.exec(svg)!.map(Number) as [
      number,
      number,
      number,
    ]
    await draw(svg, width, height, join(folder, `${name}.png`))
    if (WITH_PREVIEW.includes(name)) {
      await draw(svg, PREVIEW_PIXELS, PREVIEW_PIXELS, join(folder, `${name}-preview.png`))
    }
  }
}
await browser.close()
