import { graphql } from 'react-relay'
import type { ClubChannel_page_Query } from '@/__generated__/ClubChannel_page_Query.graphql'
import type { ClubChannelChat_channel$key } from '@/__generated__/ClubChannelChat_channel.graphql'
import type { ClubChannelChat_me$key } from '@/__generated__/ClubChannelChat_me.graphql'
import type { ClubChannelPage_membership_Query } from '@/__generated__/ClubChannelPage_membership_Query.graphql'
import { useChatTarget } from '@/chat/core/useChatTarget'
import { QueryView } from '@/core/graphql/QueryView'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { lazyPart } from '@/core/loading/lazyPart'
import { getClubChannelPath, getClubsRootPath } from '@/core/navigation/routes/clubPaths'
import { useNavigate } from '@/core/navigation/useNavigate'
import { ErrorPanel } from '@/ui/errors/ErrorPanel'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import { usePageTitle } from '@/ui/pages/PageTitleContext'
import { ReportContext } from '@/ui/people/ReportContext'

const QuillmarChat = lazyPart(
  async () => ({ default: (await import('@/chat/core/QuillmarChat')).QuillmarChat }),
  UIDelayedSpinner,
)

interface Props {
  clubId: string
  channelId: string
}

function ChannelFailure({ reload }: { reload?: () => void }) {
  const { t } = useTranslation()
  const navigate = useNavigate()
  return (
    <ErrorPanel
      errorMessage={t('SORRY_WERE_HAVING_TROUBLE_LOADING_THIS_VALUE', { value: 'channel' })}
      reload={reload}
      close={() => navigate(getClubsRootPath())}
      closeText={t('BACK_TO_GROUPS')}
    />
  )
}

const renderFailure = (reload?: () => void) => <ChannelFailure reload={reload} />

/** A text channel of a group, for reading. It stays empty while the group's page below it asks newcomers to join. */
export default function ClubChannelPage({ clubId, channelId }: Props) {
  return (
    <QueryView<ClubChannelPage_membership_Query>
      query={graphql`
        query ClubChannelPage_membership_Query($clubId: ID!) {
          me {
            isSuperAdmin
          }
          club(id: $clubId) {
            amIMember
          }
        }
      `}
      variables={{ clubId }}
      fetchPolicy="store-or-network"
      failure={renderFailure}
    >
      {({ me, club }) => {
        if (!club) return renderFailure()
        // Whoever joins may see more than before.
        const key = String(club.amIMember)
        return (
          (club.amIMember || me?.isSuperAdmin) && (
            <ClubChannel key={key} clubId={clubId} channelId={channelId} />
          )
        )
      }}
    </QueryView>
  )
}

const ClubChannel = ({ clubId, channelId }: Props) => (
  <QueryView<ClubChannel_page_Query>
    query={graphql`
      query ClubChannel_page_Query($channelId: ID!) {
        me {
          ...ClubChannelChat_me
        }
        channel(id: $channelId) {
          ...ClubChannelChat_channel
        }
      }
    `}
    variables={{ channelId }}
    fetchPolicy="store-and-network"
    failure={renderFailure}
  >
    {({ me, channel }) =>
      me && channel ? <ClubChannelChat me={me} channel={channel} clubId={clubId} /> : renderFailure()
    }
  </QueryView>
)

interface ChatProps {
  me: ClubChannelChat_me$key
  channel: ClubChannelChat_channel$key
  clubId: string
}

function ClubChannelChat({ clubId, ...refs }: ChatProps) {
  const me = useFragmentData(
    graphql`
      fragment ClubChannelChat_me on User {
        ...QuillmarChat_me
      }
    `,
    refs.me,
  )
  const channel = useFragmentData(
    graphql`
      fragment ClubChannelChat_channel on Channel {
        id
        name
        ...QuillmarChat_quillmarChannel
      }
    `,
    refs.channel,
  )
  usePageTitle(`#${channel.name}`)
  const { target, jumpToMessage } = useChatTarget(getClubChannelPath(clubId, channel.id))
  return (
    <QuillmarChat
      key={channel.id}
      me={me}
      quillmarChannel={channel}
      publishMessage={async () => undefined}
      reportContext={ReportContext.CLUB_CHAT}
      shouldHideMessage={() => false}
      placeholder=""
      initialStateMessage=""
      readOnly
      target={target}
      jumpToMessage={jumpToMessage}
    />
  )
}
