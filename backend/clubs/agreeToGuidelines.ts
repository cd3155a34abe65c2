import { getClubGuidelineKey } from '../../src/clubs/membership/getClubGuidelineKey'
import type { BackendData } from '../subjects'

/** Those who were in a club from the start have agreed to its guidelines when they joined. */
export function agreeToGuidelines({ accounts, clubs }: BackendData): void {
  for (const person of accounts.people) {
    for (const { id, memberIds } of clubs) {
      if (memberIds.includes(person.id)) person.interactionHistory[getClubGuidelineKey(id)] = 1
    }
  }
}
