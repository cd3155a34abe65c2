import { LRUCache } from 'lru-cache'

/** In pixels. */
export interface PictureSize {
  readonly width: number
  readonly height: number
}

/** The size of a picture in a box: whole, in its own proportions, and never larger than it is. */
export function fitPicture({ width, height }: PictureSize, box: PictureSize): PictureSize {
  const scale = Math.min(1, box.width / width, box.height / height)
  return { width: width * scale, height: height * scale }
}

const measured = new LRUCache<string, PictureSize>({ max: 500 })

/** The size of a picture that has loaded before. With it, a message that doesn't give the size has its room at once. */
export const getMeasuredSize = (url: string): PictureSize | undefined => measured.get(url)

export function rememberSize(url: string, size: PictureSize): void {
  // A data URL is the picture itself, which would stay in memory.
  if (!url.startsWith('data:')) measured.set(url, size)
}
