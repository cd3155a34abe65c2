import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { installSimulatedGame } from '../../../backend/simulated/game/installSimulatedGame'
import { startBackend } from '../../../testing/startBackend'

beforeEach(() => {
  vi.resetModules()
})
afterEach(() => window.simulatedGame?.remove())

const load = async () => ({
  ...(await import('./ExternalUpload')),
  ...(await import('./Navigation')),
  ...(await import('./QuillmarBackgroundLocation')),
  ...(await import('./QuillmarPushNotifications')),
  ...(await import('./Region')),
})

it('stands in for the phone’s plugins in a browser', async () => {
  const { ExternalUpload, Navigation, QuillmarBackgroundLocation, QuillmarPushNotifications } = await load()
  expect(await QuillmarPushNotifications.checkPermissions()).toEqual({ receive: 'granted' })
  expect(await QuillmarPushNotifications.setBadgeCount({ count: 3 })).toBeUndefined()
  await (await QuillmarPushNotifications.addListener('registration', () => {})).remove()
  expect(await QuillmarBackgroundLocation.checkPermissions()).toEqual({ backgroundLocation: 'denied' })
  expect(await QuillmarBackgroundLocation.startListener()).toBeUndefined()
  expect(await Navigation.getInstalledApps()).toEqual({ apps: [] })
  await expect(ExternalUpload.uploadFile({ filePath: '/a.jpg' })).rejects.toContain('not implemented')
  expect(await ExternalUpload.getFilePreviewUrl({ filePath: '/a.jpg' })).toEqual({ previewUrl: '/a.jpg' })
})

it('lets a game upload its own files', async () => {
  startBackend()
  const game = installSimulatedGame(window, 'GRIMH')
  const { ExternalUpload } = await load()
  const file = { filePath: '/photos/a.jpg', caption: 'not for the game' }
  expect(await ExternalUpload.uploadFile(file)).toMatchObject({ fileName: 'a.jpg', fileType: 'image/png' })
  expect(game.calls.at(-1)).toMatchObject({
    action: 'EmbedUpload.uploadFile',
    parameters: { filePath: '/photos/a.jpg' },
  })
})

it.each([
  ['en-US', 'US'],
  ['es-419', '419'],
  ['zh-Hans-CN', ''],
  ['zh-Hant', ''],
  ['de', ''],
])('reads the region of the browser’s language %s as "%s"', async (locale, region) => {
  vi.spyOn(Intl.DateTimeFormat.prototype, 'resolvedOptions').mockReturnValue({
    locale,
  } as Intl.ResolvedDateTimeFormatOptions)
  const { Region } = await load()
  expect(await Region.getDeviceRegion()).toEqual({ region })
})
