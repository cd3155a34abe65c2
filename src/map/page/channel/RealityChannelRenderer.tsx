import { useEffect, useEffectEvent, useMemo } from 'react'
import { graphql } from 'react-relay'
import type { RealityChannelRenderer_realityChannel$key } from '@/__generated__/RealityChannelRenderer_realityChannel.graphql'
import { useAnalytics } from '@/core/analytics/AnalyticsContext'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { GameCode } from '@/core/tables/GameCode'
import { useSetMapFiltersTracking } from '../../filters/useSetMapFiltersTracking'
import { MrlRealityChannelQR } from '../morletta/MrlRealityChannelQR'
import { DefaultRealityChannelQR } from './DefaultRealityChannelQR'
import { useSettledViewport } from './useSettledViewport'

const NOWHERE: readonly never[] = []

interface Props {
  realityChannel: RealityChannelRenderer_realityChannel$key
}

/** Shows the objects of a channel on the map. Morletta's channel has a component of its own. */
export function RealityChannelRenderer(props: Props) {
  const channel = useFragmentData(
    graphql`
      fragment RealityChannelRenderer_realityChannel on RealityChannel {
        id
        name
        metadata {
          game
          isFirstParty
        }
        sources {
          name
          dropTypes
        }
        liveEventBoundary {
          lat
          lng
        }
        liveEventBoundaryColor
      }
    `,
    props.realityChannel,
  )
  const { metadata, liveEventBoundary, liveEventBoundaryColor } = channel
  const border = useMemo(
    () => ({ corners: liveEventBoundary ?? NOWHERE, color: liveEventBoundaryColor }),
    [liveEventBoundary, liveEventBoundaryColor],
  )
  const { trackClientAction } = useAnalytics()
  const viewport = useSettledViewport()
  useSetMapFiltersTracking()

  const trackStart = useEffectEvent(() => {
    trackClientAction('LoadRealityChannelMapViewport', {
      realityChannel: channel.name,
      sourceTypeMap: channel.sources.map(({ name, dropTypes }) => ({ source: name, dropType: dropTypes })),
      zoomLevel: viewport?.zoomLevel,
      bounds: viewport?.bounds,
    })
  })
  const isOpen = Boolean(viewport)
  useEffect(() => {
    if (isOpen) trackStart()
  }, [isOpen])

  if (!viewport) return null
  const isOfMrl = metadata?.isFirstParty && metadata.game === GameCode.MRL
  const Content = isOfMrl ? MrlRealityChannelQR : DefaultRealityChannelQR
  return <Content key={channel.id} realityChannel={channel} viewport={viewport} border={border} />
}
