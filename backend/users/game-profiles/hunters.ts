import { matchesSearch } from '../../../src/core/text/matchesSearch'
import type { Person } from '../../accounts/people'
import type { BackendData } from '../../subjects'

/** Somebody as a player of Grimhollow. */
export const findHunter = ({ gameProfiles }: BackendData, id: string) =>
  gameProfiles.get(id).gameProfiles.find(({ game }) => game === 'GRIMH')

/** Whether one of the person's names contains this text. Grimhollow's players have another one there. */
export const matchesName = (
  data: BackendData,
  { id, displayName, username }: Person,
  text: string,
): boolean => matchesSearch(text.trim(), [displayName, username, findHunter(data, id)?.displayName])
