import { writeLocationString } from '@/core/geo/locationText'
import { Visibility } from '../roles/Visibility'
import type { ClubFormState } from './ClubFormState'

/** The fields of the form that both mutations for saving a group take. */
export const toClubInput = ({ clubLocation, ...club }: ClubFormState) => ({
  placeId: clubLocation?.placeId,
  address: clubLocation?.name ?? '',
  location: writeLocationString(clubLocation) ?? '',
  visibility: club.isPrivate ? Visibility.PRIVATE : Visibility.PUBLIC,
  disableChannelCreation: club.onlyAllowAdminsToCreateChannels,
  onlyAllowAdminsToCreateEvents: club.onlyAllowAdminsToCreateEvents,
  game: club.clubGameAssociation,
  createdByCommunityAmbassador: club.hostedByCommunityAmbassador,
})
