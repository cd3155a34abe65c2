import { useCallback } from 'react'
import { flushSync } from 'react-dom'
import { QueryKeys } from '@/core/navigation/routes/QueryKeys'
import { useNavigate, useReadLocation } from '@/core/navigation/useNavigate'
import { withoutKeys } from '@/core/url/withoutKeys'
import { readMeetupLink } from './readMeetupLink'

/** Returns a function that removes a linked meetup from the address, so that it does not open again. */
export function useClearMeetupLink(): () => void {
  const navigate = useNavigate()
  const readLocation = useReadLocation()
  return useCallback(() => {
    const { pathname, search, state } = readLocation()
    if (!readMeetupLink(search)) return
    const rest = withoutKeys(search, ...Object.values(QueryKeys.clubs.feed))
    // At once: if another page opens right afterwards, people come back to the address that this page last knew.
    flushSync(() => navigate({ pathname, search: rest }, { replace: true, state }))
  }, [navigate, readLocation])
}
