import { screen, waitFor } from '@testing-library/react'
import { beforeAll, expect, it } from 'vitest'
import { AppPermissionContext } from '@/core/device/AppPermissionContext'
import { ClientSettingsContext } from '@/core/flags/ClientSettingsContext'
import { delay } from '@/core/time/timeout'
import { CurrentLocationContext } from '@/location/position/CurrentLocationContext'
import { ToastProvider } from '@/ui/toasts/ToastProvider'
import { renderWithBackend } from '../../../../../testing/renderWithBackend'
import { startBackend } from '../../../../../testing/startBackend'
import { WebArProvider } from '../../../web-ar/WebArProvider'
import { MapObjectPreviewCardQR } from '../frame/MapObjectPreviewCardQR'

const ID = 'web-ar-12800-8518-0'
const PLACE = { latitude: 51.5, longitude: 0.1 }
const SCENE = 'https://scenes.example/portal'
const METERS_PER_DEGREE = 111_195

beforeAll(() => import('../../../web-ar/WebARScene'))

interface Situation {
  /** How far the person is from the scene. Null if the device does not know. */
  meters?: number | null
  /** How far off that may be, in metres. */
  accuracy?: number
  camera?: 'granted' | 'denied' | 'prompt'
  /** The person's answer when the app asks for the camera. */
  consent?: 'granted' | 'denied'
  dropURL?: string
  /** The devices that the browser lists. Undefined if it can't list them. */
  devices?: MediaDeviceKind[]
}

/** Ada stands somewhere and presses the button of a scene that opens within 70 m. */
async function launch({
  meters = 0,
  accuracy,
  camera = 'granted',
  consent = 'denied',
  dropURL = SCENE,
  devices,
}: Situation) {
  const enumerateDevices = async () => devices?.map((kind) => ({ kind }))
  Object.assign(navigator, { mediaDevices: devices && { enumerateDevices } })
  const backend = startBackend()
  backend.control.changeMapObject(ID, { webAR: { location: PLACE, dropURL } })
  const position = meters !== null && {
    timestamp: 0,
    accuracy,
    coords: { ...PLACE, latitude: PLACE.latitude + meters / METERS_PER_DEGREE },
  }
  const location = {
    getCurrentPosition: async () => undefined,
    watchPosition: () => () => {},
    getKnownPosition: () => position || undefined,
    subscribe: () => () => {},
  }
  let state = camera
  const permissions = {
    getPermissionState: async () => state,
    hasPermission: async () => false,
    async requestPermission() {
      state = 'denied'
      await delay(300)
      return consent
    },
  }
  const { user } = renderWithBackend(
    <ToastProvider>
      <ClientSettingsContext value={{ getSetting: () => undefined, getMapPageSetting: () => 70 as never }}>
        <CurrentLocationContext value={location}>
          <AppPermissionContext value={permissions}>
            <WebArProvider>
              <MapObjectPreviewCardQR mapObjectId={ID} />
            </WebArProvider>
          </AppPermissionContext>
        </CurrentLocationContext>
      </ClientSettingsContext>
    </ToastProvider>,
    backend,
  )
  await user.click(await screen.findByRole('button', { name: 'Launch AR' }))
  return user
}

it.each<[string, Situation]>([
  ['is just near enough', { meters: 70 }],
  ['lets the app use the camera', { camera: 'prompt', consent: 'granted' }],
])('shows the scene to somebody who %s, until they close it', async (_, situation) => {
  const user = await launch(situation)
  const scene = (await screen.findByTitle('AR scene')) as HTMLIFrameElement
  expect(scene.getAttribute('src')).toBe(SCENE)
  expect(scene.allow).toContain('camera')
  await user.click(screen.getAllByRole('button', { name: 'Close' }).at(-1)!)
  await waitFor(() => expect(screen.queryByTitle('AR scene')).toBeNull())
})

const NO_CAMERA = 'Please enable camera permissions to view AR experience'

it('does not treat the camera as refused while the phone is asking for it', async () => {
  const user = await launch({ camera: 'prompt', consent: 'granted' })
  await user.click(screen.getByRole('button', { name: 'Launch AR' }))
  await screen.findByTitle('AR scene')
  expect(screen.queryByText(NO_CAMERA)).toBeNull()
})

const TOO_FAR = "You're too far away. Walk to within 70 m to launch AR."

it.each<[string, Situation, message: string]>([
  ['is too far away', { meters: 80 }, TOO_FAR],
  ['may be there', { meters: 900, accuracy: 2000 }, 'We only know roughly where you are'],
  ['does not say where they are', { meters: null }, "We can't find your location"],
  ['has refused the camera', { camera: 'denied' }, NO_CAMERA],
  ['refuses the camera now', { camera: 'prompt', consent: 'denied' }, NO_CAMERA],
  ['has no camera', { devices: ['audioinput'] }, "We couldn't find a camera on this device."],
  [
    'would run a script instead',
    { dropURL: 'javascript:alert(1)' },
    'Sorry, something went wrong. Please try again.',
  ],
])('tells somebody who %s why there is no scene', async (_, situation, message) => {
  await launch(situation)
  await screen.findByText(message)
  expect(screen.queryByTitle('AR scene')).toBeNull()
})
