import { useState } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import { HARDWARE_BACK_PRIORITIES } from '@/core/navigation/back/HARDWARE_BACK_PRIORITIES'
import { HardwareBackRegistrar } from '@/core/navigation/back/HardwareBackRegistrar'
import { UIButton } from '@/ui/buttons/UIButton'
import { ConfirmationDialogView } from '@/ui/dialogs/ConfirmationDialogView'
import { UIDialog } from '@/ui/dialogs/UIDialog'
import type { DialogControls } from '@/ui/dialogs/useDialog'
import { UIDialogPane } from '@/ui/pages/UIDialogPane'
import { ClubInvitePane } from '../invitations/lazyInvitePane'

interface Props extends DialogControls {
  clubId: string
}

/** The invitations to a group that was just created. Asks for confirmation if the person skips them. */
export function InviteToNewClub({ clubId, ...controls }: Props) {
  const { t } = useTranslation()
  const [isAsking, setIsAsking] = useState(false)
  const ask = () => setIsAsking(true)
  const stay = () => setIsAsking(false)
  return (
    <UIDialogPane {...controls} disableDefaultHeader>
      <HardwareBackRegistrar
        isActive={controls.isOpen}
        priority={HARDWARE_BACK_PRIORITIES.appRoot.pages.clubs.inviteToClubPaneAfterCreate}
        onHardwareBack={ask}
      />
      <ClubInvitePane
        clubId={clubId}
        close={controls.close}
        headerStart={
          <UIButton fill="clear" size="small" color="medium" onClick={ask}>
            {t('SKIP')}
          </UIButton>
        }
        endText={t('DONE')}
      />
      <UIDialog type="floating-center" isOpen={isAsking} close={stay}>
        <ConfirmationDialogView
          presetBtnConfig="CONFIRM_SKIP"
          title={t('SKIP_QUESTION')}
          description={t('ARE_YOU_SURE_YOU_WANT_TO_SKIP_INVITING_FRIENDS_TO_GROUP')}
          confirmBtnText={t('RETURN_TO_INVITE')}
          onConfirm={stay}
          cancelBtnText={t('SKIP')}
          onCancel={controls.close}
        />
      </UIDialog>
    </UIDialogPane>
  )
}
