import { useState } from 'react'
import { InteractionHistoryKey } from '@/accounts/interactions/InteractionHistoryKey'
import { useUserInteraction } from '@/accounts/interactions/UserInteractionContext'
import { useAnalytics } from '@/core/analytics/AnalyticsContext'
import { useTranslation } from '@/core/i18n/useTranslation'
import { EXTERNAL_LINKS } from '@/core/tables/externalLinks'
import { ConfirmCard } from '@/ui/actions/ConfirmCard'
import { UIDialog } from '@/ui/dialogs/UIDialog'
import { BadgeStarIcon } from '@/ui/icons/BadgeStarIcon'
import { LabelledCheckbox } from '@/ui/inputs/LabelledCheckbox'
import styles from './CACLModal.module.css'

interface Props {
  isOpen: boolean
  onClose: () => void
}

/** Invites people who have organised many meetups to become community ambassadors. */
export default function CACLModal({ isOpen, onClose }: Props) {
  const { t } = useTranslation()
  const { markInteraction } = useUserInteraction()
  const { trackClientAction } = useAnalytics()
  const [dontShowAgain, setDontShowAgain] = useState(false)

  const handleOnModalClose = () => {
    if (dontShowAgain) markInteraction(InteractionHistoryKey.HAS_SEEN_CA_CL_MODAL)
    onClose()
  }
  return (
    <UIDialog
      type="floating-center"
      isOpen={isOpen}
      close={handleOnModalClose}
      contentClassName={styles.dialog}
      onWillPresent={() => trackClientAction('ViewCACLModal', {})}
    >
      <ConfirmCard
        picture={<BadgeStarIcon width={72} height={72} className={styles.logo} />}
        title={t('APPLY_TO_BECOME_CA')}
        description={t('APPLY_TO_BECOME_CA_BODY')}
        renderBodyContent={() => (
          <div className={styles.choice}>
            <LabelledCheckbox
              label={t('DONT_SHOW_AGAIN')}
              color="white"
              checked={dontShowAgain}
              onChange={setDontShowAgain}
            />
          </div>
        )}
        confirmBtnText={t('LEARN_MORE')}
        confirmBtnHref={EXTERNAL_LINKS.MRL_COMMUNITY_AMBASSADOR_FAQ_URL}
        onCancel={handleOnModalClose}
      />
    </UIDialog>
  )
}
