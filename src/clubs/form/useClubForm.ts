import { isEqual } from 'es-toolkit'
import { useState } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { addFormChange } from '@/core/state/addFormChange'
import type { GameCode } from '@/core/tables/GameCode'
import { findLocationName } from '@/map/location-picker/findLocationName'
import type { PickedLocation } from '@/map/location-picker/PickedLocation'
import type { ClubFormState } from './ClubFormState'

export type ClubFormValues = ReturnType<typeof useClubForm>

/**
 * The state of a group's form. It only stores what the person has changed. All other fields follow `initialState`, so
 * that saving doesn't undo what somebody else has changed in the meantime.
 */
export function useClubForm(initialState: ClubFormState) {
  const environment = useRelayEnvironment()
  const [changes, setChanges] = useState<Partial<ClubFormState>>({})
  const state = { ...initialState, ...changes }
  const update = (change: Partial<ClubFormState>) =>
    setChanges((changes) => addFormChange(changes, change, initialState))

  return {
    state,
    /** Also false if the person has undone all changes. */
    isChanged: !isEqual(state, initialState),
    updateClubName: (clubName: string) => update({ clubName }),
    /** Sets the home base. If it was only tapped on the map, its name follows once that has loaded. */
    async updateClubLocation(clubLocation: PickedLocation) {
      update({ clubLocation })
      const named = await findLocationName(environment, clubLocation)
      // In the meantime, the person may have chosen another place.
      setChanges((changes) =>
        named && changes.clubLocation === clubLocation ? { ...changes, clubLocation: named } : changes,
      )
    },
    /** Each programme belongs to one game, so a group leaves its programme when its game changes. */
    updateClubGameAssociation(clubGameAssociation: GameCode) {
      if (clubGameAssociation !== state.clubGameAssociation)
        update({ clubGameAssociation, hostedByCommunityAmbassador: false })
    },
    /** Private groups can't be in a programme. */
    updateClubVisibility: (isPrivate: boolean) =>
      update(isPrivate ? { isPrivate, hostedByCommunityAmbassador: false } : { isPrivate }),
    toggleOnlyAllowAdminsToCreateChannels: (onlyAllowAdminsToCreateChannels: boolean) =>
      update({ onlyAllowAdminsToCreateChannels }),
    toggleHostedByCommunityAmbassador(hostedByCommunityAmbassador: boolean) {
      // The switch also reports changes that come from a render.
      if (hostedByCommunityAmbassador !== state.hostedByCommunityAmbassador)
        update({ hostedByCommunityAmbassador })
    },
  }
}
