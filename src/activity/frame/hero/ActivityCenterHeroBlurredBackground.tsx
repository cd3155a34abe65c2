import { useEffect, useRef } from 'react'
import { useQuillmarPage } from '@/core/navigation/page/QuillmarPageContext'
import styles from './ActivityCenterHeroBlurredBackground.module.css'
import { boxBlurCanvas } from './boxBlurCanvas'

const RADIUS_PX = 67

/** Draws the picture larger than the canvas, because the edges of a blurred picture are pale. */
function drawBlurred(context: CanvasRenderingContext2D, image: HTMLImageElement, hasFilter: boolean): void {
  const { canvas } = context
  canvas.width = canvas.clientWidth
  canvas.height = canvas.clientHeight
  const { width, height } = canvas
  if (!width || !height) return
  const scale = Math.max(
    (width + 2 * RADIUS_PX) / image.naturalWidth,
    (height + 2 * RADIUS_PX) / image.naturalHeight,
  )
  const [drawnWidth, drawnHeight] = [scale * image.naturalWidth, scale * image.naturalHeight]
  if (hasFilter) context.filter = `blur(${RADIUS_PX}px)`
  context.drawImage(image, (width - drawnWidth) / 2, (height - drawnHeight) / 2, drawnWidth, drawnHeight)
  if (hasFilter) return
  try {
    boxBlurCanvas(context, RADIUS_PX)
  } catch {
    // The browser does not let us read the picture's pixels. No background is better than one without a blur.
    context.clearRect(0, 0, width, height)
  }
}

/** A blurred picture behind the hero. It is drawn once; a CSS filter would be computed again while scrolling. */
export function ActivityCenterHeroBlurredBackground({ imageUrl }: { imageUrl: string }) {
  const canvas = useRef<HTMLCanvasElement>(null)
  const { isInteractive } = useQuillmarPage()
  useEffect(() => {
    const context = canvas.current!.getContext('2d')
    // A hidden page has no size, and phones may forget what was drawn on it.
    if (!context || !imageUrl || !isInteractive) return
    const hasFilter = 'filter' in context
    const image = new Image()
    // Only with CORS may the fallback read the picture's pixels.
    if (!hasFilter) image.crossOrigin = 'anonymous'
    image.onload = () => drawBlurred(context, image, hasFilter)
    image.src = imageUrl
    return () => {
      image.onload = null
    }
  }, [imageUrl, isInteractive])
  // The key gives each picture a new, empty canvas.
  return <canvas key={imageUrl} ref={canvas} className={styles.canvas} />
}
