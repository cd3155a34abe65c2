import close from 'ionicons/svg/close.svg?raw'
import { useEffect, useRef } from 'react'
import { graphql, useRelayEnvironment } from 'react-relay'
import type { MessageRequestsView_me$key } from '@/__generated__/MessageRequestsView_me.graphql'
import type { MessageRequestsView_Query } from '@/__generated__/MessageRequestsView_Query.graphql'
import { EntryPoint } from '@/core/analytics/EntryPoint'
import { entryPointTracker } from '@/core/analytics/entryPointTracker'
import { QueryView } from '@/core/graphql/QueryView'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { GO_BACK_ON_CLOSE } from '@/core/navigation/GO_BACK_ON_CLOSE'
import { getDmChannelPath } from '@/core/navigation/routes/messagePaths'
import { useNavigate } from '@/core/navigation/useNavigate'
import { useMyTopicId } from '@/core/realtime/PushGatewayContext'
import { useTopicRefresh } from '@/core/realtime/useTopicRefresh'
import { UserCommunityBadge } from '@/ui/badges/UserCommunityBadge'
import { UIAsyncButton } from '@/ui/buttons/UIAsyncButton'
import { useHastyTapCheck } from '@/ui/buttons/useHastyTapCheck'
import { CHAT_IMAGE } from '@/ui/images/staticImages'
import { UIImage } from '@/ui/images/UIImage'
import { canMoveFocus } from '@/ui/layers/canMoveFocus'
import { HeaderEnd } from '@/ui/pages/HeaderEnd'
import { PictureNote } from '@/ui/pages/PictureNote'
import { MembersAvatar } from '@/ui/people/MembersAvatar'
import type { Person } from '@/ui/people/PeopleContext'
import { PersonAvatar } from '@/ui/people/PersonAvatar'
import { UIAvatarIndicator } from '@/ui/people/UIAvatarIndicator'
import { UserList } from '@/ui/people/UserList'
import { usePersonName } from '@/ui/people/usePersonName'
import { UIIcon } from '@/ui/text/UIIcon'
import { UIText } from '@/ui/text/UIText'
import { useReportFailure } from '@/ui/toasts/useReportFailure'
import { formatNameList } from '../list/describeConversation'
import { DeclineMessageRequestMutation } from './DeclineMessageRequestMutation'
import { MessageRequestSettingsButton } from './MessageRequestSettingsButton'
import styles from './MessageRequestsView.module.css'

const AVATAR_SIZE = 64

const RequestAvatar = ({ members }: { members: readonly Person[] }) =>
  members.length > 1 ? (
    <MembersAvatar members={members} size={AVATAR_SIZE} />
  ) : (
    <UIAvatarIndicator
      size={AVATAR_SIZE}
      placement="top-left"
      renderIndicator={() => <UserCommunityBadge badges={members[0]?.badges} />}
    >
      <PersonAvatar person={members[0] ?? {}} size={AVATAR_SIZE} />
    </UIAvatarIndicator>
  )

/** The page of the conversations that strangers would like to begin. */
export default function MessageRequestsView() {
  return (
    <>
      <HeaderEnd>
        <MessageRequestSettingsButton />
      </HeaderEnd>
      <QueryView<MessageRequestsView_Query>
        query={graphql`
          query MessageRequestsView_Query {
            me {
              ...MessageRequestsView_me
            }
          }
        `}
        variables={{}}
        fetchPolicy="store-and-network"
      >
        {({ me }) => me && <Requests me={me} />}
      </QueryView>
    </>
  )
}

function Requests(props: { me: MessageRequestsView_me$key }) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const navigate = useNavigate()
  const getName = usePersonName()
  const reportFailure = useReportFailure('MessageRequestsView')
  useTopicRefresh(useMyTopicId())
  const { pendingMessageRequests } = useFragmentData(
    graphql`
      fragment MessageRequestsView_me on User {
        pendingMessageRequests {
          id
          channel {
            id
            members {
              ...personFields @relay(mask: false)
            }
          }
        }
      }
    `,
    props.me,
  )
  const requests = pendingMessageRequests.flatMap(({ id: requestId, channel }) => {
    if (!channel) return []
    const { id, members } = channel
    const [first] = members
    const handle = first?.username ? `@${first.username}` : ''
    const count = members.length
    return {
      id,
      requestId,
      members,
      name: formatNameList(members.map(getName)),
      details: count > 1 ? t('MEMBER_COUNT', { count }) : handle,
    }
  })
  type Request = (typeof requests)[number]

  const open = ({ id }: Request) => {
    entryPointTracker.addEntryPoint(EntryPoint.MESSAGES)
    navigate(getDmChannelPath(id), { state: GO_BACK_ON_CLOSE })
  }
  const decline = async ({ id, requestId }: Request) => {
    try {
      await DeclineMessageRequestMutation.commit(environment, requestId, id)
    } catch (error) {
      reportFailure('DeclineMessageRequestMutation', 'declineMessageRequest', error)
    }
  }
  const isHasty = useHastyTapCheck(requests.length)
  const page = useRef<HTMLDivElement>(null)
  // People who have declined one with the keyboard go on from here, since the button is gone.
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs after each change of the list
  useEffect(
    () => () => {
      if (canMoveFocus()) page.current?.focus({ preventScroll: true })
    },
    [requests.length],
  )

  const renderList = () => (
    <>
      <p className={styles.explanation}>
        <UIText variant="h4" weight="medium" color="medium">
          {t('MESSAGE_REQUEST_DESCRIPTION')}
        </UIText>
      </p>
      <UserList
        users={requests}
        onClickUser={open}
        renderAvatar={({ members }) => <RequestAvatar members={members} />}
        renderEndAdornment={(request) => (
          // biome-ignore lint/a11y/noStaticElementInteractions: only keeps taps from reaching the row, even those on a busy button
          // biome-ignore lint/a11y/useKeyWithClickEvents: as above
          <span className={styles.decline} onClick={(event) => event.stopPropagation()}>
            <UIAsyncButton
              fill="clear"
              color="medium"
              aria-label={`${t('DECLINE')}, ${request.name}`}
              onClick={() => isHasty() || decline(request)}
            >
              <UIIcon icon={close} size={18} color="medium" />
            </UIAsyncButton>
          </span>
        )}
      />
    </>
  )
  return (
    <div ref={page} tabIndex={-1} className={styles.page}>
      {requests.length > 0 ? (
        renderList()
      ) : (
        <PictureNote picture={<UIImage src={CHAT_IMAGE} />}>{t('MESSAGE_REQUEST_DESCRIPTION')}</PictureNote>
      )}
    </div>
  )
}
