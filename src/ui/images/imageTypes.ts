export const SUPPORTED_IMAGE_TYPES = [
  'image/png',
  'image/x-png',
  'image/jpeg',
  'image/pjpeg',
  'image/gif',
  'image/bmp',
  'image/webp',
]

export const isSupportedImageType = (mimeType: string) => SUPPORTED_IMAGE_TYPES.includes(mimeType)

/** The types that may be compressed again; a GIF would lose its animation. */
export const isSupportedImageTypeWithoutGif = (mimeType: string) =>
  mimeType !== 'image/gif' && isSupportedImageType(mimeType)
