import { isEqual } from 'es-toolkit'
import { useState } from 'react'
import { useRelayEnvironment } from 'react-relay'
import type { GameCode } from '@/core/tables/GameCode'
import { findLocationName } from '@/map/location-picker/findLocationName'
import type { PickedLocation } from '@/map/location-picker/PickedLocation'
import type { ClubFormState } from './ClubFormState'

export type ClubFormValues = ReturnType<typeof useClubForm>

/**
 * The state of a group's form. It only stores what the person has changed. All other fields follow `initialState`, so
 * that saving doesn't take back what somebody else has changed meanwhile.
 */
export function useClubForm(initialState: ClubFormState) {
  const environment = useRelayEnvironment()
  const [changes, setChanges] = useState<Partial<ClubFormState>>({})
  const state = { ...initialState, ...changes }
  const update = (change: Partial<ClubFormState>) => setChanges((changes) => ({ ...changes, ...change }))

  return {
    state,
    /** False also when the person has taken all changes back. */
    isChanged: !isEqual(state, initialState),
    updateClubName: (clubName: string) => update({ clubName }),
    /** Sets the home base. If it was only tapped on the map, its name follows when that has loaded. */
    async updateClubLocation(clubLocation: PickedLocation) {
      update({ clubLocation })
      const named = await findLocationName(environment, clubLocation)
      // Meanwhile the person may have chosen another place.
      setChanges((changes) =>
        named && changes.clubLocation === clubLocation ? { ...changes, clubLocation: named } : changes,
      )
    },
    /** The programmes belong to one game each, so the group leaves its programme with the game. */
    updateClubGameAssociation(clubGameAssociation: GameCode) {
      if (clubGameAssociation !== state.clubGameAssociation)
        update({ clubGameAssociation, hostedByCommunityAmbassador: false })
    },
    /** Private groups are in no programme. */
    updateClubVisibility: (isPrivate: boolean) =>
      update(isPrivate ? { isPrivate, hostedByCommunityAmbassador: false } : { isPrivate }),
    toggleOnlyAllowAdminsToCreateChannels: (onlyAllowAdminsToCreateChannels: boolean) =>
      update({ onlyAllowAdminsToCreateChannels }),
    toggleHostedByCommunityAmbassador(hostedByCommunityAmbassador: boolean) {
      // The switch also reports a change that a render has made.
      if (hostedByCommunityAmbassador !== state.hostedByCommunityAmbassador)
        update({ hostedByCommunityAmbassador })
    },
  }
}
