import { fireEvent, render, waitFor } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { CHECKMARK_ANIMATION } from './CHECKMARK_ANIMATION'
import { VectorAnimationPlayer } from './VectorAnimationPlayer'

const fail = () => Promise.reject(new TypeError('Failed to fetch'))

it.each([
  ['code', fail],
  ['player', () => ({ loadPlayer: fail })],
])(
  'leaves nothing but an empty space if its %s fails to load, and plays once the network is back',
  async (_, load) => {
    vi.doMock('./playVectorAnimation', load)
    const report = vi.spyOn(console, 'error').mockReturnValue()
    const { container } = render(<VectorAnimationPlayer data={CHECKMARK_ANIMATION} className="space" />)
    await waitFor(() => expect(report).toHaveBeenCalled())
    expect(container.querySelector('.space')?.childElementCount).toBe(0)

    vi.resetModules()
    const playVectorAnimation = vi.fn(() => () => {})
    vi.doMock('./playVectorAnimation', () => ({ loadPlayer: async () => {}, playVectorAnimation }))
    fireEvent.online(window)
    await waitFor(() => expect(playVectorAnimation).toHaveBeenCalled())
    fireEvent.online(window)
    await vi.dynamicImportSettled()
    expect(playVectorAnimation).toHaveBeenCalledTimes(1)
  },
)
