import { useEffect, useRef } from 'react'
import { useQuillmarPage } from '@/core/navigation/page/QuillmarPageContext'
import styles from './ActivityCenterHeroBlurredBackground.module.css'
import { boxBlurCanvas } from './boxBlurCanvas'

const RADIUS_PX = 67

/** Covers the canvas with the picture, and more: at its own edges, a blurred picture is pale. */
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
    // The browser keeps the pixels to itself. Without a blur there is better nothing.
    context.clearRect(0, 0, width, height)
  }
}

/** The picture as a mere play of colours. It is drawn once, not with every scrolled pixel. */
export function ActivityCenterHeroBlurredBackground({ imageUrl }: { imageUrl: string }) {
  const canvas = useRef<HTMLCanvasElement>(null)
  const { isInteractive } = useQuillmarPage()
  useEffect(() => {
    const context = canvas.current!.getContext('2d')
    // A hidden page has no size, and phones may forget what was drawn on it.
    if (!context || !imageUrl || !isInteractive) return
    const hasFilter = 'filter' in context
    const image = new Image()
    // Only then may its pixels be read.
    if (!hasFilter) image.crossOrigin = 'anonymous'
    image.onload = () => drawBlurred(context, image, hasFilter)
    image.src = imageUrl
    return () => {
      image.onload = null
    }
  }, [imageUrl, isInteractive])
  // Another picture begins on a clear canvas.
  return <canvas key={imageUrl} ref={canvas} className={styles.canvas} />
}
