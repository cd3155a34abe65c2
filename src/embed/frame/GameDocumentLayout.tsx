import type { PropsWithChildren } from 'react'
import { AppInterop } from '@/core/host/AppInterop'
import { isEmbeddedInMrl } from '@/core/host/hostBridge'
import { useTranslation } from '@/core/i18n/useTranslation'
import styles from './GameDocumentLayout.module.css'

/** In Morletta, the app is a sheet over the game, which closes with a tap above it. */
function MrlDocumentLayout({ children }: PropsWithChildren) {
  const { t } = useTranslation()
  return (
    <div className={styles.game}>
      <button
        type="button"
        className={styles.strip}
        aria-label={t('BACK_TO_GAME')}
        onClick={() => AppInterop.logout()}
      />
      <div className={styles.sheet}>{children}</div>
    </div>
  )
}

/** The frame around the app inside a game. Most games have none. */
export const GameDocumentLayout = ({ children }: PropsWithChildren) =>
  isEmbeddedInMrl ? <MrlDocumentLayout>{children}</MrlDocumentLayout> : children
