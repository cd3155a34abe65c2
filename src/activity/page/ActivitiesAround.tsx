import { useTranslation } from 'react-i18next'
import { graphql, useRelayEnvironment } from 'react-relay'
import type { MapAndActivities_page_Query } from '@/__generated__/MapAndActivities_page_Query.graphql'
import { EMPTY_BOUNDS, type MapBounds } from '@/core/geo/bounds'
import { QueryView } from '@/core/graphql/QueryView'
import { ErrorPanel } from '@/ui/errors/ErrorPanel'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import { findDefaultChannel } from '../channels/findRealityChannel'
import { RealityChannelRouteSync } from '../channels/RealityChannelRouteSync'
import { useSelectedRealityChannel } from '../channels/SelectedRealityChannelContext'
import { MapAndActivitiesPageMainContent } from './LazyMainContent'

export interface Surroundings {
  bounds: MapBounds
  /** Shows the live events of all games until the person chooses a channel. */
  beginsWithAllGames?: boolean
}

interface Props {
  surroundings: Surroundings
  lookEverywhere: () => void
}

/** When nothing is heard of the surroundings, the next try asks for what is everywhere. */
export function ActivitiesAround({ surroundings, lookEverywhere }: Props) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const { selectedRealityChannelId, selectedRealityChannelMetadata, isChosen, changeSelectedRealityChannel } =
    useSelectedRealityChannel()
  const { bounds, beginsWithAllGames } = surroundings
  const game = beginsWithAllGames && !isChosen ? '' : (selectedRealityChannelMetadata?.metadata?.game ?? '')

  const findChannel = async () => {
    const channel = await findDefaultChannel(environment)
    if (!channel) return
    changeSelectedRealityChannel(channel)
    // It is one of those that are everywhere, which the surroundings may leave out.
    lookEverywhere()
  }

  return (
    <QueryView<MapAndActivities_page_Query>
      query={graphql`
        query MapAndActivities_page_Query(
          $realityChannelsInLatLngBoundsInput: RealityChannelsInLatLngBoundsInput!
          $activeQuillmarLiveEventsInput: ActiveQuillmarLiveEventInput!
        ) {
          realityChannelsInLatLngBounds(input: $realityChannelsInLatLngBoundsInput) {
            id
            name
            iconURL
            metadata {
              game
            }
          }
          activeQuillmarLiveEvents(input: $activeQuillmarLiveEventsInput) {
            ...MapAndActivitiesPageMainContent_activeQuillmarLiveEvents
          }
        }
      `}
      variables={{
        realityChannelsInLatLngBoundsInput: { bounds },
        activeQuillmarLiveEventsInput: { game },
      }}
      keepsData
      failure={(retry) => (
        <ErrorPanel
          errorMessage={t('SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN')}
          reload={bounds === EMPTY_BOUNDS ? retry : lookEverywhere}
        />
      )}
    >
      {({ realityChannelsInLatLngBounds: channels, activeQuillmarLiveEvents }, isLoading) => (
        <>
          <RealityChannelRouteSync possibleRealityChannels={channels} />
          {isLoading ? (
            // The title names the new channel already.
            <UIDelayedSpinner />
          ) : (
            <MapAndActivitiesPageMainContent
              isChannelHere={channels.some(({ id }) => id === selectedRealityChannelId)}
              activeQuillmarLiveEvents={activeQuillmarLiveEvents}
              findChannel={findChannel}
            />
          )}
        </>
      )}
    </QueryView>
  )
}
