import { applyPalette, GIFEncoder, quantize } from 'gifenc'
import type { GifFrame } from './GifFrame'

const MOST_COLORS = 256

/** Browsers take so short a time for none, and show each frame for 100 ms: as fast as the frames were taken. */
const DELAY_MS = 10

self.onmessage = ({ data: { image, isFirst, answer } }: MessageEvent<GifFrame>) => {
  const palette = quantize(image.data, MOST_COLORS)
  const gif = GIFEncoder({ auto: false })
  if (isFirst) gif.writeHeader()
  const colors = applyPalette(image.data, palette)
  gif.writeFrame(colors, image.width, image.height, { palette, first: isFirst, delay: DELAY_MS })
  const bytes = gif.bytes()
  answer.postMessage(bytes, [bytes.buffer])
}
