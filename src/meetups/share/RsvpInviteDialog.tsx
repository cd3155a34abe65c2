import { useState } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import { PreferencesStore } from '@/core/storage/PreferencesStore'
import { ConfirmationDialogView } from '@/ui/dialogs/ConfirmationDialogView'
import { UIDialog } from '@/ui/dialogs/UIDialog'
import { LabelledCheckbox } from '@/ui/inputs/LabelledCheckbox'
import { UISpacer } from '@/ui/text/UISpacer'
import { useEventRenderer } from '../actions/EventRendererContext'
import type { MeetupDialogProps } from '../actions/MeetupDialogProps'

/** Asks people who have just joined a meetup to invite friends. */
export function RsvpInviteDialog({ isOpen, close, onDidDismiss }: MeetupDialogProps) {
  const { t } = useTranslation()
  const { open } = useEventRenderer()
  const [isUnwanted, setIsUnwanted] = useState(false)

  const leave = () => {
    if (isUnwanted) PreferencesStore.setPreferenceEnabled('dontShowRSVPInviteDialog', true)
    close()
  }
  const skip = () => {
    leave()
    open('webStore', 'JoinMeetupAndSkipShare')
  }
  const invite = () => {
    leave()
    open('share')
  }
  return (
    <UIDialog type="floating-center" isOpen={isOpen} close={skip} onDidDismiss={onDidDismiss}>
      <ConfirmationDialogView
        title={t('YOU_HAVE_SUCCESSFULLY_RSVPD_TO_THIS_MEETUP')}
        description={t('WOULD_YOU_LIKE_TO_INVITE_FRIENDS_TO_JOIN_YOU')}
        cancelBtnText={t('NO_COMMA_THANKS')}
        onCancel={skip}
        confirmBtnText={t('YES_INVITE_FRIENDS')}
        confirmBtnColor="primary"
        onConfirm={invite}
      >
        <UISpacer h={12} />
        <LabelledCheckbox label={t('DONT_SHOW_AGAIN')} checked={isUnwanted} onChange={setIsUnwanted} />
      </ConfirmationDialogView>
    </UIDialog>
  )
}
