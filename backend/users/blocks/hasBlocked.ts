import type { BackendData } from '../../subjects'

export const hasBlocked = ({ blocks }: BackendData, id: string, otherId: string): boolean =>
  blocks.get(id).blockedIds.includes(otherId)
