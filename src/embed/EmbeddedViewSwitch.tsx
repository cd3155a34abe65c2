import type { ReactNode } from 'react'
import { AppInterop } from '@/core/host/AppInterop'
import { useTranslation } from '@/core/i18n/useTranslation'
import { PrimaryBlockButton } from '@/ui/actions/PrimaryBlockButton'
import { UIText } from '@/ui/text/UIText'
import styles from './EmbeddedViewSwitch.module.css'

interface Props {
  isLoggedIn: boolean
  /** What a signed-in player sees. */
  children: ReactNode
}

/** A game signs its players in. Somebody who is not signed in can only go back to the game. */
export default function EmbeddedViewSwitch({ isLoggedIn, children }: Props) {
  const { t } = useTranslation()
  return (
    <>
      {!isLoggedIn && (
        <main className={styles.loggedOut}>
          <h1>
            <UIText variant="h1" weight="extraBold" color="dark">
              {t('QUILLMAR')}
            </UIText>
          </h1>
          <UIText variant="h3" weight="medium" color="dark">
            {t('THE_FIRE_NEEDS_TO_BE_RELIT')}
          </UIText>
          <PrimaryBlockButton text={t('BACK_TO_GAME')} onClick={() => AppInterop.logout()} />
        </main>
      )}
      {children}
    </>
  )
}
