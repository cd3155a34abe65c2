import { render, waitFor } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { CHECKMARK_ANIMATION } from './CHECKMARK_ANIMATION'
import { VectorAnimationPlayer } from './VectorAnimationPlayer'

it('leaves its space and nothing else when its code fails to load', async () => {
  vi.doMock('./playVectorAnimation', () => Promise.reject(new TypeError('Failed to fetch')))
  const report = vi.spyOn(console, 'error').mockReturnValue()
  const { container } = render(<VectorAnimationPlayer data={CHECKMARK_ANIMATION} className="space" />)
  await waitFor(() => expect(report).toHaveBeenCalled())
  expect(container.querySelector('.space')?.childElementCount).toBe(0)
})
