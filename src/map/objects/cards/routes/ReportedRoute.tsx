import { UIAvatar } from '@/ui/people/UIAvatar'
import { UIText } from '@/ui/text/UIText'
import styles from './ReportedRoute.module.css'

interface Props {
  name: string
  /** The picture of the first stop. */
  imageUrl: string | null | undefined
}

/** Shows which route a report is about. */
export const ReportedRoute = ({ name, imageUrl }: Props) => (
  <div className={styles.route}>
    <UIAvatar name={name} avatarUrl={imageUrl} avatarStyle="square" size={48} />
    <UIText variant="h4" weight="bold" color="dark">
      {name}
    </UIText>
  </div>
)
