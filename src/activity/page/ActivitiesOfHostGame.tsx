import { type ReactNode, useEffect } from 'react'
import { graphql } from 'react-relay'
import type { MapAndActivities_embed_page_Query } from '@/__generated__/MapAndActivities_embed_page_Query.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { useRefresh } from '@/core/graphql/QueryViewContext'
import { useTranslation } from '@/core/i18n/useTranslation'
import { ErrorPanel } from '@/ui/errors/ErrorPanel'
import { RealityChannelRouteSync } from '../channels/RealityChannelRouteSync'
import {
  type SelectedRealityChannel,
  useSelectedRealityChannel,
} from '../channels/SelectedRealityChannelContext'
import { ActivitiesPlaceholder } from './ActivitiesPlaceholder'
import { getHostGameVariables } from './pageVariables'

type Answer = MapAndActivities_embed_page_Query['response']

interface Props {
  children: (
    channel: NonNullable<Answer['realityChannelForEmbedGame']>,
    me: NonNullable<Answer['me']>,
  ) => ReactNode
}

function Failure() {
  const { t } = useTranslation()
  const refresh = useRefresh()
  return (
    <ActivitiesPlaceholder>
      <ErrorPanel errorMessage={t('SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN')} reload={() => refresh()} />
    </ActivitiesPlaceholder>
  )
}

/** The rest of the app may not have found the channel by itself. */
function SelectChannel({ channel }: { channel: SelectedRealityChannel }) {
  const { selectedRealityChannelId, changeSelectedRealityChannel } = useSelectedRealityChannel()
  const isSelected = channel.id === selectedRealityChannelId
  useEffect(() => {
    if (!isSelected) changeSelectedRealityChannel(channel)
  }, [isSelected, channel, changeSelectedRealityChannel])
  return null
}

/** Loads the channel of the game that the app runs in. There is no other one inside it, wherever the player is. */
const ActivitiesOfHostGame = ({ children }: Props) => (
  <QueryView<MapAndActivities_embed_page_Query>
    query={graphql`
      query MapAndActivities_embed_page_Query($gameName: String!) @raw_response_type {
        realityChannelForEmbedGame(name: $gameName) {
          id
          name
          iconURL
          metadata {
            game
          }
          ...MapAndActivitiesPageMainContent_selectedRealityChannel
          ...ActivityCenterMap_realityChannel
          ...RealityChannelActivityCenterPage_realityChannel
        }
        me {
          ...MapAndActivitiesPageMainContent_me
        }
      }
    `}
    variables={getHostGameVariables()}
    loading={<ActivitiesPlaceholder />}
    failure={() => <Failure />}
  >
    {({ realityChannelForEmbedGame: channel, me }) =>
      channel && me ? (
        <RealityChannelRouteSync possibleRealityChannels={[channel]}>
          <SelectChannel channel={channel} />
          {children(channel, me)}
        </RealityChannelRouteSync>
      ) : (
        <Failure />
      )
    }
  </QueryView>
)

export default ActivitiesOfHostGame
