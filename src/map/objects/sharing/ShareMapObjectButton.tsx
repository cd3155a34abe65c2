import { graphql } from 'react-relay'
import type { ShareMapObjectButton_mapObject$key } from '@/__generated__/ShareMapObjectButton_mapObject.graphql'
import { useAnalytics } from '@/core/analytics/AnalyticsContext'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { TestListIds } from '@/ui/test-ids'
import { CardIconButton } from '../cards/parts/CardIconButton'
import { useLeaveGameCheck } from '../cards/parts/useLeaveGameCheck'
import { createShareRequest } from './createShareRequest'
import { MapObjectShareIcon } from './MapObjectShareIcon'
import { useShareMapObject } from './ShareMapObjectPaneContext'

interface Props {
  mapObject: ShareMapObjectButton_mapObject$key
}

/** Shares something on the map in a conversation, or its link outside the app. */
export function ShareMapObjectButton(props: Props) {
  const { t } = useTranslation()
  const { openShareMapObjectPane } = useShareMapObject()
  const { trackClientAction } = useAnalytics()
  const mayAct = useLeaveGameCheck()
  const mapObject = useFragmentData(
    graphql`
      fragment ShareMapObjectButton_mapObject on MapObject {
        id
        mrlGym {
          name
          location {
            latitude
            longitude
          }
          raid {
            startTime
            hatchTime
            endTime
            rating
            bossName
          }
        }
        mrlPowerspot {
          name
          location {
            latitude
            longitude
          }
          activeTime
          inactiveTime
          maxBattle {
            rating
            bossName
            closedTime
          }
        }
        mrlRoute {
          name
          startPoi {
            location {
              latitude
              longitude
            }
          }
        }
        mrlNimbraSocial {
          name
          location {
            latitude
            longitude
          }
        }
        generic {
          name
          description
          location {
            latitude
            longitude
          }
        }
        grhGatheringPoint {
          name
          location {
            latitude
            longitude
          }
        }
      }
    `,
    props.mapObject,
  )
  const { id, mrlRoute, mrlNimbraSocial } = mapObject
  const share = () => {
    if (!mayAct()) return
    openShareMapObjectPane(createShareRequest(t, mapObject))
    // Not reported for playgrounds.
    if (!mrlNimbraSocial) void trackClientAction('OpenMapObjectSharePane', { dropId: id })
  }
  return (
    <CardIconButton
      name={t('SHARE')}
      icon={<MapObjectShareIcon />}
      dataTestListId={mrlRoute ? TestListIds.RouteShareBtnId : undefined}
      onClick={share}
    />
  )
}
