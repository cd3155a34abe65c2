import type { Person } from '@/ui/people/PeopleContext'
import { PersonAvatar } from '@/ui/people/PersonAvatar'
import { usePersonName } from '@/ui/people/usePersonName'
import { UIText } from '@/ui/text/UIText'
import styles from './ReportedUser.module.css'

/** Shows whom a report is about. */
export const ReportedUser = ({ user }: { user: Person }) => (
  <div className={styles.user}>
    <PersonAvatar person={user} size={48} />
    <div className={styles.names}>
      <UIText variant="h4" weight="bold" color="dark">
        {usePersonName()(user)}
      </UIText>
      {user.username && (
        <UIText variant="h4" weight="medium" color="dark">
          @{user.username}
        </UIText>
      )}
    </div>
  </div>
)
