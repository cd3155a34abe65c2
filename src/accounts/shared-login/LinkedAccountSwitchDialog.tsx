import { useTranslation } from '@/core/i18n/useTranslation'
import type { OfferedSession } from '../session/adoptSession'
import { AccountSwitchDialog } from './AccountSwitchDialog'

interface Props extends OfferedSession {
  isOpen: boolean
  close: () => void
}

/** Offers the account whose session came with a link. */
export default function LinkedAccountSwitchDialog({ tokens, ...props }: Props) {
  const { t } = useTranslation()
  return (
    <AccountSwitchDialog
      {...props}
      reason={t('LINK_SIGNS_IN_AS')}
      provider={tokens[2]}
      signIn={async () => tokens}
    />
  )
}
