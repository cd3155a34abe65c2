import { renderHook } from '@testing-library/react'
import { expect, it } from 'vitest'
import { UserLocationStore } from './UserLocationStore'
import { useIsSharing } from './useIsSharing'

it('a share whose hour passed while the app was closed does not count even for a moment', () => {
  UserLocationStore.set('shares', [{ id: 'on-the-way', userId: 'ada', expiresAt: Date.now() - 1 }])
  const answers: boolean[] = []
  renderHook(() => answers.push(useIsSharing('ada')))
  expect(answers).not.toContain(true)
})
