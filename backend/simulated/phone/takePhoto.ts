import { PICTURE } from '../picture'

/** A phone records it in each photo that it takes. */
export const PLACE = 'N 51.4836, W 0.0064'

/**
 * What a phone that is held sideways records in a JPEG: that the picture is upright after a quarter turn clockwise, and
 * the place.
 */
const NOTES = Uint8Array.from([
  ...[0xff, 0xe1, 0, 46 + PLACE.length],
  ...[...'Exif\0\0'].map((letter) => letter.charCodeAt(0)),
  ...[0x4d, 0x4d, 0, 42, 0, 0, 0, 8, 0, 2],
  // A text, with its length and where it begins.
  ...[0x01, 0x0e, 0, 2, 0, 0, 0, PLACE.length, 0, 0, 0, 38],
  // The orientation, a short number, once, 6.
  ...[0x01, 0x12, 0, 3, 0, 0, 0, 1, 0, 6, 0, 0],
  ...[0, 0, 0, 0],
  ...[...PLACE].map((letter) => letter.charCodeAt(0)),
])

/** Random noise in every pixel, which no encoder can compress. */
function makeGrain(document: Document): HTMLCanvasElement {
  const grain = document.createElement('canvas')
  grain.width = 512
  grain.height = 512
  const context = grain.getContext('2d')!
  const pixels = context.createImageData(512, 512)
  for (let i = 0; i < pixels.data.length; i++) pixels.data[i] = i % 4 === 3 ? 110 : Math.random() * 256
  context.putImageData(pixels, 0, 0)
  return grain
}

const readAsDataUrl = (file: Blob) =>
  new Promise<string>((resolve, reject) => {
    const reader = new FileReader()
    reader.onload = () => resolve(reader.result as string)
    reader.onerror = () => reject(reader.error)
    reader.readAsDataURL(file)
  })

/**
 * Photographs the phone's one picture, as a JPEG in a data URL. It is upright, but lies on its side in the file. A huge
 * photo has 2520 × 3360 pixels and some 20 MB.
 */
export async function takePhoto({ document }: Window, size: 'small' | 'huge'): Promise<string> {
  const scene = document.createElement('img')
  scene.src = PICTURE
  await scene.decode()
  const canvas = document.createElement('canvas')
  const context = canvas.getContext('2d')!
  const isHuge = size === 'huge'
  const [width, height] = isHuge ? [2520, 3360] : [600, 800]
  canvas.width = height
  canvas.height = width
  context.setTransform(0, -1, 1, 0, 0, width)
  context.drawImage(scene, 0, 0, width, height)
  if (isHuge) {
    context.fillStyle = context.createPattern(makeGrain(document), 'repeat')!
    context.fillRect(0, 0, width, height)
  }
  const photo = await new Promise<Blob | null>((resolve) =>
    canvas.toBlob(resolve, 'image/jpeg', isHuge ? 1 : 0.9),
  )
  if (!photo) throw new Error('Unable to take the photo')
  return readAsDataUrl(new Blob([photo.slice(0, 2), NOTES, photo.slice(2)], { type: 'image/jpeg' }))
}
