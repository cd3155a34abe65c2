import { PICTURE } from '../picture'

/** Marks a JPEG as taken with the phone on its side: it is upright after a quarter turn clockwise. */
const SIDEWAYS_MARK = Uint8Array.from([
  ...[0xff, 0xe1, 0, 34],
  ...[...'Exif\0\0'].map((letter) => letter.charCodeAt(0)),
  // One entry: the orientation, a short number, once, 6.
  ...[0x4d, 0x4d, 0, 42, 0, 0, 0, 8, 0, 1],
  ...[0x01, 0x12, 0, 3, 0, 0, 0, 1, 0, 6, 0, 0],
  ...[0, 0, 0, 0],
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
 * Photographs the phone's one picture, as a JPEG in a data URL. A huge photo is upright, 2520 × 3360 pixels and some
 * 20 MB, but lies on its side in the file.
 */
export async function takePhoto({ document }: Window, size: 'small' | 'huge'): Promise<string> {
  const scene = document.createElement('img')
  scene.src = PICTURE
  await scene.decode()
  const canvas = document.createElement('canvas')
  const context = canvas.getContext('2d')!
  const isHuge = size === 'huge'
  canvas.width = isHuge ? 3360 : 600
  canvas.height = isHuge ? 2520 : 800
  if (isHuge) context.setTransform(0, -1, 1, 0, 0, 2520)
  context.drawImage(scene, 0, 0, isHuge ? 2520 : 600, isHuge ? 3360 : 800)
  if (isHuge) {
    context.fillStyle = context.createPattern(makeGrain(document), 'repeat')!
    context.fillRect(0, 0, 2520, 3360)
  }
  const photo = await new Promise<Blob | null>((resolve) =>
    canvas.toBlob(resolve, 'image/jpeg', isHuge ? 1 : 0.9),
  )
  if (!photo) throw new Error('Unable to take the photo')
  const parts = isHuge ? [photo.slice(0, 2), SIDEWAYS_MARK, photo.slice(2)] : [photo]
  return readAsDataUrl(new Blob(parts, { type: 'image/jpeg' }))
}
