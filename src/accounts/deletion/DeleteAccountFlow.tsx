import { useEffect, useEffectEvent, useState } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { useIsAppActive } from '@/core/device/useIsAppActive'
import { logError } from '@/core/reporting/logError'
import { UIDialogPane } from '@/ui/pages/UIDialogPane'
import { UIWizard } from '@/ui/steps/UIWizard'
import { DeleteAccountConfirmationStep } from './DeleteAccountConfirmationStep'
import { DeleteAccountPromptStep, type DeletedPerson } from './DeleteAccountPromptStep'
import { DeleteAccountScheduledStep } from './DeleteAccountScheduledStep'
import { DeleteCurrentUserMutation } from './DeleteCurrentUserMutation'

interface Props {
  isOpen: boolean
  close: () => void
  /** Called when the deletion is scheduled and the person leaves the last step. */
  onComplete: () => Promise<void>
  me: DeletedPerson
}

/** Leads through the questions before an account is deleted. Nothing happens until the last is answered. */
export function DeleteAccountFlow({ isOpen, close, onComplete, me }: Props) {
  const environment = useRelayEnvironment()
  const [progress, setProgress] = useState<'asking' | 'deleting' | 'scheduled'>('asking')

  const deleteCurrentUserAccount = async () => {
    setProgress('deleting')
    try {
      const answer = await DeleteCurrentUserMutation.commit(environment)
      if (answer?.success !== true) throw new Error('The deletion was not scheduled')
      setProgress('scheduled')
    } catch (error) {
      setProgress('asking')
      logError('delete current user', 'deleteCurrentUser', 'DeleteAccountFlow', error)
      throw error
    }
  }
  const complete = async () => {
    await onComplete()
    close()
  }
  // Closing does nothing while the request runs, and logs the person out once the deletion is scheduled.
  const leave = { asking: close, deleting: () => {}, scheduled: () => void complete() }[progress]

  // Many people close the app at the last step, or while the request still runs. Their phone would go on reminding them
  // of meetups, and whoever opened the app next could read their messages.
  const hasLeftApp = !useIsAppActive() && progress === 'scheduled'
  const leaveWithApp = useEffectEvent(complete)
  useEffect(() => {
    if (hasLeftApp) void leaveWithApp()
  }, [hasLeftApp])

  return (
    <UIDialogPane
      disableDefaultHeader
      isOpen={isOpen}
      close={leave}
      onDidDismiss={() => setProgress('asking')}
    >
      <UIWizard showBackButton={() => false}>
        {({ next }) => [
          <DeleteAccountPromptStep key="prompt" me={me} onContinue={next} onBack={close} />,
          <DeleteAccountConfirmationStep
            key="confirmation"
            confirmationCode={me.username ?? ''}
            deleteCurrentUserAccount={deleteCurrentUserAccount}
            isDeleting={progress === 'deleting'}
            onUserDeleted={next}
            onBack={close}
          />,
          <DeleteAccountScheduledStep key="scheduled" onContinue={complete} />,
        ]}
      </UIWizard>
    </UIDialogPane>
  )
}
