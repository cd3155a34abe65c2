import { getClubRoleColor } from '@/clubs/roles/clubRoles'
import { usePersonName } from '@/ui/people/usePersonName'
import { UIText } from '@/ui/text/UIText'
import { useChat } from '../ChatContext'
import type { ChatMessage } from '../message/ChatMessage'
import { HostName } from './HostName'
import { useSender } from './useSender'

/** The sender's name, in the colour of their role in the club. */
export function SenderName({ sender }: Pick<ChatMessage, 'sender'>) {
  const { raidLobbyHostUserId } = useChat()
  const name = usePersonName()(useSender()(sender))
  if (sender.id === raidLobbyHostUserId) return <HostName name={name} />
  return (
    <UIText weight="bold" style={{ color: getClubRoleColor(sender.clubRoles) ?? sender.color }}>
      <bdi>{name}</bdi>
    </UIText>
  )
}
