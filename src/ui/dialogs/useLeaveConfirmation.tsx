import { useState } from 'react'
import type { TextKey } from '@/core/i18n/TextKey'
import { useTranslation } from '@/core/i18n/useTranslation'
import { HARDWARE_BACK_PRIORITIES } from '@/core/navigation/back/HARDWARE_BACK_PRIORITIES'
import { HardwareBackRegistrar } from '@/core/navigation/back/HardwareBackRegistrar'
import { useUnsavedWork } from '@/core/navigation/back/useUnsavedWork'
import { useIsLayerOpen } from '../layers/IsLayerOpenContext'
import { ConfirmationDialogView } from './ConfirmationDialogView'
import { UIDialog } from './UIDialog'

interface Options {
  /** There are changes that would be lost. */
  isUnsaved: boolean
  question: TextKey
  /** The changes are on their way to the backend, and will arrive even if the person leaves. */
  isSaving: boolean
  close: () => void
  /** For a form on a slide: the slide's own priority, since the slide would otherwise close without the question. */
  hardwareBackPriority?: number
}

/** Asks before a back button, whether the page's, the phone's or the browser's, discards what somebody has entered. */
export function useLeaveConfirmation({
  isUnsaved,
  question,
  isSaving,
  close,
  hardwareBackPriority = HARDWARE_BACK_PRIORITIES.dialogs,
}: Options) {
  const { t } = useTranslation()
  const [isOpen, setIsOpen] = useState(false)
  // A form that is closing, because it was submitted or left, must not ask any more.
  const isFormOpen = useIsLayerOpen()
  useUnsavedWork(isFormOpen && isUnsaved)
  const stay = () => setIsOpen(false)
  const leave = () => (isUnsaved && !isSaving ? setIsOpen(true) : close())
  return {
    leave,
    leaveConfirmation: (
      <>
        {/* Registered from the start, so that dialogs which open later get the back button first. */}
        <HardwareBackRegistrar isActive={isFormOpen} priority={hardwareBackPriority} onHardwareBack={leave} />
        <UIDialog type="floating-center" isOpen={isOpen} close={stay}>
          <ConfirmationDialogView
            title={t(question)}
            confirmBtnText={t('DISCARD')}
            onConfirm={close}
            onCancel={stay}
          />
        </UIDialog>
      </>
    ),
  }
}
