import { graphql } from 'react-relay'
import type { SharedGlobalFlows_me$key } from '@/__generated__/SharedGlobalFlows_me.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'

/** Tells a person at the start how their account stands. */
export function SharedGlobalFlows({ me }: { me: SharedGlobalFlows_me$key }) {
  useFragmentData(
    graphql`
      fragment SharedGlobalFlows_me on User {
        underDeletion
      }
    `,
    me,
  )
  return null
}
