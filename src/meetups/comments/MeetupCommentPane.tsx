import { useTranslation } from 'react-i18next'
import { graphql } from 'react-relay'
import type { MeetupCommentPane_event$key } from '@/__generated__/MeetupCommentPane_event.graphql'
import type { MeetupCommentPane_me$key } from '@/__generated__/MeetupCommentPane_me.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { UIDialogPane } from '@/ui/pages/UIDialogPane'
import type { EntryData } from '../actions/EventRendererContext'

interface Props {
  event: MeetupCommentPane_event$key
  me: MeetupCommentPane_me$key
  entryData?: EntryData
  showCommentView: boolean
  closeCommentView: () => void
}

/** What people write below a meetup. */
export function MeetupCommentPane({ showCommentView, closeCommentView, ...props }: Props) {
  const { t } = useTranslation()
  useFragmentData(
    graphql`
      fragment MeetupCommentPane_event on Event {
        id
      }
    `,
    props.event,
  )
  useFragmentData(
    graphql`
      fragment MeetupCommentPane_me on User {
        id
      }
    `,
    props.me,
  )
  return (
    <UIDialogPane isOpen={showCommentView} close={closeCommentView} headerText={t('COMMENT', { count: 2 })}>
      {null}
    </UIDialogPane>
  )
}
