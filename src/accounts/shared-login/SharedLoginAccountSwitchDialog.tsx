import { useTranslation } from '@/core/i18n/useTranslation'
import { getGameName } from '@/core/tables/games'
import { AccountSwitchDialog } from './AccountSwitchDialog'
import type { SharedLoginToken } from './SharedLoginToken'
import { loginWithSharedLoginToken } from './sharedLogin'

interface Props {
  isOpen: boolean
  close: () => void
  /** The code of the game that the person comes from. */
  originGame: string
  login: SharedLoginToken
  /** Opens after a change of the account, by default the present page. */
  route?: string
}

/** Offers the account that the person plays with. */
export default function SharedLoginAccountSwitchDialog({ originGame, login, ...props }: Props) {
  const { t } = useTranslation()
  return (
    <AccountSwitchDialog
      {...props}
      reason={t('SHARED_LOGIN_WARNING_COMING_FROM', { gameName: getGameName(originGame) })}
      provider={login.AuthProviderId}
      accountName={login.AccountName}
      signIn={async () => ['', (await loginWithSharedLoginToken(login)).token, 'shared_login']}
    />
  )
}
