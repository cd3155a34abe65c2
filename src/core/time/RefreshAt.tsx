import type { ConfigType } from 'dayjs'
import { useRefreshAt } from './useRefreshAt'

interface Props {
  refreshAt: ConfigType
  onFinished: () => void
}

/** `useRefreshAt` for what is not always there. For another time after that, mount another one by its `key`. */
export function RefreshAt({ refreshAt, onFinished }: Props) {
  useRefreshAt(refreshAt, onFinished)
  return null
}
