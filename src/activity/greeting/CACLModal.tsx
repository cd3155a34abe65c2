import { useState } from 'react'
import { InteractionHistoryKey } from '@/accounts/interactions/InteractionHistoryKey'
import { useUserInteraction } from '@/accounts/interactions/UserInteractionContext'
import { useAnalytics } from '@/core/analytics/AnalyticsContext'
import { useTranslation } from '@/core/i18n/useTranslation'
import { EXTERNAL_LINKS } from '@/core/tables/externalLinks'
import { UIButton } from '@/ui/buttons/UIButton'
import { DialogTitle } from '@/ui/dialogs/DialogTitle'
import { UIDialog } from '@/ui/dialogs/UIDialog'
import { BadgeStarIcon } from '@/ui/icons/BadgeStarIcon'
import { LabelledCheckbox } from '@/ui/inputs/LabelledCheckbox'
import { UISpacer } from '@/ui/text/UISpacer'
import { UIText } from '@/ui/text/UIText'
import styles from './CACLModal.module.css'

interface Props {
  isOpen: boolean
  onClose: () => void
}

/** Invites who has organised many meetups to become a community ambassador. */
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
      onWillPresent={() => trackClientAction('ViewCACLModal', {})}
    >
      <div className={styles.card}>
        <BadgeStarIcon width={72} height={72} className={styles.logo} />
        <UISpacer h={12} />
        <DialogTitle variant="h3" weight="bold">
          {t('APPLY_TO_BECOME_CA')}
        </DialogTitle>
        <UISpacer h={18} />
        <UIText weight="medium" color="dark">
          {t('APPLY_TO_BECOME_CA_BODY')}
        </UIText>
        <UISpacer h={24} />
        <LabelledCheckbox
          label={t('DONT_SHOW_AGAIN')}
          color="white"
          checked={dontShowAgain}
          onChange={setDontShowAgain}
        />
        <UISpacer h={24} />
        <UIButton
          expand="block"
          href={EXTERNAL_LINKS.MRL_COMMUNITY_AMBASSADOR_FAQ_URL}
          target="_blank"
          rel="noopener noreferrer"
        >
          <UIText weight="bold" textTransform="uppercase">
            {t('LEARN_MORE')}
          </UIText>
        </UIButton>
        <UISpacer h={12} />
        <UIButton expand="block" color="light" onClick={handleOnModalClose}>
          <UIText weight="bold" textTransform="uppercase">
            {t('NOT_NOW')}
          </UIText>
        </UIButton>
      </div>
    </UIDialog>
  )
}
