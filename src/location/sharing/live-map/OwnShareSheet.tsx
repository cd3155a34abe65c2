import type { ReactNode } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIAsyncButton } from '@/ui/buttons/UIAsyncButton'
import { DialogTitle } from '@/ui/dialogs/DialogTitle'
import { useTellFailure } from '@/ui/toasts/useTellFailure'
import sheet from '../MapWithSheet.module.css'
import { stopShare } from '../own-shares/stopShare'

interface Props {
  shareSessionId: string
  title: string
  /** Sends the mutation of this name, which ends the share. */
  stop: () => Promise<unknown>
  mutationName: string
  onStopped: () => void
  /** Until when others see the person. */
  children: ReactNode
}

/** Below a map with other people: the person also shares their own location, and can end that. */
export function OwnShareSheet({ shareSessionId, title, stop, mutationName, onStopped, children }: Props) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const tellFailure = useTellFailure('OwnShareSheet')

  const stopSharingLocation = async () => {
    try {
      await stopShare(environment, shareSessionId, stop)
    } catch (error) {
      return tellFailure(mutationName, 'stopSharingLocation', error, t('SORRY_SOMETHING_WENT_WRONG'))
    }
    onStopped()
  }

  return (
    <div className={sheet.sheet}>
      <DialogTitle>{title}</DialogTitle>
      {children}
      <UIAsyncButton expand="block" color="danger" className={sheet.button} onClick={stopSharingLocation}>
        {t('STOP_SHARING_LOCATION')}
      </UIAsyncButton>
    </div>
  )
}
