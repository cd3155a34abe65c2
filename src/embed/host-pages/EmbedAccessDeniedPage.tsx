import { uniq } from 'es-toolkit'
import { useState } from 'react'
import { GeneralAuthErrorDialog } from '@/accounts/moderation/GeneralAuthErrorDialog'
import { PermanentBanDialog } from '@/accounts/moderation/PermanentBanDialog'
import { SuspensionDialog } from '@/accounts/moderation/SuspensionDialog'
import { useTranslation } from '@/core/i18n/useTranslation'
import { QueryKeys } from '@/core/navigation/routes/QueryKeys'
import { useRouter } from '@/core/navigation/useRouter'
import { TimeMs } from '@/core/time/TimeMs'
import { mergeQuery, parseQuery, type QueryValue } from '@/core/url/query'
import { KeptOutView } from '../frame/KeptOutView'

const { isPermanentBan, isSuspended, statementOfReason, hasAppealed } = QueryKeys.root

const readReasons = (codes: QueryValue = ''): string[] => uniq(String(codes).split(',').filter(Boolean))

/** Reads seconds since 1970. NaN when they are something else. */
const readEndInMs = (seconds: QueryValue): number =>
  /^\d+$/.test(String(seconds)) ? Number(seconds) * TimeMs.SECOND : Number.NaN

/** Tells a player why the game can't let them into the app. All that is known of it stands in the address. */
export function EmbedAccessDeniedPage() {
  const { t } = useTranslation()
  const { location, navigate } = useRouter()
  // Closing the notice removes it from the address.
  const [query] = useState(() => parseQuery(location.search))
  const [isOpen, setIsOpen] = useState(true)

  const close = () => setIsOpen(false)
  const closeAndForget = (key: string) => {
    close()
    const known = { [key]: null, [statementOfReason]: null, [hasAppealed]: null }
    const rest = mergeQuery(known, location.search)
    navigate({ search: rest && `?${rest}` }, { replace: true })
  }
  const notice = {
    isOpen,
    reasons: readReasons(query[statementOfReason]),
    allowAppeal: query[hasAppealed] !== true,
  }
  const renderNotice = () => {
    if (query[isPermanentBan]) {
      return <PermanentBanDialog {...notice} close={() => closeAndForget(isPermanentBan)} />
    }
    if (query[isSuspended]) {
      return (
        <SuspensionDialog
          {...notice}
          close={() => closeAndForget(isSuspended)}
          suspensionExpirationInMs={readEndInMs(query[isSuspended])}
        />
      )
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
