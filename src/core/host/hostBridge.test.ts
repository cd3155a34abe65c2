import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'

/** Opens an address and returns what the page finds out about its host. */
const open = async (address: string, state: object | null = null) => {
  window.history.replaceState(state, '', address)
  vi.resetModules()
  return import('./hostBridge')
}

const address = () => window.location.href.slice(window.location.origin.length)

const messages: string[] = []

beforeEach(() => {
  messages.length = 0
  window.__QUILLMAR_ANDROID_BRIDGE__ = { notify: (url) => messages.push(url) }
})

const removeBridgeObjects = () => {
  delete window.__QUILLMAR_APP_INTEROP__
  delete window.__QUILLMAR_PLUGIN_INTEROP__
}

afterEach(() => {
  removeBridgeObjects()
  delete window.CapacitorCustomPlatform
  // Removes the functions that hide the browser's own.
  Reflect.deleteProperty(window.history, 'pushState')
  Reflect.deleteProperty(window.history, 'replaceState')
})

describe('a page opened by a game', () => {
  const inGame =
    '/activity-center?interopType=unity&embeddedClientInfo=%7B%22Game%22%3A%22mrl%22%2C%22language%22%3A%22fr%22%7D&name=a%26b'

  it('knows its game, installs the bridge objects and cleans its address', async () => {
    const bridge = await open(inGame)
    expect(bridge).toMatchObject({
      interopType: 'unity',
      isEmbedded: true,
      isEmbeddedInMrl: true,
      isEmbeddedInGrimh: false,
      embeddedClientInfo: { Game: 'MRL', Language: 'fr' },
    })
    expect(window.CapacitorCustomPlatform?.name).toBe('web')
    expect(address()).toBe('/activity-center?name=a%26b')
  })

  it('tells the game each address, the cleaned one first', async () => {
    await open(inGame)
    window.history.pushState(null, '', '/clubs?clubId=7')
    window.history.replaceState({ scroll: 9 }, '')
    expect(messages).toEqual([
      'uniwebview://?url=%2Factivity-center%3Fname%3Da%2526b&action=locationChange',
      'uniwebview://?url=%2Fclubs%3FclubId%3D7&action=locationChange',
    ])
  })

  it('carries on if the game’s listener fails', async () => {
    await open(inGame)
    const report = vi.spyOn(console, 'error').mockReturnValue()
    const failure = new Error('Java exception was raised during method invocation')
    window.__QUILLMAR_ANDROID_BRIDGE__ = {
      notify: () => {
        throw failure
      },
    }
    window.history.pushState(null, '', '/clubs')
    expect(address()).toBe('/clubs')
    expect(report).toHaveBeenCalledWith(failure)
  })

  it('is embedded again at the address that a reload asks for', async () => {
    await open(inGame)
    const { addressWithHostKeys } = await import('./addressWithHostKeys')
    const bridge = await open(addressWithHostKeys('/clubs', '?name=a%26b'))
    expect(bridge).toMatchObject({
      isEmbeddedInMrl: true,
      embeddedClientInfo: { Game: 'MRL', Language: 'fr' },
    })
    expect(address()).toBe('/clubs?name=a%26b')
  })

  it('stays in its game if the web view reloads it, as long as the game is there', async () => {
    await open(inGame)
    removeBridgeObjects()
    expect(await open('/clubs', { idx: 0 })).toMatchObject({
      isEmbeddedInMrl: true,
      embeddedClientInfo: { Game: 'MRL', Language: 'fr' },
    })
    removeBridgeObjects()
    expect((await open('/public/meetup/walk')).isEmbedded, 'a link').toBe(false)
    delete window.__QUILLMAR_ANDROID_BRIDGE__
    expect((await open('/clubs', { idx: 0 })).isEmbedded, 'a browser').toBe(false)
  })

  it('finds the game’s keys in local storage after a reload', async () => {
    window.localStorage.setItem('QUILLMAR_WEB_INTEROP_TYPE', 'unity')
    window.localStorage.setItem('QUILLMAR_WEB_INTEROP_EMBEDDED_INFO', '{"Game":"GRIMH","InteropVersion":5}')
    const bridge = await open('/')
    expect(bridge.isEmbeddedInGrimh).toBe(true)
    expect([4, 5, 6].map(bridge.hasInteropVersion)).toEqual([true, true, false])
  })

  it('takes the first of repeated values', async () => {
    const bridge = await open(
      '/?interopType=unity&interopType=x&embeddedClientInfo=%7B"Game":"LMR"%7D&embeddedClientInfo=x&mrlIntent=share&showClosedBetaMessage=true',
    )
    expect(bridge).toMatchObject({
      isEmbeddedInLmr: true,
      embeddedMrlIntent: 'share',
      showClosedBetaMessage: true,
    })
    expect(address()).toBe('/')
  })
})

it('is embedded in a game that installs its own bridge objects, and leaves them alone', async () => {
  const own = { Camera: {} }
  window.__QUILLMAR_PLUGIN_INTEROP__ = own
  const bridge = await open('/')
  expect(bridge.isEmbedded).toBe(true)
  expect(window.__QUILLMAR_PLUGIN_INTEROP__).toBe(own)
  expect(window.__QUILLMAR_APP_INTEROP__).toBeUndefined()
  expect(messages).toEqual([])
})

it.each([
  ['a game on Android', () => {}, '?interopType=unity', true],
  [
    'a game on an iPhone',
    () => {
      delete window.__QUILLMAR_ANDROID_BRIDGE__
      vi.stubGlobal('webkit', { messageHandlers: { bridge: { postMessage() {} } } })
    },
    '?interopType=unity',
    true,
  ],
  [
    'a game with its own bridge objects',
    () => {
      delete window.__QUILLMAR_ANDROID_BRIDGE__
      window.__QUILLMAR_APP_INTEROP__ = {}
    },
    '',
    true,
  ],
  ['a link alone', () => delete window.__QUILLMAR_ANDROID_BRIDGE__, '?interopType=unity', false],
])('%s makes the page embedded, and is a host: %s', async (_, arrange, search, isHost) => {
  arrange()
  const { isEmbedded, hasHost } = await open(`/${search}`)
  expect([isEmbedded, hasHost()]).toEqual([true, isHost])
})

it.each(['', 'Unity', 'constructor'])('is a plain web page with the interop type "%s"', async (type) => {
  const bridge = await open(`/?interopType=${type}&embeddedClientInfo={"Game":"MRL","InteropVersion":9}`)
  expect(bridge).toMatchObject({ isEmbedded: false, isEmbeddedInMrl: false })
  expect(bridge.hasInteropVersion(1)).toBe(false)
  expect(window.CapacitorCustomPlatform).toBeUndefined()
})

it('starts even if the web view refuses local storage', async () => {
  vi.spyOn(window, 'localStorage', 'get').mockImplementation(() => {
    throw new DOMException('denied', 'SecurityError')
  })
  expect((await open('/')).isEmbedded).toBe(false)
})

it.each([
  ['/clubs?a=a%2Bb&state=eyJhIjoi%2Fw%2B%3D%3D', '/clubs?a=a%2Bb&state=eyJhIjoi%2Fw%2B%3D%3D'],
  ['/clubs?q=two+words%20more&hash=%23x&%26=%3D', '/clubs?q=two%20words%20more&hash=%23x&%26=%3D'],
  ['/clubs?reasons=A&reasons=B%2CC&on=true', '/clubs?reasons=A,B%2CC&on=true'],
  ['/clubs?empty=&off=false&none#part', '/clubs'],
])('cleans %s', async (before, after) => {
  await open(before)
  expect(address()).toBe(after)
})
