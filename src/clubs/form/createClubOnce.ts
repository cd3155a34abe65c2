import { isEqual } from 'es-toolkit'
import type { Environment } from 'relay-runtime'
import type { ClubFormState } from './ClubFormState'
import { CreateClubMutation } from './CreateClubMutation'
import { findCreatedClub } from './findCreatedClub'
import { toClubInput } from './toClubInput'
import { UpdateClubMutation } from './UpdateClubMutation'

interface NewClub {
  club: ClubFormState
  photo: File | null
}

interface Creator {
  userId: string
  /** The groups in which the person was already. */
  clubIds: readonly string[]
}

/**
 * Returns a function that makes a group, and can be called again after it has failed. If only the response was lost, the
 * group exists: then the next call makes no second one, but gives it what the person has changed since.
 */
export function createClubOnce(environment: Environment, { userId, clubIds }: Creator) {
  const tries: NewClub[] = []

  /** Resolves with the group's id. */
  return async (club: ClubFormState, photo: File | null): Promise<string> => {
    const name = club.clubName.trim()
    const names = tries.map((earlier) => earlier.club.clubName.trim())
    const createdId = tries.length > 0 && (await findCreatedClub(environment, names, clubIds))
    const isChanged = tries.some((earlier) => !isEqual(earlier, { club, photo }))
    tries.push({ club, photo })
    if (!createdId) {
      const input = { ...toClubInput(club), name }
      return (await CreateClubMutation.commit(environment, input, photo, userId))!.club.id
    }
    if (isChanged) {
      const input = { ...toClubInput(club), clubId: createdId, newName: name, updatePhoto: true }
      await UpdateClubMutation.commit(environment, input, photo)
    }
    return createdId
  }
}
