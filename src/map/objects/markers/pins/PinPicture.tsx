import { classNames } from '@/ui/classNames'
import { getSizedImageUrl } from '@/ui/images/sizedImageUrl'
import { POST_IMAGE_FALLBACK } from '@/ui/images/staticImages'
import { UIImage } from '@/ui/images/UIImage'
import styles from './PinPicture.module.css'

/** The size at which the picture is drawn, in px. */
const SIZES = { card: 28, disc: 48 }

interface Props {
  imageUrl: string | null | undefined
  shape: keyof typeof SIZES
  isSelected: boolean
}

/** A picture with a tail that points at its place on the map. */
export const PinPicture = ({ imageUrl, shape, isSelected }: Props) => (
  <span className={classNames(styles.pin, isSelected && styles.selected)}>
    <span className={styles.tail} />
    <UIImage
      src={getSizedImageUrl(imageUrl, SIZES[shape]) || POST_IMAGE_FALLBACK.src}
      className={classNames(styles.picture, shape === 'card' && styles.card)}
    />
  </span>
)
