import type { MapBounds } from '@/core/geo/bounds'
import { embeddedClientInfo } from '@/core/host/hostBridge'

/** The variables of the first tab's queries. `sendFirstQueries` needs the same ones, to send the queries early. */
export const getPageVariables = (bounds: MapBounds) => ({ realityChannelsInLatLngBoundsInput: { bounds } })

export const getHostGameVariables = () => ({ gameName: embeddedClientInfo.Game ?? '' })
