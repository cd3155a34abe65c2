import { graphql } from 'react-relay'
import type { PoiChatFetcher_Query } from '@/__generated__/PoiChatFetcher_Query.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIText } from '@/ui/text/UIText'
import { GenericChatFragment } from './GenericChatFragment'
import { PoiChatFragment } from './PoiChatFragment'

/** Loads something on the map with its chat, and who is there. */
export const PoiChatFetcher = ({ mapObjectId }: { mapObjectId: string }) => (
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
            chat {
              ...GenericChatFragment_ephemeralChat
            }
          }
          ...PoiChatFragment_mapObject
        }
      }
    `}
    variables={{ mapObjectIds: [mapObjectId] }}
  >
    {({ me, mapObjectsById: [mapObject] }) => {
      const { mrlGym, generic, grhGatheringPoint } = mapObject ?? {}
      if (me && mapObject && mrlGym?.chat)
        return <PoiChatFragment me={me} mapObject={mapObject} ephemeralChat={mrlGym.chat} />
      const chat = generic?.chat ?? grhGatheringPoint?.chat
      if (me && chat)
        return <GenericChatFragment me={me} ephemeralChat={chat} placeName={generic?.name ?? ''} />
      return <NoChat />
    }}
  </QueryView>
)

function NoChat() {
  const { t } = useTranslation()
  return (
    <UIText color="dark" weight="medium">
      {t('SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN')}
    </UIText>
  )
}
