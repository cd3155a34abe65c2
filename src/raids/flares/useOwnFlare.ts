import { useState } from 'react'
import { useRelayEnvironment } from 'react-relay'
import type { PoiChatFlareButton_mapObject$data } from '@/__generated__/PoiChatFlareButton_mapObject.graphql'
import type { PoiChatFlareButton_me$data } from '@/__generated__/PoiChatFlareButton_me.graphql'
import { useAnalytics } from '@/core/analytics/AnalyticsContext'
import { useClientSettings } from '@/core/flags/ClientSettingsContext'
import { getDistanceKm } from '@/core/geo/distance'
import { type LatLng, toLatLng } from '@/core/geo/LatLng'
import { verifyOnFailure } from '@/core/graphql/verifyOnFailure'
import { useTranslation } from '@/core/i18n/useTranslation'
import { logError } from '@/core/reporting/logError'
import { TimeMs } from '@/core/time/TimeMs'
import { mayBeNearer } from '@/location/position/approximatePosition'
import {
  type CurrentLocation,
  type DevicePosition,
  useCurrentLocation,
} from '@/location/position/CurrentLocationContext'
import { useApproximatePositionHelp } from '@/location/position/useApproximatePositionHelp'
import { useToast } from '@/ui/toasts/ToastContext'
import { CreateMrlBeaconMutation } from './CreateMrlBeaconMutation'
import { DeleteMrlBeaconMutation } from './DeleteMrlBeaconMutation'
import { useFlares } from './FlareContext'
import { fetchFlares } from './fetchFlares'
import { useFlareMinutes } from './useFlareMinutes'

const POSITION_OPTIONS = { timeout: 10 * TimeMs.SECOND, enableHighAccuracy: true }

type Flare = PoiChatFlareButton_me$data['mrlBeacon']

/** How far the person is from there, in kilometres. Null if that is unknown. */
async function findDistance(
  { getKnownPosition, getCurrentPosition }: CurrentLocation,
  { lat, lng }: LatLng,
  radius: number,
): Promise<number | null> {
  const measure = (position: DevicePosition | undefined) =>
    position && getDistanceKm({ latitude: lat, longitude: lng }, position.coords)
  const known = measure(getKnownPosition()) ?? null
  if (known !== null && known <= radius) return known
  // The known position may be from before the person came here.
  return measure(await getCurrentPosition(POSITION_OPTIONS, { mayAsk: true })) ?? known
}

/**
 * Returns functions that light the person's flare at a gym, wherever `flare` burns now, and put it out. Both say how it
 * went, and neither rejects. `isBusy` is true while one of them is running.
 */
export function useOwnFlare(flare: Flare, { id: dropId, mrlGym }: PoiChatFlareButton_mapObject$data) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const { trackClientAction } = useAnalytics()
  const { getMapPageSetting } = useClientSettings()
  const currentLocation = useCurrentLocation()
  const { showFeedbackToast } = useToast()
  const showApproximateHelp = useApproximatePositionHelp()
  const { handleFlareUpdate } = useFlares()
  const minutes = useFlareMinutes()
  const [isBusy, setIsBusy] = useState(false)

  const whileBusy =
    <Result>(act: () => Promise<Result>) =>
    () => {
      setIsBusy(true)
      return act().finally(() => setIsBusy(false))
    }

  const settle = (request: Promise<unknown>, burnsHere: boolean) =>
    verifyOnFailure(environment, request, async () => {
      const found = await fetchFlares(environment, flare ? [dropId, flare.dropId] : [dropId])
      return (found?.dropId === dropId) === burnsHere
    })

  const lightFlare = async (): Promise<boolean> => {
    if (!mrlGym) {
      showFeedbackToast(t('UNABLE_TO_LIGHT_FLARE'), 'noFire')
      logError('PoiChatFragment', 'lightFlare', 'PoiChatFragment', 'mrlGym is null')
      return false
    }
    void trackClientAction('CreateMrlBeacon', { dropId })

    const radius = getMapPageSetting('flareValidationRadius') || 1
    const gym = toLatLng(mrlGym.location)
    const distance = gym && (await findDistance(currentLocation, gym, radius))
    if (!gym || distance === null) {
      showFeedbackToast(t('SORRY_WE_CANT_FIND_YOUR_LOCATION'), 'noFire')
      return false
    }
    if (distance > radius) {
      if (mayBeNearer(currentLocation.getKnownPosition(), distance, radius)) {
        showApproximateHelp('TURN_ON_PRECISE_LOCATION_AT_GYM')
      } else showFeedbackToast(t('TOO_FAR_WALK_CLOSER', { distance: radius }), 'walking')
      return false
    }

    handleFlareUpdate(false)
    try {
      const input = { dropId, location: gym, currentUsersBeacon: flare }
      await settle(CreateMrlBeaconMutation.commit(environment, input), true)
    } catch (error) {
      showFeedbackToast(t('UNABLE_TO_LIGHT_FLARE'), 'noFire')
      logError('CreateMrlBeaconMutation.commit', 'lightFlare', 'PoiChatFragment', error)
      return false
    }
    handleFlareUpdate(true)
    showFeedbackToast(t('FLARE_LIT_FOR_MINUTES', { count: minutes }))
    return true
  }

  const removeFlare = async () => {
    try {
      await settle(DeleteMrlBeaconMutation.commit(environment, dropId), false)
    } catch (error) {
      showFeedbackToast(t('UNABLE_TO_REMOVE_FLARE'))
      return logError('DeleteMrlBeaconMutation.commit', 'removeFlare', 'PoiChatFragment', error)
    }
    handleFlareUpdate(false)
    showFeedbackToast(t('FLARE_REMOVED'), 'noFire')
  }

  return { isBusy, lightFlare: whileBusy(lightFlare), removeFlare: whileBusy(removeFlare) }
}
