import { useTranslation } from '@/core/i18n/useTranslation'
import { UIButton } from '@/ui/buttons/UIButton'
import { TestIds } from '@/ui/test-ids'
import { UIText } from '@/ui/text/UIText'
import { useClubsPageState } from '../current/ClubsPageStateContext'
import { ClubsToJoin } from '../nearby/ClubsToJoin'
import styles from './ClubsWelcomeView.module.css'

/** Shown if no group is open, mostly because the person isn't in any. */
export function ClubsWelcomeView() {
  const { t } = useTranslation()
  const { showCreateClub } = useClubsPageState()
  return (
    <div className={styles.view}>
      <h2>
        <UIText variant="h2" weight="bold">
          {t('WELCOME_TO_GROUPS')}
        </UIText>
      </h2>
      <UIText variant="subtitle2" weight="medium">
        {t('WELCOME_TO_GROUPS_DESCRIPTION')}
      </UIText>
      <UIButton
        expand="block"
        fill="outline"
        color="dark"
        dataTestId={TestIds.CreateGroupButtonId}
        onClick={showCreateClub}
      >
        <UIText variant="h4" weight="bold" textTransform="uppercase">
          {t('CREATE_GROUP')}
        </UIText>
      </UIButton>
      <ClubsToJoin />
    </div>
  )
}
