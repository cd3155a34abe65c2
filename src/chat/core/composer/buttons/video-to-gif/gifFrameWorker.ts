import { applyPalette, GIFEncoder, quantize } from 'gifenc'
import type { GifFrame } from './GifFrame'

const MAX_COLORS = 256

/** Browsers ignore so short a delay, and show each frame for 100 ms: as fast as the frames were taken. */
const DELAY_MS = 10

function readPixels(image: ImageBitmap): ImageData {
  const { width, height } = image
  const context = new OffscreenCanvas(width, height).getContext('2d')!
  context.drawImage(image, 0, 0)
  image.close()
  return context.getImageData(0, 0, width, height)
}

self.onmessage = ({ data: { image, isFirst, answer } }: MessageEvent<GifFrame>) => {
  const { data, width, height } = readPixels(image)
  const palette = quantize(data, MAX_COLORS)
  const gif = GIFEncoder({ auto: false })
  if (isFirst) gif.writeHeader()
  gif.writeFrame(applyPalette(data, palette), width, height, { palette, first: isFirst, delay: DELAY_MS })
  const bytes = gif.bytes()
  answer.postMessage(bytes, [bytes.buffer])
}
