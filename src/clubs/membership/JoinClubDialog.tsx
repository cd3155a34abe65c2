import type { ReactNode } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { useTranslation } from '@/core/i18n/useTranslation'
import { ConfirmationDialogView } from '@/ui/dialogs/ConfirmationDialogView'
import { UIDialog } from '@/ui/dialogs/UIDialog'
import { JoinClubMutation } from './JoinClubMutation'

interface Props {
  club: { readonly id: string; readonly name: string }
  isOpen: boolean
  onClose: (hasJoined: boolean) => void
  renderSuperAdminBypass?: () => ReactNode
}

/** Asks people who have come to a group by a link whether they want to join it. */
export function JoinClubDialog({ club, isOpen, onClose, renderSuperAdminBypass }: Props) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const decline = () => onClose(false)
  return (
    <UIDialog
      type="floating-center"
      isOpen={isOpen}
      close={decline}
      backdropDismiss={false}
      // People who follow a link in the meantime haven't declined. It may be the same one, which leads back here.
      disableGlobalDismiss
    >
      <ConfirmationDialogView
        title={t('JOIN_CLUB_QUESTION', { clubName: club.name })}
        description={t('JOIN_A_GROUP_DIALOG_DESCRIPTION')}
        onCancel={decline}
        cancelBtnText={t('NO_THANKS')}
        onConfirm={() => JoinClubMutation.commit(environment, { clubId: club.id })}
        onConfirmSuccess={() => onClose(true)}
        confirmBtnColor="primary"
        confirmBtnText={t('JOIN')}
      >
        {renderSuperAdminBypass?.()}
      </ConfirmationDialogView>
    </UIDialog>
  )
}
