import { useEffect, useEffectEvent, useState } from 'react'
import { useAppPermissions } from '@/core/device/AppPermissionContext'
import { EMPTY_BOUNDS } from '@/core/geo/bounds'
import { isEmbedded } from '@/core/host/hostBridge'
import { useQuillmarPage } from '@/core/navigation/page/QuillmarPageContext'
import { isStandalone } from '@/core/platform/platform'
import { useCurrentLocation } from '@/location/position/CurrentLocationContext'
import { UIDialog } from '@/ui/dialogs/UIDialog'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import { UITabPane } from '@/ui/pages/UITabPane'
import { useSelectedRealityChannel } from '../channels/SelectedRealityChannelContext'
import { ActivitiesAround, type Surroundings } from './ActivitiesAround'
import { ActivitiesOfHostGame } from './ActivitiesOfHostGame'
import { findBounds } from './findBounds'
import { LocationPermissionPromptView } from './LocationPermissionPromptView'
import { SelectedChannelTitle } from './SelectedChannelTitle'

/** The first page of the app. It asks where the person is before it asks what is there. */
export function MapAndActivitiesPage() {
  const { getCurrentPosition } = useCurrentLocation()
  const { getPermissionState, requestPermission } = useAppPermissions()
  const { isDeterminingRealityChannel } = useSelectedRealityChannel()
  const { isInteractive } = useQuillmarPage()
  const [isPrompting, setIsPrompting] = useState(false)
  const [surroundings, setSurroundings] = useState<Surroundings>()

  const proceed = (found: Surroundings) => {
    setIsPrompting(false)
    setSurroundings(found)
  }
  const locate = async () => proceed({ bounds: await findBounds(getCurrentPosition) })
  const decline = () => proceed({ bounds: EMPTY_BOUNDS, beginsWithAllGames: true })

  const start = useEffectEvent(async () => {
    const isUndecided = isStandalone && (await getPermissionState('geolocation', true)) === 'prompt'
    if (isUndecided) setIsPrompting(true)
    else await locate()
  })
  useEffect(() => void start(), [])

  const renderActivities = () => {
    if (!surroundings || isDeterminingRealityChannel) return <UIDelayedSpinner />
    if (isEmbedded) return <ActivitiesOfHostGame />
    return (
      <ActivitiesAround
        surroundings={surroundings}
        lookEverywhere={() => setSurroundings({ bounds: EMPTY_BOUNDS })}
      />
    )
  }
  return (
    <UITabPane renderHeaderTitle={() => <SelectedChannelTitle />}>
      <UIDialog type="floating-center" isOpen={isPrompting && isInteractive} close={decline}>
        <LocationPermissionPromptView
          onAccept={async () => {
            await requestPermission('geolocation')
            setIsPrompting(false)
            await locate()
          }}
          onDecline={decline}
        />
      </UIDialog>
      {renderActivities()}
    </UITabPane>
  )
}
