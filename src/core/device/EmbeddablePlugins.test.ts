import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { interopResolver } from '../host/asyncInteropCall'
import { INTEROP_KINDS } from '../host/interopKinds'
import { EmbeddablePlugins } from './EmbeddablePlugins'

const { Camera, Clipboard, EmbedUpload, Filesystem, Geolocation, PushNotifications, RegionalChat } =
  EmbeddablePlugins

describe('inside a game', () => {
  const messages: string[] = []

  beforeEach(() => {
    messages.length = 0
    window.__QUILLMAR_PLUGIN_INTEROP__ = INTEROP_KINDS.get('unity')?.plugins
    window.__QUILLMAR_ANDROID_BRIDGE__ = { notify: (url) => messages.push(url) }
  })
  afterEach(() => {
    delete window.__QUILLMAR_PLUGIN_INTEROP__
    delete window.__QUILLMAR_ANDROID_BRIDGE__
  })

  const lastId = () => new URL(messages.at(-1)!).searchParams.get('promiseId')!

  it('asks the game for the position', async () => {
    const position = Geolocation.getCurrentPosition({
      maximumAge: 0,
      timeout: 5000,
      enableHighAccuracy: true,
    })
    expect(messages).toEqual([
      `uniwebview://?timeout=5000&enableHighAccuracy=true&promiseId=${lastId()}&action=Geolocation.getCurrentPosition`,
    ])
    const answer = { coords: { latitude: 1, longitude: 0 } }
    expect(interopResolver.resolve(lastId(), answer)).toBe(true)
    expect(await position).toBe(answer)
  })

  it('passes on texts and paths in a form that the game can read', () => {
    Clipboard.write({ string: '50%25 off & more=#1 + é' })
    EmbedUpload.uploadFile({ filePath: '/storage/DCIM/a b.jpg' })
    Camera.requestPermissions({ permissions: ['camera'] })
    expect(new URL(messages[0]!).searchParams.get('string')).toBe('50%25 off & more=#1 + é')
    expect(messages[1]).toContain('?filePath=/storage/DCIM/a%20b.jpg&promiseId=')
    expect([...new URL(messages[2]!).searchParams.keys()]).toEqual(['promiseId', 'action'])
  })

  const region = { regionName: 'North', factionRegionHash: 'f1' }
  const upload = { fileType: 'image/png', fileName: 'a.png', photoId: '1', size: 9, quillmarFileUrl: 'u' }

  it.each([
    ['Geolocation.checkPermissions', Geolocation.checkPermissions, { location: 'granted' }, { location: '' }],
    [
      'Geolocation.getCurrentPosition',
      Geolocation.getCurrentPosition,
      { coords: { latitude: 0, longitude: 0 } },
      { coords: { latitude: 1 } },
    ],
    ['Camera.checkPermissions', Camera.checkPermissions, { camera: 'denied' }, {}],
    ['Camera.requestPermissions', Camera.requestPermissions, { camera: 'denied' }, {}],
    ['PushNotifications.checkPermissions', PushNotifications.checkPermissions, { receive: 'granted' }, {}],
    [
      'PushNotifications.requestPermissions',
      PushNotifications.requestPermissions,
      { receive: 'granted' },
      {},
    ],
    [
      'RegionalChat.requestCurrentRegion',
      RegionalChat.requestCurrentRegion,
      { regionInfo: region },
      { regionInfo: { regionName: 'North' } },
    ],
    ['Filesystem.getUri', () => Filesystem.getUri({} as never), { uri: 'file:///a' }, { uri: '' }],
    ['Filesystem.readFile', () => Filesystem.readFile({ path: 'a' }), { data: 'x' }, { data: '' }],
    ['Filesystem.stat', () => Filesystem.stat({ path: 'a' }), { size: 0, type: '', uri: '' }, { size: 1 }],
    ['EmbedUpload.initiateUpload', () => EmbedUpload.initiateUpload({}), { uploadId: '1' }, {}],
    [
      'EmbedUpload.uploadFile',
      () => EmbedUpload.uploadFile({ filePath: 'a' }),
      upload,
      { ...upload, size: 0 },
    ],
    [
      'EmbedUpload.getFilePreviewUrl',
      () => EmbedUpload.getFilePreviewUrl({ filePath: 'a' }),
      { previewUrl: 'u' },
      {},
    ],
  ])(
    'takes only a complete answer to %s',
    async (action, call: () => Promise<unknown>, complete, incomplete) => {
      vi.spyOn(console, 'error').mockReturnValue()
      const first = call()
      expect(new URL(messages[0]!).searchParams.get('action')).toBe(action)
      expect(interopResolver.resolve(lastId(), complete)).toBe(true)
      expect(await first).toBe(complete)

      for (const answer of [incomplete, undefined]) {
        const next = call()
        expect(interopResolver.resolve(lastId(), answer)).toBe(false)
        await expect(next).rejects.toThrow(`Resolved data did not pass validation for ${action}!`)
      }
    },
  )

  it('reports missing fields in a file’s description, and answers that are not objects', async () => {
    const report = vi.spyOn(console, 'error').mockReturnValue()
    const calls = [Filesystem.stat({ path: 'a' }), Camera.checkPermissions(), Camera.checkPermissions()]
    const ids = messages.map((url) => new URL(url).searchParams.get('promiseId')!)
    interopResolver.resolve(ids[0]!, { size: 0 })
    interopResolver.resolve(ids[1]!, {})
    interopResolver.resolve(ids[2]!, 'granted')
    await Promise.allSettled(calls)
    expect(report.mock.calls.map(([error]) => error.message)).toEqual([
      'Received invalid values for fields: type,uri',
      'The host’s answer is not an object: string',
    ])
  })
})

describe('without a game', () => {
  it('asks the browser', async () => {
    vi.stubGlobal('navigator', {
      permissions: { query: async () => ({ state: 'prompt' }) },
      geolocation: {
        getCurrentPosition: (found: PositionCallback) =>
          found({ timestamp: 7, coords: { latitude: 1, longitude: 2 } } as GeolocationPosition),
      },
    })
    expect(await Geolocation.checkPermissions()).toMatchObject({ location: 'prompt' })
    expect(await Geolocation.getCurrentPosition()).toMatchObject({ coords: { latitude: 1, longitude: 2 } })
    expect(await EmbedUpload.getFilePreviewUrl({ filePath: '/a.jpg' })).toEqual({ previewUrl: '/a.jpg' })
  })

  it.each([
    ['requestCurrentRegion', () => RegionalChat.requestCurrentRegion()],
    ['EmbedUpload.initiateUpload', () => EmbedUpload.initiateUpload({})],
    ['uploadFile', () => EmbedUpload.uploadFile({ filePath: 'a' })],
  ])('says that there is no %s', async (operation, call) => {
    await expect(call()).rejects.toBe(`Custom cap plugin ${operation} not implemented!`)
  })
})
