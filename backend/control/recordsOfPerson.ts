import { getPerson } from '../accounts/people'
import type { BackendData } from '../subjects'

/** All records that the subjects keep of a person, for `changePerson`. No two of them share a field name. */
export const recordsOfPerson = (
  {
    accounts,
    agreements,
    badges,
    blocks,
    chat,
    clubMembers,
    connections,
    emails,
    friends,
    gameProfiles,
    notifications,
    raidEligibility,
  }: BackendData,
  id: string,
) =>
  [
    getPerson(accounts.people, id),
    agreements.get(id),
    badges.get(id),
    blocks.get(id),
    chat.byPerson.get(id),
    clubMembers.byPerson.get(id),
    connections.get(id),
    emails.get(id),
    friends.byPerson.get(id),
    gameProfiles.get(id),
    notifications.get(id),
    raidEligibility.get(id),
  ] as const

type Merged<Records> = Records extends readonly [infer First, ...infer Others]
  ? First & Merged<Others>
  : unknown

/** The fields of all these records in one type. */
export type PersonRecord = Merged<ReturnType<typeof recordsOfPerson>>
