import { timeout } from '@/core/time/timeout'
import { SUPPORTED_IMAGE_TYPES } from './imageTypes'

const LOAD_LIMIT_MS = 5000

/** A picture's own size in px. Rejects if the picture can't be read, or doesn't load in time. */
export function getImageDimensions(url: string): Promise<{ naturalWidth: number; naturalHeight: number }> {
  const image = new Image()
  const loaded = new Promise<{ naturalWidth: number; naturalHeight: number }>((resolve, reject) => {
    image.onload = () => resolve({ naturalWidth: image.naturalWidth, naturalHeight: image.naturalHeight })
    image.onerror = () => reject(new Error('The picture can’t be read'))
  })
  image.src = url
  return Promise.race([loaded, timeout(LOAD_LIMIT_MS, 'Timeout to get image dimension reached!')])
}

export const readAsDataUrl = (file: Blob): Promise<string> =>
  new Promise((resolve, reject) => {
    const reader = new FileReader()
    reader.onload = () => resolve(reader.result as string)
    reader.onerror = () => reject(reader.error)
    reader.readAsDataURL(file)
  })

/**
 * Rejects anything that is not a picture before downloading it. Uses plain `fetch`, since the session's headers must
 * not reach the picture's host.
 */
export async function fetchImageAsDataUrl(url: string): Promise<string> {
  const response = await fetch(url, { headers: { Accept: SUPPORTED_IMAGE_TYPES.join(', ') } })
  if (!response.ok) throw new Error('Response not ok')
  if (!response.headers.get('Content-Type')?.startsWith('image/')) {
    void response.body?.cancel()
    throw new Error('Not an image')
  }
  return readAsDataUrl(await response.blob())
}
