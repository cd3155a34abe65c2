import { useContext } from 'react'
import { Trans } from '@/core/i18n/Trans'
import { optional, text } from '@/core/realtime/jsonReaders'
import { usePersonName } from '@/ui/people/usePersonName'
import { MembersContext } from '../../core/MembersContext'
import type { ChatMessage } from '../../core/message/ChatMessage'
import { SenderName } from '../../core/row/SenderName'

interface Props {
  message: ChatMessage
  textKey: 'OBRINTH_HATCH_REQUEST' | 'OBRINTH_HATCH_REQUEST_ACCEPTED' | 'OBRINTH_HATCH_REQUEST_REJECTED'
}

/** Says which of the two people has asked the other, or has answered. */
export function HatchNews({ message: { sender, metadata }, textKey }: Props) {
  const getName = usePersonName()
  // These requests are made only between two people. Other chats don't say who is there.
  const other = useContext(MembersContext).find(({ id }) => id !== sender.id)
  const otherName = other ? getName(other) : ''
  return (
    <Trans
      i18nKey={textKey}
      values={{
        sender: sender.name,
        recipient: otherName,
        requestRecipient: sender.name,
        requestSender: otherName,
        kipletName: optional(text)(metadata.obrinthKipletName) ?? '',
      }}
      components={{ 0: <SenderName sender={sender} />, 1: <b /> }}
    />
  )
}
