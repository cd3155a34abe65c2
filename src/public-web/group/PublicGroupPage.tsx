import { Navigate } from 'react-router'
import { useTranslation } from '@/core/i18n/useTranslation'
import { buildClubInviteDeepLink } from '@/core/navigation/deep-links/buildClubInviteDeepLink'
import { getPublicPath } from '@/core/navigation/routes/publicPaths'
import { useRouter } from '@/core/navigation/useRouter'
import { UIText } from '@/ui/text/UIText'
import { PublicDownloadButton } from '../frame/PublicDownloadButton'
import { PublicPage } from '../frame/PublicPage'
import { useAppLink } from '../get-the-app/AppLinkContext'
import styles from './PublicGroupPage.module.css'

function PublicGroup({ id }: { id: string }) {
  const { t } = useTranslation()
  const openQRCodeDownloadDialog = useAppLink(buildClubInviteDeepLink(id))
  return (
    <>
      <h1 className={styles.group}>
        <UIText variant="h3">{t('GROUP_WITH_ID', { id })}</UIText>
      </h1>
      <PublicDownloadButton openQRCodeDownloadDialog={openQRCodeDownloadDialog} buttonText={t('JOIN')} />
    </>
  )
}

/** Anybody can write a link, and the page shows the id. Any other text in its place could pass for ours. */
const ID = /^[\w:+/=-]{1,128}$/

/** All that people without an account see of a group is its id. */
export function PublicGroupPage() {
  const { groupId = '' } = useRouter().params
  if (!ID.test(groupId)) return <Navigate to={getPublicPath('notFound')} replace />
  return (
    <PublicPage>
      <PublicGroup id={groupId} />
    </PublicPage>
  )
}
