import { type ComponentType, useDeferredValue } from 'react'
import { graphql } from 'react-relay'
import type { DefaultActivityCenterMainContent_me$key } from '@/__generated__/DefaultActivityCenterMainContent_me.graphql'
import type { DefaultActivityCenterMainContent_query$key } from '@/__generated__/DefaultActivityCenterMainContent_query.graphql'
import type { DefaultActivityCenterMainContent_realityChannel$key } from '@/__generated__/DefaultActivityCenterMainContent_realityChannel.graphql'
import { FeatureFlag } from '@/core/flags/FeatureFlag'
import { useFeatureFlags } from '@/core/flags/FeatureFlagContext'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { UIErrorBoundarySilent } from '@/ui/errors/UIErrorBoundarySilent'
import { ActivityCenterHeroInfo } from '../frame/hero/ActivityCenterHeroInfo'
import { ActiveAnnouncementsSection } from '../prompts/ActiveAnnouncementsSection'
import { DefaultActivityCenterForRC } from '../sections/DefaultActivityCenterForRC'
import { DownloadGame } from '../sections/DownloadGame'
import { HappeningSoonSection } from '../sections/HappeningSoonSection'
import { MyMeetupsSection } from '../sections/MyMeetupsSection'
import type { SectionsProps } from './SectionsProps'

interface Props {
  query: DefaultActivityCenterMainContent_query$key
  me: DefaultActivityCenterMainContent_me$key
  realityChannel: DefaultActivityCenterMainContent_realityChannel$key
  lastLoadedAt: number
  Sections: ComponentType<SectionsProps> | undefined
  isInGame: boolean
}

/** The sections of the list, ordered from what concerns the person most to what is around them. */
export default function DefaultActivityCenterMainContent({
  lastLoadedAt,
  Sections,
  isInGame,
  ...props
}: Props) {
  const { hasFeatureFlag } = useFeatureFlags()
  const { mapObjects, officialClubs, activeQuillmarLiveEvents, upcomingCommunityEvents } = useFragmentData(
    graphql`
      fragment DefaultActivityCenterMainContent_query on Query
      @argumentDefinitions(
        realityChannelMapObjectsInLatLngBoundsInput: {
          type: "RealityChannelMapObjectsInLatLngBoundsInput!"
        }
        isMorletta: { type: "Boolean!" }
        activeQuillmarLiveEventsInput: { type: "ActiveQuillmarLiveEventInput!" }
        upcomingCommunityEventsInput: { type: "UpcomingCommunityEventsInput!" }
      ) {
        mapObjects: realityChannelMapObjectsInLatLngBounds(
          input: $realityChannelMapObjectsInLatLngBoundsInput
        ) {
          id
          club {
            id
          }
          post {
            id
          }
          event {
            id
          }
          mrlRoute {
            id
          }
          mrlPowerspot {
            dropId
          }
          ...HappeningSoonSection_mapObjects
          ...DefaultActivityCenterForRC_mapObjects
          ...MorlettaSections_mapObjects
          ...NearbyGroupsSection_mapObjects
        }
        officialClubs {
          id
          game
          ...DefaultActivityCenterForRC_officialClub
          ...NearbyGroupsSection_officialClub
        }
        activeQuillmarLiveEvents(input: $activeQuillmarLiveEventsInput) @include(if: $isMorletta) {
          ...HappeningSoonSection_activeQuillmarLiveEvents
        }
        upcomingCommunityEvents(input: $upcomingCommunityEventsInput) @include(if: $isMorletta) {
          ...HappeningSoonSection_upcomingCommunityEvents
        }
      }
    `,
    props.query,
  )
  const me = useFragmentData(
    graphql`
      fragment DefaultActivityCenterMainContent_me on User {
        friendCount {
          perGameFriendCounts {
            game
            count
          }
        }
        ...DefaultActivityCenterForRC_me
        ...MorlettaSections_me
        ...DownloadGame_me
        ...HappeningSoonSection_me
        ...MyMeetupsSection_me
      }
    `,
    props.me,
  )
  const channel = useFragmentData(
    graphql`
      fragment DefaultActivityCenterMainContent_realityChannel on RealityChannel {
        metadata {
          downloadLink
          game
        }
        sources {
          announcements {
            ...ActiveAnnouncementsSection_announcements
          }
        }
        ...DefaultActivityCenterForRC_realityChannel
        ...MorlettaSections_realityChannel
        ...DownloadGame_realityChannel
      }
    `,
    props.realityChannel,
  )
  // Lies below the edge of a phone's screen, so it is drawn after the rest.
  const showsSurroundings = useDeferredValue(true, false)
  const { game, downloadLink } = channel.metadata ?? {}
  const officialClub = game ? officialClubs.find((club) => club.game === game) : undefined
  const kept = mapObjects.filter(
    ({ event, post, club, mrlRoute, mrlPowerspot }) =>
      event ||
      post ||
      (club && club.id !== officialClub?.id) ||
      (Sections && (mrlRoute || (mrlPowerspot && hasFeatureFlag(FeatureFlag.THV_MEETUPS)))),
  )
  const meetups = kept.filter(({ event }) => event)
  const around = { me, mapObjects: kept, officialClub: officialClub ?? null, realityChannel: channel }
  const postsAndGroups = !isInGame && (
    <DefaultActivityCenterForRC {...around} numOfHappeningSoon={meetups.length} />
  )
  const friends = me.friendCount?.perGameFriendCounts.find((friends) => friends.game === game)
  return (
    <>
      <ActivityCenterHeroInfo
        lastLoadedAt={lastLoadedAt}
        numberOfActivities={isInGame ? 0 : kept.length}
        numberOfFriendsPlay={friends?.count ?? 0}
      />
      <UIErrorBoundarySilent>
        <ActiveAnnouncementsSection
          announcements={channel.sources.flatMap(({ announcements }) => announcements ?? [])}
        />
      </UIErrorBoundarySilent>
      {game && downloadLink && !isInGame && (
        <UIErrorBoundarySilent>
          <DownloadGame me={me} realityChannel={channel} downloadLink={downloadLink} />
        </UIErrorBoundarySilent>
      )}
      <UIErrorBoundarySilent>
        <MyMeetupsSection me={me} game={game ?? ''} />
      </UIErrorBoundarySilent>
      <UIErrorBoundarySilent>
        <HappeningSoonSection
          me={me}
          mapObjects={meetups}
          activeQuillmarLiveEvents={activeQuillmarLiveEvents ?? []}
          upcomingCommunityEvents={upcomingCommunityEvents ?? []}
        />
      </UIErrorBoundarySilent>
      {showsSurroundings && (Sections ? <Sections {...around}>{postsAndGroups}</Sections> : postsAndGroups)}
    </>
  )
}
