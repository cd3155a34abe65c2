import type { Environment } from 'relay-runtime'
import { createOnce } from '@/core/graphql/createOnce'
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
  /** The groups that the person was already in. */
  clubIds: readonly string[]
}

const getName = ({ club }: NewClub): string => club.clubName.trim()

/** Returns a function that creates a group and resolves to its id. It can be called again after a failure. */
export function createClubOnce(environment: Environment, { userId, clubIds }: Creator) {
  const createClub = createOnce({
    find: (tries: readonly NewClub[]) => findCreatedClub(environment, tries.map(getName), clubIds),
    async create(draft) {
      const input = { ...toClubInput(draft.club), name: getName(draft) }
      return (await CreateClubMutation.commit(environment, input, draft.photo, userId))!.club.id
    },
    async update(clubId, draft) {
      const input = { ...toClubInput(draft.club), clubId, newName: getName(draft), updatePhoto: true }
      await UpdateClubMutation.commit(environment, input, draft.photo)
      return clubId
    },
  })
  return (club: ClubFormState, photo: File | null) => createClub({ club, photo })
}
