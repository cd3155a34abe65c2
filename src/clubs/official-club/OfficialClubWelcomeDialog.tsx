import { useRelayEnvironment } from 'react-relay'
import { OnboardingEventId } from '@/accounts/onboarding/onboardingEvents'
import { useTrackOnboardingEvent } from '@/accounts/onboarding/useTrackOnboardingEvent'
import { getClubPath } from '@/core/navigation/routes/clubPaths'
import { useNavigate } from '@/core/navigation/useNavigate'
import { UIDialog } from '@/ui/dialogs/UIDialog'
import { useStillOpenCheck } from '@/ui/dialogs/useStillOpenCheck'
import { useReportFailure } from '@/ui/toasts/useReportFailure'
import { JoinClubMutation } from '../membership/JoinClubMutation'
import { OfficialClubWelcomeView } from './OfficialClubWelcomeView'

interface Props {
  clubId: string
  clubName: string
  clubAvatarUrl: string | null | undefined
  isOpen: boolean
  close: () => void
}

/** Invites players to the official club of their game. It shows only once, whatever they answer. */
export function OfficialClubWelcomeDialog({ clubId, clubName, clubAvatarUrl, isOpen, close }: Props) {
  const environment = useRelayEnvironment()
  const trackOnboardingEvent = useTrackOnboardingEvent()
  const navigate = useNavigate()
  const reportFailure = useReportFailure('OfficialClubWelcomeDialog')
  const watchDialog = useStillOpenCheck(isOpen)

  const joinClubAndRoute = async () => {
    const isStillOpen = watchDialog()
    try {
      await JoinClubMutation.commit(environment, { clubId })
      trackOnboardingEvent(OnboardingEventId.OFFICIAL_CLUB)
      if (isStillOpen()) navigate(getClubPath(clubId), { keepSearch: true })
    } catch (error) {
      reportFailure('joinClubOnWelcome', 'joinClubAndRoute', error, String(error))
    }
    close()
  }
  return (
    <UIDialog type="drawer" isOpen={isOpen} close={close} backdropDismiss={false}>
      <OfficialClubWelcomeView
        avatarUrl={clubAvatarUrl}
        title={clubName}
        onClickVisitClub={joinClubAndRoute}
      />
    </UIDialog>
  )
}
