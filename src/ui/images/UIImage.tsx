import type { ComponentProps, ReactNode } from 'react'
import { classNames } from '../classNames'
import { isStaticImage, type StaticImage } from './StaticImage'
import { POST_IMAGE_FALLBACK } from './staticImages'
import { usePictureFailure } from './usePictureFailure'

/** Without a network, the browser would show its icon for a broken picture. This leaves the space empty. */
const emptyPicture = ({ width, height }: StaticImage) =>
  `data:image/svg+xml,${encodeURIComponent(`<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}"/>`)}`

interface UIImageProps extends Omit<ComponentProps<'img'>, 'src' | 'onLoad' | 'onError'> {
  src: string | StaticImage | null | undefined
  /** Shown instead of a picture that is missing or fails to load. */
  fallback?: ReactNode
  /** Without `fallback`, this picture replaces one that fails, if `src` is an address. */
  fallbackSrc?: string
  /** Added while the fallback shows. */
  errorClassName?: string
  onLoad?: () => void
  onError?: () => void
}

/** Draws every picture in the app. */
export function UIImage({
  src,
  alt = '',
  fallback,
  fallbackSrc = POST_IMAGE_FALLBACK.src,
  className,
  errorClassName,
  style,
  onLoad,
  onError,
  ...attributes
}: UIImageProps) {
  const [hasFailed, fail] = usePictureFailure(src)

  if (fallback !== undefined && (!src || hasFailed)) return fallback

  const picture = isStaticImage(src)
    ? {
        src: hasFailed ? emptyPicture(src) : src.src,
        width: src.width,
        height: src.height,
        className,
        style: { height: 'auto', ...style },
      }
    : {
        src: (hasFailed ? fallbackSrc : src) || undefined,
        className: classNames(className, hasFailed && errorClassName),
        style,
      }

  return (
    <img
      alt={alt}
      draggable={false}
      {...picture}
      {...attributes}
      onLoad={() => onLoad?.()}
      onError={() => {
        fail()
        onError?.()
      }}
    />
  )
}
