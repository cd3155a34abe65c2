import { useState } from 'react'
import { GeneralAuthErrorDialog } from '@/accounts/moderation/GeneralAuthErrorDialog'
import { PermanentBanDialog } from '@/accounts/moderation/PermanentBanDialog'
import { readNotices } from '@/accounts/moderation/readNotices'
import { SuspensionDialog } from '@/accounts/moderation/SuspensionDialog'
import { useTranslation } from '@/core/i18n/useTranslation'
import { QueryKeys } from '@/core/navigation/routes/QueryKeys'
import { useRouter } from '@/core/navigation/useRouter'
import { withoutKeys } from '@/core/url/withoutKeys'
import { KeptOutView } from '../frame/KeptOutView'

const { isPermanentBan, isSuspended, statementOfReason, hasAppealed } = QueryKeys.root

/** Tells a player why the game can't let them into the app. The address contains all that is known about it. */
export function EmbedAccessDeniedPage() {
  const { t } = useTranslation()
  const { location, navigate } = useRouter()
  // Read once, since closing the notice removes it from the address.
  const [{ ban, suspension }] = useState(() => readNotices(location.search))
  const [isOpen, setIsOpen] = useState(true)

  const close = () => setIsOpen(false)
  const closeAndForget = (key: string) => {
    close()
    const search = withoutKeys(location.search, key, statementOfReason, hasAppealed)
    navigate({ search }, { replace: true })
  }
  const renderNotice = () => {
    if (ban.isOpen) {
      return <PermanentBanDialog {...ban} isOpen={isOpen} close={() => closeAndForget(isPermanentBan)} />
    }
    if (suspension.isOpen) {
      return <SuspensionDialog {...suspension} isOpen={isOpen} close={() => closeAndForget(isSuspended)} />
    }
    return <GeneralAuthErrorDialog isOpen={isOpen} close={close} />
  }
  return (
    <>
      <KeptOutView text={t('ACCESS_DENIED')} />
      {renderNotice()}
    </>
  )
}
