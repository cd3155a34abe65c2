import { graphql } from 'react-relay'
import type { AppGlobalFlows_me$key } from '@/__generated__/AppGlobalFlows_me.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { SharedGlobalFlows } from '../moderation/SharedGlobalFlows'

/** What comes to a person wherever in the app they are. */
export function AppGlobalFlows(props: { me: AppGlobalFlows_me$key }) {
  const me = useFragmentData(
    graphql`
      fragment AppGlobalFlows_me on User {
        ...SharedGlobalFlows_me
      }
    `,
    props.me,
  )
  return <SharedGlobalFlows me={me} />
}
