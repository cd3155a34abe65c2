import TinySDF from '@mapbox/tiny-sdf'

const CHARACTERS = [..."ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789'’-.&"]
const SIZE = 48
const COLUMNS = 12

/** Draws the letters of the system's own font, as tools for bitmap fonts do. Returns the addresses of the two files. */
export async function makeFont(): Promise<{ fontFamily: string; fontTexture: string }> {
  const drawing = new TinySDF({ fontSize: SIZE, fontWeight: '600', cutoff: 0.5, radius: SIZE / 4 })
  const glyphs = CHARACTERS.map((char) => ({ char, ...drawing.draw(char) }))
  const cell = Math.max(...glyphs.flatMap(({ width, height }) => [width, height]))
  const rows = Math.ceil(glyphs.length / COLUMNS)
  const canvas = Object.assign(document.createElement('canvas'), {
    width: COLUMNS * cell,
    height: rows * cell,
  })
  const context = canvas.getContext('2d')!
  const buffer = (drawing as unknown as { buffer: number }).buffer
  const chars = glyphs.map((glyph, index) => {
    const { char, data, width, height, glyphTop, glyphLeft, glyphAdvance } = glyph
    const [x, y] = [(index % COLUMNS) * cell, Math.floor(index / COLUMNS) * cell]
    const picture = context.createImageData(width, height)
    for (const [pixel, distance] of data.entries())
      picture.data.set([distance, distance, distance, 255], 4 * pixel)
    context.putImageData(picture, x, y)
    return {
      char,
      x,
      y,
      width,
      height,
      xoffset: glyphLeft - buffer,
      yoffset: SIZE - glyphTop - buffer,
      xadvance: glyphAdvance,
    }
  })
  const description = {
    info: { size: SIZE, charset: CHARACTERS },
    common: { lineHeight: 1.2 * SIZE, scaleW: canvas.width, scaleH: canvas.height },
    chars: [
      ...chars,
      { char: ' ', x: 0, y: 0, width: 0, height: 0, xoffset: 0, yoffset: 0, xadvance: SIZE / 4 },
    ],
  }
  const texture = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve))
  return {
    fontFamily: URL.createObjectURL(new Blob([JSON.stringify(description)])),
    fontTexture: URL.createObjectURL(texture!),
  }
}
