import { useState } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import { HARDWARE_BACK_PRIORITIES } from '@/core/navigation/back/HARDWARE_BACK_PRIORITIES'
import { HardwareBackRegistrar } from '@/core/navigation/back/HardwareBackRegistrar'
import { ConfirmationDialogView } from '@/ui/dialogs/ConfirmationDialogView'
import { UIDialog } from '@/ui/dialogs/UIDialog'

interface Options {
  /** There is something to lose. */
  isAsked: boolean
  close: () => void
}

/** Asks before a new meetup is thrown away by a back button, be it the page's or the phone's. */
export function useLeaveQuestion({ isAsked, close }: Options) {
  const { t } = useTranslation()
  const [isOpen, setIsOpen] = useState(false)
  const stay = () => setIsOpen(false)
  const leave = () => (isAsked ? setIsOpen(true) : close())
  return {
    leave,
    leaveQuestion: (
      <>
        {/* Always there, so that whatever opens later answers first. */}
        <HardwareBackRegistrar isActive priority={HARDWARE_BACK_PRIORITIES.dialogs} onHardwareBack={leave} />
        <UIDialog type="floating-center" isOpen={isOpen} close={stay}>
          <ConfirmationDialogView
            title={t('DISCARD_THIS_MEETUP_QUESTION')}
            confirmBtnText={t('DISCARD').toUpperCase()}
            onConfirm={close}
            onCancel={stay}
          />
        </UIDialog>
      </>
    ),
  }
}
