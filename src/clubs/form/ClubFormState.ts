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
  /** Saved as it is: the form's switch for it is always on. */
  onlyAllowAdminsToCreateEvents: boolean
  /** The group is run under a community programme of its host's. */
  hostedByCommunityAmbassador: boolean
}
