import { graphql } from 'react-relay'
import type { GenericPreviewCard_mapObject$key } from '@/__generated__/GenericPreviewCard_mapObject.graphql'
import type { GenericPreviewCard_me$key } from '@/__generated__/GenericPreviewCard_me.graphql'
import { usePoiChat } from '@/chat/places/PoiChatContext'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { dateTime } from '@/core/i18n/dateTime'
import { useTranslation } from '@/core/i18n/useTranslation'
import { formatDateTime } from '@/core/time/formatDateTime'
import { useDistanceKm } from '@/location/position/useDistanceKm'
import { MarkdownText } from '@/ui/markdown/MarkdownText'
import { UIText } from '@/ui/text/UIText'
import { ShareMapObjectButton } from '../../sharing/ShareMapObjectButton'
import { CardSurface } from '../parts/CardSurface'
import { DirectionsButton } from '../parts/DirectionsButton'
import { MapObjectListItem } from '../parts/MapObjectListItem'
import { PlaceChatButton } from '../parts/PlaceChatButton'
import { useChatMemberUpdates } from '../parts/useChatMemberUpdates'
import styles from './GenericPreviewCard.module.css'

interface Props {
  mapObject: GenericPreviewCard_mapObject$key
  me: GenericPreviewCard_me$key
}

/** The card of a place that a game or a live event has put on the map. Its record says what people can do there. */
export function GenericPreviewCard(props: Props) {
  const { t } = useTranslation()
  const hasChats = usePoiChat() !== null
  const mapObject = useFragmentData(
    graphql`
      fragment GenericPreviewCard_mapObject on MapObject {
        id
        generic {
          name
          description
          imageUrl
          location {
            latitude
            longitude
          }
          startTime
          endTime
          gameShortCode
          enableChat
          enableSharing
          enableNavigation
          chat {
            topicId
            members {
              id
            }
          }
        }
        ...ShareMapObjectButton_mapObject
      }
    `,
    props.mapObject,
  )
  const me = useFragmentData(
    graphql`
      fragment GenericPreviewCard_me on User {
        ...PlaceChatButton_me
      }
    `,
    props.me,
  )
  const { id, generic } = mapObject
  const kilometers = useDistanceKm(generic?.location)
  useChatMemberUpdates(generic?.chat?.topicId)
  if (!generic) return null
  const { name, imageUrl, description, startTime, endTime, location, chat, gameShortCode } = generic
  const { enableChat, enableSharing, enableNavigation } = generic
  const chatters = chat?.members?.length ?? 0
  const icons = (
    <>
      {enableSharing && <ShareMapObjectButton mapObject={mapObject} />}
      {enableNavigation && <DirectionsButton location={location} mapObjectId={id} />}
    </>
  )
  const hasChat = enableChat && hasChats
  const timeFormat = dateTime(startTime).isSame(endTime, 'day') ? 'time' : 'shortDateAndTime'
  return (
    <CardSurface>
      <MapObjectListItem
        title={name}
        imageUrl={imageUrl}
        action={!hasChat && <div className={styles.icons}>{icons}</div>}
        buttons={
          hasChat && (
            <>
              <PlaceChatButton mapObjectId={id} gameShortCode={gameShortCode ?? ''} me={me} />
              {icons}
            </>
          )
        }
      >
        {chatters > 0 && (
          <UIText variant="h5" weight="bold" color="secondary">
            {t('EPHEMERAL_CHAT_CHATTING', { count: chatters })}
          </UIText>
        )}
        <div className={styles.description}>
          <MarkdownText md={description} />
        </div>
        {startTime && endTime && (
          <UIText variant="subtitle2" color="dark">
            {[startTime, endTime].map((time) => formatDateTime(time, timeFormat)).join(' – ')}
          </UIText>
        )}
        {Boolean(kilometers) && (
          <UIText variant="subtitle2" color="medium">
            {t('KM', { kilometers })}
          </UIText>
        )}
      </MapObjectListItem>
    </CardSurface>
  )
}
