import { UIAvatar } from '@/ui/people/UIAvatar'
import { UIText } from '@/ui/text/UIText'
import styles from './ReportedUser.module.css'

interface Props {
  name: string
  username?: string | null
  avatarUrl?: string | null
}

/** Shows whom a report is about. */
export const ReportedUser = ({ name, username, avatarUrl }: Props) => (
  <div className={styles.user}>
    <UIAvatar avatarUrl={avatarUrl} name={name} size={48} allowRandomBgColor />
    <div className={styles.names}>
      <UIText variant="h4" weight="bold" color="dark">
        {name}
      </UIText>
      {username && (
        <UIText variant="h4" weight="medium" color="dark">
          @{username}
        </UIText>
      )}
    </div>
  </div>
)
