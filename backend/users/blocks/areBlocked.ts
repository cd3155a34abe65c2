import type { BackendData } from '../../subjects'
import { hasBlocked } from './hasBlocked'

/** Whether one of them has blocked the other. */
export const areBlocked = (data: BackendData, id: string, otherId: string): boolean =>
  hasBlocked(data, id, otherId) || hasBlocked(data, otherId, id)
