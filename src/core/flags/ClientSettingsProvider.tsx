import { type ReactNode, useMemo } from 'react'
import { graphql } from 'react-relay'
import type { ClientSettingsProvider_clientSetting$key } from '@/__generated__/ClientSettingsProvider_clientSetting.graphql'
import { useFragmentData } from '../graphql/useFragmentData'
import { type ClientSettings, ClientSettingsContext } from './ClientSettingsContext'

interface Props {
  clientSetting: ClientSettingsProvider_clientSetting$key | null | undefined
  children: ReactNode
}

export function ClientSettingsProvider({ clientSetting, children }: Props) {
  const data = useFragmentData(
    graphql`
      fragment ClientSettingsProvider_clientSetting on ClientSetting {
        locationPushIntervalMs
        slowLocationPushIntervalMs
        fastLocationPushIntervalMs
        mapPollingIntervalMs
        slowMapPollingIntervalMs
        fastMapPollingIntervalMs
        logLevel
        featureFlagRegionalChatLumarch
        channelRefresherBatchSize
        checkInBonusSettings {
          amount
        }
        mapPageClientSettings {
          mapMinZoomLvl
          mapMaxZoomLvl
          mapDefaultZoomLvl
          mapMinZoomLvlClusterableMapObjects
          mapMinZoomLvlNonClusterableMapObjects
          discoverMapMinZoomLvlNonClusterableMapObjectsDesktop
          discoverMapMinZoomLvlNonClusterableMapObjectsMobile
          activityCenterBoundingBoxRadiusMeters
          beaconDurationMins
          minNearbyArDropDistanceMeters
          flareValidationRadius
        }
      }
    `,
    clientSetting,
  )
  const settings = useMemo(
    (): ClientSettings => ({
      getSetting: (key) => data?.[key],
      getMapPageSetting: (key) => data?.mapPageClientSettings?.[key],
    }),
    [data],
  )
  return <ClientSettingsContext value={settings}>{children}</ClientSettingsContext>
}
