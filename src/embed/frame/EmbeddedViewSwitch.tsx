import type { ComponentProps, ReactNode } from 'react'
import { isEmbeddedInGrimh, showClosedBetaMessage } from '@/core/host/hostBridge'
import { lazyPart } from '@/core/loading/lazyPart'
import { UIFadeTransition } from '@/ui/motion/UIFadeTransition'
import { ClosedBetaView } from './ClosedBetaView'
import styles from './EmbeddedViewSwitch.module.css'
import { EmbedLandingView } from './EmbedLandingView'

const CorvantaSorryPage = lazyPart(() => import('../grimhollow/CorvantaSorryPage'))

const FADE_IN = { type: 'fade-in', durationMs: 200, className: styles.fill } as const

interface Props extends ComponentProps<typeof EmbedLandingView> {
  isLoggedIn: boolean
  /** What a signed-in player sees. */
  children: ReactNode
}

/** A game signs its players in. Somebody who is not signed in can only go back to the game. */
export default function EmbeddedViewSwitch({ isLoggedIn, isAwaitingNetwork, children }: Props) {
  if (showClosedBetaMessage) {
    return (
      <UIFadeTransition {...FADE_IN} show>
        <ClosedBetaView />
      </UIFadeTransition>
    )
  }
  return (
    <>
      <UIFadeTransition {...FADE_IN} show={!isLoggedIn}>
        {isEmbeddedInGrimh ? (
          <CorvantaSorryPage />
        ) : (
          <EmbedLandingView isAwaitingNetwork={isAwaitingNetwork} />
        )}
      </UIFadeTransition>
      {children}
    </>
  )
}
