import { useCallback, useEffect, useRef, useState } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { lazyPart } from '@/core/loading/lazyPart'
import { storedSession } from '@/core/session/storedSession'
import { TimeMs } from '@/core/time/TimeMs'
import { delay } from '@/core/time/timeout'
import { UIErrorBoundarySilent } from '@/ui/errors/UIErrorBoundarySilent'
import type { OfferedSession } from '../session/adoptSession'
import { getOfferedSession } from '../session/takeTokensFromAddress'
import { findOtherAccount } from './findOtherAccount'
import type { SharedLoginToken } from './SharedLoginToken'

const LinkedAccountSwitchDialog = lazyPart(() => import('./LinkedAccountSwitchDialog'))
const SharedLoginAccountSwitchDialog = lazyPart(() => import('./SharedLoginAccountSwitchDialog'))

/** A link doesn't wait longer than this for the question, which may still come. */
const LIMIT_MS = 3 * TimeMs.SECOND

interface Offer {
  link?: OfferedSession
  game?: { originGame: string; login: SharedLoginToken; route?: string }
  /** The Relay environment of the session in which the offer was made. The dialog closes when that session ends. */
  environment: unknown
  /** Called when the person keeps their account, or their session ends. */
  onKeep?: () => void
}

/**
 * Offers to switch accounts to people who follow a link with somebody else's session and, once per start, to people who
 * come from a game where they play under another account. Returns the functions that make these offers, whether one is
 * open, and the dialog.
 */
export function useAccountSwitch() {
  const environment = useRelayEnvironment()
  const [offer, setOffer] = useState<Offer>({ link: getOfferedSession(), environment })
  const [isUnanswered, setIsUnanswered] = useState(true)
  const isOpen = isUnanswered && offer.environment === environment
  const question = useRef<Promise<void>>(undefined)

  useEffect(() => (isOpen ? offer.onKeep : undefined), [isOpen, offer])

  const offerSession = useCallback(
    (link?: OfferedSession) => {
      setOffer({ link, environment })
      setIsUnanswered(true)
    },
    [environment],
  )

  const handleDeepLinkFromGame = useCallback(
    async (originGame: string, route?: string) => {
      if (!originGame || question.current || !(await storedSession.read()).sessionToken)
        return question.current
      const ask = async () => {
        const login = await findOtherAccount(environment).catch(() => null)
        if (!login) return
        question.current ??= new Promise((onKeep) => {
          setOffer({ game: { originGame, login, route }, environment, onKeep })
          setIsUnanswered(true)
        })
      }
      await Promise.race([ask(), delay(LIMIT_MS)])
      return question.current
    },
    [environment],
  )

  const dialog = { isOpen, close: () => setIsUnanswered(false) }
  const accountSwitch = (
    <UIErrorBoundarySilent>
      {offer.link && <LinkedAccountSwitchDialog {...offer.link} {...dialog} />}
      {offer.game && <SharedLoginAccountSwitchDialog {...offer.game} {...dialog} />}
    </UIErrorBoundarySilent>
  )
  const isOffering = isOpen && Boolean(offer.link || offer.game)
  return { handleDeepLinkFromGame, offerSession, isOffering, accountSwitch }
}
