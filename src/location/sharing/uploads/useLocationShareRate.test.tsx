import { renderHook } from '@testing-library/react'
import type { PropsWithChildren } from 'react'
import { expect, it } from 'vitest'
import { ClientSettingsContext } from '@/core/flags/ClientSettingsContext'
import { useLocationShareRate } from './useLocationShareRate'

const MINUTE = 60_000

it.each([
  [{}, 15 * MINUTE, 20_000],
  [{ slowLocationPushIntervalMs: '600000', fastLocationPushIntervalMs: '5000 ms' }, 10 * MINUTE, 5000],
  [{ slowLocationPushIntervalMs: '-5', fastLocationPushIntervalMs: '0' }, 15 * MINUTE, 20_000],
  [{ slowLocationPushIntervalMs: 'often', fastLocationPushIntervalMs: '' }, 15 * MINUTE, 20_000],
])(
  'with the settings %o, the backend gets the position every %i ms, and every %i ms while it is shared',
  (settings: Record<string, string>, slow, fast) => {
    const getSetting = (key: string) => settings[key] as never
    const wrapper = ({ children }: PropsWithChildren) => (
      <ClientSettingsContext value={{ getSetting, getMapPageSetting: () => undefined }}>
        {children}
      </ClientSettingsContext>
    )
    const { result, rerender } = renderHook(useLocationShareRate, { wrapper, initialProps: false })
    expect(result.current.updateRateMs).toBe(slow)
    rerender(true)
    expect(result.current.updateRateMs).toBe(fast)
  },
)
