import { useCallback, useEffect, useRef } from 'react'
import { getClubPath } from '@/core/navigation/routes/clubPaths'
import { useNavigate } from '@/core/navigation/useNavigate'
import { useClubsPageState } from '../../current/ClubsPageStateContext'

/** Shows another group. A step back leads to the one before. The function is the same for every group that is open. */
export function useOpenClub(): (clubId: string) => void {
  const navigate = useNavigate()
  const { currentClubId } = useClubsPageState()
  const current = useRef(currentClubId)
  useEffect(() => {
    current.current = currentClubId
  }, [currentClubId])
  return useCallback(
    (clubId) => {
      // The address may not name the group yet that shows now.
      if (current.current) navigate(getClubPath(current.current), { replace: true, keepSearch: true })
      navigate(getClubPath(clubId), { keepSearch: true })
    },
    [navigate],
  )
}
