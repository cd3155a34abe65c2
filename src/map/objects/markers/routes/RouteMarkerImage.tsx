import { classNames } from '@/ui/classNames'
import { UIImage } from '@/ui/images/UIImage'
import { setImageUrlSize } from '../../../record/setImageUrlSize'
import { RouteGlyphIcon } from '../icon/RouteGlyphIcon'
import styles from './RouteMarkerImage.module.css'

/** In px. */
const IMAGE_SIZE = 40

/** Flat on top, with a blunt point below, in a box of 30 by 32 px. */
const SHIELD =
  'M5 1H25A3 3 0 0 1 28 3.6C29.4 14 27.2 24 16.8 30.4A3.4 3.4 0 0 1 13.2 30.4C2.8 24 0.6 14 2 3.6A3 3 0 0 1 5 1Z'

interface Props {
  /** The picture of a stop. */
  imageUrl: string | null | undefined
  isSelected: boolean
}

/** A stop of a route, in the shape of a shield. */
export function RouteMarkerImage({ imageUrl, isSelected }: Props) {
  const picture = { className: styles.picture, style: { clipPath: `path("${SHIELD}")` } }
  return (
    <span className={styles.shield}>
      <svg
        className={classNames(styles.frame, isSelected && styles.selected)}
        viewBox="0 0 30 32"
        aria-hidden="true"
      >
        <path d={SHIELD} stroke="currentColor" strokeWidth="9" strokeLinejoin="round" />
        <path d={SHIELD} stroke="#fff" strokeWidth="3" strokeLinejoin="round" />
      </svg>
      <UIImage
        {...picture}
        src={imageUrl && setImageUrlSize(imageUrl, IMAGE_SIZE)}
        fallback={
          <span {...picture}>
            <RouteGlyphIcon width={17} height={17} />
          </span>
        }
      />
    </span>
  )
}
