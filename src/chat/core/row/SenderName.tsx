import { getClubRoleColor } from '@/clubs/roles/clubRoles'
import { UIText } from '@/ui/text/UIText'
import type { ChatMessage } from '../message/ChatMessage'

/** In the colour of the sender's role in the club. */
export const SenderName = ({ sender }: Pick<ChatMessage, 'sender'>) => (
  <UIText weight="bold" style={{ color: getClubRoleColor(sender.clubRoles) ?? sender.color }}>
    <bdi>{sender.name}</bdi>
  </UIText>
)
