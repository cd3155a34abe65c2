import { getClubGuidelineKey } from '../../src/clubs/membership/getClubGuidelineKey'
import type { BackendData } from '../subjects'

/** People who are in a club from the start have agreed to its guidelines already. */
export function agreeToGuidelines({ accounts, clubs }: BackendData): void {
  for (const person of accounts.people) {
    for (const { id, memberIds } of clubs) {
      if (memberIds.includes(person.id)) person.interactionHistory[getClubGuidelineKey(id)] = 1
    }
  }
}
