import { GO_BACK_ON_CLOSE } from '@/core/navigation/GO_BACK_ON_CLOSE'
import { useClubsPageBaseRoute } from '@/core/navigation/routes/ClubsPageBaseRouteContext'
import { getClubChannelPath } from '@/core/navigation/routes/clubPaths'
import { useNavigate, useReadLocation } from '@/core/navigation/useNavigate'
import { classNames } from '@/ui/classNames'
import { BUTTON_PROPS } from '@/ui/menus/BUTTON_PROPS'
import { useChat } from '../ChatContext'
import type { MentionedChannel } from '../message/ChatMessage'
import styles from './MessageToken.module.css'

/**
 * A text channel that a message names. A tap opens it. In a group, only its own channels can be opened: another group's
 * "#announcements" would look like one of them, and lead people into an imitation of their group.
 */
export function MessageHashtag({ channel: { name, channelId, clubId } }: { channel: MentionedChannel }) {
  const navigate = useNavigate()
  const baseRoute = useClubsPageBaseRoute()
  const readLocation = useReadLocation()
  const { clubId: ownClubId = clubId } = useChat()
  const path = channelId && clubId && clubId === ownClubId && getClubChannelPath(clubId, channelId, baseRoute)
  const open = () => {
    // Somebody who is there already stays at the message.
    if (path && readLocation().pathname !== path) navigate(path, { state: GO_BACK_ON_CLOSE })
  }
  return (
    <bdi
      {...(path && { ...BUTTON_PROPS, onClick: open })}
      className={classNames(styles.token, path && styles.clickable)}
      data-club-id={clubId}
      data-channel-id={channelId}
    >
      #{name}
    </bdi>
  )
}
