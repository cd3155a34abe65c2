import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { fetchGloballyAvailableRealityChannels_Query } from '@/__generated__/fetchGloballyAvailableRealityChannels_Query.graphql'
import type { fetchRealityChannelByGame_Query } from '@/__generated__/fetchRealityChannelByGame_Query.graphql'
import type { SelectedRealityChannelProvider_rcById_Query } from '@/__generated__/SelectedRealityChannelProvider_rcById_Query.graphql'
import { EMPTY_BOUNDS } from '@/core/geo/bounds'
import { fetchData } from '@/core/graphql/fetchData'
import { logError } from '@/core/reporting/logError'
import type { SelectedRealityChannel } from './SelectedRealityChannelContext'

const report = (action: string, method: string) => (error: unknown) => {
  logError(action, method, 'SelectedRealityChannelProvider', error)
  return null
}

const reportById = report('Fetch RC by Id', 'resolveRCById')

/** Loads a channel again. Resolves to null if it no longer exists, and to the given one if the request fails. */
export const reloadChannel = (environment: Environment, channel: SelectedRealityChannel) =>
  fetchData<SelectedRealityChannelProvider_rcById_Query>(
    environment,
    graphql`
      query SelectedRealityChannelProvider_rcById_Query($realityChannelId: ID!) {
        realityChannelById(id: $realityChannelId) {
          id
          name
          iconURL
          metadata {
            game
          }
        }
      }
    `,
    { realityChannelId: channel.id },
  ).then(
    ({ realityChannelById }) =>
      realityChannelById ?? reportById(new Error(`There is no reality channel ${channel.id}`)),
    (error) => {
      reportById(error)
      return channel
    },
  )

/** The first channel that is available everywhere, with the `displayRank` that the tab bar sorts it by. */
export const findDefaultChannel = (environment: Environment) =>
  fetchData<fetchGloballyAvailableRealityChannels_Query>(
    environment,
    graphql`
      query fetchGloballyAvailableRealityChannels_Query($input: RealityChannelsInLatLngBoundsInput!)
      @raw_response_type {
        realityChannelsInLatLngBounds(input: $input) {
          id
          name
          iconURL
          metadata {
            game
            displayRank
          }
        }
      }
    `,
    { input: { bounds: EMPTY_BOUNDS } },
  )
    .then(({ realityChannelsInLatLngBounds }) => realityChannelsInLatLngBounds[0] ?? null)
    .catch(report('Fetch Global RCs', 'resolveDefaultRCFromGlobal'))

export const findChannelOfGame = (environment: Environment, gameName: string) =>
  fetchData<fetchRealityChannelByGame_Query>(
    environment,
    graphql`
      query fetchRealityChannelByGame_Query($gameName: String!) {
        realityChannelForEmbedGame(name: $gameName) {
          id
          name
          iconURL
          metadata {
            game
          }
        }
      }
    `,
    { gameName },
  ).then(
    ({ realityChannelForEmbedGame }) => realityChannelForEmbedGame,
    () => null,
  )
