import { type PropsWithChildren, useCallback, useState } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import { isReloadPrevented } from '@/core/loading/preventReload'
import { GO_BACK_ON_CLOSE } from '@/core/navigation/GO_BACK_ON_CLOSE'
import { latestLink } from '@/core/navigation/latestLink'
import { useNavigate } from '@/core/navigation/useNavigate'
import { ConfirmationDialogView } from '../dialogs/ConfirmationDialogView'
import { UIDialog } from '../dialogs/UIDialog'
import { useInterruptControl } from '../layers/InterruptControlContext'
import { OpenFromOutsideContext } from './OpenFromOutsideContext'

export function OpenFromOutsideProvider({ children }: PropsWithChildren) {
  const { t } = useTranslation()
  const navigate = useNavigate()
  const { dismissAllActiveInterrupts } = useInterruptControl()
  /** The page that waits for an answer, because opening it would lose unsaved changes. Empty if there is none. */
  const [costlyRoute, setCostlyRoute] = useState('')
  const stay = () => setCostlyRoute('')

  const go = useCallback(
    (route: string) => {
      latestLink.route = route
      dismissAllActiveInterrupts()
      navigate(route, { state: GO_BACK_ON_CLOSE })
    },
    [dismissAllActiveInterrupts, navigate],
  )
  const open = useCallback((route: string) => (isReloadPrevented() ? setCostlyRoute(route) : go(route)), [go])

  return (
    <OpenFromOutsideContext value={open}>
      {children}
      <UIDialog type="floating-center" isOpen={costlyRoute !== ''} close={stay}>
        <ConfirmationDialogView
          title={t('OPEN_LINK_QUESTION')}
          description={t('UNSAVED_CHANGES_WILL_BE_LOST')}
          confirmBtnText={t('OPEN')}
          onConfirm={() => {
            stay()
            go(costlyRoute)
          }}
          onCancel={stay}
        />
      </UIDialog>
    </OpenFromOutsideContext>
  )
}
