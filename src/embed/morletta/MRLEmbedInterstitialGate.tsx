import { type PropsWithChildren, useState } from 'react'
import { InteractionHistoryKey } from '@/accounts/interactions/InteractionHistoryKey'
import { useUserInteraction } from '@/accounts/interactions/UserInteractionContext'
import { IsLayerOpenContext } from '@/ui/layers/IsLayerOpenContext'
import { UIFadeTransition } from '@/ui/motion/UIFadeTransition'
import styles from './MRLEmbedInterstitialGate.module.css'
import { MRLEmbedShareInterstitial } from './MRLEmbedShareInterstitial'
import { MRLEmbedWelcomeInterstitial } from './MRLEmbedWelcomeInterstitial'

interface Props extends PropsWithChildren {
  /** What the player came for. Those who come to share something are greeted each time. */
  initialIntent?: string
}

/** Greets players over the app, which loads meanwhile. Its dialogs wait until the greeting has closed. */
export function MRLEmbedInterstitialGate({ initialIntent, children }: Props) {
  const { hasSeen, markInteraction } = useUserInteraction()
  const isSharing = initialIntent === 'share'
  const [isGreeting, setIsGreeting] = useState(isSharing || !hasSeen(InteractionHistoryKey.MRL_EMBED_WELCOME))
  const close = () => setIsGreeting(false)
  const accept = () => {
    void markInteraction(InteractionHistoryKey.MRL_EMBED_WELCOME)
    close()
  }
  return (
    <>
      <div className={styles.app} inert={isGreeting}>
        <IsLayerOpenContext value={!isGreeting}>{children}</IsLayerOpenContext>
      </div>
      <UIFadeTransition show={isGreeting} type="fade-out" className={styles.greeting}>
        <IsLayerOpenContext value={isGreeting}>
          {isSharing ? (
            <MRLEmbedShareInterstitial close={close} />
          ) : (
            <MRLEmbedWelcomeInterstitial close={accept} />
          )}
        </IsLayerOpenContext>
      </UIFadeTransition>
    </>
  )
}
