import { type QRCodeErrorCorrectionLevel, toDataURL } from 'qrcode'
import { useEffect, useState } from 'react'

interface Props {
  /** What the code says. */
  text: string
  /** What the picture is, for those who don't see it. */
  alt: string
  /** How much of the code may be hidden or dirty: L is 7%, H is 30%. */
  errorCorrectionLevel?: QRCodeErrorCorrectionLevel
  /** The empty frame, counted in the code's own squares. */
  margin?: number
  /** Pixels for each square. */
  scale?: number
  /** "#rrggbb" */
  darkColor?: string
  lightColor?: string
  className?: string
}

/** A text as a picture that cameras read. The box around it is as large as `className` says. */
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
    toDataURL(text, { errorCorrectionLevel, margin, scale, color }).then(
      (url) => isOutdated || setUrl(url),
      console.error,
    )
    return () => {
      isOutdated = true
    }
  }, [text, errorCorrectionLevel, margin, scale, darkColor, lightColor])
  return <div className={className}>{url && <img src={url} alt={alt} />}</div>
}
