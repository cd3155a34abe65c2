import { getClubPath } from '@/core/navigation/routes/clubPaths'
import { useNavigate } from '@/core/navigation/useNavigate'
import { useClubsPageState } from '../../current/ClubsPageStateContext'

/** Shows another group. A step back leads to the one before. */
export function useOpenClub(): (clubId: string) => void {
  const navigate = useNavigate()
  const { currentClubId } = useClubsPageState()
  return (clubId) => {
    // The address may not name the group yet that shows now.
    if (currentClubId) navigate(getClubPath(currentClubId), { replace: true, keepSearch: true })
    navigate(getClubPath(clubId), { keepSearch: true })
  }
}
