import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { searchChannelsInClub_Query } from '@/__generated__/searchChannelsInClub_Query.graphql'
import type { MentionedChannel } from '@/chat/core/message/ChatMessage'
import { fetchData } from '@/core/graphql/fetchData'

/** Finds text channels whose names contain the text, in the form that mentions need. Rejects if the request fails. */
export async function searchChannelsInClub(
  environment: Environment,
  clubId: string,
  search: string,
  signal?: AbortSignal,
): Promise<MentionedChannel[]> {
  const { club } = await fetchData<searchChannelsInClub_Query>(
    environment,
    graphql`
      query searchChannelsInClub_Query($clubId: ID!, $search: String!) {
        club(id: $clubId) {
          channelSearch(name: $search) {
            id
            name
          }
        }
      }
    `,
    { clubId, search },
    { signal },
  )
  if (!club) throw new Error(`There is no club "${clubId}" to search`)
  return club.channelSearch.map(({ id, name }) => ({ id, name, channelId: id, clubId }))
}
