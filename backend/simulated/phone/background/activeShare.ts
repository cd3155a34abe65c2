import type { QuillmarBackgroundLocationPlugin } from '../../../../src/core/device/QuillmarBackgroundLocation'
import { SimulatedError } from '../../arrangedAnswer'
import { dismiss, notify } from '../notifications'
import type { Phone, Simulated } from '../Phone'

/** The phone also uploads its position whenever it has moved. */
const UPLOAD_INTERVAL_MS = 20_000
const NOTIFICATION_ID = 'active-share'

/** Until the share is stopped, the phone itself tells the backend where it is. */
export function activeShare(phone: Phone) {
  const { state, ask, arrange, onArranged, removed } = phone
  let timer: ReturnType<typeof setInterval> | undefined

  const upload = () => {
    const { backgroundSession, position } = state
    if (!backgroundSession || !position) return
    const query = `mutation PhoneLocationHeartbeat($input: LocationHeartbeatInput!) {
      locationHeartbeat(input: $input) { success }
    }`
    const input = { location: `[${position.longitude}, ${position.latitude}]` }
    fetch(`${backgroundSession.backendUrl}/graphql`, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json', Authorization: `Bearer ${backgroundSession.token}` },
      body: JSON.stringify({ query, variables: { input } }),
    }).catch(() => {})
  }
  const stop = () => clearInterval(timer)
  const run = () => {
    stop()
    timer = setInterval(upload, UPLOAD_INTERVAL_MS)
    upload()
  }
  removed.addEventListener('abort', stop)
  if (state.isSharingPosition) run()
  onArranged('position', () => {
    if (state.isSharingPosition) upload()
  })

  return {
    startActiveShare({ backgroundTitle, backgroundMessage }) {
      if (!state.backgroundSession) throw new SimulatedError('Not configured')
      if (ask('geolocation') === 'denied') throw new SimulatedError('Permission denied')
      arrange({ isSharingPosition: true })
      notify(phone, { id: NOTIFICATION_ID, title: backgroundTitle, body: backgroundMessage })
      run()
    },
    stopActiveShare() {
      stop()
      arrange({ isSharingPosition: false })
      dismiss(phone, NOTIFICATION_ID)
    },
  } satisfies Simulated<QuillmarBackgroundLocationPlugin>
}
