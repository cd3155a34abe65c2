import type { MapBounds } from '@/core/geo/bounds'
import { embeddedClientInfo } from '@/core/host/hostBridge'

/** What the first tab asks for. Changes here also hold for `askFirstQuestions`, which asks ahead of it. */
export const getPageVariables = (bounds: MapBounds) => ({ realityChannelsInLatLngBoundsInput: { bounds } })

export const getHostGameVariables = () => ({ gameName: embeddedClientInfo.Game ?? '' })
