import { useCallback, useRef, useState } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { lazyPart } from '@/core/loading/lazyPart'
import { storedSession } from '@/core/session/storedSession'
import { UIErrorBoundarySilent } from '@/ui/errors/UIErrorBoundarySilent'
import type { OfferedSession } from '../session/adoptSession'
import { getOfferedSession } from '../session/takeTokensFromAddress'
import { findOtherAccount } from './findOtherAccount'
import type { SharedLoginToken } from './SharedLoginToken'

const LinkedAccountSwitchDialog = lazyPart(() => import('./LinkedAccountSwitchDialog'))
const SharedLoginAccountSwitchDialog = lazyPart(() => import('./SharedLoginAccountSwitchDialog'))

interface Offer {
  link?: OfferedSession
  game?: { originGame: string; login: SharedLoginToken }
  /** The Relay environment of the session in which the offer was made. The dialog closes when that session ends. */
  environment: unknown
}

/**
 * Offers to switch accounts to people who follow a link with somebody else's session and, once per start, to people who
 * come from a game where they play under another account. Returns the functions that make these offers, whether one is
 * open, and the dialog.
 */
export function useAccountSwitch() {
  const environment = useRelayEnvironment()
  const [offer, setOffer] = useState<Offer>({ link: getOfferedSession(), environment })
  const [isOpen, setIsOpen] = useState(true)
  const wasOffered = useRef(false)

  const offerSession = useCallback(
    (link?: OfferedSession) => {
      setOffer({ link, environment })
      setIsOpen(true)
    },
    [environment],
  )

  const handleDeepLinkFromGame = useCallback(
    async (originGame: string) => {
      if (!originGame || wasOffered.current || !(await storedSession.read()).sessionToken) return
      const login = await findOtherAccount(environment).catch(() => null)
      if (!login || wasOffered.current) return
      wasOffered.current = true
      setOffer({ game: { originGame, login }, environment })
    },
    [environment],
  )

  const dialog = { isOpen: isOpen && offer.environment === environment, close: () => setIsOpen(false) }
  const accountSwitch = (
    <UIErrorBoundarySilent>
      {offer.link && <LinkedAccountSwitchDialog {...offer.link} {...dialog} />}
      {offer.game && <SharedLoginAccountSwitchDialog {...offer.game} {...dialog} />}
    </UIErrorBoundarySilent>
  )
  const isOffering = dialog.isOpen && Boolean(offer.link || offer.game)
  return { handleDeepLinkFromGame, offerSession, isOffering, accountSwitch }
}
