import { graphql } from 'react-relay'
import type { MyMeetupsSection_me$key } from '@/__generated__/MyMeetupsSection_me.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { useQuillmarPage } from '@/core/navigation/page/QuillmarPageContext'
import { UrlAction } from '@/core/navigation/routes/UrlAction'
import { UrlActionListener } from '@/core/navigation/url-actions/UrlActionListener'
import { useLeaveGameCheck } from '@/map/objects/cards/parts/useLeaveGameCheck'
import { useOpenEventDetails } from '@/meetups/card/EventDetailsContext'
import { EventDetailsProvider } from '@/meetups/card/lazyCards'
import { ActivityCenterSlideId } from '../frame/slides/ActivityCenterSlideId'
import { useActivityCenterView } from '../frame/slides/ActivityCenterViewContext'
import { MeetupSection } from '../meetup-lists/MeetupSection'

const ALL_ENTRY_POINT = 'MyMeetupsViewAll'

interface ActionHandlerProps {
  /** Those of all games: the phone reminds people of each, whichever game they look at. */
  meetups: readonly {
    readonly id: string
    readonly game?: string | null
    readonly club?: { readonly id: string } | null
  }[]
  game: string
}

/**
 * Opens the whole list, and the meetup that the URL names. A meetup of another game opens without the list. If there is
 * nothing to open, the URL's action waits.
 */
function ShowMyMeetupsHandler({ meetups, game }: ActionHandlerProps) {
  const { isActivePage } = useQuillmarPage()
  const { showView } = useActivityCenterView()
  const openEventDetails = useOpenEventDetails()
  const hasList = meetups.some((meetup) => meetup.game === game)
  return (
    <UrlActionListener
      // Hands over a waiting action again: the meetup that it names may be in the list now.
      key={[game, ...meetups.map(({ id }) => id)].join()}
      isActive={isActivePage && meetups.length > 0}
      onNewAction={(name, { eventId }) => {
        const meetup = meetups.find(({ id }) => id === eventId)
        if (name !== UrlAction.AC_SHOW_MY_EVENTS || !(hasList || meetup)) return false
        if (!meetup || meetup.game === game) showView(ActivityCenterSlideId.VIEW_ALL_MY_MEETUPS)
        if (meetup) {
          const entryData = { entryPoint: ALL_ENTRY_POINT }
          openEventDetails({ eventId: meetup.id, clubId: meetup.club?.id, entryData })
        }
        return true
      }}
    />
  )
}

interface Props {
  me: MyMeetupsSection_me$key
  /** The code of the channel's game. Empty if it has none: then only the address opens a meetup. */
  game: string
}

/** The meetups of a game that the person goes to. */
export function MyMeetupsSection({ game, ...props }: Props) {
  const { t } = useTranslation()
  const mayLeave = useLeaveGameCheck()
  const me = useFragmentData(
    graphql`
      fragment MyMeetupsSection_me on User {
        futureAndOngoingRsvpedMeetups {
          id
          game
          club {
            id
          }
          ...MeetupSection_events
        }
        ...MeetupSection_me
      }
    `,
    props.me,
  )
  const allMeetups = me.futureAndOngoingRsvpedMeetups ?? []
  const meetups = allMeetups.filter((meetup) => meetup.game === game)
  return (
    <EventDetailsProvider onBeforeAction={mayLeave}>
      <ShowMyMeetupsHandler meetups={allMeetups} game={game} />
      <MeetupSection
        title={t('MY_MEETUPS')}
        me={me}
        events={meetups}
        entryPoint="MyMeetupsInAC"
        slide={{
          id: ActivityCenterSlideId.VIEW_ALL_MY_MEETUPS,
          title: t('MY_MEETUPS'),
          entryPoint: ALL_ENTRY_POINT,
        }}
      />
    </EventDetailsProvider>
  )
}
