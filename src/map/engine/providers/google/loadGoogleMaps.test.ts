import { afterEach, expect, it, vi } from 'vitest'
import { TimeMs } from '@/core/time/TimeMs'
import { loadGoogleMaps } from './loadGoogleMaps'

afterEach(() => vi.useRealTimers())

it('asks for the script again once the former one has loaded without its files, but not while it is still loading', async () => {
  vi.useFakeTimers()
  const append = vi.spyOn(document.head, 'append').mockReturnValue()
  const attempt = expect(loadGoogleMaps()).rejects.toThrow('The map’s script')
  await vi.advanceTimersByTimeAsync(TimeMs.MINUTE)
  loadGoogleMaps().catch(() => {})
  expect(append).toHaveBeenCalledTimes(1)
  const [script] = append.mock.lastCall as [HTMLScriptElement]
  script.dispatchEvent(new Event('load'))
  await vi.advanceTimersByTimeAsync(TimeMs.MINUTE)
  await attempt
  loadGoogleMaps().catch(() => {})
  expect(append).toHaveBeenCalledTimes(2)
})
