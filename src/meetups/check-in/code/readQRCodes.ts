// Imported one by one, because the whole library reads a dozen kinds of codes and is five times as large.
import BinaryBitmap from '@zxing/library/esm/core/BinaryBitmap'
import HybridBinarizer from '@zxing/library/esm/core/common/HybridBinarizer'
import QRCodeReader from '@zxing/library/esm/core/qrcode/QRCodeReader'
import RGBLuminanceSource from '@zxing/library/esm/core/RGBLuminanceSource'

const PAUSE_MS = 500

/** Reads QR codes from a video at short intervals, until the returned function is called. */
export function readQRCodes(video: HTMLVideoElement, onText: (text: string) => void): () => void {
  const reader = new QRCodeReader()
  const canvas = document.createElement('canvas')

  function read(): string {
    // Read each time, because turning the phone changes the size of the picture.
    const { videoWidth: width, videoHeight: height } = video
    Object.assign(canvas, { width, height })
    const context = canvas.getContext('2d', { willReadFrequently: true })!
    context.drawImage(video, 0, 0)
    const pixels = new Int32Array(context.getImageData(0, 0, width, height).data.buffer)
    const source = new RGBLuminanceSource(pixels, width, height)
    try {
      return reader.decode(new BinaryBitmap(new HybridBinarizer(source))).getText()
    } catch {
      // There is no code, or none that can be read yet.
      return ''
    }
  }

  const timer = setInterval(() => {
    const text = video.videoWidth && read()
    if (text) onText(text)
  }, PAUSE_MS)
  return () => clearInterval(timer)
}
