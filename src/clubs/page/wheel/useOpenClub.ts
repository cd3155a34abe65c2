import { useCallback, useEffect, useRef } from 'react'
import { getClubPath } from '@/core/navigation/routes/clubPaths'
import { useNavigate } from '@/core/navigation/useNavigate'
import { useClubsPageState } from '../../current/ClubsPageStateContext'

/**
 * Returns a function that opens another group. A step back leads to the previous one. It is the same function whichever
 * group is open.
 */
export function useOpenClub(): (clubId: string) => void {
  const navigate = useNavigate()
  const { currentClubId } = useClubsPageState()
  const current = useRef(currentClubId)
  useEffect(() => {
    current.current = currentClubId
  }, [currentClubId])
  return useCallback(
    (clubId) => {
      // The address may not name the current group yet.
      if (current.current) navigate(getClubPath(current.current), { replace: true, keepSearch: true })
      navigate(getClubPath(clubId), { keepSearch: true })
    },
    [navigate],
  )
}
