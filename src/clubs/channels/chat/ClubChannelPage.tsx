import { type PropsWithChildren, useEffect, useEffectEvent, useMemo, useState } from 'react'
import { graphql, useRelayEnvironment } from 'react-relay'
import type { ClubChannel_page_Query } from '@/__generated__/ClubChannel_page_Query.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { useTranslation } from '@/core/i18n/useTranslation'
import { useRouteHistory } from '@/core/navigation/history/RouteHistoryContext'
import { QuillmarPageContext, useQuillmarPage } from '@/core/navigation/page/QuillmarPageContext'
import { useClubsPageBaseRoute, useIsClubAlone } from '@/core/navigation/routes/ClubsPageBaseRouteContext'
import { getClubPath, getClubsRootPath } from '@/core/navigation/routes/clubPaths'
import { useNavigate } from '@/core/navigation/useNavigate'
import { ErrorPanel } from '@/ui/errors/ErrorPanel'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import { usePageTitle } from '@/ui/pages/PageTitleContext'
import { ClubPermissionsContext } from '../../roles/ClubPermissionsContext'
import { isDeletedHere } from '../manage/DeleteChannelMutation'
import { ChannelRemovedNotice } from './ChannelRemovedNotice'
import { ClubChannelPageMainContent } from './ClubChannelPageMainContent'

interface Props {
  clubId: string
  channelId: string
  close: () => void
}

/** A text channel of a group. */
export default function ClubChannelPage({ clubId, channelId, close }: Props) {
  const navigate = useNavigate()
  const baseRoute = useClubsPageBaseRoute()
  const { getRouteHistory } = useRouteHistory()
  /** Goes to the group, even if the person came here by a link. */
  const goBackToClub = () => {
    if (getRouteHistory()[0]?.pathname === getClubsRootPath(clubId, baseRoute)) close()
    else navigate(getClubPath(clubId, baseRoute), { replace: true })
  }
  return (
    <QueryView<ClubChannel_page_Query>
      query={graphql`
        query ClubChannel_page_Query($clubId: ID!, $channelId: ID!) {
          me {
            ...ClubChannelPageMainContent_me
          }
          club(id: $clubId) {
            amIBanned
            myPermissions
            ...ClubChannelPageMainContent_club
          }
          channel(id: $channelId) {
            name
            ...ClubChannelPageMainContent_channel
          }
        }
      `}
      variables={{ clubId, channelId }}
      fetchPolicy="store-and-network"
      loading={
        <WithKnownTitle channelId={channelId}>
          <UIDelayedSpinner />
        </WithKnownTitle>
      }
      failure={(reload) => (
        <WithKnownTitle channelId={channelId}>
          <ChannelFailure reload={reload} close={goBackToClub} />
        </WithKnownTitle>
      )}
    >
      {(latest) => <ChannelUntilGone latest={latest} channelId={channelId} close={goBackToClub} />}
    </QueryView>
  )
}

/** Puts a channel's name in the title before the channel has loaded. It is known if the person came from the group. */
function WithKnownTitle({ channelId, children }: PropsWithChildren<{ channelId: string }>) {
  const name = useRelayEnvironment().getStore().getSource().get(channelId)?.name
  usePageTitle(name ? `#${name}` : '')
  return children
}

interface ChannelProps {
  latest: ClubChannel_page_Query['response']
  channelId: string
  close: () => void
}

/**
 * Shows a channel, and keeps it below the notice that it is gone. If the group itself is gone, the group's page says
 * so.
 */
function ChannelUntilGone({ latest, channelId, close }: ChannelProps) {
  const { me, club, channel } = latest
  const isClubOpen = club && !club.amIBanned
  const isAvailable = Boolean(me && isClubOpen && channel)
  const [shown, setShown] = useState(isAvailable ? latest : undefined)
  if (isAvailable && latest !== shown) setShown(latest)
  const [isNoticeRead, setIsNoticeRead] = useState(false)
  const page = useQuillmarPage()
  // Nobody reads on below the notice, and the backend would refuse all of the chat's requests.
  const chatPage = useMemo(
    () => ({ ...page, isInteractive: page.isInteractive && isAvailable }),
    [page, isAvailable],
  )

  if (!shown?.me || !shown.club || !shown.channel)
    return club?.amIBanned ? null : <ChannelFailure close={close} />
  const isGone = isClubOpen && !channel
  const needsNotice = isGone && !isDeletedHere(channelId)
  return (
    <>
      {isGone && (isNoticeRead || !needsNotice) ? (
        <Leaving close={close} />
      ) : (
        <ClubPermissionsContext value={shown.club.myPermissions}>
          <QuillmarPageContext value={chatPage}>
            <ClubChannelPageMainContent
              me={shown.me}
              club={shown.club}
              channel={shown.channel}
              close={close}
            />
          </QuillmarPageContext>
        </ClubPermissionsContext>
      )}
      {needsNotice && (
        <ChannelRemovedNotice
          channelName={shown.channel.name}
          isOpen={!isNoticeRead}
          close={() => setIsNoticeRead(true)}
        />
      )}
    </>
  )
}

/** Takes the place of the channel, so that its open menus disappear, and closes the page. */
function Leaving({ close }: { close: () => void }) {
  const leave = useEffectEvent(close)
  useEffect(() => leave(), [])
  return null
}

function ChannelFailure({ reload, close }: { reload?: () => void; close: () => void }) {
  const { t } = useTranslation()
  const navigate = useNavigate()
  const toGroups = { close: () => navigate(getClubsRootPath()), closeText: t('BACK_TO_GROUPS') }
  return (
    <ErrorPanel
      errorMessage={t('SORRY_WERE_HAVING_TROUBLE_LOADING_THIS_CHANNEL')}
      reload={reload}
      {...(useIsClubAlone() ? { close } : toGroups)}
    />
  )
}
