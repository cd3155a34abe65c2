import type { ClubListItem_club$key } from '@/__generated__/ClubListItem_club.graphql'
import { TestIds } from '@/ui/test-ids'
import { useClubsPageState } from '../../current/ClubsPageStateContext'
import styles from './ClubListForLayoutV2.module.css'
import { ClubListItem } from './ClubListItem'
import { CreateClubButton } from './CreateClubButton'
import { useOpenClub } from './useOpenClub'

interface Props {
  clubs: readonly (ClubListItem_club$key & { readonly id: string })[]
}

/** The person's groups in a row. */
export function ClubListForLayoutV2({ clubs }: Props) {
  const { currentClubId } = useClubsPageState()
  const openClub = useOpenClub()
  return (
    <div className={styles.wheel} data-test-id={TestIds.ClubListWheelId}>
      <CreateClubButton />
      {clubs.map((club) => (
        <ClubListItem
          key={club.id}
          club={club}
          isSelected={club.id === currentClubId}
          onClick={() => openClub(club.id)}
        />
      ))}
    </div>
  )
}
