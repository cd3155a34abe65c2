import { fireEvent, render, waitFor } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { CHECKMARK_ANIMATION } from './CHECKMARK_ANIMATION'
import { VectorAnimationPlayer } from './VectorAnimationPlayer'

it('leaves its space and nothing else when its player fails to load, and plays once the network returns', async () => {
  const loadPlayer = vi.fn(async () => {}).mockRejectedValueOnce(new TypeError('Failed to fetch'))
  const playVectorAnimation = vi.fn(() => () => {})
  vi.doMock('./playVectorAnimation', () => ({ loadPlayer, playVectorAnimation }))
  const report = vi.spyOn(console, 'error').mockReturnValue()
  const { container } = render(<VectorAnimationPlayer data={CHECKMARK_ANIMATION} className="space" />)
  await waitFor(() => expect(report).toHaveBeenCalled())
  expect(container.querySelector('.space')?.childElementCount).toBe(0)
  fireEvent.online(window)
  await waitFor(() => expect(playVectorAnimation).toHaveBeenCalled())
  fireEvent.online(window)
  expect(loadPlayer).toHaveBeenCalledTimes(2)
})
