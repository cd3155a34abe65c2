import closeCircle from 'ionicons/svg/close-circle-outline.svg?raw'
import { useTranslation } from '@/core/i18n/useTranslation'
import type { GameCode } from '@/core/tables/GameCode'
import { GAMES } from '@/core/tables/games'
import { DialogTitle } from '../dialogs/DialogTitle'
import { UIImage } from '../images/UIImage'
import { UIIcon } from '../text/UIIcon'
import { UIText } from '../text/UIText'
import styles from './GameSelectorList.module.css'

interface Props {
  selectableGameShortCodes: readonly GameCode[]
  onSelectGame: (gameCode: GameCode) => void
  headerText?: string
  /** Adds a row to cancel. */
  onCancel?: () => void
}

/** The maker's games, to choose from. */
export function GameSelectorList({ selectableGameShortCodes, onSelectGame, headerText, onCancel }: Props) {
  const { t } = useTranslation()
  return (
    <div className={styles.list}>
      {headerText && <DialogTitle>{headerText}</DialogTitle>}
      {selectableGameShortCodes.map((code) => {
        const game = GAMES[code]
        return (
          game && (
            <button
              key={code}
              type="button"
              className={styles.row}
              data-test-list-id={`${game.gameName}_gameSelector`}
              onClick={() => onSelectGame(code)}
            >
              <UIImage src={game.logoUrl} alt={t('LOGO')} width={24} height={24} className={styles.logo} />
              <UIText variant="h4" weight="bold" color="dark">
                {game.gameName}
              </UIText>
            </button>
          )
        )
      })}
      {onCancel && (
        <button type="button" className={styles.row} onClick={onCancel}>
          <UIIcon icon={closeCircle} size={24} color="medium" />
          <UIText variant="h4" weight="bold" color="medium">
            {t('CANCEL')}
          </UIText>
        </button>
      )}
    </div>
  )
}
