import { graphql } from 'react-relay'
import type { WebFilterableMapObject_mapObject$data } from '@/__generated__/WebFilterableMapObject_mapObject.graphql'

void graphql`
  fragment WebFilterableMapObject_mapObject on MapObject {
    ...FilterableMapObject_mapObject @relay(mask: false)
    event {
      quillmarLiveEvent {
        eventType
      }
    }
    mrlGym {
      isMegaEnhancedEligible
    }
  }
`

/** What the discovery site's filters read from a map object. */
export type WebFilterableMapObject = Omit<WebFilterableMapObject_mapObject$data, ' $fragmentType'>
