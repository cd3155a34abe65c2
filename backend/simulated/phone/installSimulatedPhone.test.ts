import { afterEach, expect, it, vi } from 'vitest'
import { installSimulatedPhone, type PhoneArrangement } from './installSimulatedPhone'
import type { Platform } from './Phone'

/** A phone whose plugins the test imports as the app does. */
function start(platform: Platform, arrangement?: PhoneArrangement) {
  vi.resetModules()
  return installSimulatedPhone(window, platform, arrangement)
}

afterEach(() => {
  vi.useRealTimers()
})

it.each(['ios', 'android'] as const)(
  'the phone runtime sees an %s phone until it is removed',
  async (platform) => {
    const phone = start(platform)
    expect((await import('@capacitor/core')).Capacitor.getPlatform()).toBe(platform)
    const { Device } = await import('@capacitor/device')
    expect(await Device.getInfo()).toMatchObject({ platform })

    phone.remove()
    vi.resetModules()
    expect((await import('@capacitor/core')).Capacitor.getPlatform()).toBe('web')
  },
)

it('records the app’s calls, with their options as they were then', async () => {
  const phone = start('ios')
  const { Share } = await import('@capacitor/share')
  const options = { title: 'Picnic', url: 'https://quillmar.example/meetup/7', text: undefined }
  await Share.share(options)
  options.title = 'Changed'
  expect(phone.calls).toEqual([
    { method: 'Share.share', options: { title: 'Picnic', url: 'https://quillmar.example/meetup/7' } },
  ])
})

it('fails as a real phone does if it lacks a method or a plugin', async () => {
  start('ios', { missingPlugins: ['Geolocation'] })
  const { Preferences } = await import('@capacitor/preferences')
  const { Geolocation } = await import('@capacitor/geolocation')
  const { App } = await import('@capacitor/app')
  await expect(Preferences.migrate()).rejects.toMatchObject({ code: 'UNIMPLEMENTED' })
  await expect(Geolocation.getCurrentPosition()).rejects.toMatchObject({ code: 'UNIMPLEMENTED' })
  await expect(App.minimizeApp()).rejects.toMatchObject({ code: 'UNIMPLEMENTED' })
})

it.each([
  ['ios', 'Locked'],
  ['android', undefined],
] as const)('on %s, a failure has %s as its `errorMessage`', async (platform, errorMessage) => {
  start(platform, { answers: { 'Preferences.get': { error: 'Locked' } } })
  const { Preferences } = await import('@capacitor/preferences')
  const failure = await Preferences.get({ key: 'a' }).catch((error) => error)
  expect(failure).toMatchObject({ message: 'Locked' })
  expect(failure.errorMessage).toBe(errorMessage)
})

it('answers as arranged: differently, with a failure, late or never', async () => {
  vi.useFakeTimers()
  const phone = start('android', { answers: { 'Preferences.get': { after: 3000 } }, preferences: { a: '1' } })
  const { Preferences } = await import('@capacitor/preferences')

  const settled = vi.fn()
  Preferences.get({ key: 'a' }).then(settled)
  await vi.advanceTimersByTimeAsync(2999)
  expect(settled).not.toHaveBeenCalled()
  await vi.advanceTimersByTimeAsync(1)
  expect(settled).toHaveBeenCalledWith({ value: '1' })

  phone.answer('Preferences.get', { data: { value: '2' } })
  expect(await Preferences.get({ key: 'a' })).toEqual({ value: '2' })

  phone.answer('Preferences.get', { error: 'Locked', code: 'E1' })
  const failure = await Preferences.get({ key: 'a' }).catch((error) => error)
  expect(failure).toBeInstanceOf(Error)
  expect(failure).toMatchObject({ message: 'Locked', code: 'E1' })

  phone.answer('Preferences.get', { never: true })
  settled.mockClear()
  Preferences.get({ key: 'a' }).finally(settled)
  await vi.advanceTimersByTimeAsync(60_000)
  expect(settled).not.toHaveBeenCalled()

  phone.answer('Preferences.get')
  expect(await Preferences.get({ key: 'a' })).toEqual({ value: '1' })
})

it('tells listeners what happens, until they are removed', async () => {
  const phone = start('android')
  const { App } = await import('@capacitor/app')
  const heard = vi.fn()
  const first = await App.addListener('appStateChange', heard)
  await App.addListener('backButton', heard)
  phone.arrange({ isActive: false })
  phone.emit('App.backButton', { canGoBack: true })
  expect(heard.mock.calls).toEqual([[{ isActive: false }], [{ canGoBack: true }]])

  await first.remove()
  expect(phone.listeners).toEqual(['App.backButton'])
  await App.removeAllListeners()
  expect(phone.listeners).toEqual([])
})

it('keeps the link that started the app for the first listener', async () => {
  start('ios', { launchUrl: 'https://quillmar.example/m/7' })
  const { App } = await import('@capacitor/app')
  const first = vi.fn()
  const second = vi.fn()
  await App.addListener('appUrlOpen', first)
  await App.addListener('appUrlOpen', second)
  expect(first.mock.calls).toEqual([[{ url: 'https://quillmar.example/m/7' }]])
  expect(second).not.toHaveBeenCalled()
})

it('says where the link that started the app leads', async () => {
  start('ios', { launchUrl: 'https://quillmar.example/link/test?af_dp=x&deep_link_sub1=cj1jbHVicw%3D%3D' })
  const { registerPlugin } = await import('@capacitor/core')
  const heard = vi.fn()
  await registerPlugin<{ addListener(event: string, listener: object): Promise<void> }>(
    'AppsFlyerPlugin',
  ).addListener('udl_callback', heard)
  expect(heard.mock.calls).toEqual([[{ status: 'FOUND', deepLink: { deep_link_sub1: btoa('r=clubs') } }]])
})

it('asks for a permission once', async () => {
  const phone = start('android', { consent: 'denied' })
  const { Camera } = await import('@capacitor/camera')
  expect(await Camera.checkPermissions()).toEqual({ camera: 'prompt', photos: 'prompt' })
  const afterAsking = { camera: 'denied', photos: 'prompt' }
  expect(await Camera.requestPermissions({ permissions: ['camera'] })).toEqual(afterAsking)
  phone.arrange({ consent: 'granted' })
  expect(await Camera.requestPermissions({ permissions: ['camera'] })).toEqual(afterAsking)
})

it('reports each position to a watch until it is cleared', async () => {
  const phone = start('ios', { position: null })
  const { Geolocation } = await import('@capacitor/geolocation')
  const report = vi.fn()
  const id = await Geolocation.watchPosition({}, report)
  await vi.waitFor(() => expect(report).toHaveBeenCalledTimes(1))
  expect(report).toHaveBeenCalledWith(null, expect.objectContaining({ code: 'OS-PLUG-GLOC-0002' }))

  phone.arrange({ position: { latitude: 1, longitude: 2, accuracy: 3 } })
  await vi.waitFor(() => expect(report).toHaveBeenCalledTimes(2))
  expect(report.mock.lastCall![0].coords).toMatchObject({ latitude: 1, longitude: 2 })

  await Geolocation.clearWatch({ id })
  phone.arrange({ position: { latitude: 5 } })
  expect((await Geolocation.getCurrentPosition()).coords).toMatchObject({ latitude: 5, longitude: 2 })
  expect(report).toHaveBeenCalledTimes(2)
})

it('shows the keyboard while a text field has the focus', async () => {
  start('ios')
  document.body.innerHTML = '<input><textarea></textarea><input type="checkbox">'
  const [input, textarea, checkbox] = document.querySelectorAll<HTMLElement>('input, textarea')
  const seen: string[] = []
  for (const event of ['keyboardWillShow', 'keyboardDidShow', 'keyboardWillHide', 'keyboardDidHide']) {
    window.addEventListener(event, ({ type }) => seen.push(type))
  }
  const { Keyboard } = await import('@capacitor/keyboard')

  input!.focus()
  textarea!.focus()
  expect(seen).toEqual(['keyboardWillShow', 'keyboardDidShow'])
  await Keyboard.hide()
  checkbox!.focus()
  expect(seen).toEqual(['keyboardWillShow', 'keyboardDidShow', 'keyboardWillHide', 'keyboardDidHide'])
})

it('shows a notification at its time, even after a reload, unless it is cancelled', async () => {
  vi.useFakeTimers()
  const first = start('android')
  const { LocalNotifications } = await import('@capacitor/local-notifications')
  const schedule = (id: number, minutes: number) => ({
    id,
    title: `Number ${id}`,
    body: '',
    schedule: { at: new Date(Date.now() + minutes * 60_000) },
  })
  await LocalNotifications.schedule({ notifications: [schedule(1, 1), schedule(2, 2), schedule(3, 2)] })
  await vi.advanceTimersByTimeAsync(60_000)
  expect(first.state.notifications).toMatchObject([{ id: 1, title: 'Number 1' }])

  await LocalNotifications.cancel({ notifications: [{ id: 1 }, { id: 2 }] })
  expect(first.state.notifications).toEqual([])
  const second = start('android', first.state)
  await vi.advanceTimersByTimeAsync(60_000)
  expect(second.state.notifications).toMatchObject([{ id: 3 }])
})
