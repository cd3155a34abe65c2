import { EventIcon } from '@/ui/icons/EventIcon'
import { UIText } from '@/ui/text/UIText'
import styles from './ReportedMeetup.module.css'

/** Shows which meetup a report is about. */
export const ReportedMeetup = ({ name }: { name: string }) => (
  <div className={styles.meetup}>
    <span className={styles.icon}>
      <EventIcon width={20} height={20} />
    </span>
    <UIText variant="h4" weight="bold" color="dark">
      {name}
    </UIText>
  </div>
)
