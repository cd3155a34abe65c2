import { graphql } from 'react-relay'
import type { ClubChannelRow_channel$key } from '@/__generated__/ClubChannelRow_channel.graphql'
import type { ClubChannelRow_club$key } from '@/__generated__/ClubChannelRow_club.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { LEAVE_BY_STEP_BACK } from '@/core/navigation/LEAVE_BY_STEP_BACK'
import { getClubChannelPath } from '@/core/navigation/routes/clubPaths'
import { useNavigate } from '@/core/navigation/useNavigate'
import { ChannelHashIcon } from '@/ui/icons/ChannelHashIcon'
import { PictureRow } from '@/ui/lists/PictureRow'

interface Props {
  club: ClubChannelRow_club$key
  channel: ClubChannelRow_channel$key
}

/** Leads to a text channel of a group. */
export function ClubChannelRow(props: Props) {
  const navigate = useNavigate()
  const club = useFragmentData(
    graphql`
      fragment ClubChannelRow_club on Club {
        id
        userSettings {
          isMuted
        }
      }
    `,
    props.club,
  )
  const { id, name } = useFragmentData(
    graphql`
      fragment ClubChannelRow_channel on Channel {
        id
        name
        unreadMentionsCount
        userSettings {
          isMuted
        }
      }
    `,
    props.channel,
  )
  return (
    <PictureRow
      picture={<ChannelHashIcon />}
      name={name}
      onClick={() => navigate(getClubChannelPath(club.id, id), { state: LEAVE_BY_STEP_BACK })}
    />
  )
}
