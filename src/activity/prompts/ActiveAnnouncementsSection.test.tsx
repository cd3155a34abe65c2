import { screen } from '@testing-library/react'
import { graphql } from 'react-relay'
import { MemoryRouter } from 'react-router'
import { expect, it } from 'vitest'
import type { ActiveAnnouncementsSectionTest_Query } from '@/__generated__/ActiveAnnouncementsSectionTest_Query.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import {
  BackgroundLocationContext,
  type BackgroundLocationPermissionState,
} from '@/location/background/BackgroundLocationContext'
import { PushNotificationContext } from '@/notifications/push/PushNotificationContext'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { ActiveAnnouncementsSection } from './ActiveAnnouncementsSection'

const NEWS = ['A portal opens', 'A new season']
const NOTIFICATIONS = 'Get notified when players message you by turning on notifications'
const LOCATION = 'Enable Background Location'

const nothing = async () => {}

const open = (
  channel: string,
  hasNotificationPermission: boolean,
  permissionState: BackgroundLocationPermissionState,
) =>
  renderWithBackend(
    <PushNotificationContext value={{ hasNotificationPermission }}>
      <BackgroundLocationContext
        value={{
          permissionState,
          requestPermissions: nothing,
          createMeetupCheckInGeofence: nothing,
          removeMeetupCheckInGeofence: nothing,
          updatePreferences: nothing,
        }}
      >
        <QueryView<ActiveAnnouncementsSectionTest_Query>
          query={graphql`
            query ActiveAnnouncementsSectionTest_Query($channel: ID!) {
              realityChannelById(id: $channel) {
                sources {
                  announcements {
                    ...ActiveAnnouncementsSection_announcements
                  }
                }
              }
            }
          `}
          variables={{ channel }}
        >
          {({ realityChannelById }) => (
            <main>
              <MemoryRouter>
                <ActiveAnnouncementsSection
                  announcements={realityChannelById!.sources.flatMap(
                    ({ announcements }) => announcements ?? [],
                  )}
                />
              </MemoryRouter>
            </main>
          )}
        </QueryView>
      </BackgroundLocationContext>
    </PushNotificationContext>,
  )

it.each<[string, boolean, BackgroundLocationPermissionState, string[]]>([
  ['lumarch', true, 'granted', NEWS],
  ['lumarch', false, 'prompt', [...NEWS, NOTIFICATIONS, LOCATION]],
  ['obrinth', true, 'denied', [LOCATION]],
  ['obrinth', true, 'granted', []],
])(
  'in %s, with notifications %s and location "%s", it shows %j',
  async (channel, isTold, location, cards) => {
    open(channel, isTold, location)
    const page = await screen.findByRole('main')
    expect(screen.queryAllByRole('listitem').map(({ textContent }) => textContent)).toEqual(cards)
    expect(page.childElementCount).toBe(cards.length ? 1 : 0)
  },
)
