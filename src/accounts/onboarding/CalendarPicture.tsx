import { EventIcon } from '@/ui/icons/EventIcon'
import styles from './CalendarPicture.module.css'

export const CalendarPicture = () => (
  <div className={styles.square}>
    <EventIcon width={36} height={36} />
  </div>
)
