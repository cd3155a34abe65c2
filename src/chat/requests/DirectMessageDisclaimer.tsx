import { graphql } from 'react-relay'
import type { DirectMessageDisclaimer_me$key } from '@/__generated__/DirectMessageDisclaimer_me.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'

/** Lies over the messages at each visit until the person has agreed to the guidelines. */
export function DirectMessageDisclaimer(props: { me: DirectMessageDisclaimer_me$key }) {
  useFragmentData(
    graphql`
      fragment DirectMessageDisclaimer_me on User {
        acceptedDisclaimers {
          DM
        }
      }
    `,
    props.me,
  )
  return null
}
