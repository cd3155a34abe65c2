import { afterAll, expect, it, vi } from 'vitest'
import { AppInterop } from '@/core/host/AppInterop'
import { renderWithBackend } from '../../../../testing/renderWithBackend'
import { ChannelPresence } from './ChannelPresence'

// Hoisted, since the modules above check where they run as soon as they are loaded.
const game = await vi.hoisted(async () => {
  const { installSimulatedGame } = await import('../../../../backend/simulated/game/installSimulatedGame')
  return installSimulatedGame(window, 'MRL')
})
afterAll(() => game.remove())

it('tells of one channel at a time, in the order in which the person looks at them, until the game ends it', async () => {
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
