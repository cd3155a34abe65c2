import { create, toString as drawCode, type QRCodeErrorCorrectionLevel } from 'qrcode'
import { useEffect, useState } from 'react'

interface Props {
  /** The text that the code contains. */
  text: string
  /** Describes the picture to screen readers. */
  alt: string
  /** How much of the code may be hidden or dirty: L is 7%, H is 30%. */
  errorCorrectionLevel?: QRCodeErrorCorrectionLevel
  /** The width of the empty margin, in squares of the code. */
  margin?: number
  /** Pixels for each square. */
  scale?: number
  /** "#rrggbb" */
  darkColor?: string
  lightColor?: string
  className?: string
}

/**
 * Draws a text as a QR code. `className` sets its size. It is an SVG, since browsers that protect people from
 * fingerprinting return noise for what is drawn on a canvas.
 */
export function QRCodeImage({
  text,
  alt,
  errorCorrectionLevel = 'H',
  margin = 0,
  scale = 4,
  darkColor,
  lightColor,
  className,
}: Props) {
  const [url, setUrl] = useState<string>()
  useEffect(() => {
    let isOutdated = false
    const color = { ...(darkColor && { dark: darkColor }), ...(lightColor && { light: lightColor }) }
    const draw = async () => {
      const { size } = create(text, { errorCorrectionLevel }).modules
      const width = (size + 2 * margin) * scale
      return drawCode(text, { type: 'svg', errorCorrectionLevel, margin, width, color })
    }
    draw().then((svg) => isOutdated || setUrl(`data:image/svg+xml,${encodeURIComponent(svg)}`), console.error)
    return () => {
      isOutdated = true
    }
  }, [text, errorCorrectionLevel, margin, scale, darkColor, lightColor])
  return <div className={className}>{url && <img src={url} alt={alt} />}</div>
}
