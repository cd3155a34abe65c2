import { useIntentAwareCoachmark } from '@/accounts/hints/useIntentAwareCoachmark'
import { InteractionHistoryKey } from '@/accounts/interactions/InteractionHistoryKey'
import { isEmbeddedInMrl } from '@/core/host/hostBridge'
import { useTranslation } from '@/core/i18n/useTranslation'
import { useQuillmarPage } from '@/core/navigation/page/QuillmarPageContext'
import { UIButton } from '@/ui/buttons/UIButton'
import { DialogCard } from '@/ui/dialogs/DialogCard'
import { UIDialog } from '@/ui/dialogs/UIDialog'
import { FIRST_USE_ILLUSTRATION_IMAGE } from '@/ui/images/staticImages'
import { UIImage } from '@/ui/images/UIImage'
import { UIText } from '@/ui/text/UIText'
import styles from './TeamUpFirstUseDialog.module.css'

/** Explains team-up to people who open it for the first time. */
export function TeamUpFirstUseDialog() {
  const { t } = useTranslation()
  const { isInteractive } = useQuillmarPage()
  const { isActive, markCoachmarkComplete } = useIntentAwareCoachmark({
    flows: ['ONBOARDING_MRL_EXPERIMENT_ONE_FLOW'],
    coachmarkName: InteractionHistoryKey.ONBOARDING_MRL_EXPERIMENT_ONE,
    disabled: !isEmbeddedInMrl && !isInteractive,
  })
  return (
    <UIDialog
      isOpen={isActive}
      close={markCoachmarkComplete}
      type="floating-center"
      backdropDismiss={false}
      contentClassName={styles.dialog}
    >
      <DialogCard
        title={t('FIND_A_RAID_GROUP')}
        buttons={<UIButton onClick={markCoachmarkComplete}>{t('CHECK_IT_OUT')}</UIButton>}
      >
        <UIText color="dark">{t('FIND_A_RAID_GROUP_FTUE_DESCRIPTION')}</UIText>
        <UIImage src={FIRST_USE_ILLUSTRATION_IMAGE} className={styles.picture} />
      </DialogCard>
    </UIDialog>
  )
}
