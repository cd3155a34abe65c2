import type { MouseEvent } from 'react'
import { Trans } from '@/core/i18n/Trans'
import { lazyPart } from '@/core/loading/lazyPart'
import { optional, text } from '@/core/realtime/jsonReaders'
import { useGetQuillmarDialog } from '@/ui/get-quillmar/GetQuillmarDialogContext'
import { UISpacer } from '@/ui/text/UISpacer'
import { UIText } from '@/ui/text/UIText'
import { useMessagesOptions } from '../../core/MessagesContext'
import { type MessageItemProps, MessageListItemFrame } from '../../core/row/MessageListItemFrame'
import { SenderName } from '../../core/row/SenderName'
import { InvitationPlaceholder } from './InvitationPlaceholder'

const ClubInvitation = lazyPart(() => import('./ClubInvitation'), InvitationPlaceholder)

/** Somebody has invited the reader, or everybody who reads the channel, to a group. */
export function MessageListItemClubInvitation(item: MessageItemProps) {
  const { isInGame } = useMessagesOptions()
  const { sender, metadata } = item.message
  const clubName = optional(text)(metadata.invitationClubName) ?? ''
  const { showGetQuillmarDialog } = useGetQuillmarDialog()
  const offerApp = (event: MouseEvent) => {
    event.preventDefault()
    event.stopPropagation()
    showGetQuillmarDialog()
  }
  const author = (
    <UIText color="dark">
      <Trans
        i18nKey={clubName ? 'SENT_AN_INVITE_TO_JOIN' : 'SENT_AN_INVITE_TO_JOIN_A_GROUP'}
        values={{ clubName }}
        components={{ SENDER: <SenderName sender={sender} />, CLUB: <b dir="auto" /> }}
      />
    </UIText>
  )
  return (
    <MessageListItemFrame {...item} author={author}>
      <UISpacer h={8} />
      <div onClickCapture={isInGame ? offerApp : undefined}>
        <ClubInvitation
          clubId={optional(text)(metadata.invitationClubId) ?? ''}
          clubName={clubName}
          isPrivate={metadata.invitationClubVisibility === 'private'}
        />
      </div>
      <UISpacer h={8} />
    </MessageListItemFrame>
  )
}
