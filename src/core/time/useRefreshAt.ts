import type { ConfigType } from 'dayjs'
import { useEffect } from 'react'
import { dateTime } from '../i18n/dateTime'

/** Browsers run a timer with a longer delay at once. */
const LONGEST_DELAY_MS = 2 ** 31 - 1

/** Calls `onFinished` once when a time has come, or after 24.8 days at the latest. With `null`, it never does. */
export function useRefreshAt(refreshAt: ConfigType, onFinished: () => void): void {
  useEffect(() => {
    if (refreshAt === null) return
    let timer: ReturnType<typeof setTimeout>
    const stop = () => {
      clearTimeout(timer)
      document.removeEventListener('visibilitychange', wait)
    }
    const finish = () => {
      stop()
      onFinished()
    }
    const wait = () => {
      clearTimeout(timer)
      timer = setTimeout(finish, Math.min(dateTime(refreshAt).diff(), LONGEST_DELAY_MS))
    }
    wait()
    // The timer stood still while the phone slept.
    document.addEventListener('visibilitychange', wait)
    return stop
  }, [refreshAt, onFinished])
}
