import { Navigate } from 'react-router'
import { getClubFeedPath } from '@/core/navigation/routes/clubPaths'
import { useRouter } from '@/core/navigation/useRouter'

/** One group, as a game opens it. */
export default function ExperienceClubPage() {
  const { clubId = '' } = useRouter().params
  return <Navigate to={getClubFeedPath(clubId)} replace />
}
