import { graphql } from 'react-relay'
import type { PoiChatFetcher_Query } from '@/__generated__/PoiChatFetcher_Query.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { GenericChatFragment } from './GenericChatFragment'
import { NoChat } from './NoChat'
import { PoiChatFragment } from './PoiChatFragment'
import { PoiChatFrame } from './PoiChatFrame'

/** Loads something on the map with its chat, and who is there. */
const PoiChatFetcher = ({ mapObjectId }: { mapObjectId: string }) => (
  <QueryView<PoiChatFetcher_Query>
    query={graphql`
      query PoiChatFetcher_Query($mapObjectIds: [ID!]!) {
        me {
          id
          ...GenericChatFragment_me
          ...PoiChatFragment_me
        }
        mapObjectsById(ids: $mapObjectIds) {
          id
          mrlGym {
            chat {
              ...GenericChatFragment_ephemeralChat
            }
          }
          generic {
            name
            chat {
              ...GenericChatFragment_ephemeralChat
            }
          }
          grhGatheringPoint {
            name
            chat {
              ...GenericChatFragment_ephemeralChat
            }
          }
          ...PoiChatFragment_mapObject
        }
      }
    `}
    variables={{ mapObjectIds: [mapObjectId] }}
    force
    loading={<PoiChatFrame />}
    failure={(retry) => <PoiChatFrame retry={retry} />}
  >
    {({ me, mapObjectsById: [mapObject] }) => {
      const { mrlGym, generic, grhGatheringPoint } = mapObject ?? {}
      if (me && mapObject && mrlGym?.chat)
        return <PoiChatFragment me={me} mapObject={mapObject} ephemeralChat={mrlGym.chat} />
      const chat = generic?.chat ?? grhGatheringPoint?.chat
      if (me && chat)
        return (
          <GenericChatFragment
            me={me}
            ephemeralChat={chat}
            placeName={(generic ?? grhGatheringPoint)!.name}
          />
        )
      return <NoChat />
    }}
  </QueryView>
)

export default PoiChatFetcher
