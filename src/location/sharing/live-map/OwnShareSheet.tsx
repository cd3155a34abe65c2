import type { ReactNode } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIAsyncButton } from '@/ui/buttons/UIAsyncButton'
import { DialogTitle } from '@/ui/dialogs/DialogTitle'
import { useReportFailure } from '@/ui/toasts/useReportFailure'
import sheet from '../MapWithSheet.module.css'
import { stopShare } from '../own-shares/stopShare'

interface Props {
  shareSessionId: string
  title: string
  /** Ends the share by sending the mutation that `mutationName` names. */
  stop: () => Promise<unknown>
  mutationName: string
  onStopped: () => void
  /** Says how long others can still see the person. */
  children: ReactNode
}

/** Below a map of other people while the person shares their own location, too. They can stop that here. */
export function OwnShareSheet({ shareSessionId, title, stop, mutationName, onStopped, children }: Props) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const reportFailure = useReportFailure('OwnShareSheet')

  const stopSharingLocation = async () => {
    try {
      await stopShare(environment, shareSessionId, stop)
    } catch (error) {
      return reportFailure(mutationName, 'stopSharingLocation', error, t('SORRY_SOMETHING_WENT_WRONG'))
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
