import { GifEncoder } from './GifEncoder'
import { planGif } from './planGif'

/** Some browsers don't seek when a video is already at the wanted time. */
const START_S = 1e-7

const hear = (video: HTMLVideoElement, event: string) =>
  new Promise((resolve, reject) => {
    video.addEventListener(event, resolve, { once: true })
    video.addEventListener('error', () => reject(video.error), { once: true })
  })

function seek(video: HTMLVideoElement, seconds: number) {
  const hasMoved = hear(video, 'seeked')
  video.currentTime = seconds
  return hasMoved
}

async function convert(video: HTMLVideoElement, encoder: GifEncoder): Promise<Blob> {
  await hear(video, 'loadedmetadata')
  // If some browsers can't decode a video, they play its sound alone.
  if (!video.videoWidth) throw new Error('The browser cannot decode the pictures of this video')
  // Browsers don't write the length into videos that they record, but find it when they seek to the end.
  if (video.duration === Infinity) await seek(video, Number.MAX_SAFE_INTEGER)
  const { width, height, times } = planGif(video)
  const canvas = new OffscreenCanvas(width, height)
  const context = canvas.getContext('2d')!
  for (const time of times) {
    await seek(video, Math.max(time, START_S))
    context.drawImage(video, 0, 0, width, height)
    encoder.add(canvas.transferToImageBitmap())
  }
  return encoder.finish()
}

/** Turns a video into a small GIF without sound. Rejects when the browser can't play it, and when the signal aborts. */
export async function convertVideoToGif(file: File, signal: AbortSignal): Promise<Blob> {
  const encoder = new GifEncoder()
  const video = document.createElement('video')
  video.muted = true
  video.playsInline = true
  video.preload = 'auto'
  video.src = URL.createObjectURL(file)
  const end = new Promise<never>((_, reject) => {
    signal.addEventListener('abort', () => reject(signal.reason))
  })
  try {
    return await Promise.race([convert(video, encoder), encoder.failure, end])
  } finally {
    encoder.close()
    URL.revokeObjectURL(video.src)
    video.removeAttribute('src')
    video.load()
  }
}
