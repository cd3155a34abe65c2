import { memo } from 'react'
import { graphql } from 'react-relay'
import type {
  ClubListForLayoutV2_clubs$data,
  ClubListForLayoutV2_clubs$key,
} from '@/__generated__/ClubListForLayoutV2_clubs.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useClubsPageState } from '../../current/ClubsPageStateContext'
import { ClubListItem } from './ClubListItem'
import { ClubUnreadDot } from './ClubUnreadDot'
import { ClubWheel } from './ClubWheel'
import { NextClubs } from './NextClubs'
import { useOpenClub } from './useOpenClub'

interface Props {
  clubs: ClubListForLayoutV2_clubs$key
  pageInfo: { readonly endCursor: string | null | undefined; readonly hasNextPage: boolean } | undefined
}

/** The person's groups, sorted by name. */
export function ClubListForLayoutV2({ pageInfo, ...refs }: Props) {
  const { currentClubId } = useClubsPageState()
  const openClub = useOpenClub()
  const clubs = useFragmentData(
    graphql`
      fragment ClubListForLayoutV2_clubs on Club @relay(plural: true) {
        id
        ...ClubListItem_club
        ...ClubUnreadDot_club
      }
    `,
    refs.clubs,
  )
  return (
    <ClubWheel>
      {clubs.map((club) => (
        <ClubInWheel key={club.id} club={club} isSelected={club.id === currentClubId} openClub={openClub} />
      ))}
      {pageInfo?.hasNextPage && pageInfo.endCursor && <NextClubs endCursor={pageInfo.endCursor} />}
    </ClubWheel>
  )
}

interface ClubInWheelProps {
  club: ClubListForLayoutV2_clubs$data[number]
  isSelected: boolean
  openClub: (clubId: string) => void
}

const ClubInWheel = memo(({ club, isSelected, openClub }: ClubInWheelProps) => (
  <ClubListItem club={club} isSelected={isSelected} onClick={() => openClub(club.id)}>
    <ClubUnreadDot club={club} isSelected={isSelected} />
  </ClubListItem>
))
