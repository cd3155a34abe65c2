import { graphql } from 'react-relay'
import type {
  MapObjectPreviewCardQR_Query,
  MapObjectPreviewCardQR_Query$data,
} from '@/__generated__/MapObjectPreviewCardQR_Query.graphql'
import { EntryPoint } from '@/core/analytics/EntryPoint'
import { QueryView } from '@/core/graphql/QueryView'
import { useTranslation } from '@/core/i18n/useTranslation'
import { EventCard, EventDetailsProvider } from '@/meetups/card/lazyCards'
import { PictureRow } from '@/ui/lists/PictureRow'
import { UIAvatar } from '@/ui/people/UIAvatar'
import { TestIds } from '@/ui/test-ids'
import { UISpinner } from '@/ui/text/UISpinner'
import { UIText } from '@/ui/text/UIText'
import styles from './MapObjectPreviewCardQR.module.css'
import { PowerspotMeetup } from './PowerspotMeetup'

const Spinner = () => <UISpinner size={48} color="dark" className={styles.spinner} />
const ENTRY_DATA = { entryPoint: EntryPoint.MAP }

type MapObject = MapObjectPreviewCardQR_Query$data['mapObjectsById'][number]

interface Summary {
  name: string
  picture?: string | null
  details?: string
}

/** What each kind of map object is called, and how it looks. */
function summarize(mapObject: MapObject): Summary | null {
  const { post, mrlGym, mrlRoute, club, webAR, generic, park, mrlPowerspot, mrlNimbraSocial } = mapObject
  if (post)
    return { name: post.body ?? '', picture: post.photoUrls[0], details: post.author?.displayName ?? '' }
  if (mrlRoute) return { name: mrlRoute.name, picture: mrlRoute.startPoi.imageUrl }
  if (club) return { name: club.name, picture: club.avatarUrl }
  if (webAR) return { name: webAR.name, picture: webAR.iconURL }
  if (park) return { name: park.poiName }
  if (mrlNimbraSocial) return { name: mrlNimbraSocial.name, picture: mrlNimbraSocial.hintImageUrl }
  if (mrlGym) return { name: mrlGym.name, picture: mrlGym.imageUrl, details: mrlGym.raid?.bossName }
  return generic ? { name: generic.name, picture: generic.imageUrl } : (mrlPowerspot ?? null)
}

/** Says what the selected thing on the map is. */
export function MapObjectPreviewCardQR({ mapObjectId }: { mapObjectId: string }) {
  const { t } = useTranslation()
  return (
    <section className={styles.card} aria-label={t('SELECTED')} data-test-id={TestIds.MapObjectPreviewCardId}>
      <QueryView<MapObjectPreviewCardQR_Query>
        query={graphql`
          query MapObjectPreviewCardQR_Query($mapObjectIds: [ID!]!) {
            me {
              ...EventCard_me
              ...PowerspotMeetup_me
            }
            mapObjectsById(ids: $mapObjectIds) {
              id
              post {
                body
                photoUrls
                author {
                  displayName
                }
              }
              event {
                ...EventCard_event
              }
              mrlGym {
                name
                imageUrl
                raid {
                  bossName
                }
              }
              mrlRoute {
                name
                startPoi {
                  imageUrl
                }
              }
              club {
                name
                avatarUrl
              }
              webAR {
                name
                iconURL
              }
              generic {
                name
                imageUrl
              }
              park {
                poiName
              }
              mrlPowerspot {
                name
                ...PowerspotMeetup_powerspot
              }
              mrlNimbraSocial {
                name
                hintImageUrl
              }
            }
          }
        `}
        variables={{ mapObjectIds: [mapObjectId] }}
        fetchPolicy="store-and-network"
        force
        loading={<Spinner />}
        failure={() => <UIText color="dark">{t('SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN')}</UIText>}
      >
        {({ mapObjectsById: [mapObject], me }) => {
          if (mapObject?.event && me) {
            return (
              <EventDetailsProvider>
                <EventCard event={mapObject.event} me={me} entryData={ENTRY_DATA} noCardStyles />
              </EventDetailsProvider>
            )
          }
          const summary = mapObject && summarize(mapObject)
          if (!summary)
            return <UIText color="dark">{t('SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN')}</UIText>
          const { name, picture, details } = summary
          const avatar = (
            <UIAvatar
              avatarUrl={picture}
              name={name}
              size={48}
              avatarStyle="roundedSquare"
              allowRandomBgColor
            />
          )
          return (
            <>
              <PictureRow className={styles.row} picture={avatar} name={name} details={details} />
              {mapObject.mrlPowerspot && me && (
                <PowerspotMeetup
                  me={me}
                  powerspot={mapObject.mrlPowerspot}
                  mapObjectId={mapObjectId}
                  className={styles.action}
                />
              )}
            </>
          )
        }}
      </QueryView>
    </section>
  )
}
