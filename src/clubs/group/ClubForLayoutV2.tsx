import { graphql } from 'react-relay'
import type { ClubChannelRow_channel$key } from '@/__generated__/ClubChannelRow_channel.graphql'
import type { ClubForLayoutV2_club$key } from '@/__generated__/ClubForLayoutV2_club.graphql'
import type { ClubForLayoutV2_me$key } from '@/__generated__/ClubForLayoutV2_me.graphql'
import { ChannelType } from '@/chat/conversation/ChannelType'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useRefreshOnReturn } from '@/core/graphql/useRefreshOnReturn'
import { type Connection, PagedList } from '@/ui/lists/PagedList'
import { ClubChannelRow } from '../channels/ClubChannelRow'
import { ClubChannelsHeading } from '../channels/ClubChannelsHeading'
import { ClubMeetupsRow } from '../channels/ClubMeetupsRow'
import { ChannelLatestMessageRefresher } from '../channels/unseen/ChannelLatestMessageRefresher'
import { ClubChannelActivityListener } from '../channels/unseen/ClubChannelActivityListener'
import { useRemovedChannels } from '../channels/useRemovedChannels'
import { useClubsPageState } from '../current/ClubsPageStateContext'
import { ClubAccessControl } from '../membership/ClubAccessControl'
import { ClubPermissionsContext } from '../roles/ClubPermissionsContext'
import { BannedFromClub } from './BannedFromClub'
import styles from './ClubForLayoutV2.module.css'
import { ClubHeader } from './ClubHeader'
import { ClubSetup } from './ClubSetup'
import { useClubUpdates } from './useClubUpdates'

type Channel = ClubChannelRow_channel$key & {
  readonly id: string
  readonly type: string
  readonly chatV2TopicId: string
}

interface Props {
  me: ClubForLayoutV2_me$key
  club: ClubForLayoutV2_club$key
  channels: Connection<Channel>
}

/** The page of a group: what it is, a button to invite people, and the ways to its conversations. */
export function ClubForLayoutV2({ channels, ...refs }: Props) {
  const me = useFragmentData(
    graphql`
      fragment ClubForLayoutV2_me on User {
        id
        ...ClubAccessControl_me
      }
    `,
    refs.me,
  )
  const club = useFragmentData(
    graphql`
      fragment ClubForLayoutV2_club on Club {
        id
        topicId
        myPermissions
        ...ClubAccessControl_club
        ...ClubHeader_club
        ...ClubSetup_club
        ...ClubChannelsHeading_club
        ...ClubMeetupsRow_club
        ...ClubChannelRow_club
      }
    `,
    refs.club,
  )
  const { clearCurrentClub } = useClubsPageState()
  useClubUpdates(club.topicId)
  useRemovedChannels(club.topicId)
  useRefreshOnReturn()

  return (
    <ClubPermissionsContext value={club.myPermissions}>
      <ClubAccessControl
        me={me}
        club={club}
        renderBannedState={() => <BannedFromClub clubId={club.id} />}
        exitClubView={clearCurrentClub}
      >
        <PagedList connection={channels} className={styles.list}>
          {({ connectionItems, renderListViewport }) => {
            const textChannels = connectionItems.filter(({ type }) => type === ChannelType.TEXT)
            return (
              <>
                <ClubChannelActivityListener
                  quillmarChannelsWithTopics={textChannels.map(({ id, chatV2TopicId }) => ({
                    quillmarChannelId: id,
                    chatv2TopicId: chatV2TopicId,
                  }))}
                />
                <ChannelLatestMessageRefresher quillmarChannelIds={textChannels.map(({ id }) => id)} />
                {renderListViewport([
                  <ClubHeader key="header" club={club} myId={me.id} />,
                  <ClubSetup key="invite" club={club} />,
                  <ClubChannelsHeading key="heading" club={club} />,
                  <ClubMeetupsRow key="meetups" club={club} />,
                  ...textChannels.map((channel) => (
                    <ClubChannelRow key={channel.id} club={club} channel={channel} />
                  )),
                ])}
              </>
            )
          }}
        </PagedList>
      </ClubAccessControl>
    </ClubPermissionsContext>
  )
}
