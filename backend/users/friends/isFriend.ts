import type { BackendData } from '../../subjects'

export const isFriend = ({ friends }: BackendData, id: string, otherId: string): boolean =>
  friends.byPerson.get(id).friendIds.includes(otherId)
