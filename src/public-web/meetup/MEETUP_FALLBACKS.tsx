import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import { PublicPage } from '../frame/PublicPage'
import { PublicMeetupLoadError } from './PublicMeetupLoadError'

/** What a meetup's page shows without the meetup. */
export const MEETUP_FALLBACKS = {
  loading: (
    <PublicPage>
      <UIDelayedSpinner />
    </PublicPage>
  ),
  failure: () => (
    <PublicPage>
      <PublicMeetupLoadError />
    </PublicPage>
  ),
}
