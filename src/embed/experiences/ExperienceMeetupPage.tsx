import { useEffect } from 'react'
import { NavigationBlocker } from '@/core/navigation/NavigationBlocker'
import { RouteMatchedPage } from '@/core/navigation/page/RouteMatchedPage'
import { ExperienceRoutes } from '@/core/navigation/routes/routePatterns'
import { useReturnToGame } from '@/core/navigation/useReturnToGame'
import { useRouter } from '@/core/navigation/useRouter'
import { useCurrentLocation } from '@/location/position/CurrentLocationContext'
import EventDetailsQR from '@/meetups/details/EventDetailsQR'
import { PageContent } from '@/ui/pages/PageContent'
import { UserProfileDialogProvider } from '@/users/profile/UserProfileDialogProvider'

const ENTRY_DATA = { entryPoint: 'ExperienceMeetupPage' }
const isElsewhere = (pathname: string) => !pathname.startsWith('/experience/meetup/')

/** The player stays on the meetup until they close it. */
const stay = () => {}

/** One meetup, as a game opens it. */
export default function ExperienceMeetupPage() {
  const { eventId = '' } = useRouter().params
  const returnToGame = useReturnToGame()
  const { getCurrentPosition } = useCurrentLocation()
  // With this, the meetup can say how far away it is.
  useEffect(() => void getCurrentPosition(), [getCurrentPosition])
  return (
    <RouteMatchedPage paths={[ExperienceRoutes.meetup]}>
      <PageContent>
        <NavigationBlocker shouldBlock={isElsewhere}>
          <UserProfileDialogProvider disableDms disableInviteToClubs impersonateAppIdOnFriendInvite>
            <EventDetailsQR
              isOpen
              key={eventId}
              eventId={eventId}
              close={returnToGame}
              // When the game opens another page, this one goes by itself. Closing the meetup would close the app.
              disableGlobalDismiss
              entryData={ENTRY_DATA}
              shareEventRecipientSourceOverrides={['dm']}
              onDismissEventDetails={stay}
              // Going back to the game at once would hide the thanks for the report.
              onReportComplete={stay}
              onRouteToClub={stay}
              onShareComplete={stay}
            />
          </UserProfileDialogProvider>
        </NavigationBlocker>
      </PageContent>
    </RouteMatchedPage>
  )
}
