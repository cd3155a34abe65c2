import type { CommunityRoles } from '@/ui/badges/communityRoles'
import { decideForProgrammes } from '@/ui/badges/EntityBadgeToggleFlags'

interface Club {
  /** The programme that the group is run under. */
  clubRoles: CommunityRoles
  /** The current user's roles in the games' communities. */
  userRoles: CommunityRoles
  game: string | undefined
  isPrivate: boolean
}

const isUnmarked = ({ clubRoles }: Club): boolean => !Object.values(clubRoles).includes(true)

/** Everybody who edits a group sees its mark. On a group without one, only members of a programme see theirs. */
export const getEntityBadgeToggleVisibility = (club: Club) =>
  decideForProgrammes(
    (role, game) =>
      club.game === game && (club.clubRoles[role] || (isUnmarked(club) && club.userRoles[role])),
  )

/** Only members of a programme change its mark, but anybody can take a group out of organised play. */
export const getEntityBadgeToggleEditablility = (club: Club) =>
  decideForProgrammes((role, game) => {
    const isMarked = club.clubRoles[role]
    const isForAll = role === 'isPlayMorlet' && isMarked
    return (
      !club.isPrivate &&
      club.game === game &&
      (isMarked || isUnmarked(club)) &&
      (club.userRoles[role] || isForAll)
    )
  })
