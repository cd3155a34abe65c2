import { useEffect, useEffectEvent, useState } from 'react'
import { useSelectedRealityChannel } from '@/activity/channels/SelectedRealityChannelContext'
import { useAppPermissions } from '@/core/device/AppPermissionContext'
import { isEmbedded } from '@/core/host/hostBridge'
import { isStandalone } from '@/core/platform/platform'
import { useCurrentLocation } from '@/location/position/CurrentLocationContext'
import { EMPTY_BOUNDS, type MapBounds } from '@/map/geometry/bounds'
import { UIDialog } from '@/ui/dialogs/UIDialog'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import { findBounds } from './findBounds'
import { LocationPermissionPromptView } from './LocationPermissionPromptView'
import { ActivitiesAround, ActivitiesOfHostGame } from './MapAndActivities'
import { TabPage } from './TabPage'

/** What the page asks for: the surroundings, and the events of one game or, for the empty text, of all. */
interface Question {
  bounds: MapBounds
  /** Without it, the game of the selected channel. */
  game?: string
}

/** The first page of the app. It asks where the person is before it asks what is there. */
export function MapAndActivitiesPage() {
  const { getCurrentPosition } = useCurrentLocation()
  const { getPermissionState, requestPermission } = useAppPermissions()
  const { isDeterminingRealityChannel, selectedRealityChannelMetadata } = useSelectedRealityChannel()
  const [isPrompting, setIsPrompting] = useState(false)
  const [question, setQuestion] = useState<Question>()

  const proceed = async () => {
    const bounds = await findBounds(getCurrentPosition)
    setIsPrompting(false)
    setQuestion({ bounds })
  }
  const decline = () => {
    setIsPrompting(false)
    setQuestion({ bounds: EMPTY_BOUNDS, game: '' })
  }

  const start = useEffectEvent(async () => {
    const isUndecided = isStandalone && (await getPermissionState('geolocation', true)) === 'prompt'
    if (isUndecided) setIsPrompting(true)
    else await proceed()
  })
  useEffect(() => void start(), [])

  const renderActivities = () => {
    if (!question || isDeterminingRealityChannel) return <UIDelayedSpinner />
    if (isEmbedded) return <ActivitiesOfHostGame />
    const game = question.game ?? selectedRealityChannelMetadata?.metadata?.game ?? ''
    return <ActivitiesAround bounds={question.bounds} game={game} />
  }
  return (
    <TabPage>
      <UIDialog type="floating-center" isOpen={isPrompting} close={decline}>
        <LocationPermissionPromptView
          onAccept={async () => {
            await requestPermission('geolocation')
            await proceed()
          }}
          onDecline={decline}
        />
      </UIDialog>
      {renderActivities()}
    </TabPage>
  )
}
