import { useTranslation } from '@/core/i18n/useTranslation'
import { buildClubInviteDeepLink } from '@/core/navigation/deep-links/buildClubInviteDeepLink'
import { useRouter } from '@/core/navigation/useRouter'
import { UIText } from '@/ui/text/UIText'
import { PublicPage } from '../frame/PublicPage'
import styles from './PublicGroupPage.module.css'

/** All that strangers learn of a group is its id. */
export function PublicGroupPage() {
  const { t } = useTranslation()
  const { groupId = '' } = useRouter().params
  return (
    <PublicPage appLink={buildClubInviteDeepLink(groupId)} buttonText={t('JOIN')}>
      <h1 className={styles.group}>
        <UIText variant="h3">GROUP: {groupId}</UIText>
      </h1>
    </PublicPage>
  )
}
