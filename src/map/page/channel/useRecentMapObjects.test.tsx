import { renderHook } from '@testing-library/react'
import type { PropsWithChildren } from 'react'
import { expect, it } from 'vitest'
import { FeatureFlagContext } from '@/core/flags/FeatureFlagContext'
import { useRecentMapObjects } from './useRecentMapObjects'

const Flags = ({ children }: PropsWithChildren) => (
  <FeatureFlagContext value={{ hasFeatureFlag: () => true }}>{children}</FeatureFlagContext>
)

it('keeps the objects of earlier responses until the subject changes', () => {
  const answers = ['ab', 'bc', 'd', 'e', 'a'].map((ids) => [...ids].map((id) => ({ id })))
  const { result, rerender } = renderHook(
    ({ answer, subject }) => useRecentMapObjects(answers[answer]!, subject),
    { wrapper: Flags, initialProps: { answer: 0, subject: 'all' } },
  )
  const show = (answer: number, subject: string) => {
    rerender({ answer, subject })
    return result.current.map(({ id }) => id).join('')
  }
  expect(show(1, 'all')).toBe('a')
  // The response for the new subject has not arrived yet.
  expect(show(1, 'posts')).toBe('')
  expect(show(2, 'posts')).toBe('')
  expect(show(3, 'posts')).toBe('d')
  // The subject has changed together with the response.
  expect(show(4, 'all')).toBe('')
  expect(show(3, 'all')).toBe('a')
})
