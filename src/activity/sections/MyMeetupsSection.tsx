import { graphql } from 'react-relay'
import type { MyMeetupsSection_me$key } from '@/__generated__/MyMeetupsSection_me.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'

interface Props {
  me: MyMeetupsSection_me$key
  /** The code of the channel's game. */
  game: string
}

/** The meetups of a game that the person goes to. */
export function MyMeetupsSection(props: Props) {
  useFragmentData(
    graphql`
      fragment MyMeetupsSection_me on User {
        futureAndOngoingRsvpedMeetups {
          id
          game
          eventTime
        }
      }
    `,
    props.me,
  )
  return null
}
