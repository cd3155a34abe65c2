import { useState } from 'react'
import { graphql } from 'react-relay'
import type { ContentViolationsView_me$key } from '@/__generated__/ContentViolationsView_me.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { isViolationReason } from '@/core/tables/violations'
import { useStartNotice } from '../moderation/useStartNotice'
import { ContentViolationDialog } from './ContentViolationDialog'

/** Shows at the start which of the person's content was removed, as long as they have not acknowledged it. */
export function ContentViolationsView(props: { me: ContentViolationsView_me$key }) {
  const { unseenContentViolations } = useFragmentData(
    graphql`
      fragment ContentViolationsView_me on User {
        unseenContentViolations {
          reason
          ...ContentViolationDialog_contentViolations
        }
      }
    `,
    props.me,
  )
  // Read only once, so that the list doesn't change while the person goes through it.
  const [violations] = useState(() =>
    unseenContentViolations.filter(({ reason }) => isViolationReason(reason)),
  )
  const [isOpen, close] = useStartNotice('removed content', violations.length > 0)
  return <ContentViolationDialog contentViolations={violations} isOpen={isOpen} close={close} />
}
