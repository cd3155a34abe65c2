import { useEffect, useState } from 'react'
import { type Geofence, QuillmarBackgroundLocation } from '@/core/device/QuillmarBackgroundLocation'
import { logError } from '@/core/reporting/logError'
import { UIAsyncButton } from '@/ui/buttons/UIAsyncButton'
import { UIText } from '@/ui/text/UIText'
import styles from './GeofenceDebugPanel.module.css'
import { startBackgroundListener } from './startBackgroundListener'

const TEST_GEOFENCE: Geofence = {
  id: 'test',
  type: 'meetup-check-in',
  latitude: 51.5007,
  longitude: -0.1246,
  radiusMeters: 40,
  conditions: { startTime: 1692227323 },
  expireTime: 2692227323,
  onEntry: {
    localNotification: {
      title: 'Test begun',
      description: 'You entered the zone',
      route: '/notifications',
    },
  },
  onExit: {
    removeWhenTriggered: true,
    localNotification: { title: 'Test complete', description: 'You exited the zone' },
  },
}

/** Lets developers try the phone's geofences. It talks to the phone directly, so the rest of the app doesn't notice. */
export default function GeofenceDebugPanel() {
  const [permission, setPermission] = useState('querying')
  const readPermission = async () =>
    setPermission((await QuillmarBackgroundLocation.checkPermissions()).backgroundLocation)
  // biome-ignore lint/correctness/useExhaustiveDependencies: asks once
  useEffect(() => {
    readPermission().catch((error) => logError('checkPermissions', 'useEffect', 'GeofenceDebugPanel', error))
  }, [])

  return (
    <div className={styles.panel}>
      <UIText variant="h2" weight="bold">
        Permission status: {permission}
      </UIText>
      <UIAsyncButton onClick={() => QuillmarBackgroundLocation.requestPermissions()}>
        Request permissions
      </UIAsyncButton>
      <UIAsyncButton onClick={readPermission}>Refresh permission status</UIAsyncButton>
      <UIAsyncButton color="success" onClick={startBackgroundListener}>
        Start listener
      </UIAsyncButton>
      <UIAsyncButton color="danger" onClick={() => QuillmarBackgroundLocation.stopListener()}>
        Stop listener
      </UIAsyncButton>
      <UIText variant="h2" weight="bold">
        Geofences
      </UIText>
      <UIAsyncButton color="success" onClick={() => QuillmarBackgroundLocation.addGeofence(TEST_GEOFENCE)}>
        Add test Geofence
      </UIAsyncButton>
      <UIAsyncButton
        color="danger"
        onClick={() => QuillmarBackgroundLocation.removeGeofence({ id: TEST_GEOFENCE.id })}
      >
        Remove test Geofence
      </UIAsyncButton>
      <UIAsyncButton color="danger" onClick={() => QuillmarBackgroundLocation.removeAllGeofences()}>
        Remove all geofences
      </UIAsyncButton>
      <UIAsyncButton color="danger" onClick={() => QuillmarBackgroundLocation.refreshAllGeofences()}>
        Refresh all geofences
      </UIAsyncButton>
      <UIAsyncButton
        color="danger"
        onClick={() => QuillmarBackgroundLocation.debugForceTriggerAllEntryEvents()}
      >
        Force trigger entry events
      </UIAsyncButton>
    </div>
  )
}
