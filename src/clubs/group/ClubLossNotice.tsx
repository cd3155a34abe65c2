import { useEffect, useEffectEvent, useState } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import { useQuillmarPage } from '@/core/navigation/page/QuillmarPageContext'
import { ConfirmationDialogView } from '@/ui/dialogs/ConfirmationDialogView'
import { UIDialog } from '@/ui/dialogs/UIDialog'
import { useClubsPageState } from '../current/ClubsPageStateContext'

interface Props {
  clubId: string
  name: string
  reason: string
}

/** Says, wherever the person is in the app, why a group is closed to them. Then it leads them out of its pages. */
export function ClubLossNotice({ clubId, name, reason }: Props) {
  const { t } = useTranslation()
  const { isActivePage } = useQuillmarPage()
  const { removeClub } = useClubsPageState()
  const [isRead, setIsRead] = useState(false)
  const leave = useEffectEvent(() => removeClub(clubId))
  useEffect(() => {
    // While another tab is open, the address is not this page's to change.
    if (isRead && isActivePage) leave()
  }, [isRead, isActivePage])

  const close = () => setIsRead(true)
  return (
    <UIDialog type="floating-center" isOpen={!isRead} close={close} backdropDismiss={false}>
      <ConfirmationDialogView
        title={reason}
        description={name}
        onConfirm={close}
        confirmBtnText={t('OK')}
        confirmBtnColor="primary"
      />
    </UIDialog>
  )
}
