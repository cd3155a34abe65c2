import { QueryKeys } from '@/core/navigation/routes/QueryKeys'
import { useRouter } from '@/core/navigation/useRouter'

/** The group that the page's address names. */
export function useAddressedClubId(): string | null {
  const { location, params } = useRouter()
  return params.clubId || new URLSearchParams(location.search).get(QueryKeys.clubs.clubId)
}
