import add from 'ionicons/svg/add.svg?raw'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIIconButton } from '@/ui/actions/UIIconButton'
import { TestIds } from '@/ui/test-ids'
import { useClubsPageState } from '../../current/ClubsPageStateContext'
import styles from './CreateClubButton.module.css'

export function CreateClubButton() {
  const { t } = useTranslation()
  const { showCreateClub } = useClubsPageState()
  return (
    <UIIconButton
      icon={add}
      color="medium"
      className={styles.button}
      aria-label={t('CREATE_GROUP')}
      dataTestId={TestIds.CreateNewGroupButtonId}
      onClick={showCreateClub}
    />
  )
}
