import { screen } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { delay } from '@/core/time/timeout'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { startBackend } from '../../../testing/startBackend'
import DiscordChannelSelectorQR from './DiscordChannelSelectorQR'

const setCurrentChannelId = vi.fn()
const renderField = (clubId: string, channelId?: string, backend = startBackend()) =>
  renderWithBackend(
    <DiscordChannelSelectorQR
      clubId={clubId}
      currentChannelId={channelId}
      setCurrentChannelId={setCurrentChannelId}
    />,
    backend,
  )

it('offers text and news channels, and shows the default one while none is selected', async () => {
  // A voice channel is not offered, so it counts as no selection.
  const { user } = renderField('riverside-raiders', 'voice')
  await user.click(await screen.findByRole('button', { name: /#raids$/ }))
  expect(screen.getAllByRole('radio').map((radio) => radio.closest('label')!.textContent)).toEqual([
    '#raids',
    '#news',
  ])
  await user.click(screen.getByRole('radio', { name: '#news' }))
  await user.click(screen.getByRole('button', { name: 'Apply' }))
  expect(setCurrentChannelId).toHaveBeenCalledExactlyOnceWith('news')
})

it('leaves the field out for a club without a chat server', async () => {
  const { backend, container } = renderField('harbour-hunters')
  await expect.poll(() => backend.control.received).toHaveLength(1)
  await delay(50)
  expect(container.textContent).toBe('')
})
