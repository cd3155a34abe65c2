import { afterEach, expect, it, vi } from 'vitest'
import { AppInterop } from './AppInterop'
import { AvatarImageType } from './AvatarImage'
import { interopResolver } from './asyncInteropCall'
import { INTEROP_KINDS } from './interopKinds'

afterEach(() => {
  delete window.__QUILLMAR_APP_INTEROP__
  delete window.__QUILLMAR_ANDROID_BRIDGE__
})

const simulateGame = () => {
  const messages: string[] = []
  window.__QUILLMAR_APP_INTEROP__ = INTEROP_KINDS.get('unity')?.app
  window.__QUILLMAR_ANDROID_BRIDGE__ = { notify: (url) => messages.push(url) }
  return messages
}

const me = { playerId: '', partyId: '', isMe: 'true', avatarIconType: AvatarImageType.BUST } as const

it('asks the game to act, and tells the caller so', () => {
  const messages = simulateGame()
  expect([
    AppInterop.logout(),
    AppInterop.reload(),
    AppInterop.openAppSettings(),
    AppInterop.onUserBlocked('a%26b'),
    AppInterop.embedViewFriend('7', '8'),
    AppInterop.backToMap(),
  ]).toEqual([false, false, false, false, false, false])
  expect(messages).toEqual([
    'uniwebview://?action=logout',
    'uniwebview://?action=reload',
    'uniwebview://?action=openAppSettings',
    'uniwebview://?playerId=a%26b&action=onUserBlocked',
    'uniwebview://?playerId=7&partyId=8&action=embedViewFriend',
    'uniwebview://?action=backToMap',
  ])
})

it('calls a game’s own methods on the game’s object', () => {
  const game = {
    isOpen: true,
    logout() {
      this.isOpen = false
      return false
    },
  }
  window.__QUILLMAR_APP_INTEROP__ = game
  expect(AppInterop.logout()).toBe(false)
  expect(game.isOpen).toBe(false)
  expect(AppInterop.backToMap()).toBe(true)
})

it('tells the logout listeners, and leaves the rest to the caller without a game', () => {
  const listener = vi.fn()
  AppInterop.addLogoutListener(listener)
  expect(AppInterop.logout()).toBe(true)
  AppInterop.removeLogoutListener(listener)
  AppInterop.logout()
  expect(listener).toHaveBeenCalledOnce()
})

it('leaves the app even if a listener fails', () => {
  const messages = simulateGame()
  const report = vi.spyOn(console, 'error').mockReturnValue()
  const failure = new Error('no connection')
  const listener = () => {
    throw failure
  }
  AppInterop.addLogoutListener(listener)
  expect(AppInterop.logout()).toBe(false)
  AppInterop.removeLogoutListener(listener)
  expect(messages).toEqual(['uniwebview://?action=logout'])
  expect(report).toHaveBeenCalledWith(failure)
})

it('gets an avatar’s picture from the game', async () => {
  const messages = simulateGame()
  const picture = AppInterop.getAvatarImage(me)
  const id = new URL(messages[0]!).searchParams.get('promiseId')!
  expect(messages).toEqual([
    `uniwebview://?isMe=true&avatarIconType=Bust&promiseId=${id}&action=getAvatarImage`,
  ])
  interopResolver.resolve(id, { imageDataUrl: 'data:image/png,' })
  expect(await picture).toEqual({ imageDataUrl: 'data:image/png,' })

  const missing = AppInterop.getAvatarImage(me)
  interopResolver.resolve(new URL(messages[1]!).searchParams.get('promiseId')!, { imageDataUrl: '' })
  await expect(missing).rejects.toThrow('Resolved data did not pass validation for getAvatarImage!')
})

it('has no picture of an avatar without a game', async () => {
  await expect(AppInterop.getAvatarImage(me)).rejects.toBe('App async method not implemented: getAvatarImage')
})
