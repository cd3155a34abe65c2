import { type PropsWithChildren, useState } from 'react'
import { InteractionHistoryKey } from '@/accounts/interactions/InteractionHistoryKey'
import { useUserInteraction } from '@/accounts/interactions/UserInteractionContext'
import { IsLayerOpenContext } from '@/ui/layers/IsLayerOpenContext'
import { UIFadeTransition } from '@/ui/motion/UIFadeTransition'
import styles from './MRLEmbedInterstitialGate.module.css'
import { MRLEmbedShareInterstitial } from './MRLEmbedShareInterstitial'
import { MRLEmbedWelcomeInterstitial } from './MRLEmbedWelcomeInterstitial'

/** Kept outside the component, since a page that the game opens on its own may replace the whole shell for a while. */
let wasGreeted = false

interface Props extends PropsWithChildren {
  /** Why the player opened the app. Those who want to share something are greeted at each start. */
  initialIntent?: string
}

/** Greets players over the app, which loads in the meantime. Its dialogs wait until the greeting has closed. */
export function MRLEmbedInterstitialGate({ initialIntent, children }: Props) {
  const { hasSeen, markInteraction } = useUserInteraction()
  const isSharing = initialIntent === 'share'
  const [isGreeting, setIsGreeting] = useState(
    () => !wasGreeted && (isSharing || !hasSeen(InteractionHistoryKey.MRL_EMBED_WELCOME)),
  )
  const close = () => {
    wasGreeted = true
    setIsGreeting(false)
  }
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
