import { useRef, useState } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import { lazyPart } from '@/core/loading/lazyPart'
import { classNames } from '@/ui/classNames'
import { useDialog } from '@/ui/dialogs/useDialog'
import { PhotoIcon } from '@/ui/icons/PhotoIcon'
import { isImageUrlLoaded, markImageUrlLoaded } from '@/ui/images/loadedImages'
import { getSizedImageUrl } from '@/ui/images/sizedImageUrl'
import { UIImage } from '@/ui/images/UIImage'
import { usePictureFailure } from '@/ui/images/usePictureFailure'
import { UISpinner } from '@/ui/text/UISpinner'
import styles from './ChatImageAsset.module.css'
import { fitPicture, getMeasuredSize, type PictureSize, rememberSize } from './pictureRoom'

const ChatImagePreview = lazyPart(() => import('./ChatImagePreview'))

/** In pixels, in the list. */
const LARGEST = 300

interface Props {
  url: string
  /** In pixels. Without them, the picture's room is not known before it has loaded. */
  width?: number
  height?: number
  /** The largest box in which it is drawn, 300 pixels each by default. */
  maxWidth?: number
  maxHeight?: number
  /** A tap shows it large. */
  canPreview?: boolean
  shouldBlur?: boolean
}

/** A picture of a message. It loads when it comes near the view, and has its room before that. */
export function ChatImageAsset({
  url,
  width = 0,
  height = 0,
  maxWidth = LARGEST,
  maxHeight = LARGEST,
  canPreview,
  shouldBlur,
}: Props) {
  const { t } = useTranslation()
  const image = useRef<HTMLImageElement>(null)
  const [loaded, setLoaded] = useState<{ url: string; size: PictureSize }>()
  const [hasFailed, fail] = usePictureFailure(url)
  const isLoaded = loaded?.url === url
  const isWaiting = !isLoaded && !isImageUrlLoaded(url)

  const told = width > 0 && height > 0 ? { width, height } : undefined
  const size = told ?? (isLoaded ? loaded.size : getMeasuredSize(url))
  const room = size && fitPicture(size, { width: maxWidth, height: maxHeight })

  const smallUrl = getSizedImageUrl(url, LARGEST)
  const preview = useDialog((size: PictureSize, controls) => (
    <ChatImagePreview src={url} smallSrc={smallUrl} size={size} {...controls} />
  ))

  const takeSize = () => {
    // The picture shown in place of one that has failed says nothing about its size.
    if (hasFailed) return
    const { naturalWidth, naturalHeight } = image.current!
    const size = { width: naturalWidth, height: naturalHeight }
    if (!told) rememberSize(url, size)
    markImageUrlLoaded(url)
    setLoaded({ url, size })
  }

  const look = {
    className: classNames(styles.room, !room && styles.unknown, isWaiting && styles.waiting),
    style: room && { width: room.width, maxHeight: room.height, aspectRatio: room.width / room.height },
  }
  const picture = (
    <>
      {isWaiting && !hasFailed && (
        <UISpinner
          size={room ? Math.min(room.width, room.height) / 4 : 40}
          color="dark"
          className={styles.spinner}
        />
      )}
      {hasFailed && room ? (
        <PhotoIcon width={Math.min(room.width, room.height) / 5} className={styles.failure} />
      ) : (
        <UIImage
          ref={image}
          src={smallUrl}
          alt={canPreview ? '' : t('PHOTO')}
          loading={isWaiting ? 'lazy' : 'eager'}
          decoding="async"
          className={classNames(styles.picture, shouldBlur && styles.blurred)}
          onLoad={takeSize}
          onError={fail}
        />
      )}
    </>
  )

  if (!canPreview) return <div {...look}>{picture}</div>
  return (
    <>
      <button
        type="button"
        aria-label={t('OPEN_PHOTO')}
        disabled={!size || hasFailed}
        {...look}
        onClick={() => preview.open(size!)}
      >
        {picture}
      </button>
      {preview.dialog}
    </>
  )
}
