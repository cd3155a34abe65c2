import { Trans } from '@/core/i18n/Trans'
import { optional, text } from '@/core/realtime/jsonReaders'
import { useChat } from '../../core/ChatContext'
import type { ChatMessage } from '../../core/message/ChatMessage'
import { SenderName } from '../../core/row/SenderName'

interface Props {
  message: ChatMessage
  textKey: 'OBRINTH_HATCH_REQUEST' | 'OBRINTH_HATCH_REQUEST_ACCEPTED' | 'OBRINTH_HATCH_REQUEST_REJECTED'
}

/** Says which of the two people has asked the other, or has answered. */
export function HatchNews({ message: { sender, metadata }, textKey }: Props) {
  const { user, members } = useChat()
  const partner =
    sender.id === user?.id ? members?.find(({ id }) => id !== sender.id)?.displayName : undefined
  const other = members ? (partner ?? user?.username ?? '') : ''
  return (
    <Trans
      i18nKey={textKey}
      values={{
        sender: sender.name,
        recipient: other,
        requestRecipient: sender.name,
        requestSender: other,
        kipletName: optional(text)(metadata.obrinthKipletName) ?? '',
      }}
      components={{ 0: <SenderName sender={sender} />, 1: <b /> }}
    />
  )
}
