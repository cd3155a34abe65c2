import { useRef, useState } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIImage } from '@/ui/images/UIImage'
import { usePictureFailure } from '@/ui/images/usePictureFailure'
import { UISpinner } from '@/ui/text/UISpinner'
import styles from './LargePicture.module.css'
import type { PictureSize } from './pictureRoom'
import { useImagePinchZoom } from './useImagePinchZoom'

export interface LargePictureProps {
  src: string
  /** The picture as the list shows it. It stays until the large one has loaded, or for good if that fails. */
  smallSrc: string
  /** As far as it is known. */
  size: PictureSize
}

/** A picture that fills its room and can be enlarged with two fingers. */
export function LargePicture({ src, smallSrc, size }: LargePictureProps) {
  const { t } = useTranslation()
  const image = useRef<HTMLImageElement>(null)
  const [ownSize, setOwnSize] = useState<PictureSize>()
  const [hasFailed, fail] = usePictureFailure(src)
  const { width, height } = ownSize ?? size
  const takeSize = () => {
    const { naturalWidth, naturalHeight } = image.current!
    setOwnSize({ width: naturalWidth, height: naturalHeight })
  }
  const [screen, area, place, picture] = [
    useRef<HTMLDivElement>(null),
    useRef<HTMLDivElement>(null),
    useRef<HTMLDivElement>(null),
    useRef<HTMLDivElement>(null),
  ]
  const handlers = useImagePinchZoom({ screen, area, place, picture })
  const aspect = width / height

  return (
    <div ref={screen} className={styles.screen} {...handlers}>
      <div ref={area} className={styles.area}>
        <div
          ref={place}
          className={styles.place}
          style={{ width: `min(${width}px, 100cqw, ${100 * aspect}cqh)`, aspectRatio: aspect }}
        >
          <div ref={picture} className={styles.picture}>
            {!ownSize && <UIImage src={smallSrc} fallback={null} />}
            <UIImage
              ref={image}
              src={src}
              alt={t('PHOTO')}
              fallback={null}
              onLoad={takeSize}
              onError={fail}
            />
          </div>
        </div>
        {!ownSize && !hasFailed && <UISpinner size={40} color="white" className={styles.spinner} />}
      </div>
    </div>
  )
}
