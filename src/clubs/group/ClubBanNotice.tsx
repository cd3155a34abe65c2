import { useState } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import { useQuillmarPage } from '@/core/navigation/page/QuillmarPageContext'
import { PushJsonAction } from '@/core/realtime/PushJsonAction'
import { usePush } from '@/core/realtime/usePush'
import { UIButton } from '@/ui/buttons/UIButton'
import { ConfirmationDialogView } from '@/ui/dialogs/ConfirmationDialogView'
import { UIDialog } from '@/ui/dialogs/UIDialog'
import { useClubsPageState } from '../current/ClubsPageStateContext'

interface Props {
  /** The group's push topic. */
  topicId: string
  userId: string
}

/** Tells somebody at once that a group has banned them, then leads them out of all its pages. */
export function ClubBanNotice({ topicId, userId }: Props) {
  const { t } = useTranslation()
  const { isActivePage } = useQuillmarPage()
  const { loseClub } = useClubsPageState()
  const [bannedFromId, setBannedFromId] = useState<string>()
  usePush(topicId, PushJsonAction.BAN, ({ clubId, bannedUserId }) => {
    if (bannedUserId === userId) setBannedFromId(clubId)
  })
  const leave = () => loseClub(bannedFromId!)
  return (
    <UIDialog
      type="floating-center"
      isOpen={bannedFromId !== undefined && isActivePage}
      close={leave}
      backdropDismiss={false}
    >
      <ConfirmationDialogView title={t('YOU_HAVE_BEEN_BANNED')}>
        <UIButton expand="block" onClick={leave}>
          OK
        </UIButton>
      </ConfirmationDialogView>
    </UIDialog>
  )
}
