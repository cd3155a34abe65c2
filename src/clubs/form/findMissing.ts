import type { TextKey } from '@/core/i18n/TextKey'
import type { ClubFormState } from './ClubFormState'
import { validateClubName } from './validateClubName'

/** What to tell the person at each field that a group can't do without. */
export type Missing = { readonly [Field in keyof ClubFormState]?: TextKey }

/** Only new groups need a home base, as some older ones have none. */
export const findMissing = (
  { clubName, clubLocation, clubGameAssociation }: ClubFormState,
  isNew: boolean,
): Missing => ({
  clubName: validateClubName(clubName).error,
  clubLocation: isNew && !clubLocation ? 'WHERES_YOUR_HOME_BASE' : undefined,
  clubGameAssociation: clubGameAssociation ? undefined : 'SELECT_GAME_YOUR_GROUP_PRIMARILY_PLAYS',
})
