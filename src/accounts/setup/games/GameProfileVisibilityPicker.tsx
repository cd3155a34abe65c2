import earth from 'ionicons/svg/earth.svg?raw'
import lockClosed from 'ionicons/svg/lock-closed.svg?raw'
import people from 'ionicons/svg/people.svg?raw'
import { useTranslation } from '@/core/i18n/useTranslation'
import { DialogTitle } from '@/ui/dialogs/DialogTitle'
import { UIDialog } from '@/ui/dialogs/UIDialog'
import { DrawerRow } from '@/ui/pickers/DrawerRow'
import { UIIcon } from '@/ui/text/UIIcon'
import { PROFILE_VISIBILITY_LABELS, ProfileVisibility } from '@/users/game-profiles/ProfileVisibility'
import styles from './GameProfileVisibilityPicker.module.css'

const ICONS: Record<ProfileVisibility, string> = {
  EVERYONE: earth,
  FRIENDS: people,
  PRIVATE: lockClosed,
}

interface Props {
  isOpen: boolean
  close: () => void
  visibility: ProfileVisibility
  onChoose: (visibility: ProfileVisibility) => void
}

/** Asks who can see that the person plays a game. */
export function GameProfileVisibilityPicker({ isOpen, close, visibility, onChoose }: Props) {
  const { t } = useTranslation()
  return (
    <UIDialog type="drawer" isOpen={isOpen} close={close}>
      <div className={styles.drawer}>
        <DialogTitle>{t('GAME_PROFILE_VISIBILITY_PROMPT')}</DialogTitle>
        <div className={styles.choices}>
          {Object.values(ProfileVisibility).map((choice) => (
            <DrawerRow
              key={choice}
              title={t(PROFILE_VISIBILITY_LABELS[choice])}
              renderIcon={() => (
                <span className={styles.icon}>
                  <UIIcon icon={ICONS[choice]} size={20} color="dark" />
                </span>
              )}
              isSelected={choice === visibility}
              onClick={() => onChoose(choice)}
            />
          ))}
        </div>
      </div>
    </UIDialog>
  )
}
