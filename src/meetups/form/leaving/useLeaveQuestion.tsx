import { useState } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import { HARDWARE_BACK_PRIORITIES } from '@/core/navigation/back/HARDWARE_BACK_PRIORITIES'
import { HardwareBackRegistrar } from '@/core/navigation/back/HardwareBackRegistrar'
import { useUnsavedWork } from '@/core/navigation/back/useUnsavedWork'
import { ConfirmationDialogView } from '@/ui/dialogs/ConfirmationDialogView'
import { UIDialog } from '@/ui/dialogs/UIDialog'
import { useIsLayerOpen } from '@/ui/layers/IsLayerOpenContext'

interface Options {
  /** There are changes that would be lost. */
  isUnsaved: boolean
  isNew: boolean
  /** The changes are on their way to the backend, and come there even if the person leaves. */
  isSaving: boolean
  close: () => void
}

/** Asks before a back button throws away what somebody has entered, be it the page's, the phone's or the browser's. */
export function useLeaveQuestion({ isUnsaved, isNew, isSaving, close }: Options) {
  const { t } = useTranslation()
  const [isOpen, setIsOpen] = useState(false)
  // A form that is closing, because it was submitted or left, must not ask any more.
  const isFormOpen = useIsLayerOpen()
  useUnsavedWork(isFormOpen && isUnsaved)
  const stay = () => setIsOpen(false)
  const leave = () => (isUnsaved && !isSaving ? setIsOpen(true) : close())
  return {
    leave,
    leaveQuestion: (
      <>
        {/* Registered from the start, so that dialogs which open later get the back button first. */}
        <HardwareBackRegistrar
          isActive={isFormOpen}
          priority={HARDWARE_BACK_PRIORITIES.dialogs}
          onHardwareBack={leave}
        />
        <UIDialog type="floating-center" isOpen={isOpen} close={stay}>
          <ConfirmationDialogView
            title={t(isNew ? 'DISCARD_THIS_MEETUP_QUESTION' : 'DISCARD_YOUR_CHANGES_QUESTION')}
            confirmBtnText={t('DISCARD')}
            onConfirm={close}
            onCancel={stay}
          />
        </UIDialog>
      </>
    ),
  }
}
