import type { Locator } from '@playwright/test'
import jsQR from 'jsqr'

/** Runs in the page, because browsers can decode pictures. Takes and returns base64. */
async function readPixels(picture: string) {
  const bytes = Uint8Array.from(atob(picture), (letter) => letter.charCodeAt(0))
  const bitmap = await createImageBitmap(new Blob([bytes]))
  const { width, height } = bitmap
  const canvas = new OffscreenCanvas(width, height).getContext('2d')!
  canvas.drawImage(bitmap, 0, 0)
  const reader = new FileReader()
  reader.readAsDataURL(new Blob([canvas.getImageData(0, 0, width, height).data]))
  await new Promise((resolve) => reader.addEventListener('load', resolve))
  return { width, height, pixels: String(reader.result).split(',')[1]! }
}

/** Reads the QR code in a part of the page, as a phone's camera would. */
export async function readQRCode(part: Locator): Promise<string> {
  const picture = (await part.screenshot()).toString('base64')
  const { width, height, pixels } = await part.page().evaluate(readPixels, picture)
  return jsQR(new Uint8ClampedArray(Buffer.from(pixels, 'base64')), width, height)!.data
}
