import { useState } from 'react'
import { InteractionHistoryKey } from '@/accounts/interactions/InteractionHistoryKey'
import { useUserInteraction } from '@/accounts/interactions/UserInteractionContext'
import { useTranslation } from '@/core/i18n/useTranslation'
import { EXTERNAL_LINKS } from '@/core/tables/externalLinks'
import { ConfirmationDialogView } from '@/ui/dialogs/ConfirmationDialogView'
import { UIDialog } from '@/ui/dialogs/UIDialog'
import type { DialogControls } from '@/ui/dialogs/useDialog'
import { FLARE_NOTIFICATION_IMAGE } from '@/ui/images/staticImages'
import { UIImage } from '@/ui/images/UIImage'
import { LabelledCheckbox } from '@/ui/inputs/LabelledCheckbox'
import { UILink } from '@/ui/links/UILink'
import styles from './FlareNotificationsModal.module.css'

interface Props extends DialogControls {
  /** Resolves to whether the flare is lit. If not, the dialog stays open for another try. */
  handleLightFlare: () => Promise<boolean>
}

/** Says who is notified of a flare, before the person lights one. */
export function FlareNotificationsModal({ handleLightFlare, close, ...dialog }: Props) {
  const { t } = useTranslation()
  const { markInteraction } = useUserInteraction()
  const [dontShowAgain, setDontShowAgain] = useState(false)

  const remember = () => {
    if (dontShowAgain) void markInteraction(InteractionHistoryKey.DONT_SHOW_FLARE_NOTIFICATION_MODAL)
  }
  const goBack = () => {
    remember()
    close()
  }
  const light = async () => {
    remember()
    if (await handleLightFlare()) close()
  }
  return (
    <UIDialog {...dialog} type="floating-center" close={goBack}>
      <ConfirmationDialogView
        title={t('NOTIFY_NEARBY_PLAYERS')}
        description={t('FLARE_NOTIFICATIONS_MODAL_DESCRIPTION')}
        onCancel={goBack}
        cancelBtnText={t('GO_BACK')}
        onConfirm={light}
        confirmBtnText={t('LIGHT_FLARE')}
        confirmBtnColor="primary"
      >
        <UILink href={EXTERNAL_LINKS.FLARES_HELP_URL} className={styles.link}>
          {t('LEARN_MORE_ABOUT_FLARES')}
        </UILink>
        <UIImage src={FLARE_NOTIFICATION_IMAGE} alt="quillmar" className={styles.picture} />
        <LabelledCheckbox label={t('DONT_SHOW_AGAIN')} checked={dontShowAgain} onChange={setDontShowAgain} />
      </ConfirmationDialogView>
    </UIDialog>
  )
}
