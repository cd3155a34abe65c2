import type { GameCode } from '@/core/tables/GameCode'
import type { PickedLocation } from '@/map/location-picker/PickedLocation'

/** The fields of a group's form, except for the photo. */
export interface ClubFormState {
  clubName: string
  /** Its home base. */
  clubLocation?: PickedLocation
  /** The game that the group primarily plays. */
  clubGameAssociation?: GameCode
  isPrivate: boolean
  onlyAllowAdminsToCreateChannels: boolean
  /** Saved as it was: the form's switch for it is always on, and can't be changed. */
  onlyAllowAdminsToCreateEvents: boolean
  /** Whether the group is run under a community programme that its host belongs to. */
  hostedByCommunityAmbassador: boolean
}
