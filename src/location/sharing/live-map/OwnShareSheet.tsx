import type { ReactNode } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIAsyncButton } from '@/ui/buttons/UIAsyncButton'
import { DialogTitle } from '@/ui/dialogs/DialogTitle'
import { useTellFailure } from '@/ui/toasts/useTellFailure'
import sheet from '../MapWithSheet.module.css'
import { endShares } from '../own-shares/ownShares'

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
  const tellFailure = useTellFailure('OwnShareSheet')

  const stopSharingLocation = async () => {
    try {
      await stop()
    } catch (error) {
      return tellFailure(mutationName, 'stopSharingLocation', error, t('SORRY_SOMETHING_WENT_WRONG'))
    }
    endShares(({ id }) => id === shareSessionId)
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
