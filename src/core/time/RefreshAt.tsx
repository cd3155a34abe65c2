import type { ConfigType } from 'dayjs'
import { useRefreshAt } from './useRefreshAt'

interface Props {
  refreshAt: ConfigType
  onFinished: () => void
}

/** `useRefreshAt` as a component, to render conditionally. For another time, mount a new one with another `key`. */
export function RefreshAt({ refreshAt, onFinished }: Props) {
  useRefreshAt(refreshAt, onFinished)
  return null
}
