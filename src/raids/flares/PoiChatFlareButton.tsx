import { graphql } from 'react-relay'
import type { PoiChatFlareButton_mapObject$key } from '@/__generated__/PoiChatFlareButton_mapObject.graphql'
import type { PoiChatFlareButton_me$key } from '@/__generated__/PoiChatFlareButton_me.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIAsyncButton } from '@/ui/buttons/UIAsyncButton'

interface Props {
  me: PoiChatFlareButton_me$key
  /** The gym. */
  mapObject: PoiChatFlareButton_mapObject$key
}

/** Lights the person's flare at a gym, moves it there or puts it out. */
export default function PoiChatFlareButton(props: Props) {
  const { t } = useTranslation()
  const { mrlBeacon } = useFragmentData(
    graphql`
      fragment PoiChatFlareButton_me on User {
        mrlBeacon {
          id
          dropId
          expiresAt
        }
      }
    `,
    props.me,
  )
  const { id } = useFragmentData(
    graphql`
      fragment PoiChatFlareButton_mapObject on MapObject {
        id
        mrlGym {
          location {
            latitude
            longitude
          }
        }
      }
    `,
    props.mapObject,
  )
  return (
    <UIAsyncButton fill="outline" color="secondary">
      {t(mrlBeacon?.dropId === id ? 'REMOVE_FLARE' : 'LIGHT_FLARE')}
    </UIAsyncButton>
  )
}
