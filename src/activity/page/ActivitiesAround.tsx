import { useEffect, useRef } from 'react'
import { graphql, useRelayEnvironment } from 'react-relay'
import type { MapAndActivities_page_Query } from '@/__generated__/MapAndActivities_page_Query.graphql'
import { EMPTY_BOUNDS, type MapBounds } from '@/core/geo/bounds'
import { QueryView } from '@/core/graphql/QueryView'
import type { QueryViewControls } from '@/core/graphql/QueryViewContext'
import { useTranslation } from '@/core/i18n/useTranslation'
import { ErrorPanel } from '@/ui/errors/ErrorPanel'
import { findDefaultChannel } from '../channels/findRealityChannel'
import { RealityChannelRouteSync } from '../channels/RealityChannelRouteSync'
import {
  type SelectedRealityChannel,
  useSelectedRealityChannel,
} from '../channels/SelectedRealityChannelContext'
import { ActivitiesPlaceholder } from './ActivitiesPlaceholder'
import { MapAndActivitiesPageMainContent } from './LazyMainContent'
import { getPageVariables } from './pageVariables'

interface Props {
  bounds: MapBounds
  lookEverywhere: () => void
}

/** Loads the channels near the person. After a failure, the retry only asks for those that are available everywhere. */
export function ActivitiesAround({ bounds, lookEverywhere }: Props) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const { selectedRealityChannelId, isDeterminingRealityChannel, changeSelectedRealityChannel } =
    useSelectedRealityChannel()
  const latestId = useRef(selectedRealityChannelId)
  useEffect(() => {
    latestId.current = selectedRealityChannelId
  }, [selectedRealityChannelId])

  const attemptToFindASuitableRC = async (
    known: readonly SelectedRealityChannel[],
    refresh: QueryViewControls['refresh'],
  ) => {
    const channel = await findDefaultChannel(environment)
    // The person may have chosen another one in the meantime.
    if (!channel || latestId.current !== selectedRealityChannelId) return
    changeSelectedRealityChannel(channel)
    if (known.some(({ id }) => id === channel.id)) return
    if (bounds === EMPTY_BOUNDS) await refresh()
    else lookEverywhere()
  }

  return (
    <QueryView<MapAndActivities_page_Query>
      query={graphql`
        query MapAndActivities_page_Query(
          $realityChannelsInLatLngBoundsInput: RealityChannelsInLatLngBoundsInput!
        ) @raw_response_type {
          realityChannelsInLatLngBounds(input: $realityChannelsInLatLngBoundsInput) {
            id
            name
            iconURL
            metadata {
              game
            }
            ...MapAndActivitiesPageMainContent_selectedRealityChannel
          }
          me {
            ...MapAndActivitiesPageMainContent_me
          }
        }
      `}
      variables={getPageVariables(bounds)}
      keepsData
      loading={<ActivitiesPlaceholder />}
      failure={(retry) => (
        <ActivitiesPlaceholder>
          <ErrorPanel
            errorMessage={t('SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN')}
            reload={bounds === EMPTY_BOUNDS ? retry : lookEverywhere}
          />
        </ActivitiesPlaceholder>
      )}
    >
      {({ realityChannelsInLatLngBounds: channels, me }, isLoading) => (
        <RealityChannelRouteSync possibleRealityChannels={channels}>
          {me && (
            <MapAndActivitiesPageMainContent
              me={me}
              possibleRcs={channels}
              selectedRealityChannel={channels.find(({ id }) => id === selectedRealityChannelId)}
              isLoading={isLoading || isDeterminingRealityChannel}
              reload={(refresh) => attemptToFindASuitableRC(channels, refresh)}
            />
          )}
        </RealityChannelRouteSync>
      )}
    </QueryView>
  )
}
