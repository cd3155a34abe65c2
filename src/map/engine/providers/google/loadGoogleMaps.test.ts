import { afterEach, expect, it, vi } from 'vitest'
import { TimeMs } from '@/core/time/TimeMs'
import { loadGoogleMaps } from './loadGoogleMaps'

afterEach(() => vi.useRealTimers())

it('asks for the script again once the former one has loaded without its files, but not while it is still loading', async () => {
  vi.useFakeTimers()
  const append = vi.spyOn(document.head, 'append').mockReturnValue()
  const tryInVain = async () => {
    const attempt = expect(loadGoogleMaps()).rejects.toThrow('The map’s script')
    await vi.advanceTimersByTimeAsync(30 * TimeMs.SECOND)
    await attempt
  }
  await tryInVain()
  await tryInVain()
  expect(append).toHaveBeenCalledTimes(1)
  const [script] = append.mock.lastCall as [HTMLScriptElement]
  script.dispatchEvent(new Event('load'))
  await tryInVain()
  expect(append).toHaveBeenCalledTimes(2)
})
