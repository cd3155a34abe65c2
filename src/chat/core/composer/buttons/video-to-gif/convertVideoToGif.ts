import { GifEncoder } from './GifEncoder'
import { planGif } from './planGif'

/** Some browsers do not move a video to where it is already. */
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
  // Some browsers play the sound alone of what they can't decode.
  if (!video.videoWidth) throw new Error('The browser knows no pictures of this video')
  // Browsers write no length into what they record, and find it at the end.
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

/** Makes a small GIF of a video, without its sound. Rejects when the browser can't play it, and with the signal. */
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
