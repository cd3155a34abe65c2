import { afterEach, expect, it, vi } from 'vitest'
import { sendBridgeMessage } from './sendBridgeMessage'

afterEach(() => {
  delete window.__QUILLMAR_ANDROID_BRIDGE__
  delete window.webkit
})

const listenAsAndroid = () => {
  const messages: string[] = []
  window.__QUILLMAR_ANDROID_BRIDGE__ = { notify: (url) => messages.push(url) }
  return messages
}

it.each([
  ['the action alone', {}, undefined, 'uniwebview://?action=logout'],
  [
    'parameters, promise id and action, without empty values',
    { maximumAge: 0, timeout: 5000, enableHighAccuracy: true, a: false, b: '', c: null, d: undefined },
    'id-1',
    'uniwebview://?timeout=5000&enableHighAccuracy=true&promiseId=id-1&action=logout',
  ],
  [
    'values that cannot add parameters, and encoded ones as they are',
    { id: '7&action=reload#x', url: '%2Fa%3Fb%3D1%262' },
    undefined,
    'uniwebview://?id=7%26action%3Dreload%23x&url=%2Fa%3Fb%3D1%262&action=logout',
  ],
])('sends %s', (_, parameters, promiseId, message) => {
  const messages = listenAsAndroid()
  sendBridgeMessage('logout', promiseId, parameters)
  expect(messages).toEqual([message])
})

it('reaches the first listener that there is, and the console without one', () => {
  const log = vi.spyOn(console, 'log').mockReturnValue()
  const bridge = { postMessage: vi.fn() }
  const social = { postMessage: vi.fn() }
  sendBridgeMessage('first')
  window.webkit = { messageHandlers: { bridge } }
  sendBridgeMessage('second')
  window.webkit = { messageHandlers: { bridge, _social_webview_bridge_: social } }
  sendBridgeMessage('third')
  const android = listenAsAndroid()
  sendBridgeMessage('fourth')

  expect(log.mock.calls).toEqual([['bridge: uniwebview://?action=first']])
  expect(bridge.postMessage.mock.calls).toEqual([[{ uniwebview: 'uniwebview://?action=second' }]])
  expect(social.postMessage.mock.calls).toEqual([[{ uniwebview: 'uniwebview://?action=third' }]])
  expect(android).toEqual(['uniwebview://?action=fourth'])
})

it('keeps a session’s token out of the console', () => {
  const log = vi.spyOn(console, 'log').mockReturnValue()
  sendBridgeMessage('locationChange', undefined, { url: encodeURIComponent('/?token=secret&a=1') })
  expect(log).toHaveBeenCalledWith(
    'bridge: uniwebview://?url=%2F%3Ftoken%3D***%26a%3D1&action=locationChange',
  )
})
