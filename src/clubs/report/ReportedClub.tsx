import { GroupAvatar } from '@/ui/people/GroupAvatar'
import { UIText } from '@/ui/text/UIText'
import styles from './ReportedClub.module.css'

/** Shows which club a report is about. */
export const ReportedClub = ({ name, avatarUrl }: { name: string; avatarUrl?: string | null }) => (
  <div className={styles.club}>
    <GroupAvatar imageUrl={avatarUrl} name={name} />
    <UIText variant="h4" weight="bold" color="dark">
      {name}
    </UIText>
  </div>
)
