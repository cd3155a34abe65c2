import { delay } from 'es-toolkit'
import { afterAll, expect, it, vi } from 'vitest'
import { AppInterop } from '@/core/host/AppInterop'
import { announceNetworkRecovery } from '@/core/http/networkRecoveries'
import { renderWithBackend } from '../../../../testing/renderWithBackend'
import { startBackend } from '../../../../testing/startBackend'
import { ChannelPresence } from './ChannelPresence'
import { FormerPresence } from './FormerPresence'

// Hoisted, since the modules above check where they run as soon as they are loaded.
const game = await vi.hoisted(async () => {
  const { installSimulatedGame } = await import('../../../../backend/simulated/game/installSimulatedGame')
  return installSimulatedGame(window, 'MRL')
})
afterAll(() => game.remove())

it('reports one channel at a time, in the order in which the person looks at them, until the game ends it', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  const { backend, rerender } = renderWithBackend(<ChannelPresence key="a" channelId="ada-bruno" />)
  const expectPresence = (id: string | null) =>
    expect.poll(() => backend.data.chat.byPerson.get('ada').presentInId).toBe(id)
  const getCalls = () =>
    backend.control.received.map(({ name }) => name).filter((name) => name.includes('Presence'))
  await expectPresence('ada-bruno')

  const release = backend.control.hold('UpdateChannelPresenceMutation')
  rerender(<ChannelPresence key="b" channelId="long-march" />)
  await expect.poll(getCalls).toHaveLength(2)
  rerender(null)
  release()
  await expectPresence(null)

  backend.control.answer('UpdateChannelPresenceMutation', { status: 500 })
  rerender(<ChannelPresence key="c" channelId="ada-bruno" />)
  await expect.poll(getCalls).toHaveLength(4)
  rerender(<ChannelPresence key="d" channelId="long-march" />)
  await expectPresence('long-march')
  AppInterop.logout()
  await expectPresence(null)
  expect(getCalls()).toEqual([
    'UpdateChannelPresenceMutation',
    'UpdateChannelPresenceMutation',
    'DeleteChannelPresenceMutation',
    'UpdateChannelPresenceMutation',
    'UpdateChannelPresenceMutation',
    'DeleteChannelPresenceMutation',
  ])
})

it('reports that somebody has left a channel once the backend can be reached, so that their phone rings again', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  const { backend, rerender } = renderWithBackend(<ChannelPresence channelId="ada-bruno" />)
  const getPresence = () => backend.data.chat.byPerson.get('ada').presentInId
  await expect.poll(getPresence).toBe('ada-bruno')
  backend.control.answer('DeleteChannelPresenceMutation', { status: 500 })
  rerender(null)
  await expect.poll(() => backend.control.getReceived('DeleteChannelPresenceMutation')).toHaveLength(1)
  await expect
    .poll(() => {
      announceNetworkRecovery()
      return getPresence()
    })
    .toBe(null)
})

it('reports at the next start that somebody has left a channel, if the app was closed before it could', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  const { backend, unmount } = renderWithBackend(<ChannelPresence channelId="ada-bruno" />)
  const getPresence = () => backend.data.chat.byPerson.get('ada').presentInId
  await expect.poll(getPresence).toBe('ada-bruno')
  backend.control.answer('DeleteChannelPresenceMutation', { status: 500 })
  unmount()
  await expect.poll(() => backend.control.getReceived('DeleteChannelPresenceMutation')).toHaveLength(1)
  renderWithBackend(<FormerPresence />, backend)
  await expect.poll(getPresence).toBe(null)
})

it('does not try for ever with a backend that never accepts a report', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  const backend = startBackend()
  backend.control.answer('UpdateChannelPresenceMutation', { status: 500, times: 99 })
  renderWithBackend(<ChannelPresence channelId="ada-bruno" />, backend)
  for (let returns = 0; returns < 15; returns++) {
    await delay(50)
    announceNetworkRecovery()
  }
  expect(backend.control.getReceived('UpdateChannelPresenceMutation')).toHaveLength(10)
})
