import { LocationArrowIcon } from './LocationArrowIcon'
import styles from './SharingArrow.module.css'

/** An arrow for sharing one's live location. It pulses while others see the person. */
export const SharingArrow = ({ isSharing }: { isSharing: boolean }) => (
  <span className={styles.arrow}>
    <LocationArrowIcon />
    {isSharing && <LocationArrowIcon className={styles.pulse} />}
  </span>
)
