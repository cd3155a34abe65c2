import { BufferGeometry, Float32BufferAttribute, Mesh } from 'three'
import type { LabelFont } from './loadLabelFont'

const measure = (text: string, { glyphs }: LabelFont): number =>
  [...text].reduce((width, char) => width + (glyphs.get(char)?.xadvance ?? 0), 0)

/** Puts as many words into each line as fit. */
function breakLines(text: string, font: LabelFont, maxWidth: number): string[] {
  const lines: string[] = []
  for (const word of text.split(' ')) {
    const longer = lines.length ? `${lines.at(-1)} ${word}` : word
    if (lines.length && measure(longer, font) <= maxWidth) lines[lines.length - 1] = longer
    else lines.push(word)
  }
  return lines
}

/** A text that lies flat, with its middle at the origin. */
export function createTextBlock(text: string, size: number, maxWidth: number, font: LabelFont): Mesh {
  const { info, common, glyphs, material } = font
  const scale = size / info.size
  const lines = breakLines(text, font, maxWidth / scale)
  const positions: number[] = []
  const uvs: number[] = []
  const index: number[] = []
  for (const [row, line] of lines.entries()) {
    let left = -measure(line, font) / 2
    const top = (lines.length / 2 - row) * common.lineHeight
    for (const char of line) {
      const glyph = glyphs.get(char)
      if (!glyph) continue
      const first = positions.length / 3
      for (const [right, down] of [
        [0, 0],
        [0, 1],
        [1, 1],
        [1, 0],
      ] as const) {
        const x = left + glyph.xoffset + right * glyph.width
        const y = top - glyph.yoffset - down * glyph.height
        positions.push(x * scale, y * scale, 0)
        const [pictureX, pictureY] = [glyph.x + right * glyph.width, glyph.y + down * glyph.height]
        uvs.push(pictureX / common.scaleW, 1 - pictureY / common.scaleH)
      }
      index.push(first, first + 1, first + 2, first, first + 2, first + 3)
      left += glyph.xadvance
    }
  }
  const geometry = new BufferGeometry()
  geometry.setAttribute('position', new Float32BufferAttribute(positions, 3))
  geometry.setAttribute('uv', new Float32BufferAttribute(uvs, 2))
  geometry.setIndex(index)
  return new Mesh(geometry, material)
}
