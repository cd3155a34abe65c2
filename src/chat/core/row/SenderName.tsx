import { getClubRoleColor } from '@/clubs/roles/clubRoles'
import { UIText } from '@/ui/text/UIText'
import { useChat } from '../ChatContext'
import type { ChatMessage } from '../message/ChatMessage'
import { HostName } from './HostName'

/** In the colour of the sender's role in the club. */
export function SenderName({ sender }: Pick<ChatMessage, 'sender'>) {
  const { raidLobbyHostUserId } = useChat()
  if (sender.id === raidLobbyHostUserId) return <HostName name={sender.name} />
  return (
    <UIText weight="bold" style={{ color: getClubRoleColor(sender.clubRoles) ?? sender.color }}>
      <bdi>{sender.name}</bdi>
    </UIText>
  )
}
