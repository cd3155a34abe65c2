import { memo } from 'react'
import type { ClubListItem_club$key } from '@/__generated__/ClubListItem_club.graphql'
import type { ClubUnreadDot_club$key } from '@/__generated__/ClubUnreadDot_club.graphql'
import { useClubsPageState } from '../../current/ClubsPageStateContext'
import { ClubListItem } from './ClubListItem'
import { ClubUnreadDot } from './ClubUnreadDot'
import { ClubWheel } from './ClubWheel'
import { useOpenClub } from './useOpenClub'

type Club = ClubListItem_club$key & ClubUnreadDot_club$key & { readonly id: string }

/** The person's groups by their names. */
export function ClubListForLayoutV2({ clubs }: { clubs: readonly Club[] }) {
  const { currentClubId } = useClubsPageState()
  const openClub = useOpenClub()
  return (
    <ClubWheel>
      {clubs.map((club) => (
        <ClubInWheel key={club.id} club={club} isSelected={club.id === currentClubId} openClub={openClub} />
      ))}
    </ClubWheel>
  )
}

interface ClubInWheelProps {
  club: Club
  isSelected: boolean
  openClub: (clubId: string) => void
}

const ClubInWheel = memo(({ club, isSelected, openClub }: ClubInWheelProps) => (
  <ClubListItem club={club} isSelected={isSelected} onClick={() => openClub(club.id)}>
    <ClubUnreadDot club={club} isSelected={isSelected} />
  </ClubListItem>
))
