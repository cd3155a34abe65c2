import { useEffect, useEffectEvent, useState } from 'react'
import { useAppPermissions } from '@/core/device/AppPermissionContext'
import { EMPTY_BOUNDS, type MapBounds } from '@/core/geo/bounds'
import { isEmbedded } from '@/core/host/hostBridge'
import { useQuillmarPage } from '@/core/navigation/page/QuillmarPageContext'
import { isStandalone } from '@/core/platform/platform'
import { useCurrentLocation } from '@/location/position/CurrentLocationContext'
import { UIDialog } from '@/ui/dialogs/UIDialog'
import { ActivitiesAround } from './ActivitiesAround'
import { ActivitiesPane } from './ActivitiesPane'
import { ActivitiesPlaceholder } from './ActivitiesPlaceholder'
import { findBounds } from './findBounds'
import { MapAndActivitiesPageMainContent } from './LazyMainContent'
import { ActivitiesOfHostGame, LocationPermissionPromptView } from './lazyViews'

/** The first page of the app. */
export const MapAndActivitiesPage = () => (
  <ActivitiesPane>
    {isEmbedded ? (
      <ActivitiesOfHostGame>
        {(channel, me) => (
          <MapAndActivitiesPageMainContent me={me} possibleRcs={[channel]} selectedRealityChannel={channel} />
        )}
      </ActivitiesOfHostGame>
    ) : (
      <LocatedActivities />
    )}
  </ActivitiesPane>
)

/** Asks where the person is before it asks what is there. */
function LocatedActivities() {
  const { getCurrentPosition } = useCurrentLocation()
  const { getPermissionState, requestPermission } = useAppPermissions()
  const { isInteractive } = useQuillmarPage()
  const [isPrompting, setIsPrompting] = useState(false)
  const [bounds, setBounds] = useState<MapBounds>()

  const locate = async (mayAsk = false) =>
    setBounds(await findBounds(() => getCurrentPosition(undefined, { mayAsk })))
  const lookEverywhere = () => setBounds(EMPTY_BOUNDS)
  const decline = () => {
    setIsPrompting(false)
    lookEverywhere()
  }

  const start = useEffectEvent(async () => {
    const isUndecided = isStandalone && (await getPermissionState('geolocation', true)) === 'prompt'
    const hasQuestion =
      isUndecided &&
      (await LocationPermissionPromptView.preload().then(
        () => true,
        () => false,
      ))
    // If the app's own question could not be loaded, the system asks in its own words.
    if (hasQuestion) setIsPrompting(true)
    else await locate(isUndecided)
  })
  useEffect(() => void start(), [])

  return (
    <>
      <UIDialog type="floating-center" isOpen={isPrompting && isInteractive} close={decline} followsAddress>
        <LocationPermissionPromptView
          onAccept={async () => {
            await requestPermission('geolocation')
            setIsPrompting(false)
            await locate()
          }}
          onDecline={decline}
        />
      </UIDialog>
      {bounds ? (
        <ActivitiesAround bounds={bounds} lookEverywhere={lookEverywhere} />
      ) : (
        <ActivitiesPlaceholder />
      )}
    </>
  )
}
