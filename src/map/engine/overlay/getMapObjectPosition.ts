import { graphql } from 'react-relay'
import type { getMapObjectPosition_mapObject$data } from '@/__generated__/getMapObjectPosition_mapObject.graphql'
import type { MapObjectOverlayBase_mapObjects$data } from '@/__generated__/MapObjectOverlayBase_mapObjects.graphql'
import { type LatLng, toLatLng } from '@/core/geo/LatLng'
import { parseLocationString } from '@/core/geo/locationText'

// Spread this fragment with `@relay(mask: false)` to call `getMapObjectPosition` with the data.
void graphql`
  fragment getMapObjectPosition_mapObject on MapObject {
    mrlRoute {
      startPoi {
        location {
          latitude
          longitude
        }
      }
    }
    event {
      location
    }
    club {
      location
    }
    mrlGym {
      location {
        latitude
        longitude
      }
    }
    post {
      location {
        latitude
        longitude
      }
    }
    webAR {
      location {
        latitude
        longitude
      }
    }
    generic {
      location {
        latitude
        longitude
      }
    }
    park {
      location {
        latitude
        longitude
      }
    }
    mrlPowerspot {
      location {
        latitude
        longitude
      }
    }
    mrlNimbraSocial {
      location {
        latitude
        longitude
      }
    }
  }
`

type PlacedMapObject = Omit<getMapObjectPosition_mapObject$data, ' $fragmentType'>

export type OverlayMapObject = MapObjectOverlayBase_mapObjects$data[number]

/** The position of an object. Null for areas, and if the position is missing or invalid. */
export function getMapObjectPosition(mapObject: PlacedMapObject): LatLng | null {
  const { event, club, mrlRoute, mrlGym, post, webAR, generic, park, mrlPowerspot, mrlNimbraSocial } =
    mapObject
  const text = (event ?? club)?.location
  if (text) {
    const { latitude, longitude } = parseLocationString(text)
    const isPlace = Number.isFinite(latitude) && Number.isFinite(longitude)
    return isPlace ? { lat: latitude!, lng: longitude! } : null
  }
  const place =
    mrlRoute?.startPoi ?? mrlGym ?? post ?? webAR ?? generic ?? park ?? mrlPowerspot ?? mrlNimbraSocial
  return toLatLng(place?.location)
}
