import chevronDown from 'ionicons/svg/chevron-down.svg?raw'
import { useTranslation } from '@/core/i18n/useTranslation'
import type { GameCode } from '@/core/tables/GameCode'
import { GAMES, getPlayableGameCodes } from '@/core/tables/games'
import { toCapitals } from '@/core/text/toCapitals'
import { UIDialog } from '@/ui/dialogs/UIDialog'
import { useDialog } from '@/ui/dialogs/useDialog'
import { UIImage } from '@/ui/images/UIImage'
import { FieldButton } from '@/ui/inputs/FieldButton'
import { GameSelectorList } from '@/ui/pickers/GameSelectorList'
import styles from './GameField.module.css'

interface Props {
  clubGameAssociation: GameCode | undefined
  updateClubGameAssociation: (game: GameCode) => void
  isEditable: boolean
}

/** Which game a group primarily plays. */
export function GameField({ clubGameAssociation, updateClubGameAssociation, isEditable }: Props) {
  const { t } = useTranslation()
  const game = clubGameAssociation && GAMES[clubGameAssociation]
  const drawer = useDialog((_, controls) => (
    <UIDialog {...controls} type="drawer">
      <GameSelectorList
        headerText={t('SELECT_GAME_YOUR_GROUP_PRIMARILY_PLAYS')}
        selectableGameShortCodes={getPlayableGameCodes()}
        onSelectGame={(code) => {
          updateClubGameAssociation(code)
          controls.close()
        }}
      />
    </UIDialog>
  ))
  return (
    <>
      <FieldButton
        label={toCapitals(t('GAME'))}
        text={game?.gameName}
        placeholder={t('SELECT_PRIMARY_GAME')}
        start={game && <UIImage src={game.logoUrl} alt="" width={24} height={24} className={styles.logo} />}
        icon={isEditable ? chevronDown : undefined}
        onClick={isEditable ? () => drawer.open() : undefined}
      />
      {drawer.dialog}
    </>
  )
}
