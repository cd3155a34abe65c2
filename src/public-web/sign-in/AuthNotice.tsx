import { GeneralAuthErrorDialog } from '@/accounts/moderation/GeneralAuthErrorDialog'
import { PermanentBanDialog } from '@/accounts/moderation/PermanentBanDialog'
import { SuspensionDialog } from '@/accounts/moderation/SuspensionDialog'
import { QueryKeys } from '@/core/navigation/routes/QueryKeys'
import { useNavigate } from '@/core/navigation/useNavigate'
import { withoutKeys } from '@/core/url/withoutKeys'
import type { DialogControls } from '@/ui/dialogs/useDialog'

const { isPermanentBan, isSuspended, statementOfReason, hasAppealed } = QueryKeys.root

interface Violation {
  reasons: string[]
  allowAppeal: boolean
}

/** Why somebody could not sign in. */
export type AuthNoticeContent =
  | ({ kind: 'ban' } & Violation)
  | ({ kind: 'suspension'; suspensionExpirationInMs: number } & Violation)
  | { kind: 'error'; isNotAllowed?: boolean }

interface Props extends DialogControls {
  content: AuthNoticeContent
}

/** Explains this in a dialog over a public page. */
export default function AuthNotice({ content, close, ...controls }: Props) {
  const navigate = useNavigate()

  /** If the reason is in the address, too, the app's landing page would show it again. */
  const closeAndForget = (key: string) => {
    close()
    const { search } = window.location
    if (!new URLSearchParams(search).has(key)) return
    navigate(`/${withoutKeys(search, key, statementOfReason, hasAppealed)}`, { replace: true })
  }
  const hideSuspensionDialogAndClearQueryParams = () => closeAndForget(isSuspended)
  const hideBanDialogAndClearQueryParams = () => closeAndForget(isPermanentBan)

  switch (content.kind) {
    case 'ban':
      return <PermanentBanDialog {...content} {...controls} close={hideBanDialogAndClearQueryParams} />
    case 'suspension':
      return <SuspensionDialog {...content} {...controls} close={hideSuspensionDialogAndClearQueryParams} />
    case 'error':
      return <GeneralAuthErrorDialog {...content} {...controls} close={close} />
  }
}
