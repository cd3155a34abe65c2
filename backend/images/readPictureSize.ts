import sizeOf from 'buffer-image-size'

/** In pixels; nothing if that can't be read. */
export function readPictureSize(bytes: ArrayBuffer): { width?: number; height?: number } {
  try {
    const { width, height } = sizeOf(Buffer.from(bytes))
    return { width, height }
  } catch {
    return {}
  }
}
