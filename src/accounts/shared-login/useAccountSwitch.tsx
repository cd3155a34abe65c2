import { useCallback, useRef, useState } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { lazyPart } from '@/core/loading/lazyPart'
import { storedSession } from '@/core/session/storedSession'
import { UIErrorBoundarySilent } from '@/ui/errors/UIErrorBoundarySilent'
import { findOtherAccount } from './findOtherAccount'
import type { SharedLoginToken } from './SharedLoginToken'

const SharedLoginAccountSwitchDialog = lazyPart(() => import('./SharedLoginAccountSwitchDialog'))

interface Offer {
  originGame: string
  login: SharedLoginToken
  /** The Relay environment of the session in which the offer was made. The dialog closes when that session ends. */
  environment: unknown
}

/**
 * Offers people who come from a game to switch to the account that they play with, once until the next start. Returns
 * the function to call with the game's code, and the dialog.
 */
export function useAccountSwitch() {
  const environment = useRelayEnvironment()
  const [offer, setOffer] = useState<Offer>()
  const [isOpen, setIsOpen] = useState(true)
  const wasOffered = useRef(false)

  const handleDeepLinkFromGame = useCallback(
    async (originGame: string) => {
      if (!originGame || wasOffered.current || !(await storedSession.read()).sessionToken) return
      const login = await findOtherAccount(environment).catch(() => null)
      if (!login || wasOffered.current) return
      wasOffered.current = true
      setOffer({ originGame, login, environment })
    },
    [environment],
  )

  const accountSwitch = offer && (
    <UIErrorBoundarySilent>
      <SharedLoginAccountSwitchDialog
        originGame={offer.originGame}
        login={offer.login}
        isOpen={isOpen && offer.environment === environment}
        close={() => setIsOpen(false)}
      />
    </UIErrorBoundarySilent>
  )
  return { handleDeepLinkFromGame, accountSwitch }
}
