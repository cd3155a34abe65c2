import { logError } from '@/core/reporting/logError'
import { isSupportedImageType, isSupportedImageTypeWithoutGif } from '../images/imageTypes'
import { decodePicture } from './decodePicture'
import { MAX_UPLOAD_FILE_SIZE_BYTES } from './uploadLimits'
import { withoutPhotoDetails } from './withoutPhotoDetails'

const JPEG = 'image/jpeg'

/** In percent, since steps of 0.1 would add up to a rounding error and miss the last one. */
const BEST_QUALITY = 75
const QUALITY_STEP = 10

const SMALLEST_SCALE = 1 / 8

/** Upright, even if the camera was not. */
function draw(image: HTMLImageElement, canvas: HTMLCanvasElement, scale: number): void {
  canvas.width = image.naturalWidth * scale
  canvas.height = image.naturalHeight * scale
  const context = canvas.getContext('2d')
  if (!context) throw new Error('The picture is too large to be drawn')
  // JPEG has no transparency: transparent parts would turn black.
  context.fillStyle = '#fff'
  context.fillRect(0, 0, canvas.width, canvas.height)
  context.drawImage(image, 0, 0, canvas.width, canvas.height)
}

/** Null if the canvas has more pixels than the device can draw. */
const encode = (canvas: HTMLCanvasElement, quality: number) =>
  new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, JPEG, quality / 100))

async function compress(file: File): Promise<File> {
  const image = await decodePicture(file)
  const canvas = document.createElement('canvas')
  try {
    let quality = BEST_QUALITY
    let picture: Blob | null = null
    // iPhones take photos of 48 megapixels, but the web views of older systems draw only 16.
    for (let scale = 1; !picture && scale >= SMALLEST_SCALE; scale /= 2) {
      draw(image, canvas, scale)
      picture = await encode(canvas, quality)
    }
    while (picture && picture.size > MAX_UPLOAD_FILE_SIZE_BYTES && quality > QUALITY_STEP) {
      quality -= QUALITY_STEP
      picture = await encode(canvas, quality)
    }
    if (!picture) throw new Error('The picture could not be encoded')
    return new File([picture], file.name.replace(/\.(png|jpe?g|bmp|webp|gif)$/i, '.jpg'), { type: JPEG })
  } finally {
    // Frees the memory at once. The canvas would keep it until the next garbage collection, and phones have little.
    canvas.width = 0
    canvas.height = 0
  }
}

/** Judges by the content, since photos may also be labelled as GIFs. */
const isGif = async (file: File) =>
  !isSupportedImageTypeWithoutGif(file.type) && (await file.slice(0, 4).text()) === 'GIF8'

/**
 * Turns a picture that is too large to be uploaded into a JPEG. A smaller one only loses the details that the camera
 * has added, such as the place. Fails if the picture can't be read. One that is too large even at the lowest quality is
 * left for `validateUploadFile` to refuse.
 */
export async function compressImageForUpload(file: File): Promise<File> {
  if (!isSupportedImageType(file.type)) return file
  try {
    // If it were redrawn, it would lose its animation.
    if (await isGif(file)) return file
    if (file.size >= MAX_UPLOAD_FILE_SIZE_BYTES) return await compress(file)
    return await withoutPhotoDetails(file).catch(() => compress(file))
  } catch (error) {
    logError('uploadFile', 'compress', 'uploadFile', error)
    throw error
  }
}
