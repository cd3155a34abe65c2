import chevronBack from 'ionicons/svg/chevron-back.svg?raw'
import type { ReactNode } from 'react'
import { AppInterop } from '@/core/host/AppInterop'
import { isEmbedded } from '@/core/host/hostBridge'
import { useTranslation } from '@/core/i18n/useTranslation'
import { getEmbeddedGameInfo } from '@/core/tables/getEmbeddedGameInfo'
import { UIImage } from '../images/UIImage'
import { UIIcon } from '../text/UIIcon'
import { UIText } from '../text/UIText'
import styles from './ReturnToGameBanner.module.css'

/** Inside a game, adds a bar above the page that leads back to the game. */
export function ReturnToGameBanner({ children }: { children: ReactNode }) {
  const { t } = useTranslation()
  if (!isEmbedded) return children
  const game = getEmbeddedGameInfo()
  return (
    <div className={styles.page}>
      <button type="button" className={styles.bar} onClick={() => AppInterop.logout()}>
        <UIIcon icon={chevronBack} color="dark" size={20} />
        {game && <UIImage src={game.logoUrl} className={styles.logo} />}
        <UIText variant="subtitle1" weight="bold" color="dark">
          {game ? t('RETURN_TO_GAME', { game: game.gameName }) : t('BACK_TO_GAME')}
        </UIText>
      </button>
      <div className={styles.content}>{children}</div>
    </div>
  )
}
