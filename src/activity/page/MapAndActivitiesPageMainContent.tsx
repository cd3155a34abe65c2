import { useRef } from 'react'
import { graphql } from 'react-relay'
import type { MapAndActivitiesPageMainContent_me$key } from '@/__generated__/MapAndActivitiesPageMainContent_me.graphql'
import type { MapAndActivitiesPageMainContent_selectedRealityChannel$key } from '@/__generated__/MapAndActivitiesPageMainContent_selectedRealityChannel.graphql'
import { type QueryViewControls, useRefresh } from '@/core/graphql/QueryViewContext'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { useQuillmarPage } from '@/core/navigation/page/QuillmarPageContext'
import { UrlAction } from '@/core/navigation/routes/UrlAction'
import { UrlActionListener } from '@/core/navigation/url-actions/UrlActionListener'
import { useRouter } from '@/core/navigation/useRouter'
import { ErrorPanel } from '@/ui/errors/ErrorPanel'
import { determineWhetherToDisableToggleForMRL } from '../channels/determineWhetherToDisableToggleForMRL'
import {
  type SelectedRealityChannel,
  useSelectedRealityChannel,
} from '../channels/SelectedRealityChannelContext'
import { ChannelDialogs } from '../greeting/ChannelDialogs'
import { useMoveToBannerPlace } from '../greeting/useMoveToBannerPlace'
import { ActivitiesPlaceholder } from './ActivitiesPlaceholder'
import { ActivityViews } from './ActivityViews'
import { LeaveMap } from './LeaveMap'
import { ActivityCenterMap, LinkWithoutMap, RealityChannelActivityCenterPage } from './lazyViews'
import { TeamUpProvider } from './TeamUpProvider'
import { useRefetchOnReturn } from './useRefetchOnReturn'
import { ViewToggle } from './ViewToggle'

interface Props {
  me: MapAndActivitiesPageMainContent_me$key
  /** Missing while the selected channel is not one of `possibleRcs`. */
  selectedRealityChannel: MapAndActivitiesPageMainContent_selectedRealityChannel$key | null | undefined
  possibleRcs: readonly SelectedRealityChannel[]
  /** The selected channel may still be loading. */
  isLoading?: boolean
  /** Called when there is no channel. Looks for one to select, and may send the page's query again. */
  reload?: (refresh: QueryViewControls['refresh']) => unknown
}

/** The selected reality channel as a map and as a list, with the dialogs that greet the person there. */
export default function MapAndActivitiesPageMainContent({ possibleRcs, isLoading, reload, ...props }: Props) {
  const { t } = useTranslation()
  const { isActivePage } = useQuillmarPage()
  const { realityChannelId } = useRouter().params
  const { changeSelectedRealityChannel } = useSelectedRealityChannel()
  const me = useFragmentData(
    graphql`
      fragment MapAndActivitiesPageMainContent_me on User {
        gameProfiles {
          game
        }
        ...ChannelDialogs_me
      }
    `,
    props.me,
  )
  const channel = useFragmentData(
    graphql`
      fragment MapAndActivitiesPageMainContent_selectedRealityChannel on RealityChannel {
        id
        metadata {
          isFirstParty
          game
        }
        welcomeBanner {
          location {
            latitude
            longitude
          }
        }
        ...ChannelDialogs_realityChannel
        ...RealityChannelActivityCenterPage_realityChannel
        ...ActivityCenterMap_realityChannel
      }
    `,
    props.selectedRealityChannel,
  )
  const refresh = useRefresh()
  const leftToggle = useRef<HTMLElement>(null)
  useRefetchOnReturn()
  const announceLinkTo = useMoveToBannerPlace(channel)

  if (!channel) {
    if (isLoading) return <ActivitiesPlaceholder />
    return (
      <ActivitiesPlaceholder>
        <ErrorPanel errorMessage={t('ACTIVITY_CENTER_PAGE_LOAD_ERROR')} reload={() => reload?.(refresh)} />
      </ActivitiesPlaceholder>
    )
  }

  const selectStandaloneRealityChannelForGame = (game: unknown) => {
    const found = possibleRcs.find(({ metadata }) => metadata?.game === game)
    if (found) changeSelectedRealityChannel(found)
    return found
  }
  const selectLinkedRealityChannel = (game: string) => {
    // They would get to the list, without what the link leads to. The present map can show that, too.
    const metadata = { game, isFirstParty: true }
    if (determineWhetherToDisableToggleForMRL({ metadata }, me.gameProfiles)) return
    const found = selectStandaloneRealityChannelForGame(game)
    if (found) announceLinkTo(found.id)
    return found
  }
  const isMapClosed = determineWhetherToDisableToggleForMRL(channel, me.gameProfiles)
  // Until the address and the selection agree, the address may name another channel's map, which is open to them.
  const isSwitching = possibleRcs.some(({ id }) => id === realityChannelId && id !== channel.id)
  const toggle = (
    <ViewToggle realityChannelId={channel.id} isMapClosed={isMapClosed} leftToggle={leftToggle} />
  )
  return (
    <TeamUpProvider>
      <UrlActionListener
        isActive={isActivePage}
        onNewAction={(name, { game }) => {
          if (name !== UrlAction.SELECT_REALITY_CHANNEL) return false
          selectStandaloneRealityChannelForGame(game)
          return true
        }}
      />
      <ChannelDialogs me={me} realityChannel={channel} />
      {isMapClosed && (
        <>
          {!isSwitching && <LeaveMap />}
          <LinkWithoutMap selectRealityChannel={selectLinkedRealityChannel} />
        </>
      )}
      <ActivityViews
        map={
          !isMapClosed && (
            <>
              {toggle}
              <ActivityCenterMap
                selectedRealityChannel={channel}
                selectRealityChannel={selectLinkedRealityChannel}
              />
            </>
          )
        }
        list={
          <RealityChannelActivityCenterPage
            selectedRealityChannel={channel}
            toggle={toggle}
            changeRealityChannelForGame={selectStandaloneRealityChannelForGame}
          />
        }
      />
    </TeamUpProvider>
  )
}
